export { moteurRecette } from './moteur_recette.ts'
export { type ContexteRecetteType, type RecetteType, recettesTypes } from './recettes_types.ts'
