/** Cleaning in place: a machine stops for it after so many hours of running. */
import { type NoeudAppareil, type NoeudCuve, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { journaliser } from '../alarmes.ts'
import type { EtatNoeud, QualiteEau } from '../etat/index.ts'
import { compter } from '../kpi.ts'
import { produit } from '../produits.ts'
import { type Simulation, tag } from '../simulation.ts'
import { evacuer } from './effluents.ts'

const DEBUT = txSim(
  "%s s'arrête pour son nettoyage en place (%s min, après %s h de marche).",
  '%s stops for its cleaning in place (%s min, after %s h of operation).',
)
const FIN = txSim(
  "%s : nettoyage en place terminé (%s L d'eau, %s kg de soude).",
  '%s: cleaning in place finished (%s L of water, %s kg of caustic soda).',
)

/** What washing water carries away, and how warm it leaves, °C. */
const QUALITE_EFFLUENT_NEP: QualiteEau = { ph: 11.5, dco: 2500, dbo5: 1200, mes: 300 }
const T_EFFLUENT_NEP = 60

/** Follows the cleanings of a machine; true while it cleans in this step. */
export function nep(sim: Simulation, noeud: NoeudAppareil, etat: EtatNoeud): boolean {
  const { nep_active, nep_toutes_h, nep_duree_min, nep_eau_l, nep_soude_kg } = noeud.props
  if (!nep_active) {
    etat.nep = null
    return false
  }
  etat.nep ??= { h: 0, fin: null, n: 0 }
  const suivi = etat.nep
  if (suivi.fin === null) {
    if (etat.etat === 'marche' || etat.etat === 'vidange') suivi.h += sim._dt / 3600
    if (suivi.h < Math.max(num(nep_toutes_h, 8), 0.1) || etat.lot) return false
    const duree = num(nep_duree_min, 45)
    suivi.fin = sim.t + Math.max(duree, 1) * 60
    journaliser(sim, 'ok', noeud.id, DEBUT, [tag(noeud), sim.fmtN(duree, 0), sim.fmtN(suivi.h, 1)])
    return true
  }
  if (sim.t < suivi.fin) return true
  suivi.fin = null
  suivi.h = 0
  suivi.n += 1
  finNettoyage(sim, noeud, num(nep_eau_l, 1000), num(nep_soude_kg, 0))
  return false
}

/** Books a finished cleaning of a machine or tank; its water leaves as effluent. */
export function finNettoyage(sim: Simulation, noeud: NoeudAppareil | NoeudCuve, litres: number, soude: number): void {
  const { kpi } = sim
  compter(kpi, 'nep_eau_m3', litres / 1000)
  compter(kpi, 'nep_soude_kg', soude)
  compter(kpi, 'nep_nombre', 1)
  sim.etatNoeud(noeud.id).nep_eau_l += litres
  kpi.introduit += litres
  const eau = { ...produit(sim, 'eau'), qualite: QUALITE_EFFLUENT_NEP, T: T_EFFLUENT_NEP }
  if (!evacuer(sim, noeud, litres, eau)) kpi.pertes += litres
  journaliser(sim, 'ok', noeud.id, FIN, [tag(noeud), sim.fmtN(litres, 0), sim.fmtN(soude, 1)])
}
