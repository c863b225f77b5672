/*
 * Follows the energy of a combustion turbine from its electric power back to the fuel, then
 * forward to the exhaust gas, the heat recovered from it and the power a steam cycle would add.
 * Each step uses the one before, so an error in the fuel flow reaches the gas flow, the heat and
 * the combined efficiency. The function either returns these figures or a refusal, and the
 * definition below connects it to the input fields, the outputs and the guide.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'

/**
 * Fuel and exhaust gas of a combustion turbine of the power P, kW, and what a steam cycle behind it would add.
 * Efficiencies in %, PCI in MJ/kg, afr kg of air per kg of fuel, temperatures in °C, cp_f in kJ/(kg·K).
 */
export function turbine_combustion(
  P: Saisie,
  eta: Saisie = 33,
  PCI: Saisie = 48,
  afr: Saisie = 50,
  T_f: Saisie = 520,
  T_ch: Saisie = 120,
  cp_f: Saisie = 1.1,
  eta_vap: Saisie = 30,
) {
  // `eta` and `PCI` divide below, so they must be positive. `eta_vap` may be zero: no steam power
  // is added then, and the combined efficiency falls back to that of the turbine alone.
  const e = controler({
    P: [P, tx('la puissance électrique', 'the electric power'), POSITIF],
    eta: [eta, tx('le rendement électrique', 'the electric efficiency'), { positif: true, max: 60 }],
    PCI: [PCI, tx('le pouvoir calorifique', 'the heating value'), POSITIF],
    afr: [afr, tx('le rapport air / combustible', 'the air to fuel ratio'), { min: 15 }],
    T_f: [T_f, tx('la température des fumées', 'the exhaust gas temperature'), { min: 100, max: 700 }],
    T_ch: [T_ch, tx('la température à la cheminée', 'the stack temperature'), { min: 60, max: 700 }],
    cp_f: [cp_f, tx('la chaleur massique des fumées', 'the specific heat of the exhaust gas'), POSITIF],
    eta_vap: [eta_vap, tx('le rendement du cycle vapeur', 'the steam cycle efficiency'), { min: 0, max: 45 }],
  })
  if (!e.ok) return e
  // The permitted ranges of the two temperatures overlap, so each can pass its own check while the
  // pair makes no sense, such as 300 °C at the stack for gas leaving at 250 °C. Equal values are
  // refused too, as no heat would be recovered.
  if (e.T_ch >= e.T_f)
    return refuser(
      tx(
        'La cheminée doit être plus froide que la sortie de la turbine.',
        'The stack must be colder than the turbine outlet.',
      ),
    )
  // Heat released by the fuel, in kW: 25,000 / 0.33 = 75,758. The fuel flow and the combined
  // efficiency both start from it.
  const foyer = e.P / (e.eta / 100)
  // One kW is 3.6 MJ per hour, so dividing by MJ/kg gives kg/h: 75,758 · 3.6 / 48 = 5682.
  const comb = (foyer * 3.6) / e.PCI
  // The gas carries the fuel's own mass as well as the air, hence the 1: 5682 · 51 is about
  // 289,770 kg/h.
  const m_f = comb * (1 + e.afr)
  // Dividing by 3600 turns kg/h into kg/s, so that kJ/(kg·K) times the cooling in K gives kW:
  // 80.49 · 1.1 · 400 = 35,417.
  const Q_recup = (m_f / 3600) * e.cp_f * (e.T_f - e.T_ch)
  const P_vap = (Q_recup * e.eta_vap) / 100
  // The steam power is set against the same fuel, since the recovery burns none of its own:
  // (25,000 + 10,625) / 75,758 = 47%. P cancels out of this ratio, so the size of the turbine does
  // not change it. `heat_rate` depends on `eta` alone: 3600 / 0.33 = 10,909 kJ/kWh.
  return succes({
    comb,
    heat_rate: 3600 / (e.eta / 100),
    m_f,
    Q_recup,
    P_vap,
    rend_cc: (100 * (e.P + P_vap)) / foyer,
  })
}

/**
 * P starts at 25,000 only here; the other starting values repeat the function's default
 * parameters. The figures in the guide's example come from these values and go stale if one of
 * them changes.
 */
export default definirCalcul({
  id: 'turbine_combustion',
  nom: tx('Turbine à combustion (fumées et récupération)', 'Combustion turbine (exhaust gas and heat recovery)'),
  icone: 'wind',
  couleur: '#B91C1C',
  champs: [
    essentiel('P', tx('P — puissance électrique (kW)', 'P — electric power (kW)'), 25000),
    essentiel('eta', tx('Rendement électrique (%)', 'Electric efficiency (%)'), 33),
    essentiel('PCI', tx('PCI du combustible (MJ/kg)', 'Lower heating value of the fuel (MJ/kg)'), 48),
    essentiel('T_f', tx('Température des fumées (°C)', 'Exhaust gas temperature (°C)'), 520),
    avance(
      'T_ch',
      tx('Température à la cheminée après récupération (°C)', 'Stack temperature after heat recovery (°C)'),
      120,
    ),
    avance('afr', tx('Rapport massique air / combustible', 'Air to fuel ratio by mass'), 50),
    avance('cp_f', tx('Chaleur massique des fumées (kJ/kg/K)', 'Specific heat of the exhaust gas (kJ/kg/K)'), 1.1),
    avance('eta_vap', tx("Rendement d'un cycle vapeur ajouté (%)", 'Efficiency of an added steam cycle (%)'), 30),
  ],
  // `afr` is the fourth argument but comes after both temperatures in the fields. Following the
  // field order would put 520 in the place of the air ratio, which has no upper bound to catch it.
  calc: (v) => turbine_combustion(v.P, v.eta, v.PCI, v.afr, v.T_f, v.T_ch, v.cp_f, v.eta_vap),
  sorties: [
    [tx('Combustible (kg/h)', 'Fuel (kg/h)'), (r) => r.comb],
    [tx('Consommation spécifique (kJ/kWh)', 'Heat rate (kJ/kWh)'), (r) => r.heat_rate],
    [tx('Débit de fumées (kg/h)', 'Exhaust gas flow (kg/h)'), (r) => r.m_f],
    [tx('Chaleur récupérable (kW)', 'Recoverable heat (kW)'), (r) => r.Q_recup],
    [tx("Puissance d'un cycle vapeur ajouté (kW)", 'Power of an added steam cycle (kW)'), (r) => r.P_vap],
    [tx('Rendement en cycle combiné (%)', 'Combined-cycle efficiency (%)'), (r) => r.rend_cc],
  ],
  guide: {
    objet: tx(
      "Estimer le combustible et les <b>fumées d'une turbine à combustion</b>, et ce qu'un cycle à vapeur placé derrière ajouterait.",
      'Estimate the fuel and the <b>exhaust gas of a combustion turbine</b>, and what a steam cycle behind it would add.',
    ),
    nomenclature: [
      ['P', tx('Puissance électrique de la turbine', 'Electric power of the turbine'), 'kW'],
      ['eta', tx('Rendement électrique de la turbine seule', 'Electric efficiency of the turbine alone'), '%'],
      ['PCI', tx('Pouvoir calorifique inférieur du combustible', 'Lower heating value of the fuel'), 'MJ/kg'],
      [
        'T_f',
        tx('Température des fumées à la sortie de la turbine', 'Temperature of the exhaust gas at the turbine outlet'),
        '°C',
      ],
      ['T_ch', tx('Température des fumées à la cheminée', 'Temperature of the gas at the stack'), '°C'],
      ['afr', tx('Air par kg de combustible', 'Air per kg of fuel'), 'kg/kg'],
      ['cp_f', tx('Chaleur massique des fumées', 'Specific heat of the exhaust gas'), 'kJ/(kg·K)'],
      [
        'eta_vap',
        tx(
          'Part de la chaleur récupérée que la vapeur change en électricité',
          'Share of the recovered heat that steam turns into electricity',
        ),
        '%',
      ],
    ],
    formules: [
      tx('Combustible = 3,6 · P / (eta · PCI)', 'Fuel = 3.6 · P / (eta · PCI)'),
      tx('Consommation spécifique = 3 600 / eta', 'Heat rate = 3,600 / eta'),
      tx('Fumées = combustible · (1 + afr)', 'Exhaust gas = fuel · (1 + afr)'),
      tx(
        'Q = fumées · cp_f · (T_f − T_ch) / 3 600 et P<sub>vapeur</sub> = eta_vap · Q',
        'Q = exhaust gas · cp_f · (T_f − T_ch) / 3,600 and P<sub>steam</sub> = eta_vap · Q',
      ),
    ],
    resultats: [
      tx(
        'Une turbine seule atteint 30 à 40 %, un <b>cycle combiné</b> 50 à 60 %.',
        'A turbine alone reaches 30 to 40%, a <b>combined cycle</b> 50 to 60%.',
      ),
      tx(
        'La <b>chaleur</b> lui coûte cher : environ 0,7 % de puissance par degré au-dessus de 15 °C, soit 14 % de moins à 35 °C.',
        '<b>Hot weather</b> costs it dearly: some 0.7% of its power for each degree above 15 °C, or 14% less at 35 °C.',
      ),
    ],
    exemple: tx(
      '25 000 kW à 33 % : 5 682 kg/h de gaz et 289 770 kg/h de fumées à 520 °C. Un cycle à vapeur ajouterait 10 625 kW et porterait le rendement à 47 %.',
      '25,000 kW at 33%: 5,682 kg/h of gas and 289,770 kg/h of exhaust gas at 520 °C. A steam cycle would add 10,625 kW and bring the efficiency to 47%.',
    ),
  },
})
