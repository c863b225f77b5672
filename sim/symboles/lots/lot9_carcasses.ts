/** Slaughter line: stations under an overhead rail. */
import { cercle, chemin, FIN, ligne, type Point, path, rect, type Segment, TR, traits } from '../outils.ts'
import { bulles } from './communs.ts'
import { milieux } from './communs_b.ts'

/**
 * Draws slaughter stations as SVG markup, most of them built from the same rail and hanging
 * carcasses. A station picks the rail height, the carcass height and the share of width per
 * carcass; carcasses turns these into one path, and ligneCarcasses spreads n of them evenly under
 * a full-width rail. Tanks, trays and tools are then placed by fractions of the box chosen to fit
 * those positions. Nothing is stored between calls, and strings are painted in the order they are
 * joined.
 */
const rail = (w: number, y: number): string => ligne(2, y, w - 2, y, { sw: 2 })

/** Carcasses of height t that hang by their hind legs from a rail at y; each has the width l to itself. */
function carcasses(xs: number[], y: number, t: number, l: number): string {
  // Widths scale with u, heights with t, so a crowded rail gives slimmer carcasses of the same
  // height. The outline stays within 0.24 u of its axis, at most 0.48 l, so neighbours cannot
  // touch: t = 46.8 with l = 15 gives u = 30 and a reach of 7.2.
  const u = Math.min(t, 2 * l)
  // One half, from the crotch at 0.36 t round the outside and back to the axis at 1.02 t. Passing
  // -u for s gives the mirrored half; the carcass therefore ends slightly more than t below the
  // rail.
  const moitie = (x: number, s: number): string =>
    [
      chemin`M${x},${y + 0.36 * t} Q${x + 0.05 * s},${y + 0.32 * t} ${x + 0.06 * s},${y + 0.12 * t}`,
      chemin`L${x + 0.13 * s},${y + 0.12 * t} C${x + 0.13 * s},${y + 0.3 * t} ${x + 0.24 * s},${y + 0.4 * t} ${x + 0.19 * s},${y + 0.66 * t}`,
      chemin`L${x + 0.16 * s},${y + 0.98 * t} L${x + 0.09 * s},${y + 0.98 * t} L${x + 0.06 * s},${y + 0.86 * t} Q${x + 0.05 * s},${y + 1.02 * t} ${x},${y + 1.02 * t}`,
    ].join(' ')
  // The stem drops straight from the rail, then a bar spreads to both legs at 0.12 t, where the
  // halves begin. lots_4_a_9.test.ts finds carcasses by this vertical stem, so keep it as the
  // first M and L with equal x.
  const crochet = (x: number): string =>
    chemin`M${x},${y} L${x},${y + 0.08 * t} M${x - 0.1 * u},${y + 0.12 * t} L${x},${y + 0.08 * t} L${x + 0.1 * u},${y + 0.12 * t}`
  const cotes = (x: number): string =>
    [0.52, 0.6, 0.68]
      .map((part) => chemin`M${x - 0.1 * u},${y + part * t} q${0.1 * u},${0.06 * t} ${0.2 * u},0`)
      .join(' ')
  // Below a width unit of 24 the ribs are left out and only the outline remains.
  return (
    path(xs.map((x) => `${crochet(x)} ${moitie(x, u)} ${moitie(x, -u)}`).join(' '), { sw: 1.1 }) +
    (u < 24 ? '' : path(xs.map(cotes).join(' '), { stroke: FIN, sw: 0.8 }))
  )
}

/**
 * With w = 120 and n = 4 the axes are at 15, 45, 75 and 105, and each carcass has 30 to itself.
 */
const ligneCarcasses = (w: number, n: number, y: number, t: number): string =>
  rail(w, y) +
  carcasses(
    milieux(n).map((part) => part * w),
    y,
    t,
    w / n,
  )

/** Shackling, stunning and bleeding. */
export function ligneAbattage(w: number, h: number): string {
  // The carcasses end at 0.12 h + 1.02 × 0.42 h, about 0.55 h, which leaves them above the troughs
  // at 0.66 h and 0.72 h.
  return [
    ligneCarcasses(w, 4, 0.12 * h, 0.42 * h),
    rect(0.06 * w, 0.66 * h, 0.3 * w, 0.18 * h, { sw: 1.6 }),
    rect(0.46 * w, 0.72 * h, 0.5 * w, 0.14 * h, { sw: 1.6 }),
  ].join('')
}

/** Stunning box and bleeding station. */
export function posteAbattageRail(w: number, h: number): string {
  // The rail starts at 0.44 w, right of the box. With a share of 0.5 w the carcass reaches at most
  // 0.24 w from its axis, so it stays between 0.46 w and 0.94 w.
  return [
    rect(1, 0.35 * h, 0.36 * w, 0.6 * h, { sw: 1.8 }),
    ligne(1, 0.52 * h, 0.36 * w + 1, 0.52 * h, { stroke: FIN, sw: 1 }),
    ligne(0.44 * w, 0.1 * h, w - 2, 0.1 * h, { sw: 2 }),
    carcasses([0.7 * w], 0.1 * h, 0.62 * h, 0.5 * w),
    rect(0.55 * w, 0.86 * h, 0.3 * w, 0.12 * h, { sw: 1.6 }),
  ].join('')
}

/** Killing cones over their trough. */
export function conesSaignee(w: number, h: number): string {
  // The cones hang from the holder's lower edge at 0.18 h. They are 0.2 wide at the top with
  // centres a third apart, which leaves about 0.13 w between them.
  const cone = (part: number): string =>
    chemin`M${(part - 0.1) * w},${0.18 * h} L${(part + 0.1) * w},${0.18 * h} L${(part + 0.03) * w},${0.6 * h} L${(part - 0.03) * w},${0.6 * h} Z`
  return [
    rect(2, 0.1 * h, w - 4, 0.08 * h, { sw: 1.6 }),
    path(milieux(3).map(cone).join(' '), { sw: 1.6 }),
    rect(0.06 * w, 0.7 * h, 0.88 * w, 0.26 * h, { rx: 2, sw: 1.8 }),
  ].join('')
}

/** Immersion scalder: the tank hides what dips into it. */
export function echaudoir(w: number, h: number): string {
  // The tank has to follow the carcasses: they reach about 0.56 h, and its rim is at 0.4 h.
  return [
    ligneCarcasses(w, 3, 0.1 * h, 0.45 * h),
    rect(0.06 * w, 0.4 * h, 0.88 * w, 0.5 * h, { rx: 2, sw: 1.8 }),
    ligne(0.06 * w + 2, 0.46 * h, 0.94 * w - 2, 0.46 * h, { stroke: FIN, sw: 0.9, dash: '4 2' }),
  ].join('')
}

/** Plucker: discs with rubber fingers on both sides. */
export function plumeuse(w: number, h: number): string {
  // The finger tips lie at r. From the left discs they reach 0.32 w at most, and the carcass, with
  // its share of 0.35 w, starts no further left than 0.332 w.
  const r = Math.min(0.16 * h, 0.12 * w)
  const disques = [0.2, 0.8].flatMap((x) => [0.38, 0.72].map((y): Point => [x * w, y * h]))
  // Six fingers per disc, 60° apart, run from 0.4 r to r and thus cross the disc's edge at 0.7 r.
  const doigts = disques.flatMap(([x, y]) =>
    [0, 1, 2, 3, 4, 5].map((k): Segment => {
      const [cos, sin] = [Math.cos((k * Math.PI) / 3), Math.sin((k * Math.PI) / 3)]
      return [x + 0.4 * r * cos, y + 0.4 * r * sin, x + r * cos, y + r * sin]
    }),
  )
  return [
    rail(w, 0.1 * h),
    carcasses([w / 2], 0.1 * h, 0.5 * h, 0.35 * w),
    bulles(disques, 0.7 * r, { stroke: TR, sw: 1.4 }),
    traits(doigts, { stroke: FIN, sw: 1.2 }),
  ].join('')
}

/** Dehairer: two drums with scrapers. */
export function epileuse(w: number, h: number): string {
  // Scrapers reach 1.1 r, at most 0.198 w, so those of the two drums, whose axes are 0.4 w apart,
  // never meet.
  const r = Math.min(0.26 * h, 0.18 * w)
  const y = 0.55 * h
  const axes = [0.3 * w, 0.7 * w]
  const croix = axes.flatMap((x): Segment[] => [
    [x - r, y, x + r, y],
    [x, y - r, x, y + r],
  ])
  const racloirs = axes.flatMap((x) =>
    [0, 1, 2, 3, 4, 5, 6, 7].map((k): Segment => {
      // The half step turns the eight scrapers to 22.5°, 67.5° and so on, which keeps them off the
      // arms of the cross.
      const [cos, sin] = [Math.cos(((k + 0.5) * Math.PI) / 4), Math.sin(((k + 0.5) * Math.PI) / 4)]
      return [x + 0.78 * r * cos, y + 0.78 * r * sin, x + 1.1 * r * cos, y + 1.1 * r * sin]
    }),
  )
  return [
    rect(1, 0.12 * h, w - 2, 0.8 * h, { rx: 4, sw: 1.8 }),
    cercle(axes[0] as number, y, r, { sw: 1.6 }),
    cercle(axes[1] as number, y, r, { sw: 1.6 }),
    traits(croix, { stroke: FIN, sw: 0.9 }),
    traits(racloirs, { sw: 1.8 }),
  ].join('')
}

/** Hide puller: the drum winds the hide off the carcass. */
export function arracheCuir(w: number, h: number): string {
  const r = Math.min(0.13 * h, 0.1 * w)
  const x = 0.8 * w
  // The hide ends at x - r, so it stays attached to the left of the drum when the box changes r.
  return [
    rail(w, 0.08 * h),
    carcasses([0.36 * w], 0.08 * h, 0.7 * h, 0.6 * w),
    path(chemin`M${0.42 * w},${0.25 * h} Q${0.62 * w},${0.4 * h} ${x - r},${0.75 * h}`, { sw: 2.4 }),
    cercle(x, 0.78 * h, r, { sw: 1.6 }),
    cercle(x, 0.78 * h, 1.5, { fill: TR, sw: 0.8 }),
  ].join('')
}

/** Evisceration: each carcass has its pan on the tray. */
export function eviscereuse(w: number, h: number): string {
  // The pans use the same milieux(3) as the carcasses, which keeps each one under its own; change
  // both counts together.
  return [
    ligneCarcasses(w, 3, 0.1 * h, 0.42 * h),
    rect(0.08 * w, 0.7 * h, 0.84 * w, 0.18 * h, { rx: 2, sw: 1.6 }),
    bulles(
      milieux(3).map((part) => [part * w, 0.79 * h]),
      Math.min(0.05 * w, 0.05 * h),
      { stroke: TR, sw: 1.2 },
    ),
  ].join('')
}

/** Carcass splitting saw. */
export function scieCarcasse(w: number, h: number): string {
  // The dashed cut shares the carcass axis at 0.4 w. The blade leaves the saw's left side at 0.62
  // w and stops at 0.46 w, short of the cut.
  return [
    rail(w, 0.08 * h),
    carcasses([0.4 * w], 0.08 * h, 0.78 * h, 0.6 * w),
    ligne(0.4 * w, 0.18 * h, 0.4 * w, 0.84 * h, { stroke: FIN, sw: 0.9, dash: '3 2' }),
    rect(0.62 * w, 0.35 * h, 0.34 * w, 0.26 * h, { rx: 2, sw: 1.6 }),
    ligne(0.62 * w, 0.48 * h, 0.46 * w, 0.48 * h, { sw: 2 }),
  ].join('')
}

/** Chilling or curing room. */
export function chambreSuspendue(w: number, h: number): string {
  // The carcasses end near 0.69 h, so the lower part of the room stays empty.
  return rect(1, 1, w - 2, h - 2, { rx: 2, sw: 1.8 }) + ligneCarcasses(w, 4, 0.16 * h, 0.52 * h)
}
