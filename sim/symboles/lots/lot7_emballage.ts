/** Fillers, cappers, wrappers, palletising. */
import {
  cercle,
  chemin,
  FIN,
  FOND,
  groupe,
  groupeRotor,
  ligne,
  type Point,
  path,
  rect,
  type Segment,
  TR,
  texte,
  traits,
} from '../outils.ts'
import { boites, bulles } from './communs.ts'
import { dessinTapis } from './communs_b.ts'

/** Belt conveyor across the box. */
export function convoyeur(w: number, h: number, y: number): string {
  // hautTapis repeats this formula for the belt's top. Change both together, or the products no
  // longer stand on the belt.
  const p = Math.min(0.06 * h, 5)
  return dessinTapis(p + 1, w - p - 1, y, p)
}

/** The top of that belt. */
export const hautTapis = (h: number, y: number): number => y - Math.min(0.06 * h, 5)

/** Rotary filler between its infeed and outfeed stars. */
export function remplisseuseRotative(w: number, h: number): string {
  // With a star on each side the machine is 3.32 r wide, about 0.93 w at most, so it fits between
  // the side edges.
  const r = Math.min(0.28 * w, 0.36 * h)
  const s = 0.33 * r
  // The lower bound keeps the wheel 2 units below the top edge in a flat box.
  const [x, y] = [w / 2, Math.max(r + 2, (h - 2.6 * r - s - 3) / 2 + r)]
  const becs = Array.from({ length: 10 }, (_, k): Point => {
    // Ten valves, 36 degrees apart, on a circle of 0.78 r.
    const angle = (k * Math.PI) / 5
    return [x + 0.78 * r * Math.cos(angle), y + 0.78 * r * Math.sin(angle)]
  })
  const [y2, a] = [y + 0.6 * r, 0.7 * s]
  // A star touches the wheel's side line at x - r or x + r, lowered by 0.6 r. Its cross arms stop
  // at 0.7 s, inside the rim.
  const etoile = (cx: number): string =>
    cercle(cx, y2, s, { sw: 1.4 }) +
    traits(
      [
        [cx - a, y2, cx + a, y2],
        [cx, y2 - a, cx, y2 + a],
      ],
      { sw: 1.2 },
    )
  // The valves and the thin spoke turn in the rotor group about (x, y). The rim and the hub are
  // drawn outside it and stand still, and the guide line passes 2 units under the stars.
  return [
    ligne(0, y2 + s + 2, w, y2 + s + 2, { stroke: FIN, sw: 1.2 }),
    etoile(x - r - s) + etoile(x + r + s),
    cercle(x, y, r, { sw: 1.8 }),
    groupeRotor(
      x,
      y,
      ligne(x - 0.5 * r, y, x + 0.5 * r, y, { stroke: FIN, sw: 1 }) +
        bulles(becs, Math.max(0.1 * r, 1.5), { stroke: TR, sw: 1.2 }),
    ),
    cercle(x, y, 0.18 * r, { sw: 1.4 }),
  ].join('')
}

/** Inkjet or laser coder over its conveyor. */
export function marqueur(w: number, h: number): string {
  const tapis = hautTapis(h, 0.82 * h)
  const l = Math.min(0.14 * w, 0.208 * h)
  // The centre line of the middle box, whose left side is at 0.44 w; the print head is placed over
  // it.
  const x = 0.44 * w + l / 2
  // The head is at least 24 units wide to hold its label, unless 0.9 w is smaller.
  const tete = Math.min(0.9 * w, Math.max(0.24 * w, 24))
  // The dashed jet ends at 0.5 h, where the box tops lie while the belt's 0.06 h is below its cap
  // of 5. With h = 50 that is 41 - 3 - 13 = 25.
  return [
    convoyeur(w, h, 0.82 * h),
    boites(
      [0.14, 0.44, 0.74].map((part): Point => [part * w, tapis - 0.26 * h]),
      l,
      0.26 * h,
      1,
      { sw: 1.4 },
    ),
    ligne(x, 0.34 * h, x, 0.42 * h, { sw: 2 }),
    ligne(x, 0.42 * h, x, 0.5 * h, { stroke: FIN, sw: 1, dash: '2 2' }),
    rect(x - tete / 2, 0.14 * h, tete, 0.2 * h, { rx: 3, sw: 1.8 }),
    texte(x, 0.24 * h, 'INK', { fs: Math.min(8, 0.11 * h) }),
  ].join('')
}

/**
 * Draws a capping head above a bottle: fixed motor and spindle, a moving chuck, then the cap
 * already on the neck.
 */
export function boucheuse(w: number, h: number): string {
  const x = w / 2
  const a = Math.min(0.3 * w, 0.28 * h)
  // The outline mirrors about x. The body is a wide, and two curves draw it in to a neck of 0.4 a.
  const bouteille = chemin`M${x - a / 2},${0.9 * h} L${x - a / 2},${0.6 * h} Q${x - 0.2 * a},${0.54 * h} ${x - 0.2 * a},${0.48 * h} L${x - 0.2 * a},${0.41 * h} L${x + 0.2 * a},${0.41 * h} L${x + 0.2 * a},${0.48 * h} Q${x + 0.2 * a},${0.54 * h} ${x + a / 2},${0.6 * h} L${x + a / 2},${0.9 * h} Z`
  // The chuck ends at 0.34 h and the cap starts at 0.37 h, which leaves a visible gap. The cap is
  // drawn after the bottle because it overlaps the neck's top at 0.41 h.
  return [
    rect(x - 0.6 * a, 0, 1.2 * a, 0.16 * h, { rx: 2 }),
    texte(x, 0.08 * h, 'M', { fs: Math.min(10, 0.12 * h) }),
    ligne(x, 0.16 * h, x, 0.26 * h, { sw: 2 }),
    groupe(
      'pid-rotor-lin',
      rect(x - 0.3 * a, 0.26 * h, 0.6 * a, 0.08 * h, { sw: 1.4 }) +
        ligne(x - 0.3 * a, 0.3 * h, x + 0.3 * a, 0.3 * h, { stroke: FIN, sw: 0.9 }),
    ),
    path(bouteille, { fill: FOND, sw: 1.6 }),
    rect(x - 0.26 * a, 0.37 * h, 0.52 * a, 0.05 * h, { rx: 1, sw: 1.4 }),
    ligne(0, 0.9 * h, w, 0.9 * h, { sw: 2 }),
  ].join('')
}

/** Shrink wrapper: loose products go in, a pack comes out. */
export function fardeleuse(w: number, h: number): string {
  const tapis = hautTapis(h, 0.84 * h)
  const l = Math.min(0.16 * w, 0.28 * h)
  const haut = tapis - 0.2 * h
  const entree = 0.06 * w
  // t mirrors the control point of the q before it, so each heat line bends right and then left,
  // from 0.26 h down to 0.46 h.
  const chaleur = [0.39, 0.5, 0.61].map(
    (part) => chemin`M${part * w},${0.26 * h} q4,${0.05 * h} 0,${0.1 * h} t0,${0.1 * h}`,
  )
  // The tunnel has no floor and its walls stop 4 units above the belt, where the products pass.
  // Both packs have the same size: two inner lines show three loose products going in, and rounded
  // corners show the film coming out.
  return [
    convoyeur(w, h, 0.84 * h),
    path(
      chemin`M${0.28 * w},${tapis - 4} L${0.28 * w},${0.18 * h} L${0.72 * w},${0.18 * h} L${0.72 * w},${tapis - 4}`,
      { sw: 1.8 },
    ),
    path(chaleur.join(' '), { stroke: '#EA580C', sw: 1.4 }),
    rect(entree, haut, l, 0.2 * h, { sw: 1.4 }),
    traits(
      [1, 2].map((k): Segment => [entree + (k * l) / 3, haut, entree + (k * l) / 3, tapis]),
      { stroke: FIN, sw: 0.9 },
    ),
    rect(0.94 * w - l, haut, l, 0.2 * h, { rx: 4, sw: 1.4 }),
  ].join('')
}

/**
 * Draws a strapping arch around a package, with the strap across its middle and the strap reel at
 * the right.
 */
export function cercleuse(w: number, h: number): string {
  const [x1, x2] = [0.2 * w, 0.72 * w]
  const l = x2 - x1
  const x = (x1 + x2) / 2
  const c = Math.min(6, 0.15 * h)
  // The arch is open at the bottom, with its feet at 0.9 h on the table line; c rounds the two
  // upper corners.
  const arche = chemin`M${x1},${0.9 * h} L${x1},${0.08 * h + c} Q${x1},${0.08 * h} ${x1 + c},${0.08 * h} L${x2 - c},${0.08 * h} Q${x2},${0.08 * h} ${x2},${0.08 * h + c} L${x2},${0.9 * h}`
  const g = Math.min(0.1 * w, 0.12 * h)
  // Keeps the reel 2 units inside the right edge.
  const [bx, by] = [w - g - 2, 0.3 * h]
  // The package is 0.7 of the arch's width and centred in it, so the strap at x divides both in
  // half. The reel's rim and spoke turn about the same (bx, by) given to the group, while the hub
  // stays outside.
  return [
    path(arche, { sw: 2.4 }),
    rect(x1 + 0.15 * l, 0.42 * h, 0.7 * l, 0.42 * h, { sw: 1.6 }),
    ligne(x, 0.42 * h, x, 0.84 * h, { sw: 1.8 }),
    ligne(0, 0.87 * h, w, 0.87 * h, { stroke: FIN, sw: 1 }),
    ligne(0, 0.9 * h, w, 0.9 * h, { sw: 1.8 }),
    groupeRotor(bx, by, cercle(bx, by, g, { sw: 1.4 }) + ligne(bx - g, by, bx + g, by, { stroke: FIN, sw: 0.9 })),
    cercle(bx, by, 0.3 * g, { sw: 1.2 }),
  ].join('')
}

/** Stretch wrapper: the load turns, the film carriage climbs its mast. */
export function banderoleuse(w: number, h: number): string {
  // The turntable is 1.2 a wide around 0.38 w. With a at most 0.5 w its left end stays at or right
  // of 0.08 w.
  const a = Math.min(0.5 * w, 0.7 * h)
  const x = 0.38 * w
  const sol = 0.9 * h
  const palette = sol - 0.06 * h
  const [x1, x2] = [x - 0.45 * a, x + 0.45 * a]
  // Each film band climbs 0.08 h from left to right across the load, which suggests a spiral.
  const film = [0.3, 0.46, 0.62].map((y): Segment => [x1, (y + 0.08) * h, x2, y * h])
  const c = Math.min(0.12 * w, 14)
  // Widths step down from turntable (1.2 a) to pallet (a) to load (0.9 a). The film leaves at 0.44
  // h, the middle of the carriage, and ends at the load's right side x2.
  return [
    path(chemin`M${x - 0.4 * a},${sol} Q${x},${sol + 0.12 * h} ${x + 0.4 * a},${sol}`, { sw: 1.4 }),
    groupe('pid-rotor-lin', ligne(x - 0.6 * a, sol, x + 0.6 * a, sol, { sw: 2.4 })),
    rect(x - a / 2, palette, a, 0.06 * h, { sw: 1.2 }),
    rect(x1, 0.18 * h, 0.9 * a, palette - 0.18 * h, { sw: 1.8 }),
    traits(film, { stroke: FIN, sw: 1 }),
    rect(0.9 * w, 0.02 * h, 4, 0.88 * h, { sw: 1.4 }),
    ligne(0.9 * w - c, 0.44 * h, x2, 0.44 * h, { stroke: FIN, sw: 1 }),
    rect(0.9 * w - c, 0.34 * h, c, 0.2 * h, { rx: 2, sw: 1.4 }),
  ].join('')
}

/** Case packer: a gripper lifts the products into the open case. */
export function encartonneuse(w: number, h: number): string {
  const sol = 0.9 * h
  // Three products at a pitch of 1.3 l end 3.6 l after 0.04 w, at 0.4 w at most, so they stay
  // clear of the case flap at 0.49 w.
  const l = Math.min(0.1 * w, 0.14 * h)
  const [x1, x2] = [0.55 * w, 0.92 * w]
  const x = (x1 + x2) / 2
  // The rod starts at the bottom of the carriage. The relative strokes draw the left finger up,
  // the bar across and the right finger down, 0.08 w to either side of the case's middle.
  const pince = chemin`M${x},${0.12 * h} L${x},${0.3 * h} M${x - 0.08 * w},${0.38 * h} l0,${-0.08 * h} l${0.16 * w},0 l0,${0.08 * h}`
  // The case is a single open stroke whose ends lean outwards as flaps. The fingers stop at 0.38
  // h, above its mouth at 0.5 h.
  return [
    ligne(0, sol, w, sol, { sw: 2 }),
    boites(
      [0, 1, 2].map((k): Point => [0.04 * w + 1.3 * k * l, sol - 0.2 * h]),
      l,
      0.2 * h,
      1,
      { sw: 1.4 },
    ),
    path(
      chemin`M${x1 - 0.06 * w},${0.38 * h} L${x1},${0.5 * h} L${x1},${sol} L${x2},${sol} L${x2},${0.5 * h} L${x2 + 0.06 * w},${0.38 * h}`,
      { sw: 1.8 },
    ),
    ligne(0.08 * w, 0.06 * h, 0.95 * w, 0.06 * h, { sw: 2.2 }),
    rect(x - 0.07 * w, 0.04 * h, 0.14 * w, 0.08 * h, { rx: 1, sw: 1.4 }),
    path(pince, { sw: 1.6 }),
  ].join('')
}

/** Palletising robot. */
export function robot(w: number, h: number): string {
  const sol = 0.92 * h
  const r = Math.max(2.5, 0.035 * Math.min(w, h))
  // Points run from the base to the wrist, and their order is the order of the stroke. The literal
  // is inferred as number[][], so the casts restore the pair type.
  const bras = [
    [0.26, 0.78],
    [0.38, 0.26],
    [0.66, 0.1],
    [0.74, 0.34],
  ].map(([x, y]) => [(x as number) * w, (y as number) * h] as Point)
  // The last point carries the gripper, so moving it in the table moves plate and fingers too.
  const [px, py] = bras[3] as Point
  const p = Math.min(0.18 * w, 0.2 * h)
  const caisses: Point[] = [
    [0.54 * w, 0.72 * h],
    [0.75 * w, 0.72 * h],
  ]
  // The first three points get joint circles and the last gets the gripper plate instead. The
  // boxes end at 0.87 h, where the pallet starts, and the pallet ends on the floor at 0.92 h.
  return [
    path(bras.map(([x, y], k) => chemin`${k ? 'L' : 'M'}${x},${y}`).join(' '), { sw: 3 }),
    rect(0.21 * w, 0.78 * h, 0.1 * w, 0.07 * h, { sw: 1.4 }),
    rect(0.16 * w, 0.84 * h, 0.2 * w, 0.08 * h, { sw: 1.8 }),
    ...bras.slice(0, 3).map(([x, y]) => cercle(x, y, r, { sw: 1.4 })),
    rect(px - p / 2, py, p, 0.05 * h, { sw: 1.4 }),
    traits(
      [
        [px - 0.4 * p, py + 0.05 * h, px - 0.4 * p, py + 0.13 * h],
        [px + 0.4 * p, py + 0.05 * h, px + 0.4 * p, py + 0.13 * h],
      ],
      { sw: 1.6 },
    ),
    boites(caisses, 0.2 * w, 0.15 * h, 0, { sw: 1.4 }),
    rect(0.52 * w, 0.87 * h, 0.46 * w, 0.05 * h, { sw: 1.2 }),
    ligne(0, sol, w, sol, { sw: 1.8 }),
  ].join('')
}
