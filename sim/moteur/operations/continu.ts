import { type NoeudAppareil, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme, alarmeActive } from '../alarmes.ts'
import type { EtatMachine, EtatNoeud } from '../etat/index.ts'
import { extensionsMoteur } from '../extensions.ts'
import { type Simulation, tag } from '../simulation.ts'
import { thermique } from '../thermique/appareils.ts'
import { perdre } from './consommation.ts'
import { propsSortie } from './sortie.ts'
import { soutirer } from './soutirer.ts'
import { capacite, debitMini, tamponSortieMax } from './tampons.ts'

const SOUS_CHARGE = txSim(
  '%s travaille à %s kg/h, sous son débit minimal (%s kg/h) : il tourne à vide une partie du temps.',
  '%s works at %s kg/h, below its minimum flow rate (%s kg/h): it runs empty part of the time.',
)

/** The rate is smoothed over this time before it is judged, s: a machine that has just started is not fed too little. */
const LISSAGE = 900

/** A continuous machine works off its inlet buffer. `Y` is its yield, `cadence` its speed, `gateau`: it keeps a cake. */
export function traiterContinu(
  sim: Simulation,
  noeud: NoeudAppareil,
  etat: EtatNoeud,
  Y: number,
  cadence: number,
  gateau: boolean,
  dt: number,
): EtatMachine {
  const debitMax = capacite(noeud) / 3600
  const sejour = Math.max(num(noeud.props.sejour_min, 5), 0.2) * 60
  const place = tamponSortieMax(noeud) - etat.m_out
  let debit = Math.min(debitMax * cadence, etat.m_in / sejour, etat.m_in / dt)
  if (debit * Y * dt > place) debit = Math.max(0, place / Math.max(Y * dt, 1e-9))
  etat.debit_kgh = 3600 * debit
  etat.charge_pct = (100 * debit) / Math.max(debitMax, 1e-9)
  const masse = debit * dt
  const marche = masse > 1e-9
  if (marche) {
    const entrant = etat.props
    etat.m_in = Math.max(etat.m_in - masse, 0)
    etat.traite += masse
    etat.props_out = thermique(sim, noeud, etat, propsSortie(sim, noeud, entrant), debit, dt)
    if (gateau) extensionsMoteur.retenirGateau?.(sim, noeud, etat, masse, Y)
    else {
      const soutire = soutirer(sim, noeud, masse * Y, entrant)
      etat.m_out += masse * Y - soutire
      perdre(sim, noeud, etat, masse * (1 - Y), entrant)
    }
  }
  suivreCadence(sim, noeud, etat, debit, marche, dt)
  if (marche) return 'marche'
  // the last traces of a feed are too little for a step: nothing holds them back
  return etat.m_in > 1e-6 && (etat.m_in / sejour) * dt > 1e-9 ? 'bloque' : 'affame'
}

/** Tells of a machine that is fed less than its least flow for long. */
function suivreCadence(
  sim: Simulation,
  noeud: NoeudAppareil,
  etat: EtatNoeud,
  debit: number,
  marche: boolean,
  dt: number,
): void {
  const mini = debitMini(noeud) / 3600
  const arrive = etat.recu > etat.recu_vu + 1e-9
  if (arrive) etat.recu_vu = etat.recu
  if (!marche) return
  const { moy, stats } = etat
  const duree = (stats.marche ?? 0) + dt
  if (moy === undefined) {
    if (arrive) etat.moy = debit
  } else if (arrive && !(debit < 0.2 * mini && moy >= 0.2 * mini))
    etat.moy = moy + (debit - moy) * Math.min(1, dt / Math.min(duree, LISSAGE))
  if (mini <= 0 || etat.moy === undefined || etat.moy >= 0.95 * mini || duree <= LISSAGE || !sim._alimente) return
  if (debit > 1.05 * etat.moy && !alarmeActive(sim, 'sous_charge', noeud.id)) return // it still gets up to its rate
  const args = [tag(noeud), sim.fmtN(etat.moy * 3600, 0), sim.fmtN(mini * 3600, 0)]
  alarme(sim, 'sous_charge', 'info', noeud.id, SOUS_CHARGE, args)
}
