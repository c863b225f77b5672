/** Pumps, water intakes, ejector and generating set. */
import {
  cercle,
  chemin,
  FIN,
  FOND,
  groupe,
  groupeRotor,
  ligne,
  path,
  rect,
  type Segment,
  TR,
  texte,
  traits,
} from '../outils.ts'
import { dessinMoteur, tousLes } from './communs.ts'
import { EAU } from './communs_b.ts'

/** Progressive cavity pump. */
export function pompeVis(w: number, h: number): string {
  const m = Math.min(14, 0.4 * h)
  // The 4 units left before the motor carry the visible shaft.
  const fin = w - m - 4
  const s = Math.min(0.32 * h, 0.16 * w)
  const y = 0.55 * h
  const [x1, x2] = [2, 0.62 * fin]
  // The base stays inside the box even when the body is tall, so the feet are shortened before
  // anything runs past 0.95 h.
  const socle = Math.min(0.95 * h, y + 1.1 * s)
  const pas = (x2 - x1) / 6
  // Six half waves of width pas fill the stator exactly from x1 to x2. The control offset of 0.8 s
  // gives peaks of 0.4 s, which stay within the half height of 0.5 s.
  const rotor = [1, -1, 1, -1, 1, -1].map((sens) => chemin`q${pas / 2},${0.8 * sens * s} ${pas},0`)
  // The middle of the suction chamber; its pipe and one foot share this axis.
  const x = (x2 + fin) / 2
  // The chamber is 1.4 s high against s for the stator, so its foot starts at 0.7 s and the other
  // at s / 2. The thin line inside the chamber continues as the thick motor shaft after fin.
  return [
    traits(
      [
        [0.2 * fin, y + s / 2, 0.2 * fin, socle],
        [x, y + 0.7 * s, x, socle],
      ],
      { sw: 1.6 },
    ),
    rect(x1, y - s / 2, x2 - x1, s, { rx: s / 2, sw: 1.8, cls: 'pid-carter' }),
    groupe('pid-vis', path(chemin`M${x1},${y} ${rotor.join(' ')}`, { sw: 1.3 })),
    rect(x2, y - 0.7 * s, fin - x2, 1.4 * s, { rx: 2, sw: 1.8 }),
    path(chemin`M${x},${y - 0.7 * s} L${x},${0.05 * h} M${x - 3},${0.05 * h} l6,0`, { sw: 1.8 }),
    ligne(x2, y, fin, y, { stroke: FIN, sw: 1 }),
    ligne(fin, y, w - m, y, { sw: 2 }),
    dessinMoteur(w - m / 2, y, m),
    ligne(0, socle, w, socle, { sw: 1.6 }),
  ].join('')
}

/** Two rollers squeeze the hose. */
export function pompePeristaltique(w: number, h: number): string {
  // With the centre at 0.46 h, the casing keeps at least 0.04 h free at the top.
  const r = 0.42 * Math.min(w, h)
  const [x, y] = [w / 2, 0.46 * h]
  // The roller centres lie 0.624 r from the axis, since 0.576² + 0.24² = 0.624². Adding their
  // radius of 0.16 r gives 0.784 r, which just reaches the hose drawn at 0.8 r.
  const [dx, dy] = [0.576 * r, 0.24 * r]
  // The rollers sit symmetrically about (x, y), the same point handed to groupeRotor; moving one
  // without the other would put them off centre.
  const galets =
    ligne(x - dx, y + dy, x + dx, y - dy, { sw: 2 }) +
    cercle(x - dx, y + dy, 0.16 * r, { sw: 1.4 }) +
    cercle(x + dx, y - dy, 0.16 * r, { sw: 1.4 })
  // The hose enters and leaves at the bottom edge and bends over the top in a half circle, so the
  // rollers press on it from inside.
  return [
    cercle(x, y, r, { sw: 1.8, cls: 'pid-carter' }),
    path(
      chemin`M${x - 0.8 * r},${h} L${x - 0.8 * r},${y} A${0.8 * r},${0.8 * r} 0 0 1 ${x + 0.8 * r},${y} L${x + 0.8 * r},${h}`,
      {
        stroke: FIN,
        sw: 2.4,
      },
    ),
    groupeRotor(x, y, galets),
    cercle(x, y, 2, { fill: TR, sw: 0.8 }),
  ].join('')
}

/** Liquid-ring vacuum pump; the motor needs room beside it. */
export function pompeVide(w: number, h: number): string {
  const r = Math.min(0.4 * h, 0.3 * w)
  const [x, y] = [r + 1, 0.52 * h]
  // The impeller sits off centre. It reaches 0.84 r to the left but just 0.40 r to the right,
  // which leaves the crescent of a liquid-ring pump inside the dashed ring at 0.82 r.
  const roue = x - 0.22 * r
  const aubes = Array.from({ length: 8 }, (_, k): Segment => {
    // Eight blades, 45 degrees apart, starting at the impeller's own centre and not at the
    // casing's.
    const angle = (k * Math.PI) / 4
    return [roue, y, roue + 0.62 * r * Math.cos(angle), y + 0.62 * r * Math.sin(angle)]
  })
  // The motor gets what the casing leaves, which can be tiny or negative, so it is drawn just
  // above 6. With h = 60, w = 60 gives 14 and a motor, while w = 40 gives 6 and none.
  const m = Math.min(0.4 * h, w - 2 * r - 10)
  // The pipes start at (0.5 r, 0.86 r) from the centre, about 0.995 r away, so they meet the
  // casing without a gap.
  return [
    traits(
      [
        [x - 0.5 * r, y - 0.86 * r, x - 0.5 * r, 0],
        [x + 0.5 * r, y - 0.86 * r, x + 0.5 * r, 0],
      ],
      { sw: 2 },
    ),
    cercle(x, y, r, { sw: 1.8, cls: 'pid-carter' }),
    cercle(x, y, 0.82 * r, { fill: 'none', stroke: EAU, sw: 1.2, dash: '3 2' }),
    cercle(roue, y, 0.62 * r, { fill: 'none', stroke: FIN, sw: 0.9 }),
    groupeRotor(roue, y, traits(aubes, { sw: 1.2 })),
    m > 6
      ? ligne(x + r, y, w - m, y, { sw: 2 }) +
        dessinMoteur(w - m / 2 - 1, y, m) +
        texte(w - m / 2 - 1, y - m / 2 - 0.35 * m, 'VAC', { fs: Math.min(8, 0.45 * m), fill: FIN })
      : '',
    ligne(0, h - 1, w, h - 1, { sw: 1.6 }),
  ].join('')
}

/** Borehole: a pump hangs below the water table. */
export function forage(w: number, h: number): string {
  const x = w / 2
  const c = Math.min(0.22 * w, 16)
  const [sol, nappe] = [0.2 * h, 0.62 * h]
  // Hatching within c of the axis is dropped. The casing is c wide and the strokes lean 4 units to
  // the left, so the wider gap keeps them apart.
  const hachures = tousLes(10, 6, w).filter((hx) => Math.abs(hx - x) > c)
  // The screen slots come in pairs, one on each casing wall, and begin below the water table where
  // water can enter.
  const crepine = tousLes(4, nappe + 3, 0.84 * h).flatMap((y): Segment[] => [
    [x - c / 2 - 2, y, x - c / 2 + 2, y],
    [x + c / 2 - 2, y, x + c / 2 + 2, y],
  ])
  const t = 0.06 * w
  // The pump spans 0.66 h to 0.80 h, so it hangs below the water table at 0.62 h. The rising main
  // starts at its top and turns right at y = 2, leaving through the right edge.
  return [
    ligne(0, sol, w, sol, { sw: 1.6 }),
    traits(
      hachures.map((hx): Segment => [hx, sol, hx - 4, sol + 5]),
      { stroke: FIN, sw: 0.9 },
    ),
    ligne(0, nappe, w, nappe, { stroke: EAU, sw: 1.2, dash: '4 3' }),
    path(chemin`M${t - 3},${nappe - 6} l6,0 l-3,5 Z`, { stroke: EAU, sw: 1.2 }),
    rect(x - c / 2, 0.12 * h, c, 0.88 * h, { sw: 1.8 }),
    traits(crepine, { sw: 1 }),
    rect(x - 0.32 * c, 0.66 * h, 0.64 * c, 0.14 * h, { rx: 2, sw: 1.4 }),
    texte(x, 0.73 * h, 'P', { fs: Math.min(8, 0.5 * c) }),
    path(chemin`M${x},${0.66 * h} L${x},2 L${w},2`, { sw: 2 }),
  ].join('')
}

/** River intake. Pipe stubs end where its water surface begins, (0, 0.3 h). */
export function priseEau(w: number, h: number): string {
  const berge = 0.45 * w
  // The pump stands in the middle of its chamber, which spans 0.62 w to 0.96 w.
  const [x, y] = [0.79 * w, 0.68 * h]
  const r = 0.08 * Math.min(w, h)
  // The bars use the same heights as the screen's frame. They keep 3 units from its left side and
  // 1 from its right, so a narrow box simply gets fewer bars.
  const barreaux = tousLes(3, 0.33 * w + 3, 0.43 * w - 1).map((bx): Segment => [bx, 0.48 * h, bx, 0.88 * h])
  // The water line has to stay at 0.3 h from x = 0, where the pipe stubs end. Water passes the
  // screen, runs along y to the pump and leaves through the top edge.
  return [
    ligne(0, 0.3 * h, berge, 0.3 * h, { stroke: EAU, sw: 1.6 }),
    path(chemin`M${0.08 * w},${0.3 * h + 8} q${0.04 * w},-3 ${0.08 * w},0 t${0.08 * w},0`, { stroke: EAU, sw: 1 }),
    path(chemin`M0,${h - 1} L${berge},${h - 1} L${berge},${0.12 * h} L${w},${0.12 * h}`, { sw: 1.8 }),
    rect(0.33 * w, 0.48 * h, 0.1 * w, 0.4 * h, { sw: 1.2 }),
    traits(barreaux, { stroke: FIN, sw: 0.9 }),
    rect(0.62 * w, 0.3 * h, 0.34 * w, 0.68 * h, { sw: 1.6 }),
    ligne(0.43 * w, y, 0.62 * w, y, { sw: 2 }),
    ligne(x, y - r, x, 0, { sw: 2 }),
    cercle(x, y, r, { sw: 1.6 }),
  ].join('')
}

/** Steam ejector: the jet draws gas in and carries it through the throat. */
export function ejecteur(w: number, h: number): string {
  const b = Math.min(0.3 * h, 0.14 * w)
  const y = h / 2
  // Pairs of position as a fraction of w and half height. The throat between 0.45 and 0.62 is 0.35
  // of the inlet height.
  const profil = [
    [0, b],
    [0.3, b],
    [0.45, 0.35 * b],
    [0.62, 0.35 * b],
    [1, b],
  ] as const
  const dessus = profil.map(([x, r], k) => chemin`${k ? 'L' : 'M'}${x * w},${y - r}`)
  // The lower edge is walked from right to left so that the joined outline closes without crossing
  // itself. toReversed works on a copy, as profil is read-only.
  const dessous = profil.toReversed().map(([x, r]) => chemin`L${x * w},${y + r}`)
  // The leg and the suction pipe end on the body's outline and are painted first, so the filled
  // body covers their line ends. The nozzle lines come last to stay visible on that fill.
  return [
    path(chemin`M${0.53 * w},${y + 0.35 * b} L${0.53 * w},${h} M${0.45 * w},${h} L${0.61 * w},${h}`, { sw: 1.6 }),
    ligne(0.2 * w, y - b, 0.2 * w, 0, { sw: 2.2 }),
    path(`${[...dessus, ...dessous].join(' ')} Z`, { fill: FOND, sw: 1.8 }),
    traits([
      [0, y - 0.45 * b, 0.24 * w, y - 0.12 * b],
      [0, y + 0.45 * b, 0.24 * w, y + 0.12 * b],
    ]),
  ].join('')
}

/** Generating set. */
export function groupeElectrogene(w: number, h: number): string {
  const g = Math.min(0.2 * w, 0.31 * h)
  // The circle touches 0.6 w, where the coupling ends. Since g is at most 0.2 w, its right side
  // stays within the box.
  const x = 0.6 * w + g
  // Engine and generator share the axis at 0.51 h. g is at most 0.31 h, so the circle ends at or
  // above 0.82 h and its foot still has length down to the base at 0.92 h.
  return [
    ...[0.07, 0.22, 0.37].map((part) => rect(part * w, 0.1 * h, 0.09 * w, 0.1 * h, { rx: 1, sw: 1.4 })),
    rect(0, 0.2 * h, 0.52 * w, 0.62 * h, { rx: 3, sw: 1.8 }),
    ligne(0.52 * w, 0.51 * h, 0.6 * w, 0.51 * h, { sw: 2 }),
    cercle(x, 0.51 * h, g, { sw: 1.8 }),
    texte(x, 0.51 * h, 'G', { fs: 1.1 * g }),
    traits(
      [
        [0.1 * w, 0.82 * h, 0.1 * w, 0.92 * h],
        [0.42 * w, 0.82 * h, 0.42 * w, 0.92 * h],
        [x, 0.51 * h + g, x, 0.92 * h],
      ],
      { sw: 1.6 },
    ),
    ligne(0, 0.92 * h, w, 0.92 * h, { sw: 1.8 }),
  ].join('')
}
