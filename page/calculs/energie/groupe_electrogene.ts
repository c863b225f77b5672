/*
 * Picks the standard generating set that covers a power at a target load, then derives its diesel
 * use, fuel cost and CO2. Two power factors are at work: the installation's own sets the apparent
 * power needed, while the fixed nominal one turns the chosen size back into rated kW. Consumption
 * depends on that rated power as well as on the power supplied, so the size must be chosen before
 * any fuel figure. Bad inputs and needs beyond the range come back as refusals instead of results.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, NON_NEGATIF, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'
import { gamme_sup, KVA_GROUPES } from './gammes.ts'

/** Sets are rated at this power factor (ISO 8528), whatever the installation's own. */
const COSPHI_NOMINAL = 0.8
/** CO2 of a litre of diesel, kg. */
const CO2_GAZOLE = 2.68

/**
 * Standard generating set for the power P, kW, and the diesel it burns; `charge` in %, `prix` per litre.
 * `a` is the consumption at no load, L/h per rated kW, `b` what each kWh adds, L.
 */
export function groupe_electrogene(
  P: Saisie,
  cosphi: Saisie = 0.8,
  charge: Saisie = 75,
  heures: Saisie = 12,
  prix: Saisie = 1.5,
  a: Saisie = 0.084,
  b: Saisie = 0.246,
) {
  // The lower bounds on `cosphi` and `charge` keep the divisors of the apparent power away from
  // zero, and a positive P does the same for the consumption per kWh. Zero is accepted for the
  // hours, the price and the no-load consumption, and simply gives zero for the figures that are
  // their products.
  const e = controler({
    P: [P, tx('la puissance à fournir', 'the power to supply'), POSITIF],
    cosphi: [cosphi, tx('le facteur de puissance', 'the power factor'), { min: 0.3, max: 1 }],
    charge: [charge, tx('le taux de charge visé', 'the target load'), { min: 20, max: 100 }],
    heures: [heures, tx('les heures de marche', 'the running hours'), { min: 0, max: 24 }],
    prix: [prix, tx('le prix du gazole', 'the price of diesel'), NON_NEGATIF],
    a: [a, tx('la consommation à vide', 'the no-load consumption'), NON_NEGATIF],
    b: [b, tx('la consommation proportionnelle', 'the proportional consumption'), POSITIF],
  })
  if (!e.ok) return e
  // Dividing by the target load adds the reserve: 120 kW / 0.8 = 150 kVA, and 150 / 0.75 = 200
  // kVA. A lower target therefore asks for a larger set.
  const S_req = e.P / e.cosphi / (e.charge / 100)
  const kVA = gamme_sup(S_req, KVA_GROUPES)
  // Null means that the need exceeds the last size in the series, 3000 kVA. Returning here also
  // narrows `kVA` to a number for the lines below.
  if (kVA === null)
    return refuser(
      tx(
        'Au-delà de 3 000 kVA, on installe plusieurs groupes en parallèle : divisez la puissance.',
        'Above 3,000 kVA, several sets are installed in parallel: divide the power.',
      ),
    )

  // Uses the nominal factor, not `e.cosphi`: a 200 kVA set counts as 160 kW even where the loads
  // run at another power factor.
  const Pn = COSPHI_NOMINAL * kVA
  // The first term is burnt whatever the load, the second follows the power supplied: 0.084 · 160
  // + 0.246 · 120 = 13.44 + 29.52 = 42.96 L/h. An oversized set costs fuel through the first term:
  // with 250 kVA the same 120 kW takes 46.32 L/h.
  const L_h = e.a * Pn + e.b * e.P
  const L_kWh = L_h / e.P
  // Hours scale only the daily figures: 42.96 · 12 = 515.52 L, which makes 1381.6 kg of CO2.
  // Litres and cost per kWh do not depend on them.
  const L_j = L_h * e.heures
  // `taux` is the load on the set actually chosen, so it can differ from the target after rounding
  // up: a target of 74.9% leads to 250 kVA and a real load of 120 / 200 = 60%.
  return succes({
    S_req,
    kVA,
    Pn,
    taux: (100 * e.P) / Pn,
    L_h,
    L_kWh,
    L_j,
    cout_kWh: L_kWh * e.prix,
    co2_j: L_j * CO2_GAZOLE,
  })
}

/**
 * Field keys are the names that `calc` reads from `v`. The starting values match the function's
 * defaults; P has its 120 only here.
 */
export default definirCalcul({
  id: 'groupe_electrogene',
  nom: tx('Groupe électrogène (taille et gazole)', 'Generating set (size and diesel)'),
  icone: 'charging-station',
  couleur: '#B91C1C',
  champs: [
    essentiel('P', tx('P — puissance à fournir (kW)', 'P — power to supply (kW)'), 120),
    essentiel('cosphi', tx("Facteur de puissance de l'installation", 'Power factor of the installation'), 0.8),
    essentiel('heures', tx('Heures de marche par jour', 'Running hours per day'), 12),
    essentiel('prix', tx('Prix du gazole ($/L)', 'Price of diesel ($/L)'), 1.5),
    avance('charge', tx('Taux de charge visé (%)', 'Target load (%)'), 75),
    avance('a', tx('Consommation à vide (L/h par kW nominal)', 'Consumption at no load (L/h per rated kW)'), 0.084),
    avance('b', tx('Consommation proportionnelle (L/kWh)', 'Proportional consumption (L/kWh)'), 0.246),
  ],
  // The order is that of the function's parameters, not of the fields above, where `charge` comes
  // after `heures` and `prix`. Copying the field order would feed running hours in as a load.
  calc: (v) => groupe_electrogene(v.P, v.cosphi, v.charge, v.heures, v.prix, v.a, v.b),
  sorties: [
    [tx('Groupe normalisé (kVA)', 'Standard set (kVA)'), (r) => r.kVA],
    [tx('Taux de charge réel (%)', 'Real load (%)'), (r) => r.taux],
    [tx('Gazole (L/h)', 'Diesel (L/h)'), (r) => r.L_h],
    [tx('Gazole par kWh (L/kWh)', 'Diesel per kWh (L/kWh)'), (r) => r.L_kWh],
    [tx('Gazole par jour (L)', 'Diesel per day (L)'), (r) => r.L_j],
    [tx('Coût du carburant ($/kWh)', 'Fuel cost ($/kWh)'), (r) => r.cout_kWh],
    [tx('CO2 émis par jour (kg)', 'CO2 emitted per day (kg)'), (r) => r.co2_j],
  ],
  guide: {
    objet: tx(
      'Choisir un <b>groupe électrogène</b> dans la gamme normalisée et chiffrer le <b>gazole</b> de chaque kilowattheure.',
      'Choose a <b>generating set</b> from the standard range and cost the <b>diesel</b> of every kilowatt-hour.',
    ),
    nomenclature: [
      ['P', tx('Puissance active à fournir', 'Active power to supply'), 'kW'],
      ['cosphi', tx('Facteur de puissance de vos charges', 'Power factor of your loads'), '-'],
      ['charge', tx('Part de la puissance nominale à ne pas dépasser', 'Share of the rated power not to exceed'), '%'],
      ['a', tx('Gazole brûlé à vide, par kW nominal', 'Diesel burnt at no load, per rated kW'), 'L/h'],
      ['b', tx('Gazole ajouté par kWh fourni', 'Diesel added by each kWh supplied'), 'L/kWh'],
      ['S', tx('Puissance apparente nécessaire', 'Apparent power needed'), 'kVA'],
      ['P<sub>n</sub>', tx('Puissance nominale du groupe retenu', 'Rated power of the set chosen'), 'kW'],
    ],
    formules: [
      tx(
        'S = P / cosphi / charge, arrondi à la taille normalisée au-dessus',
        'S = P / cosphi / charge, rounded up to the next standard size',
      ),
      tx('P<sub>n</sub> = 0,8 · kVA (ISO 8528)', 'P<sub>n</sub> = 0.8 · kVA (ISO 8528)'),
      tx('Gazole = a · P<sub>n</sub> + b · P (droite de Willans)', 'Diesel = a · P<sub>n</sub> + b · P (Willans line)'),
      tx('CO2 = 2,68 kg par litre', 'CO2 = 2.68 kg per litre'),
    ],
    resultats: [
      tx(
        'Un groupe travaille au mieux <b>entre 70 et 80 %</b> de sa puissance. Sous 30 %, il encrasse ses soupapes et consomme beaucoup par kWh.',
        'A set works best <b>between 70 and 80%</b> of its power. Below 30% it fouls its valves and burns much per kWh.',
      ),
      tx(
        'Le démarrage direct de gros moteurs peut imposer une taille de plus.',
        'Starting large motors direct on line may call for one size more.',
      ),
    ],
    exemple: tx(
      '120 kW à cosphi 0,8 et 75 % de charge demandent 200 kVA. Le groupe de 200 kVA brûle 42,96 L/h, soit 0,358 L/kWh ; à 1,5 $/L, le kWh coûte 0,537 $ de carburant.',
      '120 kW at cosphi 0.8 and 75% load need 200 kVA. The 200 kVA set burns 42.96 L/h, or 0.358 L/kWh; at $1.5 per litre a kWh costs $0.537 of fuel.',
    ),
  },
})
