import { tx } from '#commun/index.ts'
import { fiche, txs } from '../../saisie.ts'
import type { FicheEquipement } from '../../types.ts'

export const exemples: FicheEquipement[] = [
  fiche({
    id: 'pg_dessaleur_electrostatique',
    nom: tx('Dessaleur électrostatique', 'Electrostatic desalter'),
    type: tx('Ballon à grilles électrostatiques', 'Drum with electrostatic grids'),
    operations: ['pg_dessalage'],
    silhouette: 'decanteur',
    constructeurs: txs(
      'Constructeurs de dessaleurs; Chaudronneries sous pression',
      'Makers of desalters; Pressure vessel fabricators',
    ),
    capacite: [40000, 900000],
    unite: 'kg/h',
    perte: [0.1, 0.3, 1],
    energie: 0.5,
    eau: 50,
    puissance: 60,
    mode: 'continu',
    trs: 0.95,
    matiere: txs(
      'pétrole brut léger; pétrole brut lourd; brut salé; condensat',
      'light crude oil; heavy crude oil; salty crude; condensate',
    ),
    granulo: tx(
      'brut de 15 à 45 °API, sans particules grossières ; eau et sédiments sous 2 %',
      'crude of 15 to 45 °API, without coarse particles; water and sediment below 2%',
    ),
    temperature: tx(
      '110 à 150 °C, sous 8 à 15 bar pour rester liquide',
      '110 to 150 °C, under 8 to 15 bar to stay liquid',
    ),
    hygiene: tx(
      'Acier au carbone avec surépaisseur de corrosion, anodes ; matériel électrique antidéflagrant',
      'Carbon steel with corrosion allowance, anodes; explosion-proof electrical equipment',
    ),
    encombrement: [14, 4, 6],
    cout: [400000, 4500000],
    motscles: txs(
      'dessaler; sel; brut; eau de lavage; corrosion; émulsion; électrostatique; raffinerie; chlorures',
      'desalt; salt; crude; wash water; corrosion; emulsion; electrostatic; refinery; chlorides',
    ),
    objectifs: txs(
      "Ramener le sel sous 5 mg/L; Protéger la tête de colonne de l'acide chlorhydrique; Retirer l'eau et les sédiments",
      'Bring salt below 5 mg/L; Protect the column top from hydrochloric acid; Remove water and sediment',
    ),
    avantages: tx(
      "Retire 90 à 95 % du sel en un étage pour moins de 1 kWh par tonne. Se place dans le train d'échange, sans chauffage propre.",
      'Removes 90 to 95% of the salt in one stage for less than 1 kWh per tonne. Sits in the exchanger train, without a heater of its own.',
    ),
    limites: tx(
      "Une émulsion stable (brut lourd, naphténates) fait monter l'interface et disjoncter les grilles. Les saumures de 5 % du débit partent aux eaux huileuses.",
      'A stable emulsion (heavy crude, naphthenates) raises the interface and trips the grids. Brine of 5% of the flow goes to the oily water plant.',
    ),
    source: tx(
      "Littérature du raffinage : 3 à 7 % d'eau de lavage, 0,1 à 1 % d'huile entraînée dans la saumure",
      'Refining literature: 3 to 7% wash water, 0.1 to 1% of the oil carried into the brine',
    ),
    symbole: 'dessaleur',
  }),
  fiche({
    id: 'pg_colonne_topping',
    nom: tx('Colonne de distillation atmosphérique', 'Atmospheric distillation column'),
    type: tx('Colonne à plateaux', 'Tray column'),
    operations: ['pg_distillation_atmospherique'],
    silhouette: 'colonne',
    constructeurs: txs(
      "Chaudronneries de colonnes; Constructeurs de plateaux et d'internes",
      'Column fabricators; Makers of trays and internals',
    ),
    capacite: [30000, 1500000],
    unite: 'kg/h',
    perte: [0.2, 0.6, 2],
    energie: 45,
    eau: 60,
    puissance: 60,
    mode: 'continu',
    trs: 0.93,
    matiere: txs('pétrole brut léger; pétrole brut lourd; condensat', 'light crude oil; heavy crude oil; condensate'),
    granulo: tx(
      'brut dessalé, sans particules ; partiellement vaporisé dans le four',
      'desalted crude, without particles; partly vaporised in the heater',
    ),
    temperature: tx(
      'Charge de 340 à 370 °C, tête de 110 à 140 °C, sous 1 à 2 bar',
      'Feed at 340 to 370 °C, top at 110 to 140 °C, under 1 to 2 bar',
    ),
    hygiene: tx(
      'Acier au carbone, bas de colonne plaqué inox contre les acides naphténiques ; inhibiteur de corrosion en tête',
      'Carbon steel, bottom clad with stainless steel against naphthenic acids; corrosion inhibitor at the top',
    ),
    encombrement: [5, 5, 45],
    cout: [700000, 16000000],
    motscles: txs(
      'distiller; topping; brut; fractionner; plateaux; essence; kérosène; gazole; résidu; raffinerie',
      'distil; topping; crude; fractionate; trays; gasoline; kerosene; diesel; residue; refinery',
    ),
    objectifs: txs(
      'Séparer le brut en gaz, essence, kérosène, gazole et résidu; Tenir les points de coupe de chaque produit',
      'Split crude into gas, gasoline, kerosene, diesel and residue; Hold the cut points of each product',
    ),
    avantages: tx(
      'Donne toutes les coupes en un seul passage. Les reflux circulants rendent la moitié de la chaleur au brut qui entre.',
      'Gives every cut in a single pass. Pumparounds return half of the heat to the incoming crude.',
    ),
    limites: tx(
      'Au-delà de 370 °C le brut craque et encrasse : le résidu passe ensuite sous vide. Marche mal sous 50 % de son débit, les plateaux pleurent.',
      'Above 370 °C crude cracks and fouls, so the residue goes on to vacuum. Runs badly below 50% of its flow, as the trays weep.',
    ),
    source: tx(
      'Littérature du raffinage : 30 à 50 plateaux, 40 à 80 kg de vapeur de strippage par tonne, 0,2 à 2 % de gaz et de pertes',
      'Refining literature: 30 to 50 trays, 40 to 80 kg of stripping steam per tonne, 0.2 to 2% of gas and losses',
    ),
    symbole: 'colonne',
  }),
  fiche({
    id: 'pg_separateur_api',
    nom: tx('Séparateur API', 'API separator'),
    type: tx('Bassin de séparation par gravité', 'Gravity separation basin'),
    operations: ['pg_eaux_huileuses'],
    silhouette: 'decanteur',
    constructeurs: txs(
      "Ensembliers du traitement de l'eau; Constructeurs de ponts racleurs",
      'Water treatment contractors; Makers of scraper bridges',
    ),
    capacite: [5000, 500000],
    unite: 'kg/h',
    perte: [1, 4, 12],
    energie: 0.2,
    eau: 0,
    puissance: 8,
    mode: 'continu',
    trs: 0.95,
    matiere: txs(
      'eaux huileuses; eaux de purge de bacs; saumure de dessaleur; eaux de pluie souillées',
      'oily water; tank drain water; desalter brine; contaminated rainwater',
    ),
    granulo: tx(
      "eaux dégrillées, particules jusqu'à 10 mm ; gouttes d'huile de plus de 150 µm ; solides tolérés jusqu'à 1 %",
      'screened water, particles up to 10 mm; oil drops above 150 µm; up to 1% solids',
    ),
    temperature: tx(
      '5 à 50 °C ; au-delà, les vapeurs imposent une couverture',
      '5 to 50 °C; above that, vapours call for a cover',
    ),
    hygiene: tx(
      'Béton revêtu, chaînes et racleurs en composite ; couverture et zone antidéflagrante',
      'Lined concrete, composite chains and flights; cover and explosion-proof zone',
    ),
    encombrement: [20, 6, 3],
    cout: [30000, 900000],
    motscles: txs(
      'eau huileuse; hydrocarbures; déshuiler; huile libre; effluent; raffinerie; dépôt; écrémer; boues',
      'oily water; hydrocarbons; de-oil; free oil; effluent; refinery; depot; skim; sludge',
    ),
    objectifs: txs(
      "Récupérer l'huile libre pour la renvoyer au brut; Protéger la flottation et le traitement biologique",
      'Recover free oil and return it to the crude; Protect flotation and biological treatment',
    ),
    avantages: tx(
      "Encaisse les à-coups de pluie et les déversements sans réactif. L'huile écrémée repart au slop et se revend.",
      'Takes storm surges and spills without reagents. Skimmed oil goes to slops and keeps its value.',
    ),
    limites: tx(
      "Laisse 50 à 150 mg/L d'huile : les gouttes fines et les émulsions passent, une flottation doit suivre. Cinq fois plus long qu'un séparateur à plaques.",
      'Leaves 50 to 150 mg/L of oil: fine drops and emulsions pass, so flotation must follow. Five times as long as a plate separator.',
    ),
    source: tx(
      "Règles de dimensionnement publiées du séparateur par gravité (goutte de 150 µm) ; la perte est l'huile et la boue retirées",
      'Published sizing rules of the gravity separator (150 µm drop); the loss is the oil and sludge removed',
    ),
    symbole: 'separateur_api',
  }),
]
