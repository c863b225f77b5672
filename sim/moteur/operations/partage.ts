import type { NoeudAppareil } from '#sim/schema/index.ts'
import type { PartageSeparation, ProprietesProduit } from '../etat/index.ts'
import type { Simulation } from '../simulation.ts'
import { separation } from './separation.ts'
import { type PartageSoutirages, partSoutirages } from './soutirages.ts'

/** Where a machine sends what enters it. */
export interface Partage {
  separation: PartageSeparation | null
  soutirages: PartageSoutirages | null
}

const ENTIER: Partage = { separation: null, soutirages: null }

const partages = new WeakMap<NoeudAppareil, Partage & { pas: number; entrant: ProprietesProduit }>()

/** Several phases of a step ask for the split of the same product: it is worked out once. */
export function partage(sim: Simulation, noeud: NoeudAppareil, entrant: ProprietesProduit): Partage {
  if (!noeud.props.separation && !noeud.props.soutirages?.length) return ENTIER
  const connu = partages.get(noeud)
  if (connu?.pas === sim._npas && connu.entrant === entrant) return connu
  const sep = separation(noeud, entrant)
  const neuf = { pas: sim._npas, entrant, separation: sep, soutirages: partSoutirages(sim, noeud, entrant, sep) }
  partages.set(noeud, neuf)
  return neuf
}
