import { tx } from '#commun/index.ts'
import { fiche, txs } from '../../saisie.ts'
import type { FicheEquipement } from '../../types.ts'

export const exemples: FicheEquipement[] = [
  fiche({
    id: 'eu_turbine_francis',
    nom: tx('Turbine Francis', 'Francis turbine'),
    type: tx('Turbine hydraulique à réaction', 'Hydraulic reaction turbine'),
    operations: ['eu_turbinage'],
    silhouette: 'turbine_hydro',
    constructeurs: txs(
      'Constructeurs de turbines hydrauliques; Ateliers de petite hydroélectricité',
      'Makers of hydraulic turbines; Small hydropower workshops',
    ),
    capacite: [360000, 1800000000],
    unite: 'kg/h',
    perte: [0, 0, 0.5],
    energie: 0,
    eau: 0,
    puissance: 60,
    mode: 'continu',
    trs: 0.95,
    matiere: txs('eau de rivière; eau de retenue', 'river water; reservoir water'),
    granulo: tx('eau dégrillée et dessablée, particules ≤ 0,5 mm', 'screened and desilted water, particles ≤ 0.5 mm'),
    temperature: tx('1 à 30 °C', '1 to 30 °C'),
    hygiene: tx(
      "Roue en inox 13-4, bâche en acier peint ; graisses biodégradables au contact de l'eau",
      '13-4 stainless steel runner, painted steel casing; biodegradable grease where it meets water',
    ),
    encombrement: [6, 6, 6],
    cout: [60000, 60000000],
    motscles: txs(
      'turbine; hydroélectricité; chute moyenne; barrage; rivière; alternateur; électricité; bâche spirale',
      'turbine; hydropower; medium head; dam; river; generator; electricity; spiral case',
    ),
    objectifs: txs(
      "Produire de l'électricité sous 20 à 300 m de chute; Suivre la demande du réseau",
      'Generate electricity under 20 to 300 m of head; Follow the demand of the grid',
    ),
    avantages: tx(
      "Rendement de 90 à 94 % près du débit nominal et durée de vie de 40 ans. L'aspirateur récupère la hauteur sous la roue.",
      'Efficiency of 90 to 94% near rated flow and 40 years of service. The draft tube recovers the height below the runner.',
    ),
    limites: tx(
      'Le rendement tombe sous 40 % du débit nominal, avec des vibrations. Le sable use la roue, et un calage trop haut la fait caviter.',
      'Efficiency drops below 40% of rated flow, with vibration. Sand wears the runner, and setting it too high makes it cavitate.',
    ),
    source: tx(
      "Manuels d'hydroélectricité et catalogues : 0,1 à 500 m³/s, 20 à 300 m ; puissance indiquée = auxiliaires",
      'Hydropower handbooks and catalogues: 0.1 to 500 m³/s, 20 to 300 m; the power stated is that of the auxiliaries',
    ),
    symbole: 'turbine_hydro',
  }),
  fiche({
    id: 'eu_chaudiere_tubes_eau',
    nom: tx("Chaudière à tubes d'eau", 'Water-tube boiler'),
    type: tx('Chaudière haute pression', 'High-pressure boiler'),
    operations: ['eu_chaudiere'],
    silhouette: 'four_tubulaire',
    constructeurs: txs(
      'Constructeurs de chaudières industrielles; Chaudronneries sous pression',
      'Makers of industrial boilers; Pressure vessel fabricators',
    ),
    capacite: [10000, 400000],
    unite: 'kg/h',
    perte: [1, 2, 5],
    energie: 750,
    eau: 1020,
    puissance: 450,
    mode: 'continu',
    trs: 0.92,
    matiere: txs('eau alimentaire; fioul lourd; gaz naturel; gazole', 'feedwater; heavy fuel oil; natural gas; diesel'),
    granulo: tx(
      'eau déminéralisée et dégazée, sans particules ; oxygène sous 7 µg/L',
      'demineralised and deaerated water, without particles; oxygen below 7 µg/L',
    ),
    temperature: tx(
      "Eau de 105 à 150 °C, vapeur jusqu'à 540 °C sous 20 à 140 bar",
      'Water at 105 to 150 °C, steam up to 540 °C under 20 to 140 bar',
    ),
    hygiene: tx(
      'Tubes en acier au carbone et au chrome-molybdène ; purge de 1 à 5 % pour tenir les sels',
      'Tubes of carbon and chromium-molybdenum steel; 1 to 5% blowdown to hold the salts',
    ),
    encombrement: [12, 7, 11],
    cout: [600000, 12000000],
    motscles: txs(
      'vapeur; chaudière; haute pression; fioul; gaz; centrale; turbine; surchauffe; ballon',
      'steam; boiler; high pressure; fuel oil; gas; power station; turbine; superheat; drum',
    ),
    objectifs: txs(
      'Alimenter une turbine en vapeur surchauffée; Fournir la vapeur de procédé de tout un site',
      'Feed a turbine with superheated steam; Supply the process steam of a whole site',
    ),
    avantages: tx(
      "L'eau est dans les tubes : la pression peut dépasser 100 bar et la charge suivre la turbine de 5 à 10 % par minute.",
      'Water runs inside the tubes, so pressure can exceed 100 bar and load follow the turbine by 5 to 10% per minute.',
    ),
    limites: tx(
      "Peu d'eau en réserve : un défaut d'alimentation la met en danger en 1 à 2 min. Un entartrage de 1 mm coûte 2 % de combustible et finit en tube percé.",
      'Holds little water: a feed failure endangers it within 1 to 2 min. Scale of 1 mm costs 2% of the fuel and ends in a burst tube.',
    ),
    source: tx(
      'Catalogues de chaudières et tables de la vapeur : 650 à 700 kWh utiles par tonne de vapeur, rendement de 88 à 93 %',
      'Boiler catalogues and steam tables: 650 to 700 useful kWh per tonne of steam, efficiency of 88 to 93%',
    ),
    symbole: 'chaudiere',
  }),
  fiche({
    id: 'eu_digesteur_melange',
    nom: tx('Digesteur infiniment mélangé', 'Stirred anaerobic digester'),
    type: tx('Digesteur de méthanisation', 'Anaerobic digester'),
    operations: ['eu_methanisation'],
    silhouette: 'cuve_agitee',
    constructeurs: txs(
      'Ensembliers de méthanisation; Constructeurs de cuves en béton ou en acier',
      'Biogas plant contractors; Makers of concrete or steel tanks',
    ),
    capacite: [500, 20000],
    unite: 'kg/h',
    perte: [3, 5, 9],
    energie: 40,
    eau: 0,
    puissance: 25,
    mode: 'continu',
    trs: 0.95,
    matiere: txs(
      "lisier; fumier dilué; déchets d'abattoir; effluent d'huilerie; drêches; boues de station d'épuration",
      'liquid manure; diluted solid manure; slaughterhouse waste; oil mill effluent; spent grains; sewage sludge',
    ),
    granulo: tx(
      'substrat pompable de 3 à 12 % de solides, particules ≤ 30 mm',
      'pumpable substrate of 3 to 12% solids, particles ≤ 30 mm',
    ),
    temperature: tx(
      '35 à 42 °C, ou 50 à 55 °C en régime thermophile ; à tenir à 1 °C près',
      '35 to 42 °C, or 50 to 55 °C in thermophilic operation; held within 1 °C',
    ),
    hygiene: tx(
      "Béton protégé ou acier vitrifié dans le ciel gazeux ; sous-produits d'abattoir hygiénisés 1 h à 70 °C avant l'entrée",
      'Protected concrete or glass-lined steel in the gas space; slaughterhouse by-products held 1 h at 70 °C before the inlet',
    ),
    encombrement: [18, 18, 9],
    cout: [150000, 3000000],
    motscles: txs(
      'biogaz; méthane; méthanisation; lisier; déchets organiques; abattoir; digestat; fermentation; engrais',
      'biogas; methane; anaerobic digestion; liquid manure; organic waste; slaughterhouse; digestate; fermentation; fertiliser',
    ),
    objectifs: txs(
      'Tirer du gaz de déchets humides; Réduire la charge polluante de 60 à 80 %; Rendre un engrais liquide',
      'Draw gas from wet waste; Cut the pollution load by 60 to 80%; Return a liquid fertiliser',
    ),
    avantages: tx(
      'Traite un mélange changeant de déchets pompables, et son volume amortit les à-coups. Le moteur chauffe la cuve avec sa chaleur perdue.',
      'Treats a changing mix of pumpable waste, and its volume absorbs upsets. The engine heats the tank with its waste heat.',
    ),
    limites: tx(
      "Il faut 20 à 40 jours de séjour et 4 à 8 semaines de démarrage. Trop de graisses ou d'azote acidifie la cuve et arrête le gaz pour des semaines.",
      'Needs 20 to 40 days of residence and 4 to 8 weeks to start. Too much fat or nitrogen sours the tank and stops the gas for weeks.',
    ),
    source: tx(
      'Guides de méthanisation : 15 à 30 m³ de méthane par tonne à 10 % de solides ; la perte est la masse partie en gaz',
      'Anaerobic digestion guides: 15 to 30 m³ of methane per tonne at 10% solids; the loss is the mass that leaves as gas',
    ),
    symbole: 'digesteur',
  }),
]
