// The calculators of this family, one line each.
export { default as eh_ph } from './eh_ph.ts'
