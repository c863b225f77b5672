import { tx } from '#commun/index.ts'
import { procede, txs } from '../saisie.ts'
import type { ProcedeType } from '../types.ts'

export const autres: readonly ProcedeType[] = [
  procede({
    id: 'miel',
    nom: tx('Miel conditionné', 'Packed honey'),
    famille: 'autres',
    resume: tx(
      'Le miel des fûts est refondu doucement : au-delà de 40 °C, il perd ses enzymes et son appellation. Cire et bulles montent en trois jours dans les cuves, puis le miel clair est mis en pots et étiqueté.',
      'Honey from the drums is melted gently: above 40 °C it loses its enzymes and its designation. Wax and bubbles rise within three days in the tanks, then the clear honey is potted and labelled.',
    ),
    matiere: tx('Miel brut en fûts', 'Raw honey in drums'),
    produit: tx('Miel liquide en pots de 250 à 500 g', 'Runny honey in 250 to 500 g jars'),
    volume: tx('0,3 à 3 t de miel par jour', '0.3 to 3 t of honey per day'),
    cles: txs(
      'miel; apiculture; abeilles; miellerie; ruche; bocal; apiculteur',
      'honey; beekeeping; bees; honey house; hive; glass jar; beekeeper',
    ),
    postes: [
      ['reception', 'bascule_plateforme', tx('Pesée des fûts', 'Drum weighing')],
      ['cuisson', 'marmite_double_enveloppe', tx('Refonte à 40 °C', 'Melting at 40 °C')],
      ['pompage_op', 'pompe_vis_excentree', tx('Pompage du miel', 'Honey pumping')],
      ['decantation_op', 'cuve_decantation_conique', tx('Décantation de la cire', 'Wax settling')],
      ['dosage', 'doseuse_piston', tx('Remplissage des pots', 'Pot filling')],
      ['emballage', 'visseuse_bouchons', tx('Fermeture des bocaux', 'Jar closing')],
      ['etiquetage', 'etiqueteuse_adhesive', tx('Étiquetage', 'Labelling')],
      ['stockage_pf', 'entrepot_ambiant', tx('Stockage ambiant', 'Ambient storage')],
    ],
  }),
  procede({
    id: 'epices_poudre',
    nom: tx('Épices en poudre', 'Ground spices'),
    famille: 'autres',
    resume: tx(
      "Les épices triées sont ramenées à 10 % d'eau, sans quoi elles collent au moulin et moisissent en sachet. Moulues et tamisées à 0,5 mm, elles sont ensachées aussitôt : une poudre laissée à l'air s'évente en quelques semaines.",
      'Sorted spices are brought down to 10% moisture, or they stick to the mill and go mouldy in the bag. Ground and sieved at 0.5 mm, they are bagged at once: a powder left in the air goes stale within weeks.',
    ),
    matiere: tx('Piments secs, poivre et racines comestibles', 'Dried chillies, pepper and edible roots'),
    produit: tx('Épices moulues en sachets de 20 à 100 g', 'Ground spices in 20 to 100 g pouches'),
    volume: tx("0,5 à 5 t d'épices par jour", '0.5 to 5 t of spices per day'),
    cles: txs(
      'épices; piment; poivre; curcuma; gingembre; mouture; assaisonnement; curry',
      'spices; chilli; pepper; turmeric; ginger; grinding; seasoning; curry',
    ),
    postes: [
      ['triage', 'table_tri_atelier', tx('Tri des épices', 'Spice sorting')],
      ['sechage_op', 'sechoir_bande', tx('Séchage à 10 %', 'Drying to 10%')],
      ['broyage_op', 'broyeur_marteaux', tx('Mouture des épices', 'Spice grinding')],
      ['tamisage_op', 'tamiseur_vibrant', tx('Tamisage de la poudre', 'Powder sieving')],
      ['emballage', 'ensacheuse_vffs', tx('Ensachage', 'Bagging')],
      ['etiquetage', 'marqueur_jet_encre', tx('Datage', 'Date coding')],
      ['stockage_pf', 'entrepot_ambiant', tx('Stockage ambiant', 'Ambient storage')],
    ],
  }),
  procede({
    id: 'aliment_betail',
    nom: tx('Aliment composé pour volailles', 'Compound poultry feed'),
    famille: 'autres',
    resume: tx(
      'Maïs et tourteau moulus reçoivent vitamines, minéraux et acides aminés au mélangeur. La vapeur et la filière les lient en granulés, que la poule ne peut pas trier ; refroidis, ils se gardent deux mois.',
      'Ground maize and oilcake receive vitamins, minerals and amino acids in the mixer. Steam and the die bind them into pellets, which a hen cannot pick through; once cooled, they keep for two months.',
    ),
    matiere: tx('Maïs, tourteau de soja et son', 'Maize, soya cake and bran'),
    produit: tx('Granulés pour poulets et pondeuses, en sacs', 'Pellets for broilers and layers, in bags'),
    volume: tx('5 à 50 t de matières par jour', '5 to 50 t of materials per day'),
    cles: txs(
      'aliment; provende; poulets; pondeuses; granulés; élevage; tourteau; prémélange',
      'feed; feed meal; broilers; layers; pellets; livestock; oilcake; premix',
    ),
    postes: [
      ['stockage_mp', 'silo_metallique', tx('Silo à maïs', 'Maize silo')],
      ['broyage_op', 'broyeur_marteaux', tx('Mouture au marteau', 'Hammer milling')],
      ['melange_op', 'melangeur_ruban', tx('Ajout du prémélange', 'Premix addition')],
      ['cuisson', 'cuiseur_extrudeur', tx('Granulation à la vapeur', 'Steam pelleting')],
      ['sechage_op', 'lit_fluidise', tx('Refroidissement des granulés', 'Pellet cooling')],
      ['tamisage_op', 'tamiseur_vibrant', tx('Tamisage des fines', 'Sieving of the fines')],
      ['emballage', 'ensacheuse_vffs', tx('Ensachage', 'Bagging')],
      ['palettisation_op', 'banderoleuse', tx('Banderolage des palettes', 'Pallet wrapping')],
      ['stockage_pf', 'entrepot_ambiant', tx('Stockage ambiant', 'Ambient storage')],
    ],
    apports: [
      {
        poste: 'Ajout du prémélange',
        pct: 2,
        source: tx(
          'Dosage courant : 20 kg de vitamines, minéraux et acides aminés par tonne',
          'Usual dose: 20 kg of vitamins, minerals and amino acids per tonne',
        ),
      },
    ],
  }),
]
