/** Missing (NA): nothing, or NaN. An infinity is a value. */
export const estManquant = (v: unknown): v is null | undefined => v === null || v === undefined || Number.isNaN(v)

/**
 * Converts nothing: the text "12" gives null, as do NaN and the infinities.
 */
export const finiOuNul = (x: unknown): number | null => (Number.isFinite(x) ? (x as number) : null)

/**
 * The test for missing values comes before Number(), which would turn null into 0. The result is
 * not tested: 1 / 0 stays Infinity.
 */
const operer =
  (calcul: (a: number, b: number) => number) =>
  (a: unknown, b: unknown): number | null =>
    estManquant(a) || estManquant(b) ? null : calcul(Number(a), Number(b))

/** Arithmetic on values that may be missing: so is then the result. */
export const arithmetiqueNA = {
  add: operer((a, b) => a + b),
  sub: operer((a, b) => a - b),
  mul: operer((a, b) => a * b),
  div: operer((a, b) => a / b),
  neg: (x: unknown): number | null => (estManquant(x) ? null : -Number(x)),
  estNA: estManquant,
  // NaN counts as one value here, although it is missing elsewhere.
  longueur: (x: unknown): number => (x === null || x === undefined ? 0 : Array.isArray(x) ? x.length : 1),
  // One missing term makes the total null, and it stays null; an empty list gives 0.
  somme: (x: unknown): number | null =>
    (Array.isArray(x) ? x : [x]).reduce<number | null>((total, terme) => arithmetiqueNA.add(total, terme), 0),
  nombre(x: unknown): number | null {
    if (estManquant(x)) return null
    if (typeof x === 'number') return x
    const texte = String(x).trim()
    // Number('') would be 0, so a blank text is made NaN first.
    const valeur = texte === '' ? Number.NaN : Number(texte)
    return Number.isNaN(valeur) ? null : valeur
  },
}
