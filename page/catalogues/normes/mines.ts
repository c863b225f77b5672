import { tx } from '#commun/index.ts'
import { norme } from './norme.ts'

export const mines = [
  norme(
    'iso12743',
    'ISO 12743',
    'methode',
    tx(
      'Concentrés de cuivre, plomb, zinc et nickel : échantillonnage',
      'Copper, lead, zinc and nickel concentrates: sampling',
    ),
    tx(
      'Prélever de quoi fixer teneur et humidité sans biais.',
      'Sampling so that grade and moisture are set without bias.',
    ),
  ),
  norme(
    'iso9599',
    'ISO 9599',
    'methode',
    tx("Concentrés sulfurés : humidité de l'échantillon", 'Sulphide concentrates: moisture of the sample'),
    tx('Ramener les analyses à la matière sèche.', 'Bringing assays back to dry matter.'),
  ),
  norme(
    'iso10251',
    'ISO 10251',
    'methode',
    tx('Concentrés : perte de masse du lot au séchage', 'Concentrates: mass loss of the lot on drying'),
    tx('La masse sèche, celle qui se paie.', 'The dry mass, which is what is paid for.'),
  ),
  norme(
    'iso3082',
    'ISO 3082',
    'methode',
    tx('Minerais de fer : échantillonnage', 'Iron ores: sampling'),
    tx("Nombre et masse des prélèvements d'un lot en vrac.", 'Number and mass of the increments of a bulk lot.'),
  ),
  norme(
    'iso4296_1',
    'ISO 4296-1',
    'methode',
    tx('Minerais de manganèse : échantillonnage', 'Manganese ores: sampling'),
    tx(
      'Prélever un lot de manganèse sans favoriser les gros ni les fins.',
      'Sampling a manganese lot without favouring lumps or fines.',
    ),
  ),
  norme(
    'en1978',
    'EN 1978',
    'produit',
    tx('Cathodes de cuivre', 'Copper cathodes'),
    tx('Impuretés admises dans le cuivre Cu-CATH-1.', 'Impurities allowed in Cu-CATH-1 copper.'),
  ),
  norme(
    'astmb115',
    'ASTM B115',
    'produit',
    tx('Cathodes de cuivre électrolytique', 'Electrolytic copper cathode'),
    tx('Pureté des cathodes de grade 1 et de grade 2.', 'Purity of grade 1 and grade 2 cathodes.'),
  ),
  norme(
    'lme',
    tx('Règles de livraison du LME', 'LME delivery rules'),
    'produit',
    tx('Métal livrable en Bourse de Londres', 'Metal deliverable to the London exchange'),
    tx('Pureté, forme, poids des lots et marque enregistrée.', 'Purity, shape, lot weight and registered brand.'),
    'LME',
  ),
  norme(
    'astmb339',
    'ASTM B339',
    'produit',
    tx("Lingots d'étain", 'Pig tin'),
    tx('Étain de 99,85 % au moins, plomb et arsenic limités.', 'Tin of 99.85% at least, limited lead and arsenic.'),
  ),
  norme(
    'lbma',
    tx('Règles de bonne livraison de la LBMA', 'LBMA Good Delivery Rules'),
    'produit',
    tx("Lingots d'or et d'argent de bonne livraison", 'Good delivery gold and silver bars'),
    tx(
      'Or de 995 millièmes au moins, lingots de 350 à 430 onces.',
      'Gold of 995 parts per thousand at least, bars of 350 to 430 ounces.',
    ),
    'LBMA',
  ),
  norme(
    'iso11426',
    'ISO 11426',
    'methode',
    tx("Dosage de l'or par coupellation", 'Determination of gold by cupellation'),
    tx("La méthode de référence pour le titre de l'or.", 'The reference method for the fineness of gold.'),
  ),
  norme(
    'kimberley',
    tx('Processus de Kimberley', 'Kimberley Process'),
    'reglementaire',
    tx('Certification des diamants bruts', 'Certification of rough diamonds'),
    tx(
      'Aucun diamant brut ne passe une frontière sans certificat.',
      'No rough diamond crosses a border without a certificate.',
    ),
    'KPCS',
  ),
  norme(
    'ocde_diligence',
    tx('Guide OCDE sur le devoir de diligence', 'OECD Due Diligence Guidance'),
    'reglementaire',
    tx(
      'Minerais provenant de zones de conflit ou à haut risque',
      'Minerals from conflict-affected and high-risk areas',
    ),
    tx(
      'Savoir de qui vient le minerai et refuser celui qui finance un conflit.',
      'Knowing who the ore comes from and refusing what finances a conflict.',
    ),
    'OCDE',
  ),
  norme(
    'ue2017_821',
    tx('Règlement (UE) 2017/821', 'Regulation (EU) 2017/821'),
    'reglementaire',
    tx("Importation d'étain, de tantale, de tungstène et d'or", 'Imports of tin, tantalum, tungsten and gold'),
    tx(
      'Diligence exigée des importateurs européens et de leurs fonderies.',
      'Due diligence required of European importers and their smelters.',
    ),
    'UE',
  ),
  norme(
    'itsci',
    'iTSCi',
    'reglementaire',
    tx("Traçabilité de l'étain, du tantale et du tungstène", 'Traceability of tin, tantalum and tungsten'),
    tx("Étiqueter chaque sac du puits à l'export.", 'Tagging every bag from the pit to export.'),
    'ITSCI',
  ),
  norme(
    'craft',
    tx('Code CRAFT', 'CRAFT Code'),
    'reglementaire',
    tx('Code de la mine artisanale responsable', 'Code for responsible artisanal mining'),
    tx(
      'Ouvrir aux artisans un marché formel, par étapes.',
      'Opening a formal market to small-scale miners, step by step.',
    ),
    'RESOLVE',
  ),
  norme(
    'minamata',
    tx('Convention de Minamata', 'Minamata Convention'),
    'reglementaire',
    tx('Réduction des usages du mercure', 'Reducing the uses of mercury'),
    tx(
      "Sortir le mercure de l'orpaillage : ni amalgamation du minerai brut, ni brûlage à l'air libre.",
      'Taking mercury out of gold mining: no whole-ore amalgamation, no open burning.',
    ),
    'PNUE',
  ),
  norme(
    'gistm',
    'GISTM',
    'management',
    tx('Gestion des résidus miniers', 'Tailings management'),
    tx(
      "Concevoir, surveiller et fermer un parc sans danger pour l'aval.",
      'Designing, monitoring and closing a facility without danger downstream.',
    ),
    'ICMM',
  ),
]
