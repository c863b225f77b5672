/*
 * Draws a stepped temperature profile and the running F0 as two curves over one time axis, and
 * returns the chart as SVG text. Plateau durations are summed into times, which place both the
 * steps and the F0 points. Temperature uses the scale of `repereGraphe`, while F0 gets its own
 * scale, worked out here for the right-hand edge. The pieces are joined in drawing order and
 * wrapped by `cadreSvg`.
 */
import { tx } from '#commun/index.ts'
import { nombreTexte, sommesCumulees, traduireFormat } from '../noyau/index.ts'
import { cadreSvg, cheminPoints, couleursGraphes, pasAxe, repereGraphe, svgChemin, svgLigne, svgTexte } from './svg.ts'

interface Bareme {
  /** Plateaus: min and °C. */
  temps: readonly number[]
  temperatures: readonly number[]
  /** What each plateau adds to F0, min. */
  contributions: readonly number[]
  F0: number
  Tref: number
}

/** Temperature of the schedule over time, with the sterilising value that it has reached. */
export function grapheSterilisation({ temps, temperatures, contributions, F0, Tref }: Bareme): string {
  // One entry longer than `temps`: durations 5, 30, 10 give 0, 5, 35, 45, so plateau k runs from
  // t[k] to t[k + 1].
  const t = [0, ...sommesCumulees(temps)]
  const duree = Math.max(...t)
  const degres = [...temperatures, Tref]
  // `Tref` counts among the temperatures, so its dashed line stays inside the plot. A lowest value
  // of 115 gives 100.
  const yMin = Math.floor(Math.min(...degres) / 10) * 10 - 10
  const yMax = Math.ceil(Math.max(...degres) / 10) * 10
  // One NaN or infinite value yields an empty string instead of a broken chart.
  if (![duree, F0, yMin, yMax].every(Number.isFinite)) return ''

  const pas = pasAxe(duree, duree <= 20 ? 2 : duree <= 60 ? 10 : 20)
  // At least one step, since a zero duration would make the X scale divide by zero.
  const fin = Math.max(1, Math.ceil(duree / pas)) * pas
  const { X, Y, chemin, cadre, d, h, b } = repereGraphe(
    0,
    fin,
    yMin,
    yMax,
    tx('temps (min)', 'time (min)'),
    tx('température (°C)', 'temperature (°C)'),
    pas,
    10,
    { d: 640, fmt_x: nombreTexte, fmt_y: nombreTexte },
  )

  // Two points per plateau; the next one starts at the same time, which draws the vertical riser.
  const marches = temperatures.flatMap((T, k) => [[t[k] ?? 0, T] as const, [t[k + 1] ?? 0, T] as const])
  const f = [0, ...sommesCumulees(contributions)]
  // The tiny floor avoids dividing by zero when nothing was contributed; the factor 1.1 leaves
  // headroom above the curve.
  const sommet = Math.max(...f, 1e-9) * 1.1
  const ysF = f.map((minutes) => b - (minutes / sommet) * (b - h))

  const { rouge, sarcelle, axe, trait } = couleursGraphes
  const reference = '#B45309'
  const contenu = [
    cadre,
    svgLigne(X(0), Y(Tref), d, Y(Tref), reference, 1, '5 3'),
    svgTexte(d - 4, Y(Tref) - 5, traduireFormat('Tref %s °C', nombreTexte(Tref, 1)), 9, reference, 'end'),
    svgChemin(chemin(marches), rouge, 2.2),
    svgChemin(cheminPoints(t.map(X), ysF), sarcelle, 2, '6 3'),
    svgLigne(d, h, d, b, axe, 1.2),
    svgTexte(
      d + 6,
      (ysF.at(-1) ?? b) + 3,
      traduireFormat('F0 = %s min', nombreTexte(F0, 1)),
      10,
      sarcelle,
      'start',
      true,
    ),
    svgLigne(500, 18, 524, 18, rouge, 2.2),
    svgTexte(530, 21, tx('température', 'temperature'), 9.5, trait, 'start'),
    svgLigne(620, 18, 644, 18, sarcelle, 2),
    svgTexte(650, 21, tx('F0 cumulé', 'cumulative F0'), 9.5, trait, 'start'),
  ]
  return cadreSvg(
    contenu.join(''),
    400,
    tx(
      'Profil thermique du barème et valeur stérilisatrice cumulée',
      'Temperature profile and cumulative sterilising value',
    ),
  )
}
