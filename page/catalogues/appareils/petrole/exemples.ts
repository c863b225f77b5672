import { tx } from '#commun/index.ts'
import { fiche, txs } from '../../saisie.ts'
import type { FicheEquipement } from '../../types.ts'

export const exemples: FicheEquipement[] = [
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
