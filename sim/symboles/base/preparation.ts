/** Base drawings: washing, peeling, sorting, crushing. */
import { cercle, chemin, FIN, FOND, ligne, path, rect, texte } from '../svg.ts'
import { dessinBande } from './manutention.ts'

/**
 * Draws preparation machines as SVG strings, scaled to the box w × h, with this colour for water
 * in the bath and the spray. The spray washer and the optical sorter first draw a belt with
 * `dessinBande`, then put their own parts over it, so a change to that belt changes both. The
 * immersion bath shares one outline between its drawing and its interior.
 */
const EAU = '#0EA5E9'

/** Rotary drum, its outlet end 3 units lower. */
export function tambour(w: number, h: number): string {
  // Horizontal radius of the rounded ends; the straight sides start n in from each edge so that
  // the curves stay inside the box.
  const n = Math.min(0.08 * w, 0.25 * h)
  const a = 0.2 * h
  const o = 0.75 * h
  // One arc serves both ends, because the outlet end moves down by 3 at top and bottom alike and
  // keeps the same height. At h = 100 the ends are 55 high and the vertical radius is 27.5. The
  // path runs down the right side and up the left, so the same sweep bulges outwards on both.
  const bout = chemin`A${n},${(o - a) / 2} 0 0 1`
  const r = Math.min(0.08 * h, 6)
  return [
    path(chemin`M${n},${a} L${w - n},${a + 3} ${bout} ${w - n},${o + 3} L${n},${o} ${bout} ${n},${a} Z`, {
      fill: FOND,
      sw: 1.8,
    }),
    cercle(0.25 * w, 0.88 * h, r),
    cercle(0.75 * w, 0.9 * h, r),
    ligne(0.15 * w, 0.48 * h, 0.85 * w, 0.5 * h, { stroke: FIN, sw: 0.8, dash: '4 3' }),
  ].join('')
}

/**
 * Left open at the top, so the drawn bath has no line across its rim; the interior adds the Z that
 * closes the area.
 */
const cheminImmersion = (w: number, h: number): string => chemin`M0,${0.2 * h} L0,${h} L${w},${h} L${w},${0.2 * h}`

export const interieurImmersion = (w: number, h: number): string => `${cheminImmersion(w, h)} Z`

export function immersion(w: number, h: number): string {
  // Based on the shorter side, so the bubbles stay small in a long bath. Below, k % 2 sets them in
  // turn at 0.85 h and 0.65 h.
  const r = 0.035 * Math.min(w, h)
  return [
    path(cheminImmersion(w, h), { sw: 1.8 }),
    ligne(0, 0.35 * h, w, 0.35 * h, { stroke: EAU, sw: 1, dash: '5 3' }),
    ...[0, 1, 2, 3, 4].map((k) => cercle(w * (0.2 + 0.15 * k), h * (0.85 - 0.2 * (k % 2)), r, { stroke: EAU, sw: 1 })),
  ].join('')
}

/** Spray washer over a belt. */
export function aspersion(w: number, h: number): string {
  return [
    dessinBande(w, h, 0.62 * h),
    ligne(0.1 * w, 0.12 * h, 0.9 * w, 0.12 * h, { stroke: EAU, sw: 2 }),
    ...[0, 1, 2, 3, 4].map((k) => {
      // This absolute move is used twice in the path. Without the second one, the right-hand jet
      // would start from the tip of the left-hand jet instead of the nozzle. The nozzles run from
      // 0.18 w to 0.82 w.
      const buse = chemin`M${w * (0.18 + 0.16 * k)},${0.14 * h}`
      return path(chemin`${buse} l-5,${0.2 * h} ${buse} l5,${0.2 * h}`, { stroke: EAU, sw: 0.9 })
    }),
  ].join('')
}

export function epluchageAbrasif(w: number, h: number): string {
  // The diameter is at most 0.12 w and the rollers are 0.145 w apart, so they never touch.
  const r = 0.06 * Math.min(w, h)
  return [
    rect(0, 0.05 * h, w, 0.9 * h, { rx: Math.min(0.45 * h, 0.3 * w) }),
    ...[0, 1, 2, 3, 4, 5].map((k) => cercle(w * (0.14 + 0.145 * k), 0.66 * h, r, { stroke: FIN, sw: 1 })),
  ].join('')
}

/** Steam peeler. */
export function vapeurPression(w: number, h: number): string {
  return [
    rect(0.1 * w, 0.1 * h, 0.8 * w, 0.8 * h, { rx: 0.35 * Math.min(w, h), sw: 2 }),
    path(chemin`M${0.5 * w},0 l0,${0.1 * h}`, { stroke: '#F97316', sw: 2 }),
    texte(w / 2, h / 2, 'P', { fs: 11, fill: FIN }),
  ].join('')
}

/** Jaw crusher. */
export function broyeur(w: number, h: number): string {
  // x and y are fractions of the box, but the tooth itself is a fixed 6 by 3 units. `sens` is 1 on
  // the left jaw and -1 on the right, so the teeth point into the gap.
  const dent = (x: number, y: number, sens: 1 | -1): string => chemin`M${x * w},${y * h} l${6 * sens},-3`
  return [
    path(chemin`M0,0 L${w},0 L${0.72 * w},${h} L${0.28 * w},${h} Z`, { fill: FOND, sw: 1.8 }),
    path(chemin`M${0.2 * w},${0.12 * h} L${0.45 * w},${0.85 * h} M${0.8 * w},${0.12 * h} L${0.55 * w},${0.85 * h}`, {
      sw: 1.4,
    }),
    path([dent(0.28, 0.3, 1), dent(0.33, 0.5, 1), dent(0.72, 0.3, -1), dent(0.67, 0.5, -1)].join(' '), { sw: 1 }),
  ].join('')
}

/** Vibrating screen. */
export function tamis(w: number, h: number): string {
  // Both screens fall towards the right, the upper from 0.3 h to 0.62 h and the lower from 0.5 h
  // to 0.8 h, inside a case that ends at 0.85 h.
  return [
    rect(0, 0.1 * h, w, 0.75 * h),
    ligne(0.05 * w, 0.3 * h, 0.95 * w, 0.62 * h, { dash: '3 2' }),
    ligne(0.05 * w, 0.5 * h, 0.95 * w, 0.8 * h, { dash: '3 2' }),
    path(chemin`M${0.2 * w},${0.85 * h} l-4,${0.15 * h} M${0.8 * w},${0.85 * h} l4,${0.15 * h}`, { sw: 1.2 }),
  ].join('')
}

export function trieurOptique(w: number, h: number): string {
  // Both beam lines start from this x at 0.2 h and spread to 20 units at 0.45 h, a width that does
  // not change with the box.
  const x = 0.5 * w
  return [
    dessinBande(w, h, 0.6 * h),
    path(chemin`M${x},${0.1 * h} l-8,-2 l0,${0.18 * h} l8,-2 z`, { fill: FOND }),
    path(chemin`M${x},${0.2 * h} l-10,${0.25 * h} M${x},${0.2 * h} l10,${0.25 * h}`, {
      stroke: '#F59E0B',
      sw: 0.9,
      dash: '2 2',
    }),
  ].join('')
}
