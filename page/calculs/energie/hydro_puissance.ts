/*
 * Estimates the power and yearly energy of a hydro site and suggests a family of turbine. Losses
 * reduce the gross head first, then the efficiencies reduce the hydraulic power to the electric
 * one. The turbine choice comes after that, because it needs the electric power along with the
 * flow and the gross head. The result feeds both the listed outputs and the chart, and a failed
 * input check is returned in its place.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { grapheChoixTurbine } from '../graphes/choix_turbine.ts'
import { controler, POSITIF, type Saisie, succes } from '../noyau/index.ts'
import { G } from './pesanteur.ts'

/** Electric power of a hydro site, kW, and its energy, MWh a year. Q in m³/s, H in m, the rest in %. */
export function hydro_puissance(
  Q: Saisie,
  H: Saisie,
  pertes: Saisie = 5,
  eta_t: Saisie = 88,
  eta_g: Saisie = 96,
  fc: Saisie = 60,
) {
  // The loss is a share of the gross head limited to 60%, so at least 40% of the head remains and
  // the net head stays positive.
  const e = controler({
    Q: [Q, tx('le débit turbiné', 'the turbine flow'), POSITIF],
    H: [H, tx('la chute brute', 'the gross head'), { positif: true, max: 2000 }],
    pertes: [pertes, tx('les pertes de charge', 'the head loss'), { min: 0, max: 60 }],
    eta_t: [eta_t, tx('le rendement de la turbine', 'the turbine efficiency'), { positif: true, max: 100 }],
    eta_g: [eta_g, tx("le rendement de l'alternateur", 'the alternator efficiency'), { positif: true, max: 100 }],
    fc: [fc, tx('le facteur de charge', 'the load factor'), { positif: true, max: 100 }],
  })
  if (!e.ok) return e
  const H_nette = e.H * (1 - e.pertes / 100)
  // The 1000 kg/m³ of water and the 1000 W per kW cancel out; both are written to show the units.
  // With the defaults, 9.81 · 0.3 · 38 = 111.83 kW.
  const P_hyd = (1000 * G * e.Q * H_nette) / 1000
  const P_elec = P_hyd * (e.eta_t / 100) * (e.eta_g / 100)
  // Takes the gross head `e.H`, not `H_nette`, so changing the losses affects the choice only
  // through the electric power.
  const { code, nom } = turbine_conseillee(e.Q, e.H, P_elec)
  // Q and H go out again with the results because the chart is drawn from the result and needs
  // them to place the site. The energy counts 8760 hours a year: 94.48 · 8760 · 0.6 / 1000 = 496.6
  // MWh. `m` is in kg/h, 1,080,000 for 0.3 m³/s.
  return succes({
    Q: e.Q,
    H: e.H,
    H_nette,
    P_hyd,
    P_elec,
    E_an: (P_elec * 8760 * (e.fc / 100)) / 1000,
    m: e.Q * 1000 * 3600,
    turbine: nom,
    code_turbine: code,
  })
}

/** Family of turbine for a flow, m³/s, a gross head, m, and an electric power, kW. */
export function turbine_conseillee(Q: number, H: number, P: number): { code: number; nom: string } {
  // The ranges overlap and the first match wins, so the order of these tests is part of the rule.
  // This one must precede the Kaplan test, which would otherwise take 10 m³/s under 1.5 m.
  if (H < 2) return { code: 5, nom: tx('Vis hydrodynamique (chute très basse)', 'Archimedes screw (very low head)') }
  if (H <= 30 && Q >= 1.5) return { code: 3, nom: tx('Kaplan ou hélice', 'Kaplan or propeller') }
  // Above 300 m the head alone decides. From 50 m up, a flow of at most 4 m³/s also needs more
  // than 300 kW: 1 m³/s under 60 m gives Pelton at 400 kW but crossflow at 200 kW.
  if (H > 300 || (H >= 50 && Q <= 4 && P > 300)) return PELTON
  if (P <= 300 && H <= 200) return { code: 4, nom: 'Banki-Michell (crossflow)' }
  // The Pelton case left here is a small site between 200 and 300 m, such as 0.1 m³/s under 250 m
  // for 200 kW. Francis takes what no other test claimed, for instance 5 m³/s under 100 m for 3000
  // kW.
  return H >= 50 && Q <= 0.5 ? PELTON : { code: 2, nom: 'Francis' }
}

/**
 * Declared below the function that returns it, which works because the function reads it only when
 * called, after the module has set it.
 */
const PELTON = { code: 1, nom: 'Pelton' }

export default definirCalcul({
  id: 'hydro_puissance',
  nom: tx("Puissance d'une chute d'eau", 'Power of a hydro site'),
  icone: 'water',
  couleur: '#0369A1',
  champs: [
    essentiel('Q', tx('Q — débit turbiné (m³/s)', 'Q — turbine flow (m³/s)'), 0.3),
    essentiel('H', tx('H — chute brute (m)', 'H — gross head (m)'), 40),
    essentiel(
      'pertes',
      tx("Pertes de charge de l'adduction (% de H)", 'Head loss on the way to the turbine (% of H)'),
      5,
    ),
    essentiel('fc', tx('Facteur de charge annuel (%)', 'Annual load factor (%)'), 60),
    avance('eta_t', tx('Rendement de la turbine (%)', 'Turbine efficiency (%)'), 88),
    avance('eta_g', tx("Rendement de l'alternateur (%)", 'Alternator efficiency (%)'), 96),
  ],
  // `fc` goes last here although its field stands before the two efficiencies; the parameters, not
  // the fields, set the order.
  calc: (v) => hydro_puissance(v.Q, v.H, v.pertes, v.eta_t, v.eta_g, v.fc),
  sorties: [
    [tx('Puissance électrique (kW)', 'Electric power (kW)'), (r) => r.P_elec],
    [tx('Chute nette (m)', 'Net head (m)'), (r) => r.H_nette],
    [tx('Puissance hydraulique (kW)', 'Hydraulic power (kW)'), (r) => r.P_hyd],
    [tx('Énergie annuelle (MWh)', 'Annual energy (MWh)'), (r) => r.E_an],
    [tx("Débit d'eau (kg/h)", 'Water flow (kg/h)'), (r) => r.m],
  ],
  flux_out: (r) => r.m,
  graphe: ['.svg_choix_turbine', grapheChoixTurbine],
  guide: {
    objet: tx(
      "Estimer la <b>puissance</b> et l'<b>énergie annuelle</b> d'une chute d'eau, et choisir la famille de turbine.",
      'Estimate the <b>power</b> and the <b>annual energy</b> of a hydro site, and choose the family of turbine.',
    ),
    nomenclature: [
      ['Q', tx("Débit d'eau que la turbine utilise", 'Flow of water that the turbine uses'), 'm³/s'],
      [
        'H',
        tx("Dénivelé entre la prise d'eau et la turbine", 'Difference in level between the intake and the turbine'),
        'm',
      ],
      [
        'pertes',
        tx('Part de la chute perdue dans le canal et la conduite', 'Share of the head lost in the canal and the pipe'),
        '%',
      ],
      [
        'fc',
        tx(
          "Énergie de l'année, rapportée à une marche à pleine puissance",
          'Energy of the year, set against running at full power',
        ),
        '%',
      ],
      ['eta_t', tx('Rendement de la turbine', 'Turbine efficiency'), '%'],
      ['eta_g', tx("Rendement de l'alternateur", 'Alternator efficiency'), '%'],
    ],
    formules: [
      tx('H<sub>nette</sub> = H · (1 − pertes / 100)', 'H<sub>net</sub> = H · (1 − pertes / 100)'),
      tx('P = 9,81 · Q · H<sub>nette</sub> · eta_t · eta_g', 'P = 9.81 · Q · H<sub>net</sub> · eta_t · eta_g'),
      tx('E = P · 8 760 · fc', 'E = P · 8,760 · fc'),
    ],
    resultats: [
      tx(
        "La <b>chute nette</b> fait la puissance, le <b>facteur de charge</b> fait l'énergie : mesurez la rivière en saison sèche avant de choisir le débit.",
        'The <b>net head</b> makes the power, the <b>load factor</b> makes the energy: measure the river in the dry season before you choose the flow.',
      ),
      tx(
        'Le <b>point rouge</b> du graphique est votre site. Là où plusieurs domaines se recouvrent, comparez les prix et le rendement à faible débit.',
        'The <b>red point</b> on the chart is your site. Where several ranges overlap, compare the prices and the efficiency at low flow.',
      ),
    ],
    exemple: tx(
      '0,3 m³/s sous 40 m avec 5 % de pertes : 38 m de chute nette et 94,48 kW, soit 496,6 MWh par an à 60 %. Une turbine Banki-Michell convient.',
      '0.3 m³/s under 40 m with losses of 5%: a net head of 38 m and 94.48 kW, or 496.6 MWh a year at 60%. A Banki-Michell turbine suits it.',
    ),
  },
})
