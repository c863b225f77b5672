import type { Nombre, UnitesTemps } from './document.ts'
import type { Mesure } from './grafcet.ts'
import type { ReglageFluide, UniteRapport } from './noeuds.ts'

/** One end of a line: node id and port. */
export interface Bout<Port extends string = string> {
  noeud: string
  port: Port
}

/** A bend [x, z], m. */
export type Point = [number, number]

/** A pipe or a conveyor. */
export type LigneSim = ConduiteSim | ConvoyeurSim

interface LigneCommune {
  id: string
  /** L-101, or CV-101 for a conveyor. */
  tag: string
  de: Bout<'out'>
  vers: Bout<'in'>
  /** Bends in the elevation and on the sheet; the route is drawn automatically when missing or empty. */
  points?: Point[] | null
  points_feuille?: Point[] | null
  fluide?: ReglageFluide
  unites_temps?: UnitesTemps
}

export interface ConduiteSim extends LigneCommune {
  genre: 'conduite'
  type?: undefined
  props: PropsConduite
  /** In any order: `pos` places them. */
  elements: ElementSim[]
}

export interface ConvoyeurSim extends LigneCommune {
  genre: 'convoyeur'
  /** A conveyor of the catalogue; `bande`. */
  type?: string
  props: PropsConvoyeur
  /** Always empty. */
  elements: ElementSim[]
}

export interface PropsConduite {
  /** Nominal diameter, mm; 50. */
  dn_mm?: Nombre
  /** Material id; `inox`. */
  materiau?: string
  /** Nominal pressure, bar; 10. */
  pn_bar?: Nombre
  /** Real length, m; as drawn when missing. */
  longueur_m?: Nombre
  /** Velocity alarm, m/s; 3. */
  v_max_ms?: Nombre
}

export interface PropsConvoyeur {
  /** kg/h; 5000. */
  capacite_kgh?: Nombre
  /** m/s; 1. */
  vitesse_ms?: Nombre
  largeur_m?: Nombre
  /** Real length, m; as drawn when missing. */
  longueur_m?: Nombre
  /** kW; 2. */
  puissance_kw?: Nombre
  /** true */
  marche?: boolean
  /** `campagne` waits for `seuil_kg` in the hopper (one hour at capacity), then empties it. */
  commande?: 'continue' | 'campagne'
  seuil_kg?: Nombre
  /** People unloading, for the type `manuel`; 2. */
  operateurs?: Nombre
}

/** Pump, valve, instrument or filter on a pipe. */
export type ElementSim = PompeSim | VanneSim | InstrumentSim | FiltreSim

interface ElementCommun {
  id: string
  tag: string
  nom?: string
  /** An element type of the catalogue. */
  type: string
  /** Place along the pipe, 0 to 1 from its start; 0.5. */
  pos?: Nombre
  unites_temps?: UnitesTemps
}

export interface PompeSim extends ElementCommun {
  genre: 'pompe'
  props: PropsPompe
}

export interface VanneSim extends ElementCommun {
  genre: 'vanne'
  props: PropsVanne
}

export interface InstrumentSim extends ElementCommun {
  genre: 'instrument'
  props: PropsElement
}

export interface FiltreSim extends ElementCommun {
  genre: 'filtre'
  props: PropsElement & {
    /** Loss coefficient when clean; 2. */
    k_propre?: Nombre
    /** Mass that clogs it, kg; 50,000. */
    capacite_kg?: Nombre
  }
}

export interface PropsElement {
  /** `pos` in %, kept by the settings panel. */
  pos_pct?: Nombre
}

export interface PropsPompe extends PropsElement, PropsConditions {
  /** true */
  marche?: boolean
  /** Speed, %; 100. */
  vitesse_pct?: Nombre
  /** By hand, fills the tank downstream, empties the one upstream, or pumps by batches. */
  commande?: 'manuelle' | 'niveau_aval' | 'niveau_amont' | 'bachees'
  /** Levels of these commands, %; 20 and 85 (batches 80). */
  seuil_bas_pct?: Nombre
  seuil_haut_pct?: Nombre
  /** Stops before it runs dry. */
  protection_sec?: boolean
  /** Duty: m³/h; 10 and m; 20. */
  q_nom_m3h?: Nombre
  h_nom_m?: Nombre
  /** Relief valve of a positive-displacement pump, bar; 8. */
  pmax_bar?: Nombre
  /** Motor, kW. */
  puissance_kw?: Nombre
  /** By pump type when missing. */
  rendement_pct?: Nombre
  npshr_m?: Nombre
  visc_max_pas?: Nombre
  solides_mm?: Nombre
  glissement?: Nombre
  auto_amorcante?: boolean
  /** The engine sizes the pump, then removes this mark. */
  a_dimensionner?: boolean
  regulation?: Regulation
}

export interface PropsVanne extends PropsElement, PropsConditions {
  /** %; 100. */
  ouverture_pct?: Nombre
  actionneur?: 'manuel' | 'pneumatique' | 'electrique' | 'solenoide' | 'aucun'
  /** Time of a full stroke, s; 2 by hand, else 15. */
  temps_course_s?: Nombre
  /** Where it goes without air or power; `ferme`. */
  securite?: 'ferme' | 'ouvert'
  /** false: air or power has failed. */
  air?: boolean
  /** By valve type when empty. */
  caracteristique?: '' | 'lineaire' | 'egal' | 'rapide' | 'tor'
  /** m³/h at 1 bar; by type and DN when missing. */
  kvs?: Nombre
  regulation?: Regulation
}

/** Control loop of a pump or valve. */
export interface Regulation {
  /** false: the loop is ignored. */
  auto?: boolean
  grandeur?: 'niveau' | 'debit' | 'pression' | 'densite' | 'rapport'
  /** Measured tank or line; the own line when empty. */
  cible?: string
  /** %, m³/h, bar or kg/m³. */
  consigne?: Nombre
  kp?: Nombre
  ti_s?: Nombre
  /** `inverse` turns round the direction deduced from the drawing. */
  action?: '' | 'inverse'
  /** Output before the first run, %. */
  sortie_init?: Nombre
  /** Ratio: the line followed, the dose, its unit. */
  maitre?: string
  rapport?: Nombre
  unite?: UniteRapport
  /** Density switch, with its band, kg/m³; 4. */
  sens?: 'ouvre_si_sup' | 'ouvre_si_inf'
  hysteresis?: Nombre
}

/** Conditions under which a pump or valve may run. */
export interface PropsConditions {
  conditions_actives?: boolean
  conditions?: Mesure[]
  /** How long a reading may stray, s; 30. */
  conditions_tempo_s?: Nombre
  /** Any stop must be reset by hand. */
  conditions_verrou?: boolean
}

/** Utility line between service ports. */
export interface ServiceSim {
  id: string
  tag: string
  de: Bout
  vers: Bout
  props: {
    /** 50 */
    dn_mm?: Nombre
    /** m; 20. */
    longueur_m?: Nombre
    /** Insulated; true. */
    calorifuge?: boolean
  }
  elements?: OrganeSim[]
  points?: Point[] | null
}

/** Circuits of a consumer: jacket, coil, service side of an exchanger. */
export type Circuit = 'env' | 'serp' | 'serv'

export type GenreOrgane = 'detendeur' | 'purgeur' | 'vanne_service' | 'clapet_service' | 'indicateur'

/** Device on a service line. */
export interface OrganeSim {
  id: string
  tag: string
  genre: GenreOrgane
  pos?: Nombre
  props: PropsElement & {
    /** Pressure reducer: bar downstream; 3. */
    p_aval_bar?: Nombre
    /** Steam trap. */
    type?: 'flotteur' | 'thermodynamique' | 'thermostatique' | 'bilame'
    etat?: 'bon' | 'fuit' | 'bloque'
    /** Service valve, %; 100. */
    ouverture_pct?: Nombre
  }
}
