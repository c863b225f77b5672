export {
  ajouterPoste,
  calculerLigne,
  changerLigne,
  changerProduit,
  deplacerPoste,
  dupliquerPoste,
  nommerProcede,
  nomProcede,
  ouvrirEcran,
  partirDeProcede,
  recevoirLigne,
  regler,
  reglerPoste,
  remplacerAppareil,
  renommerPoste,
  retenirAppareil,
  retirerPoste,
  simulerLigneAssistant,
  validerAppareils,
  validerLigne,
  viderLigne,
} from './assistant/commandes.ts'
export { ECRANS, type Ecran } from './assistant/ecrans.ts'
export { type EtatAssistant, etatAssistant, etatAssistantSecteur } from './assistant/etat.ts'
export { annotationsLigne } from './atelier/annotations.ts'
export { type BlocAtelier, normaliserBlocs } from './atelier/bloc_atelier.ts'
export {
  ajouterBlocAtelier,
  appliquerContexte,
  changerProduitBloc,
  definirContexte,
  deplacerBlocAtelier,
  dupliquerBlocAtelier,
  enregistrerCalculsBloc,
  nommerSession,
  renommerBlocAtelier,
  retenirAppareilBloc,
  retirerBlocAtelier,
  viderAtelier,
} from './atelier/commandes.ts'
export {
  chargerSession,
  enregistrerSession,
  envoyerVersAssistant,
  ouvrirSessionAtelier,
  recevoirLigneAssistant,
  simulerLigneAtelier,
} from './atelier/echanges.ts'
export { type EtatAtelier, etatAtelier, etatAtelierSecteur } from './atelier/etat.ts'
export { type LigneParcourue, propagerFlux } from './atelier/flux.ts'
export { type CarteLigne, cartesLigne, type IndicateursLigne, indicateursLigne } from './atelier/syntheses.ts'
export { calculsOperation } from './atelier/valeurs.ts'
export type { ApportPropose, BlocLigne } from './bloc.ts'
export {
  type AnalyseGoulot,
  type BilanEtape,
  type BilanPoste,
  bilanParEtape,
  goulotLigne,
  lignesBilanPostes,
  tauxPertesLigne,
} from './dimensionnement/analyses.ts'
export {
  dimensionnerLigne,
  estOperationFormule,
  type Goulot,
  type LigneDimensionnee,
  type PosteDimensionne,
  type ResultatDimensionnement,
} from './dimensionnement/ligne.ts'
export {
  apportDuPoste,
  masseVolumiquePoste,
  parametresPoste,
  perteDuPoste,
  texteNiveauPerte,
} from './dimensionnement/matiere.ts'
export {
  nomsParametres,
  type ParametreMachine,
  type ParametresDimensionnement,
  type ParPoste,
  parametresDimensionnement,
  parametresNecessaires,
  verifierParametres,
} from './dimensionnement/parametres.ts'
export { massesVolumiquesLigne, parametresLigne } from './dimensionnement/parametres_ligne.ts'
export {
  arrondiRenard,
  type Diagnostic,
  dimensionnerPoste,
  disponibiliteAppareil,
  type TaillePoste,
  texteDiagnostic,
} from './dimensionnement/poste.ts'
export { type PropositionAppareil, proposerAppareils } from './dimensionnement/propositions.ts'
export {
  chiffresDimensionnement,
  phraseBilan,
  reserveEauRetiree,
  reserveFormule,
  type TableauLigne,
  tableauDimensionnement,
  tableauParEtape,
} from './dimensionnement/syntheses.ts'
export {
  parametreMasseUnite,
  quantiteKg,
  texteUniteQuantite,
  typeUnite,
  type UniteQuantite,
  unitesQuantite,
  versKg,
  versUnite,
} from './dimensionnement/unites.ts'
export {
  creerBloc,
  deplacerBloc,
  dupliquerBloc,
  modifierBloc,
  nomUnique,
  nouveauBloc,
  positionBloc,
  renommerBloc,
  retirerBloc,
  texteNombreOperations,
} from './edition.ts'
export {
  type LigneDePage,
  type Production,
  procedeTypeVersSimulation,
  recuVersSimulation,
  type SimulationDeLigne,
} from './generateur/entrees.ts'
export {
  poserProduitsPerso,
  produitsSimulation,
  produitsSimulationSecteur,
} from './generateur/produits.ts'
export { simulerLigne } from './generateur/simuler.ts'
export { diametreCollecteur, diametreConduite, puissanceMoteur, serieDN } from './generateur/tailles.ts'
export { lireBlocs } from './lecture_blocs.ts'
export { notesResultat } from './modeles_vue/resultats.ts'
export { apportsProposes, chargerProcedeType, chercherProcedesTypes, type ProcedeCharge } from './procedes_types.ts'
export {
  bornerChangementProduit,
  bornesChangement,
  type ChangementProduit,
  phasesProduit,
  type ValeurChangement,
  valeursChangement,
} from './produits/changement.ts'
export {
  type Controle,
  controleAppareilProduit,
  type Ecart,
  inadaptesEnDernier,
  type PhaseProduit,
  type ProduitEntrant,
  remplacantsAdaptes,
  texteInadapte,
} from './produits/compatibilite.ts'
export {
  type ControlePoste,
  caracteristiquesProduit,
  controleLigne,
  nomPhase,
  postesInadaptes,
  tableauProduitLigne,
} from './produits/compatibilite_ligne.ts'
export {
  type ContexteProcede,
  contexteDefaut,
  masseVolumiqueContexte,
  nouveauContexte,
} from './produits/contexte.ts'
export {
  appliquerChangement,
  contexteDeEtat,
  type EtatProduit,
  etatDeContexte,
  etatDeFluide,
  etatProduitVide,
  etatsProduitLigne,
  ligneAChangements,
  masseVolumiqueBlocs,
  nomEtatProduit,
  nomProduitContexte,
  resumeProduit,
} from './produits/etats_produit.ts'
export {
  choixFluides,
  type FluideProcede,
  fluideDefaut,
  fluidesProcede,
  fluidesSecteur,
  PRODUIT_PERSO,
  type ProprietesFluide,
  proprietesFluide,
} from './produits/fluides.ts'
export { type ControleLigne, verifierLigne } from './verification.ts'
