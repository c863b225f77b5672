/*
 * Rates how sharply a classifier cuts and estimates which share of one given size goes to the
 * coarse side. `courbe_tromp` checks the sizes and their order, takes the spread between d25 and
 * d75, and puts a logistic curve of that spread through d50. The bypass is added last, so the
 * corrected and the real partition both come out. The definition below feeds the form values in
 * and picks the outputs from the result.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, FRACTION, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'

/** Sharpness of a classifier from the sizes, µm, of which 25, 50 and 75 % go to the coarse side; Rf is the bypass. */
export function courbe_tromp(d50: Saisie, d25: Saisie, d75: Saisie, d: Saisie, Rf: Saisie = 0) {
  // All four sizes must be in the same unit, since only their differences and ratios are used;
  // `Ep` comes out in that unit.
  const e = controler({
    d50: [d50, tx('la coupure d50', 'the cut size d50'), POSITIF],
    d25: [d25, tx('le partage d25', 'the partition size d25'), POSITIF],
    d75: [d75, tx('le partage d75', 'the partition size d75'), POSITIF],
    d: [d, tx('la taille évaluée', 'the size evaluated'), POSITIF],
    Rf: [Rf, tx('le court-circuit', 'the bypass'), FRACTION],
  })
  // A failed check is returned as it is, before the sizes are compared.
  if (!e.ok) return e
  // The strict order makes `Ep` greater than zero. Equal d25 and d75 would otherwise divide by
  // zero in the exponent below.
  if (!(e.d25 < e.d50 && e.d50 < e.d75))
    return refuser(
      tx(
        "Les partages doivent se ranger dans l'ordre d25 < d50 < d75.",
        'The partition sizes must stand in the order d25 < d50 < d75.',
      ),
    )
  // Half the distance between the two quartile sizes: (125 − 90) / 2 = 17.5 µm. As the curve is
  // symmetric about d50, it may miss the measured quartiles slightly: with d50 = 106 it reaches 25
  // % at 88.5 and 75 % at 123.5.
  const Ep = (e.d75 - e.d25) / 2
  // through 25 % and 75 % at Ep on either side of d50
  const partage = 1 / (1 + Math.exp((-Math.log(3) * (e.d - e.d50)) / Ep))
  // The bypass takes its share unclassified and the curve applies to the rest, so `Y` never drops
  // below 100 · Rf, even for very fine sizes. At d = 150 the exponent is −ln 3 × 44 / 17.5 =
  // −2.76, which gives Yc = 94.1; with Rf = 0.15, Y = 15 + 0.85 × 94.1 = 95. I = 17.5 / 106 =
  // 0.165.
  return succes({ Ep, I: Ep / e.d50, Yc: 100 * partage, Y: 100 * (e.Rf + (1 - e.Rf) * partage) })
}

/**
 * The form starts with a bypass of 0.15, whereas the function called without `Rf` assumes none.
 * The guide's example is worked from these starting values, so they change together.
 */
export default definirCalcul({
  id: 'courbe_tromp',
  nom: tx('Courbe de Tromp (netteté de coupure)', 'Tromp curve (sharpness of the cut)'),
  icone: 'chart-line',
  couleur: '#D97706',
  champs: [
    essentiel('d50', tx('d50 — coupure corrigée (µm)', 'd50 — corrected cut size (µm)'), 106),
    essentiel('d25', tx('d25 — partage à 25 % (µm)', 'd25 — partition at 25% (µm)'), 90),
    essentiel('d75', tx('d75 — partage à 75 % (µm)', 'd75 — partition at 75% (µm)'), 125),
    essentiel('d', tx('d — taille évaluée (µm)', 'd — size evaluated (µm)'), 150),
    avance('Rf', tx('Rf — court-circuit (0-1)', 'Rf — bypass (0-1)'), 0.15),
  ],
  // The order is d50, d25, d75, not ascending. Swapping two of these sizes would trip the order
  // check, but only when the function runs.
  calc: (v) => courbe_tromp(v.d50, v.d25, v.d75, v.d, v.Rf),
  sorties: [
    [tx('Écart probable Ep (µm)', 'Probable error Ep (µm)'), (r) => r.Ep],
    [tx('Imperfection I', 'Imperfection I'), (r) => r.I],
    [tx('Partage corrigé en d (%)', 'Corrected partition at d (%)'), (r) => r.Yc],
    [tx('Partage réel en d (%)', 'Real partition at d (%)'), (r) => r.Y],
  ],
  guide: {
    objet: tx(
      "Mesurer la <b>netteté</b> d'un classificateur ou d'un séparateur : plus la courbe de partage est raide, moins les tailles se mélangent.",
      'Measure the <b>sharpness</b> of a classifier or separator: the steeper the partition curve, the less the sizes mix.',
    ),
    nomenclature: [
      ['d50', tx('Taille qui se partage en deux moitiés', 'Size that splits into two halves'), 'µm'],
      ['d25', tx('Taille dont 25 % vont du côté des gros', 'Size of which 25% go to the coarse side'), 'µm'],
      ['d75', tx('Taille dont 75 % vont du côté des gros', 'Size of which 75% go to the coarse side'), 'µm'],
      ['d', tx('Taille dont on cherche le partage', 'Size whose partition is wanted'), 'µm'],
      [
        'Rf',
        tx(
          "Part des fines entraînée par l'eau, sans classement",
          'Share of the fines carried by the water, unclassified',
        ),
        '-',
      ],
      ['Y', tx('Part de la taille d qui va du côté des gros', 'Share of the size d that goes to the coarse side'), '%'],
    ],
    formules: [
      'Ep = (d75 − d25) / 2, I = Ep / d50',
      'Y<sub>c</sub> = 1 / (1 + exp(−ln 3 · (d − d50) / Ep))',
      'Y = Rf + (1 − Rf) · Y<sub>c</sub>',
    ],
    resultats: [
      tx(
        '<b>I sous 0,2</b> : coupure nette. Un hydrocyclone donne 0,2 à 0,4 ; au-delà, cherchez une usure ou une surcharge.',
        '<b>I below 0.2</b>: a sharp cut. A hydrocyclone gives 0.2 to 0.4; beyond that, look for wear or overload.',
      ),
      tx(
        "Le court-circuit renvoie des fines au broyeur : il se réduit en diluant l'alimentation ou en resserrant l'apex.",
        'The bypass sends fines back to the mill: dilute the feed or tighten the apex to reduce it.',
      ),
    ],
    exemple: tx(
      'd25 = 90, d50 = 106 et d75 = 125 µm donnent Ep = 17,5 µm et I = 0,165. À 150 µm, 94,1 % vont du côté des gros, 95 % avec le court-circuit.',
      'd25 = 90, d50 = 106 and d75 = 125 µm give Ep = 17.5 µm and I = 0.165. At 150 µm, 94.1% go to the coarse side, 95% with the bypass.',
    ),
  },
})
