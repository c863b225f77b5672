/** SI units. */
export const constantesPhysiques = {
  g: 9.80665,
  /** Gas constant, J/(mol·K). */
  Rg: 8.31446261815324,
  rho_eau: 998,
  mu_eau: 0.001002,
  cp_eau: 4185,
  cp_air: 1005,
  cp_glace: 2100,
  /** Latent heats of evaporation and of melting, J/kg. */
  Lv_eau: 2260000,
  Lf_eau: 334000,
  lambda_glace: 2.2,
  /** 0 °C, K. */
  T0: 273.15,
  Patm: 101325,
} as const

/** Logarithmic mean of two temperature differences; null unless both are above 0. */
export function lmtd(a: number, b: number): number | null {
  if (a <= 0 || b <= 0) return null
  return Math.abs(a - b) < 1e-9 ? a : (a - b) / Math.log(a / b)
}

/** Darcy friction factor (Swamee-Jain from Re 2300 on); `rr` is the roughness over the diameter. */
export function facteur_frottement(Re: number, rr = 0): number | null {
  if (Re <= 0) return null
  return Re < 2300 ? 64 / Re : 0.25 / Math.log10(rr / 3.7 + 5.74 / Re ** 0.9) ** 2
}
