import type { Langue } from '#commun/index.ts'
import type { Journal } from './journal.ts'
import type { Plateforme } from './plateforme.ts'

/** What the host's modules share. */
export interface Contexte {
  plateforme: Plateforme
  journal: Journal
  /** The profile folder. */
  profil: string
  /** The language of the host's own texts: the one last chosen in the page. */
  langue(): Langue
}

/** Title of every message box of the host. */
export const TITRE_HOTE = 'ZarvelProcess 2.0.0'
