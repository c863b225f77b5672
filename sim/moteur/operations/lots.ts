import { type NoeudAppareil, nombreOuDefaut as num } from '#sim/schema/index.ts'
import type { EtatMachine, EtatNoeud } from '../etat/index.ts'
import type { Simulation } from '../simulation.ts'
import { thermique } from '../thermique/appareils.ts'
import { perdre } from './consommation.ts'
import { propsSortie } from './sortie.ts'
import { soutirer } from './soutirer.ts'
import { tailleLot, tamponSortieMax } from './tampons.ts'

/** A batch machine fills, works for a cycle, then delivers the whole batch. `Y` is its yield, `cadence` its speed. */
export function traiterLot(
  sim: Simulation,
  noeud: NoeudAppareil,
  etat: EtatNoeud,
  Y: number,
  cadence: number,
  dt: number,
): EtatMachine {
  const cycle = Math.max(num(noeud.props.sejour_min, 60), 0.5) * 60
  if (!etat.lot) {
    if (!pret(sim, noeud, etat, cycle, dt)) return etat.m_in > 0 ? 'remplissage' : 'affame'
    const m = Math.min(etat.m_in, tailleLot(noeud))
    etat.lot = { m, fin: sim.t + cycle / Math.max(cadence, 0.5) }
    etat.m_in = Math.max(etat.m_in - m, 0)
    etat.t_remplit = null
    return 'marche'
  }
  if (sim.t < etat.lot.fin) return 'marche'
  const { m } = etat.lot
  // the outlet may have been set smaller since the batch began
  if (etat.m_out + m * Y > 1.5 * Math.max(tamponSortieMax(noeud), m)) return 'bloque'
  const entrant = etat.props
  const soutire = soutirer(sim, noeud, m * Y, entrant)
  etat.m_out += m * Y - soutire
  perdre(sim, noeud, etat, m * (1 - Y), entrant)
  etat.props_out = thermique(sim, noeud, etat, propsSortie(sim, noeud, entrant), m / cycle, cycle, true)
  etat.traite += m
  etat.lot = null
  return 'vidange'
}

/** A batch starts when it is complete, when nothing more comes, or when it has been filling for a whole cycle. */
function pret(sim: Simulation, noeud: NoeudAppareil, etat: EtatNoeud, cycle: number, dt: number): boolean {
  const { m_in } = etat
  const lot = tailleLot(noeud)
  etat.attente = m_in === etat.m_in_prec ? etat.attente + dt : 0
  etat.m_in_prec = m_in
  if (m_in <= 0) return false
  etat.t_remplit ??= sim.t
  return (
    m_in >= 0.98 * lot || (etat.attente > 120 && m_in > 0.2 * lot) || sim.t - etat.t_remplit >= Math.max(cycle, 300)
  )
}
