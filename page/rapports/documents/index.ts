/** Everything that makes a report. Fetched when the user asks for one. */
export { type ArchiveRapport, fabriquerArchiveRapport } from './archive.ts'
export { piecesRapportAtelier } from './atelier.ts'
export { piecesRapportDimensionnement } from './dimensionnement.ts'
export { rasteriserSvg } from './raster.ts'
