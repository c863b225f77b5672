/*
 * Fits a straight line through two pilot readings, then uses its slope K and intercept B for
 * everything else: cake resistance, medium resistance and the time for a target volume. Three
 * refusals guard the way, and their order matters: inputs must be valid before they are divided,
 * volumes must differ before the slope is taken, and the slope must be positive before the results
 * are built. All nine inputs are required, unlike in calculations that leave a result null.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'

/**
 * Filtration at constant pressure: two points of a pilot test (volume in m³ after a time in s) give the resistance of
 * cake and medium, and the time for the volume Vc. A in m², dP in Pa, mu in Pa·s, c in kg of solids per m³.
 */
export function filtration_pression_constante(
  V1: Saisie,
  t1: Saisie,
  V2: Saisie,
  t2: Saisie,
  A: Saisie,
  dP: Saisie,
  mu: Saisie,
  c: Saisie,
  Vc: Saisie,
) {
  const e = controler({
    V1: [V1, 'V1', POSITIF],
    t1: [t1, 't1', POSITIF],
    V2: [V2, 'V2', POSITIF],
    t2: [t2, 't2', POSITIF],
    A: [A, tx('la surface A', 'the area A'), POSITIF],
    dP: [dP, tx('la pression dP', 'the pressure dP'), POSITIF],
    mu: [mu, tx('la viscosité mu', 'the viscosity mu'), POSITIF],
    c: [c, tx('la concentration c', 'the concentration c'), POSITIF],
    Vc: [Vc, tx('le volume cible', 'the target volume'), POSITIF],
  })
  if (!e.ok) return e
  // Equal volumes would make the divisor of the slope zero, so this test has to come before K is
  // computed.
  if (e.V1 === e.V2)
    return refuser(
      tx('V1 et V2 doivent etre differents (deux points distincts).', 'V1 and V2 must differ (two distinct points).'),
    )
  // the line t/V = K·V + B through both points
  const depart = e.t1 / e.V1
  // With 0.5 m³ in 300 s and 1 m³ in 900 s, t/V is 600 and then 900, so K = 300 / 0.5 = 600 s/m⁶.
  // Exchanging the two points changes the sign of both differences and leaves K the same.
  const K = (e.t2 / e.V2 - depart) / (e.V2 - e.V1)
  // Carries the line back to V = 0: 600 − 600 · 0.5 = 300 s/m³. A negative B is not refused here;
  // Rm takes its sign, and the guide tells the user how to read that.
  const B = depart - K * e.V1
  // What has to grow with V is t/V, not just t: 300 s for 0.5 m³ and 600 s for 1 m³ give 600
  // twice, so K is 0 and the test is refused. A slope of zero would mean a cake without
  // resistance.
  if (K <= 0)
    return refuser(
      tx(
        "Pente K negative : verifiez l'ordre des points (t doit croitre avec V).",
        'Negative slope K: check the order of the points (t must grow with V).',
      ),
    )
  // The line gives t/V, so it is multiplied by Vc once more to get a time: 2 · (600 · 2 + 300) =
  // 3,000 s.
  const t_cible = e.Vc * (K * e.Vc + B)
  // alpha and Rm undo the slope and intercept of the filtration law, K = mu·alpha·c / (2·A²·dP)
  // and B = mu·Rm / (A·dP). The points above give 7.2e10 m/kg and 1.8e11 1/m. A is squared in the
  // first and not in the second.
  return succes({
    K,
    B,
    alpha: (K * 2 * e.A ** 2 * e.dP) / (e.mu * e.c),
    Rm: (B * e.A * e.dP) / e.mu,
    t_cible,
    Q_moy_cible: e.Vc / t_cible,
  })
}

export default definirCalcul({
  id: 'filtration',
  nom: tx('Filtration (pression constante)', 'Filtration (constant pressure)'),
  icone: 'filter',
  couleur: '#3B82F6',
  champs: [
    essentiel('A', 'A (m²)', 2),
    essentiel('dP', 'dP (Pa)', 300000),
    essentiel('c', 'c (kg/m³)', 20),
    essentiel('Vc', tx('Volume cible (m³)', 'Target volume (m³)'), 2),
    avance('V1', 'V1 (m³)', 0.5),
    avance('t1', 't1 (s)', 300),
    avance('V2', 'V2 (m³)', 1),
    avance('t2', 't2 (s)', 900),
    avance('mu', 'mu (Pa.s)', 0.001, { prop: 'mu' }),
  ],
  // The same A and dP serve for the pilot readings and the target, so the predicted time holds for
  // the filter and pressure of the test.
  calc: (v) => filtration_pression_constante(v.V1, v.t1, v.V2, v.t2, v.A, v.dP, v.mu, v.c, v.Vc),
  sorties: [
    ['alpha (m/kg)', (r) => r.alpha],
    ['Rm (1/m)', (r) => r.Rm],
    [tx('Temps cible (s)', 'Target time (s)'), (r) => r.t_cible],
    [tx('Débit moyen (m³/h)', 'Mean flow rate (m³/h)'), (r) => r.Q_moy_cible * 3600],
  ],
  guide: {
    objet: tx(
      "Prévoir la durée d'une <b>filtration à pression constante</b> à partir de deux relevés d'un essai pilote sur le même filtre.",
      'Predict how long a <b>filtration at constant pressure</b> takes from two readings of a pilot test on the same filter.',
    ),
    nomenclature: [
      ['V1', tx('Volume de filtrat au premier relevé', 'Filtrate volume at the first reading'), 'm³'],
      ['t1', tx('Temps du premier relevé', 'Time of the first reading'), 's'],
      ['V2', tx('Volume de filtrat au second relevé', 'Filtrate volume at the second reading'), 'm³'],
      ['t2', tx('Temps du second relevé', 'Time of the second reading'), 's'],
      ['A', tx('Surface filtrante', 'Filter area'), 'm²'],
      ['dP', tx('Pression appliquée', 'Applied pressure'), 'Pa'],
      ['mu', tx('Viscosité du filtrat', 'Viscosity of the filtrate'), 'Pa·s'],
      ['c', tx('Solides déposés par m³ de filtrat', 'Solids deposited per m³ of filtrate'), 'kg/m³'],
      ['Vc', tx('Volume à filtrer', 'Volume to filter'), 'm³'],
      ['alpha', tx('Résistance spécifique du gâteau', 'Specific resistance of the cake'), 'm/kg'],
      ['Rm', tx('Résistance du support', 'Resistance of the medium'), '1/m'],
    ],
    formules: [
      't / V = K · V + B',
      'alpha = 2 · K · A² · dP / (mu · c)',
      'Rm = B · A · dP / mu',
      tx('t<sub>cible</sub> = Vc · (K · Vc + B)', 't<sub>target</sub> = Vc · (K · Vc + B)'),
    ],
    resultats: [
      tx(
        'Au-dessus de <b>10<sup>12</sup> m/kg</b>, le gâteau se filtre mal : essayez un adjuvant ou une centrifugation.',
        'Above <b>10<sup>12</sup> m/kg</b> the cake filters badly: try a filter aid or a centrifuge.',
      ),
      tx(
        "Un Rm négatif ne veut rien dire : les deux relevés sont trop proches ou mal notés. Refaites l'essai.",
        'A negative Rm means nothing: the two readings are too close or badly noted. Run the test again.',
      ),
    ],
    exemple: tx(
      '0,5 m³ en 300 s puis 1 m³ en 900 s sur 2 m² à 3 bar : alpha = 7,2 × 10¹⁰ m/kg, et 3 000 s pour filtrer 2 m³.',
      '0.5 m³ in 300 s, then 1 m³ in 900 s on 2 m² at 3 bar: alpha = 7.2 × 10¹⁰ m/kg, and 3,000 s to filter 2 m³.',
    ),
  },
})
