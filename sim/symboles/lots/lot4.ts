/** Mineral processing. */
import {
  cercle,
  chemin,
  FIN,
  FOND,
  groupe,
  groupeRotor,
  ligne,
  type Point,
  path,
  rect,
  rotor,
  type Segment,
  texte,
  traits,
} from '../outils.ts'
import type { Lot } from '../registre.ts'
import { bulles, grains, tousLes } from './communs.ts'
import { cheminBac, dessinTapis, divisions, EAU, interieurBac, milieux } from './communs_b.ts'
import {
  celluleElectrolyse,
  cheminConvertisseur,
  convertisseur,
  fourFusion,
  granulateur,
  machineCathodes,
  roueCoulee,
} from './lot4_metallurgie.ts'

/**
 * Links symbol keys to drawing functions and, for some keys, to functions for the inner outline of
 * the vessel. A drawing scales its parts from w and h, caps many small ones at a fixed size, and
 * joins them so that later parts paint over earlier ones. The inner outlines repeat the drawn wall
 * positions, often a little inside them. hautCellule and cheminJig serve both sides; the other
 * fractions must be changed in pairs.
 */
export const lot4: Lot = {
  appareils: {
    filtre_rotatif: filtreRotatif,
    filtre_bande: filtreBande,
    concentrateur_centrifuge: concentrateurCentrifuge,
    cellule_flottation: celluleFlottation,
    colonne_flottation: colonneFlottation,
    separateur_magnetique: separateurMagnetique,
    overband,
    separateur_electrostatique: separateurElectrostatique,
    table_secousses: tableSecousses,
    jig,
    spirale,
    sluice,
    tas_lixiviation: tasLixiviation,
    four_fusion: fourFusion,
    convertisseur,
    cellule_electrolyse: celluleElectrolyse,
    machine_cathodes: machineCathodes,
    roue_coulee: roueCoulee,
    granulateur,
  },
  interieurs: {
    filtre_rotatif: (w, h) => interieurBac(0.1 * w, 0.58 * h, 0.9 * w, 0.96 * h),
    // The outline starts at 0.22 h or 2 below the tank's rim, whichever is lower on the page. At h
    // = 100 that is max(22, 17) = 22, at h = 50 it is max(11, 12) = 12.
    cellule_flottation: (w, h) => interieurBac(2, Math.max(0.22 * h, hautCellule(h) + 2), 0.82 * w - 2, h - 2),
    colonne_flottation: (w, h) => interieurBac(0.12 * w + 1.5, 0.12 * h, 0.72 * w - 1.5, h - 2),
    // The drawn outline with a lower top and a floor raised by 2; cheminJig leaves it open, so Z
    // closes it here.
    jig: (w, h) => `${cheminJig(w, h, 0.14 * h, h - 2)} Z`,
    cellule_electrolyse: (w, h) => interieurBac(2, 0.3 * h, w - 2, h - 2),
    four_fusion: (w, h) => interieurBac(0.18 * w + 2, 0.2 * h, 0.72 * w - 2, h - 3),
    convertisseur: (w, h) => cheminConvertisseur(w, h, 2),
    granulateur: (w, h) => interieurBac(0.2 * w, 0.5 * h, 0.9 * w, h - 2),
  },
}

/** Vacuum drum filter in its vat. */
function filtreRotatif(w: number, h: number): string {
  const [x, y] = [w / 2, h / 2]
  // With the centre at h / 2, the drum reaches down to 0.92 h at most, above the vat floor at 0.96
  // h. The limit of 0.36 w likewise keeps it inside the vat's half-width of 0.4 w.
  const r = Math.min(0.36 * w, 0.42 * h)
  return [
    path(cheminBac(0.1 * w, 0.58 * h, 0.9 * w, 0.96 * h), { sw: 1.8 }),
    cercle(x, y, r, { sw: 1.8 }),
    cercle(x, y, 0.82 * r, { fill: 'none', stroke: FIN, sw: 1, dash: '3 2' }),
    ligne(x + 0.95 * r, y - 0.3 * r, w, y - 0.55 * r),
    rotor(x, y, 0.5 * r, 'croix'),
  ].join('')
}

/** Vacuum belt filter: wash bar above, trays and vacuum header below. */
function filtreBande(w: number, h: number): string {
  const p = Math.min(0.14 * h, 8)
  const y = 0.45 * h
  const n = Math.max(3, Math.round(w / 30))
  const s = (0.7 * w) / n / 2
  const bacs = milieux(n).map((part) => {
    const x = (0.15 + 0.7 * part) * w
    return chemin`M${x - s},${y + p + 1} L${x + s},${y + p + 1} L${x},${0.85 * h} Z M${x},${0.85 * h} L${x},${0.93 * h}`
  })
  const jets = [0.43, 0.55, 0.67].map((part): Segment => [part * w, 0.1 * h, part * w, 0.2 * h])
  return [
    dessinTapis(p + 2, w - p - 2, y, p),
    path(bacs.join(' '), { fill: FOND, sw: 1.4 }),
    ligne(0.15 * w, 0.93 * h, 0.85 * w, 0.93 * h, { sw: 1.6 }),
    ligne(0.4 * w, 0.1 * h, 0.7 * w, 0.1 * h, { sw: 1.6 }),
    traits(jets, { stroke: FIN, sw: 0.9, dash: '2 2' }),
    rotor(p + 2, y, 0.7 * p, 'croix'),
  ].join('')
}

/** Centrifugal gravity concentrator: a bowl with riffles. */
function concentrateurCentrifuge(w: number, h: number): string {
  const x = w / 2
  const d = Math.min(0.8 * w, 0.9 * h)
  const [haut, bas] = [0.12 * h, 0.8 * h]
  const bol = chemin`M${x - d / 2},${haut} L${x + d / 2},${haut} L${x + d / 4},${bas} L${x - d / 4},${bas} Z`
  const rainures = divisions(5).flatMap((part): Segment[] => {
    const y = haut + part * (bas - haut)
    // Half the bowl's width at this level, shrinking from d / 2 at the rim to d / 4 at the bottom
    // like the outline above. For d = 80 and part = 0.4 it is 40 * 0.8 = 32.
    const bord = (d / 2) * (1 - part / 2)
    return [
      [x - bord, y, x - bord + 0.1 * d, y],
      [x + bord, y, x + bord - 0.1 * d, y],
    ]
  })
  return [
    path(bol, { fill: FOND, sw: 1.8 }),
    traits(rainures, { sw: 1.2 }),
    ligne(x, haut - 4, x, h, { stroke: FIN, sw: 0.9, dash: '4 2' }),
    rect(x - 0.2 * d, bas, 0.4 * d, 0.98 * h - bas, { rx: 2 }),
    groupeRotor(x, h / 2, ligne(x - 0.12 * d, h / 2, x + 0.12 * d, h / 2, { sw: 2.2 })),
  ].join('')
}

/** The top of the tank: there is room for the mechanism above it. */
const hautCellule = (h: number): number => Math.max(0.12 * h, Math.min(15, 0.2 * h))

function celluleFlottation(w: number, h: number): string {
  // t is 0.2 h below h = 75, then a flat 15 up to h = 125, and 0.12 h beyond. The inner outline
  // calls the same function, so the two rims agree.
  const t = hautCellule(h)
  const x = 0.41 * w
  const m = Math.min(14, 0.3 * w)
  const cuve = 0.82 * w - 1
  const [l, e] = [Math.min(0.24 * cuve, 0.32 * h), Math.min(6, 0.1 * h)]
  // About one bubble per 12 of width, at least 3, placed 4 or more below the rim.
  const mousse = milieux(Math.max(3, Math.round((0.82 * w) / 12))).map(
    (part): Point => [1 + part * cuve, Math.max(0.2 * h, t + 4)],
  )
  // The motor box goes from 1 to t - 2, so its letter is centred at (t - 1) / 2 and the shaft
  // begins at its underside. The inner max of 1 keeps the letter's size positive in a low symbol.
  return [
    path(cheminBac(1, t, 0.82 * w, h - 1), { sw: 1.8 }),
    path(chemin`M${0.82 * w},${0.5 * h} L${w},${0.5 * h} L${w},${t}`, { sw: 1.4 }),
    bulles(mousse, Math.min(2.2, 0.06 * h)),
    rect(x - m / 2, 1, m, t - 3, { rx: 2, sw: 1.4 }),
    texte(x, (t - 1) / 2, 'M', { fs: Math.min(8, 0.8 * Math.max(1, t - 3)) }),
    ligne(x, t - 2, x, 0.8 * h, { sw: 1.6 }),
    ligne(x - 6, t, x - 6, 0.55 * h, { stroke: FIN, sw: 1, dash: '3 2' }),
    groupeRotor(x, 0.8 * h, rect(x - l / 2, 0.8 * h - e / 2, l, e, { rx: e / 2, sw: 1.4 })),
  ].join('')
}

function colonneFlottation(w: number, h: number): string {
  const [x1, x2] = [0.12 * w, 0.72 * w]
  const l = x2 - x1
  const air = [0.86, 0.9, 0.94].map((y): Segment => [x1 - 5, y * h, x1 + 0.45 * l, y * h])
  // The three offsets repeat, so the bubbles zigzag on their way up. k % 3 is 0, 1 or 2 and so
  // hits an entry, which is what makes the cast to number hold.
  const montee = tousLes(Math.max(8, h / 10), 0.3 * h, 0.8 * h).map(
    (y, k): Point => [x1 + l * ([0.3, 0.7, 0.5][k % 3] as number), y],
  )
  return [
    path(cheminBac(x1, 0.06 * h, x2, h), { sw: 1.8 }),
    path(chemin`M${x2},${0.2 * h} L${w},${0.2 * h} L${w},${0.06 * h}`, { sw: 1.4 }),
    ligne(x1, 0.04 * h, x2, 0.04 * h, { stroke: EAU, sw: 1.6 }),
    ligne(x1, 0.12 * h, x2, 0.12 * h, { stroke: FIN, sw: 1, dash: '3 2' }),
    traits(air, { sw: 1.2 }),
    bulles(montee, 1.8),
  ].join('')
}

/** Magnetic drum in its tank; the magnet stands still inside. */
function separateurMagnetique(w: number, h: number): string {
  const [x, y] = [w / 2, 0.46 * h]
  const r = Math.min(0.34 * w, 0.4 * h)
  // The arc's ends lie at hypot(0.45 r, 0.78 r), about 0.9 r from the centre, so an arc of radius
  // 0.9 r follows the drum's wall from inside. With both flags 0 it takes the short way round, on
  // the left.
  const [dx, dy] = [0.45 * r, 0.78 * r]
  const pole = { fs: Math.max(6, 0.28 * r) }
  return [
    path(cheminBac(0.1 * w, 0.5 * h, 0.9 * w, 0.97 * h), { sw: 1.8 }),
    cercle(x, y, r, { sw: 1.8 }),
    path(chemin`M${x - dx},${y - dy} A${0.9 * r},${0.9 * r} 0 0 0 ${x - dx},${y + dy}`, { stroke: '#475569', sw: 3.5 }),
    texte(x - 0.5 * r, y - 0.3 * r, 'N', pole),
    texte(x - 0.5 * r, y + 0.3 * r, 'S', pole),
    rotor(x, y, 0.25 * r, 'croix'),
  ].join('')
}

/** Magnet hung over a conveyor; its own belt carries the iron aside. */
function overband(w: number, h: number): string {
  const p = Math.min(0.08 * h, 6)
  const champ = tousLes(0.08 * w, 0.42 * w, 0.59 * w).map((x): Segment => [x, 0.8 * h - p - 4, x, 0.42 * h])
  return [
    ligne(w / 2, 0, w / 2, 0.12 * h, { sw: 1.6 }),
    dessinTapis(0.24 * w, 0.76 * w, 0.24 * h, p),
    rect(0.28 * w, 0.12 * h, 0.44 * w, 0.24 * h, { rx: 3, sw: 1.8 }),
    texte(w / 2, 0.24 * h, 'M', { fs: Math.max(6, Math.min(0.13 * h, 0.11 * w)) }),
    traits(champ, { stroke: FIN, sw: 0.9, dash: '2 2' }),
    dessinTapis(p + 2, w - p - 2, 0.8 * h, p),
    rotor(0.24 * w, 0.24 * h, 0.7 * p, 'croix'),
  ].join('')
}

/** The charged roll holds some grains and lets others fly to the electrode. */
function separateurElectrostatique(w: number, h: number): string {
  const [x, y] = [0.4 * w, 0.48 * h]
  const r = Math.min(0.3 * w, 0.32 * h)
  const l = Math.max(4, 0.06 * w)
  const electrode = x + 1.3 * r
  // The feed hopper's tip stops 1 above the top of the roll. The two dividers start 2 below the
  // roll and stand on the floor line.
  return [
    path(chemin`M${x - 0.8 * r},0 L${x + 0.2 * r},0 L${x - 0.3 * r},${y - r - 1} Z`, { fill: FOND }),
    cercle(x, y, r, { sw: 1.8 }),
    rect(electrode, y - 0.6 * r, l, 1.2 * r, { rx: l / 2, sw: 1.4 }),
    texte(electrode + l / 2, y - 0.6 * r - 5, '+', { fs: 9 }),
    traits(
      [
        [x - 0.2 * r, y + r + 2, x - 0.2 * r, h],
        [x + 0.6 * r, y + r + 2, x + 0.6 * r, h],
      ],
      { sw: 1.6 },
    ),
    ligne(0, h, w, h, { sw: 1.6 }),
    rotor(x, y, 0.3 * r, 'croix'),
  ].join('')
}

/** Shaking table: an inclined deck with riffles, shaken from the left. */
function tableSecousses(w: number, h: number): string {
  const x = 0.18 * w
  const e = 0.14 * h
  // Level of the deck's upper edge at a fraction of its length, from 0.5 h on the left to 0.34 h
  // on the right. The legs use it too: the one at 0.32 w is (0.32 - 0.18) / 0.82, about 0.17,
  // along the deck.
  const pont = (part: number): number => h * (0.5 - 0.16 * part)
  const plateau = chemin`M${x},${pont(0)} L${w},${pont(1)} L${w},${pont(1) + e} L${x},${pont(0) + e} Z`
  const rainures = divisions(Math.max(4, Math.round((0.82 * w) / 10))).map((part): Segment => {
    const rx = x + 0.82 * w * part
    return [rx - 2, pont(part) + e - 1, rx + 2, pont(part) + 1]
  })
  // cy is the middle of the drive box, 0.48 h to 0.66 h, and also of the deck's left end, 0.5 h to
  // 0.64 h, so the link between them is level.
  const [cx, cy] = [0.081 * w, 0.57 * h]
  const r = Math.min(0.054 * w, 0.06 * h)
  return [
    traits(
      [
        [0.32 * w, pont(0.17) + e, 0.32 * w, 0.95 * h],
        [0.84 * w, pont(0.8) + e, 0.84 * w, 0.95 * h],
      ],
      { sw: 1.6 },
    ),
    path(plateau, { fill: FOND, sw: 1.8 }),
    traits(rainures, { sw: 1.1 }),
    rect(0, 0.48 * h, x - 2, 0.18 * h, { rx: 2 }),
    ligne(x - 2, cy, x, cy, { sw: 2.2 }),
    groupeRotor(cx, cy, cercle(cx, cy, r, { sw: 1.2 }) + ligne(cx, cy, cx + r, cy, { sw: 1.2 })),
    ligne(0, 0.95 * h, w, 0.95 * h, { sw: 1.6 }),
  ].join('')
}

/**
 * haut and bas move only the rim and the floor; the corners at 0.58 h stay put. That lets the
 * drawing and the inner outline share this path, which is left open at the top.
 */
const cheminJig = (w: number, h: number, haut: number, bas: number): string =>
  chemin`M${0.08 * w},${haut} L${0.08 * w},${0.58 * h} L${0.36 * w},${bas} L${0.5 * w},${bas} L${0.78 * w},${0.58 * h} L${0.78 * w},${haut}`

/** A diaphragm pulses the water through the screen. */
function jig(w: number, h: number): string {
  const lit = tousLes(6, 0.08 * w + 4, 0.78 * w - 3).map((x): Point => [x, 0.37 * h])
  return [
    path(cheminJig(w, h, 0.06 * h, h), { sw: 1.8 }),
    ligne(0.08 * w, 0.42 * h, 0.78 * w, 0.42 * h, { dash: '3 2' }),
    bulles(lit, 1.6),
    rect(0.78 * w + 1, 0.3 * h, 0.22 * w - 2, 0.34 * h, { sw: 1.6 }),
    ligne(0.81 * w + 1, 0.34 * h + 1.5, 0.97 * w - 1, 0.34 * h + 1.5, { stroke: '#475569', sw: 3 }),
    groupe('pid-rotor-lin', ligne(0.89 * w, 0.02 * h, 0.89 * w, 0.34 * h, { sw: 2 })),
  ].join('')
}

/** Spiral concentrator: a trough wound round a column. */
function spirale(w: number, h: number): string {
  const x = w / 2
  const s = Math.min(0.42 * w, 0.3 * h)
  const n = Math.max(3, Math.round(h / 22))
  const pas = (0.8 * h) / n
  const e = 0.34 * pas
  const tours = Array.from({ length: n }, (_, k) => 0.08 * h + k * pas)
  const devant = (y: number): string =>
    chemin`M${x - s},${y} Q${x - 0.2 * s},${y + 0.75 * pas} ${x + s},${y + pas / 2} l0,${e} Q${x - 0.2 * s},${y + 0.75 * pas + e} ${x - s},${y + e} Z`
  // Back of the coil: from the right end of one front band to the left start of the next, at y +
  // pas. The last turn has no next one, so slice drops it.
  const derriere = (y: number): Segment => [x + s, y + pas / 2 + e, x - s, y + pas]
  // The order makes the coil wind round the column: back strokes first, then the column over them,
  // then the filled front bands over the column.
  return [
    traits(tours.slice(0, -1).map(derriere), { stroke: FIN, sw: 0.9 }),
    ligne(x, 0, x, 0.9 * h, { sw: 2.4 }),
    path(tours.map(devant).join(' '), { fill: FOND, sw: 1.4 }),
    rect(x - 0.6 * s, 0.9 * h, 1.2 * s, 0.1 * h - 1, { rx: 1 }),
  ].join('')
}

/** Sloping channel whose riffles hold the heavy grains. */
function sluice(w: number, h: number): string {
  const e = 0.14 * h
  // Underside of the channel at a fraction of its length; the upper edge is e higher. With h = 100
  // its y goes from 39 to 76, and the riffles stand on it.
  const fond = (part: number): number => h * (0.25 + 0.37 * part) + e
  const tasseaux = divisions(Math.max(4, Math.round(w / 10))).map(
    (part): Segment => [part * w, fond(part), part * w, fond(part) - 0.6 * e],
  )
  return [
    traits(
      [
        [0.15 * w, fond(0.15), 0.15 * w, h],
        [0.85 * w, fond(0.85), 0.85 * w, h],
      ],
      { sw: 1.6 },
    ),
    path(chemin`M0,${fond(0) - e} L${w},${fond(1) - e} L${w},${fond(1)} L0,${fond(0)} Z`, { fill: FOND, sw: 1.8 }),
    traits(tasseaux, { sw: 1.6 }),
  ].join('')
}

function tasLixiviation(w: number, h: number): string {
  const sol = 0.86 * h
  const minerai = [
    [0.2, 0.76],
    [0.32, 0.62],
    [0.36, 0.78],
    [0.44, 0.48],
    [0.5, 0.68],
    [0.58, 0.5],
    [0.64, 0.74],
    [0.7, 0.58],
    [0.8, 0.76],
  ] as const
  const gouttes = [0.36, 0.46, 0.56, 0.66].map((part): Segment => [part * w, 0.2 * h, part * w, 0.28 * h])
  // The two ground lines sit at fixed distances of 2 and 6 below the heap, so the lower one stays
  // within the box only if h is at least about 43.
  return [
    path(chemin`M${0.04 * w},${sol} L${0.3 * w},${0.3 * h} L${0.7 * w},${0.3 * h} L${0.96 * w},${sol} Z`, {
      fill: FOND,
      sw: 1.8,
    }),
    grains(
      minerai.map(([x, y]): Point => [x * w, y * h]),
      1.2,
    ),
    ligne(0, sol + 2, w, sol + 2, { sw: 2.2 }),
    ligne(0, sol + 6, w, sol + 6, { stroke: FIN, sw: 1, dash: '4 2' }),
    ligne(0, 0.2 * h, 0.3 * w, 0.2 * h, { sw: 1.6 }),
    ligne(0.3 * w, 0.2 * h, 0.7 * w, 0.2 * h, { stroke: EAU, sw: 1.6 }),
    traits(gouttes, { stroke: EAU, sw: 1.2, dash: '2 2' }),
  ].join('')
}
