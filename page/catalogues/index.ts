export { catalogueAppareils } from './appareils/index.ts'
export {
  type Appareils,
  appareilParId,
  appareilsDeOperation,
  appareilsParId,
  appareilsSecteur,
  chercherAppareils,
  fichesPerso,
  metaCatalogue,
} from './appareils.ts'
export { catalogueEtapes, type EtapeProcede, etapesParId, etapesSecteur } from './etapes.ts'
export { catalogueFamilles, type FamilleProcedes } from './familles.ts'
export {
  enregistrerFiche,
  type FichesPerso,
  ficheDepuisCatalogue,
  modifierOuCreerFiche,
  supprimerFiche,
} from './fiches_perso.ts'
export { lireCatalogue } from './fichiers_perso.ts'
export { groupesSilhouettes } from './groupes_silhouettes.ts'
export {
  bornesLimites,
  champsLimites,
  type Grandeur,
  type Limites,
  limitesAppareil,
  limitesConnues,
  messageBorneLimite,
  texteLimiteSaisie,
} from './limites.ts'
export { nombreCite } from './nombre_cite.ts'
export type { NormeReference, Portee } from './normes/norme.ts'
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
} from './normes.ts'
export {
  catalogueOperations,
  type OperationUnitaire,
  operationsParId,
  operationsSecteur,
  secteurDeLigne,
} from './operations.ts'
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
} from './procedes.ts'
export {
  catalogueProduitsSim,
  type DefautsPompe,
  type ProduitPerso,
  type TypeConvoyeur,
  type TypePompe,
  verifierProduitPerso,
} from './produits.ts'
export { base64VersOctets, type CodeRds, cleMessageRds, ErreurRds, lireRdsSur, lireRdsValeurs } from './rds/index.ts'
export { catalogueSecteurs, type SecteurProcede, secteurParId, secteursParId } from './secteurs.ts'
export { dessinAppareil, echapperXml, groupesSilhouettesLangue, vignetteAppareil } from './silhouettes.ts'
export { chargerAppareilsPerso, enregistrerAppareilsPerso, rejetsPerso, versionPerso } from './stockage_perso.ts'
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
  Unite,
} from './types.ts'
