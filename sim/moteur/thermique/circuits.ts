/** Service circuits: what reaches a consumer from its utility unit, and what its heat exchange leads to. */
import {
  borner,
  type Circuit,
  type NoeudAppareil,
  type NoeudCuve,
  type NoeudSim,
  type NoeudUtilite,
  nombreOuDefaut as num,
  type ServiceSim,
  txSim,
} from '#sim/schema/index.ts'
import { alarme } from '../alarmes.ts'
import { PATM } from '../constantes.ts'
import type { EtatCircuit, EtatNoeud } from '../etat/index.ts'
import type { FluideService } from '../fluides.ts'
import { type Simulation, tag } from '../simulation.ts'
import { defUtil, estVapeur, util } from '../utilites.ts'
import { hfg, pressionVapeur, tsat } from '../vapeur.ts'
import { renvoyer } from './condensats.ts'
import { demander, etatUtil, fluideDe } from './etat_util.ts'
import { etatLigneService, etatService } from './lignes_service.ts'
import { lignesCircuit, organes } from './services.ts'

const PURGEUR_FUIT = txSim(
  'Le purgeur %s du circuit de %s fuit : %s kg/h de vapeur vive partent au retour.',
  'Steam trap %s of the circuit of %s leaks: %s kg/h of live steam go into the return.',
)
const PURGEUR_ABSENT = txSim(
  'Pas de purgeur sur le retour de %s : la vapeur traverse sans se condenser (%s kg/h perdus). Posez un purgeur sur la ligne de retour.',
  'No steam trap on the return of %s: steam passes through without condensing (%s kg/h lost). Fit a steam trap on the return line.',
)
const PURGEUR_BLOQUE = txSim(
  "Le purgeur %s de %s est bloqué fermé : le condensat noie la surface d'échange (%s %%), la chauffe s'effondre.",
  'Steam trap %s of %s is stuck shut: condensate floods the heat exchange surface (%s %%), the heating collapses.',
)
const SURPRESSION = txSim(
  "SURPRESSION dans le circuit de %s : vapeur à %s bar pour %s bar de calcul. Posez un détendeur sur l'arrivée de vapeur.",
  'OVERPRESSURE in the circuit of %s: steam at %s bar for a design pressure of %s bar. Fit a pressure-reducing valve on the steam supply.',
)
const SANS_RETOUR = txSim(
  "Le circuit de %s n'a pas de retour : le fluide ne circule pas. Reliez sa sortie au retour de %s.",
  'The circuit of %s has no return: the fluid does not circulate. Connect its outlet to the return of %s.',
)

/**
 * A machine has one service circuit and a tank may have two, jacket and coil, which is why a
 * tank's settings are chosen by the circuit key.
 */
export type Consommateur = NoeudCuve | NoeudAppareil

/** One consumer's circuit in this step. Pressures in bar gauge. */
export interface CircuitService {
  k: Circuit
  /** The feeding unit, and its fluid. */
  u: NoeudUtilite
  fluide: FluideService & { id: string }
  vap: boolean
  aller: ServiceSim | null
  retour: ServiceSim | null
  /** Joined by a setting only, without lines. */
  legacy: boolean
  /** Opening of the manual valves, 0 to 1. */
  ouv_man: number
  /**
   * Temperature and pressure at the consumer's inlet: for a liquid the unit's own temperature, for
   * steam the saturation temperature at P_in, no higher than the unit's.
   */
  T_in: number
  P_in: number
  /** A liquid that cannot circulate. */
  ferme: boolean
  /** Where the return line ends. */
  dest: NoeudSim | null
  /** Steam: pressure at the unit, whether a reducer stands on the supply, and the steam trap. */
  P_source: number
  detendu: boolean
  purgeur: 'bon' | 'fuit' | 'bloque' | 'absent'
  purgeurTag: string
}

/** The circuit of a consumer; null when no heating or cooling unit feeds it. `lien` is the unit that a setting names. */
export function circuit(
  sim: Simulation,
  noeud: Consommateur,
  k: Circuit,
  lien: string | undefined,
): CircuitService | null {
  const { aller, retour } = lignesCircuit(sim, noeud.id, k)
  // A supply line decides which unit feeds the consumer; the setting counts where there is no such
  // line.
  const u = util(sim, aller ? aller.de.noeud : lien)
  if (!u || defUtil(u).famille === 'reseau') return null
  const vap = estVapeur(u)
  const { Tu } = etatUtil(sim, u)
  // The loss last recorded for the line, from Pa to bar: the flow of this step is settled later,
  // in sortieCircuit.
  const perte = (aller ? (sim.st.svc[aller.id]?.dp ?? 0) : 0) / 1e5
  // Valves in series multiply: two at 50 % leave 0.25.
  let ouv_man = 1
  for (const { props } of organes(aller, 'vanne_service'))
    ouv_man *= borner(num(props.ouverture_pct, 100), 0, 100) / 100
  const c: CircuitService = {
    k,
    u,
    fluide: fluideDe(sim, u),
    vap,
    aller,
    retour,
    legacy: !aller,
    ouv_man,
    T_in: Tu,
    P_in: num(u.props.p_service_bar, 3) - perte,
    ferme: !vap && aller !== null && !retour,
    dest: retour ? sim.noeud(retour.vers.noeud) : null,
    P_source: 0,
    detendu: false,
    purgeur: 'bon',
    purgeurTag: '',
  }
  if (vap) amenerVapeur(c, Tu, perte)
  return c
}

/** Steam loses pressure on its way, and more in a reducer; its temperature follows. */
function amenerVapeur(c: CircuitService, Tu: number, perte: number): void {
  // The loss comes off first, then a reducer can lower the pressure but not raise it: 8 bar less
  // 0.2 with a reducer set to 3 gives 3, while 2 bar arrive as 1.8.
  c.P_source = pressionVapeur(Tu)
  let P = c.P_source - perte
  for (const { props } of organes(c.aller, 'detendeur')) {
    P = Math.min(P, num(props.p_aval_bar, 3))
    c.detendu = true
  }
  // The gauge pressure stops at -0.95 bar, which keeps the absolute pressure given to tsat above
  // zero.
  c.P_in = Math.max(P, -0.95)
  c.T_in = Math.min(Tu, tsat(PATM + c.P_in * 1e5))
  // Without a return line the trap stays 'bon', so neither leak nor trap alarm arises; a return
  // line that has no trap gives 'absent'.
  if (!c.retour) return
  const [purgeur] = organes(c.retour, 'purgeur')
  c.purgeur = purgeur ? (purgeur.props.etat ?? 'bon') : 'absent'
  c.purgeurTag = purgeur?.tag ?? ''
}

const circuitNeuf = (): EtatCircuit => ({
  fluide: undefined,
  source: undefined,
  T_in: undefined,
  P_in: undefined,
  Q_kw: undefined,
  debit_kgh: undefined,
  cond_kgh: undefined,
  fuite_kgh: undefined,
  T_out: undefined,
  P_out: undefined,
  T_ret: undefined,
  P_ret: undefined,
  flash_kgh: undefined,
  noyade: undefined,
  ouv: undefined,
  A: undefined,
  U: undefined,
  debit_nom_kgh: undefined,
})

/**
 * Makes the stored object on first use and hands out the same one afterwards, so what is written
 * to it, such as noyade, lasts into the next step.
 */
export function etatCircuit(etat: EtatNoeud, k: Circuit | 'res'): EtatCircuit {
  etat.circ ??= {}
  etat.circ[k] ??= circuitNeuf()
  return etat.circ[k] as EtatCircuit
}

/** Books an exchange: Q W went to the product, taken from `debit` kg/s of a liquid or from steam. */
export function sortieCircuit(
  sim: Simulation,
  noeud: Consommateur,
  c: CircuitService,
  e: EtatCircuit,
  Q: number,
  debit: number,
  dt: number,
): void {
  e.fluide = c.fluide.id
  e.source = c.u.id
  e.T_in = c.T_in
  e.P_in = c.P_in
  e.Q_kw = Q / 1000
  // Steam cannot cool, so negative heat counts as none, and its flow follows from the heat instead
  // of debit. A liquid keeps the sign: a negative Q is cooling.
  if (c.vap) condenser(sim, noeud, c, e, Math.max(Q, 0), dt)
  else faireCirculer(sim, noeud, c, e, Q, debit, dt)
}

function condenser(
  sim: Simulation,
  noeud: Consommateur,
  c: CircuitService,
  e: EtatCircuit,
  Q: number,
  dt: number,
): void {
  // Condensing gives the latent heat: 100 kW at 2.1 MJ/kg are 0.048 kg/s, or 171 kg/h.
  const condensat = Q / hfg(c.T_in)
  const fuite = fuitePurgeur(c, condensat, e.ouv ?? c.ouv_man)
  // A stuck trap floods the surface by 1/300 per second, up to 0.9 after 270 s; in any other state
  // it drains within 54 s. For an exchanger preparerEchange takes this share off the surface, so
  // 0.9 leaves a tenth.
  e.noyade = borner((e.noyade ?? 0) + (c.purgeur === 'bloque' ? dt / 300 : -dt / 60), 0, 0.9)
  // The unit also has to supply the heat of the steam that escapes past the trap.
  demander(sim, c.u, (Q + fuite * hfg(c.T_in)) * dt)
  e.cond_kgh = 3600 * condensat
  e.fuite_kgh = 3600 * fuite
  e.debit_kgh = 3600 * (condensat + fuite)
  e.T_out = c.T_in
  e.P_out = c.P_in
  renvoyer(sim, c, condensat, fuite, dt, e)
  const perte = c.aller ? etatLigneService(sim, c.aller).dp / 1e5 : 0
  // With a reducer the supply line is booked at the pressure ahead of it: 8 bar less 0.2 are 7.8
  // in the line, though the consumer gets 3.
  const P_ligne = c.detendu ? Math.max(c.P_source - perte, c.P_in) : c.P_in
  etatService(sim, c.aller, 'vapeur', tsat(PATM + P_ligne * 1e5), P_ligne, condensat + fuite, dt)
  // Comes after renvoyer, which is handed e: the return temperature and pressure are read from e,
  // with the inlet values where it holds none.
  etatService(sim, c.retour, 'condensat', e.T_ret ?? c.T_in, e.P_ret ?? c.P_in, condensat + fuite, dt)
  signalerVapeur(sim, noeud, c, e)
}

/** Live steam that passes the trap, kg/s; `ouverture` is that of the circuit, 0 to 1. */
function fuitePurgeur({ purgeur }: CircuitService, condensat: number, ouverture: number): number {
  // With 100 kg/h of condensate and open valves a leaking trap passes 25 + 10 kg/h, a missing one
  // 60 + 30. The fixed part flows even when no heat is taken.
  if (purgeur === 'fuit') return 0.25 * condensat + (10 / 3600) * ouverture
  return purgeur === 'absent' ? 0.6 * condensat + (30 / 3600) * ouverture : 0
}

function signalerVapeur(sim: Simulation, noeud: Consommateur, c: CircuitService, e: EtatCircuit): void {
  const { id } = noeud
  const fuite = e.fuite_kgh ?? 0
  if (c.purgeur === 'fuit')
    alarme(sim, 'purgeur_fuit', 'info', id, PURGEUR_FUIT, [c.purgeurTag, tag(noeud), sim.fmtN(fuite, 0)])
  else if (c.purgeur === 'absent')
    alarme(sim, 'purgeur_absent', 'avert', id, PURGEUR_ABSENT, [tag(noeud), sim.fmtN(fuite, 0)])
  else if (c.purgeur === 'bloque') {
    const noyee = sim.fmtN(100 * (e.noyade ?? 0), 0)
    alarme(sim, 'purgeur_bloque', 'avert', id, PURGEUR_BLOQUE, [c.purgeurTag, tag(noeud), noyee])
  }
  // Overpressure is reported in addition to a trap alarm, not instead of it.
  const calcul = pressionCalcul(noeud, c.k)
  if (c.P_in > calcul)
    alarme(sim, 'surpression_circuit', 'crit', id, SURPRESSION, [tag(noeud), sim.fmtN(c.P_in, 1), sim.fmtN(calcul, 1)])
}

/** Design pressure of a circuit, bar. */
function pressionCalcul(noeud: Consommateur, k: Circuit): number {
  if (noeud.genre === 'operation') return num(noeud.props.p_calcul_serv_bar, 10)
  return k === 'env' ? num(noeud.props.p_calcul_env_bar, 6) : num(noeud.props.p_calcul_serp_bar, 10)
}

/** Pressure drop of a circuit at its nominal flow, bar. */
function chuteNominale(noeud: Consommateur, k: Circuit): number {
  if (noeud.genre === 'operation') return num(noeud.props.dp_serv_bar, 0.5)
  return num(k === 'env' ? noeud.props.dp_env_bar : noeud.props.dp_serp_bar, 0.5)
}

function faireCirculer(
  sim: Simulation,
  noeud: Consommateur,
  c: CircuitService,
  e: EtatCircuit,
  Q: number,
  debit: number,
  dt: number,
): void {
  demander(sim, c.u, Q * dt)
  // Without a nominal flow the present one stands in, and the full nominal drop applies. The floor
  // avoids 0 / 0 when nothing flows.
  const nominal = Math.max(e.debit_nom_kgh ?? debit * 3600, 1e-9) / 3600
  e.debit_kgh = 3600 * debit
  // 2000 kg/h of water that give 23 kW leave 10 K colder; in cooling Q is negative and the liquid
  // leaves warmer. Without flow the inlet temperature is kept, which avoids a division by zero.
  e.T_out = e.T_ret = debit > 1e-9 ? c.T_in - Q / (debit * c.fluide.cp) : c.T_in
  // The drop grows with the square of the flow: at half the nominal flow 0.5 bar become 0.125.
  e.P_out = e.P_ret = c.P_in - chuteNominale(noeud, c.k) * (debit / nominal) ** 2
  for (const ligne of [c.aller, c.retour]) if (ligne) etatLigneService(sim, ligne).fluide = c.fluide.id
  etatService(sim, c.aller, 'liquide', c.T_in, c.P_in, debit, dt)
  etatService(sim, c.retour, 'liquide', e.T_out, e.P_out, debit, dt)
  if (c.ferme) alarme(sim, 'circuit_ouvert', 'avert', noeud.id, SANS_RETOUR, [tag(noeud), tag(c.u)])
}
