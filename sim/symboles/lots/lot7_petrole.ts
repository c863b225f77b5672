/** Pipeline, pig trap, coker, catalytic cracker, steam turbine. */
import { cercle, chemin, FIN, FOND, groupeRotor, ligne, path, rect, type Segment, texte, traits } from '../outils.ts'
import { cheminColonne, dessinFlammeVerticale, tousLes } from './communs.ts'
import { interieurBac } from './communs_b.ts'

/**
 * Brown stroke shared by the ground line and its hatching.
 */
const TERRE = '#92400E'

/** Bow-tie of a valve on a horizontal line, as path data. */
const papillon = (x: number, y: number, o: number, p: number): string =>
  chemin`M${x - o},${y - p} L${x - o},${y + p} L${x + o},${y - p} L${x + o},${y + p} Z`

/** Buried pipeline with a block valve. */
export function pipeline(w: number, h: number): string {
  const [sol, y, x] = [0.4 * h, 0.72 * h, w / 2]
  const d = Math.min(0.12 * h, 10)
  // Half the length of the valve; its half height is 0.7 v.
  const v = Math.min(0.16 * h, 0.1 * w)
  // The pipe walls come first, then a patch edged in the background colour, then the filled bow
  // tie, so the pipe does not run through the valve. The stem rises from the buried axis at 0.72 h
  // past the ground at 0.4 h to its handle.
  return [
    ligne(0, sol, w, sol, { stroke: TERRE, sw: 1.6 }),
    traits(
      tousLes(10, 6, w).map((hx): Segment => [hx, sol, hx - 4, sol + 5]),
      { stroke: TERRE, sw: 0.9 },
    ),
    traits(
      [
        [0, y - d / 2, w, y - d / 2],
        [0, y + d / 2, w, y + d / 2],
      ],
      { sw: 1.8 },
    ),
    rect(x - v, y - 0.7 * v, 2 * v, 1.4 * v, { stroke: FOND, sw: 1 }),
    path(papillon(x, y, v, 0.7 * v), { fill: FOND, sw: 1.6 }),
    ligne(x, y, x, 0.14 * h, { sw: 1.6 }),
    ligne(x - 0.8 * v, 0.14 * h, x + 0.8 * v, 0.14 * h, { sw: 1.8 }),
  ].join('')
}

/** Pig trap: the barrel is wider than the line. */
export function gareRacleurs(w: number, h: number): string {
  const a = Math.min(0.44 * h, 0.3 * w)
  const y = h / 2
  const [x1, x2, x3] = [0.1 * w, 0.62 * w, 0.72 * w]
  // Half heights of barrel and line: the line is 0.45 of the barrel's height.
  const [r, n] = [a / 2, 0.225 * a]
  const l = x2 - x1
  // The slope between x2 and x3 joins the two heights, and the line then leaves through the right
  // edge.
  const corps = chemin`M${x1},${y - r} L${x2},${y - r} L${x3},${y - n} L${w},${y - n} L${w},${y + n} L${x3},${y + n} L${x2},${y + r} L${x1},${y + r} Z`
  // The pig covers 0.3 to 0.58 of the barrel's length, so it stays clear of the nozzles at 0.8.
  const [rx, rl] = [x1 + 0.3 * l, 0.28 * l]
  const tubulure = x1 + 0.8 * l
  // The pig's body is 0.68 a high and its discs 0.84 a, so both fit inside the barrel. The closure
  // at the left stands 3 units proud of it above and below. The nozzles are drawn before the
  // filled barrel, which covers their line ends.
  return [
    traits(
      [
        [tubulure, y - r, tubulure, 0.1 * h],
        [tubulure, y + r, tubulure, 0.9 * h],
        [tubulure - 3, 0.1 * h, tubulure + 3, 0.1 * h],
        [tubulure - 3, 0.9 * h, tubulure + 3, 0.9 * h],
      ],
      { sw: 1.8 },
    ),
    path(corps, { fill: FOND, sw: 1.8 }),
    rect(0.05 * w, y - r - 3, 0.05 * w, a + 6, { rx: 1, sw: 1.6 }),
    rect(rx, y - 0.34 * a, rl, 0.68 * a, { rx: 0.2 * a, fill: '#E2E8F0', sw: 1.4 }),
    traits(
      [0.33, 0.67].map((part): Segment => [rx + part * rl, y - 0.42 * a, rx + part * rl, y + 0.42 * a]),
      { stroke: FIN, sw: 1.6 },
    ),
  ].join('')
}

/** The two coke drums, m units inside, as path data. */
export function cheminCokeurs(w: number, h: number, m = 0): string {
  const c = Math.min(0.3 * w, 0.45 * h)
  // The inset m moves the corner in and is taken twice from width and height, so the drum shrinks
  // evenly about its axis. With c at most 0.3 w, at least 0.2 w stays free between the drums.
  const ballon = (x: number): string => cheminColonne(x - c / 2 + m, m, c - 2 * m, 0.66 * h - 2 * m)
  return `${ballon(0.25 * w)} ${ballon(0.75 * w)}`
}

/** Delayed coker: the heater feeds one drum while the other is emptied. */
export function coker(w: number, h: number): string {
  const x = w / 2
  const y = 0.78 * h
  const four = Math.min(0.3 * w, 0.3 * h)
  const f = Math.min(9, 0.11 * h)
  // Both drum outlets at 0.66 h drop to one header at y, and a single pipe joins its middle to the
  // heater's roof at 0.86 h.
  const collecteur = chemin`M${0.25 * w},${0.66 * h} L${0.25 * w},${y} L${0.75 * w},${y} L${0.75 * w},${0.66 * h} M${x},${y} L${x},${0.86 * h}`
  // The filled valve is painted over the header's junction, so the header has to come first. The
  // flame stands 2 units above the bottom edge, inside the heater.
  return [
    path(cheminCokeurs(w, h), { sw: 1.8 }),
    path(collecteur, { sw: 1.6 }),
    path(papillon(x, y, 5, 4), { fill: FOND, sw: 1.4 }),
    rect(x - four / 2, 0.86 * h, four, 0.14 * h - 1, { sw: 1.6 }),
    dessinFlammeVerticale(x, h - 2, f),
  ].join('')
}

/** Riser tube on the left, reactor vessel of width v and height d at the top right. */
function cadreRiser(w: number, h: number): { x: number; t: number; v: number; d: number } {
  const v = Math.min(0.55 * w, 0.7 * h)
  // The tube is between 5 and 14 units wide, so it stays visible in a small box and slim in a
  // large one. The vessel's height is limited by its width too, which keeps its shape in a tall
  // box.
  return { x: 0.2 * w, t: Math.max(Math.min(0.14 * w, 14), 5), v, d: Math.min(0.42 * h, 1.3 * v) }
}

/**
 * Gives the inside of the riser tube alone, not of the vessel: the rectangle drawn by riser, from
 * 0.35 d to h - 2, pulled in by 1.5 on all sides.
 */
export function interieurRiser(w: number, h: number): string {
  const { x, t, d } = cadreRiser(w, h)
  return interieurBac(x - t / 2 + 1.5, 0.35 * d + 1.5, x + t / 2 - 1.5, h - 3.5)
}

/** Catalytic cracker: oil and catalyst rise together and part in the cyclone. */
export function riser(w: number, h: number): string {
  const { x, t, v, d } = cadreRiser(w, h)
  const [x1, x2] = [w - 1 - v, w - 1]
  const cx = (x1 + x2) / 2
  // The roof's control point is above the box at -0.16 d, but the curve reaches halfway to it: its
  // top lies at 0.09 d - 0.08 d = 0.01 d, where the outlet pipe starts.
  const cuve = chemin`M${x1},${0.18 * d} Q${cx},${-0.16 * d} ${x2},${0.18 * d} L${x2},${0.75 * d} L${cx + 0.1 * v},${d} L${cx - 0.1 * v},${d} L${x1},${0.75 * d} Z`
  const l = 0.14 * v
  const cyclone = chemin`M${cx - l},${0.25 * d} L${cx + l},${0.25 * d} L${cx + l},${0.45 * d} L${cx + 0.2 * l},${0.72 * d} L${cx - 0.2 * l},${0.72 * d} L${cx - l},${0.45 * d} Z`
  // The lower bound keeps the section under the vessel at least 4 units high in a very small box.
  const bas = Math.max(d + 4, 0.86 * h)
  // The flow goes up the tube, across at 0.3 d into the vessel, down through the narrow section
  // and back along the dashed line to the tube's right wall at 0.94 h. The outlet pipe ends at y =
  // -4, outside the box.
  return [
    rect(x - t / 2, 0.35 * d, t, h - 2 - 0.35 * d, { fill: 'none', sw: 1.8 }),
    path(chemin`M${x},${0.35 * d} L${x},${0.3 * d} L${x1},${0.3 * d}`, { sw: 2 }),
    path(cuve, { sw: 1.8 }),
    path(cyclone, { stroke: FIN, sw: 1.2 }),
    rect(cx - l, d, 2 * l, bas - d, { sw: 1.6 }),
    path(chemin`M${cx},${bas} L${cx},${0.94 * h} L${x + t / 2},${0.94 * h}`, { sw: 1.4, dash: '5 2' }),
    ligne(cx, 0.01 * d, cx, -4),
  ].join('')
}

/** Steam turbine and its generator. */
export function turbine(w: number, h: number): string {
  const y = h / 2
  const [x1, x2] = [0.12 * w, 0.62 * w]
  const d = Math.min(0.28 * h, 0.2 * w)
  // Half height at the exhaust end. Both of its limits exceed those of d, so the casing always
  // widens along the flow.
  const e = Math.min(0.46 * h, 0.36 * w)
  const g = Math.min(0.13 * w, 0.22 * h)
  // Four fifths of the way along the casing, where its underside lies at y + 0.2 d + 0.8 e.
  const echappement = 0.52 * w
  // The rotor cross sits at the middle of the casing, halfway between 0.12 w and 0.62 w.
  const [cx, a] = [0.37 * w, 0.5 * d]
  // The exhaust pipe starts at y + 0.8 e, inside the casing, so the filled casing has to be
  // painted after it to hide the overlap. The shaft ends at w - 2 g - 1, the left side of the
  // generator, which keeps 1 unit from the right edge.
  return [
    ligne(0, y - 0.4 * d, x1, y - 0.4 * d, { sw: 2 }),
    ligne(echappement, y + 0.8 * e, echappement, h, { sw: 2 }),
    ligne(x2, y, w - 2 * g - 1, y, { sw: 2 }),
    path(chemin`M${x1},${y - d} L${x2},${y - e} L${x2},${y + e} L${x1},${y + d} Z`, { fill: FOND, sw: 1.8 }),
    groupeRotor(
      cx,
      y,
      traits(
        [
          [cx - a, y, cx + a, y],
          [cx, y - a, cx, y + a],
        ],
        { stroke: FIN, sw: 1.2 },
      ),
    ),
    cercle(w - g - 1, y, g, { sw: 1.8 }),
    texte(w - g - 1, y, 'G', { fs: Math.min(11, 1.1 * g) }),
  ].join('')
}
