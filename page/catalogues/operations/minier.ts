import { tx } from '#commun/index.ts'
import type { SaisieOperation } from './index.ts'

export const minier: readonly SaisieOperation[] = [
  {
    id: 'mn_reception_tv',
    nom: tx('Réception du tout-venant', 'Run-of-mine receiving'),
    etape: 'mn_extraction',
    icone: 'truck-ramp-box',
    description: tx(
      'Peser et vider les camions venus de la mine ; le tonnage reçu fonde le bilan métal.',
      'Weighing and emptying the trucks from the mine; the tonnage received underlies the metal balance.',
    ),
    methodes: [
      tx(
        'Pont-bascule, tombereau, trémie à grizzly, brise-roche.',
        'Weighbridge, haul truck, hopper with grizzly, rock breaker.',
      ),
    ],
    calculs: ['rendement_matiere', 'cadence_ligne', 'bilan_composant'],
    phase_sim: null,
  },
  {
    id: 'mn_stockage_tv',
    nom: tx('Stockage du tout-venant', 'Run-of-mine storage'),
    etape: 'mn_extraction',
    icone: 'mound',
    description: tx(
      'Constituer un stock qui absorbe les arrêts de la mine et homogénéise la teneur.',
      'Building a stockpile that absorbs stops of the mine and evens out the grade.',
    ),
    methodes: [
      tx(
        'Tas à reprise par le dessous, silo en acier, roue-pelle.',
        'Pile reclaimed from below, steel silo, bucket-wheel reclaimer.',
      ),
    ],
    calculs: ['stockage_capacite'],
    phase_sim: null,
  },
  {
    id: 'mn_echantillonnage',
    nom: tx('Échantillonnage', 'Sampling'),
    etape: 'mn_extraction',
    icone: 'vial-circle-check',
    description: tx(
      "Prélever une part du flux qui ait la teneur du tout, puis l'analyser.",
      'Taking a share of the flow that has the grade of the whole, then assaying it.',
    ),
    methodes: [
      tx(
        'Échantillonneur transversal, diviseur rotatif, pulvérisateur, coupellation.',
        'Cross-stream sampler, rotary divider, pulveriser, fire assay.',
      ),
    ],
    calculs: ['teneur_recuperation', 'bilan_composant'],
    phase_sim: null,
  },
  {
    id: 'mn_alimentation',
    nom: tx("Alimentation de l'usine", 'Plant feed'),
    etape: 'mn_extraction',
    icone: 'arrow-right-to-bracket',
    description: tx(
      "Donner à l'usine un débit régulier, quelle que soit la cadence de la mine.",
      'Giving the plant a steady feed, whatever the pace of the mine.',
    ),
    methodes: [
      tx(
        'Alimentateur à tablier ou vibrant, chargeuse, bande extractrice.',
        'Apron or vibrating feeder, wheel loader, extraction belt.',
      ),
    ],
    calculs: ['convoyage_flux', 'cadence_ligne'],
    phase_sim: null,
  },
  {
    id: 'mn_convoyage',
    nom: tx('Convoyage', 'Conveying'),
    etape: 'mn_extraction',
    icone: 'route',
    description: tx(
      'Transporter minerai et produits entre les ateliers, sur bande ou en conduite.',
      'Carrying ore and products between the sections, on belts or in pipes.',
    ),
    methodes: [
      tx(
        'Bande, convoyeur tubulaire, élévateur à godets, pompe à gravier.',
        'Belt, pipe conveyor, bucket elevator, gravel pump.',
      ),
    ],
    calculs: ['convoyage_flux'],
    phase_sim: null,
  },
  {
    id: 'mn_concassage_primaire',
    nom: tx('Concassage primaire', 'Primary crushing'),
    etape: 'mn_comminution',
    icone: 'hammer',
    description: tx(
      "Réduire les blocs d'un mètre à moins de 150 à 250 mm.",
      'Reducing blocks of one metre to below 150 to 250 mm.',
    ),
    methodes: [
      tx(
        'Concasseur à mâchoires, giratoire, concassage manuel sur petits sites.',
        'Jaw crusher, gyratory crusher, hand crushing on small sites.',
      ),
    ],
    calculs: ['broyage', 'concasseur_whiten', 'rendement_matiere', 'convoyage_flux'],
    phase_sim: 'solide',
  },
  {
    id: 'mn_concassage_secondaire',
    nom: tx('Concassage secondaire et tertiaire', 'Secondary and tertiary crushing'),
    etape: 'mn_comminution',
    icone: 'compress',
    description: tx(
      'Ramener le minerai à 10 à 20 mm, la taille que les broyeurs demandent.',
      'Bringing the ore down to 10 to 20 mm, the size that mills ask for.',
    ),
    methodes: [
      tx(
        'Concasseur à cône, à percussion, presse à rouleaux, en circuit fermé avec un crible.',
        'Cone crusher, impact crusher, high-pressure grinding rolls, in closed circuit with a screen.',
      ),
    ],
    calculs: ['broyage', 'concasseur_whiten', 'tamisage'],
    phase_sim: 'solide',
  },
  {
    id: 'mn_broyage_boulets',
    nom: tx('Broyage', 'Milling'),
    etape: 'mn_comminution',
    icone: 'gears',
    description: tx(
      "Broyer dans l'eau jusqu'à libérer le minéral, souvent sous 100 µm : le poste le plus gourmand en énergie.",
      'Grinding in water until the mineral is free, often below 100 µm: the station that takes the most energy.',
    ),
    methodes: [tx('Broyeur à boulets, à barres, SAG, vertical ou agité.', 'Ball, rod, SAG, vertical or stirred mill.')],
    calculs: ['broyeur_bond', 'broyeur_granulo', 'circuit_broyage', 'broyage', 'bilan_energie'],
    phase_sim: 'boue',
  },
  {
    id: 'mn_criblage',
    nom: tx('Criblage', 'Screening'),
    etape: 'mn_classification',
    icone: 'border-all',
    description: tx(
      'Trier les grains par taille sur une toile et renvoyer les gros au concasseur.',
      'Sorting grains by size on a deck and returning the coarse ones to the crusher.',
    ),
    methodes: [
      tx(
        'Crible vibrant, crible banane, haute fréquence, trommel, grizzly.',
        'Vibrating screen, banana screen, high-frequency screen, trommel, grizzly.',
      ),
    ],
    calculs: ['tamisage', 'courbe_tromp', 'rendement_matiere'],
    phase_sim: 'solide',
  },
  {
    id: 'mn_hydrocyclone',
    nom: tx('Classification hydraulique', 'Hydraulic classification'),
    etape: 'mn_classification',
    icone: 'tornado',
    description: tx(
      'Renvoyer au broyeur les grains trop gros et laisser passer les fins.',
      'Returning coarse grains to the mill and letting the fines pass.',
    ),
    methodes: [
      tx(
        "Batterie d'hydrocyclones, classificateur à vis ou à râteaux.",
        'Hydrocyclone cluster, screw or rake classifier.',
      ),
    ],
    calculs: ['hydrocyclone_d50', 'circuit_broyage', 'courbe_tromp', 'centrifugation', 'decantation', 'pertes_charge'],
    phase_sim: 'boue',
  },
  {
    id: 'mn_gravimetrie',
    nom: tx('Concentration gravimétrique', 'Gravity concentration'),
    etape: 'mn_concentration',
    icone: 'scale-balanced',
    description: tx(
      "Séparer les minéraux lourds des légers dans un courant d'eau, sans réactif.",
      'Separating heavy minerals from light ones in a stream of water, without reagents.',
    ),
    methodes: [
      tx(
        'Jig, table à secousses, spirale, concentrateur centrifuge, sluice.',
        'Jig, shaking table, spiral, centrifugal concentrator, sluice.',
      ),
    ],
    calculs: ['teneur_recuperation', 'courbe_tromp', 'bilan_composant', 'decantation', 'rendement_matiere'],
    phase_sim: null,
  },
  {
    id: 'mn_milieu_dense',
    nom: tx('Séparation en milieu dense', 'Dense-medium separation'),
    etape: 'mn_concentration',
    icone: 'fill-drip',
    description: tx(
      'Faire flotter la gangue et couler le minerai dans une pulpe de densité réglée.',
      'Floating the gangue and sinking the ore in a slurry of controlled density.',
    ),
    methodes: [
      tx(
        'Cyclone à milieu dense, bac à tambour, récupération du ferrosilicium par aimant.',
        'Dense-medium cyclone, drum bath, magnetic recovery of the ferrosilicon.',
      ),
    ],
    calculs: ['teneur_recuperation', 'courbe_tromp', 'bilan_composant', 'decantation'],
    phase_sim: 'boue',
  },
  {
    id: 'mn_magnetique',
    nom: tx('Séparation magnétique', 'Magnetic separation'),
    etape: 'mn_concentration',
    icone: 'magnet',
    description: tx(
      'Attirer les minéraux magnétiques, ou retirer le fer qui abîmerait les machines.',
      'Attracting magnetic minerals, or removing iron that would damage machines.',
    ),
    methodes: [
      tx(
        'Tambour à basse intensité, séparateur à haute intensité, overband, rouleau à terres rares.',
        'Low-intensity drum, high-intensity separator, overband, rare-earth roll.',
      ),
    ],
    calculs: ['teneur_recuperation', 'bilan_composant', 'rendement_matiere'],
    phase_sim: null,
  },
  {
    id: 'mn_electrostatique',
    nom: tx('Séparation électrostatique', 'Electrostatic separation'),
    etape: 'mn_concentration',
    icone: 'bolt',
    description: tx(
      'Séparer à sec les grains conducteurs des isolants, sous 20 à 30 kV.',
      'Separating conducting grains from insulating ones, dry, at 20 to 30 kV.',
    ),
    methodes: [
      tx(
        'Séparateur à rouleau et électrode, après séchage et dépoussiérage.',
        'Roll and electrode separator, after drying and dedusting.',
      ),
    ],
    calculs: ['teneur_recuperation', 'bilan_composant'],
    phase_sim: null,
  },
  {
    id: 'mn_flottation',
    nom: tx('Flottation', 'Flotation'),
    etape: 'mn_concentration',
    icone: 'wind',
    description: tx(
      "Accrocher le minéral utile à des bulles d'air grâce à des réactifs et récolter la mousse.",
      'Attaching the valuable mineral to air bubbles with reagents and collecting the froth.',
    ),
    methodes: [
      tx(
        "Cellules de dégrossissage et d'épuisement, colonnes de relavage.",
        'Rougher and scavenger cells, cleaner columns.',
      ),
    ],
    calculs: ['teneur_recuperation', 'sejour_pulpe', 'bilan_composant', 'agitation', 'rendement_matiere'],
    phase_sim: 'boue',
  },
  {
    id: 'mn_epaississage',
    nom: tx('Épaississage', 'Thickening'),
    etape: 'mn_deshydratation',
    icone: 'arrow-down-wide-short',
    description: tx(
      "Laisser décanter la pulpe et rendre l'eau claire à l'usine.",
      'Letting the slurry settle and returning clear water to the plant.',
    ),
    methodes: [
      tx(
        'Épaississeur à râteaux, lamellaire ou à haute densité, avec floculant.',
        'Rake, lamella or high-density thickener, with flocculant.',
      ),
    ],
    calculs: ['epaississeur_surface', 'decantation', 'consommation_eau'],
    phase_sim: 'boue',
  },
  {
    id: 'mn_filtration',
    nom: tx('Filtration du concentré', 'Concentrate filtration'),
    etape: 'mn_deshydratation',
    icone: 'filter',
    description: tx(
      "Presser ou aspirer l'eau du concentré jusqu'à 8 à 12 % d'humidité.",
      'Pressing or drawing water out of the concentrate down to 8 to 12% moisture.',
    ),
    methodes: [
      tx('Filtre-presse, filtre à disques, à bande ou en céramique.', 'Filter press, disc, belt or ceramic filter.'),
    ],
    calculs: ['filtration', 'rendement_matiere'],
    phase_sim: 'solide',
  },
  {
    id: 'mn_sechage',
    nom: tx('Séchage du concentré', 'Concentrate drying'),
    etape: 'mn_deshydratation',
    icone: 'sun',
    description: tx(
      "Descendre sous l'humidité limite du transport maritime.",
      'Getting below the moisture limit of sea transport.',
    ),
    methodes: [
      tx('Sécheur rotatif, lit fluidisé, aire de séchage au soleil.', 'Rotary dryer, fluidised bed, sun drying floor.'),
    ],
    calculs: ['sechage', 'bilan_energie'],
    phase_sim: 'solide',
  },
  {
    id: 'mn_lixiviation',
    nom: tx('Lixiviation', 'Leaching'),
    etape: 'mn_hydrometallurgie',
    icone: 'flask',
    description: tx(
      "Dissoudre le métal du minerai dans une solution d'acide ou de base.",
      'Dissolving the metal of the ore in an acid or alkaline solution.',
    ),
    methodes: [
      tx(
        'Cuves agitées, tas arrosé, percolation, autoclave.',
        'Stirred tanks, irrigated heap, percolation vats, autoclave.',
      ),
    ],
    calculs: ['sejour_pulpe', 'eh_ph', 'bilan_acide_sxew', 'extraction', 'agitation', 'bilan_composant'],
    phase_sim: 'boue',
  },
  {
    id: 'mn_ccd',
    nom: tx('Décantation à contre-courant (CCD)', 'Counter-current decantation (CCD)'),
    etape: 'mn_hydrometallurgie',
    icone: 'arrows-left-right-to-line',
    description: tx(
      'Laver la pulpe lixiviée à contre-courant pour ne pas perdre le métal dissous.',
      'Washing the leached slurry against the flow so that no dissolved metal is lost.',
    ),
    methodes: [tx('Trois à sept épaississeurs en série.', 'Three to seven thickeners in series.')],
    calculs: ['epaississeur_surface', 'decantation', 'extraction', 'consommation_eau'],
    phase_sim: 'liquide',
  },
  {
    id: 'mn_sx',
    nom: tx('Extraction par solvant (SX)', 'Solvent extraction (SX)'),
    etape: 'mn_hydrometallurgie',
    icone: 'arrows-turn-to-dots',
    description: tx(
      'Faire passer le métal dans un solvant sélectif, puis dans une solution pure et concentrée.',
      'Moving the metal into a selective solvent, then into a pure and concentrated solution.',
    ),
    methodes: [
      tx(
        "Mélangeurs-décanteurs d'extraction, de lavage et de désextraction.",
        'Mixer-settlers for extraction, scrubbing and stripping.',
      ),
    ],
    calculs: ['sx_isotherme', 'sx_desextraction', 'bilan_acide_sxew', 'extraction', 'sejour_pulpe', 'agitation'],
    phase_sim: 'liquide',
  },
  {
    id: 'mn_electrolyse',
    nom: tx('Électrolyse (EW)', 'Electrowinning (EW)'),
    etape: 'mn_hydrometallurgie',
    icone: 'plug',
    description: tx(
      'Déposer le métal pur sur des cathodes par le courant électrique.',
      'Depositing the pure metal on cathodes by electric current.',
    ),
    methodes: [
      tx(
        "Cellules à anodes de plomb et cathodes d'inox, machine de stripping.",
        'Cells with lead anodes and stainless steel cathodes, stripping machine.',
      ),
    ],
    calculs: ['electrolyse_faraday', 'tension_cellule', 'bilan_acide_sxew', 'bilan_energie', 'bilan_composant'],
    phase_sim: 'liquide',
  },
  {
    id: 'mn_precipitation',
    nom: tx('Précipitation', 'Precipitation'),
    etape: 'mn_hydrometallurgie',
    icone: 'arrow-down-long',
    description: tx(
      'Faire tomber le métal ou les impuretés de la solution en réglant pH et réactif.',
      'Dropping metal or impurities out of the solution by setting pH and reagent.',
    ),
    methodes: [
      tx(
        'Réacteurs agités en série à la chaux, à la magnésie ou au sulfure.',
        'Stirred reactors in series with lime, magnesia or sulphide.',
      ),
    ],
    calculs: ['sejour_pulpe', 'eh_ph', 'bilan_composant', 'agitation'],
    phase_sim: 'boue',
  },
  {
    id: 'mn_cyanuration',
    nom: tx('Cyanuration (CIL / CIP)', 'Cyanidation (CIL / CIP)'),
    etape: 'mn_hydrometallurgie',
    icone: 'gem',
    description: tx(
      "Dissoudre l'or au cyanure et le fixer sur du charbon actif.",
      'Dissolving gold with cyanide and fixing it on activated carbon.',
    ),
    methodes: [
      tx(
        'Cuves CIL ou CIP, colonnes à charbon, élution, puis destruction du cyanure.',
        'CIL or CIP tanks, carbon columns, elution, then cyanide destruction.',
      ),
    ],
    calculs: ['sejour_pulpe', 'extraction', 'agitation', 'bilan_composant'],
    phase_sim: 'boue',
  },
  {
    id: 'mn_grillage',
    nom: tx('Grillage', 'Roasting'),
    etape: 'mn_pyrometallurgie',
    icone: 'fire-flame-curved',
    description: tx(
      "Chauffer le concentré à l'air pour chasser le soufre ou l'arsenic.",
      'Heating the concentrate in air to drive off sulphur or arsenic.',
    ),
    methodes: [
      tx(
        "Four à lit fluidisé, four rotatif, atelier d'acide sulfurique sur les gaz.",
        'Fluidised bed roaster, rotary kiln, sulphuric acid plant on the gases.',
      ),
    ],
    calculs: ['bilan_energie', 'echangeur', 'echangeur_nut'],
    phase_sim: 'solide',
  },
  {
    id: 'mn_fusion',
    nom: tx('Fusion', 'Smelting'),
    etape: 'mn_pyrometallurgie',
    icone: 'fire',
    description: tx(
      'Fondre le concentré pour séparer le métal, ou la matte, de la scorie.',
      'Melting the concentrate to separate metal, or matte, from slag.',
    ),
    methodes: [
      tx(
        'Four électrique, four flash, convertisseur, four à induction, creuset.',
        'Electric furnace, flash furnace, converter, induction furnace, crucible.',
      ),
    ],
    calculs: ['bilan_energie', 'bilan_composant'],
    phase_sim: null,
  },
  {
    id: 'mn_affinage',
    nom: tx('Affinage', 'Refining'),
    etape: 'mn_pyrometallurgie',
    icone: 'hand-sparkles',
    description: tx(
      "Retirer les dernières impuretés jusqu'à la pureté du marché.",
      'Removing the last impurities up to market purity.',
    ),
    methodes: [tx("Four d'affinage, affinage électrolytique.", 'Refining furnace, electrorefining.')],
    calculs: ['electrolyse_faraday', 'teneur_recuperation', 'bilan_composant', 'rendement_matiere'],
    phase_sim: 'solide',
  },
  {
    id: 'mn_coulee',
    nom: tx('Coulée et mise en forme', 'Casting and forming'),
    etape: 'mn_produit',
    icone: 'fill-drip',
    description: tx(
      'Couler le métal liquide en anodes, en lingots ou en grenaille.',
      'Casting the liquid metal into anodes, ingots or granules.',
    ),
    methodes: [
      tx("Roue de coulée, granulation à l'eau, pont roulant.", 'Casting wheel, water granulation, overhead crane.'),
    ],
    calculs: ['cadence_ligne', 'bilan_energie'],
    phase_sim: 'solide',
  },
  {
    id: 'mn_ensachage',
    nom: tx('Pesage et ensachage', 'Weighing and bagging'),
    etape: 'mn_produit',
    icone: 'box',
    description: tx(
      'Peser et mettre en big-bags ou en sacs, un lot et une analyse par unité.',
      'Weighing and filling big bags or sacks, with one batch and one assay for each.',
    ),
    methodes: [
      tx(
        'Ensacheuse de big-bags ou de sacs, cercleuse, palettiseur.',
        'Big bag or sack filler, strapping machine, palletiser.',
      ),
    ],
    calculs: ['dosage_cadence', 'emballage_cadence'],
    phase_sim: 'unites',
  },
  {
    id: 'mn_expedition',
    nom: tx('Stockage et expédition', 'Storage and shipping'),
    etape: 'mn_produit',
    icone: 'truck-fast',
    description: tx(
      'Garder le produit sous clé, puis charger camions et conteneurs.',
      'Keeping the product under lock, then loading trucks and containers.',
    ),
    methodes: [
      tx(
        'Magasin couvert, chariot élévateur, chargeuse de conteneurs, scellés.',
        'Covered store, forklift, container loader, seals.',
      ),
    ],
    calculs: ['stockage_capacite', 'palettisation', 'cadence_ligne'],
    phase_sim: null,
  },
  {
    id: 'mn_residus',
    nom: tx('Parc à résidus', 'Tailings storage facility'),
    etape: 'mn_rejets',
    icone: 'mountain',
    description: tx(
      'Déposer les résidus derrière une digue stable et surveillée, ou à sec.',
      'Depositing tailings behind a stable, monitored dam, or dry.',
    ),
    methodes: [
      tx(
        'Parc à résidus, résidus épaissis, pâte ou gâteau filtré.',
        'Tailings dam, thickened tailings, paste or filtered cake.',
      ),
    ],
    calculs: ['epaississeur_surface', 'stockage_capacite', 'decantation'],
    phase_sim: 'boue',
  },
  {
    id: 'mn_recyclage_eau',
    nom: tx("Recyclage de l'eau", 'Water recycling'),
    etape: 'mn_rejets',
    icone: 'recycle',
    description: tx(
      "Reprendre l'eau claire des épaississeurs et du parc pour l'usine.",
      'Taking the clear water of thickeners and tailings dam back to the plant.',
    ),
    methodes: [
      tx(
        "Barge de pompage, bassin de reprise, contrôle des sels et des réactifs qui s'accumulent.",
        'Pump barge, reclaim pond, control of the salts and reagents that build up.',
      ),
    ],
    calculs: ['consommation_eau', 'pompage', 'decantation'],
    phase_sim: null,
  },
  {
    id: 'mn_neutralisation',
    nom: tx('Neutralisation des effluents', 'Effluent neutralisation'),
    etape: 'mn_rejets',
    icone: 'vial',
    description: tx(
      'Relever le pH et précipiter les métaux avant tout rejet.',
      'Raising the pH and precipitating metals before any discharge.',
    ),
    methodes: [
      tx(
        "Lait de chaux, réacteurs agités, destruction du cyanure, bassin d'évaporation.",
        'Milk of lime, stirred reactors, cyanide destruction, evaporation pond.',
      ),
    ],
    calculs: ['bilan_composant', 'agitation', 'consommation_eau'],
    phase_sim: null,
  },
  {
    id: 'mn_eau_captage',
    nom: tx("Captage et distribution de l'eau", 'Water abstraction and distribution'),
    etape: 'mn_rejets',
    icone: 'arrow-up-from-ground-water',
    description: tx(
      "Assécher la fosse et fournir au site l'eau dont il a besoin.",
      'Draining the pit and supplying the site with the water it needs.',
    ),
    methodes: [tx("Pompe d'exhaure, forage, motopompe.", 'Dewatering pump, borehole, motor pump.')],
    calculs: ['pompage', 'bilan_eau_site', 'pertes_charge'],
    phase_sim: null,
  },
  {
    id: 'mn_eau_process',
    nom: tx("Traitement de l'eau de procédé", 'Process water treatment'),
    etape: 'mn_rejets',
    icone: 'droplet',
    description: tx(
      "Clarifier l'eau des machines, des réactifs et des garnitures de pompe.",
      'Clarifying the water for machines, reagents and pump seals.',
    ),
    methodes: [tx('Bassin de reprise, décanteur, filtre à sable.', 'Reclaim pond, settler, sand filter.')],
    calculs: ['decantation', 'filtration', 'consommation_eau', 'bilan_eau_site'],
    phase_sim: null,
  },
  {
    id: 'mn_effluent_physico',
    nom: tx('Traitement physico-chimique des effluents', 'Physico-chemical effluent treatment'),
    etape: 'mn_rejets',
    icone: 'flask-vial',
    description: tx(
      'Retenir métaux dissous et fines avant le rejet en rivière.',
      'Holding back dissolved metals and fines before discharge to the river.',
    ),
    methodes: [
      tx(
        'Réacteur à la chaux ou au sulfure, floculation, décanteur lamellaire.',
        'Lime or sulphide reactor, flocculation, lamella settler.',
      ),
    ],
    calculs: ['charge_polluante', 'production_boues', 'decantation', 'agitation'],
    phase_sim: null,
  },
  {
    id: 'mn_eau_potable',
    nom: tx('Eau potable et sanitaire du site', 'Potable and sanitary water of the site'),
    etape: 'mn_rejets',
    icone: 'faucet',
    description: tx(
      "Rendre l'eau potable pour le camp, les bureaux et les douches de sécurité.",
      'Making water safe to drink for the camp, the offices and the safety showers.',
    ),
    methodes: [
      tx(
        'Filtration, ultraviolets et chlore, réservoir couvert.',
        'Filtration, ultraviolet light and chlorine, covered tank.',
      ),
    ],
    calculs: ['desinfection_CT', 'consommation_eau', 'stockage_capacite'],
    phase_sim: null,
  },
]
