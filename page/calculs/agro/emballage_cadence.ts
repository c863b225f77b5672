/*
 * Turns the cycle time of a machine into units per minute and per hour, and adds a mass ratio that
 * may be absent. Field values reach the function through calc, and the functions in sorties read
 * the object it returns. A bad cycle time stops the whole calculation, whereas bad masses cost
 * just the ratio, so the rates do not depend on them.
 */
import { tx } from '#commun/index.ts'
import { definirCalcul, essentiel } from '../definition.ts'
import { arithmetiqueNA, controler, num, POSITIF, type Saisie, succes } from '../noyau/index.ts'

/** Rate of a packing machine from its cycle time, s, and grams of packaging per gram of product. */
export function emballage_cadence(t_cycle: Saisie, m_emballage?: Saisie, m_produit?: Saisie) {
  // Checked first because both rates derive from a division by it. The two masses stay out of this
  // check since they are optional.
  const e = controler({ t_cycle: [t_cycle, tx('le temps de cycle', 'the cycle time'), POSITIF] })
  if (!e.ok) return e
  // Counts one unit per cycle: a cycle of 2 s gives 60 / 2 = 30 units per minute, and so 1,800 per
  // hour.
  const cadence_min = 60 / e.t_cycle
  const produit = num(m_produit)
  // The test on produit is false for zero and for NaN, so a product mass that is absent or zero
  // gives a null ratio instead of a division by zero. An absent packaging mass passes through the
  // division as NaN, which nombre turns into null.
  return succes({
    cadence_min,
    cadence_h: cadence_min * 60,
    ratio: produit > 0 ? arithmetiqueNA.nombre(num(m_emballage) / produit) : null,
  })
}

export default definirCalcul({
  id: 'emballage_cadence',
  nom: tx('Emballage (cadence & ratio)', 'Packaging (rate & ratio)'),
  icone: 'box',
  couleur: '#F59E0B',
  champs: [
    essentiel('t_cycle', tx('Temps de cycle (s)', 'Cycle time (s)'), 1.2),
    essentiel('m_emballage', tx('Masse emballage (g)', 'Mass of the packaging (g)'), 12),
    essentiel('m_produit', tx('Masse produit (g)', 'Mass of the product (g)'), 250),
  ],
  calc: (v) => emballage_cadence(v.t_cycle, v.m_emballage, v.m_produit),
  sorties: [
    [tx('Cadence (u/min)', 'Rate (u/min)'), (r) => r.cadence_min],
    [tx('Cadence (u/h)', 'Rate (u/h)'), (r) => r.cadence_h],
    [tx('Ratio emballage', 'Packaging ratio'), (r) => r.ratio],
  ],
  guide: {
    objet: tx(
      "Calculer la <b>cadence d'une machine d'emballage</b> et la part de l'emballage dans ce qu'elle produit.",
      'Work out the <b>rate of a packing machine</b> and how much packaging goes with the product.',
    ),
    nomenclature: [
      ['t_cycle', tx("Durée d'un cycle de la machine", 'Time of one machine cycle'), 's'],
      ['m_emballage', tx("Masse d'un emballage vide", 'Mass of an empty package'), 'g'],
      ['m_produit', tx('Masse de produit par emballage', 'Mass of product per package'), 'g'],
    ],
    formules: [
      tx('Cadence = 3 600 / t_cycle', 'Rate = 3,600 / t_cycle'),
      tx('Ratio emballage = m_emballage / m_produit', 'Packaging ratio = m_emballage / m_produit'),
    ],
    resultats: [
      tx(
        "Une machine qui fait plusieurs unités par cycle va d'autant plus vite : <b>divisez t_cycle</b> par leur nombre.",
        'A machine that makes several units in a cycle is that much faster: <b>divide t_cycle</b> by their number.',
      ),
      tx(
        'Le ratio compare deux emballages du même produit : le plus petit donne le moins de déchets.',
        'The ratio compares two packages of the same product: the smaller one makes less waste.',
      ),
    ],
    exemple: tx(
      "Un cycle de 1,2 s donne 50 u/min, soit 3 000 u/h ; 12 g d'emballage pour 250 g de produit font un ratio de 0,048.",
      'A cycle of 1.2 s gives 50 u/min, or 3,000 u/h; 12 g of packaging for 250 g of product make a ratio of 0.048.',
    ),
  },
})
