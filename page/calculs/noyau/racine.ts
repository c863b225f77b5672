interface Racine {
  racine: number
  /** Iterations used; -1 when the limit was reached. */
  iter: number
  fRacine: number
}

/** Root of f between a and b, by Brent's method as R's uniroot; throws when f does not change sign there. */
export function racineBrent(
  f: (x: number) => number,
  a: number,
  b: number,
  tol = Number.EPSILON ** 0.25,
  maxiter = 1000,
): Racine {
  let fa = f(a)
  let fb = f(b)
  if (!Number.isFinite(fa) || !Number.isFinite(fb) || fa * fb > 0)
    throw new Error('f() values at end points not of opposite sign')
  if (fa === 0) return { racine: a, iter: 0, fRacine: fa }
  if (fb === 0) return { racine: b, iter: 0, fRacine: fb }

  let c = a
  let fc = fa
  for (let iter = 0; iter <= maxiter; iter++) {
    const precedent = b - a
    if (Math.abs(fc) < Math.abs(fb)) {
      // b is always the best estimate
      a = b
      b = c
      c = a
      fa = fb
      fb = fc
      fc = fa
    }
    const tolerance = 2 * Number.EPSILON * Math.abs(b) + tol / 2
    const moitie = (c - b) / 2
    if (Math.abs(moitie) <= tolerance || fb === 0) return { racine: b, iter, fRacine: fb }

    let pas = moitie
    if (Math.abs(precedent) >= tolerance && Math.abs(fa) > Math.abs(fb)) {
      const { p, q } = interpoler(a, b, c, fa, fb, fc)
      if (p < 0.75 * (c - b) * q - Math.abs(tolerance * q) / 2 && p < Math.abs((precedent * q) / 2)) pas = p / q
    }
    if (Math.abs(pas) < tolerance) pas = pas > 0 ? tolerance : -tolerance

    a = b
    fa = fb
    b += pas
    fb = f(b)
    if ((fb > 0 && fc > 0) || (fb < 0 && fc < 0)) {
      c = a
      fc = fa
    }
  }
  return { racine: b, iter: -1, fRacine: fb }
}

/** The next step as p/q, p positive: a secant through two points, a parabola through three. */
function interpoler(a: number, b: number, c: number, fa: number, fb: number, fc: number): { p: number; q: number } {
  const cb = c - b
  let p: number
  let q: number
  if (a === c) {
    const t1 = fb / fa
    p = cb * t1
    q = 1 - t1
  } else {
    const t0 = fa / fc
    const t1 = fb / fc
    const t2 = fb / fa
    p = t2 * (cb * t0 * (t0 - t1) - (b - a) * (t1 - 1))
    q = (t0 - 1) * (t1 - 1) * (t2 - 1)
  }
  return p > 0 ? { p, q: -q } : { p: -p, q }
}
