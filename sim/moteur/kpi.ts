/** Key figures of a run. Those that nothing has counted yet are missing, and read as 0. */
export interface Kpi extends Partial<Record<CompteurKpi, number>> {
  /** Brought in, finished, lost, spilled and rejected, kg. */
  introduit: number
  produit: number
  pertes: number
  debordements: number
  rebut: number
  energie_kwh: number
  chaleur_kwh: number
  /** When a finished product first reached its target, s. */
  t_objectif: number | null
  /** Loads discharged to sewer or river, kg by parameter. */
  rejets?: Record<string, number>
  /** Fuel burnt, by fuel id in its unit. */
  combustibles?: Record<string, number>
}

export type CompteurKpi =
  // water and matter
  | 'eau_rejetee_m3'
  | 'effluents'
  | 'condensats_perdus'
  | 'co2_kg'
  | 'evapore'
  | 'eau_procede_m3'
  | 'nep_eau_m3'
  | 'nep_soude_kg'
  | 'nep_nombre'
  | 'main_oeuvre_h'
  // energy
  | 'utilites_kwh'
  | 'froid_kwh'
  | 'brule_kg'
  | 'biogaz_kg'
  | 'elec_produite_kwh'
  | 'vapeur_centrale_kg'
  | 'methane_nm3'
  | 'chaleur_cogen_kwh'
  | 'autoconso_kwh'
  | 'reseau_import_kwh'
  | 'reseau_export_kwh'
  | 'pertes_poste_kwh'
  // electric power, kW: demand, production, what reaches the plant; smoothed; peaks
  | 'P_appel_kw'
  | 'P_prod_kw'
  | 'P_livre_kw'
  | 'P_appel_moy_kw'
  | 'P_prod_moy_kw'
  | 'P_pointe_kw'
  | 'P_prod_max_kw'

export const kpiNeuf = (): Kpi => ({
  introduit: 0,
  produit: 0,
  pertes: 0,
  debordements: 0,
  energie_kwh: 0,
  chaleur_kwh: 0,
  t_objectif: null,
  rebut: 0,
})

/** Adds to a key figure, which starts at 0. */
export function compter(kpi: Kpi, compteur: CompteurKpi, quantite: number): void {
  kpi[compteur] = (kpi[compteur] ?? 0) + quantite
}
