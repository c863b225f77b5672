/*
 * Sizes a heat exchanger from four known temperatures. The temperature gaps at the two ends of the
 * product's path depend on the direction of flow; their signs show whether the exchange is
 * possible at all, and their sizes give the logarithmic mean. The heat to transfer follows from
 * the product alone, and dividing it by the coefficient and the mean gap gives the area. Bad
 * inputs and impossible temperatures both leave early with a refusal, so a successful result holds
 * plain numbers.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, lmtd, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'

/**
 * Area of a heat exchanger, m², that brings the product from Te to Ts with a service fluid going from Tc_e to Tc_s, °C.
 * m in kg/s, cp in J/(kg·K), U in W/(m²·K); the fluids run against each other unless `co_courant`.
 */
export function echangeur(
  m: Saisie,
  cp: Saisie,
  Te: Saisie,
  Ts: Saisie,
  U: Saisie,
  Tc_e: Saisie,
  Tc_s: Saisie,
  co_courant = false,
) {
  // The temperatures carry no POSITIF rule, because 0 °C and below are ordinary values on this
  // scale.
  const e = controler({
    m: [m, tx('le débit m', 'the flow rate m'), POSITIF],
    cp: [cp, 'cp', POSITIF],
    Te: [Te, 'Te'],
    Ts: [Ts, 'Ts'],
    U: [U, 'U', POSITIF],
    Tc_e: [Tc_e, tx('Tc entrée', 'Tc inlet')],
    Tc_s: [Tc_s, tx('Tc sortie', 'Tc outlet')],
  })
  if (!e.ok) return e
  // service minus product where the product comes in, and where it goes out
  const [entree, sortie] = co_courant ? [e.Tc_e - e.Te, e.Tc_s - e.Ts] : [e.Tc_s - e.Te, e.Tc_e - e.Ts]
  // This is 1 when the product is heated, −1 when it is cooled and 0 when it keeps its
  // temperature. Multiplying a gap by it makes the gap positive if the service fluid is on the
  // right side, so one test serves heating and cooling.
  const sens = Math.sign(e.Ts - e.Te)
  // This must look at the signed gaps, since the next line takes absolute values and would hide a
  // crossing. With Te = 4 and Tc_s = 3 in counter-current the first gap is −1, which is refused. A
  // gap of 0 is refused too, as no heat would pass at that end.
  const croise = sens !== 0 && (sens * entree <= 0 || sens * sortie <= 0)
  // By default the gaps are 78 − 4 = 74 and 90 − 72 = 18, with a mean of 39.61 K. In co-current
  // they would be 86 and 6, with a mean of 30.05 K, and the area would grow from 6.25 to 8.24 m².
  const dTml = lmtd(Math.abs(entree), Math.abs(sortie))
  // A mean of 0 or one that could not be computed is refused as well, because it divides the heat
  // below.
  if (croise || !dTml)
    return refuser(
      tx(
        'ΔT logarithmique invalide : verifiez les temperatures (croisement).',
        'Invalid logarithmic ΔT: check the temperatures (crossing).',
      ),
    )
  const Q = e.m * e.cp * Math.abs(e.Ts - e.Te)
  return succes({ Q, dTml, A: Q / (e.U * dTml) })
}

export default definirCalcul({
  id: 'echangeur',
  nom: tx('Échangeur de chaleur', 'Heat exchanger'),
  icone: 'fire-flame-curved',
  couleur: '#EF4444',
  champs: [
    essentiel('m', 'm (kg/s)', 1.4, { flux_conv: 'kg/s' }),
    essentiel('cp', 'cp (J/kg/K)', 3900, { prop: 'cp' }),
    essentiel('Te', 'Te (°C)', 4),
    essentiel('Ts', 'Ts (°C)', 72),
    essentiel('U', 'U (W/m²/K)', 1500),
    essentiel('Tc_e', tx('Tc entrée', 'Tc inlet'), 90),
    essentiel('Tc_s', tx('Tc sortie', 'Tc outlet'), 78),
    avance('conf', 'Configuration', 'contre', { choix: ['contre', 'co'] }),
  ],
  // The choice becomes a flag here: exactly 'co' selects co-current, and whatever else arrives
  // means counter-current.
  calc: (v) => echangeur(v.m, v.cp, v.Te, v.Ts, v.U, v.Tc_e, v.Tc_s, v.conf === 'co'),
  sorties: [
    ['Q (kW)', (r) => r.Q / 1000],
    ['dTml (K)', (r) => r.dTml],
    [tx('Surface A (m²)', 'Area A (m²)'), (r) => r.A],
  ],
  guide: {
    objet: tx(
      "Trouver la <b>surface d'un échangeur</b> à choisir, quand les quatre températures sont connues.",
      'Find the <b>area of the heat exchanger</b> to choose, when the four temperatures are known.',
    ),
    nomenclature: [
      ['m', tx('Débit du produit', 'Flow rate of the product'), 'kg/s'],
      ['cp', tx('Chaleur massique du produit', 'Specific heat of the product'), 'J/(kg·K)'],
      ['Te', tx("Température d'entrée du produit", 'Inlet temperature of the product'), '°C'],
      ['Ts', tx('Température de sortie du produit', 'Outlet temperature of the product'), '°C'],
      ['U', tx("Coefficient global d'échange", 'Overall heat transfer coefficient'), 'W/(m²·K)'],
      ['Tc_e', tx("Température d'entrée du fluide de service", 'Inlet temperature of the service fluid'), '°C'],
      ['Tc_s', tx('Température de sortie du fluide de service', 'Outlet temperature of the service fluid'), '°C'],
      ['conf', tx('Sens des deux fluides', 'Direction of the two fluids'), '-'],
      ['dTml', tx('Écart moyen logarithmique', 'Logarithmic mean difference'), 'K'],
      ['A', tx("Surface d'échange", 'Heat transfer area'), 'm²'],
    ],
    formules: [
      'Q = m · cp · |Ts − Te|',
      'dTml = (ΔT<sub>1</sub> − ΔT<sub>2</sub>) / ln(ΔT<sub>1</sub> / ΔT<sub>2</sub>)',
      'A = Q / (U · dTml)',
    ],
    resultats: [
      tx(
        "L'encrassement réduit U : prenez un U <b>en service</b>, ou ajoutez 10 à 25 % de surface.",
        'Fouling lowers U: take a U <b>in service</b>, or add 10 to 25% of area.',
      ),
      tx(
        'Un message de croisement dit que le fluide de service est, à un bout, du mauvais côté du produit : relevez son débit ou sa température.',
        'A crossing message means that at one end the service fluid is on the wrong side of the product: raise its flow rate or its temperature.',
      ),
    ],
    exemple: tx(
      "1,4 kg/s de lait de 4 à 72 °C avec de l'eau de 90 à 78 °C à contre-courant : 371,28 kW, écart moyen 39,61 K, surface 6,249 m².",
      '1.4 kg/s of milk from 4 to 72 °C with water from 90 to 78 °C in counter-current: 371.28 kW, mean difference 39.61 K, area 6.249 m².',
    ),
  },
})
