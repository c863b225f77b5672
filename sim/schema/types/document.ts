import type { Secteur } from '#commun/index.ts'
import type { DiagrammeGrafcet } from './grafcet.ts'
import type { LigneSim, ServiceSim } from './lignes.ts'
import type { NoeudSim } from './noeuds.ts'

/**
 * A number that the settings panel may have emptied, or that a file holds as text: read it with `nombreOuDefaut`.
 * The comment of a setting gives the value that holds when it is missing.
 */
export type Nombre = number | null

/** The unit in which a duration is shown; it is stored in the unit of its key. */
export type UniteTemps = 's' | 'min' | 'h' | 'j'
export type UnitesTemps = Record<string, UniteTemps>

export type PhaseProduit = 'liquide' | 'boue' | 'solide' | 'unites'

/** The simulation document: the one record that the editor edits, the engine reads and the file holds. */
export interface SchemaSim {
  /** Marks the file; every save writes it. */
  format?: 'ZarvelProcess-simulation'
  version?: number
  /** Name of the process, and of its files. */
  nom: string
  /** The sector whose catalogue the document was drawn with; `agroalimentaire` when missing. */
  secteur?: Secteur
  /** Product of new tanks and feeds. */
  produit_id?: string
  /** P&ID sheet or elevation; the sheet when missing. */
  vue?: 'feuille' | 'elevation'
  noeuds: NoeudSim[]
  lignes: LigneSim[]
  services?: ServiceSim[]
  operations?: OperationSim[]
  grafcets?: DiagrammeGrafcet[]
  /** The charts stay in the file and have no effect. */
  grafcets_de_cote?: boolean
  /** The user's own products that this document needs, by id. */
  produits_perso?: Record<string, ProduitSim>
  sim?: ReglagesSim
  /** Engine state saved with the file; a living document never holds it. */
  etat_sim?: unknown
}

/** A named group of nodes whose time is measured. */
export interface OperationSim {
  id: string
  nom: string
  /** Node ids, in the order of selection. */
  noeuds: string[]
  /** Time it should take, h; null for none. */
  temps_h?: Nombre
  /** The time is aimed at, or an upper limit. */
  mode?: 'cible' | 'max'
  unites_temps?: UnitesTemps
}

/** Physical properties of a product of the catalogue, or of the user. */
export interface ProduitSim {
  nom: string
  phase?: PhaseProduit | 'pateux'
  /** Density, kg/m³. */
  rho?: Nombre
  /** Dynamic viscosity, Pa·s; of a power-law product at 100 1/s. */
  mu?: Nombre
  /** Vapour pressure, Pa. */
  pv?: Nombre
  /** #RRGGBB */
  couleur?: string
  particules_mm?: Nombre
  /** Bulk density of solids and counted units, kg/m³. */
  rho_vrac?: Nombre
  /** Power law: flow index and consistency, Pa·sⁿ. */
  n?: Nombre
  K?: Nombre
  /** J/(kg·K) */
  cp?: Nombre
  /** W/(m·K) */
  lambda?: Nombre
  /** °C */
  T?: Nombre
  /** Freezing point, °C. */
  gel_c?: Nombre
  /** Dry matter, % by mass. */
  solides_pct?: Nombre
  /** Effluent loads, mg/L, by water-quality parameter. */
  pollution?: Record<string, number> | null
  /** One of the user's own products. */
  perso?: boolean
}

/** Settings of the whole process. */
export interface ReglagesSim {
  /** Reference day, h; 8. */
  duree_h?: Nombre
  /** Throughput that new objects are sized for, kg/h; 1000. */
  debit_ref_kgh?: Nombre
  /** How far yields and rates drift from their typical values, %; 50. */
  variabilite_pct?: Nombre
  /** Random breakdowns. */
  pannes?: boolean
  /** Seed of the random draws; 1. */
  graine?: Nombre
  /** Pipes start full instead of empty. */
  conduites_pleines?: boolean
  /** °C; 30. */
  T_ambiante_c?: Nombre
  /** Wet-bulb temperature, °C; 24. */
  T_humide_c?: Nombre
  /** Hardness of the raw water, °f; 20. */
  TH_eau_f?: Nombre
  /** Share of the produced power that reaches machines and grid, %; 100. */
  rendement_poste_pct?: Nombre
  /** The file keeps the engine state too; true. */
  enregistrer_etat?: boolean
  /** Large equipment is drawn reduced on the sheet; true. */
  symboles_normalises?: boolean
  /** Raised equipment stands on a platform in the elevation; true. */
  supports?: boolean
  style?: 'illustre'
  /** What colours the pipes of the illustrated style. */
  lignes?: 'fluide' | 'etat'
  cartouche?: Cartouche
  /** Unit prices: `electricite_kwh`, `eau_m3`, `soude_kg`, `main_oeuvre_h`, `rejet_m3`, `vente_electricite_kwh`, `comb_<fuel>`. */
  couts?: Record<string, Nombre>
  /** Electrical equipment of a sized line; only kept. */
  electrique?: { op: string; nom: string; appareil: string; nom_appareil: string }[]
  unites_temps?: UnitesTemps
}

/** Title block of the drawing. */
export interface Cartouche {
  /** true */
  afficher?: boolean
  titre?: string
  sous_titre?: string
  entreprise?: string
  auteur?: string
  date?: string
  revision?: string
  numero?: string
}
