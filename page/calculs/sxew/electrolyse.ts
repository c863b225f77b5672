/** Voltages of a cell that deposits a metal M²⁺ and gives off oxygen. */
import { tx } from '#commun/index.ts'
import { racineBrent } from '../noyau/index.ts'
import { FARADAY, R_GAZ } from './constantes.ts'

export interface MetalEw {
  nom: string
  /** Molar mass, g/mol. */
  M: number
  /** Standard potential, V. */
  E0: number
  /** Enthalpy of formation of the ion in water, kJ/mol. */
  dHf: number
}

export const METAUX_EW: ReadonlyMap<string, MetalEw> = new Map([
  ['cuivre', { nom: tx('Cuivre', 'Copper'), M: 63.546, E0: 0.3419, dHf: 64.77 }],
  ['zinc', { nom: 'Zinc', M: 65.38, E0: -0.7618, dHf: -153.89 }],
  ['cobalt', { nom: 'Cobalt', M: 58.933, E0: -0.28, dHf: -58.2 }],
  ['nickel', { nom: 'Nickel', M: 58.693, E0: -0.257, dHf: -54 }],
])

/** A cell at work. */
export interface ParametresEw {
  m: MetalEw
  T_K: number
  /** Metal and free protons, mol/L. */
  c_M: number
  h: number
  /** Anode: Tafel slope, V per decade, and exchange current, A/m². */
  b_a: number
  i0_a: number
  /** Cathode: exchange current, A/m², and transfer coefficient. */
  i0_c: number
  alpha_c: number
  /** Distance between the electrodes, cm, conductivity, S/m, and gas in the electrolyte, % of the volume. */
  d: number
  kappa: number
  bulles: number
  /** Losses of contacts and bars, V. */
  contacts: number
}

/** The terms of the cell voltage at j A/m², j_lim being the limiting current. */
export function termes_tension(j: number, j_lim: number, par: ParametresEw) {
  const { m, T_K, c_M, h, b_a, i0_a, i0_c, alpha_c, d, kappa, bulles, contacts } = par
  return {
    E_rev: ew_E_rev(m, T_K, c_M, h),
    eta_a: Math.max(0, b_a * Math.log10(j / i0_a)),
    eta_c: ew_eta_bv(j, i0_c, alpha_c, T_K),
    // the layer at the cathode runs out of metal near the limiting current
    eta_conc: ((R_GAZ * T_K) / (2 * FARADAY)) * Math.log(1 / (1 - j / j_lim)),
    ohm: (j * (d / 100)) / (kappa * (1 - bulles / 100) ** 1.5),
    contacts,
  }
}

/** Enthalpy of formation of water, kJ/mol, without its sign. */
const DHF_EAU = 285.83
const T_REF = 298.15

/** Voltage at which the reaction neither heats nor cools the cell. */
export const tension_thermoneutre = ({ dHf }: MetalEw): number => ((DHF_EAU - dHf) * 1000) / (2 * FARADAY)

/** Reversible voltage at T, K, for c mol/L of metal and h mol/L of free protons. */
export function ew_E_rev(m: MetalEw, T: number, c: number, h: number): number {
  const E25 = 1.229 - m.E0
  const derive = (tension_thermoneutre(m) - E25) / T_REF
  return E25 - derive * (T - T_REF) + ((R_GAZ * T) / (2 * FARADAY)) * Math.log(h ** 2 / c)
}

/** Overpotential of the cathode at j A/m² (Butler-Volmer), for the exchange current i0, A/m². */
export function ew_eta_bv(j: number, i0: number, alpha: number, T: number, n = 2): number {
  const f = (n * FARADAY) / (R_GAZ * T)
  const exces = (eta: number) => i0 * (Math.exp(alpha * f * eta) - Math.exp(-(1 - alpha) * f * eta)) - j
  let haut = 0.05
  while (exces(haut) < 0) haut *= 2
  return racineBrent(exces, 0, haut, 1e-12).racine
}
