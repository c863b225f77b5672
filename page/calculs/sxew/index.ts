// The calculators of this family, one line each.
export { default as bilan_acide_sxew } from './bilan_acide_sxew.ts'
export { default as sx_desextraction } from './sx_desextraction.ts'
export { default as sx_isotherme } from './sx_isotherme.ts'
export { default as tension_cellule } from './tension_cellule.ts'
