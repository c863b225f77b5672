/** Chemistry of a chelating extractant that trades z protons for a metal ion, in a sulphate solution. */
import { racineBrent } from '../noyau/index.ts'
import { M_H2SO4 } from './constantes.ts'

export interface ParametresSx {
  /** Extractant in the organic, mol/L. */
  RH: number
  /** pH at which fresh extractant takes half of the metal. */
  pH50: number
  /** Charge of the ion. */
  z: number
  /** Molar mass of the metal, g/mol. */
  M: number
  /** Dissociation constant of HSO₄⁻, mol/L. */
  Ka: number
  /** Total sulphate of the aqueous phase, mol/L. */
  S: number
}

/** The two phases that meet in a stage or leave it: metal in g/L, exchangeable protons A in mol/L. */
export interface Phases {
  caq: number
  corg: number
  A: number
}

/** Free protons, mol/L, when S mol/L of sulphate binds a part of the acidity A as HSO₄⁻: h + S·h / (h + Ka) = A. */
export function h_libre(A: number, S: number, Ka: number): number {
  if (!Number.isFinite(A) || A <= 1e-14) return 1e-14
  const b = Ka + S - A
  const racine = Math.sqrt(b * b + 4 * A * Ka)
  // of the two ways to write the root, the one that subtracts nothing
  return b > 0 ? (2 * A * Ka) / (b + racine) : (racine - b) / 2
}

/** Sulphuric acid, mol/L, that brings a solution with this much other sulphate to h free protons; undoes `h_libre`. */
export function acide_pour_h(h: number, sulfates: number, Ka: number): number {
  const lie = h / (h + Ka)
  return (h + sulfates * lie) / (2 - lie)
}

/** Mass of sulphuric acid that a mass of metal frees when it is extracted. */
export const acide_par_metal = (M: number, z: number): number => ((M_H2SO4 / M) * z) / 2

/** Metal in the organic over metal in the aqueous, at equilibrium. */
export function sx_D(corg: number, h: number, { RH, pH50, z, M }: ParametresSx): number {
  const libre = Math.max(RH - (z * corg) / M, 1e-12) / RH
  return (libre / (h * 10 ** pH50)) ** z
}

/** One contact of an aqueous and an organic, OA litres of organic per litre of aqueous; `eff` is the way gone to equilibrium. */
export function sx_contact(caq: number, A: number, corg: number, OA: number, eff: number, par: ParametresSx): Phases {
  const { RH, z, M, S, Ka } = par
  /** Above 0 where u grams of metal per litre of aqueous, moved to the organic, are more than the equilibrium asks. */
  const exces = (u: number) => {
    const organique = corg + u / OA
    return organique - sx_D(organique, h_libre(A + (z * u) / M, S, Ka), par) * (caq - u)
  }
  const u =
    eff *
    transfert(exces, {
      // no more than the aqueous holds and the organic can take, nor than the organic holds and the acid can exchange
      max: Math.min(caq, ((RH * M) / z - corg) * OA) * (1 - 1e-12),
      min: -Math.min(corg * OA, (A * M) / z) * (1 - 1e-12),
    })
  return { caq: caq - u, corg: corg + u / OA, A: A + (z * u) / M }
}

/** Where `exces` is 0, or the bound on that side when the equilibrium lies beyond it. */
function transfert(exces: (u: number) => number, { min, max }: { min: number; max: number }): number {
  const depart = exces(0)
  if (Math.abs(depart) < 1e-14) return 0
  const limite = depart < 0 ? max : min
  return exces(limite) * depart < 0 ? racineBrent(exces, 0, limite, 1e-13).racine : limite
}
