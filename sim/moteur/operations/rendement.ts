import { borner, type NoeudAppareil, nombreOuDefaut as num } from '#sim/schema/index.ts'
import type { EtatNoeud } from '../etat/index.ts'
import type { Simulation } from '../simulation.ts'
import { partage } from './partage.ts'

/** Mass fraction that a machine passes on as product, 0 to 1: what it separates decides, else its typical losses. */
export function rendement(sim: Simulation, noeud: NoeudAppareil, etat: EtatNoeud): number {
  const { separation } = partage(sim, noeud, etat.props)
  if (separation) return separation.y
  const typique = num(noeud.props.perte_typ, 0)
  const extreme = etat.y >= 0 ? num(noeud.props.perte_min, typique) : num(noeud.props.perte_max, typique)
  return borner(1 - (typique + Math.abs(etat.y) * (extreme - typique)) / 100, 0, 1)
}

/** Part of what arrives at an in-line unit that reaches its outlet pipe, after losses and draw-offs, 0 to 1. */
export const partSortante = (sim: Simulation, noeud: NoeudAppareil, etat: EtatNoeud): number =>
  rendement(sim, noeud, etat) * (partage(sim, noeud, etat.props).soutirages?.f_reste ?? 1)
