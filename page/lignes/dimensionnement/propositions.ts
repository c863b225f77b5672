/** Machines for a need that the user describes in his own words. */
import { plierTexte, traduire } from '#page/calculs/noyau/index.ts'
import { type Appareil, type Appareils, appareilsDeOperation, appareilsParId } from '#page/catalogues/index.ts'
import { motsRecherche } from '../procedes_types.ts'

/** They say nothing about the need, in either language. */
const motsVides = new Set(
  [
    'les des une pour avec dans sur aux que qui est sont par sans plus moins tres mon mes nos leur cette cet ces',
    'the and for with into that which are from without more less very our their this these',
  ].flatMap((mots) => mots.split(' ')),
)

/** The words that say something, each once. */
export const motsBesoin = (besoin: string): string[] => [
  ...new Set(motsRecherche(besoin).filter((mot) => mot.length >= 3 && !motsVides.has(mot))),
]

export interface PropositionAppareil {
  appareil: Appareil
  score: number
  /** Words of the need that the sheet holds. */
  mots: string[]
}

/** The machines of the operation that answer the need best, the best first. */
export function proposerAppareils(
  operation: string,
  besoin: string,
  nombre = 5,
  appareils: Appareils = appareilsParId(),
): PropositionAppareil[] {
  const mots = motsBesoin(besoin)
  return appareilsDeOperation(operation, appareils)
    .map((appareil) => {
      const champs = champsPeses(appareil)
      // a word counts once, in the field that weighs most
      const poids = mots.map((mot) => champs.find(([texte]) => texte.includes(mot))?.[1] ?? 0)
      const score = poids.reduce((total, p) => total + p, 0)
      return { appareil, score, mots: mots.filter((_, i) => poids[i]) }
    })
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score)
    .slice(0, nombre)
}

/** The texts of a sheet, the weightiest first. */
const champsPeses = (fiche: Appareil): [texte: string, poids: number][] => [
  [pliages([...fiche.motscles, ...fiche.objectifs]), 4],
  [pliages(fiche.matiere), 3],
  [pliages([fiche.nom, fiche.type]), 2],
  [pliages([fiche.avantages, fiche.granulo, fiche.temperature]), 1],
]

/** In French and in the language of the user. */
const pliages = (textes: (string | null)[]): string =>
  plierTexte(textes.flatMap((texte) => (texte ? [texte, traduire(texte)] : [])))
