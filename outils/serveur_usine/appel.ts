import type { IncomingMessage } from 'node:http'
import { estObjet } from '#commun/index.ts'
import type { Compte } from './comptes.ts'
import { Refus } from './refus.ts'

/** One request that has passed the checks of its route. */
export interface Appel {
  /** Who calls. */
  compte: Compte
  /** Key of the caller's session. */
  jeton: string
  /** The parts of the path that the route names with a colon. */
  partie(nom: string): string
  parametres: URLSearchParams
  octets(max: number): Promise<Buffer>
  json(max?: number): Promise<Record<string, unknown>>
}

/** An answer that is no JSON. */
export class Octets {
  readonly octets: Uint8Array
  readonly type: string

  constructor(octets: Uint8Array, type: string) {
    this.octets = octets
    this.type = type
  }
}

/** Reads on beyond the limit, without keeping anything: the caller can then hear the refusal. */
export async function lireOctets(requete: IncomingMessage, max: number): Promise<Buffer> {
  const morceaux: Buffer[] = []
  let taille = 0
  for await (const octets of requete) {
    taille += octets.length
    if (taille <= max) morceaux.push(octets)
  }
  if (taille > max) throw new Refus(413, 'corps trop gros pour le serveur')
  return Buffer.concat(morceaux)
}

export async function lireJson(requete: IncomingMessage, max = 1 << 20): Promise<Record<string, unknown>> {
  const octets = await lireOctets(requete, max)
  try {
    const lu: unknown = JSON.parse(new TextDecoder().decode(octets))
    if (estObjet(lu)) return lu
  } catch {
    // answered below
  }
  throw new Refus(400, 'demande illisible')
}
