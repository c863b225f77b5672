/** SVG elements as text. Every drawing of the simulator is made of these. */

/** Stroke of the outline. Styles and `geometrie` recognise outlines by exactly this value, fills by the next ones. */
export const TRAIT = '#1E293B'
export const FIN = '#64748B'
export const FOND = '#FFFFFF'
export const ACC = '#0F766E'

export interface Options {
  fill?: string
  stroke?: string
  /** Stroke width. */
  sw?: number
  dash?: string
  cls?: string
  /** Opacity, paths only. */
  op?: number
  /** Corner radius, rectangles only. */
  rx?: number
  /** Font size and weight. */
  fs?: number
  fw?: number
  anchor?: 'start' | 'middle' | 'end'
}

export type Point = [x: number, y: number]
export type Segment = [x1: number, y1: number, x2: number, y2: number]

type Valeur = string | number | null | undefined

/** Writes the attributes that have a value, in the order of the record. */
export function a(attributs: Record<string, Valeur>): string {
  let sortie = ''
  for (const nom in attributs) {
    const valeur = attributs[nom]
    if (valeur !== undefined && valeur !== null) sortie += ` ${nom}="${valeur}"`
  }
  return sortie
}

/** One decimal is enough on a screen; halves go up. */
export const f = (x: number): number => Math.floor(x * 10 + 0.5) / 10

/** Path data from a template: each number is rounded by `f`, inserted path data stays as it is. */
export function chemin(textes: TemplateStringsArray, ...valeurs: (number | string)[]): string {
  let d = textes[0] as string
  for (let i = 0; i < valeurs.length; i++) {
    const valeur = valeurs[i] as number | string
    d += (typeof valeur === 'number' ? f(valeur) : valeur) + (textes[i + 1] as string)
  }
  return d
}

// Empty, zero and absent options take the default, hence `||`.

export function path(d: string, o: Options = {}): string {
  return `<path${a({
    d,
    fill: o.fill || 'none',
    stroke: o.stroke || TRAIT,
    'stroke-width': o.sw || 1.6,
    'stroke-linejoin': 'round',
    'stroke-linecap': 'round',
    'stroke-dasharray': o.dash,
    class: o.cls,
    opacity: o.op,
  })}/>`
}

export function rect(x: number, y: number, w: number, h: number, o: Options = {}): string {
  return `<rect${a({
    x,
    y,
    width: Math.max(0, w),
    height: Math.max(0, h),
    rx: o.rx || 0,
    fill: o.fill || FOND,
    stroke: o.stroke || TRAIT,
    'stroke-width': o.sw || 1.6,
    class: o.cls,
    'stroke-dasharray': o.dash,
  })}/>`
}

export function cercle(cx: number, cy: number, r: number, o: Options = {}): string {
  return `<circle${a({
    cx,
    cy,
    r,
    fill: o.fill || FOND,
    stroke: o.stroke || TRAIT,
    'stroke-width': o.sw || 1.6,
    class: o.cls,
    'stroke-dasharray': o.dash,
  })}/>`
}

export function ligne(x1: number, y1: number, x2: number, y2: number, o: Options = {}): string {
  return `<line${a({
    x1,
    y1,
    x2,
    y2,
    stroke: o.stroke || TRAIT,
    'stroke-width': o.sw || 1.4,
    'stroke-linecap': 'round',
    'stroke-dasharray': o.dash,
    class: o.cls,
  })}/>`
}

/** Many strokes as one shape: a live schematic repaints every shape 60 times a second. */
export const traits = (segments: Segment[], o: Options = {}): string =>
  path(segments.map(([x1, y1, x2, y2]) => chemin`M${x1},${y1} L${x2},${y2}`).join(' '), { ...o, sw: o.sw || 1.4 })

/** The content may come from a file: it is escaped here, and only here. */
export function texte(x: number, y: number, contenu: string | number, o: Options = {}): string {
  const sur = String(contenu).replaceAll('&', '&amp;').replaceAll('<', '&lt;')
  return `<text${a({
    x,
    y,
    'font-size': o.fs || 10,
    'font-weight': o.fw || 700,
    fill: o.fill || TRAIT,
    'text-anchor': o.anchor || 'middle',
    'dominant-baseline': 'middle',
    'font-family': 'Inter, Segoe UI, sans-serif',
    class: o.cls,
  })}>${sur}</text>`
}

/** Invisible surface under an outline; the illustrated style fills it. */
export const fond = (d: string, classe = 'pid-fond'): string =>
  `<path${a({ class: classe, d, fill: 'none', stroke: 'none' })}/>`

export const groupe = (classe: string, contenu: string): string => `<g class="${classe}">${contenu}</g>`

export const translater = (dx: number, dy: number, contenu: string): string =>
  `<g transform="translate(${f(dx)},${f(dy)})">${contenu}</g>`

/** Moves to (x, y) and turns there, clockwise. */
export const incliner = (x: number, y: number, degres: number, contenu: string): string =>
  `<g transform="translate(${f(x)},${f(y)}) rotate(${f(degres)})">${contenu}</g>`

/** A part that the editor turns about (cx, cy) while the machine runs. What swings out of the machine is no rotor. */
export const groupeRotor = (cx: number, cy: number, contenu: string): string =>
  `<g class="pid-rotor" data-cx="${f(cx)}" data-cy="${f(cy)}">${contenu}</g>`

/** Turning impeller of radius r: three curved blades, or a cross. */
export function rotor(cx: number, cy: number, r: number, genre?: 'croix'): string {
  if (genre === 'croix')
    return groupeRotor(cx, cy, path(chemin`M${cx - r},${cy} L${cx + r},${cy} M${cx},${cy - r} L${cx},${cy + r}`))
  const centre = chemin`M${cx},${cy}`
  const pales = [
    chemin`${centre} q${0.6 * r},${-0.2 * r} ${r},${-0.8 * r}`,
    chemin`${centre} q${-0.2 * r},${0.6 * r} ${-0.8 * r},${r}`,
    chemin`${centre} q${-0.4 * r},${-0.4 * r} ${-0.2 * r},${-r}`,
  ]
  return groupeRotor(cx, cy, path(pales.join(' '), { sw: 1.4 }))
}

/** Upright vessel between two corners, with elliptic heads of height t, as path data. */
export function viroleVerticale(x1: number, y1: number, x2: number, y2: number, t: number): string {
  const tete = chemin`A${(x2 - x1) / 2},${t} 0 0 1`
  return chemin`M${x1},${y1 + t} ${tete} ${x2},${y1 + t} L${x2},${y2 - t} ${tete} ${x1},${y2 - t} Z`
}

/** Lying vessel between two corners, with elliptic ends of width t, as path data. */
export function viroleHorizontale(x1: number, y1: number, x2: number, y2: number, t: number): string {
  const bout = chemin`A${t},${(y2 - y1) / 2} 0 0 1`
  return chemin`M${x1 + t},${y1} L${x2 - t},${y1} ${bout} ${x2 - t},${y2} L${x1 + t},${y2} ${bout} ${x1 + t},${y1} Z`
}

/** Moves path data made of absolute M, L and A with one point each, and Z: all that an interior needs. */
export function decaler(d: string, dx: number, dy: number): string {
  return d.replace(/([A-Za-z])([^A-Za-z]*)/g, (commande, lettre: string, suite: string) => {
    if (lettre === 'Z' || lettre === 'z') return commande
    const n = (suite.match(/-?[\d.]+/g) ?? []).map(Number) as [number, number, number, number, number, number, number]
    if (lettre === 'M' || lettre === 'L') return chemin`${lettre}${n[0] + dx},${n[1] + dy} `
    if (lettre === 'A')
      return chemin`A${n[0]},${n[1]} ${String(n[2])} ${String(n[3])} ${String(n[4])} ${n[5] + dx},${n[6] + dy} `
    return ''
  })
}
