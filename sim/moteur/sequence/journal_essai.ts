/** For tests: what the journal says. */
import type { Simulation } from '../simulation.ts'
import { fmt } from '../textes.ts'

/** Lines of a level, of all levels without one. Alarms stand among them as they appear. */
export const journal = (sim: Simulation, ...niveaux: string[]): string[] =>
  sim.journal
    .filter(({ niveau }) => !niveaux.length || niveaux.includes(niveau))
    .map(({ gabarit, args }) => fmt(gabarit, args))

/** Types of the alarms that stand, those of low and high levels left out. */
export const alarmes = (sim: Simulation): string[] =>
  [...sim.alarmes.keys()].map((cle) => cle.split('|')[0] ?? '').filter((type) => !type.startsWith('niv_'))
