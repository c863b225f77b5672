export { default as FormulaireCalcul } from './composants/FormulaireCalcul.svelte'
export { libelleChamp, optionsChamp } from './composants/libelles.ts'
export { default as PanneauGraphique } from './composants/PanneauGraphique.svelte'
