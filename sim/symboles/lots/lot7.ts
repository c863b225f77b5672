/** Measurement and dosing; packaging, oil and gas stand in files of their own. */
import { cercle, chemin, FIN, ligne, path, pompe, rect, TR, texte, translater } from '../outils.ts'
import type { Lot } from '../registre.ts'
import { interieurBac } from './communs_b.ts'
import {
  banderoleuse,
  boucheuse,
  cercleuse,
  convoyeur,
  encartonneuse,
  fardeleuse,
  hautTapis,
  marqueur,
  remplisseuseRotative,
  robot,
} from './lot7_emballage.ts'
import { cheminCokeurs, coker, gareRacleurs, interieurRiser, pipeline, riser, turbine } from './lot7_petrole.ts'

/**
 * The drawing functions below are hoisted declarations, so they can be listed before they appear.
 * bacDoseur is a const, but it is read when the arrow runs, after the module has loaded.
 */
export const lot7: Lot = {
  appareils: {
    analyseur,
    detecteur,
    doseur_liquide: doseurLiquide,
    remplisseuse_rotative: remplisseuseRotative,
    marqueur,
    boucheuse,
    fardeleuse,
    cercleuse,
    banderoleuse,
    encartonneuse,
    robot,
    pipeline,
    gare_racleurs: gareRacleurs,
    coker,
    riser,
    turbine,
  },
  interieurs: {
    // Reads the same bacDoseur as the drawing, so tank and inside move together, 1.5 units apart
    // on all sides.
    doseur_liquide: (w, h) => {
      const { x1, haut, x2, bas } = bacDoseur(w, h)
      return interieurBac(x1 + 1.5, haut + 1.5, x2 - 1.5, bas - 1.5)
    },
    coker: (w, h) => cheminCokeurs(w, h, 1.5),
    riser: interieurRiser,
  },
}

/** On-line analyser: the transmitter on the sampling cell, and its indicator. */
function analyseur(w: number, h: number): string {
  const r = Math.min(0.17 * w, 0.17 * h)
  // The second balloon reaches x + 3.6 r, so x is pulled left until that ends 1 unit inside the
  // box. With w = h = 100, r is 17 and x becomes 37.8 instead of 40.
  const x = Math.max(r + 1, Math.min(0.4 * w, w - 3.6 * r - 1))
  const y = 0.08 * h + r
  const conduite = 0.82 * h
  const [l, d] = [0.28 * w, 0.2 * h]
  // The letters sit above the middle line, as in an instrument symbol, and do not shrink below
  // size 6.
  const bulle = (cx: number, repere: string): string =>
    cercle(cx, y, r, { sw: 1.3 }) +
    ligne(cx - r, y, cx + r, y, { sw: 0.9 }) +
    texte(cx, y - 0.42 * r, repere, { fs: Math.max(6, 0.62 * r) })
  // The dashed link runs from x + r to x + 1.6 r, exactly the gap between the two balloons.
  return [
    ligne(0, conduite, w, conduite, { sw: 2 }),
    rect(x - l / 2, conduite - d / 2, l, d, { rx: 2, sw: 1.8 }),
    ligne(x - l / 2 + 2, conduite + d / 2 - 2, x + l / 2 - 2, conduite - d / 2 + 2, { stroke: FIN, sw: 1 }),
    ligne(x, conduite - d / 2, x, y + r),
    ligne(x + r, y, x + 1.6 * r, y, { sw: 1.2, dash: '4 2' }),
    bulle(x, 'AT') + bulle(x + 2.6 * r, 'AI'),
  ].join('')
}

/** Metal or X-ray detector: a flap turns the bad products away. */
function detecteur(w: number, h: number): string {
  // Must receive the same 0.8 h as convoyeur, otherwise the product floats above the belt or sinks
  // into it.
  const tapis = hautTapis(h, 0.8 * h)
  const d = Math.min(15, 0.3 * h)
  // Three slanted strokes of 6 units, right, left and right, share the height d, so the beam
  // starts at x - 3 and ends at x + 3.
  const rayon = (x: number): string => chemin`M${x - 3},${0.32 * h} l6,${d / 3} l-6,${d / 3} l6,${d / 3}`
  return [
    convoyeur(w, h, 0.8 * h),
    rect(0.32 * w, 0.22 * h, 0.3 * w, 0.52 * h, { rx: 3, sw: 1.8 }),
    path(`${rayon(0.39 * w)} ${rayon(0.55 * w)}`, { stroke: '#D97706', sw: 1.4 }),
    rect(0.08 * w, tapis - 0.12 * h, 0.1 * w, 0.12 * h, { sw: 1.4 }),
    ligne(0.74 * w, 0.74 * h, 0.9 * w, 0.5 * h, { sw: 2 }),
    cercle(0.74 * w, 0.74 * h, 2, { fill: TR, sw: 0.8 }),
    texte(0.47 * w, 0.12 * h, 'XE', { fs: Math.min(9, 0.12 * h) }),
  ].join('')
}

/**
 * Tank rectangle shared by the drawing and the interior path. The width is also limited by the
 * height, so that a wide box keeps room for pump and line instead of a stretched tank.
 */
const bacDoseur = (w: number, h: number) => ({
  x1: 0.03 * w,
  haut: 0.06 * h,
  x2: 0.03 * w + Math.min(0.36 * w, 0.6 * h),
  bas: 0.68 * h,
})

/** Dosing skid: a metering pump between the tank and the process line. */
function doseurLiquide(w: number, h: number): string {
  const { x1, haut, x2, bas } = bacDoseur(w, h)
  const conduite = 0.9 * h
  const s = Math.min(0.24 * w, 0.3 * h)
  // The pump's left side stands 0.4 s clear of the tank, and its axis lies 35 % of the way down to
  // the line. With h = 100 that is 68 + 0.35 * 22 = 75.7.
  const [px, py] = [x2 + 0.9 * s, bas + 0.35 * (conduite - bas)]
  const x = (x1 + x2) / 2
  const niveau = haut + 0.2 * (bas - haut)
  // In a wide box the injection point stays near the pump; in a narrow one it stops at 0.82 w.
  const injection = Math.min(0.82 * w, px + 1.4 * s)
  // pompe draws around the origin and is moved to (px, py); the pipes meet it at s / 2 on either
  // side. The short strokes at the end form the arrow into the line.
  return [
    rect(x1, haut, x2 - x1, bas - haut, { fill: 'none', sw: 1.8 }),
    ligne(x1 + 2, niveau, x2 - 2, niveau, { stroke: FIN, sw: 1, dash: '3 2' }),
    path(chemin`M${x},${bas} L${x},${py} L${px - s / 2},${py}`, { sw: 1.6 }),
    path(
      chemin`M${px + s / 2},${py} L${injection},${py} L${injection},${conduite} M${injection - 3},${conduite - 4} l3,4 l3,-4`,
      { sw: 1.6 },
    ),
    ligne(0, conduite, w, conduite, { sw: 2 }),
    translater(px, py, pompe('doseuse', s)),
  ].join('')
}
