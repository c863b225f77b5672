/** Sequence control: charts, commands, control loops, run conditions, cycles, cascades, recipes. */
export {
  cascade,
  cascadePrete,
  enCascade,
  etatCascade,
  lignesCascade,
  reglagesCascade,
  suivreCascades,
} from './cascades.ts'
export { commandes } from './commandes.ts'
export { rearmer } from './conditions_marche.ts'
export {
  ATTENTE_FLUX,
  avancerCycle,
  cuvePleine,
  dureeSejour,
  enCycle,
  etatCycle,
  remplissageMax,
  retientSonArrivee,
  vientEncore,
} from './cycles.ts'
export { deduire, deduirePour, lignesNoeud } from './deductions.ts'
export { debitSource } from './dosage.ts'
export { type CheminCritique, dureeEtape, dureeMinimale } from './duree_minimale.ts'
export { departCycle, etapeActive, etapeGrafcet, grafcets, reinitialiserGrafcet } from './grafcets.ts'
export { etatGrafcet, listeGrafcets } from './grafcets_suivis.ts'
export { GRANDEURS_COND, libelleGrandeur, mesureCondition, mesurer, pctSolides, tagObjet } from './mesures.ts'
export { majMiroir } from './miroirs.ts'
export { consigneAtteinte, dureeTenue, peutAmenerCuve } from './recettes/attendre.ts'
export { avancerRecette } from './recettes/avancer.ts'
export { type CibleRecette, cibleMasse, cibleRecette } from './recettes/cibles.ts'
export { ETAPES } from './recettes/etapes.ts'
export { etapeRecette, etatRecette, recetteActive, recetteCoupePrise, suivanteRecette } from './recettes/suivi.ts'
export { compositionApres } from './recettes/vider.ts'
export { suivreOperations } from './suivi_operations.ts'
export { transformationsActives, transformer } from './transformations.ts'
export { conduiteBloquee, cycleBloque, cycleCote, enNettoyage, type RaisonVerrou, verrousFermes } from './verrous.ts'
