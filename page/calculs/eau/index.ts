// The calculators of this family, one line each.
export { default as bassin_aeration } from './bassin_aeration.ts'
export { default as bilan_eau_site } from './bilan_eau_site.ts'
export { default as charge_polluante } from './charge_polluante.ts'
export { default as production_boues } from './production_boues.ts'
