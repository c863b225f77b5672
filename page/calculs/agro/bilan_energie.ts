/*
 * Adds up the heat of up to three stages: a temperature change, a change of state, and a second
 * temperature change. `bilan_energie` needs only the mass and cp1; the other stages count for zero
 * when left out. It first builds the heat per kilogram, then multiplies by m, and returns the
 * parts beside the total so that the form can show sensible and latent heat apart. The same
 * arithmetic serves a mass and a flow, and the `debit` flag only selects the label of the unit.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, NON_NEGATIF, POSITIF, type Saisie, succes, valeurOuDefaut } from '../noyau/index.ts'

/**
 * Heat that a change of temperature and of state takes or gives: J for a mass in kg, W for a flow (`debit`) in kg/s.
 * Heating and cooling count alike.
 */
export function bilan_energie(
  m: Saisie,
  cp1: Saisie,
  dT1?: Saisie,
  L?: Saisie,
  cp2?: Saisie,
  dT2?: Saisie,
  debit = false,
) {
  // cp1 may be zero, which leaves a purely latent balance, whereas m must be positive. Only these
  // two can cause a refusal here.
  const e = controler({
    m: [m, tx('la masse / le débit', 'the mass / the flow rate'), POSITIF],
    cp1: [cp1, tx('la chaleur massique cp1', 'the specific heat cp1'), NON_NEGATIF],
  })
  if (!e.ok) return e
  // The sign is dropped stage by stage, before the sum. Otherwise a cooling entered as −5 K with L
  // = 334000 would subtract 20925 from the latent heat instead of adding to it.
  const ecart1 = Math.abs(valeurOuDefaut(dT1, 0))
  const latent = Math.abs(valeurOuDefaut(L, 0))
  // cp2 and dT2 work as a pair: with either one at its default of 0, the second sensible stage
  // adds nothing.
  const apres = valeurOuDefaut(cp2, 0)
  const ecart2 = Math.abs(valeurOuDefaut(dT2, 0))
  // Heat per kilogram. For cp1 = 4185, dT1 = 5 and L = 334000 this is 20925 + 334000 + 0 = 354925
  // J/kg.
  const par_kg = e.cp1 * ecart1 + latent + apres * ecart2
  // The three `q_` parts repeat the terms of `par_kg` multiplied by m, so they add up to Q apart
  // from rounding. A stage added to one must be added to the other. `debit` passes through
  // unchanged for the label of the first output.
  return succes({
    Q: e.m * par_kg,
    q_sensible1: e.m * e.cp1 * ecart1,
    q_latent: e.m * latent,
    q_sensible2: e.m * apres * ecart2,
    par_kg,
    debit,
  })
}

export default definirCalcul({
  id: 'bilan_energie',
  nom: tx('Bilan énergétique (chaleur)', 'Energy balance (heat)'),
  icone: 'fire',
  couleur: '#EF4444',
  champs: [
    essentiel('m', tx('m — masse (kg) ou débit (kg/s)', 'm — mass (kg) or flow rate (kg/s)'), 1),
    essentiel('cp1', 'cp1 (J/kg/K)', 4185, { prop: 'cp' }),
    essentiel('dT1', 'dT1 (K)', 60),
    essentiel('L', tx('L — latente (J/kg)', 'L — latent (J/kg)'), 0),
    avance('cp2', 'cp2 (J/kg/K)', 0),
    avance('dT2', 'dT2 (K)', 0),
    essentiel('debit', tx('m est un débit ?', 'Is m a flow rate?'), 'oui', { choix: ['oui', 'non'] }),
  ],
  // The choice arrives as text and becomes a boolean here; a value other than 'oui' labels the
  // result in J. The numbers stay the same either way: 1 · 4185 · 60 = 251100 with the defaults.
  calc: (v) => bilan_energie(v.m, v.cp1, v.dT1, v.L, v.cp2, v.dT2, v.debit === 'oui'),
  sorties: [
    [(r) => (r.debit ? 'Q (W)' : 'Q (J)'), (r) => r.Q],
    [tx('Sensible (idem)', 'Sensible (same unit)'), (r) => r.q_sensible1 + r.q_sensible2],
    [tx('Latent (idem)', 'Latent (same unit)'), (r) => r.q_latent],
  ],
  guide: {
    objet: tx(
      "Calculer la <b>chaleur</b> à fournir ou à retirer pour changer la température d'un produit, et au besoin son état (fusion, congélation, vaporisation).",
      'Work out the <b>heat</b> to supply or remove to change the temperature of a product and, if needed, its state (melting, freezing, evaporation).',
    ),
    nomenclature: [
      ['m', tx('Masse, ou débit massique', 'Mass, or mass flow'), 'kg, kg/s'],
      [
        'cp1',
        tx("Chaleur massique avant le changement d'état", 'Specific heat before the change of state'),
        'J/(kg·K)',
      ],
      [
        'dT1',
        tx("Écart de température avant le changement d'état", 'Temperature change before the change of state'),
        'K',
      ],
      ['L', tx("Chaleur latente du changement d'état", 'Latent heat of the change of state'), 'J/kg'],
      ['cp2', tx("Chaleur massique après le changement d'état", 'Specific heat after the change of state'), 'J/(kg·K)'],
      [
        'dT2',
        tx("Écart de température après le changement d'état", 'Temperature change after the change of state'),
        'K',
      ],
      ['debit', tx('Oui : m est en kg/s et Q en W', 'Yes: m is in kg/s and Q in W'), '-'],
      ['Q', tx('Chaleur, ou puissance', 'Heat, or power'), 'J, W'],
    ],
    formules: ['Q = m · (cp1 · |dT1| + L + cp2 · |dT2|)'],
    resultats: [
      tx(
        "Le résultat est toujours positif : c'est à vous de savoir s'il faut <b>chauffer ou refroidir</b>.",
        'The result is always positive: you know whether it means <b>heating or cooling</b>.',
      ),
      tx(
        "Ajoutez les pertes de l'appareil, souvent 5 à 15 %, pour choisir la chaudière ou le groupe de froid.",
        'Add the losses of the equipment, often 5 to 15%, to choose the boiler or the chiller.',
      ),
    ],
    exemple: tx(
      "1 kg/s d'eau refroidie de 5 à 0 °C puis congelée (cp1 = 4 185, dT1 = 5, L = 334 000) : 354 925 W, dont 20 925 W sensibles.",
      '1 kg/s of water cooled from 5 to 0 °C, then frozen (cp1 = 4,185, dT1 = 5, L = 334,000): 354,925 W, of which 20,925 W are sensible.',
    ),
  },
})
