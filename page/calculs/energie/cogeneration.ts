/*
 * Puts figures on a unit that makes electricity and useful heat from the same gas. `cogeneration`
 * starts from the electric power and goes back to the heat of the gas burnt, from which the gas
 * flow and the recovered heat follow. It then compares that gas with what a separate power plant
 * and a separate boiler would need for the same output. Yearly energies are the powers times the
 * running hours, and the default export shows the results in a form.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'

/** Gas, heat and primary energy saving of a cogeneration unit of the power P, kW; efficiencies in %, PCI in kWh/Nm³. */
export function cogeneration(
  P: Saisie,
  eta_el: Saisie = 38,
  eta_th: Saisie = 45,
  PCI: Saisie = 6,
  heures: Saisie = 7500,
  ref_el: Saisie = 52.5,
  ref_th: Saisie = 90,
) {
  // `eta_el`, `PCI` and both references are divisors, so they must be above zero. `eta_th` may be
  // 0, for a unit whose heat is lost, and `heures` may be 0 too; 8760 is 365 days of 24 hours.
  const e = controler({
    P: [P, tx('la puissance électrique', 'the electric power'), POSITIF],
    eta_el: [eta_el, tx('le rendement électrique', 'the electric efficiency'), { positif: true, max: 60 }],
    eta_th: [eta_th, tx('le rendement thermique', 'the thermal efficiency'), { min: 0, max: 80 }],
    PCI: [PCI, tx('le pouvoir calorifique du gaz', 'the heating value of the gas'), POSITIF],
    heures: [heures, tx('les heures de marche', 'the running hours'), { min: 0, max: 8760 }],
    ref_el: [
      ref_el,
      tx('le rendement électrique de référence', 'the reference electric efficiency'),
      { positif: true, max: 70 },
    ],
    ref_th: [
      ref_th,
      tx('le rendement thermique de référence', 'the reference thermal efficiency'),
      { positif: true, max: 100 },
    ],
  })
  if (!e.ok) return e
  const rend = e.eta_el + e.eta_th
  // The separate bounds of 60% and 80% would let the sum reach 140%, so it needs its own test.
  // Exactly 95% is still accepted.
  if (rend > 95) return refuser(RENDEMENTS_EXCESSIFS)
  // Heat released by the gas, in kW, on which both efficiencies are based: 190 / 0.38 = 500 kW.
  // Gas flow and recovered heat both start from it.
  const foyer = e.P / (e.eta_el / 100)
  // 500 × 45 / 100 = 225 kW. The rest, 500 − 190 − 225 = 85 kW, is lost.
  const P_th = (foyer * e.eta_th) / 100
  // For `PES`, the bracket is the gas that separate plants would need for one unit burnt here: 45
  // / 90 + 38 / 52.5 = 1.2238, so the saving is 1 − 1 / 1.2238 = 18.29%. In kW, 250 for the boiler
  // and 361.9 for the power plant make 611.9 against 500. With no heat recovered, the same unit
  // falls to −38.2%, and the negative value is returned as it is. Dividing by 1000 turns kWh into
  // MWh: 190 × 7,500 gives 1,425 MWh.
  return succes({
    gaz: foyer / e.PCI,
    P_th,
    rend,
    PES: 100 * (1 - 1 / (e.eta_th / e.ref_th + e.eta_el / e.ref_el)),
    E_el: (e.P * e.heures) / 1000,
    E_th: (P_th * e.heures) / 1000,
  })
}

/**
 * Being a `const` below the function that reads it, this message exists only once the module has
 * finished loading, so `cogeneration` must not be called before that. Other modules can import it
 * to refuse with the same words.
 */
export const RENDEMENTS_EXCESSIFS = tx(
  'Les rendements électrique et thermique ne peuvent pas dépasser ensemble 95 %.',
  'The electric and thermal efficiencies cannot exceed 95% together.',
)

/**
 * The figures of the fields repeat the defaults of the function, so a change to a reference or an
 * efficiency has to be made in both places. `P` has no default in the function, and its 190 kW
 * belongs to the form and the example.
 */
export default definirCalcul({
  id: 'cogeneration',
  nom: tx('Cogénération (électricité et chaleur)', 'Cogeneration (electricity and heat)'),
  icone: 'plug-circle-bolt',
  couleur: '#15803D',
  champs: [
    essentiel('P', tx('P — puissance électrique (kW)', 'P — electric power (kW)'), 190),
    essentiel('eta_el', tx('Rendement électrique (%)', 'Electric efficiency (%)'), 38),
    essentiel('eta_th', tx('Rendement thermique (%)', 'Thermal efficiency (%)'), 45),
    essentiel('PCI', tx('PCI du gaz (kWh/Nm³)', 'Lower heating value of the gas (kWh/Nm³)'), 6),
    essentiel('heures', tx('Heures de marche par an', 'Running hours per year'), 7500),
    avance('ref_el', tx('Rendement électrique de référence (%)', 'Reference electric efficiency (%)'), 52.5),
    avance('ref_th', tx('Rendement thermique de référence (%)', 'Reference thermal efficiency (%)'), 90),
  ],
  // The parameters are percentages, hours and kW of one common type, so nothing but their order
  // tells `eta_el` from `eta_th` or `ref_el` from `ref_th`.
  calc: (v) => cogeneration(v.P, v.eta_el, v.eta_th, v.PCI, v.heures, v.ref_el, v.ref_th),
  sorties: [
    [tx('Gaz consommé (Nm³/h)', 'Gas used (Nm³/h)'), (r) => r.gaz],
    [tx('Chaleur récupérée (kW)', 'Heat recovered (kW)'), (r) => r.P_th],
    [tx('Rendement global (%)', 'Overall efficiency (%)'), (r) => r.rend],
    [tx("Économie d'énergie primaire (%)", 'Primary energy saving (%)'), (r) => r.PES],
    [tx('Électricité par an (MWh)', 'Electricity per year (MWh)'), (r) => r.E_el],
    [tx('Chaleur par an (MWh)', 'Heat per year (MWh)'), (r) => r.E_th],
  ],
  guide: {
    objet: tx(
      "Chiffrer une <b>cogénération</b> : le gaz qu'elle consomme, la chaleur qu'elle rend et l'énergie qu'elle économise.",
      'Put figures on <b>cogeneration</b>: the gas that it uses, the heat that it gives back and the energy that it saves.',
    ),
    nomenclature: [
      ['P', tx('Puissance électrique du moteur', 'Electric power of the engine'), 'kW'],
      ['eta_el', tx('Part du gaz changée en électricité', 'Share of the gas turned into electricity'), '%'],
      ['eta_th', tx('Part du gaz récupérée en chaleur utile', 'Share of the gas recovered as useful heat'), '%'],
      [
        'PCI',
        tx(
          'Pouvoir calorifique du gaz : 6 pour un biogaz, 10 pour le gaz naturel',
          'Heating value of the gas: 6 for biogas, 10 for natural gas',
        ),
        'kWh/Nm³',
      ],
      ['heures', tx('Heures de marche par an', 'Running hours per year'), 'h'],
      ['ref_el', tx("Rendement d'une centrale électrique séparée", 'Efficiency of a separate power plant'), '%'],
      ['ref_th', tx("Rendement d'une chaudière séparée", 'Efficiency of a separate boiler'), '%'],
      ['PES', tx("Économie d'énergie primaire", 'Primary energy saving'), '%'],
    ],
    formules: [
      tx('Gaz = P / (eta_el · PCI)', 'Gas = P / (eta_el · PCI)'),
      tx('Chaleur = P · eta_th / eta_el', 'Heat = P · eta_th / eta_el'),
      'PES = 1 − 1 / (eta_th / ref_th + eta_el / ref_el)',
    ],
    resultats: [
      tx(
        "La directive européenne 2012/27/UE parle de cogénération <b>à haut rendement</b> quand l'économie d'énergie primaire atteint 10 %.",
        'The European directive 2012/27/EU speaks of <b>high-efficiency</b> cogeneration when the primary energy saving reaches 10%.',
      ),
      tx(
        "Une économie négative signifie que deux installations séparées consommeraient moins : cherchez d'abord un usage à la chaleur.",
        'A negative saving means that two separate plants would use less: first find a use for the heat.',
      ),
    ],
    exemple: tx(
      "190 kW au biogaz, 38 % d'électricité et 45 % de chaleur : 83,33 Nm³/h de gaz, 225 kW de chaleur et 18,29 % d'énergie primaire économisée.",
      '190 kW on biogas, 38% electricity and 45% heat: 83.33 Nm³/h of gas, 225 kW of heat and 18.29% of primary energy saved.',
    ),
  },
})
