/** Mineral processing machines. */
import {
  cercle,
  chemin,
  FIN,
  FOND,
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
import { boites, bulles, cheminCapsuleHorizontale, tousLes } from './communs.ts'

/**
 * Draws ore-treatment machines as SVG markup in a w by h box. Wheels, blades and rollers are built
 * around a centre computed first, and that same centre is given to their rotor group, so both must
 * change together. Vessels, liquid lines and shafts stay outside these groups and do not turn.
 * Repeated parts such as spokes, holes and agitators come from index or spacing formulas that
 * follow the box size.
 */
const EAU = '#0EA5E9'
/**
 * Shared style of the small hub dots, drawn after and outside the rotor groups so that they cover
 * the crossing of the lines beneath.
 */
const point = { fill: TR, sw: 0.5 }

/** Dense-medium bath: the wheel lifts out what sinks. */
export function bacMilieuDense(w: number, h: number): string {
  const c = Math.min(0.22 * w, 0.48 * h)
  const [x, y] = [0.06 * w + c, h - 2 - c]
  const p = Math.min(0.16 * h, 0.07 * w)
  const [px, py] = [0.7 * w, 0.3 * h]
  const q = Math.min(6, 0.24 * c)
  // Unit vectors 45° apart, used twice: at length c for the spokes and 0.86 c for the buckets.
  // With c = 30 the bucket centres lie 25.8 from the hub, which keeps them near the rim.
  const rayons = [0, 1, 2, 3, 4, 5, 6, 7].map((k): Point => {
    const angle = (k * Math.PI) / 4
    return [Math.cos(angle), Math.sin(angle)]
  })
  // Rim, spokes and buckets share one group so that they turn as one. The rim has no fill, which
  // leaves the liquid line drawn before it visible.
  const roue = [
    cercle(x, y, c, { fill: 'none', sw: 1.8 }),
    traits(
      rayons.map(([dx, dy]) => [x, y, x + c * dx, y + c * dy]),
      { stroke: FIN, sw: 0.9 },
    ),
    boites(
      rayons.map(([dx, dy]) => [x + 0.86 * c * dx - q / 2, y + 0.86 * c * dy - q / 2]),
      q,
      q,
      0,
      { sw: 1.2 },
    ),
  ]
  return [
    path(chemin`M1,${0.3 * h} L${0.08 * w},${h - 1} L${0.88 * w},${h - 1} L${w - 1},${0.3 * h}`, { sw: 1.8 }),
    ligne(0.04 * w, 0.42 * h, 0.96 * w, 0.42 * h, { stroke: EAU, sw: 1, dash: '5 3' }),
    groupeRotor(x, y, roue.join('')),
    cercle(x, y, 2.5, point),
    groupeRotor(
      px,
      py,
      path(chemin`M${px - p},${py - p} L${px + p},${py + p} M${px - p},${py + p} L${px + p},${py - p}`),
    ),
    cercle(px, py, 2, point),
  ].join('')
}

export function cheminAutoclavePox(w: number, h: number): string {
  // The vessel starts at 0.3 h to leave the space above for the agitator drives. autoclavePox
  // strokes this same path, so a change here moves both.
  return cheminCapsuleHorizontale(1, 0.3 * h, w - 1, h - 1)
}

/** Pressure-oxidation autoclave: stirred compartments between weirs. */
export function autoclavePox(w: number, h: number): string {
  const haut = 0.3 * h
  const b = h - 1 - haut
  // About one compartment per 60 units, held between 3 and 6: w = 240 gives 4, while w = 100
  // rounds to 2 and is raised to 3.
  const n = Math.max(3, Math.min(6, Math.round(w / 60)))
  const m = (0.84 * w) / n
  const s = Math.min(0.5 * m, 0.16 * h, 16)
  const y = haut + 0.62 * b
  const r = Math.min(0.3 * m, 0.34 * b)
  // n compartments need n - 1 weirs. At w = 240, m = 50.4 and they stand at 69.6, 120 and 170.4;
  // the top 35% of the vessel stays open above them.
  const deversoirs = Array.from({ length: n - 1 }, (_, k): Segment => {
    const x = 0.08 * w + m * (k + 1)
    return [x, h - 4, x, haut + 0.35 * b]
  })
  // Adding 0.5 centres the shaft between weirs. The blades reach at most 0.3 m sideways, short of
  // the weirs at 0.5 m.
  const agitateur = (k: number): string => {
    const x = 0.08 * w + m * (k + 0.5)
    return [
      rect(x - s / 2, 1, s, 0.8 * s, { rx: 2, sw: 1.4 }),
      texte(x, 1 + 0.4 * s, 'M', { fs: 0.5 * s }),
      ligne(x, 1 + 0.8 * s, x, y),
      groupeRotor(x, y, path(chemin`M${x - r},${y - 3} L${x + r},${y + 3} M${x - r},${y + 3} L${x + r},${y - 3}`)),
    ].join('')
  }
  return [
    path(cheminAutoclavePox(w, h), { sw: 2 }),
    path(cheminCapsuleHorizontale(5, haut + 4, w - 5, h - 5), { stroke: FIN, sw: 0.9, dash: '4 3' }),
    traits(deversoirs, { sw: 1.4 }),
    ...Array.from({ length: n }, (_, k) => agitateur(k)),
  ].join('')
}

/** Trommel: undersize falls through the holes, the rest leaves at the end. */
export function trommel(w: number, h: number): string {
  const c = Math.min(0.0336 * h, 3.2)
  const pas = Math.max(3.2 * c, 7)
  const tambour = chemin`M1,${0.12 * h} L${0.86 * w},${0.17 * h} L${0.86 * w},${0.65 * h} L1,${0.6 * h} Z`
  const tremie = chemin`M${0.28 * w},${0.68 * h} L${0.84 * w},${0.7 * h} L${0.62 * w},${h - 1} L${0.48 * w},${h - 1} Z`
  // The last term tilts the rows with the drum, which drops 0.05 h along its length. At h = 100 a
  // hole halfway across the box is lowered by 2.5.
  const trous = tousLes(pas, 0.28 * w + c, 0.83 * w - c).flatMap((x) =>
    tousLes(pas, 0.12 * h + 2 * c + 1, 0.6 * h - 2 * c).map((y): Point => [x, y + (0.05 * h * x) / w]),
  )
  // Adding r to the height of the sloping underside, about 0.607 h and 0.646 h at the two
  // supports, makes the rollers touch the drum from below.
  const r = Math.min(0.07 * h, 6)
  return [
    path(tambour, { fill: FOND, sw: 1.8 }),
    bulles(trous, c),
    ligne(0.25 * w, 0.134 * h, 0.25 * w, 0.614 * h, { sw: 1.4 }),
    path(tremie, { fill: FOND }),
    path(chemin`M${0.86 * w},${0.55 * h} L${w},${0.75 * h}`, { sw: 1.8 }),
    cercle(0.12 * w, 0.607 * h + r, r, { sw: 1.4 }),
    cercle(0.78 * w, 0.646 * h + r, r, { sw: 1.4 }),
  ].join('')
}

/** Edge-runner mill: two wheels roll round the pan. */
export function meulesVerticales(w: number, h: number): string {
  // The wheels stand at 0.3 w and 0.7 w, so a radius of at most 0.2 w keeps them from crossing the
  // central shaft at 0.5 w.
  const c = Math.min(0.3 * h, 0.2 * w)
  const y = h - 3 - c
  // The line across the wheel makes its turning visible, since a plain circle looks the same at
  // any angle.
  const meule = (x: number): string =>
    groupeRotor(
      x,
      y,
      cercle(x, y, c, { fill: '#E2E8F0', sw: 1.8 }) + ligne(x - 0.8 * c, y, x + 0.8 * c, y, { stroke: FIN, sw: 1 }),
    ) + cercle(x, y, 2, point)
  return [
    path(chemin`M1,${0.45 * h} L${0.05 * w},${h - 1} L${0.95 * w},${h - 1} L${w - 1},${0.45 * h}`, { sw: 1.8 }),
    rect(0.4 * w, 1, 0.2 * w, 0.14 * h, { rx: 2 }),
    texte(w / 2, 1 + 0.07 * h, 'M', { fs: Math.min(10, 0.1 * h) }),
    ligne(w / 2, 1 + 0.14 * h, w / 2, y, { sw: 2.2 }),
    ligne(0.3 * w, y, 0.7 * w, y, { sw: 2 }),
    meule(0.3 * w) + meule(0.7 * w),
    ligne(0.04 * w, 0.6 * h, 0.96 * w, 0.6 * h, { stroke: EAU, sw: 1, dash: '5 3' }),
  ].join('')
}
