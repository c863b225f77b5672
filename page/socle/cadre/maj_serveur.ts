import type { AvisVersion, Langue } from '#commun/index.ts'
import { FABRICANT } from '#commun/index.ts'

export interface AvisMaj extends AvisVersion {
  /** It is the plant server that would be updated, for everybody connected. */
  serveur?: boolean
  /** The server can install it by itself. */
  integree?: boolean
}

/** The updates as the banner drives them: the desktop host's, or those of a plant server. */
export interface OperationsMaj {
  etat(): Promise<AvisMaj | null>
  possible(): Promise<boolean>
  surProgression(suite: (progression: { pct: number }) => void): () => void
  telecharger(): Promise<Fin>
  redemarrer(): Promise<unknown>
  ouvrir(langue: Langue): Promise<unknown>
  plusTard(): Promise<unknown>
}

interface Fin {
  ok: boolean
  raison?: string
}

interface Progression {
  phase: string
  pct: number
  raison?: string
}

export interface MajServeur extends OperationsMaj {
  progression(): Promise<Progression | null>
  /** Follows a download under way, whoever started it. */
  suivre(): Promise<Fin>
  /** Answers why the new version did not come; when it does, the page loads anew. */
  redemarrer(): Promise<string>
}

const attendre = (ms: number) => new Promise((suite) => setTimeout(suite, ms))

export function majServeur(recharger = () => location.reload()): MajServeur {
  let avis: AvisMaj | null = null
  let suite: (progression: { pct: number }) => void = () => {}
  const progression = () => lire<Progression>('/api/maj/progression')

  async function suivre(): Promise<Fin> {
    while (true) {
      const etat = await progression()
      if (etat) suite(etat)
      if (etat && etat.phase !== 'telechargement') return { ok: etat.phase === 'prete', raison: etat.raison }
      await attendre(1000)
    }
  }

  return {
    progression,
    suivre,
    async etat() {
      avis = await lire<AvisMaj>('/api/maj')
      return avis
    },
    possible: async () => avis?.integree === true,
    surProgression(rappel) {
      suite = rappel
      return () => {
        suite = () => {}
      }
    },
    async telecharger() {
      await envoyer('/api/maj/telecharger')
      return suivre()
    },
    async redemarrer() {
      const debut = Date.now()
      await envoyer('/api/maj/installer')
      while (Date.now() - debut < 360_000) {
        await attendre(3000)
        const session = await lire<{ version?: string }>('/api/session')
        if (avis && session?.version === avis.version) {
          recharger()
          return ''
        }
        const etat = await progression()
        if (etat?.phase === 'echec') return etat.raison ?? ''
      }
      return 'delai'
    },
    // the maker sends the link to the server's administrator
    ouvrir: async () => location.assign(`mailto:${FABRICANT.contact}`),
    plusTard: () => envoyer('/api/maj/plus-tard'),
  }
}

/** Null while the server does not answer: it may be starting again, and leave a request hanging. */
async function lire<T>(url: string): Promise<T | null> {
  try {
    const reponse = await fetch(url, { credentials: 'same-origin', signal: AbortSignal.timeout(15_000) })
    return reponse.ok ? await reponse.json() : null
  } catch {
    return null
  }
}

async function envoyer(url: string): Promise<void> {
  const headers = { 'Content-Type': 'application/json' }
  await fetch(url, { method: 'POST', credentials: 'same-origin', headers, body: '{}' }).catch(() => {})
}
