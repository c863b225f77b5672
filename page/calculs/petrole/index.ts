// The calculators of this family, one line each.
export { default as colonne_diametre } from './colonne_diametre.ts'
export { default as compression_gaz } from './compression_gaz.ts'
export { default as coupes_brut } from './coupes_brut.ts'
export { default as densite_api } from './densite_api.ts'
export { default as four_procede } from './four_procede.ts'
export { default as melange_carburants } from './melange_carburants.ts'
export { default as reacteur_lhsv } from './reacteur_lhsv.ts'
export { default as separateur_flash } from './separateur_flash.ts'
