/** Water and steam at saturation. T in °C, P in Pa absolute. */
import { PATM } from './constantes.ts'

/** Antoine's equation in mmHg; the constants differ below and above the normal boiling point. */
interface Antoine {
  A: number
  B: number
  C: number
}
const FROID: Antoine = { A: 8.07131, B: 1730.63, C: 233.426 }
const CHAUD: Antoine = { A: 8.14019, B: 1810.94, C: 244.485 }
const MMHG = 133.322

/** Saturation pressure; 101.9 kPa at 100 °C. */
export function psat(T: number): number {
  const { A, B, C } = T < 100 ? FROID : CHAUD
  return MMHG * 10 ** (A - B / (C + T))
}

/** Saturation temperature; an open vessel boils at 99.84 °C. */
export function tsat(P: number): number {
  const { A, B, C } = P < PATM ? FROID : CHAUD
  return B / (A - Math.log10(Math.max(P, 100) / MMHG)) - C
}

/** Latent heat, J/kg. It ends at 374 °C; a floor keeps divisions by it finite. */
export const hfg = (T: number): number => Math.max(2257e3 * (Math.max(374 - T, 0) / 274) ** 0.38, 1000)

/** Density of saturated steam, kg/m³: an ideal gas with a compressibility of 0.95; 6 % low at 20 bar. */
export function densiteVapeur(P: number): number {
  const p = Math.max(P, 2000)
  return (p * 0.018015) / (0.95 * 8.314 * (tsat(p) + 273.15))
}

/** Gauge pressure of saturated steam, bar. */
export const pressionVapeur = (T: number): number => (psat(T) - PATM) / 1e5

/** Specific gravity of a wort or beer of P degrees Plato. */
export const densitePlato = (P: number): number => 1 + P / (258.6 - 0.88 * P)
