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
import { pressionMax, typePompe } from './pompes.ts'

/** A unit that the flow goes through under pressure. */
export type NoeudEnCharge = NoeudAppareil & { props: { traversee: 'en_charge' } }

export const estEnCharge = (noeud: NoeudSim): noeud is NoeudEnCharge =>
  noeud.genre === 'operation' && noeud.props.traversee === 'en_charge'

/** Tees and in-line units have no free surface: their head is solved for. */
export const estPassant = (noeud: NoeudSim): noeud is NoeudJonction | NoeudEnCharge =>
  noeud.genre === 'jonction' || estEnCharge(noeud)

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
    if (passe === 2)
      for (const { etat, montee, raison } of groupe)
        if (raison > 0) etat.H = (etat.H ?? 0) + montee * (raison < 0.95 ? raison / (1 - raison) : 20)
  }
}

/**
 * Solves the head of a pass-through node: the one at which its outflow is what comes in. The search starts from the
 * last head with the last slope, so that a steady plant needs one look.
 */
function chargePassante(sim: Simulation, lie: NoeudLie): void {
  const { noeud, etat, arrivees, departs } = lie
  const base = num(noeud.props.z_base_m, 0)
  etat.Hborne = null
  if (!arrivees.length || !departs.length) {
    etat.H = base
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
  let { pente } = lie
  let pres = Math.abs(f) < 0.01 * etat.Qpasse // else the last slope may be that of a line which has been shut since
  for (let i = 0, portee = 2; i < 60; i++, portee *= 2) {
    if (f === 0) repos = H
    if (f > 0 || (f === 0 && descend)) bas = H
    else haut = H
    let suivante = f === 0 ? (bas + haut) / 2 : borner(H - f / pente, H - portee, H + portee)
    if (suivante >= haut) suivante = haut === max && H < max ? max : (bas + haut) / 2
    else if (suivante <= bas) suivante = bas === min && H > min ? min : (bas + haut) / 2
    if ((pres || suivante === H) && Math.abs(suivante - H) < (repos === null ? PRECISION : 0.01)) {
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
}

/** What comes in, less its losses, and does not go out at this head, m³/s: it falls as the head rises. */
function exces(sim: Simulation, lie: NoeudLie, H: number, rendement: number): number {
  const { etat, arrivees, departs } = lie
  etat.H = H
  let entrant = 0
  for (const conduite of arrivees) entrant += debitConduite(sim, conduite)
  etat.Qpasse = entrant
  let sortant = 0
  for (const conduite of departs) sortant += debitConduite(sim, conduite)
  return entrant * rendement - sortant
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

function chargeAuBout({ amont, elements }: ConduiteLiee, z: number): number {
  const impose = amont.noeud.genre === 'source' && amont.noeud.props.mode !== 'reservoir'
  let H = impose ? z + 50 : offrir(amont).H
  const { rho } = amont.etat.props
  for (const { element } of elements) {
    if (element.genre !== 'pompe') continue
    const { h_nom_m, vitesse_pct } = element.props
    H += typePompe(element).vol
      ? pressionMax(element) / (rho * G)
      : 1.25 * num(h_nom_m, 20) * (num(vitesse_pct, 100) / 100) ** 2
  }
  return H
}
