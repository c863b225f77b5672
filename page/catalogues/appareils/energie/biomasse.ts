import { tx } from '#commun/index.ts'
import { fiche, txs } from '../../saisie.ts'
import type { FicheEquipement } from '../../types.ts'

/** Solid biomass, from the log to the fire. Boilers count the steam they make. */
export const biomasse: readonly FicheEquipement[] = [
  fiche({
    id: 'eu_dechiqueteuse',
    nom: tx('Déchiqueteuse à bois', 'Wood chipper'),
    type: tx('Tambour à couteaux et contre-lame', 'Knife drum with anvil'),
    operations: ['eu_preparation_biomasse'],
    silhouette: 'broyeur',
    constructeurs: txs(
      'Constructeurs de déchiqueteuses; Constructeurs de matériel forestier',
      'Makers of wood chippers; Makers of forestry machinery',
    ),
    capacite: [1000, 40000],
    unite: 'kg/h',
    perte: [0.2, 1, 3],
    energie: 9,
    eau: 0,
    puissance: 55,
    mode: 'continu',
    trs: 0.83,
    matiere: txs(
      'rondins; branches; dosses de scierie; hévéa abattu; palettes sans clous',
      'logs; branches; sawmill slabs; felled rubber trees; pallets without nails',
    ),
    granulo: tx(
      'bois rond et branches, morceaux ≤ 600 mm ; plaquettes de 20 à 50 mm',
      'round wood and branches, pieces ≤ 600 mm; chips of 20 to 50 mm',
    ),
    temperature: tx(
      "- 20 à + 45 °C ; un bois gelé prend un tiers d'effort en plus",
      '- 20 to + 45 °C; frozen wood takes a third more effort',
    ),
    hygiene: tx(
      "Acier trempé, goulotte longue hors de portée de bras, barre d'arrêt ; casque antibruit, 100 dB à 4 m",
      "Hardened steel, infeed chute longer than an arm's reach, stop bar; ear protection, 100 dB at 4 m",
    ),
    encombrement: [4, 2.2, 2.6],
    cout: [12000, 300000],
    motscles: txs(
      'déchiqueter; plaquettes; bois-énergie; branches; rondins; couteaux; chaufferie; rémanents',
      'chip; wood chips; wood energy; branches; logs; knives; boiler house; logging residues',
    ),
    objectifs: txs(
      "Faire d'un tas de branches un combustible qui coule; Diviser par trois le volume à transporter",
      'Turn a pile of branches into fuel that flows; Cut the volume to haul to a third',
    ),
    avantages: tx(
      "Coupe au lieu d'écraser : 6 à 10 kWh par tonne, quatre fois moins qu'un broyeur à marteaux. La plaquette franche sèche en tas et ne bloque pas la vis de la chaudière.",
      'Cuts instead of crushing: 6 to 10 kWh per tonne, a quarter of a hammer mill. Clean chips dry in the pile and do not jam the boiler screw.',
    ),
    limites: tx(
      'Un seul clou de charpentier ébrèche un jeu de couteaux à 400 $. Sur du bois propre, affûtage toutes les 10 à 20 h ; émoussée, elle sort des queues de 20 cm qui font voûte en trémie.',
      'A single nail chips a $400 set of knives. On clean wood they are sharpened every 10 to 20 h; blunt, it turns out 20 cm slivers that bridge in the hopper.',
    ),
    source: tx(
      "Catalogues de déchiqueteuses fixes et essais forestiers publiés : 15 à 400 kW, 1 à 40 t/h de bois à 45 % d'humidité",
      'Stationary chipper catalogues and published forestry trials: 15 to 400 kW, 1 to 40 t/h of wood at 45% moisture',
    ),
    symbole: 'broyeur_couteaux',
  }),
  fiche({
    id: 'eu_broyeur_biomasse',
    nom: tx('Broyeur à marteaux pour biomasse', 'Biomass hammer mill'),
    type: tx('Marteaux oscillants et grille', 'Swinging hammers and screen'),
    operations: ['eu_preparation_biomasse'],
    silhouette: 'broyeur',
    constructeurs: txs(
      'Constructeurs de broyeurs à marteaux; Ensembliers de lignes de granulés',
      'Makers of hammer mills; Pellet line contractors',
    ),
    capacite: [200, 20000],
    unite: 'kg/h',
    perte: [0.2, 0.8, 2],
    energie: 40,
    eau: 0,
    puissance: 75,
    mode: 'continu',
    trs: 0.88,
    matiere: txs(
      'plaquettes sèches; tiges de maïs; coques de palmiste; paille; balle de riz',
      'dry wood chips; maize stalks; palm kernel shells; straw; rice husk',
    ),
    granulo: tx(
      'plaquettes et tiges sèches, morceaux ≤ 50 mm ; sortie à la grille de 4 à 12 mm',
      'dry chips and stalks, pieces ≤ 50 mm; outlet through a screen of 4 to 12 mm',
    ),
    temperature: tx(
      'Ambiante ; la matière sort 15 à 25 °C plus chaude',
      'Ambient; the material leaves 15 to 25 °C warmer',
    ),
    hygiene: tx(
      "Corps en acier, blindages démontables ; aimant en tête, évent et détection d'étincelles sur l'aspiration",
      'Steel housing, removable liners; magnet at the inlet, explosion vent and spark detection on the exhaust air',
    ),
    encombrement: [2.6, 1.8, 2.2],
    cout: [6000, 260000],
    motscles: txs(
      'granulés de bois; broyer la paille; poudre de bois; marteaux; presse à granulés; brûleur à poudre',
      'wood pellets; grind straw; wood dust; hammers; pellet press; dust burner',
    ),
    objectifs: txs(
      'Descendre sous 8 mm avant la presse à granulés; Brûler la biomasse en poudre',
      'Go below 8 mm ahead of the pellet press; Burn biomass as dust',
    ),
    avantages: tx(
      'Une grille à changer en 10 min règle la finesse, de la litière à la poudre de brûleur. Chaque marteau sert par ses quatre coins : 300 à 800 h pour 6 $ pièce.',
      'A screen changed in 10 min sets the fineness, from bedding to burner dust. Each hammer is used on all four corners: 300 to 800 h for $6 apiece.',
    ),
    limites: tx(
      "Prend 30 à 50 kWh par tonne, le double dès que le bois dépasse 18 % d'humidité. Une pierre fait une étincelle et la poussière explose : sans évent, l'assureur ne paie pas.",
      'Takes 30 to 50 kWh per tonne, twice that once the wood exceeds 18% moisture. A stone strikes a spark and the dust explodes: without a vent, the insurer does not pay.',
    ),
    source: tx(
      "Essais de broyage publiés : résineux sec de 30 mm à 6 mm ; puissance sans le ventilateur d'extraction",
      'Published grinding trials: dry softwood from 30 mm to 6 mm; power without the extraction fan',
    ),
    symbole: 'broyeur_marteaux',
  }),
  fiche({
    id: 'eu_crible_biomasse',
    nom: tx('Crible à étoiles pour biomasse', 'Biomass star screen'),
    type: tx('Arbres à étoiles de caoutchouc', 'Shafts with rubber stars'),
    operations: ['eu_preparation_biomasse'],
    silhouette: 'tamis',
    constructeurs: txs(
      'Constructeurs de cribles; Constructeurs de matériel de compostage',
      'Makers of screens; Makers of composting machinery',
    ),
    capacite: [1000, 100000],
    unite: 'kg/h',
    perte: [2, 5, 12],
    energie: 0.8,
    eau: 0,
    puissance: 7.5,
    mode: 'continu',
    trs: 0.92,
    matiere: txs(
      'plaquettes de bois; écorces; bois de récupération; refus de compost',
      'wood chips; bark; reclaimed wood; compost oversize',
    ),
    granulo: tx(
      'plaquettes et écorces, même mouillées, morceaux ≤ 300 mm',
      'chips and bark, even wet, pieces ≤ 300 mm',
    ),
    temperature: tx('- 15 à + 45 °C', '- 15 to + 45 °C'),
    hygiene: tx(
      'Châssis en acier peint, étoiles en caoutchouc ou en polyuréthane ; capots, arrêt à câble sur chaque côté',
      'Painted steel frame, rubber or polyurethane stars; covers, pull-cord stop on each side',
    ),
    encombrement: [4.5, 2, 2.5],
    cout: [9000, 320000],
    motscles: txs(
      'cribler le bois; morceaux trop longs; fines; écorce mouillée; bourrage de vis; calibrer les plaquettes',
      'screen wood; overlong pieces; fines; wet bark; jammed screw; grade wood chips',
    ),
    objectifs: txs(
      'Retirer les morceaux qui bloquent la vis; Livrer une plaquette à la norme de la chaudière',
      'Remove the pieces that jam the screw; Deliver chips to the boiler specification',
    ),
    avantages: tx(
      "Les étoiles se décrassent entre elles : une écorce à 60 % d'eau, qui ferme un tamis vibrant en 20 min, y passe tout le jour. Retire les 3 à 8 % de morceaux longs qui arrêtent la chaudière de nuit.",
      'The stars clean each other: bark with 60% water, which blinds a vibrating screen in 20 min, passes all day long. Removes the 3 to 8% of long pieces that stop the boiler at night.',
    ),
    limites: tx(
      "Feuillards et ficelles s'enroulent sur les arbres : une heure de couteau par semaine avec du bois de récupération. Laisse passer debout une baguette de 30 cm sur vingt.",
      'Strapping and string wind round the shafts: an hour with a knife every week on reclaimed wood. Lets one 30 cm stick in twenty through end-on.',
    ),
    source: tx(
      'Catalogues de cribles à étoiles : coupe de 10 à 80 mm ; la perte est le refus et les fines, qui se rebroient ou se compostent',
      'Star screen catalogues: cut of 10 to 80 mm; the loss is oversize and fines, to be reground or composted',
    ),
    symbole: 'tamis',
  }),
  fiche({
    id: 'eu_secheur_biomasse',
    nom: tx('Sécheur à tambour pour biomasse', 'Biomass drum dryer'),
    type: tx('Tambour tournant à gaz chauds', 'Rotating drum with hot gas'),
    operations: ['eu_preparation_biomasse'],
    silhouette: 'tambour',
    constructeurs: txs(
      'Constructeurs de sécheurs rotatifs; Ensembliers de lignes de granulés',
      'Makers of rotary dryers; Pellet line contractors',
    ),
    capacite: [300, 60000],
    unite: 'kg/h',
    perte: [0.5, 1.5, 4],
    energie: 470,
    eau: 0,
    puissance: 110,
    mode: 'continu',
    trs: 0.9,
    matiere: txs(
      'sciure; plaquettes de bois; bagasse; marc de café; drêches',
      'sawdust; wood chips; bagasse; coffee grounds; spent grains',
    ),
    granulo: tx("vrac de 40 à 60 % d'humidité, morceaux ≤ 50 mm", 'bulk at 40 to 60% moisture, pieces ≤ 50 mm'),
    temperature: tx(
      "Gaz de 250 à 500 °C à l'entrée, 80 à 110 °C à la sortie",
      'Gas at 250 to 500 °C in, 80 to 110 °C out',
    ),
    hygiene: tx(
      'Acier au carbone calorifugé, releveurs vissés ; noyage automatique, sas coupe-feu, cyclone à vider chaque poste',
      'Insulated carbon steel, bolted lifters; automatic deluge, fire-stop valve, cyclone emptied every shift',
    ),
    encombrement: [12, 2.8, 4],
    cout: [60000, 4500000],
    motscles: txs(
      'sécher la sciure; granulés; bois humide; bagasse sèche; tambour; chaleur perdue; pouvoir calorifique',
      'dry sawdust; pellets; wet wood; dry bagasse; drum; waste heat; heating value',
    ),
    objectifs: txs(
      "Ramener le bois de 50 à 12 % d'humidité; Employer les fumées de la chaudière",
      'Bring wood from 50 to 12% moisture; Put the boiler flue gas to use',
    ),
    avantages: tx(
      "De 50 à 12 % d'eau en 10 à 20 min, quel que soit le calibre. La tonne sèche porte deux fois plus de chaleur, et la chaudière gagne 8 points de rendement.",
      'From 50 to 12% water in 10 to 20 min, whatever the size. A dry tonne carries twice the heat, and the boiler gains 8 points of efficiency.',
    ),
    limites: tx(
      "Mille kWh par tonne d'eau : sans chaleur perdue, il brûle ce qu'il fait gagner. Un départ de feu par an est la moyenne du métier, et une fumée bleue à l'odeur de résine amène les voisins.",
      'A thousand kWh per tonne of water: without waste heat it burns what it gains. One fire a year is the average of the trade, and blue, resin-smelling smoke brings in the neighbours.',
    ),
    source: tx(
      "Usines de granulés publiées : 0,9 à 1,2 kWh par kg d'eau ; la perte est la poussière brûlée ou emportée, sans l'eau évaporée",
      'Published pellet plants: 0.9 to 1.2 kWh per kg of water; the loss is dust burnt or carried away, not the water evaporated',
    ),
    symbole: 'four_rotatif',
  }),
  fiche({
    id: 'eu_convoyeur_biomasse',
    nom: tx('Convoyeur à bande pour biomasse', 'Biomass belt conveyor'),
    type: tx('Bande en auge capotée', 'Covered troughed belt'),
    operations: ['eu_preparation_biomasse', 'eu_combustible'],
    silhouette: 'bande',
    constructeurs: txs(
      'Constructeurs de convoyeurs; Chaudronneries locales',
      'Makers of conveyors; Local metal fabricators',
    ),
    capacite: [2000, 400000],
    unite: 'kg/h',
    perte: [0.1, 0.3, 1],
    energie: 0.4,
    eau: 0,
    puissance: 11,
    mode: 'continu',
    trs: 0.95,
    matiere: txs(
      'bagasse; plaquettes de bois; coques de palmiste; paille hachée',
      'bagasse; wood chips; palm kernel shells; chopped straw',
    ),
    granulo: tx('vrac léger de 100 à 400 kg/m³, morceaux ≤ 300 mm', 'light bulk of 100 to 400 kg/m³, pieces ≤ 300 mm'),
    temperature: tx('- 20 à + 60 °C', '- 20 to + 60 °C'),
    hygiene: tx(
      "Bande antistatique et autoextinguible, capots à trappes ; câble d'arrêt, sprinkleurs sous la galerie",
      'Antistatic, self-extinguishing belt, hatched covers; pull cord, sprinklers along the gallery',
    ),
    encombrement: [40, 1.8, 5],
    cout: [9000, 650000],
    motscles: txs(
      'transporter la bagasse; monter le bois; chaudière; galerie capotée; bande; vrac léger; parc à bois',
      'convey bagasse; lift wood; boiler; covered gallery; belt; light bulk; wood yard',
    ),
    objectifs: txs(
      'Nourrir la chaudière jour et nuit; Relier le parc au silo de foyer',
      'Feed the boiler day and night; Link the yard to the furnace bin',
    ),
    avantages: tx(
      "Porte 100 t/h de bagasse sur 40 m pour 0,3 kWh par tonne, sans la hacher ni la tasser. Une chaîne à raclettes de même débit coûte moitié plus et s'use trois fois plus vite.",
      'Carries 100 t/h of bagasse over 40 m for 0.3 kWh per tonne, without shredding or packing it. A drag chain of the same rate costs half as much again and wears three times as fast.',
    ),
    limites: tx(
      'À 18°, le vrac léger commence à rouler en arrière ; au-delà, il faut des tasseaux. La poussière sous les rouleaux prend feu avant tout le reste du site : balai et jet à chaque poste.',
      'At 18° light bulk starts to roll back; above that, cleats are needed. The dust below the idlers catches fire before anything else on site: broom and hose every shift.',
    ),
    source: tx(
      'Règles de dimensionnement des bandes : 1 à 2,5 m/s, largeur de 500 à 2 000 mm ; prix de 40 m avec capots',
      'Belt sizing rules: 1 to 2.5 m/s, width of 500 to 2,000 mm; price of 40 m with covers',
    ),
    symbole: 'bande',
  }),

  fiche({
    id: 'eu_chaudiere_grille_bagasse',
    nom: tx('Chaudière à bagasse sur grille', 'Grate-fired bagasse boiler'),
    type: tx("Tubes d'eau et foyer à projection", 'Water tubes with spreader stoker'),
    operations: ['eu_chaudiere_biomasse', 'eu_chaudiere'],
    silhouette: 'four_tubulaire',
    constructeurs: txs(
      'Constructeurs de chaudières à biomasse; Équipementiers de sucreries',
      'Makers of biomass boilers; Sugar mill equipment makers',
    ),
    capacite: [10000, 300000],
    unite: 'kg/h',
    perte: [1, 2, 5],
    energie: 930,
    eau: 1050,
    puissance: 450,
    mode: 'continu',
    trs: 0.9,
    matiere: txs(
      'bagasse; eau adoucie; paille de canne; plaquettes de bois',
      'bagasse; softened water; cane trash; wood chips',
    ),
    granulo: tx(
      "bagasse à 48-52 % d'humidité, morceaux ≤ 100 mm ; eau adoucie et dégazée",
      'bagasse at 48-52% moisture, pieces ≤ 100 mm; softened and deaerated water',
    ),
    temperature: tx(
      'Vapeur de 300 à 520 °C sous 20 à 100 bar, air de combustion à 200 °C',
      'Steam at 300 to 520 °C under 20 to 100 bar, combustion air at 200 °C',
    ),
    hygiene: tx(
      'Tubes en acier au carbone, boucliers devant les premières rangées ; laveur de fumées, cendres au champ de canne',
      'Carbon steel tubes, shields ahead of the first rows; flue gas scrubber, ash to the cane fields',
    ),
    encombrement: [14, 10, 16],
    cout: [900000, 17000000],
    motscles: txs(
      'sucrerie; bagasse; canne à sucre; cogénération; grille de foyer; vapeur; distillerie; autonomie',
      'sugar mill; bagasse; sugar cane; cogeneration; furnace grate; steam; distillery; autonomy',
    ),
    objectifs: txs(
      'Faire tourner la sucrerie avec ses propres fibres; Vendre du courant pendant la campagne',
      'Run the sugar mill on its own fibre; Sell power during the season',
    ),
    avantages: tx(
      "Deux tonnes de vapeur par tonne d'une fibre qui encombrait la cour : le fioul ne sert plus qu'au démarrage. À 65 bar, la sucrerie vend 60 à 100 kWh par tonne de canne.",
      'Two tonnes of steam per tonne of a fibre that used to clutter the yard: fuel oil is left for start-up only. At 65 bar the mill sells 60 to 100 kWh per tonne of cane.',
    ),
    limites: tx(
      "Cinq points d'humidité de trop au dernier moulin, et chaque tonne rend 13 % de vapeur en moins. Le sable ramassé avec la canne troue l'économiseur en trois à cinq campagnes.",
      'Five points too much moisture at the last mill, and each tonne gives 13% less steam. Sand picked up with the cane wears through the economiser in three to five seasons.',
    ),
    source: tx(
      'Manuels de sucrerie : 7,5 MJ par kg de bagasse à 50 %, rendement de 78 à 84 % ; 8 kWh de ventilation par tonne de vapeur',
      'Sugar engineering handbooks: 7.5 MJ per kg of bagasse at 50%, efficiency of 78 to 84%; 8 kWh of fan power per tonne of steam',
    ),
    symbole: 'chaudiere',
  }),
  fiche({
    id: 'eu_chaudiere_bois_petite',
    nom: tx('Petite chaudière à bois et coques', 'Small wood and shell boiler'),
    type: tx('Foyer à grille sous tubes de fumées', 'Grate furnace below fire tubes'),
    operations: ['eu_chaudiere_biomasse', 'eu_chaudiere'],
    silhouette: 'four_tubulaire',
    constructeurs: txs(
      'Constructeurs de chaudières à biomasse; Chaudronneries sous pression',
      'Makers of biomass boilers; Pressure vessel fabricators',
    ),
    capacite: [300, 5000],
    unite: 'kg/h',
    perte: [1, 3, 7],
    energie: 830,
    eau: 1060,
    puissance: 11,
    mode: 'continu',
    trs: 0.88,
    matiere: txs(
      'coques de palmiste; fibres de palme; bois; sciure; eau adoucie',
      'palm kernel shells; palm fibre; wood; sawdust; softened water',
    ),
    granulo: tx(
      "combustible à moins de 40 % d'humidité, morceaux ≤ 500 mm ; eau adoucie",
      'fuel below 40% moisture, pieces ≤ 500 mm; softened water',
    ),
    temperature: tx('Vapeur de 150 à 215 °C, sous 4 à 20 bar', 'Steam at 150 to 215 °C, under 4 to 20 bar'),
    hygiene: tx(
      'Acier au carbone, grille en fonte, briques réfractaires ; tubes brossés chaque semaine, cendres sorties à chaque poste',
      'Carbon steel, cast iron grate, firebricks; tubes brushed every week, ash removed every shift',
    ),
    encombrement: [5.5, 2.4, 4.5],
    cout: [28000, 290000],
    motscles: txs(
      'huilerie de palme; coques; bois de feu; scierie; vapeur bon marché; chauffeur; fibres; séchoir',
      'palm oil mill; shells; firewood; sawmill; cheap steam; stoker; fibres; dryer',
    ),
    objectifs: txs(
      "Remplacer le gazole par les déchets de l'huilerie; Donner 10 bar de vapeur à un petit atelier",
      'Replace diesel with the waste of the oil mill; Give a small workshop 10 bar of steam',
    ),
    avantages: tx(
      "Avec des coques de l'huilerie, la tonne de vapeur revient à 5-10 $ ; au gazole, à 70 ou 80. Se charge à la pelle quand la vis est en panne : la cuisson des régimes ne s'arrête pas.",
      'With shells from the mill a tonne of steam costs $5-10, with diesel $70 or 80. It can be stoked by shovel when the screw fails, so fruit sterilising never stops.',
    ),
    limites: tx(
      'Un chauffeur par poste, et 20 à 30 min pour suivre une demande : deux stérilisateurs ouverts ensemble la font tomber de 3 bar. La silice des coques vitrifie sur la grille, au burin chaque dimanche.',
      'One stoker per shift, and 20 to 30 min to follow a demand: two sterilisers opened together pull it down by 3 bar. Silica from the shells turns to glass on the grate, chiselled off every Sunday.',
    ),
    source: tx(
      'Catalogues de petites chaudières et huileries publiées : rendement de 70 à 80 %, 180 kg de coques par tonne de vapeur',
      'Small boiler catalogues and published oil mills: efficiency of 70 to 80%, 180 kg of shells per tonne of steam',
    ),
    symbole: 'chaudiere',
  }),
  fiche({
    id: 'eu_gazeifieur_bois',
    nom: tx('Gazéifieur à bois', 'Wood gasifier'),
    type: tx('Lit fixe à co-courant et filtration du gaz', 'Downdraught fixed bed with gas cleaning'),
    operations: ['eu_chaudiere_biomasse', 'eu_cogeneration'],
    silhouette: 'reacteur_lit',
    constructeurs: txs(
      'Constructeurs de gazéifieurs; Constructeurs de moteurs à gaz',
      'Makers of gasifiers; Makers of gas engines',
    ),
    capacite: [10, 1500],
    unite: 'kg/h',
    perte: [1, 3, 8],
    energie: 40,
    eau: 0,
    puissance: 4,
    mode: 'continu',
    trs: 0.75,
    matiere: txs(
      'bois sec; rafles de maïs; coques de noix de coco; briquettes',
      'dry wood; maize cobs; coconut shells; briquettes',
    ),
    granulo: tx(
      "bois à moins de 20 % d'humidité, morceaux ≤ 80 mm ; moins de 5 % de fines",
      'wood below 20% moisture, pieces ≤ 80 mm; less than 5% fines',
    ),
    temperature: tx(
      'Foyer à 900-1 200 °C, gaz refroidi sous 40 °C avant le moteur',
      'Hearth at 900-1,200 °C, gas cooled below 40 °C ahead of the engine',
    ),
    hygiene: tx(
      'Cœur en inox réfractaire ou en céramique ; détecteur de monoxyde de carbone, goudrons et eaux de lavage en fûts',
      'Core of heat-resistant stainless steel or ceramic; carbon monoxide detector, tar and wash water kept in drums',
    ),
    encombrement: [3, 2.2, 4.5],
    cout: [12000, 800000],
    motscles: txs(
      'gaz de bois; gazogène; village; moteur au bois; rafles; électricité rurale; charbon végétal',
      'wood gas; gas producer; village; engine on wood; cobs; rural power; biochar',
    ),
    objectifs: txs(
      "Faire tourner un moteur avec du bois; Remplacer 60 à 100 % du gazole d'un groupe",
      'Run an engine on wood; Replace 60 to 100% of the diesel of a generator',
    ),
    avantages: tx(
      "Un kilo et quart de bois par kWh, trois fois moins qu'une petite machine à vapeur. Le kWh tiré d'un tas de rafles revient à 0,12-0,20 $, la moitié de celui du gazole.",
      'A kilo and a quarter of wood per kWh, a third of what a small steam engine takes. A kWh drawn from a pile of cobs costs $0.12-0.20, half of one from diesel.',
    ),
    limites: tx(
      "Le goudron décide : au-dessus de 100 mg/m³, les soupapes collent en 200 h. Un bois à 25 % d'eau suffit. Beaucoup d'installations s'arrêtent avant deux ans, faute d'un opérateur qui nettoie chaque jour.",
      'Tar decides: above 100 mg/m³ the valves stick within 200 h. Wood with 25% water is enough. Many plants stop before two years for want of an operator who cleans every day.',
    ),
    source: tx(
      'Bilans publiés de gazéifieurs ruraux : 2,2 m³ de gaz à 5 MJ par kg de bois ; la perte est la cendre et le charbon soutirés',
      'Published reviews of rural gasifiers: 2.2 m³ of gas at 5 MJ per kg of wood; the loss is ash and char drawn off',
    ),
    symbole: 'reacteur_lit',
  }),
]
