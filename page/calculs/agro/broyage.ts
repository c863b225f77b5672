/*
 * Estimates milling energy by one of three laws, which differ only in the function of the two
 * grain sizes that multiplies the constant. `LOIS` holds these functions under the same keys as
 * the choices of the `loi` field, so a new law needs an entry in both places. `broyage_energie`
 * checks the numbers, then the order of the sizes, then the law, and returns the energy with a
 * power when a flow is given. The form calls its constant `Kc`, the function calls it `K`.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, num, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'

/** What the constant is multiplied by; grain sizes before and after, µm. */
const LOIS = new Map<unknown, (D1: number, D2: number) => number>([
  ['bond', (D1, D2) => 1 / Math.sqrt(D2) - 1 / Math.sqrt(D1)],
  ['rittinger', (D1, D2) => 1 / D2 - 1 / D1],
  ['kick', (D1, D2) => Math.log(D1 / D2)],
])

/** Energy of a mill, kWh/t, and its power, kW, at the flow in t/h. */
export function broyage_energie(loi: Saisie, K: Saisie, D1: Saisie, D2: Saisie, debit?: Saisie) {
  // Positive sizes are needed before a law runs: they stand under a division or a square root, or
  // inside a logarithm. The flow is left out because energy per tonne does not depend on it.
  const e = controler({
    K: [K, tx('la constante K', 'the constant K'), POSITIF],
    D1: [D1, tx('le diamètre initial D1', 'the initial diameter D1'), POSITIF],
    D2: [D2, tx('le diamètre final D2', 'the final diameter D2'), POSITIF],
  })
  if (!e.ok) return e
  // Equal sizes would give zero energy under each of the three laws, and D2 above D1 a negative
  // one. This test comes before the law is looked up, so a bad pair of sizes is reported first.
  if (e.D2 >= e.D1)
    return refuser(
      tx(
        'Le diametre final D2 doit etre inferieur au diametre initial D1.',
        'The final diameter D2 must be below the initial diameter D1.',
      ),
    )
  // The map accepts a key of unknown type, so the raw choice can be looked up without a cast. A
  // key that is absent gives undefined, which the next line turns into a refusal rather than
  // falling back on a default law.
  const facteur = LOIS.get(loi)
  if (!facteur) return refuser(tx('Loi de broyage inconnue.', 'Unknown milling law.'))
  // With Bond and the default sizes the factor is 1 / √500 − 1 / √4000 = 0.0447 − 0.0158 = 0.0289,
  // and 9.3 times that is 0.269 kWh/t. For the same sizes Rittinger gives 0.00175 and Kick ln 8 =
  // 2.08, so a constant fitted to one law cannot be used with another.
  const E = e.K * facteur(e.D1, e.D2)
  const t_h = num(debit)
  // kWh/t times t/h gives kW: 0.269 · 2.5 = 0.672. A flow of zero, below zero or NaN fails the
  // comparison, so the power is null while the energy is still returned.
  return succes({ E, puissance: t_h > 0 ? E * t_h : null })
}

export default definirCalcul({
  id: 'broyage',
  nom: tx('Broyage (énergie)', 'Milling (energy)'),
  icone: 'hammer',
  couleur: '#F59E0B',
  champs: [
    essentiel('loi', tx('Loi', 'Law'), 'bond', { choix: ['bond', 'rittinger', 'kick'] }),
    essentiel('D1', 'D1', 4000),
    essentiel('D2', 'D2', 500),
    essentiel('debit', tx('Débit (t/h)', 'Flow rate (t/h)'), 2.5, { flux_conv: 't/h' }),
    avance('Kc', tx('K constante', 'Constant K'), 9.3),
  ],
  calc: (v) => broyage_energie(v.loi, v.Kc, v.D1, v.D2, v.debit),
  sorties: [
    [tx('Énergie (kWh/t)', 'Energy (kWh/t)'), (r) => r.E],
    [tx('Puissance (kW)', 'Power (kW)'), (r) => r.puissance],
  ],
  guide: {
    objet: tx(
      "Estimer l'<b>énergie de broyage</b> d'un produit d'après sa taille avant et après, et la puissance du broyeur.",
      'Estimate the <b>milling energy</b> of a product from its size before and after, and the power of the mill.',
    ),
    nomenclature: [
      ['loi', tx('Loi de broyage', 'Milling law'), '-'],
      [
        'Kc',
        tx('Constante du produit, propre à la loi choisie', 'Constant of the product, which belongs to the chosen law'),
        '-',
      ],
      ['D1', tx("Taille des grains à l'entrée", 'Grain size at the inlet'), 'µm'],
      ['D2', tx('Taille des grains à la sortie', 'Grain size at the outlet'), 'µm'],
      ['debit', tx('Débit à broyer', 'Flow to mill'), 't/h'],
      ['E', tx('Énergie par tonne', 'Energy per tonne'), 'kWh/t'],
      ['P', tx('Puissance du broyeur', 'Power of the mill'), 'kW'],
    ],
    formules: [
      tx('Bond : E = Kc · (1 / √D2 − 1 / √D1)', 'Bond: E = Kc · (1 / √D2 − 1 / √D1)'),
      tx('Rittinger : E = Kc · (1 / D2 − 1 / D1)', 'Rittinger: E = Kc · (1 / D2 − 1 / D1)'),
      tx('Kick : E = Kc · ln(D1 / D2)', 'Kick: E = Kc · ln(D1 / D2)'),
      'P = E · debit',
    ],
    resultats: [
      tx(
        "Avec la loi de Bond, Kc vaut <b>dix fois l'indice Wi</b> du produit : pour Wi = 9,3 kWh/t, entrez 93.",
        'With the law of Bond, Kc is <b>ten times the work index Wi</b> of the product: for Wi = 9.3 kWh/t enter 93.',
      ),
      tx(
        'Kick convient au concassage grossier, Bond au broyage courant, Rittinger au broyage fin.',
        'Kick suits coarse crushing, Bond ordinary milling, Rittinger fine grinding.',
      ),
    ],
    exemple: tx(
      'Du blé de 4 à 0,5 mm par la loi de Bond, avec Kc = 9,3 : 0,269 kWh/t, soit 0,672 kW pour 2,5 t/h.',
      'Wheat from 4 to 0.5 mm by the law of Bond, with Kc = 9.3: 0.269 kWh/t, or 0.672 kW for 2.5 t/h.',
    ),
  },
})
