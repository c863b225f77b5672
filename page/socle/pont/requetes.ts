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
  const reponse = await fetch(url, {
    credentials: 'same-origin',
    ...options,
    headers: { 'Content-Type': 'application/json', ...options.headers },
  })
  // the session has expired; its own request only asks whether there is one
  if (reponse.status === 401 && modeServeur && !url.startsWith('/api/session')) location.assign('/connexion.html')
  if (!reponse.ok) throw await refus(reponse)
  return reponse.json().catch(() => undefined)
}

export async function lireFichierServeur(espace: string, nom: string): Promise<Uint8Array<ArrayBuffer>> {
  return octets(await fetch(adresseFichier(espace, nom), { credentials: 'same-origin' }))
}

/** Answers the server's path of the written file. */
export async function ecrireFichierServeur(
  espace: string,
  nom: string,
  contenu: string | BufferSource,
): Promise<string> {
  const reponse = await fetch(adresseFichier(espace, nom), {
    method: 'PUT',
    credentials: 'same-origin',
    headers: { 'Content-Type': 'application/octet-stream' },
    body: contenu,
  })
  if (!reponse.ok) throw await refus(reponse)
  return (await reponse.json()).chemin
}

export const adresseFichier = (espace: string, nom: string): string =>
  `/api/fichiers/${espace}/${encodeURIComponent(nom)}`

export async function imprimerServeur(html: string, pied?: string): Promise<Uint8Array<ArrayBuffer>> {
  const reponse = await fetch('/api/pdf', {
    method: 'POST',
    credentials: 'same-origin',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ html, pied }),
  })
  return octets(reponse)
}

async function octets(reponse: Response): Promise<Uint8Array<ArrayBuffer>> {
  if (!reponse.ok) throw await refus(reponse)
  return new Uint8Array(await reponse.arrayBuffer())
}

async function refus(reponse: Response): Promise<Error> {
  const corps = await reponse.json().catch(() => null)
  return new Error(corps?.erreur || `HTTP ${reponse.status}`)
}
