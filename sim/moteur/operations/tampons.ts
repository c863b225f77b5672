/** How much a machine takes per hour and per batch, and what it holds before and after its work. */
import { type NoeudAppareil, nombreOuDefaut as num } from '#sim/schema/index.ts'

/** Units in parallel. */
const unites = ({ props }: NoeudAppareil) => Math.max(num(props.n_unites, 1), 1)

/** Capacity and least flow of all units, kg/h. */
export const capacite = (noeud: NoeudAppareil): number => num(noeud.props.cap_max_kgh, 1000) * unites(noeud)
export const debitMini = (noeud: NoeudAppareil): number => num(noeud.props.cap_min_kgh, 0) * unites(noeud)

/** Batch of all units, kg. */
export function tailleLot(noeud: NoeudAppareil): number {
  const lot = num(noeud.props.lot_kg, 0)
  if (lot > 0) return lot * unites(noeud)
  return Math.max((capacite(noeud) * Math.max(num(noeud.props.sejour_min, 60), 1)) / 60, 1)
}

/** Limit of the inlet buffer, kg. */
export function tamponEntreeMax(noeud: NoeudAppareil): number {
  if (noeud.props.mode === 'discontinu') return 1.6 * reserveLot(noeud)
  return Math.max((capacite(noeud) / 3600) * Math.max(num(noeud.props.sejour_min, 5), 0.5) * 60 * 2.5, 20)
}

/** Limit of the outlet buffer, kg: five minutes of capacity. */
export function tamponSortieMax(noeud: NoeudAppareil): number {
  if (noeud.props.mode === 'discontinu') return 1.2 * reserveLot(noeud)
  return Math.max((capacite(noeud) / 3600) * 300, 10)
}

/** A batch machine holds an hour of its capacity, and always a whole batch. */
const reserveLot = (noeud: NoeudAppareil) => Math.max(capacite(noeud), tailleLot(noeud), 1)
