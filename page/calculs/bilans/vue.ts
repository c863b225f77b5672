import type { ResultatCalcul } from '../noyau/index.ts'

/** What the screens, the assistant and the workbooks take from a balance. All texts are in the language asked for. */

export interface CarteResultat {
  libelle: string
  valeur: string
  /** Edge of the card; the accent when absent. */
  couleur?: string
  /** Second line. */
  sous?: string
}

export interface EtapeBilan {
  titre: string
  /** The formula with its figures: our own markup. */
  html: string
}

export interface VueBilan<R extends object> {
  r: ResultatCalcul<R>
  /** Both are empty after a failure. */
  cartes: CarteResultat[]
  etapes: EtapeBilan[]
}

/** A cell of a table on the screen; one with a record is exported as `brut`. */
export type Cellule = string | { v: string; brut: number | null }

export interface FeuilleBilan {
  nom: string
  titre?: string
  entetes: string[]
  lignes: (number | string | null)[][]
}

export const BLEU = '#3B82F6'
export const VIOLET = '#8B5CF6'
export const ROUGE = '#EF4444'
export const VERT = '#22C55E'
