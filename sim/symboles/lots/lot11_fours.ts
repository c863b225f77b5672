/** Furnaces, stack and water-tube boiler. */
import { cercle, chemin, FIN, FOND, ligne, path, rect, type Segment, traits } from '../outils.ts'
import { cheminCapsuleHorizontale, dessinFlammeVerticale, flammeHorizontale } from './communs.ts'

/**
 * Draws furnaces, a stack and a boiler as strings of SVG markup scaled to a given width and
 * height. A drawing function works out a few shared levels first, then joins its pieces from back
 * to front, so that filled shapes hide what lies behind them. Flames and rounded drums come from
 * the common helpers, and the two colours here serve for pale solid parts and for the water level.
 * Nothing is remembered between calls, so the symbols can be drawn in any order.
 */
const CLAIR = '#E2E8F0'
const EAU = '#0EA5E9'

/** Electric arc furnace. */
export function fourArc(w: number, h: number): string {
  const [x1, x2] = [0.06 * w, 0.94 * w]
  const [haut, bas] = [0.36 * h, 0.86 * h]
  const p = Math.min(0.07 * w, 16)
  // The hearth profile moved inwards by m: zero gives the shell, and up to 6 gives the dashed
  // lining. The curve goes only halfway to its control point, so for h = 100 the shell bottoms out
  // at (86 + 99) / 2 = 92.5.
  const sole = (m: number): string =>
    chemin`M${x1 + m},${haut} L${x1 + m},${bas - m} Q${w / 2},${h - 1 - m} ${x2 - m},${bas - m} L${x2 - m},${haut}`
  // The electrode stops at 0.6 h and the arc zigzags from 0.61 h to 0.7 h, so it crosses the bath
  // line at 0.66 h. Raising or lowering the bath means moving the arc as well.
  const electrode = (part: number): string => {
    const x = part * w
    const arc = chemin`M${x},${0.61 * h} l-3,${0.03 * h} l6,${0.03 * h} l-3,${0.03 * h}`
    return (
      rect(x - p / 2, 1, p, 0.6 * h - 1, { fill: CLAIR, sw: 1.4 }) +
      rect(x - 0.8 * p, 0.1 * h, 1.6 * p, 0.06 * h, { sw: 1.2 }) +
      path(arc, { stroke: '#EA580C', sw: 1.4 })
    )
  }
  // The filled roof precedes the electrodes, which would otherwise be hidden where they pass
  // through it. The crossbar comes after them at 0.13 h, the middle of the clamps.
  return [
    path(sole(0), { sw: 2 }),
    path(sole(Math.min(6, 0.06 * w)), { stroke: FIN, sw: 0.9, dash: '4 3' }),
    path(chemin`M${x1 - 3},${haut} Q${w / 2},${haut - 0.12 * h} ${x2 + 3},${haut} Z`, { fill: FOND, sw: 1.8 }),
    ligne(x1 + 4, 0.66 * h, x2 - 4, 0.66 * h, { stroke: FIN, sw: 1, dash: '5 3' }),
    electrode(0.3) + electrode(0.5) + electrode(0.7),
    ligne(0.24 * w, 0.13 * h, 0.76 * w, 0.13 * h, { sw: 2.4 }),
    ligne(x2, 0.75 * h, w, 0.75 * h, { sw: 2 }),
  ].join('')
}

/** Flash furnace: reaction shaft, settler and uptake. */
export function fourFlash(w: number, h: number): string {
  const four = 0.62 * h
  // Both shafts and the settler form a single closed outline, so no line cuts across the openings
  // where the shafts meet the settler at 0.62 h.
  const contour = chemin`M${0.06 * w},${0.1 * h} L${0.06 * w},${four} L0,${four} L0,${h - 1} L${w},${h - 1} L${w},${four} L${0.92 * w},${four} L${0.92 * w},${0.14 * h} L${0.74 * w},${0.14 * h} L${0.74 * w},${four} L${0.3 * w},${four} L${0.3 * w},${0.1 * h} Z`
  // Centred on 0.18 w, the middle of the reaction shaft between 0.06 w and 0.3 w, and resting on
  // its top at 0.1 h. The flame uses the same axis.
  const bruleur = chemin`M${0.13 * w},1 L${0.23 * w},1 L${0.21 * w},${0.1 * h} L${0.15 * w},${0.1 * h} Z`
  return [
    path(contour, { sw: 1.8 }),
    path(bruleur, { fill: FOND, sw: 1.4 }),
    dessinFlammeVerticale(0.18 * w, 0.3 * h, Math.min(0.12 * h, 0.3 * w)),
    ligne(2, 0.78 * h, w - 2, 0.78 * h, { stroke: FIN, sw: 1, dash: '5 3' }),
    ligne(2, 0.88 * h, w - 2, 0.88 * h, { stroke: FIN, sw: 1, dash: '2 2' }),
  ].join('')
}

/** Cupellation furnace: cupels under a heated muffle. */
export function fourCoupellation(w: number, h: number): string {
  const sole = 0.84 * h
  // The vault peaks at 0.23 h + 0.12 h = 0.35 h, which leaves 0.07 h between it and the lowest
  // points of the heating element.
  const moufle = chemin`M${0.16 * w},${sole} L${0.16 * w},${0.46 * h} Q${w / 2},${0.24 * h} ${0.84 * w},${0.46 * h} L${0.84 * w},${sole} Z`
  // Nine points from 0.12 w to 0.88 w, alternating between 0.22 h and 0.28 h. Index 0 is falsy, so
  // only the first point gets the M that starts the line.
  const resistance = [0, 1, 2, 3, 4, 5, 6, 7, 8].map(
    (k) => chemin`${k ? 'L' : 'M'}${w * (0.12 + 0.095 * k)},${h * (k % 2 ? 0.28 : 0.22)}`,
  )
  const coupelle = (k: number): string => {
    // Centres of three equal slots across the muffle floor: about 0.27 w, 0.5 w and 0.73 w. A
    // cupel is 0.14 w wide at the top, less than the spacing of about 0.23 w.
    const x = w * (0.16 + (0.68 * (k + 0.5)) / 3)
    const s = 0.07 * w
    return chemin`M${x - s},${sole - 0.1 * h} L${x + s},${sole - 0.1 * h} L${x + 0.6 * s},${sole} L${x - 0.6 * s},${sole} Z`
  }
  return [
    rect(0.42 * w, 1, 0.16 * w, 0.12 * h - 1, { sw: 1.4 }),
    rect(1, 0.12 * h, w - 2, 0.87 * h, { rx: 3, sw: 1.8 }),
    path(moufle, { fill: FOND }),
    path(resistance.join(' '), { stroke: '#DC2626', sw: 1.4 }),
    path([coupelle(0), coupelle(1), coupelle(2)].join(' '), { fill: CLAIR, sw: 1.4 }),
  ].join('')
}

/** Refining furnace: a drum that tilts on its rollers. */
export function fourAffinage(w: number, h: number): string {
  const [haut, bas] = [0.2 * h, 0.72 * h]
  const c = Math.min(0.09 * h, 10, 0.08 * w)
  // The riding ring stands 2 proud of the drum above and below, so it ends at bas + 2. The rollers
  // have their centres at bas + c + 2 and radius c, so their tops are level with that edge; the 2
  // must stay the same in both. Their posts are drawn first and partly covered.
  const bandage = (x: number): string =>
    rect(x - 3, haut - 2, 6, bas - haut + 4, { sw: 1.4 }) +
    traits([
      [x - 1.1 * c, bas + c + 2, x - 1.1 * c, h - 1],
      [x + 1.1 * c, bas + c + 2, x + 1.1 * c, h - 1],
    ]) +
    cercle(x - 1.1 * c, bas + c + 2, c, { sw: 1.4 }) +
    cercle(x + 1.1 * c, bas + c + 2, c, { sw: 1.4 })
  // The drum has to come before the rings, the burner and the bath line, since its fill would
  // cover them.
  return [
    path(cheminCapsuleHorizontale(0.08 * w, haut, w - 1, bas), { fill: FOND, sw: 1.8 }),
    bandage(0.32 * w),
    bandage(0.72 * w),
    rect(0.48 * w, 1, 0.12 * w, haut - 1, { sw: 1.4 }),
    rect(0, 0.4 * h, 0.1 * w, 0.12 * h, { rx: 2, sw: 1.4 }),
    flammeHorizontale(0.1 * w, 0.46 * h, 0.14 * w),
    ligne(0.5 * w, 0.6 * h, 0.9 * w, 0.6 * h, { stroke: FIN, sw: 1, dash: '5 3' }),
    ligne(0, h - 1, w, h - 1, { sw: 1.6 }),
  ].join('')
}

/**
 * A crucible inside a casing that is closed by a wider lid. The metal line is drawn after the
 * filled crucible and is kept slightly shorter than its width at that level: the wall is near 0.30
 * w there and the line starts at 0.31 w. The flame stands at 0.2 w, between casing and crucible.
 */
export function fourCreuset(w: number, h: number): string {
  const creuset = chemin`M${0.28 * w},${0.28 * h} L${0.72 * w},${0.28 * h} L${0.64 * w},${0.86 * h} L${0.36 * w},${0.86 * h} Z`
  return [
    rect(0.08 * w, 0.2 * h, 0.84 * w, 0.79 * h, { rx: 3, sw: 1.8 }),
    rect(0.02 * w, 0.08 * h, 0.96 * w, 0.12 * h, { rx: 2 }),
    path(chemin`M${w / 2},${0.08 * h} L${w / 2},1 M${0.38 * w},1 L${0.62 * w},1`, { sw: 1.8 }),
    path(creuset, { fill: CLAIR }),
    ligne(0.31 * w, 0.44 * h, 0.69 * w, 0.44 * h, { stroke: FIN, sw: 1, dash: '3 2' }),
    ligne(0, 0.75 * h, 0.08 * w, 0.75 * h, { sw: 2.4 }),
    dessinFlammeVerticale(0.2 * w, 0.94 * h, Math.min(0.2 * h, 0.25 * w)),
  ].join('')
}

/**
 * The shell is a trapezium that widens from 0.52 w at the top to 0.92 w at the base. Platforms and
 * the side duct are added after it, because its fill would hide them.
 */
export function cheminee(w: number, h: number): string {
  const bas = 0.94 * h
  // The x of the left wall at height y, from 0.24 w at y = 1 to 0.04 w at the base; it must match
  // the corners of the shell path. For w = 100 and h = 200, y = 60 gives 24 - 20 * 59 / 187, about
  // 17.7.
  const paroi = (y: number): number => 0.24 * w - (0.2 * w * (y - 1)) / (bas - 1)
  const plateforme = (y: number): string => {
    // The platform overhangs the wall by 0.06 w, and w - x mirrors it on the right because the
    // stack is symmetrical. In the example above it runs from 11.7 to 88.3.
    const x = paroi(y) - 0.06 * w
    return chemin`M${x},${y - 0.02 * h} L${x},${y} L${w - x},${y} L${w - x},${y - 0.02 * h}`
  }
  return [
    path(chemin`M${0.24 * w},1 L${0.76 * w},1 L${0.96 * w},${bas} L${0.04 * w},${bas} Z`, { fill: FOND, sw: 1.8 }),
    ligne(0.24 * w - 2, 1, 0.76 * w + 2, 1, { sw: 2.6 }),
    rect(0, bas, w, h - 1 - bas, { fill: CLAIR, sw: 1.4 }),
    path(`${plateforme(0.3 * h)} ${plateforme(0.55 * h)}`, { sw: 1.4 }),
    rect(0, 0.78 * h, 0.3 * w, 0.08 * h, { sw: 1.4 }),
  ].join('')
}

/** Water-tube boiler: furnace on the left, steam and mud drum with their tubes on the right. */
export function chaudiereTubesEau(w: number, h: number): string {
  const b = 0.16 * h
  // At least 3 tubes, since the minimum of 4 is applied before the subtraction. For w = 200 the
  // quotient 8.29 rounds to 8 and leaves 7.
  const n = Math.max(4, Math.round((0.58 * w) / 14)) - 1
  const [x1, x2] = [0.48 * w, 0.94 * w]
  const tubes = Array.from({ length: n }, (_, k): Segment => {
    const x = x1 + ((x2 - x1) * (k + 0.5)) / n
    // Tubes run from the underside of the upper drum at 1 + b to the top of the lower one at 0.78
    // h, so these ends must follow if a drum moves.
    return [x, 1 + b, x, 0.78 * h]
  })
  const parois = [1, 2, 3, 4, 5].map((k): Segment => {
    // Five short strokes that cut the furnace width into six equal parts, just below its roof.
    const x = 1 + ((0.38 * w - 1) * k) / 6
    return [x, 0.14 * h + 2, x, 0.14 * h + 2 + 0.05 * h]
  })
  const niveau = 1 + 0.55 * b
  // The water level is drawn after the filled steam drum, which would otherwise cover it. The
  // tubes come before both drums, so their ends are tucked under the drum outlines.
  return [
    rect(1, 0.14 * h, 0.38 * w - 1, 0.85 * h, { sw: 1.8 }),
    traits([...parois, [5, 0.2 * h, 5, 0.96 * h], [0.38 * w - 4, 0.2 * h, 0.38 * w - 4, 0.96 * h]], {
      stroke: FIN,
      sw: 0.9,
    }),
    rect(0, 0.68 * h, 0.08 * w, 0.1 * h, { rx: 2, sw: 1.4 }),
    flammeHorizontale(0.08 * w, 0.73 * h, Math.min(0.22 * w, 0.8 * h)),
    traits(tubes, { sw: 1.2 }),
    path(cheminCapsuleHorizontale(0.42 * w, 1, w - 1, 1 + b), { fill: FOND, sw: 1.8 }),
    ligne(0.46 * w, niveau, 0.96 * w, niveau, { stroke: EAU, sw: 1, dash: '4 3' }),
    path(cheminCapsuleHorizontale(x1, 0.78 * h, x2 - 1, 0.9 * h), { fill: FOND, sw: 1.8 }),
    rect(0.39 * w, 0.2 * h, 0.03 * w, 0.5 * h, { sw: 1.2 }),
    ligne(0.42 * w, 0.3 * h, x1, 0.3 * h, { sw: 1.2 }),
    ligne(0.42 * w, 0.96 * h, w - 1, 0.96 * h, { sw: 1.6 }),
  ].join('')
}
