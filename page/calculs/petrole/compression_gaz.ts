/*
 * Works out the stages, power and discharge temperature of a gas compressor, and describes its
 * form, outputs and guide. After the check of the inputs, the overall pressure ratio sets the
 * number of stages, which in turn sets the equal ratio of each stage. That ratio feeds both the
 * work and the final temperature. Since the gas is cooled back to T1 before each stage, one stage
 * is computed and its work is multiplied by their number.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'

/** Volume of a kilomole at 0 °C and 1 atm, m³. */
const VOLUME_MOLAIRE = 22.414

/**
 * Stages, power and discharge temperature of a gas compressor that cools back to T1, °C, before every stage.
 * Qn in Nm³/h, pressures in bar absolute, M in g/mol, k the ratio of specific heats, eta in %, r_max the ratio of a stage.
 */
export function compression_gaz(
  Qn: Saisie,
  P1: Saisie,
  P2: Saisie,
  T1: Saisie,
  M: Saisie = 19,
  k: Saisie = 1.28,
  eta: Saisie = 75,
  Z: Saisie = 0.95,
  r_max: Saisie = 3.5,
) {
  // Several bounds protect the formulas below and not just the plausibility of the input. k stays
  // above 1 because gamma would be 0 and is a divisor; r_max stays above 1 because its logarithm
  // is a divisor; T1 from -100 °C up keeps the absolute temperature positive.
  const e = controler({
    Qn: [Qn, tx('le débit de gaz', 'the gas flow rate'), POSITIF],
    P1: [P1, tx("la pression d'aspiration", 'the suction pressure'), POSITIF],
    P2: [P2, tx('la pression de refoulement', 'the discharge pressure'), POSITIF],
    T1: [T1, tx("la température d'aspiration", 'the suction temperature'), { min: -100 }],
    M: [M, tx('la masse molaire', 'the molar mass'), POSITIF],
    k: [k, tx('le rapport des chaleurs massiques', 'the ratio of specific heats'), { min: 1.01, max: 2 }],
    eta: [eta, tx('le rendement polytropique', 'the polytropic efficiency'), { positif: true, max: 100 }],
    Z: [Z, tx('le facteur de compressibilité', 'the compressibility factor'), { positif: true, max: 2 }],
    r_max: [r_max, tx('le taux par étage', 'the ratio per stage'), { min: 1.2 }],
  })
  if (!e.ok) return e
  // Equal pressures are refused as well: the ratio would be 1, with no work to compute.
  if (e.P2 <= e.P1)
    return refuser(
      tx(
        "La pression de refoulement doit dépasser celle d'aspiration.",
        'The discharge pressure must exceed the suction pressure.',
      ),
    )
  const r_global = e.P2 / e.P1
  // Rounding up keeps the ratio of a stage at or below r_max. For a ratio of 20 and r_max = 3.5,
  // ln 20 / ln 3.5 is 2.39, so 3 stages; two would need 4.47 each.
  const n_etages = Math.max(1, Math.ceil(Math.log(r_global) / Math.log(e.r_max)))
  // The stages share the ratio equally as a root, not as a quotient, because their ratios
  // multiply: 20 to the power 1/3 is 2.714, and 2.714 three times over gives 20 again.
  const r_etage = r_global ** (1 / n_etages)

  // Mass flow in kg/h: M in g/mol is also kg/kmol, and the volume of a kilomole turns Nm³ into
  // kilomoles. 25,000 · 19 / 22.414 is about 21,192 kg/h.
  const m = (e.Qn * e.M) / VOLUME_MOLAIRE
  // The gas laws need kelvins; T2 is brought back to °C at the end.
  const T = e.T1 + 273.15
  // The exponent that links pressure ratio to temperature ratio, 0.28 / 1.28 = 0.21875 for k =
  // 1.28. The work below divides by it and also raises the ratio to it.
  const gamma = (e.k - 1) / e.k
  /** Isentropic work of one stage, J/kg. */
  const travail = ((e.Z * (8314 / e.M) * T) / gamma) * (r_etage ** gamma - 1)
  // In P, m goes from kg/h to kg/s, the 1000 turns W into kW and eta is taken as a fraction: 3
  // stages of about 143 kJ/kg at 5.89 kg/s and 75% give 3,366 kW. T2 holds for the outlet of each
  // stage, as all start from T1 with the same ratio; here eta stands in the exponent, and 308.15 K
  // rises to about 412.3 K, or 139 °C.
  return succes({
    m,
    r_global,
    n_etages,
    r_etage,
    P: (n_etages * travail * (m / 3600)) / 1000 / (e.eta / 100),
    T2: T * r_etage ** (gamma / (e.eta / 100)) - 273.15,
  })
}

/**
 * M, k, eta, Z and r_max carry the same values here as in the function's signature, and the
 * guide's example is worked with them, so the three places must change together.
 */
export default definirCalcul({
  id: 'compression_gaz',
  nom: tx('Compression du gaz (étages et puissance)', 'Gas compression (stages and power)'),
  icone: 'compress',
  couleur: '#EA580C',
  champs: [
    essentiel('Qn', tx('Qn — débit normal (Nm³/h)', 'Qn — normal flow rate (Nm³/h)'), 25000),
    essentiel('P1', tx("P1 — pression d'aspiration (bar absolus)", 'P1 — suction pressure (bar absolute)'), 3),
    essentiel('P2', tx('P2 — pression de refoulement (bar absolus)', 'P2 — discharge pressure (bar absolute)'), 60),
    essentiel('T1', tx("T1 — température d'aspiration (°C)", 'T1 — suction temperature (°C)'), 35),
    avance('M', tx('M — masse molaire du gaz (g/mol)', 'M — molar mass of the gas (g/mol)'), 19),
    avance('k', tx('k — rapport des chaleurs massiques', 'k — ratio of specific heats'), 1.28),
    avance('eta', tx('Rendement polytropique (%)', 'Polytropic efficiency (%)'), 75),
    avance('Z', tx('Z — facteur de compressibilité', 'Z — compressibility factor'), 0.95),
    avance('r_max', tx('Taux de compression maximal par étage', 'Highest compression ratio per stage'), 3.5),
  ],
  // The order must follow the signature: nine inputs of one type, where a swap would compile.
  calc: (v) => compression_gaz(v.Qn, v.P1, v.P2, v.T1, v.M, v.k, v.eta, v.Z, v.r_max),
  sorties: [
    [tx('Débit massique (kg/h)', 'Mass flow rate (kg/h)'), (r) => r.m],
    [tx('Taux de compression global', 'Overall compression ratio'), (r) => r.r_global],
    [tx("Nombre d'étages", 'Number of stages'), (r) => r.n_etages],
    [tx('Taux par étage', 'Ratio per stage'), (r) => r.r_etage],
    [tx('Puissance absorbée (kW)', 'Power absorbed (kW)'), (r) => r.P],
    [tx('Température de refoulement (°C)', 'Discharge temperature (°C)'), (r) => r.T2],
  ],
  guide: {
    objet: tx(
      'Partager une <b>compression</b> en étages avec refroidissement intermédiaire et trouver la <b>puissance</b> et la <b>température de refoulement</b>.',
      'Share a <b>compression</b> out between stages with intercooling and find the <b>power</b> and the <b>discharge temperature</b>.',
    ),
    nomenclature: [
      ['Qn', tx('Débit ramené à 0 °C et 1 atm', 'Flow rate at 0 °C and 1 atm'), 'Nm³/h'],
      ['P1, P2', tx("Pressions d'aspiration et de refoulement", 'Suction and discharge pressures'), 'bar'],
      ['T1', tx("Température à l'entrée de chaque étage", 'Temperature at the inlet of every stage'), '°C'],
      ['M', tx('Masse molaire du gaz', 'Molar mass of the gas'), 'g/mol'],
      ['k', tx('Rapport des chaleurs massiques cp/cv', 'Ratio of the specific heats cp/cv'), '-'],
      ['Z', tx('Écart au gaz parfait', 'Departure from the ideal gas'), '-'],
      ['n', tx("Nombre d'étages", 'Number of stages'), '-'],
      ['r', tx("Taux de compression d'un étage", 'Compression ratio of a stage'), '-'],
    ],
    formules: [
      tx('n = ln(P2 / P1) / ln(r_max), arrondi au-dessus', 'n = ln(P2 / P1) / ln(r_max), rounded up'),
      'r = (P2 / P1)<sup>1/n</sup>',
      'H = k / (k − 1) · Z · R · T1 / M · (r<sup>(k − 1)/k</sup> − 1)',
      'P = n · m · H / eta',
      'T2 = T1 · r<sup>(k − 1)/(k · eta)</sup>',
    ],
    resultats: [
      tx(
        "Gardez le refoulement <b>sous 150 °C</b> : au-delà, l'huile et les joints souffrent. Baissez alors le taux par étage.",
        'Keep the discharge <b>below 150 °C</b>: above it, oil and seals suffer. Lower the ratio per stage then.',
      ),
      tx(
        'Le refroidissement entre étages rapproche de la compression isotherme, la moins coûteuse.',
        'Cooling between the stages comes close to isothermal compression, the cheapest.',
      ),
    ],
    exemple: tx(
      '25 000 Nm³/h de 3 à 60 bar, soit un taux de 20 : 3 étages à 2,714, 3 366 kW et un refoulement à 139 °C.',
      '25,000 Nm³/h from 3 to 60 bar, a ratio of 20: 3 stages at 2.714, 3,366 kW and a discharge at 139 °C.',
    ),
  },
})
