/*
 * Works out how long a batch enzyme reaction takes to bring its substrate down to a chosen level,
 * with the starting rate and the conversion reached. The field values go through calc to
 * hydrolyse_mm, which either refuses them or returns numbers, and sorties picks one of these for
 * each displayed line. Concentrations in mol/L and Vmax in mol/L/s give a time in seconds, so no
 * unit is converted.
 */
import { tx } from '#commun/index.ts'
import { definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'

/** Time of an enzymatic batch from the substrate S0 down to S, s, by the integrated law of Michaelis and Menten. */
export function hydrolyse_mm(Vmax: Saisie, Km: Saisie, S0: Saisie, S: Saisie) {
  const e = controler({
    Vmax: [Vmax, 'Vmax', POSITIF],
    Km: [Km, 'Km', POSITIF],
    S0: [S0, 'S0', POSITIF],
    S: [S, 'S', POSITIF],
  })
  if (!e.ok) return e
  // Equality is refused too, as nothing would be converted. A larger S would make both the
  // logarithm and S0 − S negative, hence a negative time. A test with S equal to S0 expects this
  // French message word for word.
  if (e.S >= e.S0)
    return refuser(
      tx(
        'Le substrat final S doit être inférieur au substrat initial S0.',
        'The final substrate S must be below the initial substrate S0.',
      ),
    )
  // The time adds a part led by affinity, Km · ln(S0 / S), to a part at full rate, S0 − S, before
  // the division by Vmax. With the field values, 0.05 · ln 10 = 0.1151, plus 0.45, over 0.01 gives
  // 56.51 s. S must stay above zero, because the logarithm grows without bound as S nears it.
  return succes({
    v0: (e.Vmax * e.S0) / (e.Km + e.S0),
    t_batch: (e.Km * Math.log(e.S0 / e.S) + (e.S0 - e.S)) / e.Vmax,
    conversion: ((e.S0 - e.S) / e.S0) * 100,
  })
}

/**
 * The tests name this calculation by its id and run it on the field values below, so changing a
 * default also changes the results they expect and the example in the guide.
 */
export default definirCalcul({
  id: 'hydrolyse_mm',
  nom: tx('Hydrolyse enzymatique (Michaelis-Menten)', 'Enzymatic hydrolysis (Michaelis-Menten)'),
  icone: 'scissors',
  couleur: '#8B5CF6',
  champs: [
    essentiel('Vmax', 'Vmax (mol/L/s)', 0.01),
    essentiel('Km', 'Km (mol/L)', 0.05),
    essentiel('S0', 'S0 (mol/L)', 0.5),
    essentiel('S', tx('S final (mol/L)', 'Final S (mol/L)'), 0.05),
  ],
  calc: (v) => hydrolyse_mm(v.Vmax, v.Km, v.S0, v.S),
  sorties: [
    ['v0 (mol/L/s)', (r) => r.v0],
    [tx('Temps batch (s)', 'Batch time (s)'), (r) => r.t_batch],
    ['Conversion (%)', (r) => r.conversion],
  ],
  guide: {
    objet: tx(
      "Estimer la <b>durée d'une hydrolyse enzymatique</b> en cuve, d'après la vitesse de l'enzyme.",
      'Estimate the <b>time of an enzymatic hydrolysis</b> in a tank from the rate of the enzyme.',
    ),
    nomenclature: [
      [
        'Vmax',
        tx("Vitesse maximale, proportionnelle à la dose d'enzyme", 'Highest rate, in proportion to the dose of enzyme'),
        'mol/(L·s)',
      ],
      [
        'Km',
        tx('Concentration où la vitesse est la moitié de Vmax', 'Concentration at which the rate is half of Vmax'),
        'mol/L',
      ],
      ['S0', tx('Substrat au départ', 'Substrate at the start'), 'mol/L'],
      ['S', tx('Substrat à la fin', 'Substrate at the end'), 'mol/L'],
    ],
    formules: [
      'v0 = Vmax · S0 / (Km + S0)',
      't = [Km · ln(S0 / S) + S0 − S] / Vmax',
      'Conversion = 100 · (S0 − S) / S0',
    ],
    resultats: [
      tx(
        "Deux fois plus d'enzyme double Vmax et <b>divise la durée par deux</b>.",
        'Twice the enzyme doubles Vmax and <b>halves the time</b>.',
      ),
      tx(
        "La loi suppose une enzyme qui reste active jusqu'au bout : la chaleur et le produit formé la ralentissent, comptez une marge.",
        'The law assumes an enzyme that stays active to the end: heat and the product formed slow it down, so allow a margin.',
      ),
    ],
    exemple: tx(
      'De 0,5 à 0,05 mol/L avec Vmax = 0,01 et Km = 0,05 : 56,5 s pour une conversion de 90 %.',
      'From 0.5 to 0.05 mol/L with Vmax = 0.01 and Km = 0.05: 56.5 s for a conversion of 90%.',
    ),
  },
})
