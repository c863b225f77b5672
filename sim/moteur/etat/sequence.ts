import type { GrandeurMesuree, GrandeurPhase } from '#sim/schema/index.ts'
import type { ProprietesProduit } from './produit.ts'

/** Fill-hold-empty cycle of a tank. Times in s, masses in kg. */
export interface AvancementCycle {
  phase: 'remplissage' | 'sejour' | 'vidange'
  t0: number
  /** Batches started. */
  lot: number
  dernier_recu: number
  recu_prec: number
  recu_lot?: number
  /** `recu_lot` at `dernier_recu`. */
  recu_vu?: number
  m_lot?: number
  duree_h?: number
  reste_h?: number
  m_suivi?: number
  t_suivi?: number
}

/** Recipe of a tank. */
export interface AvancementRecette {
  /** Index of the current step, and its start, s. */
  i: number
  t0: number
  lot: number
  /** kg and m³ charged, by step index. */
  charge: Record<number, number>
  vol: Record<number, number>
  /** Set point, °C. */
  Tc: number | null
  T0?: number | null
  annonce: number
  dernier_flux: number
  /** Mass that this step had moved by then. */
  flux_vu?: number
  m_suivi: number
  fini: boolean
  v_attente?: number | null
  m_debut?: number
  phase?: EtatDePhase | null
}

export interface EtatDePhase {
  i: number
  lot: number
  T0: number
  t_compte: number | null
  atteinte: boolean
  params: { k: number; g: GrandeurPhase; v0: number | string }[]
  avert_conc?: boolean
}

export interface AvancementTransformation {
  /** 0 to 1 */
  X: number
  /** At the start: Pa·s and kg/m³. */
  mu0: number | null
  rho0: number | null
  annonce?: boolean
  agent_ok?: boolean
  T_ok?: boolean
}

/** Turns of the lines at a node. */
export interface EtatCascade {
  /** Time of the last choice, s, and the open line. */
  t: number | null
  actif: string | null
  /** Length of the last step, s. */
  dt?: number
  i?: number
  mode?: 'normal' | 'tampon' | 'reprise'
  rep?: { m0: number; lots0: number; m_suivi: number; t_suivi: number; t0: number } | null
  lot?: {
    en_cours: boolean
    m: number
    parts: Record<string, number>
    dernier: number
    /** `m` at that time. */
    vu?: number
    debut?: number
    dest?: string | null
  }
  cuves?: Record<string, { lots: number; complet: boolean; vu_occupee?: boolean; t_complet?: number }>
  nb_lots?: number
  m_lots?: number
}

/** Cake held by a filter. */
export interface EtatGateau {
  m: number
  /** By `sortie`, `perte` or `v:` and the receiving node. */
  parts: Record<string, { m: number; props: ProprietesProduit; vers?: string }>
}

/** Time that a named operation takes. */
export interface SuiviOperation {
  debut: number | null
  fin: number | null
  depasse: boolean
  masse?: number
  mmax?: number
  m_prec?: number
  t_stable?: number
  duree_h?: number
  ratio?: number | null
  goulot?: string | null
}

/** Active steps of a chart, with the time since when, s. */
export interface ActivationGrafcet {
  actives: Record<string, number>
  /** The cycle-start button was pressed. */
  dcy: boolean
  franchies: number
}

/** What the active steps of the charts ask of a pump, valve or tank. */
export interface ConsigneGrafcet {
  v: number
  Tc: number | null
}

/** The run condition that failed first, with the value measured. */
export interface ConditionFausse {
  objet: string
  grandeur: GrandeurMesuree
  v: number
  seuil: number
}
