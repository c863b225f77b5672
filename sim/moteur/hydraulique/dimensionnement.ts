/** What a pumped line asks of its pump: required head, curves, automatic sizing. On the present state of the plant. */
import {
  type ElementSim,
  type LigneSim,
  nombreOuDefaut as num,
  type PompeSim,
  type VanneSim,
} from '#sim/schema/index.ts'
import { G } from '../constantes.ts'
import { mettreSousPression } from '../cuves.ts'
import { type ConduiteLiee, type ElementLie, reseau } from '../reseau.ts'
import type { Simulation } from '../simulation.ts'
import { chargeMin } from './bilan_passant.ts'
import { chuteA, offrir, opposer } from './charges.ts'
import { fluideEntrant } from './debits.ts'
import { estPassant } from './passants.ts'
import { coefs, elements, perte, perteOuverte } from './pertes.ts'
import {
  correctionHI,
  debitVolumetrique,
  hauteurCentrifuge,
  partHauteurNominale,
  pompeTourne,
  typePompe,
} from './pompes.ts'

/** Standard motors, kW. */
const MOTEURS = [
  0.18, 0.25, 0.37, 0.55, 0.75, 1.1, 1.5, 2.2, 3, 4, 5.5, 7.5, 11, 15, 18.5, 22, 30, 37, 45, 55, 75, 90, 110, 132, 160,
  200, 250, 315,
]

/** The smallest standard motor that gives this power; above 315 kW in steps of 50. */
export const moteurNormalise = (kw: number): number => MOTEURS.find((moteur) => moteur >= kw) ?? Math.ceil(kw / 50) * 50

/** Head that a pump on the line must add for q m³/h, m; NaN for a line without a route. */
export function hmtRequise(sim: Simulation, ligne: LigneSim, q: number): number {
  const conduite = reseau(sim).conduites.find((c) => c.ligne.id === ligne.id)
  return conduite ? hmt(sim, conduite, q) : Number.NaN
}

function hmt(sim: Simulation, conduite: ConduiteLiee, q: number): number {
  sim._npas += 1 // settings may have changed since the last look
  return chargeRequise(sim, conduite, q, new Set()) - offrir(conduite.amont).H
}

/** Head required at the start of a pipe. Shut valves count as open: a pump is sized for the open line. */
function chargeRequise(sim: Simulation, conduite: ConduiteLiee, q: number, suivies: Set<ConduiteLiee>): number {
  const { amont, aval, geo } = conduite
  const liquide = amont.etat.props_out
  const Q = q / 3600
  let charge = opposer(aval).H
  // through tees and in-line units to the next free surface; a loop is followed once
  suivies.add(conduite)
  const suite = estPassant(aval.noeud) ? aval.departs[0] : undefined
  if (suite && !suivies.has(suite)) {
    charge = chargeRequise(sim, suite, q, suivies)
    if (aval.noeud.genre === 'operation') charge += chuteA(aval.noeud, liquide.rho, Q)
    charge = Math.max(charge, chargeMin(aval)) // a liquefied gas needs its own pressure there
  }
  return Math.max(charge, geo.zmax) + perteOuverte(sim, conduite, liquide, Q)
}

export interface Courbes {
  /** Flow, m³/h; head that the line asks for and that the pump gives, m; flow of a positive-displacement pump, m³/h. */
  pts: { q: number; reseau: number; pompe: number | null; qvol?: number }[]
  /** Present operating point: m³/h and m. */
  q: number
  h: number
  /** Static head, m. */
  statique: number
  vol: boolean
  /** Duty: m³/h, m, bar; density, kg/m³. */
  qn: number
  hn: number
  pmax: number
  rho: number
}

/** Curves of a pump and of its line up to 1.6 times the nominal flow; null when the id names no pump. */
export function courbes(sim: Simulation, id: string): Courbes | null {
  const trouve = chercherPompe(sim, id)
  if (!trouve) return null
  const { conduite, pompe, etat } = trouve
  sim._npas += 1
  const liquide = fluideEntrant(sim, conduite)
  const arrivee = opposer(conduite.aval).H
  const statique = (conduite.etat.amorce ? arrivee : Math.max(arrivee, conduite.geo.zmax)) - offrir(conduite.amont).H
  const vol = Boolean(typePompe(pompe).vol)
  const qn = num(pompe.props.q_nom_m3h, 10)
  const pts = aSaVitesse(sim, pompe, etat, () => {
    const k = coefs(sim, conduite, liquide)
    return Array.from({ length: 41 }, (_, i) => {
      const q = (1.6 * qn * i) / 40
      const demande = statique + perte(k, q / 3600)
      if (!vol) return { q, reseau: demande, pompe: hauteurCentrifuge(sim, pompe, etat, q / 3600, liquide) }
      const dp = liquide.rho * G * Math.max(demande, 0)
      return { q, reseau: demande, pompe: null, qvol: debitVolumetrique(sim, pompe, etat, dp, liquide) * 3600 }
    })
  })
  return {
    pts,
    q: conduite.etat.Q * 3600,
    h: etat.H,
    statique,
    vol,
    qn,
    hn: num(pompe.props.h_nom_m, 20),
    pmax: num(pompe.props.pmax_bar, 8),
    rho: liquide.rho,
  }
}

function chercherPompe(sim: Simulation, id: string) {
  for (const conduite of reseau(sim).conduites)
    for (const { element, etat } of conduite.elements)
      if (element.id === id) return element.genre === 'pompe' ? { conduite, pompe: element, etat } : null
  return null
}

/** A pump that its commands have stopped is looked at as if it ran at its set speed. */
function aSaVitesse<T>(sim: Simulation, pompe: PompeSim, etat: ElementLie['etat'], mesurer: () => T): T {
  const { vitesse_eff } = etat
  if (!pompeTourne(sim, pompe, etat)) etat.vitesse_eff = num(pompe.props.vitesse_pct, 100)
  try {
    return mesurer()
  } finally {
    etat.vitesse_eff = vitesse_eff
  }
}

/** Sizes the pumps marked `a_dimensionner`, or all of them: head, motor, relief valve, throttling. */
export function autoDimensionner(sim: Simulation, toutes = false): void {
  // pumps are sized before the first step, when no tank has its set pressure yet
  for (const { noeud, etat } of reseau(sim).genres.cuve)
    if (noeud.props.ciel === 'pressurise') mettreSousPression(sim, noeud, etat)
  for (const conduite of reseau(sim).conduites)
    for (const element of conduite.ligne.elements)
      if (element.genre === 'pompe' && (toutes || element.props.a_dimensionner)) dimensionner(sim, conduite, element)
}

function dimensionner(sim: Simulation, conduite: ConduiteLiee, pompe: PompeSim): void {
  const { props } = pompe
  const type = typePompe(pompe)
  const { rho, mu } = conduite.amont.etat.props_out
  const poids = rho * G
  const q = num(props.q_nom_m3h, 5)
  const H = hmt(sim, conduite, q)
  // the nominal head is that with water; a liquid that would get less than half of it needs another kind of pump
  const { CQ } = type.vol ? { CQ: 1 } : correctionHI(q, H, (mu / rho) * 1e6, 1)
  props.h_nom_m = Math.max(5, Math.ceil(Math.max(1.1 * H + 1, H / Math.max(partHauteurNominale(CQ), 0.5))))
  const eta = Math.max(num(props.rendement_pct, type.eta) / 100, 0.2)
  // a quarter in reserve, or what a viscous liquid costs a centrifugal pump when that is more: the motor would trip
  const { Ce } = type.vol ? { Ce: 1 } : correctionHI(q, props.h_nom_m, (mu / rho) * 1e6, 1)
  const kw = (poids * (q / 3600) * props.h_nom_m) / Math.max(eta * Math.min(Ce, 1 / 1.25), 0.05) / 1000
  props.puissance_kw = moteurNormalise(type.vol ? 1.5 * kw : kw)
  if (type.vol) props.pmax_bar = Math.max(4, Math.ceil(((H * poids) / 1e5) * 1.6))
  delete props.a_dimensionner
  if (!type.vol) reglerRefoulement(sim, conduite, pompe)
}

/** Throttles the valve behind a centrifugal pump until the pump runs at its nominal flow. */
function reglerRefoulement(sim: Simulation, conduite: ConduiteLiee, pompe: PompeSim): void {
  const lies = elements(sim, conduite)
  const etat = lies.find(({ element }) => element === pompe)?.etat
  const vanne = conduite.ligne.elements.find((element) => regle(element, num(pompe.pos, 0.5)))
  const etatVanne = vanne && sim.st.e[vanne.id]
  if (!etat || vanne?.genre !== 'vanne' || !etatVanne) return
  const q = num(pompe.props.q_nom_m3h, 5)
  const liquide = conduite.amont.etat.props_out
  const avant = etat.vitesse_eff
  etat.vitesse_eff = num(pompe.props.vitesse_pct, 100)
  /** Head to spare at an opening, m. */
  const exces = (ouverture: number) => {
    etatVanne.ouverture = ouverture
    return hauteurCentrifuge(sim, pompe, etat, q / 3600, liquide) - hmt(sim, conduite, q)
  }
  let bas = 3
  let haut = 100
  if (exces(100) <= 0) bas = 100
  else if (exces(3) > 0) haut = 3
  for (let i = 0; i < 30 && haut - bas > 0.5; i++) {
    const milieu = (bas + haut) / 2
    if (exces(milieu) > 0) haut = milieu
    else bas = milieu
  }
  vanne.props.ouverture_pct = etatVanne.ouverture = Math.round((bas + haut) / 2)
  etat.vitesse_eff = avant
}

const TYPES_REGLANTS = new Set(['soupape', 'reglage', 'papillon'])

const regle = (element: ElementSim, apres: number): element is VanneSim =>
  element.genre === 'vanne' &&
  TYPES_REGLANTS.has(element.type) &&
  element.props.caracteristique !== 'tor' && // it cannot throttle: a trim would shut it
  !element.props.regulation &&
  num(element.pos, 0.5) > apres
