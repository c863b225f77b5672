/** Still, mixers and press. */
import { chemin, FIN, FOND, groupe, ligne, type Point, path, rect, type Segment, traits } from '../outils.ts'
import { dessinMoteur, grains, tousLes } from './communs.ts'
import { cheminAuge } from './communs_b.ts'

/** The pot of a still between two fractions of its width, from its rounded shoulders down to bas. */
export function cheminPot(w: number, h: number, bord: number, bas: number): string {
  // The pot takes the left 0.52 of the box and leaves the rest to the worm. bord is a fraction of
  // l, not of w: with w = 100 and bord = 0.06 the walls stand at 3.12 and 48.88.
  const l = 0.52 * w
  // The radii equal the offsets between wall and flat top, so each shoulder is a quarter ellipse.
  // The end point is appended later, which lets one string serve both sides; bord has to stay
  // below 0.2.
  const epaule = chemin`A${(0.2 - bord) * l},${0.08 * h} 0 0 1`
  return chemin`M${bord * l},${bas} L${bord * l},${0.5 * h} ${epaule} ${0.2 * l},${0.42 * h} L${0.8 * l},${0.42 * h} ${epaule} ${(1 - bord) * l},${0.5 * h} L${(1 - bord) * l},${bas} Z`
}

/** Pot still: the vapour rises through the swan neck into the worm. */
export function alambic(w: number, h: number): string {
  const x = 0.26 * w
  const epaule = 0.42 * h
  // 0.156 w is half the flat top of the pot, so the dome never overhangs it.
  const r = Math.min(0.156 * w, 0.2 * h)
  const [s1, s2] = [0.692 * w, 0.908 * w]
  // Odd k goes to the right side and even k to the left, starting from s1 at 0.3 h. The fifth
  // point lies at 0.86 h, just above the tub's floor at 0.9 h.
  const serpentin = [1, 2, 3, 4, 5].map((k) => chemin`L${k % 2 ? s2 : s1},${(0.3 + 0.112 * k) * h}`)
  const flammes = [0.156, 0.312].map((part) => {
    // The pot ends at 0.88 h, so a flame of at most 0.12 h rising from h cannot pass its floor.
    const f = Math.min(10, 0.12 * h)
    return chemin`M${part * w},${h} q${-0.6 * f},${-0.4 * f} 0,${-f} q${0.6 * f},${0.6 * f} 0,${f} Z`
  })
  // The filled dome goes over the pot's top edge. The neck starts at (0.6 r, 0.8 r) from the
  // dome's centre, which lies on its arc because 0.36 + 0.64 = 1.
  return [
    path(cheminPot(w, h, 0, 0.88 * h), { sw: 1.8 }),
    path(chemin`M${x - r},${epaule} A${r},${r} 0 0 1 ${x + r},${epaule} Z`, { fill: FOND, sw: 1.6 }),
    rect(0.62 * w, 0.28 * h, 0.36 * w, 0.62 * h, { sw: 1.6 }),
    path(chemin`M${x + 0.6 * r},${epaule - 0.8 * r} Q${0.62 * w},${0.02 * h} ${s1},${0.3 * h}`, { sw: 2 }),
    path(chemin`M${s1},${0.3 * h} ${serpentin.join(' ')} L${0.8 * w},${0.9 * h} L${0.8 * w},${h}`, {
      stroke: FIN,
      sw: 1.2,
    }),
    path(flammes.join(' '), { stroke: '#F97316', sw: 1.2 }),
  ].join('')
}

/** The bowl of the dough mixer between two walls. */
export const cheminPetrin = (w: number, h: number, x1: number, x2: number, bas: number): string =>
  cheminAuge(x1, 0.3 * h, x2, bas, Math.min(0.18 * w, 0.2 * h))

/** Spiral dough mixer with its breaker bar. */
export function petrin(w: number, h: number): string {
  const x = 0.62 * w
  const c = Math.min(16, 0.22 * h)
  const a = Math.min(0.1 * w, 10)
  // Four steps cover 65 % of the bowl's 0.7 h depth. With h = 100 a step is 11.375, so the spiral
  // runs from 44 to 89.5 and stays clear of the floor at 99.
  const pas = (0.65 * 0.7 * h) / 4
  // A quadratic curve reaches half its control offset, so 2 a gives a swing of a to either side.
  const spirale = [1, -1, 1, -1].map((sens) => chemin`q${2 * sens * a},${pas / 2} 0,${pas}`)
  return [
    path(cheminPetrin(w, h, 1, w - 1, h - 1), { sw: 1.8 }),
    dessinMoteur(x, c / 2 + 1, c),
    ligne(x, c + 1, x, 0.44 * h, { sw: 2 }),
    ligne(0.3 * w, 0.3 * h - 4, 0.3 * w, 0.92 * h, { sw: 2 }),
    groupe('pid-rotor-lin', path(chemin`M${x},${0.44 * h} ${spirale.join(' ')}`, { sw: 2 })),
  ].join('')
}

/** Room for a side motor of side m: what is left for the body. */
function cadreMoteur(w: number, h: number): { m: number; l: number; haut: number; bas: number } {
  // The 6 units are 4 of shaft between body and motor and 2 of margin at the right edge. With w =
  // 100 and h = 40, m is 12 and l is 82.
  const m = Math.min(14, 0.3 * h)
  return { m, l: w - m - 6, haut: 0.28 * h, bas: h - 5 }
}

/** The trough of the ribbon blender, e units inside. */
export function cheminRuban(w: number, h: number, e = 0): string {
  const { l, haut, bas } = cadreMoteur(w, h)
  // l / 2 - e is half the inset width, so the two rounded corners can meet but not cross.
  return cheminAuge(e, haut + e, l - e, bas - e, Math.min(l / 2 - e, 0.9 * (bas - haut)))
}

/** Ribbon blender: the two ribbons carry the powder in opposite directions. */
export function melangeurRuban(w: number, h: number): string {
  const { m, l, haut, bas } = cadreMoteur(w, h)
  const d = bas - haut
  const y = haut + d / 2
  const pas = Math.min(l / 6, 18)
  const ruban = (a: number): string => {
    // Just the number of positions matters here, since the curves are relative. The limit of l -
    // 1.9 pas makes the last half wave end at least 0.9 pas before the end wall.
    const ondes = tousLes(pas, pas, l - 1.9 * pas).map(
      (_, k) => chemin`q${pas / 2},${(k % 2 ? -1 : 1) * a * d} ${pas},0`,
    )
    return chemin`M${pas},${y} ${ondes.join(' ')}`
  }
  // The two amplitudes have opposite signs, so the ribbons cross at every half wave. Their peaks
  // are half the control offsets, 0.27 d and 0.15 d, well within the half depth of 0.5 d.
  return [
    path(cheminRuban(w, h), { sw: 1.8 }),
    ligne(1, y, l + 4, y, { sw: 2 }),
    dessinMoteur(l + 4 + m / 2, y, m),
    rect(l / 2 - 5, bas, 10, h - 1 - bas, { sw: 1.2 }),
    groupe('pid-rotor-lin', path(ruban(0.54), { sw: 1.5 }) + path(ruban(-0.3), { stroke: FIN, sw: 1.1 })),
  ].join('')
}

/**
 * Draws a pipe filled with a chain of twisted elements, between two flanges.
 */
export function melangeurStatique(w: number, h: number): string {
  const d = Math.min(0.5 * h, 0.3 * w)
  const [haut, bas] = [(h - d) / 2, (h + d) / 2]
  // An element is about 1.1 diameters long. With w = 200 and h = 60, d is 30 and 6.06 rounds to 6
  // elements.
  const n = Math.max(3, Math.round(w / (1.1 * d)))
  const elements = Array.from({ length: n }, (_, k) => {
    const [x1, x2] = [(k * w) / n, ((k + 1) * w) / n]
    // Odd elements rise and even ones fall, so each starts where the previous one ended. The
    // control points are level with the ends, which keeps the joints smooth.
    const [y1, y2] = k % 2 ? [bas, haut] : [haut, bas]
    return chemin`M${x1},${y1} C${(x1 + x2) / 2},${y1} ${(x1 + x2) / 2},${y2} ${x2},${y2}`
  })
  // The flanges lie 3 units outside the box, at -3 and at w, so the pipe itself spans the full
  // width.
  return [
    rect(0, haut, w, d, { sw: 1.8 }),
    path(elements.join(' '), { sw: 1.4 }),
    rect(-3, haut - 3, 3, d + 6, { sw: 1.4 }),
    rect(w, haut - 3, 3, d + 6, { sw: 1.4 }),
  ].join('')
}

/** Screw press: the flights get closer towards the cone. */
export function presseVis(w: number, h: number): string {
  const c = Math.min(14, 0.28 * h)
  // The motor is centred at x1 - 2 - c / 2; the lower bound of c + 4 keeps it 2 units inside the
  // left edge.
  const [x1, x2] = [Math.max(0.12 * w, c + 4), 0.9 * w]
  const [haut, bas] = [0.38 * h, 0.72 * h]
  const [l, y] = [x2 - x1, (haut + bas) / 2]
  const filets: Segment[] = []
  // The pitch shrinks by a fifth per flight: with l = 100 they stand 6, 18, 27.6 and 35.28 from
  // x1. The floor of 3 ends the loop, because the shrinking steps alone add up to 0.6 l and would
  // never reach x2.
  for (let x = x1 + 0.06 * l, pas = 0.12 * l; x < x2 - 3; x += pas, pas = Math.max(3, 0.8 * pas))
    filets.push([x, bas - 1, x + 3, haut + 1])
  const bec = Math.min(0.4 * l, 0.3 * w)
  // The tray comes before its drops so that its fill does not cover them. The cone narrows to a
  // slot 4 units high at the right edge.
  return [
    path(chemin`M${x1},${bas + 2} L${x2},${bas + 2} L${(x1 + x2) / 2 + 4},${h} L${(x1 + x2) / 2 - 4},${h} Z`, {
      fill: FOND,
      sw: 1.4,
    }),
    grains(
      tousLes(6, x1 + 4, x2 - 3).map((x): Point => [x, bas + 5]),
      0.9,
    ),
    path(chemin`M${x1},${0.08 * h} L${x1 + bec},${0.08 * h} L${x1 + 0.8 * bec},${haut} L${x1 + 0.2 * bec},${haut} Z`, {
      fill: FOND,
      sw: 1.6,
    }),
    path(chemin`M${x2},${haut} L${w},${y - 2} L${w},${y + 2} L${x2},${bas} Z`, { fill: FOND, sw: 1.4 }),
    rect(x1, haut, l, bas - haut, { sw: 1.8 }),
    ligne(x1 - 2, y, x2 + 4, y, { sw: 1.6 }),
    groupe('pid-rotor-lin', traits(filets, { sw: 1.3 })),
    dessinMoteur(x1 - 2 - c / 2, y, c),
  ].join('')
}
