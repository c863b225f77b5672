import { writable } from 'svelte/store'

interface Ouvrir {
  mode: 'ouvrir'
  /** With its dot. */
  ext: string
}
interface Enregistrer {
  mode: 'enregistrer'
  ext: string
  /** Proposed, without ending. */
  nom: string
  contenu: string | Uint8Array<ArrayBuffer>
}

/** A file of the server, "serveur:<space>/<name>", or one of this computer under its name. */
export interface FichierChoisi {
  chemin: string
  octets: Uint8Array<ArrayBuffer>
}
interface Reponse extends Partial<FichierChoisi> {
  chemin: string
}

export type DemandeFichiers = (Ouvrir | Enregistrer) & { resoudre(reponse: Reponse | null): void }

/** What the server file dialog is asked for; it shows while there is a request. */
export const demandeFichiers = writable<DemandeFichiers | null>(null)

/** Lets the user choose a file, or a place and a name to save under; null when cancelled. */
export function demanderFichierServeur(demande: Ouvrir): Promise<FichierChoisi | null>
export function demanderFichierServeur(demande: Enregistrer): Promise<Reponse | null>
export function demanderFichierServeur(demande: Ouvrir | Enregistrer): Promise<Reponse | null> {
  return new Promise((resoudre) => demandeFichiers.set({ ...demande, resoudre }))
}
