import { tx } from '#commun/index.ts'
import { fiche, txs } from '../../saisie.ts'
import type { FicheEquipement } from '../../types.ts'

export const exemples: FicheEquipement[] = [
  fiche({
    id: 'pasteurisateur_plaques',
    nom: tx('Pasteurisateur à plaques', 'Plate pasteuriser'),
    type: tx('Échangeur à plaques avec chambreur', 'Plate heat exchanger with holding tube'),
    operations: ['pasteurisation_op'],
    silhouette: 'plaques',
    constructeurs: txs(
      "Constructeurs d'échangeurs sanitaires; Ensembliers de laiterie",
      'Makers of sanitary heat exchangers; Dairy plant contractors',
    ),
    capacite: [500, 50000],
    unite: 'L/h',
    perte: [0.5, 1.5, 4],
    energie: 35,
    eau: 400,
    puissance: 25,
    mode: 'continu',
    trs: 0.9,
    matiere: txs(
      'lait; crème; jus clair; nectar; bière; vin; boisson au soja; sirop léger',
      'milk; cream; clear juice; nectar; beer; wine; soya drink; light syrup',
    ),
    granulo: tx(
      'liquides < 300 cP, sans morceaux ni fibres longues',
      'liquids < 300 cP, without pieces or long fibres',
    ),
    temperature: tx(
      '+ 4 à + 95 °C ; palier courant de 72 °C pendant 15 s',
      '+ 4 to + 95 °C; usual holding at 72 °C for 15 s',
    ),
    hygiene: tx(
      "Plaques en inox 316L, joints alimentaires ; nettoyage en place à la soude puis à l'acide, toutes les 8 à 12 h",
      '316L stainless steel plates, food-grade gaskets; cleaning in place with caustic soda, then acid, every 8 to 12 h',
    ),
    encombrement: [3, 1.5, 2],
    cout: [15000, 400000],
    motscles: txs(
      'pasteuriser; lait; jus; boisson; chauffer; refroidir; germes; chambreur; récupération de chaleur; flash',
      'pasteurise; milk; juice; drink; heat; cool; germs; holding tube; heat recovery; flash',
    ),
    objectifs: txs(
      'Détruire les germes pathogènes sans cuire le goût; Récupérer 85 à 95 % de la chaleur; Allonger la durée de conservation au froid',
      'Destroy pathogens without a cooked taste; Recover 85 to 95% of the heat; Extend chilled shelf life',
    ),
    avantages: tx(
      "Le produit chaud préchauffe le produit froid : la vapeur ne fournit que les derniers degrés. Le débit s'augmente en ajoutant des plaques au bâti.",
      'Hot product preheats cold product, so steam only supplies the last degrees. Adding plates to the frame raises the flow.',
    ),
    limites: tx(
      "Canaux de 3 à 5 mm : pulpe et fibres les bouchent. Les joints se changent tous les 2 à 4 ans et une plaque percée mélange produit cru et produit traité si la pression n'est pas surveillée.",
      'Channels of 3 to 5 mm clog with pulp and fibres. Gaskets last 2 to 4 years, and a pierced plate mixes raw and treated product unless the pressure is watched.',
    ),
    source: tx(
      "Catalogues de constructeurs et manuels de génie laitier : 0,5 à 4 % de produit perdu aux poussées à l'eau, régénération de 85 à 95 %",
      "Makers' catalogues and dairy engineering handbooks: 0.5 to 4% of product lost when flushed with water, 85 to 95% regeneration",
    ),
    symbole: 'plaques',
  }),
  fiche({
    id: 'remplisseuse_rotative',
    nom: tx('Remplisseuse rotative à bouteilles', 'Rotary bottle filler'),
    type: tx('Remplisseuse à carrousel', 'Carousel filler'),
    operations: ['dosage'],
    silhouette: 'doseuse',
    constructeurs: txs(
      "Constructeurs de lignes d'embouteillage; Constructeurs de monoblocs rinceuse-remplisseuse",
      'Makers of bottling lines; Makers of rinser-filler monoblocs',
    ),
    capacite: [2000, 40000],
    unite: 'u/h',
    perte: [0.2, 0.7, 2],
    energie: 1.8,
    eau: 60,
    puissance: 15,
    mode: 'continu',
    trs: 0.85,
    matiere: txs(
      'jus; nectar; eau plate; lait; huile; vin; sauce liquide',
      'juice; nectar; still water; milk; oil; wine; liquid sauce',
    ),
    granulo: tx("liquides jusqu'à 400 cP, morceaux jusqu'à 2 mm", 'liquids up to 400 cP, pieces up to 2 mm'),
    temperature: tx('+ 2 à + 90 °C, remplissage à chaud compris', '+ 2 to + 90 °C, hot filling included'),
    hygiene: tx(
      'Becs et cuve en inox 316L ; fausses bouteilles pour le nettoyage en place ; carter ventilé en air filtré en option',
      '316L stainless steel valves and bowl; dummy bottles for cleaning in place; housing with filtered air as an option',
    ),
    encombrement: [4, 3, 3],
    cout: [60000, 700000],
    motscles: txs(
      'bouteille; remplir; embouteillage; carrousel; becs; niveau; cadence; verre; PET; jus',
      'bottle; fill; bottling; carousel; valves; level; rate; glass; PET; juice',
    ),
    objectifs: txs(
      'Remplir à niveau constant à haute cadence; Limiter la mousse et les débordements; Enchaîner rinçage, remplissage et bouchage',
      'Fill to a constant level at high speed; Limit foam and overflow; Link rinsing, filling and capping',
    ),
    avantages: tx(
      'Chaque bec remplit pendant que le carrousel tourne : la cadence dépend du nombre de becs, pas du temps de remplissage. Écart de volume de 0,3 à 0,5 %.',
      'Each valve fills while the carousel turns, so the rate depends on the number of valves, not on the filling time. Volume varies by 0.3 to 0.5%.',
    ),
    limites: tx(
      "Un jeu d'étoiles et de guides par format, 1 à 3 h de changement. En dessous de 60 % de sa cadence, elle coûte plus qu'une remplisseuse linéaire.",
      'One set of star wheels and guides per bottle format, 1 to 3 h to change over. Below 60% of its rate it costs more than a linear filler.',
    ),
    source: tx(
      "Catalogues de lignes d'embouteillage : 12 à 80 becs, 400 à 600 bouteilles par bec et par heure en 0,5 L, 0,2 à 2 % de pertes au démarrage et aux débordements",
      'Catalogues of bottling lines: 12 to 80 valves, 400 to 600 bottles per valve and hour for 0.5 L, 0.2 to 2% lost at start-up and by overflow',
    ),
    symbole: 'remplisseuse_rotative',
  }),
  fiche({
    id: 'atomiseur',
    nom: tx('Tour de séchage par atomisation', 'Spray dryer'),
    type: tx('Sécheur par atomisation', 'Spray-drying tower'),
    operations: ['sechage_op'],
    silhouette: 'atomiseur',
    constructeurs: txs(
      'Constructeurs de tours de séchage; Ensembliers de poudres de lait',
      'Makers of drying towers; Milk powder plant contractors',
    ),
    capacite: [5, 6500],
    unite: 'kg/h',
    perte: [1, 3, 8],
    energie: 800,
    eau: null,
    puissance: 250,
    mode: 'continu',
    trs: 0.85,
    matiere: txs(
      'lait concentré; lactosérum; extrait de café; œuf liquide; arômes; amidon; hydrolysat de protéines',
      'concentrated milk; whey; coffee extract; liquid egg; flavourings; starch; protein hydrolysate',
    ),
    granulo: tx(
      "concentrats filtrés jusqu'à 500 cP, particules ≤ 0,5 mm, 30 à 55 % de solides",
      'strained concentrates up to 500 cP, particles ≤ 0.5 mm, 30 to 55% solids',
    ),
    temperature: tx(
      "Air de 160 à 220 °C à l'entrée, de 75 à 95 °C à la sortie ; la poudre reste sous 80 °C",
      'Air at 160 to 220 °C in, 75 to 95 °C out; the powder stays below 80 °C',
    ),
    hygiene: tx(
      "Inox 304L ou 316L, air filtré ; nettoyage à sec puis en place ; évents d'explosion et détection de monoxyde de carbone",
      '304L or 316L stainless steel, filtered air; dry cleaning, then cleaning in place; explosion vents and carbon monoxide detection',
    ),
    encombrement: [8, 8, 20],
    cout: [25000, 6000000],
    motscles: txs(
      'poudre; lait en poudre; sécher; atomisation; café soluble; lactosérum; instantané; tour; concentré',
      'powder; milk powder; dry; spray drying; instant coffee; whey; instant; tower; concentrate',
    ),
    objectifs: txs(
      "Transformer un concentré en poudre à 3 à 5 % d'humidité; Préserver les protéines et les arômes; Obtenir une poudre qui se dissout vite",
      'Turn a concentrate into powder of 3 to 5% moisture; Preserve proteins and flavours; Obtain a powder that dissolves fast',
    ),
    avantages: tx(
      "Séchage en quelques secondes : la goutte reste froide tant qu'elle contient de l'eau. La taille du grain se règle par la turbine ou la buse.",
      'Dries within seconds: a droplet stays cool as long as it holds water. Wheel or nozzle set the grain size.',
    ),
    limites: tx(
      "Cinq à dix fois plus d'énergie par kg d'eau qu'un évaporateur à plusieurs effets, d'où l'intérêt de concentrer à 45-50 % avant la tour. Les produits sucrés collent aux parois et la poudre fine peut exploser.",
      'Takes five to ten times the energy of a multi-effect evaporator per kg of water, so concentrate to 45-50% before the tower. Sugary products stick to the walls, and fine powder can explode.',
    ),
    source: tx(
      "Catalogues de tours de séchage et manuels de génie laitier : 4 à 6 MJ par kg d'eau évaporée, 1 à 8 % de poudre perdue aux parois et aux filtres",
      'Catalogues of drying towers and dairy engineering handbooks: 4 to 6 MJ per kg of water evaporated, 1 to 8% of powder lost on walls and filters',
    ),
    symbole: 'atomiseur',
  }),
]
