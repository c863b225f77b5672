import { tx } from '#commun/index.ts'
import { fiche, txs } from '../../saisie.ts'
import type { FicheEquipement } from '../../types.ts'

/** Chilling of carcasses and smoking. Here the evaporated weight counts as loss, as the trade states it. */
export const conservationViande: readonly FicheEquipement[] = [
  fiche({
    id: 'tunnel_ressuage',
    nom: tx('Tunnel de ressuage de carcasses', 'Carcass chilling tunnel'),
    type: tx('Air froid pulsé sur rail aérien', 'Cold air blast on an overhead rail'),
    operations: ['ressuage_op'],
    silhouette: 'chambre_froide',
    constructeurs: txs(
      "Ensembliers de froid industriel; Ensembliers d'abattoirs",
      'Industrial refrigeration contractors; Slaughterhouse contractors',
    ),
    capacite: [500, 40000],
    unite: 'kg/h',
    perte: [0.8, 1.5, 2.5],
    energie: 38,
    eau: 40,
    puissance: 160,
    mode: 'continu',
    trs: 0.92,
    matiere: txs(
      'carcasses de porc; quartiers de bœuf; carcasses de mouton; poulets éviscérés',
      'pig carcasses; beef quarters; mutton carcasses; eviscerated chickens',
    ),
    granulo: tx(
      'carcasses suspendues sans se toucher, morceaux ≤ 3 000 mm',
      'carcasses hung without touching, pieces ≤ 3,000 mm',
    ),
    temperature: tx(
      'Air de - 5 à - 20 °C en tunnel, puis 0 à + 2 °C ; + 7 °C à cœur',
      'Air at - 5 to - 20 °C in the tunnel, then 0 to + 2 °C; + 7 °C in the core',
    ),
    hygiene: tx(
      'Panneaux lavables à 5 m, rails galvanisés ou inox ; lavage et dégivrage la nuit, aucune condensation au plafond tolérée',
      'Panels washable up to 5 m, galvanised or stainless rails; washed and defrosted at night, no condensation tolerated on the ceiling',
    ),
    encombrement: [24, 8, 5.5],
    cout: [70000, 1400000],
    motscles: txs(
      'refroidir; carcasse; ressuer; porc; abattoir; chambre froide; rail; perte de poids',
      'cool; carcass; chill carcasses; pork; slaughterhouse; cold room; rail; weight loss',
    ),
    objectifs: txs(
      'Descendre à + 7 °C avant la découpe du lendemain; Perdre moins de poids au froid',
      'Reach + 7 °C before cutting the next day; Lose less weight in the cold',
    ),
    avantages: tx(
      'Un porc perd 1,3 % de son poids au lieu de 2,3 % en chambre ordinaire : un kilo de viande vendue en plus par carcasse. La surface saisie en 80 min arrête les germes.',
      'A pig loses 1.3% of its weight instead of 2.3% in an ordinary room: a kilo more meat sold per carcass. The surface, chilled within 80 min, stops germs.',
    ),
    limites: tx(
      "Un bœuf ou un mouton saisi sous 10 °C en moins de 10 h se contracte et reste dur : programme à part. Le groupe froid se paie pour la pointe de 10 h du matin et dort l'après-midi.",
      'Beef or mutton chilled below 10 °C in less than 10 h shortens and stays tough: it needs its own programme. The refrigeration plant is paid for the peak at 10 a.m. and sleeps all afternoon.',
    ),
    source: tx(
      "Manuels du froid des viandes : 30 à 45 kWh/t, groupe froid compris ; la perte est le poids évaporé au ressuage, tel que l'abattoir le paie",
      'Meat refrigeration handbooks: 30 to 45 kWh/t, refrigeration included; the loss is the weight evaporated in chilling, as the slaughterhouse pays for it',
    ),
    symbole: 'chambre_suspendue',
  }),
  fiche({
    id: 'chiller_volailles',
    nom: tx('Refroidisseur de volailles à eau glacée', 'Iced water poultry chiller'),
    type: tx('Bain à contre-courant et vis', 'Counter-current bath with screw'),
    operations: ['ressuage_op'],
    silhouette: 'immersion',
    constructeurs: txs("Constructeurs de lignes d'abattage de volailles", 'Makers of poultry slaughter lines'),
    capacite: [300, 20000],
    unite: 'kg/h',
    perte: [0.2, 0.5, 1.5],
    energie: 42,
    eau: 2500,
    puissance: 18.5,
    mode: 'continu',
    trs: 0.92,
    matiere: txs(
      'poulets éviscérés; canards éviscérés; abats de volaille; cailles; poules de réforme',
      'eviscerated chickens; eviscerated ducks; giblets; quails; spent hens',
    ),
    granulo: tx(
      'volailles éviscérées et douchées, morceaux ≤ 450 mm',
      'eviscerated and rinsed poultry, pieces ≤ 450 mm',
    ),
    temperature: tx(
      "Eau de + 16 °C à l'entrée à + 1 °C à la sortie ; + 4 °C à cœur",
      'Water from + 16 °C at the inlet to + 1 °C at the outlet; + 4 °C in the core',
    ),
    hygiene: tx(
      "Inox 304, 1 à 2,5 L d'eau neuve par volaille, chlore ou peracétique dosé ; cuve vidée et brossée chaque soir",
      '304 stainless steel, 1 to 2.5 L of fresh water per bird, dosed chlorine or peracetic acid; tank emptied and scrubbed every evening',
    ),
    encombrement: [10, 2.4, 2.4],
    cout: [15000, 320000],
    motscles: txs(
      'poulet; refroidir; eau glacée; glace; abattoir de volailles; bain; vis; contre-courant',
      'chicken; cool; iced water; ice; poultry slaughterhouse; bath; screw; counter-current',
    ),
    objectifs: txs(
      'Refroidir un poulet à + 4 °C en 45 min; Laver la carcasse une dernière fois',
      'Cool a chicken to + 4 °C within 45 min; Wash the carcass one last time',
    ),
    avantages: tx(
      "Trois fois plus rapide que l'air, et le poulet ne sèche pas : il ressort au poids d'entrée, parfois 2 à 4 % plus lourd. Dix mètres de cuve suffisent à 1 500 poulets par heure.",
      'Three times as fast as air, and the chicken does not dry out: it leaves at its incoming weight, sometimes 2 to 4% heavier. Ten metres of tank are enough for 1,500 chickens an hour.',
    ),
    limites: tx(
      "Un poulet porteur de salmonelle en baigne 3 000 : chlore contrôlé toutes les heures, ou l'air. L'eau absorbée est plafonnée par la loi, et plusieurs acheteurs refusent le bain.",
      'One chicken carrying salmonella bathes 3,000 others: check chlorine hourly, or chill in air. Absorbed water is capped by law, and several buyers refuse the bath.',
    ),
    source: tx(
      "Manuels d'abattage de volailles : 30 à 75 min de séjour, 30 à 50 kWh/t avec la glace ; la perte est la graisse et les pièces tombées",
      'Poultry processing handbooks: 30 to 75 min of residence, 30 to 50 kWh/t with the ice; the loss is fat and dropped pieces',
    ),
    symbole: 'echaudoir',
  }),
  fiche({
    id: 'chambre_ressuage_atelier',
    nom: tx("Chambre de ressuage d'atelier", 'Workshop carcass chilling room'),
    type: tx('Chambre froide à rails suspendus', 'Cold room with hanging rails'),
    operations: ['ressuage_op'],
    silhouette: 'chambre_froide',
    constructeurs: txs(
      "Constructeurs de chambres froides; Ensembliers d'ateliers de viande",
      'Makers of cold rooms; Meat plant contractors',
    ),
    capacite: [20, 500],
    unite: 'kg/h',
    perte: [1.5, 2.2, 3.5],
    energie: 50,
    eau: 20,
    puissance: 4,
    mode: 'discontinu',
    trs: 0.93,
    matiere: txs(
      'carcasses de chèvre; carcasses de mouton; demi-porcs; quartiers de bœuf; volailles fermières; gibier',
      'goat carcasses; mutton carcasses; pig sides; beef quarters; farm poultry; game',
    ),
    granulo: tx(
      'carcasses et quartiers pendus, morceaux ≤ 2 200 mm',
      'hanging carcasses and quarters, pieces ≤ 2,200 mm',
    ),
    temperature: tx('De 0 à + 4 °C', 'From 0 to + 4 °C'),
    hygiene: tx(
      'Panneaux laqués, sol à siphon, crochets inox désinfectés à 82 °C ; porte ouverte 1 min = 1 °C perdu',
      'Lacquered panels, drained floor, stainless hooks disinfected at 82 °C; door open for 1 min = 1 °C lost',
    ),
    encombrement: [5, 3.5, 3.4],
    cout: [6000, 45000],
    motscles: txs(
      'carcasse; refroidir; boucherie; petit abattoir; suspendre; chèvre; chambre froide; crochet',
      'carcass; cool; butcher; small slaughterhouse; hang; goat; cold room; hook',
    ),
    objectifs: txs(
      "Garder la viande de la veille jusqu'à la vente; Laisser rassir le bœuf une semaine",
      "Keep yesterday's meat until it is sold; Let beef hang for a week",
    ),
    avantages: tx(
      "Donne une nuit au boucher : la viande d'un animal tué le soir se vend deux jours de plus, sans baisser le prix à midi. Vingt chèvres tiennent sur 12 m².",
      'Gives the butcher a night: meat slaughtered in the evening sells for two more days, without a cut in price at noon. Twenty goats fit on 12 m².',
    ),
    limites: tx(
      "Refroidit 400 kg chauds en 20 h, pas 800 : chargée double, la viande verdit près de l'os. Il faut un groupe électrogène de 8 kVA, car une coupure de 6 h perd tout.",
      'Cools 400 kg of warm meat in 20 h, not 800: loaded twice, meat turns green at the bone. It needs an 8 kVA generator, as a power cut of 6 h loses everything.',
    ),
    source: tx(
      'Catalogues de chambres froides et relevés de petits abattoirs : 18 à 30 h par charge, 1,5 à 3,5 % de poids évaporé',
      'Cold room catalogues and records of small slaughterhouses: 18 to 30 h a batch, 1.5 to 3.5% of the weight evaporated',
    ),
    symbole: 'chambre_suspendue',
  }),

  fiche({
    id: 'cellule_fumage_cuisson',
    nom: tx('Cellule de fumage et de cuisson', 'Smoking and cooking chamber'),
    type: tx('Étuve à chariots avec générateur de fumée', 'Trolley oven with smoke generator'),
    operations: ['fumage_op', 'cuisson'],
    silhouette: 'tunnel',
    constructeurs: txs('Constructeurs de cellules de charcuterie', 'Makers of meat processing rooms'),
    capacite: [20, 2500],
    unite: 'kg/h',
    perte: [5, 10, 25],
    energie: 380,
    eau: 200,
    puissance: 11,
    mode: 'discontinu',
    trs: 0.85,
    matiere: txs(
      'saucisses; poitrine de porc; jambons; poulets entiers; truites; maquereaux; fromages',
      'sausages; pork belly; hams; whole chickens; trout; mackerel; cheese',
    ),
    granulo: tx('pièces suspendues ou sur grilles, morceaux ≤ 600 mm', 'items hung or on grids, pieces ≤ 600 mm'),
    temperature: tx('De + 20 à + 100 °C, 72 °C à cœur', 'From + 20 to + 100 °C, 72 °C in the core'),
    hygiene: tx(
      'Inox 304, lavage automatique à la mousse alcaline contre les goudrons ; conduit de fumée dégraissé chaque mois',
      '304 stainless steel, automatic washing with alkaline foam against tar; smoke duct degreased monthly',
    ),
    encombrement: [2.8, 1.8, 3],
    cout: [9000, 280000],
    motscles: txs(
      'fumer; saucisse; bacon; cuire; jambon fumé; poulet fumé; poisson fumé; sciure; programme',
      'smoke; sausage; bacon; cook; smoked ham; smoked chicken; smoked fish; sawdust; programme',
    ),
    objectifs: txs(
      "Sécher, fumer, cuire et doucher en un programme; Vendre la même couleur toute l'année",
      'Dry, smoke, cook and shower in one programme; Sell the same colour all year round',
    ),
    avantages: tx(
      'Une charge de 200 kg de saucisses entre crue et sort cuite, fumée et refroidie en 2 h, sans une manipulation. La fumée se fait à part, à 400 °C : dix fois moins de benzopyrène que sur braises.',
      'A load of 200 kg of sausages goes in raw and comes out cooked, smoked and cooled in 2 h, without being touched. Smoke is made apart, at 400 °C: a tenth of the benzopyrene of embers.',
    ),
    limites: tx(
      'Le chariot du fond fume plus que celui de la porte tant que les volets sont encrassés. Sans lavage à chaud tous les deux jours, le goudron finit par prendre feu dans la gaine.',
      'The back trolley smokes darker than the front one as long as the flaps are dirty. Without a hot wash every two days tar ends up catching fire in the duct.',
    ),
    source: tx(
      'Catalogues de cellules de fumage : 1 à 12 chariots de 150 à 250 kg ; la perte de poids, eau comprise, est de 8 à 12 % pour une saucisse, 15 à 25 % pour un poisson',
      'Smoking chamber catalogues: 1 to 12 trolleys of 150 to 250 kg; weight loss, water included, is 8 to 12% for sausages, 15 to 25% for fish',
    ),
    symbole: 'cellule_fumage',
  }),
  fiche({
    id: 'fumoir_continu',
    nom: tx('Fumoir continu à convoyeur', 'Continuous conveyor smokehouse'),
    type: tx('Zones de séchage, fumage, cuisson et froid', 'Drying, smoking, cooking and chilling zones'),
    operations: ['fumage_op', 'cuisson'],
    silhouette: 'tunnel',
    constructeurs: txs(
      "Constructeurs de cellules de charcuterie; Ensembliers d'ateliers de viande",
      'Makers of meat processing rooms; Meat plant contractors',
    ),
    capacite: [400, 6000],
    unite: 'kg/h',
    perte: [4, 8, 20],
    energie: 300,
    eau: 150,
    puissance: 75,
    mode: 'continu',
    trs: 0.89,
    matiere: txs(
      'saucisses de Francfort; filets de hareng; bacon en plaques; nuggets fumés; saumon en filets',
      'frankfurters; herring fillets; bacon slabs; smoked nuggets; salmon fillets',
    ),
    granulo: tx(
      'pièces régulières sur bâtons ou sur bande, morceaux ≤ 500 mm',
      'regular items on sticks or on a belt, pieces ≤ 500 mm',
    ),
    temperature: tx('De + 45 à + 95 °C, puis saumure de - 6 °C', 'From + 45 to + 95 °C, then brine at - 6 °C'),
    hygiene: tx(
      "Inox 316, zones fermées par rideaux d'air ; mousse automatique la nuit, 4 h, effluent à goudrons à traiter",
      '316 stainless steel, zones closed by air curtains; automatic foaming at night, 4 h, tarry effluent to be treated',
    ),
    encombrement: [18, 3, 4],
    cout: [350000, 2300000],
    motscles: txs(
      'saucisse de Francfort; fumage industriel; continu; hareng; grande capacité; bacon; ligne',
      'frankfurter; industrial smoking; continuous; herring; large capacity; bacon; line',
    ),
    objectifs: txs(
      'Fumer 2 t/h de saucisses identiques; Supprimer les chariots et leur manutention',
      'Smoke 2 t/h of identical sausages; Do away with trolleys and their handling',
    ),
    avantages: tx(
      "Onze saucisses par seconde, chacune avec exactement 50 min de programme : 1 à 2 points de rendement de plus qu'en cellules. Deux personnes conduisent ce qui en occupait dix.",
      'Eleven sausages a second, each with exactly 50 min of programme: 1 to 2 points more yield than in chambers. Two people run what used to occupy ten.',
    ),
    limites: tx(
      'Un seul produit par jour, ou presque : changer de calibre vide 18 m de ligne. Un bâton coincé arrête 1 500 kg à mi-cuisson, que le vétérinaire envoie à la benne.',
      'One product a day, or nearly: a change of size empties 18 m of line. One jammed stick stops 1,500 kg half cooked, which the inspector sends to the skip.',
    ),
    source: tx(
      "Catalogues de fumoirs continus : 40 à 90 min de passage ; perte de poids avec l'eau, 6 à 9 % sur saucisse, jusqu'à 20 % sur poisson",
      'Continuous smokehouse catalogues: 40 to 90 min of travel; weight loss with the water, 6 to 9% for sausages, up to 20% for fish',
    ),
    symbole: 'cellule_fumage',
  }),
  fiche({
    id: 'four_chorkor',
    nom: tx('Four Chorkor à claies', 'Chorkor tray oven'),
    type: tx('Four en briques à claies empilées', 'Brick oven with stacked trays'),
    operations: ['fumage_op', 'cuisson', 'sechage_op'],
    silhouette: 'tunnel',
    constructeurs: txs(
      'Entreprises de maçonnerie locales; Artisans menuisiers et soudeurs',
      'Local masonry companies; Local carpenters and welders',
    ),
    capacite: [10, 80],
    unite: 'kg/h',
    perte: [25, 35, 65],
    energie: 2200,
    eau: null,
    puissance: 0,
    mode: 'discontinu',
    trs: 0.8,
    matiere: txs(
      'sardinelles; maquereaux; poisson-chat; tilapias; capitaines; fretin',
      'sardinella; mackerel; catfish; tilapia; Nile perch; small fry',
    ),
    granulo: tx(
      'poissons entiers ou ouverts en une couche par claie, morceaux ≤ 500 mm',
      'whole or split fish in one layer per tray, pieces ≤ 500 mm',
    ),
    temperature: tx(
      'Fumée de 60 à 120 °C, braises rehaussées à la main',
      'Smoke at 60 to 120 °C, embers stirred up by hand',
    ),
    hygiene: tx(
      'Briques ou terre, claies en bois et grillage ; grillage brossé et flambé après chaque fumée, refait tous les ans',
      'Bricks or earth, trays of wood and wire mesh; mesh brushed and flamed after each run, renewed yearly',
    ),
    encombrement: [2.4, 1.3, 1.8],
    cout: [150, 650],
    motscles: txs(
      'poisson fumé; fumer; village; femmes; claies; bois; pêche artisanale; four en briques; sardinelles',
      'smoked fish; smoke; village; women; trays; wood; small-scale fishing; brick oven; sardinella',
    ),
    objectifs: txs(
      "Fumer 200 kg de poisson par jour sans s'abîmer les yeux; Garder un mois le poisson invendu",
      'Smoke 200 kg of fish a day without harming the eyes; Keep unsold fish for a month',
    ),
    avantages: tx(
      "Quinze claies empilées gardent la fumée entre elles : 0,5 kg de bois par kilo de poisson, deux à trois fois moins qu'un fût ouvert. Se bâtit en trois jours avec 200 briques.",
      'Fifteen stacked trays keep the smoke between them: 0.5 kg of wood per kilo of fish, a half to a third of an open drum. Built in three days with 200 bricks.',
    ),
    limites: tx(
      'La graisse tombe sur les braises : le benzopyrène atteint souvent dix fois la limite européenne. Il faut permuter les claies toutes les 30 min, et la pluie sur des briques chaudes les fend.',
      'Fat drips onto the embers: benzopyrene often reaches ten times the European limit. Trays are swapped every 30 min, and rain on hot bricks cracks them.',
    ),
    source: tx(
      'Guides de fumage artisanal du poisson : 150 à 250 kg par charge de 3 à 18 h ; perte de poids, eau comprise, de 35 % par fumée, 65 % en fumé-séché',
      'Guides to small-scale fish smoking: 150 to 250 kg a batch of 3 to 18 h; weight loss, water included, of 35% per run, 65% when smoked dry',
    ),
    symbole: 'four_chorkor',
  }),
  fiche({
    id: 'four_ftt_thiaroye',
    nom: tx('Four FTT-Thiaroye', 'FTT-Thiaroye oven'),
    type: tx(
      'Four à foyer, collecteur de graisse et fumée séparée',
      'Oven with ember furnace, fat collector and separate smoke',
    ),
    operations: ['fumage_op', 'cuisson', 'sechage_op'],
    silhouette: 'tunnel',
    constructeurs: txs(
      'Artisans soudeurs; Entreprises de maçonnerie locales',
      'Local welders; Local masonry companies',
    ),
    capacite: [12, 120],
    unite: 'kg/h',
    perte: [22, 33, 60],
    energie: 1100,
    eau: null,
    puissance: 0.1,
    mode: 'discontinu',
    trs: 0.84,
    matiere: txs(
      'sardinelles; chinchards; poisson-chat; tilapias; crevettes; capitaines',
      'sardinella; horse mackerel; catfish; tilapia; shrimps; Nile perch',
    ),
    granulo: tx(
      'poissons entiers ou filets en une couche par claie, morceaux ≤ 500 mm',
      'whole fish or fillets in one layer per tray, pieces ≤ 500 mm',
    ),
    temperature: tx(
      'De 65 à 120 °C pour cuire, fumée à 40 à 70 °C ensuite',
      '65 to 120 °C for cooking, then smoke at 40 to 70 °C',
    ),
    hygiene: tx(
      "Foyer en acier, plateau à graisse vidé à chaque charge ; éponge du filtre à fumée rincée à l'eau chaude tous les jours",
      'Steel furnace, fat tray emptied with each batch; smoke filter sponge rinsed in hot water daily',
    ),
    encombrement: [2.6, 1.4, 2.1],
    cout: [600, 3000],
    motscles: txs(
      'poisson fumé; exportation; benzopyrène; charbon de bois; séchage par tous les temps; coopérative; femmes; norme HAP',
      'smoked fish; export; benzopyrene; charcoal; drying in all weather; cooperative; women; PAH limit',
    ),
    objectifs: txs(
      'Fumer un poisson qui passe la frontière; Sécher aussi sous la pluie',
      'Smoke fish that passes the border; Dry even in the rain',
    ),
    avantages: tx(
      'La graisse coule dans un plateau au lieu de brûler : le benzopyrène reste sous 2 µg/kg, la limite européenne. Un ventilateur sur batterie de 100 W sèche le poisson par temps de pluie.',
      'Fat runs into a tray instead of burning, so benzopyrene stays below 2 µg/kg, the European limit. A 100 W battery fan dries fish in rainy weather.',
    ),
    limites: tx(
      "Coûte quatre fois un four à claies simple et demande un soudeur ; l'acheteur du marché local ne paie pas la différence. Tôles du foyer percées en 2 à 3 ans au bord de la mer.",
      'Costs four times a plain tray oven and takes a welder; buyers at the local market do not pay the difference. Furnace sheets rust through within 2 to 3 years by the sea.',
    ),
    source: tx(
      "Guides de fumage amélioré du poisson : 0,2 à 0,3 kg de combustible par kilo ; perte de poids avec l'eau, un tiers par passage",
      'Guides to improved fish smoking: 0.2 to 0.3 kg of fuel per kilo; weight loss with the water, a third per run',
    ),
    symbole: 'four_chorkor',
  }),
  fiche({
    id: 'armoire_fumage',
    nom: tx('Armoire de fumage', 'Smoking cabinet'),
    type: tx('Petit fumoir électrique à sciure', 'Small electric sawdust smoker'),
    operations: ['fumage_op'],
    silhouette: 'tunnel',
    constructeurs: txs(
      'Constructeurs de matériel de charcuterie; Constructeurs de matériel de cuisine collective',
      'Makers of meat processing equipment; Makers of catering equipment',
    ),
    capacite: [3, 60],
    unite: 'kg/h',
    perte: [7, 15, 35],
    energie: 450,
    eau: null,
    puissance: 2.2,
    mode: 'discontinu',
    trs: 0.84,
    matiere: txs(
      'filets de poisson; magrets; saucisses fraîches; fromages; poulet en morceaux; piments',
      'fish fillets; duck breasts; fresh sausages; cheese; chicken pieces; chillies',
    ),
    granulo: tx(
      'filets et petites pièces sur grilles, morceaux ≤ 350 mm',
      'fillets and small items on grids, pieces ≤ 350 mm',
    ),
    temperature: tx(
      'De + 20 à + 110 °C ; fumage à froid sous + 28 °C',
      'From + 20 to + 110 °C; cold smoking below + 28 °C',
    ),
    hygiene: tx(
      'Inox 304, grilles au lave-vaisselle ; bac à sciure vidé froid, parois à la soude douce toutes les cinq charges',
      '304 stainless steel, grids in the dishwasher; sawdust tray emptied cold, walls with mild caustic every five batches',
    ),
    encombrement: [1, 0.9, 2],
    cout: [1000, 11000],
    motscles: txs(
      'fumer; saumon; restaurant; petite production; sciure de hêtre; fumage à froid; magret; artisan',
      'smoke; salmon; restaurant; small production; beech sawdust; cold smoking; duck breast; craftsman',
    ),
    objectifs: txs(
      'Ajouter une gamme fumée à une poissonnerie; Fumer à froid sans cuire le poisson',
      'Add a smoked range to a fish shop; Smoke cold without cooking the fish',
    ),
    avantages: tx(
      'Vingt kilos de filets par charge, et un kilo de sciure suffit à dix fumées. Passe de 25 °C, pour un saumon, à 100 °C pour des cuisses de poulet prêtes à manger.',
      'Twenty kilos of fillets a batch, and a kilo of sawdust does for ten runs. Goes from 25 °C, for salmon, to 100 °C for chicken legs ready to eat.',
    ),
    limites: tx(
      "Sans froid intégré, l'été interdit le fumage à froid : à 30 °C dans l'armoire, la listeria se multiplie. Les filets du bas sortent plus bruns, à retourner à mi-temps.",
      'Without built-in cooling, summer rules out cold smoking: at 30 °C in the cabinet, listeria multiplies. The lower fillets come out darker and are swapped halfway.',
    ),
    source: tx(
      "Catalogues de petits fumoirs : 10 à 200 kg par charge de 2 à 8 h ; le poids perdu est surtout de l'eau, 10 à 18 % sur un filet",
      'Small smoker catalogues: 10 to 200 kg a batch of 2 to 8 h; the weight lost is mostly water, 10 to 18% for a fillet',
    ),
    symbole: 'cellule_fumage',
  }),
]
