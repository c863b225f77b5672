/** Size distributions: curves as they are typed, and mass fractions by class of a √2 sieve series. */
import { tx } from '#commun/index.ts'
import {
  refuser,
  regressionLineaire,
  rogner,
  type Saisie,
  sommeCompensee,
  sommesCumulees,
  succes,
  trouverIntervalle,
} from '../noyau/index.ts'

/** Sizes from the largest down, with the cumulative % that passes each. */
export interface CourbeGranulo {
  taille: readonly number[]
  passant: readonly number[]
}

/** Reads "200 100 ; 150 85 ; 100 60": a size and its % passing, in pairs. */
export function lire_granulo(texte: Saisie | readonly Saisie[]) {
  const morceaux = (Array.isArray(texte) ? texte.map((piece) => piece ?? '').join(';') : String(texte ?? ''))
    .split(/[;\r\n]+/)
    .map(rogner)
    .filter(Boolean)
  if (morceaux.length < 2)
    return refuser(
      tx(
        'Renseignez au moins deux points de la courbe (taille et % passant).',
        'Enter at least two points of the curve (size and % passing).',
      ),
    )
  const points: { taille: number; passant: number }[] = []
  for (const morceau of morceaux) {
    const nombres = (morceau.match(/\d+([.,]\d+)?/g) ?? []).map((nombre) => Number(nombre.replace(',', '.')))
    const [taille, passant] = nombres
    if (taille === undefined || passant === undefined || nombres.length > 2 || !Number.isFinite(taille))
      return refuser(
        tx(
          'Point illisible : « %s ». Écrivez la taille puis le %% passant, par exemple « 100 72 ».',
          'Unreadable point: "%s". Write the size, then the %% passing, for example "100 72".',
        ),
        morceau,
      )
    points.push({ taille, passant })
  }
  points.sort((a, b) => b.taille - a.taille)

  const paires = points.slice(1).map((fin, i) => ({ fin, gros: points[i] ?? fin }))
  if (points.some(({ taille }) => taille <= 0))
    return refuser(tx('Une taille doit être positive.', 'A size must be positive.'))
  if (paires.some(({ fin, gros }) => fin.taille === gros.taille))
    return refuser(
      tx('Deux points de la courbe portent la même taille.', 'Two points of the curve have the same size.'),
    )
  if (points.some(({ passant }) => passant > 100))
    return refuser(tx('Un % passant doit se situer entre 0 et 100.', 'A % passing must lie between 0 and 100.'))
  if (paires.some(({ fin, gros }) => fin.passant > gros.passant + 1e-9))
    return refuser(
      tx('Le % passant doit diminuer quand la taille diminue.', 'The % passing must fall as the size falls.'),
    )
  return succes({ taille: points.map(({ taille }) => taille), passant: points.map(({ passant }) => passant) })
}

/** % passing at each of the sizes; beyond the typed points the curve goes on as a power of the size. */
export function passant_a({ taille, passant }: CourbeGranulo, tailles: readonly number[]): number[] {
  const s = taille.toReversed()
  const q = passant.toReversed()
  const [s0 = 0, s1 = 0] = s
  const [q0 = 0, q1 = 0] = q
  const sMax = s.at(-1) ?? 0
  const qMax = q.at(-1) ?? 0
  const pente = q0 > 0 && q1 > 0 ? Math.log(q1 / q0) / Math.log(s1 / s0) : 1
  return tailles.map((x) => {
    if (x >= sMax) return qMax >= 100 ? 100 : Math.min(100, qMax * Math.sqrt(x / sMax))
    if (x <= s0) return q0 <= 0 ? 0 : q0 * (x / s0) ** Math.max(pente, 0.5)
    const k = trouverIntervalle(x, s) - 1
    const [sa = 0, sb = 0] = s.slice(k, k + 2)
    const [qa = 0, qb = 0] = q.slice(k, k + 2)
    if (qa <= 0 || qb <= 0) return qa + ((qb - qa) * (x - sa)) / (sb - sa)
    return qa * (qb / qa) ** (Math.log(x / sa) / Math.log(sb / sa))
  })
}

/** Sieves from `haut` down to about `bas`, each √2 finer than the one before. */
export function serie_tamis(haut: number, bas: number): number[] {
  const n = Math.ceil(Math.log(haut / bas) / Math.log(Math.SQRT2)) + 1
  return Array.from({ length: Math.min(40, Math.max(6, n)) }, (_, k) => haut / Math.SQRT2 ** k)
}

/**
 * Mass fractions of the curve by class: the first holds what stays on the second sieve, the last ("pan") what passes
 * all of them, each other one what lies between its sieve and the next.
 */
export function retenus(courbe: CourbeGranulo, tamis: readonly number[]): number[] {
  const passant = passant_a(courbe, tamis)
  passant[0] = 100
  const classes = passant.map((p, k) => Math.max(0, p - (passant[k + 1] ?? 0)) / 100)
  return normaliser(classes)
}

export function normaliser(classes: readonly number[]): number[] {
  const total = sommeCompensee(classes)
  return classes.map((part) => part / total)
}

/** % passing the sieve at the top of each class. */
export function cumul_passant(classes: readonly number[]): number[] {
  const cumuls = sommesCumulees(normaliser(classes))
  return classes.map((_, k) => (k === 0 ? 100 : 100 * Math.max(0, 1 - (cumuls[k - 1] ?? 0))))
}

/** Size that p % of the mass passes. */
export function taille_pc(tamis: readonly number[], classes: readonly number[], p = 80): number {
  const r = cumul_passant(classes)
  const i = r.findIndex((passant) => passant < p)
  const point = (k: number) => ({ x: tamis[k] ?? Number.NaN, r: r[k] ?? Number.NaN })
  if (i < 0) return point(tamis.length - 1).x
  const fin = point(i)
  if (i === 0 || fin.r <= 0) return fin.x
  const gros = point(i - 1)
  return gros.x * (fin.x / gros.x) ** (Math.log(p / gros.r) / Math.log(fin.r / gros.r))
}

/** Sizes at 50, 80 and 98 % passing, Rosin-Rammler's n and x63, Schuhmann's slope; null with too few classes in range. */
export function stats_granulo(tamis: readonly number[], classes: readonly number[]) {
  const points = cumul_passant(classes).map((r, k) => ({ r, lnx: Math.log(tamis[k] ?? Number.NaN) }))
  const ajuster = (de: number, a: number, ordonnee: (r: number) => number) => {
    const gardes = points.filter(({ r }) => r > de && r < a)
    if (gardes.length < 2) return null
    return regressionLineaire(
      gardes.map(({ lnx }) => lnx),
      gardes.map(({ r }) => ordonnee(r)),
    )
  }
  const rr = ajuster(5, 95, (r) => Math.log(-Math.log(1 - r / 100)))
  const ggs = ajuster(1, 50, Math.log)
  return {
    P50: taille_pc(tamis, classes, 50),
    P80: taille_pc(tamis, classes, 80),
    P98: taille_pc(tamis, classes, 98),
    n_rr: rr?.b ?? null,
    x63: rr ? Math.exp(-rr.a / rr.b) : null,
    m_ggs: ggs?.b ?? null,
  }
}

/** The size that stands for each class: the geometric mean of its bounds, half of the last sieve for the pan. */
export const taille_moy = (tamis: readonly number[]): number[] =>
  tamis.map((x, k) => (k === tamis.length - 1 ? x / 2 : x * 2 ** -0.25))

/** % of the classes that passes the size x. */
export function passant_tranches(tamis: readonly number[], classes: readonly number[], x: number): number {
  const passant = cumul_passant(classes)
  const dernier = tamis.at(-1) ?? Number.NaN
  if (x >= (tamis[0] ?? Number.NaN)) return 100
  if (x <= dernier) return ((passant.at(-1) ?? 0) * x) / dernier
  return passant_a({ taille: tamis, passant }, [x])[0] ?? Number.NaN
}
