/** Crushers and mills. */
import {
  cercle,
  chemin,
  FIN,
  FOND,
  fond,
  groupe,
  groupeRotor,
  ligne,
  type Point,
  path,
  rect,
  TR,
  texte,
  viroleVerticale,
} from '../outils.ts'
import { bulles, tousLes } from './communs.ts'

/**
 * Draws crushers and mills as SVG markup in a w by h box. Drawings are cut open: casing or
 * chamber, working parts and outlets are placed as fractions of the box, with sizes capped by both
 * width and height where a part must stay round or small. Parts that turn about an axis facing the
 * viewer use a rotor group with its centre, while those with an axis in the drawing plane use the
 * 'pid-rotor-lin' group. Casings and supports stay outside these groups. Paint order decides what
 * is hidden, so the sequence of the joined pieces matters.
 */
const CLAIR = '#E2E8F0'

export function concasseurMachoires(w: number, h: number): string {
  const s = 0.07 * Math.min(w, h)
  // The eccentric touches a 1 unit margin at the top and right, whatever its radius.
  const [x, y] = [w - s - 1, s + 1]
  const chambre = chemin`M${0.1 * w},0 L${0.4 * w},${0.9 * h} L${0.6 * w},${0.9 * h} L${0.85 * w},0 Z`
  // The first two points repeat the chamber's right edge, so jaw and chamber share that line. Both
  // must change together; the gap at the bottom runs from 0.4 w to 0.6 w.
  const mobile = chemin`M${0.85 * w},0 L${0.6 * w},${0.9 * h} L${0.7 * w},${0.9 * h} L${0.95 * w},${0.1 * h} Z`
  return [
    fond(chambre),
    ligne(0.1 * w, 0, 0.4 * w, 0.9 * h, { sw: 2.2 }),
    path(mobile, { fill: CLAIR, sw: 1.8 }),
    groupeRotor(x, y, cercle(x, y, s, { sw: 1.4 }) + ligne(x, y, x + s, y, { sw: 1.2 })),
    ligne(0.4 * w, 0.9 * h, 0.4 * w, h),
    ligne(0.6 * w, 0.9 * h, 0.6 * w, h),
  ].join('')
}

export function concasseurGiratoire(w: number, h: number): string {
  const x = w / 2
  // Left open on purpose of use: closed with Z for the fill, open for the stroke, so no line
  // crosses the mouth. The legs start at 0.68 h, where its sloping sides are exactly at 0.25 w and
  // 0.75 w.
  const cuve = chemin`M${0.05 * w},0 L${0.3 * w},${0.85 * h} L${0.7 * w},${0.85 * h} L${0.95 * w},0`
  return [
    fond(`${cuve} Z`),
    path(cuve, { sw: 1.8 }),
    path(chemin`M${x},${0.12 * h} L${0.67 * w},${0.72 * h} L${0.33 * w},${0.72 * h} Z`, { fill: CLAIR }),
    ligne(x, -2, x, h, { stroke: FIN, sw: 1, dash: '4 3' }),
    ligne(0.25 * w, 0.68 * h, 0.25 * w, h),
    ligne(0.75 * w, 0.68 * h, 0.75 * w, h),
  ].join('')
}

export function broyeurMarteaux(w: number, h: number): string {
  const [x, y] = [w / 2, 0.52 * h]
  const r = Math.min(0.42 * w, 0.36 * h)
  const m = Math.min(10, 0.22 * r)
  // Six arms 60° apart carry squares centred on their ends. With r = 40 an arm is 28 long and m is
  // 8.8, so a hammer's outer face reaches 32.4, just short of the screen's lowest point at 33.
  const marteaux = [0, 1, 2, 3, 4, 5].map((k) => {
    const angle = (k * Math.PI) / 3
    const [dx, dy] = [0.7 * r * Math.cos(angle), 0.7 * r * Math.sin(angle)]
    return ligne(x, y, x + dx, y + dy) + rect(x + dx - m / 2, y + dy - m / 2, m, m, { sw: 1.2 })
  })
  return [
    rect(1, 0.04 * h, w - 2, 0.92 * h, { rx: 6, sw: 1.8 }),
    groupeRotor(x, y, marteaux.join('')),
    cercle(x, y, 3, { sw: 1.2 }),
    path(chemin`M${x - r},${y + 0.3 * r} Q${x},${y + 1.35 * r} ${x + r},${y + 0.3 * r}`, { sw: 1.4, dash: '3 2' }),
  ].join('')
}

export function broyeurCouteaux(w: number, h: number): string {
  const [x, y] = [w / 2, 0.52 * h]
  const s = Math.min(0.36 * w, 0.34 * h)
  // Gives an "x,y" pair for the path. As y grows downwards, larger angles turn clockwise.
  const polaire = (r: number, degres: number): string => {
    const t = (degres * Math.PI) / 180
    return chemin`${x + r * Math.cos(t)},${y + r * Math.sin(t)}`
  }
  // A knife is a triangle from the hub to 0.35 s at angle t and s at t + 25, which makes it lean.
  // The tips lie on the dashed circle, and the fixed blades stand 1 unit outside it.
  const couteaux = [0, 120, 240].map((t) => chemin`M${x},${y} L${polaire(0.35 * s, t)} L${polaire(s, t + 25)} Z`)
  return [
    rect(1, 0.05 * h, w - 2, 0.92 * h, { rx: 3, sw: 1.8 }),
    groupeRotor(x, y, path(couteaux.join(' '), { fill: FOND, sw: 1.4 })),
    cercle(x, y, s, { fill: 'none', stroke: FIN, sw: 0.9, dash: '2 2' }),
    rect(x - s - 7, y - 6, 6, 4, { sw: 1.2 }),
    rect(x + s + 1, y + 2, 6, 4, { sw: 1.2 }),
  ].join('')
}

/** Stone mill, cut open: the runner turns on the bed stone. */
export function moulinMeules(w: number, h: number): string {
  const haut = 0.36 * h
  // Thickness of either stone. The bed starts 2 units below the runner, and the casing encloses
  // both from haut - 4 to haut + 2 t + 6, the height where the outlet and legs begin.
  const t = 0.13 * h
  return [
    path(chemin`M${0.26 * w},1 L${0.74 * w},1 L${0.55 * w},${0.2 * h} L${0.45 * w},${0.2 * h} Z`, { fill: FOND }),
    ligne(0.5 * w, 0.2 * h, 0.5 * w, haut),
    rect(1, haut - 4, w - 2, 2 * t + 10, { rx: 4, sw: 1.8 }),
    groupe(
      'pid-rotor-lin',
      rect(0.1 * w, haut, 0.8 * w, t, { fill: CLAIR, sw: 1.4 }) +
        ligne(0.3 * w, haut, 0.3 * w, haut + t, { stroke: FIN, sw: 1 }),
    ),
    rect(0.1 * w, haut + t + 2, 0.8 * w, t, { sw: 1.4 }),
    path(chemin`M${0.8 * w},${haut + 2 * t + 6} L${0.8 * w},${0.75 * h} L${w},${0.75 * h}`),
    ligne(0.12 * w, haut + 2 * t + 6, 0.12 * w, h),
    ligne(0.62 * w, haut + 2 * t + 6, 0.62 * w, h),
    ligne(0.12 * w, 0.9 * h, 0.62 * w, 0.9 * h, { sw: 1.2 }),
  ].join('')
}

export function moulinColloidal(w: number, h: number): string {
  const x = w / 2
  const carter = chemin`M${0.1 * w},${0.05 * h} L${0.9 * w},${0.05 * h} L${0.72 * w},${0.6 * h} L${0.28 * w},${0.6 * h} Z`
  // The gap to the casing narrows from about 0.37 w at the tip to 0.1 w at the base. Widening the
  // cone or the casing alone changes that gap.
  const cone = chemin`M${x},${0.14 * h} L${0.64 * w},${0.55 * h} L${0.36 * w},${0.55 * h} Z`
  return [
    path(carter, { sw: 1.8 }),
    groupe('pid-rotor-lin', path(cone, { fill: CLAIR, sw: 1.4 })),
    ligne(x, 0.55 * h, x, 0.68 * h, { sw: 2 }),
    rect(0.3 * w, 0.68 * h, 0.4 * w, 0.3 * h, { rx: 2 }),
    texte(x, 0.83 * h, 'M', { fs: Math.min(10, 0.2 * h) }),
  ].join('')
}

/** Ball mill. */
export function broyeurTambour(w: number, h: number): string {
  const s = Math.min(0.1 * w, 10)
  const d = Math.min(0.072 * h, 4)
  // The remainder lifts neighbouring balls by different amounts. With d = 4, a ball at x = 18 is
  // raised 8.4 and one at x = 30 by 2.8; the lift stays below 2.8 d.
  const boulets = tousLes(3 * d, s + 2 * d, w - s - 2 * d).map(
    (x): Point => [x, 0.8 * h - d - 2 - ((x / (3 * d)) % 2) * 1.4 * d],
  )
  const axe = ligne(s, h / 2, w - s, h / 2, { stroke: FIN, sw: 0.9, dash: '2 3' })
  return [
    rect(s, 0.2 * h, w - 2 * s, 0.6 * h, { rx: 3, sw: 1.8 }),
    rect(0, 0.4 * h, s, 0.2 * h),
    rect(w - s, 0.4 * h, s, 0.2 * h),
    groupe('pid-rotor-lin', bulles(boulets, d, { stroke: TR, sw: 1 }) + axe),
    ligne(s / 2, 0.6 * h, s / 2, h),
    ligne(w - s / 2, 0.6 * h, w - s / 2, h),
  ].join('')
}

/** Roll crusher; its hopper and chute need room above and below the rolls. */
export function broyeurCylindres(w: number, h: number): string {
  const [x, y] = [w / 2, h / 2]
  // The centres are n + 1 from the middle, which leaves a 2 unit gap between the rolls; 0.23 w
  // keeps the pair within the width.
  const n = Math.min(0.23 * w, 0.4 * h)
  const cylindre = (cx: number): string =>
    groupeRotor(
      cx,
      y,
      cercle(cx, y, n, { sw: 1.8 }) + ligne(cx - 0.7 * n, y, cx + 0.7 * n, y, { stroke: FIN, sw: 1 }),
    ) + cercle(cx, y, 2, { sw: 1.2 })
  const haut = y - n
  const tremie = chemin`M${0.22 * w},1 L${0.78 * w},1 L${x + 0.5 * n},${haut - 3} L${x - 0.5 * n},${haut - 3} Z`
  const goulotte = chemin`M${x - 0.5 * n},${y + 0.6 * n} L${0.3 * w},${h} M${x + 0.5 * n},${y + 0.6 * n} L${0.7 * w},${h}`
  // Hopper and chute appear together when more than 0.12 h is free above the rolls. At h = 100, w
  // = 100 leaves 27 and they are drawn; w = 200 leaves 10 and they are not.
  const avecTremie = haut > 0.12 * h
  return [
    avecTremie ? path(goulotte) : '',
    cylindre(x - n - 1),
    cylindre(x + n + 1),
    path(chemin`M${x - 0.6 * n},${haut - 2} L${x},${y - 0.2 * n} L${x + 0.6 * n},${haut - 2}`, { stroke: FIN, sw: 1 }),
    avecTremie ? path(tremie, { fill: FOND, sw: 1.8 }) : '',
  ].join('')
}

/** Vertical roller mill: the table turns under the rollers. */
export function broyeurVertical(w: number, h: number): string {
  const x = w / 2
  const s = Math.min(0.14 * w, 0.13 * h)
  // A centre at 0.62 h - s makes the roller rest on the table's top edge for any radius. It is
  // outside the table's group and keeps its place while the table turns.
  const galet = (cx: number): string =>
    ligne(cx, 0.62 * h - s, x, 0.2 * h, { stroke: FIN, sw: 1 }) + cercle(cx, 0.62 * h - s, s, { sw: 1.6 })
  const separateur = chemin`M${0.35 * w},${0.05 * h} L${0.65 * w},${0.05 * h} L${0.58 * w},${0.2 * h} L${0.42 * w},${0.2 * h} Z`
  return [
    rect(0, 0, w, 0.85 * h, { rx: 4, sw: 1.8 }),
    groupe('pid-rotor-lin', rect(0.1 * w, 0.62 * h, 0.8 * w, 0.1 * h, { fill: CLAIR })),
    galet(0.3 * w),
    galet(0.7 * w),
    path(separateur, { sw: 1.4 }),
    ligne(x, 0.72 * h, x, h, { sw: 2.2 }),
    ligne(0.3 * w, h, 0.7 * w, h, { sw: 1.6 }),
  ].join('')
}

export function cheminBroyeurAgite(w: number, h: number): string {
  // The last argument takes the smaller of two limits; 0.176 w is a fifth of the shell's 0.88 w
  // width. broyeurAgite strokes this same outline.
  return viroleVerticale(0.06 * w, 0.12 * h, 0.94 * w, h, Math.min(0.08 * h, 0.176 * w))
}

/** Stirred media mill: a shaft with pin arms among the beads. */
export function broyeurAgite(w: number, h: number): string {
  const x = w / 2
  const moteur = Math.min(14, 0.4 * w)
  // The arms reach 0.264 w from the shaft, 60% of the way to the wall, so they stay clear of it.
  const bras = [0.3, 0.45, 0.6, 0.75].map((y) => ligne(x - 0.264 * w, y * h, x + 0.264 * w, y * h, { sw: 2.2 }))
  // k % 3 cycles the heights through 0.35, 0.44 and 0.53 h while x advances steadily, so the beads
  // look scattered yet come out the same on each call.
  const billes = [0, 1, 2, 3, 4, 5].map(
    (k): Point => [0.06 * w + 0.88 * w * (0.15 + 0.14 * k), h * (0.35 + (k % 3) * 0.09)],
  )
  return [
    path(cheminBroyeurAgite(w, h), { sw: 1.8 }),
    rect(x - moteur / 2, 0, moteur, 0.1 * h, { rx: 2 }),
    texte(x, 0.05 * h, 'M', { fs: Math.min(8, 0.08 * h) }),
    groupe('pid-rotor-lin', ligne(x, 0.1 * h, x, 0.9 * h, { sw: 2 }) + bras.join('')),
    bulles(billes, 1.3, { sw: 0.8 }),
  ].join('')
}
