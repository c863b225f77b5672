export { catalogueAppareils } from './appareils/index.ts'
export {
  bornesLimites,
  champsLimites,
  type Grandeur,
  type Limites,
  limitesAppareil,
  limitesConnues,
  messageBorneLimite,
  silhouettesSousPression,
  texteLimiteSaisie,
} from './appareils/limites.ts'
export { nombreCite } from './appareils/nombre_cite.ts'
export {
  type Appareils,
  appareilParId,
  appareilsDeOperation,
  appareilsParId,
  appareilsSecteur,
  chercherAppareils,
  fichesPerso,
  metaCatalogue,
} from './appareils/recherches.ts'
export { kgParUnite, MASSE_PALETTE, MASSE_UNITAIRE, type Unite } from './appareils/unites.ts'
export { groupesSilhouettes } from './dessins/groupes.ts'
export { dessinAppareil, groupesSilhouettesLangue, vignetteAppareil } from './dessins/vignettes.ts'
export {
  enregistrerFiche,
  type FichesPerso,
  ficheDepuisCatalogue,
  modifierOuCreerFiche,
  supprimerFiche,
} from './mes_appareils/fiches.ts'
export { lireCatalogue } from './mes_appareils/fichiers.ts'
export {
  chargerAppareilsPerso,
  enregistrerAppareilsPerso,
  rejetsPerso,
  versionPerso,
} from './mes_appareils/stockage.ts'
export {
  avertissementNormes,
  normesParId,
  normesParPortee,
  normesProcedeType,
  type PorteeNorme,
  porteesParId,
  referentielNormes,
  resumeNormes,
  tableauNormes,
  trierNormes,
} from './normes/index.ts'
export type { NormeReference, Portee } from './normes/norme.ts'
export { catalogueEtapes, type EtapeProcede, etapesParId, etapesSecteur } from './operations/etapes.ts'
export {
  catalogueOperations,
  type OperationUnitaire,
  operationsParId,
  operationsSecteur,
  secteurDeLigne,
} from './operations/index.ts'
export { catalogueSecteurs, type SecteurProcede, secteurParId, secteursParId } from './operations/secteurs.ts'
export { catalogueFamilles, type FamilleProcedes } from './procedes/familles.ts'
export { catalogueProcedesTypes } from './procedes/index.ts'
export {
  apportsProcedesTypes,
  famillesParId,
  famillesSecteur,
  type ProcedeIndexe,
  procedesFamille,
  procedesTypesParId,
  procedesTypesSecteur,
  procedeTypeParId,
} from './procedes/recherches.ts'
export {
  catalogueProduitsSim,
  type DefautsPompe,
  type ProduitPerso,
  type TypeConvoyeur,
  type TypePompe,
  verifierProduitPerso,
} from './produits/simulation.ts'
export { base64VersOctets, type CodeRds, cleMessageRds, ErreurRds, lireRdsSur, lireRdsValeurs } from './rds/index.ts'
export type {
  Appareil,
  Apport,
  DessinAppareil,
  FicheEquipement,
  FichePerso,
  LimitesSaisies,
  Phase,
  Poste,
  ProcedeType,
  ProduitSim,
} from './types.ts'
