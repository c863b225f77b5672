/** m/s² */
export const G = 9.81

/** Atmospheric pressure, Pa. Pressures of the plant are gauge pressures against it. */
export const PATM = 101325
