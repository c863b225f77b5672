/** Models of pumps. Flows in m³/s, heads in m of the liquid, pressures in Pa, speeds as a part of the nominal one. */
import { borner, nombreOuDefaut as num, type PompeSim } from '#sim/schema/index.ts'
import type { EtatElement, ProprietesProduit } from '../etat/index.ts'
import { propre } from '../produits.ts'
import type { Simulation } from '../simulation.ts'

export interface TypePompe {
  /** Positive displacement; the flow that leaks back at full pressure with a liquid of 1 mPa·s, as a part of the nominal one. */
  vol?: true
  glis?: number
  /** Highest viscosity, Pa·s, and largest solids, mm. */
  visc: number
  sol: number
  /** Self-priming. */
  amorce?: true
  /** Efficiency, %, and NPSH required, m. */
  eta: number
  npshr: number
}

// biome-ignore format: a table reads best with one pump a line
export const POMPES: Readonly<Record<string, TypePompe>> = {
  centrifuge: { visc: 0.3, sol: 3, eta: 72, npshr: 3 },
  multicellulaire: { visc: 0.1, sol: 0.5, eta: 70, npshr: 2.5 },
  vortex: { visc: 0.4, sol: 50, eta: 50, npshr: 3.5 },
  boues: { visc: 0.5, sol: 60, eta: 60, npshr: 4 },
  auto_amorcante: { visc: 0.2, sol: 5, amorce: true, eta: 55, npshr: 3 },
  immergee: { visc: 0.2, sol: 10, amorce: true, eta: 65, npshr: 0 },
  lobes: { vol: true, glis: 0.3, visc: 150, sol: 25, amorce: true, eta: 60, npshr: 2 },
  engrenages: { vol: true, glis: 0.25, visc: 80, sol: 0.1, amorce: true, eta: 65, npshr: 1.5 },
  vis_excentree: { vol: true, glis: 0.15, visc: 500, sol: 30, amorce: true, eta: 55, npshr: 1.5 },
  peristaltique: { vol: true, glis: 0, visc: 30, sol: 15, amorce: true, eta: 40, npshr: 1 },
  membrane: { vol: true, glis: 0.03, visc: 15, sol: 8, amorce: true, eta: 35, npshr: 1 },
  piston: { vol: true, glis: 0.03, visc: 20, sol: 1, amorce: true, eta: 80, npshr: 3 },
  doseuse: { vol: true, glis: 0.02, visc: 5, sol: 0.5, amorce: true, eta: 40, npshr: 1 },
}

/** A type that the table lacks is computed as a centrifugal pump. */
export const typePompe = (pompe: PompeSim): TypePompe => propre(POMPES, pompe.type) ?? (POMPES.centrifuge as TypePompe)

/** Nominal speed of a centrifugal pump, rpm. */
const TOURS = 2900

/** Effective speed, as a part of the nominal one. */
export const vitesse = ({ props }: PompeSim, etat: EtatElement): number =>
  (etat.vitesse_eff ?? num(props.vitesse_pct, 100)) / 100

export const pompeTourne = (sim: Simulation, pompe: PompeSim, etat: EtatElement): boolean =>
  pompe.props.marche !== false && !etat.declenche && etat.panne_fin <= sim.t && vitesse(pompe, etat) > 0.01

/** What a viscous liquid takes from a centrifugal pump: its parameter B, the factors of flow and efficiency. */
export interface CorrectionHI {
  B: number
  CQ: number
  Ce: number
}

/**
 * Correction of the Hydraulic Institute for a pump of Qn m³/h and Hn m with a liquid of nu mm²/s, at a part of its
 * nominal speed.
 */
export function correctionHI(Qn: number, Hn: number, nu: number, s: number): CorrectionHI {
  const tours = TOURS * Math.max(s, 0.05)
  const B =
    (16.5 * Math.sqrt(Math.max(nu, 1e-6)) * Math.max(Hn, 0.1) ** 0.0625) / (Math.max(Qn, 0.01) ** 0.375 * tours ** 0.25)
  if (B <= 1) return { B, CQ: 1, Ce: 1 }
  return {
    B,
    CQ: borner(Math.exp(-0.165 * Math.log10(B) ** 3.15), 0.02, 1),
    Ce: borner(B ** (-0.0547 * B ** 0.69), 0.01, 1),
  }
}

/** Factor of the head at a part of the nominal flow. */
const correctionHauteur = (CQ: number, part: number): number =>
  CQ >= 1 ? 1 : borner(1 - (1 - CQ) * Math.max(part, 0) ** 0.75, 0.1, 1)

/** Part of its nominal head that a centrifugal pump gives at its nominal flow; 1 with water. */
export const partHauteurNominale = (CQ: number): number => (1.25 - 0.25 / CQ ** 2) * correctionHauteur(CQ, 1 / CQ)

/** A centrifugal pump reduced to what its head needs at any flow. */
export interface CourbeCentrifuge {
  /** Shut-off head, m, and its fall with the square of the flow, m per (m³/s)². */
  H0: number
  chute: number
  /** Viscosity: flow factor, and what turns a flow into a part of the nominal one. */
  CQ: number
  part: number
  /** What viscosity and cavitation leave of the head. */
  reste: number
  correction: CorrectionHI
  /** What the correction was made for. */
  Qn: number
  Hn: number
  nu: number
  s: number
}

export const courbeNeuve = (): CourbeCentrifuge => ({
  H0: 0,
  chute: 0,
  CQ: 1,
  part: 0,
  reste: 1,
  correction: { B: 0, CQ: 1, Ce: 1 },
  Qn: Number.NaN,
  Hn: Number.NaN,
  nu: Number.NaN,
  s: Number.NaN,
})

/** Brings the curve of a running centrifugal pump up to date; the viscosity correction only when its inputs moved. */
export function tracerCourbe(
  courbe: CourbeCentrifuge,
  pompe: PompeSim,
  etat: EtatElement,
  { mu, rho }: ProprietesProduit,
): void {
  const s = vitesse(pompe, etat)
  const Qn = Math.max(num(pompe.props.q_nom_m3h, 10), 0.01)
  const Hn = Math.max(num(pompe.props.h_nom_m, 20), 0.1)
  const nu = (mu / rho) * 1e6
  if (courbe.nu !== nu || courbe.s !== s || courbe.Qn !== Qn || courbe.Hn !== Hn) {
    courbe.correction = correctionHI(Qn, Hn, nu, s)
    courbe.Qn = Qn
    courbe.Hn = Hn
    courbe.nu = nu
    courbe.s = s
    const { CQ } = courbe.correction
    courbe.CQ = CQ
    courbe.H0 = 1.25 * Hn * s ** 2
    courbe.chute = 0.25 * Hn * (3600 / (Qn * CQ)) ** 2
    courbe.part = 3600 / (Qn * CQ * Math.max(s, 0.05))
  }
  const { B } = courbe.correction
  etat.B = B
  courbe.reste = (B > 40 ? Math.max(0, 1 - (B - 40) / 40) : 1) * (etat.cavite ?? 1)
}

/** Head that the pump adds at a flow; negative beyond its run-out, which bounds the search for the flow. */
export function hauteurA({ H0, chute, CQ, part, reste }: CourbeCentrifuge, Q: number): number {
  const q = Math.max(Q, 0)
  const eau = H0 - chute * q * q
  return (CQ < 1 ? eau * correctionHauteur(CQ, q * part) : eau) * reste
}

/** Head of a centrifugal pump at a flow; 0 when it does not run. */
export function hauteurCentrifuge(
  sim: Simulation,
  pompe: PompeSim,
  etat: EtatElement,
  Q: number,
  props: ProprietesProduit,
): number {
  if (!pompeTourne(sim, pompe, etat)) return 0
  const courbe = courbeNeuve()
  tracerCourbe(courbe, pompe, etat, props)
  return hauteurA(courbe, Q)
}

/** Flow of a positive-displacement pump against a pressure rise; 0 when it does not run. */
export function debitVolumetrique(
  sim: Simulation,
  pompe: PompeSim,
  etat: EtatElement,
  dp: number,
  { mu }: ProprietesProduit,
): number {
  if (!pompeTourne(sim, pompe, etat)) return 0
  const type = typePompe(pompe)
  const Qn = num(pompe.props.q_nom_m3h, 5) / 3600
  const limite = num(pompe.props.visc_max_pas, type.visc)
  const deplace = Qn * vitesse(pompe, etat) * (mu > limite ? limite / mu : 1) // too thick to fill the chambers
  const glissement = (num(pompe.props.glissement, type.glis ?? 0) * Qn * 0.001) / Math.max(pressionMax(pompe), 1)
  return Math.max(deplace - (glissement * Math.max(dp, 0)) / Math.max(mu, 1e-4), 0)
}

/** Set pressure of the relief valve, Pa. */
export const pressionMax = (pompe: PompeSim): number => num(pompe.props.pmax_bar, 8) * 1e5
