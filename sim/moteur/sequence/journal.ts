import type { TexteSim } from '#sim/schema/index.ts'
import { type EntreeJournal, journaliser } from '../alarmes.ts'
import { propre } from '../produits.ts'
import type { Simulation } from '../simulation.ts'
import type { Argument } from '../textes.ts'

/** As many entries as alarms leave standing. */
const JOURNAL_MAX = 500

/** Writes an event of sequence control. A chart may write one at every step, so the oldest entries give way. */
export function noter(
  sim: Simulation,
  niveau: EntreeJournal['niveau'],
  objet: string,
  gabarit: TexteSim,
  args: readonly Argument[],
): void {
  journaliser(sim, niveau, objet, gabarit, args)
  while (sim.journal.length > JOURNAL_MAX) sim.journal.shift()
}

/** How the journal names a product. */
export const nomProduit = (sim: Simulation, id: string | undefined): string =>
  (id && propre(sim.produits, id)?.nom) || id || '?'
