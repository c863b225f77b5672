import { type Secteur, tx } from '#commun/index.ts'

export interface SecteurProcede {
  id: Secteur
  nom: string
  /** Name of a filled icon. */
  icone: string
  /** #RRGGBB. */
  couleur: string
  /** The chain that the sector's lines cover, in one sentence. */
  description: string
  /** Its step families, in process order. */
  etapes: string[]
  /** Four typical products: they show what one can search for. */
  exemples: string[]
}

/** In the order of the menu. */
export const catalogueSecteurs: readonly SecteurProcede[] = [
  {
    id: 'agroalimentaire',
    nom: tx('Agroalimentaire', 'Food processing'),
    icone: 'wheat-awn',
    couleur: '#0D9488',
    description: tx(
      'De la réception des matières premières agricoles à la livraison du produit emballé, eau et effluents compris.',
      'From the intake of farm produce to the delivery of the packed product, water and effluents included.',
    ),
    etapes: [
      'transport_amont',
      'pretraitement',
      'separation',
      'transformation',
      'conservation',
      'conditionnement',
      'transport_aval',
      'eaux',
    ],
    exemples: [tx('jus', 'juice'), tx('bière', 'beer'), tx('farine', 'flour'), tx('mangue', 'mango')],
  },
  {
    id: 'minier',
    nom: tx('Minier', 'Mining'),
    icone: 'gem',
    couleur: '#B45309',
    description: tx(
      "Du minerai tout-venant au métal ou au concentré vendu, avec les résidus, les stériles et la boucle d'eau.",
      'From run-of-mine ore to the metal or concentrate sold, with tailings, waste rock and the water circuit.',
    ),
    etapes: [
      'mn_extraction',
      'mn_comminution',
      'mn_classification',
      'mn_concentration',
      'mn_deshydratation',
      'mn_hydrometallurgie',
      'mn_pyrometallurgie',
      'mn_produit',
      'mn_rejets',
    ],
    exemples: [tx('cuivre', 'copper'), tx('cobalt', 'cobalt'), tx('cassitérite', 'cassiterite'), tx('or', 'gold')],
  },
  {
    id: 'petrole',
    nom: tx('Pétrole et gaz', 'Oil and gas'),
    icone: 'oil-well',
    couleur: '#334155',
    description: tx(
      'Du puits aux carburants, au GPL et aux plastiques : traitement du brut, raffinage, pétrochimie, dépôts et torche.',
      'From the well to fuels, LPG and plastics: crude treatment, refining, petrochemicals, depots and flare.',
    ),
    etapes: [
      'pg_amont',
      'pg_stockage',
      'pg_distillation',
      'pg_conversion',
      'pg_traitement',
      'pg_petrochimie',
      'pg_utilites',
      'pg_produits',
      'pg_effluents',
    ],
    exemples: [tx('brut', 'crude'), tx('essence', 'gasoline'), tx('gazole', 'diesel'), tx('butane', 'butane')],
  },
  {
    id: 'energie',
    nom: tx('Énergie et utilités', 'Energy and utilities'),
    icone: 'bolt',
    couleur: '#CA8A04',
    description: tx(
      "De l'eau, du combustible ou de la biomasse au courant et à la vapeur livrés à l'usine ou au réseau.",
      'From water, fuel or biomass to the power and steam delivered to the plant or the grid.',
    ),
    etapes: ['eu_hydro', 'eu_thermique', 'eu_biomasse', 'eu_reseau', 'eu_eaux'],
    exemples: [tx('rivière', 'river'), tx('gazole', 'diesel'), tx('bagasse', 'bagasse'), tx('biogaz', 'biogas')],
  },
]

const parId: ReadonlyMap<string, SecteurProcede> = new Map(catalogueSecteurs.map((secteur) => [secteur.id, secteur]))

export const secteursParId = (): ReadonlyMap<string, SecteurProcede> => parId

export const secteurParId = (id: string | null | undefined): SecteurProcede | null => parId.get(id ?? '') ?? null
