/*
 * Sizes the tank in a chain: the BOD5 load over the sludge loading rate gives the sludge mass,
 * that mass over its concentration gives the volume, and residence time and volume loading follow
 * from the volume. Oxygen and aeration power form a second branch that depends on the load and the
 * efficiency but not on the volume. The exported definition feeds the fields to the function
 * through `calc` and reads its result row by row in `sorties`.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, type Saisie, succes } from '../noyau/index.ts'

/**
 * Activated-sludge tank for a load of f_DBO5, kg a day, in Q, m³ a day.
 * Cm in kg of BOD5 per kg of sludge and day, MVS in g/L, ASB the aerator's kg of oxygen per kWh, `rendement` in %.
 */
export function bassin_aeration(
  f_DBO5: Saisie,
  Q: Saisie,
  Cm: Saisie = 0.12,
  MVS: Saisie = 4,
  O2_kg: Saisie = 1.5,
  ASB: Saisie = 1.8,
  rendement: Saisie = 95,
) {
  // Bounds are in the units shown to the user: an efficiency is 95, not 0.95, and is divided by
  // 100 only in the oxygen formula. The parameter defaults replace an argument left out
  // (undefined); a null is passed on to this check as it is.
  const e = controler({
    f_DBO5: [f_DBO5, tx('le flux de DBO5', 'the BOD5 load'), POSITIF],
    Q: [Q, tx("le débit d'effluent", 'the effluent flow rate'), POSITIF],
    Cm: [Cm, tx('la charge massique', 'the sludge loading rate'), { positif: true, max: 2 }],
    MVS: [MVS, tx('la concentration en boues', 'the sludge concentration'), { positif: true, max: 12 }],
    O2_kg: [O2_kg, tx('le besoin en oxygène', 'the oxygen demand'), POSITIF],
    ASB: [ASB, tx("l'apport spécifique de l'aérateur", 'the specific transfer of the aerator'), POSITIF],
    rendement: [rendement, tx("le rendement d'épuration", 'the removal efficiency'), { positif: true, max: 100 }],
  })
  // A refusal goes back to the caller unchanged. The divisions below rely on the positive bounds
  // declared for `Cm`, `MVS`, `Q` and `ASB`.
  if (!e.ok) return e
  const M_boues = e.f_DBO5 / e.Cm
  // One g/L is one kg/m³, so no conversion factor is needed: 350 / 0.12 = 2,916.7 kg of sludge,
  // and at 4 g/L that fills 729.17 m³.
  const V_bassin = M_boues / e.MVS
  // Only the BOD5 actually removed takes oxygen: 0.95 × 350 × 1.5 = 498.75 kg a day.
  const O2_jour = (e.rendement / 100) * e.f_DBO5 * e.O2_kg
  // `Q` is per day, so the factor 24 gives hours: 24 × 729.17 / 250 = 70 h. `Cv` comes to `Cm` ×
  // `MVS`, here 0.48. The power is a mean over the whole day: 498.75 / 1.8 / 24 = 11.5 kW.
  return succes({
    M_boues,
    V_bassin,
    t_sejour: (24 * V_bassin) / e.Q,
    Cv: e.f_DBO5 / V_bassin,
    O2_jour,
    P_aeration: O2_jour / e.ASB / 24,
  })
}

/**
 * The defaults of the last five parameters are repeated in these fields, and the guide's example
 * quotes the results they give, as do the expected values in the tests. Changing a default
 * therefore touches all of these places.
 */
export default definirCalcul({
  id: 'bassin_aeration',
  nom: tx("Bassin d'aération (boues activées)", 'Aeration tank (activated sludge)'),
  icone: 'bacteria',
  couleur: '#0891B2',
  champs: [
    essentiel('f_DBO5', tx('Flux de DBO5 à traiter (kg/j)', 'BOD5 load to treat (kg/d)'), 350),
    essentiel('Q', tx("Q — débit d'effluent (m³/j)", 'Q — effluent flow rate (m³/d)'), 250),
    essentiel('Cm', tx('Cm — charge massique (kg DBO5/kg MVS/j)', 'Cm — sludge loading rate (kg BOD5/kg VSS/d)'), 0.12),
    essentiel('MVS', tx('Concentration en boues du bassin (g/L)', 'Sludge concentration of the tank (g/L)'), 4),
    essentiel('rendement', tx("Rendement d'épuration visé (%)", 'Removal efficiency wanted (%)'), 95),
    avance('O2_kg', tx('Besoin en oxygène (kg O2 par kg de DBO5)', 'Oxygen demand (kg O2 per kg of BOD5)'), 1.5),
    avance(
      'ASB',
      tx("Apport spécifique de l'aérateur (kg O2/kWh)", 'Specific transfer of the aerator (kg O2/kWh)'),
      1.8,
    ),
  ],
  // Arguments go by position and in another order than the fields, with `rendement` last. All
  // parameters share one type, so the compiler would not notice two of them swapped.
  calc: (v) => bassin_aeration(v.f_DBO5, v.Q, v.Cm, v.MVS, v.O2_kg, v.ASB, v.rendement),
  sorties: [
    [tx('Boues en place (kg MVS)', 'Sludge in the tank (kg VSS)'), (r) => r.M_boues],
    [tx('Volume du bassin (m³)', 'Tank volume (m³)'), (r) => r.V_bassin],
    [tx('Temps de séjour (h)', 'Residence time (h)'), (r) => r.t_sejour],
    [tx('Charge volumique (kg DBO5/m³/j)', 'Volume loading (kg BOD5/m³/d)'), (r) => r.Cv],
    [tx('Besoin en oxygène (kg O2/j)', 'Oxygen demand (kg O2/d)'), (r) => r.O2_jour],
    [tx("Puissance d'aération (kW)", 'Aeration power (kW)'), (r) => r.P_aeration],
  ],
  guide: {
    objet: tx(
      'Dimensionner un <b>bassin à boues activées</b> sur sa <b>charge massique</b> : la nourriture que chaque kilo de bactéries reçoit par jour.',
      'Size an <b>activated-sludge tank</b> by its <b>sludge loading rate</b>: the food that each kilogram of bacteria gets in a day.',
    ),
    nomenclature: [
      ['f_DBO5', tx('Charge de DBO5 entrante', 'BOD5 load coming in'), tx('kg/j', 'kg/d')],
      ['Q', tx("Débit d'effluent", 'Effluent flow rate'), tx('m³/j', 'm³/d')],
      ['Cm', tx('Charge massique', 'Sludge loading rate'), tx('kg/(kg·j)', 'kg/(kg·d)')],
      [
        'MVS',
        tx('Matières volatiles en suspension : les boues actives', 'Volatile suspended solids: the active sludge'),
        'g/L',
      ],
      ['V', tx('Volume du bassin', 'Tank volume'), 'm³'],
      ['ASB', tx("Oxygène transféré par kWh d'aération", 'Oxygen transferred per kWh of aeration'), 'kg/kWh'],
    ],
    formules: [
      'V = f_DBO5 / Cm / MVS',
      tx('Oxygène = rendement · f_DBO5 · besoin', 'Oxygen = efficiency · f_DBO5 · demand'),
      tx('Puissance = oxygène / ASB / 24', 'Power = oxygen / ASB / 24'),
    ],
    resultats: [
      tx(
        '<b>Faible charge</b> (Cm sous 0,15) : grand bassin, épuration poussée, azote traité et peu de boues. <b>Forte charge</b> (au-dessus de 0,4) : bassin compact, épuration moindre.',
        '<b>Low loading</b> (Cm below 0.15): a large tank, thorough treatment with nitrogen removal, and little sludge. <b>High loading</b> (above 0.4): a compact tank, less thorough.',
      ),
      tx(
        'Au-delà de 5 g/L, les boues décantent mal dans le clarificateur.',
        'Above 5 g/L the sludge settles badly in the clarifier.',
      ),
    ],
    exemple: tx(
      "350 kg/j de DBO5 à Cm = 0,12 demandent 2 917 kg de boues, soit 729 m³ à 4 g/L. À 95 % de rendement, il faut 499 kg d'oxygène par jour et 11,5 kW d'aération.",
      '350 kg/d of BOD5 at Cm = 0.12 need 2,917 kg of sludge, or 729 m³ at 4 g/L. At 95% efficiency that takes 499 kg of oxygen a day and 11.5 kW of aeration.',
    ),
  },
})
