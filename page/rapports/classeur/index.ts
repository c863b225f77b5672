export { type BlocFlux, type ClasseurRapport, ecrireClasseurBlocs } from './flux.ts'
export { type ClasseurPositionne, ecrireClasseurPositions, type StyleCellule } from './positions.ts'
export {
  type BlocClasseur,
  ecrireClasseur,
  ecrireClasseurFeuilles,
  type FeuilleClasseur,
  type OptionsSommaire,
} from './presente.ts'
export * from './rapport.ts'
export { classeurSimulation } from './simulation.ts'
