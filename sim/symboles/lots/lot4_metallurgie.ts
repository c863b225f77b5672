/** Furnaces, electrolysis and casting. */
import { cercle, chemin, FIN, FOND, groupeRotor, ligne, path, rect, type Segment, texte, traits } from '../outils.ts'
import { dessinFlammeVerticale, grains, tousLes } from './communs.ts'
import { cheminBac, divisions, EAU } from './communs_b.ts'

/** Induction furnace: a crucible between the turns of its coil. */
export function fourFusion(w: number, h: number): string {
  // The crucible walls; the coil turns and the spout are placed from x1 and x2, so moving a wall
  // takes them along. With w = 100 the walls stand at 18 and 72, which leaves 28 units on the
  // right for the spout.
  const [x1, x2] = [0.18 * w, 0.72 * w]
  // Each height gives one pair of turns, one outside each wall. The offset of 4 and the radius of
  // 2.6 are fixed units, so 1.4 units stay clear between turn and wall at any size.
  const spires = [0.35, 0.51, 0.67, 0.83].map(
    (y) => cercle(x1 - 4, y * h, 2.6, { sw: 1.2 }) + cercle(x2 + 4, y * h, 2.6, { sw: 1.2 }),
  )
  // The spout rises outwards: its lower edge goes from 0.3h at the wall to 0.16h at the right edge
  // of the symbol.
  const bec = chemin`M${x2},${0.2 * h} L${w},${0.08 * h} L${w},${0.16 * h} L${x2},${0.3 * h} Z`
  return [
    path(cheminBac(x1, 0.14 * h, x2, h), { sw: 2 }),
    spires.join(''),
    path(bec, { fill: FOND, sw: 1.4 }),
    dessinFlammeVerticale((x1 + x2) / 2, 0.12 * h, 11),
  ].join('')
}

/** Pear-shaped vessel, m units inside its walls. */
export function cheminConvertisseur(w: number, h: number, m = 0): string {
  // A positive m moves the side walls inwards; m = 0 gives the drawn outline itself.
  const [x1, x2] = [0.14 * w + m, 0.86 * w - m]
  // The margin lowers the mouth and raises the bottom, but the shoulder stays at 0.45h.
  const [haut, epaule, fond] = [0.18 * h + m, 0.45 * h, 0.92 * h - m]
  // Two radii must fit between the walls and one below the shoulder. With w = h = 100 and m = 0, r
  // is 25: the sides run straight from 45 to 67 and 22 units of flat bottom remain between the
  // corners.
  const r = Math.min(0.3 * w, 0.25 * h)
  // Sweep flag 0 suits a path that goes down the left wall and up the right one; with 1 both
  // corners would bulge into the vessel.
  const coin = chemin`A${r},${r} 0 0 0`
  // The mouth keeps its ends at 0.32w and 0.68w whatever m is, and Z closes it, so the result is a
  // closed area.
  return chemin`M${0.32 * w},${haut} L${x1},${epaule} L${x1},${fond - r} ${coin} ${x1 + r},${fond} L${x2 - r},${fond} ${coin} ${x2},${fond - r} L${x2},${epaule} L${0.68 * w},${haut} Z`
}

/** Converter on its trunnions, blown through the tuyeres on its left. */
export function convertisseur(w: number, h: number): string {
  // The same wall fractions as in cheminConvertisseur without margin; change them together or the
  // trunnions and tuyeres leave the walls.
  const [x1, x2] = [0.14 * w, 0.86 * w]
  return [
    path(cheminConvertisseur(w, h), { sw: 1.8 }),
    ligne(0.32 * w, 0.18 * h + 3, 0.68 * w, 0.18 * h + 3, { stroke: FIN, sw: 1 }),
    traits(
      [
        [0, 0.5 * h, x1, 0.5 * h],
        [x2, 0.5 * h, w, 0.5 * h],
      ],
      { sw: 2.4 },
    ),
    cercle(x1 - 3, 0.5 * h, 3, { sw: 1.4 }),
    cercle(x2 + 3, 0.5 * h, 3, { sw: 1.4 }),
    traits(
      [0.62, 0.69, 0.76].map((y): Segment => [x1 - 4, y * h, x1 + 4, y * h]),
      { sw: 1.6 },
    ),
  ].join('')
}

/** Anode plates and cathodes hang by turns from the bus bar. */
export function celluleElectrolyse(w: number, h: number): string {
  // The count asked for follows the width but is not below 5: w = 100 gives 11, w = 30 gives 5.
  // The parity of the index then picks the plate, thick grey for even and thin for odd, so the
  // list must stay in order from left to right.
  const electrodes = divisions(Math.max(5, Math.round(w / 9))).map((part) => part * w)
  // Shared height of the bar and of the upper end of each plate, so that the plates hang from it;
  // they enter the tank at 0.2h and stop short of its bottom.
  const barre = 0.08 * h
  return [
    path(cheminBac(1, 0.2 * h, w - 1, h), { sw: 1.8 }),
    ligne(0, barre, w, barre, { sw: 2 }),
    traits(
      electrodes.filter((_, k) => k % 2 === 0).map((x): Segment => [x, barre, x, 0.86 * h]),
      { stroke: '#475569', sw: 3 },
    ),
    traits(
      electrodes.filter((_, k) => k % 2 === 1).map((x): Segment => [x, barre, x, 0.84 * h]),
      { sw: 1.4 },
    ),
    texte(4, 0.02 * h, '+', { fs: 8, anchor: 'start' }),
    texte(w - 4, 0.02 * h, '-', { fs: 9, anchor: 'end' }),
  ].join('')
}

/** Knives strip the metal sheets off a cathode. */
export function machineCathodes(w: number, h: number): string {
  const l = Math.max(3, 0.04 * w)
  // Half the gap between the knife tips, with the sheet in its middle at 0.42w. With w = 100 it is
  // 4, so the tips stand at 38 and 46.
  const jeu = Math.min(4, 0.04 * w)
  // Both triangles point at the hanging sheet at 0.38h, well within its length of 0.08h to 0.62h.
  // Their bases lie 0.14w from the sheet and jeu is at most 0.04w, so the knives cannot turn
  // inside out.
  const couteaux = chemin`M${0.28 * w},${0.3 * h} L${0.42 * w - jeu},${0.38 * h} L${0.28 * w},${0.46 * h} Z M${0.56 * w},${0.3 * h} L${0.42 * w + jeu},${0.38 * h} L${0.56 * w},${0.46 * h} Z`
  return [
    ligne(0, 0.08 * h, w, 0.08 * h, { sw: 2.2 }),
    rect(0.14 * w - l / 2, 0.08 * h, l, 0.6 * h, { fill: '#475569', sw: 1.2 }),
    ligne(0.42 * w, 0.08 * h, 0.42 * w, 0.62 * h, { stroke: '#475569', sw: 2 }),
    path(couteaux, { fill: FOND, sw: 1.4 }),
    ...[0, 1, 2, 3].map((k) => rect(0.64 * w, (0.88 - 0.07 * k) * h, 0.32 * w, 0.05 * h, { sw: 1.2 })),
    rect(0, 0.72 * h, 0.5 * w, 0.22 * h, { rx: 2 }),
    texte(0.25 * w, 0.83 * h, 'M', { fs: Math.min(8, 0.18 * h) }),
    ligne(0, 0.95 * h, w, 0.95 * h, { sw: 1.6 }),
  ].join('')
}

/** Casting wheel: it turns with the moulds on its rim. */
export function roueCoulee(w: number, h: number): string {
  const r = Math.min(0.4 * h, 0.3 * w)
  // On very narrow symbols r + 2 takes over and keeps the rim off the left edge: w = 10 with a
  // tall h gives r = 3 and x = 5 instead of 4.2.
  const [x, y] = [Math.max(0.42 * w, r + 2), 0.54 * h]
  // The moulds sit 45 degrees apart at 0.8r and are not tilted one by one. Their size is near the
  // limit: on the diagonals the outer corner reaches about 0.998r, so a larger mould would cross
  // the rim.
  const moules = Array.from({ length: 8 }, (_, k) => {
    const angle = (k * Math.PI) / 4
    const [mx, my] = [x + 0.8 * r * Math.cos(angle), y + 0.8 * r * Math.sin(angle)]
    return rect(mx - 0.16 * r, my - 0.12 * r, 0.32 * r, 0.24 * r, { sw: 1.2 })
  })
  const croix: Segment[] = [
    [x - 0.5 * r, y, x + 0.5 * r, y],
    [x, y - 0.5 * r, x, y + 0.5 * r],
  ]
  // The offsets 0.8r and 0.6r put the start of the belt exactly on the rim, since 0.64 + 0.36 = 1.
  // As r is at most 0.4h, y1 is at most 0.78h and the belt runs downhill to 0.86h.
  const [x1, y1, y2] = [x + 0.8 * r, y + 0.6 * r, 0.86 * h]
  // Height of the belt at a share of its run; pieces and legs use the same share for x, which
  // keeps them on the slope.
  const tapis = (part: number): number => y1 + part * (y2 - y1)
  const l = Math.min(8, 0.25 * (w - x1))
  // Each piece is 4 high and starts 5 above the belt, so it rests 1 unit over the line.
  const pieces = [0.3, 0.58, 0.86].map((part) => rect(x1 + part * (w - x1) - l / 2, tapis(part) - 5, l, 4, { sw: 1 }))
  const pieds = [0.35, 0.8].map((part): Segment => {
    const px = x1 + part * (w - x1)
    return [px, tapis(part) + 4, px, h]
  })
  return [
    path(chemin`M0,${0.04 * h} L${x},${0.04 * h} L${x},${y - r - 1}`, { sw: 2 }),
    dessinFlammeVerticale(x - 0.2 * r, 0.07 * h, 9),
    groupeRotor(x, y, cercle(x, y, r, { sw: 1.8 }) + traits(croix, { stroke: FIN, sw: 1 }) + moules.join('')),
    ligne(x1, y1, w, y2, { sw: 2 }),
    ligne(x1, y1 + 4, w, y2 + 4, { stroke: FIN, sw: 0.9 }),
    pieces.join(''),
    traits(pieds),
  ].join('')
}

/** Water granulator: jets break the falling metal, a ramp lifts the grains out. */
export function granulateur(w: number, h: number): string {
  // The metal falls along x = 0.36w, from the end of the launder at 0.2h into the tank. The water
  // arrow ends at 0.34w and 0.32h, just beside that stream, so these positions must move together.
  return [
    path(cheminBac(0.2 * w, 0.45 * h, 0.9 * w, h), { sw: 1.8 }),
    path(chemin`M0,${0.08 * h} L${0.3 * w},${0.08 * h} L${0.36 * w},${0.2 * h}`, { sw: 2.2 }),
    path(chemin`M0,${0.32 * h} L${0.34 * w},${0.32 * h} M${0.34 * w - 4},${0.32 * h - 4} l4,4 l-4,4`, {
      stroke: EAU,
      sw: 1.6,
    }),
    ligne(0.36 * w, 0.2 * h, 0.36 * w, 0.62 * h, { stroke: '#F97316', sw: 2, dash: '1 4' }),
    ligne(0.72 * w, 0.95 * h, w, 0.2 * h, { sw: 2 }),
    grains(
      tousLes(7, 0.28 * w, 0.7 * w).map((x) => [x, 0.85 * h]),
      1.4,
    ),
  ].join('')
}
