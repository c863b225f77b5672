/**
 * Computes the gamma and chi-square distributions, then a least-squares line and a median. A
 * chi-square probability is a regularised gamma function at half the degrees of freedom and half
 * the value, scaled through logGamma. The quantile has no formula of its own: it searches for the
 * point where that probability reaches p.
 */
const LANCZOS = [
  76.18009172947146, -86.50532032941678, 24.01409824083091, -1.231739572450155, 0.001208650973866179,
  -5.395239384953e-6,
]

/** ln Γ(x), after Lanczos. */
export function logGamma(x: number): number {
  // Reflection formula: 0.3 is computed from 0.7. Since 1 - x is then above 0.5, the function
  // calls itself once at most.
  if (x < 0.5) return Math.log(Math.PI / Math.abs(Math.sin(Math.PI * x))) - logGamma(1 - x)
  const base = x + 5.5 - (x + 0.5) * Math.log(x + 5.5)
  const serie = LANCZOS.reduce((somme, coefficient, j) => somme + coefficient / (x + j + 1), 1.000000000190015)
  return -base + Math.log((2.5066282746310007 * serie) / x)
}

/** P(a, x): the share of the gamma distribution of shape a below x. */
export function gammaRegularisee(a: number, x: number): number {
  if (x <= 0) return 0
  const facteur = Math.exp(-x + a * Math.log(x) - logGamma(a))
  // The series converges fast below a + 1, the fraction above it. The fraction yields the upper
  // share, hence the subtraction from 1.
  return x < a + 1 ? serieGamma(a, x) * facteur : 1 - facteur * fractionGamma(a, x)
}

function serieGamma(a: number, x: number): number {
  let terme = 1 / a
  let somme = terme
  for (let i = 1; i <= 1000 && Math.abs(terme) >= Math.abs(somme) * 1e-16; i++) {
    terme *= x / (a + i)
    somme += terme
  }
  return somme
}

/** Continued fraction of the upper part, by the modified Lentz method. */
function fractionGamma(a: number, x: number): number {
  // Keeps the divisors of the recurrence off zero.
  const loinDeZero = (v: number) => (Math.abs(v) < 1e-300 ? 1e-300 : v)
  let b = x + 1 - a
  let c = 1e300
  let d = 1 / b
  let h = d
  for (let i = 1; i < 1000; i++) {
    const an = -i * (i - a)
    b += 2
    d = 1 / loinDeZero(an * d + b)
    c = loinDeZero(b + an / c)
    h *= d * c
    if (Math.abs(d * c - 1) < 1e-16) break
  }
  return h
}

/** P(χ² ≤ x) with k degrees of freedom. */
export const repartitionKhi2 = (x: number, k: number): number => gammaRegularisee(k / 2, x / 2)

export function quantileKhi2(p: number, k: number): number {
  if (p <= 0) return 0
  if (p >= 1) return Number.POSITIVE_INFINITY
  let bas = 0
  let haut = Math.max(1, k)
  // Doubles the upper bound until it encloses the quantile: for p = 0.95 and k = 1 it goes 1, 2,
  // 4, and the bisection closes in on 3.84.
  while (repartitionKhi2(haut, k) < p) haut *= 2
  for (let i = 0; i < 200 && haut - bas >= 1e-15 * haut; i++) {
    const milieu = (bas + haut) / 2
    if (repartitionKhi2(milieu, k) < p) bas = milieu
    else haut = milieu
  }
  return (bas + haut) / 2
}

/** Least-squares line y = a + b·x. */
export function regressionLineaire(xs: readonly number[], ys: readonly number[]): { a: number; b: number } {
  const moyenne = (liste: readonly number[]) => liste.reduce((somme, v) => somme + v, 0) / xs.length
  const mx = moyenne(xs)
  const my = moyenne(ys)
  const croisee = xs.reduce((somme, x, i) => somme + (x - mx) * ((ys[i] ?? Number.NaN) - my), 0)
  const b = croisee / xs.reduce((somme, x) => somme + (x - mx) ** 2, 0)
  return { a: my - b * mx, b }
}

/** NaN entries do not count. */
export function mediane(liste: readonly number[]): number {
  const triees = liste.filter((x) => !Number.isNaN(x)).sort((a, b) => a - b)
  // With three values both indices are 1; with four they are 1 and 2. An empty list finds neither,
  // so the result is NaN.
  const [bas, haut] = [triees[Math.ceil(triees.length / 2) - 1], triees[Math.floor(triees.length / 2)]]
  return ((bas ?? Number.NaN) + (haut ?? Number.NaN)) / 2
}
