/** The settings panel is described by these two records; one routine turns them into controls. */

/** One field. */
export interface DescripteurChamp {
  /** Key of the value in the object's `props`. */
  k: string
  /** French label, translated when it is shown; so are options, help and placeholder. */
  lib: string
  /** List, check box, text, slider; a number when missing. */
  type?: 'sel' | 'bool' | 'txt' | 'range'
  /** Shown after the label; a time unit makes a duration field of it. */
  unite?: string
  aide?: string
  /** The help stands below the field too. */
  aideVisible?: boolean
  options?: readonly (readonly [value: string | number, label: string])[]
  /** Shown while nothing is stored, and never written. */
  def?: unknown
  min?: number
  max?: number
  pas?: number
  /** Placeholder that tells what an empty value means. */
  vide?: string
  /** The value is a member of the object itself. */
  racine?: boolean
  /** The value stands in this record of `props`. */
  sous?: string
  /** Stores nothing: shows `valeur` and acts through `apres`. */
  virtuel?: boolean
  valeur?: unknown
  /** The chosen text is stored as a number. */
  num?: boolean
  apres?: (valeur: unknown) => void
  /** After a change: trace the lines again, redraw, rebuild the panel. */
  geo?: boolean
  redessine?: boolean
  reinspecte?: boolean
}

/** A titled block of fields. */
export interface GroupeChamps {
  /** Title and note, already translated. */
  titre?: string
  note?: string
  noteNiv?: 'avert'
  champs?: DescripteurChamp[]
  /** Adds controls of its own after the fields. */
  custom?: (groupe: HTMLElement) => void
  actions?: { lib: string; fn: () => void }[]
}

/** Label and value of a live reading. */
export type LigneDirecte = [label: string, valeur: string]

/** Result of the schematic check. */
export interface RapportVerif {
  bloquants: string[]
  avertissements: string[]
  ok: string[]
  /** When it was made, ms. */
  t?: number
}
