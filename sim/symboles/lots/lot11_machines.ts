/** Fans, pumps, compressor, agitator, fuel skid. */
import {
  cercle,
  chemin,
  FOND,
  groupe,
  groupeRotor,
  ligne,
  path,
  pompe,
  rect,
  rotor,
  type Segment,
  texte,
  traits,
  translater,
  vanne,
} from '../outils.ts'
import { cheminCapsuleHorizontale, cheminCapsuleVerticale, dessinMoteur, dessinTremie } from './communs.ts'

/**
 * Draws plant machines as SVG markup scaled to a box w wide and h high, with y growing downwards.
 * A function first settles the sizes that both dimensions limit, places its parts from them and
 * joins the pieces in paint order, so later parts lie over earlier ones. Moving parts go into
 * rotor or piston groups, apart from the fixed casing. The fan and the lobe pump leave out their
 * motor when the box is too narrow for it.
 */
const CLAIR = '#E2E8F0'

/** Centrifugal fan: the scroll opens upwards; the motor needs room beside it. */
export function ventilateur(w: number, h: number): string {
  // The scroll needs 1.12 n below its centre and 1.75 n above, 2.87 n in all, so dividing by 2.9
  // keeps the outlet inside. With h = 60 and a wide box, n = 20 and the outlet ends at y = 1.6.
  const n = Math.min((h - 2) / 2.9, 0.3 * w)
  const r = 1.12 * n
  const [x, y] = [r + 1, h - 1 - r]
  const droite = x + r
  // The arc has to end on its own circle: 0.2² + 1.102² is about 1.12², the square of r / n.
  // Changing one factor alone would move the scroll's centre off the wheel.
  const volute = chemin`M${droite},${y} A${r},${r} 0 1 1 ${x - 0.2 * n},${y - 1.102 * n} L${x - 0.2 * n},${y - 1.75 * n} L${droite},${y - 1.75 * n} Z`
  // Room left after 8 units of shaft and a 1 unit margin. At h = 60, w = 100 gives 22, but w = 60
  // gives 9.68, which is not above 10, so shaft and motor are both dropped.
  const s = Math.min(w - 9 - droite, 1.1 * n, 0.5 * h)
  return [
    path(volute, { fill: FOND, sw: 1.8 }),
    cercle(x, y, 0.62 * n, { sw: 1.4 }),
    rotor(x, y, 0.5 * n),
    ligne(x - 0.75 * n, h - 1, droite, h - 1, { sw: 1.6 }),
    s > 10 ? ligne(droite, y, droite + 8, y, { sw: 2.2 }) + dessinMoteur(droite + 8 + s / 2, y, s) : '',
  ].join('')
}

export function vannePapillon(w: number, h: number): string {
  const s = Math.min((h - 8) / 1.33, 0.9 * w)
  const y = h - 1 - 0.36 * s
  return ligne(0, y, w, y, { sw: 2.4 }) + translater(w / 2, y, vanne('papillon', s, { actionneur: 'electrique' }))
}

/** Piston pump for slurry, with its hopper. */
export function pompePiston(w: number, h: number): string {
  // The barrel stays outside the piston group, so the head and rod move without it. piston is a
  // fraction of w between the barrel's ends, 0.3 and 0.7, and the rod reaches 0.82 w, where the
  // drive housing starts.
  const cylindre = (y: number, piston: number): string =>
    rect(0.3 * w, y, 0.4 * w, 0.2 * h) +
    groupe(
      'pid-piston',
      ligne(piston * w, y, piston * w, y + 0.2 * h, { sw: 2.4 }) +
        ligne(piston * w, y + 0.1 * h, 0.82 * w, y + 0.1 * h),
    )
  return [
    dessinTremie(0, 0.3 * w, 0.08 * h, 0.5 * h, 0.28),
    rect(0.054 * w, 0.5 * h, 0.192 * w, 0.42 * h),
    ligne(0.246 * w, 0.72 * h, 0.36 * w, 0.72 * h, { sw: 1.6 }),
    path(chemin`M${0.36 * w},${0.72 * h} L${0.36 * w},${0.75 * h} L${w},${0.75 * h}`),
    cylindre(0.24 * h, 0.5),
    cylindre(0.5 * h, 0.6),
    rect(0.82 * w, 0.18 * h, 0.18 * w - 1, 0.6 * h, { rx: 2 }),
    texte(0.91 * w, 0.48 * h, 'H', { fs: Math.min(10, 0.08 * w) }),
    ligne(0, 0.96 * h, w, 0.96 * h, { sw: 1.6 }),
  ].join('')
}

export function pompeLobes(w: number, h: number): string {
  const r = Math.min(0.4 * h, 0.3 * w)
  const y = 0.44 * h
  // The 10 units hold a 1 unit margin on either side and at least 8 units of shaft: at w = 50, h =
  // 50, r = 15 and s = 10, so the shaft runs from 31 to 39.
  const s = Math.min(0.55 * h, w - 2 * r - 10)
  return [
    translater(r + 1, y, pompe('lobes', 2 * r)),
    s > 3 ? ligne(2 * r + 1, y, w - s - 1, y, { sw: 2 }) + dessinMoteur(w - s / 2 - 1, y, s) : '',
    ligne(0, h - 1, w, h - 1, { sw: 1.6 }),
  ].join('')
}

/** Engine-driven pump. */
export function motopompe(w: number, h: number): string {
  const r = Math.min(0.32 * h, 0.24 * w)
  const x = 2 * r + 6
  const l = w - 1 - x
  // Short strokes stop at 0.26 h, while the middle one goes on to 0.16 h, the underside of the
  // small tank, and so joins it to the engine.
  const ailette = (part: number): Segment => [x + part * l, 0.34 * h, x + part * l, 0.26 * h]
  return [
    translater(r + 2, 0.52 * h, pompe('centrifuge', 2 * r)),
    ligne(2 * r + 2, 0.52 * h, x, 0.52 * h, { sw: 2 }),
    traits([ailette(0.25), [x + l / 2, 0.34 * h, x + l / 2, 0.16 * h], ailette(0.75)]),
    rect(x, 0.34 * h, l, 0.48 * h, { rx: 2, sw: 1.8 }),
    rect(x + 0.2 * l, 1, 0.6 * l, 0.16 * h - 1, { rx: 2, sw: 1.4 }),
    ligne(0, h - 1, w, h - 1, { sw: 1.6 }),
  ].join('')
}

/** Reciprocating compressor between its pulsation bottles. */
export function compresseurPiston(w: number, h: number): string {
  const y = 0.52 * h
  const s = Math.min(0.36 * h, 0.16 * w)
  const c = Math.min(0.2 * h, 0.09 * w)
  const x = 0.24 * w + c
  const b = Math.min(0.16 * h, 14)
  const [haut, bas] = [y - 0.15 * h, y + 0.15 * h]
  const bouteilles = `${cheminCapsuleHorizontale(0.56 * w, 1, w - 1, 1 + b)} ${cheminCapsuleHorizontale(0.56 * w, h - 1 - b, w - 1, h - 1)}`
  // One x gives two strokes, bottle to cylinder above and cylinder to bottle below. They start
  // from b, haut and bas, so they still meet both parts when these change size.
  const clapet = (vx: number): Segment[] => [
    [vx, 1 + b, vx, haut],
    [vx, bas, vx, h - 1 - b],
  ]
  return [
    dessinMoteur(s / 2 + 1, y, s),
    ligne(s + 1, y, x - c, y, { sw: 2 }),
    cercle(x, y, c, { sw: 1.8 }),
    groupeRotor(x, y, ligne(x, y, x + 0.7 * c, y - 0.5 * c, { sw: 2 })),
    rect(x + c, y - 0.09 * h, 0.58 * w - x - c, 0.18 * h, { sw: 1.4 }),
    rect(0.58 * w, haut, 0.4 * w, 0.3 * h, { sw: 1.8 }),
    groupe(
      'pid-piston',
      ligne(0.58 * w, y, 0.78 * w, y, { sw: 1.6 }) + ligne(0.78 * w, haut, 0.78 * w, bas, { sw: 2.6 }),
    ),
    path(bouteilles, { fill: FOND }),
    traits([...clapet(0.66 * w), ...clapet(0.9 * w)], { sw: 1.6 }),
  ].join('')
}

/** Side-entry agitator through the wall of a tank. */
export function agitateurLateral(w: number, h: number): string {
  // The wall's control point is 10 units to the left, so the curve bows by 5 at mid-height. The
  // seal plate spans paroi - 9 to paroi - 1 and is therefore centred on the wall.
  const paroi = 0.42 * w + 6
  const y = 0.55 * h
  const s = Math.min(0.6 * h, 0.2 * w)
  const x = 0.84 * w
  const p = Math.min(0.4 * h, 0.12 * w)
  // sens = 1 draws the blade upwards from the hub, -1 its mirror image downwards. With p = 10 the
  // tip is 10 from the hub and the blade bulges 2.25 to either side.
  const pale = (sens: 1 | -1): string =>
    chemin`M${x},${y} q${-0.45 * p},${-0.6 * sens * p} 0,${-sens * p} q${0.45 * p},${0.4 * sens * p} 0,${sens * p} Z`
  return [
    path(chemin`M${paroi},0 Q${paroi - 10},${h / 2} ${paroi},${h - 1} L${w},${h - 1}`, { sw: 2 }),
    dessinMoteur(s / 2 + 1, y, s),
    rect(s + 3, y - 0.3 * s, 0.12 * w, 0.6 * s, { sw: 1.4 }),
    ligne(s + 3 + 0.12 * w, y, 0.8 * w, y, { sw: 2.2 }),
    rect(paroi - 9, y - 0.22 * s, 8, 0.44 * s, { fill: CLAIR, sw: 1.4 }),
    groupeRotor(x, y, path(`${pale(1)} ${pale(-1)}`, { fill: CLAIR, sw: 1.4 })),
    ligne(0.8 * w, y, x, y, { sw: 2.2 }),
  ].join('')
}

/** Fuel skid: strainer, filters, heater, pump and meter on one base. */
export function skidCombustible(w: number, h: number): string {
  const socle = 0.9 * h
  const nappe = 0.2 * h
  const p = Math.min(0.1 * w, 0.22 * h)
  const m = Math.min(1.1 * p, 0.28 * h)
  const c = Math.min(0.07 * w, 0.18 * h)
  const x = 0.13 * w
  const corps = chemin`M${x - p},${0.3 * h} L${x + p},${0.3 * h} L${x + 0.5 * p},${0.58 * h} L${x - 0.5 * p},${0.58 * h} Z`
  const filtre = (part: number): string => cheminCapsuleVerticale(part * w, 0.3 * h, (part + 0.08) * w, socle)
  // Seven points make the zigzag: k = 0 at (0.55 w, 0.62 h), k = 3 at (0.62 w, 0.42 h), k = 6 at
  // (0.69 w, 0.62 h), all within the heater shell.
  const element = [0, 1, 2, 3, 4, 5, 6].map(
    (k) => chemin`${k ? 'L' : 'M'}${w * (0.55 + (0.14 * k) / 6)},${h * (k % 2 ? 0.42 : 0.62)}`,
  )
  // The exact comparison works because part comes from this same list; move the heater's 0.62 in
  // both places. Its shell starts at 0.34 h, the strainer and filters at 0.3 h.
  const descentes = [0.13, 0.36, 0.46, 0.62].map(
    (part): Segment => [part * w, nappe, part * w, (part === 0.62 ? 0.34 : 0.3) * h],
  )
  return [
    rect(0, socle, w, h - 1 - socle, { fill: CLAIR, sw: 1.4 }),
    ligne(0, nappe, 0.97 * w, nappe, { sw: 2 }),
    traits([...descentes, [0.86 * w, nappe, 0.86 * w, socle], [0.62 * w, 0.7 * h, 0.62 * w, socle]]),
    path(corps, { fill: FOND }),
    ligne(x, 0.58 * h, x, 0.73 * h, { sw: 2 }),
    dessinMoteur(x, 0.73 * h, m),
    path(`${filtre(0.32)} ${filtre(0.42)}`, { fill: FOND }),
    path(cheminCapsuleHorizontale(0.5 * w, 0.34 * h, 0.74 * w, 0.7 * h), { fill: FOND }),
    path(element.join(' '), { stroke: '#B45309', sw: 1.4 }),
    cercle(0.86 * w, 0.62 * h, c),
    rotor(0.86 * w, 0.62 * h, 0.6 * c),
    path(chemin`M${0.97 * w},${0.28 * h} L${0.97 * w},${0.75 * h} L${w},${0.75 * h}`),
    rect(0.93 * w, 0.12 * h, 0.07 * w - 1, 0.16 * h, { rx: 1, sw: 1.4 }),
  ].join('')
}
