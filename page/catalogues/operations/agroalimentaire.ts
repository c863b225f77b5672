import { tx } from '#commun/index.ts'
import type { SaisieOperation } from './index.ts'

export const agroalimentaire: readonly SaisieOperation[] = [
  {
    id: 'reception',
    nom: tx('Réception des matières premières', 'Raw material intake'),
    etape: 'transport_amont',
    icone: 'scale-balanced',
    description: tx(
      "Peser, contrôler et accepter chaque livraison : c'est la quantité qui sert de base à tous les bilans.",
      'Weighing, checking and accepting each delivery: this is the quantity on which every balance rests.',
    ),
    methodes: [
      tx(
        "Pont-bascule, bascule à plateforme, trémie de réception, prélèvement d'un échantillon par livraison.",
        'Weighbridge, platform scale, intake hopper, one sample taken per delivery.',
      ),
    ],
    calculs: ['rendement_matiere', 'cadence_ligne', 'bilan_composant'],
    phase_sim: null,
  },
  {
    id: 'dechargement',
    nom: tx('Déchargement', 'Unloading'),
    etape: 'transport_amont',
    icone: 'truck-ramp-box',
    description: tx(
      'Vider camions, caisses et citernes sans meurtrir ni souiller le produit.',
      'Emptying trucks, crates and tankers without bruising or soiling the product.',
    ),
    methodes: [
      tx(
        'Basculeur de caisses, vis ou bande de reprise, pompe de dépotage, quai niveleur.',
        'Crate tipper, reclaim screw or belt, unloading pump, dock leveller.',
      ),
    ],
    calculs: ['cadence_ligne', 'convoyage_flux'],
    phase_sim: null,
  },
  {
    id: 'manutention_amont',
    nom: tx('Manutention', 'Handling'),
    etape: 'transport_amont',
    icone: 'dolly',
    description: tx(
      'Déplacer caisses, bacs et palettes entre la réception et la ligne.',
      'Moving crates, bins and pallets between the intake and the line.',
    ),
    methodes: [
      tx(
        'Transpalette, chariot élévateur, véhicule à guidage automatique.',
        'Pallet truck, forklift, automated guided vehicle.',
      ),
    ],
    calculs: ['convoyage_flux'],
    phase_sim: null,
  },
  {
    id: 'convoyage_amont',
    nom: tx('Convoyage', 'Conveying'),
    etape: 'transport_amont',
    icone: 'route',
    description: tx(
      "Amener le produit en continu d'une machine à la suivante, à débit régulier.",
      'Taking the product from one machine to the next without a break, at a steady rate.',
    ),
    methodes: [
      tx(
        'Bande, rouleaux, élévateur à godets, vis sans fin, transport pneumatique des poudres.',
        'Belt, rollers, bucket elevator, screw conveyor, pneumatic conveying of powders.',
      ),
    ],
    calculs: ['convoyage_flux', 'pertes_charge'],
    phase_sim: null,
  },
  {
    id: 'pompage_op',
    nom: tx('Pompage', 'Pumping'),
    etape: 'transport_amont',
    icone: 'faucet',
    description: tx(
      "Transférer liquides, purées et pâtes ; la pompe se choisit d'après la viscosité et les morceaux.",
      'Transferring liquids, purées and pastes; the pump is chosen by viscosity and pieces.',
    ),
    methodes: [
      tx(
        'Pompe centrifuge pour les liquides clairs, à lobes ou à vis excentrée pour les produits épais, péristaltique pour les fragiles.',
        'Centrifugal pump for thin liquids, lobe or progressive cavity pump for thick products, peristaltic for delicate ones.',
      ),
    ],
    calculs: ['pompage', 'pertes_charge'],
    phase_sim: null,
  },
  {
    id: 'stockage_mp',
    nom: tx('Stockage des matières premières', 'Raw material storage'),
    etape: 'transport_amont',
    icone: 'warehouse',
    description: tx(
      'Garder la matière première entre la livraison et la production, au sec, au frais ou sous agitation.',
      'Keeping the raw material between delivery and production, dry, chilled or stirred.',
    ),
    methodes: [
      tx('Silo, cuve en inox, palettier, chambre froide.', 'Silo, stainless steel tank, pallet rack, cold room.'),
    ],
    calculs: ['stockage_capacite', 'chambre_froide'],
    phase_sim: null,
  },
  {
    id: 'triage',
    nom: tx('Triage / tri', 'Sorting / grading'),
    etape: 'pretraitement',
    icone: 'hand-sparkles',
    description: tx(
      "Retirer fruits abîmés, pierres, métaux et corps étrangers avant qu'ils n'atteignent les machines.",
      'Removing damaged fruit, stones, metal and foreign bodies before they reach the machines.',
    ),
    methodes: [
      tx(
        'Table de tri, trieuse optique, détecteur de métaux, rayons X, nettoyeur à grains.',
        'Sorting table, optical sorter, metal detector, X-ray inspection, grain cleaner.',
      ),
    ],
    calculs: ['rendement_matiere', 'cadence_ligne'],
    phase_sim: null,
  },
  {
    id: 'lavage',
    nom: tx('Lavage', 'Washing'),
    etape: 'pretraitement',
    icone: 'soap',
    description: tx(
      'Enlever terre, résidus de traitement et une part des microbes de surface.',
      'Removing soil, treatment residues and part of the surface microbes.',
    ),
    methodes: [
      tx(
        'Tambour, bac à bullage, aspersion, brosses ; eau chlorée au dernier rinçage.',
        'Drum, bubbling tank, spray bars, brushes; chlorinated water for the last rinse.',
      ),
    ],
    calculs: ['rendement_matiere', 'desinfection_CT', 'consommation_eau', 'bilan_energie'],
    phase_sim: null,
  },
  {
    id: 'epluchage',
    nom: tx('Épluchage / pelage', 'Peeling / skinning'),
    etape: 'pretraitement',
    icone: 'apple-whole',
    description: tx(
      'Retirer la peau en perdant le moins de chair possible.',
      'Removing the skin while losing as little flesh as possible.',
    ),
    methodes: [
      tx(
        'Abrasion, vapeur sous pression, couteaux, soude chaude.',
        'Abrasion, pressurised steam, knives, hot caustic soda.',
      ),
    ],
    calculs: ['rendement_matiere', 'bilan_energie'],
    phase_sim: null,
  },
  {
    id: 'calibrage',
    nom: tx('Calibrage', 'Grading'),
    etape: 'pretraitement',
    icone: 'ruler-combined',
    description: tx(
      'Classer les pièces par taille ou par poids, pour une cuisson et un emballage réguliers.',
      'Grading pieces by size or weight, for even cooking and packing.',
    ),
    methodes: [
      tx(
        'Rouleaux à écartement croissant, pesée en ligne, caméra, crible manuel.',
        'Rollers with a widening gap, in-line weighing, camera, hand screen.',
      ),
    ],
    calculs: ['rendement_matiere', 'cadence_ligne'],
    phase_sim: null,
  },
  {
    id: 'broyage_op',
    nom: tx('Broyage', 'Milling'),
    etape: 'pretraitement',
    icone: 'blender',
    description: tx(
      'Réduire la matière en morceaux, en purée, en hachis ou en farine.',
      'Reducing the material to pieces, purée, mince or flour.',
    ),
    methodes: [
      tx(
        'Marteaux, cylindres, couteaux, meules, moulin colloïdal, hachoir à plaques.',
        'Hammers, rollers, knives, millstones, colloid mill, plate mincer.',
      ),
    ],
    calculs: ['broyage', 'rendement_matiere'],
    phase_sim: null,
  },
  {
    id: 'tamisage_op',
    nom: tx('Tamisage', 'Screening'),
    etape: 'pretraitement',
    icone: 'border-all',
    description: tx(
      'Séparer une poudre ou une purée selon la taille des particules.',
      'Separating a powder or purée by particle size.',
    ),
    methodes: [tx('Tamis vibrant, tamis rotatif, plansichter.', 'Vibrating sieve, rotary sieve, plansifter.')],
    calculs: ['tamisage'],
    phase_sim: null,
  },
  {
    id: 'blanchiment',
    nom: tx('Blanchiment', 'Blanching'),
    etape: 'pretraitement',
    icone: 'temperature-high',
    description: tx(
      'Chauffer une à cinq minutes pour arrêter les enzymes qui brunissent et ramollissent les légumes.',
      'Heating for one to five minutes to stop the enzymes that brown and soften vegetables.',
    ),
    methodes: [
      tx(
        'Eau à 85-95 °C ou vapeur, en tambour, sur bande ou au panier, puis refroidissement rapide.',
        'Water at 85 to 95 °C or steam, in a drum, on a belt or in a basket, followed by fast cooling.',
      ),
    ],
    calculs: ['bilan_energie', 'pasteurisation'],
    phase_sim: null,
  },
  {
    id: 'abattage_op',
    nom: tx('Abattage : étourdissement et saignée', 'Slaughter: stunning and bleeding'),
    etape: 'pretraitement',
    icone: 'bolt',
    description: tx(
      "Étourdir l'animal puis le saigner : il doit rester inconscient jusqu'à la mort.",
      'Stunning the animal, then bleeding it: it must stay unconscious until death.',
    ),
    methodes: [
      tx(
        "Piège et pistolet à tige, électronarcose, chaîne d'accrochage, cônes de saignée.",
        'Stunning box and captive bolt, electrical stunning, shackle line, killing cones.',
      ),
    ],
    calculs: ['rendement_matiere', 'cadence_ligne'],
    phase_sim: 'solide',
  },
  {
    id: 'habillage_op',
    nom: tx('Habillage : échaudage, plumaison, dépouille', 'Dressing: scalding, plucking, skinning'),
    etape: 'pretraitement',
    icone: 'feather',
    description: tx(
      'Retirer plumes, soies ou cuir sans souiller la carcasse.',
      'Removing feathers, bristles or hide without soiling the carcase.',
    ),
    methodes: [
      tx(
        'Échaudoir, plumeuse à doigts, épileuse, arrache-cuir.',
        'Scalding tank, finger plucker, dehairer, hide puller.',
      ),
    ],
    calculs: ['rendement_matiere', 'bilan_energie', 'consommation_eau'],
    phase_sim: 'solide',
  },
  {
    id: 'evisceration_op',
    nom: tx('Éviscération', 'Evisceration'),
    etape: 'pretraitement',
    icone: 'hand-sparkles',
    description: tx(
      "Sortir les viscères sans les percer et présenter la carcasse à l'inspection vétérinaire.",
      'Taking out the viscera without piercing them and presenting the carcase for veterinary inspection.',
    ),
    methodes: [
      tx(
        'Éviscéreuse sur chaîne, poste suspendu, table en inox, étêteuse de poisson.',
        'Evisceration line, hanging station, stainless steel table, fish heading machine.',
      ),
    ],
    calculs: ['rendement_matiere', 'cadence_ligne'],
    phase_sim: 'solide',
  },
  {
    id: 'decoupe_op',
    nom: tx('Découpe, désossage, filetage', 'Cutting, deboning, filleting'),
    etape: 'pretraitement',
    icone: 'scissors',
    description: tx(
      'Partager la carcasse ou le poisson en morceaux, en filets ou en tranches.',
      'Dividing the carcase or fish into joints, fillets or slices.',
    ),
    methodes: [
      tx(
        'Scie de fente, ligne de découpe, salle de désossage à 12 °C, fileteuse, trancheuse.',
        'Splitting saw, cutting line, deboning room at 12 °C, filleting machine, slicer.',
      ),
    ],
    calculs: ['rendement_matiere', 'cadence_ligne'],
    phase_sim: 'solide',
  },
  {
    id: 'filtration_op',
    nom: tx('Filtration', 'Filtration'),
    etape: 'separation',
    icone: 'filter',
    description: tx(
      'Retenir les solides sur un média, ou presser un jus hors de sa pulpe.',
      'Holding back solids on a medium, or pressing juice out of its pulp.',
    ),
    methodes: [
      tx(
        'Filtre-presse, filtre rotatif sous vide, presse à vis, cartouches, terre de diatomées.',
        'Filter press, rotary vacuum filter, screw press, cartridges, diatomaceous earth.',
      ),
    ],
    calculs: ['filtration'],
    phase_sim: 'liquide',
  },
  {
    id: 'centrifugation_op',
    nom: tx('Centrifugation', 'Centrifugation'),
    etape: 'separation',
    icone: 'arrows-spin',
    description: tx(
      'Séparer en quelques secondes crème, levures ou dépôts par la force centrifuge.',
      'Separating cream, yeast or deposits within seconds by centrifugal force.',
    ),
    methodes: [
      tx(
        'Séparateur à assiettes, décanteur à bol et vis, centrifugeuse à panier, hydrocyclone.',
        'Disc stack separator, decanter centrifuge, basket centrifuge, hydrocyclone.',
      ),
    ],
    calculs: ['centrifugation'],
    phase_sim: 'liquide',
  },
  {
    id: 'decantation_op',
    nom: tx('Décantation / sédimentation', 'Settling / sedimentation'),
    etape: 'separation',
    icone: 'arrow-down-wide-short',
    description: tx(
      "Laisser déposer les solides ou remonter l'huile, sans autre énergie que la gravité.",
      'Letting solids settle or oil rise, with no energy but gravity.',
    ),
    methodes: [
      tx(
        'Décanteur, clarificateur lamellaire, cuve de débourbage à fond conique.',
        'Settler, lamella clarifier, juice settling tank with conical bottom.',
      ),
    ],
    calculs: ['decantation'],
    phase_sim: null,
  },
  {
    id: 'extraction_op',
    nom: tx('Extraction', 'Extraction'),
    etape: 'separation',
    icone: 'fill-drip',
    description: tx(
      "Tirer d'un solide son jus, son huile ou ses arômes, par pression ou avec un solvant.",
      'Drawing juice, oil or flavours out of a solid, by pressure or with a solvent.',
    ),
    methodes: [
      tx(
        'Presse à paquets ou à vis, percolateur, extracteur à bande, macération.',
        'Pack press or screw press, percolator, belt extractor, maceration.',
      ),
    ],
    calculs: ['extraction'],
    phase_sim: 'liquide',
  },
  {
    id: 'distillation_op',
    nom: tx('Distillation', 'Distillation'),
    etape: 'separation',
    icone: 'temperature-high',
    description: tx(
      "Séparer des constituants volatils d'après leur température d'ébullition.",
      'Separating volatile components by their boiling points.',
    ),
    methodes: [tx('Alambic, colonne à plateaux, colonne à garnissage.', 'Pot still, tray column, packed column.')],
    calculs: ['distillation'],
    phase_sim: 'liquide',
  },
  {
    id: 'membranes_op',
    nom: tx('Procédés membranaires', 'Membrane processes'),
    etape: 'separation',
    icone: 'bars-staggered',
    description: tx(
      'Concentrer ou purifier un liquide à froid, à travers une membrane sous pression.',
      'Concentrating or purifying a liquid without heat, through a membrane under pressure.',
    ),
    methodes: [
      tx(
        'Microfiltration, ultrafiltration, nanofiltration, osmose inverse.',
        'Microfiltration, ultrafiltration, nanofiltration, reverse osmosis.',
      ),
    ],
    calculs: ['membrane'],
    phase_sim: 'liquide',
  },
  {
    id: 'cuisson',
    nom: tx('Cuisson', 'Cooking'),
    etape: 'transformation',
    icone: 'fire-burner',
    description: tx(
      'Cuire à cœur : la température du point le plus froid décide de la sécurité et de la texture.',
      'Cooking through: the temperature of the coldest point decides safety and texture.',
    ),
    methodes: [
      tx(
        'Marmite à double enveloppe, four tunnel, friteuse, cuiseur-extrudeur, cuiseur à vapeur, torréfacteur.',
        'Jacketed kettle, tunnel oven, fryer, cooking extruder, steam cooker, roaster.',
      ),
    ],
    calculs: ['cuisson_coeur', 'bilan_energie'],
    phase_sim: null,
  },
  {
    id: 'fermentation_op',
    nom: tx('Fermentation', 'Fermentation'),
    etape: 'transformation',
    icone: 'bacteria',
    description: tx(
      'Laisser levures ou bactéries transformer les sucres en alcool, en acide ou en gaz.',
      'Letting yeast or bacteria turn sugars into alcohol, acid or gas.',
    ),
    methodes: [
      tx(
        'Fermenteur refroidi, cuve de vinification, chambre à température et humidité réglées.',
        'Cooled fermenter, wine vat, room with controlled temperature and humidity.',
      ),
    ],
    calculs: ['fermenteur'],
    phase_sim: 'liquide',
  },
  {
    id: 'hydrolyse',
    nom: tx('Hydrolyse enzymatique', 'Enzymatic hydrolysis'),
    etape: 'transformation',
    icone: 'wand-magic-sparkles',
    description: tx(
      'Couper amidon, protéines ou lactose avec des enzymes, à température et pH réglés.',
      'Splitting starch, protein or lactose with enzymes, at controlled temperature and pH.',
    ),
    methodes: [
      tx(
        'Cuve thermostatée et agitée, réacteur à enzyme fixée.',
        'Heated stirred tank, reactor with immobilised enzyme.',
      ),
    ],
    calculs: ['hydrolyse_mm'],
    phase_sim: 'liquide',
  },
  {
    id: 'melange_op',
    nom: tx('Mélange / agitation', 'Mixing / agitation'),
    etape: 'transformation',
    icone: 'circle-notch',
    description: tx(
      'Rendre homogènes poudres, pâtes ou liquides et dissoudre les ingrédients.',
      'Making powders, pastes or liquids uniform and dissolving the ingredients.',
    ),
    methodes: [
      tx(
        'Cuve à turbine, mélangeur à ruban, pétrin, mélangeur statique, doseurs à vis.',
        'Turbine tank, ribbon blender, dough kneader, static mixer, screw feeders.',
      ),
    ],
    calculs: ['agitation'],
    phase_sim: 'liquide',
  },
  {
    id: 'emulsification_op',
    nom: tx('Émulsification / homogénéisation', 'Emulsification / homogenisation'),
    etape: 'transformation',
    icone: 'droplet',
    description: tx(
      "Disperser un corps gras en gouttes si fines qu'elles ne remontent plus.",
      'Dispersing fat in droplets so fine that they no longer rise.',
    ),
    methodes: [
      tx(
        'Homogénéisateur à haute pression, rotor-stator, cutter à bol.',
        'High-pressure homogeniser, rotor-stator, bowl cutter.',
      ),
    ],
    calculs: ['emulsification', 'agitation'],
    phase_sim: 'liquide',
  },
  {
    id: 'salage_op',
    nom: tx('Salage et saumurage', 'Salting and brining'),
    etape: 'transformation',
    icone: 'syringe',
    description: tx(
      'Faire pénétrer le sel et la saumure dans la viande, le poisson ou le fromage.',
      'Bringing salt and brine into meat, fish or cheese.',
    ),
    methodes: [
      tx(
        'Injecteur à aiguilles, baratte sous vide, bacs de saumure, saumurage en continu.',
        'Needle injector, vacuum tumbler, brine tanks, continuous brining.',
      ),
    ],
    calculs: ['bilan_composant', 'rendement_matiere'],
    phase_sim: null,
  },
  {
    id: 'embossage_op',
    nom: tx('Embossage (poussage en boyau ou en moule)', 'Stuffing (pushing into casing or mould)'),
    etape: 'transformation',
    icone: 'hotdog',
    description: tx(
      "Pousser la mêlée dans un boyau ou un moule, sans bulles d'air.",
      'Pushing the meat mix into a casing or mould, without air bubbles.',
    ),
    methodes: [
      tx(
        'Poussoir à piston, poussoir sous vide avec portionneuse et torsion.',
        'Piston stuffer, vacuum stuffer with portioning and twisting.',
      ),
    ],
    calculs: ['cadence_ligne', 'rendement_matiere'],
    phase_sim: 'solide',
  },
  {
    id: 'pasteurisation_op',
    nom: tx('Pasteurisation', 'Pasteurisation'),
    etape: 'conservation',
    icone: 'temperature-high',
    description: tx(
      'Chauffer entre 60 et 95 °C pour détruire les germes dangereux, puis refroidir aussitôt.',
      'Heating to between 60 and 95 °C to destroy dangerous germs, then cooling at once.',
    ),
    methodes: [
      tx(
        'Échangeur à plaques ou tubulaire avec chambreur, cuve, tunnel pour les bouteilles pleines.',
        'Plate or tubular exchanger with holding tube, vat, tunnel for filled bottles.',
      ),
    ],
    calculs: ['pasteurisation', 'echangeur', 'echangeur_nut'],
    phase_sim: 'liquide',
  },
  {
    id: 'sterilisation_op',
    nom: tx('Stérilisation', 'Sterilisation'),
    etape: 'conservation',
    icone: 'shield-virus',
    description: tx(
      'Chauffer au-dessus de 110 °C, spores comprises, pour une conservation sans froid.',
      'Heating above 110 °C, spores included, for storage without refrigeration.',
    ),
    methodes: [
      tx(
        'Autoclave statique ou rotatif pour les boîtes, UHT direct ou indirect pour les liquides.',
        'Still or rotary retort for cans, direct or indirect UHT for liquids.',
      ),
    ],
    calculs: ['sterilisation', 'bilan_energie'],
    phase_sim: null,
  },
  {
    id: 'congelation_op',
    nom: tx('Congélation', 'Freezing'),
    etape: 'conservation',
    icone: 'icicles',
    description: tx(
      'Amener le cœur à -18 °C assez vite pour que les cristaux de glace restent fins.',
      'Bringing the core to -18 °C fast enough for the ice crystals to stay fine.',
    ),
    methodes: [
      tx(
        'Tunnel à air pulsé, spirale, plaques, azote liquide, cellule de surgélation.',
        'Blast tunnel, spiral, plates, liquid nitrogen, blast chamber.',
      ),
    ],
    calculs: ['congelation', 'bilan_energie', 'chambre_froide'],
    phase_sim: 'solide',
  },
  {
    id: 'sechage_op',
    nom: tx('Séchage', 'Drying'),
    etape: 'conservation',
    icone: 'sun',
    description: tx(
      "Évaporer l'eau jusqu'à une humidité où rien ne se développe plus.",
      'Evaporating water down to a moisture at which nothing grows any more.',
    ),
    methodes: [
      tx(
        "Bande, claies, tambour, lit fluidisé, tour d'atomisation, soleil sous abri.",
        'Belt, trays, drum, fluidised bed, spray tower, covered sun drying.',
      ),
    ],
    calculs: ['sechage', 'bilan_energie'],
    phase_sim: 'solide',
  },
  {
    id: 'lyophilisation_op',
    nom: tx('Lyophilisation', 'Freeze drying'),
    etape: 'conservation',
    icone: 'snowflake',
    description: tx(
      'Congeler puis sublimer la glace sous vide : forme, arôme et vitamines restent.',
      'Freezing, then subliming the ice under vacuum: shape, aroma and vitamins remain.',
    ),
    methodes: [
      tx(
        'Plateaux chauffés sous vide avec piège à glace, version continue pour le café.',
        'Heated trays under vacuum with an ice trap, continuous version for coffee.',
      ),
    ],
    calculs: ['lyophilisation', 'bilan_energie'],
    phase_sim: 'solide',
  },
  {
    id: 'evaporation_op',
    nom: tx('Évaporation / concentration', 'Evaporation / concentration'),
    etape: 'conservation',
    icone: 'cloud',
    description: tx(
      'Concentrer un liquide en faisant bouillir son eau, sous vide pour ménager le goût.',
      'Concentrating a liquid by boiling off its water, under vacuum to spare the taste.',
    ),
    methodes: [
      tx(
        'Flot tombant à plusieurs effets, plaques, boule sous vide, marmite ouverte.',
        'Multi-effect falling film, plates, vacuum pan, open kettle.',
      ),
    ],
    calculs: ['evaporation'],
    phase_sim: 'liquide',
  },
  {
    id: 'ressuage_op',
    nom: tx('Ressuage (refroidissement des carcasses)', 'Chilling (carcase cooling)'),
    etape: 'conservation',
    icone: 'temperature-arrow-down',
    description: tx(
      "Refroidir la carcasse à cœur dans les heures qui suivent l'abattage.",
      'Cooling the carcase to the core within hours of slaughter.',
    ),
    methodes: [
      tx(
        "Tunnel ou chambre à air froid, bain d'eau glacée pour les volailles.",
        'Chilling tunnel or cold-air room, ice-water bath for poultry.',
      ),
    ],
    calculs: ['chambre_froide', 'bilan_energie'],
    phase_sim: 'solide',
  },
  {
    id: 'fumage_op',
    nom: tx('Fumage', 'Smoking'),
    etape: 'conservation',
    icone: 'fire',
    description: tx(
      'Sécher, cuire et parfumer à la fumée de bois, dont une part conserve.',
      'Drying, cooking and flavouring with wood smoke, part of which preserves.',
    ),
    methodes: [
      tx(
        'Cellule de fumage-cuisson, fumoir continu, four Chorkor ou FTT-Thiaroye, armoire.',
        'Smoking and cooking chamber, continuous smokehouse, Chorkor or FTT-Thiaroye oven, cabinet.',
      ),
    ],
    calculs: ['sechage', 'cuisson_coeur', 'bilan_energie'],
    phase_sim: 'solide',
  },
  {
    id: 'dosage',
    nom: tx('Dosage / remplissage', 'Dosing / filling'),
    etape: 'conditionnement',
    icone: 'bottle-droplet',
    description: tx(
      'Remplir chaque emballage à la quantité annoncée, ni plus ni moins.',
      'Filling each pack with the quantity declared, no more and no less.',
    ),
    methodes: [
      tx(
        'Doseuse volumétrique, pondérale ou à piston, remplisseuse rotative, isobarométrique ou aseptique.',
        'Volumetric, weighing or piston filler, rotary, counter-pressure or aseptic filler.',
      ),
    ],
    calculs: ['dosage_cadence'],
    phase_sim: 'unites',
  },
  {
    id: 'emballage',
    nom: tx('Emballage / operculage', 'Wrapping / lidding'),
    etape: 'conditionnement',
    icone: 'box',
    description: tx(
      "Fermer l'emballage, puis regrouper les unités en packs et en cartons.",
      'Closing the pack, then grouping the units into multipacks and cases.',
    ),
    methodes: [
      tx(
        'Operculeuse, thermoformeuse, ensacheuse, boucheuse, fardeleuse, encartonneuse.',
        'Tray sealer, thermoformer, bagging machine, capper, shrink wrapper, case packer.',
      ),
    ],
    calculs: ['emballage_cadence'],
    phase_sim: 'unites',
  },
  {
    id: 'etiquetage',
    nom: tx('Étiquetage / marquage', 'Labelling / coding'),
    etape: 'conditionnement',
    icone: 'tag',
    description: tx(
      "Poser l'étiquette, la date et le numéro de lot, lisibles et au bon endroit.",
      'Applying label, date and batch number, legible and in the right place.',
    ),
    methodes: [
      tx(
        "Étiqueteuse adhésive ou à colle, jet d'encre, laser, contrôle par caméra.",
        'Self-adhesive or glue labeller, inkjet, laser, camera check.',
      ),
    ],
    calculs: ['marquage_debit'],
    phase_sim: 'unites',
  },
  {
    id: 'atmosphere_modifiee',
    nom: tx('Atmosphère modifiée (MAP)', 'Modified atmosphere (MAP)'),
    etape: 'conditionnement',
    icone: 'wind',
    description: tx(
      "Remplacer l'air de l'emballage par un mélange de gaz qui freine microbes et oxydation.",
      'Replacing the air in the pack with a gas mixture that slows microbes and oxidation.',
    ),
    methodes: [
      tx(
        'Machine à cloche, flow-pack avec injection de gaz, mise sous vide.',
        'Chamber machine, flow pack with gas flushing, vacuum packing.',
      ),
    ],
    calculs: ['map_gaz'],
    phase_sim: 'unites',
  },
  {
    id: 'sertissage_op',
    nom: tx('Sertissage des boîtes', 'Seaming of cans'),
    etape: 'conditionnement',
    icone: 'circle-dot',
    description: tx(
      'Replier le couvercle sur la boîte en un double serti étanche.',
      'Folding the lid onto the can in a tight double seam.',
    ),
    methodes: [
      tx(
        'Sertisseuse automatique ou de table, contrôle du croisé du serti.',
        'Automatic or bench seamer, check of the seam overlap.',
      ),
    ],
    calculs: ['emballage_cadence'],
    phase_sim: 'unites',
  },
  {
    id: 'stockage_pf',
    nom: tx('Stockage des produits finis', 'Finished product storage'),
    etape: 'transport_aval',
    icone: 'box-archive',
    description: tx(
      "Garder le produit fini à sa température jusqu'au départ, premier entré, premier sorti.",
      'Keeping the finished product at its temperature until dispatch, first in, first out.',
    ),
    methodes: [
      tx(
        'Chambre froide, chambre à -20 °C, entrepôt ambiant, rayonnages.',
        'Cold room, store at -20 °C, ambient warehouse, racks.',
      ),
    ],
    calculs: ['chambre_froide', 'stockage_capacite'],
    phase_sim: null,
  },
  {
    id: 'manutention_aval',
    nom: tx('Manutention', 'Handling'),
    etape: 'transport_aval',
    icone: 'dolly',
    description: tx(
      'Déplacer caisses et palettes entre le conditionnement, le stock et le quai.',
      'Moving cases and pallets between packaging, store and dock.',
    ),
    methodes: [
      tx(
        'Transpalette, chariot élévateur, dépalettiseur, convoyeur à rouleaux.',
        'Pallet truck, forklift, depalletiser, roller conveyor.',
      ),
    ],
    calculs: ['convoyage_flux'],
    phase_sim: null,
  },
  {
    id: 'palettisation_op',
    nom: tx('Palettisation', 'Palletising'),
    etape: 'transport_aval',
    icone: 'pallet',
    description: tx(
      'Empiler les cartons en couches stables et les maintenir pour le transport.',
      'Stacking cases in stable layers and securing them for transport.',
    ),
    methodes: [tx('Robot, palettiseur à couches, banderoleuse.', 'Robot, layer palletiser, stretch wrapper.')],
    calculs: ['palettisation'],
    phase_sim: 'unites',
  },
  {
    id: 'expedition',
    nom: tx('Expédition', 'Dispatch'),
    etape: 'transport_aval',
    icone: 'truck-fast',
    description: tx(
      'Préparer les commandes et charger les camions sans rompre la chaîne du froid.',
      'Preparing orders and loading trucks without breaking the cold chain.',
    ),
    methodes: [
      tx(
        'Quai niveleur, sas réfrigéré, contrôle du lot et de la température au départ.',
        'Dock leveller, refrigerated lock, check of batch and temperature at departure.',
      ),
    ],
    calculs: ['cadence_ligne'],
    phase_sim: null,
  },
  {
    id: 'transport_distribution',
    nom: tx('Transport & distribution', 'Transport & distribution'),
    etape: 'transport_aval',
    icone: 'truck',
    description: tx(
      "Livrer le produit à la température promise jusqu'au point de vente.",
      'Delivering the product at the promised temperature to the point of sale.',
    ),
    methodes: [
      tx(
        'Camion frigorifique, conteneur reefer, utilitaire ou triporteur isotherme.',
        'Refrigerated truck, reefer container, insulated van or tricycle.',
      ),
    ],
    calculs: ['chambre_froide'],
    phase_sim: null,
  },
  {
    id: 'eau_captage',
    nom: tx("Captage et pompage de l'eau brute", 'Raw water intake and pumping'),
    etape: 'eaux',
    icone: 'arrow-up-from-ground-water',
    description: tx(
      "Prendre l'eau d'un forage, d'une rivière ou du réseau et l'amener à l'usine.",
      'Taking water from a borehole, a river or the mains and bringing it to the plant.',
    ),
    methodes: [
      tx(
        "Forage et pompe immergée, prise d'eau, bâche de reprise.",
        'Borehole and submersible pump, river intake, balancing tank.',
      ),
    ],
    calculs: ['pompage', 'bilan_eau_site', 'pertes_charge', 'stockage_capacite'],
    phase_sim: 'liquide',
  },
  {
    id: 'eau_clarification',
    nom: tx("Clarification et filtration de l'eau brute", 'Raw water clarification and filtration'),
    etape: 'eaux',
    icone: 'filter',
    description: tx(
      "Retirer de l'eau brute sable, argile et matières en suspension.",
      'Removing sand, clay and suspended solids from raw water.',
    ),
    methodes: [
      tx(
        'Coagulation, décanteur lamellaire, filtre à sable sous pression.',
        'Coagulation, lamella settler, pressure sand filter.',
      ),
    ],
    calculs: ['decantation', 'filtration', 'agitation', 'consommation_eau'],
    phase_sim: 'liquide',
  },
  {
    id: 'eau_affinage',
    nom: tx('Adoucissement et déminéralisation', 'Softening and demineralisation'),
    etape: 'eaux',
    icone: 'vial',
    description: tx(
      'Retirer calcaire et sels que chaudières, recettes et membranes ne supportent pas.',
      'Removing the hardness and salts that boilers, recipes and membranes do not tolerate.',
    ),
    methodes: [
      tx(
        'Adoucisseur à résines, osmose inverse, filtres à cartouches.',
        'Resin softener, reverse osmosis, cartridge filters.',
      ),
    ],
    calculs: ['membrane', 'consommation_eau', 'pompage'],
    phase_sim: 'liquide',
  },
  {
    id: 'eau_desinfection',
    nom: tx('Désinfection et distribution', 'Disinfection and distribution'),
    etape: 'eaux',
    icone: 'shield-virus',
    description: tx(
      "Rendre l'eau potable et la garder telle jusqu'au dernier robinet.",
      'Making water safe to drink and keeping it so up to the last tap.',
    ),
    methodes: [
      tx(
        'Ultraviolets, chloration, ozone, bâche couverte, surpresseur.',
        'Ultraviolet light, chlorination, ozone, covered tank, booster set.',
      ),
    ],
    calculs: ['desinfection_CT', 'stockage_capacite', 'pompage', 'bilan_eau_site'],
    phase_sim: 'liquide',
  },
  {
    id: 'effluent_pretraitement',
    nom: tx('Prétraitement des effluents', 'Effluent pre-treatment'),
    etape: 'eaux',
    icone: 'grip',
    description: tx(
      'Retenir déchets, sables et graisses, puis lisser débit et pH des eaux usées.',
      'Holding back waste, sand and grease, then evening out the flow and pH of the wastewater.',
    ),
    methodes: [
      tx(
        'Dégrilleur, tamis rotatif, dégraisseur, bassin tampon.',
        'Bar screen, rotary screen, grease trap, balancing tank.',
      ),
    ],
    calculs: ['charge_polluante', 'tamisage', 'pompage', 'stockage_capacite'],
    phase_sim: 'liquide',
  },
  {
    id: 'effluent_physico',
    nom: tx('Traitement physico-chimique', 'Physico-chemical treatment'),
    etape: 'eaux',
    icone: 'flask-vial',
    description: tx(
      'Rassembler fines et graisses en flocs, puis les faire flotter ou décanter.',
      'Gathering fines and fat into flocs, then floating or settling them.',
    ),
    methodes: [
      tx(
        'Neutralisation, coagulation-floculation, flottation à air dissous, décanteur.',
        'Neutralisation, coagulation and flocculation, dissolved air flotation, settler.',
      ),
    ],
    calculs: ['charge_polluante', 'agitation', 'decantation', 'production_boues'],
    phase_sim: 'liquide',
  },
  {
    id: 'effluent_biologique',
    nom: tx('Traitement biologique', 'Biological treatment'),
    etape: 'eaux',
    icone: 'bacteria',
    description: tx(
      'Faire digérer la pollution dissoute par des bactéries, avec ou sans air.',
      'Having bacteria digest the dissolved pollution, with or without air.',
    ),
    methodes: [
      tx(
        'Boues activées, lit bactérien, réacteur UASB, lagunage.',
        'Activated sludge, trickling filter, UASB reactor, lagoons.',
      ),
    ],
    calculs: ['bassin_aeration', 'charge_polluante', 'agitation', 'bilan_energie'],
    phase_sim: 'liquide',
  },
  {
    id: 'effluent_boues',
    nom: tx('Traitement des boues', 'Sludge treatment'),
    etape: 'eaux',
    icone: 'layer-group',
    description: tx(
      'Épaissir et presser les boues pour en réduire le volume à évacuer.',
      'Thickening and pressing sludge to cut the volume to be taken away.',
    ),
    methodes: [
      tx(
        'Épaississeur, filtre-presse, décanteur centrifuge, lits de séchage.',
        'Thickener, filter press, decanter centrifuge, drying beds.',
      ),
    ],
    calculs: ['production_boues', 'filtration', 'decantation', 'sechage'],
    phase_sim: 'boue',
  },
  {
    id: 'effluent_rejet',
    nom: tx('Contrôle et rejet', 'Monitoring and discharge'),
    etape: 'eaux',
    icone: 'vial-circle-check',
    description: tx(
      'Mesurer débit et pollution au point de rejet et en garder la preuve.',
      'Measuring flow and pollution at the outfall and keeping the proof.',
    ),
    methodes: [
      tx(
        'Canal de mesure, préleveur réfrigéré sur 24 h, pH et température en continu.',
        'Measuring flume, refrigerated 24-hour sampler, pH and temperature on line.',
      ),
    ],
    calculs: ['charge_polluante', 'bilan_eau_site', 'stockage_capacite'],
    phase_sim: 'liquide',
  },
]
