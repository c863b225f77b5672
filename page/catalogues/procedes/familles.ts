import { tx } from '#commun/index.ts'

/** A group of type processes, as the library shows them. */
export interface FamilleProcedes {
  id: string
  nom: string
  /** Name of a filled icon. */
  icone: string
  /** #RRGGBB. */
  couleur: string
  /** Typical products, in one sentence. */
  description: string
}

const famille = (id: string, icone: string, couleur: string, nom: string, description: string): FamilleProcedes => ({
  id,
  nom,
  icone,
  couleur,
  description,
})

/** Sector by sector; the last family belongs to all of them. */
export const catalogueFamilles: readonly FamilleProcedes[] = [
  famille(
    'boissons',
    'wine-bottle',
    '#0EA5E9',
    tx('Boissons', 'Drinks'),
    tx(
      'Jus, nectars, eau, sodas, bière, vin, lait, café soluble et boissons locales.',
      'Juices, nectars, water, soft drinks, beer, wine, milk, instant coffee and local drinks.',
    ),
  ),
  famille(
    'laitier',
    'cheese',
    '#F59E0B',
    tx('Produits laitiers', 'Dairy products'),
    tx('Yaourt, fromage frais, beurre et lait en poudre.', 'Yoghurt, fresh cheese, butter and milk powder.'),
  ),
  famille(
    'fruits_legumes',
    'carrot',
    '#22C55E',
    tx('Fruits et légumes', 'Fruit and vegetables'),
    tx(
      'Frites, légumes surgelés, concentré de tomate, confitures, conserves et fruits séchés.',
      'Chips, frozen vegetables, tomato paste, jams, canned and dried fruit.',
    ),
  ),
  famille(
    'cereales',
    'wheat-awn',
    '#D97706',
    tx('Céréales et boulangerie', 'Cereals and bakery'),
    tx('Farines, riz, pain, biscuits et pâtes.', 'Flours, rice, bread, biscuits and pasta.'),
  ),
  famille(
    'corps_gras',
    'oil-can',
    '#EAB308',
    tx('Huiles et corps gras', 'Oils and fats'),
    tx(
      "Huile de palme, huiles raffinées, margarine et huile d'atelier.",
      'Palm oil, refined oils, margarine and workshop oil.',
    ),
  ),
  famille(
    'proteines',
    'drumstick-bite',
    '#EF4444',
    tx('Viandes et poissons', 'Meat and fish'),
    tx(
      'Abattoirs, volailles, saucisses, jambon, conserves, poisson fumé et surgelé.',
      'Slaughterhouses, poultry, sausages, ham, canned goods, smoked and frozen fish.',
    ),
  ),
  famille(
    'sucre_cacao',
    'mug-hot',
    '#7C2D12',
    tx('Sucre, café et cacao', 'Sugar, coffee and cocoa'),
    tx(
      'Sucre de canne, café torréfié, pâte de cacao et chocolat.',
      'Cane sugar, roasted coffee, cocoa mass and chocolate.',
    ),
  ),
  famille(
    'autres',
    'jar',
    '#8B5CF6',
    tx('Autres produits', 'Other products'),
    tx('Miel, épices en poudre et aliments pour le bétail.', 'Honey, ground spices and animal feed.'),
  ),
  famille(
    'cuivre_cobalt',
    'bolt',
    '#B45309',
    tx('Cuivre et cobalt', 'Copper and cobalt'),
    tx(
      'Cathodes de cuivre, hydroxyde de cobalt, concentrés et cuivre blister.',
      'Copper cathodes, cobalt hydroxide, concentrates and blister copper.',
    ),
  ),
  famille(
    'etain_tantale',
    'microchip',
    '#0EA5E9',
    tx('Étain, tantale et tungstène', 'Tin, tantalum and tungsten'),
    tx(
      "Concentrés de cassitérite, de coltan et de wolframite, lingots d'étain.",
      'Cassiterite, coltan and wolframite concentrates, tin ingots.',
    ),
  ),
  famille(
    'or_pierres',
    'coins',
    '#EAB308',
    tx('Or et pierres', 'Gold and gemstones'),
    tx(
      "Or d'artisan sans mercure, lingots d'or et diamants.",
      'Small-scale gold without mercury, gold bars and diamonds.',
    ),
  ),
  famille(
    'autres_metaux',
    'cubes-stacked',
    '#64748B',
    tx('Autres métaux', 'Other metals'),
    tx(
      'Concentrés de zinc et de plomb, minerai de manganèse, spodumène.',
      'Zinc and lead concentrates, manganese ore, spodumene.',
    ),
  ),
  famille(
    'raffinage',
    'bars-staggered',
    '#0369A1',
    tx('Raffinage du pétrole', 'Oil refining'),
    tx(
      'Essence, kérosène, gazole, fioul, bitume et huiles de base.',
      'Gasoline, kerosene, diesel, fuel oil, bitumen and base oils.',
    ),
  ),
  famille(
    'gaz_gpl',
    'fire',
    '#EA580C',
    tx('Gaz naturel et GPL', 'Natural gas and LPG'),
    tx(
      'Gaz associé, gaz du lac Kivu, soufre récupéré et bouteilles de GPL.',
      'Associated gas, Lake Kivu gas, recovered sulphur and LPG cylinders.',
    ),
  ),
  famille(
    'petrochimie',
    'atom',
    '#A21CAF',
    tx('Pétrochimie', 'Petrochemicals'),
    tx('Éthylène, polyéthylène, aromatiques et méthanol.', 'Ethylene, polyethylene, aromatics and methanol.'),
  ),
  famille(
    'depot_produits',
    'gas-pump',
    '#16A34A',
    tx('Dépôts et produits finis', 'Depots and finished products'),
    tx(
      'Dépôts de carburants et de GPL, mélange à la réception, stations-service.',
      'Fuel and LPG depots, blending on arrival, filling stations.',
    ),
  ),
  famille(
    'hydroelectricite',
    'water',
    '#0369A1',
    tx('Hydroélectricité', 'Hydropower'),
    tx(
      'De la pico-centrale de village à la grande chute : Banki, Pelton, Francis et Kaplan.',
      'From the village pico plant to large schemes: Banki, Pelton, Francis and Kaplan.',
    ),
  ),
  famille(
    'thermique',
    'fire-flame-simple',
    '#B91C1C',
    tx('Groupes et centrales thermiques', 'Generator sets and thermal plants'),
    tx(
      'Site isolé, secours, centrale en conteneurs, cycle à vapeur et turbine à gaz.',
      'Remote site, standby, containerised plant, steam cycle and gas turbine.',
    ),
  ),
  famille(
    'biomasse_biogaz',
    'seedling',
    '#15803D',
    tx('Biomasse, biogaz et cogénération', 'Biomass, biogas and cogeneration'),
    tx(
      "Bagasse de sucrerie, coques de palme, biogaz d'abattoir et de ferme.",
      'Sugar mill bagasse, palm shells, slaughterhouse and farm biogas.',
    ),
  ),
  famille(
    'eau_effluents',
    'droplet',
    '#0891B2',
    tx('Eau et effluents', 'Water and effluents'),
    tx(
      "Eau d'usine et de chaudière, circuits d'eau de mine et stations d'épuration.",
      'Plant and boiler water, mine water circuits and wastewater treatment plants.',
    ),
  ),
]
