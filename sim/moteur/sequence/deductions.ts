import type { LigneSim } from '#sim/schema/index.ts'
import { reseau } from '../reseau.ts'
import type { Simulation } from '../simulation.ts'

/**
 * What sequence control works out from the schematic instead of searching it in every step. It stands until an edit
 * empties `_lc` or the network is built anew. `calculer` runs once, so it must read no setting that a panel changes.
 */
export function deduire<T>(sim: Simulation, cle: string, calculer: (sim: Simulation) => T): T {
  const plan = reseau(sim)
  let deductions = sim._lc
  if (deductions?.get(PLAN) !== plan) {
    deductions = new Map([[PLAN, plan]])
    sim._lc = deductions
  }
  let deduite = deductions.get(cle) as T | undefined
  if (deduite === undefined) {
    deduite = calculer(sim)
    deductions.set(cle, deduite)
  }
  return deduite
}

const PLAN = 'reseau'

/** The same for one object, when it is first asked for. */
export function deduirePour<T>(
  sim: Simulation,
  cle: string,
  id: string,
  calculer: (sim: Simulation, id: string) => T,
): T {
  const parId = deduire(sim, cle, nouvelle) as Map<string, T>
  let deduite = parId.get(id)
  if (deduite === undefined) {
    deduite = calculer(sim, id)
    parId.set(id, deduite)
  }
  return deduite
}

const nouvelle = () => new Map<string, unknown>()

/** Pipes and conveyors that end and that start at a node, in the order of the schematic. */
export interface LignesNoeud {
  arrivees: LigneSim[]
  departs: LigneSim[]
}

const SANS_LIGNE: LignesNoeud = { arrivees: [], departs: [] }

export const lignesNoeud = (sim: Simulation, id: string): LignesNoeud =>
  deduire(sim, 'lignes', lignesParNoeud).get(id) ?? SANS_LIGNE

function lignesParNoeud({ fs }: Simulation): Map<string, LignesNoeud> {
  const parNoeud = new Map<string, LignesNoeud>(fs.noeuds.map(({ id }) => [id, { arrivees: [], departs: [] }]))
  for (const ligne of fs.lignes) {
    parNoeud.get(ligne.de.noeud)?.departs.push(ligne)
    parNoeud.get(ligne.vers.noeud)?.arrivees.push(ligne)
  }
  return parNoeud
}
