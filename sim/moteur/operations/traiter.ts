/** One step of a machine. */
import { type NoeudAppareil, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme } from '../alarmes.ts'
import type { EtatMachine, EtatNoeud } from '../etat/index.ts'
import { extensionsMoteur } from '../extensions.ts'
import { estEnCharge } from '../hydraulique/passants.ts'
import { type Simulation, tag } from '../simulation.ts'
import { livrerChaleurLot } from '../thermique/appareils.ts'
import { cloturer } from './consommation.ts'
import { traiterContinu } from './continu.ts'
import { suivreEnCharge } from './en_charge.ts'
import { traiterLot } from './lots.ts'
import { nep } from './nettoyage.ts'
import { rendement } from './rendement.ts'
import { capacite, tamponEntreeMax, tamponSortieMax } from './tampons.ts'

/**
 * The blanks are filled in this order in both languages: the unit's name, then its running total
 * of kilograms lost, not the loss of one step.
 */
const ENGORGEMENT = txSim(
  "%s est ENGORGÉ : il reçoit plus qu'il ne traite, %s kg ont débordé.",
  '%s is CLOGGED: it receives more than it processes, %s kg have overflowed.',
)
const SURCHARGE = txSim(
  "%s reçoit plus que sa capacité (%s kg/h) : la matière s'accumule à l'entrée.",
  '%s receives more than its capacity (%s kg/h): material builds up at its inlet.',
)
const BLOQUE = txSim(
  "%s est BLOQUÉ : sa sortie n'est pas évacuée (ligne aval arrêtée, trop lente ou absente).",
  '%s is BLOCKED: its outlet is not cleared (downstream line stopped, too slow or missing).',
)
const PANNE = txSim('%s en panne (retour prévu dans %s min).', '%s broken down (expected back in %s min).')

/** Part of its installed power that a machine draws, and the state under which its time is counted. */
const REGIMES: Readonly<Record<EtatMachine, { puissance: number; compte: EtatMachine }>> = {
  marche: { puissance: 1, compte: 'marche' },
  vidange: { puissance: 1, compte: 'marche' },
  remplissage: { puissance: 0.25, compte: 'marche' },
  affame: { puissance: 0.25, compte: 'affame' },
  bloque: { puissance: 0.25, compte: 'bloque' },
  nettoyage: { puissance: 0.25, compte: 'nettoyage' },
  debatissage: { puissance: 0.25, compte: 'debatissage' },
  panne: { puissance: 0, compte: 'panne' },
  arret: { puissance: 0, compte: 'arret' },
}

/**
 * Heat for a batch comes first, then the work, then the overflow and alarms that follow from it,
 * and last the time and energy under the state that the work returned. A liquid inlet that was cut
 * back to its limit still stands above the 85 % mark, so an overflowing machine can raise both
 * alarms in one step.
 */
export function traiter(sim: Simulation, noeud: NoeudAppareil, etat: EtatNoeud, dt: number): void {
  // A unit that runs in line leaves here, so this function gives it no state, running time, energy
  // or overflow.
  if (estEnCharge(noeud)) {
    suivreEnCharge(sim, noeud, etat, dt)
    return
  }
  livrerChaleurLot(sim, noeud, etat, dt)
  const gateau = extensionsMoteur.modeGateau?.(sim, noeud) ?? ''
  const regime = travailler(sim, noeud, etat, gateau, dt)
  deborder(sim, noeud, etat)
  signaler(sim, noeud, etat, regime, gateau !== '')

  // Filling and emptying count as running time, though filling draws only a quarter of the power.
  // A 40 kW machine that starves for 60 s uses 40 × 0.25 × 60 / 3600 = 0.17 kWh; running, it uses
  // 0.67 kWh.
  const { puissance, compte } = REGIMES[regime]
  etat.etat = regime
  etat.stats[compte] = (etat.stats[compte] ?? 0) + dt
  sim.kpi.energie_kwh += (num(noeud.props.puissance_kw, 0) * puissance * dt) / 3600
  cloturer(sim, noeud, etat, regime, dt)
}

/** Carries out the first thing that applies, and says what it was. */
function travailler(
  sim: Simulation,
  noeud: NoeudAppareil,
  etat: EtatNoeud,
  gateau: '' | 'cycle' | 'continu',
  dt: number,
): EtatMachine {
  // Taken before the early returns, so that the displayed yield stays current while the machine is
  // stopped, broken down or being cleaned.
  const Y = rendement(sim, noeud, etat)
  etat.rendement_pct = 100 * Y
  if (noeud.props.marche === false) return 'arret'
  // A machine that is switched off reports `arret` even during a repair. At exactly `panne_fin` it
  // works again.
  if (etat.panne_fin > sim.t) return 'panne'
  if (nep(sim, noeud, etat)) return 'nettoyage'
  if (extensionsMoteur.pasFiltre?.(sim, noeud, etat, dt)) {
    // Neither kind of work runs in this step, so flow and load would otherwise keep their last
    // values.
    etat.debit_kgh = etat.charge_pct = 0
    return 'debatissage'
  }
  // Comes after cleaning, so a full outlet does not hold up a wash.
  if (etat.m_out >= tamponSortieMax(noeud)) return 'bloque'
  // Only whether the variability is above zero matters here, and a missing setting counts as 50. A
  // `perf` of 0.5 then gives a pace of 1.05; with variability 0 the pace is exactly 1.
  const cadence = num(sim.fs.sim?.variabilite_pct, 50) > 0 ? 1 + 0.1 * etat.perf : 1
  // a batch under way is finished, whatever the machine is set to meanwhile
  return etat.lot || (noeud.props.mode === 'discontinu' && !gateau)
    ? traiterLot(sim, noeud, etat, Y, cadence, dt)
    : traiterContinu(sim, noeud, etat, Y, cadence, gateau === 'cycle', dt)
}

/** What an inlet buffer cannot hold is lost. Solids and packed goods pile up instead. */
function deborder(sim: Simulation, noeud: NoeudAppareil, etat: EtatNoeud): void {
  // With a limit of 500 kg and 530 kg in the buffer, 30 kg are lost and 500 kg stay. The loss goes
  // to both the unit's total and the plant's, which keeps the mass balance checkable.
  const exces = etat.m_in - tamponEntreeMax(noeud)
  const { phase } = etat.props
  if (exces <= 0 || phase === 'solide' || phase === 'unites') return
  etat.m_in -= exces
  etat.deborde += exces
  sim.kpi.debordements += exces
  alarme(sim, 'engorgement', 'crit', noeud.id, ENGORGEMENT, [tag(noeud), sim.fmtN(etat.deborde, 0)])
}

/**
 * A breakdown hides the inlet warning, and machines in a cake mode (`filtre`) never get it. The
 * warning goes by how full the inlet buffer is, not by a comparison of flows.
 */
function signaler(sim: Simulation, noeud: NoeudAppareil, etat: EtatNoeud, regime: EtatMachine, filtre: boolean): void {
  if (regime === 'panne') {
    const reste = sim.fmtN((etat.panne_fin - sim.t) / 60, 0)
    alarme(sim, 'panne', 'crit', noeud.id, PANNE, [tag(noeud), reste])
  } else if (!filtre && etat.m_in > 0.85 * tamponEntreeMax(noeud))
    alarme(sim, 'surcharge_ent', 'avert', noeud.id, SURCHARGE, [tag(noeud), sim.fmtN(capacite(noeud), 0)])
  // draw-offs take their share of each last bit: such an outlet only comes near its limit
  if (regime === 'bloque' && etat.m_out >= tamponSortieMax(noeud) - 1e-6)
    alarme(sim, 'bloque', 'avert', noeud.id, BLOQUE, [tag(noeud)])
}
