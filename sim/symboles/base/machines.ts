/** Base drawings: rotating machines, and the drawing of any other equipment. */
import { cercle, chemin, FIN, FOND, ligne, path, rect, rotor, type Segment, texte, traits } from '../svg.ts'

/** Pump and motor: one above the other in a tall box, side by side in a wide one. */
export function pompe(w: number, h: number): string {
  // The ratio of height to width picks the layout. At w = 100, a height of 170 gives the tall one,
  // 100 the medium one and 50 the wide one.
  if (h > 1.6 * w) return pompeHaute(w, h)
  return h > 0.6 * w ? pompeMoyenne(w, h) : pompeLarge(w, h)
}

function pompeHaute(w: number, h: number): string {
  const x = w / 2
  // n is the radius of the pump, placed from the bottom, and r the side of the motor, placed from
  // the top. Together they take at most 0.54 h, and the shaft fills what is left. With w = 50 and
  // h = 100, n = 16 and r = 22, so the shaft runs from 23 to 67.
  const n = Math.min(0.42 * w, 0.16 * h)
  const r = Math.min(0.8 * w, 0.22 * h)
  return [
    rect(x - r / 2, 1, r, r, { rx: 2 }),
    texte(x, 1 + r / 2, 'M', { fs: 0.55 * r }),
    ligne(x, 1 + r, x, h - 1 - 2 * n, { sw: 2 }),
    cercle(x, h - 1 - n, n),
    ligne(x + 0.4 * n, h - 1 - 1.9 * n, w - 1, h - 1 - 1.9 * n),
    rotor(x, h - 1 - n, 0.7 * n),
  ].join('')
}

function pompeMoyenne(w: number, h: number): string {
  const x = w / 2
  const n = Math.min(0.4 * w, 0.32 * h)
  const r = Math.min(0.6 * w, 1.5 * n)
  const i = h - 3 - n
  // Bottom of the motor, 3 units above the pump so that a short shaft shows. With w = h = 100, n =
  // 32 and i = 65, so a = 30 and the shaft runs from 30 to 33.
  const a = i - n - 3
  return [
    cercle(x, i, n),
    ligne(x, i - n, w - 1, i - n),
    rotor(x, i, 0.7 * n),
    ligne(x, a, x, i - n, { sw: 1.6 }),
    rect(x - r / 2, 1, r, a - 1, { rx: 2 }),
    texte(x, (1 + a) / 2, 'M', { fs: Math.min(12, 0.5 * r, 0.6 * (a - 1)) }),
    ligne(0, h - 1.5, w, h - 1.5, { sw: 1.6 }),
  ].join('')
}

function pompeLarge(w: number, h: number): string {
  const n = Math.min(0.4 * h, 0.26 * w)
  const y = h - 4 - n
  // The motor starts 7 units after the right edge of the pump, which is at 2n + 1; the shaft
  // crosses that gap.
  const m = 2 * n + 8
  const p = Math.min(0.7 * h, 1.4 * n)
  // Width left for the motor. With w = 100 and h = 40, n = 16 and m = 40, so l = 59. With w = 20
  // and h = 12, l is only 1.4, so shaft, motor and letter are all left out and no size can turn
  // negative.
  const l = w - 1 - m
  return [
    cercle(n + 1, y, n),
    ligne(n + 1, y - n, 1.9 * n + 1, y - n),
    rotor(n + 1, y, 0.7 * n),
    ligne(0, h - 1.5, w, h - 1.5, { sw: 1.6 }),
    l > 4
      ? ligne(2 * n + 1, y, m, y, { sw: 1.6 }) +
        rect(m, y - p / 2, l, p, { rx: 2 }) +
        texte(m + l / 2, y, 'M', { fs: Math.min(12, 0.55 * p, 0.6 * l) })
      : '',
  ].join('')
}

/** Compressor and motor. */
export function compresseur(w: number, h: number): string {
  const n = Math.min(0.46 * h, 0.3 * w)
  const x = n + 1
  const y = h / 2
  const m = 2 * n + 10
  const p = Math.min(0.7 * h, 1.4 * n)
  // Width left for the motor, which is dropped with its shaft and letter when this is 6 or less.
  const l = w - 1 - m
  // With `bas`, this line makes a passage that narrows from 0.8 n on the left to 0.3 n on the
  // right. The ends lie within the circle, the farthest being about 0.98 n from its centre.
  const haut = chemin`M${x - 0.9 * n},${y - 0.4 * n} L${x + 0.9 * n},${y - 0.15 * n}`
  const bas = chemin`M${x - 0.9 * n},${y + 0.4 * n} L${x + 0.9 * n},${y + 0.15 * n}`
  return [
    cercle(x, y, n, { sw: 1.8 }),
    path(`${haut} ${bas}`, { sw: 1.4 }),
    rotor(x, y, 0.3 * n, 'croix'),
    l > 6
      ? ligne(2 * n + 1, y, m, y, { sw: 2 }) +
        rect(m, y - p / 2, l, p, { rx: 3 }) +
        texte(m + l / 2, y, 'M', { fs: Math.min(14, 0.45 * p, 0.6 * l) })
      : '',
  ].join('')
}

/** Hydro turbine in its spiral casing, with the generator. */
export function turbineHydro(w: number, h: number): string {
  const n = Math.min(0.15 * w, 0.3 * h)
  // Centre of the generator, set so that its circle stops 1 unit before the right edge.
  const g = w - n - 1
  const o = 0.5 * h
  const c = Math.min(0.3 * w, 0.44 * h)
  const p = 0.64 * c
  // The centre of the casing is at least c + 2 from the left, so the spiral, whose radius is at
  // most c, cannot cross the edge.
  const s = Math.max(c + 2, 0.36 * w)
  // A full turn in 24 steps of 15°, from the top at -90° back to the top at 270°. The radius falls
  // evenly from c to p = 0.64 c, so the curve starts at o - c and ends lower, at o - p. The path
  // below joins both ends to x = 0, and the gap between them becomes the inlet pipe.
  const spirale = Array.from({ length: 25 }, (_, k) => {
    const angle = ((15 * k - 90) * Math.PI) / 180
    const r = c - ((c - p) * k) / 24
    return chemin`L${s + r * Math.cos(angle)},${o + r * Math.sin(angle)}`
  })
  return [
    path(chemin`M0,${o - c} ${spirale.join(' ')} L0,${o - p} Z`, { fill: FOND, sw: 1.8 }),
    cercle(s, o, 0.72 * p, { sw: 1.3 }),
    rotor(s, o, 0.55 * p),
    ligne(s + 0.72 * p, o, g - n, o, { sw: 2 }),
    ligne(s, o + 0.82 * c, s, h, { stroke: FIN, sw: 1.2 }),
    cercle(g, o, n, { sw: 1.8 }),
    texte(g, o, 'G', { fs: 1.1 * n }),
  ].join('')
}

/** High-pressure homogeniser. */
export function homogeneisateur(w: number, h: number): string {
  const y = 0.5 * h
  // Two triangles share the upright base at 0.72 w. Their points touch the body at 0.62 w and the
  // outlet line at 0.82 w.
  const vanne = chemin`M${0.62 * w},${y} L${0.72 * w},${0.36 * h} L${0.72 * w},${0.64 * h} Z M${0.82 * w},${y} L${0.72 * w},${0.36 * h} L${0.72 * w},${0.64 * h} Z`
  return [
    rect(0, 0.06 * h, 0.62 * w, 0.88 * h),
    ...[0.1, 0.25, 0.4].map((x) => ligne(x * w, 0.3 * h, x * w, 0.82 * h)),
    path(vanne, { fill: FOND, sw: 1.2 }),
    ligne(0.82 * w, y, w, y),
    texte(0.31 * w, 0.18 * h, 'HP', { fs: Math.min(8, 0.16 * h), fill: FIN }),
  ].join('')
}

export function extrudeur(w: number, h: number): string {
  const spires: Segment[] = []
  // The pitch is fixed at 8 units, so a longer barrel gets more turns instead of wider ones: w =
  // 100 gives nine, from x = 8 to 72. They are drawn last, over the barrel.
  for (let x = 0.08 * w; x < 0.8 * w; x += 8) spires.push([x, 0.62 * h, x + 4, 0.38 * h])
  return [
    rect(0.02 * w, 0.7 * h, 0.3 * w, 0.29 * h, { rx: 2 }),
    texte(0.17 * w, 0.845 * h, 'M', { fs: Math.min(10, 0.18 * h) }),
    ligne(0.45 * w, 0.65 * h, 0.45 * w, h - 1),
    ligne(0.75 * w, 0.65 * h, 0.75 * w, h - 1),
    ligne(0.4 * w, h - 1, 0.8 * w, h - 1),
    rect(0, 0.35 * h, 0.85 * w, 0.3 * h),
    path(chemin`M${0.85 * w},${0.4 * h} L${w},${0.47 * h} L${w},${0.53 * h} L${0.85 * w},${0.6 * h} Z`, { fill: FOND }),
    path(chemin`M${0.1 * w},${0.35 * h} L${0.05 * w},${0.08 * h} L${0.3 * w},${0.08 * h} L${0.25 * w},${0.35 * h}`, {
      fill: FOND,
    }),
    traits(spires, { sw: 0.9 }),
  ].join('')
}

/** Any equipment without a drawing of its own. */
export const generique = (w: number, h: number): string =>
  rect(0, 0, w, h, { rx: 4, sw: 1.8 }) + ligne(0, 0.25 * h, w, 0.25 * h, { stroke: FIN, sw: 0.8 })
