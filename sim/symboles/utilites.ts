/** Heat, cold and feed-water units in their box, and the organs of steam and service networks. */
import { cheminBallon } from './cuve.ts'
import { cercle, chemin, FIN, FOND, f, groupeRotor, ligne, path, rect, texte, translater } from './svg.ts'

const EAU = '#0EA5E9'
const FROID = '#0284C7'
const ROUGE = '#DC2626'

/**
 * Draws a unit in a box of w by h whose top left corner is the origin. The type is passed on
 * because several units share one function.
 */
type DessinUnite = (w: number, h: number, type: string) => string

/**
 * The table can stand above the functions it names because function declarations are hoisted; a
 * `const` arrow function in their place would fail at load.
 */
const UNITES = new Map<string, DessinUnite>([
  ['chaudiere_vapeur', chaudiereVapeur],
  ['chaudiere_surchauffee', chaudiereVapeur],
  ['chaudiere_biomasse', chaudiereVapeur],
  ['chaudiere_huile', chaudiereHuile],
  ['chaudiere_eau', chaudiereEau],
  ['chaudiere_electrique', chaudiereEau],
  ['pompe_chaleur', pompeChaleur],
  ['tour_refroidissement', tourRefroidissement],
  ['aerorefrigerant', aerorefrigerant],
  ['bache_condensats', ballon],
  ['degazeur', ballon],
  ['adoucisseur', colonnesResine],
  ['demineraliseur', colonnesResine],
])

export interface DessinUtilite {
  corps: string
  /**
   * Path data of the vessel's outline, not markup, in the same coordinates as `corps`; null for a
   * unit that is no vessel.
   */
  interieur: string | null
  contenant?: true
}

/** An unknown type is drawn as a refrigeration group. */
export function dessinUtilite(noeud: { props?: { type_util?: string } }, w: number, h: number): DessinUtilite {
  // Only a null or undefined type becomes a hot-water boiler; another value missing from the table
  // goes on to `groupeFroid`.
  const type = noeud.props?.type_util ?? 'chaudiere_eau'
  const corps = (UNITES.get(type) ?? groupeFroid)(w, h, type)
  // The drawing function decides, not the name: a type mapped to `ballon` in the table is a
  // container with an interior without further change here.
  return UNITES.get(type) === ballon
    ? { corps, interieur: cheminBallonUnite(w, h, type), contenant: true }
    : { corps, interieur: null }
}

/**
 * The flame stands on (x, y) and its tip is at y - s. The first curve rises on the left, the
 * second returns on the right; each bulges by 0.25 * s, half the offset of its control point.
 */
const flamme = (x: number, y: number, s: number): string =>
  path(chemin`M${x},${y} q${-0.5 * s},${-0.6 * s} 0,${-s} q${0.5 * s},${0.4 * s} 0,${s} z`, {
    stroke: '#EA580C',
    fill: '#FED7AA',
    sw: 1.1,
  })

/**
 * Three strokes through the centre. 0.5 and 0.87 are the cosine and sine of 60 degrees, so the six
 * arms have the same length s and equal angles between them.
 */
function flocon(x: number, y: number, s: number): string {
  const dx = 0.5 * s
  const dy = 0.87 * s
  const d = chemin`M${x - s},${y} L${x + s},${y} M${x - dx},${y - dy} L${x + dx},${y + dy} M${x - dx},${y + dy} L${x + dx},${y - dy}`
  return path(d, { stroke: FROID, sw: 1.3 })
}

/**
 * Only the cross goes into the rotor group, so the ring stays still while the blades turn. The
 * blades end at 0.8 * s, inside the ring.
 */
function helice(x: number, y: number, s: number): string {
  const r = 0.8 * s
  const croix = chemin`M${x - r},${y} L${x + r},${y} M${x},${y - r} L${x},${y + r}`
  return cercle(x, y, s, { sw: 1.1 }) + groupeRotor(x, y, path(croix, { sw: 1.1 }))
}

/** Compressor: two lines that close in on the delivery side. */
function compresseur(x: number, y: number, s: number): string {
  // The gap narrows from 1.1 * s on the left to 0.5 * s on the right. At 0.8 * s from the centre
  // the circle is 0.6 * s high on either side, so the ends at 0.55 * s stay inside.
  const haut = chemin`M${x - 0.8 * s},${y - 0.55 * s} L${x + 0.8 * s},${y - 0.25 * s}`
  const bas = chemin`M${x - 0.8 * s},${y + 0.55 * s} L${x + 0.8 * s},${y + 0.25 * s}`
  return cercle(x, y, s, { sw: 1.4 }) + path(`${haut} ${bas}`, { sw: 1.1 })
}

/**
 * The shell starts at (g, m) and is d high, which leaves a strip of width g on the left for the
 * burner, or for the wider sloping hearth of the biomass boiler.
 */
function chaudiereVapeur(w: number, h: number, type: string): string {
  const biomasse = type === 'chaudiere_biomasse'
  const m = 0.28 * h
  const d = 0.62 * h
  const g = (biomasse ? 0.22 : 0.12) * w
  // Drawn inside the translated group, so y counts from the top of the shell and not from the top
  // of the box.
  const tube = (y: number): string => ligne(0.12 * (w - g), y, 0.85 * (w - g), y, { stroke: FIN, sw: 0.8, dash: '5 3' })
  const foyer = biomasse
    ? path(chemin`M0,${m} L${g},${m + 0.2 * d} L${g},${m + d} L${0.3 * g},${m + d}`, { fill: '#FEF3C7', sw: 1.4 }) +
      flamme(0.6 * g, m + 0.9 * d, 0.35 * d)
    : rect(0, m + 0.3 * d, g + 2, 0.4 * d, { rx: 2 }) + flamme(g + 0.2 * d, m + 0.72 * d, 0.3 * d)
  // Later elements cover earlier ones. The chimney runs 2 past y = m and the dome 1 past it, so
  // both overlap the shell instead of ending at its edge.
  return [
    translater(g, m, path(cheminBallon(w - g, d), { fill: FOND, sw: 1.8 }) + tube(0.35 * d) + tube(0.6 * d)),
    foyer,
    rect(0.78 * w, 0, 0.08 * w, m + 2, { fill: '#E2E8F0', sw: 1.2 }),
    rect(0.42 * w, m - 0.1 * h, 0.14 * w, 0.1 * h + 1, { rx: 3, sw: 1.2 }),
  ].join('')
}

function chaudiereHuile(w: number, h: number): string {
  const brun = '#92400E'
  // The loops are 0.12 * h apart, so a radius of at most 0.06 * h lets them touch but not overlap;
  // 0.24 * w keeps them inside a narrow box.
  const r = Math.min(0.24 * w, 0.06 * h)
  return [
    rect(0, 0, w, h, { rx: 4, sw: 1.8 }),
    ...[0, 1, 2, 3, 4].map((i) => cercle(0.42 * w, h * (0.15 + 0.12 * i), r, { fill: 'none', stroke: brun, sw: 1 })),
    flamme(0.42 * w, 0.95 * h, 0.18 * h),
    texte(w - 3, 0.84 * h, 'HT', { fs: Math.min(8, 0.22 * w), fill: brun, anchor: 'end' }),
  ].join('')
}

function chaudiereEau(w: number, h: number, type: string): string {
  const eclair = chemin`M${0.55 * w},${0.35 * h} L${0.38 * w},${0.62 * h} L${0.52 * w},${0.62 * h} L${0.42 * w},${0.88 * h}`
  return [
    rect(0, 0, w, h, { rx: 5, sw: 1.8 }),
    ligne(0, 0.2 * h, w, 0.2 * h, { stroke: FIN, sw: 0.8 }),
    type === 'chaudiere_electrique' ? path(eclair, { stroke: ROUGE, sw: 2 }) : flamme(w / 2, 0.9 * h, 0.35 * h),
  ].join('')
}

function pompeChaleur(w: number, h: number): string {
  // `t` mirrors the control point of `q`: a hump of 10 is followed by a hollow of 10. These
  // lengths are fixed and do not follow w.
  const onde = (y: number): string => chemin`M${0.58 * w},${y} q5,-5 10,0 t10,0`
  return [
    rect(0, 0.1 * h, w, 0.9 * h, { rx: 4, sw: 1.8 }),
    compresseur(0.3 * w, 0.6 * h, 0.18 * Math.min(w, h)),
    path(`${onde(0.45 * h)} ${onde(0.7 * h)}`, { stroke: '#EA580C', sw: 1.2 }),
    texte(0.3 * w, 0.3 * h, 'PAC', { fs: Math.min(8, 0.24 * h), fill: FIN }),
  ].join('')
}

function tourRefroidissement(w: number, h: number): string {
  const y = 0.5 * h
  // The control points at half height pull both sides inwards to form the waist. With w = 100 the
  // left side starts at x = 15, passes 29 halfway and ends at 25.
  const coque = chemin`M${0.15 * w},${h} Q${0.38 * w},${y} ${0.25 * w},${0.12 * h} L${0.75 * w},${0.12 * h} Q${0.62 * w},${y} ${0.85 * w},${h} Z`
  // The fan is centred at 0.06 * h with at most that radius, so it fits between the top of the box
  // and the rim at 0.12 * h.
  return [
    path(coque, { fill: FOND, sw: 1.8 }),
    helice(w / 2, 0.06 * h, Math.min(0.2 * w, 0.06 * h)),
    ligne(0.2 * w, 0.88 * h, 0.8 * w, 0.88 * h, { stroke: EAU, sw: 1, dash: '4 3' }),
    ...[0, 1, 2, 3].map((i) => {
      const x = w * (0.35 + 0.1 * i)
      return ligne(x, 0.4 * h, x, 0.52 * h, { stroke: EAU, sw: 1, dash: '2 3' })
    }),
  ].join('')
}

/**
 * Fan centres are 0.3 * w apart, so a radius of at most 0.11 * w leaves a gap between neighbours;
 * 0.18 * h keeps them below the top of the box.
 */
function aerorefrigerant(w: number, h: number): string {
  return [
    rect(0, 0.35 * h, w, 0.45 * h, { rx: 3, sw: 1.8 }),
    ligne(0.08 * w, h, 0.08 * w, 0.8 * h),
    ligne(0.92 * w, h, 0.92 * w, 0.8 * h),
    ...[0, 1, 2].map((i) => helice(w * (0.2 + 0.3 * i), 0.2 * h, Math.min(0.11 * w, 0.18 * h))),
  ].join('')
}

/**
 * Room above the tank, larger for the deaerator because its dome stands there. Outline and
 * fittings both take it from here and must agree.
 */
const hautBallon = (h: number, type: string): number => (type === 'degazeur' ? 0.4 : 0.1) * h

/**
 * What remains of the height after the room above and 0.08 * h for the legs: with h = 100, 52 for
 * a deaerator and 82 for a condensate tank.
 */
function cheminBallonUnite(w: number, h: number, type: string): string {
  const b = hautBallon(h, type)
  return cheminBallon(w, h - b - 0.08 * h, b)
}

/** Condensate tank; the deaerator carries its tray dome on top. */
function ballon(w: number, h: number, type: string): string {
  const b = hautBallon(h, type)
  // Trays divide the dome into quarters: b = 40 puts them at y = 10, 20 and 30. The middle one is
  // longer than the other two.
  const plateau = (j: number): string => {
    const y = (b * j) / 4
    return ligne(0.37 * w, y, (j % 2 ? 0.55 : 0.63) * w, y, { stroke: FIN, sw: 0.8 })
  }
  return [
    path(cheminBallonUnite(w, h, type), { sw: 1.8 }),
    ligne(0.2 * w, h, 0.2 * w, 0.92 * h),
    ligne(0.8 * w, h, 0.8 * w, 0.92 * h),
    path(chemin`M${0.85 * w},${b} l0,-8 a3,3 0 0 1 6,0 l0,3`, { sw: 1.2 }),
    type === 'degazeur' ? rect(0.35 * w, 0, 0.3 * w, b + 2, { rx: 6 }) + plateau(1) + plateau(2) + plateau(3) : '',
  ].join('')
}

function colonnesResine(w: number, h: number, type: string): string {
  const c = 0.3 * w
  const colonne = (i: number): string => {
    // The columns span 0.08 to 0.38 and 0.44 to 0.74 of the width. The brine tank starts at 0.8,
    // so widening them would run into it.
    const x = w * (0.08 + 0.36 * i)
    // Three resin beads in a zigzag: the middle one lies 0.12 * h lower than its neighbours.
    const bille = (j: number): string =>
      cercle(x + c * (0.3 + 0.2 * j), h * (0.55 + 0.12 * (j % 2)), 1.4, { stroke: FIN, sw: 0.7 })
    return [
      rect(x, 0.08 * h, c, 0.9 * h, { rx: c / 2 }),
      ligne(x + 3, 0.35 * h, x + c - 3, 0.35 * h, { stroke: FIN, sw: 0.8, dash: '3 2' }),
      type === 'demineraliseur'
        ? texte(x + c / 2, 0.6 * h, i ? 'A' : 'C', { fs: 9, fill: FIN })
        : bille(0) + bille(1) + bille(2),
    ].join('')
  }
  return colonne(0) + colonne(1) + (type === 'adoucisseur' ? bacSaumure(w, h) : '')
}

function bacSaumure(w: number, h: number): string {
  // (x, y) is the centre of the tank, and the label turns about this same point, so it stays in
  // the middle.
  const x = 0.89 * w
  const y = 0.715 * h
  // `texte` takes no transform, so the attribute is inserted into its opening tag below. The label
  // reads upwards, hence a font size bounded by the tank's width as well as by the height.
  const sel = texte(x, y, 'NaCl', { fs: Math.min(6, 0.13 * w, 0.12 * h), fill: FIN })
  return (
    rect(0.8 * w, 0.45 * h, 0.18 * w, 0.53 * h, { rx: 2, fill: '#F1F5F9', sw: 1.2 }) +
    sel.replace('<text', `<text transform="rotate(-90 ${f(x)} ${f(y)})"`)
  )
}

/**
 * A type without an entry, unknown ones included, is drawn without a label.
 */
const REFRIGERANTS = new Map([
  ['groupe_eau_glacee', 'EG'],
  ['groupe_glycol', 'EGL'],
  ['groupe_ammoniac', 'NH3'],
  ['groupe_co2', 'CO2'],
  ['groupe_cascade', '−80'],
])

function groupeFroid(w: number, h: number, type: string): string {
  const cote = Math.min(w, h)
  // Centred at 0.12 * h, a fan of this radius reaches from the top of the box to 0.24 * h at most,
  // just above the casing.
  const r = Math.min(0.12 * w, 0.12 * h)
  const refrigerant = REFRIGERANTS.get(type)
  return [
    rect(0, 0.25 * h, w, 0.75 * h, { rx: 4, sw: 1.8 }),
    compresseur(0.22 * w, 0.6 * h, 0.16 * cote),
    flocon(0.78 * w, 0.6 * h, 0.14 * cote),
    helice(0.3 * w, 0.12 * h, r),
    helice(0.7 * w, 0.12 * h, r),
    refrigerant ? texte(0.5 * w, 0.87 * h, refrigerant, { fs: Math.min(7, 0.15 * w, 0.18 * h), fill: '#0369A1' }) : '',
  ].join('')
}

/** Organ of a service line, centred on the origin. */
export function organeService(type: string, taille: number, props?: { etat?: string }): string {
  const r = taille / 2
  // The outline crosses itself at the origin and so makes two triangles tip to tip. For a size of
  // 20 the corners are at 10 and 5.5 from the axes.
  const corps = path(chemin`M${-r},${-0.55 * r} L${r},${0.55 * r} L${r},${-0.55 * r} L${-r},${0.55 * r} Z`, {
    fill: FOND,
    sw: 1.4,
  })
  switch (type) {
    case 'detendeur':
      // The dashed pressure line leaves the dome and comes down at 1.4 * r on the right, so this
      // organ is wider than `taille`.
      return [
        corps,
        ligne(0, 0, 0, -0.95 * r, { sw: 1.2 }),
        path(chemin`M${-0.6 * r},${-0.95 * r} A${0.6 * r},${0.45 * r} 0 0 1 ${0.6 * r},${-0.95 * r} Z`, {
          fill: FOND,
          sw: 1.2,
        }),
        path(chemin`M${0.6 * r},${-1.1 * r} L${1.4 * r},${-1.1 * r} L${1.4 * r},0`, { sw: 0.9, dash: '2 2' }),
      ].join('')
    case 'purgeur':
      // A blocked trap is struck through and a leaking one gets a small plume, both in red;
      // another state, or none, adds nothing.
      return [
        rect(-0.62 * r, -0.62 * r, 1.24 * r, 1.24 * r, { sw: 1.4 }),
        texte(0, 0.5, 'T', { fs: 0.45 * taille }),
        props?.etat === 'bloque' ? ligne(-0.8 * r, -0.8 * r, 0.8 * r, 0.8 * r, { stroke: ROUGE, sw: 1.6 }) : '',
        props?.etat === 'fuit' ? path(chemin`M${0.7 * r},${-0.7 * r} q4,-4 2,-8`, { stroke: ROUGE, sw: 1.2 }) : '',
      ].join('')
    case 'vanne_service':
      return corps + ligne(0, 0, 0, -0.9 * r, { sw: 1.2 }) + ligne(-0.5 * r, -0.9 * r, 0.5 * r, -0.9 * r, { sw: 1.6 })
    case 'clapet_service': {
      const y = -0.9 * r
      const fleche = chemin`M${-0.3 * r},${y} L${0.4 * r},${y} M${0.15 * r},${-1.1 * r} L${0.4 * r},${y} L${0.15 * r},${-0.7 * r}`
      return corps + path(fleche, { sw: 1 })
    }
    // An unknown type is drawn as an instrument on a stem. The circle comes after the stem and
    // covers its upper end.
    default:
      return (
        ligne(0, 0, 0, -0.9 * r, { sw: 1 }) +
        cercle(0, -1.55 * r, 0.7 * r, { sw: 1.2 }) +
        texte(0, -1.55 * r, 'TPI', { fs: 0.26 * taille })
      )
  }
}
