/** Look-ups in ascending tables, and regular sequences. */

/** Linear interpolation as R's approx: outside the table its end value with rule 2, NaN with rule 1. */
export function interpolerTable(xs: readonly number[], ys: readonly number[], x: number, regle: 1 | 2 = 2): number {
  const point = (i: number): [number, number] => [xs[i] ?? Number.NaN, ys[i] ?? Number.NaN]
  let bas = 0
  let haut = xs.length - 1
  if (haut < 0 || Number.isNaN(x)) return Number.NaN
  const [xDebut, yDebut] = point(bas)
  const [xFin, yFin] = point(haut)
  if (x < xDebut) return regle === 2 ? yDebut : Number.NaN
  if (x > xFin) return regle === 2 ? yFin : Number.NaN
  while (bas < haut - 1) {
    const milieu = Math.floor((bas + haut) / 2)
    if (x < point(milieu)[0]) haut = milieu
    else bas = milieu
  }
  const [xBas, yBas] = point(bas)
  const [xHaut, yHaut] = point(haut)
  if (x === xHaut) return yHaut
  return x === xBas ? yBas : yBas + ((yHaut - yBas) * (x - xBas)) / (xHaut - xBas)
}

/** How many values of the ascending list are ≤ x. */
export function trouverIntervalle(x: number, xs: readonly number[]): number {
  const suivant = xs.findIndex((valeur) => !(valeur <= x))
  return suivant < 0 ? xs.length : suivant
}

/** The next standard size at or above x; NaN above the last one. */
export const premierAuMoins = (x: number, liste: readonly number[]): number =>
  liste.find((valeur) => valeur >= x - 1e-9) ?? Number.NaN

/** a, a + pas, … up to b. Empty when the bounds or the step make no sequence. */
export function suiteReguliere(a: number, b: number, pas: number): number[] {
  return compter(Math.floor((b - a) / pas + 1e-10)).map((i) => a + i * pas)
}

/** As `suiteReguliere`, but no value passes b and two bounds that are almost equal give one value. */
export function suitePas(a: number, b: number, pas: number): number[] {
  if (a === 0 && b === 0) return [b]
  if (Math.abs(b - a) / Math.max(Math.abs(a), Math.abs(b)) < 100 * Number.EPSILON) return [a]
  const borner = pas > 0 ? Math.min : Math.max
  return compter(Math.trunc((b - a) / pas + 1e-10)).map((i) => borner(a + i * pas, b))
}

/** n values from a to b, evenly spaced. */
export function suiteLongueur(a: number, b: number, n: number): number[] {
  if (n <= 2) return [a, b].slice(0, n)
  return compter(n - 1).map((i) => (i === n - 1 ? b : a + (i * (b - a)) / (n - 1)))
}

/** 0, 1, … n. */
const compter = (n: number): number[] =>
  Number.isFinite(n) && n >= 0 ? Array.from({ length: n + 1 }, (_, i) => i) : []
