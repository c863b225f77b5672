/** Charts as SVG text: drawn 780 units wide, every text French and translated into the language of the calculation. */
import { arrondiPair, formatR15, nombreTexte, puissanceDix, suitePas, texteFixeR, traduire } from '../noyau/index.ts'

export const LARGEUR = 780

export const couleursGraphes = {
  sarcelle: '#0D9488',
  rouge: '#EF4444',
  ambre: '#F59E0B',
  ciel: '#0EA5E9',
  axe: '#94A3B8',
  encre: '#0F172A',
  grille: '#F1F5F9',
  trait: '#334155',
  texte: '#64748B',
} as const

export const policeGraphes = 'Inter, Segoe UI, sans-serif'

type Nombre = number | string | null | undefined

/** A value in an attribute. */
export function nombreSvg(v: Nombre): string {
  if (v === null || v === undefined) return 'NA'
  return typeof v === 'number' ? formatR15(v) : v
}

/** A coordinate in a path. */
export const fmtUneDecimale = (x: number): string => texteFixeR(x, 1)

export const pointSvg = (x: number, y: number): string => `${fmtUneDecimale(x)},${fmtUneDecimale(y)}`

export const echapperXml = (texte: string): string =>
  texte.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;')

export const attributTirets = (tirets?: string | null): string => (tirets ? ` stroke-dasharray="${tirets}"` : '')

/** An element with its attributes; numbers go through `nombreSvg`. */
const balise = (nom: string, attributs: Record<string, Nombre>, tirets?: string | null): string => {
  const liste = Object.entries(attributs).map(([cle, valeur]) => ` ${cle}="${nombreSvg(valeur)}"`)
  return `<${nom}${liste.join('')}${attributTirets(tirets)}/>`
}

export const svgRect = (
  x: number,
  y: number,
  width: number,
  height: number,
  rx = 3,
  fill = 'none',
  stroke: string = couleursGraphes.trait,
  epaisseur = 1.6,
  opacite = 1,
  tirets?: string | null,
): string =>
  balise('rect', { x, y, width, height, rx, fill, 'fill-opacity': opacite, stroke, 'stroke-width': epaisseur }, tirets)

export const svgCercle = (
  cx: number,
  cy: number,
  r: number,
  fill = 'none',
  stroke: string = couleursGraphes.trait,
  epaisseur = 1.6,
  opacite = 1,
): string => balise('circle', { cx, cy, r, fill, 'fill-opacity': opacite, stroke, 'stroke-width': epaisseur })

export const svgLigne = (
  x1: number,
  y1: number,
  x2: number,
  y2: number,
  stroke: string = couleursGraphes.trait,
  epaisseur = 1.4,
  tirets?: string | null,
): string => balise('line', { x1, y1, x2, y2, stroke, 'stroke-width': epaisseur, 'stroke-linecap': 'round' }, tirets)

/** `points` as `pointSvg` writes them, with blanks between. */
export const svgPolygone = (
  points: string,
  fill = 'none',
  stroke: string = couleursGraphes.trait,
  epaisseur = 1.6,
  opacite = 1,
): string =>
  balise('polygon', {
    points,
    fill,
    'fill-opacity': opacite,
    stroke,
    'stroke-width': epaisseur,
    'stroke-linejoin': 'round',
  })

export const svgChemin = (
  d: string,
  stroke: string = couleursGraphes.trait,
  epaisseur = 1.6,
  tirets?: string | null,
  fill = 'none',
  opacite = 1,
): string =>
  balise(
    'path',
    {
      d,
      fill,
      'fill-opacity': opacite,
      stroke,
      'stroke-width': epaisseur,
      'stroke-linecap': 'round',
      'stroke-linejoin': 'round',
    },
    tirets,
  )

export const svgTexte = (
  x: number,
  y: number,
  texte: string,
  taille = 7.5,
  fill: string = couleursGraphes.texte,
  ancre: 'start' | 'middle' | 'end' = 'middle',
  gras = false,
): string =>
  `<text x="${nombreSvg(x)}" y="${nombreSvg(y)}" font-size="${nombreSvg(taille)}" fill="${fill}"` +
  ` text-anchor="${ancre}" font-family="${echapperXml(policeGraphes)}"${gras ? ' font-weight="700"' : ''}>` +
  `${echapperXml(traduire(texte))}</text>`

/** A path through the points whose two coordinates are finite; empty with fewer than two of them. */
export function cheminPoints(xs: readonly number[], ys: readonly number[]): string {
  const points = xs.flatMap((x, i) => {
    const y = ys[i] ?? Number.NaN
    return Number.isFinite(x) && Number.isFinite(y) ? [pointSvg(x, y)] : []
  })
  return points.length < 2 ? '' : `M${points.join(' L')}`
}

/** The whole document. `largeur` is the size it is shown at; coordinates stay those of 780 units. */
export function cadreSvg(contenu: string, hauteur: number, titre?: string | null, largeur = LARGEUR): string {
  const [l, h] = [arrondiPair(largeur), arrondiPair((hauteur * largeur) / LARGEUR)]
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${nombreSvg(l)}" height="${nombreSvg(h)}"` +
    ` viewBox="0 0 ${LARGEUR} ${nombreSvg(arrondiPair(hauteur))}" role="img">` +
    svgRect(0, 0, LARGEUR, hauteur, 0, '#FFFFFF', 'none', 0) +
    (titre ? svgTexte(14, 21, titre, 12.5, couleursGraphes.encre, 'start', true) : '') +
    `${contenu}</svg>`
  )
}

/** A round step that cuts the range into five to ten parts. */
export function pasGraduation(etendue: number): number {
  const part = etendue / 5
  const p = puissanceDix(Math.floor(Math.log10(part)))
  return p * ([1, 2, 5].find((facteur) => part / p <= facteur) ?? 10)
}

/** The step itself, or a round one where it would draw more than 40 lines: a typed value may be any number. */
export const pasAxe = (etendue: number, pas: number): number =>
  Math.abs(etendue) <= 40 * pas ? pas : pasGraduation(Math.abs(etendue))

interface OptionsRepere {
  /** Left, right, top and bottom of the plot. */
  g?: number
  d?: number
  h?: number
  b?: number
  fmt_x?: (x: number) => string
  fmt_y?: (y: number) => string
}

export interface Repere {
  X(x: number): number
  Y(y: number): number
  /** A path through points of the two scales. */
  chemin(points: readonly (readonly [x: number, y: number])[]): string
  /** Grid, axes, tick labels and titles. */
  cadre: string
  g: number
  d: number
  h: number
  b: number
}

const uneDecimale = (x: number): string => nombreTexte(x, 1)

/** The axes of a plot and its two scales. */
export function repereGraphe(
  x0: number,
  x1: number,
  y0: number,
  y1: number,
  titreX: string,
  titreY: string,
  pasX: number,
  pasY: number,
  { g = 70, d = 750, h = 52, b = 360, fmt_x = uneDecimale, fmt_y = uneDecimale }: OptionsRepere = {},
): Repere {
  const X = (x: number) => g + ((x - x0) / (x1 - x0)) * (d - g)
  const Y = (y: number) => b - ((y - y0) / (y1 - y0)) * (b - h)
  const xs = suitePas(x0, x1, pasAxe(x1 - x0, pasX))
  const ys = suitePas(y0, y1, pasAxe(y1 - y0, pasY))
  const { grille, axe } = couleursGraphes
  const cadre = [
    ...ys.map((y) => svgLigne(g, Y(y), d, Y(y), grille, 1)),
    ...xs.map((x) => svgLigne(X(x), h, X(x), b, grille, 1)),
    svgLigne(g, b, d, b, axe, 1.2),
    svgLigne(g, h, g, b, axe, 1.2),
    ...xs.map((x) => svgTexte(X(x), b + 14, fmt_x(x), 9, axe)),
    ...ys.map((y) => svgTexte(g - 6, Y(y) + 3, fmt_y(y), 9, axe, 'end')),
    svgTexte((g + d) / 2, b + 30, titreX, 10, '#475569'),
    svgTexte(14, h - 8, titreY, 10, '#475569', 'start'),
  ]
  const chemin: Repere['chemin'] = (points) =>
    cheminPoints(
      points.map(([x]) => X(x)),
      points.map(([, y]) => Y(y)),
    )
  return { X, Y, chemin, cadre: cadre.join(''), g, d, h, b }
}
