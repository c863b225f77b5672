/**
 * What one can do to a line of stations. Each function answers a new list with the same stations, or the very list it
 * was given when there is nothing to do.
 */
import { tx } from '#commun/index.ts'
import {
  couperTexte,
  longueurTexte,
  nomBloc,
  nomsBlocs,
  rogner,
  traduire,
  traduireFormat,
} from '#page/calculs/noyau/index.ts'
import { operationsParId } from '#page/catalogues/index.ts'
import type { BlocLigne } from './bloc.ts'

/** Longest name of a station, in characters. */
export const LONGUEUR_NOM = 60

export const nouvelUid = (): string =>
  `op${Date.now()}${String(Math.random()).slice(1, 4)}_${1 + Math.floor(Math.random() * 99999)}`

export const creerBloc = (type: string, nom = ''): BlocLigne => ({
  uid: nouvelUid(),
  type,
  nom,
  appareil: null,
  calculs: {},
})

/** Adds a station at an index, or at the end without one. */
export function nouveauBloc(
  blocs: readonly BlocLigne[],
  type: string,
  nom = '',
  position: number | null = null,
): BlocLigne[] {
  return blocs.toSpliced(Math.max(0, Math.trunc(position ?? blocs.length)), 0, creerBloc(type, nom))
}

export const retirerBloc = <B extends BlocLigne>(blocs: readonly B[], uid: string): B[] =>
  blocs.filter((bloc) => bloc.uid !== uid)

/** Swaps the station with the one `decalage` places further on. */
export function deplacerBloc<B extends BlocLigne>(blocs: readonly B[], uid: string, decalage: number): readonly B[] {
  const depart = blocs.findIndex((bloc) => bloc.uid === uid)
  const arrivee = depart + Math.trunc(decalage)
  const [bloc, voisin] = [blocs[depart], blocs[arrivee]]
  return bloc && voisin ? blocs.with(depart, voisin).with(arrivee, bloc) : blocs
}

/** Puts a copy behind the station, with its machine and its entries. */
export function dupliquerBloc<B extends BlocLigne>(
  blocs: readonly B[],
  uid: string,
  operations = operationsParId(),
): readonly B[] {
  const i = blocs.findIndex((bloc) => bloc.uid === uid)
  const bloc = blocs[i]
  if (!bloc) return blocs
  const voulu = traduireFormat(tx('%s (copie)', '%s (copy)'), traduire(nomBloc(bloc, operations.get(bloc.type))))
  const nom = nomUnique(nomsBlocs(blocs, operations), voulu)
  return blocs.toSpliced(i + 1, 0, { ...structuredClone(bloc), uid: nouvelUid(), nom })
}

export const renommerBloc = <B extends BlocLigne>(blocs: readonly B[], uid: string, nom: string): B[] =>
  modifierBloc(blocs, uid, { nom: couperTexte(rogner(nom), LONGUEUR_NOM) } as Partial<B>)

export const modifierBloc = <B extends BlocLigne>(blocs: readonly B[], uid: string, champs: Partial<B>): B[] =>
  blocs.map((bloc) => (bloc.uid === uid ? { ...bloc, ...champs } : bloc))

/** From 1; 0 when the station is not in the line. */
export const positionBloc = (blocs: readonly BlocLigne[], uid: string): number =>
  blocs.findIndex((bloc) => bloc.uid === uid) + 1

/** The wanted name, or with the first number that makes it a new one; room is made for the number. */
export function nomUnique(noms: readonly string[], voulu: string): string {
  const nom = couperTexte(rogner(voulu) || traduire(tx('Opération', 'Operation')), LONGUEUR_NOM)
  if (!noms.includes(nom)) return nom
  const numeroter = (numero: number) => {
    const suffixe = ` ${numero}`
    return couperTexte(nom, LONGUEUR_NOM - longueurTexte(suffixe)) + suffixe
  }
  let numero = 2
  while (noms.includes(numeroter(numero))) numero++
  return numeroter(numero)
}

export function texteNombreOperations(nombre: number): string {
  if (nombre === 0) return traduire(tx('aucune opération', 'no operation'))
  return traduireFormat(
    nombre === 1 ? tx('%d opération', '%d operation') : tx('%d opérations', '%d operations'),
    nombre,
  )
}
