import type { PropsAppareil } from './appareil.ts'
import type { PropsCuve } from './cuve.ts'
import type { Nombre, UnitesTemps } from './document.ts'
import type { PropsUtilite } from './utilite.ts'

/** Where matter is stored, treated, fed or leaves. */
export type NoeudSim =
  NoeudCuve | NoeudAppareil | NoeudUtilite | NoeudSource | NoeudProduit | NoeudRebut | NoeudJonction | NoeudGroupe

export type GenreNoeud = NoeudSim['genre']

interface NoeudCommun {
  id: string
  /** P&ID tag, such as TK-101: free text, not always unique. */
  tag: string
  nom?: string
  /** Left edge in the elevation, m. */
  x: number
  /** Left edge and bottom on the sheet, m; missing until the node is placed there. */
  px?: Nombre
  pz?: Nombre
  /** Id of the sub-process block that holds it; missing on the main level. */
  groupe?: string
  /** Drawn with its inlet on the right, on the sheet. */
  miroir?: boolean
  fluide?: ReglageFluide
  unites_temps?: UnitesTemps
}

export interface PropsCommunes {
  /** Bottom above the ground in the elevation, m; 0. */
  z_base_m?: Nombre
  /** Size on the sheet, %; 100. */
  echelle_dessin_pct?: Nombre
  /** Drawn mirrored: set on the drawing's own copies only. */
  _miroir?: boolean
}

/** Lines that take turns at a node. */
export interface PropsCascade {
  /** Fill the tanks downstream one after another. */
  cascade_sorties?: boolean
  /** Empty the tanks upstream one after another. */
  cascade_entrees?: boolean
  /** Node ids in the order of filling; that of the tags when missing. */
  cascade_ordre?: string[]
  /** Shown names of the tanks, by node id. */
  cascade_noms?: Record<string, string>
  /** Batches that a tank receives before the next one takes over; until it is full when missing. */
  cascade_lots_par_cuve?: Nombre
  /** Pause of the arrival that ends a batch, min; 10. */
  cascade_pause_lot_min?: Nombre
  /** When every tank is busy: wait, or send to the buffer tank. */
  cascade_toutes_occupees?: '' | 'tampon'
  /** Node id of the buffer tank. */
  cascade_tampon?: string
}

export interface NoeudCuve extends NoeudCommun {
  genre: 'cuve'
  props: PropsCuve
}

/** Process equipment. */
export interface NoeudAppareil extends NoeudCommun {
  genre: 'operation'
  props: PropsAppareil
}

/** Boiler, chiller, condensate tank, water treatment. */
export interface NoeudUtilite extends NoeudCommun {
  genre: 'utilite'
  props: PropsUtilite
}

export interface NoeudSource extends NoeudCommun {
  genre: 'source'
  props: PropsSource
}

export interface NoeudProduit extends NoeudCommun {
  genre: 'produit'
  props: PropsProduit
}

export interface NoeudRebut extends NoeudCommun {
  genre: 'rebut'
  props: PropsRebut
}

/** Tee: several lines in, several out, no hold-up. */
export interface NoeudJonction extends NoeudCommun {
  genre: 'jonction'
  props: PropsCommunes & PropsCascade
}

/** Sub-process block: a level of the drawing, without matter. */
export interface NoeudGroupe extends NoeudCommun {
  genre: 'groupe'
  props: PropsCommunes & {
    /** Drawn size, m; 3.6 × 2.4. */
    largeur_m?: Nombre
    hauteur_m?: Nombre
  }
}

/** Raw material feed. */
export interface PropsSource extends PropsCommunes, PropsCascade {
  /** Product id; that of the document when missing. */
  produit?: string
  /** Delivery, well or river intake. */
  origine?: '' | 'forage' | 'riviere'
  /** Imposed flow, network under pressure, or a ratio to another line; `debit`. */
  mode?: 'debit' | 'reservoir' | 'proportionnel'
  debit_kgh?: Nombre
  /** Line followed in proportional mode, how much of it (1), and in which unit. */
  suit_ligne?: string
  rapport?: Nombre
  unite_rapport?: UniteRapport
  /** Quantity to feed, kg; 0 for no limit. */
  quantite_kg?: Nombre
  /** Network pressure in reservoir mode, bar; 0. */
  p_bar?: Nombre
  /** °C; 20. */
  T_entree_c?: Nombre
  prix_kg?: Nombre
  /** Open; true. */
  marche?: boolean
  /** Constituents, % by mass by product id; the rest is the product. */
  composition?: Record<string, Nombre>
  /** Analyses of raw water, and the limits it must keep, by parameter. */
  qualite?: Record<string, Nombre>
  qualite_limite?: Record<string, Nombre>
  /** Density variation, ± %; 0. Its period, min; 30. */
  var_densite_pct?: Nombre
  periode_densite_min?: Nombre
  /** Power law; that of the product when missing. */
  rheo_n?: Nombre
  rheo_K?: Nombre
}

export type UniteRapport = 'kg_kg' | 'pct' | 'g_hL' | 'mL_L' | 'L_kg'

export interface PropsProduit extends PropsCommunes, PropsCascade {
  /** Quantity aimed at, kg; 0 for none. */
  objectif_kg?: Nombre
  /** Selling price. */
  prix_kg?: Nombre
}

export interface PropsRebut extends PropsCommunes, PropsCascade {
  /** Waste or by-product, public sewer, river. */
  destination?: '' | 'egout' | 'riviere'
  /** Disposal cost per tonne; negative for a by-product that is sold. */
  cout_t?: Nombre
  /** Discharge limits by parameter, with `ph_min` and `ph_max`. */
  qualite_limite?: Record<string, Nombre>
}

/** Colour that the user chose for the fluid of a node or line. */
export interface ReglageFluide {
  /** Key of the colour table, or `libre`. */
  k?: string
  /** Free colour and its name. */
  coul?: string
  nom?: string
  /** Lines: drawn as an intermittent flow, or as a continuous one. */
  inter?: boolean
  /** Nodes: the incoming line whose colour wins. */
  dominante?: string
  change?: ChangementCouleur
}

/** The contents change colour during the operation. */
export interface ChangementCouleur {
  actif: boolean
  k?: string
  coul?: string
  nom?: string
  /** What measures its progress: `sejour`, `recette:<i>`, `palier`, `transfo`, `lot`, `gf:<step>`. */
  pendant?: string
}
