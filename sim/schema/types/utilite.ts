import type { TypeUtilite } from '../utilites.ts'
import type { Nombre } from './document.ts'
import type { PropsCommunes } from './noeuds.ts'

/** Settings of a utility unit. "Type" is its row of `UTILITES`. */
export interface PropsUtilite extends PropsCommunes {
  type_util?: TypeUtilite
  /** true */
  marche?: boolean
  /** Starts at its set point, or at ambient temperature. */
  demarrage?: 'regime' | 'ambiante'
  /** m; type. */
  largeur_m?: Nombre
  hauteur_m?: Nombre

  /** Steam pressure, bar; type. */
  p_bar?: Nombre
  /** Temperature delivered, °C; type. */
  T_consigne_c?: Nombre
  /** Control band, °C; 4, and integral time, s; 120. */
  bande_c?: Nombre
  ti_s?: Nombre
  /** kW; type. */
  puissance_kw?: Nombre
  /** Fluid held, m³; type. */
  volume_m3?: Nombre
  /** Share of the power that is left, %; 100. */
  capacite_dispo_pct?: Nombre
  /** Availability, 0.3 to 1; 0.95. */
  trs?: Nombre
  /** Service fluid id, and its glycol, % by volume; type. */
  fluide?: string
  glycol_pct?: Nombre
  /** Pressure at the departure, bar; 3. */
  p_service_bar?: Nombre

  /** Fuel id and efficiency, %; type. */
  combustible?: string
  rendement_pct?: Nombre
  /** Lowest load of the burner, %; 25. */
  mini_pct?: Nombre
  /** Relief valve, bar; 1.25 × the set pressure. */
  tarage_bar?: Nombre
  /** Safety thermostat, °C; set point + 15. */
  T_securite_c?: Nombre
  /** Condensate returned when nothing is drawn, %; 70, °C; 90. */
  retour_condensats_pct?: Nombre
  T_condensats_c?: Nombre
  /** Part of the Carnot efficiency of heat pumps and chillers; type. */
  fc?: Nombre
  /** Wet-bulb temperature of a cooling tower, °C; that of the site. */
  T_humide_c?: Nombre

  /** Condensate tank: levels, %; 60. */
  niveau_consigne_pct?: Nombre
  niveau_init_pct?: Nombre
  /** Make-up water: automatic, true; kg/h, 5000; °C, ambient. */
  appoint?: boolean
  appoint_kgh?: Nombre
  T_appoint_c?: Nombre

  /** Water treatment: exchange capacity, °f·m³, and highest flow, m³/h; type. */
  capacite_fm3?: Nombre
  debit_m3h?: Nombre
  /** Hardness of its raw water, °f; that of the site. Other salts, °f; 10. */
  TH_entree_f?: Nombre
  autres_sels_f?: Nombre
  /** A second bottle treats while the first regenerates. */
  duplex?: boolean
  /** Raw water passes while it regenerates. */
  bypass?: boolean
  /** true */
  regen_auto?: boolean
  /** min; 90, demineraliser 120. */
  duree_regen_min?: Nombre
}
