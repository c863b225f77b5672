import type { Nombre, UnitesTemps } from './document.ts'
import type { GrandeurMesuree } from './grafcet.ts'

export type TypeEtape =
  'charger' | 'ajout' | 'temperature' | 'maintenir' | 'phase' | 'recolte' | 'attendre' | 'vider' | 'nep'

/** One step of a tank's recipe. Which settings count depends on its type. */
export interface EtapeDeRecette {
  type: TypeEtape
  /** Free name. */
  nom?: string
  unites_temps?: UnitesTemps

  /** `charger`, `recolte`, `vider`: line id; `vider` without one opens every outlet. */
  ligne?: string | null
  /** `charger`, `ajout`, `recolte`: how much; 0. */
  quantite?: Nombre
  /** `kg`; `kg_par_kg` counts from what step `ref_etape` (1) charged. */
  unite?: 'kg' | 'L' | 'kg_par_kg' | 'pct' | 'pct_contenu'
  ref_etape?: Nombre
  /** Product added (`eau`), drawn off (`levure`), aimed at or measured. */
  produit?: string
  /** `charger`: ends after this time without arrival, min; 0 for never. */
  fin_attente_min?: Nombre
  /** `recolte`: share of the tank's contents in what leaves, %; 0. */
  entraine_pct?: Nombre

  /** `temperature`, `phase`: set point, °C. */
  T_c?: Nombre
  /** `maintenir`, `phase`: min; 0. `nep`: 30. */
  duree_min?: Nombre
  /** `phase`: the set point is given at once, or in a ramp over the duration. */
  T_facon?: 'debut' | 'progressif'
  /** `phase`: the duration counts from the start, or once the set point is reached. */
  duree_depuis?: 'debut' | 'atteinte'
  parametres?: ParametreDePhase[]

  /** `attendre`: until the quantity passes `valeur`, at most `duree_max_min`; 0 for no limit. */
  grandeur?: GrandeurMesuree
  op?: '<=' | '>='
  valeur?: Nombre
  duree_max_min?: Nombre

  /** `vider`: level that counts as empty, %; 2. */
  jusqua_pct?: Nombre
  /** `nep`: water, L; 1000, and caustic soda, kg; 0. */
  eau_l?: Nombre
  soude_kg?: Nombre
}

export type GrandeurPhase =
  'temperature' | 'viscosite' | 'masse_volumique' | 'ph' | 'extrait' | 'concentration' | 'couleur'

/** A property that a phase imposes on the contents. */
export interface ParametreDePhase {
  grandeur?: GrandeurPhase
  valeur?: Nombre
  facon?: 'debut' | 'progressif'
  produit?: string
  /** `couleur`: key of the colour table, or `libre`, and the colour, #RRGGBB. */
  k?: string
  coul?: string
}
