/** What heating, cooling and storage tanks report of their set point. */
import { type NoeudCuve, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme, journaliser } from '../alarmes.ts'
import type { EtatNoeud } from '../etat/index.ts'
import { type Simulation, tag } from '../simulation.ts'
import type { ConsigneCuve } from './consigne_cuve.ts'

const ATTEINT = txSim('%s atteint %s °C en %s min.', '%s reaches %s °C in %s min.')
const PALIER_FINI = txSim('Palier de %s min terminé dans %s.', 'Hold of %s min finished in %s.')
const HORS_PLAGE = txSim(
  '%s hors de sa plage de stockage : %s °C pour %s ± %s °C.',
  '%s outside its storage range: %s °C for %s ± %s °C.',
)

/** A tank that heats or cools reaches its set point, then may hold it for a time. */
export function suivrePalier(sim: Simulation, cuve: NoeudCuve, etat: EtatNoeud, { mode, T: consigne }: ConsigneCuve) {
  const { fonction, duree_palier_min } = cuve.props
  if (mode === 'aucune' || (fonction !== 'chauffe' && fonction !== 'refroidissement')) return
  // The clock starts at the first step in which the tank has this role and a set point, which may
  // be long after the simulation began.
  etat.palier ??= { t0: sim.t, atteint: null, fini: false, maintien_min: 0 }
  const { palier } = etat
  const { T } = etat.props
  // Half a degree short is near enough: heating to 80 °C counts from 79.5, cooling to 4 °C from
  // 4.5. The moment is kept once set, so a later drift neither resets it nor logs it again.
  if (palier.atteint === null && (fonction === 'chauffe' ? T >= consigne - 0.5 : T <= consigne + 0.5)) {
    palier.atteint = sim.t
    const duree = sim.fmtN((sim.t - palier.t0) / 60, 0)
    journaliser(sim, 'ok', cuve.id, ATTEINT, [tag(cuve), sim.fmtN(consigne, 1), duree])
  }
  if (palier.atteint === null) return
  palier.maintien_min = (sim.t - palier.atteint) / 60
  const duree = num(duree_palier_min, 0)
  // Without a hold time the tank only reports that it got there. If the set point was reached at
  // 1200 s and the hold is 10 min, it ends at 1800 s; `fini` keeps the message to one.
  if (palier.fini || duree <= 0 || palier.maintien_min < duree) return
  palier.fini = true
  journaliser(sim, 'ok', cuve.id, PALIER_FINI, [sim.fmtN(duree, 0), tag(cuve)])
}

/** Stored product must stay near its set point. */
export function suivreStockage(sim: Simulation, cuve: NoeudCuve, etat: EtatNoeud, { mode, T: consigne }: ConsigneCuve) {
  const { fonction, tolerance_c } = cuve.props
  // The first 900 s raise no alarm, which leaves the product time to settle.
  if (mode === 'aucune' || (fonction !== 'stockage' && fonction !== 'maturation') || sim.t <= 900) return
  const tolerance = num(tolerance_c, 3)
  const { T } = etat.props
  // The limit itself is still inside: with 4 ± 3 °C, 7.0 °C is accepted.
  if (Math.abs(T - consigne) <= tolerance) return
  const args = [tag(cuve), sim.fmtN(T, 1), sim.fmtN(consigne, 1), sim.fmtN(tolerance, 1)]
  alarme(sim, 'stockage_hors', 'avert', cuve.id, HORS_PLAGE, args)
}
