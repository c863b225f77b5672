/*
 * Converts the density, boiling point and volume flow of a petroleum cut into trade and
 * calculation units, and describes the form that goes with it. Once the inputs are checked, each
 * result is a direct formula. The density feeds the API gravity, the mass flow and the K factor,
 * while the barrels depend on the volume flow alone.
 */
import { tx } from '#commun/index.ts'
import { definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, type Saisie, succes } from '../noyau/index.ts'

/** Water at 15 °C, kg/m³. */
const RHO_EAU_15 = 999
/** A barrel of 42 gallons, m³. */
const BARIL = 0.158987

/** Trade units of a petroleum cut: density d15 against water, mean boiling point TB, °C, flow Q, m³/h. */
export function densite_api(d15: Saisie, TB: Saisie, Q: Saisie) {
  // d15 is relative to water, about 0.85 and not 850; the upper bound of 1.2 catches a value typed
  // in kg/m³. Its lower bound also keeps the two divisions by d15 finite.
  const e = controler({
    d15: [d15, tx('la densité à 15 °C', 'the density at 15 °C'), { min: 0.4, max: 1.2 }],
    TB: [TB, tx("la température moyenne d'ébullition", 'the mean boiling point'), { min: -60 }],
    Q: [Q, tx('le débit volumique', 'the volume flow rate'), POSITIF],
  })
  if (!e.ok) return e
  // From relative density to kg/m³: 999 · 0.85 = 849.15.
  const rho = RHO_EAU_15 * e.d15
  // The K factor is defined with degrees Rankine, 1.8 for each kelvin. 320 °C is 593.15 K, or
  // 1,067.67 °R. The bound of -60 °C on TB keeps this above 0.
  const rankine = 1.8 * (e.TB + 273.15)
  // The API gravity falls as the density rises: 0.85 gives 34.97, 1 gives 10, and above about
  // 1.076 it turns negative, which is a valid result. The mass flow stays per hour, but the
  // barrels are per day, hence the 24: 500 · 24 / 0.158987 is about 75,478.
  return succes({
    API: 141.5 / e.d15 - 131.5,
    rho,
    m: e.Q * rho,
    bbl_j: (e.Q * 24) / BARIL,
    K: Math.cbrt(rankine) / e.d15,
  })
}

/**
 * The guide writes out the constants 999 and 0.158987 in its formulas, and its example rests on
 * them and on the three values below, so a change here or above must be carried over there.
 */
export default definirCalcul({
  id: 'densite_api',
  nom: tx('Densité, degrés API et débit', 'Density, API gravity and flow rate'),
  icone: 'oil-can',
  couleur: '#1F2937',
  champs: [
    essentiel('d15', tx('d15 — densité à 15 °C (eau = 1)', 'd15 — density at 15 °C (water = 1)'), 0.85),
    essentiel('TB', tx("TB — température moyenne d'ébullition (°C)", 'TB — mean boiling point (°C)'), 320),
    essentiel('Q', tx('Q — débit volumique (m³/h)', 'Q — volume flow rate (m³/h)'), 500),
  ],
  calc: (v) => densite_api(v.d15, v.TB, v.Q),
  sorties: [
    [tx('Degrés API (°API)', 'API gravity (°API)'), (r) => r.API],
    [tx('Masse volumique à 15 °C (kg/m³)', 'Density at 15 °C (kg/m³)'), (r) => r.rho],
    [tx('Débit massique (kg/h)', 'Mass flow rate (kg/h)'), (r) => r.m],
    [tx('Production (barils/jour)', 'Production (barrels/day)'), (r) => r.bbl_j],
    [tx('Facteur de caractérisation K', 'Characterisation factor K'), (r) => r.K],
  ],
  // The mass flow in kg/h is what goes on from here, not the volume flow that was entered: 500
  // m³/h at 0.85 become 424,575 kg/h.
  flux_out: (r) => r.m,
  guide: {
    objet: tx(
      'Passer des <b>unités du négoce</b> (degrés API, barils par jour) aux <b>unités de calcul</b> (kg/m³, kg/h) et situer la nature du produit.',
      'Go from the <b>units of trade</b> (API gravity, barrels per day) to the <b>units of calculation</b> (kg/m³, kg/h) and place the kind of product.',
    ),
    nomenclature: [
      ['d15', tx("Densité à 15 °C, rapportée à l'eau", 'Density at 15 °C, relative to water'), '-'],
      ['TB', tx("Température moyenne d'ébullition de la coupe", 'Mean boiling point of the cut'), '°C'],
      ['Q', tx('Débit volumique', 'Volume flow rate'), 'm³/h'],
      [
        'API',
        tx(
          'Densité du négoce : plus le produit est léger, plus elle est haute',
          'Gravity of the trade: the lighter the product, the higher',
        ),
        '°API',
      ],
      ['K', tx('Facteur de caractérisation de Watson', 'Watson characterisation factor'), '-'],
    ],
    formules: [
      tx('API = 141,5 / d15 − 131,5', 'API = 141.5 / d15 − 131.5'),
      tx('m = 999 · d15 · Q, un baril = 0,158987 m³', 'm = 999 · d15 · Q, a barrel = 0.158987 m³'),
      tx('K = (1,8 · (TB + 273,15))<sup>1/3</sup> / d15', 'K = (1.8 · (TB + 273.15))<sup>1/3</sup> / d15'),
    ],
    resultats: [
      tx(
        'K au-dessus de <b>12,5</b> : produit paraffinique. Autour de 12, mixte ; de 10 à 11,5, naphténique puis aromatique.',
        'K above <b>12.5</b>: a paraffinic product. About 12, mixed; from 11.5 down to 10, naphthenic, then aromatic.',
      ),
      tx(
        'Un brut est dit léger au-dessus de 31 °API et lourd sous 22 °API.',
        'A crude is called light above 31 °API and heavy below 22 °API.',
      ),
    ],
    exemple: tx(
      'Une coupe de densité 0,85 qui bout vers 320 °C titre 34,97 °API et K = 12,02. À 500 m³/h, elle pèse 424 575 kg/h, soit 75 478 barils par jour.',
      'A cut of density 0.85 that boils at about 320 °C has 34.97 °API and K = 12.02. At 500 m³/h it weighs 424,575 kg/h, or 75,478 barrels per day.',
    ),
  },
})
