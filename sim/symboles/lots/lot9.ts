/** Meat, fish and smoking; the slaughter line stands in a file of its own. */
import { cercle, chemin, FIN, FOND, ligne, type Point, path, rect, type Segment, traits } from '../outils.ts'
import type { Lot } from '../registre.ts'
import { boites, ellipse } from './communs.ts'
import { cheminZigzag } from './communs_b.ts'
import {
  arracheCuir,
  chambreSuspendue,
  conesSaignee,
  echaudoir,
  epileuse,
  eviscereuse,
  ligneAbattage,
  plumeuse,
  posteAbattageRail,
  scieCarcasse,
} from './lot9_carcasses.ts'

/**
 * Registers the food machines of this lot by id, joining the drawings below with the carcass
 * drawings imported from lot9_carcasses.ts. Each function turns a box of w by h into SVG markup,
 * with positions taken mostly as fractions of the box. The fish and slicing machines share one
 * round knife, and the smoking chamber and the oven share one curl of smoke. Strings are joined in
 * painting order, so a filled shape covers what was added before it.
 */
export const lot9: Lot = {
  appareils: {
    ligne_abattage: ligneAbattage,
    poste_abattage_rail: posteAbattageRail,
    cones_saignee: conesSaignee,
    echaudoir,
    plumeuse,
    epileuse,
    arrache_cuir: arracheCuir,
    eviscereuse,
    eteteuse,
    scie_carcasse: scieCarcasse,
    trancheuse,
    chambre_suspendue: chambreSuspendue,
    hachoir,
    cutter,
    injecteur,
    barratte,
    poussoir,
    cellule_fumage: celluleFumage,
    four_chorkor: fourChorkor,
    sertisseuse,
  },
}

/** Fish heading and gutting machine: a round knife over the conveyor. */
function eteteuse(w: number, h: number): string {
  // The fish is l long, and e is its half thickness, capped so that a low or narrow box does not
  // distort it.
  const l = 0.22 * w
  const e = Math.min(0.12 * h, 0.22 * l)
  // Puts the belly 1 above the belt: the curves bulge by e, so the lowest point is y + e = 0.6 h -
  // 1.
  const y = 0.6 * h - e - 1
  // The control points lie 2e from the axis because a quadratic curve reaches only half that
  // distance. The tail fork starts at 0.8 l, and the last arc marks the gill.
  const poisson = (x: number): string => {
    const queue = x + 0.8 * l
    return chemin`M${x},${y} Q${x + 0.35 * l},${y - 2 * e} ${queue},${y} L${x + l},${y - 0.9 * e} L${x + l},${y + 0.9 * e} L${queue},${y} Q${x + 0.35 * l},${y + 2 * e} ${x},${y} Z M${x + 0.26 * l},${y - 0.75 * e} q${0.08 * l},${0.75 * e} 0,${1.5 * e}`
  }
  // Limited by w so that the knife stays between the two fish: it covers at most 0.38 w to 0.62 w,
  // while they end at 0.28 w and start again at 0.66 w.
  const r = Math.min(0.2 * h, 0.12 * w)
  return [
    rect(1, 0.6 * h, w - 2, 0.14 * h, { rx: 2, sw: 1.6 }),
    path(`${poisson(0.06 * w)} ${poisson(0.66 * w)}`, { fill: FOND, sw: 1.3 }),
    lame(w / 2, 0.3 * h, r),
  ].join('')
}

/** Round knife with its hub. */
const lame = (x: number, y: number, r: number): string =>
  cercle(x, y, r, { sw: 1.8 }) +
  cercle(x, y, 0.8 * r, { stroke: FIN, sw: 0.8 }) +
  cercle(x, y, 0.2 * r, { fill: FIN, stroke: FIN, sw: 0.8 })

function trancheuse(w: number, h: number): string {
  // The slices stand on the tray: their top at 0.6 h plus their height of 0.12 h gives 0.72 h, the
  // tray's upper edge. They are 0.06 w wide at a step of 0.09 w, which leaves gaps of 0.03 w.
  const tranches = [0.69, 0.78, 0.87].map((x): Point => [x * w, 0.6 * h])
  return [
    rect(2, 0.38 * h, 0.3 * w, 0.26 * h, { rx: 2, sw: 1.6 }),
    lame(w / 2, 0.44 * h, Math.min(0.3 * h, 0.18 * w)),
    rect(0.66 * w, 0.72 * h, 0.32 * w, 0.1 * h, { sw: 1.4 }),
    boites(tranches, 0.06 * w, 0.12 * h, 2, { sw: 1.2 }),
  ].join('')
}

/** Mincer: the worm presses the meat through the plate. */
function hachoir(w: number, h: number): string {
  // The hopper's mouth ends at 0.4 h, the top of the barrel. The barrel in turn ends at 0.14 w +
  // 0.68 w = 0.82 w, where the plate begins, so these fractions have to change together.
  const tremie = chemin`M${0.1 * w},${0.08 * h} L${0.45 * w},${0.08 * h} L${0.36 * w},${0.4 * h} L${0.2 * w},${0.4 * h} Z`
  return [
    path(tremie, { fill: FOND, sw: 1.6 }),
    rect(0.14 * w, 0.4 * h, 0.68 * w, 0.3 * h, { rx: 6, sw: 1.8 }),
    path(cheminZigzag(0.18 * w, 0.47 * h, 0.78 * w, 0.63 * h, 10), { stroke: FIN, sw: 1.2 }),
    rect(0.82 * w, 0.36 * h, 0.05 * w, 0.38 * h, { sw: 1.6 }),
  ].join('')
}

/** Bowl cutter: the bowl turns under the curved knives. */
function cutter(w: number, h: number): string {
  const [x, y] = [w / 2, 0.62 * h]
  // The sign s mirrors the blade about the shaft, since it multiplies the horizontal offsets only.
  // With s = 1 the tip is at 0.77 w, with s = -1 at 0.23 w.
  const couteau = (s: 1 | -1): string =>
    chemin`M${x},${y - 0.05 * h} Q${x + 0.14 * s * w},${y - 0.14 * h} ${x + 0.27 * s * w},${y + 0.03 * h} Q${x + 0.13 * s * w},${y - 0.03 * h} ${x},${y + 0.06 * h} Z`
  // The order makes the overlaps: the filled bowl covers the top of the foot, and the knives come
  // last so that they lie over the bowl and the end of the shaft. The bowl's control point at 1.1
  // h brings its lowest point to 0.825 h only.
  return [
    rect(0.36 * w, 0.74 * h, 0.28 * w, 0.26 * h - 1, { rx: 2, sw: 1.6 }),
    path(chemin`M${0.05 * w},${0.55 * h} Q${x},${1.1 * h} ${0.95 * w},${0.55 * h} Z`, { fill: FOND, sw: 1.8 }),
    ligne(x, 0.36 * h, x, y, { sw: 2.2 }),
    rect(0.42 * w, 0.1 * h, 0.16 * w, 0.3 * h, { rx: 2, sw: 1.6 }),
    path(`${couteau(1)} ${couteau(-1)}`, { fill: FOND, sw: 1.4 }),
  ].join('')
}

/** Brine injector: the needles enter the piece of meat. */
function injecteur(w: number, h: number): string {
  // Needles start at the underside of the head, 0.28 h, and end at 0.58 h, which is 0.04 h inside
  // the meat that begins at 0.54 h.
  const aiguilles = [0.18, 0.308, 0.436, 0.564, 0.692, 0.82].map((x): Segment => [x * w, 0.28 * h, x * w, 0.58 * h])
  return [
    rect(0.12 * w, 0.08 * h, 0.76 * w, 0.2 * h, { rx: 2, sw: 1.8 }),
    traits(aiguilles, { sw: 1.3 }),
    rect(0.16 * w, 0.54 * h, 0.68 * w, 0.16 * h, { rx: 6, sw: 1.6 }),
    rect(2, 0.76 * h, w - 4, 0.1 * h, { sw: 1.4 }),
  ].join('')
}

/** Vacuum tumbler. */
function barratte(w: number, h: number): string {
  // The curved bands end on the shell: at 0.3 w the ellipse with half axes 0.47 w and 0.36 h
  // passes through 0.074 h and 0.726 h. Those numbers must be worked out again if the ellipse
  // changes. The middle support starts at 0.76 h, its lowest point.
  return [
    traits(
      [
        [0.2 * w, 0.652 * h, 0.12 * w, h - 1],
        [0.8 * w, 0.652 * h, 0.88 * w, h - 1],
      ],
      { sw: 1.8 },
    ),
    rect(0.44 * w, 0.76 * h, 0.12 * w, 0.24 * h - 1, { sw: 1.4 }),
    ellipse(w / 2, 0.4 * h, 0.47 * w, 0.36 * h, 1.8),
    path(
      chemin`M${0.3 * w},${0.074 * h} Q${0.24 * w},${0.4 * h} ${0.3 * w},${0.726 * h} M${0.7 * w},${0.074 * h} Q${0.76 * w},${0.4 * h} ${0.7 * w},${0.726 * h}`,
      { sw: 1.4 },
    ),
    path(chemin`M${0.2 * w},${0.26 * h} Q${w / 2},${0.62 * h} ${0.8 * w},${0.26 * h}`, { stroke: FIN, sw: 0.9 }),
  ].join('')
}

/** Stuffer: the filled casing leaves its horn. */
function poussoir(w: number, h: number): string {
  // The casing leaves the horn at 0.54 h, the middle of its end. The t command mirrors the first
  // bend, so the curve goes up, then down, and finishes at 0.9 w.
  const tremie = chemin`M${0.12 * w},${0.06 * h} L${0.52 * w},${0.06 * h} L${0.44 * w},${0.34 * h} L${0.2 * w},${0.34 * h} Z`
  return [
    path(tremie, { fill: FOND, sw: 1.6 }),
    rect(0.16 * w, 0.34 * h, 0.34 * w, 0.56 * h, { rx: 3, sw: 1.8 }),
    rect(0.5 * w, 0.5 * h, 0.24 * w, 0.08 * h, { sw: 1.4 }),
    path(chemin`M${0.74 * w},${0.54 * h} q${0.04 * w},${-0.08 * h} ${0.08 * w},0 t${0.08 * w},0`, { sw: 2.2 }),
  ].join('')
}

/** Smoking chamber with two trolleys and its smoke generator. */
function celluleFumage(w: number, h: number): string {
  // Each trolley is 0.28 w wide, so they cover 0.08 w to 0.36 w and 0.44 w to 0.72 w, inside the
  // chamber wall at about 0.78 w. The bars stop 3 short of the trolley's sides.
  const chariots = [0.08, 0.44].map((x) => x * w)
  const barres = chariots.flatMap((x) =>
    [0.26, 0.46, 0.66].map((y): Segment => [x + 3, y * h, x + 0.28 * w - 3, y * h]),
  )
  return [
    rect(1, 1, 0.78 * w, h - 2, { rx: 2, sw: 1.8 }),
    ...chariots.map((x) => rect(x, 0.14 * h, 0.28 * w, 0.72 * h, { stroke: FIN, sw: 0.9 })),
    traits(barres, { sw: 1.8 }),
    rect(0.82 * w, 0.55 * h, 0.16 * w, 0.42 * h, { sw: 1.6 }),
    fumee(0.9 * w, 0.5 * h, 0.24 * h, 0.03 * w),
  ].join('')
}

/** Traditional oven for fish: trays over a firebox. */
function fourChorkor(w: number, h: number): string {
  const claies = [0.18, 0.32, 0.46].map((y): Point => [0.1 * w, y * h])
  // Left open at the bottom, since the arch ends on the lower edge of the firebox at 0.62 h + 0.34
  // h = 0.96 h.
  const bouche = chemin`M${0.38 * w},${0.96 * h} L${0.38 * w},${0.84 * h} Q${w / 2},${0.64 * h} ${0.62 * w},${0.84 * h} L${0.62 * w},${0.96 * h}`
  // The two curls get opposite signs for their sideways swing and so mirror each other. Rising
  // 0.12 h from 0.14 h, they stop at 0.02 h, still inside the box.
  return [
    rect(0.06 * w, 0.62 * h, 0.88 * w, 0.34 * h, { sw: 1.8 }),
    path(bouche, { sw: 1.4 }),
    boites(claies, 0.8 * w, 0.08 * h, 0, { sw: 1.4 }),
    fumee(0.44 * w, 0.14 * h, 0.12 * h, -0.04 * w) + fumee(0.56 * w, 0.14 * h, 0.12 * h, 0.04 * w),
  ].join('')
}

/** Curl of smoke, t high, that starts to the side of e. */
const fumee = (x: number, y: number, t: number, e: number): string =>
  path(chemin`M${x},${y} q${2 * e},${-t / 4} 0,${-t / 2} t0,${-t / 2}`, { stroke: FIN, sw: 0.9 })

/** Can seamer. */
function sertisseuse(w: number, h: number): string {
  // The rollers keep clear of the can's rim: with r at most 0.06 w the left one ends at 0.32 w,
  // and the rim starts at 0.35 w.
  const r = Math.min(0.08 * h, 0.06 * w)
  return [
    rect(0.3 * w, 0.04 * h, 0.4 * w, 0.2 * h, { rx: 2, sw: 1.8 }),
    rect(0.45 * w, 0.24 * h, 0.1 * w, 0.12 * h, { sw: 1.4 }),
    rect(0.38 * w, 0.4 * h, 0.24 * w, 0.34 * h, { rx: 2, sw: 1.6 }),
    ligne(0.35 * w, 0.4 * h, 0.65 * w, 0.4 * h, { sw: 2.2 }),
    cercle(0.26 * w, 0.42 * h, r, { sw: 1.4 }),
    cercle(0.74 * w, 0.42 * h, r, { sw: 1.4 }),
    rect(2, 0.76 * h, w - 4, 0.1 * h, { sw: 1.6 }),
  ].join('')
}
