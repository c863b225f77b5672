import { type NoeudSim, txSim } from '#sim/schema/index.ts'
import { journaliser } from './alarmes.ts'
import type { EtatNoeud } from './etat/index.ts'
import { type Simulation, tag } from './simulation.ts'

const PANNE = txSim('Panne de %s : arrêt estimé %s min.', 'Breakdown of %s: estimated stop %s min.')

/** Mean time of a repair, s. */
const REPARATION = 1200

/**
 * Draws the next breakdown of a machine or utility from its availability, 0 to 1, and begins it when its time has
 * come: until `panne_fin` the unit is out of order.
 */
export function tirerPanne(sim: Simulation, noeud: NoeudSim, etat: EtatNoeud, trs: number): void {
  const disponible = Math.min(0.995, trs + (1 - trs) / 2)
  const entreDeux = (REPARATION * disponible) / Math.max(1 - disponible, 0.001)
  const duree = (moyenne: number) => -Math.log(1 - sim.rand()) * moyenne
  etat.prochaine_panne ??= sim.t + duree(entreDeux)
  if (sim.t < etat.prochaine_panne || etat.panne_fin > sim.t) return
  etat.panne_fin = sim.t + duree(REPARATION)
  etat.prochaine_panne = etat.panne_fin + duree(entreDeux)
  sim.nb_pannes += 1
  journaliser(sim, 'avert', noeud.id, PANNE, [tag(noeud), sim.fmtN((etat.panne_fin - sim.t) / 60, 0)])
}
