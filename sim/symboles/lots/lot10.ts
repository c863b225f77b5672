/** Electrical distribution, power generation, biogas and water works. */
import {
  cercle,
  chemin,
  FIN,
  FOND,
  fond,
  groupeRotor,
  ligne,
  path,
  rect,
  type Segment,
  texte,
  traits,
} from '../outils.ts'
import type { Lot } from '../registre.ts'
import { dessinBatterie, dessinCondensateur, dessinFlammeVerticale, grains } from './communs.ts'

/**
 * Draws symbols for electrical, gas and water plant as strings of SVG markup, from nothing but a
 * width and a height. The table pairs a string key with a drawing function, and for four of those
 * keys also with a function that returns a closed outline of the space inside. Coordinates are
 * mostly fractions of w and h, capped in places so that details stay small in a large box. No
 * state is kept between calls; what matters is the order inside the joined arrays, because later
 * pieces are painted over earlier ones. A drawing and its inner outline must keep the same
 * proportions, either by sharing a path function or by repeating the numbers.
 */
export const lot10: Lot = {
  appareils: {
    transformateur,
    cellule_hta: celluleHta,
    tableau_bt: tableauBt,
    batterie_condensateurs: batterieCondensateurs,
    onduleur,
    turbine_gaz: turbineGaz,
    digesteur,
    gazometre,
    dessableur,
    conduite_forcee: conduiteForcee,
    barrage,
  },
  interieurs: {
    digesteur: cheminDigesteur,
    gazometre: cheminDomeGazometre,
    dessableur: interieurDessableur,
    barrage: interieurBarrage,
  },
}

/** The windings stand one above the other in a tall box. */
function transformateur(w: number, h: number): string {
  // A square box counts as lying down, since the test is strict. The radius n has two caps: 0.46
  // of the short side keeps the circles inside it, and 0.3 of the long side leaves room for the
  // leads. For w = 40 and h = 100, n is min(18.4, 30) = 18.4.
  const debout = h > w
  const n = debout ? Math.min(0.46 * w, 0.3 * h) : Math.min(0.46 * h, 0.3 * w)
  const [dx, dy] = debout ? [0, 0.55 * n] : [0.55 * n, 0]
  const [x, y] = [w / 2, h / 2]
  // The centres sit 0.55 n either side of the middle, so the circles overlap, and their far edges
  // lie 0.55 n + n = 1.55 n out, which is where the leads stop. Changing one figure means changing
  // the other.
  const enroulement = (sens: 1 | -1, options = {}): string =>
    cercle(x + sens * dx, y + sens * dy, n, { fill: 'none', sw: 1.8, ...options })
  // The two strokeless circles are joined before the two outlines, so whatever the class paints
  // inside them cannot hide the arc of one winding that crosses the other.
  const invisible = { stroke: 'none', cls: 'pid-fond' }
  return [
    enroulement(-1, invisible) + enroulement(1, invisible),
    enroulement(-1) + enroulement(1),
    traits(
      debout
        ? [
            [x, 0, x, y - 1.55 * n],
            [x, y + 1.55 * n, x, h],
          ]
        : [
            [0, y, x - 1.55 * n, y],
            [x + 1.55 * n, y, w, y],
          ],
      { sw: 2.4 },
    ),
  ].join('')
}

const panneau = (w: number, h: number): string => rect(0, 0, w, h, { rx: 2, sw: 1.8 })

/** Medium-voltage switchgear: each cubicle has its breaker, shown open. */
function celluleHta(w: number, h: number): string {
  const n = w >= 90 ? 3 : 2
  // Half the gap of the open contact. The cap of 0.18 w / n ties it to the cubicle width: for w =
  // 90 and h = 60 there are 3 cubicles and c = min(6, 5.4, 6) = 5.4.
  const c = Math.min(0.1 * h, (0.18 * w) / n, 6)
  const [haut, bas] = [0.14 * h, 0.86 * h]
  const m = (haut + bas) / 2
  const departs = Array.from({ length: n }, (_, k) => {
    const x = (w * (k + 0.5)) / n
    // Three strokes: the feed down to the upper contact at m - c, the blade hinged at m + c, and
    // the outgoing lead from that hinge. The blade tip ends 0.9 c to the left of the upper contact
    // and 0.4 c below it, so the contact reads as open.
    return chemin`M${x},${haut} L${x},${m - c} M${x},${m + c} L${x - 0.9 * c},${m - 0.6 * c} M${x},${m + c} L${x},${bas}`
  })
  const croix = Array.from({ length: n }, (_, k) => {
    // Top left corner of a cross of side c, which centres the cross on the upper contact at (x, m
    // - c).
    const [x, y] = [(w * (k + 0.5)) / n - 0.5 * c, m - 1.5 * c]
    return chemin`M${x},${y} l${c},${c} M${x + c},${y} l${-c},${c}`
  })
  // Partitions stand between cubicles only, hence n - 1 of them; the panel frame already closes
  // both ends.
  const cloisons = Array.from({ length: n - 1 }, (_, k): Segment => {
    const x = (w * (k + 1)) / n
    return [x, 0, x, h]
  })
  return [
    panneau(w, h),
    traits(cloisons, { sw: 1.2 }),
    ligne(0.04 * w, haut, 0.96 * w, haut, { sw: 2.4 }),
    path(departs.join(' '), { sw: 1.4 }),
    path(croix.join(' '), { sw: 1.1 }),
  ].join('')
}

/** Low-voltage board. */
function tableauBt(w: number, h: number): string {
  // One way for about 20 units of width, held between 3 and 6: w = 100 gives 5, while w = 40 would
  // give 2 and is raised to 3.
  const n = Math.max(3, Math.min(6, Math.round(w / 20)))
  const l = Math.min((0.4 * w) / n, 9)
  const depart = (k: number): string => {
    // The ways share the 88% of the width under the busbar, each centred in its own slot. With w =
    // 100 and n = 5 the first is at 6 + 8.8 = 14.8 and the next 17.6 further on, wide enough for
    // boxes of 8.
    const x = 0.06 * w + (0.88 * w * (k + 0.5)) / n
    return (
      rect(x - l / 2, 0.36 * h, l, 0.2 * h, { rx: 1, sw: 1.2 }) +
      path(
        chemin`M${x},${0.16 * h} L${x},${0.36 * h} M${x - 0.3 * l},${0.51 * h} L${x + 0.3 * l},${0.41 * h} M${x},${0.56 * h} L${x},${h}`,
        { sw: 1.2 },
      )
    )
  }
  return [
    panneau(w, h),
    ligne(0.06 * w, 0.16 * h, 0.94 * w, 0.16 * h, { sw: 2.4 }),
    ...Array.from({ length: n }, (_, k) => depart(k)),
  ].join('')
}

/**
 * Each step hangs from the busbar in its own slot and ends at an earth mark. The leads stop e
 * above and e below mid-height, and the same s and e go to dessinCondensateur, so the wires and
 * the capacitor must be changed together.
 */
function batterieCondensateurs(w: number, h: number): string {
  const n = w >= 90 ? 3 : 2
  const s = Math.min((0.55 * w) / n, 22)
  const e = Math.min(0.04 * h, 3)
  const gradin = (k: number): string => {
    const x = (w * (k + 0.5)) / n
    // The second earth bar is a fixed 3 units lower, so h must exceed 18.75 for it to stay within
    // the panel (0.84 h + 3 < h).
    const terre = 0.84 * h
    return (
      dessinCondensateur(x, 0.5 * h, s, e) +
      path(
        chemin`M${x},${0.14 * h} L${x},${0.5 * h - e} M${x},${0.5 * h + e} L${x},${terre} M${x - 0.35 * s},${terre} l${0.7 * s},0 M${x - 0.2 * s},${terre + 3} l${0.4 * s},0`,
        { sw: 1.4 },
      )
    )
  }
  return [
    panneau(w, h),
    ligne(0.06 * w, 0.14 * h, 0.94 * w, 0.14 * h, { sw: 2.4 }),
    ...Array.from({ length: n }, (_, k) => gradin(k)),
  ].join('')
}

/** Inverter on its batteries. */
function onduleur(w: number, h: number): string {
  const u = Math.min(0.3 * w, 0.28 * h, 18)
  const e = 0.28 * u
  // Left edges of two cells, each e = 0.28 u wide. The pair runs from 0.448 u left of the middle
  // to 0.168 u + 0.28 u = 0.448 u right of it, so it is centred, with a gap of 0.336 u between the
  // cells.
  const [x1, x2] = [w / 2 - 0.448 * u, w / 2 + 0.168 * u]
  const [haut, bas] = [0.6 * h, 0.8 * h]
  // The wire leaves the cabinet at 0.3 w, returns at 0.7 w and is broken across each cell, where
  // dessinBatterie draws. Since u is at most 0.3 w, the cells stay between the two uprights.
  const boucle = chemin`M${0.3 * w},${haut} L${0.3 * w},${bas} L${x1},${bas} M${x1 + e},${bas} L${x2},${bas} M${x2 + e},${bas} L${0.7 * w},${bas} L${0.7 * w},${haut}`
  const fs = 0.36 * Math.min(w, haut)
  return [
    rect(0, 0, w, haut, { rx: 2, sw: 1.8 }),
    ligne(0, haut, w, 0),
    path(boucle, { sw: 1.4 }),
    dessinBatterie(
      [
        [x1, bas],
        [x2, bas],
      ],
      u,
      e,
    ),
    texte(0.26 * w, 0.18 * h, '~', { fs }),
    texte(0.74 * w, 0.432 * h, '=', { fs }),
  ].join('')
}

/** Gas turbine: compressor, combustor, turbine and generator on one shaft. */
function turbineGaz(w: number, h: number): string {
  const y = h / 2
  // Half the height of the wide ends. The compressor narrows from 2 n to n and the turbine widens
  // back from n to 2 n, so both meet the combustor box, n high, without a step.
  const n = Math.min(0.48 * h, 0.4 * w)
  // The cap of 0.14 w keeps the left edge of the generator at 0.72 w - 1 or beyond, clear of the
  // turbine that ends at 0.64 w unless the box is tiny.
  const g = Math.min(0.14 * w, 0.44 * h)
  const [x1, x2, x3] = [0.26 * w, 0.4 * w, 0.64 * w]
  const blanc = { fill: FOND, sw: 1.8 }
  // The two filled casings come before the shaft lines; drawn afterwards, they would cover the
  // shaft.
  return [
    path(chemin`M0,${y - n} L${x1},${y - n / 2} L${x1},${y + n / 2} L0,${y + n} Z`, blanc),
    rect(x1, y - n / 2, x2 - x1, n, { sw: 1.4 }),
    dessinFlammeVerticale((x1 + x2) / 2, y + 0.36 * n, Math.min(0.72 * n, x2 - x1)),
    path(chemin`M${x2},${y - n / 2} L${x3},${y - n} L${x3},${y + n} L${x2},${y + n / 2} Z`, blanc),
    ligne(0, y, x1, y, { sw: 1.6 }),
    ligne(x2, y, w - 2 * g - 1, y, { sw: 1.6 }),
    cercle(w - g - 1, y, g, { sw: 1.8 }),
    texte(w - g - 1, y, 'G', { fs: 1.1 * g }),
  ].join('')
}

/**
 * The control point lies above the box at -0.2 h, but the curve goes only halfway to it: its top
 * is at 0.16 h - 0.1 h = 0.06 h. The motor of the digester is centred on that height, so the two
 * figures belong together.
 */
function cheminDigesteur(w: number, h: number): string {
  return chemin`M2,${0.32 * h} Q${w / 2},${-0.2 * h} ${w - 2},${0.32 * h} L${w - 2},${h - 2} L2,${h - 2} Z`
}

/** Anaerobic digester under its membrane. */
function digesteur(w: number, h: number): string {
  const x = w / 2
  const y = 0.74 * h
  const c = Math.min(12, 0.16 * h)
  // The reach of the blades is limited by the tank floor as well as by the width. For h = 100 the
  // second cap is 20, which puts the lowest reach at 74 + 20 = 94, above the floor at 98. It turns
  // negative when h is below about 17.
  const r = Math.min(0.2 * w, 0.24 * h - 4)
  const pales = chemin`M${x - r},${y - 3} L${x + r},${y + 3} M${x - r},${y + 3} L${x + r},${y - 3}`
  return [
    path(cheminDigesteur(w, h), { fill: FOND, sw: 1.8 }),
    path(chemin`M2,${0.32 * h} Q${x},${-0.14 * h} ${w - 2},${0.32 * h}`, { stroke: FIN, sw: 1, dash: '4 2' }),
    ligne(2, 0.32 * h, w - 2, 0.32 * h, { sw: 1.2 }),
    rect(x - c / 2, 0.06 * h - 0.4 * c, c, 0.8 * c, { rx: 1.5, sw: 1.4 }),
    texte(x, 0.06 * h, 'M', { fs: 0.6 * c }),
    ligne(x, 0.06 * h + 0.4 * c, x, y),
    groupeRotor(x, y, path(pales)),
  ].join('')
}

/**
 * The chord is 0.76 w, exactly twice the horizontal radius, so the arc is a true half ellipse that
 * peaks at 0.1 h. It serves both as the dashed inner membrane and as the inner outline, which
 * therefore leaves out the space between the membranes.
 */
function cheminDomeGazometre(w: number, h: number): string {
  return chemin`M${0.12 * w},${0.9 * h} A${0.38 * w},${0.8 * h} 0 0 1 ${0.88 * w},${0.9 * h} Z`
}

/** Double-membrane gas holder. */
function gazometre(w: number, h: number): string {
  return [
    path(chemin`M1,${0.9 * h} A${w / 2 - 1},${0.88 * h} 0 0 1 ${w - 1},${0.9 * h}`, { fill: FOND, sw: 1.8 }),
    path(cheminDomeGazometre(w, h), { sw: 1.1, dash: '4 2' }),
    rect(0, 0.9 * h, w, 0.1 * h, { fill: '#E2E8F0', sw: 1.4 }),
  ].join('')
}

/** Grit chamber under its travelling bridge. */
function dessableur(w: number, h: number): string {
  const [haut, plancher] = [0.12 * h, 0.66 * h]
  const x = w / 2
  // The path is left open so that no line closes the top of the water. At 0.83 h the hopper spans
  // 0.4 w to 0.6 w, which leaves the scraper blade, from 0.44 w to 0.56 w, clear of the slopes.
  const bassin = chemin`M0,${haut} L0,${plancher} L${0.36 * w},${plancher} L${0.44 * w},${h} L${0.56 * w},${h} L${0.64 * w},${plancher} L${w},${plancher} L${w},${haut}`
  return [
    path(bassin, { sw: 1.8 }),
    rect(0.4 * w, 0, 0.2 * w, 0.096 * h, { rx: 1, sw: 1.4 }),
    ligne(x, 0.096 * h, x, 0.83 * h),
    ligne(0.44 * w, 0.83 * h, 0.56 * w, 0.83 * h, { sw: 1.6 }),
    grains(
      [
        [0.46 * w, 0.93 * h],
        [0.49 * w, 0.96 * h],
        [0.52 * w, 0.92 * h],
        [0.545 * w, 0.96 * h],
      ],
      1,
    ),
  ].join('')
}

/**
 * Follows the basin drawn above with the same levels and hopper corners, but closed at the top and
 * set in by 2 at the sides and the bottom. Any change to the shape of the basin has to be repeated
 * here.
 */
function interieurDessableur(w: number, h: number): string {
  const [haut, plancher] = [0.12 * h, 0.66 * h]
  return chemin`M2,${haut} L2,${plancher} L${0.36 * w},${plancher} L${0.44 * w},${h - 2} L${0.56 * w},${h - 2} L${0.64 * w},${plancher} L${w - 2},${plancher} L${w - 2},${haut} Z`
}

/** Penstock on its anchor blocks. */
function conduiteForcee(w: number, h: number): string {
  const r = 0.05 * Math.min(w, h) + 1
  const [x1, y1, x2, y2] = [0.08 * w, 0.16 * h, 0.9 * w, 0.8 * h]
  const l = Math.hypot(x2 - x1, y2 - y1)
  // The pipe axis turned by a right angle and scaled to r, the half thickness. For a box of 100 by
  // 100, r = 6 and the axis is (82, 64), so the offset is about (-3.7, 4.7). A box with no width
  // and no height would make l zero and the result NaN.
  const [nx, ny] = [(r * (y1 - y2)) / l, (r * (x2 - x1)) / l]
  const bande = chemin`M${x1 + nx},${y1 + ny} L${x2 + nx},${y2 + ny} L${x2 - nx},${y2 - ny} L${x1 - nx},${y1 - ny} Z`
  const massif = (t: number): string =>
    rect(x1 + t * (x2 - x1) - 1.3 * r, y1 + t * (y2 - y1) - 1.3 * r, 2.6 * r, 3.38 * r, {
      rx: 1,
      fill: '#CBD5E1',
      sw: 1.4,
    })
  // The band is filled first without edges, then only its two long sides are stroked, so the pipe
  // ends stay open. The blocks come last and hide the pipe where it crosses them.
  return [
    fond(bande),
    traits(
      [
        [x1 + nx, y1 + ny, x2 + nx, y2 + ny],
        [x1 - nx, y1 - ny, x2 - nx, y2 - ny],
      ],
      { sw: 1.8 },
    ),
    path(chemin`M0,${y1 + 2 * r} L${x1},${y1 + 2 * r} L${x2},${h} L${w},${h}`, { stroke: FIN, sw: 1 }),
    massif(0) + massif(0.5) + massif(1),
  ].join('')
}

/** Dam. Pipe stubs end on its bank, from (0, 0.1 h) to (0.16 w, h). */
function barrage(w: number, h: number): string {
  // The upstream face is vertical at 0.48 w, which is also the right edge of the inner outline.
  // The outlet line is drawn after the filled wall, otherwise it would vanish inside it.
  const mur = chemin`M${0.48 * w},${0.06 * h} L${0.6 * w},${0.06 * h} L${0.88 * w},${h} L${0.48 * w},${h} Z`
  return [
    path(chemin`M0,${0.1 * h} L${0.16 * w},${h} L${w},${h}`, { stroke: FIN, sw: 1 }),
    path(mur, { fill: FOND, sw: 1.8 }),
    ligne(0.48 * w - 4, 0.82 * h, 0.92 * w, 0.94 * h, { sw: 1.6 }),
  ].join('')
}

/**
 * The reservoir between bank and wall. The closing stroke runs back up from (0.16 w, h - 1), so it
 * follows the bank line roughly and depends on its foot at 0.16 w. The top at 0.16 h leaves a
 * freeboard of 0.1 h below the crest.
 */
function interieurBarrage(w: number, h: number): string {
  return chemin`M1,${0.16 * h} L${0.48 * w},${0.16 * h} L${0.48 * w},${h - 1} L${0.16 * w},${h - 1} Z`
}
