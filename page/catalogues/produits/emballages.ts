import { type Secteur, tx } from '#commun/index.ts'
import { solide } from '../saisie.ts'

const secteurs: Secteur[] = ['agroalimentaire']

/** What a bottling hall handles. Empty packs carry the density of their material. */
export const emballages = {
  // 0.33 L bottle: 200 g in a space of 61 × 61 × 230 mm.
  bouteilles_verre: solide({
    nom: tx('Bouteilles en verre vides', 'Empty glass bottles'),
    phase: 'unites',
    rho: 2500,
    couleur: '#15803D',
    secteurs,
    particules_mm: 0,
    rho_vrac: 230,
  }),
  // A bin of 1.2 m³ holds 10,000 of 25 g.
  preformes: solide({
    nom: tx('Préformes PET', 'PET preforms'),
    phase: 'unites',
    rho: 1380,
    couleur: '#A5D8F3',
    secteurs,
    particules_mm: 0,
    rho_vrac: 210,
  }),
  // 0.5 L bottle: 25 g in a space of 65 × 65 × 230 mm.
  bouteilles_pet: solide({
    nom: tx('Bouteilles PET vides', 'Empty PET bottles'),
    phase: 'unites',
    rho: 1380,
    couleur: '#BFDBFE',
    secteurs,
    particules_mm: 0,
    rho_vrac: 25,
  }),
  // Steel, 2.3 g each; a carton of 54 L holds 10,000.
  capsules: solide({
    nom: tx('Capsules couronnes', 'Crown caps'),
    phase: 'unites',
    rho: 7850,
    couleur: '#94A3B8',
    secteurs,
    particules_mm: 0,
    rho_vrac: 425,
  }),
  // Polyethylene, 2.3 g for a neck of 28 mm.
  bouchons: solide({
    nom: tx('Bouchons à vis en plastique', 'Plastic screw caps'),
    phase: 'unites',
    rho: 950,
    couleur: '#3B82F6',
    secteurs,
    particules_mm: 0,
    rho_vrac: 130,
  }),
  // Paper in tight stacks or reels.
  etiquettes: solide({
    nom: tx('Étiquettes en papier', 'Paper labels'),
    phase: 'unites',
    rho: 1000,
    couleur: '#FDBA74',
    secteurs,
    particules_mm: 0,
    rho_vrac: 800,
  }),
  // 333 g of beer and 200 g of glass in the space of the empty bottle.
  biere_verre: solide({
    nom: tx('Bière en bouteilles de verre', 'Beer in glass bottles'),
    phase: 'unites',
    rho: 1250,
    couleur: '#B45309',
    secteurs,
    particules_mm: 0,
    rho_vrac: 620,
  }),
  biere_pet: solide({
    nom: tx('Bière en bouteilles PET', 'Beer in PET bottles'),
    phase: 'unites',
    rho: 1010,
    couleur: '#E08E2B',
    secteurs,
    particules_mm: 0,
    rho_vrac: 550,
  }),
  // Broken bottles from the bottling hall, not crushed.
  casse_verre: solide({
    nom: tx('Casse de verre', 'Broken glass'),
    rho: 2500,
    couleur: '#6EA98A',
    secteurs,
    particules_mm: 100,
    rho_vrac: 700,
  }),
}
