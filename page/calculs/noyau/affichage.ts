/** Numbers as people read them: "1 234,5" in French, "1,234.5" in English. */
import type { Langue } from '#commun/index.ts'
import { arrondiPair, arrondiSignificatif, puissanceDix } from './arrondis.ts'
import { formatR7, texteFixeR } from './formats.ts'
import { langueCalcul } from './langue.ts'
import { estManquant } from './manquants.ts'

/** What stands between groups of three digits, and before the decimals. */
export const MARQUES_NOMBRE: Record<Langue, readonly [groupes: string, virgule: string]> = {
  fr: [' ', ','],
  en: [',', '.'],
}

/** x at n significant digits; from a million on and below a thousandth as a power of ten. */
function ecrireNombre(x: number | null | undefined, n: number, langue: Langue, manquant: string): string {
  if (x === null || x === undefined || !Number.isFinite(x)) return manquant
  if (x === 0) return '0'
  const [groupes, virgule] = MARQUES_NOMBRE[langue]
  if (Math.abs(x) < 1e6 && Math.abs(x) >= 0.001)
    return grouperChiffres(String(arrondiSignificatif(x, n)), groupes, virgule)
  const k = Math.floor(Math.log10(Math.abs(x)))
  const mantisse = formatR7(arrondiSignificatif(x / puissanceDix(k), n))
  return `${mantisse.replace('.', virgule)} × 10${exposantUnicode(k)}`
}

/** For result cards and tables. */
export const fmtGraphe = (x: number | null | undefined, langue: Langue, n = 4): string =>
  ecrireNombre(x, n, langue, langue === 'fr' ? 'n.d.' : 'n/a')

/** For charts and messages, in the language of the calculation. */
export const fmtGrapheCalcul = (x: number | null | undefined, n = 4): string => ecrireNombre(x, n, langueCalcul(), '—')

/** The calculators' own name for it. */
export const fmt_nombre = fmtGrapheCalcul

/** x with d decimals, its digits in groups, in the language of the calculation. */
export function nombreTexte(x: number | null | undefined, d = 0): string {
  if (x === null || x === undefined || !Number.isFinite(x)) return '—'
  return grouperChiffres(texteFixeR(arrondiPair(x, d), d), ...MARQUES_NOMBRE[langueCalcul()])
}

/** The charts' own name for it. */
export const nombreGraphe = nombreTexte

/** x as one types it into a field: "1234,5" in French. Empty for no number. */
export const nombreSaisi = (x: number | null | undefined, langue: Langue): string =>
  estManquant(x) ? '' : String(x).replace('.', MARQUES_NOMBRE[langue][1])

/** "-1234567.5" as "-1 234 567,5". */
export function grouperChiffres(texte: string, separateur: string, virgule: string): string {
  const [entier = '', decimales] = texte.split('.')
  const groupes = entier.replace(/\B(?=(\d{3})+$)/g, () => separateur)
  return decimales === undefined ? groupes : groupes + virgule + decimales
}

/** −4 as "⁻⁴". */
export const exposantUnicode = (n: number): string =>
  String(n).replace(/[-\d]/g, (c) => '⁻⁰¹²³⁴⁵⁶⁷⁸⁹'['-0123456789'.indexOf(c)] ?? c)
