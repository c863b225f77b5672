/** Vehicles, and what they are loaded and emptied with. */
import { cercle, chemin, FIN, FOND, ligne, path, rect } from '../outils.ts'
import { dessinRoue, dessinTremie } from './communs.ts'

/** Cab of a truck: back at x, roof up to the windscreen at pare. */
function cabine(w: number, h: number, x: number, pare: number, bas: number): string {
  // x and pare are fractions of w, but bas is a finished height in drawing units. The windscreen
  // slopes from the roof at pare down to the front edge at 0.6 h.
  const d = chemin`M${x * w},${0.4 * h} L${pare * w},${0.4 * h} L${w},${0.6 * h} L${w},${bas} L${x * w},${bas} Z`
  return path(d, { fill: FOND, sw: 1.8 })
}

/**
 * Shared by both trucks and the barrel outline, which end their bodies at h - 2 r, the top of the
 * wheels. At w = 100, h = 50 the radius is 7 and the bodies end at 36.
 */
const rayonRoue = (w: number, h: number): number => Math.min(0.14 * h, 0.08 * w)

export function camion(w: number, h: number): string {
  const r = rayonRoue(w, h)
  // Body and cab take the same lower edge and meet at 0.66 w; a change to one calls for the other.
  const bas = h - 2 * r
  return [
    rect(0, 0.2 * h, 0.66 * w, bas - 0.2 * h, { sw: 1.8 }),
    cabine(w, h, 0.66, 0.86, bas),
    dessinRoue(0.18 * w, h - r, r),
    dessinRoue(0.84 * w, h - r, r),
  ].join('')
}

export function camionCiterne(w: number, h: number): string {
  const r = rayonRoue(w, h)
  const bas = h - 2 * r
  // The barrel ends at 0.7 w and the cab starts at 0.72 w, which leaves a narrow gap. The hatch
  // stands on the barrel's top at 0.2 h.
  return [
    path(cheminCiterne(w, h, 0), { fill: FOND, sw: 1.8 }),
    rect(0.28 * w, 0.12 * h, 0.1 * w, 0.08 * h, { sw: 1.4 }),
    cabine(w, h, 0.72, 0.88, bas),
    dessinRoue(0.2 * w, h - r, r),
    dessinRoue(0.86 * w, h - r, r),
  ].join('')
}

/**
 * The 2 unit inset clears the barrel's 1.8 stroke, of which 0.9 lies inside the outline.
 */
export const interieurCiterne = (w: number, h: number): string => cheminCiterne(w, h, 2)

/** The barrel, m units inside. */
function cheminCiterne(w: number, h: number, m: number): string {
  const [x1, x2] = [m, 0.7 * w - m]
  const [y1, y2] = [0.2 * h + m, h - 2 * rayonRoue(w, h) - m]
  // Half the shorter side gives fully round ends. At w = 100, h = 50, m = 2 the sides are 66 and
  // 22, so r = 11 and the upright edges shrink to nothing.
  const r = Math.min(x2 - x1, y2 - y1) / 2
  // Sweep flag 1 suits the clockwise order of the points below; going round the other way would
  // turn the corners inwards.
  const coin = chemin`A${r},${r} 0 0 1`
  return [
    chemin`M${x1 + r},${y1} L${x2 - r},${y1} ${coin} ${x2},${y1 + r} L${x2},${y2 - r} ${coin} ${x2 - r},${y2}`,
    chemin`L${x1 + r},${y2} ${coin} ${x1},${y2 - r} L${x1},${y1 + r} ${coin} ${x1 + r},${y1} Z`,
  ].join(' ')
}

/** Dump truck. */
export function tombereau(w: number, h: number): string {
  // The chassis ends at 0.56 h, and a radius of at most 0.22 h keeps the wheel tops at or below
  // it.
  const r = Math.min(0.22 * h, 0.12 * w)
  return [
    path(chemin`M0,${0.1 * h} L${0.7 * w},0 L${0.7 * w},${0.5 * h} L${0.12 * w},${0.5 * h} Z`, { fill: FOND, sw: 1.8 }),
    rect(0.7 * w, 0.18 * h, 0.3 * w, 0.32 * h, { sw: 1.8 }),
    rect(0.76 * w, 0.23 * h, 0.16 * w, 0.1 * h, { sw: 1 }),
    rect(0.12 * w, 0.5 * h, 0.86 * w, 0.06 * h, { sw: 1.4 }),
    ligne(0.24 * w, 0.56 * h, 0.24 * w, h - r, { sw: 2.4 }),
    ligne(0.8 * w, 0.56 * h, 0.8 * w, h - r, { sw: 2.4 }),
    dessinRoue(0.24 * w, h - r, r),
    dessinRoue(0.8 * w, h - r, r),
  ].join('')
}

/** Wheel loader. */
export function chargeuse(w: number, h: number): string {
  // The body ends at h - 1.5 r, so the wheels, drawn last, overlap it by half a radius.
  const r = Math.min(0.2 * h, 0.1 * w)
  const godet = chemin`M0,${0.35 * h} L${0.18 * w},${0.3 * h} L${0.2 * w},${0.62 * h} L${0.02 * w},${0.62 * h} Z`
  return [
    path(godet, { fill: FOND, sw: 1.8 }),
    ligne(0.19 * w, 0.45 * h, 0.4 * w, 0.35 * h, { sw: 2.4 }),
    rect(0.4 * w, 0.05 * h, 0.22 * w, 0.28 * h, { sw: 1.6 }),
    rect(0.38 * w, 0.33 * h, 0.62 * w, 0.67 * h - 1.5 * r, { sw: 1.8 }),
    dessinRoue(0.5 * w, h - r, r),
    dessinRoue(0.86 * w, h - r, r),
  ].join('')
}

/** Tipper: the container turns about its post and empties into a hopper. */
export function basculeur(w: number, h: number): string {
  // The corner at (0.13 w, 0.42 h) is also the centre of the pivot dot and lies on the post's
  // right side. Move the three together, or the container comes off its post.
  const bac = chemin`M${0.13 * w},${0.42 * h} L${0.42 * w},${0.08 * h} L${0.62 * w},${0.3 * h} L${0.33 * w},${0.64 * h} Z`
  return [
    rect(0.05 * w, 0.4 * h, 0.08 * w, 0.6 * h),
    path(bac, { fill: FOND, sw: 1.8 }),
    ligne(0.18 * w, 0.95 * h, 0.3 * w, 0.6 * h, { sw: 2.4 }),
    cercle(0.13 * w, 0.42 * h, 2, { fill: FIN, stroke: FIN, sw: 0.8 }),
    dessinTremie(0.58 * w, w, 0.48 * h, 0.9 * h, 0.2),
    ligne(0, h, w, h, { stroke: FIN, sw: 1 }),
  ].join('')
}

/** Loading dock with a trailer. */
export function quai(w: number, h: number): string {
  // The trailer floor is at 0.65 h and the wheel top no higher than 0.76 h, so a piece of the axle
  // post stays visible.
  const r = Math.min(0.12 * h, 0.07 * w)
  return [
    rect(0, 0.45 * h, 0.5 * w, 0.55 * h, { fill: '#E2E8F0', sw: 1.8 }),
    ligne(0.5 * w, 0.45 * h, 0.68 * w, 0.52 * h, { sw: 2.4 }),
    rect(0.68 * w, 0.15 * h, 0.32 * w, 0.5 * h, { sw: 1.8 }),
    ligne(0.85 * w, 0.65 * h, 0.85 * w, h - r, { sw: 2.4 }),
    dessinRoue(0.85 * w, h - r, r),
    ligne(0.5 * w, h, w, h, { stroke: FIN, sw: 1 }),
  ].join('')
}
