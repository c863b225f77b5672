/** Number texts as R and C write them, with a decimal point whatever the language. */

/** Decimal exponent of x: 3 for 1234. */
const exposantDe = (x: number): number => (x === 0 ? 0 : Number(x.toExponential().split('e')[1]))

/** The fewest significant digits, at most n, that show the same value as n of them. */
function chiffresUtiles(x: number, n: number): number {
  const valeur = Number(x.toPrecision(n))
  let k = 1
  while (k < n && Number(x.toPrecision(k)) !== valeur) k++
  return k
}

/** `toFixed` turns to powers of ten from 1e21 on. */
const fixer = (x: number, d: number): string =>
  Math.abs(x) < 1e21 ? x.toFixed(d) : `${BigInt(x)}${d > 0 ? `.${'0'.repeat(d)}` : ''}`

/** "1.5e+3" as "1.5e+03"; `abreger` also drops the zeros that end the mantissa. */
function scientifique(x: number, decimales: number, abreger: boolean): string {
  const [mantisse = '', exposant = ''] = x.toExponential(Math.min(100, decimales)).split('e')
  const courte = abreger && mantisse.includes('.') ? mantisse.replace(/\.?0+$/, '') : mantisse
  return `${courte}e${exposant[0]}${exposant.slice(1).padStart(2, '0')}`
}

const infini = (x: number): string => (x > 0 ? 'Inf' : '-Inf')

/** x with n significant digits, fixed or scientific, whichever is shorter. */
export function formatR(x: number, n: number): string {
  if (Number.isNaN(x)) return 'NaN'
  if (!Number.isFinite(x)) return infini(x)
  if (x === 0) return '0'
  const arrondi = Number(x.toPrecision(n))
  const k = chiffresUtiles(x, n)
  const e = exposantDe(arrondi)
  const fixe = fixer(Math.abs(e) >= 15 ? arrondi : x, Math.min(100, Math.max(0, k - 1 - e)))
  const puissance = scientifique(arrondi, k - 1, true)
  return fixe.length <= puissance.length ? fixe : puissance
}

export const formatR7 = (x: number): string => formatR(x, 7)
export const formatR15 = (x: number): string => formatR(x, 15)

/** x with exactly d decimals, as C's printf: a value halfway between two texts goes to the even digit. */
export function texteFixeR(x: number | null | undefined, d: number): string {
  if (x === null || x === undefined || Number.isNaN(x)) return 'NA'
  if (!Number.isFinite(x)) return infini(x)
  const absolu = Math.abs(x)
  const exact = fixer(absolu, Math.min(100, d + 60))
  const coupe = exact.indexOf('.') + 1 + d
  const milieu = /^50*$/.test(exact.slice(coupe))
  const tronque = exact.slice(0, d === 0 ? coupe - 1 : coupe)
  const texte = milieu && '02468'.includes(tronque.at(-1) ?? '') ? tronque : fixer(absolu, d)
  return x < 0 || Object.is(x, -0) ? `-${texte}` : texte
}

/** As `texteFixeR`, but without a sign where the value itself is -0 or halfway between -1 and 0. */
export function fixePair(x: number, d: number): string {
  return Object.is(x, -0) || (x === -0.5 && d === 0) ? texteFixeR(-x, d) : texteFixeR(x, d)
}

/** The numbers of a list in one common format, as R prints a vector with 7 significant digits. */
export function formatVecteurR(valeurs: readonly number[]): string[] {
  const utiles = valeurs
    .filter((x) => Number.isFinite(x) && x !== 0)
    .map((x) => ({ chiffres: chiffresUtiles(x, 7), exposant: exposantDe(Number(x.toPrecision(7))) }))
  const chiffres = Math.max(1, ...utiles.map((u) => u.chiffres))
  const decimales = Math.max(0, ...utiles.map((u) => u.chiffres - 1 - u.exposant))
  const entiers = Math.max(1, ...utiles.map((u) => u.exposant + 1))
  const largeurFixe = entiers + (decimales > 0 ? decimales + 1 : 0)
  const grand = utiles.some(({ exposant }) => Math.abs(exposant) >= 100)
  const largeurPuissance = (chiffres > 1 ? chiffres + 1 : 1) + (grand ? 5 : 4)
  const enPuissance = utiles.length > 0 && largeurFixe > largeurPuissance
  return valeurs.map((x) =>
    enPuissance && Number.isFinite(x) ? scientifique(x, chiffres - 1, false) : texteFixeR(x, decimales),
  )
}

const CONVERSION = /%(?:%|([-+ 0#]*)(\d+)?(?:\.(\d*))?([sdifeEgG]))/g

/** printf with R's rules: a missing value reads "NA", a number under "%s" has up to 15 significant digits. */
export function sprintfR(format: string, ...valeurs: unknown[]): string {
  let suivante = 0
  return format.replace(CONVERSION, (tout, drapeaux = '', largeur = '0', precision, lettre) => {
    if (tout === '%%') return '%'
    const valeur = valeurs[suivante++]
    const nombre = lettre !== 's' && Number.isFinite(valeur)
    let texte = lettre === 's' ? enTexte(valeur) : nombre ? convertir(valeur as number, lettre, precision) : 'NA'
    if (nombre && drapeaux.includes('+') && (valeur as number) >= 0) texte = `+${texte}`
    if (drapeaux.includes('-')) return texte.padEnd(largeur)
    if (!nombre || !drapeaux.includes('0')) return texte.padStart(largeur)
    const signe = /^[+-]?/.exec(texte)?.[0] ?? ''
    return signe + texte.slice(signe.length).padStart(largeur - signe.length, '0')
  })
}

function enTexte(valeur: unknown): string {
  if (valeur === null || valeur === undefined) return 'NA'
  return typeof valeur === 'number' ? formatR15(valeur) : String(valeur)
}

function convertir(x: number, lettre: string, precisionLue: string | undefined): string {
  const precision = precisionLue === undefined ? 6 : Number(precisionLue)
  if (lettre === 'd' || lettre === 'i') return String(BigInt(Math.trunc(x)))
  if (lettre === 'f') return fixePair(x, precision)
  if (lettre === 'e') return scientifique(x, precision, false)
  if (lettre === 'E') return scientifique(x, precision, false).toUpperCase()
  const chiffres = Math.min(100, Math.max(1, precision))
  const arrondi = Number(x.toPrecision(chiffres))
  const exposant = exposantDe(arrondi)
  if (exposant >= -4 && exposant < chiffres) return String(arrondi)
  const texte = scientifique(x, chiffres - 1, true)
  return lettre === 'G' ? texte.toUpperCase() : texte
}
