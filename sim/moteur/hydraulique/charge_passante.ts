/** The head of one tee or in-line unit among those of its neighbours: the one at which what comes in goes out. */
import { borner, nombreOuDefaut as num } from '#sim/schema/index.ts'
import type { NoeudLie } from '../reseau.ts'
import type { Simulation } from '../simulation.ts'
import { chargeMax, chargeMin, excesA, reglerChute } from './bilan_passant.ts'

/** How well a head is known, m. */
const PRECISION = 0.0005
/** The same for a node at rest, and for a unit whose flows do not agree yet. */
const PRECISION_REPOS = 0.01
const PRECISION_FINE = 0.001 * PRECISION
/** A smaller change of head leaves the pressure drop of a unit as it is, m. */
const SANS_EFFET = 0.1 * PRECISION
/** A node is in balance within this part of its flow; below the second, m³/s, nothing flows. */
const TOLERANCE = 0.01
const DEBIT_INFIME = 1e-7
/** Slope where the head changes nothing, m²/s: the search then takes its longest step. */
const PLATE = -1e-12
/** Longest first step, m; it doubles with each trial. */
const PORTEE = 2
const ESSAIS_MAX = 100
/** The secant crawls where the excess falls like a cliff: after so many trials every other one halves the bracket. */
const ESSAIS_SECANTE = 6

/** Where the search for a head stands, m. Each node has one, which is written again each time. */
export interface Recherche {
  /** The heads that the node can have, and those between which its balance lies. */
  min: number
  max: number
  bas: number
  haut: number
  /** The last trial and its excess, m³/s. */
  H: number
  exces: number
  /** Change of the excess with the head, m²/s: the next search starts with it. */
  pente: number
}

export const rechercheNeuve = (): Recherche => ({ min: 0, max: 0, bas: 0, haut: 0, H: 0, exces: 0, pente: -0.001 })

/** Sets `H`, `Qpasse` and `Hborne`. From the last head with the last slope, a steady plant needs one look. */
export function chargePassante(sim: Simulation, lie: NoeudLie): void {
  const { noeud, etat, arrivees, departs, passage, recherche: r } = lie
  const base = num(noeud.props.z_base_m, 0)
  etat.Hborne = null
  passage.desequilibre = false
  if (!arrivees.length || !departs.length) {
    etat.H = base
    etat.Qpasse = 0 // its pipes may just have been removed
    return
  }
  r.bas = r.min = chargeMin(lie)
  r.haut = r.max = chargeMax(lie)
  essayer(sim, lie, borner(etat.H ?? base, r.min, r.max))
  if (r.exces === 0) return // nothing moves: the plant goes on from this head
  const desequilibre = Math.abs(r.exces) > TOLERANCE * Math.abs(etat.Qpasse) + DEBIT_INFIME
  chercherEquilibre(sim, lie)
  if (r.exces > 0 && r.H >= r.max) etat.Hborne = 'max'
  else if (r.exces <= 0 && r.H <= r.min) etat.Hborne = 'min'
  else passage.desequilibre = desequilibre
  if (noeud.genre !== 'operation' || etat.Hborne === 'min') return
  const retient = etat.Hborne === 'max'
  if (retient || Math.abs(r.exces) > TOLERANCE * etat.Qpasse) reglerChute(sim, lie, retient)
}

function essayer(sim: Simulation, lie: NoeudLie, H: number): void {
  lie.recherche.H = H
  lie.recherche.exces = excesA(sim, lie, H)
}

/** A secant inside a bracket, from the first trial on. */
function chercherEquilibre(sim: Simulation, lie: NoeudLie): void {
  const { etat, recherche: r } = lie
  const descend = r.exces < 0
  // over a range of heads nothing may move: the nearest of them, from where the flow starts again at once
  let repos: number | null = null
  let { pente } = r
  // far from balance, the last slope may be that of a line which has been shut since
  let penteSure = Math.abs(r.exces) < TOLERANCE * etat.Qpasse
  for (let essai = 0, portee = PORTEE; essai < ESSAIS_MAX; essai++, portee *= 2) {
    const { H, exces } = r
    if (exces === 0) repos = H
    if (exces > 0 || (exces === 0 && descend)) r.bas = H
    else r.haut = H
    const parMoitie = exces === 0 || (essai >= ESSAIS_SECANTE && essai % 2 === 1)
    const suivante = encadrer(r, parMoitie ? milieu(r) : borner(H - exces / pente, H - portee, H + portee))
    const precision = repos === null ? precisionVoulue(lie) : PRECISION_REPOS
    if (suivante === H || (penteSure && Math.abs(suivante - H) < precision)) {
      conclure(sim, lie, repos ?? suivante)
      return
    }
    essayer(sim, lie, suivante)
    pente = Math.min((r.exces - exces) / (suivante - H), PLATE)
    if (pente < PLATE) r.pente = pente
    penteSure = true
  }
}

const milieu = ({ bas, haut }: Recherche): number => (bas + haut) / 2

/** A trial that leaves the bracket goes to the bound that is still untried, else to the middle. */
function encadrer(r: Recherche, H: number): number {
  if (H >= r.haut) return r.haut === r.max && r.H < r.max ? r.max : milieu(r)
  if (H <= r.bas) return r.bas === r.min && r.H > r.min ? r.min : milieu(r)
  return H
}

/** Behind a wide inlet, a hair of head changes the drop of a unit by metres: its flows must agree as well. */
const precisionVoulue = ({ noeud, etat, recherche }: NoeudLie): number =>
  noeud.genre === 'operation' && Math.abs(recherche.exces) > TOLERANCE * Math.abs(etat.Qpasse)
    ? PRECISION_FINE
    : PRECISION

/** The last small step counts too: along a chain of tees they add up. The drop of a unit follows it. */
function conclure(sim: Simulation, lie: NoeudLie, H: number): void {
  lie.etat.H = H
  if (lie.noeud.genre === 'operation' && Math.abs(H - lie.recherche.H) > SANS_EFFET) excesA(sim, lie, H)
}
