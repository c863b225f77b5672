import { tx } from '#commun/index.ts'
import { procede, txs } from '../saisie.ts'
import type { ProcedeType } from '../types.ts'

export const depotProduits: readonly ProcedeType[] = [
  procede({
    id: 'depot_petrolier',
    nom: tx('Dépôt pétrolier et distribution', 'Oil depot and distribution'),
    famille: 'depot_produits',
    resume: tx(
      "Les carburants arrivés par pipeline sont comptés et décantés en bacs. Au départ ils passent un filtre qui retient l'eau, reçoivent leurs additifs et remplissent les camions par le bas ; les vapeurs reviennent au bac.",
      'Fuels that arrive by pipeline are metered and settled in tanks. On dispatch they pass a filter that holds back water, receive their additives and fill the trucks from below; the vapours return to the tank.',
    ),
    matiere: tx('Essence, gazole et carburéacteur raffinés', 'Refined gasoline, diesel and jet fuel'),
    produit: tx('Carburants comptés, en camions-citernes', 'Metered fuels in tanker trucks'),
    volume: tx('500 à 10 000 m³ de carburants par jour', '500 to 10,000 m³ of fuels per day'),
    cles: txs(
      'dépôt; carburant; essence; gazole; bac de stockage; citerne; pipeline; stock de sécurité; Matadi',
      'depot; fuel; gasoline; diesel; storage tank; tanker; pipeline; strategic stock; Matadi',
    ),
    postes: [
      ['pg_reception_brut', 'pg_rampe_comptage', tx("Comptage à l'arrivée", 'Metering on arrival')],
      ['pg_bac_stockage', 'pg_bac_toit_flottant', tx('Bacs de carburants', 'Fuel tanks')],
      ['pg_pompage_transfert', 'pg_pompe_api610', tx('Pompage vers les îlots', 'Pumping to the loading bays')],
      ['pg_sechage_produit', 'pg_coalesceur_secheur', tx("Retrait de l'eau libre", 'Free water removal')],
      ['pg_additivation', 'pg_skid_additivation', tx('Ajout des additifs', 'Additive injection')],
      ['pg_expedition_produits', 'pg_ilot_chargement', tx('Chargement des camions', 'Truck loading')],
      ['pg_chargement', 'pg_recuperation_vapeurs', tx('Récupération des vapeurs', 'Vapour recovery')],
      ['pg_eau_process', 'pg_eau_bache_incendie', tx("Réserve d'eau incendie", 'Firewater tank')],
      ['pg_eaux_huileuses', 'pg_separateur_api', tx('Déshuilage des eaux de pluie', 'Oil removal from rainwater')],
    ],
  }),
  procede({
    id: 'melange_carburants_import',
    nom: tx('Mélange et mise aux normes de carburants importés', 'Blending of imported fuels to specification'),
    famille: 'depot_produits',
    resume: tx(
      'Chaque cargaison est analysée à quai. Les bases trop soufrées ou trop pauvres en octane sont coupées en ligne avec de meilleures et additivées. Un échantillon pris au départ décide du certificat.',
      'Every cargo is analysed at the berth. Components with too much sulphur or too little octane are blended in line with better ones and dosed with additives. A sample taken on dispatch decides on the certificate.',
    ),
    matiere: tx('Gazole et bases essence venus par mer', 'Diesel and gasoline components, by sea'),
    produit: tx('Essence et gazole certifiés aux normes', 'Gasoline and diesel certified to specification'),
    volume: tx('1 000 à 20 000 t de carburants par jour', '1,000 to 20,000 t of fuels per day'),
    cles: txs(
      'mélange de carburants; importation; octane; soufre; additif; certificat; navire; port',
      'fuel blending; import; octane; sulphur; additive; certificate; ship; port',
    ),
    postes: [
      ['pg_reception_brut', 'pg_bras_maritime', tx('Déchargement du navire', 'Ship unloading')],
      ['pg_bac_stockage', 'pg_bac_toit_flottant', tx('Bacs de bases', 'Component tanks')],
      ['pg_pompage_transfert', 'pg_pompe_api610', tx('Pompage des bases', 'Component pumping')],
      ['pg_melange', 'pg_skid_blending', tx('Mélange à la recette', 'Blending to the recipe')],
      ['pg_additivation', 'pg_skid_additivation', tx('Ajout des additifs', 'Additive injection')],
      ['pg_sechage_produit', 'pg_coalesceur_secheur', tx("Retrait de l'eau libre", 'Free water removal')],
      ['pg_chargement', 'pg_preleveur_ligne', tx('Prélèvement pour le certificat', 'Sampling for the certificate')],
      ['pg_expedition_produits', 'pg_ilot_chargement', tx('Chargement des camions', 'Truck loading')],
    ],
  }),
  procede({
    id: 'station_service',
    nom: tx('Station-service et site isolé', 'Service station and remote site'),
    famille: 'depot_produits',
    resume: tx(
      "Un camion remplit les cuves à double paroi, dont une jauge suit le niveau et signale une fuite. Le carburant filtré de son eau est servi aux distributeurs ; l'eau de la piste est déshuilée avant l'égout.",
      'A truck fills the double-walled tanks, whose gauge follows the level and reports a leak. The fuel, filtered of its water, is served at the dispensers; water from the forecourt is freed of oil before the drain.',
    ),
    matiere: tx('Gazole et essence livrés par camion', 'Diesel and gasoline delivered by truck'),
    produit: tx('Carburant servi aux véhicules et aux groupes', 'Fuel served to vehicles and generator sets'),
    volume: tx('5 à 100 m³ de carburant par jour', '5 to 100 m³ of fuel per day'),
    cles: txs(
      'station-service; pompe à essence; distributeur; cuve; gazole; mine; chantier minier; site isolé',
      'service station; petrol pump; dispenser; tank; diesel; mine; mine site; remote site',
    ),
    postes: [
      ['pg_chargement', 'pg_camion_citerne', tx('Livraison par camion', 'Truck delivery')],
      ['pg_bac_stockage', 'pg_cuve_depot_relais', tx('Cuves à double paroi', 'Double-walled tanks')],
      ['pg_reception_brut', 'pg_jaugeage_bac', tx('Jaugeage des cuves', 'Tank gauging')],
      ['pg_sechage_produit', 'pg_coalesceur_secheur', tx("Retrait de l'eau libre", 'Free water removal')],
      ['pg_expedition_produits', 'pg_pompe_distribution', tx('Distribution aux véhicules', 'Dispensing to vehicles')],
      [
        'pg_eaux_huileuses',
        'pg_separateur_plaques',
        tx('Déshuilage des eaux de piste', 'Oil removal from forecourt water'),
      ],
    ],
  }),
  procede({
    id: 'depot_gpl_province',
    nom: tx('Dépôt et emplissage de province', 'Provincial depot and bottling plant'),
    famille: 'depot_produits',
    resume: tx(
      "Un camion apporte le GPL une ou deux fois par semaine dans un réservoir cigare. Deux ouvriers remplissent les bouteilles sur bascule, cherchent les fuites à l'eau savonneuse et les rendent le jour même aux ménages et aux restaurants.",
      'Once or twice a week a truck brings LPG to a bullet tank. Two workers fill the cylinders on scales, look for leaks with soapy water and return them to households and restaurants the same day.',
    ),
    matiere: tx('GPL livré par camion-citerne', 'LPG delivered by tanker truck'),
    produit: tx('Bouteilles de gaz de 6 et 12,5 kg', 'Gas cylinders of 6 and 12.5 kg'),
    volume: tx('1 à 15 t de GPL par jour', '1 to 15 t of LPG per day'),
    cles: txs(
      'GPL; gaz de cuisine; bouteille de gaz; butane; province; petit dépôt; charbon de bois',
      'LPG; cooking gas; gas cylinder; butane; province; small depot; charcoal',
    ),
    postes: [
      ['pg_chargement', 'pg_bras_chargement_camion', tx('Dépotage du camion', 'Truck unloading')],
      ['pg_bac_stockage', 'pg_cigare_gpl', tx('Réservoirs cigares', 'Bullet tanks')],
      ['pg_reception_brut', 'pg_jaugeage_bac', tx('Jaugeage du réservoir', 'Tank gauging')],
      ['pg_pompage_transfert', 'pg_pompe_immergee_bac', tx('Pompage vers le hall', 'Pumping to the hall')],
      ['pg_embouteillage_gpl', 'pg_bascule_emplissage', tx('Emplissage sur bascule', 'Filling on scales')],
      ['pg_eau_process', 'pg_eau_bache_incendie', tx("Réserve d'eau incendie", 'Firewater tank')],
    ],
  }),
]
