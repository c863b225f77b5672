import { tx } from '#commun/index.ts'
import type { SaisieOperation } from './index.ts'

export const petrole: readonly SaisieOperation[] = [
  {
    id: 'pg_reception_brut',
    nom: tx('Réception et comptage du brut', 'Crude reception and metering'),
    etape: 'pg_amont',
    icone: 'gauge-high',
    description: tx(
      'Compter le brut reçu en volume à 15 °C et en masse, avec un échantillon qui vaut pour tout le lot.',
      'Metering the crude received by volume at 15 °C and by mass, with a sample that stands for the whole batch.',
    ),
    methodes: [
      tx(
        'Compteur Coriolis, rampe de comptage, jaugeage de bac, préleveur en ligne.',
        'Coriolis meter, metering skid, tank gauging, in-line sampler.',
      ),
    ],
    calculs: ['densite_api', 'cadence_ligne', 'bilan_composant'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_separation_triphasique',
    nom: tx('Séparation gaz-huile-eau', 'Gas-oil-water separation'),
    etape: 'pg_amont',
    icone: 'layer-group',
    description: tx(
      "Laisser se séparer gaz, huile et eau d'après leur densité, à pression réglée.",
      'Letting gas, oil and water part by density, at controlled pressure.',
    ),
    methodes: [
      tx(
        'Séparateur horizontal ou vertical, plaques coalescentes, slug catcher.',
        'Horizontal or vertical separator, coalescing plates, slug catcher.',
      ),
    ],
    calculs: ['separateur_flash', 'decantation', 'bilan_composant', 'rendement_matiere'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_dessalage',
    nom: tx('Dessalage du brut', 'Crude desalting'),
    etape: 'pg_amont',
    icone: 'droplet-slash',
    description: tx(
      "Laver le brut à l'eau puis l'en séparer : le sel corroderait toute la raffinerie.",
      'Washing the crude with water and parting the two again: salt would corrode the whole refinery.',
    ),
    methodes: [
      tx(
        'Dessaleur électrostatique à un ou deux étages, vanne de mélange.',
        'Electrostatic desalter with one or two stages, mixing valve.',
      ),
    ],
    calculs: ['separateur_flash', 'consommation_eau', 'decantation', 'rendement_matiere'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_stabilisation_brut',
    nom: tx('Stabilisation du brut', 'Crude stabilisation'),
    etape: 'pg_amont',
    icone: 'wave-square',
    description: tx(
      'Retirer les gaz dissous pour que le brut ne dégaze plus dans les bacs.',
      'Removing dissolved gases so that the crude no longer gasses in the tanks.',
    ),
    methodes: [
      tx(
        'Colonne de stabilisation et rebouilleur, détente en plusieurs étages.',
        'Stabiliser column and reboiler, multi-stage flash.',
      ),
    ],
    calculs: ['colonne_diametre', 'separateur_flash', 'four_procede', 'bilan_energie'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_traitement_gaz',
    nom: tx('Traitement et déshydratation du gaz', 'Gas treating and dehydration'),
    etape: 'pg_amont',
    icone: 'wind',
    description: tx(
      'Sécher le gaz et en retirer les condensats, qui boucheraient la conduite.',
      'Drying the gas and removing condensate, which would block the line.',
    ),
    methodes: [
      tx(
        'Contacteur au glycol et sa régénération, détente Joule-Thomson.',
        'Glycol contactor with regeneration, Joule-Thomson expansion.',
      ),
    ],
    calculs: ['separateur_flash', 'colonne_diametre', 'compression_gaz', 'consommation_eau'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_bac_stockage',
    nom: tx('Stockage en bacs et sphères', 'Storage in tanks and spheres'),
    etape: 'pg_stockage',
    icone: 'oil-can',
    description: tx(
      'Garder brut, produits et GPL en sécurité, cuvette de rétention comprise.',
      'Keeping crude, products and LPG safely, bund included.',
    ),
    methodes: [
      tx(
        'Bac à toit flottant ou fixe, sphère, cigare sous talus.',
        'Floating or fixed-roof tank, sphere, mounded bullet.',
      ),
    ],
    calculs: ['stockage_capacite', 'densite_api', 'rendement_matiere'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_pompage_transfert',
    nom: tx('Pompage et transfert', 'Pumping and transfer'),
    etape: 'pg_stockage',
    icone: 'faucet',
    description: tx(
      "Envoyer les produits d'un bac à l'autre, vers les unités ou vers le chargement.",
      'Sending products from tank to tank, to the units or to loading.',
    ),
    methodes: [
      tx(
        'Pompe API 610, pompe à vis pour les produits épais, pompe immergée.',
        'API 610 pump, screw pump for thick products, submerged pump.',
      ),
    ],
    calculs: ['pompage', 'pertes_charge', 'convoyage_flux'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_pipeline',
    nom: tx('Transport par pipeline', 'Pipeline transport'),
    etape: 'pg_stockage',
    icone: 'route',
    description: tx(
      'Transporter sur des kilomètres, en suivant pression et fuites.',
      'Carrying products over kilometres while watching pressure and leaks.',
    ),
    methodes: [
      tx(
        'Conduite en acier revêtu, stations de pompage, gares de racleurs.',
        'Coated steel line, pumping stations, pig traps.',
      ),
    ],
    calculs: ['pertes_charge', 'pompage', 'cadence_ligne'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_chargement',
    nom: tx('Chargement et expédition', 'Loading and dispatch'),
    etape: 'pg_stockage',
    icone: 'truck-droplet',
    description: tx(
      'Remplir camions, wagons ou navires en récupérant les vapeurs.',
      'Filling trucks, rail cars or ships while recovering the vapours.',
    ),
    methodes: [
      tx(
        'Bras de chargement, îlot de chargement en source, récupération de vapeurs.',
        'Loading arm, bottom-loading island, vapour recovery unit.',
      ),
    ],
    calculs: ['cadence_ligne', 'densite_api', 'dosage_cadence'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_prechauffe',
    nom: tx("Préchauffe et train d'échange", 'Preheating and exchanger train'),
    etape: 'pg_distillation',
    icone: 'arrows-left-right-to-line',
    description: tx(
      'Chauffer le brut avec la chaleur des produits qui sortent : la moitié du combustible du four est épargnée.',
      "Heating the crude with the heat of the outgoing products: half of the heater's fuel is saved.",
    ),
    methodes: [
      tx(
        'Échangeurs tubulaires ou à plaques soudées, économiseur sur fumées.',
        'Shell-and-tube or welded plate exchangers, flue gas economiser.',
      ),
    ],
    calculs: ['echangeur', 'echangeur_nut', 'four_procede', 'bilan_energie', 'pertes_charge'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_four',
    nom: tx('Four de procédé', 'Process heater'),
    etape: 'pg_distillation',
    icone: 'fire-burner',
    description: tx(
      'Porter la charge à sa température de distillation ou de réaction.',
      'Bringing the feed to its distillation or reaction temperature.',
    ),
    methodes: [
      tx(
        "Four cylindrique ou cabine, brûleurs à faibles oxydes d'azote.",
        'Cylindrical or cabin heater, low-NOx burners.',
      ),
    ],
    calculs: ['four_procede', 'bilan_energie', 'echangeur', 'echangeur_nut'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_distillation_atmospherique',
    nom: tx('Distillation atmosphérique (topping)', 'Atmospheric distillation (topping)'),
    etape: 'pg_distillation',
    icone: 'bars-staggered',
    description: tx(
      "Séparer le brut en gaz, naphta, kérosène, gazole et résidu, selon leurs températures d'ébullition.",
      'Splitting crude into gas, naphtha, kerosene, diesel and residue by boiling point.',
    ),
    methodes: [
      tx(
        'Colonne à plateaux avec reflux et soutirages, strippers latéraux.',
        'Tray column with reflux and side draws, side strippers.',
      ),
    ],
    calculs: ['coupes_brut', 'colonne_diametre', 'distillation', 'four_procede'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_distillation_sous_vide',
    nom: tx('Distillation sous vide', 'Vacuum distillation'),
    etape: 'pg_distillation',
    icone: 'cloud',
    description: tx(
      'Distiller le résidu sous vide, à une température où il ne se craque pas.',
      'Distilling the residue under vacuum, at a temperature where it does not crack.',
    ),
    methodes: [
      tx(
        'Colonne à garnissage, éjecteurs à vapeur, pompe à anneau liquide.',
        'Packed column, steam ejectors, liquid ring pump.',
      ),
    ],
    calculs: ['coupes_brut', 'colonne_diametre', 'four_procede', 'bilan_energie'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_fractionnement_gpl',
    nom: tx('Fractionnement des gaz et du GPL', 'Gas and LPG fractionation'),
    etape: 'pg_distillation',
    icone: 'layer-group',
    description: tx(
      'Séparer méthane, propane, butane et essence légère sous pression.',
      'Separating methane, propane, butane and light gasoline under pressure.',
    ),
    methodes: [tx('Débutaniseur, dépropaniseur, condenseur à air.', 'Debutaniser, depropaniser, air condenser.')],
    calculs: ['colonne_diametre', 'distillation', 'separateur_flash', 'compression_gaz'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_reformage_catalytique',
    nom: tx('Reformage catalytique', 'Catalytic reforming'),
    etape: 'pg_conversion',
    icone: 'arrows-spin',
    description: tx(
      "Transformer le naphta en essence à haut indice d'octane, avec production d'hydrogène.",
      'Turning naphtha into high-octane gasoline, with hydrogen as a by-product.',
    ),
    methodes: [
      tx(
        'Réacteurs à lit mobile au platine, régénération continue du catalyseur.',
        'Moving-bed platinum reactors, continuous catalyst regeneration.',
      ),
    ],
    calculs: ['reacteur_lhsv', 'four_procede', 'separateur_flash', 'compression_gaz'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_craquage_fcc',
    nom: tx('Craquage catalytique fluide (FCC)', 'Fluid catalytic cracking (FCC)'),
    etape: 'pg_conversion',
    icone: 'fire-flame-curved',
    description: tx(
      'Casser les coupes lourdes en essence et en GPL sur un catalyseur en poudre.',
      'Breaking heavy cuts into gasoline and LPG over a powdered catalyst.',
    ),
    methodes: [
      tx('Riser, cyclones, régénérateur qui brûle le coke.', 'Riser, cyclones, regenerator that burns off the coke.'),
    ],
    calculs: ['reacteur_lhsv', 'coupes_brut', 'colonne_diametre', 'four_procede'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_hydrocraquage',
    nom: tx('Hydrocraquage', 'Hydrocracking'),
    etape: 'pg_conversion',
    icone: 'hammer',
    description: tx(
      'Casser les coupes lourdes sous hydrogène : gazole et kérosène sans soufre.',
      'Breaking heavy cuts under hydrogen: diesel and kerosene free of sulphur.',
    ),
    methodes: [
      tx(
        'Réacteur à lits catalytiques vers 150 bar, séparateur haute pression, compresseur de recyclage.',
        'Catalytic bed reactor near 150 bar, high-pressure separator, recycle compressor.',
      ),
    ],
    calculs: ['reacteur_lhsv', 'compression_gaz', 'four_procede', 'coupes_brut'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_viscoreduction',
    nom: tx('Viscoréduction et cokéfaction', 'Visbreaking and coking'),
    etape: 'pg_conversion',
    icone: 'temperature-high',
    description: tx(
      'Craquer le résidu par la chaleur seule, en fioul plus fluide ou en coke.',
      'Cracking the residue by heat alone, into thinner fuel oil or coke.',
    ),
    methodes: [
      tx(
        "Four et maturateur, chambres à coke jumelles, découpe à l'eau.",
        'Heater and soaker, twin coke drums, water-jet cutting.',
      ),
    ],
    calculs: ['four_procede', 'coupes_brut', 'colonne_diametre', 'bilan_energie'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_alkylation',
    nom: tx('Alkylation', 'Alkylation'),
    etape: 'pg_conversion',
    icone: 'circle-nodes',
    description: tx(
      "Unir isobutane et oléfines légères en une essence d'indice 95.",
      'Joining isobutane and light olefins into a gasoline of octane 95.',
    ),
    methodes: [
      tx(
        'Réacteur à acide sulfurique refroidi, ou à acide fluorhydrique.',
        'Cooled sulphuric acid reactor, or hydrofluoric acid reactor.',
      ),
    ],
    calculs: ['reacteur_lhsv', 'separateur_flash', 'colonne_diametre', 'agitation'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_isomerisation',
    nom: tx('Isomérisation', 'Isomerisation'),
    etape: 'pg_conversion',
    icone: 'arrows-turn-to-dots',
    description: tx(
      "Ramifier les paraffines légères pour relever leur indice d'octane.",
      'Branching light paraffins to raise their octane number.',
    ),
    methodes: [
      tx(
        'Réacteur à lit fixe, déisohexaniseur pour le recyclage.',
        'Fixed-bed reactor, deisohexaniser for the recycle.',
      ),
    ],
    calculs: ['reacteur_lhsv', 'four_procede', 'colonne_diametre'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_hydrotraitement',
    nom: tx('Hydrotraitement (désulfuration)', 'Hydrotreating (desulphurisation)'),
    etape: 'pg_traitement',
    icone: 'filter-circle-xmark',
    description: tx(
      'Retirer le soufre sous hydrogène : 10 mg/kg au plus dans le gazole européen.',
      'Removing sulphur under hydrogen: 10 mg/kg at most in European diesel.',
    ),
    methodes: [
      tx(
        'Réacteur à lit fixe au cobalt-molybdène, stripper du produit.',
        'Fixed-bed cobalt-molybdenum reactor, product stripper.',
      ),
    ],
    calculs: ['reacteur_lhsv', 'separateur_flash', 'compression_gaz', 'four_procede'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_lavage_amines',
    nom: tx('Lavage aux amines', 'Amine treating'),
    etape: 'pg_traitement',
    icone: 'soap',
    description: tx(
      "Laver les gaz de leur hydrogène sulfuré avec une solution d'amine, régénérée à la vapeur.",
      'Washing hydrogen sulphide out of gases with an amine solution, regenerated with steam.',
    ),
    methodes: [tx('Absorbeur, régénérateur, filtre à amine.', 'Absorber, regenerator, amine filter.')],
    calculs: ['colonne_diametre', 'extraction', 'bilan_energie', 'consommation_eau'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_claus',
    nom: tx('Récupération du soufre (Claus)', 'Sulphur recovery (Claus)'),
    etape: 'pg_traitement',
    icone: 'flask',
    description: tx(
      "Transformer l'hydrogène sulfuré en soufre liquide vendable.",
      'Turning hydrogen sulphide into liquid sulphur for sale.',
    ),
    methodes: [
      tx(
        'Four de réaction, convertisseurs catalytiques, traitement du gaz de queue.',
        'Reaction furnace, catalytic converters, tail gas treatment.',
      ),
    ],
    calculs: ['reacteur_lhsv', 'bilan_composant', 'bilan_energie', 'echangeur', 'echangeur_nut'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_adoucissement',
    nom: tx('Adoucissement et lavage caustique', 'Sweetening and caustic washing'),
    etape: 'pg_traitement',
    icone: 'hand-sparkles',
    description: tx(
      'Retirer ou neutraliser les mercaptans, qui sentent et corrodent.',
      'Removing or neutralising mercaptans, which smell and corrode.',
    ),
    methodes: [
      tx(
        "Extracteur à la soude, lit fixe d'oxydation, laveur caustique.",
        'Caustic extractor, fixed-bed oxidation, caustic wash tower.',
      ),
    ],
    calculs: ['extraction', 'colonne_diametre', 'consommation_eau', 'rendement_matiere'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_sechage_produit',
    nom: tx('Séchage et déshydratation des produits', 'Product drying and dehydration'),
    etape: 'pg_traitement',
    icone: 'sun',
    description: tx(
      "Retirer l'eau dissoute, qui gèle dans les réservoirs et les conduites.",
      'Removing dissolved water, which freezes in tanks and lines.',
    ),
    methodes: [tx('Tamis moléculaire, coalesceur, sécheur sous vide.', 'Molecular sieve, coalescer, vacuum dryer.')],
    calculs: ['sechage', 'separateur_flash', 'bilan_energie'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_vapocraquage',
    nom: tx('Vapocraquage', 'Steam cracking'),
    etape: 'pg_petrochimie',
    icone: 'fire-flame-curved',
    description: tx(
      "Craquer éthane ou naphta vers 850 °C en éthylène et propylène, en moins d'une seconde.",
      'Cracking ethane or naphtha near 850 °C into ethylene and propylene, in less than a second.',
    ),
    methodes: [
      tx(
        'Four à tubes, échangeur de trempe, colonne de trempe.',
        'Tubular furnace, transfer line exchanger, quench tower.',
      ),
    ],
    calculs: ['four_procede', 'coupes_brut', 'compression_gaz', 'colonne_diametre'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_separation_olefines',
    nom: tx('Séparation des oléfines', 'Olefin separation'),
    etape: 'pg_petrochimie',
    icone: 'snowflake',
    description: tx(
      "Séparer éthylène et propylène à froid, jusqu'à 99,9 % de pureté.",
      'Separating ethylene and propylene at low temperature, up to 99.9% purity.',
    ),
    methodes: [
      tx(
        'Compresseur de gaz craqué, boîte froide, colonnes de séparation C2 et C3.',
        'Cracked gas compressor, cold box, C2 and C3 splitters.',
      ),
    ],
    calculs: ['colonne_diametre', 'compression_gaz', 'distillation', 'separateur_flash'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_polymerisation',
    nom: tx('Polymérisation', 'Polymerisation'),
    etape: 'pg_petrochimie',
    icone: 'diagram-project',
    description: tx(
      "Enchaîner les molécules d'oléfine en granulés de polyéthylène ou de polypropylène.",
      'Linking olefin molecules into polyethylene or polypropylene pellets.',
    ),
    methodes: [
      tx(
        'Réacteur à lit fluidisé, boucle en suspension, extrudeuse-granulateur.',
        'Fluidised bed reactor, slurry loop, pelletising extruder.',
      ),
    ],
    calculs: ['reacteur_lhsv', 'agitation', 'bilan_energie', 'rendement_matiere'],
    phase_sim: 'solide',
  },
  {
    id: 'pg_aromatiques',
    nom: tx('Extraction des aromatiques (BTX)', 'Aromatics extraction (BTX)'),
    etape: 'pg_petrochimie',
    icone: 'atom',
    description: tx(
      'Extraire benzène, toluène et xylènes du reformat.',
      'Extracting benzene, toluene and xylenes from the reformate.',
    ),
    methodes: [
      tx(
        'Extraction au sulfolane, colonnes de fractionnement, adsorption du paraxylène.',
        'Sulfolane extraction, fractionation columns, paraxylene adsorption.',
      ),
    ],
    calculs: ['extraction', 'colonne_diametre', 'distillation', 'reacteur_lhsv'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_synthese_methanol',
    nom: tx('Reformage à la vapeur et synthèse', 'Steam reforming and synthesis'),
    etape: 'pg_petrochimie',
    icone: 'wand-magic-sparkles',
    description: tx(
      'Faire du gaz de synthèse avec du gaz naturel et de la vapeur, puis du méthanol.',
      'Making synthesis gas from natural gas and steam, then methanol.',
    ),
    methodes: [
      tx(
        'Reformeur à tubes, convertisseur, réacteur de synthèse vers 80 bar.',
        'Tubular reformer, shift converter, synthesis reactor near 80 bar.',
      ),
    ],
    calculs: ['reacteur_lhsv', 'compression_gaz', 'four_procede', 'bilan_composant'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_vapeur',
    nom: tx('Production de vapeur', 'Steam generation'),
    etape: 'pg_utilites',
    icone: 'cloud',
    description: tx(
      'Produire la vapeur qui chauffe, entraîne les turbines et strippe les produits.',
      'Raising the steam that heats, drives turbines and strips products.',
    ),
    methodes: [tx("Chaudière à tubes d'eau, chaudière de récupération.", 'Water-tube boiler, waste heat boiler.')],
    calculs: ['bilan_energie', 'echangeur', 'echangeur_nut', 'four_procede', 'consommation_eau'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_refroidissement',
    nom: tx('Refroidissement', 'Cooling'),
    etape: 'pg_utilites',
    icone: 'fan',
    description: tx(
      "Évacuer la chaleur des produits et des condenseurs, à l'air ou à l'eau.",
      'Removing the heat of products and condensers, with air or water.',
    ),
    methodes: [tx('Aéroréfrigérant, tour de refroidissement, groupe froid.', 'Air cooler, cooling tower, chiller.')],
    calculs: ['echangeur', 'echangeur_nut', 'consommation_eau', 'bilan_energie'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_compression',
    nom: tx('Compression des gaz', 'Gas compression'),
    etape: 'pg_utilites',
    icone: 'compress',
    description: tx(
      'Porter les gaz à la pression du procédé, en plusieurs étages refroidis.',
      'Raising gases to process pressure, in several cooled stages.',
    ),
    methodes: [
      tx(
        'Compresseur centrifuge ou alternatif, entraîné par moteur ou turbine à vapeur.',
        'Centrifugal or reciprocating compressor, driven by motor or steam turbine.',
      ),
    ],
    calculs: ['compression_gaz', 'separateur_flash', 'bilan_energie'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_reseau_utilites',
    nom: tx("Air, azote et réseaux d'utilités", 'Air, nitrogen and utility networks'),
    etape: 'pg_utilites',
    icone: 'circle-nodes',
    description: tx(
      "Fournir l'air des instruments et l'azote qui rend les capacités inertes.",
      'Supplying instrument air and the nitrogen that makes vessels inert.',
    ),
    methodes: [
      tx(
        "Compresseur d'air, sécheur à adsorption, générateur d'azote.",
        'Air compressor, adsorption dryer, nitrogen generator.',
      ),
    ],
    calculs: ['compression_gaz', 'pertes_charge', 'convoyage_flux'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_melange',
    nom: tx('Mélange des produits finis', 'Finished product blending'),
    etape: 'pg_produits',
    icone: 'sliders',
    description: tx(
      'Assembler les bases en un carburant qui tient toutes ses spécifications, sans qualité donnée.',
      'Combining the components into a fuel that meets every specification, without giving quality away.',
    ),
    methodes: [
      tx('Mélange en ligne avec analyseurs, agitateur de bac.', 'In-line blending with analysers, tank mixer.'),
    ],
    calculs: ['melange_carburants', 'densite_api', 'dosage_cadence', 'cadence_ligne'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_additivation',
    nom: tx('Additivation et colorants', 'Additive injection and dyes'),
    etape: 'pg_produits',
    icone: 'syringe',
    description: tx(
      "Injecter quelques grammes d'additif, de colorant ou de marqueur par tonne.",
      'Injecting a few grams of additive, dye or marker per tonne.',
    ),
    methodes: [
      tx("Pompe doseuse, skid d'additivation, cuve d'additif.", 'Dosing pump, additive injection skid, additive tank.'),
    ],
    calculs: ['dosage_cadence', 'melange_carburants', 'rendement_matiere'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_embouteillage_gpl',
    nom: tx('Embouteillage du GPL', 'LPG bottling'),
    etape: 'pg_produits',
    icone: 'bottle-droplet',
    description: tx(
      'Remplir les bouteilles au poids et contrôler leur étanchéité une à une.',
      'Filling cylinders by weight and checking each one for leaks.',
    ),
    methodes: [
      tx(
        "Carrousel ou bascule d'emplissage, contrôle d'étanchéité, palettiseur.",
        'Filling carousel or scale, leak test, palletiser.',
      ),
    ],
    calculs: ['emballage_cadence', 'dosage_cadence', 'cadence_ligne'],
    phase_sim: 'unites',
  },
  {
    id: 'pg_expedition_produits',
    nom: tx('Stockage et expédition des produits finis', 'Finished product storage and dispatch'),
    etape: 'pg_produits',
    icone: 'truck-fast',
    description: tx(
      'Garder les produits finis et les remettre aux transporteurs, quantité et qualité certifiées.',
      'Keeping finished products and handing them to carriers, with certified quantity and quality.',
    ),
    methodes: [
      tx(
        'Camion-citerne, conteneur-citerne, ensachage des granulés.',
        'Tanker truck, tank container, bagging of pellets.',
      ),
    ],
    calculs: ['stockage_capacite', 'cadence_ligne', 'densite_api', 'palettisation'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_torche',
    nom: tx('Torche et sécurité procédé', 'Flare and process safety'),
    etape: 'pg_effluents',
    icone: 'fire',
    description: tx(
      "Brûler sans danger les gaz des soupapes et des arrêts d'urgence.",
      'Burning the gases of relief valves and emergency stops without danger.',
    ),
    methodes: [
      tx('Torche élevée ou au sol, récupération des gaz de torche.', 'Elevated or ground flare, flare gas recovery.'),
    ],
    calculs: ['separateur_flash', 'compression_gaz', 'bilan_energie', 'rendement_matiere'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_eaux_huileuses',
    nom: tx('Traitement des eaux huileuses', 'Oily water treatment'),
    etape: 'pg_effluents',
    icone: 'droplet',
    description: tx(
      "Retirer l'huile libre puis émulsionnée des eaux de l'usine.",
      "Removing free and then emulsified oil from the plant's water.",
    ),
    methodes: [
      tx(
        'Séparateur API, flottation à air dissous, filtre à sable.',
        'API separator, dissolved air flotation, sand filter.',
      ),
    ],
    calculs: ['decantation', 'consommation_eau', 'rendement_matiere', 'filtration'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_eaux_acides',
    nom: tx('Stripping des eaux acides', 'Sour water stripping'),
    etape: 'pg_effluents',
    icone: 'arrow-up-from-ground-water',
    description: tx(
      "Chasser à la vapeur l'hydrogène sulfuré et l'ammoniac des eaux de procédé.",
      'Driving hydrogen sulphide and ammonia out of process water with steam.',
    ),
    methodes: [tx('Bac tampon, colonne de strippage.', 'Surge tank, stripping column.')],
    calculs: ['colonne_diametre', 'bilan_composant', 'consommation_eau', 'bilan_energie'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_fumees',
    nom: tx('Traitement des fumées et émissions', 'Flue gas and emissions treatment'),
    etape: 'pg_effluents',
    icone: 'smog',
    description: tx(
      "Retirer des fumées oxydes d'azote, oxydes de soufre et poussières.",
      'Removing nitrogen oxides, sulphur oxides and dust from flue gas.',
    ),
    methodes: [
      tx(
        "Réduction catalytique à l'ammoniac, laveur, électrofiltre.",
        'Catalytic reduction with ammonia, scrubber, electrostatic precipitator.',
      ),
    ],
    calculs: ['bilan_energie', 'bilan_composant', 'consommation_eau'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_eau_process',
    nom: tx("Production et distribution d'eau de procédé", 'Process water production and distribution'),
    etape: 'pg_effluents',
    icone: 'droplet',
    description: tx(
      "Fournir l'eau des chaudières, des tours et du réseau incendie.",
      'Supplying the water of boilers, cooling towers and the fire main.',
    ),
    methodes: [
      tx(
        "Clarificateur, osmose inverse, échange d'ions, bâche incendie.",
        'Clarifier, reverse osmosis, ion exchange, fire-water tank.',
      ),
    ],
    calculs: ['pompage', 'bilan_eau_site', 'membrane', 'consommation_eau'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_effluent_biologique',
    nom: tx('Traitement biologique des effluents', 'Biological effluent treatment'),
    etape: 'pg_effluents',
    icone: 'bacteria',
    description: tx(
      'Faire digérer par des bactéries phénols et hydrocarbures dissous.',
      'Having bacteria digest phenols and dissolved hydrocarbons.',
    ),
    methodes: [
      tx(
        'Boues activées, biodisques, charbon actif en finition.',
        'Activated sludge, rotating contactors, activated carbon for polishing.',
      ),
    ],
    calculs: ['bassin_aeration', 'charge_polluante', 'agitation'],
    phase_sim: 'liquide',
  },
  {
    id: 'pg_effluent_boues',
    nom: tx('Traitement des boues huileuses', 'Oily sludge treatment'),
    etape: 'pg_effluents',
    icone: 'trash',
    description: tx(
      "Séparer huile, eau et solides des boues pour n'évacuer que le solide.",
      'Parting oil, water and solids of the sludge so that only solids leave the site.',
    ),
    methodes: [
      tx(
        'Épaississeur, décanteur centrifuge à trois phases, filtre-presse.',
        'Thickener, three-phase decanter centrifuge, filter press.',
      ),
    ],
    calculs: ['production_boues', 'filtration', 'decantation'],
    phase_sim: 'liquide',
  },
]
