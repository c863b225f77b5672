import { tx } from '#commun/index.ts'
import { procede, txs } from '../saisie.ts'
import type { ProcedeType } from '../types.ts'

export const corpsGras: readonly ProcedeType[] = [
  procede({
    id: 'huile_palme',
    nom: tx('Huile de palme brute', 'Crude palm oil'),
    famille: 'corps_gras',
    resume: tx(
      "Cuits dans les heures qui suivent la récolte, les fruits ne rancissent plus. Malaxés à 90 °C, ils passent à la presse à double vis ; l'huile est séparée de l'eau et des boues, puis séchée sous vide avant la cuve.",
      'Cooked within hours of harvest, the fruit no longer turns rancid. Digested at 90 °C, it goes to the twin-screw press; the oil is separated from water and sludge, then dried under vacuum before the tank.',
    ),
    matiere: tx('Fruits de palme détachés des régimes', 'Palm fruit stripped from the bunches'),
    produit: tx('Huile rouge en vrac, acidité sous 5 %', 'Red oil in bulk, acidity below 5%'),
    volume: tx('2 à 12 t de fruits par jour', '2 to 12 t of fruit per day'),
    cles: txs(
      'palme; huile rouge; huilerie; régimes; noix; malaxage; presse',
      'palm; red oil; oil mill; bunches; nuts; digestion; press',
    ),
    postes: [
      ['reception', 'pont_bascule', tx('Pesée des camions de fruits', 'Weighing of the fruit trucks')],
      ['cuisson', 'cuiseur_vapeur_continu', tx('Cuisson à la vapeur', 'Steam cooking')],
      ['melange_op', 'marmite_double_enveloppe', tx('Malaxage à 90 °C', 'Digestion at 90 °C')],
      ['extraction_op', 'presse_double_vis', tx('Pressage des fruits', 'Fruit pressing')],
      ['centrifugation_op', 'decanteur_centrifuge', tx("Retrait de l'eau et des boues", 'Removal of water and sludge')],
      ['centrifugation_op', 'separateur_assiettes', tx("Purification de l'huile", 'Oil purification')],
      ['evaporation_op', 'evaporateur_plaques', tx('Séchage sous vide', 'Vacuum drying')],
      ['stockage_pf', 'cuve_stockage_inox', tx("Cuve d'huile à 50 °C", 'Oil tank at 50 °C')],
    ],
  }),
  procede({
    id: 'huile_raffinee',
    nom: tx('Huile végétale raffinée', 'Refined vegetable oil'),
    famille: 'corps_gras',
    resume: tx(
      "La soude change les acides libres en savon, que la centrifugeuse retire. L'huile lavée est décolorée sur une terre active, filtrée, puis débarrassée de son odeur par la vapeur, à 240 °C sous vide.",
      'Caustic soda turns free acids into soap, which the centrifuge removes. The washed oil is bleached on active clay, filtered, then freed of its smell by steam at 240 °C under vacuum.',
    ),
    matiere: tx('Huile brute de soja, de palme ou de tournesol', 'Crude soya, palm or sunflower oil'),
    produit: tx('Huile de table en bouteilles de 1 L', 'Table oil in 1 L bottles'),
    volume: tx("10 à 60 t d'huile par jour", '10 to 60 t of oil per day'),
    cles: txs(
      'huile; raffinage; neutralisation; décoloration; désodorisation; soja; tournesol; friture',
      'oil; refining; neutralisation; bleaching; deodorising; soya beans; sunflower seed; frying',
    ),
    postes: [
      ['dechargement', 'pompe_depotage', tx("Dépotage de l'huile", 'Oil unloading')],
      ['melange_op', 'melangeur_statique', tx('Neutralisation à la soude', 'Neutralising with caustic soda')],
      ['centrifugation_op', 'separateur_assiettes', tx('Retrait des savons', 'Soap removal')],
      ['extraction_op', 'mixer_settler', tx("Lavage à l'eau chaude", 'Hot water washing')],
      ['melange_op', 'cuve_agitee_turbine', tx('Décoloration à la terre', 'Clay bleaching')],
      ['filtration_op', 'filtre_presse', tx('Filtration de la terre', 'Clay filtration')],
      ['distillation_op', 'colonne_garnissage', tx('Désodorisation', 'Deodorising')],
      ['dosage', 'remplisseuse_rotative', tx('Remplissage des bouteilles', 'Bottle filling')],
      ['emballage', 'visseuse_bouchons', tx('Vissage des bouchons', 'Cap screwing')],
      ['etiquetage', 'etiqueteuse_adhesive', tx('Étiquetage', 'Labelling')],
      ['emballage', 'encartonneuse', tx('Mise en cartons', 'Case packing')],
      ['stockage_pf', 'entrepot_ambiant', tx('Stockage ambiant', 'Ambient storage')],
    ],
  }),
  procede({
    id: 'margarine',
    nom: tx('Margarine', 'Margarine'),
    famille: 'corps_gras',
    resume: tx(
      "Huiles dure et fluide sont mélangées selon l'usage, puis émulsionnées avec de l'eau salée. Pasteurisée et refroidie en ligne, la margarine cristallise finement : elle s'étale au froid et ne coule pas à 30 °C.",
      'Hard and liquid oils are blended to suit the use, then emulsified with salted water. Pasteurised and cooled in line, the margarine crystallises finely: it spreads when cold and does not run at 30 °C.',
    ),
    matiere: tx('Huile de palme raffinée et huile de soja', 'Refined palm oil and soya oil'),
    produit: tx('Margarine en pots de 250 à 500 g', 'Margarine in 250 to 500 g tubs'),
    volume: tx("2 à 30 t d'huiles par jour", '2 to 30 t of oils per day'),
    cles: txs(
      'margarine; tartiner; huile de palme; émulsion; cuisson; pâtisserie; corps gras',
      'margarine; spread; palm oil; emulsion; cooking; pastry; fats',
    ),
    postes: [
      ['stockage_mp', 'cuve_stockage_inox', tx('Stockage des huiles à 50 °C', 'Oil storage at 50 °C')],
      ['emulsification_op', 'rotor_stator', tx("Émulsion avec l'eau salée", 'Emulsion with salted water')],
      ['pasteurisation_op', 'pasteurisateur_tubulaire', tx("Pasteurisation de l'émulsion", 'Emulsion pasteurisation')],
      ['melange_op', 'melangeur_statique', tx('Cristallisation en ligne', 'In-line crystallisation')],
      ['dosage', 'doseuse_piston', tx('Remplissage des pots', 'Pot filling')],
      ['emballage', 'operculeuse_barquettes', tx('Operculage des pots', 'Pot lidding')],
      ['palettisation_op', 'banderoleuse', tx('Banderolage des palettes', 'Pallet wrapping')],
      ['stockage_pf', 'chambre_froide_positive', tx('Stockage réfrigéré', 'Refrigerated storage')],
    ],
    apports: [
      {
        poste: "Émulsion avec l'eau salée",
        pct: 25,
        source: tx(
          "80 % de matière grasse au moins dans une margarine (CXS 256-2007) : 25 kg d'eau et de sel pour 100 kg d'huile",
          'At least 80% fat in a margarine (CXS 256-2007): 25 kg of water and salt to 100 kg of oil',
        ),
      },
    ],
  }),
]
