import { tx } from '#commun/index.ts'
import { procede, txs } from '../saisie.ts'
import type { ProcedeType } from '../types.ts'

export const petrochimie: readonly ProcedeType[] = [
  procede({
    id: 'petro_ethylene',
    nom: tx("Vapocraqueur d'éthylène", 'Ethylene steam cracker'),
    famille: 'petrochimie',
    resume: tx(
      "Mêlé de vapeur, le naphta traverse en moins d'une seconde des tubes à 850 °C et se brise en molécules légères. Le gaz trempé, comprimé et séché est liquéfié vers − 100 °C, puis distillé en éthylène et en propylène.",
      'Mixed with steam, naphtha crosses tubes at 850 °C in less than a second and breaks into light molecules. The gas is quenched, compressed and dried, liquefied at about −100 °C, then distilled into ethylene and propylene.',
    ),
    matiere: tx('Naphta (essence légère de raffinerie)', 'Naphtha (light refinery gasoline)'),
    produit: tx('Éthylène et propylène de qualité polymère', 'Polymer-grade ethylene and propylene'),
    volume: tx("200 000 à 1 500 000 t d'éthylène par an", '200,000 to 1,500,000 t of ethylene per year'),
    cles: txs(
      'éthylène; propylène; vapocraquage; naphta; oléfines; plastique; butadiène',
      'ethylene; propylene; steam cracking; naphtha; olefins; plastic; butadiene',
    ),
    postes: [
      ['pg_bac_stockage', 'pg_bac_toit_flottant', tx('Bacs de naphta', 'Naphtha tanks')],
      ['pg_vapocraquage', 'pg_four_vapocraquage', tx('Fours de craquage', 'Cracking furnaces')],
      ['pg_vapocraquage', 'pg_trempe_tlx', tx('Trempe en 30 ms', 'Quench within 30 ms')],
      ['pg_vapocraquage', 'pg_colonne_trempe', tx("Lavage à l'huile et à l'eau", 'Oil and water washing')],
      [
        'pg_separation_olefines',
        'pg_compresseur_gaz_craque',
        tx('Compression du gaz craqué', 'Cracked gas compression'),
      ],
      ['pg_adoucissement', 'pg_laveur_caustique', tx('Lavage à la soude', 'Caustic washing')],
      ['pg_sechage_produit', 'pg_tamis_moleculaire', tx('Séchage du gaz craqué', 'Cracked gas drying')],
      ['pg_refroidissement', 'pg_groupe_froid', tx('Froid au propylène', 'Propylene refrigeration')],
      ['pg_separation_olefines', 'pg_boite_froide', tx("Retrait de l'hydrogène au froid", 'Cold hydrogen removal')],
      ['pg_fractionnement_gpl', 'pg_depropaniseur', tx('Séparation des butènes', 'Butene separation')],
      ['pg_separation_olefines', 'pg_splitter_c2c3', tx('Distillation des oléfines', 'Olefin distillation')],
      ['pg_pipeline', 'pg_pipeline_acier', tx('Livraison par canalisation', 'Delivery by pipeline')],
    ],
  }),
  procede({
    id: 'petro_polyethylene',
    nom: tx('Ligne de polyéthylène', 'Polyethylene line'),
    famille: 'petrochimie',
    resume: tx(
      "L'éthylène purifié monte à travers un lit de poudre où chaque grain de catalyseur grossit en grain de plastique. La poudre fondue avec ses stabilisants est coupée sous l'eau en granulés de 3 mm.",
      'Purified ethylene rises through a bed of powder in which every catalyst grain grows into a grain of plastic. The powder, melted with its stabilisers, is cut under water into 3 mm pellets.',
    ),
    matiere: tx('Éthylène issu du craquage de GPL ou de naphta', 'Ethylene from the cracking of LPG or naphtha'),
    produit: tx('Granulés de polyéthylène en sacs de 25 kg', 'Polyethylene pellets in 25 kg bags'),
    volume: tx('50 000 à 600 000 t de granulés par an', '50,000 to 600,000 t of pellets per year'),
    cles: txs(
      'polyéthylène; plastique; granulés; PEHD; PEBD; film; jerrican; polymère',
      'polyethylene; plastic; pellets; HDPE; LDPE; film; jerrican; polymer',
    ),
    postes: [
      ['pg_compression', 'pg_compresseur_alternatif', tx('Compression à 25 bar', 'Compression to 25 bar')],
      ['pg_sechage_produit', 'pg_tamis_moleculaire', tx("Purification de l'éthylène", 'Ethylene purification')],
      ['pg_additivation', 'pg_pompe_doseuse_additifs', tx('Dosage du butène', 'Butene dosing')],
      [
        'pg_polymerisation',
        'pg_reacteur_lit_fluidise_pe',
        tx('Polymérisation en lit fluidisé', 'Fluidised bed polymerisation'),
      ],
      ['pg_refroidissement', 'pg_echangeur_tc', tx('Refroidissement de la boucle', 'Loop cooling')],
      ['pg_polymerisation', 'pg_extrudeuse_granulateur', tx('Extrusion et granulation', 'Extrusion and pelletising')],
      ['pg_expedition_produits', 'pg_ensachage_granules', tx('Ensachage des granulés', 'Pellet bagging')],
    ],
  }),
  procede({
    id: 'petro_aromatiques',
    nom: tx('Complexe aromatiques (BTX)', 'Aromatics complex (BTX)'),
    famille: 'petrochimie',
    resume: tx(
      "Le reformage change le naphta en benzène, toluène et xylènes. Un solvant les extrait du reste de l'essence, des colonnes les séparent, et un tamis retient le paraxylène, matière première des bouteilles et du polyester.",
      'Reforming turns naphtha into benzene, toluene and xylenes. A solvent extracts them from the rest of the gasoline, columns separate them, and a molecular sieve retains paraxylene, the raw material of bottles and polyester.',
    ),
    matiere: tx('Naphta lourd (essence de distillation)', 'Heavy naphtha (straight-run gasoline)'),
    produit: tx('Benzène, toluène et paraxylène à 99,8 %', 'Benzene, toluene and paraxylene of 99.8%'),
    volume: tx('500 000 à 3 000 000 t de naphta par an', '500,000 to 3,000,000 t of naphtha per year'),
    cles: txs(
      'benzène; toluène; xylène; paraxylène; BTX; aromatiques; solvant; polyester',
      'benzene; toluene; xylene; paraxylene; BTX; aromatics; solvent; polyester',
    ),
    postes: [
      ['pg_bac_stockage', 'pg_bac_toit_flottant', tx('Bacs de naphta', 'Naphtha tanks')],
      ['pg_four', 'pg_four_cylindrique', tx('Four de charge', 'Feed heater')],
      ['pg_hydrotraitement', 'pg_reacteur_lit_fixe', tx('Désulfuration du naphta', 'Naphtha desulphurisation')],
      ['pg_reformage_catalytique', 'pg_reacteur_ccr', tx('Reformage continu', 'Continuous reforming')],
      [
        'pg_reformage_catalytique',
        'pg_regenerateur_catalyseur',
        tx('Régénération du catalyseur', 'Catalyst regeneration'),
      ],
      ['pg_fractionnement_gpl', 'pg_debutaniseur', tx('Débutanisation', 'Debutanising')],
      ['pg_aromatiques', 'pg_extraction_sulfolane', tx('Extraction au sulfolane', 'Sulfolane extraction')],
      ['pg_aromatiques', 'pg_colonne_btx', tx('Distillation des aromatiques', 'Aromatics distillation')],
      ['pg_aromatiques', 'pg_adsorbeur_paraxylene', tx('Séparation du paraxylène', 'Paraxylene separation')],
      ['pg_expedition_produits', 'pg_bras_maritime', tx('Expédition par navire', 'Dispatch by ship')],
    ],
  }),
  procede({
    id: 'petro_methanol',
    nom: tx('Méthanol à partir du gaz naturel', 'Methanol from natural gas'),
    famille: 'petrochimie',
    resume: tx(
      "La vapeur d'eau casse le gaz désulfuré en hydrogène et en oxydes de carbone. Comprimés à 80 bar, ils se combinent en méthanol sur du cuivre ; ce qui n'a pas réagi retourne au réacteur, et l'eau est distillée.",
      'Steam splits the desulphurised gas into hydrogen and carbon oxides. Compressed to 80 bar, they combine into methanol on copper; what has not reacted returns to the reactor, and the water is distilled off.',
    ),
    matiere: tx('Gaz naturel, GPL en secours', 'Natural gas, LPG as backup'),
    produit: tx('Méthanol pur à 99,85 %, en vrac', 'Methanol of 99.85% purity, in bulk'),
    volume: tx('50 000 à 1 500 000 t de méthanol par an', '50,000 to 1,500,000 t of methanol per year'),
    cles: txs(
      'méthanol; gaz naturel; gaz de synthèse; reformage; vapeur; alcool; formol',
      'methanol; natural gas; synthesis gas; reforming; steam; alcohol; formaldehyde',
    ),
    postes: [
      ['pg_traitement_gaz', 'pg_separateur_vertical', tx('Séparation des condensats', 'Condensate separation')],
      ['pg_hydrotraitement', 'pg_reacteur_lit_fixe', tx('Désulfuration du gaz', 'Gas desulphurisation')],
      ['pg_synthese_methanol', 'pg_reformeur_vapeur', tx('Reformage à la vapeur', 'Steam reforming')],
      ['pg_vapeur', 'pg_chaudiere_recuperation', tx('Récupération de la chaleur', 'Recovery of the heat')],
      ['pg_compression', 'pg_compresseur_centrifuge', tx('Compression à 80 bar', 'Compression to 80 bar')],
      ['pg_synthese_methanol', 'pg_reacteur_synthese_methanol', tx('Synthèse sur cuivre', 'Synthesis on copper')],
      ['pg_synthese_methanol', 'pg_separateur_hp', tx('Séparation du méthanol brut', 'Crude methanol separation')],
      [
        'pg_distillation_atmospherique',
        'pg_colonne_garnissage',
        tx('Distillation du méthanol', 'Methanol distillation'),
      ],
      ['pg_bac_stockage', 'pg_bac_toit_flottant', tx('Bacs de méthanol', 'Methanol tanks')],
      ['pg_expedition_produits', 'pg_bras_maritime', tx('Expédition par navire', 'Dispatch by ship')],
    ],
    apports: [
      {
        poste: 'Reformage à la vapeur',
        pct: 110,
        source: tx(
          '16 kg de méthane et 18 kg de vapeur donnent 32 kg de méthanol ; la vapeur en excès est condensée et renvoyée',
          '16 kg of methane and 18 kg of steam give 32 kg of methanol; the excess steam is condensed and returned',
        ),
      },
    ],
  }),
]
