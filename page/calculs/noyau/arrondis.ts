/** 10^n exactly: `10 ** -4` misses 0.0001 by one last digit. */
export const puissanceDix = (n: number): number => Number(`1e${n}`)

/** 10^e for any e, exact where e is a whole number. */
export const puissanceDixEntiere = (e: number): number =>
  Number.isInteger(e) && Math.abs(e) < 300 ? puissanceDix(e) : 10 ** e

/** Half goes to the even neighbour, as in R: 2.5 gives 2, 3.5 gives 4. */
function entierPair(x: number): number {
  const bas = Math.floor(x)
  const reste = x - bas
  if (reste !== 0.5) return reste > 0.5 ? bas + 1 : bas
  return bas % 2 === 0 ? bas : bas + 1
}

/** Whole units needed for x > 0, whole units that fit into x: 3.0000000000000004 is 3 in both. */
export const entierAuDessus = (x: number): number => Math.max(1, Math.ceil(x - 1e-9))
export const entierAuDessous = (x: number): number => Math.floor(x + 1e-9)

/** x at n significant digits, as R's signif. */
export function arrondiSignificatif(x: number, n: number): number {
  if (!Number.isFinite(x) || x === 0) return x
  const chiffres = Math.min(22, Math.max(1, n))
  const decimales = chiffres - 1 - Math.floor(Math.log10(Math.abs(x)))
  if (decimales > 308) return Number(x.toPrecision(chiffres))
  const p = puissanceDix(Math.abs(decimales))
  return Math.sign(x) * (decimales > 0 ? entierPair(Math.abs(x) * p) / p : entierPair(Math.abs(x) / p) * p)
}

/** x at d decimals, as R's round: of the two neighbours the nearer one, as floating point sees it. */
export function arrondiPair(x: number, d = 0): number {
  if (!Number.isFinite(x)) return x
  if (d === 0) return entierPair(x)
  if (x < 0) return -arrondiPair(-x, d)
  const p = puissanceDix(d)
  const r = x * p
  if (r >= 2 ** 53) return x // it has no such decimals
  const [bas, haut] = [Math.floor(r) / p, Math.ceil(r) / p]
  const ecart = haut - x - (x - bas)
  return ecart < 0 || (ecart === 0 && Math.floor(r) % 2 !== 0) ? haut : bas
}
