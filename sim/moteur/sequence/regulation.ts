/** Control loops of pumps and valves. */
import {
  borner,
  nombreOuDefaut as num,
  type PompeSim,
  type Regulation,
  txSim,
  type VanneSim,
} from '#sim/schema/index.ts'
import { journaliser } from '../alarmes.ts'
import type { EtatElement } from '../etat/index.ts'
import type { ConduiteLiee } from '../reseau.ts'
import { type Simulation, tag } from '../simulation.ts'
import { densiteLigne, doser } from './dosage.ts'

const S_OUVRE = txSim("%s s'ouvre : densité %s kg/m³ (seuil %s).", '%s opens: density %s kg/m³ (threshold %s).')
const SE_FERME = txSim('%s se ferme : densité %s kg/m³ (seuil %s).', '%s closes: density %s kg/m³ (threshold %s).')

export type OrganeRegule = PompeSim | VanneSim

/** Output of the loop, between 0 and `max` %. */
export function reguler(
  sim: Simulation,
  conduite: ConduiteLiee,
  organe: OrganeRegule,
  etat: EtatElement,
  regulation: Regulation,
  max: number,
  dt: number,
): number {
  if (regulation.grandeur === 'densite') return aiguiller(sim, conduite, organe, etat, regulation)
  if (regulation.grandeur === 'rapport') return doser(sim, conduite, organe, etat, regulation, max, dt)
  return regler(sim, conduite, etat, regulation, max, dt)
}

/** The loop starts again from its first output. */
export function oublierBoucle(etat: EtatElement): void {
  etat.integ = null
  etat.err_prec = undefined
  etat.t_ecart = 0
}

/** PI controller, with errors in % of the output. */
function regler(
  sim: Simulation,
  conduite: ConduiteLiee,
  etat: EtatElement,
  regulation: Regulation,
  max: number,
  dt: number,
): number {
  const mesure = mesurerBoucle(sim, conduite, regulation)
  const consigne = num(regulation.consigne, 50)
  if (!mesure) return etat.integ ?? num(regulation.sortie_init, 50)
  const { valeur, echelle } = mesure
  const sens = regulation.action === 'inverse' ? -mesure.sens : mesure.sens
  const ecart = (sens * (consigne - valeur)) / echelle
  const defauts: DefautsBoucle = { kp: 2, ti: 60, sortie: 50, max }
  etat.pv = valeur
  etat.sp = consigne
  if (regulation.grandeur === 'debit') return integrer(etat, regulation, ecart, defauts, dt)
  // the proportional part corrects what has changed since the last step
  const saut = num(regulation.kp, defauts.kp) * (ecart - (etat.err_prec ?? ecart))
  etat.err_prec = ecart
  return integrer(etat, regulation, ecart, defauts, dt, saut)
}

/** Settings of a loop that the user left open, and its highest output, %. */
export interface DefautsBoucle {
  kp: number
  ti: number
  sortie: number
  max: number
}

/**
 * Moves the output of a loop by its error, %. Loops of flows do nothing else: a flow answers at once and is read one
 * step late, so that a proportional part would swing it from end to end for ever.
 */
export function integrer(
  etat: EtatElement,
  { kp, ti_s, sortie_init }: Regulation,
  erreur: number,
  defauts: DefautsBoucle,
  dt: number,
  saut = 0,
): number {
  const pente = (num(kp, defauts.kp) * erreur) / Math.max(num(ti_s, defauts.ti), 1)
  etat.integ = borner((etat.integ ?? num(sortie_init, defauts.sortie)) + saut + pente * dt, 0, defauts.max)
  return etat.integ
}

interface MesureBoucle {
  valeur: number
  /** What counts as 1 % of error. */
  echelle: number
  /** 1: more output raises the reading. */
  sens: 1 | -1
}

/** Reading of the loop; null when its object is gone. */
function mesurerBoucle(
  sim: Simulation,
  { ligne }: ConduiteLiee,
  { grandeur, cible, consigne }: Regulation,
): MesureBoucle | null {
  if (grandeur === 'debit') {
    const mesuree = sim.st.l[cible || ligne.id]
    return mesuree
      ? { valeur: mesuree.Q_mes * 3600, echelle: Math.max(Math.abs(num(consigne, 50)), 1) / 50, sens: 1 }
      : null
  }
  const etat = cible ? sim.st.n[cible] : undefined
  if (!etat) return null
  if (grandeur === 'niveau') return { valeur: etat.niveau_pct, echelle: 1, sens: ligne.vers.noeud === cible ? 1 : -1 }
  return grandeur === 'pression' ? { valeur: etat.Pg / 1e5, echelle: 0.05, sens: 1 } : null
}

/** Opens or shuts by the density of what a line carries: 100 or 0 %. */
function aiguiller(
  sim: Simulation,
  { ligne }: ConduiteLiee,
  organe: OrganeRegule,
  etat: EtatElement,
  { cible, consigne, hysteresis, sens }: Regulation,
): number {
  const rho = densiteLigne(sim, cible || ligne.id)
  if (rho === null) return etat.tor ? 100 : 0
  const seuil = num(consigne, 1000)
  const demiBande = Math.max(num(hysteresis, 4), 0) / 2
  const ecart = sens === 'ouvre_si_inf' ? seuil - rho : rho - seuil
  etat.pv = rho
  etat.sp = seuil
  if (etat.tor === undefined) etat.tor = sens === 'ouvre_si_inf' ? ecart > 0 : ecart >= 0
  else if (etat.tor ? ecart <= -demiBande : ecart >= demiBande) {
    etat.tor = !etat.tor
    journaliser(sim, 'ok', organe.id, etat.tor ? S_OUVRE : SE_FERME, [
      tag(organe),
      sim.fmtN(rho, 1),
      sim.fmtN(seuil, 1),
    ])
  }
  return etat.tor ? 100 : 0
}
