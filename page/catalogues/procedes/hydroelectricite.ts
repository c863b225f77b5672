import { tx } from '#commun/index.ts'
import { procede, txs } from '../saisie.ts'
import type { ProcedeType } from '../types.ts'

/** Daily feeds are the flow that the turbine is made for, in kg of water. */
export const hydroelectricite: readonly ProcedeType[] = [
  procede({
    id: 'hydro_pico_village',
    nom: tx('Pico-centrale de village', 'Village pico power plant'),
    famille: 'hydroelectricite',
    resume: tx(
      '10 L/s pris à un ruisseau tombent de 25 m dans un tuyau de polyéthylène. La petite turbine donne jour et nuit 1,5 kW : de quoi éclairer trente foyers et charger leurs téléphones.',
      'Ten litres per second taken from a stream fall 25 m through a polyethylene pipe. The small turbine gives 1.5 kW day and night: enough to light thirty homes and charge their phones.',
    ),
    matiere: tx("Eau d'un ruisseau, 10 L/s", 'Water of a stream, 10 L/s'),
    produit: tx('Courant à 230 V pour trente foyers', '230 V power for thirty homes'),
    volume: tx('0,5 à 5 kW', '0.5 to 5 kW'),
    cles: txs(
      'pico-centrale; hydroélectricité; village; ruisseau; éclairage; électrification rurale',
      'pico power plant; hydropower; village; stream; lighting; rural electrification',
    ),
    postes: [
      ['eu_prise_eau', 'eu_prise_laterale', tx("Prise d'eau latérale", 'Side intake')],
      ['eu_prise_eau', 'eu_dessableur', tx('Dessableur', 'Sand trap')],
      ['eu_retenue', 'eu_bassin_mise_en_charge', tx('Chambre de mise en charge', 'Forebay')],
      ['eu_conduite_forcee', 'eu_conduite_pehd', tx('Conduite forcée', 'Penstock')],
      ['eu_turbinage', 'eu_pico_turbine', tx('Pico-turbine', 'Pico turbine')],
      ['eu_distribution', 'eu_cables_bt', tx('Ligne vers les maisons', 'Line to the homes')],
    ],
    quantite_type: 864000,
    duree_type: 24,
  }),
  procede({
    id: 'hydro_micro_banki',
    nom: tx("Microcentrale au fil de l'eau (Banki-Michell)", 'Run-of-river micro power plant (Banki-Michell)'),
    famille: 'hydroelectricite',
    resume: tx(
      "Un seuil bas dévie 300 L/s de la rivière. L'eau dégrillée et dessablée tombe de 30 m sur une roue à aubes traversée deux fois, qui garde son rendement quand le débit baisse et qu'un atelier du pays sait fabriquer.",
      'A low weir diverts 300 L/s from the river. The screened and desanded water falls 30 m onto a bladed runner that it crosses twice, which stays efficient at part flow and can be built by a local workshop.',
    ),
    matiere: tx('Eau de rivière, 300 L/s', 'River water, 300 L/s'),
    produit: tx('Courant pour un bourg et ses moulins', 'Power for a small town and its mills'),
    volume: tx('10 à 300 kW', '10 to 300 kW'),
    cles: txs(
      "microcentrale; hydroélectricité; Banki; Michell; au fil de l'eau; mission; bourg",
      'micro power plant; hydropower; Banki; Michell; run of river; mission; small town',
    ),
    postes: [
      ['eu_prise_eau', 'eu_seuil_derivation', tx('Seuil de dérivation', 'Diversion weir')],
      ['eu_prise_eau', 'eu_grille_degrilleur', tx('Grille et dégrilleur', 'Screen and rake')],
      ['eu_prise_eau', 'eu_dessableur', tx('Dessableur', 'Sand trap')],
      ['eu_retenue', 'eu_bassin_mise_en_charge', tx('Chambre de mise en charge', 'Forebay')],
      ['eu_conduite_forcee', 'eu_conduite_acier', tx('Conduite forcée', 'Penstock')],
      ['eu_turbinage', 'eu_turbine_banki', tx('Turbine Banki', 'Banki turbine')],
      ['eu_transformation', 'eu_transfo_poteau', tx('Transformateur sur poteau', 'Pole-mounted transformer')],
    ],
    quantite_type: 25920000,
    duree_type: 24,
  }),
  procede({
    id: 'hydro_pelton_montagne',
    nom: tx('Petite centrale de montagne (Pelton)', 'Small mountain power plant (Pelton)'),
    famille: 'hydroelectricite',
    resume: tx(
      "Une grille posée au fond du torrent laisse passer les blocs et avale 200 L/s. Après 120 m de chute, l'eau jaillit sur les augets d'une roue Pelton ; le courant monte en moyenne tension vers la ville.",
      'A rack laid in the torrent bed lets boulders pass and swallows 200 L/s. After a fall of 120 m the water jets onto the buckets of a Pelton wheel; the power is stepped up to medium voltage for the town.',
    ),
    matiere: tx('Eau de torrent, 200 L/s', 'Torrent water, 200 L/s'),
    produit: tx('Courant moyenne tension pour une petite ville', 'Medium-voltage power for a small town'),
    volume: tx('100 kW à 5 MW', '100 kW to 5 MW'),
    cles: txs(
      'hydroélectricité; Pelton; haute chute; torrent; montagne; prise tyrolienne; Virunga',
      'hydropower; Pelton; high head; mountain stream; mountains; Tyrolean intake; Virunga',
    ),
    postes: [
      ['eu_prise_eau', 'eu_prise_tyrolienne', tx('Prise tyrolienne', 'Tyrolean intake')],
      ['eu_prise_eau', 'eu_dessableur', tx('Dessableur', 'Sand trap')],
      ['eu_retenue', 'eu_bassin_mise_en_charge', tx('Chambre de mise en charge', 'Forebay')],
      ['eu_conduite_forcee', 'eu_conduite_acier', tx('Conduite forcée', 'Penstock')],
      ['eu_turbinage', 'eu_turbine_pelton', tx('Turbine Pelton', 'Pelton turbine')],
      ['eu_transformation', 'eu_transfo_elevateur', tx('Transformateur élévateur', 'Step-up transformer')],
      ['eu_distribution', 'eu_cellules_hta', tx('Départ moyenne tension', 'Medium-voltage feeder')],
    ],
    quantite_type: 17280000,
    duree_type: 24,
  }),
  procede({
    id: 'hydro_francis_vallee',
    nom: tx('Centrale de vallée (turbines Francis)', 'Valley power plant (Francis turbines)'),
    famille: 'hydroelectricite',
    resume: tx(
      "Un barrage garde l'eau des pluies pour la saison sèche et relève le plan d'eau de 60 m. Les turbines Francis en tirent 10 MW avec 20 m³/s, réglés heure par heure sur la demande du réseau.",
      'A dam keeps rainy-season water for the dry season and raises its level by 60 m. Francis turbines draw 10 MW from 20 m³/s of it, adjusted hour by hour to the demand of the grid.',
    ),
    matiere: tx('Eau de retenue, 20 m³/s', 'Reservoir water, 20 m³/s'),
    produit: tx('Courant haute tension pour le réseau', 'High-voltage power for the grid'),
    volume: tx('5 à 500 MW', '5 to 500 MW'),
    cles: txs(
      'hydroélectricité; barrage; Francis; retenue; vallée; réseau électrique; Ruzizi; Nzilo',
      'hydropower; dam; Francis; reservoir; valley; power grid; Ruzizi; Nzilo',
    ),
    postes: [
      ['eu_retenue', 'eu_barrage_poids', tx('Barrage et retenue', 'Dam and reservoir')],
      ['eu_prise_eau', 'eu_grille_degrilleur', tx('Grille et dégrilleur', 'Screen and rake')],
      ['eu_conduite_forcee', 'eu_conduite_acier', tx('Conduite forcée', 'Penstock')],
      ['eu_turbinage', 'eu_turbine_francis', tx('Turbines Francis', 'Francis turbines')],
      ['eu_transformation', 'eu_transfo_elevateur', tx('Transformateur élévateur', 'Step-up transformer')],
      ['eu_distribution', 'eu_cellules_hta', tx('Cellules de départ', 'Outgoing cubicles')],
    ],
    quantite_type: 1728000000,
    duree_type: 24,
  }),
  procede({
    id: 'hydro_kaplan_basse_chute',
    nom: tx('Centrale de basse chute (Kaplan)', 'Low-head power plant (Kaplan)'),
    famille: 'hydroelectricite',
    resume: tx(
      "50 m³/s d'un fleuve lent et 12 m de chute suffisent à 5 MW. La turbine Kaplan oriente ses pales comme une hélice d'avion pour suivre les saisons ; à l'étiage comme en crue, elle reste à plus de 85 % de rendement.",
      'Fifty m³/s of a slow river and a 12 m drop are enough for 5 MW. The Kaplan turbine turns its blades like an aircraft propeller to follow the seasons; at low water as in flood it stays above 85% efficiency.',
    ),
    matiere: tx('Eau de fleuve, 50 m³/s', 'Water of a large river, 50 m³/s'),
    produit: tx('Courant haute tension pour une ville', 'High-voltage power for a city'),
    volume: tx('1 à 100 MW', '1 to 100 MW'),
    cles: txs(
      'hydroélectricité; Kaplan; basse chute; fleuve; seuil; canal; Tshopo',
      'hydropower; Kaplan; low head; river; weir; channel; Tshopo',
    ),
    postes: [
      ['eu_retenue', 'eu_seuil_derivation', tx('Seuil en rivière', 'River weir')],
      ['eu_prise_eau', 'eu_grille_degrilleur', tx('Grille et dégrilleur', 'Screen and rake')],
      ['eu_retenue', 'eu_canal_amenee', tx("Canal d'amenée", 'Headrace canal')],
      ['eu_conduite_forcee', 'eu_conduite_acier', tx('Conduites courtes', 'Short penstocks')],
      ['eu_turbinage', 'eu_turbine_kaplan', tx('Turbine Kaplan', 'Kaplan turbine')],
      ['eu_transformation', 'eu_transfo_elevateur', tx('Transformateur élévateur', 'Step-up transformer')],
    ],
    quantite_type: 4320000000,
    duree_type: 24,
  }),
]
