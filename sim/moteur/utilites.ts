/** What the settings of a utility unit say of its fluid and its set point. */
import { borner, type DefUtilite, defUtilite, type NoeudUtilite, nombreOuDefaut as num } from '#sim/schema/index.ts'
import { PATM } from './constantes.ts'
import { FLUIDES, type FluideService, GEL_GLYCOL, interpolerPoints } from './fluides.ts'
import { propre } from './produits.ts'
import type { Simulation } from './simulation.ts'
import { tsat } from './vapeur.ts'

/** The utility unit with that id, or null. */
export function util(sim: Simulation, id: string | null | undefined): NoeudUtilite | null {
  const noeud = id ? sim.noeud(id) : null
  return noeud?.genre === 'utilite' ? noeud : null
}

export const defUtil = (noeud: NoeudUtilite): DefUtilite => defUtilite(noeud.props.type_util)

const idFluide = (noeud: NoeudUtilite): string => noeud.props.fluide || defUtil(noeud).fluide

export const estVapeur = (noeud: NoeudUtilite): boolean => idFluide(noeud) === 'vapeur'

/** The fluid that the unit delivers; glycol water by its content. */
export function fluideUtil(noeud: NoeudUtilite): FluideService & { id: string } {
  const id = idFluide(noeud)
  const fluide = propre<FluideService>(FLUIDES, id) ?? FLUIDES.eau
  if (id !== 'glycol') return { ...fluide, id }
  const s = borner(num(noeud.props.glycol_pct, defUtil(noeud).glycol_pct ?? 30), 0, 60)
  return { ...fluide, id, gel: interpolerPoints(GEL_GLYCOL, s), cp: 4190 - 11.3 * s, rho: 1000 + 1.2 * s }
}

/** Ambient temperature of the site, °C. */
export const Tamb = (sim: Simulation): number => num(sim.fs.sim?.T_ambiante_c, 30)

/** Temperature that the unit holds, °C; of steam, that of its pressure. */
export function consigneUtil(sim: Simulation, noeud: NoeudUtilite): number {
  const { p_bar, T } = defUtil(noeud)
  if (estVapeur(noeud)) return tsat(PATM + Math.max(num(noeud.props.p_bar, p_bar ?? 8), 0) * 1e5)
  return num(noeud.props.T_consigne_c, T ?? Tamb(sim))
}
