/*
 * Predicts the octane, vapour pressure and sulphur of two blended components, and the share of the
 * first that would hit a target octane exactly. `melange_carburants` checks the inputs, then runs
 * the three properties through one volume-weighted mean, with the vapour pressure converted to an
 * index before and back after. `partBase1` answers the reverse question from the octanes alone, so
 * its result does not depend on the flows entered. The default export ties this to the form, the
 * result rows and the guide.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, NON_NEGATIF, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'

/** Exponent of the vapour pressure blending index. */
const INDICE_TVR = 1.25
/**
 * Shared by both components and the target. The lower bound matters to `partBase1`, whose
 * tolerance is a fraction of O1 and needs it positive.
 */
const OCTANE = { positif: true, max: 130 }

/** Octane, vapour pressure (kPa) and sulphur (mg/kg) of two blended components; V1 and V2 in m³/h. */
export function melange_carburants(
  V1: Saisie,
  O1: Saisie,
  RVP1: Saisie,
  S1: Saisie,
  V2: Saisie,
  O2: Saisie,
  RVP2: Saisie,
  S2: Saisie,
  O_cible: Saisie = 95,
) {
  // Either flow may be zero on its own, which describes an unblended component; the case where
  // both are zero is caught after the sum.
  const e = controler({
    V1: [V1, tx('le débit de la base 1', 'the flow rate of component 1'), NON_NEGATIF],
    O1: [O1, tx("l'octane de la base 1", 'the octane of component 1'), OCTANE],
    RVP1: [RVP1, tx('la tension de vapeur de la base 1', 'the vapour pressure of component 1'), POSITIF],
    S1: [S1, tx('le soufre de la base 1', 'the sulphur of component 1'), NON_NEGATIF],
    V2: [V2, tx('le débit de la base 2', 'the flow rate of component 2'), NON_NEGATIF],
    O2: [O2, tx("l'octane de la base 2", 'the octane of component 2'), OCTANE],
    RVP2: [RVP2, tx('la tension de vapeur de la base 2', 'the vapour pressure of component 2'), POSITIF],
    S2: [S2, tx('le soufre de la base 2', 'the sulphur of component 2'), NON_NEGATIF],
    O_cible: [O_cible, tx("l'octane visé", 'the target octane'), OCTANE],
  })
  // The failed check is itself the answer, so its message reaches the caller unchanged.
  if (!e.ok) return e
  const V = e.V1 + e.V2
  // The total is the divisor of the mean below; two zero flows would give 0 / 0, hence NaN in
  // place of each property.
  if (V <= 0)
    return refuser(
      tx(
        "Renseignez le débit d'au moins une base de mélange.",
        'Enter the flow rate of at least one blending component.',
      ),
    )

  // Weights are the volume flows, and the closure reads them from `e`, so callers pass only the
  // two property values. With V2 = 0 it returns the value of component 1.
  const melanger = (base1: number, base2: number) => (e.V1 * base1 + e.V2 * base2) / V
  const O = melanger(e.O1, e.O2)
  // Vapour pressures are raised to the index, averaged, then brought back by the inverse power;
  // both steps must use the same exponent. For 60 m³/h at 55 kPa and 40 at 40 kPa the indices are
  // about 149.8 and 100.6, their mean 130.1, and the result 49.14 kPa, against 49 for a plain
  // mean. `ecart` is positive when the blend exceeds the target: 95.2 − 95 = 0.2.
  return succes({
    V,
    O,
    RVP: melanger(e.RVP1 ** INDICE_TVR, e.RVP2 ** INDICE_TVR) ** (1 / INDICE_TVR),
    S: melanger(e.S1, e.S2),
    ecart: O - e.O_cible,
    part1: partBase1(e.O1, e.O2, e.O_cible),
  })
}

/** Share of component 1 that gives the target octane, %; null when no blend of the two does. */
function partBase1(O1: number, O2: number, cible: number): number | null {
  // The tolerance is relative, about 1.4e-6 at 92 RON, so octanes that differ only by rounding
  // count as equal. The test is needed on its own: if both octanes equal the target, the share
  // below is 0 / 0, and NaN would slip through both range comparisons.
  const egaux = Math.abs(O1 - O2) <= 1.5e-8 * O1
  // This solves part · O1 + (100 − part) · O2 = 100 · cible. For 92, 100 and a target of 95 it
  // gives 100 · (−5) / (−8) = 62.5.
  const part = (100 * (cible - O2)) / (O1 - O2)
  // A target outside the two octanes lands outside 0 to 100: 105 with 92 and 100 gives −62.5,
  // hence null. The limits themselves are kept, since 0 and 100 mean one component used pure.
  return egaux || part < 0 || part > 100 ? null : part
}

/**
 * The field ids are the keys that `calc` reads from `v`, so renaming one means changing both. The
 * sulphur fields come last here although the function takes S1 and S2 among the data of each
 * component.
 */
export default definirCalcul({
  id: 'melange_carburants',
  nom: tx('Mélange de produits finis (blending)', 'Blending of finished products'),
  icone: 'fill-drip',
  couleur: '#16A34A',
  champs: [
    essentiel('V1', tx('V1 — débit de la base 1 (m³/h)', 'V1 — flow rate of component 1 (m³/h)'), 60),
    essentiel('O1', tx('O1 — octane de la base 1 (RON)', 'O1 — octane of component 1 (RON)'), 92),
    essentiel('RVP1', tx('TVR de la base 1 (kPa)', 'Reid vapour pressure of component 1 (kPa)'), 55),
    essentiel('V2', tx('V2 — débit de la base 2 (m³/h)', 'V2 — flow rate of component 2 (m³/h)'), 40),
    essentiel('O2', tx('O2 — octane de la base 2 (RON)', 'O2 — octane of component 2 (RON)'), 100),
    essentiel('RVP2', tx('TVR de la base 2 (kPa)', 'Reid vapour pressure of component 2 (kPa)'), 40),
    essentiel('O_cible', tx('Octane visé (RON)', 'Target octane (RON)'), 95),
    avance('S1', tx('Soufre de la base 1 (mg/kg)', 'Sulphur of component 1 (mg/kg)'), 8),
    avance('S2', tx('Soufre de la base 2 (mg/kg)', 'Sulphur of component 2 (mg/kg)'), 2),
  ],
  // This call restores the parameter order, component by component, whatever the order of the
  // fields above.
  calc: (v) => melange_carburants(v.V1, v.O1, v.RVP1, v.S1, v.V2, v.O2, v.RVP2, v.S2, v.O_cible),
  sorties: [
    [tx('Volume total (m³/h)', 'Total volume (m³/h)'), (r) => r.V],
    [tx('Octane du mélange (RON)', 'Octane of the blend (RON)'), (r) => r.O],
    [tx("Écart à l'octane visé (points)", 'Gap to the target octane (points)'), (r) => r.ecart],
    [tx('Tension de vapeur du mélange (kPa)', 'Vapour pressure of the blend (kPa)'), (r) => r.RVP],
    [tx('Soufre du mélange (mg/kg)', 'Sulphur of the blend (mg/kg)'), (r) => r.S],
    [
      tx('Part de la base 1 pour atteindre la cible (%)', 'Share of component 1 that reaches the target (%)'),
      (r) => r.part1,
    ],
  ],
  guide: {
    objet: tx(
      "Prévoir l'<b>octane</b>, la <b>tension de vapeur</b> et le <b>soufre</b> d'un mélange de deux bases, et la part de chacune qui atteint l'octane voulu.",
      'Foresee the <b>octane</b>, <b>vapour pressure</b> and <b>sulphur</b> of a blend of two components, and the share of each that reaches the octane wanted.',
    ),
    nomenclature: [
      ['V1, V2', tx('Débits des deux bases', 'Flow rates of the two components'), 'm³/h'],
      ['O1, O2', tx("Indices d'octane recherche", 'Research octane numbers'), 'RON'],
      ['RVP1, RVP2', tx('Tensions de vapeur Reid (TVR), à 37,8 °C', 'Reid vapour pressures, at 37.8 °C'), 'kPa'],
      ['S1, S2', tx('Teneurs en soufre', 'Sulphur contents'), 'mg/kg'],
      ['O_cible', tx('Octane de la spécification', 'Octane of the specification'), 'RON'],
    ],
    formules: [
      'O = (V1 · O1 + V2 · O2) / (V1 + V2)',
      tx(
        'RVP = ((V1 · RVP1<sup>1,25</sup> + V2 · RVP2<sup>1,25</sup>) / (V1 + V2))<sup>1/1,25</sup>',
        'RVP = ((V1 · RVP1<sup>1.25</sup> + V2 · RVP2<sup>1.25</sup>) / (V1 + V2))<sup>1/1.25</sup>',
      ),
      tx('Part de la base 1 = (O_cible − O2) / (O1 − O2)', 'Share of component 1 = (O_cible − O2) / (O1 − O2)'),
    ],
    resultats: [
      tx(
        "La tension de vapeur <b>ne se moyenne pas</b> : un peu de base légère la relève plus que sa part. D'où les indices de mélange, à l'exposant 1,25.",
        'Vapour pressure <b>does not average</b>: a little of a light component raises it by more than its share. Hence the blending indices, with the exponent 1.25.',
      ),
      tx(
        "La part de la base 1 n'existe que si l'octane visé se trouve <b>entre ceux des deux bases</b>.",
        'The share of component 1 exists only when the target octane lies <b>between those of the two components</b>.',
      ),
    ],
    exemple: tx(
      '60 m³/h à 92 RON et 40 m³/h à 100 RON donnent 95,2 RON, 49,14 kPa et 5,6 mg/kg de soufre. Pour 95 RON juste, la base 1 peut monter à 62,5 %.',
      '60 m³/h at 92 RON and 40 m³/h at 100 RON give 95.2 RON, 49.14 kPa and 5.6 mg/kg of sulphur. For exactly 95 RON, component 1 can go up to 62.5%.',
    ),
  },
})
