import type { Nombre } from './document.ts'
import type { PropsCascade, PropsCommunes } from './noeuds.ts'
import type { EtapeDeRecette } from './recette.ts'

export type FormeCuve =
  'verticale' | 'ouverte' | 'conique' | 'horizontale' | 'toit_conique' | 'toit_flottant' | 'sphere' | 'silo'

/** Settings of a tank. */
export interface PropsCuve extends PropsCommunes, PropsCascade, PropsCycle, PropsThermiqueCuve, PropsCircuitsCuve {
  /** `verticale` */
  forme?: FormeCuve
  /** m; 2. */
  diametre_m?: Nombre
  /** m; 2.5. Not for `horizontale` and `sphere`. */
  hauteur_m?: Nombre
  /** Length of a lying tank, m; 4. */
  longueur_m?: Nombre
  /** Side inlet above the bottom, m; through the roof when missing. */
  h_entree_m?: Nombre
  /** Side outlet above the bottom, m; at the bottom when missing. */
  h_sortie_m?: Nombre
  agitateur?: boolean
  /** Level from which the agitator runs, %; 15. */
  agitateur_min_pct?: Nombre
  /** Useful volume, %; reaching it stops the feed. Only between 0 and 100. */
  remplissage_max_pct?: Nombre
  /** Level that stops everything feeding the tank, and the one at which it resumes (5 points below), %. */
  arret_amont_pct?: Nombre
  reprise_amont_pct?: Nombre

  /** Vented, closed, or under inert gas; `atmosphere`. */
  ciel?: 'atmosphere' | 'ferme' | 'pressurise'
  /** Gas pressure of a pressurised tank, bar; 0.5. */
  p_consigne_bar?: Nombre
  /** Relief valve, true; its set pressure, bar; 1. */
  soupape?: boolean
  p_tarage_bar?: Nombre
  /** Vacuum breaker. */
  casse_vide?: boolean
  /** Design pressure, bar; 0.05 when vented, else 3. */
  p_calcul_bar?: Nombre

  /** Product id; that of the document when missing. */
  contenu?: string
  /** Level at the start, %; 0. */
  niveau_init_pct?: Nombre
  /** Temperature at the start, °C; that of the product. */
  T_init_c?: Nombre
  /** Constituents at the start, % by mass by product id; the rest is `contenu`. */
  composition?: Record<string, Nombre>
  /** Alarm levels, %; 90 and 5. */
  alarme_haute?: Nombre
  alarme_basse?: Nombre
  /** true */
  alarme_basse_active?: boolean
  /** Water-quality targets by parameter, with `ph_min` and `ph_max`. */
  qualite_cible?: Record<string, Nombre>
}

/** Batch work of a tank: cycle, recipe, transformations. */
export interface PropsCycle {
  /** Fill, hold, send on. */
  cycle?: boolean
  /** Hold, h; the programme's or the fermentation's length, else 2. */
  sejour_h?: Nombre
  /** Time without arrival that ends the filling, min; 10. */
  cycle_attente_min?: Nombre
  /** Level that counts as empty, %; 2. */
  cycle_vide_pct?: Nombre
  /** Level that counts as full, %; the useful volume, else 85. */
  cycle_plein_pct?: Nombre
  /** The recipe replaces the cycle. */
  recette_active?: boolean
  /** true */
  recette_repeter?: boolean
  recette?: EtapeDeRecette[]
  /** Node id that receives the cleaning water; lost when missing. */
  effluent_vers?: string
  transfo_active?: boolean
  transformations?: TransformationDeCuve[]
}

/** A change of viscosity or density while an agent and a temperature hold. */
export interface TransformationDeCuve {
  nom?: string
  /** Product id that triggers it, and its least share, %; 0. */
  agent?: string | null
  conc_min_pct?: Nombre
  /** °C; no limit when missing. */
  T_min?: Nombre
  T_max?: Nombre
  /** min; 10. */
  duree_min?: Nombre
  /** mPa·s */
  mu_avant_mpas?: Nombre
  mu_apres_mpas?: Nombre
  /** kg/m³ */
  rho_apres?: Nombre
}

/** What the tank does to the temperature of its contents. */
export interface PropsThermiqueCuve {
  fonction?: '' | 'stockage' | 'chauffe' | 'refroidissement' | 'fermentation' | 'maturation'
  /** None, thermostat, PI controller; `aucune`. */
  regul_T?: 'aucune' | 'tor' | 'proportionnelle'
  /** Set point, °C; 60. Control band, °C; 2. */
  T_consigne_c?: Nombre
  bande_T_c?: Nombre
  /** Hold at the set point, min; 0. `arret` switches off after it. */
  duree_palier_min?: Nombre
  fin_palier?: '' | 'arret'
  /** Storage tolerance, ± °C; 3. */
  tolerance_c?: Nombre
  /** By equipment when empty. */
  isolation?: '' | 'calorifugee' | 'nue'
  programme_actif?: boolean
  /** Steps of `duree_h` at `T_c`, reached at `rampe_c_h` °C per hour. */
  programme?: { duree_h?: Nombre; T_c?: Nombre; rampe_c_h?: Nombre }[]

  /** Extract of the wort, °P; 12. Final attenuation, %; 80. */
  extrait_initial_p?: Nombre
  attenuation_pct?: Nombre
  /** Nominal fermentation time, days; 7, at `T_ref_ferm_c`, °C; 12. */
  duree_ferm_j?: Nombre
  T_ref_ferm_c?: Nombre
  /** Rate factor per 10 °C; 2.2. */
  q10?: Nombre
  /** Highest advised temperature and lethal one, °C; 25 and 40. */
  T_max_ferm_c?: Nombre
  T_max_levure_c?: Nombre
  /** kJ per kg of extract; 590. */
  chaleur_ferm_kjkg?: Nombre
  /** Yeast grown, kg per kg of extract; 0.26. */
  levure_kg_par_kg_extrait?: Nombre
  /** Diacetyl: reduction rate; 3.5. Peak, mg/L; 0.9. */
  k_diacetyle?: Nombre
  diacetyle_pic_mgl?: Nombre
}

/** Jacket (`env`), coil (`serp`) and electric heaters. */
export interface PropsCircuitsCuve {
  double_enveloppe?: boolean
  serpentin?: boolean
  /** kW; 0. */
  resistance_kw?: Nombre
  /** true */
  resistance_marche?: boolean
  /** Height that the jacket covers, %; 80. */
  h_enveloppe_pct?: Nombre
  /** Area of the coil, m²; by the tank's volume when missing. */
  serpentin_m2?: Nombre
  /** W/(m²·K); computed when missing. */
  U_enveloppe?: Nombre
  U_serpentin?: Nombre
  /** Flow of the service fluid, kg/h; by the tank's volume when missing. */
  debit_env_kgh?: Nombre
  debit_serp_kgh?: Nombre
  /** Pressure drop at that flow, bar; 0.5. */
  dp_env_bar?: Nombre
  dp_serp_bar?: Nombre
  /** Design pressure, bar; 6 and 10. */
  p_calcul_env_bar?: Nombre
  p_calcul_serp_bar?: Nombre
  /** Node id of the unit that feeds the circuit when no service line does. */
  enveloppe_util?: string
  serpentin_util?: string
}
