/** Utility units that a document may hold: boilers, chillers and the boilers' feed-water network. */

export type TypeUtilite =
  | 'chaudiere_vapeur'
  | 'chaudiere_biomasse'
  | 'chaudiere_eau'
  | 'chaudiere_surchauffee'
  | 'chaudiere_huile'
  | 'chaudiere_electrique'
  | 'pompe_chaleur'
  | 'groupe_eau_glacee'
  | 'groupe_glycol'
  | 'groupe_ammoniac'
  | 'groupe_co2'
  | 'groupe_cascade'
  | 'tour_refroidissement'
  | 'aerorefrigerant'
  | 'bache_condensats'
  | 'degazeur'
  | 'adoucisseur'
  | 'demineraliseur'

export interface DefUtilite {
  /** Gives heat, takes heat, or belongs to the feed-water network. */
  famille: 'chaud' | 'froid' | 'reseau'
  /** Id of the service fluid. */
  fluide: string
  /** Steam pressure, bar gauge. */
  p_bar?: number
  /** Set temperature, °C. */
  T?: number
  /** Useful power, kW. */
  p_kw?: number
  /** Efficiency, %. */
  rend?: number
  /** Fuel id. */
  comb?: string
  /** Part of the Carnot efficiency that is achieved. */
  fc?: number
  /** Fluid held, m³. */
  vol: number
  /** % by volume */
  glycol_pct?: number
  /** Drawn size, m. */
  w: number
  h: number
  /** Heat pump, cooling tower, dry air cooler. */
  pac?: true
  tour?: true
  aero?: true
  /** Condensate tank; a deaerator is one too. */
  bache?: true
  degazeur?: true
  traitement?: 'adoucisseur' | 'demineraliseur'
  /** Water treatment: highest flow, m³/h, and exchange capacity, °f·m³. */
  q_m3h?: number
  capacite?: number
}

// biome-ignore format: a table reads best with one unit a line
export const UTILITES: Readonly<Record<TypeUtilite, DefUtilite>> = {
  chaudiere_vapeur: { famille: 'chaud', fluide: 'vapeur', p_bar: 8, p_kw: 1000, rend: 88, comb: 'fioul', vol: 4, w: 4.2, h: 2.4 },
  chaudiere_biomasse: { famille: 'chaud', fluide: 'vapeur', p_bar: 10, p_kw: 2000, rend: 75, comb: 'bois', vol: 8, w: 5.5, h: 3.2 },
  chaudiere_eau: { famille: 'chaud', fluide: 'eau', T: 85, p_kw: 400, rend: 91, comb: 'gaz', vol: 2, w: 1.6, h: 2 },
  chaudiere_surchauffee: { famille: 'chaud', fluide: 'eau_surchauffee', T: 140, p_kw: 800, rend: 89, comb: 'gaz', vol: 3, w: 3, h: 2.2 },
  chaudiere_huile: { famille: 'chaud', fluide: 'huile', T: 250, p_kw: 600, rend: 85, comb: 'fioul', vol: 3, w: 2.2, h: 2.6 },
  chaudiere_electrique: { famille: 'chaud', fluide: 'eau', T: 85, p_kw: 150, rend: 99, comb: 'electricite', vol: 1, w: 1, h: 1.6 },
  pompe_chaleur: { famille: 'chaud', fluide: 'eau', T: 60, p_kw: 200, comb: 'electricite', fc: 0.45, vol: 2, w: 2.4, h: 1.8, pac: true },
  groupe_eau_glacee: { famille: 'froid', fluide: 'eau', T: 6, p_kw: 300, fc: 0.5, vol: 2, w: 3.2, h: 2 },
  groupe_glycol: { famille: 'froid', fluide: 'glycol', T: -5, p_kw: 250, fc: 0.5, vol: 2, glycol_pct: 30, w: 3.2, h: 2 },
  groupe_ammoniac: { famille: 'froid', fluide: 'saumure', T: -25, p_kw: 400, fc: 0.55, vol: 4, w: 4, h: 2.4 },
  groupe_co2: { famille: 'froid', fluide: 'co2', T: -45, p_kw: 150, fc: 0.5, vol: 1.5, w: 3, h: 2 },
  groupe_cascade: { famille: 'froid', fluide: 'alcool', T: -80, p_kw: 40, fc: 0.42, vol: 0.5, w: 2.2, h: 1.9 },
  tour_refroidissement: { famille: 'froid', fluide: 'eau_tour', T: 30, p_kw: 1000, vol: 10, w: 3.2, h: 4.2, tour: true },
  aerorefrigerant: { famille: 'froid', fluide: 'glycol', T: 40, p_kw: 300, vol: 1.5, glycol_pct: 30, w: 3.6, h: 1.6, aero: true },
  bache_condensats: { famille: 'reseau', fluide: 'eau', T: 90, vol: 3, w: 2.8, h: 1.6, bache: true },
  degazeur: { famille: 'reseau', fluide: 'eau', T: 105, vol: 4, w: 3.2, h: 2.4, bache: true, degazeur: true },
  adoucisseur: { famille: 'reseau', fluide: 'eau', vol: 0.5, w: 1.4, h: 1.9, traitement: 'adoucisseur', q_m3h: 5, capacite: 400 },
  demineraliseur: { famille: 'reseau', fluide: 'eau', vol: 0.5, w: 1.8, h: 2, traitement: 'demineraliseur', q_m3h: 3, capacite: 150 },
}

/** A unit without a type, or of one that this version does not know, is a hot-water boiler. */
export function defUtilite(type: string | undefined): DefUtilite {
  return type !== undefined && Object.hasOwn(UTILITES, type) ? UTILITES[type as TypeUtilite] : UTILITES.chaudiere_eau
}
