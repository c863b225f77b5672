import type { Nombre } from './document.ts'

/** The quantities that a condition compares. */
export type GrandeurMesuree =
  | 'temperature'
  | 'niveau'
  | 'masse'
  | 'viscosite'
  | 'masse_volumique'
  | 'debit'
  | 'concentration'
  | 'extrait'
  | 'alcool'
  | 'diacetyle'
  | 'brix'
  | 'solides'

/** A measured value against a threshold. */
export interface Mesure {
  /** Id of a node or line; older files name a tank in `cuve`. */
  objet?: string
  cuve?: string
  grandeur?: GrandeurMesuree
  /** At least, or at most; `>=`. */
  op?: '>=' | '<='
  /** In the unit of the quantity; 0. */
  valeur?: Nombre
  /** Product whose `concentration` is measured. */
  produit?: string
}

/** One term of a receptivity. */
export interface ConditionDeGrafcet extends Mesure {
  /** `mesure` */
  type?: 'mesure' | 'duree' | 'depart' | 'etape' | 'vrai' | 'texte'
  /** `duree`: least time of the steps before, s. */
  duree_s?: Nombre
  /** `etape`: a step of any chart, active or (`inactive`) not. */
  etape?: string
  inactive?: boolean
  /** `texte`: words for the reader, never true. */
  texte?: string
}

/** Command while a step is active: speed or opening, %, or temperature of a tank, °C. */
export interface ActionDeGrafcet {
  cible?: string
  valeur?: Nombre
}

export interface EtapeDeGrafcet {
  id: string
  /** Shown as X<num>. */
  num: number
  nom?: string
  initiale?: boolean
  actions?: ActionDeGrafcet[]
  /** Mirror charts: the plant state that lights the step. */
  etat?: DescripteurMiroir
}

export interface TransitionDeGrafcet {
  id: string
  /** Ids of the steps before and after. */
  de: string[]
  vers: string[]
  /** `et` */
  logique?: 'et' | 'ou'
  /** None: always true. */
  conditions?: ConditionDeGrafcet[]
}

/** A sequential control chart. */
export interface DiagrammeGrafcet {
  id: string
  nom?: string
  /** true */
  actif?: boolean
  etapes: EtapeDeGrafcet[]
  transitions: TransitionDeGrafcet[]
  /** Shows what an object does by itself, and commands nothing. */
  miroir?: boolean
  /** Mirror: id of that object, and which of its automatisms. */
  source?: string
  genre?: GenreMiroir
  /** Proposed by the program, for the tank `cuve`. */
  auto?: boolean
  cuve?: string
}

export type GenreMiroir =
  | 'recette'
  | 'cycle'
  | 'programme'
  | 'cascade'
  | 'nep'
  | 'niveau'
  | 'conditions'
  | 'appareil'
  | 'cuve'
  | 'vanne'
  | 'pompe'

/** State of the plant that lights a step of a mirror chart. */
export type DescripteurMiroir =
  | { k: 'recette'; noeud: string; i: number }
  | { k: 'recette_fin'; noeud: string }
  | { k: 'cycle'; noeud: string; phase: 'remplissage' | 'sejour' | 'vidange' }
  | { k: 'prog'; noeud: string; i: number | 'fin' }
  | { k: 'nep'; noeud: string; nettoyage: boolean }
  | { k: 'cascade'; noeud: string; cote: Cote; ligne: string | null }
  | { k: 'niveau'; el: string; marche: boolean }
  | { k: 'conditions'; el: string; etat: 'attente' | 'marche' | 'defaut' }
  | { k: 'appareil'; noeud: string; etats: string[] }
  | { k: 'pompe'; el: string; etat: 'arret' | 'marche' | 'defaut' }
  | { k: 'vanne'; el: string; etat: 'ouverte' | 'fermee' }
  | { k: 'cuve'; noeud: string; zone: 'normal' | 'haut' | 'bas'; bas: number; haut: number }

/** Sides of a node: its outgoing or its incoming lines. */
export type Cote = 'sortie' | 'entree'
