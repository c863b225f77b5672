export { default as ChampCalcul } from './composants/ChampCalcul.svelte'
export { preparerSvg, svgVersPng } from './composants/export_graphique.ts'
export { default as FormulaireCalcul } from './composants/FormulaireCalcul.svelte'
export { default as PanneauGraphique } from './composants/PanneauGraphique.svelte'
