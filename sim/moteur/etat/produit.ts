import type { PhaseProduit } from '#sim/schema/index.ts'

/** Mass fractions by product id; they add up to 1. */
export type Composition = Record<string, number>

/** Water-quality values by parameter. */
export type QualiteEau = Record<string, number>

/**
 * What the engine knows of a mass that it holds or moves. A value: nodes and lines share it, nobody writes into it.
 * Whoever changes a property stores a changed copy.
 */
export interface ProprietesProduit {
  readonly id: string
  /** Density, kg/m³. */
  readonly rho: number
  /** Dynamic viscosity, Pa·s; of a power-law product at 100 1/s. */
  readonly mu: number
  readonly phase: PhaseProduit
  /** #RRGGBB */
  readonly couleur: string
  /** Vapour pressure, Pa. */
  readonly pv: number
  /** Bulk density of solids and counted units, kg/m³. */
  readonly rho_vrac: number
  /** Size of the pieces carried, mm. */
  readonly particules: number
  /** Power law: flow index, and consistency in Pa·sⁿ; 1 and 0 for a Newtonian product. */
  readonly n: number
  readonly K: number
  /** °C */
  readonly T: number
  /** Thermal conductivity, W/(m·K). */
  readonly lam: number
  /** J/(kg·K) */
  readonly cp: number
  readonly comp: Readonly<Composition>
  /** Effluent loads that come with the product, mg/L. */
  readonly pollution: Readonly<QualiteEau> | null
  /** Freezing point, °C. */
  readonly gel_c: number | undefined
  readonly qualite: Readonly<QualiteEau> | undefined
}
