/** C/mol */
export const FARADAY = 96485.33
/** J/(mol·K) */
export const R_GAZ = 8.314462
/** Molar masses of sulphuric acid and of sulphate, g/mol. */
export const M_H2SO4 = 98.079
export const M_SO4 = 96.06
