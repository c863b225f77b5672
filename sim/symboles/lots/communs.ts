/** Parts that several packs draw. */
import {
  a,
  cercle,
  chemin,
  FIN,
  FOND,
  type Options,
  type Point,
  path,
  rect,
  TR,
  texte,
  traits,
  viroleHorizontale,
  viroleVerticale,
} from '../outils.ts'

/** Positions from debut, one every pas, up to fin. */
export function tousLes(pas: number, debut: number, fin: number): number[] {
  const positions: number[] = []
  for (let x = debut; x <= fin; x += pas) positions.push(x)
  return positions
}

/** Wheel of a vehicle. */
export const dessinRoue = (cx: number, cy: number, r: number): string =>
  cercle(cx, cy, r, { sw: 1.4 }) + cercle(cx, cy, 0.35 * r, { fill: FIN, stroke: FIN, sw: 0.8 })

/** Motor of side s, centred. */
export const dessinMoteur = (x: number, y: number, s: number): string =>
  rect(x - s / 2, y - s / 2, s, s, { rx: 2 }) + texte(x, y, 'M', { fs: 0.6 * s })

const FEU = { stroke: '#F97316', fill: '#FED7AA', sw: 1.2 }

/** Upright flame on its base point. */
export const dessinFlammeVerticale = (x: number, y: number, s: number): string =>
  path(chemin`M${x},${y} q${-0.6 * s},${-0.4 * s} 0,${-s} q${0.6 * s},${0.6 * s} 0,${s} Z`, FEU)

/** Flame of a burner, to the right. */
export const flammeHorizontale = (x: number, y: number, l: number): string =>
  path(
    chemin`M${x},${y - 0.14 * l} Q${x + 0.6 * l},${y - 0.3 * l} ${x + l},${y} Q${x + 0.6 * l},${y + 0.3 * l} ${x},${y + 0.14 * l} Z`,
    FEU,
  )

/** Battery cells of height s: a thin plate each, and a thick one on its right. */
export const dessinBatterie = (cellules: Point[], s: number, ecart: number): string =>
  traits(
    cellules.map(([x, y]) => [x, y - s / 2, x, y + s / 2]),
    { sw: 1.2 },
  ) +
  traits(
    cellules.map(([x, y]) => [x + ecart, y - s / 4, x + ecart, y + s / 4]),
    { sw: 2.6 },
  )

/** Plates of a capacitor on a vertical lead. */
export const dessinCondensateur = (x: number, y: number, l: number, ecart: number): string =>
  traits(
    [
      [x - l / 2, y - ecart, x + l / 2, y - ecart],
      [x - l / 2, y + ecart, x + l / 2, y + ecart],
    ],
    { sw: 2.2 },
  )

/** Lying vessel with elliptic ends, as path data. */
export const cheminCapsuleHorizontale = (x1: number, y1: number, x2: number, y2: number): string =>
  viroleHorizontale(x1, y1, x2, y2, Math.min(0.14 * (x2 - x1), 0.5 * (y2 - y1)))

/** Upright vessel with elliptic heads, as path data. */
export const cheminCapsuleVerticale = (x1: number, y1: number, x2: number, y2: number): string =>
  viroleVerticale(x1, y1, x2, y2, Math.min(0.14 * (y2 - y1), 0.5 * (x2 - x1)))

/** White hopper whose outlet is 2k of its width. */
export function dessinTremie(x1: number, x2: number, haut: number, bas: number, k = 0.22): string {
  const c = (x1 + x2) / 2
  const s = k * (x2 - x1)
  return path(chemin`M${x1},${haut} L${x2},${haut} L${c + s},${bas} L${c - s},${bas} Z`, { fill: FOND })
}

/** Column with flat heads, as path data. */
export const cheminColonne = (x: number, y: number, l: number, h: number): string =>
  viroleVerticale(x, y, x + l, y + h, Math.min(0.3 * l, 0.08 * h))

/** Discs seen at an angle. */
export const ellipse = (cx: number, cy: number, rx: number, ry: number, sw: number): string =>
  `<ellipse${a({ cx, cy, rx, ry, fill: FOND, stroke: TR, 'stroke-width': sw })}/>`

/** Many full dots of radius r as one shape: a live schematic repaints every shape 60 times a second. */
export const grains = (points: Point[], r: number, couleur = FIN): string =>
  path(points.map(([x, y]) => chemin`M${x},${y} h0`).join(' '), { stroke: couleur, sw: 2 * r })

/** Many open circles of radius r as one shape: bubbles, balls, holes. */
export const bulles = (points: Point[], r: number, o: { stroke?: string; sw?: number } = {}): string =>
  path(
    points.map(([x, y]) => chemin`M${x - r},${y} a${r},${r} 0 1 0 ${2 * r},0 a${r},${r} 0 1 0 ${-2 * r},0`).join(' '),
    {
      stroke: o.stroke ?? FIN,
      sw: o.sw ?? 0.8,
    },
  )

/** Many equal boxes with corners of radius r as one shape. */
export function boites(points: Point[], l: number, h: number, r: number, o: Options = {}): string {
  const q = Math.min(r, l / 2, h / 2)
  const coin = chemin`a${q},${q} 0 0 1`
  const tour = chemin`l${l - 2 * q},0 ${coin} ${q},${q} l0,${h - 2 * q} ${coin} ${-q},${q} l${2 * q - l},0 ${coin} ${-q},${-q} l0,${2 * q - h} ${coin} ${q},${-q} Z`
  return path(points.map(([x, y]) => chemin`M${x + q},${y} ${tour}`).join(' '), { fill: FOND, ...o })
}
