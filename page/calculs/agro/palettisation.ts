/*
 * Counts how many packages fit on a pallet under a height limit and what the loaded pallet weighs.
 * The steps build on each other: whole layers come from the height left above the pallet, the
 * package count from the layers, and the mass from the package count. Both counts are made whole
 * before they are used further, so the mass describes a load that can really be stacked. A height
 * too small for one layer ends the calculation with a refusal instead of an empty pallet.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import {
  arithmetiqueNA,
  arrondiPair,
  controler,
  entierAuDessous,
  NON_NEGATIF,
  POSITIF,
  refuser,
  type Saisie,
  succes,
  valeurOuDefaut,
} from '../noyau/index.ts'

/** Layers and packages on a pallet of the height H_max, m, and the mass of the load, kg. */
export function palettisation(
  H_max: Saisie,
  h_palette: Saisie,
  h_colis: Saisie,
  n_par_couche: Saisie,
  m_colis: Saisie,
  m_palette?: Saisie,
) {
  // The pallet height is the only input checked with NON_NEGATIF, so that a load standing straight
  // on the floor can be entered as 0. The package height divides the free height below and must
  // not be zero.
  const e = controler({
    H_max: [H_max, tx('la hauteur max', 'the maximum height'), POSITIF],
    h_palette: [h_palette, tx('la hauteur palette', 'the pallet height'), NON_NEGATIF],
    h_colis: [h_colis, tx('la hauteur colis', 'the package height'), POSITIF],
    n_par_couche: [n_par_couche, tx('les colis par couche', 'the packages per layer'), POSITIF],
    m_colis: [m_colis, tx('la masse colis', 'the package mass'), POSITIF],
  })
  if (!e.ok) return e
  // The limit includes the pallet, so its height is taken off first: (1.8 − 0.15) / 0.25 = 6.6,
  // which gives 6 layers. Rounding to the nearest would give 7 and a stack of 1.9 m, above the
  // limit.
  const n_couches = entierAuDessous((e.H_max - e.h_palette) / e.h_colis)
  // This catches a limit that leaves less than one package height, such as (0.35 − 0.15) / 0.25 =
  // 0.8, rounded down to 0. It also catches a pallet taller than the limit, where the quotient is
  // negative, so no negative count goes further.
  if (n_couches < 1)
    return refuser(
      tx(
        'Hauteur insuffisante pour une seule couche de colis.',
        'The height is not enough for a single layer of packages.',
      ),
    )
  // The packages per layer are rounded before the multiplication, not after it, so that each layer
  // holds the same whole number: 6 · 8 = 48.
  const n_colis = n_couches * arrondiPair(e.n_par_couche)
  // The mass includes the pallet itself, with 25 kg handed over as the fallback: 48 · 10 + 25 =
  // 505 kg. The same 25 is the default of the m_palette field, so the two should change together.
  return succes({
    n_couches,
    n_colis,
    masse_charge: arithmetiqueNA.nombre(n_colis * e.m_colis + valeurOuDefaut(m_palette, 25)),
  })
}

export default definirCalcul({
  id: 'palettisation',
  nom: tx('Palettisation (plan de palette)', 'Palletising (pallet plan)'),
  icone: 'pallet',
  couleur: '#22C55E',
  champs: [
    essentiel('H_max', tx('Hauteur max (m)', 'Maximum height (m)'), 1.8),
    essentiel('h_palette', tx('Hauteur palette (m)', 'Pallet height (m)'), 0.15),
    essentiel('h_colis', tx('Hauteur colis (m)', 'Package height (m)'), 0.25),
    essentiel('n_par_couche', tx('Colis/couche', 'Packages per layer'), 8),
    essentiel('m_colis', tx('Masse colis (kg)', 'Package mass (kg)'), 10),
    avance('m_palette', tx('Masse palette (kg)', 'Pallet mass (kg)'), 25),
  ],
  calc: (v) => palettisation(v.H_max, v.h_palette, v.h_colis, v.n_par_couche, v.m_colis, v.m_palette),
  sorties: [
    [tx('Nb couches', 'Number of layers'), (r) => r.n_couches],
    [tx('Nb colis', 'Number of packages'), (r) => r.n_colis],
    [tx('Masse charge (kg)', 'Load mass (kg)'), (r) => r.masse_charge],
  ],
  guide: {
    objet: tx(
      "Compter les <b>colis d'une palette</b> et la <b>masse</b> à soulever.",
      'Count the <b>packages on a pallet</b> and the <b>mass</b> to lift.',
    ),
    nomenclature: [
      ['H_max', tx('Hauteur permise, palette comprise', 'Height allowed, pallet included'), 'm'],
      ['h_palette', tx('Hauteur de la palette vide', 'Height of the empty pallet'), 'm'],
      ['h_colis', tx("Hauteur d'un colis", 'Height of a package'), 'm'],
      ['n_par_couche', tx('Colis par couche', 'Packages per layer'), '-'],
      ['m_colis', tx("Masse d'un colis", 'Mass of a package'), 'kg'],
      ['m_palette', tx('Masse de la palette vide', 'Mass of the empty pallet'), 'kg'],
    ],
    formules: [
      tx(
        'Couches = (H_max − h_palette) / h_colis, arrondi au-dessous',
        'Layers = (H_max − h_palette) / h_colis, rounded down',
      ),
      tx('Colis = couches · n_par_couche', 'Packages = layers · n_par_couche'),
      tx('Masse = colis · m_colis + m_palette', 'Mass = packages · m_colis + m_palette'),
    ],
    resultats: [
      tx(
        'Les colis du bas portent tous les autres : vérifiez leur résistance et la <b>charge permise</b> de la palette et du chariot.',
        'The packages at the bottom carry all the others: check their strength and the <b>load allowed</b> on the pallet and the truck.',
      ),
      tx(
        'H_max se mesure au passage le plus bas : porte de la chambre froide, lisse du rayonnage, porte du conteneur.',
        'Measure H_max at the lowest passage: cold room door, rack beam, container door.',
      ),
    ],
    exemple: tx(
      'Une palette de 1,8 m avec des colis de 0,25 m : 6 couches, 48 colis et 505 kg.',
      'A pallet of 1.8 m with packages of 0.25 m: 6 layers, 48 packages and 505 kg.',
    ),
  },
})
