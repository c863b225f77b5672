/*
 * Sizes a cold room in two independent ways: the refrigerating power from the heat load and a
 * margin, and the number of pallets from the volume of the room. `chambre_froide` refuses only on
 * the load or the margin. The entries about the room are optional, and when the pallet volume or
 * the aisle factor is unusable the count alone becomes null, so the power still shows. The form
 * passes its six fields in the order of the parameters.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import {
  arithmetiqueNA,
  controler,
  entierAuDessous,
  NON_NEGATIF,
  num,
  POSITIF,
  type Saisie,
  succes,
  valeurOuDefaut,
} from '../noyau/index.ts'

/**
 * Taken off its object and called bare, so it must not come to depend on `this`.
 */
const { nombre } = arithmetiqueNA

/** Refrigerating power of a cold room, kW, and the pallets it holds; margin in %, room in m² and m. */
export function chambre_froide(
  Q_total: Saisie,
  marge: Saisie = 15,
  surface_utile?: Saisie,
  h?: Saisie,
  volume_palette?: Saisie,
  allees?: Saisie,
) {
  // A margin of zero is accepted and returns the load itself. The default of 15 in the signature
  // applies only when the argument is undefined; a null goes to the check as it is.
  const e = controler({
    Q_total: [Q_total, tx('la charge thermique', 'the heat load'), POSITIF],
    marge: [marge, tx('la marge', 'the margin'), NON_NEGATIF],
  })
  if (!e.ok) return e
  const palette = num(volume_palette)
  // The aisle factor has a fallback, unlike the pallet volume: 1.5 means that the room takes one
  // and a half times the volume of its pallets.
  const part_allees = valeurOuDefaut(allees, 1.5)
  // Rounded down, as part of a pallet cannot be stored: 600 · 8 / (1.5 · 1.5) = 4800 / 2.25 =
  // 2133.3, which gives 2133. A zero divisor does not throw in JavaScript but gives Infinity or
  // NaN, so the divisors can be tested afterwards.
  const n = entierAuDessous((num(surface_utile) * num(h)) / (palette * part_allees))
  // The margin is a percentage added to the load: 6 · 1.15 = 6.9 kW. Pallet volume and aisle
  // factor are tested one by one, since two negative values would multiply to a positive divisor
  // and yield a plausible count.
  return succes({
    P_froid: e.Q_total * (1 + e.marge / 100),
    n_palettes: palette > 0 && part_allees > 0 ? nombre(n) : null,
  })
}

export default definirCalcul({
  id: 'chambre_froide',
  nom: tx('Chambre froide (puissance & capacité)', 'Cold room (power & capacity)'),
  icone: 'snowflake',
  couleur: '#06B6D4',
  champs: [
    essentiel('Q_total', tx('Charge thermique (kW)', 'Heat load (kW)'), 6),
    essentiel('marge', tx('Marge (%)', 'Margin (%)'), 15),
    essentiel('surface_utile', tx('Surface utile (m²)', 'Usable area (m²)'), 600),
    essentiel('h', tx('Hauteur (m)', 'Height (m)'), 8),
    avance('volume_palette', tx('Volume palette (m³)', 'Pallet volume (m³)'), 1.5),
    avance('allees', tx('Coef. allées', 'Aisle factor'), 1.5),
  ],
  // Position matters here: volume and aisle factor share the default 1.5, so swapping them would
  // not show in the default result.
  calc: (v) => chambre_froide(v.Q_total, v.marge, v.surface_utile, v.h, v.volume_palette, v.allees),
  sorties: [
    [tx('P froid (kW)', 'Cooling power (kW)'), (r) => r.P_froid],
    [tx('Nb palettes', 'Number of pallets'), (r) => r.n_palettes],
  ],
  guide: {
    objet: tx(
      "Choisir la <b>puissance du groupe froid</b> d'une chambre et compter les <b>palettes</b> qu'elle contient.",
      'Choose the <b>power of the refrigeration unit</b> of a cold room and count the <b>pallets</b> it holds.',
    ),
    nomenclature: [
      [
        'Q_total',
        tx(
          'Chaleur à évacuer : parois, produit, portes, éclairage, personnes',
          'Heat to remove: walls, product, doors, lighting, people',
        ),
        'kW',
      ],
      ['marge', tx('Réserve ajoutée à la charge thermique', 'Reserve added to the heat load'), '%'],
      ['surface_utile', tx('Surface au sol de la chambre', 'Floor area of the room'), 'm²'],
      ['h', tx('Hauteur de stockage', 'Storage height'), 'm'],
      ['volume_palette', tx("Volume d'une palette chargée", 'Volume of a loaded pallet'), 'm³'],
      [
        'allees',
        tx(
          'Volume de la chambre rapporté à celui des palettes : 1,5 laisse un tiers aux allées',
          'Volume of the room over that of the pallets: 1.5 leaves one third for the aisles',
        ),
        '-',
      ],
    ],
    formules: [
      tx('P<sub>froid</sub> = Q_total · (1 + marge / 100)', 'P<sub>cooling</sub> = Q_total · (1 + marge / 100)'),
      tx(
        'Palettes = surface_utile · h / (volume_palette · allees), arrondi au-dessous',
        'Pallets = surface_utile · h / (volume_palette · allees), rounded down',
      ),
    ],
    resultats: [
      tx(
        'Un groupe froid marche 16 à 18 h par jour, le temps de dégivrer. Si la charge est une moyenne sur 24 h, <b>multipliez-la par 1,4</b>.',
        'A refrigeration unit runs 16 to 18 h a day, to leave time for defrosting. If the heat load is an average over 24 h, <b>multiply it by 1.4</b>.',
      ),
      tx(
        'Le nombre de palettes suppose des rayonnages sur toute la hauteur.',
        'The number of pallets assumes racks over the full height.',
      ),
    ],
    exemple: tx(
      '6 kW de charge et 15 % de marge : un groupe de 6,9 kW. 600 m² sur 8 m de haut logent 2 133 palettes de 1,5 m³.',
      'A load of 6 kW with a margin of 15%: a unit of 6.9 kW. 600 m² and 8 m of height hold 2,133 pallets of 1.5 m³.',
    ),
  },
})
