import { tx } from '#commun/index.ts'
import type { SaisieOperation } from './index.ts'

export const energie: readonly SaisieOperation[] = [
  {
    id: 'eu_retenue',
    nom: tx('Retenue et chambre de mise en charge', 'Reservoir and forebay'),
    etape: 'eu_hydro',
    icone: 'mountain',
    description: tx(
      "Retenir l'eau et garder au-dessus de la conduite un niveau régulier.",
      'Holding back water and keeping a steady level above the penstock.',
    ),
    methodes: [
      tx(
        "Barrage-poids, seuil de dérivation, canal d'amenée, chambre de mise en charge.",
        'Gravity dam, diversion weir, headrace canal, forebay.',
      ),
    ],
    calculs: ['stockage_capacite', 'hydro_puissance'],
    phase_sim: null,
  },
  {
    id: 'eu_prise_eau',
    nom: tx("Prise d'eau, dégrillage et dessablage", 'Water intake, screening and desilting'),
    etape: 'eu_hydro',
    icone: 'grip',
    description: tx(
      "Prendre l'eau de la rivière sans les branches, les graviers ni le sable, qui usent la turbine.",
      'Taking water from the river without branches, gravel or sand, which wear the turbine.',
    ),
    methodes: [
      tx(
        'Prise tyrolienne ou latérale, dégrilleur, dessableur.',
        'Tyrolean or lateral intake, trash rack cleaner, grit chamber.',
      ),
    ],
    calculs: ['decantation', 'pertes_charge'],
    phase_sim: null,
  },
  {
    id: 'eu_conduite_forcee',
    nom: tx('Conduite forcée', 'Penstock'),
    etape: 'eu_hydro',
    icone: 'arrow-down-long',
    description: tx(
      "Amener l'eau sous pression jusqu'à la turbine, en perdant peu de chute.",
      'Leading water under pressure to the turbine while losing little head.',
    ),
    methodes: [
      tx(
        'Acier, fonte ou polyéthylène, vanne de garde, ancrages.',
        'Steel, cast iron or polyethylene, guard valve, anchor blocks.',
      ),
    ],
    calculs: ['conduite_forcee', 'pertes_charge'],
    phase_sim: null,
  },
  {
    id: 'eu_turbinage',
    nom: tx('Turbine et alternateur', 'Turbine and alternator'),
    etape: 'eu_hydro',
    icone: 'fan',
    description: tx('Transformer chute et débit en courant électrique.', 'Turning head and flow into electric power.'),
    methodes: [
      tx(
        'Pelton ou Turgo pour les hautes chutes, Banki et Francis pour les moyennes, Kaplan pour les basses.',
        'Pelton or Turgo for high heads, Banki and Francis for medium heads, Kaplan for low heads.',
      ),
    ],
    calculs: ['hydro_puissance', 'cable_section'],
    phase_sim: null,
  },
  {
    id: 'eu_combustible',
    nom: tx('Réception et stockage du combustible', 'Fuel reception and storage'),
    etape: 'eu_thermique',
    icone: 'gas-pump',
    description: tx(
      "Recevoir et garder assez de combustible pour tenir jusqu'à la livraison suivante.",
      'Receiving and keeping enough fuel to last until the next delivery.',
    ),
    methodes: [
      tx(
        'Cuve de gazole à double paroi, réservoir journalier, skid de fioul réchauffé, parc à bagasse.',
        'Double-walled diesel tank, day tank, heated fuel oil skid, bagasse yard.',
      ),
    ],
    calculs: ['stockage_capacite', 'groupe_electrogene'],
    phase_sim: null,
  },
  {
    id: 'eu_groupe',
    nom: tx('Groupes électrogènes', 'Generator sets'),
    etape: 'eu_thermique',
    icone: 'car-battery',
    description: tx(
      'Produire du courant avec un moteur diesel ou à gaz, à toute heure.',
      'Making power with a diesel or gas engine at any hour.',
    ),
    methodes: [
      tx(
        'Groupes de 10 kW à plusieurs MW, en conteneurs, couplés selon la charge.',
        'Sets from 10 kW to several MW, in containers, switched in as the load grows.',
      ),
    ],
    calculs: ['groupe_electrogene', 'bilan_electrique'],
    phase_sim: null,
  },
  {
    id: 'eu_chaudiere',
    nom: tx('Chaudière haute pression', 'High-pressure boiler'),
    etape: 'eu_thermique',
    icone: 'industry',
    description: tx(
      'Produire la vapeur à haute pression qui entraîne la turbine.',
      'Raising the high-pressure steam that drives the turbine.',
    ),
    methodes: [
      tx(
        "Tubes d'eau, lit fluidisé, tubes de fumées, surchauffeur et économiseur.",
        'Water tubes, fluidised bed, fire tubes, superheater and economiser.',
      ),
    ],
    calculs: ['chaudiere_combustible', 'cycle_vapeur', 'consommation_eau'],
    phase_sim: null,
  },
  {
    id: 'eu_turbine_vapeur',
    nom: tx('Turbine à vapeur et alternateur', 'Steam turbine and alternator'),
    etape: 'eu_thermique',
    icone: 'fan',
    description: tx(
      "Détendre la vapeur pour entraîner l'alternateur, et garder de la vapeur pour l'usine s'il en faut.",
      'Expanding steam to drive the alternator, and keeping steam for the plant if it needs some.',
    ),
    methodes: [
      tx(
        'Turbine à condensation, à contre-pression ou à soutirage.',
        'Condensing, back-pressure or extraction turbine.',
      ),
    ],
    calculs: ['cycle_vapeur', 'chaudiere_combustible'],
    phase_sim: null,
  },
  {
    id: 'eu_condensation',
    nom: tx('Condensation et refroidissement', 'Condensing and cooling'),
    etape: 'eu_thermique',
    icone: 'temperature-arrow-down',
    description: tx(
      'Condenser la vapeur sous vide : plus le condenseur est froid, plus la turbine produit.',
      'Condensing steam under vacuum: the colder the condenser, the more the turbine yields.',
    ),
    methodes: [
      tx(
        'Condenseur à surface, aérocondenseur, tour de refroidissement, éjecteur.',
        'Surface condenser, air-cooled condenser, cooling tower, ejector.',
      ),
    ],
    calculs: ['echangeur', 'consommation_eau', 'cycle_vapeur'],
    phase_sim: null,
  },
  {
    id: 'eu_turbine_gaz',
    nom: tx('Turbine à combustion', 'Combustion turbine'),
    etape: 'eu_thermique',
    icone: 'wind',
    description: tx(
      'Brûler gaz ou gazole dans une turbine, avec récupération de la chaleur des fumées.',
      'Burning gas or diesel in a turbine, with recovery of the exhaust heat.',
    ),
    methodes: [
      tx(
        'Turbine industrielle, aérodérivée, microturbine, chaudière de récupération.',
        'Industrial turbine, aeroderivative, microturbine, heat recovery boiler.',
      ),
    ],
    calculs: ['turbine_combustion', 'chaudiere_combustible'],
    phase_sim: null,
  },
  {
    id: 'eu_preparation_biomasse',
    nom: tx('Préparation de la biomasse', 'Biomass preparation'),
    etape: 'eu_biomasse',
    icone: 'tree',
    description: tx(
      "Déchiqueter, cribler et sécher la biomasse pour qu'elle brûle régulièrement.",
      'Chipping, screening and drying biomass so that it burns evenly.',
    ),
    methodes: [
      tx(
        'Déchiqueteuse, broyeur, crible à disques, sécheur, convoyeur à raclettes.',
        'Chipper, mill, disc screen, dryer, scraper conveyor.',
      ),
    ],
    calculs: ['broyage', 'sechage'],
    phase_sim: null,
  },
  {
    id: 'eu_chaudiere_biomasse',
    nom: tx('Chaudière à biomasse et bagasse', 'Biomass and bagasse boiler'),
    etape: 'eu_biomasse',
    icone: 'fire-burner',
    description: tx(
      'Brûler bagasse, bois ou coques pour produire la vapeur.',
      'Burning bagasse, wood or shells to raise steam.',
    ),
    methodes: [
      tx('Grille mobile, petite chaudière à bois, gazéifieur.', 'Travelling grate, small wood boiler, gasifier.'),
    ],
    calculs: ['chaudiere_combustible', 'cycle_vapeur'],
    phase_sim: null,
  },
  {
    id: 'eu_methanisation',
    nom: tx('Méthanisation', 'Anaerobic digestion'),
    etape: 'eu_biomasse',
    icone: 'seedling',
    description: tx(
      'Laisser fermenter sans air déchets et fumier pour en tirer du biogaz.',
      'Letting waste and manure ferment without air to obtain biogas.',
    ),
    methodes: [
      tx(
        "Digesteur mélangé ou à piston, préfosse d'hydrolyse, biodigesteur de ferme.",
        'Stirred or plug-flow digester, hydrolysis pit, farm digester.',
      ),
    ],
    calculs: ['digesteur_biogaz', 'agitation', 'bilan_energie'],
    phase_sim: null,
  },
  {
    id: 'eu_biogaz',
    nom: tx('Épuration et stockage du biogaz', 'Biogas upgrading and storage'),
    etape: 'eu_biomasse',
    icone: 'filter-circle-xmark',
    description: tx(
      'Retirer le soufre du biogaz et le garder à basse pression.',
      'Removing sulphur from the biogas and keeping it at low pressure.',
    ),
    methodes: [
      tx(
        'Désulfuration biologique, charbon actif, gazomètre souple, torchère de sécurité.',
        'Biological desulphurisation, activated carbon, flexible gas holder, safety flare.',
      ),
    ],
    calculs: ['digesteur_biogaz', 'stockage_capacite'],
    phase_sim: null,
  },
  {
    id: 'eu_cogeneration',
    nom: tx('Cogénération', 'Cogeneration'),
    etape: 'eu_biomasse',
    icone: 'plug-circle-bolt',
    description: tx(
      "Tirer d'un même combustible courant et chaleur, pour un rendement de 80 à 90 %.",
      'Drawing power and heat from the same fuel, for an efficiency of 80 to 90%.',
    ),
    methodes: [
      tx(
        "Moteur à biogaz ou à gaz, récupération sur l'eau des chemises et les fumées.",
        'Biogas or gas engine, heat recovery from jacket water and exhaust.',
      ),
    ],
    calculs: ['cogeneration', 'bilan_energie'],
    phase_sim: null,
  },
  {
    id: 'eu_transformation',
    nom: tx('Poste de transformation', 'Transformer substation'),
    etape: 'eu_reseau',
    icone: 'charging-station',
    description: tx(
      "Élever la tension pour la transporter, ou l'abaisser pour les machines.",
      'Raising the voltage for transport, or lowering it for the machines.',
    ),
    methodes: [
      tx(
        'Transformateur sur poteau, à huile ou sec, poste préfabriqué.',
        'Pole-mounted, oil or dry-type transformer, prefabricated substation.',
      ),
    ],
    calculs: ['bilan_electrique', 'cable_section'],
    phase_sim: null,
  },
  {
    id: 'eu_distribution',
    nom: tx('Distribution et protection', 'Distribution and protection'),
    etape: 'eu_reseau',
    icone: 'diagram-project',
    description: tx(
      'Répartir le courant et couper le seul départ en défaut.',
      'Distributing power and cutting off only the feeder at fault.',
    ),
    methodes: [
      tx(
        'Tableau général basse tension, cellules haute tension, câbles, mise à la terre.',
        'Main low-voltage switchboard, high-voltage cubicles, cables, earthing.',
      ),
    ],
    calculs: ['cable_section', 'bilan_electrique'],
    phase_sim: null,
  },
  {
    id: 'eu_compensation',
    nom: tx("Compensation de l'énergie réactive", 'Reactive power compensation'),
    etape: 'eu_reseau',
    icone: 'wave-square',
    description: tx(
      "Produire sur place l'énergie réactive que le réseau facturerait.",
      'Producing on site the reactive power that the grid would charge for.',
    ),
    methodes: [
      tx(
        "Condensateurs fixes, batterie automatique, filtre d'harmoniques.",
        'Fixed capacitors, automatic bank, harmonic filter.',
      ),
    ],
    calculs: ['bilan_electrique', 'cable_section'],
    phase_sim: null,
  },
  {
    id: 'eu_secours',
    nom: tx('Alimentation de secours', 'Backup power supply'),
    etape: 'eu_reseau',
    icone: 'battery-full',
    description: tx(
      "Garder en marche ce qui ne doit pas s'arrêter quand le réseau tombe.",
      'Keeping what must not stop running when the grid fails.',
    ),
    methodes: [
      tx(
        'Inverseur de source, onduleur, batteries, groupe de secours.',
        'Transfer switch, UPS, batteries, standby set.',
      ),
    ],
    calculs: ['groupe_electrogene', 'bilan_electrique'],
    phase_sim: null,
  },
  {
    id: 'eu_eau_brute',
    nom: tx("Captage et clarification de l'eau brute", 'Raw water intake and clarification'),
    etape: 'eu_eaux',
    icone: 'arrow-up-from-ground-water',
    description: tx(
      "Pomper et clarifier l'eau de la centrale.",
      'Pumping and clarifying the water of the power plant.',
    ),
    methodes: [tx("Pompe d'eau brute, clarificateur, filtre à sable.", 'Raw water pump, clarifier, sand filter.')],
    calculs: ['pompage', 'decantation', 'consommation_eau'],
    phase_sim: null,
  },
  {
    id: 'eu_eau_chaudiere',
    nom: tx("Traitement de l'eau de chaudière", 'Boiler water treatment'),
    etape: 'eu_eaux',
    icone: 'vial',
    description: tx(
      'Retirer calcaire, sels et oxygène, qui entartrent et corrodent les tubes.',
      'Removing hardness, salts and oxygen, which scale and corrode the tubes.',
    ),
    methodes: [
      tx(
        'Adoucisseur, osmose inverse, déminéralisation, dégazeur thermique.',
        'Softener, reverse osmosis, demineralisation, thermal deaerator.',
      ),
    ],
    calculs: ['membrane', 'consommation_eau', 'bilan_energie'],
    phase_sim: null,
  },
  {
    id: 'eu_fumees',
    nom: tx('Traitement des fumées', 'Flue gas treatment'),
    etape: 'eu_eaux',
    icone: 'smog',
    description: tx(
      'Retenir cendres volantes et poussières avant la cheminée.',
      'Holding back fly ash and dust ahead of the stack.',
    ),
    methodes: [
      tx(
        'Multicyclone, filtre à manches, électrofiltre, cheminée.',
        'Multicyclone, bag filter, electrostatic precipitator, stack.',
      ),
    ],
    calculs: ['bilan_energie', 'consommation_eau'],
    phase_sim: null,
  },
  {
    id: 'eu_rejets',
    nom: tx('Cendres, digestat et purges', 'Ash, digestate and blowdown'),
    etape: 'eu_eaux',
    icone: 'trash',
    description: tx(
      'Évacuer cendres, digestat et purges, ou les rendre aux champs.',
      'Taking away ash, digestate and blowdown, or returning them to the fields.',
    ),
    methodes: [
      tx(
        'Extracteur et silo à cendres, fosse à digestat, bassin de purges.',
        'Ash extractor and silo, digestate pit, blowdown pond.',
      ),
    ],
    calculs: ['production_boues', 'stockage_capacite', 'consommation_eau'],
    phase_sim: null,
  },
]
