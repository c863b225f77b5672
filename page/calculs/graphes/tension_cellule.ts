/*
 * Draws the cell voltage against current density as stacked coloured bands, one for each entry of
 * `BANDES`, and returns SVG text. The voltage terms are recomputed over a sweep of current
 * densities and summed from the bottom up, which gives the edges of the bands. The operating point
 * and the figures of the legend come straight from the result passed in, not from the sweep. The
 * order of `BANDES` therefore sets both the stacking and the legend.
 */
import { tx } from '#commun/index.ts'
import { fmtGrapheCalcul, nombreTexte, suiteLongueur, traduireFormat } from '../noyau/index.ts'
import { type ParametresEw, termes_tension } from '../sxew/electrolyse.ts'
import { mot, note } from './marge.ts'
import {
  cadreSvg,
  couleursGraphes,
  pasAxe,
  pointSvg,
  repereGraphe,
  svgCercle,
  svgLigne,
  svgPolygone,
  svgRect,
  svgTexte,
} from './svg.ts'

const { rouge, ambre, ciel, axe, encre, trait, texte } = couleursGraphes

type Termes = ReturnType<typeof termes_tension>

/** From the bottom up. */
const BANDES = [
  { couleur: texte, fr: 'tension réversible', en: 'reversible voltage', volts: (t: Termes) => t.E_rev },
  { couleur: ambre, fr: 'anode (oxygène)', en: 'anode (oxygen)', volts: (t: Termes) => t.eta_a },
  { couleur: '#7C3AED', fr: 'cathode', en: 'cathode', volts: (t: Termes) => t.eta_c + t.eta_conc },
  { couleur: ciel, fr: 'électrolyte', en: 'electrolyte', volts: (t: Termes) => t.ohm },
  { couleur: axe, fr: 'contacts et barres', en: 'contacts and bars', volts: (t: Termes) => t.contacts },
]

/**
 * The voltage terms at the operating point, along with the inputs and results that the markers,
 * the legend and the sweep read.
 */
interface Cellule extends Termes {
  j: number
  j_lim: number
  U: number
  E_tn: number
  SEC: number
  ratio: number
  par: ParametresEw
}

const enVolts = (x: number): string => traduireFormat('%s V', nombreTexte(x, 2))

/** Cell voltage over the current density, its terms one above the other. */
export function grapheTensionCellule(r: Cellule): string {
  // Shows up to twice the operating density and at least 100 A/m², but stops at 90 % of the
  // limiting density. With j = 300 and j_lim = 600, the cap wins: 540.
  const jMax = Math.min(0.9 * r.j_lim, Math.max(2 * r.j, 100))
  // Starts one step above zero, so the terms are not evaluated at j = 0. For jMax = 540 the sweep
  // runs from 9 to 540.
  const js = suiteLongueur(jMax / 60, jMax, 60)
  /** Running sums of the terms at each current density: the edges of the bands. */
  const sommes = js.map((j) => {
    const termes = termes_tension(j, r.j_lim, r.par)
    let somme = 0
    // The assignment returns the new total, so each row holds 0 and then one running sum per band.
    // Entry k is the lower edge of band k and entry k + 1 its upper edge.
    return [0, ...BANDES.map(({ volts }) => (somme += volts(termes)))]
  })
  // Rounded up to the 0.5 V grid step, so the plot ends on a grid line: 2.13 gives 2.5.
  const yMax = Math.ceil(Math.max(...sommes.flat()) / 0.5) * 0.5
  // A single non-finite sum gives an empty string, before any scale is built on it.
  if (![jMax, ...sommes.flat()].every(Number.isFinite)) return ''

  const pas = pasAxe(jMax, jMax > 400 ? 100 : 50)
  const { X, Y, cadre, g, d, h, b } = repereGraphe(
    0,
    Math.ceil(jMax / pas) * pas,
    0,
    yMax,
    tx('densité de courant j (A/m²)', 'current density j (A/m²)'),
    tx('tension de cellule (V)', 'cell voltage (V)'),
    pas,
    0.5,
    { g: 60, d: 560, b: 400, fmt_x: nombreTexte },
  )
  // One edge of a band as path points, from left to right; rank 0 is the baseline.
  const bord = (rang: number) => js.map((j, i) => pointSvg(X(j), Y(sommes[i]?.[rang] ?? 0)))

  // Each polygon follows its upper edge to the right and its lower edge back to the left. Without
  // the reversal the outline would cross itself.
  const contenu = [
    cadre,
    ...BANDES.map(({ couleur }, rang) =>
      svgPolygone([...bord(rang + 1), ...bord(rang).reverse()].join(' '), couleur, couleur, 0.5, 0.55),
    ),
    svgLigne(g, Y(r.E_tn), d, Y(r.E_tn), rouge, 1, '5 3'),
    svgTexte(
      d - 6,
      Y(r.E_tn) + 13,
      traduireFormat(tx('tension thermoneutre %s V', 'thermoneutral voltage %s V'), nombreTexte(r.E_tn, 2)),
      9,
      rouge,
      'end',
    ),
    svgLigne(X(r.j), h, X(r.j), b, encre, 1.4),
    svgCercle(X(r.j), Y(r.U), 4.5, encre, '#FFFFFF', 1.5),
    svgTexte(X(r.j) + 7, Y(r.U) - 7, enVolts(r.U), 10.5, encre, 'start', true),
    ...BANDES.flatMap(({ couleur, fr, en, volts }, rang) => {
      // The first band gets the lowest row, so the legend reads in the same order as the stack:
      // with five bands, rows go from 158 up to 70.
      const y = 70 + (BANDES.length - 1 - rang) * 22
      return [
        svgRect(578, y - 9, 12, 12, 2, couleur, 'none', 0, 0.8),
        svgTexte(596, y + 1, mot(fr, en), 9.5, trait, 'start'),
        svgTexte(766, y + 1, enVolts(volts(r)), 9.5, encre, 'end', true),
      ]
    }),
    svgLigne(578, 190, 766, 190, '#CBD5E1'),
    svgTexte(578, 208, tx('Tension de cellule', 'Cell voltage'), 10, encre, 'start', true),
    svgTexte(766, 208, enVolts(r.U), 10.5, encre, 'end', true),
    note(232, traduireFormat('%s kWh/t', fmtGrapheCalcul(r.SEC, 4)), false, 578),
    note(248, traduireFormat(tx('j / j limite : %s %%', 'j / limiting j: %s%%'), nombreTexte(r.ratio, 0)), false, 578),
  ]
  return cadreSvg(
    contenu.join(''),
    440,
    tx(
      'Tension de cellule : décomposition et courbe de polarisation',
      'Cell voltage: breakdown and polarisation curve',
    ),
  )
}
