// The calculators of this family, one line each.
export { default as broyeur_granulo } from './broyeur_granulo.ts'
export { default as circuit_broyage } from './circuit_broyage.ts'
export { default as concasseur_whiten } from './concasseur_whiten.ts'
