/*
 * Derives the flows of a dryer one from another, water balance first and heat after, and offers
 * them as a form. Inputs pass the range check, then two comparisons that keep the later
 * differences positive, and only then does the arithmetic start. Mass flows stay per hour while
 * heat flows are in watts, hence the divisions by 3600. `calc` hands the form values to
 * `sechage_bilan` by position, and `sorties` reads the fields of its result, turning W into kW and
 * J/kg into MJ/kg.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import {
  arithmetiqueNA,
  controler,
  NON_NEGATIF,
  POSITIF,
  refuser,
  type Saisie,
  succes,
  valeurOuDefaut,
} from '../noyau/index.ts'

const { div, nombre, sub } = arithmetiqueNA

/**
 * Water that a dryer takes away, kg/h, with the air and the heat it needs.
 * m_prod in kg/h; X per kg of dry solids, Y per kg of dry air; the ambient air, T0, is heated to Te, °C.
 */
export function sechage_bilan(
  m_prod: Saisie,
  X0: Saisie,
  Xf: Saisie,
  Ye: Saisie,
  Ys: Saisie,
  cp_air?: Saisie,
  T0?: Saisie,
  Te?: Saisie,
  Lv?: Saisie,
) {
  // `cp_air`, `T0`, `Te` and `Lv` are not in this list: they are optional and get a fallback where
  // they are used. X0 = 0 passes this step but not the next comparison, since Xf cannot then be
  // below it.
  const e = controler({
    m_prod: [m_prod, tx('le débit produit', 'the product flow'), POSITIF],
    X0: [X0, tx('la teneur X0', 'the moisture content X0'), NON_NEGATIF],
    Xf: [Xf, tx('la teneur Xf', 'the moisture content Xf'), NON_NEGATIF],
    Ye: [Ye, tx("l'humidité Ye", 'the humidity Ye'), NON_NEGATIF],
    Ys: [Ys, tx("l'humidité Ys", 'the humidity Ys'), NON_NEGATIF],
  })
  if (!e.ok) return e
  // Equality is refused as well: with Xf = X0 no water leaves, and SEC would have nothing to
  // divide by.
  if (e.Xf >= e.X0)
    return refuser(
      tx(
        'La teneur finale Xf doit etre inferieure a la teneur initiale X0.',
        'The final moisture content Xf must be below the initial one, X0.',
      ),
    )
  // Ys − Ye is the divisor of the air flow: equal humidities would divide by zero, and an outlet
  // drier than the inlet would give a negative flow.
  if (e.Ys <= e.Ye)
    return refuser(
      tx(
        "L'humidite de sortie Ys doit depasser celle d'entree Ye.",
        'The outlet humidity Ys must exceed the inlet humidity Ye.',
      ),
    )
  // X0 counts water per kg of dry solids, so 1 kg of solids arrives inside 1 + X0 kg of wet
  // product: 100 / (1 + 4) = 20 kg/h.
  const m_sec = e.m_prod / (1 + e.X0)
  // The solids flow is the same at both ends, so the change in moisture applies to it directly: 20
  // · (4 − 0.1) = 78 kg/h.
  const m_evap = m_sec * (e.X0 - e.Xf)
  // Each kg of dry air picks up Ys − Ye kg of water: 78 / (0.03 − 0.01) = 3900 kg/h.
  const m_air = m_evap / (e.Ys - e.Ye)
  // In watts: 3900 / 3600 · 1005 · (80 − 20) = 65 325.
  const Q_chauffe = (m_air / 3600) * valeurOuDefaut(cp_air, 1005) * (valeurOuDefaut(Te, 80) - valeurOuDefaut(T0, 20))
  // SEC is in J per kg of water here, 65 325 / (78 / 3600) = 3 015 000, and becomes 3.015 MJ/kg
  // only in `sorties`.
  return succes({
    m_sec,
    m_evap,
    m_air,
    Q_chauffe: nombre(Q_chauffe),
    Q_evap: nombre((m_evap / 3600) * valeurOuDefaut(Lv, 2260000)),
    SEC: m_evap > 0 ? nombre(Q_chauffe / (m_evap / 3600)) : null,
  })
}

/**
 * The defaults of T0, Te, cp_air and Lv repeat the fallbacks inside `sechage_bilan`. Change both
 * together, or an omitted value would be computed with another number than the one the form
 * proposes.
 */
export default definirCalcul({
  id: 'sechage',
  nom: tx('Séchage (bilan air)', 'Drying (air balance)'),
  icone: 'wind',
  couleur: '#F59E0B',
  champs: [
    essentiel('m_prod', tx('Produit humide (kg/h)', 'Wet product (kg/h)'), 100, { flux_in: true }),
    essentiel('X0', tx('X0 (kg/kg sec)', 'X0 (kg/kg dry)'), 4),
    essentiel('Xf', tx('Xf (kg/kg sec)', 'Xf (kg/kg dry)'), 0.1),
    essentiel('T0', 'T0 (°C)', 20),
    essentiel('Te', 'Te (°C)', 80),
    avance('Ye', 'Ye (kg/kg)', 0.01),
    avance('Ys', 'Ys (kg/kg)', 0.03),
    avance('cp_air', 'cp air (J/kg/K)', 1005),
    avance('Lv', 'Lv (J/kg)', 2260000),
  ],
  // The parameters do not follow the order of the fields: Ye and Ys come before cp_air, T0 and Te.
  // They all share the type `Saisie`, so the compiler would not notice a swap.
  calc: (v) => sechage_bilan(v.m_prod, v.X0, v.Xf, v.Ye, v.Ys, v.cp_air, v.T0, v.Te, v.Lv),
  sorties: [
    [tx('Eau évaporée (kg/h)', 'Water evaporated (kg/h)'), (r) => r.m_evap],
    [tx('Air sec (kg/h)', 'Dry air (kg/h)'), (r) => r.m_air],
    [tx('Puissance chauffe (kW)', 'Heating power (kW)'), (r) => div(r.Q_chauffe, 1000)],
    ['SEC (MJ/kg)', (r) => div(r.SEC, 1e6)],
  ],
  // What leaves is the wet feed less its evaporated water, 100 − 78 = 22 kg/h, which is the 20
  // kg/h of solids with 0.1 kg of water per kg.
  flux_out: (r, v) => sub(v.m_prod, r.m_evap),
  guide: {
    objet: tx(
      "Calculer l'<b>air</b> et la <b>chaleur</b> qu'il faut à un séchoir pour amener un produit à l'humidité voulue.",
      'Work out the <b>air</b> and the <b>heat</b> that a dryer needs to bring a product to the moisture you want.',
    ),
    nomenclature: [
      ['m_prod', tx("Produit humide à l'entrée", 'Wet product at the inlet'), 'kg/h'],
      ['X0', tx("Eau par kg de matière sèche, à l'entrée", 'Water per kg of dry matter, at the inlet'), 'kg/kg'],
      ['Xf', tx('Eau par kg de matière sèche, à la sortie', 'Water per kg of dry matter, at the outlet'), 'kg/kg'],
      [
        'Ye',
        tx("Humidité de l'air à l'entrée, par kg d'air sec", 'Humidity of the air at the inlet, per kg of dry air'),
        'kg/kg',
      ],
      [
        'Ys',
        tx("Humidité de l'air à la sortie, par kg d'air sec", 'Humidity of the air at the outlet, per kg of dry air'),
        'kg/kg',
      ],
      ['cp_air', tx("Chaleur massique de l'air", 'Specific heat of the air'), 'J/(kg·K)'],
      ['T0', tx("Température de l'air ambiant", 'Temperature of the ambient air'), '°C'],
      [
        'Te',
        tx("Température de l'air chauffé, à l'entrée du séchoir", 'Temperature of the heated air, at the dryer inlet'),
        '°C',
      ],
      ['Lv', tx("Chaleur latente de vaporisation de l'eau", 'Latent heat of evaporation of water'), 'J/kg'],
      ['SEC', tx("Énergie dépensée par kg d'eau évaporée", 'Energy spent per kg of water evaporated'), 'MJ/kg'],
    ],
    formules: [
      tx('m<sub>eau</sub> = m_prod · (X0 − Xf) / (1 + X0)', 'm<sub>water</sub> = m_prod · (X0 − Xf) / (1 + X0)'),
      tx('m<sub>air</sub> = m<sub>eau</sub> / (Ys − Ye)', 'm<sub>air</sub> = m<sub>water</sub> / (Ys − Ye)'),
      tx(
        'Q = m<sub>air</sub> · cp_air · (Te − T0) et SEC = Q / m<sub>eau</sub>',
        'Q = m<sub>air</sub> · cp_air · (Te − T0) and SEC = Q / m<sub>water</sub>',
      ),
    ],
    resultats: [
      tx(
        "Les teneurs en eau se rapportent à la <b>matière sèche</b> : un produit à 80 % d'eau a X0 = 80 / 20 = 4.",
        'Moisture contents refer to the <b>dry matter</b>: a product with 80% water has X0 = 80 / 20 = 4.',
      ),
      tx(
        "Évaporer l'eau demande au moins 2,26 MJ/kg. Ce que SEC compte en plus part avec l'air : recyclez-en une partie ou récupérez sa chaleur.",
        'Evaporating water takes at least 2.26 MJ/kg. What SEC shows above that leaves with the air: recycle part of it or recover its heat.',
      ),
    ],
    exemple: tx(
      "100 kg/h séchés de 4 à 0,1 kg/kg : 78 kg/h d'eau évaporée, 3 900 kg/h d'air sec, 65,3 kW et 3,015 MJ par kg d'eau.",
      '100 kg/h dried from 4 to 0.1 kg/kg: 78 kg/h of water evaporated, 3,900 kg/h of dry air, 65.3 kW and 3.015 MJ per kg of water.',
    ),
  },
})
