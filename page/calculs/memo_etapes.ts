import type { Secteur } from '#commun/index.ts'

/** Where a sector's process-steps page stands. */
export interface EtatEtapes {
  /** Step family shown. */
  etape: string
  /** Operation open; empty for the list. */
  op: string
  /** Search text. */
  filtre: string
}

/** Lives as long as the window, not in the project. The assistant writes it before it opens the page. */
export const memoEtapes: Partial<Record<Secteur, EtatEtapes>> = {}
