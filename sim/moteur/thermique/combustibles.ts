import { COMBUSTIBLES } from '../fluides.ts'
import { propre } from '../produits.ts'
import { type Simulation, table } from '../simulation.ts'

/** J */
export const KWH = 3.6e6

/** Heating value of a fuel, kWh per unit; one that the table lacks counts as heating oil. */
export const pci = (combustible: string): number => (propre(COMBUSTIBLES, combustible) ?? COMBUSTIBLES.fioul).pci

/** Burns fuel for so many kWh, and says how much it was, in the unit of the fuel. */
export function bruler(sim: Simulation, combustible: string, kwh: number): number {
  const quantite = kwh / pci(combustible)
  sim.kpi.combustibles ??= table()
  sim.kpi.combustibles[combustible] = (propre(sim.kpi.combustibles, combustible) ?? 0) + quantite
  return quantite
}
