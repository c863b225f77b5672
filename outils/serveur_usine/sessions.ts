import { createHash, randomBytes } from 'node:crypto'
import path from 'node:path'
import { Registre } from './registre.ts'

interface Session {
  compte: string
  /** Milliseconds since 1970. */
  expire: number
}

const HEURE = 3_600_000
const DUREE = 12 * HEURE

export type Sessions = ReturnType<typeof ouvrirSessions>

/** Who is signed in; they stay so when the server starts again. The file holds no key that would open a session. */
export function ouvrirSessions(donnees: string) {
  const registre = new Registre<Record<string, Session>>(path.join(donnees, 'sessions.json'), {})
  const filtrer = (garder: (session: Session, cle: string) => boolean) =>
    registre.modifier((sessions) =>
      Object.fromEntries(Object.entries(sessions).filter(([cle, session]) => garder(session, cle))),
    )

  return {
    /** Answers the key that the browser keeps. */
    async ouvrir(compte: string): Promise<string> {
      const jeton = randomBytes(32).toString('base64url')
      await filtrer(({ expire }) => expire > Date.now())
      await registre.modifier((sessions) => ({
        ...sessions,
        [empreinte(jeton)]: { compte, expire: Date.now() + DUREE },
      }))
      return jeton
    },

    /** The id of the account that this key belongs to. Work keeps a session open. */
    lire(jeton: string): string | undefined {
      const cle = empreinte(jeton)
      const session = Object.hasOwn(registre.valeur, cle) ? registre.valeur[cle] : undefined
      if (!session || session.expire <= Date.now()) return undefined
      if (session.expire < Date.now() + DUREE - HEURE) {
        const prolongee = { ...session, expire: Date.now() + DUREE }
        registre
          .modifier((sessions) => (Object.hasOwn(sessions, cle) ? { ...sessions, [cle]: prolongee } : sessions))
          .catch(() => {}) // it ends a little earlier
      }
      return session.compte
    },

    fermer: (jeton: string) => filtrer((_session, cle) => cle !== empreinte(jeton)),
    /** Ends all sessions of an account but the one of this key. */
    fermerCompte: (compte: string, sauf = '') =>
      filtrer((session, cle) => session.compte !== compte || cle === empreinte(sauf)),
  }
}

const empreinte = (jeton: string) => createHash('sha256').update(jeton).digest('hex')
