import { tx } from '#commun/index.ts'
import { secteurParId } from './secteurs.ts'

/** A group of unit operations: a title in the palette, a hall in the 3D plant. */
export interface EtapeProcede {
  id: string
  nom: string
  /** Name of a filled icon. */
  icone: string
  /** #RRGGBB, also the colour of its operations. */
  couleur: string
  /** What the family covers, in one sentence. */
  description: string
}

const etape = (id: string, icone: string, couleur: string, nom: string, description: string): EtapeProcede => ({
  id,
  nom,
  icone,
  couleur,
  description,
})

/** In the usual order of a line: the line check warns when a station goes back in it. */
export const catalogueEtapes: readonly EtapeProcede[] = [
  etape(
    'transport_amont',
    'truck-ramp-box',
    '#0E7490',
    tx('Transport (amont)', 'Transport (upstream)'),
    tx(
      "Faire entrer la matière première dans l'usine : réception, déchargement, convoyage, pompage et stockage.",
      'Bringing the raw material into the plant: intake, unloading, conveying, pumping and storage.',
    ),
  ),
  etape(
    'pretraitement',
    'broom',
    '#0D9488',
    tx('Prétraitements', 'Pre-treatments'),
    tx(
      'Préparer la matière : tri, lavage, épluchage, calibrage, broyage, tamisage, blanchiment, abattage et découpe.',
      'Preparing the material: sorting, washing, peeling, grading, milling, screening, blanching, slaughter and cutting.',
    ),
  ),
  etape(
    'separation',
    'layer-group',
    '#3B82F6',
    tx('Séparation', 'Separation'),
    tx(
      'Séparer les constituants : filtration, centrifugation, décantation, extraction, distillation et membranes.',
      'Separating the components: filtration, centrifugation, settling, extraction, distillation and membranes.',
    ),
  ),
  etape(
    'transformation',
    'flask',
    '#8B5CF6',
    tx('Transformation', 'Processing'),
    tx(
      'Donner au produit sa texture et son goût : cuisson, fermentation, hydrolyse, mélange, émulsion, salage et embossage.',
      'Giving the product its texture and taste: cooking, fermentation, hydrolysis, mixing, emulsifying, salting and stuffing.',
    ),
  ),
  etape(
    'conservation',
    'snowflake',
    '#EF4444',
    tx('Conservation', 'Preservation'),
    tx(
      'Faire durer le produit par la chaleur, le froid, le séchage, la concentration ou la fumée.',
      'Making the product last by heat, cold, drying, concentration or smoke.',
    ),
  ),
  etape(
    'conditionnement',
    'box-open',
    '#F59E0B',
    tx('Conditionnement', 'Packaging'),
    tx(
      'Mettre en bouteille, en boîte ou en sachet : dosage, fermeture, étiquetage, atmosphère protectrice et sertissage.',
      'Filling bottles, cans or bags: dosing, closing, labelling, protective atmosphere and seaming.',
    ),
  ),
  etape(
    'transport_aval',
    'truck',
    '#22C55E',
    tx('Transport (aval)', 'Transport (downstream)'),
    tx(
      'Stocker, palettiser, charger et livrer le produit fini.',
      'Storing, palletising, loading and delivering the finished product.',
    ),
  ),
  etape(
    'eaux',
    'droplet',
    '#0891B2',
    tx('Eau et effluents', 'Water and effluents'),
    tx(
      "Rendre l'eau brute propre à l'usine, puis traiter les eaux usées jusqu'au rejet.",
      'Making raw water fit for the plant, then treating the wastewater up to discharge.',
    ),
  ),
  etape(
    'mn_extraction',
    'mountain',
    '#78350F',
    tx('Extraction et manutention', 'Mining and handling'),
    tx(
      "Recevoir le tout-venant, le stocker, l'échantillonner et l'amener à l'usine.",
      'Receiving run-of-mine ore, storing and sampling it and taking it to the plant.',
    ),
  ),
  etape(
    'mn_comminution',
    'hammer',
    '#B45309',
    tx('Comminution', 'Comminution'),
    tx(
      "Concasser et broyer jusqu'à libérer les minéraux utiles de leur gangue.",
      'Crushing and grinding until the valuable minerals are freed from the gangue.',
    ),
  ),
  etape(
    'mn_classification',
    'filter',
    '#D97706',
    tx('Classification', 'Classification'),
    tx(
      "Séparer les grains selon leur taille, à sec sur des cribles ou dans l'eau par cyclones.",
      'Separating grains by size, dry on screens or in water with cyclones.',
    ),
  ),
  etape(
    'mn_concentration',
    'diamond',
    '#0EA5E9',
    tx('Concentration', 'Concentration'),
    tx(
      'Enrichir le minerai par gravité, milieu dense, magnétisme, champ électrique ou flottation.',
      'Upgrading the ore by gravity, dense medium, magnetism, electric field or flotation.',
    ),
  ),
  etape(
    'mn_deshydratation',
    'droplet-slash',
    '#3B82F6',
    tx('Déshydratation', 'Dewatering'),
    tx(
      "Épaissir, filtrer et sécher le concentré jusqu'à l'humidité que le transport accepte.",
      'Thickening, filtering and drying the concentrate to the moisture that transport allows.',
    ),
  ),
  etape(
    'mn_hydrometallurgie',
    'vial',
    '#8B5CF6',
    tx('Hydrométallurgie', 'Hydrometallurgy'),
    tx(
      "Dissoudre le métal, purifier la solution et l'en retirer par électrolyse, précipitation ou charbon actif.",
      'Dissolving the metal, purifying the solution and recovering it by electrowinning, precipitation or carbon.',
    ),
  ),
  etape(
    'mn_pyrometallurgie',
    'fire',
    '#EF4444',
    tx('Pyrométallurgie', 'Pyrometallurgy'),
    tx(
      'Griller, fondre et affiner le concentré au four.',
      'Roasting, smelting and refining the concentrate in furnaces.',
    ),
  ),
  etape(
    'mn_produit',
    'cubes-stacked',
    '#22C55E',
    tx('Produit marchand et expédition', 'Saleable product and shipping'),
    tx(
      'Couler le métal, peser, ensacher, stocker et expédier le produit vendu.',
      'Casting the metal, weighing, bagging, storing and shipping the product sold.',
    ),
  ),
  etape(
    'mn_rejets',
    'recycle',
    '#64748B',
    tx('Stériles, eau et rejets', 'Waste rock, water and discharges'),
    tx(
      "Déposer les résidus, recycler l'eau, neutraliser les effluents et alimenter le site en eau.",
      'Depositing tailings, recycling water, neutralising effluents and supplying the site with water.',
    ),
  ),
  etape(
    'pg_amont',
    'oil-well',
    '#1F2937',
    tx('Production et traitement du brut', 'Production and crude treatment'),
    tx(
      "Compter le brut, en séparer le gaz et l'eau, le dessaler et le stabiliser, sécher le gaz.",
      'Metering the crude, separating gas and water, desalting and stabilising it, drying the gas.',
    ),
  ),
  etape(
    'pg_stockage',
    'warehouse',
    '#475569',
    tx('Stockage et transfert', 'Storage and transfer'),
    tx(
      'Garder brut, produits et GPL en bacs et sphères, les pomper, les envoyer par pipeline et les charger.',
      'Keeping crude, products and LPG in tanks and spheres, pumping, piping and loading them.',
    ),
  ),
  etape(
    'pg_distillation',
    'bars-staggered',
    '#0369A1',
    tx('Distillation et fractionnement', 'Distillation and fractionation'),
    tx(
      'Chauffer le brut et le séparer en coupes, à la pression atmosphérique puis sous vide.',
      'Heating the crude and splitting it into cuts, at atmospheric pressure and then under vacuum.',
    ),
  ),
  etape(
    'pg_conversion',
    'fire-flame-curved',
    '#B91C1C',
    tx('Conversion', 'Conversion'),
    tx(
      "Transformer les coupes lourdes en carburants légers et relever l'indice d'octane.",
      'Turning heavy cuts into light fuels and raising the octane number.',
    ),
  ),
  etape(
    'pg_traitement',
    'flask-vial',
    '#7C3AED',
    tx('Traitements et purification', 'Treating and purification'),
    tx(
      "Retirer le soufre, l'hydrogène sulfuré, les mercaptans et l'eau des produits et des gaz.",
      'Removing sulphur, hydrogen sulphide, mercaptans and water from products and gases.',
    ),
  ),
  etape(
    'pg_petrochimie',
    'atom',
    '#A21CAF',
    tx('Pétrochimie', 'Petrochemicals'),
    tx(
      'Fabriquer oléfines, aromatiques, polymères et méthanol à partir des coupes et du gaz.',
      'Making olefins, aromatics, polymers and methanol from refinery cuts and gas.',
    ),
  ),
  etape(
    'pg_utilites',
    'gears',
    '#EA580C',
    tx('Utilités et énergie', 'Utilities and energy'),
    tx(
      "Fournir aux unités la vapeur, le froid, l'air, l'azote et les gaz comprimés.",
      'Supplying the units with steam, cooling, air, nitrogen and compressed gases.',
    ),
  ),
  etape(
    'pg_produits',
    'gas-pump',
    '#16A34A',
    tx('Produits finis et expédition', 'Finished products and shipping'),
    tx(
      'Mélanger et additiver les carburants, embouteiller le GPL et expédier.',
      'Blending fuels, adding additives, bottling LPG and shipping.',
    ),
  ),
  etape(
    'pg_effluents',
    'smog',
    '#64748B',
    tx('Effluents, torchage et rejets', 'Effluents, flaring and discharges'),
    tx(
      'Brûler à la torche ce qui ne se récupère pas, traiter les eaux, les fumées et les boues.',
      'Flaring what cannot be recovered, treating water, flue gas and sludge.',
    ),
  ),
  etape(
    'eu_hydro',
    'water',
    '#0369A1',
    tx('Hydroélectricité', 'Hydropower'),
    tx(
      "Capter l'eau, la conduire sous pression et la turbiner.",
      'Taking in water, leading it down under pressure and passing it through a turbine.',
    ),
  ),
  etape(
    'eu_thermique',
    'fire-flame-simple',
    '#B91C1C',
    tx('Centrales thermiques', 'Thermal power plants'),
    tx(
      'Produire du courant avec du gazole, du fioul ou du gaz : groupes, chaudières, turbines et condenseurs.',
      'Making power from diesel, fuel oil or gas: generator sets, boilers, turbines and condensers.',
    ),
  ),
  etape(
    'eu_biomasse',
    'seedling',
    '#15803D',
    tx('Biomasse, biogaz et cogénération', 'Biomass, biogas and cogeneration'),
    tx(
      'Brûler ou méthaniser les résidus agricoles pour en tirer chaleur et courant.',
      'Burning or digesting farm residues to obtain heat and power.',
    ),
  ),
  etape(
    'eu_reseau',
    'bolt',
    '#CA8A04',
    tx('Transformation, réseau et secours', 'Transformation, grid and backup'),
    tx(
      "Adapter la tension, distribuer et protéger, compenser le réactif et garder l'usine en marche sans réseau.",
      'Matching the voltage, distributing and protecting, compensating reactive power and running without the grid.',
    ),
  ),
  etape(
    'eu_eaux',
    'droplet',
    '#64748B',
    tx('Eau, fumées et rejets', 'Water, flue gas and discharges'),
    tx(
      "Préparer l'eau des chaudières, dépoussiérer les fumées, évacuer cendres, digestat et purges.",
      'Preparing boiler water, cleaning flue gas, removing ash, digestate and blowdown.',
    ),
  ),
]

const parId: ReadonlyMap<string, EtapeProcede> = new Map(catalogueEtapes.map((etape) => [etape.id, etape]))

export const etapesParId = (): ReadonlyMap<string, EtapeProcede> => parId

/** The step families of a sector; all of them when the id names no sector. */
export function etapesSecteur(secteur: string | null | undefined): ReadonlyMap<string, EtapeProcede> {
  const ids = secteurParId(secteur)?.etapes
  return ids ? new Map([...parId].filter(([id]) => ids.includes(id))) : parId
}
