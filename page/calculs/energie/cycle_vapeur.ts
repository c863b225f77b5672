/*
 * Follows steam from the boiler through a turbine to the condenser, and gives the electricity
 * made, the fuel burnt and the heat left over. `cycle_vapeur` reads the state of the steam at the
 * inlet, expands it at constant entropy to the exhaust pressure, then corrects that ideal drop
 * with the efficiency of the turbine. The enthalpies found this way, times the mass flow, give the
 * powers and heats. The default export presents the calculation as a form, and the label of the
 * steam flow is exported for the boiler calculation as well.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { calculEnFrancais, controler, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'
import { vap_h_liquide, vap_hs, vap_isentrope, vap_sat, vap_titre } from '../vapeur/proprietes.ts'

/**
 * Electric power of a steam turbine, kW, with the fuel of its boiler and the heat left to its condenser.
 * m in kg/h, pressures in bar absolute, temperatures in °C, efficiencies in %, PCI in MJ/kg.
 */
export function cycle_vapeur(
  m: Saisie,
  p1: Saisie,
  T1: Saisie,
  p2: Saisie,
  eta_is: Saisie = 80,
  eta_g: Saisie = 96,
  T_alim: Saisie = 105,
  eta_ch: Saisie = 85,
  PCI: Saisie = 15,
) {
  // The bounds apply to one input at a time, so they cannot compare the two pressures; that is
  // done just after. `debitVapeur` is a `const` declared below this function, which works because
  // it is read only when the function runs.
  const e = controler({
    m: [m, debitVapeur(), POSITIF],
    p1: [p1, tx("la pression d'admission", 'the inlet pressure'), { min: 1, max: 140 }],
    T1: [T1, tx("la température d'admission", 'the inlet temperature'), { min: 90, max: 600 }],
    p2: [p2, tx("la pression d'échappement", 'the exhaust pressure'), { min: 0.04, max: 60 }],
    eta_is: [eta_is, tx('le rendement isentropique', 'the isentropic efficiency'), { positif: true, max: 100 }],
    eta_g: [eta_g, tx("le rendement de l'alternateur", 'the alternator efficiency'), { positif: true, max: 100 }],
    T_alim: [T_alim, tx("la température de l'eau alimentaire", 'the feedwater temperature'), { min: 5, max: 250 }],
    eta_ch: [eta_ch, tx('le rendement de la chaudière', 'the boiler efficiency'), { positif: true, max: 100 }],
    PCI: [PCI, tx('le pouvoir calorifique', 'the heating value'), POSITIF],
  })
  if (!e.ok) return e
  // The ranges overlap: 10 bar at the inlet and 20 bar at the exhaust both pass the check above.
  // Equal pressures would leave no drop, hence no power, and the steam rate would divide by zero.
  if (e.p2 >= e.p1)
    return refuser(
      tx(
        "La pression d'échappement doit être inférieure à la pression d'admission.",
        'The exhaust pressure must be below the inlet pressure.',
      ),
    )

  // One call gives the enthalpy and the entropy of the same state, along with the superheat and
  // the saturation temperature returned at the end.
  const admission = vap_hs(e.p1, e.T1)
  const h1 = admission.h
  // The ideal turbine keeps the entropy constant, so the inlet entropy and the exhaust pressure
  // fix its outlet state.
  const h2s = vap_isentrope(admission.s, e.p2).h
  const dh_is = h1 - h2s
  // A real turbine converts only part of the ideal drop, and the rest stays in the steam, so `h2`
  // lies above `h2s` when the efficiency is below 100%. In the example of the guide, about 1,070 ×
  // 0.8 = 856 kJ/kg are converted, and `h2` is 3,214 − 856 = 2,358 kJ/kg.
  const h2 = h1 - (dh_is * e.eta_is) / 100

  // In kg/s, a flow times kJ/kg gives kW directly; 20,000 kg/h are 5.556 kg/s.
  const kg_s = e.m / 3600
  // The shaft gives 5.556 × 856, about 4,755 kW, and the alternator passes on 96% of it, 4,565 kW.
  // The loss in the alternator does not return to the steam, so it has no place in `h2` or in the
  // heat of the condenser.
  const P_elec = (kg_s * (h1 - h2) * e.eta_g) / 100
  // Heat taken up between the feedwater and the turbine inlet, about 15,413 kW in the example. It
  // depends on the inlet state and `T_alim`, not on the exhaust pressure.
  const Q_ch = kg_s * (h1 - vap_h_liquide(e.T_alim))
  // Heat released by the fuel, 15,413 / 0.85 or about 18,133 kW. Both the fuel flow and the
  // overall efficiency start from it.
  const Q_foyer = Q_ch / (e.eta_ch / 100)
  // `comb` uses 1 kW = 3.6 MJ/h: 18,133 × 3.6 / 15 = 4,352 kg/h. `rend_global` is 4,565 / 18,133,
  // about 25.2%. `Q_cond` runs down to saturated water at p2, while `Q_ch` starts from water at
  // `T_alim`, so the boiler heat need not equal the shaft power plus the condenser heat: 15,413 kW
  // against 4,755 + 12,037 in the example.
  return succes({
    h1,
    h2s,
    h2,
    dh_is,
    P_elec,
    csv: e.m / P_elec,
    x2: 100 * vap_titre(h2, e.p2),
    Q_ch,
    comb: (Q_foyer * 3.6) / e.PCI,
    Q_cond: kg_s * (h2 - vap_sat(e.p2).hf),
    rend_global: (100 * P_elec) / Q_foyer,
    surchauffe: admission.surchauffe,
    Tsat1: admission.Tsat,
  })
}

/** The vapour of a distillation column has the same French name: no `tx` here. */
export const debitVapeur = () => (calculEnFrancais() ? 'le débit de vapeur' : 'the steam flow')

/**
 * Pressures are absolute in the fields as in the function, so a gauge reading must be raised by
 * the atmospheric pressure first. The figures here lead to the results quoted in `exemple`.
 */
export default definirCalcul({
  id: 'cycle_vapeur',
  nom: tx('Cycle à vapeur (turbine et chaudière)', 'Steam cycle (turbine and boiler)'),
  icone: 'gears',
  couleur: '#B91C1C',
  champs: [
    essentiel('m', tx('m — débit de vapeur (kg/h)', 'm — steam flow (kg/h)'), 20000, { flux_in: true }),
    essentiel('p1', tx("p1 — pression d'admission (bar abs.)", 'p1 — inlet pressure (bar abs.)'), 40),
    essentiel('T1', tx("T1 — température d'admission (°C)", 'T1 — inlet temperature (°C)'), 400),
    essentiel('p2', tx("p2 — pression d'échappement (bar abs.)", 'p2 — exhaust pressure (bar abs.)'), 0.1),
    essentiel('PCI', tx('PCI du combustible (MJ/kg)', 'Lower heating value of the fuel (MJ/kg)'), 15),
    avance('eta_is', tx('Rendement isentropique de la turbine (%)', 'Isentropic efficiency of the turbine (%)'), 80),
    avance('eta_g', tx("Rendement de l'alternateur (%)", 'Alternator efficiency (%)'), 96),
    avance('T_alim', tx("Température de l'eau alimentaire (°C)", 'Feedwater temperature (°C)'), 105),
    avance('eta_ch', tx('Rendement de la chaudière (%)', 'Boiler efficiency (%)'), 85),
  ],
  // `PCI` stands among the main fields but is the last parameter, after the efficiencies and
  // `T_alim`.
  calc: (v) => cycle_vapeur(v.m, v.p1, v.T1, v.p2, v.eta_is, v.eta_g, v.T_alim, v.eta_ch, v.PCI),
  sorties: [
    [tx('Puissance électrique (kW)', 'Electric power (kW)'), (r) => r.P_elec],
    [tx('Consommation de vapeur (kg/kWh)', 'Steam rate (kg/kWh)'), (r) => r.csv],
    [tx("Chute d'enthalpie isentropique (kJ/kg)", 'Isentropic enthalpy drop (kJ/kg)'), (r) => r.dh_is],
    [tx("Titre en vapeur à l'échappement (%)", 'Dryness of the exhaust steam (%)'), (r) => r.x2],
    [tx('Chaleur fournie par la chaudière (kW)', 'Heat given by the boiler (kW)'), (r) => r.Q_ch],
    [tx('Combustible (kg/h)', 'Fuel (kg/h)'), (r) => r.comb],
    [tx('Chaleur cédée au condenseur (kW)', 'Heat given to the condenser (kW)'), (r) => r.Q_cond],
    [tx('Rendement électrique global (%)', 'Overall electric efficiency (%)'), (r) => r.rend_global],
  ],
  // The turbine lets out as much steam as it takes in, so the flow handed on is the `m` entered,
  // whatever the result.
  flux_out: (_, v) => v.m,
  guide: {
    objet: tx(
      "Calculer l'<b>électricité d'une turbine à vapeur</b>, le combustible de sa chaudière et la chaleur à évacuer, d'après les tables de la vapeur IAPWS-IF97.",
      'Work out the <b>electricity of a steam turbine</b>, the fuel of its boiler and the heat to remove, from the IAPWS-IF97 steam tables.',
    ),
    nomenclature: [
      ['m', tx('Vapeur qui entre dans la turbine', 'Steam that enters the turbine'), 'kg/h'],
      ['p1', tx("Pression absolue à l'entrée de la turbine", 'Absolute pressure at the turbine inlet'), 'bar'],
      ['T1', tx("Température de la vapeur à l'entrée", 'Temperature of the steam at the inlet'), '°C'],
      ['p2', tx('Pression absolue à la sortie de la turbine', 'Absolute pressure at the turbine outlet'), 'bar'],
      ['PCI', tx('Pouvoir calorifique inférieur du combustible', 'Lower heating value of the fuel'), 'MJ/kg'],
      [
        'eta_is',
        tx(
          'Part de la détente idéale que la turbine convertit',
          'Share of the ideal expansion that the turbine converts',
        ),
        '%',
      ],
      ['eta_g', tx("Rendement de l'alternateur", 'Alternator efficiency'), '%'],
      [
        'T_alim',
        tx("Température de l'eau à l'entrée de la chaudière", 'Temperature of the water at the boiler inlet'),
        '°C',
      ],
      ['eta_ch', tx('Rendement de la chaudière', 'Boiler efficiency'), '%'],
      [
        'h1, h2',
        tx("Enthalpies de la vapeur à l'entrée et à la sortie", 'Enthalpies of the steam at the inlet and the outlet'),
        'kJ/kg',
      ],
    ],
    formules: [
      tx(
        'h2 = h1 − eta_is · (h1 − h2<sub>s</sub>), h2<sub>s</sub> étant la détente à entropie constante',
        'h2 = h1 − eta_is · (h1 − h2<sub>s</sub>), h2<sub>s</sub> being the expansion at constant entropy',
      ),
      tx('P = m · (h1 − h2) · eta_g / 3 600', 'P = m · (h1 − h2) · eta_g / 3,600'),
      tx(
        'Q<sub>chaudière</sub> = m · (h1 − h<sub>eau</sub>) / 3 600',
        'Q<sub>boiler</sub> = m · (h1 − h<sub>water</sub>) / 3,600',
      ),
      tx(
        'Q<sub>condenseur</sub> = m · (h2 − h<sub>condensat</sub>) / 3 600',
        'Q<sub>condenser</sub> = m · (h2 − h<sub>condensate</sub>) / 3,600',
      ),
    ],
    resultats: [
      tx(
        "<b>À condensation</b> (p2 = 0,05 à 0,1 bar), la turbine donne le plus d'électricité. <b>À contre-pression</b> (2 à 5 bar), elle en donne deux fois moins, mais sa vapeur chauffe encore l'usine.",
        '<b>Condensing</b> (p2 = 0.05 to 0.1 bar), the turbine gives the most electricity. <b>With back-pressure</b> (2 to 5 bar) it gives half as much, but its steam still heats the plant.',
      ),
      tx(
        "Gardez le titre à l'échappement <b>au-dessus de 88 %</b> : les gouttes usent les aubes. S'il est plus bas, surchauffez davantage la vapeur.",
        'Keep the dryness of the exhaust <b>above 88%</b>: droplets wear the blades. If it is lower, superheat the steam more.',
      ),
    ],
    exemple: tx(
      '20 000 kg/h de 40 bar et 400 °C à 0,1 bar : 4 565 kW, soit 4,381 kg de vapeur par kWh, avec un titre de 90,57 %. La chaudière brûle 4 352 kg/h et le condenseur évacue 12 037 kW.',
      '20,000 kg/h from 40 bar and 400 °C to 0.1 bar: 4,565 kW, or 4.381 kg of steam per kWh, with a dryness of 90.57%. The boiler burns 4,352 kg/h and the condenser removes 12,037 kW.',
    ),
  },
})
