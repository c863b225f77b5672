import type { ProprietesProduit } from './produit.ts'
import type { ConditionFausse } from './sequence.ts'

/** State of a pipe or conveyor. */
export interface EtatLigne {
  /** Volume flow, m³/s; positive from start to end. */
  Q: number
  /** `Q` as a flow meter read it at the end of the last step. */
  Q_mes: number
  /** Mass flow taken upstream and delivered downstream, kg/s. */
  mdot: number
  mdot_aval: number
  /** A source imposes the flow. */
  impose: boolean
  /** Filled part of the volume, 0 to 1. */
  fill: number
  /** Full, and flowing through. */
  amorce: boolean
  /** Mean velocity, m/s, and that of the last diagnosis. */
  v: number
  v_prec: number
  Re: number
  props: ProprietesProduit | null
  /** Density and properties with which the contents were last counted. */
  rho_suivi: number | undefined
  props_suivi: ProprietesProduit | undefined
  /** Highest discharge pressure, Pa gauge. */
  p_max: number
  /** How long a slurry has been too slow, s. */
  t_lent: number

  /** Conveyor: kg in each cell from the loading end, and the part of a cell travelled. */
  cellules: number[] | null
  avance: number
  /** ° */
  pente: number
  /** Downstream takes nothing more. */
  bloque: boolean
  /** kg on the belt. */
  charge: number
  /** A campaign is running. */
  camp: boolean
  mo_h: number
  panne_fin: number

  /** Kept for readers of older states. */
  dp: number
  pts: Record<string, never>
}

/** State of a pump, valve, instrument or filter. */
export interface EtatElement {
  /** Opening of a valve, %, and the one asked for. */
  ouverture: number
  consigne: number | undefined
  /** Effective speed of a pump, %. */
  vitesse_eff: number | undefined
  marche: boolean
  /** Pump: head, m, flow, m³/h, shaft power, kW. */
  H: number
  Q: number
  P_kw: number
  /** NPSH available, m. */
  npsha: number | null
  /** What is left of the head under cavitation, 0.2 to 1. */
  cavite: number | undefined
  /** Gauge pressures, Pa: here, at suction, at discharge. */
  p_amont: number
  p_asp: number
  p_ref: number
  /** Viscosity parameter of the Hydraulic Institute. */
  B: number
  /** Positive-displacement pump: pressure rise, Pa; its relief valve is open. */
  dp: number
  soupape: boolean
  /** Time of overload and time without flow, s. */
  surcharge: number
  t_debit_nul: number
  /** Tripped by its motor protection. */
  declenche: boolean
  panne_fin: number
  prochaine_panne: number | null
  /** Clogging of a filter, 0 to 1. */
  colmatage: number
  /** Reading of an instrument. */
  valeur: number | undefined

  /** Memories of level command, batches and dry-run stop. */
  auto: boolean | undefined
  bach: boolean | undefined
  arret_sec: boolean | undefined
  /** Run conditions. */
  permis: boolean | undefined
  verrou: boolean | undefined
  t_marche: number | null | undefined
  faux0: number | null | undefined
  grace_fin: number | undefined
  cond_faux: ConditionFausse | null | undefined
  /** Control loop: output, %, error, reading, set point. */
  integ: number | null
  err_prec: number | undefined
  pv: number | undefined
  sp: number | undefined
  /** Density switch: open. */
  tor: boolean | undefined
  /** Ratio loop: filtered flows, totals, doses, time out of tolerance, s. */
  sp_f: number | undefined
  pv_f: number | undefined
  mm_f: number | undefined
  mQ_f: number | undefined
  cumD: number | undefined
  cumM: number | undefined
  cumQ: number | undefined
  dose_moy: number | null | undefined
  sp_kgh: number | undefined
  pv_kgh: number | undefined
  t_ecart: number | undefined
}

/** State of a service line. */
export interface EtatLigneService {
  /** Pressure drop, Pa, smoothed. */
  dp: number
  phase?: 'vapeur' | 'condensat' | 'liquide'
  T?: number
  P?: number
  debit_kgh?: number
  v?: number
  rho?: number
  Re?: number
  fluide?: string
  pertes_kw?: number
}
