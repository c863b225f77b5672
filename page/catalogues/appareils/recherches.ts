import { deviseCatalogue, estManquant, plierTexte, rogner } from '#page/calculs/noyau/index.ts'
import { groupesSilhouettes } from '../dessins/groupes.ts'
import { operationsSecteur } from '../operations/index.ts'
import type { Appareil, FichePerso } from '../types.ts'
import { catalogueAppareils } from './index.ts'
import { kgParUnite, type Unite } from './unites.ts'

const dessins = groupesSilhouettes.flatMap(({ items }) => items)

export const metaCatalogue = {
  devise: deviseCatalogue,
  unites: Object.keys(kgParUnite) as readonly Unite[],
  /** The drawings that a sheet may name. */
  silhouettes: dessins.map(({ id }) => id) as readonly string[],
  /** The base drawing of each detailed one. */
  symboles_bases: new Map(
    dessins.filter(({ id, base }) => base !== id).map(({ id, base }) => [id, base]),
  ) as ReadonlyMap<string, string>,
}

/** Sheets by id; callers only read them. */
export type Appareils = ReadonlyMap<string, Appareil>

const catalogue: Appareils = new Map(catalogueAppareils.map((fiche) => [fiche.id, fiche]))

let perso: ReadonlyMap<string, FichePerso> = new Map()
let tous = catalogue

/** The user's own sheets as they are stored. */
export const fichesPerso = (): ReadonlyMap<string, FichePerso> => perso

/** Puts other sheets in the place of the user's own; `poserFichesPerso` also tells the pages. */
export function definirFichesPerso(fiches: ReadonlyMap<string, FichePerso>): void {
  perso = new Map(fiches)
  tous =
    perso.size === 0
      ? catalogue
      : // a sheet of the catalogue keeps its id
        new Map([
          ...catalogue,
          ...[...perso].filter(([id]) => !catalogue.has(id)).map(([id, fiche]) => [id, completerFiche(fiche)] as const),
        ])
}

/** The catalogue, followed by the user's own sheets. */
export const appareilsParId = (avecPerso = true): Appareils => (avecPerso ? tous : catalogue)

export const appareilParId = (id: string | null | undefined, carte = appareilsParId()): Appareil | null =>
  carte.get(id ?? '') ?? null

const parOperation = new WeakMap<Appareils, Map<string, Appareil[]>>()

/** The machines of an operation, those whose trade it is first: the first of all sizes a station that has none. */
export function appareilsDeOperation(operation: string | null | undefined, carte = appareilsParId()): Appareil[] {
  const listes = parOperation.get(carte) ?? new Map<string, Appareil[]>()
  parOperation.set(carte, listes)
  const cle = operation ?? ''
  let liste = listes.get(cle)
  if (!liste) {
    const servent = [...carte.values()].filter(({ operations }) => operations.includes(cle))
    liste = [
      ...servent.filter(({ operations }) => operations[0] === cle),
      ...servent.filter(({ operations }) => operations[0] !== cle),
    ]
    listes.set(cle, liste)
  }
  return [...liste]
}

/** The machines that serve the sector; all of them when the id names no sector. */
export function appareilsSecteur(secteur: string | null | undefined, carte = appareilsParId()): Appareils {
  const deLui = operationsSecteur(secteur)
  return new Map([...carte].filter(([, { operations }]) => operations.some((op) => deLui.has(op))))
}

/** The machines whose name and family hold the words as one piece; all of them without words. */
export function chercherAppareils(mots: string, operation?: string | null, carte = appareilsParId()): Appareil[] {
  const candidats = operation ? appareilsDeOperation(operation, carte) : [...carte.values()]
  const cherche = rogner(plierTexte(mots))
  return cherche ? candidats.filter(({ nom, type }) => plierTexte([nom, type]).includes(cherche)) : candidats
}

/** A sheet of the user's own with its drawing in both forms and its derived figures. */
function completerFiche(fiche: FichePerso): Appareil {
  const base = metaCatalogue.symboles_bases.get(fiche.silhouette)
  const dessin = catalogue.get(fiche.id)
  const typique = fiche.perte[1]
  return {
    ...fiche,
    // the user picks one drawing, base or detailed
    silhouette: base ?? fiche.silhouette,
    symbole: base ? fiche.silhouette : (dessin?.symbole ?? (fiche.silhouette || 'generique')),
    perte_typ: typique ?? null,
    rendement: estManquant(typique) ? null : 1 - typique / 100,
  }
}
