/*
 * Builds the product table of one sector in one language, keyed by id. Library products are
 * filtered by sector and named through traduire, while the additives of the food sector carry
 * their own pair of names, read by lire. Each call fills a new table.
 */
import { type Langue, type Secteur, traduire } from '#commun/index.ts'
import { catalogueProduitsSim } from '#page/catalogues/index.ts'
import { lire, type Paire } from './lignes.ts'
import type { CatalogueSim, ProduitCatalogue } from './types.ts'

/** The products of the process library that the sector uses, then its own, in the order of the lists. */
export function produits(secteur: Secteur, langue: Langue): CatalogueSim['produits'] {
  // Without a prototype, an id such as 'constructor' finds nothing instead of an inherited
  // function.
  const table: CatalogueSim['produits'] = Object.create(null)
  // Destructuring takes `secteurs` out of the product, since it serves only to choose the rows.
  for (const [id, { secteurs, ...produit }] of catalogueProduitsSim.produits)
    if (secteurs.includes(secteur)) table[id] = { ...produit, nom: traduire(produit.nom, langue) }
  // Written after the library, so an additive with the same id replaces the library's product.
  if (secteur === 'agroalimentaire')
    for (const { id, nom, ...produit } of ADDITIFS) table[id] = { nom: lire(nom, langue), ...produit }
  return table
}

/**
 * Spread ahead of a row's own figures, so the row wins where both name a field. Bulk density and
 * grain size differ from powder to powder and stay in the rows.
 */
const POUDRE = { phase: 'solide', mu: 1, pv: 0, n: 1, K: 0 } as const
/**
 * Leaves out viscosity and vapour pressure, which each liquid must state itself.
 */
const LIQUIDE = { phase: 'liquide', particules_mm: 0, rho_vrac: null, n: 1, K: 0 } as const

/** What breweries and drinks plants add. Their sulphuric acid is not that of the mines. */
// biome-ignore format: a table reads best with one product a line
const ADDITIFS: readonly (Omit<ProduitCatalogue, 'nom'> & { id: string; nom: Paire })[] = [
  { id: 'sucre_canne', nom: ['Sucre de canne', 'Cane sugar'], ...POUDRE, rho: 1590, rho_vrac: 850, particules_mm: 1, couleur: '#FDE68A' },
  { id: 'acide_sulfurique', nom: ['Acide sulfurique (98 %)', 'Sulphuric acid (98 %)'], ...LIQUIDE, rho: 1840, mu: 0.025, pv: 1, couleur: '#FDE047', cp: 1400 },
  { id: 'sulfate_zinc', nom: ['Sulfate de zinc', 'Zinc sulphate'], ...POUDRE, rho: 1960, rho_vrac: 1000, particules_mm: 1, couleur: '#E0E7FF' },
  { id: 'caramel', nom: ['Caramel colorant', 'Caramel colour'], ...LIQUIDE, rho: 1300, mu: 0.5, pv: 2000, couleur: '#78350F' },
  { id: 'vitamine_c', nom: ['Vitamine C (acide ascorbique)', 'Vitamin C (ascorbic acid)'], ...POUDRE, rho: 1650, rho_vrac: 800, particules_mm: 0.3, couleur: '#FFFBEB' },
  { id: 'houblon_isomerise', nom: ['Extrait de houblon isomérisé (30 %)', 'Isomerised hop extract (30%)'], ...LIQUIDE, rho: 1070, mu: 0.01, pv: 2300, couleur: '#A16207' },
  { id: 'pga', nom: ['Alginate de propylène glycol (PGA)', 'Propylene glycol alginate (PGA)'], ...POUDRE, rho: 1460, rho_vrac: 600, particules_mm: 0.2, couleur: '#F5F5DC' },
  { id: 'terre_diatomees', nom: ['Terre de diatomées (kieselguhr)', 'Diatomaceous earth (kieselguhr)'], ...POUDRE, rho: 2300, rho_vrac: 200, particules_mm: 0.05, couleur: '#F5F5F4' },
]
