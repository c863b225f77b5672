import { interpolerTable } from '../noyau/index.ts'
import { VAP_DT, VAP_H, VAP_hf, VAP_hg, VAP_P, VAP_S, VAP_sf, VAP_sg, VAP_Tsat } from './tables.ts'

/**
 * Properties of water and steam, read from the tables. Pressures in bar absolute, temperatures in °C, enthalpies in
 * kJ/kg, entropies in kJ/(kg·K). What lies outside the tables counts as their edge: nothing here fails.
 */

const LN_P = VAP_P.map(Math.log)
const COLONNES_H = colonnes(VAP_H)
const COLONNES_S = colonnes(VAP_S)

function colonnes(table: readonly (readonly number[])[]): number[][] {
  return VAP_DT.map((_, j) => table.map((ligne) => ligne[j] ?? Number.NaN))
}

/** Between two pressures the tables are read along the logarithm. */
const aPression = (valeurs: readonly number[], p: number): number => interpolerTable(LN_P, valeurs, Math.log(p))

/** Saturation at the pressure p. */
export function vap_sat(p: number) {
  return {
    Tsat: aPression(VAP_Tsat, p),
    hf: aPression(VAP_hf, p),
    hg: aPression(VAP_hg, p),
    sf: aPression(VAP_sf, p),
    sg: aPression(VAP_sg, p),
  }
}

/** Enthalpies and entropies at the pressure p, one for each superheat of `VAP_DT`. */
export function vap_ligne(p: number) {
  return {
    h: COLONNES_H.map((colonne) => aPression(colonne, p)),
    s: COLONNES_S.map((colonne) => aPression(colonne, p)),
  }
}

/** Steam at p and T; at or below the saturation temperature it is saturated vapour. */
export function vap_hs(p: number, T: number) {
  const { Tsat } = vap_sat(p)
  const surchauffe = Math.max(0, T - Tsat)
  const { h, s } = vap_ligne(p)
  return { h: interpolerTable(VAP_DT, h, surchauffe), s: interpolerTable(VAP_DT, s, surchauffe), Tsat, surchauffe }
}

/** Enthalpy and dryness after an expansion to p2 at the constant entropy s. */
export function vap_isentrope(s: number, p2: number) {
  const { hf, hg, sf, sg } = vap_sat(p2)
  if (s <= sg) {
    const x = (s - sf) / (sg - sf)
    return { h: hf + x * (hg - hf), x }
  }
  const ligne = vap_ligne(p2)
  const surchauffe = interpolerTable(ligne.s, VAP_DT, s)
  return { h: interpolerTable(VAP_DT, ligne.h, surchauffe), x: 1 }
}

/** Enthalpy of liquid water at T. */
export function vap_h_liquide(T: number): number {
  return T <= (VAP_Tsat[0] ?? 0) ? 4.18 * T : interpolerTable(VAP_Tsat, VAP_hf, T)
}

/** Dryness of steam of the enthalpy h at p: 0 for liquid, 1 for vapour. */
export function vap_titre(h: number, p: number): number {
  const { hf, hg } = vap_sat(p)
  return Math.min(1, Math.max(0, (h - hf) / (hg - hf)))
}
