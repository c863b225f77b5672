/*
 * Works out how much wet solid fuel a boiler must burn to make a given flow of steam.
 * `chaudiere_combustible` first lowers the heating value of the dry fuel for the water it holds,
 * then finds the heat that the steam takes up from the feedwater, and divides one by the other
 * through the boiler efficiency. The steam properties come from the shared vapour module, and the
 * label of the steam flow from the steam cycle calculation. The default export presents this as a
 * form and hands the steam flow on as its outgoing flow.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'
import { vap_h_liquide, vap_hs } from '../vapeur/proprietes.ts'
import { debitVapeur } from './cycle_vapeur.ts'

/**
 * Wet solid fuel that a steam boiler burns, kg/h. m in kg/h, p in bar absolute, temperatures in °C, PCI_sec in MJ/kg;
 * efficiency, moisture (of the raw fuel) and ash (of the dry fuel) in %.
 */
export function chaudiere_combustible(
  m: Saisie,
  p: Saisie,
  T: Saisie,
  T_alim: Saisie = 105,
  eta: Saisie = 80,
  PCI_sec: Saisie = 18,
  humidite: Saisie = 30,
  cendres: Saisie = 3,
) {
  // The bounds protect the divisions below: `eta` must be above zero, and moisture stops at 70% so
  // that some dry matter is left. `debitVapeur` is called here, so its wording is chosen each time
  // the calculation runs.
  const e = controler({
    m: [m, debitVapeur(), POSITIF],
    p: [p, tx('la pression de vapeur', 'the steam pressure'), { min: 1, max: 140 }],
    T: [T, tx('la température de la vapeur', 'the steam temperature'), { min: 90, max: 600 }],
    T_alim: [T_alim, tx("la température de l'eau alimentaire", 'the feedwater temperature'), { min: 5, max: 250 }],
    eta: [eta, tx('le rendement de la chaudière', 'the boiler efficiency'), { positif: true, max: 100 }],
    PCI_sec: [PCI_sec, tx('le pouvoir calorifique sec', 'the heating value of the dry fuel'), POSITIF],
    humidite: [humidite, tx("l'humidité", 'the moisture'), { min: 0, max: 70 }],
    cendres: [cendres, tx('le taux de cendres', 'the ash content'), { min: 0, max: 60 }],
  })
  if (!e.ok) return e
  // Moisture is a share of the fuel as received, so one kilogram holds w of water and 1 − w of dry
  // matter. The ash further down relies on the same split.
  const w = e.humidite / 100
  // Only the dry part gives heat, and the water takes some of it away. At 17.5 MJ/kg dry and 50%
  // water: 8.75 − 1.22 = 7.53 MJ/kg. At 40% water: 10.5 − 0.98 = 9.52, which is the 26% gain that
  // the guide quotes.
  const PCI_h = e.PCI_sec * (1 - w) - 2.443 * w // MJ to evaporate a kilogram of water
  // Without this test a value near zero would blow up the fuel flow, and a negative one would turn
  // it negative. At 70% water, a dry value of 9 MJ/kg gives 2.7 − 1.71 = 0.99 and is refused.
  if (PCI_h <= 1)
    return refuser(
      tx(
        'Trop humide pour brûler : le combustible ne libère presque plus de chaleur.',
        'Too wet to burn: the fuel hardly gives any heat.',
      ),
    )
  const h_vap = vap_hs(e.p, e.T).h
  // Dividing by 3600 turns kg/h into kg/s, and kg/s times kJ/kg gives kW. The feedwater already
  // brings its own enthalpy, so hotter water means less fuel. The example of the guide comes to
  // about 14,958 kW.
  const Q = (e.m / 3600) * (h_vap - vap_h_liquide(e.T_alim))
  // The efficiency turns useful heat into heat released by the fuel, and one kW is 3.6 MJ/h. In
  // the example, 14,958 / 0.75 = 19,944 kW, or about 71,800 MJ/h, and dividing by 7.53 MJ/kg gives
  // some 9,537 kg/h.
  const comb = ((Q / (e.eta / 100)) * 3.6) / PCI_h
  // `comb` is the raw fuel, water included, while the ash content refers to dry fuel; hence the
  // factor 1 − w: 9,537 × 0.5 × 3 / 100 = 143.1 kg/h. The ash share has no effect on the heat.
  // `ratio` is 20,000 / 9,537, or about 2.1 kg of steam per kilogram burnt.
  return succes({
    h_vap,
    Q,
    PCI_h,
    comb,
    comb_tj: (comb * 24) / 1000,
    ratio: e.m / comb,
    cendres_kgh: (comb * (1 - w) * e.cendres) / 100,
  })
}

/**
 * Some figures of the fields differ from the defaults of the function: 50% moisture here against
 * 30%, an efficiency of 75% against 80%. A direct call that leaves them out therefore gives
 * another result than the form.
 */
export default definirCalcul({
  id: 'chaudiere_combustible',
  nom: tx('Chaudière (combustible et humidité)', 'Boiler (fuel and moisture)'),
  icone: 'fire',
  couleur: '#15803D',
  champs: [
    essentiel('m', tx('m — débit de vapeur (kg/h)', 'm — steam flow (kg/h)'), 20000, { flux_in: true }),
    essentiel('p', tx('p — pression de vapeur (bar abs.)', 'p — steam pressure (bar abs.)'), 22),
    essentiel('T', tx('T — température de la vapeur (°C)', 'T — steam temperature (°C)'), 350),
    essentiel('PCI_sec', tx('PCI du combustible sec (MJ/kg)', 'Lower heating value of the dry fuel (MJ/kg)'), 17.5),
    essentiel('humidite', tx('Humidité du combustible (% du brut)', 'Moisture of the fuel (% as received)'), 50),
    avance('eta', tx('Rendement de la chaudière (%)', 'Boiler efficiency (%)'), 75),
    avance('T_alim', tx("Température de l'eau alimentaire (°C)", 'Feedwater temperature (°C)'), 105),
    avance('cendres', tx('Taux de cendres (% du sec)', 'Ash content (% of dry fuel)'), 3),
  ],
  // The order is that of the parameters, not of the fields: `T_alim` and `eta` come before
  // `PCI_sec`.
  calc: (v) => chaudiere_combustible(v.m, v.p, v.T, v.T_alim, v.eta, v.PCI_sec, v.humidite, v.cendres),
  sorties: [
    [tx('Combustible brut (kg/h)', 'Fuel as received (kg/h)'), (r) => r.comb],
    [tx('Combustible par jour (t)', 'Fuel per day (t)'), (r) => r.comb_tj],
    [tx('PCI du combustible humide (MJ/kg)', 'Lower heating value of the wet fuel (MJ/kg)'), (r) => r.PCI_h],
    [tx('Puissance utile (kW)', 'Useful duty (kW)'), (r) => r.Q],
    [tx('Vapeur par kg de combustible (kg)', 'Steam per kg of fuel (kg)'), (r) => r.ratio],
    [tx('Cendres (kg/h)', 'Ash (kg/h)'), (r) => r.cendres_kgh],
  ],
  // The flow handed on is the steam, equal to the `m` entered, and not the fuel; the result is
  // ignored.
  flux_out: (_, v) => v.m,
  guide: {
    objet: tx(
      "Prévoir le <b>combustible d'une chaudière</b> à bagasse, à bois ou à coques, selon son humidité.",
      'Plan the <b>fuel of a boiler</b> that burns bagasse, wood or shells, according to its moisture.',
    ),
    nomenclature: [
      ['m', tx('Vapeur à produire', 'Steam to make'), 'kg/h'],
      ['p', tx('Pression absolue de la vapeur', 'Absolute pressure of the steam'), 'bar'],
      ['T', tx('Température de la vapeur', 'Steam temperature'), '°C'],
      [
        'PCI_sec',
        tx('Pouvoir calorifique inférieur du combustible sec', 'Lower heating value of the dry fuel'),
        'MJ/kg',
      ],
      [
        'humidite',
        tx("Part d'eau dans le combustible tel qu'il arrive", 'Share of water in the fuel as it arrives'),
        '%',
      ],
      ['eta', tx('Rendement de la chaudière', 'Boiler efficiency'), '%'],
      [
        'T_alim',
        tx("Température de l'eau à l'entrée de la chaudière", 'Temperature of the water at the boiler inlet'),
        '°C',
      ],
      ['cendres', tx('Part de cendres dans le combustible sec', 'Share of ash in the dry fuel'), '%'],
    ],
    formules: [
      tx(
        "PCI<sub>humide</sub> = PCI_sec · (1 − w) − 2,443 · w, w étant la part d'eau",
        'PCI<sub>wet</sub> = PCI_sec · (1 − w) − 2.443 · w, w being the share of water',
      ),
      tx(
        'Q = m · (h<sub>vapeur</sub> − h<sub>eau</sub>) / 3 600',
        'Q = m · (h<sub>steam</sub> − h<sub>water</sub>) / 3,600',
      ),
      tx('Combustible = 3,6 · Q / (eta · PCI<sub>humide</sub>)', 'Fuel = 3.6 · Q / (eta · PCI<sub>wet</sub>)'),
    ],
    resultats: [
      tx(
        "<b>Sécher paie</b> : un kilo de bagasse à 40 % d'eau chauffe 26 % de plus qu'à 50 %.",
        '<b>Drying pays</b>: a kilogram of bagasse with 40% water gives 26% more heat than with 50%.',
      ),
      tx(
        "Bagasse : 17,5 MJ/kg sec, 45 à 52 % d'eau. Bois : 18,5 MJ/kg sec, 20 à 50 % d'eau.",
        'Bagasse: 17.5 MJ/kg dry, 45 to 52% water. Wood: 18.5 MJ/kg dry, 20 to 50% water.',
      ),
    ],
    exemple: tx(
      "20 000 kg/h de vapeur à 22 bar et 350 °C avec de la bagasse à 50 % d'eau : 7,53 MJ/kg, donc 9 537 kg/h de bagasse, 228,9 t par jour, et 143,1 kg/h de cendres.",
      '20,000 kg/h of steam at 22 bar and 350 °C with bagasse at 50% water: 7.53 MJ/kg, so 9,537 kg/h of bagasse, 228.9 t a day, and 143.1 kg/h of ash.',
    ),
  },
})
