/** Tanks by shape, with what is mounted on them. */
import { borner, nombreOuDefaut, type PropsCuve } from '#sim/schema/index.ts'
import {
  chemin,
  FIN,
  FOND,
  groupe,
  groupeRotor,
  ligne,
  path,
  rect,
  texte,
  viroleHorizontale,
  viroleVerticale,
} from './svg.ts'

/** Any shape id of the catalogue, also the agitated ones. */
export type PropsDessinCuve = Omit<PropsCuve, 'forme'> & { forme?: string }

/**
 * `corps` is finished markup, while `interieur` is bare path data: the same string that strokes
 * the shell, so the two cannot drift apart.
 */
export interface DessinCuve {
  corps: string
  /** Outline of the inside, as path data. */
  interieur: string
  /**
   * The id as it was asked for, or `verticale` when missing. An unknown id is kept here although a
   * vertical tank is drawn.
   */
  forme: string
}

/**
 * Takes outline and details from the shape table, then lays the accessories over them in list
 * order, later ones on top.
 */
export function cuve(noeud: { props?: PropsDessinCuve }, w: number, h: number): DessinCuve {
  const props = noeud.props ?? {}
  const forme = props.forme ?? 'verticale'
  // `agitee` has no entry in the table: it gets the vertical shell, and its id alone then brings
  // the impeller.
  const { contour, details } = (FORMES.get(forme) ?? verticale)(w, h)
  // Each entry is markup or a falsy value. Valve and vent exclude each other: the valve needs a
  // `ciel` other than `atmosphere`, the vent needs none or that one. A missing `soupape` counts as
  // present; only an explicit false removes it.
  const accessoires = [
    (props.agitateur || forme === 'agitee') && agitateur(forme, w, h),
    props.double_enveloppe && enveloppe(props.h_enveloppe_pct, w, h),
    props.serpentin && serpentin(w, h),
    nombreOuDefaut(props.resistance_kw, 0) > 0 && resistance(w, h),
    props.ciel && props.ciel !== 'atmosphere' && props.soupape !== false && soupape(forme, w, h),
    estOuverte(forme) && !entreeLaterale(props) && remplissage(w, h),
    (!props.ciel || props.ciel === 'atmosphere') && !estOuverte(forme) && eventToit(forme, w, h),
  ]
  // The filter is needed because join would write a skipped entry as the word "false".
  return {
    corps: path(contour, { sw: 1.8 }) + details + accessoires.filter(Boolean).join(''),
    interieur: contour,
    forme,
  }
}

interface Forme {
  contour: string
  details: string
}

/** Horizontal drum with its top at y, as path data. */
export const cheminBallon = (w: number, h: number, y = 0): string =>
  viroleHorizontale(0, y, w, y + h, Math.min(0.14 * w, 0.45 * h))

/** Height of a dished head. */
const fondBombe = (w: number, h: number): number => Math.min(0.12 * h, 0.22 * w)

/** Cone of `conique` and `silo`: its height, and half the width of its outlet. */
const cone = (w: number, h: number): { v: number; e: number } => ({
  v: Math.min(0.45 * h, 0.8 * w),
  e: Math.max(0.06 * w, 2),
})

const estOuverte = (forme: string): boolean => forme === 'ouverte' || forme === 'toit_flottant'

const FORMES = new Map<string, (w: number, h: number) => Forme>([
  [
    'ouverte',
    (w, h) => {
      // The bottom is half an ellipse of height l starting at h − l, so it touches h exactly. The
      // path stays open at the top, and the two short strokes form the rim.
      const l = fondBombe(w, h)
      return {
        contour: chemin`M0,0 L0,${h - l} A${w / 2},${l} 0 0 0 ${w},${h - l} L${w},0`,
        details: ligne(-3, 0, 4, 0, { sw: 2 }) + ligne(w - 4, 0, w + 3, 0, { sw: 2 }),
      }
    },
  ],
  [
    'toit_conique',
    (w, h) => {
      // `eventToit` repeats this roof height to find where the vent stands; change both together.
      const g = Math.min(0.12 * h, 0.18 * w)
      return {
        contour: chemin`M0,${g} L${w / 2},0 L${w},${g} L${w},${h} L0,${h} Z`,
        details: ligne(0, g, w, g, { stroke: FIN, sw: 1 }),
      }
    },
  ],
  [
    'toit_flottant',
    (w, h) => ({
      contour: chemin`M0,0 L0,${h} L${w},${h} L${w},0`,
      details:
        ligne(-4, 0.08 * h, w + 4, 0.08 * h, { sw: 1.2 }) +
        path(chemin`M3,${0.22 * h} L${w - 3},${0.22 * h}`, { sw: 2.4, cls: 'pid-toit' }),
    }),
  ],
  [
    'horizontale',
    (w, h) => {
      // Same formula as the head in `cheminBallon`, so the two lines fall where the heads meet the
      // shell.
      const k = Math.min(0.14 * w, 0.45 * h)
      return {
        contour: cheminBallon(w, h),
        details: ligne(k, 0, k, h, { stroke: FIN, sw: 0.8 }) + ligne(w - k, 0, w - k, h, { stroke: FIN, sw: 0.8 }),
      }
    },
  ],
  [
    'sphere',
    (w, h) => {
      // The outline takes two half arcs, because SVG draws nothing for an arc that ends where it
      // starts.
      const rayons = chemin`${w / 2},${h / 2}`
      return {
        contour: chemin`M0,${h / 2} A${rayons} 0 1 1 ${w},${h / 2} A${rayons} 0 1 1 0,${h / 2} Z`,
        details: ligne(0, h / 2, w, h / 2, { stroke: FIN, sw: 0.8, dash: '3 3' }),
      }
    },
  ],
  ['conique', (w, h) => conique(chemin`A${w / 2},${fondBombe(w, h)} 0 0 1 ${w},${fondBombe(w, h)}`, w, h)],
  ['silo', (w, h) => conique(chemin`L${w / 2},0 L${w},${fondBombe(w, h)}`, w, h)],
])

/**
 * `toit` continues a path already at the top of the left wall and must end at the top of the right
 * one, both at the height of `fondBombe`.
 */
function conique(toit: string, w: number, h: number): Forme {
  const { v, e } = cone(w, h)
  return {
    contour: chemin`M0,${fondBombe(w, h)} ${toit} L${w},${h - v} L${w / 2 + e},${h} L${w / 2 - e},${h} L0,${h - v} Z`,
    details: ligne(0, h - v, w, h - v, { stroke: FIN, sw: 0.8 }),
  }
}

function verticale(w: number, h: number): Forme {
  const l = fondBombe(w, h)
  return {
    contour: viroleVerticale(0, 0, w, h, l),
    details: ligne(0, l, w, l, { stroke: FIN, sw: 0.8 }) + ligne(0, h - l, w, h - l, { stroke: FIN, sw: 0.8 }),
  }
}

function agitateur(forme: string, w: number, h: number): string {
  const c = w / 2
  // The longest blade allowed below is 0.28 h − 2, so even a full turn in this plane ends at h −
  // 2: 160 × 80 gives y = 57.6, s = 20.4 and a lowest point of 78.
  let y = 0.72 * h
  // in a squat tank too, the blades turn clear of the floor
  let s = Math.min(0.22 * w, 0.28 * h - 2)
  if (forme === 'conique' || forme === 'silo') {
    // the impeller stays above the narrow end of the cone, its blades clear of the wall
    const { v, e } = cone(w, h)
    // At most a tenth of the way into the cone. For 80 × 100 the cone is 45 high, so y goes from
    // 72 up to 59.5.
    y = Math.min(y, h - 0.9 * v)
    // Half the width narrows evenly from c to e down the cone, and the blades may take 80 % of it.
    // The inner max keeps the full width above the cone.
    s = Math.min(s, 0.8 * (c - ((c - e) * Math.max(0, y - (h - v))) / v))
  }
  const b = Math.min(14, 0.18 * h)
  const m = Math.min(16, 0.45 * w)
  return [
    rect(c - m / 2, -b - 2, m, b, { rx: 2 }),
    texte(c, -b / 2 - 2, 'M', { fs: Math.min(9, 0.62 * m, 0.75 * b) }),
    ligne(c, -2, c, y),
    groupeRotor(
      c,
      y,
      path(chemin`M${c - s},${y - 4} L${c + s},${y + 4} M${c - s},${y + 4} L${c + s},${y - 4}`, { sw: 2 }),
    ),
  ].join('')
}

function enveloppe(couverture: unknown, w: number, h: number): string {
  const l = fondBombe(w, h)
  // 0 and missing both become 80 before the limits apply, so 0 does not end up as 10.
  const p = borner(nombreOuDefaut(couverture, 0) || 80, 10, 100)
  // The jacket never rises above the line where the top head begins.
  const haut = Math.max(h * (1 - p / 100), l)
  // The curve's control point is at h + l + 8, which puts its lowest point at h + 4: the same gap
  // of 4 as along the sides.
  return path(chemin`M-4,${haut} L-4,${h - l} Q${w / 2},${h + l + 8} ${w + 4},${h - l} L${w + 4},${haut}`, {
    sw: 1.3,
    dash: '4 2',
    cls: 'pid-enveloppe',
  })
}

function serpentin(w: number, h: number): string {
  const haut = 0.45 * h
  // Five passes there and back, ending 3 above the bottom head: 80 × 100 gives a pitch of 8, from
  // 45 to 85.
  const pas = (h - fondBombe(w, h) - 3 - haut) / 5
  let d = chemin`M${0.12 * w},${haut}`
  for (let j = 0; j < 5; j++) d += chemin` L${0.88 * w},${haut + pas * (j + 0.5)} L${0.12 * w},${haut + pas * (j + 1)}`
  return path(d, { sw: 1.2, stroke: '#B45309', cls: 'pid-serpentin' })
}

function resistance(w: number, h: number): string {
  const rouge = '#DC2626'
  const x = 0.3 * w
  const y = h - fondBombe(w, h) - 4
  // Six teeth of two steps each make twelve steps, so the zigzag covers 0.4 w, from 0.3 w to 0.7
  // w.
  const pas = (0.4 * w) / 12
  return [
    path(chemin`M${x},${y}` + chemin` l${pas},-4 l${pas},4`.repeat(6), { sw: 1.3, stroke: rouge }),
    ligne(x, y, x, -2, { sw: 1, stroke: rouge }),
    texte(x + 7, 4, 'E', { fs: 8, fill: rouge }),
  ].join('')
}

/** Safety valve; it shrinks on a vessel under 1 m. */
function soupape(forme: string, w: number, h: number): string {
  const k = Math.min(1, w / 40, h / 40)
  const x = 0.8 * w
  // The top is flat or open at 0 elsewhere, but at 0.8 w the round outline has dropped by exactly
  // 0.1 h, and the valve has to stand on it.
  const y = forme === 'sphere' ? 0.1 * h : 0
  const siege = y - 7 * k
  const chapeau = y - 15 * k
  const sortie = y - 11 * k
  // The return stroke of the spring. Its sideways steps, 3 − 6 + 6 − 6 + 3, add up to 0, so it
  // ends straight above the cap.
  const spire = chemin`${-6 * k},${-2 * k}`
  return groupe(
    'pid-psv',
    [
      ligne(x, y, x, siege),
      path(chemin`M${x - 5 * k},${siege} L${x + 5 * k},${siege} L${x},${chapeau} Z`, { fill: FOND }),
      path(chemin`M${x},${chapeau} l${3 * k},${-2 * k} l${spire} l${6 * k},${-2 * k} l${spire} l${3 * k},${-2 * k}`, {
        sw: 1,
      }),
      ligne(x + 4 * k, sortie, x + 11 * k, sortie),
    ].join(''),
  )
}

/**
 * True only when both heights are known and the inlet is more than 0.01 m below the rim. The
 * defaults, Infinity and NaN, make the comparison false when either is missing.
 */
const entreeLaterale = ({ h_entree_m, hauteur_m }: PropsDessinCuve): boolean =>
  nombreOuDefaut(h_entree_m, Infinity) < nombreOuDefaut(hauteur_m, Number.NaN) - 0.01

const remplissage = (w: number, h: number): string =>
  path(chemin`M${w / 2},0 L${w / 2},${Math.min(0.3 * h, 40)}`, { cls: 'pid-piquage' })

/** Gooseneck vent. */
function eventToit(forme: string, w: number, h: number): string {
  // Depth of the roof at 0.22 w, where the vent stands. On the cone that is 1 − 0.44 of the roof
  // height, hence about 0.55; a drum is still flat there.
  const pieds: Record<string, number> = {
    sphere: 0.08 * h,
    horizontale: 0,
    toit_conique: 0.55 * Math.min(0.12 * h, 0.18 * w),
  }
  // `hasOwn` keeps an id that matches an inherited property name from being found, and lets the
  // drum's 0 count as a value.
  const pied = Object.hasOwn(pieds, forme) ? (pieds[forme] as number) : 0.3 * fondBombe(w, h)
  return path(chemin`M${0.22 * w},${pied} l0,-8 a3,3 0 0 1 6,0 l0,3`, { sw: 1.3 })
}
