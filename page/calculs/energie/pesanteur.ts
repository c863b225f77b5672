/** Gravity in the formulas of hydropower, m/s²; other calculators take that of `constantesPhysiques`. */
export const G = 9.81
