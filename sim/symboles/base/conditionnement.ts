/** Base drawings: filling and packaging. */
import { cercle, chemin, FIN, FOND, ligne, path, rect, texte } from '../svg.ts'

/**
 * Builds packaging machines as SVG fragments joined into one string. Parts are placed at fractions
 * of the box width w and height h, so a drawing stretches with its box, while stroke widths and a
 * few small offsets stay in fixed units. The order of the fragments matters, because SVG paints
 * later ones over earlier ones.
 */
const CLAIR = '#E2E8F0'

/** Filling machine. */
export function doseuse(w: number, h: number): string {
  return [
    path(chemin`M${0.2 * w},0 L${0.8 * w},0 L${0.6 * w},${0.35 * h} L${0.4 * w},${0.35 * h} Z`, { fill: FOND }),
    rect(0.1 * w, 0.35 * h, 0.8 * w, 0.2 * h),
    ...[0, 1, 2, 3].map((k) => {
      // The four nozzles stand at 0.2, 0.4, 0.6 and 0.8 of w, and end at 0.68 h, just above the
      // containers, whose tops are at 0.72 h.
      const x = w * (0.2 + 0.2 * k)
      return ligne(x, 0.55 * h, x, 0.68 * h)
    }),
    ligne(0, 0.9 * h, w, 0.9 * h, { sw: 1.8 }),
    rect(0.15 * w, 0.72 * h, 0.1 * w, 0.18 * h, { fill: CLAIR, sw: 1 }),
    rect(0.55 * w, 0.72 * h, 0.1 * w, 0.18 * h, { fill: CLAIR, sw: 1 }),
  ].join('')
}

/** Tray sealer: an open tray arrives, sealed ones leave. */
export function operculeuse(w: number, h: number): string {
  // n is the conveyor height, i the depth of a tray and a its width, so the rims lie at n - i =
  // 0.7 h.
  const n = 0.86 * h
  const i = 0.16 * h
  const a = 0.17 * w
  // The film roll takes the smaller radius, which keeps it inside the box: its centre is 0.22 h
  // from the top and 0.13 w from the left.
  const d = Math.min(0.14 * h, 0.09 * w)
  // c is the left edge of the tray. The path has no Z, so the top stays open until `opercule`
  // draws a lid across it.
  const barquette = (c: number): string =>
    path(chemin`M${c},${n - i} L${c + 0.12 * a},${n} L${c + 0.88 * a},${n} L${c + a},${n - i}`, { sw: 1.4 })
  const opercule = (c: number): string => ligne(c - 1, n - i, c + a + 1, n - i, { sw: 1.6 })
  return [
    ligne(0, n, w, n, { sw: 1.8 }),
    ligne(0.04 * w, n, 0.04 * w, h - 1),
    ligne(0.96 * w, n, 0.96 * w, h - 1),
    barquette(0.06 * w),
    barquette(0.415 * w) + opercule(0.415 * w),
    barquette(0.77 * w) + opercule(0.77 * w),
    rect(0.37 * w, 0.2 * h, 0.26 * w, 0.3 * h, { sw: 1.8 }),
    rect(0.39 * w, 0.5 * h, 0.22 * w, 0.07 * h, { fill: CLAIR, sw: 1.3 }),
    ligne(w / 2, 1, w / 2, 0.2 * h, { sw: 2 }),
    cercle(0.13 * w, 0.22 * h, d, { sw: 1.5 }),
    cercle(0.13 * w, 0.22 * h, 0.3 * d, { sw: 1 }),
    path(chemin`M${0.13 * w},${0.22 * h + d} L${0.36 * w},${n - i - 2} L${0.98 * w},${n - i - 2}`, {
      stroke: FIN,
      sw: 1,
      dash: '4 2',
    }),
  ].join('')
}

/** Bagging machine on its scale. */
export function ensacheuse(w: number, h: number): string {
  // The bag starts where the two spout lines end, at 0.52 h, and stands on the scale at 0.9 h.
  const sac = chemin`M${0.3 * w},${0.52 * h} L${0.7 * w},${0.52 * h} L${0.76 * w},${0.9 * h} L${0.24 * w},${0.9 * h} Z`
  return [
    path(chemin`M1,1 L${w - 1},1 L${0.62 * w},${0.42 * h} L${0.38 * w},${0.42 * h} Z`, { fill: FOND, sw: 1.8 }),
    ligne(0.44 * w, 0.42 * h, 0.44 * w, 0.52 * h),
    ligne(0.56 * w, 0.42 * h, 0.56 * w, 0.52 * h),
    path(sac, { fill: '#F1F5F9', sw: 1.2 }),
    rect(0.1 * w, 0.9 * h, 0.8 * w, 0.1 * h - 1, { sw: 1.4 }),
  ].join('')
}

export function etiqueteuse(w: number, h: number): string {
  return [
    rect(0, 0.04 * h, 0.4 * w, 0.56 * h),
    cercle(0.2 * w, 0.32 * h, 0.13 * Math.min(w, h)),
    ligne(0, 0.95 * h, w, 0.95 * h, { sw: 1.8 }),
    rect(0.55 * w, 0.45 * h, 0.1 * w, 0.5 * h, { fill: CLAIR, sw: 1 }),
    rect(0.75 * w, 0.45 * h, 0.1 * w, 0.5 * h, { fill: CLAIR, sw: 1 }),
  ].join('')
}

/** Modified-atmosphere packer. */
export function map(w: number, h: number): string {
  // The label shrinks in narrow boxes: 5.6 at w = 40, then 8 at most.
  return [
    rect(0, 0.05 * h, w, 0.9 * h),
    ligne(0, 0.72 * h, w, 0.72 * h, { sw: 1.2 }),
    texte(w / 2, 0.38 * h, 'N₂ / CO₂', { fs: Math.min(8, 0.14 * w), fill: FIN }),
  ].join('')
}
