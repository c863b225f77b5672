import { tx } from '#commun/index.ts'
import { procede, txs } from '../saisie.ts'
import type { ProcedeType } from '../types.ts'

export const biomasseBiogaz: readonly ProcedeType[] = [
  procede({
    id: 'bio_sucrerie_bagasse',
    nom: tx("Cogénération à la bagasse d'une sucrerie", 'Bagasse cogeneration at a sugar mill'),
    famille: 'biomasse_biogaz',
    resume: tx(
      "Ce qui reste de la canne pressée chauffe la chaudière de la sucrerie. La vapeur traverse une turbine, lui laisse 6 MW, puis cuit le jus à 2,5 bar : pendant la campagne, l'usine n'achète ni courant ni fioul.",
      'What remains of the pressed cane fires the boiler of the sugar mill. The steam crosses a turbine, leaves 6 MW there, then boils the juice at 2.5 bar: during the season the mill buys neither power nor fuel oil.',
    ),
    matiere: tx('Bagasse sortie des moulins, 50 % humide', 'Bagasse from the mills, 50% moisture'),
    produit: tx('Courant et vapeur à 2,5 bar pour la sucrerie', 'Power and 2.5 bar steam for the sugar mill'),
    volume: tx('30 à 200 t de vapeur par heure', '30 to 200 t of steam per hour'),
    cles: txs(
      'bagasse; canne; sucrerie; cogénération; vapeur; contre-pression; Kwilu-Ngongo',
      'bagasse; cane; sugar mill; cogeneration; steam; back pressure; Kwilu-Ngongo',
    ),
    postes: [
      ['eu_eau_chaudiere', 'eu_adoucisseur_chaudiere', tx("Adoucissement de l'eau", 'Water softening')],
      ['eu_eau_chaudiere', 'eu_degazeur_thermique', tx('Dégazage', 'Deaeration')],
      ['eu_chaudiere_biomasse', 'eu_chaudiere_grille_bagasse', tx('Chaudière à bagasse', 'Bagasse boiler')],
      ['eu_turbine_vapeur', 'eu_turbine_contre_pression', tx('Turbine à contre-pression', 'Back-pressure turbine')],
      ['eu_distribution', 'eu_tgbt', tx('Tableau de la sucrerie', 'Sugar mill switchboard')],
    ],
    quantite_type: 1440000,
    duree_type: 24,
  }),
  procede({
    id: 'bio_huilerie_coques',
    nom: tx("Chaufferie à coques et fibres d'une huilerie de palme", 'Shell and fibre boiler house of a palm oil mill'),
    famille: 'biomasse_biogaz',
    resume: tx(
      "Les coques et les fibres rejetées par l'huilerie brûlent dans trois petites chaudières. Leur vapeur fait d'abord tourner une turbine simple, puis stérilise les régimes ; il reste des coques à vendre.",
      'The shells and fibres rejected by the oil mill burn in three small boilers. Their steam first drives a simple turbine, then sterilises the fruit bunches; some shells are left over for sale.',
    ),
    matiere: tx('Eau de forage, coques et fibres', 'Borehole water, shells and fibres'),
    produit: tx("Vapeur à 2,5 bar et courant pour l'huilerie", 'Steam at 2.5 bar and power for the oil mill'),
    volume: tx('3 à 25 t de vapeur par heure', '3 to 25 t of steam per hour'),
    cles: txs(
      'huilerie; palme; coques; fibres; chaudière; vapeur; stérilisation; Équateur',
      'oil mill; palm; shells; fibres; boiler; steam; sterilisation; Équateur',
    ),
    postes: [
      ['eu_eau_chaudiere', 'eu_adoucisseur_chaudiere', tx("Adoucissement de l'eau", 'Water softening')],
      ['eu_eau_chaudiere', 'eu_degazeur_thermique', tx('Dégazage', 'Deaeration')],
      ['eu_chaudiere_biomasse', 'eu_chaudiere_bois_petite', tx('Chaudières à coques', 'Shell-fired boilers')],
      ['eu_turbine_vapeur', 'eu_turbine_monoetagee', tx('Turbine monoétagée', 'Single-stage turbine')],
      ['eu_distribution', 'eu_tgbt', tx("Tableau de l'huilerie", 'Oil mill switchboard')],
    ],
    quantite_type: 200000,
    duree_type: 20,
  }),
  procede({
    id: 'bio_biogaz_abattoir',
    nom: tx("Biogaz d'abattoir et cogénération", 'Slaughterhouse biogas and cogeneration'),
    famille: 'biomasse_biogaz',
    resume: tx(
      "Sang, panses et graisses d'un abattoir fermentent 30 jours sans air. Le biogaz, débarrassé du soufre, alimente un moteur qui donne électricité et eau chaude ; le digestat fertilise les champs voisins.",
      'Blood, paunch contents and fat of a slaughterhouse ferment for 30 days without air. The biogas, freed of sulphur, runs an engine that gives power and hot water; the digestate fertilises nearby fields.',
    ),
    matiere: tx("Déchets d'abattoir à méthaniser", 'Slaughterhouse waste for digestion'),
    produit: tx('Électricité, eau chaude et digestat', 'Electricity, hot water and digestate'),
    volume: tx('10 à 100 t de déchets par jour', '10 to 100 t of waste per day'),
    cles: txs(
      'biogaz; abattoir; méthanisation; cogénération; déchets; digestat; engrais',
      'biogas; slaughterhouse; anaerobic digestion; cogeneration; waste; digestate; fertiliser',
    ),
    postes: [
      ['eu_methanisation', 'eu_prefosse_hydrolyse', tx('Réception et hydrolyse', 'Intake and hydrolysis')],
      ['eu_methanisation', 'eu_digesteur_melange', tx('Digestion sans air', 'Digestion without air')],
      ['eu_biogaz', 'eu_desulfurateur_bio', tx('Désulfuration du biogaz', 'Biogas desulphurisation')],
      ['eu_biogaz', 'eu_gazometre_souple', tx('Stockage du biogaz', 'Biogas storage')],
      ['eu_cogeneration', 'eu_moteur_cogeneration_biogaz', tx('Moteur et alternateur', 'Engine and generator')],
      ['eu_rejets', 'eu_fosse_digestat', tx('Stockage du digestat', 'Digestate storage')],
    ],
    quantite_type: 50000,
    duree_type: 24,
  }),
  procede({
    id: 'bio_biodigesteur_ferme',
    nom: tx('Biodigesteur de ferme', 'Farm biodigester'),
    famille: 'biomasse_biogaz',
    resume: tx(
      "Le fumier qu'une centaine de vaches laissent la nuit à l'étable, délayé dans son volume d'eau, fermente sous des dômes enterrés. Le gaz sert à cuisiner et fait tourner un petit groupe ; la boue digérée nourrit les cultures.",
      'The manure that about a hundred cows leave in the shed at night, thinned with its volume of water, ferments under buried domes. The gas serves for cooking and runs a small generator; the digested slurry feeds the crops.',
    ),
    matiere: tx('Fumier et lisier délayés', 'Manure and liquid manure, thinned'),
    produit: tx('Gaz de cuisine, courant et engrais liquide', 'Cooking gas, power and liquid fertiliser'),
    volume: tx('0,1 à 5 t de fumier par jour', '0.1 to 5 t of manure per day'),
    cles: txs(
      'biogaz; biodigesteur; ferme; fumier; lisier; vache; porcherie; gaz de cuisine; engrais',
      'biogas; biodigester; farm; manure; liquid manure; cow; piggery; cooking gas; fertiliser',
    ),
    postes: [
      ['eu_methanisation', 'eu_biodigesteur_domestique', tx('Dômes enterrés', 'Buried domes')],
      ['eu_biogaz', 'eu_filtre_charbon_biogaz', tx('Filtration du biogaz', 'Biogas filtration')],
      ['eu_biogaz', 'eu_gazometre_souple', tx('Stockage du biogaz', 'Biogas storage')],
      ['eu_cogeneration', 'eu_groupe_gaz', tx('Groupe à biogaz', 'Biogas generator set')],
      ['eu_rejets', 'eu_fosse_digestat', tx('Stockage du digestat', 'Digestate storage')],
    ],
    quantite_type: 3000,
    duree_type: 24,
  }),
]
