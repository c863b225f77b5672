import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { grapheTensionCellule } from '../graphes/tension_cellule.ts'
import { controler, fmtGrapheCalcul, NON_NEGATIF, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'
import { h_libre } from './chimie.ts'
import { FARADAY, M_H2SO4 } from './constantes.ts'
import { METAUX_EW, type ParametresEw, tension_thermoneutre, termes_tension } from './electrolyse.ts'

/**
 * Voltage, energy and heat of an electrowinning cell.
 * j in A/m², C_M and C_acide in g/L, T_C in °C, eta in %; the rest as in `ParametresEw`, k_m in m/s.
 */
export function tension_cellule(
  metal: Saisie = 'cuivre',
  j: Saisie = 300,
  C_M: Saisie = 40,
  C_acide: Saisie = 180,
  T_C: Saisie = 50,
  I_kA: Saisie = 36,
  eta: Saisie = 92,
  d: Saisie = 4,
  kappa: Saisie = 60,
  bulles: Saisie = 5,
  contacts: Saisie = 0.15,
  i0_c: Saisie = 10,
  alpha_c: Saisie = 0.5,
  b_a: Saisie = 0.12,
  i0_a: Saisie = 0.01,
  k_m: Saisie = 7e-6,
  Ka: Saisie = 0.0102,
) {
  const m = METAUX_EW.get(String(metal))
  if (!m) return refuser(tx('Métal inconnu.', 'Unknown metal.'))
  const e = controler({
    j: [j, tx('la densité de courant', 'the current density'), POSITIF],
    C_M: [C_M, tx("le métal dans l'électrolyte", 'the metal in the electrolyte'), POSITIF],
    C_acide: [C_acide, tx("l'acide libre", 'the free acid'), NON_NEGATIF],
    T_C: [T_C, tx('la température', 'the temperature'), { min: 0, max: 99 }],
    I_kA: [I_kA, tx('le courant par cellule', 'the current per cell'), POSITIF],
    eta: [eta, tx('le rendement de courant', 'the current efficiency'), { positif: true, max: 100 }],
    d: [d, tx('la distance anode-cathode', 'the distance between anode and cathode'), POSITIF],
    kappa: [kappa, tx('la conductivité', 'the conductivity'), POSITIF],
    bulles: [bulles, tx("le gaz dans l'électrolyte", 'the gas in the electrolyte'), { min: 0, max: 60 }],
    contacts: [contacts, tx('les pertes de contacts', 'the contact losses'), NON_NEGATIF],
    i0_c: [i0_c, tx("le courant d'échange cathodique", 'the exchange current of the cathode'), POSITIF],
    alpha_c: [alpha_c, tx('le coefficient de transfert', 'the transfer coefficient'), { positif: true, max: 0.99 }],
    b_a: [b_a, tx('la pente de Tafel', 'the Tafel slope'), POSITIF],
    i0_a: [i0_a, tx("le courant d'échange anodique", 'the exchange current of the anode'), POSITIF],
    k_m: [k_m, tx('le coefficient de transfert de matière', 'the mass transfer coefficient'), POSITIF],
    Ka: [Ka, tx('la constante du bisulfate', 'the bisulphate constant'), POSITIF],
  })
  if (!e.ok) return e
  const c_M = e.C_M / m.M
  const acide = e.C_acide / M_H2SO4
  const h = h_libre(2 * acide, acide + c_M, e.Ka)
  const j_lim = 2 * FARADAY * e.k_m * c_M * 1000
  if (e.j >= j_lim)
    return refuser(
      tx(
        "La densité de courant dépasse le courant limite (%s A/m²) : le métal ne se dépose plus, l'hydrogène se dégage.",
        'The current density exceeds the limiting current (%s A/m²): the metal is no longer deposited, hydrogen is given off.',
      ),
      fmtGrapheCalcul(j_lim, 3),
    )

  const par: ParametresEw = {
    m,
    T_K: e.T_C + 273.15,
    c_M,
    h,
    b_a: e.b_a,
    i0_a: e.i0_a,
    i0_c: e.i0_c,
    alpha_c: e.alpha_c,
    d: e.d,
    kappa: e.kappa,
    bulles: e.bulles,
    contacts: e.contacts,
  }
  const termes = termes_tension(e.j, j_lim, par)
  const U = termes.E_rev + termes.eta_a + termes.eta_c + termes.eta_conc + termes.ohm + termes.contacts
  const E_tn = tension_thermoneutre(m)
  const rendement = e.eta / 100
  /** Charge that deposits a gram of metal, C. */
  const charge = (2 * FARADAY) / (m.M * rendement)
  return succes({
    metal: String(metal),
    nom: m.nom,
    j: e.j,
    ...termes,
    U,
    E_tn,
    pH: -Math.log10(h),
    j_lim,
    ratio: (100 * e.j) / j_lim,
    SEC: (U * charge) / 3.6,
    P_cellule: U * e.I_kA,
    prod_kgh: (e.I_kA * 3600) / charge,
    chaleur: (U - rendement * E_tn) * e.I_kA,
    par,
  })
}

export default definirCalcul({
  id: 'tension_cellule',
  nom: tx("Tension de cellule d'électro-extraction", 'Electrowinning cell voltage'),
  icone: 'car-battery',
  couleur: '#8B5CF6',
  champs: [
    essentiel('metal', tx('Métal déposé', 'Metal deposited'), 'cuivre', { choix: [...METAUX_EW.keys()] }),
    essentiel('j', tx('j — densité de courant (A/m²)', 'j — current density (A/m²)'), 300),
    essentiel('C_M', tx("Métal dans l'électrolyte (g/L)", 'Metal in the electrolyte (g/L)'), 40),
    essentiel('C_acide', tx('Acide sulfurique libre (g/L)', 'Free sulphuric acid (g/L)'), 180),
    essentiel('T_C', tx("Température de l'électrolyte (°C)", 'Temperature of the electrolyte (°C)'), 50),
    essentiel('I_kA', tx('Courant par cellule (kA)', 'Current per cell (kA)'), 36),
    essentiel('eta', tx('Rendement de courant (%)', 'Current efficiency (%)'), 92),
    avance('d', tx('Distance anode-cathode (cm)', 'Distance between anode and cathode (cm)'), 4),
    avance('kappa', tx("Conductivité de l'électrolyte (S/m)", 'Conductivity of the electrolyte (S/m)'), 60),
    avance('bulles', tx("Gaz dans l'électrolyte (% du volume)", 'Gas in the electrolyte (% of the volume)'), 5),
    avance('contacts', tx('Pertes de contacts et de barres (V)', 'Losses of contacts and bars (V)'), 0.15),
    avance('b_a', tx("Pente de Tafel de l'anode (V/décade)", 'Tafel slope of the anode (V/decade)'), 0.12),
    avance('i0_a', tx("Courant d'échange de l'anode (A/m²)", 'Exchange current of the anode (A/m²)'), 0.01),
    avance('i0_c', tx("Courant d'échange de la cathode (A/m²)", 'Exchange current of the cathode (A/m²)'), 10),
    avance('alpha_c', tx('Coefficient de transfert de la cathode', 'Transfer coefficient of the cathode'), 0.5),
    avance('k_m', tx('Coefficient de transfert de matière (m/s)', 'Mass transfer coefficient (m/s)'), 7e-6),
    avance('Ka', tx('Constante de HSO₄⁻ (mol/L)', 'Constant of HSO₄⁻ (mol/L)'), 0.0102),
  ],
  calc: (v) =>
    tension_cellule(
      v.metal,
      v.j,
      v.C_M,
      v.C_acide,
      v.T_C,
      v.I_kA,
      v.eta,
      v.d,
      v.kappa,
      v.bulles,
      v.contacts,
      v.i0_c,
      v.alpha_c,
      v.b_a,
      v.i0_a,
      v.k_m,
      v.Ka,
    ),
  sorties: [
    [tx('Tension réversible (V)', 'Reversible voltage (V)'), (r) => r.E_rev],
    [tx("Surtension de l'anode, oxygène (V)", 'Overpotential of the anode, oxygen (V)'), (r) => r.eta_a],
    [tx('Surtension de la cathode (V)', 'Overpotential of the cathode (V)'), (r) => r.eta_c + r.eta_conc],
    [tx("Chute ohmique dans l'électrolyte (V)", 'Ohmic drop in the electrolyte (V)'), (r) => r.ohm],
    [tx('Contacts et barres (V)', 'Contacts and bars (V)'), (r) => r.contacts],
    [tx('Tension de cellule (V)', 'Cell voltage (V)'), (r) => r.U],
    [tx('Tension thermoneutre (V)', 'Thermoneutral voltage (V)'), (r) => r.E_tn],
    [tx('Courant limite (A/m²)', 'Limiting current (A/m²)'), (r) => r.j_lim],
    [tx('j / j limite (%)', 'j / limiting j (%)'), (r) => r.ratio],
    [tx('Énergie spécifique (kWh/t)', 'Specific energy (kWh/t)'), (r) => r.SEC],
    [tx('Production par cellule (kg/h)', 'Production per cell (kg/h)'), (r) => r.prod_kgh],
    [tx('Chaleur dégagée par cellule (kW)', 'Heat released per cell (kW)'), (r) => r.chaleur],
  ],
  graphe: ['.svg_tension_cellule', grapheTensionCellule],
  guide: {
    objet: tx(
      "Voir <b>où va chaque volt</b> d'une cellule d'électro-extraction, et ce qu'il coûte en énergie et en chaleur.",
      'See <b>where every volt</b> of an electrowinning cell goes, and what it costs in energy and heat.',
    ),
    nomenclature: [
      ['j', tx('Courant par surface de cathode', 'Current per area of cathode'), 'A/m²'],
      ['C_M', tx("Métal dissous dans l'électrolyte", 'Metal dissolved in the electrolyte'), 'g/L'],
      ['C_acide', tx('Acide sulfurique libre', 'Free sulphuric acid'), 'g/L'],
      ['T_C', tx("Température de l'électrolyte", 'Temperature of the electrolyte'), '°C'],
      ['I_kA', tx('Courant qui traverse une cellule', 'Current through a cell'), 'kA'],
      ['eta', tx('Part du courant qui dépose du métal', 'Share of the current that deposits metal'), '%'],
      ['d', tx('Distance entre anode et cathode', 'Distance between anode and cathode'), 'cm'],
      [
        'kappa',
        tx("Conductivité de l'électrolyte sans bulles", 'Conductivity of the electrolyte without bubbles'),
        'S/m',
      ],
      ['bulles', tx("Oxygène en bulles dans l'électrolyte", 'Oxygen bubbles in the electrolyte'), '%'],
      ['contacts', tx('Pertes dans les contacts et les barres', 'Losses in contacts and bars'), 'V'],
      [
        'b_a',
        tx(
          "Surtension de l'anode quand le courant décuple",
          'Overpotential of the anode when the current grows tenfold',
        ),
        'V',
      ],
      ['i0_a', tx("Courant d'échange de l'anode", 'Exchange current of the anode'), 'A/m²'],
      ['i0_c', tx("Courant d'échange de la cathode", 'Exchange current of the cathode'), 'A/m²'],
      ['alpha_c', tx('Coefficient de transfert de la cathode', 'Transfer coefficient of the cathode'), '-'],
      [
        'k_m',
        tx('Vitesse à laquelle le métal rejoint la cathode', 'Speed at which the metal reaches the cathode'),
        'm/s',
      ],
      ['Ka', tx('Constante de dissociation de HSO₄⁻', 'Dissociation constant of HSO₄⁻'), 'mol/L'],
      [
        'E<sub>tn</sub>',
        tx(
          'Tension thermoneutre : au-dessus, la cellule chauffe',
          'Thermoneutral voltage: above it, the cell heats up',
        ),
        'V',
      ],
    ],
    formules: [
      'M²⁺ + H₂O → M + ½ O₂ + 2 H⁺',
      tx(
        'E<sub>rev</sub> = E₂₅ − (E<sub>tn</sub> − E₂₅) · (T − 298,15) / 298,15 + R · T / 2F · ln([H⁺]² / [M²⁺])',
        'E<sub>rev</sub> = E₂₅ − (E<sub>tn</sub> − E₂₅) · (T − 298.15) / 298.15 + R · T / 2F · ln([H⁺]² / [M²⁺])',
      ),
      'E<sub>tn</sub> = ΔH / 2F',
      'η<sub>anode</sub> = b_a · log(j / i0_a)',
      'j = i0_c · (e<sup>α · 2F · η / RT</sup> − e<sup>−(1 − α) · 2F · η / RT</sup>)',
      'η<sub>conc</sub> = R · T / 2F · ln(1 / (1 − j / j<sub>lim</sub>)), j<sub>lim</sub> = 2F · k_m · [M²⁺]',
      'U = E<sub>rev</sub> + η<sub>anode</sub> + η<sub>cathode</sub> + η<sub>conc</sub> + j · d / kappa + contacts',
      tx(
        'Énergie = 2F · U / (3,6 · M · eta) ; chaleur = (U − eta · E<sub>tn</sub>) · I',
        'Energy = 2F · U / (3.6 · M · eta); heat = (U − eta · E<sub>tn</sub>) · I',
      ),
    ],
    resultats: [
      tx(
        "La réaction elle-même ne prend que la <b>moitié de la tension</b> ; l'anode est la première perte.",
        'The reaction itself takes only <b>half of the voltage</b>; the anode is the first loss.',
      ),
      tx(
        'Restez <b>sous 40 % du courant limite</b> : plus près, le dépôt devient rugueux et provoque des courts-circuits.',
        'Stay <b>below 40% of the limiting current</b>: closer to it the deposit turns rough and causes short circuits.',
      ),
      tx(
        "Rapprocher les électrodes ou chauffer l'électrolyte réduit la chute ohmique.",
        'Bringing the electrodes closer or heating the electrolyte reduces the ohmic drop.',
      ),
      tx(
        "La chaleur dégagée s'évacue par l'évaporation et par l'électrolyte qui circule.",
        'The heat released leaves by evaporation and with the electrolyte that circulates.',
      ),
    ],
    exemple: tx(
      "Cuivre à 300 A/m², 40 g/L de métal, 180 g/L d'acide et 50 °C : 1,88 V, soit 1 725 kWh/t. Une cellule de 36 kA dépose 39,3 kg/h et dégage 29,8 kW de chaleur, à 35 % du courant limite.",
      'Copper at 300 A/m², 40 g/L of metal, 180 g/L of acid and 50 °C: 1.88 V, or 1,725 kWh/t. A cell of 36 kA deposits 39.3 kg/h and gives off 29.8 kW of heat, at 35% of the limiting current.',
    ),
  },
})
