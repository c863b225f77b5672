/** Service fluids and fuels. */

export interface FluideService {
  /** J/(kg·K) */
  cp: number
  /** kg/m³ */
  rho: number
  /** Pa·s */
  mu: number
  /** W/(m·K) */
  lam: number
  /** Freezing point and highest allowed temperature, °C. */
  gel: number
  tmax: number
}

// biome-ignore format: a table reads best with one fluid a line
export const FLUIDES = {
  vapeur: { cp: 4190, rho: 1000, mu: 0.00015, lam: 0.68, gel: 0, tmax: 260 }, // the water held in the boiler
  eau: { cp: 4190, rho: 1000, mu: 0.0004, lam: 0.66, gel: 0, tmax: 110 },
  eau_surchauffee: { cp: 4250, rho: 930, mu: 0.0002, lam: 0.68, gel: 0, tmax: 190 },
  huile: { cp: 2300, rho: 820, mu: 0.0015, lam: 0.11, gel: -20, tmax: 320 },
  glycol: { cp: 3850, rho: 1035, mu: 0.006, lam: 0.45, gel: -13, tmax: 110 },
  saumure: { cp: 2900, rho: 1240, mu: 0.008, lam: 0.5, gel: -29, tmax: 80 },
  co2: { cp: 2000, rho: 1150, mu: 0.0002, lam: 0.16, gel: -56.6, tmax: 5 },
  alcool: { cp: 2300, rho: 830, mu: 0.005, lam: 0.19, gel: -114, tmax: 60 },
  eau_tour: { cp: 4190, rho: 1000, mu: 0.0008, lam: 0.61, gel: 0, tmax: 60 },
} satisfies Record<string, FluideService>

/** Freezing point of glycol water, °C, by content, % of the volume. */
export const GEL_GLYCOL: readonly (readonly [number, number])[] = [
  [0, 0],
  [10, -3.3],
  [20, -7.8],
  [30, -13.4],
  [40, -21.1],
  [50, -33.5],
  [60, -51],
]

/** Heating value, kWh per unit, and the unit in which a fuel is counted. */
export const COMBUSTIBLES = {
  gaz: { pci: 10, unite: 'Nm³' },
  fioul: { pci: 11.2, unite: 'kg' },
  gasoil: { pci: 11.9, unite: 'kg' },
  gpl: { pci: 13.1, unite: 'kg' },
  bois: { pci: 4.3, unite: 'kg' },
  bagasse: { pci: 2.1, unite: 'kg' },
  charbon: { pci: 7.2, unite: 'kg' },
  biogaz: { pci: 6, unite: 'Nm³' },
  electricite: { pci: 1, unite: 'kWh' },
} satisfies Record<string, { pci: number; unite: string }>

/** Linear between points in rising x; level outside them. */
export function interpolerPoints(points: readonly (readonly [number, number])[], x: number): number {
  let [x0, y0] = points[0] ?? [0, 0]
  if (x <= x0) return y0
  for (const [x1, y1] of points) {
    if (x1 >= x) return y0 + ((y1 - y0) * (x - x0)) / (x1 - x0)
    x0 = x1
    y0 = y1
  }
  return y0
}
