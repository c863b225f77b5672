/** Tees and in-line units: which nodes they are, and the passes that find their heads. */
import type { NoeudAppareil, NoeudJonction, NoeudSim } from '#sim/schema/index.ts'
import { rendement } from '../operations/index.ts'
import type { NoeudLie } from '../reseau.ts'
import type { Simulation } from '../simulation.ts'
import { chargePassante } from './charge_passante.ts'
import { porter } from './portage.ts'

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

/** What the solver keeps of a pass-through node. */
export interface Passage {
  /** Part of its feed that it does not lose in this step. */
  rendement: number
  /** The last pass found it out of balance, and no bound of its head is the cause. */
  desequilibre: boolean
  /** How far its head rose in that pass, m, and by what part of the rise before. */
  montee: number
  raison: number
  /** It moves with its group, from this head, m. */
  porte: boolean
  HDepart: number
}

export const passageNeuf = (): Passage => ({
  rendement: 1,
  desequilibre: false,
  montee: 0,
  raison: 0,
  porte: false,
  HDepart: 0,
})

/** Passes over nodes that pipes join: three show where the heads are going, two settle them after the leap there. */
const PASSES_AVANT = 3
const PASSES_APRES = 2
/** Rises that shrink less than this from pass to pass lead nowhere certain: the leap is that many of them. */
const RAISON_MAX = 0.95
const MONTEES_MAX = 20

/** Solves the heads of a group, upstream first. They depend on each other and may climb many metres by small steps. */
export function resoudreCharges(sim: Simulation, groupe: readonly NoeudLie[]): void {
  for (const { noeud, etat, passage } of groupe)
    passage.rendement = noeud.genre === 'operation' ? rendement(sim, noeud, etat) : 1
  if (groupe.length === 1) {
    parcourir(sim, groupe)
    return
  }
  for (let passe = 0; passe < PASSES_AVANT; passe++) parcourir(sim, groupe)
  if (!porter(sim, groupe)) prolonger(groupe)
  for (let passe = 0; passe < PASSES_APRES; passe++) parcourir(sim, groupe)
}

/** One pass: each node in turn finds its head among those of its neighbours. */
function parcourir(sim: Simulation, groupe: readonly NoeudLie[]): void {
  for (const lie of groupe) {
    const { etat, passage } = lie
    const avant = etat.H ?? 0
    chargePassante(sim, lie)
    const montee = (etat.H ?? 0) - avant
    passage.raison = passage.montee ? montee / passage.montee : 0
    passage.montee = montee
  }
}

/** Takes each head to where its rises lead: they shrink as a geometric series. */
function prolonger(groupe: readonly NoeudLie[]): void {
  for (const { etat, passage } of groupe) {
    const { montee, raison } = passage
    if (raison > 0) etat.H = (etat.H ?? 0) + montee * (raison < RAISON_MAX ? raison / (1 - raison) : MONTEES_MAX)
  }
}
