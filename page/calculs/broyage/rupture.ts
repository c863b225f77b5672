/** The three fields of Austin's breakage function, the same in crusher and mill. */
import { tx } from '#commun/index.ts'
import { avance, type Guide } from '../definition.ts'
import { FRACTION, POSITIF, type Saisie } from '../noyau/index.ts'

/**
 * These ids are the names that `calc` reads from the form values, so renaming one breaks each
 * calculator that spreads this list.
 */
export const champs_rupture = [
  avance('phi', tx('Rupture : part des fragments fins φ', 'Breakage: share of fine fragments φ'), 0.45),
  avance('gam', tx('Rupture : pente des fins γ', 'Breakage: slope of the fines γ'), 0.85),
  avance('bet', tx('Rupture : pente des grossiers β', 'Breakage: slope of the coarse β'), 3.5),
]

/**
 * `as const` keeps each entry a fixed triple of value, name and rule; without it the entries would
 * widen to plain arrays of mixed types.
 */
export const controles_rupture = (phi: Saisie, gam: Saisie, bet: Saisie) =>
  ({
    phi: [phi, tx('la part des fragments fins (φ)', 'the share of fine fragments (φ)'), FRACTION],
    gam: [gam, tx('la pente des fins (γ)', 'the slope of the fines (γ)'), POSITIF],
    bet: [bet, tx('la pente des grossiers (β)', 'the slope of the coarse (β)'), POSITIF],
  }) as const

/**
 * The symbols are the Greek letters of the formula, not the field ids.
 */
export const nomenclature_rupture: Guide['nomenclature'] = [
  ['φ', tx('Part des fragments qui suivent la pente fine', 'Share of the fragments that follow the fine slope'), '-'],
  ['γ', tx('Pente des fragments fins', 'Slope of the fine fragments'), '-'],
  ['β', tx('Pente des fragments grossiers', 'Slope of the coarse fragments'), '-'],
]

/**
 * `rupture_austin` computes this same sum, capped at 1. At x = y it gives φ + (1 − φ) = 1; one
 * sieve finer, the defaults give about 0.34 + 0.16 = 0.50.
 */
export const formule_rupture = tx(
  'B(x, y) = φ · (x / y)<sup>γ</sup> + (1 − φ) · (x / y)<sup>β</sup> : part des fragments de y sous la taille x',
  'B(x, y) = φ · (x / y)<sup>γ</sup> + (1 − φ) · (x / y)<sup>β</sup>: share of the fragments of y below the size x',
)
