/** Metering, tank gauging and sampling. */
import {
  cercle,
  chemin,
  decaler,
  FIN,
  FOND,
  ligne,
  path,
  rect,
  type Segment,
  texte,
  traits,
  translater,
} from '../outils.ts'

/** Instrument balloon with its letters. */
const ballon = (x: number, y: number, r: number, repere: string): string =>
  cercle(x, y, r, { sw: 1.2 }) + texte(x, y, repere, { fs: 0.8 * r })

/**
 * Draws a meter body on a line at 0.7 h, with a pipe loop above it and a dashed signal to an FQ
 * balloon.
 */
export function compteur(w: number, h: number): string {
  const y = 0.7 * h
  const s = Math.min(0.3 * h, 0.25 * w)
  const [x1, x2] = [0.36 * w, 0.64 * w]
  const r = (x2 - x1) / 2
  // When the height limits coude, the top of the loop becomes a flattened half ellipse instead of
  // a half circle. Its crown stays at 0.18 h either way.
  const coude = Math.min(r, 0.2 * h)
  // The body is 0.8 s high, so this top edge centres it on the line.
  const corps = y - 0.4 * s
  // The balloon is centred at (0.84 w, 0.2 h); these limits keep it 0.04 of the box away from the
  // top and right edges.
  const b = Math.min(0.16 * h, 0.12 * w)
  return [
    ligne(0, y, w, y, { sw: 2 }),
    path(
      chemin`M${x1},${corps} L${x1},${0.18 * h + coude} A${r},${coude} 0 0 1 ${x2},${0.18 * h + coude} L${x2},${corps}`,
      { sw: 2 },
    ),
    rect(0.3 * w, corps, 0.4 * w, 0.8 * s, { rx: 2, sw: 1.8 }),
    path(chemin`M${0.7 * w},${y} L${0.84 * w},${y} L${0.84 * w},${0.2 * h + b}`, { stroke: FIN, sw: 1, dash: '3 2' }),
    ballon(0.84 * w, 0.2 * h, b, 'FQ'),
  ].join('')
}

/** Room for a balloon of radius b in the corner: the tank is l × d, its roof t below the top. */
function cadreBallon(w: number, h: number): { b: number; t: number; l: number; d: number } {
  const b = Math.min(0.11 * h, 0.09 * w)
  // 2.2 b holds the balloon and a gap of 0.2 b above the gauge line. With w = 200 and h = 100, b
  // is 11, t is 29.2 and d is 70.8.
  const t = 0.04 * h + 2.2 * b + 1
  return { b, t, l: w - 1.2 * b - 1, d: h - t }
}

/** Tank under a pitched roof, as path data. */
const cheminJaugeage = (l: number, d: number, bord: number, m: number): string =>
  chemin`M${bord * l},${0.14 * d + m} L${bord * l},${d - m} L${(1 - bord) * l},${d - m} L${(1 - bord) * l},${0.14 * d + m} L${l / 2},${m} Z`

/**
 * Gives the tank's inside in box coordinates: a slightly narrower copy of the drawn outline, 2
 * units in at apex and floor, moved down by t because the path has its apex at the top of its own
 * frame.
 */
export function interieurJaugeage(w: number, h: number): string {
  const { t, l, d } = cadreBallon(w, h)
  return decaler(cheminJaugeage(l, d, 0.12, 2), 0, t)
}

/** Tank gauging: radar, float and temperature. */
export function jaugeage(w: number, h: number): string {
  const { b, t, l, d } = cadreBallon(w, h)
  const x = l / 2
  // The balloon's right edge ends 1 unit inside the box, and its top lies at 0.04 t + 1, so it
  // never leaves the box.
  const [bx, by] = [w - b - 1, t - 0.04 * d - 1.2 * b]
  // These parts use the tank's own frame, with the roof apex at 0. The radar nozzle has a negative
  // y because it stands on the roof.
  const cuve = [
    path(cheminJaugeage(l, d, 0.1, 0), { sw: 1.8 }),
    rect(x - 0.06 * l, -0.08 * d, 0.12 * l, 0.08 * d, { sw: 1.4 }),
    path(chemin`M${x - 0.05 * l},${0.14 * d} L${x},${0.06 * d} L${x + 0.05 * l},${0.14 * d}`, { stroke: FIN, sw: 1 }),
    ligne(x, 0.14 * d, x, 0.5 * d, { stroke: FIN, sw: 1, dash: '3 2' }),
    ligne(0.25 * l, 0.08 * d, 0.25 * l, d, { stroke: FIN, sw: 1 }),
    rect(0.21 * l, 0.46 * d, 0.08 * l, 0.05 * d, { sw: 1.2 }),
    ligne(0.75 * l, 0.07 * d, 0.75 * l, 0.9 * d, { sw: 1.2 }),
    cercle(0.75 * l, 0.9 * d, Math.min(2.5, 0.04 * d), { sw: 1.2 }),
  ]
  // The tank is shifted by t, while the signal line and balloon are already in box coordinates. t
  // - 0.04 d is the middle of the nozzle, and the line stops at the underside of the balloon.
  return [
    translater(0, t, cuve.join('')),
    path(chemin`M${x + 0.06 * l},${t - 0.04 * d} L${bx},${t - 0.04 * d} L${bx},${by + b}`, {
      stroke: FIN,
      sw: 1,
      dash: '3 2',
    }),
    ballon(bx, by, b, 'LT'),
  ].join('')
}

/** A cutter crosses the stream and fills the bottle. */
export function echantillonneur(w: number, h: number): string {
  const m = Math.min(12, 0.2 * h)
  // Leaves room for the drive, which sits directly left of x1, with 1 unit to spare.
  const x1 = Math.max(0.12 * w, m + 1)
  const y = 0.42 * h
  // The bottle is 0.12 w wide, and its two rounded bottom corners take 4 units each from that.
  const flacon = chemin`M${0.8 * w},${0.66 * h} L${0.8 * w},${h - 5} Q${0.8 * w},${h - 1} ${0.8 * w + 4},${h - 1} L${0.92 * w - 4},${h - 1} Q${0.92 * w},${h - 1} ${0.92 * w},${h - 5} L${0.92 * w},${0.66 * h} Z`
  const parois: Segment[] = [
    [0.3 * w, 0, 0.3 * w, h],
    [0.62 * w, 0, 0.62 * w, h],
  ]
  // The tube crosses both pipe walls and turns down at 0.86 w, the middle of the bottle. It stops
  // at 0.62 h, just above the mouth at 0.66 h.
  return [
    traits(parois, { sw: 1.8 }),
    rect(x1, y - 3, 0.78 * w - x1, 6, { sw: 1.4 }),
    rect(x1 - m, y - m / 2, m, m, { rx: 2 }),
    texte(x1 - m / 2, y, 'M', { fs: Math.min(8, 0.13 * h) }),
    path(chemin`M${0.78 * w},${y} L${0.86 * w},${y} L${0.86 * w},${0.62 * h}`, { sw: 1.6 }),
    path(flacon, { fill: FOND, sw: 1.4 }),
  ].join('')
}
