/** Linear algebra on small matrices, given as lists of rows; results as those of R. */

export type Matrice = number[][]

const au = (ligne: readonly number[] | undefined, j: number): number => ligne?.[j] ?? Number.NaN

export const matriceIdentite = (n: number): Matrice =>
  Array.from({ length: n }, (_, i) => Array.from({ length: n }, (_, j) => (i === j ? 1 : 0)))

export const transposee = (M: readonly (readonly number[])[]): Matrice =>
  (M[0] ?? []).map((_, j) => M.map((ligne) => au(ligne, j)))

/** X with A·X = B, by elimination with partial pivoting; throws R's own words on a singular A. */
export function resoudreLineaire(A: Matrice, B: number[]): number[]
export function resoudreLineaire(A: Matrice, B: Matrice): Matrice
export function resoudreLineaire(A: Matrice, B: number[] | Matrice): number[] | Matrice {
  const vecteur = !Array.isArray(B[0])
  const seconds = vecteur ? (B as number[]).map((b) => [b]) : (B as Matrice)
  // the right-hand side stands at the end of each row
  const lignes = A.map((ligne, i) => [...ligne, ...(seconds[i] ?? [])])
  const n = A.length
  trianguler(lignes, n)

  const colonnes = (seconds[0] ?? []).length
  const X: Matrice = []
  for (let i = n - 1; i >= 0; i--) {
    const ligne = lignes[i]
    X[i] = Array.from({ length: colonnes }, (_, k) => {
      let reste = au(ligne, n + k)
      for (let j = i + 1; j < n; j++) reste -= au(ligne, j) * au(X[j], k)
      return reste / au(ligne, i)
    })
  }
  return vecteur ? X.map((ligne) => au(ligne, 0)) : X
}

function trianguler(lignes: Matrice, n: number): void {
  for (let k = 0; k < n; k++) {
    let rang = k
    for (let i = k + 1; i < n; i++) if (Math.abs(au(lignes[i], k)) > Math.abs(au(lignes[rang], k))) rang = i
    const pivot = lignes[rang] ?? []
    if (au(pivot, k) === 0) throw new Error('Lapack routine dgesv: system is exactly singular')
    lignes[rang] = lignes[k] ?? []
    lignes[k] = pivot
    for (const ligne of lignes.slice(k + 1)) {
      const facteur = au(ligne, k) / au(pivot, k)
      if (facteur !== 0) for (let j = k; j < ligne.length; j++) ligne[j] = au(ligne, j) - facteur * au(pivot, j)
    }
  }
  const diagonale = lignes.map((ligne, i) => Math.abs(au(ligne, i)))
  if (Math.min(...diagonale) < Number.EPSILON * Math.max(...diagonale) * 0.001)
    throw new Error('system is computationally singular')
}

export const inverseMatrice = (A: Matrice): Matrice => resoudreLineaire(A, matriceIdentite(A.length))

/** A = u·diag(d)·vᵀ with d in decreasing order, by one-sided Jacobi rotations. */
export function decompositionSvd(A: Matrice): { u: Matrice; d: number[]; v: Matrice } {
  if (A.length < (A[0]?.length ?? 0)) {
    const { u, d, v } = decompositionSvd(transposee(A))
    return { u: v, d, v: u }
  }
  // columns as rows: a rotation then works on two lists
  const W = transposee(A)
  const V = matriceIdentite(W.length)
  for (let tour = 0; tour < 80 && balayer(W, V); tour++);

  const ordre = W.map((colonne, j) => ({ colonne, v: V[j] ?? [], sigma: norme(colonne) }))
  ordre.sort((a, b) => b.sigma - a.sigma)
  return {
    u: transposee(ordre.map(({ colonne, sigma }) => colonne.map((x) => (sigma === 0 ? 0 : x / sigma)))),
    d: ordre.map(({ sigma }) => sigma),
    v: transposee(ordre.map(({ v }) => v)),
  }
}

const norme = (x: readonly number[]): number => Math.sqrt(produitScalaire(x, x))

const produitScalaire = (x: readonly number[], y: readonly number[]): number =>
  x.reduce((somme, xi, i) => somme + xi * au(y, i), 0)

/** Makes every pair of columns perpendicular, once; false when they all were. */
function balayer(W: Matrice, V: Matrice): boolean {
  let tourne = false
  W.forEach((wj, j) => {
    W.slice(j + 1).forEach((wk, decalage) => {
      const [alpha, beta, gamma] = [produitScalaire(wj, wj), produitScalaire(wk, wk), produitScalaire(wj, wk)]
      if (gamma === 0 || Math.abs(gamma) <= 1e-15 * Math.sqrt(alpha * beta)) return
      tourne = true
      const zeta = (beta - alpha) / (2 * gamma)
      const t = (zeta < 0 ? -1 : 1) / (Math.abs(zeta) + Math.sqrt(1 + zeta * zeta))
      const cosinus = 1 / Math.sqrt(1 + t * t)
      tourner(wj, wk, cosinus, cosinus * t)
      tourner(V[j] ?? [], V[j + 1 + decalage] ?? [], cosinus, cosinus * t)
    })
  })
  return tourne
}

function tourner(xs: number[], ys: number[], cosinus: number, sinus: number): void {
  xs.forEach((x, i) => {
    const y = au(ys, i)
    xs[i] = cosinus * x - sinus * y
    ys[i] = sinus * x + cosinus * y
  })
}

/** Moore-Penrose inverse; singular values up to `tol` times the largest count as 0. */
export function pseudoInverse(A: Matrice, tol = Math.sqrt(Number.EPSILON)): Matrice {
  const { u, d, v } = decompositionSvd(A)
  const seuil = Math.max(tol * au(d, 0), 0)
  return v.map((vt) =>
    u.map((uo) => d.reduce((somme, ds, s) => (ds > seuil ? somme + au(vt, s) * (1 / ds) * au(uo, s) : somme), 0)),
  )
}

interface Colonne {
  x: number[]
  /** Norm that is left below the current row. */
  reste: number
  /** Norm at the start. */
  depart: number
}

/** The rank that R's qr reports: Householder steps, a column that has lost its norm goes to the end (LINPACK dqrdc2). */
export function rangQr(A: Matrice, tol = 1e-7): number {
  const n = A.length
  const colonnes = transposee(A).map<Colonne>((x) => {
    const taille = norme(x)
    return { x, reste: taille, depart: taille || 1 }
  })
  const p = colonnes.length
  let rang = p
  for (let l = 0; l < Math.min(n, p); l++) {
    for (let c = colonnes[l]; l < rang && c && c.reste < c.depart * tol; c = colonnes[l]) {
      colonnes.push(...colonnes.splice(l, 1))
      rang--
    }
    const colonne = colonnes[l]
    if (l === n - 1 || !colonne) break
    reflechir(colonne, colonnes.slice(l + 1), l)
  }
  return Math.min(rang, n)
}

/** One Householder reflection: clears `colonne` below row l and carries the others along. */
function reflechir({ x }: Colonne, suivantes: Colonne[], l: number): void {
  const taille = norme(x.slice(l))
  if (taille === 0) return
  const signee = au(x, l) < 0 ? -taille : taille
  for (let i = l; i < x.length; i++) x[i] = au(x, i) / signee
  x[l] = 1 + au(x, l)
  for (const autre of suivantes) {
    const t = -produitScalaire(x.slice(l), autre.x.slice(l)) / au(x, l)
    for (let i = l; i < x.length; i++) autre.x[i] = au(autre.x, i) + t * au(x, i)
    if (autre.reste === 0) continue
    const part = Math.max(0, 1 - (Math.abs(au(autre.x, l)) / autre.reste) ** 2)
    autre.reste = part < 1e-6 ? norme(autre.x.slice(l + 1)) : autre.reste * Math.sqrt(part)
  }
}
