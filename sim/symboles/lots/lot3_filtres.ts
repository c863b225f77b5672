/** Filters, packed vessels and screens. */
import {
  cercle,
  chemin,
  cuve,
  FIN,
  FOND,
  groupeRotor,
  ligne,
  type Point,
  path,
  rect,
  type Segment,
  traits,
} from '../outils.ts'
import { boites, bulles, cheminColonne, ellipse, grains } from './communs.ts'

/**
 * Lays strokes and filled shapes over one another in string order, with repeated parts such as
 * discs, bags and plates counted from the width and held to a minimum. The functions that return
 * bare path data give outlines instead: cheminCartouche and cheminAdsorbeur are drawn here and
 * also handed out as inner outlines, so both uses stay in step. interieurDisques is a separate
 * outline that must follow the trough in filtreDisques.
 */
const ROUGE = '#DC2626'

/** Packed section: a crossed frame with a few rings. */
function garnissage(x: number, y: number, l: number, h: number): string {
  const anneaux = [
    [0.2, 0.5],
    [0.5, 0.25],
    [0.5, 0.75],
    [0.8, 0.5],
  ] as const
  return [
    rect(x, y, l, h, { fill: 'none', sw: 1 }),
    path(chemin`M${x},${y} L${x + l},${y + h} M${x},${y + h} L${x + l},${y}`, { stroke: FIN, sw: 0.8 }),
    bulles(
      anneaux.map(([ax, ay]) => [x + ax * l, y + ay * h]),
      Math.max(1.2, 0.06 * Math.min(l, h)),
    ),
  ].join('')
}

export function colonneGarnissage(w: number, h: number): string {
  const distributeur = (y: number): string => ligne(0.12 * w, y, 0.88 * w, y, { dash: '3 2' })
  return [
    path(cheminColonne(0, 0, w, h), { fill: FOND, sw: 1.8 }),
    garnissage(0.06 * w, 0.18 * h, 0.88 * w, 0.26 * h),
    garnissage(0.06 * w, 0.56 * h, 0.88 * w, 0.26 * h),
    distributeur(0.13 * h),
    distributeur(0.51 * h),
  ].join('')
}

/** Rotary disc filter, half in its trough. */
export function filtreDisques(w: number, h: number): string {
  // At least 3 discs, so n - 1 below cannot be zero. With w = 90, n is 5 and the discs stand at
  // 0.12, 0.31, 0.5, 0.69 and 0.88 of the width.
  const n = Math.max(3, Math.round(w / 18))
  const y = 0.45 * h
  const disques = Array.from({ length: n }, (_, k) =>
    ellipse(w * (0.12 + (0.76 * k) / (n - 1)), y, Math.max(2.5, w / 40), Math.min(0.38 * h, 0.2 * w), 1.3),
  )
  return [
    path(chemin`M0,${y} L0,${h} L${w},${h} L${w},${y}`, { sw: 1.8 }),
    ...disques,
    ligne(0, y, w, y, { sw: 1.6 }),
    groupeRotor(0.06 * w, y, cercle(0.06 * w, y, 3, { sw: 1.4 })),
  ].join('')
}

export function interieurDisques(w: number, h: number): string {
  return chemin`M1,${0.45 * h} L${w - 1},${0.45 * h} L${w - 1},${h - 1} L1,${h - 1} Z`
}

export function cheminCartouche(w: number, h: number): string {
  // The curve's control point at 1.06 h lies outside the box, but the bottom itself only reaches
  // 0.5 * 0.86 h + 0.5 * 1.06 h = 0.96 h.
  return chemin`M${0.15 * w},${0.1 * h} L${0.15 * w},${0.86 * h} Q${w / 2},${1.06 * h} ${0.85 * w},${0.86 * h} L${0.85 * w},${0.1 * h} Z`
}

export function filtreCartouche(w: number, h: number): string {
  const n = Math.max(2, Math.round(0.07 * w))
  const pas = (0.7 * w) / n
  // A cartridge is half a pitch wide and starts a quarter of a pitch in, which centres it. With w
  // = 60, n is 4, the pitch is 10.5, and the first one runs from about 11.6 to 16.9.
  const cartouches = Array.from({ length: n }, (_, k): Point => [0.15 * w + pas * (k + 0.25), 0.24 * h])
  return [
    path(cheminCartouche(w, h), { fill: FOND, sw: 1.8 }),
    ligne(0.15 * w - 3, 0.1 * h, 0.85 * w + 3, 0.1 * h, { sw: 2.6 }),
    ligne(0.15 * w, 0.2 * h, 0.85 * w, 0.2 * h, { stroke: FIN, sw: 1 }),
    boites(cartouches, 0.5 * pas, 0.56 * h, 1.5, { sw: 1.2 }),
    ligne(0, 0.6 * h, 0.15 * w, 0.6 * h, { sw: 1.6 }),
    ligne(0.85 * w, 0.15 * h, w, 0.15 * h, { sw: 1.6 }),
  ].join('')
}

/** Bag filter. */
export function filtreManches(w: number, h: number): string {
  const n = Math.max(3, Math.round(w / 14))
  const pas = w / n
  // A bag fills 0.6 of its pitch with 0.2 free on both sides. For w = 70 there are 5 bags, 14
  // apart, the first from 2.8 to 11.2.
  const manches = Array.from({ length: n }, (_, k): Point => [pas * (k + 0.2), 0.17 * h])
  return [
    rect(0, 0.06 * h, w, 0.54 * h, { sw: 1.8 }),
    path(chemin`M0,${0.6 * h} L${0.42 * w},${0.86 * h} L${0.58 * w},${0.86 * h} L${w},${0.6 * h}`, { sw: 1.8 }),
    ligne(0, 0.16 * h, w, 0.16 * h, { sw: 1.2 }),
    boites(manches, 0.6 * pas, 0.38 * h, 2, { sw: 1.2 }),
    ligne(0.05 * w, 0.02 * h, 0.95 * w, 0.02 * h, { stroke: '#0284C7', sw: 1.6 }),
    cercle(w / 2, 0.93 * h, 0.06 * Math.min(w, h), { sw: 1.4 }),
  ].join('')
}

/** Electrostatic precipitator: plates and discharge electrodes in turn. */
export function electrofiltre(w: number, h: number): string {
  const n = Math.max(4, Math.round(w / 12))
  // n - 1 inner lines split the casing into n equal lanes and alternate by index below. With w =
  // 60 they are at 12, 24, 36 and 48: the first and third are solid plates, the others dashed
  // electrodes.
  const cloisons = Array.from({ length: n - 1 }, (_, i): Segment => {
    const x = (w * (i + 1)) / n
    return [x, 0.18 * h, x, 0.6 * h]
  })
  const t = Math.max(2, Math.round(w / 40))
  const tremies = Array.from({ length: t }, (_, k) => {
    const c = (w * (k + 0.5)) / t
    return chemin`M${(w * k) / t},${0.64 * h} L${c - 3},${0.94 * h} L${c + 3},${0.94 * h} L${(w * (k + 1)) / t},${0.64 * h}`
  })
  return [
    rect(0, 0.12 * h, w, 0.52 * h, { sw: 1.8 }),
    traits(
      cloisons.filter((_, i) => i % 2 === 0),
      { sw: 1.6 },
    ),
    traits(
      cloisons.filter((_, i) => i % 2 === 1),
      { stroke: FIN, sw: 1, dash: '2 2' },
    ),
    path(tremies.join(' ')),
    path(chemin`M${w / 2 + 2},0 l-4,5 l4,0 l-4,5`, { stroke: ROUGE, sw: 1.4 }),
  ].join('')
}

export function filtreSable(w: number, h: number): string {
  // The grains look scattered but come out the same on each call. 29 shares no factor with 80, nor
  // 17 with 30, so no two of the 26 grains share an x or a y. For k = 3 the remainders are 7 and
  // 21, which puts the grain at 0.17 w and 0.63 h.
  const sable = Array.from(
    { length: 26 },
    (_, k): Point => [(0.1 + ((29 * k) % 80) / 100) * w, (0.42 + ((17 * k) % 30) / 100) * h],
  )
  const crepines = [0, 1, 2, 3, 4, 5, 6, 7].map((k): Point => [(0.12 + 0.1 * k) * w, 0.74 * h])
  return [
    cuve({ props: { forme: 'verticale', ciel: 'ferme', soupape: false } }, w, h).corps,
    ligne(0.04 * w, 0.78 * h, 0.96 * w, 0.78 * h, { sw: 1.6 }),
    grains(sable, 1),
    bulles(crepines, 1.8, { stroke: '#1E293B', sw: 1 }),
    ligne(0.04 * w, 0.4 * h, 0.96 * w, 0.4 * h, { stroke: FIN, sw: 0.9, dash: '3 2' }),
  ].join('')
}

export function cheminAdsorbeur(w: number, h: number): string {
  const corps = (x: number): string => cheminColonne(x, 0.12 * h, 0.34 * w, 0.76 * h)
  return `${corps(0.06 * w)} ${corps(0.6 * w)}`
}

/** Twin adsorbers: one works while the other is regenerated. */
export function adsorbeur(w: number, h: number): string {
  const l = 0.34 * w
  // Joins the vessels' centre lines, 0.06 w + 0.17 w = 0.23 w and its mirror 0.77 w. paroi is the
  // vessel end where the pipe starts, y the level at which it crosses.
  const collecteur = (paroi: number, y: number): string =>
    chemin`M${0.23 * w},${paroi} L${0.23 * w},${y} L${0.77 * w},${y} L${0.77 * w},${paroi}`
  const v = Math.min(5, 0.08 * w)
  // The corners are taken crosswise, so the sides cross at the centre and form a bow tie. The
  // valves are drawn last, and their fill hides the header line behind them.
  const vanne = (y: number): string =>
    chemin`M${w / 2 - v},${y - 0.6 * v} L${w / 2 + v},${y + 0.6 * v} L${w / 2 + v},${y - 0.6 * v} L${w / 2 - v},${y + 0.6 * v} Z`
  return [
    path(cheminAdsorbeur(w, h), { fill: FOND, sw: 1.8 }),
    garnissage(0.06 * w + 0.08 * l, 0.28 * h, 0.84 * l, 0.44 * h),
    garnissage(0.6 * w + 0.08 * l, 0.28 * h, 0.84 * l, 0.44 * h),
    path(`${collecteur(0.12 * h, 0.04 * h)} ${collecteur(0.88 * h, 0.96 * h)}`, { sw: 1.4 }),
    path(`${vanne(0.04 * h)} ${vanne(0.96 * h)}`, { fill: FOND, sw: 1.2 }),
  ].join('')
}

/** Bar screen in its channel, with the rake that cleans it. */
export function degrilleur(w: number, h: number): string {
  const pas = Math.min(3, w / 40)
  const grille = [0, 1, 2, 3, 4].map((k): Segment => [0.3 * w + pas * k, h, 0.62 * w + pas * k, 0.08 * h])
  // The last bar is shifted by 4 pas, so the rake's line runs 3.3 pas clear of the screen and
  // parallel to it.
  const rateau = 7.3 * pas
  return [
    path(chemin`M0,${0.15 * h} L0,${h} L${w},${h} L${w},${0.15 * h}`, { sw: 1.8 }),
    traits(grille, { sw: Math.min(1.1, 0.5 * pas) }),
    ligne(0.3 * w + rateau, h, 0.62 * w + rateau, 0.08 * h, { stroke: FIN, sw: 1, dash: '4 2' }),
    rect(0.72 * w, 0.1 * h, 0.24 * w, 0.24 * h, { fill: 'none', sw: 1.4 }),
    cercle(0.62 * w + rateau, 0.08 * h, pas, { sw: 1.4 }),
    ligne(0.02 * w, 0.62 * h, 0.28 * w, 0.62 * h, { stroke: FIN, sw: 0.9, dash: '4 2' }),
  ].join('')
}

/** Grizzly: the rocks roll over its bars, the rest falls through. */
export function grizzly(w: number, h: number): string {
  const cote = Math.min(w, h)
  // The bars share one slope and lie 3 apart at every size, because only their base line scales.
  const barreaux = [0, 3, 6, 9].map((d): Segment => [0.04 * w, 0.12 * h + d, 0.96 * w, 0.5 * h + d])
  const tremie = chemin`M${0.1 * w},${0.52 * h} L${0.42 * w},${0.94 * h} L${0.58 * w},${0.94 * h} L${0.8 * w},${0.64 * h}`
  return [
    traits(barreaux, { sw: 1.6 }),
    path(tremie),
    ligne(0.06 * w, 0.2 * h, 0.06 * w, h),
    ligne(0.94 * w, 0.58 * h, 0.94 * w, h),
    cercle(0.3 * w, 0.12 * h, 0.07 * cote),
    cercle(0.55 * w, 0.24 * h, 0.06 * cote),
  ].join('')
}
