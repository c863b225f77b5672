/** What the follow-up of named operations asks of the plant. */
import type { NoeudCuve, NoeudSim } from '#sim/schema/index.ts'
import { extensionsMoteur } from '../extensions.ts'
import { type Reseau, reseau } from '../reseau.ts'
import type { Simulation } from '../simulation.ts'

/** Mass held by a node, kg: of a source what is left, 0 when it has no limit. */
export function masseNoeud(sim: Simulation, id: string): number {
  const noeud = sim.noeud(id)
  const etat = sim.st.n[id]
  if (!noeud || !etat) return 0
  if (noeud.genre === 'source') {
    const { restant } = etat
    return noeud.props.marche !== false && restant !== null && Number.isFinite(restant) ? restant : 0
  }
  return etat.m + etat.m_in + etat.m_out + (etat.lot?.m ?? 0) + (extensionsMoteur.masseGateau?.(etat) ?? 0)
}

/** Nodes at the start of the lines that end at a node, by its id. */
const origines = new WeakMap<Reseau, Map<string, string[]>>()

/** Ids of all nodes from which lines lead to one of these, whatever lies between; they themselves are left out. */
export function amontDe(sim: Simulation, ids: readonly string[]): string[] {
  const plan = reseau(sim)
  let parAval = origines.get(plan)
  if (!parAval) {
    parAval = new Map()
    for (const { de, vers } of sim.fs.lignes) {
      const deja = parAval.get(vers.noeud)
      if (deja) deja.push(de.noeud)
      else parAval.set(vers.noeud, [de.noeud])
    }
    origines.set(plan, parAval)
  }
  const vus = new Set(ids)
  const amont: string[] = []
  const aSuivre = [...ids]
  for (let id = aSuivre.pop(); id !== undefined; id = aSuivre.pop())
    for (const origine of parAval.get(id) ?? []) {
      if (vus.has(origine)) continue
      vus.add(origine)
      amont.push(origine)
      aSuivre.push(origine)
    }
  return amont
}

/**
 * The bottleneck among these nodes: the machine with the highest load, in %, or a tank in a batch cycle, which counts
 * 50 and its residence time. `sejourH` gives that time, h; null for a tank without a cycle.
 */
export function goulotOperation(
  sim: Simulation,
  ids: readonly string[],
  sejourH: (cuve: NoeudCuve) => number | null,
): NoeudSim | null {
  let goulot: NoeudSim | null = null
  let pire = -1
  for (const id of ids) {
    const noeud = sim.noeud(id)
    const etat = sim.st.n[id]
    if (!noeud || !etat) continue
    const sejour = noeud.genre === 'cuve' ? sejourH(noeud) : null
    const note = noeud.genre === 'operation' ? (etat.charge_pct ?? 0) : sejour === null ? -1 : 50 + sejour
    if (note <= pire) continue
    pire = note
    goulot = noeud
  }
  return goulot
}
