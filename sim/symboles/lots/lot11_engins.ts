/** Site vehicles and loading. */
import {
  cercle,
  chemin,
  FIN,
  FOND,
  groupeRotor,
  incliner,
  ligne,
  type Point,
  path,
  rect,
  type Segment,
  traits,
} from '../outils.ts'
import { dessinRoue, tousLes } from './communs.ts'

/** A box of goods divided by three grey lines. */
function charge(x: number, y: number, l: number, h: number): string {
  // The lines stand at quarters of the width, so three of them make four equal parts: a load 80
  // wide is divided at 20, 40 and 60. They follow the box in the output, because its fill could
  // hide them.
  const lignes = [1, 2, 3].map((k): Segment => [x + (k * l) / 4, y, x + (k * l) / 4, y + h])
  return rect(x, y, l, h) + traits(lignes, { stroke: FIN, sw: 0.9 })
}

/** Electric pallet truck. */
export function transpalette(w: number, h: number): string {
  // Wheel size in three ranges: 0.1 h up to h = 70, a constant 7 up to h = 100, then 0.07 h.
  // Heights of 60, 80 and 200 give 6, 7 and 14. The outer cap of 0.1 w takes over in a narrow box.
  const s = Math.min(Math.max(0.07 * h, Math.min(0.1 * h, 7)), 0.1 * w)
  // The fork roller has a radius of 0.6 s and its centre 0.6 s above h - 1, so it stands on the
  // same ground as the drive wheel, whose centre is s above it.
  return [
    ligne(0.2 * w, 0.42 * h, 0.04 * w, 0.06 * h, { sw: 1.6 }),
    ligne(0.02 * w, 0.08 * h, 0.07 * w, 0.04 * h, { sw: 2.6 }),
    rect(0.1 * w, 0.4 * h, 0.2 * w, 0.46 * h, { rx: 3, sw: 1.8 }),
    rect(0.3 * w, 0.82 * h, 0.7 * w - 1, 0.08 * h),
    charge(0.33 * w, 0.56 * h, 0.64 * w, 0.24 * h),
    dessinRoue(0.2 * w, h - 1 - s, s),
    ligne(0.93 * w, 0.9 * h, 0.93 * w, h - 1 - 0.6 * s, { sw: 1.6 }),
    cercle(0.93 * w, h - 1 - 0.6 * s, 0.6 * s, { sw: 1.4 }),
  ].join('')
}

/** Automated guided vehicle on its guide line. */
export function agv(w: number, h: number): string {
  // The wheels hang from the chassis bottom at 0.82 h and reach 0.82 h + 2 s, at most 0.96 h,
  // which keeps them off the dashed guide line at h.
  const s = Math.min(0.07 * h, 0.08 * w)
  const dome = Math.min(4, 0.06 * w)
  // Centre of the half circle on the deck, placed so that its right end falls on 0.94 w whatever
  // its radius.
  const x = 0.94 * w - dome
  return [
    rect(0.12 * w, 1, 0.76 * w, 0.46 * h),
    charge(0.08 * w, 0.47 * h, 0.84 * w, 0.1 * h),
    rect(1, 0.6 * h, w - 2, 0.22 * h, { rx: 4, sw: 1.8 }),
    path(chemin`M${x - dome},${0.6 * h} a${dome},${dome} 0 0 1 ${2 * dome},0`, { fill: FOND, sw: 1.4 }),
    dessinRoue(0.2 * w, 0.82 * h + s, s),
    dessinRoue(0.8 * w, 0.82 * h + s, s),
    ligne(0, h, w, h, { stroke: FIN, sw: 1, dash: '6 4' }),
  ].join('')
}

/** Cargo tricycle. */
export function triporteur(w: number, h: number): string {
  // The cap of 0.11 w keeps the rear wheel, centred at 0.14 w, short of the pedal gear: the wheel
  // reaches 0.25 w at most, and the gear, 0.35 c in size at 0.36 w, begins beyond 0.32 w.
  const c = Math.min(0.17 * h, 0.11 * w)
  const roue = h - 1 - c
  // Two strokes that share the joint at (0.3 w, 0.34 h). The frame ends on the axle line, and the
  // wheels and the gear are added last, over its ends.
  const cadre = chemin`M${0.14 * w},${roue} L${0.3 * w},${0.34 * h} L${0.5 * w},${0.62 * h} M${0.3 * w},${0.34 * h} L${0.36 * w},${roue} L${0.14 * w},${roue}`
  return [
    rect(0.5 * w, 1, 0.5 * w - 1, 0.58 * h - 1, { rx: 2, sw: 1.8 }),
    rect(0.5 * w + 4, 5, 0.5 * w - 9, 0.58 * h - 9, { fill: 'none', sw: 1 }),
    path(cadre, { sw: 1.8 }),
    ligne(0.22 * w, 0.3 * h, 0.36 * w, 0.3 * h, { sw: 2.6 }),
    ligne(0.44 * w, 0.62 * h, 0.42 * w, 0.16 * h, { sw: 1.6 }),
    ligne(0.36 * w, 0.16 * h, 0.46 * w, 0.16 * h, { sw: 2.4 }),
    ligne(0.74 * w, 0.58 * h, 0.74 * w, roue, { sw: 1.8 }),
    dessinRoue(0.14 * w, roue, c),
    dessinRoue(0.74 * w, roue, c),
    dessinRoue(0.36 * w, roue, 0.35 * c),
  ].join('')
}

/** A winch hauls a barrow up an incline. */
export function treuilBrouette(w: number, h: number): string {
  const [sommet, quai] = [0.74 * w, 0.3 * h]
  const b = Math.min(0.26 * w, 0.4 * h)
  // The y axis points down, so a climb to the right gives a negative angle: for 100 by 100 it is
  // atan2(-70, 74), about -43 degrees.
  const pente = Math.atan2(quai - h, sommet)
  // The barrow stands 42% of the way up, on the line from (0, h) to (sommet, quai). Both
  // coordinates use the same fraction; with different ones it would leave the slope.
  const [px, py] = [0.42 * sommet, h + 0.42 * (quai - h)]
  // Takes a point from the barrow's own axes, with origin on the slope and x pointing uphill, to
  // the drawing. The rope needs it because it is drawn outside the tilted group yet has to start
  // at the tray.
  const sur = (x: number, y: number): Point => [
    px + x * Math.cos(pente) - y * Math.sin(pente),
    py + x * Math.sin(pente) + y * Math.cos(pente),
  ]
  const c = Math.min(0.08 * h, 0.07 * w)
  // The drum centre is c + 3 above the platform, so the drum clears it by 3 and the two struts
  // have room underneath.
  const [tx, ty] = [0.88 * w, quai - c - 3]
  const caisse = chemin`M${-0.35 * b},${-0.55 * b} L${0.5 * b},${-0.55 * b} L${0.34 * b},${-0.2 * b} L${-0.2 * b},${-0.2 * b} Z`
  const brancard = chemin`M${0.36 * b},${-0.12 * b} L${-0.2 * b},${-0.2 * b} L${-0.62 * b},${-0.36 * b} M${-0.16 * b},${-0.2 * b} L${-0.2 * b},0`
  // Drawn as if on level ground at y = 0: the wheel centre is 0.12 b up with a radius of 0.12 b,
  // and the leg also ends at 0. Both therefore touch the slope once incliner has turned the group,
  // by an angle converted to degrees.
  const brouette = [
    path(brancard, { sw: 1.6 }),
    path(caisse, { fill: FOND, sw: 1.8 }),
    cercle(0.36 * b, -0.12 * b, 0.12 * b, { sw: 1.4 }),
  ]
  return [
    path(chemin`M0,${h} L${sommet},${quai} L${w},${quai}`, { sw: 2 }),
    ligne(sommet + 4, quai, sommet + 4, h),
    ligne(w - 4, quai, w - 4, h),
    ligne(0, h, w, h, { stroke: FIN, sw: 1 }),
    path(chemin`M${tx - c},${quai} L${tx},${ty} L${tx + c},${quai}`, { sw: 1.4 }),
    ligne(...sur(0.5 * b, -0.5 * b), tx - c, ty, { sw: 1.2, dash: '3 2' }),
    groupeRotor(tx, ty, cercle(tx, ty, c, { sw: 1.6 }) + ligne(tx, ty, tx + 0.7 * c, ty - 0.7 * c, { sw: 2 })),
    incliner(px, py, (pente * 180) / Math.PI, brouette.join('')),
  ].join('')
}

/** Container loading from a hopper with a telescopic chute. */
export function chargementConteneur(w: number, h: number): string {
  // Wheels of a pair are 0.1 w apart and each is at most 0.09 w across, so they do not overlap.
  const c = Math.min(0.065 * h, 12, 0.045 * w)
  const ondes = tousLes(Math.max(8, 0.04 * w), 0.12 * w, 0.9 * w)
  // The outlet is centred on 0.65 w, as are the two chute sections below it. Each section is
  // narrower than the one above and the last stops at 0.44 h, just over the container roof at 0.45
  // h; moving the hopper means moving all three.
  const tremie = chemin`M${0.5 * w},4 L${0.8 * w},4 L${0.69 * w},${0.24 * h} L${0.61 * w},${0.24 * h} Z`
  return [
    ligne(2, 2, 2, h - 1, { sw: 2 }),
    ligne(w - 2, 2, w - 2, h - 1, { sw: 2 }),
    ligne(2, 2, w - 2, 2, { sw: 2.6 }),
    path(tremie, { fill: FOND }),
    rect(0.62 * w, 0.24 * h, 0.06 * w, 0.1 * h, { sw: 1.2 }),
    rect(0.63 * w, 0.34 * h, 0.04 * w, 0.1 * h, { sw: 1.2 }),
    rect(0.08 * w, 0.45 * h, 0.84 * w, 0.35 * h, { sw: 1.8 }),
    traits(
      ondes.map((x) => [x, 0.45 * h + 2, x, 0.8 * h - 2]),
      { stroke: FIN, sw: 0.8 },
    ),
    ligne(0.06 * w, 0.8 * h + 2, 0.94 * w, 0.8 * h + 2, { sw: 2 }),
    ...[0.16, 0.26, 0.76, 0.86].map((x) => dessinRoue(x * w, h - 1 - c, c)),
  ].join('')
}
