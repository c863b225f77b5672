/** Machines that heat or cool what they deliver. */
import { borner, type NoeudAppareil, nombreOuDefaut as num } from '#sim/schema/index.ts'
import type { EtatNoeud, ProprietesProduit } from '../etat/index.ts'
import { compter } from '../kpi.ts'
import type { Simulation } from '../simulation.ts'
import { type CircuitService, circuit, etatCircuit, sortieCircuit } from './circuits.ts'
import { coefEchange } from './coefficient.ts'
import { bruler, KWH, pci } from './combustibles.ts'
import { chaleurEchangee, type Echange, efficaciteA, NUT, ouvertureReglee } from './echangeur.ts'
import { pasteuriser } from './pasteurisation.ts'

/** The product comes no nearer to the service fluid than this, K. */
const PINCEMENT = 2

/**
 * The product as it leaves the heat treatment, `debit` kg/s over `dt` s. The heat of a `lot`, which comes out all at
 * once, is taken from circuit and mains over the cycle that follows.
 */
export function thermique(
  sim: Simulation,
  noeud: NoeudAppareil,
  etat: EtatNoeud,
  props: ProprietesProduit,
  debit: number,
  dt: number,
  lot = false,
): ProprietesProduit {
  const mode = noeud.props.thermique
  if (mode !== 'consigne' && mode !== 'echangeur') {
    etat.T_sortie = props.T
    etat.P_th_kw = 0
    return props
  }
  const c = circuit(sim, noeud, 'serv', noeud.props.service_de)
  const service = c?.ferme ? 0 : (Math.max(num(noeud.props.m_service_kgh, 2000), 0) / 3600) * (c?.ouv_man ?? 1)
  const m = Math.max(debit, 0)
  let T: number
  let ouverture = 1
  let Q = 0
  if (mode === 'consigne') {
    T = temperatureImposee(noeud, props.T, c, service)
    if (T > props.T) Q = m * chaleurVaporisation(noeud)
  } else {
    const echange = preparerEchange(sim, noeud, etat, props, debit, c, service, dt)
    ouverture = regler(noeud, etat, echange)
    T = echange.Tp + chaleurEchangee(echange, ouverture) / echange.Cp
  }
  Q += m * props.cp * (T - props.T)

  etat.T_sortie = T
  etat.P_th_kw = Q / 1000
  sim.kpi.chaleur_kwh += (Math.abs(Q) * dt) / KWH
  const elec_kw = c ? 0 : chauffer(sim, noeud, etat, Q, dt)
  if (lot) etalerChaleur(etat, Q, service * ouverture, elec_kw, dt)
  else {
    if (c) sortieCircuit(sim, noeud, c, etatCircuit(etat, 'serv'), Q, service * ouverture, dt)
    sim.kpi.energie_kwh += (elec_kw * dt) / 3600
  }
  const sortant = T === props.T ? props : { ...props, T }
  return noeud.props.pasteurisation && debit > 1e-6 ? pasteuriser(sim, noeud, etat, sortant) : sortant
}

/** The temperature asked for, as far as the service fluid reaches it. */
function temperatureImposee({ props }: NoeudAppareil, Ti: number, c: CircuitService | null, service: number): number {
  const voulue = num(props.T_sortie_c, Ti)
  if (!c) return voulue
  if (c.ouv_man <= 0 || service <= 0 || (c.vap && voulue < Ti)) return Ti // steam never cools
  return voulue > Ti
    ? Math.max(Ti, Math.min(voulue, c.T_in - PINCEMENT))
    : Math.min(Ti, Math.max(voulue, c.T_in + PINCEMENT))
}

/** J per kg of product */
const chaleurVaporisation = ({ props }: NoeudAppareil) =>
  (borner(num(props.vaporisation_pct, 0), 0, 100) / 100) * num(props.chaleur_latente_kj_kg, 300) * 1000

function preparerEchange(
  sim: Simulation,
  noeud: NoeudAppareil,
  etat: EtatNoeud,
  props: ProprietesProduit,
  debit: number,
  c: CircuitService | null,
  service: number,
  dt: number,
): Echange {
  const { calcul_U, U_wm2k, A_m2, circulation, T_service_c, cp_service } = noeud.props
  const U = calcul_U === 'calcule' ? coefEchange(sim, noeud, props, debit, c, service, dt) : num(U_wm2k, 1500)
  etat.U_eff = U
  // condensate and a throttled supply leave steam only part of the surface
  const atteinte = c?.vap ? c.ouv_man * (1 - (etatCircuit(etat, 'serv').noyade ?? 0)) : 1
  return {
    Cp: Math.max(debit, 1e-6) * props.cp,
    Cs: c?.vap ? Number.POSITIVE_INFINITY : service * (c?.fluide.cp ?? num(cp_service, 4185)),
    UA: Math.max(U, 0) * Math.max(num(A_m2, 2), 0) * atteinte,
    coCourant: circulation === 'co_courant',
    Tp: props.T,
    Ts: c?.T_in ?? num(T_service_c, 90),
  }
}

/** Sets the service valve, and notes how the exchanger works. */
function regler({ props }: NoeudAppareil, etat: EtatNoeud, echange: Echange): number {
  const consigne = props.regul_sortie ? num(props.T_sortie_consigne_c, Number.NaN) : Number.NaN
  const reglee = !Number.isNaN(consigne)
  const ouverture = reglee ? ouvertureReglee(echange, consigne) : 1
  const service = echange.Cs * ouverture
  etat.ouv_regul = reglee ? ouverture : null
  etat.NUT = NUT(echange, ouverture)
  etat.eps = efficaciteA(echange, ouverture)
  etat.T_service_sortie =
    Number.isFinite(service) && service > 1e-9 ? echange.Ts - chaleurEchangee(echange, ouverture) / service : echange.Ts
  return ouverture
}

/** Own burners give Q W; answers the electric power that they draw, kW. */
function chauffer(sim: Simulation, { props }: NoeudAppareil, etat: EtatNoeud, Q: number, dt: number): number {
  const { combustible, rendement_four_pct } = props
  if (!combustible) return 0
  etat.debit_comb = 0
  if (Q <= 0) return 0
  const P_kw = Q / 1000 / (borner(num(rendement_four_pct, 88), 30, 100) / 100)
  const energie = (P_kw * dt) / 3600
  etat.cumul_comb += bruler(sim, combustible, energie)
  etat.debit_comb = P_kw / pci(combustible)
  compter(sim.kpi, 'utilites_kwh', energie)
  return combustible === 'electricite' ? P_kw : 0
}

/** Puts the heat of a batch on what is still to be booked, evenly over the next `duree` s. */
function etalerChaleur(etat: EtatNoeud, Q: number, debit: number, elec_kw: number, duree: number): void {
  const ancienne = etat.chaleur_lot
  const part = ancienne ? ancienne.reste_s / duree : 0
  etat.chaleur_lot = {
    Q: Q + (ancienne?.Q ?? 0) * part,
    debit,
    elec_kw: elec_kw + (ancienne?.elec_kw ?? 0) * part,
    reste_s: duree,
  }
}

/** Books this step's share of the heat of the last batch. */
export function livrerChaleurLot(sim: Simulation, noeud: NoeudAppareil, etat: EtatNoeud, dt: number): void {
  const lot = etat.chaleur_lot
  if (!lot) return
  const c = circuit(sim, noeud, 'serv', noeud.props.service_de)
  // a unit that is too weak has come to the temperature of the feed: the rest waits until it has heat or cold again
  const epuise = c !== null && lot.Q * (c.T_in - etat.props.T) < 0
  const part = epuise ? 0 : Math.min(lot.reste_s / dt, 1)
  if (c) sortieCircuit(sim, noeud, c, etatCircuit(etat, 'serv'), lot.Q * part, lot.debit * part, dt)
  sim.kpi.energie_kwh += (lot.elec_kw * part * dt) / 3600
  if (!epuise) lot.reste_s -= dt
  if (lot.reste_s <= 0) etat.chaleur_lot = null
}
