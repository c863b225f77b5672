/*
 * Counts the pallets that fit on a floor area over several levels, then divides that stock by the
 * daily outflow. The capacity needs three valid inputs, while the outflow is optional and affects
 * only the days. The form passes its four fields straight to the function and shows the two
 * figures it returns.
 */
import { tx } from '#commun/index.ts'
import { definirCalcul, essentiel } from '../definition.ts'
import { arrondiPair, controler, entierAuDessous, num, POSITIF, type Saisie, succes } from '../noyau/index.ts'

/** Pallets that an area, m², holds on several levels, and the days that this stock lasts. */
export function stockage_capacite(
  surface_utile: Saisie,
  emprise_palette: Saisie,
  niveaux: Saisie = 1,
  debit_sortie?: Saisie,
) {
  // A footprint of zero is refused here, before it becomes a divisor. `debit_sortie` is left out
  // on purpose of the result: a missing outflow must not block the capacity.
  const e = controler({
    surface_utile: [surface_utile, tx('la surface utile', 'the usable area'), POSITIF],
    emprise_palette: [emprise_palette, tx("l'emprise palette", 'the pallet footprint'), POSITIF],
    niveaux: [niveaux, tx('le nombre de niveaux', 'the number of levels'), POSITIF],
  })
  if (!e.ok) return e
  // The area is rounded down for one level before the levels multiply it, because a pallet cannot
  // be split between two levels. With 10 m², a footprint of 3 m² and 4 levels, that makes 3 · 4 =
  // 12 pallets, whereas rounding at the end would give 13.
  const n_palettes = entierAuDessous(e.surface_utile / e.emprise_palette) * arrondiPair(e.niveaux)
  // An outflow that cannot be read becomes NaN, and NaN > 0 is false. It thus ends like zero or a
  // negative number, with null for the days instead of Infinity or a negative duration.
  const sorties = num(debit_sortie)
  return succes({ n_palettes, autonomie_jours: sorties > 0 ? n_palettes / sorties : null })
}

/**
 * With the defaults, 500 / 1 gives 500 pallets a level, 2000 on 4 levels, and 2000 / 200 = 10
 * days.
 */
export default definirCalcul({
  id: 'stockage_capacite',
  nom: tx('Stockage (capacité & autonomie)', 'Storage (capacity & days of stock)'),
  icone: 'warehouse',
  couleur: '#0E7490',
  champs: [
    essentiel('surface_utile', tx('Surface utile (m²)', 'Usable area (m²)'), 500),
    essentiel('emprise_palette', tx('Emprise palette (m²)', 'Pallet footprint (m²)'), 1),
    essentiel('niveaux', tx('Niveaux de rack', 'Rack levels'), 4),
    essentiel('debit_sortie', tx('Sorties (palettes/jour)', 'Outflow (pallets/day)'), 200),
  ],
  // The default of 1 level in the signature applies to undefined only. A null from the form goes
  // to the range check as it is.
  calc: (v) => stockage_capacite(v.surface_utile, v.emprise_palette, v.niveaux, v.debit_sortie),
  sorties: [
    [tx('Nb palettes', 'Number of pallets'), (r) => r.n_palettes],
    [tx('Autonomie (jours)', 'Days of stock'), (r) => r.autonomie_jours],
  ],
  guide: {
    objet: tx(
      "Compter les <b>palettes qu'un entrepôt contient</b> et les jours que ce stock permet de tenir.",
      'Count the <b>pallets that a warehouse holds</b> and the days for which this stock lasts.',
    ),
    nomenclature: [
      [
        'surface_utile',
        tx('Surface au sol sous les palettes, sans les allées', 'Floor area under the pallets, without the aisles'),
        'm²',
      ],
      ['emprise_palette', tx("Surface au sol d'une palette", 'Floor area of one pallet'), 'm²'],
      ['niveaux', tx('Niveaux de rayonnage, sol compris', 'Rack levels, floor included'), '-'],
      [
        'debit_sortie',
        tx('Palettes expédiées par jour', 'Pallets dispatched per day'),
        tx('palettes/jour', 'pallets/day'),
      ],
    ],
    formules: [
      tx(
        'Palettes = niveaux · (surface_utile / emprise_palette, arrondi au-dessous)',
        'Pallets = niveaux · (surface_utile / emprise_palette, rounded down)',
      ),
      tx('Autonomie = palettes / debit_sortie', 'Days = pallets / debit_sortie'),
    ],
    resultats: [
      tx(
        'Les <b>allées</b> prennent la moitié du bâtiment ou plus : ne comptez que le sol sous les rayonnages.',
        'The <b>aisles</b> take half of the building or more: count only the floor under the racks.',
      ),
      tx(
        "Un entrepôt plein au-delà de 85 % ralentit : il faut déplacer des palettes pour en atteindre d'autres.",
        'A warehouse filled above 85% slows down: pallets must be moved to reach others.',
      ),
    ],
    exemple: tx(
      '500 m² pour des palettes de 1 m² sur 4 niveaux : 2 000 palettes, soit 10 jours à 200 palettes par jour.',
      '500 m² for pallets of 1 m² on 4 levels: 2,000 pallets, or 10 days at 200 pallets a day.',
    ),
  },
})
