/** Runs without a screen: over a duration, as one complete trial, as a series of trials. */
import { copierSchema, nombreOuDefaut as num, type SchemaSim } from '#sim/schema/index.ts'
import type { EtatLigne } from './etat/index.ts'
import { extensionsMoteur } from './extensions.ts'
import { type OptionsMoteur, Simulation } from './simulation.ts'

/** Exists in every host; the engine is compiled without any. */
declare function setTimeout(suite: () => void, ms: number): unknown

/** One call never makes more steps: for longer durations call again. */
const PAS_MAX = 20000

/** Advances by `duree` s in steps of at most `max` s, and says how many it took. */
export function avancer(sim: Simulation, duree: number, max?: number): number {
  const pas = Math.min(max || 0.5, 5)
  let ecoule = 0
  let nombre = 0
  while (ecoule < duree - 1e-9 && nombre < PAS_MAX) {
    const dt = Math.min(pas, duree - ecoule)
    sim.pas(dt)
    ecoule += dt
    nombre += 1
  }
  return nombre
}

/** Nothing is left to do: sources are used up, machines, tanks and belts empty, and nothing flows. */
export function termine(sim: Simulation): boolean {
  let retenu = 0
  for (const noeud of sim.fs.noeuds) {
    const etat = sim.st.n[noeud.id]
    if (!etat) continue
    if (noeud.genre === 'source' && noeud.props.marche !== false && (etat.restant ?? 0) > 0.001) return false
    if (noeud.genre === 'cuve') retenu += etat.m
    if (noeud.genre === 'operation')
      retenu += etat.m_in + etat.m_out + (etat.lot?.m ?? 0) + (extensionsMoteur.masseGateau?.(etat) ?? 0)
  }
  for (const id in sim.st.l) {
    const { mdot, charge } = sim.st.l[id] as EtatLigne
    retenu += Math.abs(mdot) > 0.0001 ? 1 : charge
  }
  return retenu < 1
}

export interface ResultatEssai {
  graine: number
  /** kg */
  produit: number
  introduit: number
  pertes: number
  debordements: number
  /** kWh */
  energie: number
  /** Finished part of what was brought in, %. */
  rendement: number
  t_objectif: number | null
  /** Simulated time, s. */
  duree: number
  /** Breakdowns. */
  pannes: number
}

/** One run of a copy of the schematic with its own seed, until `duree` s or until the plant is empty. */
export function essai(fs: SchemaSim, graine: number, opt: OptionsMoteur, duree: number): ResultatEssai {
  const cours = derouler(fs, graine, opt, duree)
  for (;;) {
    const { done, value } = cours.next()
    if (done) return value
  }
}

/** The trial, with a pause every two simulated minutes. */
function* derouler(
  fs: SchemaSim,
  graine: number,
  opt: OptionsMoteur,
  duree: number,
): Generator<undefined, ResultatEssai> {
  const copie = copierSchema(fs)
  copie.sim = { ...copie.sim, graine }
  const sim = new Simulation(copie, opt)
  for (let i = 1; sim.t < duree; i++) {
    sim.pas(5)
    if (i % 24 !== 0) continue
    if (sim.t > 600 && termine(sim)) break
    yield
  }
  const { produit, introduit, pertes, debordements, energie_kwh, t_objectif } = sim.kpi
  return {
    graine,
    produit,
    introduit,
    pertes,
    debordements,
    energie: energie_kwh,
    rendement: introduit > 0 ? (100 * produit) / introduit : 0,
    t_objectif,
    duree: sim.t,
    pannes: sim.nb_pannes,
  }
}

/** How long the trials may hold the page, ms. */
const TRANCHE = 60

/** Runs `nombre` trials of one and a half working days in short slices, so that the page stays alive. */
export function monteCarlo(
  fs: SchemaSim,
  nombre: number,
  opt: OptionsMoteur,
  progres?: (faits: number, nombre: number) => void,
  fin?: (resultats: ResultatEssai[]) => void,
): void {
  const duree = num(fs.sim?.duree_h, 8) * 3600 * 1.5
  const resultats: ResultatEssai[] = []
  const commencer = () => derouler(fs, 1000 + 7919 * resultats.length, opt, duree)
  let cours = commencer()
  const tranche = () => {
    const debut = Date.now()
    const avant = resultats.length
    while (resultats.length < nombre && Date.now() - debut < TRANCHE) {
      const { done, value } = cours.next()
      if (!done) continue
      resultats.push(value)
      cours = commencer()
    }
    const complet = resultats.length >= nombre
    if (complet || resultats.length > avant) progres?.(resultats.length, nombre)
    if (complet) fin?.(resultats)
    else setTimeout(tranche, 0)
  }
  tranche()
}
