/** Base drawings: handling, transport, weighing. */
import { cercle, chemin, FIN, FOND, ligne, path, rect, rotor, texte, traits } from '../svg.ts'

/** Belt on its pulleys at height y, with its legs when there is room, and the feed hopper on demand. */
export function dessinBande(w: number, h: number, y: number, avecTremie = false): string {
  // Pulley radius, at most 9, and less in a low or narrow box: w = 200 and h = 60 give 9. Other
  // drawings pass their own y, so the legs and the hopper below are drawn only if the space under
  // or over the belt allows them.
  const a = Math.min(0.18 * h, 9, 0.08 * w)
  const haut = y - a
  const bas = y + a
  return [
    cercle(a + 2, y, a),
    cercle(w - a - 2, y, a),
    ligne(a + 2, haut, w - a - 2, haut, { sw: 2 }),
    ligne(a + 2, bas, w - a - 2, bas, { sw: 2 }),
    rotor(a + 2, y, 0.7 * a, 'croix'),
    bas < h - 3 ? pieds(w, h, a, bas) : '',
    avecTremie && haut > 6 ? tremieBande(w, a, haut) : '',
  ].join('')
}

/**
 * `haut` is the top of the legs, which is the lower edge of the belt in `dessinBande`.
 */
function pieds(w: number, h: number, a: number, haut: number): string {
  // About one pair of legs for every 70 units, and never fewer than two: w = 280 gives 4, w = 100
  // gives 2.
  const c = Math.max(2, Math.round(w / 70))
  const d = Math.min(6, 0.3 * (h - haut))
  return Array.from({ length: c }, (_, p) => {
    // Each pair stands in the middle of an equal share of the span between the pulley centres.
    // With w = 122, a = 9 and c = 2, the span is 100 and the pairs stand at 36 and 86.
    const x = a + 2 + ((w - 2 * a - 4) * (p + 0.5)) / c
    return path(chemin`M${x - d},${h - 1} L${x},${haut} L${x + d},${h - 1}`, { sw: 1.2 })
  }).join('')
}

function tremieBande(w: number, a: number, bas: number): string {
  // g is the right edge of the hopper's mouth, whose left edge is at 2. The outlet, 2v wide, is
  // 36% of the mouth and centred under it. It stops 1 unit above `bas`, here the top of the belt.
  const g = Math.min(0.3 * w, 4 * a + 24)
  const m = (2 + g) / 2
  const v = 0.18 * (g - 2)
  return path(chemin`M2,1 L${g},1 L${m + v},${bas - 1} L${m - v},${bas - 1} Z`, { fill: FOND, sw: 1.5 })
}

export const bande = (w: number, h: number): string => dessinBande(w, h, 0.35 * h, true)

export function bascule(w: number, h: number): string {
  // n is the top of the platform, and the load's height is computed from it so that the load rests
  // there. The platform ends at r, leaving the last fifth of the width to the column and its
  // display.
  const n = 0.62 * h
  const r = 0.8 * w
  return [
    rect(0, n, r, 0.28 * h),
    path(
      chemin`M${0.25 * r},${0.9 * h} l${-0.04 * r},${0.1 * h - 1} M${0.75 * r},${0.9 * h} l${0.04 * r},${0.1 * h - 1}`,
    ),
    rect(0.15 * r, 0.24 * h, 0.7 * r, n - 0.24 * h, { fill: '#E2E8F0', sw: 1.2 }),
    ligne(0.9 * w, 0.22 * h, 0.9 * w, h - 1, { sw: 1.6 }),
    rect(r + 2, 1, w - r - 3, 0.22 * h, { rx: 1.5, sw: 1.4 }),
    texte(0.9 * w, 1 + 0.11 * h, 'W', { fs: Math.min(10, 0.16 * h, 0.6 * (w - r)) }),
  ].join('')
}

/** Screw conveyor. */
export function vis(w: number, h: number): string {
  const n = 0.32 * h
  const i = 0.72 * h
  const l = Math.min(0.08 * w, 24)
  let spires = ''
  // Each stroke begins with its own move, so the strokes stay separate within one path. The limit
  // keeps their ends, at x + 4, less than w - 2. With w = 100 there are eleven, from x = 6 to 86.
  for (let x = 6; x < w - 6; x += 8) spires += chemin`M${x},${i - 2} L${x + 4},${n + 2} `
  return [
    rect(0.04 * w, 1, Math.min(0.1 * w, 30), n, { sw: 1.5 }),
    rect(0.94 * w - l, i - 1, l, h - i, { sw: 1.5 }),
    rect(0, n, w, i - n, { rx: (i - n) / 2 }),
    path(spires, { sw: 1.1 }),
    ligne(3, (n + i) / 2, w - 3, (n + i) / 2, { stroke: FIN, sw: 0.8 }),
  ].join('')
}

/** Forklift truck. */
export function chariot(w: number, h: number): string {
  const n = Math.min(0.14 * h, 0.11 * w)
  // r is the height of the wheel centres, not a radius: wheels of radius n then touch the ground
  // at h - 1.
  const r = h - 1 - n
  const a = 0.74 * w
  const fourche = a + 0.05 * w
  const y = 0.5 * h
  return [
    rect(a, 1, 0.05 * w, r - 1, { sw: 1.5 }),
    ligne(fourche, y, fourche, h - 1, { sw: 2 }),
    ligne(fourche, h - 1.5, w - 1, h - 1.5, { sw: 2.4 }),
    path(chemin`M${0.02 * w},${r} L${0.02 * w},${0.58 * h} Q${0.02 * w},${y} ${0.1 * w},${y} L${a},${y} L${a},${r} Z`, {
      fill: FOND,
      sw: 1.8,
    }),
    path(chemin`M${0.3 * w},${y} L${0.3 * w},${0.08 * h} L${0.7 * w},${0.08 * h} L${0.7 * w},${y}`, { sw: 1.4 }),
    path(chemin`M${0.36 * w},${y} L${0.38 * w},${0.32 * h} L${0.48 * w},${0.32 * h}`),
    cercle(0.2 * w, r, n, { sw: 1.4 }),
    cercle(0.6 * w, r, n, { sw: 1.4 }),
  ].join('')
}

export function palettiseur(w: number, h: number): string {
  // Called with 1 to 3, which gives lines at 0.32, 0.49 and 0.66 of h, all above the pallet at
  // 0.78 h.
  const couche = (i: number): string => {
    const y = h * (0.15 + 0.17 * i)
    return ligne(0.2 * w, y, 0.8 * w, y, { stroke: FIN, sw: 1 })
  }
  return [
    rect(0, 0, w, h),
    couche(1) + couche(2) + couche(3),
    rect(0.2 * w, 0.78 * h, 0.6 * w, 0.1 * h, { fill: '#E2E8F0' }),
  ].join('')
}

/** Roller table. */
export function rouleaux(w: number, h: number): string {
  const n = Math.max(3, Math.round(w / 14))
  // The diameter is at most 0.8 of the spacing w / n, so neighbouring rollers never touch. With w
  // = 140 and h = 40, n = 10 and r = 5.6, which leaves gaps of 2.8.
  const r = Math.min(0.28 * h, (0.4 * w) / n)
  const y = 0.4 * h
  // Underside of the frame, where the legs start; it must follow the 3-unit margin used in the
  // frame's rectangle.
  const bas = y + r + 3
  return [
    rect(0, y - r - 3, w, 2 * r + 6, { rx: 2 }),
    ...Array.from({ length: n }, (_, k) => cercle((w * (k + 0.5)) / n, y, r)),
    traits([
      [0.1 * w, bas, 0.06 * w, h - 1],
      [0.9 * w, bas, 0.94 * w, h - 1],
    ]),
  ].join('')
}
