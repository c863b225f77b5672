// The calculators of this family, one line each.
export { default as broyeur_bond } from './broyeur_bond.ts'
export { default as courbe_tromp } from './courbe_tromp.ts'
export { default as electrolyse_faraday } from './electrolyse_faraday.ts'
export { default as epaississeur_surface } from './epaississeur_surface.ts'
export { default as hydrocyclone_d50 } from './hydrocyclone_d50.ts'
export { default as sejour_pulpe } from './sejour_pulpe.ts'
export { default as teneur_recuperation } from './teneur_recuperation.ts'
