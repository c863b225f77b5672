import { tx } from '#commun/index.ts'
import { deuxLangues } from '../deux_langues.ts'
import type { GuideEcrit, SectionGuide } from '../types.ts'

/** Titles that the guides share. The first section stands alone as the summary of the page: the guided tour reads it. */
export const A_QUOI = tx('À quoi sert cette page', 'What this page is for')
export const USAGE = tx('Se servir de la page', 'Using the page')
export const PIEGES = tx('Pièges courants', 'Common traps')

/** Sections whose texts are written with `tx`. */
export function ecrire(sections: SectionGuide[]): GuideEcrit {
  const { fr, en } = deuxLangues(sections)
  return [fr, en]
}
