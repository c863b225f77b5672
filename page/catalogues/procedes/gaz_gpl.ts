import { tx } from '#commun/index.ts'
import { procede, txs } from '../saisie.ts'
import type { ProcedeType } from '../types.ts'

export const gazGpl: readonly ProcedeType[] = [
  procede({
    id: 'gaz_associe_valorise',
    nom: tx('Valorisation du gaz associé', 'Associated gas recovery'),
    famille: 'gaz_gpl',
    resume: tx(
      'Le gaz que les puits de pétrole brûlaient à la torche est repris, comprimé, lavé et séché. Refroidi sous zéro, il rend son propane, son butane et une essence légère ; le gaz sec alimente les moteurs du champ.',
      'The gas that the oil wells used to flare is captured, compressed, treated and dried. Chilled below zero it yields its propane, butane and a light gasoline; the dry gas runs the engines of the field.',
    ),
    matiere: tx('Gaz associé riche en propane et en butane', 'Associated gas rich in propane and butane'),
    produit: tx('GPL, essence légère et gaz sec', 'LPG, light gasoline and dry gas'),
    volume: tx('50 000 à 2 000 000 m³ de gaz par jour', '50,000 to 2,000,000 m³ of gas per day'),
    cles: txs(
      'gaz associé; torche; torchage; GPL; propane; butane; condensat; Muanda',
      'associated gas; flare; flaring; LPG; propane; butane; condensate; Muanda',
    ),
    postes: [
      ['pg_torche', 'pg_recuperation_gaz_torche', tx('Reprise du gaz de torche', 'Flare gas capture')],
      ['pg_separation_triphasique', 'pg_separateur_vertical', tx('Séparation des liquides', 'Liquid separation')],
      ['pg_compression', 'pg_compresseur_alternatif', tx('Compression à 40 bar', 'Compression to 40 bar')],
      ['pg_lavage_amines', 'pg_absorbeur_amines', tx('Lavage du gaz aux amines', 'Amine treating of the gas')],
      ['pg_traitement_gaz', 'pg_contacteur_teg', tx('Séchage au glycol', 'Glycol drying')],
      ['pg_refroidissement', 'pg_groupe_froid', tx('Refroidissement à − 30 °C', 'Chilling to −30 °C')],
      ['pg_stabilisation_brut', 'pg_debutaniseur', tx("Retrait de l'essence légère", 'Light gasoline removal')],
      ['pg_fractionnement_gpl', 'pg_depropaniseur', tx('Séparation propane-butane', 'Propane-butane separation')],
      ['pg_bac_stockage', 'pg_sphere_gpl', tx('Sphères de GPL', 'LPG spheres')],
      ['pg_expedition_produits', 'pg_bras_chargement_camion', tx('Chargement des citernes', 'Tanker loading')],
    ],
  }),
  procede({
    id: 'gaz_kivu_electricite',
    nom: tx("Méthane du lac Kivu pour l'électricité", 'Lake Kivu methane for electricity'),
    famille: 'gaz_gpl',
    resume: tx(
      "L'eau tirée à 300 m de fond mousse d'elle-même en remontant et rend son gaz. L'eau de surface en lave le gaz carbonique ; le méthane, comprimé et séché, va par conduite immergée aux moteurs de la centrale.",
      'Water drawn from 300 m down froths by itself as it rises and gives up its gas. Surface water washes out the carbon dioxide; the methane, compressed and dried, goes through a lake-bed pipe to the engines of the power station.',
    ),
    matiere: tx('Gaz dissous du lac, GPL au démarrage', 'Gas dissolved in the lake, LPG for start-up'),
    produit: tx('Gaz à 85 % de méthane pour moteurs à gaz', 'Gas of 85% methane for gas engines'),
    volume: tx('50 000 à 1 000 000 m³ de gaz par jour', '50,000 to 1,000,000 m³ of gas per day'),
    cles: txs(
      'méthane; lac Kivu; barge; dégazage; gaz carbonique; électricité; centrale à gaz; Goma',
      'methane; Lake Kivu; barge; degassing; carbon dioxide; electricity; gas power station; Goma',
    ),
    postes: [
      [
        'pg_separation_triphasique',
        'pg_separateur_horizontal',
        tx("Séparation du gaz et de l'eau", 'Gas-water separation'),
      ],
      ['pg_lavage_amines', 'pg_absorbeur_amines', tx('Lavage du gaz carbonique', 'Carbon dioxide washing')],
      ['pg_compression', 'pg_compresseur_alternatif', tx('Compression vers la rive', 'Compression to the shore')],
      ['pg_refroidissement', 'pg_echangeur_tc', tx("Refroidissement à l'eau du lac", 'Cooling with lake water')],
      ['pg_traitement_gaz', 'pg_contacteur_teg', tx('Séchage au glycol', 'Glycol drying')],
      ['pg_pipeline', 'pg_pipeline_acier', tx("Conduite jusqu'à la centrale", 'Pipe to the power station')],
    ],
  }),
  procede({
    id: 'gaz_soufre_claus',
    nom: tx('Désacidification du gaz et soufre', 'Gas sweetening and sulphur recovery'),
    famille: 'gaz_gpl',
    resume: tx(
      "Une solution d'amine retient l'hydrogène sulfuré du gaz et le relâche à chaud. Un tiers en est brûlé, le reste réagit avec cette fumée et donne du soufre liquide. Les gaz de queue sont lavés avant la cheminée.",
      'An amine solution takes up the hydrogen sulphide of the gas and releases it when heated. One third of it is burnt, the rest reacts with the fumes and gives liquid sulphur. The tail gas is treated before the stack.',
    ),
    matiere: tx('Gaz acide de gisement, avec GPL', 'Sour field gas containing LPG'),
    produit: tx('Gaz commercial et soufre en granulés', 'Sales gas and granulated sulphur'),
    volume: tx('200 000 à 5 000 000 m³ de gaz par jour', '200,000 to 5,000,000 m³ of gas per day'),
    cles: txs(
      'soufre; hydrogène sulfuré; H2S; gaz acide; amines; Claus; désacidification',
      'sulphur; hydrogen sulphide; H2S; sour gas; amines; Claus; sweetening',
    ),
    postes: [
      ['pg_separation_triphasique', 'pg_separateur_vertical', tx('Séparation des liquides', 'Liquid separation')],
      ['pg_lavage_amines', 'pg_absorbeur_amines', tx('Lavage du gaz aux amines', 'Amine treating of the gas')],
      ['pg_traitement_gaz', 'pg_contacteur_teg', tx('Séchage du gaz commercial', 'Sales gas drying')],
      ['pg_lavage_amines', 'pg_regenerateur_amines', tx("Régénération de l'amine", 'Amine regeneration')],
      ['pg_claus', 'pg_four_reaction_claus', tx("Combustion d'un tiers du H2S", 'Burning one third of the H2S')],
      ['pg_claus', 'pg_convertisseur_claus', tx('Conversion catalytique', 'Catalytic conversion')],
      ['pg_claus', 'pg_unite_tgtu', tx('Lavage des gaz de queue', 'Tail gas treating')],
      ['pg_expedition_produits', 'pg_ensachage_granules', tx('Ensachage du soufre', 'Sulphur bagging')],
      ['pg_eaux_acides', 'pg_strippeur_eaux_acides', tx('Strippage des eaux acides', 'Sour water stripping')],
    ],
  }),
  procede({
    id: 'gpl_centre_emplisseur',
    nom: tx('Centre emplisseur de GPL', 'LPG bottling plant'),
    famille: 'gaz_gpl',
    resume: tx(
      'Le GPL reçu est compté, odorisé et gardé en sphère. Un carrousel pèse et remplit les bouteilles consignées, un détecteur écarte celles qui fuient, et les palettes repartent chez les revendeurs.',
      'The LPG received is metered, odorised and kept in a sphere. A carousel weighs and fills the returnable cylinders, a detector rejects those that leak, and the pallets go back to the retailers.',
    ),
    matiere: tx('GPL en vrac (butane et propane)', 'Bulk LPG (butane and propane)'),
    produit: tx('Bouteilles de 6 à 35 kg, en casiers', 'Cylinders of 6 to 35 kg, in racks'),
    volume: tx('20 à 200 t de GPL par jour', '20 to 200 t of LPG per day'),
    cles: txs(
      'GPL; butane; propane; bouteille de gaz; gaz de cuisine; emplissage; carrousel; consigne',
      'LPG; butane; propane; gas cylinder; cooking gas; filling; carousel; deposit',
    ),
    postes: [
      ['pg_reception_brut', 'pg_compteur_coriolis', tx('Comptage du GPL reçu', 'Metering of the LPG received')],
      ['pg_additivation', 'pg_pompe_doseuse_additifs', tx("Dosage de l'odorant", 'Odorant dosing')],
      ['pg_bac_stockage', 'pg_sphere_gpl', tx('Sphères de GPL', 'LPG spheres')],
      ['pg_pompage_transfert', 'pg_pompe_immergee_bac', tx('Pompage vers le hall', 'Pumping to the hall')],
      ['pg_embouteillage_gpl', 'pg_carrousel_emplissage', tx('Emplissage au carrousel', 'Carousel filling')],
      ['pg_embouteillage_gpl', 'pg_controle_etancheite', tx('Recherche des fuites', 'Leak detection')],
      ['pg_expedition_produits', 'pg_palettiseur_bouteilles', tx('Mise en casiers', 'Racking')],
      ['pg_eau_process', 'pg_eau_bache_incendie', tx("Réserve d'eau incendie", 'Firewater tank')],
    ],
  }),
]
