/** Uniform numbers in [0, 1). */
export type Generateur = () => number

/** Mulberry32: the same seed gives the same run. Seed 0 counts as 1. */
export function aleaGraine(graine: number): Generateur {
  let s = graine >>> 0 || 1
  return () => {
    s = (s + 0x6d2b79f5) >>> 0
    let z = Math.imul(s ^ (s >>> 15), s | 1)
    z = (z ^ (z + Math.imul(z ^ (z >>> 7), z | 61))) >>> 0
    return ((z ^ (z >>> 14)) >>> 0) / 4294967296
  }
}

/** A standard normal number; it always takes two draws, so that the sequence of all others stays the same. */
export function tirageNormal(rand: Generateur): number {
  const u1 = 1 - rand()
  const u2 = rand()
  return Math.sqrt(-2 * Math.log(u1)) * Math.cos(2 * Math.PI * u2)
}
