/** Disc dryer, plate freezer, screw cooker, pumping station. */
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
  texte,
  traits,
  vanne,
} from '../outils.ts'
import { APPAREILS, type Lot } from '../registre.ts'
import { boites, dessinMoteur, ellipse, tousLes } from './communs.ts'

/**
 * Registers four drawings by name and builds each as SVG markup for a w by h box. The table can
 * come first because function declarations are hoisted; moteur is a const, read when a pumping
 * station is drawn, so that must not happen before this module has finished loading. The screw
 * cooker fetches another drawing from the shared registry at draw time and wraps it. The others
 * compute their layout from the box and add a part count or a motor as space allows.
 */
export const lot12: Lot = {
  appareils: {
    sechoir_disques: sechoirDisques,
    congelateur_plaques: congelateurPlaques,
    cuiseur_vis: cuiseurVis,
    station_pompage: stationPompage,
  },
}

/** Disc dryer: a heated rotor in a closed trough, vapour leaves by the dome. */
function sechoirDisques(w: number, h: number): string {
  const [x1, x2, haut] = [0.03 * w, 0.84 * w, 0.3 * h]
  const l = x2 - x1
  const b = h - 1 - haut
  // The lower corner radius is bounded by length and depth, so the two rounded corners cannot meet
  // or rise above the trough.
  const r = Math.min(0.08 * l, 0.35 * b)
  const arbre = 0.52 * h
  const n = Math.max(5, Math.round(l / 16))
  // The offsets leave 0.7 of a pitch at both ends. For w = 200, l = 162 and n = 10, so the pitch
  // is about 15.6 and the first disc sits 10.9 from the wall.
  const disques = Array.from({ length: n }, (_, k) =>
    ellipse(x1 + (l * (k + 0.7)) / (n + 0.4), arbre + 0.08 * b, Math.min(4, (0.22 * l) / n), 0.36 * b, 1.2),
  )
  // The motor starts at 0.89 w, so this width ends it 1 unit inside the box. At w = 60 it is 5.6
  // at most, and no motor is drawn.
  const s = Math.min(0.11 * w - 1, 0.24 * h)
  const corps = chemin`M${x1},${haut} L${x2},${haut} L${x2},${h - 1 - r} Q${x2},${h - 1} ${x2 - r},${h - 1} L${x1 + r},${h - 1} Q${x1},${h - 1} ${x1},${h - 1 - r} Z`
  return [
    path(corps, { fill: FOND, sw: 1.8 }),
    rect(0.42 * w, 0.14 * h, 0.16 * w, 0.16 * h, { sw: 1.4 }),
    buees(w / 2, 0.13 * h, Math.min(0.12 * h, 0.05 * w)),
    path(chemin`M0,${0.2 * h} L${0.12 * w},${0.2 * h} L${0.12 * w},${haut}`, { sw: 1.6 }),
    ligne(x1 - 3, arbre, 0.89 * w, arbre, { sw: 2 }),
    cercle(x1 - 3, arbre, Math.min(0.05 * h, 4, 0.08 * w), { sw: 1.4 }),
    ...disques,
    s > 6 ? dessinMoteur(0.89 * w + s / 2, arbre, s) : '',
    path(chemin`M${x2},${0.7 * h} L${w},${0.7 * h} L${w},${0.8 * h} L${x2},${0.8 * h}`, { fill: FOND, sw: 1.6 }),
    texte(x1 + 4, 0.92 * h, 'V', { fs: Math.min(9, 0.12 * h), fill: FIN, anchor: 'start' }),
  ].join('')
}

/** Three wavy plumes. */
function buees(x: number, y: number, s: number): string {
  // Two opposite bends form one S. With s = 10 the plume rises 12 units and sways 1.25 to either
  // side.
  const volute = (vx: number): string =>
    chemin`M${vx},${y} q${0.25 * s},${-0.3 * s} 0,${-0.6 * s} q${-0.25 * s},${-0.3 * s} 0,${-0.6 * s}`
  return path([volute(x - 0.5 * s), volute(x), volute(x + 0.5 * s)].join(' '), { stroke: FIN, sw: 1 })
}

/** Plate freezer: a ram presses the blocks between cold plates. */
function congelateurPlaques(w: number, h: number): string {
  const haut = 0.16 * h
  // About one plate per 22 units of height, between 3 and 6. For h = 100, n = 4, the pitch u is
  // 17.5 and the plates are 3.15 thick.
  const n = Math.max(3, Math.min(6, Math.round((0.84 * h) / 22)))
  const u = (0.84 * h - 14) / n
  const e = Math.min(4, 0.18 * u)
  // Top edges of the plates; a block starts at y + e, so it rests on its plate. With h = 100 the
  // first plate is at 30.4, its blocks run from 33.5 to 41.4, and the next plate follows at 47.9.
  const plaque = Array.from({ length: n }, (_, k) => haut + 10 + u * (k + 0.25))
  const blocs = plaque.flatMap((y) => [0.18, 0.35, 0.52, 0.69].map((x): Point => [x * w, y + e]))
  return [
    rect(0.04 * w, haut, 0.92 * w, h - 1 - haut, { rx: 3, sw: 1.8 }),
    rect(0.04 * w + 4, haut + 4, 0.92 * w - 8, h - 9 - haut, { fill: 'none', stroke: FIN, sw: 0.8 }),
    rect(0.44 * w, 1, 0.12 * w, haut - 1, { sw: 1.6 }),
    ligne(w / 2, haut, w / 2, haut + 0.08 * h, { sw: 2 }),
    boites(blocs, 0.13 * w, 0.45 * u, 0, { fill: '#E2E8F0', sw: 0.9 }),
    boites(
      plaque.map((y) => [0.14 * w, y]),
      0.72 * w,
      e,
      0,
      { sw: 1.2 },
    ),
    traits(
      [
        [0.1 * w, haut + 8, 0.1 * w, h - 6],
        [0.9 * w, haut + 8, 0.9 * w, h - 6],
      ],
      { stroke: '#0EA5E9' },
    ),
  ].join('')
}

/** Screw cooker: the screw conveyor in a steam jacket. */
function cuiseurVis(w: number, h: number): string {
  const c = Math.min(0.07 * h, 6)
  // The jacket lies c outside the band from 0.32 h to 0.72 h. Half its height is 0.2 h + c, the
  // same value as its rx, which makes the ends fully round; change them together.
  const [haut, bas] = [0.32 * h - c, 0.72 * h + c]
  const fs = Math.min(9, 0.12 * h)
  // The jacket comes before the screw so that it lies behind it. If no 'vis' is registered, the
  // empty string leaves the jacket and its pipes without a screw.
  return [
    rect(0.02 * w, haut, 0.96 * w, bas - haut, { rx: 0.2 * h + c, sw: 1.8 }),
    APPAREILS.get('vis')?.(w, h) ?? '',
    ligne(0.7 * w, haut, 0.7 * w, haut - 0.12 * h, { sw: 1.6 }),
    ligne(0.3 * w, bas, 0.3 * w, bas + 0.1 * h, { sw: 1.6 }),
    texte(0.7 * w + 8, haut - 0.1 * h, 'V', { fs, fill: FIN }),
    texte(0.3 * w + 8, bas + 0.08 * h, 'C', { fs, fill: FIN }),
  ].join('')
}

/** Pumping station: strainer, pump, check valve. */
function stationPompage(w: number, h: number): string {
  const axe = 0.495 * h
  const x = 0.4 * w
  const g = Math.min(0.17 * h, 0.1 * w)
  const d = Math.min(0.1 * h, 0.06 * w)
  // Halfway between the inlet at 0.2 h and the pump axis at 0.495 h, so the strainer sits in the
  // middle of the vertical pipe.
  const yf = 0.3475 * h
  const filtre = chemin`M${0.18 * w},${yf - d} L${0.18 * w + d},${yf} L${0.18 * w},${yf + d} L${0.18 * w - d},${yf} Z`
  const x1 = x + g + Math.min(0.04 * w, 6)
  // The motor is 2.4 g long unless the riser at 0.82 w is too near. With w = 200, h = 100, g = 17
  // and x1 = 103, so x2 is 143.8, below the limit of 156.
  const x2 = Math.min(0.82 * w - Math.min(0.05 * w, 8), x1 + 2.4 * g)
  const avecMoteur = x2 - x1 > 6
  const socle = x - 1.1 * g
  // The base ends 2 units past the motor, or past the pump when the motor is dropped, so plinth
  // and hatching follow that choice.
  const fin = (avecMoteur ? x2 : x + g) + 2
  const [dessus, dalle, sol] = [axe + g, axe + g + Math.min(4, 0.05 * h), h - 1.5]
  return [
    rect(0.03 * w, 0.04 * h, 0.94 * w, 0.96 * h - 1.5, { rx: 2, fill: 'none', stroke: FIN, sw: 0.9, dash: '5 3' }),
    path(chemin`M0,${0.2 * h} L${0.18 * w},${0.2 * h} L${0.18 * w},${axe} L${x - g},${axe}`),
    path(filtre, { fill: FOND, sw: 1.4 }),
    ligne(0.18 * w - d / 2, yf + d / 2, 0.18 * w + d / 2, yf - d / 2, { sw: 0.9, dash: '2 1.5' }),
    path(chemin`M${x},${axe - g} L${0.82 * w},${axe - g} L${0.82 * w},${0.75 * h} L${w},${0.75 * h}`),
    incliner(0.82 * w, (axe - g + 0.75 * h) / 2, 90, vanne('clapet', Math.min(0.16 * h, 0.09 * w, 14))),
    avecMoteur ? moteur(x + g, x1, x2, axe, g) : '',
    cercle(x, axe, g, { sw: 1.8 }),
    rotor(x, axe, 0.7 * g),
    rect(socle, dessus, fin - socle, dalle - dessus, { sw: 1.2 }),
    path(chemin`M${socle},${dalle} L${socle},${sol} M${fin},${dalle} L${fin},${sol}`, { stroke: FIN, sw: 0.8 }),
    traits(hachures(socle, dalle, fin, sol), { stroke: FIN, sw: 0.6 }),
    ligne(0.03 * w, sol, 0.97 * w, sol, { sw: 1.6 }),
  ].join('')
}

/**
 * The letter is limited by the height and the length of the body, so a short motor gets a smaller
 * one.
 */
const moteur = (pompe: number, x1: number, x2: number, y: number, g: number): string =>
  ligne(pompe, y, x1, y, { sw: 2 }) +
  rect(x1, y - 0.6 * g, x2 - x1, 1.2 * g, { rx: 2 }) +
  texte((x1 + x2) / 2, y, 'M', { fs: Math.min(12, 0.72 * g, 0.5 * (x2 - x1)) })

/** Strokes at 45° that fill a box, one every 6 units. */
function hachures(x1: number, y1: number, x2: number, y2: number): Segment[] {
  // x is where a stroke would meet the top edge, even beyond the box. Strokes are cut at the right
  // and left sides: in a box 20 wide and 10 high, x = 24 runs from (20, 4) to (14, 10), and x = 6
  // from (6, 0) to (0, 6).
  const b = y2 - y1
  return tousLes(6, x1 + 6, x2 + b - 2).map((x) => {
    const haut = Math.min(x, x2)
    const bas = Math.max(x - b, x1)
    return [haut, y1 + x - haut, bas, y1 + x - bas]
  })
}
