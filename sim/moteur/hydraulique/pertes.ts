/** Head losses of pipes, in m of their liquid; flows in m³/s, positive from start to end. */
import { nombreOuDefaut as num } from '#sim/schema/index.ts'
import { G } from '../constantes.ts'
import type { ProprietesProduit } from '../etat/index.ts'
import { propre } from '../produits.ts'
import type { ConduiteLiee, ConvoyeurLie, ElementLie } from '../reseau.ts'
import type { Simulation } from '../simulation.ts'
import { type CourbeCentrifuge, courbeNeuve, pompeTourne, tracerCourbe, typePompe } from './pompes.ts'
import { pointA } from './trace.ts'
import { kvA } from './vannes.ts'

/** Absolute roughness by material, mm. */
export const RUGOSITE: Readonly<Record<string, number>> = {
  inox: 0.015,
  acier: 0.045,
  galva: 0.15,
  fonte: 0.26,
  pvc: 0.0015,
  pehd: 0.007,
  cuivre: 0.0015,
  beton: 1,
  flexible: 0.02,
}

/** A shut valve takes this head, m: no pump overcomes it. */
const FERME = 1e9

/**
 * A pipe reduced to the numbers that its balance needs at any flow. The balance is worked out dozens of times a step,
 * these once: they hold for one step counter and one liquid.
 */
export interface CoefsConduite {
  pas: number
  liquide: ProprietesProduit | null
  /** Inner diameter, section and length: m, m², m. */
  D: number
  aire: number
  L: number
  /** Roughness, m. */
  eps: number
  /** Fittings: loss coefficient, and loss of the valves, m per (m³/s)². */
  K: number
  valves: number
  /** A valve is shut. */
  fermee: boolean
  /** Reynolds number at 1 m/s, and the power of the velocity that it follows. */
  re: number
  exposant: number
  /** Running centrifugal pumps. */
  pompes: CourbeCentrifuge[]
  nPompes: number
  /** The positive-displacement pump; the last one counts. */
  volumetrique: ElementLie | null
  clapet: boolean
  /** A nearly shut valve or a positive-displacement pump at rest lets nothing through. */
  obturee: boolean
  /** Set by the solver: head offered less head required, m; square of the last flow found, by the head behind it. */
  dH: number
  souplesse: number
}

export const coefsNeufs = (): CoefsConduite => ({
  pas: -1,
  liquide: null,
  D: 0,
  aire: 0,
  L: 0,
  eps: 0,
  K: 0,
  valves: 0,
  fermee: false,
  re: 0,
  exposant: 1,
  pompes: [],
  nPompes: 0,
  volumetrique: null,
  clapet: false,
  obturee: false,
  dH: 0,
  souplesse: Number.POSITIVE_INFINITY,
})

/** The coefficients of a pipe for this liquid, worked out when the step or the liquid is another. */
export function coefs(sim: Simulation, conduite: ConduiteLiee, liquide: ProprietesProduit): CoefsConduite {
  const k = conduite.coefs
  if (k.pas === sim._npas && k.liquide === liquide) return k
  k.pas = sim._npas
  k.liquide = liquide
  const { props } = conduite.ligne
  k.D = diametre(conduite)
  k.aire = (Math.PI * k.D ** 2) / 4
  k.L = longueur(conduite)
  k.eps = (propre(RUGOSITE, props.materiau ?? '') ?? 0.045) / 1000
  reynoldsPar1(k, liquide)
  passerElements(sim, conduite, k, liquide)
  return k
}

const diametre = ({ ligne }: ConduiteLiee): number => Math.max(num(ligne.props.dn_mm, 50), 1) / 1000

/** Length, m: the real one when it is given, else as drawn. */
export function longueur({ ligne, geo }: ConduiteLiee | ConvoyeurLie): number {
  const reelle = num(ligne.props.longueur_m, 0)
  return reelle > 0 ? reelle : geo.L
}

/** Inner volume, m³; never 0, since contents are a part of it. */
export const volume = (conduite: ConduiteLiee): number =>
  Math.max((Math.PI * diametre(conduite) ** 2 * longueur(conduite)) / 4, 1e-6)

function passerElements(sim: Simulation, conduite: ConduiteLiee, k: CoefsConduite, liquide: ProprietesProduit): void {
  k.K = 1.5 + 0.3 * conduite.geo.coudes // entry 0.5, exit 1
  k.valves = 0
  k.fermee = k.clapet = k.obturee = false
  k.volumetrique = null
  k.nPompes = 0
  for (const lie of elements(sim, conduite)) {
    k.K += coefElement(sim, lie)
    const { element, etat } = lie
    if (element.genre === 'vanne') {
      const valve = coefVanne(k.D, lie)
      if (valve === FERME) k.fermee = true
      else k.valves += valve
      if (element.type === 'clapet') k.clapet = true
      else if (etat.ouverture < 0.5) k.obturee = true
    } else if (element.genre === 'pompe') {
      const tourne = pompeTourne(sim, element, etat)
      if (typePompe(element).vol) {
        k.volumetrique = lie
        if (!tourne) k.obturee = true
      } else if (tourne) {
        k.pompes[k.nPompes] ??= courbeNeuve()
        tracerCourbe(k.pompes[k.nPompes++] as CourbeCentrifuge, element, etat, liquide)
      }
    }
  }
}

/** Elements of a pipe from start to end; the user may have moved one since the last step. */
export function elements(sim: Simulation, conduite: ConduiteLiee): readonly ElementLie[] {
  if (conduite.range === sim._npas) return conduite.enOrdre
  conduite.range = sim._npas
  let deplace = false
  for (const lie of conduite.elements) {
    const pos = num(lie.element.pos, 0.5)
    if (pos === lie.pos) continue
    lie.pos = pos
    lie.z = pointA(conduite.geo, pos).z
    deplace = true
  }
  if (deplace) conduite.enOrdre = [...conduite.elements].sort((a, b) => a.pos - b.pos)
  return conduite.enOrdre
}

/** Loss coefficient of a filter, flow meter or centrifugal pump at rest. */
function coefElement(sim: Simulation, { element, etat }: ElementLie): number {
  switch (element.genre) {
    case 'filtre':
      return num(element.props.k_propre, 2) * (1 + 8 * etat.colmatage ** 2)
    case 'pompe':
      return typePompe(element).vol || pompeTourne(sim, element, etat) ? 0 : 10
    case 'instrument':
      return element.type === 'debitmetre' ? 0.3 : 0
    default:
      return 0
  }
}

/** Loss of a valve, m per (m³/s)²: 1 bar of water at Kv m³/h. */
function coefVanne(D: number, { element, etat }: ElementLie, ouverture_pct = etat.ouverture): number {
  if (element.genre !== 'vanne') return 0
  const kv = kvA(D * 1000, element, ouverture_pct)
  return kv > 1e-9 ? (1e5 / (1000 * G)) * (3600 / kv) ** 2 : FERME
}

function reynoldsPar1(k: CoefsConduite, { rho, mu, n, K }: ProprietesProduit): void {
  const puissance = Math.abs(n - 1) >= 1e-6 && K > 0
  k.exposant = puissance ? 2 - n : 1
  k.re = puissance
    ? (rho * k.D ** n) / (K * 8 ** (n - 1) * ((3 * n + 1) / (4 * n)) ** n)
    : (rho * k.D) / Math.max(mu, 1e-6)
}

/** Reynolds number at v m/s; Metzner and Reed's for a power-law liquid. */
export const reynoldsA = ({ re, exposant }: CoefsConduite, v: number): number =>
  exposant === 1 ? re * v : v > 0 ? re * v ** exposant : 0

/** Darcy friction factor: laminar to Re 2000, Swamee-Jain from 4000, linear between. */
export function frottement(Re: number, eps: number, D: number): number {
  if (Re >= 4000) return swameeJain(Re, eps, D)
  if (Re <= 2000) return Re < 1 ? 64 : 64 / Re
  const a = (Re - 2000) / 2000
  return (1 - a) * 0.032 + a * swameeJain(4000, eps, D)
}

function swameeJain(Re: number, eps: number, D: number): number {
  const x = Math.log10(eps / (3.7 * D) + 5.74 / Re ** 0.9)
  return 0.25 / (x * x)
}

/** Loss of the whole pipe at Q, with its sign. */
export function perte(k: CoefsConduite, Q: number): number {
  const v = Q / k.aire
  const f = frottement(reynoldsA(k, Math.abs(v)), k.eps, k.D)
  const h = (((f * k.L) / k.D + k.K) * v * Math.abs(v)) / (2 * G) + k.valves * Q * Math.abs(Q)
  return k.fermee ? h + FERME * Math.sign(Q) : h
}

/** Loss of the whole pipe with its shut valves fully open: what a pump on it is sized for. */
export function perteOuverte(sim: Simulation, conduite: ConduiteLiee, liquide: ProprietesProduit, Q: number): number {
  const k = coefs(sim, conduite, liquide)
  if (!k.fermee) return perte(k, Q)
  let { valves } = k
  for (const lie of conduite.elements) if (coefVanne(k.D, lie) === FERME) valves += coefVanne(k.D, lie, 100)
  return perte({ ...k, valves, fermee: false }, Q)
}

/** Loss from the start of the pipe to a fraction p of its length, the elements up to there included. */
export function perteJusqua(sim: Simulation, conduite: ConduiteLiee, k: CoefsConduite, Q: number, p: number): number {
  const v = Q / k.aire
  const f = frottement(reynoldsA(k, Math.abs(v)), k.eps, k.D)
  let K = (p > 0 ? 0.5 : 0) + (p >= 1 ? 1 : 0) + 0.3 * conduite.geo.coudes * p
  let h = 0
  for (const lie of elements(sim, conduite)) {
    if (lie.pos > p) break
    K += coefElement(sim, lie)
    const valve = coefVanne(k.D, lie)
    h += valve === FERME ? FERME * Math.sign(Q) : valve * Q * Math.abs(Q)
  }
  return h + (((f * k.L * p) / k.D + K) * v * Math.abs(v)) / (2 * G)
}
