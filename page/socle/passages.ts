import { writable } from 'svelte/store'
import type { Secteur } from '#commun/index.ts'
import type { SchemaSim } from '#sim/schema/index.ts'

/**
 * What one page hands to another. The sender sets the request, then `module`; the page that receives it sets it back
 * to null.
 */
const passage = <T>() => writable<T | null>(null)

/** A schematic for the simulation page; without a path it has not been saved. */
export const simAOuvrir = passage<{ fs: SchemaSim; chemin: string | null }>()

export interface SessionAOuvrir {
  /** What the file held, unchecked; null when its text was no JSON. */
  objet: unknown
  chemin: string
  /** The file is one of the previous edition. */
  ancien: boolean
}
/** A session file for the Workshop. */
export const sessionAOuvrir = passage<SessionAOuvrir>()

export interface LigneTransferee<Bloc = unknown> {
  secteur: Secteur
  blocs: Bloc[]
  nom: string
}
/** A line from the guided assistant to the Workshop. */
export const transfertAtelier = passage<LigneTransferee>()
/** A line from the Workshop to the guided assistant. */
export const transfertAssistant = passage<LigneTransferee>()
