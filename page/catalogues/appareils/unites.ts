/** Packaged units and pallets weigh this much until the user says otherwise, kg. */
export const MASSE_UNITAIRE = 0.25
export const MASSE_PALETTE = 800

/** The units of a capacity (what passes in an hour, or what is held) and their usual kilograms; a litre counts as one. */
export const kgParUnite = {
  'kg/h': 1,
  'L/h': 1,
  'u/h': MASSE_UNITAIRE,
  'pal/h': MASSE_PALETTE,
  kg: 1,
  L: 1,
  pal: MASSE_PALETTE,
}
export type Unite = keyof typeof kgParUnite
