import {
  borner,
  type NoeudAppareil,
  type NoeudJonction,
  type NoeudSim,
  nombreOuDefaut as num,
} from '#sim/schema/index.ts'
import { G, PATM } from '../constantes.ts'
import { rendement } from '../operations/index.ts'
import type { ConduiteLiee, NoeudLie } from '../reseau.ts'
import type { Simulation } from '../simulation.ts'
import { offrir } from './charges.ts'
import { debitConduite } from './debits.ts'
import { perte } from './pertes.ts'
import { pressionMax, typePompe } from './pompes.ts'

/** A unit that the flow goes through under pressure. */
export type NoeudEnCharge = NoeudAppareil & { props: { traversee: 'en_charge' } }

export const estEnCharge = (noeud: NoeudSim): noeud is NoeudEnCharge =>
  noeud.genre === 'operation' && noeud.props.traversee === 'en_charge'

/** Tees and in-line units have no free surface: their head is solved for. */
export const estPassant = (noeud: NoeudSim): noeud is NoeudJonction | NoeudEnCharge =>
  noeud.genre === 'jonction' || estEnCharge(noeud)

/** A tee without outlet, a tee or unit without inlet: its head is not solved for, and does not stop what comes. */
export const sansIssue = ({ noeud, arrivees, departs }: NoeudLie): boolean =>
  arrivees.length ? !departs.length && noeud.genre === 'jonction' : estPassant(noeud)

/** How well the head of a pass-through node is known, m. */
const PRECISION = 0.0005
/** Slope where the head changes nothing, m²/s: the search then takes its longest step. */
const PLATE = -1e-12

/**
 * Solves the heads of nodes that pipes join. They depend on each other and take several passes; since a group may
 * climb many metres by small steps, the third pass is carried on to where its steps lead.
 */
export function resoudreCharges(sim: Simulation, groupe: readonly NoeudLie[]): void {
  for (let passe = 0; passe < (groupe.length > 1 ? 5 : 1); passe++) {
    for (const lie of groupe) {
      const avant = lie.etat.H ?? 0
      chargePassante(sim, lie)
      const montee = (lie.etat.H ?? 0) - avant
      lie.raison = lie.montee ? montee / lie.montee : 0
      lie.montee = montee
    }
    if (passe === 2 && !porter(sim, groupe))
      for (const { etat, montee, raison } of groupe)
        if (raison > 0) etat.H = (etat.H ?? 0) + montee * (raison < 0.95 ? raison / (1 - raison) : 20)
  }
}

/**
 * Nodes joined by wide pipes hold each other down: a pass lifts them by the loss of such a pipe, a few millimetres,
 * while all that they cannot pass on piles up. Those still out of balance, and those that plain pipes tie to them, move
 * together to where as much leaves them as comes in.
 */
function porter(sim: Simulation, groupe: readonly NoeudLie[]): boolean {
  if (!groupe.some(pietine)) return false
  for (let i = 1 - groupe.length; i < groupe.length; i++)
    for (const conduite of (groupe[Math.abs(i)] as NoeudLie).arrivees) {
      const { amont, aval } = conduite
      if (!solidaire(groupe, conduite) || !(estPorte(amont) || estPorte(aval))) continue
      amont.charges.depart = amont.etat.H ?? 0
      aval.charges.depart = aval.etat.H ?? 0
    }
  const avant = ecartRestant(sim, groupe)
  const sens = Math.sign(excesPorte(sim, groupe, 0))
  let bas = 0
  let haut = 0.01
  for (; haut < 1000 && sens * excesPorte(sim, groupe, sens * haut) > 0; haut *= 4) bas = haut
  while (haut < 1000 && haut - bas > 0.01 * PRECISION) {
    const milieu = (bas + haut) / 2
    if (sens * excesPorte(sim, groupe, sens * milieu) > 0) bas = milieu
    else haut = milieu
  }
  // how branches share the flow is left to the passes; a move that makes things clearly worse is taken back
  if (ecartRestant(sim, groupe) < 2.5 * avant) return true
  for (const lie of groupe) if (estPorte(lie)) lie.etat.H = lie.charges.depart
  ecartRestant(sim, groupe)
  return false
}

/** The imbalances that the bounds of the heads do not explain, added up, m³/s. */
function ecartRestant(sim: Simulation, groupe: readonly NoeudLie[]): number {
  let somme = 0
  for (const lie of groupe) {
    const { noeud, etat } = lie
    const H = etat.H ?? 0
    const part = noeud.genre === 'operation' ? rendement(sim, noeud, etat) : 1
    const f = exces(sim, lie, H, part)
    if (f > 0 ? H < chargeMax(lie) : H > chargeMin(lie)) somme += Math.abs(f)
    else if (f > 0 && noeud.genre === 'operation') reglerChute(sim, lie, part, true)
  }
  return somme
}

const estPorte = ({ charges }: NoeudLie): boolean => !Number.isNaN(charges.depart)

/** Out of balance, and the passes hardly bring it nearer. */
const pietine = (lie: NoeudLie): boolean => estPorte(lie) && (lie.raison > 0.8 || Math.abs(lie.montee) < 10 * PRECISION)

/** An open pipe without pump down the group, full or under pressure: the head at its end follows from its flow. */
function solidaire(groupe: readonly NoeudLie[], { amont, aval, etat, geo, bloquee, coefs: k }: ConduiteLiee): boolean {
  const pleine = etat.amorce || (estPorte(aval) ? aval.charges.depart : (aval.etat.H ?? 0)) >= geo.zmax
  if (!pleine || bloquee || k.obturee || k.fermee || k.volumetrique || k.nPompes) return false
  const rang = groupe.indexOf(amont)
  return rang >= 0 && rang < groupe.indexOf(aval)
}

/** What is left over at the last nodes, m³/s, when the first stand `montee` m higher and each hands on all it gets. */
function excesPorte(sim: Simulation, groupe: readonly NoeudLie[], montee: number): number {
  for (const lie of groupe) if (estPorte(lie)) lie.etat.H = lie.charges.depart + montee
  let somme = 0
  for (const lie of groupe) {
    if (!estPorte(lie)) continue
    const { noeud, etat, arrivees, departs } = lie
    let H = lie.charges.depart + montee
    for (const c of arrivees) if (solidaire(groupe, c)) H = offrir(c.amont).H - perte(c.coefs, c.Q)
    const max = chargeMax(lie)
    etat.H = borner(H, chargeMin(lie), max)
    let entrant = 0
    for (const c of arrivees) {
      // above the highest head an imposed flow is held back
      const admis = c.etat.impose ? borner(1 + max - H, 0, 1) : 1
      entrant += solidaire(groupe, c) ? c.Q : admis * debitAdmis(sim, c)
    }
    etat.Qpasse = entrant
    let reste = entrant
    if (noeud.genre === 'operation' && entrant > 0)
      reste *= (rendement(sim, noeud, etat) * etat.props.rho) / etat.props_out.rho
    let suites = 0
    for (const c of departs) {
      if (solidaire(groupe, c)) suites++
      reste -= solidaire(groupe, c) ? c.etat.Q : debitAdmis(sim, c)
    }
    for (const c of departs) if (solidaire(groupe, c)) c.Q = c.etat.Q + reste / suites
    if (!suites) somme += reste
  }
  return somme
}

/**
 * Solves the head of a pass-through node: the one at which its outflow is what comes in. The search starts from the
 * last head with the last slope, so that a steady plant needs one look.
 */
function chargePassante(sim: Simulation, lie: NoeudLie): void {
  const { noeud, etat, arrivees, departs } = lie
  const base = num(noeud.props.z_base_m, 0)
  etat.Hborne = null
  lie.charges.depart = Number.NaN
  if (!arrivees.length || !departs.length) {
    etat.H = base
    etat.Qpasse = 0 // its pipes may just have been removed
    return
  }
  const part = noeud.genre === 'operation' ? rendement(sim, noeud, etat) : 1
  const min = chargeMin(lie)
  const max = chargeMax(lie)
  let bas = min
  let haut = max
  let H = borner(etat.H ?? base, min, max)
  let f = exces(sim, lie, H, part)
  if (f === 0) return // nothing moves: the plant goes on from this head
  // over a range of heads nothing may move: the nearest of them, from where the flow starts again at once
  const descend = f < 0
  let repos: number | null = null
  const desequilibre = Math.abs(f) > 0.01 * Math.abs(etat.Qpasse) + 1e-7
  let { pente } = lie
  let pres = Math.abs(f) < 0.01 * etat.Qpasse // else the last slope may be that of a line which has been shut since
  for (let i = 0, portee = 2; i < 100; i++, portee *= 2) {
    if (f === 0) repos = H
    if (f > 0 || (f === 0 && descend)) bas = H
    else haut = H
    // the secant alone crawls where the imbalance falls like a cliff
    const moitie = f === 0 || (i > 5 && i % 2 === 1)
    let suivante = moitie ? (bas + haut) / 2 : borner(H - f / pente, H - portee, H + portee)
    if (suivante >= haut) suivante = haut === max && H < max ? max : (bas + haut) / 2
    else if (suivante <= bas) suivante = bas === min && H > min ? min : (bas + haut) / 2
    // behind a wide inlet, a hair of head changes the drop of a unit by metres: its flows must agree as well
    const boiteux = noeud.genre === 'operation' && Math.abs(f) > 0.01 * Math.abs(etat.Qpasse)
    const precision = repos !== null ? 0.01 : boiteux ? 0.001 * PRECISION : PRECISION
    if ((pres || suivante === H) && Math.abs(suivante - H) < precision) {
      etat.H = repos ?? suivante // a small step still counts: along a chain of tees they add up
      // the pressure drop of a unit follows its flow
      if (noeud.genre === 'operation' && Math.abs(etat.H - H) > 0.1 * PRECISION) exces(sim, lie, etat.H, part)
      break
    }
    const avant = f
    f = exces(sim, lie, suivante, part)
    pente = Math.min((f - avant) / (suivante - H), PLATE)
    if (pente < PLATE) lie.pente = pente
    pres = true
    H = suivante
  }
  if (f > 0 && H >= max) etat.Hborne = 'max'
  else if (f <= 0 && H <= min) etat.Hborne = 'min'
  else if (desequilibre) lie.charges.depart = etat.H ?? base
  if (noeud.genre !== 'operation' || etat.Hborne === 'min') return
  if (etat.Hborne === 'max' || Math.abs(f) > 0.01 * etat.Qpasse) reglerChute(sim, lie, part, etat.Hborne === 'max')
}

/**
 * Sets the flow that the pressure drop of a unit is taken at, so that its outlets carry what it passes. One that holds
 * its feed back passes less than it is offered; between wide pipes, no head is exact enough to give the drop.
 */
function reglerChute(sim: Simulation, lie: NoeudLie, rendement: number, retient: boolean): void {
  const { etat } = lie
  const entrant = etat.Qpasse
  if (entrant <= 0) return
  const passe = (rendement * etat.props.rho) / etat.props_out.rho
  etat.Qpasse = 0
  if (sortant(sim, lie) <= 0) return
  let bas = 0
  let haut = retient ? entrant : 2 * entrant
  for (let i = 0; i < 30; i++) {
    etat.Qpasse = (bas + haut) / 2
    if (sortant(sim, lie) > passe * (retient ? etat.Qpasse : entrant)) bas = etat.Qpasse
    else haut = etat.Qpasse
  }
}

/** What comes in, less its losses, and does not go out at this head, m³/s: it falls as the head rises. */
function exces(sim: Simulation, lie: NoeudLie, H: number, rendement: number): number {
  const { noeud, etat, arrivees } = lie
  etat.H = H
  let entrant = 0
  let masse = 0
  for (const conduite of arrivees) {
    const Q = debitAdmis(sim, conduite)
    entrant += Q
    masse += Q * (Q > 0 ? rendement * conduite.liquide.rho : etat.props.rho)
  }
  etat.Qpasse = entrant
  // the product of a unit may take more room than what it was made from
  const aSortir = noeud.genre === 'jonction' ? entrant : masse / (masse > 0 ? etat.props_out : etat.props).rho
  return aSortir - sortant(sim, lie)
}

function sortant(sim: Simulation, { departs }: NoeudLie): number {
  let Q = 0
  for (const conduite of departs) Q += debitAdmis(sim, conduite)
  return Q
}

/** A dead end will hold back what runs towards it: its neighbour must not count on that way out. */
function debitAdmis(sim: Simulation, conduite: ConduiteLiee): number {
  const Q = debitConduite(sim, conduite)
  return sansIssue(Q > 0 ? conduite.aval : conduite.amont) ? 0 : Q
}

/** Below it the liquid would boil. */
const chargeMin = ({ charges, etat: { props } }: NoeudLie): number =>
  charges.zEntree - (PATM - props.pv) / (props.rho * G) + 0.5

/** What the feeds and their pumps can give. */
function chargeMax({ charges, arrivees }: NoeudLie): number {
  let max = charges.zEntree
  for (const conduite of arrivees) max = Math.max(max, chargeAuBout(conduite, charges.zEntree))
  return max + 0.5
}

function chargeAuBout({ amont, elements, liquide }: ConduiteLiee, z: number): number {
  const impose = amont.noeud.genre === 'source' && amont.noeud.props.mode !== 'reservoir'
  let H = impose ? z + 50 : offrir(amont).H
  for (const { element, etat } of elements) {
    if (element.genre !== 'pompe') continue
    const { h_nom_m, vitesse_pct } = element.props
    // a control loop or a chart may drive the pump faster than its setting
    const vitesse = Math.max(num(vitesse_pct, 100), etat.vitesse_eff ?? 0) / 100
    H += typePompe(element).vol ? pressionMax(element) / (liquide.rho * G) : 1.25 * num(h_nom_m, 20) * vitesse ** 2
  }
  return H
}
