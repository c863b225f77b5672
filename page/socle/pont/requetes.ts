import { get } from 'svelte/store'
import { tx } from '#commun/index.ts'
import { annoncer } from '../annonces.ts'
import { langue, traduireTexte } from '../langue.ts'
import { modifie } from '../reglages.ts'

/** The plant server marks the pages it serves. */
export const modeServeur: boolean =
  'document' in globalThis && document.querySelector('meta[name="zarvel-serveur"]') !== null

/** Answer of `/api/session`. */
export interface SessionServeur {
  utilisateur: { id: string; nom: string; role: string }
  /** Who keeps the passwords: the server, the company's portal, nobody. */
  mode: 'interne' | 'proxy' | 'off'
  /** Build version that the server runs. */
  version?: string
}

/** Asks the plant server; a refusal is thrown with its French text, for `traduireErreurServeur`. */
export async function requeteServeur<T = Record<string, unknown>>(url: string, options?: RequestInit): Promise<T> {
  return ((await demanderJSON(url, options)) ?? {}) as T
}

/** The same without mercy for an answer that is no JSON: undefined instead of an empty record. */
export async function demanderJSON(url: string, options: RequestInit = {}): Promise<unknown> {
  const headers = { 'Content-Type': 'application/json', ...options.headers }
  const reponse = await joindre(url, { ...options, headers }, 60_000)
  // the request for the session itself only asks whether there is one
  if (reponse.status === 401 && modeServeur && !url.startsWith('/api/session')) seReconnecter()
  if (!reponse.ok) throw await refus(reponse)
  return reponse.json().catch(() => undefined)
}

/** The session has expired. The page would take unsaved work with it, so it then stays. */
function seReconnecter(): void {
  if (!get(modifie)) {
    location.assign('/connexion.html')
    return
  }
  const texte = tx(
    'Votre session a expiré. Connectez-vous dans un autre onglet, puis enregistrez ici.',
    'Your session has expired. Sign in from another tab, then save here.',
  )
  annoncer(traduireTexte(texte, get(langue)), 8000)
}

export async function lireFichierServeur(espace: string, nom: string): Promise<Uint8Array<ArrayBuffer>> {
  return octets(await joindre(adresseFichier(espace, nom)))
}

const ecritures = new Map<string, Promise<string>>()

/** Answers the server's path of the written file. Writes to one file follow each other: the last call decides. */
export function ecrireFichierServeur(espace: string, nom: string, contenu: string | BufferSource): Promise<string> {
  const adresse = adresseFichier(espace, nom)
  const ecrire = () => envoyerFichier(adresse, contenu)
  const ecriture = (ecritures.get(adresse) ?? Promise.resolve()).then(ecrire, ecrire)
  ecritures.set(adresse, ecriture)
  return ecriture
}

async function envoyerFichier(adresse: string, contenu: string | BufferSource): Promise<string> {
  const headers = { 'Content-Type': 'application/octet-stream' }
  const reponse = await joindre(adresse, { method: 'PUT', headers, body: contenu })
  if (!reponse.ok) throw await refus(reponse)
  const { chemin } = (await reponse.json().catch(() => null)) ?? {}
  // a proxy may answer in the server's place: nothing has then been written
  if (typeof chemin !== 'string') throw sansReponse()
  return chemin
}

export const adresseFichier = (espace: string, nom: string): string =>
  `/api/fichiers/${espace}/${encodeURIComponent(nom)}`

export async function imprimerServeur(html: string, pied?: string): Promise<Uint8Array<ArrayBuffer>> {
  const headers = { 'Content-Type': 'application/json' }
  return octets(await joindre('/api/pdf', { method: 'POST', headers, body: JSON.stringify({ html, pied }) }))
}

/** The server is away, hangs, or something else answers for it. */
export const sansReponse = () => new Error('le serveur ne répond pas')

/** Files and reports may take some minutes. */
async function joindre(url: string, options: RequestInit = {}, patience_ms = 600_000): Promise<Response> {
  try {
    return await fetch(url, { credentials: 'same-origin', signal: AbortSignal.timeout(patience_ms), ...options })
  } catch {
    throw sansReponse()
  }
}

async function octets(reponse: Response): Promise<Uint8Array<ArrayBuffer>> {
  if (!reponse.ok) throw await refus(reponse)
  return new Uint8Array(await reponse.arrayBuffer())
}

async function refus(reponse: Response): Promise<Error> {
  const corps = await reponse.json().catch(() => null)
  return new Error(corps?.erreur || `HTTP ${reponse.status}`)
}
