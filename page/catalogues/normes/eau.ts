import { tx } from '#commun/index.ts'
import { norme } from './norme.ts'

export const eau = [
  norme(
    'iso5667_1',
    'ISO 5667-1',
    'methode',
    tx("Échantillonnage de l'eau : programmes et techniques", 'Water sampling: programmes and techniques'),
    tx('Où, quand et combien prélever.', 'Where, when and how much to sample.'),
  ),
  norme(
    'iso5667_3',
    'ISO 5667-3',
    'methode',
    tx("Conservation des échantillons d'eau", 'Preservation of water samples'),
    tx('Flacon, froid et délai avant analyse.', 'Bottle, cold and time before analysis.'),
  ),
  norme(
    'iso5815_1',
    'ISO 5815-1',
    'methode',
    tx('Demande biochimique en oxygène (DBO)', 'Biochemical oxygen demand (BOD)'),
    tx('La pollution que les bactéries digèrent en 5 jours.', 'The pollution that bacteria digest in 5 days.'),
  ),
  norme(
    'iso15705',
    'ISO 15705',
    'methode',
    tx('Demande chimique en oxygène (DCO) en tube', 'Chemical oxygen demand (COD) in sealed tubes'),
    tx('La pollution oxydable totale, en deux heures.', 'The total oxidisable pollution, within two hours.'),
  ),
  norme(
    'iso11923',
    'ISO 11923',
    'methode',
    tx('Matières en suspension', 'Suspended solids'),
    tx("Ce qu'un filtre en fibre de verre retient.", 'What a glass fibre filter holds back.'),
  ),
  norme(
    'iso7027_1',
    'ISO 7027-1',
    'methode',
    tx('Turbidité', 'Turbidity'),
    tx("La limpidité de l'eau, après un filtre surtout.", 'The clarity of water, above all after a filter.'),
  ),
  norme(
    'iso10523',
    'ISO 10523',
    'methode',
    tx("pH de l'eau", 'pH of water'),
    tx(
      'Mesurer le pH entre 2 et 12 avec une électrode étalonnée.',
      'Measuring pH between 2 and 12 with a calibrated electrode.',
    ),
  ),
  norme(
    'iso9308_1',
    'ISO 9308-1',
    'methode',
    tx('Escherichia coli et coliformes', 'Escherichia coli and coliforms'),
    tx("Aucun dans 100 mL d'eau potable.", 'None in 100 mL of drinking water.'),
  ),
  norme(
    'iso16075',
    'ISO 16075',
    'produit',
    tx("Eaux usées traitées pour l'irrigation", 'Treated wastewater for irrigation'),
    tx('Qualité et précautions selon la culture arrosée.', 'Quality and precautions by the crop that is watered.'),
  ),
  norme(
    'oms_eau',
    tx("Directives OMS pour la qualité de l'eau de boisson", 'WHO Guidelines for drinking-water quality'),
    'produit',
    tx("Qualité de l'eau de boisson", 'Drinking-water quality'),
    tx(
      'Valeurs guides pour microbes, métaux et désinfectants.',
      'Guideline values for microbes, metals and disinfectants.',
    ),
    'OMS',
  ),
  norme(
    'iso24512',
    'ISO 24512',
    'management',
    tx("Gestion des services d'eau potable", 'Management of drinking water utilities'),
    tx(
      'Évaluer la continuité, la pression et la qualité fournies.',
      'Assessing the continuity, pressure and quality supplied.',
    ),
  ),
]
