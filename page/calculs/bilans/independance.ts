import type { Pentes } from './cholesky.ts'

/** A column of which less than this share is left once those before it are taken away follows from them. */
const BRUIT = 1e-7

/** For each column, whether it follows from none of those before it. */
export function independantes(colonnes: Pentes, contraintes: number): boolean[] {
  const pivots: { ligne: number; entrees: Pentes[number] }[] = []
  return colonnes.map((colonne) => {
    if (pivots.length === contraintes) return false
    const reste = new Map(colonne)
    const depart = plusGrande(reste)
    for (const { ligne, entrees } of pivots) {
      const facteur = reste.get(ligne)
      if (facteur) for (const [i, entree] of entrees) reste.set(i, (reste.get(i) ?? 0) - facteur * entree)
    }
    const seuil = plusGrande(reste)
    if (!(seuil > BRUIT * depart)) return false
    // not the largest entry but the first that is large enough: in the order of the nodes, columns stay short
    const restantes = [...reste].filter(([, entree]) => entree !== 0).sort(([i], [k]) => i - k)
    const [ligne, pivot] = restantes.find(([, entree]) => Math.abs(entree) >= 0.1 * seuil) ?? [0, 1]
    pivots.push({ ligne, entrees: restantes.map(([i, entree]) => [i, entree / pivot]) })
    return true
  })
}

const plusGrande = (colonne: ReadonlyMap<number, number>): number => Math.max(0, ...[...colonne.values()].map(Math.abs))
