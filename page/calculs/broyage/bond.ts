/** Bond's law: kWh per tonne from F80 down to P80, µm. */
export const energie_bond = (Wi: number, F80: number, P80: number): number =>
  10 * Wi * (1 / Math.sqrt(P80) - 1 / Math.sqrt(F80))
