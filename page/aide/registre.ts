import { pageDe } from './etat.ts'
import { guideAssistant } from './guides/assistant.ts'
import { guideAtelier } from './guides/atelier.ts'
import { guideBilans } from './guides/bilans.ts'
import { guideEtapes } from './guides/etapes.ts'
import { assistant } from './pas/assistant.ts'
import { atelier } from './pas/atelier.ts'
import { bilans } from './pas/bilans.ts'
import { etapes } from './pas/etapes.ts'
import { preferences } from './pas/preferences.ts'
import type { GuideEcrit, GuideIllustre, SectionGuide, ThemeAide } from './types.ts'

/** Step-by-step guides with pictures, by help id: a page without its sector, or a theme. */
export const pasIllustres = new Map<string, GuideIllustre>([
  ['assistant', assistant],
  ['atelier', atelier],
  ['etapes', etapes],
  ['bilans', bilans],
  ['preferences', preferences],
])

/** In the order of the list; each has its guide in `pasIllustres`. */
export const themesAide = new Map<string, ThemeAide>()

/** The short guides that stand on the pages themselves. */
export const guidesModules = new Map<string, GuideEcrit>([
  ['etapes', guideEtapes],
  ['assistant', guideAssistant],
  ['atelier', guideAtelier],
  ['bilans', guideBilans],
])

export function guideEcrit(id: string | null, francais: boolean): SectionGuide[] | undefined {
  return guidesModules.get(pageDe(id ?? ''))?.[francais ? 0 : 1]
}
