/** Base drawings: separation and columns. */
import {
  cercle,
  chemin,
  FIN,
  FOND,
  groupe,
  ligne,
  path,
  rect,
  rotor,
  type Segment,
  texte,
  traits,
  viroleVerticale,
} from '../svg.ts'

/** Filter press. */
export function filtrePresse(w: number, h: number): string {
  // One gap per 8 units of width, never fewer than 4. Lines go only between gaps, so the frame
  // sides are not drawn twice: w = 80 gives 10 gaps and 9 lines, from x = 8 to x = 72.
  const r = Math.max(4, Math.round(w / 8))
  const plateaux = Array.from({ length: r - 1 }, (_, i) => (w * (i + 1)) / r)
  return [
    rect(0, 0.15 * h, w, 0.6 * h),
    traits(
      plateaux.map((x) => [x, 0.15 * h, x, 0.75 * h]),
      { sw: 1 },
    ),
    ligne(0.1 * w, 0.75 * h, 0.1 * w, h),
    ligne(0.9 * w, 0.75 * h, 0.9 * w, h),
  ].join('')
}

export function centrifugeuse(w: number, h: number): string {
  const x = w / 2
  const y = h / 2
  // The smaller side sets the radius, so the bowl stays round and inside the box: 80 × 100 gives
  // 36.
  const n = 0.45 * Math.min(w, h)
  return [
    cercle(x, y, n, { sw: 1.8 }),
    path(chemin`M${x - 0.6 * n},${y - 0.45 * n} L${x},${y + 0.6 * n} L${x + 0.6 * n},${y - 0.45 * n}`, { sw: 1.4 }),
    ligne(x, y - n, x, y + 0.6 * n, { sw: 1 }),
    rotor(x, y, 0.35 * n, 'croix'),
  ].join('')
}

/**
 * Left open on purpose of the shape: without a closing Z the top edge gets no stroke, while SVG
 * still fills the area.
 */
export const cheminDecanteur = (w: number, h: number): string =>
  chemin`M0,0 L0,${0.65 * h} L${0.46 * w},${h} L${0.54 * w},${h} L${w},${0.65 * h} L${w},0`

/** Settler. Its rake turns about the shaft, seen from the side: it stays out of the rotors. */
export function decanteur(w: number, h: number): string {
  // Height of the cone, since the walls of `cheminDecanteur` end at 0.65 h. Change the two
  // together.
  const n = 0.35 * h
  // The rake sits 15 % of the way down the cone. There the wall is at about 0.07 w, so a rake
  // starting at 0.12 w clears it.
  const racle = h - 0.85 * n
  return [
    path(cheminDecanteur(w, h), { fill: FOND, sw: 1.8 }),
    ligne(w / 2, -4, w / 2, h - 0.6 * n, { sw: 1.2 }),
    groupe('pid-rotor-lin', ligne(0.12 * w, racle, 0.88 * w, racle, { sw: 1.6 })),
    ligne(0.02 * w, 0.1 * h, 0.98 * w, 0.1 * h, { stroke: FIN, sw: 0.8, dash: '6 3' }),
  ].join('')
}

/**
 * Shared by the outline and the tray spacing, which keeps the trays between the two heads.
 */
const teteColonne = (w: number, h: number): number => Math.min(0.5 * w, 0.06 * h)

export const cheminColonne = (w: number, h: number): string => viroleVerticale(0, 0, w, h, teteColonne(w, h))

/** Tray column: the trays leave a passage right and left in turn. */
export function colonne(w: number, h: number): string {
  const n = teteColonne(w, h)
  // At least 3 gaps, hence 2 trays. A height of 140 gives 10 gaps and 9 trays.
  const a = Math.max(3, Math.round(h / 14))
  const plateaux = Array.from({ length: a - 1 }, (_, i): Segment => {
    const y = n + ((h - 2 * n) * (i + 1)) / a
    // Even trays start at the left wall and odd ones at the right, each leaving 30 % of the width
    // open.
    return i % 2 ? [0.3 * w, y, w, y] : [0, y, 0.7 * w, y]
  })
  return path(cheminColonne(w, h), { fill: FOND, sw: 1.8 }) + traits(plateaux, { sw: 1 })
}

export const cheminReacteurLit = (w: number, h: number): string =>
  viroleVerticale(0, 0, w, h, Math.min(0.4 * w, 0.08 * h))

/** Fixed-bed reactor. */
export function reacteurLit(w: number, h: number): string {
  const hachures: Segment[] = []
  // Starts below the upper bed line at 0.25 h. With h = 100 the strokes start at 28, 34 and so on
  // to 70, and the last ends at 74, above the lower line at 75.
  for (let y = 0.28 * h; y < 0.73 * h; y += 6) hachures.push([0.1 * w, y, 0.9 * w, y + 4])
  return [
    path(cheminReacteurLit(w, h), { fill: FOND, sw: 1.8 }),
    ligne(0, 0.25 * h, w, 0.25 * h, { sw: 1 }),
    ligne(0, 0.75 * h, w, 0.75 * h, { sw: 1 }),
    traits(hachures, { stroke: FIN, sw: 0.6 }),
  ].join('')
}

export function membrane(w: number, h: number): string {
  return [
    rect(0, 0.06 * h, w, 0.88 * h),
    ligne(0, 0.94 * h, w, 0.06 * h, { dash: '5 3' }),
    texte(0.75 * w, 0.74 * h, 'P', { fs: 8, fill: FIN }),
    texte(0.25 * w, 0.26 * h, 'R', { fs: 8, fill: FIN }),
  ].join('')
}

export function cyclone(w: number, h: number): string {
  // The body starts at a tenth of the height, so the central tube, which starts at y = 1, shows
  // above it. The filled body is painted first, or it would cover the tube.
  const n = 0.1 * h
  const corps = chemin`M${0.1 * w},${n} L${0.9 * w},${n} L${0.9 * w},${0.45 * h} L${0.58 * w},${h - 1} L${0.42 * w},${h - 1} L${0.1 * w},${0.45 * h} Z`
  return [
    path(corps, { fill: FOND, sw: 1.8 }),
    rect(0.38 * w, 1, 0.24 * w, 0.32 * h),
    ligne(1, n + 0.08 * h, 0.1 * w, n + 0.08 * h, { sw: 1.6 }),
  ].join('')
}
