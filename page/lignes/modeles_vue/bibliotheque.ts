/** What the library of type processes and the palette of operations show, in the language of the calculation. */
import { tx } from '#commun/index.ts'
import { arrondiPair, longueurTexte, plierTexte, rogner } from '#page/calculs/noyau/index.ts'
import {
  type EtapeProcede,
  etapesSecteur,
  type FamilleProcedes,
  famillesSecteur,
  type OperationUnitaire,
  operationsSecteur,
  type ProcedeIndexe,
  procedesTypesSecteur,
  resumeNormes,
  secteurParId,
} from '#page/catalogues/index.ts'
import { texteNombreOperations } from '../edition.ts'
import { dire, ecrire, enGras, recherche, type TexteGras } from './textes.ts'

/** "Tomate, BIO (bocal)" as "tomate, BIO (bocal)": a word in capitals is an abbreviation. */
export const minusculesSaufSigles = (texte: string): string =>
  texte.replace(/\S+/g, (mot) => (longueurTexte(mot) >= 2 && mot === mot.toUpperCase() ? mot : mot.toLowerCase()))

/** A name without what follows its first comma or parenthesis. */
const nomCourt = (texte: string): string => rogner(texte.split(/\s*\(|,/)[0] ?? '')

/** Names three operations of the sector, early, middle and late in its process. */
export function aideRechercheOperation(operations: readonly OperationUnitaire[]): string {
  const base = dire(tx('Rechercher une opération unitaire', 'Search for a unit operation'))
  if (operations.length < 3) return base
  const lisibles = operations.flatMap(({ nom }, i) => {
    const longueur = longueurTexte(nomCourt(nom))
    return longueur >= 5 && longueur <= 24 ? i + 1 : []
  })
  const positions = [0.25, 0.5, 0.8].map((fraction) => {
    const visee = arrondiPair(fraction * operations.length)
    return lisibles.toSorted((a, b) => Math.abs(a - visee) - Math.abs(b - visee))[0] ?? visee
  })
  const noms = [...new Set(positions)].map((rang) => nomCourt(dire(operations[rang - 1]?.nom ?? '')))
  return avecExemples(base, noms)
}

export function aideRechercheProduit(secteur: string): string {
  const exemples = secteurParId(secteur)?.exemples ?? []
  return avecExemples(dire(tx('Rechercher un produit', 'Search for a product')), exemples.map(dire))
}

const avecExemples = (base: string, exemples: readonly string[]): string =>
  exemples.length > 0 ? `${base} (${exemples.map(minusculesSaufSigles).join(', ')}…)` : base

export interface GroupeOperations {
  etape: EtapeProcede
  operations: OperationUnitaire[]
}

/** The sector's operations by step, as far as their name holds the words. */
export function chercherOperations(secteur: string, cherche: string): GroupeOperations[] {
  const trouve = recherche(cherche)
  const operations = [...operationsSecteur(secteur).values()].filter(({ nom }) => trouve(plierTexte([nom, dire(nom)])))
  return [...etapesSecteur(secteur).values()]
    .map((etape) => ({ etape, operations: operations.filter((op) => op.etape === etape.id) }))
    .filter((groupe) => groupe.operations.length > 0)
}

export interface CarteProcede {
  id: string
  nom: string
  resume: string
  /** Raw material → product. */
  trajet: string
  n_postes: string
  volume: string
  normes: string
}

export interface FamilleCartes {
  famille: FamilleProcedes
  /** "· 6 procédés", "· 2 / 6 procédés" after a search. */
  nombre: string
  cartes: CarteProcede[]
}

/** The sector's type processes by family, as far as their texts hold the words. */
export function chercherProcedes(secteur: string, cherche: string): FamilleCartes[] {
  const trouve = recherche(cherche)
  const procedes = [...procedesTypesSecteur(secteur).values()]
  return [...famillesSecteur(secteur).values()]
    .map((famille) => {
      const siens = procedes.filter((procede) => procede.famille === famille.id)
      const trouves = siens.filter((procede) => trouve(texteRecherche(procede)))
      return { famille, nombre: texteNombre(trouves.length, siens.length), cartes: trouves.map(carteProcede) }
    })
    .filter(({ cartes }) => cartes.length > 0)
}

function texteNombre(trouves: number, tous: number): string {
  const nombre = trouves === tous ? String(tous) : `${trouves} / ${tous}`
  return ecrire(tous === 1 ? tx('· %s procédé', '· %s process') : tx('· %s procédés', '· %s processes'), nombre)
}

const texteRecherche = ({ nom, resume, matiere, produit, cles }: ProcedeIndexe): string => {
  const textes = [nom, resume, matiere, produit, ...cles]
  return plierTexte([...textes, ...textes.map(dire)])
}

const carteProcede = (procede: ProcedeIndexe): CarteProcede => ({
  id: procede.id,
  nom: dire(procede.nom),
  resume: dire(procede.resume),
  trajet: `${dire(procede.matiere)} → ${dire(procede.produit)}`,
  n_postes: texteNombreOperations(procede.n_postes),
  volume: dire(procede.volume),
  normes: resumeNormes(procede),
})

/** Asks before a type process takes the place of the line. */
export function confirmationRemplacement(
  { nom }: { nom: string },
  nombre: number,
): { message: TexteGras; garder: string; remplacer: string } {
  return {
    message: enGras(
      tx(
        'Votre ligne compte déjà <b>%d opération(s)</b>. Charger « %s » la remplacera entièrement.',
        'Your line already has <b>%d operation(s)</b>. Loading « %s » will replace it entirely.',
      ),
      nombre,
      nom,
    ),
    garder: dire(tx('Garder ma ligne', 'Keep my line')),
    remplacer: ecrire(tx('Remplacer par « %s »', 'Replace with « %s »'), nom),
  }
}
