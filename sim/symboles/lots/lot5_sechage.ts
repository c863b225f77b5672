/** Kiln, dryers, freezer and refrigeration. */
import {
  cercle,
  chemin,
  FIN,
  FOND,
  incliner,
  ligne,
  type Point,
  path,
  rect,
  rotor,
  type Segment,
  TR,
  texte,
  traits,
} from '../outils.ts'
import { boites, grains, tousLes } from './communs.ts'
import { cheminZigzag, dessinFlamme } from './communs_b.ts'

/**
 * Light fill shared by the gear ring of the kiln and the goods on the dryer trays.
 */
const CLAIR = '#E2E8F0'

/** Rotary kiln: fed at the high end, fired at the low end. */
export function fourRotatif(w: number, h: number): string {
  // Ends of the kiln axis on the page. The shell is drawn lying flat from the origin and then
  // tilted about (x1, y1), so its parts use lengths along the axis while supports and motor use
  // page positions.
  const [x1, y1, x2, y2] = [0.1 * w, 0.3 * h, 0.84 * w, 0.5 * h]
  // True length of the tilted axis; the mere horizontal distance would leave the shell short of
  // the hood. With w = 200 and h = 100 it is about 149.3 for 148 across, at a tilt of 7.7 degrees.
  const l = Math.hypot(x2 - x1, y2 - y1)
  const m = Math.min(0.12 * h, 0.08 * w)
  const angle = (Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI
  const r = Math.max(2.5, Math.min(4, 0.05 * h))
  // Turns a share of the axis into a page position. The shares 0.2, 0.47 and 0.74 recur in the
  // flat drawing, so a ring and its support, or the gear and its motor, must be moved in both
  // places.
  const sur = (part: number): Point => [x1 + part * (x2 - x1), y1 + part * (y2 - y1)]
  // A roller under the shell with its leg down to the ground. Its top lies 1 unit below m, where
  // the riding ring ends.
  const appui = (part: number): string => {
    const [x, y] = sur(part)
    return ligne(x, y + m + 2 * r, x, h, { sw: 2.2 }) + cercle(x, y + m + r + 1, r, { sw: 1.4 })
  }
  const [gx, gy] = sur(0.47)
  // Coordinates here are local: x runs from 0 to l and y = 0 is the axis. The flame has a negative
  // length because it starts at the low end and burns back up the kiln.
  const cylindre = [
    rect(0, -m, l, 2 * m, { sw: 1.8 }),
    dessinFlamme(l, 0, -0.28 * l, 0.55 * m),
    traits(
      [
        [0.2 * l, -m - 1, 0.2 * l, m + 1],
        [0.74 * l, -m - 1, 0.74 * l, m + 1],
      ],
      { sw: 3 },
    ),
    rect(0.47 * l - 2.5, -1.25 * m, 5, 2.5 * m, { fill: CLAIR, sw: 1.2 }),
  ]
  const c = Math.min(12, 0.2 * w)
  // The supports come before the shell, the hood and the chute after it, so these overlap its
  // ends. The rotor is placed from the page position of the gear, outside the tilted group.
  return [
    appui(0.2) + appui(0.74),
    ligne(gx, gy + m, gx, 0.82 * h, { sw: 1.6 }),
    rect(gx - c / 2, 0.82 * h, c, 0.14 * h, { rx: 1, sw: 1.4 }),
    texte(gx, 0.89 * h, 'M', { fs: Math.min(6, 0.12 * h) }),
    incliner(x1, y1, angle, cylindre.join('')),
    rect(x2, y2 - 1.7 * m, w - x2, 3.4 * m, { sw: 1.8 }),
    path(chemin`M0,0 L${1.6 * x1},0 L${1.3 * x1},${y1 - m} L${0.8 * x1},${y1 - m} Z`, { fill: FOND, sw: 1.4 }),
    rotor(gx, gy, 0.6 * m, 'croix'),
  ].join('')
}

/**
 * Outline of the vessel, wide at the top and narrowing between 0.2h and 0.32h to the bed. It
 * serves both as the drawn wall and, without inset, as the inner area registered in lot5.ts, so a
 * change affects both.
 */
export function cheminLitFluidise(w: number, h: number): string {
  return chemin`M${0.1 * w},0 L${0.1 * w},${0.2 * h} L${0.24 * w},${0.32 * h} L${0.24 * w},${0.9 * h} L${0.76 * w},${0.9 * h} L${0.76 * w},${0.32 * h} L${0.9 * w},${0.2 * h} L${0.9 * w},0 Z`
}

/** Fluidised bed: the gas that enters below carries the grains. */
export function litFluidise(w: number, h: number): string {
  // One sixth of the bed width, so that six waves starting at 0.24w end exactly on the other wall
  // at 0.76w.
  const pas = (0.52 * w) / 6
  // The alternating sign makes crests and hollows. A quadratic curve reaches half the height of
  // its control point, so the 3 gives waves of 1.5 units.
  const surface = [1, -1, 1, -1, 1, -1].map((sens) => chemin`q${pas / 2},${-3 * sens} ${pas},0`)
  // Shares of w and h, chosen within the bed: below the surface at 0.44h, above the grid at 0.72h
  // and between the walls.
  const particules = [
    [0.32, 0.52],
    [0.45, 0.6],
    [0.6, 0.5],
    [0.68, 0.64],
    [0.38, 0.66],
    [0.55, 0.68],
    [0.5, 0.52],
  ] as const
  return [
    path(cheminLitFluidise(w, h), { fill: FOND, sw: 1.8 }),
    ligne(0.24 * w, 0.72 * h, 0.76 * w, 0.72 * h, { sw: 2, dash: '3 2' }),
    path(chemin`M${0.24 * w},${0.44 * h} ${surface.join(' ')}`, { stroke: FIN, sw: 1 }),
    grains(
      particules.map(([x, y]): Point => [x * w, y * h]),
      Math.max(1.4, Math.min(2.4, 0.03 * w)),
    ),
    traits([
      [w / 2, 0.9 * h, w / 2, h],
      [w / 2, 0, w / 2, -4],
    ]),
  ].join('')
}

/** Spiral freezer: the belt climbs round a drum in the cold room. */
export function congelateurSpirale(w: number, h: number): string {
  // Radius of the fan housing. At most 0.07h around 0.17h, it ends above the coil box at 0.3h.
  const m = 0.07 * Math.min(w, h)
  // Eight belt runs, each 0.04h lower on the left than on the right. Being drawn after the drum,
  // they pass in front of it.
  const etages = Array.from({ length: 8 }, (_, k): Segment => {
    // The seven steps add up to 0.72h, so the right ends go from 0.12h to 0.84h and even the
    // lowest left end, at 0.88h, stays within the drum.
    const y = 0.12 * h + (k * 0.72 * h) / 7
    return [0.14 * w, y + 0.04 * h, 0.58 * w, y]
  })
  const batterie = cheminZigzag(0.69 * w, 0.36 * h, 0.89 * w, 0.76 * h, 8)
  return [
    rect(1, 1, w - 2, h - 2, { sw: 2 }),
    rect(4, 4, w - 8, h - 8, { fill: 'none', stroke: FIN, sw: 0.8, dash: '3 2' }),
    rect(0.25 * w, 0.1 * h, 0.22 * w, 0.8 * h, { sw: 1.6 }),
    traits(etages, { sw: 1.4 }),
    rect(0.66 * w, 0.3 * h, 0.26 * w, 0.52 * h, { sw: 1.4 }),
    path(batterie, { stroke: FIN, sw: 1 }),
    cercle(0.79 * w, 0.17 * h, m, { sw: 1.4 }),
    rotor(0.36 * w, h / 2, Math.min(0.07 * w, 0.07 * h), 'croix'),
    rotor(0.79 * w, 0.17 * h, 0.7 * m, 'croix'),
  ].join('')
}

/** Tray dryer with its heat pump. */
export function armoireSechage(w: number, h: number): string {
  const haut = 0.08 * h
  const l = 0.64 * w
  // Five trays divide the cabinet into six equal spaces, so none falls on the top or the bottom.
  // With h = 100 they lie about 15.3 apart, the first at 23.3.
  const claies = [1, 2, 3, 4, 5].map((k) => haut + ((h - haut) * k) / 6)
  // The goods are 2.5 high and start that much above the tray, so they stand on it; a step of at
  // least 5 leaves gaps between pieces 3 wide.
  const produits = claies.flatMap((y) => tousLes(Math.max(5, 0.08 * w), 4, l - 6).map((x): Point => [x, y - 2.5]))
  const [x, y] = [0.85 * w, 0.2 * h]
  const m = Math.min(0.1 * w, 0.1 * h)
  // Three ducts close the air loop: cabinet to fan, fan to the top of the heat pump at 0.4h, and
  // heat pump back to the cabinet at 0.78h.
  const gaines = chemin`M${l},${y} L${x - m},${y} M${x},${y + m} L${x},${0.4 * h} M${0.7 * w},${0.78 * h} L${l},${0.78 * h}`
  return [
    rect(1, haut, l - 1, h - 1 - haut, { sw: 1.8 }),
    traits(
      claies.map((cy): Segment => [1, cy, l, cy]),
      { sw: 1.2 },
    ),
    boites(produits, 3, 2.5, 0, { fill: CLAIR, stroke: FIN, sw: 0.7 }),
    path(gaines, { stroke: FIN, sw: 1.2 }),
    rect(0.7 * w, 0.4 * h, 0.3 * w - 1, 0.46 * h, { rx: 2, sw: 1.6 }),
    texte(x, 0.63 * h, 'PAC', { fs: Math.min(8, 0.08 * w) }),
    cercle(x, y, m, { sw: 1.4 }),
    rotor(x, y, 0.7 * m, 'croix'),
  ].join('')
}

/** Drum dryer: the film dries on the drum and is scraped off over the screw. */
export function sechoirCylindre(w: number, h: number): string {
  const [x, y] = [0.42 * w, 0.42 * h]
  // The bound of 0.34h also leaves room below: the trough ends about 1.53r under the drum centre,
  // at most near 0.94h.
  const r = Math.min(0.3 * w, 0.34 * h)
  // The small roll touches the drum: the offsets 0.65r and 0.65r times the root of 3 give a
  // distance of 1.3r, the sum of both radii. With r = 30 that is 39 = 30 + 9. Change the 0.3r of
  // the roll and these factors together.
  const [ax, ay] = [x - 0.65 * r, y + 0.65 * Math.sqrt(3) * r]
  // Direction of the knife, 25 degrees below the horizontal on the right since y grows downwards.
  // It starts on the drum surface and slopes down to the screw.
  const [cos, sin] = [Math.cos((25 * Math.PI) / 180), Math.sin((25 * Math.PI) / 180)]
  // Height of the screw casing; half of it is the corner radius, which rounds the ends fully.
  const b = Math.min(0.14 * h, 12)
  const [v1, v2, vy] = [0.64 * w, 0.98 * w, 0.82 * h]
  return [
    path(
      chemin`M${ax - 0.55 * r},${ay - 0.1 * r} L${ax - 0.35 * r},${ay + 0.4 * r} L${ax + 0.35 * r},${ay + 0.4 * r} L${ax + 0.55 * r},${ay - 0.1 * r}`,
    ),
    cercle(ax, ay, 0.3 * r, { sw: 1.4 }),
    cercle(x, y, r, { sw: 1.8 }),
    cercle(x, y, 0.14 * r, { sw: 1.2 }),
    ligne(x + r * cos, y + r * sin, x + 1.45 * r * cos, y + r * sin + 0.3 * r, { sw: 2.2 }),
    rect(v1, vy - b / 2, v2 - v1, b, { rx: b / 2, sw: 1.6 }),
    traits(
      tousLes(5, v1 + 5, v2 - 6).map((vx): Segment => [vx - 1.5, vy + b / 2 - 1, vx + 1.5, vy - b / 2 + 1]),
      { sw: 1.1 },
    ),
    rotor(x, y, 0.55 * r, 'croix'),
  ].join('')
}

/** Refrigeration package: compressor, condenser, expansion valve, evaporator. */
export function groupeFroid(w: number, h: number): string {
  const r = 0.16 * Math.min(w, h)
  const [x, y] = [0.2 * w, 0.5 * h]
  const [x1, x2, d] = [0.4 * w, 0.82 * w, 0.91 * w]
  // Three pieces of pipe with gaps from x1 to x2 at 0.2h and 0.8h, where the two exchangers stand.
  // The path starts above the compressor and ends below it, so with them the circuit is closed.
  const circuit = chemin`M${x},${y - r} L${x},${0.2 * h} L${x1},${0.2 * h} M${x2},${0.2 * h} L${d},${0.2 * h} L${d},${0.8 * h} L${x2},${0.8 * h} M${x1},${0.8 * h} L${x},${0.8 * h} L${x},${y + r}`
  // One coil, 0.12h high. Called with 0.14 and 0.74, it leaves 0.04h above and below in each
  // exchanger box.
  const batterie = (haut: number): string => cheminZigzag(x1 + 4, haut * h, x2 - 4, (haut + 0.12) * h, 8)
  // The valve path crosses itself at (d, y), on the right-hand pipe, and so forms two triangles
  // tip to tip. The compressor lines start exactly on its circle, as 0.8 and 0.6 give a distance
  // of r, and converge to the right.
  return [
    rect(0, 0, w, h, { fill: 'none', stroke: FIN, sw: 1, dash: '5 3' }),
    path(circuit, { sw: 1.6 }),
    cercle(x, y, r, { sw: 1.8 }),
    path(
      chemin`M${x - 0.8 * r},${y - 0.6 * r} L${x + 0.92 * r},${y - 0.35 * r} M${x - 0.8 * r},${y + 0.6 * r} L${x + 0.92 * r},${y + 0.35 * r}`,
      { sw: 1.2 },
    ),
    rect(x1, 0.1 * h, x2 - x1, 0.2 * h, { sw: 1.6 }),
    rect(x1, 0.7 * h, x2 - x1, 0.2 * h, { sw: 1.6 }),
    path(`${batterie(0.14)} ${batterie(0.74)}`, { stroke: FIN, sw: 1 }),
    path(chemin`M${d - 4},${y - 5} l8,0 l-8,10 l8,0 Z`, { fill: FOND, sw: 1.4 }),
  ].join('')
}

/** Refrigerated container. */
export function conteneur(w: number, h: number): string {
  // Divides the container: the cargo box takes 84 percent of the width, the cooling unit the rest.
  const x = 0.84 * w
  const [haut, bas] = [0.2 * h, 0.86 * h]
  const d = bas - haut
  // Fan radius, bounded by the unit in both directions: around 0.3d it ends by 0.5d, clear of the
  // grille that starts at 0.6d.
  const p = Math.min(0.36 * (w - x), 0.2 * d)
  const cx = (x + w) / 2
  const cy = haut + 0.3 * d
  // Upper left corners of the 4 by 4 fittings; the right and lower ones are moved back by 4 to
  // stay within the box.
  const coins = [
    [0, haut],
    [0, bas - 4],
    [x - 4, haut],
    [x - 4, bas - 4],
  ] satisfies Point[]
  return [
    rect(0, haut, x, d, { sw: 1.8 }),
    traits(
      tousLes(6, 6, x - 4).map((cx): Segment => [cx, haut + 3, cx, bas - 3]),
      { stroke: FIN, sw: 0.8 },
    ),
    boites(coins, 4, 4, 0, { fill: TR, sw: 0.8 }),
    rect(x, haut, w - x, d, { sw: 1.8 }),
    cercle(cx, cy, p, { sw: 1.2 }),
    traits(
      tousLes(4, haut + 0.6 * d, bas - 3).map((y): Segment => [x + 2, y, w - 2, y]),
      { stroke: FIN, sw: 0.8 },
    ),
    rotor(cx, cy, 0.7 * p, 'croix'),
  ].join('')
}
