import { tx } from '#commun/index.ts'
import { fiche, txs } from '../../saisie.ts'
import type { FicheEquipement } from '../../types.ts'

export const exemples: FicheEquipement[] = [
  fiche({
    id: 'mn_broyeur_boulets',
    nom: tx('Broyeur à boulets', 'Ball mill'),
    type: tx('Broyeur tournant à boulets', 'Tumbling ball mill'),
    operations: ['mn_broyage_boulets'],
    silhouette: 'tambour',
    constructeurs: txs(
      'Constructeurs de broyeurs miniers; Fonderies de blindages et de boulets',
      'Makers of mining mills; Foundries of liners and balls',
    ),
    capacite: [3000, 600000],
    unite: 'kg/h',
    perte: [0.1, 0.3, 1],
    energie: 15,
    eau: 450,
    puissance: 630,
    mode: 'continu',
    trs: 0.92,
    matiere: txs(
      'minerai de cuivre; minerai de cobalt; minerai aurifère; minerai de zinc; calcaire; clinker',
      'copper ore; cobalt ore; gold ore; zinc ore; limestone; clinker',
    ),
    granulo: tx(
      'minerai concassé, morceaux ≤ 20 mm ; pulpe de 65 à 80 % de solides ; produit de 50 à 200 µm',
      'crushed ore, pieces ≤ 20 mm; slurry of 65 to 80% solids; product of 50 to 200 µm',
    ),
    temperature: tx(
      'Ambiante ; la pulpe sort de 10 à 20 °C plus chaude',
      'Ambient; the slurry leaves 10 to 20 °C warmer',
    ),
    hygiene: tx(
      "Virole en acier, blindages en caoutchouc ou en acier au chrome ; eau de l'usine, même chargée en sels",
      'Steel shell, liners of rubber or chromium steel; takes plant water, even salty',
    ),
    encombrement: [9, 5, 5.5],
    cout: [60000, 4500000],
    motscles: txs(
      'broyer; broyage fin; boulets; libération; minerai; pulpe; tambour; comminution; cuivre; aurifère',
      'grind; fine grinding; balls; liberation; ore; slurry; drum; comminution; copper; gold-bearing',
    ),
    objectifs: txs(
      'Libérer le minéral utile de sa gangue; Régler la finesse avant la flottation ou la lixiviation',
      'Free the valuable mineral from its gangue; Set the fineness before flotation or leaching',
    ),
    avantages: tx(
      'Accepte un minerai dur et variable et se règle par la charge de boulets. Les boulets se rechargent en marche.',
      'Takes hard and variable ore and is set by its ball charge. Balls are topped up while it runs.',
    ),
    limites: tx(
      "Premier consommateur d'électricité de l'usine, dont moins de 5 % sert à fracturer. Use 0,5 à 1 kg d'acier par tonne et surbroie sans classification en circuit fermé.",
      'Largest user of electricity in the plant, of which less than 5% breaks rock. Wears 0.5 to 1 kg of steel per tonne and overgrinds without classification in closed circuit.',
    ),
    source: tx(
      'Catalogues de broyeurs et loi de Bond : 12 à 20 kWh/t pour un indice de 10 à 15, de 10 mm à 100 µm environ',
      "Mill catalogues and Bond's law: 12 to 20 kWh/t for an index of 10 to 15, from about 10 mm to 100 µm",
    ),
    symbole: 'broyeur_tambour',
  }),
  fiche({
    id: 'mn_cellule_flottation',
    nom: tx('Cellule de flottation mécanique', 'Mechanical flotation cell'),
    type: tx('Banc de cellules agitées', 'Bank of agitated cells'),
    operations: ['mn_flottation'],
    silhouette: 'cuve_agitee',
    constructeurs: txs('Constructeurs de cellules de flottation', 'Makers of flotation cells'),
    capacite: [10000, 3000000],
    unite: 'kg/h',
    perte: [60, 85, 97],
    energie: 2.5,
    eau: 80,
    puissance: 250,
    mode: 'continu',
    trs: 0.9,
    matiere: txs(
      'pulpe de sulfures de cuivre; pulpe de blende; pulpe de galène; pyrite aurifère; oxydes sulfurisés; phosphate',
      'copper sulphide slurry; sphalerite slurry; galena slurry; gold-bearing pyrite; sulphidised oxides; phosphate',
    ),
    granulo: tx(
      'pulpe de 20 à 45 % de solides, particules ≤ 0,3 mm ; rendement maximal de 20 à 150 µm',
      'slurry of 20 to 45% solids, particles ≤ 0.3 mm; best recovery from 20 to 150 µm',
    ),
    temperature: tx('5 à 40 °C ; la mousse faiblit sous 10 °C', '5 to 40 °C; froth weakens below 10 °C'),
    hygiene: tx(
      'Cuve en acier revêtu, rotor et stator en caoutchouc ou en polyuréthane ; réactifs à manipuler sous ventilation',
      'Lined steel tank, rotor and stator of rubber or polyurethane; reagents handled under ventilation',
    ),
    encombrement: [20, 4, 5],
    cout: [40000, 5000000],
    motscles: txs(
      'flotter; flottation; mousse; sulfure; collecteur; moussant; concentré; cuivre; zinc; air',
      'float; flotation; froth; sulphide; collector; frother; concentrate; copper; zinc; air',
    ),
    objectifs: txs(
      'Séparer les sulfures de la gangue; Monter la teneur du concentré; Épuiser les rejets avant le parc',
      'Separate sulphides from gangue; Raise the concentrate grade; Scavenge the tailings before disposal',
    ),
    avantages: tx(
      "Récupère 85 à 95 % d'un sulfure bien libéré en 10 à 20 min. Air, niveau et vitesse se règlent cellule par cellule.",
      'Recovers 85 to 95% of a well-liberated sulphide in 10 to 20 min. Air, level and speed are set cell by cell.',
    ),
    limites: tx(
      "Les fines sous 10 µm suivent l'eau et salissent le concentré ; les grains au-delà de 200 µm se décrochent. Sensible au pH et aux sels de l'eau recyclée.",
      'Fines below 10 µm follow the water and dirty the concentrate; grains above 200 µm drop off. Sensitive to the pH and salts of recycled water.',
    ),
    source: tx(
      'Manuels de minéralurgie : la perte est le rejet, 60 à 97 % de la masse ; 1 à 3 kWh/t, air compris',
      'Mineral processing handbooks: the loss is the tailings, 60 to 97% of the mass; 1 to 3 kWh/t, air included',
    ),
    symbole: 'cellule_flottation',
  }),
  fiche({
    id: 'mn_epaississeur',
    nom: tx('Épaississeur à râteaux', 'Rake thickener'),
    type: tx('Décanteur circulaire raclé', 'Raked circular settler'),
    operations: ['mn_epaississage'],
    silhouette: 'decanteur',
    constructeurs: txs(
      "Constructeurs d'épaississeurs; Chaudronneries de grands réservoirs",
      'Makers of thickeners; Fabricators of large tanks',
    ),
    capacite: [20000, 4000000],
    unite: 'kg/h',
    perte: [0.5, 2, 6],
    energie: 0.15,
    eau: 10,
    puissance: 30,
    mode: 'continu',
    trs: 0.93,
    matiere: txs(
      'concentré en pulpe; résidus de flottation; pulpe de lixiviation; boues de neutralisation',
      'concentrate slurry; flotation tailings; leach slurry; neutralisation sludge',
    ),
    granulo: tx(
      'pulpe de 5 à 30 % de solides, particules ≤ 0,5 mm ; sousverse à 55-65 %',
      'slurry of 5 to 30% solids, particles ≤ 0.5 mm; underflow at 55-65%',
    ),
    temperature: tx('Ambiante, hors gel ; de 5 à 60 °C', 'Ambient, free of frost; 5 to 60 °C'),
    hygiene: tx(
      'Acier revêtu ou béton ; caoutchouc ou inox au contact des pulpes acides',
      'Lined steel or concrete; rubber or stainless steel in contact with acid slurry',
    ),
    encombrement: [30, 30, 6],
    cout: [80000, 5000000],
    motscles: txs(
      'épaissir; décanter; eau claire; surverse; sousverse; floculant; résidus; concentré; recycler',
      'thicken; settle; clear water; overflow; underflow; flocculant; tailings; concentrate; recycle',
    ),
    objectifs: txs(
      "Rendre 60 à 80 % de l'eau à l'usine; Préparer la pulpe pour le filtre ou le parc à résidus",
      'Return 60 to 80% of the water to the plant; Prepare the slurry for the filter or the tailings dam',
    ),
    avantages: tx(
      "Sépare l'eau presque sans énergie et tamponne quelques heures de production entre le broyage et la filtration.",
      'Separates water with almost no energy and buffers a few hours of production between grinding and filtration.',
    ),
    limites: tx(
      'Emprise au sol de 0,05 à 0,5 m² par tonne et par jour. Un arrêt des râteaux tasse le lit : il faut alors vidanger à la lance.',
      'Takes 0.05 to 0.5 m² of ground per tonne and day. If the rakes stop, the bed compacts and must be jetted out.',
    ),
    source: tx(
      'Catalogues et essais de décantation publiés : 0,5 à 6 % de solides entraînés par la surverse, 10 à 30 g/t de floculant',
      'Catalogues and published settling tests: 0.5 to 6% of the solids carried over, 10 to 30 g/t of flocculant',
    ),
    symbole: 'epaississeur',
  }),
]
