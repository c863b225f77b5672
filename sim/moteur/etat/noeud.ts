import type { Circuit } from '#sim/schema/index.ts'
import type { ProprietesProduit, QualiteEau } from './produit.ts'
import type {
  AvancementCycle,
  AvancementRecette,
  AvancementTransformation,
  EtatCascade,
  EtatGateau,
} from './sequence.ts'

/** State of a node. Every record has all fields, so that they keep one shape; the snapshot leaves out the missing ones. */
export interface EtatNoeud extends EtatMatiere, EtatCuve, EtatAppareil, EtatUtilite, EtatEau, EtatSequence {}

/** Matter held and passed. */
export interface EtatMatiere {
  /** Mass held, kg: a tank's contents, what a product or reject node collected, what passes a tee or an in-line unit. */
  m: number
  /** Buffers of an open machine, kg. */
  m_in: number
  m_out: number
  /** Properties of the contents, and of what leaves: another record at machines only. */
  props: ProprietesProduit
  props_out: ProprietesProduit
  /** Hydraulic head of a pass-through node, m; null until solved. */
  H: number | null
  /** The bound of the search at which that head stands. */
  Hborne: 'min' | 'max' | null
  /** Flow that arrives at a pass-through node, m³/s. */
  Qpasse: number
  /** Left at a source, kg; infinite without a limit, null elsewhere. */
  restant: number | null
  /** What left a source in this step, less what came back, and since the start, kg. */
  sortie_pas: number
  sorti_cumul: number
  /** Received by a node that is no machine, kg; returns do not count. */
  entre_cumul: number
  /** Lost by overflow, kg. */
  deborde: number
  /** Density of a source that varies: its mean, kg/m³, and its noise. */
  rho_base: number | undefined
  bruit_rho: number | undefined
  /** Flow that a source in proportional mode was asked for, kg/h. */
  debit_prop_kgh: number | undefined
  /** Mixing at a tee or in-line unit: step of the last one, mass that weighs against a newcomer, mass received in this step, kg. */
  mel_pas: number | undefined
  mel_m: number
  mel_der: number
}

export interface EtatCuve {
  /** Gauge pressure of the gas space, Pa. */
  Pg: number
  /** Gas in a closed tank: absolute pressure × volume, Pa·m³. */
  C_gaz: number | null
  /** Level, % of the total volume. */
  niveau_pct: number
  /** Gauge pressure at the bottom, Pa. */
  p_fond: number
  /** The tank has reached its useful volume: its feed stays shut. */
  verrou_plein: boolean
  /** The agitator turns. */
  agite: boolean
  /** The tank holds its feed back, as far up as it comes. */
  arret_amont: boolean
  /** Product that a bottom draw-off takes. */
  props_recolte: ProprietesProduit | undefined
  /** Heat given by circuits and heaters, and by the heaters alone, kW. */
  P_chauffe_kw: number
  P_res_kw: number
  /** Set point in force, °C. */
  Tc_actuelle: number | null
  /** Role seen at the last step. */
  fonction_prec: string | undefined
  /** Water boiled off, kg. */
  evapore: number
  regT: RegulateurCuve | null
  prog: AvancementProgramme | null
  palier: AvancementPalier | null
  ferm: EtatFermentation | null
  /** Circuits of a tank or machine; `res` for electric heaters. */
  circ: Partial<Record<Circuit | 'res', EtatCircuit>> | undefined
}

/** Temperature controller of a tank. */
export interface RegulateurCuve {
  /** Integral term, -1 to 1. */
  i: number
  /** Thermostat: heating, cooling. */
  chaud: boolean
  froid: boolean
}

export interface AvancementProgramme {
  t0: number
  etape: number
  fini: boolean
  annonce: boolean
  reste_h: number
}

export interface AvancementPalier {
  t0: number
  /** When the set point was reached, s. */
  atteint: number | null
  fini: boolean
  maintien_min: number
}

export interface EtatFermentation {
  /** Progress, 0 to 1. */
  X: number
  /** Released, kg. */
  co2: number
  fini: boolean
  /** At the start: density, kg/m³, and extract, °P. */
  rho0: number
  S0: number
  /** Extract, °P; alcohol, % by volume; diacetyl, mg/L. */
  S: number
  abv: number
  vdk: number
  P_kw: number
  co2_kgh: number
}

export interface EtatCircuit {
  fluide?: string
  /** Id of the feeding unit. */
  source?: string
  T_in?: number
  P_in?: number
  /** Heat to the product; negative when cooling. */
  Q_kw?: number
  debit_kgh?: number
  cond_kgh?: number
  fuite_kgh?: number
  T_out?: number
  P_out?: number
  T_ret?: number
  P_ret?: number
  flash_kgh?: number
  /** Share of a steam surface under condensate, 0 to 0.9. */
  noyade?: number
  /** Command, 0 to 1. */
  ouv?: number
  A?: number
  U?: number
  debit_nom_kgh?: number
}

export type EtatMachine =
  'marche' | 'vidange' | 'remplissage' | 'affame' | 'bloque' | 'nettoyage' | 'debatissage' | 'panne' | 'arret'

/** State of process equipment. */
export interface EtatAppareil {
  /** Of a machine; a water treatment says `service` or `regeneration`. */
  etat: EtatMachine | 'service' | 'regeneration'
  /** Seconds spent in each state. */
  stats: Partial<Record<EtatMachine, number>>
  /** Drift of yield and throughput, -1 to 1. */
  y: number
  perf: number
  /** End of the breakdown in progress, and time of the next one, s; null until drawn. */
  panne_fin: number
  prochaine_panne: number | null
  /** Batch in progress: kg, and its end, s. */
  lot: { m: number; fin: number } | null
  /** Totals, kg. */
  recu: number
  traite: number
  pertes: number
  /** `traite` at the end of the last step. */
  traite_prec: number
  /** Sent to the effluent node, and to each draw-off node, kg. */
  evacue: number
  soutire: Record<string, number> | undefined
  rendement_pct: number | undefined
  debit_kgh: number | undefined
  charge_pct: number | undefined
  /** Filling of a batch: time without feed, s, buffer seen last, kg, start, s. */
  attente: number
  m_in_prec: number
  t_remplit: number | null
  /** Smoothed rate, kg/s, and `recu` seen last. */
  moy: number | undefined
  recu_vu: number
  /** Process water, L; last time at work, s; labour, h. */
  eau_l: number
  t_actif: number | undefined
  mo_h: number
  /** Fuel burnt by a generator, kg. */
  brule: number
  /** Last separation, for display. */
  sep: PartageSeparation | undefined
  /** Cleaning in place: hours run, end of the present one, s, number done. */
  nep: { h: number; fin: number | null; n: number } | null
  nep_eau_l: number

  T_sortie: number | null | undefined
  P_th_kw: number
  U_eff: number | undefined
  eps: number | undefined
  NUT: number | undefined
  ouv_regul: number | null | undefined
  T_service_sortie: number | undefined
  /** Fouling since the start, m²·K/W. */
  encr: number
  ech: DetailEchange | undefined
  debit_comb: number | undefined
  cumul_comb: number
  P_pasto: number | undefined
  log_red: number | undefined

  /** Generation: kW of the last step, kWh since the start, head, m, fuel burnt, methane, Nm³. */
  P_gen_kw: number
  P_cog_kw: number
  elec_kwh: number
  chaleur_kwh: number
  chute_m: number | undefined
  comb_cumul: number
  ch4_nm3: number
  /** Heat of a batch that is still to be booked. */
  chaleur_lot: ChaleurLot | null
  /** An in-line unit is passing an arrival on: what comes back to it meanwhile waits. */
  traverse: boolean
}

/** Heat of a finished batch: the service circuit or the electric burner delivers it over the next cycle. */
export interface ChaleurLot {
  /** Until `reste_s` has passed: heat from the circuit, W, at this service flow, kg/s, and electric power, kW. */
  Q: number
  debit: number
  elec_kw: number
  reste_s: number
}

export interface PartageSeparation {
  /** Mass fraction that stays in the product. */
  y: number
  sortie: Record<string, number>
  rejet: Record<string, number>
}

export interface DetailEchange {
  v_p: number
  Re_p: number
  Pr_p: number
  h_p: number
  v_s: number
  Re_s: number
  h_s: number
  U: number
  Rf: number
  dp_bar: number
}

/** State of a utility unit; `Tu` is missing until its first use. */
export interface EtatUtilite {
  /** Temperature of its fluid, °C. */
  Tu: number | undefined
  /** 0 to 1 */
  charge: number
  /** Energy asked for since it last settled, J, and the smoothed demand, kW. */
  dem: number
  dem_kw: number
  integ: number
  bruleur: boolean
  securite: boolean
  manque_eau: boolean
  Q_kw: number
  P_elec_kw: number
  cumul: { comb: number; elec: number; chaleur: number; vapeur: number; appoint: number; ventile: number } | undefined
  /** Condensate returned to a boiler, kg and J. */
  retour_m: number
  retour_H: number
  /** Scale, mm. */
  tartre_mm: number
  p_bar: number | undefined
  vapeur_kgh: number | undefined
  T_alim: number | undefined
  TH_alim: number | undefined
  rend_eff: number | undefined
  cop: number | undefined
  appoint_kgh: number | undefined
  dispo_pct: number | undefined

  /** Condensate tank: hardness, °f; drawn by boilers, kg and kg/h; inflow, kg and J; flash steam. */
  TH: number
  soutire_bache: number
  soutire_kgh: number | undefined
  vapeur_degaz_kgh: number | undefined
  entree_m: number
  entree_H: number
  flash_kg: number
  flash_prec: number
  flash_kgh: number

  /** Water treatment. */
  use: number
  regen_fin: number
  regens: number
  reactif_kg: number
  traite_m3: number
  debit_m3h: number | undefined
  saturation_pct: number | undefined
  TH_sortie: number | undefined
  cond_uScm: number | undefined
}

export interface EcartQualite {
  k: string
  v: number
  lim: number
  sens: 'min' | 'max'
}

/** Water quality: deviations of the last check; loads and 24-hour average of a discharge. */
export interface EtatEau {
  qualite_ecarts: EcartQualite[] | null
  v_rejet: number
  flux: QualiteEau | undefined
  q24: QualiteEau | undefined
  v24: number
}

/** Sequence control. */
export interface EtatSequence {
  rec: AvancementRecette | null
  cycle: AvancementCycle | null
  transfos: AvancementTransformation[] | null
  cascade_sortie: EtatCascade | undefined
  cascade_entree: EtatCascade | undefined
  gateau: EtatGateau | undefined
  deb: { phase: 'egouttage' | 'debatissage'; t0: number; fin?: number; plein: boolean; duree: boolean } | null
  ferme_ent: boolean
  sature_note: boolean
  recu_gat: number | undefined
  t_arrivee: number | undefined
  t_charge: number | undefined
  n_debat: number
}
