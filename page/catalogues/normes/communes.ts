import { tx } from '#commun/index.ts'
import { norme } from './norme.ts'

export const communes = [
  norme(
    'iso9001',
    'ISO 9001',
    'management',
    tx('Systèmes de management de la qualité', 'Quality management systems'),
    tx(
      'Prouver au client que chaque lot est produit, contrôlé et corrigé de la même façon.',
      'Proving to the customer that every batch is made, checked and corrected in the same way.',
    ),
  ),
  norme(
    'iso14001',
    'ISO 14001',
    'management',
    tx('Systèmes de management environnemental', 'Environmental management systems'),
    tx(
      'Connaître ses rejets, les réduire et tenir ses autorisations.',
      "Knowing one's discharges, reducing them and keeping to one's permits.",
    ),
  ),
  norme(
    'iso45001',
    'ISO 45001',
    'management',
    tx('Santé et sécurité au travail', 'Occupational health and safety'),
    tx(
      "Recenser les dangers de l'usine et les écarter avant l'accident.",
      'Listing the hazards of the plant and removing them before the accident.',
    ),
  ),
  norme(
    'iso50001',
    'ISO 50001',
    'management',
    tx("Systèmes de management de l'énergie", 'Energy management systems'),
    tx(
      "Mesurer l'énergie par tonne produite et la faire baisser d'année en année.",
      'Measuring the energy per tonne produced and lowering it year after year.',
    ),
  ),
  norme(
    'iso17025',
    'ISO/IEC 17025',
    'methode',
    tx("Compétence des laboratoires d'essais et d'étalonnage", 'Competence of testing and calibration laboratories'),
    tx(
      "Rendre l'analyse du laboratoire opposable à l'acheteur.",
      "Making the laboratory's assay binding on the buyer.",
    ),
  ),
  norme(
    'spec_contrat',
    tx("Spécification d'achat", 'Purchase specification'),
    'produit',
    tx("Spécification d'achat du client", "Customer's purchase specification"),
    tx(
      'Teneurs, impuretés, pénalités et tolérances convenues entre vendeur et acheteur.',
      'Contents, impurities, penalties and tolerances agreed between seller and buyer.',
    ),
    tx('Contrat', 'Contract'),
  ),
  norme(
    'iso22000',
    'ISO 22000',
    'management',
    tx('Management de la sécurité des denrées alimentaires', 'Food safety management'),
    tx(
      'Analyser les dangers, surveiller les points critiques et savoir rappeler un lot.',
      'Analysing hazards, watching the critical points and being able to recall a batch.',
    ),
  ),
  norme(
    'iso22002_1',
    'ISO/TS 22002-1',
    'management',
    tx('Programmes prérequis de la fabrication des aliments', 'Prerequisite programmes for food manufacturing'),
    tx(
      "Locaux, nettoyage, nuisibles, eau et personnel : ce qui doit être en place avant l'analyse des dangers.",
      'Premises, cleaning, pests, water and staff: what must be in place before the hazard analysis.',
    ),
  ),
  norme(
    'cxc1',
    'CXC 1-1969',
    'management',
    tx("Principes généraux d'hygiène alimentaire", 'General principles of food hygiene'),
    tx(
      "Le socle de l'hygiène et la méthode HACCP, du champ au consommateur.",
      'The basis of hygiene and the HACCP method, from farm to consumer.',
    ),
  ),
  norme(
    'cxs192',
    'CXS 192-1995',
    'produit',
    tx('Norme générale pour les additifs alimentaires', 'General standard for food additives'),
    tx(
      "Additifs permis et dose maximale pour chaque catégorie d'aliment.",
      'Additives permitted and highest dose for each food category.',
    ),
  ),
  norme(
    'cxs193',
    'CXS 193-1995',
    'produit',
    tx('Norme générale pour les contaminants et les toxines', 'General standard for contaminants and toxins'),
    tx(
      'Limites de plomb, cadmium, aflatoxines et autres contaminants.',
      'Limits for lead, cadmium, aflatoxins and other contaminants.',
    ),
  ),
  norme(
    'cxs1',
    'CXS 1-1985',
    'reglementaire',
    tx('Étiquetage des denrées préemballées', 'Labelling of prepackaged foods'),
    tx(
      "Nom, ingrédients, allergènes, quantité nette, date et origine à porter sur l'emballage.",
      'Name, ingredients, allergens, net quantity, date and origin to be shown on the pack.',
    ),
  ),
  norme(
    'iso7218',
    'ISO 7218',
    'methode',
    tx('Microbiologie des aliments : règles générales', 'Microbiology of food: general requirements'),
    tx(
      'Organiser un laboratoire dont les comptages soient fiables.',
      'Running a laboratory whose counts can be relied on.',
    ),
  ),
  norme(
    'iso4833_1',
    'ISO 4833-1',
    'methode',
    tx('Dénombrement des micro-organismes à 30 °C', 'Enumeration of microorganisms at 30 °C'),
    tx(
      "La flore totale, premier témoin de l'hygiène de la ligne.",
      'The total count, first witness of the hygiene of the line.',
    ),
  ),
  norme(
    'iso21528_2',
    'ISO 21528-2',
    'methode',
    tx('Dénombrement des entérobactéries', 'Enumeration of Enterobacteriaceae'),
    tx(
      'Révéler une recontamination après le traitement thermique.',
      'Revealing contamination after the heat treatment.',
    ),
  ),
  norme(
    'iso6579_1',
    'ISO 6579-1',
    'methode',
    tx('Recherche des salmonelles', 'Detection of Salmonella'),
    tx("Vérifier l'absence de salmonelles dans 25 g de produit.", 'Checking that 25 g of product hold no Salmonella.'),
  ),
  norme(
    'iso6658',
    'ISO 6658',
    'methode',
    tx('Analyse sensorielle : lignes directrices', 'Sensory analysis: general guidance'),
    tx(
      'Faire goûter un produit de façon à pouvoir comparer les résultats.',
      'Tasting a product in such a way that results can be compared.',
    ),
  ),
]
