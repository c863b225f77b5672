/** Water and sludge treatment. */
import { chemin, FIN, FOND, ligne, type Point, path, rect, rotor, type Segment, texte, traits } from '../outils.ts'
import { boites, bulles, grains, tousLes } from './communs.ts'
import { cheminAuge, cheminBac, cheminTonneau, dessinBuses, milieux } from './communs_b.ts'

/**
 * Draws a closed vessel with three lamps along its length, each a thin sleeve with a violet line
 * inside, and a box on the right end where the sleeves nearly meet the wall.
 */
export function reacteurUv(w: number, h: number): string {
  // These limits and the heights below also stand in the reacteur_uv entry of interieurs in
  // lot5.ts; keep them equal.
  const [x1, x2] = [0.04 * w, 0.86 * w]
  const [haut, bas] = [0.3 * h, 0.78 * h]
  const [l, d] = [x2 - x1, bas - haut]
  // The sleeves stop 0.1l from the left end but only 0.04l from the right one. With w = 200 the
  // vessel spans 8 to 172 and the sleeves 24.4 to 165.4.
  const [g1, g2] = [x1 + 0.1 * l, x1 + 0.96 * l]
  // Spread evenly around 0.54h, the middle of the vessel. The sleeves are 4 high and start 2 above
  // these heights, which centres them on the lamps.
  const lampes = [0.42, 0.54, 0.66]
  return [
    path(cheminTonneau(x1, haut, x2, bas), { fill: FOND, sw: 1.8 }),
    boites(
      lampes.map((y): Point => [g1, y * h - 2]),
      g2 - g1,
      4,
      2,
      { sw: 1 },
    ),
    traits(
      lampes.map((y): Segment => [g1 + 3, y * h, g2 - 3, y * h]),
      { stroke: '#7C3AED', sw: 1.6 },
    ),
    rect(x2, haut + 0.2 * d, w - x2, 0.6 * d, { rx: 1 }),
    dessinBuses([
      [0.2 * w, haut, -0.22 * h],
      [0.72 * w, bas, 0.2 * h],
    ]),
    texte(0.46 * w, 0.17 * h, 'UV', { fs: Math.min(10, Math.max(7, 0.14 * h)) }),
  ].join('')
}

/** Ozone is made by discharges in the tubes. */
export function generateurOzone(w: number, h: number): string {
  // Four heights from 0.22h to 0.78h in three equal steps; with h = 150 they are 33, 61, 89 and
  // 117.
  const tubes = [0, 1, 2, 3].map((k) => (0.22 + (0.56 * k) / 3) * h)
  // The tubes lie about 0.187h apart, so a thickness of at most 0.12h leaves a gap between them on
  // low symbols too.
  const e = Math.min(6, 0.12 * h)
  // The zigzag must stay within the cabinet drawn from 0.76w to 0.94w and from 0.18h to 0.48h.
  const etincelle = chemin`M${0.87 * w},${0.22 * h} L${0.82 * w},${0.34 * h} L${0.88 * w},${0.32 * h} L${0.83 * w},${0.44 * h}`
  return [
    rect(0, 0.1 * h, w, 0.8 * h, { rx: 3, sw: 1.8 }),
    boites(
      tubes.map((y): Point => [0.08 * w, y - e / 2]),
      0.6 * w,
      e,
      e / 2,
      { sw: 1.2 },
    ),
    traits(
      tubes.map((y): Segment => [0.1 * w, y, 0.66 * w, y]),
      { stroke: FIN, sw: 0.9, dash: '2 2' },
    ),
    rect(0.76 * w, 0.18 * h, 0.18 * w, 0.3 * h, { rx: 1, sw: 1.4 }),
    path(etincelle, { stroke: '#DC2626', sw: 1.4 }),
    texte(0.85 * w, 0.68 * h, 'O₃', { fs: Math.min(10, Math.max(7, 0.14 * h)) }),
  ].join('')
}

/**
 * An air pipe comes down the left side and runs along the floor; short bars on it are the
 * diffusers, and a column of bubbles stands over each of them.
 */
export function bassinAeration(w: number, h: number): string {
  const sol = 0.9 * h
  // Each bar is 8 wide, so the spacing of at least 10 keeps neighbours apart on narrow tanks.
  const diffuseurs = tousLes(Math.max(10, 0.12 * w), 0.16 * w, 0.94 * w)
  // Three bubbles per diffuser, shifted left, right and left again so that the column wavers: for
  // x = 50 and h = 100 they are at (48, 74), (52, 58) and (48, 42).
  const air = diffuseurs.flatMap((x) => [0.74, 0.58, 0.42].map((y, k): Point => [x + (k % 2 ? 2 : -2), y * h]))
  return [
    path(cheminBac(1, 0, w - 1, h), { sw: 2.2 }),
    path(chemin`M${0.06 * w},0 L${0.06 * w},${sol} L${0.94 * w},${sol}`, { sw: 1.6 }),
    traits(
      diffuseurs.map((x): Segment => [x - 4, sol - 2, x + 4, sol - 2]),
      { sw: 2.4 },
    ),
    bulles(air, 1.8),
  ].join('')
}

/** Trickling filter: the arm turns over a bed of stones. */
export function litBacterien(w: number, h: number): string {
  const [haut, bas] = [0.25 * h, 0.9 * h]
  // Spacing of the stones. Their radius is at most 0.35s, less than half of it, so neighbours in a
  // row do not touch.
  const s = Math.max(5, 0.08 * Math.min(w, h))
  // Rows lie 0.87s apart, close to half the square root of 3, and odd rows shift by s / 2, which
  // packs the stones in triangles. The filter leaves 3 units free on both sides of the middle for
  // the column of the arm.
  const pierres = tousLes(0.87 * s, 0.36 * h, 0.82 * h).flatMap((y, k) =>
    tousLes(s, 0.7 * s + (k % 2 ? s / 2 : 0), w - 0.6 * s)
      .filter((x) => Math.abs(x - w / 2) > 3)
      .map((x): Point => [x, y]),
  )
  // The arm passes above the rim at 0.25h, and its jets end at 0.2h, still above the tank.
  const bras = 0.15 * h
  return [
    path(cheminBac(0, haut, w, bas), { sw: 1.8 }),
    bulles(pierres, Math.min(2.2, 0.35 * s)),
    ligne(2, 0.86 * h, w - 2, 0.86 * h, { stroke: FIN, sw: 1, dash: '3 2' }),
    ligne(w / 2, bas, w / 2, 0.12 * h, { sw: 1.8 }),
    ligne(0.06 * w, bras, 0.94 * w, bras, { sw: 1.8 }),
    traits(
      tousLes(Math.max(6, 0.1 * w), 0.08 * w, 0.94 * w).map((x): Segment => [x, bras, x, 0.2 * h]),
      { stroke: FIN, sw: 0.9 },
    ),
    traits(
      [
        [0.15 * w, bas, 0.15 * w, h],
        [0.85 * w, bas, 0.85 * w, h],
      ],
      { sw: 1.8 },
    ),
    rotor(w / 2, bras, Math.min(0.05 * w, 4), 'croix'),
  ].join('')
}

/** Upflow sludge blanket reactor: the hoods keep gas and sludge apart. */
export function uasb(w: number, h: number): string {
  const x = w / 2
  // A hood reaches 0.18w to both sides of its centre, so the pair at 0.26 and 0.74 leaves openings
  // from 0.44w to 0.56w and along the walls.
  const capot = (part: number): string =>
    chemin`M${(part - 0.18) * w},${0.37 * h} L${part * w},${0.25 * h} L${(part + 0.18) * w},${0.37 * h}`
  // The deflectors lie just below those openings and are wider than them: the middle one spans
  // 0.38w to 0.62w and the side ones end at 0.1w, past the hood edge at 0.08w. Gas rising towards
  // a gap is thus turned under a hood; keep this overlap when moving either part.
  const deflecteurs = chemin`M${x - 0.12 * w},${0.47 * h} L${x},${0.41 * h} L${x + 0.12 * w},${0.47 * h} M1,${0.41 * h} L${0.1 * w},${0.47 * h} M${w - 1},${0.41 * h} L${0.9 * w},${0.47 * h}`
  const s = Math.max(5, 0.12 * w)
  // Odd rows shift by half a step so that the grains do not line up. The bed ends at 0.86h, above
  // the feed pipe at 0.92h.
  const boues = tousLes(Math.max(4, 0.08 * h), 0.62 * h, 0.86 * h).flatMap((y, k) =>
    tousLes(s, 0.08 * w + (k % 2 ? s / 2 : 0), 0.94 * w).map((bx): Point => [bx, y]),
  )
  return [
    path(chemin`M${0.36 * w},${0.06 * h} A${0.14 * w},${0.06 * h} 0 0 1 ${0.64 * w},${0.06 * h}`, { sw: 1.6 }),
    rect(1, 0.06 * h, w - 2, 0.94 * h - 1, { sw: 1.8 }),
    ligne(2, 0.15 * h, w - 2, 0.15 * h, { stroke: FIN, sw: 1, dash: '4 2' }),
    path(`${capot(0.26)} ${capot(0.74)} ${deflecteurs}`, { sw: 1.4 }),
    grains(boues, 1.4),
    ligne(0.15 * w, 0.92 * h, 0.85 * w, 0.92 * h, { sw: 1.6 }),
    traits(
      tousLes(0.16 * w, 0.18 * w, 0.85 * w).map((bx): Segment => [bx, 0.92 * h, bx, 0.96 * h]),
      { sw: 1.2 },
    ),
  ].join('')
}

/** The trough of the contactor, m units inside. */
export const cheminBiodisques = (w: number, h: number, m = 0): string =>
  cheminAuge(m, 0.5 * h, w - m, h - m, 0.1 * w, 0.18 * h - m)

/** Rotating biological contactor: half of each disc is in the water. */
export function biodisques(w: number, h: number): string {
  // The shaft passes through the centre of the discs, which start at 0.06h and are 0.8h tall.
  const axe = 0.46 * h
  // At least four discs, spread between 0.08w and 0.92w; the 1.5 is half their thickness and
  // centres each one on its place.
  const disques = milieux(Math.max(4, Math.round(w / 10))).map(
    (part): Point => [(0.08 + 0.84 * part) * w - 1.5, 0.06 * h],
  )
  return [
    path(cheminBiodisques(w, h), { sw: 1.8 }),
    boites(disques, 3, 0.8 * h, 1.5, { sw: 1.2 }),
    ligne(0.02 * w, axe, 0.98 * w, axe, { sw: 2 }),
    rotor(w / 2, axe, Math.min(0.1 * h, 6), 'croix'),
  ].join('')
}

/** Sludge drying beds. */
export function litsSechage(w: number, h: number): string {
  const [haut, boue] = [0.4 * h, 0.62 * h]
  // Four walls bound three beds; the outer ones stand 1 unit inside so that their strokes are not
  // cut at the edges.
  const murs = [1, w / 3, (2 * w) / 3, w - 1]
  // Two cracks per bed, at 30 and 70 percent of its width.
  const retraits = [0, 1, 2].flatMap((k) =>
    [0.3, 0.7].map((part) => {
      // For w = 300, the first crack of the middle bed (k = 1) lies at 300 * 1.3 / 3 = 130.
      const x = (w * (k + part)) / 3
      // The three relative steps go down 0.12h in all, so a crack ends at 0.74h, above the bottom
      // of the sludge at 0.8h.
      return chemin`M${x},${boue} l1.5,${0.04 * h} l-3,${0.04 * h} l2,${0.04 * h}`
    }),
  )
  return [
    traits(
      murs.map((x): Segment => [x, haut, x, h]),
      { sw: 2 },
    ),
    ligne(0, h, w, h, { sw: 1.8 }),
    ligne(1, boue, w - 1, boue, { sw: 1.4 }),
    path(retraits.join(' '), { stroke: FIN, sw: 1 }),
    ligne(1, 0.8 * h, w - 1, 0.8 * h, { stroke: FIN, sw: 1 }),
    traits(
      tousLes(8, 4, w - 6).map((x): Segment => [x, 0.84 * h, x + 3, 0.84 * h]),
      { stroke: FIN, sw: 0.9 },
    ),
    grains(
      tousLes(6, 5, w - 4).map((x): Point => [x, 0.91 * h]),
      1.2,
    ),
  ].join('')
}
