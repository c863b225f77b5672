/** Bottling and discharge of water. */
import { cercle, chemin, FIN, fond, ligne, type Point, path, rect, type Segment, texte, traits } from '../outils.ts'
import type { Lot } from '../registre.ts'
import { boites, tousLes } from './communs.ts'
import { cheminZigzag, EAU } from './communs_b.ts'

/**
 * Registers four machines by id and draws them as SVG markup. Each drawing function receives the
 * width and height of its box, places shapes mostly as fractions of them, and returns the joined
 * elements; no state is kept between calls. Later strings are painted over earlier ones, so their
 * order matters. The registry can name the functions above their definitions because function
 * declarations are hoisted.
 */
export const lot8: Lot = {
  appareils: {
    laveuse_bouteilles: laveuseBouteilles,
    souffleuse,
    rejet_egout: rejetEgout,
    rejet_riviere: rejetRiviere,
  },
}

/** Bottle of height t standing on (x, y), as path data. */
function cheminBouteille(x: number, y: number, t: number): string {
  // Both values are half widths: with t = 100 the body is 34 wide and the neck 14. The outline
  // climbs the left side, crosses the neck and comes down the right, and Z draws the base.
  const [corps, col] = [0.17 * t, 0.07 * t]
  return [
    chemin`M${x - corps},${y} L${x - corps},${y - 0.55 * t} Q${x - corps},${y - 0.68 * t} ${x - col},${y - 0.75 * t}`,
    chemin`L${x - col},${y - t} L${x + col},${y - t} L${x + col},${y - 0.75 * t}`,
    chemin`Q${x + corps},${y - 0.68 * t} ${x + corps},${y - 0.55 * t} L${x + corps},${y} Z`,
  ].join(' ')
}

/** Bottle washer: prewash, caustic and rinse. */
function laveuseBouteilles(w: number, h: number): string {
  // The width limit keeps the body at 0.068 w at most. The height limit puts the neck at 0.28 h or
  // lower, just under the dashed line at 0.26 h.
  const t = Math.min(0.34 * h, 0.2 * w)
  // Below 5 the names are dropped instead of shrunk further: a 180 × 130 box gives 8 and shows
  // them, a 100 × 30 box gives 3.9 and leaves them out.
  const fs = Math.min(0.13 * h, 0.048 * w, 8)
  // Starts are 0.2 w apart while a bath is 0.2 w - 2 wide, so a gap of 2 stays between neighbours.
  const bains = ['PT', 'NaOH', 'R'].map((nom, k) => ({ nom, x: (0.2 + 0.2 * k) * w + 1 }))
  const [haut, l, d] = [0.56 * h, 0.2 * w - 2, 0.38 * h]
  return [
    rect(1, 1, w - 2, h - 2, { rx: 3, sw: 1.8 }),
    ligne(0.04 * w, 0.26 * h, 0.96 * w, 0.26 * h, { stroke: FIN, sw: 1, dash: '5 3' }),
    path(`${cheminBouteille(0.1 * w, 0.62 * h, t)} ${cheminBouteille(0.9 * w, 0.62 * h, t)}`, { sw: 1 }),
    boites(
      bains.map(({ x }): Point => [x, haut]),
      l,
      d,
      0,
      { sw: 1.4 },
    ),
    traits(
      bains.map(({ x }): Segment => [x + 1, haut + 0.25 * d, x + l - 1, haut + 0.25 * d]),
      { stroke: FIN, sw: 0.9, dash: '3 2' },
    ),
    ...(fs < 5 ? [] : bains.map(({ nom, x }) => texte(x + l / 2, haut + 0.62 * d, nom, { fs }))),
  ].join('')
}

/** Stretch blow moulder: preforms are heated in the oven and blown in the moulds of the wheel. */
function souffleuse(w: number, h: number): string {
  const [x1, x2] = [1, 0.46 * w]
  const [haut, d] = [0.25 * h, 0.5 * h]
  // The factor of w keeps the wheel off the oven: at w = 100, r is at most 22.68, so the rim
  // starts at 51.64 or further right, and the oven ends at 46.
  const r = Math.min(0.38 * h, 0.2268 * w)
  const [x, y] = [w - 3 - r, h / 2]
  const m = 0.26 * r
  // Six moulds sit 60° apart on a circle of 0.72 r. Half of m is taken off because boites gets
  // corners, not centres.
  const moules = [0, 1, 2, 3, 4, 5].map((k): Point => {
    const angle = (k * Math.PI) / 3
    return [x + 0.72 * r * Math.cos(angle) - m / 2, y + 0.72 * r * Math.sin(angle) - m / 2]
  })
  const p = Math.min(4, 0.023 * w)
  const preformes = [0, 1, 2, 3].map((k): Point => [x1 + ((x2 - x1) * (k + 0.5)) / 4 - p / 2, haut + 0.48 * d])
  // The 6 is the margin of 3 at both ends of the zigzag. At w = 100 the span of 45 gives floor(39
  // / 5) = 7; narrow boxes still get 2.
  const resistance = Math.max(2, Math.floor((x2 - x1 - 6) / 5))
  const fs = Math.min(0.12 * h, 7)
  return [
    rect(x1, haut, x2 - x1, d, { rx: 2, sw: 1.8 }),
    path(cheminZigzag(x1 + 3, haut + 0.08 * d, x2 - 3, haut + 0.22 * d, resistance), { sw: 1.2 }),
    boites(preformes, p, 0.42 * d, p / 2, { sw: 1.2 }),
    ligne(x2, y, x - r, y, { sw: 2 }),
    cercle(x, y, r, { sw: 1.8 }),
    boites(moules, m, m, 0, { sw: 1.2 }),
    ligne(x, y + r, x, h, { sw: 1.4, dash: '4 2' }),
    texte(x + 0.9 * fs, h - 0.55 * fs, 'AC', { fs }),
  ].join('')
}

/** Ticks under the ground line, where the ground is not open. */
const hachures = (w: number, sol: number, x1: number, x2: number): string =>
  traits(
    tousLes(9, 5, w)
      .filter((x) => x < x1 || x > x2 + 4)
      .map((x): Segment => [x, sol, x - 4, sol + 5]),
    { stroke: FIN, sw: 0.9 },
  )

/**
 * The pit opens between x1 and x2, so ticks are left out there. A tick leans 4 to the left, hence
 * the extra 4 in the right-hand test of hachures.
 */
function rejetEgout(w: number, h: number): string {
  const sol = 0.3 * h
  const [x1, x2, bas] = [0.42 * w, 0.72 * w, 0.96 * h]
  const y = 0.86 * h
  return [
    ligne(0, sol, w, sol, { sw: 1.6 }),
    hachures(w, sol, x1, x2),
    rect(x1, sol, x2 - x1, bas - sol, { sw: 1.8 }),
    ligne(x1 - 3, sol, x2 + 3, sol, { sw: 2.2 }),
    ligne(0, 0.5 * h, x1, 0.5 * h, { sw: 2 }),
    path(chemin`M${x2},${y} L${w},${y} M${w - 5},${y - 4} L${w},${y} L${w - 5},${y + 4}`, { sw: 2.2 }),
    texte((x1 + x2) / 2, 0.64 * h, 'EU', { fs: Math.min(0.14 * h, 9) }),
  ].join('')
}

function rejetRiviere(w: number, h: number): string {
  const berge = w / 2
  const [tuyau, eau] = [0.55 * h, 0.82 * h]
  // Four waves of this width run exactly from the bank to the right edge: at w = 80, 4 × 10 = 40.
  const pas = (w - berge) / 4
  const vagues = [1, -1, 1, -1].map((sens) => chemin`q${pas / 2},${-3 * sens} ${pas},0`)
  // The ripple lies 7 under the surface, but in boxes lower than 50 it is held 2 above the bottom
  // edge: h = 40 gives 38 instead of 39.8.
  const ride = Math.min(eau + 7, h - 2)
  // Both fills come first so that the outlines stay visible on top. The pipe's upper edge ends at
  // berge + 12, tuyau + 8, which is where the dashed fall begins; move them together.
  return [
    fond(chemin`M0,${tuyau + 6} L${berge},${tuyau + 6} L${berge},${h} L0,${h} Z`),
    fond(chemin`M${berge},${eau} L${w},${eau} L${w},${h} L${berge},${h} Z`, 'pid-fond-eau'),
    path(chemin`M0,${tuyau} L${berge + 4},${tuyau} q8,0 8,8`, { sw: 2 }),
    path(chemin`M0,${tuyau + 6} L${berge},${tuyau + 6} L${berge},${h} L0,${h}`, { sw: 1.6 }),
    path(chemin`M${berge},${eau} ${vagues.join(' ')}`, { stroke: EAU, sw: 1.6 }),
    path(chemin`M${0.66 * w},${ride} q${0.04 * w},-2 ${0.08 * w},0 t${0.08 * w},0`, { stroke: EAU, sw: 1 }),
    ligne(berge + 12, tuyau + 8, berge + 12, eau - 2, { stroke: EAU, sw: 1.6, dash: '2 2' }),
  ].join('')
}
