/** A matrix by columns: of each variable, the constraints it stands in and its slope there. */
export type Pentes = readonly (readonly (readonly [contrainte: number, pente: number])[])[]

export interface Factorisation {
  /** λ with N·λ = b. */
  resoudre(b: readonly number[]): Float64Array
  /** jᵀ·N⁻¹·j for one column j. */
  carre(colonne: Pentes[number]): number
}

/**
 * N = J·diag(poids)·Jᵀ as L·Lᵀ. A constraint that follows from the others has nothing left but rounding noise, less
 * than `bruit` of its own weight: its multiplier is 0. The variables are then those of the pseudo-inverse of N, which
 * takes seconds where this takes a few milliseconds.
 */
export function factoriser(J: Pentes, poids: readonly number[], contraintes: number, bruit: number): Factorisation {
  const L = Array.from({ length: contraintes }, () => new Float64Array(contraintes))
  J.forEach((colonne, v) => {
    for (const [i, a] of colonne) for (const [k, b] of colonne) if (k <= i) ajouter(L[i], k, (poids[v] ?? 0) * a * b)
  })
  // a row stays empty up to its first entry: nodes that follow each other in the circuit are close here
  const debuts = L.map((ligne, i) => ligne.findIndex((x, k) => x !== 0 || k === i))
  L.forEach((ligne, i) => {
    const debut = debuts[i] ?? 0
    for (let k = debut; k < i; k++) {
      const autre = L[k] ?? ligne
      ligne[k] = (au(ligne, k) - produit(ligne, autre, Math.max(debut, debuts[k] ?? 0), k)) / au(autre, k)
    }
    const reste = au(ligne, i) - produit(ligne, ligne, debut, i)
    const libre = reste > bruit * au(ligne, i)
    ligne[i] = libre ? Math.sqrt(reste) : Number.POSITIVE_INFINITY
  })

  /** Turns b into z with L·z = b; b is 0 before `premier`. */
  const descendre = (b: Float64Array, premier: number) => {
    for (let i = premier; i < contraintes; i++) {
      const ligne = L[i] ?? b
      b[i] = (au(b, i) - produit(ligne, b, Math.max(premier, debuts[i] ?? 0), i)) / au(ligne, i)
    }
    return b
  }
  return {
    resoudre(b) {
      const x = descendre(Float64Array.from(b), 0)
      for (let i = contraintes - 1; i >= 0; i--) {
        const ligne = L[i] ?? x
        const xi = au(x, i) / au(ligne, i)
        x[i] = xi
        for (let k = debuts[i] ?? 0; k < i; k++) ajouter(x, k, -au(ligne, k) * xi)
      }
      return x
    },
    carre(colonne) {
      const premier = Math.min(...colonne.map(([i]) => i))
      const z = new Float64Array(contraintes)
      for (const [i, a] of colonne) z[i] = a
      descendre(z, premier)
      return produit(z, z, premier, contraintes)
    },
  }
}

/** Inside its bounds: these loops are the whole cost. */
const au = (x: Float64Array, i: number): number => x[i] as number

function ajouter(x: Float64Array | undefined, i: number, terme: number): void {
  if (x) x[i] = au(x, i) + terme
}

function produit(x: Float64Array, y: Float64Array, de: number, a: number): number {
  let somme = 0
  for (let i = de; i < a; i++) somme += au(x, i) * au(y, i)
  return somme
}
