import { energie_bond } from './bond.ts'
import { passant_tranches, stats_granulo } from './granulometrie.ts'

/** Size below which a product counts as fines, and the microns of a unit. */
const UNITES = { mm: { fines: 1, microns: 1000 }, µm: { fines: 20, microns: 1 } }

interface Commande {
  /** t/h */
  debit: number
  /** kWh/t */
  Wi: number
  /** Size at which the passing is wanted. */
  d_ctrl: number
}

/** Sizes of a ground product and what grinding it takes by Bond's law; `alim` and `produit` by class of `tamis`. */
export function juger_produit(
  { debit, Wi, d_ctrl }: Commande,
  unite: keyof typeof UNITES,
  tamis: number[],
  alim: number[],
  produit: readonly number[],
) {
  const { fines, microns } = UNITES[unite]
  const { P80: F80, P50: F50 } = stats_granulo(tamis, alim)
  const stats = stats_granulo(tamis, produit)
  const W = energie_bond(Wi, F80 * microns, stats.P80 * microns)
  return {
    F80,
    F50,
    ...stats,
    rapport: F80 / stats.P80,
    rapport50: F50 / stats.P50,
    passant_ctrl: passant_tranches(tamis, produit, d_ctrl),
    d_ctrl,
    fines: passant_tranches(tamis, produit, fines),
    W,
    P_kW: W * debit,
    debit,
    tamis,
    alim,
    unite,
  }
}
