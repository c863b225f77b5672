/*
 * Sizes an anaerobic digester and estimates its gas, power and digestate from one daily feed. The
 * inputs pass through `controler` first, then a chain runs from volatile matter to methane, and
 * from methane to biogas, energy and power; the volume depends on feed and residence time alone.
 * Refusals and results leave by the same return value, told apart by `ok`. The calculator
 * definition at the end supplies the fields, passes their values to the function and picks the
 * figures to show, so field keys, parameter order and result names must stay in step.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'
import { RENDEMENTS_EXCESSIFS } from './cogeneration.ts'

/**
 * Biogas, volume and power of an anaerobic digester. Q in t/d; dry matter, volatile matter, methane and efficiencies
 * in %; B0 in Nm³ of methane per t of volatile matter, HRT in days.
 */
export function digesteur_biogaz(
  Q: Saisie,
  MS: Saisie = 10,
  MV: Saisie = 80,
  B0: Saisie = 250,
  HRT: Saisie = 30,
  CH4: Saisie = 60,
  eta_el: Saisie = 38,
  eta_th: Saisie = 45,
) {
  // Each entry holds the value, its name for messages and its bounds. Some bounds protect the
  // divisions below: CH4 of at least 30 keeps `methane` at 0.3 or more, and a positive Q and HRT
  // keep V above zero for the organic load.
  const e = controler({
    Q: [Q, tx('la quantité de substrat', 'the amount of substrate'), POSITIF],
    MS: [MS, tx('la matière sèche', 'the dry matter'), { positif: true, max: 40 }],
    MV: [MV, tx('la matière volatile', 'the volatile matter'), { positif: true, max: 100 }],
    B0: [B0, tx('le potentiel méthanogène', 'the methane potential'), { positif: true, max: 800 }],
    HRT: [HRT, tx('le temps de séjour', 'the residence time'), { positif: true, max: 200 }],
    CH4: [CH4, tx('la teneur en méthane', 'the methane content'), { min: 30, max: 99 }],
    eta_el: [eta_el, tx('le rendement électrique', 'the electric efficiency'), { min: 0, max: 50 }],
    eta_th: [eta_th, tx('le rendement thermique', 'the thermal efficiency'), { min: 0, max: 70 }],
  })
  if (!e.ok) return e
  // Needs both efficiencies, so it cannot be a bound on one field: 50 and 70 each pass alone but
  // add up to 120. A sum of exactly 95 is accepted; the defaults give 38 + 45 = 83.
  if (e.eta_el + e.eta_th > 95) return refuser(RENDEMENTS_EXCESSIFS)
  const methane = e.CH4 / 100
  // Volatile matter is a share of the dry matter, not of the raw feed, hence the two factors: 50 ·
  // 0.10 · 0.80 = 4 t/d.
  const MV_tj = e.Q * (e.MS / 100) * (e.MV / 100)
  const CH4_j = MV_tj * e.B0
  // B0 counts methane only, so the whole gas is larger: 4 · 250 = 1000 Nm³ of methane at 60% make
  // 1666.7 Nm³ of biogas. A lower CH4 raises the biogas but leaves the energy unchanged, since
  // that comes from `CH4_j`.
  const biogaz_j = CH4_j / methane
  const E_prim = CH4_j * 9.97 // kWh per Nm³ of methane
  // Tonnes per day times days gives m³ only by counting one tonne of substrate as one m³: 50 · 30
  // = 1500.
  const V = e.Q * e.HRT
  // what is not methane counts as carbon dioxide; kg/Nm³ of the two
  const digestat_tj = e.Q - (biogaz_j * (methane * 0.717 + (1 - methane) * 1.977)) / 1000
  // The energy is per day, so dividing by 24 hours gives kW: 9970 · 0.38 / 24 = 157.9. In `Bv` the
  // feed cancels out, leaving 0.08 · 1000 / 30 = 2.667 kg per m³ and day, so only MS, MV and HRT
  // change the load. The digestate is the feed less the mass of gas: 50 − 2.035 = 47.965 t/d.
  return succes({
    MV_tj,
    CH4_j,
    biogaz_j,
    E_prim,
    P_el: (E_prim * (e.eta_el / 100)) / 24,
    P_th: (E_prim * (e.eta_th / 100)) / 24,
    V,
    Bv: (MV_tj * 1000) / V,
    digestat_tj,
    m_out: (digestat_tj * 1000) / 24,
  })
}

/**
 * The starting values repeat the default parameters of the function, except Q, which has its
 * default of 50 only here. Change both places together, and the worked example in the guide with
 * them.
 */
export default definirCalcul({
  id: 'digesteur_biogaz',
  nom: tx('Méthanisation (biogaz et digesteur)', 'Anaerobic digestion (biogas and digester)'),
  icone: 'bacteria',
  couleur: '#15803D',
  champs: [
    essentiel('Q', tx('Q — substrat (t/j)', 'Q — substrate (t/d)'), 50),
    essentiel('MS', tx('Matière sèche (% du brut)', 'Dry matter (% as received)'), 10),
    essentiel('MV', tx('Matière volatile (% de la matière sèche)', 'Volatile matter (% of dry matter)'), 80),
    essentiel(
      'B0',
      tx('Potentiel méthanogène (Nm³ CH4 par t de MV)', 'Methane potential (Nm³ CH4 per t of volatile matter)'),
      250,
    ),
    essentiel('HRT', tx('Temps de séjour (j)', 'Residence time (d)'), 30),
    avance('CH4', tx('Méthane dans le biogaz (%)', 'Methane in the biogas (%)'), 60),
    avance('eta_el', tx('Rendement électrique du moteur (%)', 'Electric efficiency of the engine (%)'), 38),
    avance('eta_th', tx('Rendement thermique du moteur (%)', 'Thermal efficiency of the engine (%)'), 45),
  ],
  // Arguments go by position and the parameters share one type, so the compiler would not notice
  // two of them swapped.
  calc: (v) => digesteur_biogaz(v.Q, v.MS, v.MV, v.B0, v.HRT, v.CH4, v.eta_el, v.eta_th),
  sorties: [
    [tx('Biogaz (Nm³/j)', 'Biogas (Nm³/d)'), (r) => r.biogaz_j],
    [tx('Méthane (Nm³/j)', 'Methane (Nm³/d)'), (r) => r.CH4_j],
    [tx('Volume utile du digesteur (m³)', 'Working volume of the digester (m³)'), (r) => r.V],
    [
      tx('Charge organique (kg MV par m³ et par jour)', 'Organic load (kg of volatile matter per m³ and day)'),
      (r) => r.Bv,
    ],
    [tx('Puissance électrique (kW)', 'Electric power (kW)'), (r) => r.P_el],
    [tx('Chaleur récupérable (kW)', 'Recoverable heat (kW)'), (r) => r.P_th],
    [tx('Digestat (t/j)', 'Digestate (t/d)'), (r) => r.digestat_tj],
  ],
  // Hands on the digestate in kg/h, about 1998.5 with the defaults, while the last output shows
  // the same flow in t/d.
  flux_out: (r) => r.m_out,
  guide: {
    objet: tx(
      "Dimensionner un <b>digesteur</b> et prévoir le <b>biogaz</b>, l'électricité et la chaleur qu'un substrat peut donner.",
      'Size a <b>digester</b> and plan the <b>biogas</b>, electricity and heat that a substrate can give.',
    ),
    nomenclature: [
      ['Q', tx('Substrat introduit par jour', 'Substrate fed per day'), tx('t/j', 't/d')],
      ['MS', tx('Matière sèche du substrat', 'Dry matter of the substrate'), '%'],
      ['MV', tx('Part de la matière sèche qui peut fermenter', 'Share of the dry matter that can ferment'), '%'],
      [
        'B0',
        tx(
          'Méthane par tonne de matière volatile : 200 à 250 pour un lisier, 350 pour un ensilage, 450 pour des restes de cuisine',
          'Methane per tonne of volatile matter: 200 to 250 for slurry, 350 for silage, 450 for kitchen waste',
        ),
        'Nm³/t',
      ],
      [
        'HRT',
        tx('Temps que le substrat passe dans le digesteur', 'Time that the substrate spends in the digester'),
        tx('j', 'd'),
      ],
      ['CH4', tx('Méthane dans le biogaz', 'Methane in the biogas'), '%'],
      ['eta_el', tx('Part du biogaz changée en électricité', 'Share of the biogas turned into electricity'), '%'],
      ['eta_th', tx('Part du biogaz récupérée en chaleur', 'Share of the biogas recovered as heat'), '%'],
    ],
    formules: [
      tx('Matière volatile = Q · MS · MV', 'Volatile matter = Q · MS · MV'),
      tx('Méthane = matière volatile · B0, à 9,97 kWh/Nm³', 'Methane = volatile matter · B0, at 9.97 kWh/Nm³'),
      'V = Q · HRT',
      tx('Charge organique = matière volatile / V', 'Organic load = volatile matter / V'),
    ],
    resultats: [
      tx(
        "Une charge organique de <b>2 à 4 kg par m³ et par jour</b> est courante. Au-delà, le digesteur risque l'acidification : allongez le temps de séjour.",
        'An organic load of <b>2 to 4 kg per m³ and day</b> is common. Above that the digester may turn acid: extend the residence time.',
      ),
      tx(
        'Une part de la chaleur, 20 à 40 %, sert à garder le digesteur à 38 °C.',
        'Part of the heat, 20 to 40%, keeps the digester at 38 °C.',
      ),
    ],
    exemple: tx(
      "50 t/j de lisier à 10 % de matière sèche : 1 000 Nm³ de méthane par jour dans un digesteur de 1 500 m³, chargé à 2,667 kg/m³. Le moteur donne 157,9 kW d'électricité et 186,9 kW de chaleur.",
      '50 t/d of slurry with 10% dry matter: 1,000 Nm³ of methane a day in a digester of 1,500 m³, loaded at 2.667 kg/m³. The engine gives 157.9 kW of electricity and 186.9 kW of heat.',
    ),
  },
})
