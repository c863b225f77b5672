/** The plant server: serves the page in its server mode and keeps accounts, files and catalogues in one folder. */
import { mkdirSync } from 'node:fs'
import http, { type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { VERSION } from '#commun/index.ts'
import { imprimer } from '../../host/chromium/impression.ts'
import { trouverNavigateur } from '../../host/chromium/trouver_navigateur.mjs'
import { type Appel, lireJson, lireOctets, Octets } from './appel.ts'
import { type Compte, ouvrirComptes } from './comptes.ts'
import { ouvrirFichiers } from './fichiers.ts'
import { ouvrirMaj } from './maj.ts'
import { lirePage } from './pages.ts'
import { Refus } from './refus.ts'
import { type Droit, type Route, routes } from './routes.ts'
import { ouvrirSessions } from './sessions.ts'

export interface Reglages {
  /** Folder of everything the server keeps. */
  donnees: string
  /** The built page. */
  page: string
  /** Files of the space "exemples". */
  exemples: string
  /** 0 takes a free one. */
  port: number
  /**
   * Gets the stack of any error that is not a `Refus`; the same function is handed on to the
   * update module and to the routes.
   */
  journal(message: string): void
}

export interface ServeurUsine {
  adresse: string
  /** The temporary password of the account "admin", until somebody has signed in. */
  premierMotDePasse: string | undefined
  /**
   * Stops listening and cuts the connections that are still open. It returns at once; wait for
   * `fin` to know that the server has closed.
   */
  fermer(): void
  fin: Promise<void>
}

/**
 * The data folder must exist before the accounts and sessions open in it, and listening comes
 * last, so that no request arrives before the accounts, sessions and route table are ready.
 */
export async function ouvrirServeur({ donnees, page, exemples, port, journal }: Reglages): Promise<ServeurUsine> {
  // With `recursive` a folder that already exists is no error. The mode gives access to its owner
  // alone, and counts only when the folder is created.
  mkdirSync(donnees, { recursive: true, mode: 0o700 })
  const comptes = ouvrirComptes(donnees)
  const sessions = ouvrirSessions(donnees)
  const premierMotDePasse = await comptes.premierMotDePasse()

  const serveur = http.createServer((requete, reponse) => void repondre(requete, reponse))
  const fin = new Promise<void>((resoudre) => serveur.once('close', resoudre))
  // `close` alone waits for open connections, and a browser that keeps one alive would delay
  // `fin`. Cutting them lets the 'close' event come.
  const fermer = () => {
    serveur.close()
    serveur.closeAllConnections()
  }
  // Looked up once, at the start. Without a browser the server still runs, and only printing is
  // refused, with 501.
  const executable = trouverNavigateur()
  const table = routes({
    donnees,
    version: VERSION,
    comptes,
    sessions,
    fichiers: ouvrirFichiers(donnees, exemples),
    maj: ouvrirMaj({ donnees, journal, terminer: fermer, fin }),
    imprimer(html, pied) {
      if (!executable) throw new Refus(501, 'impression impossible : Chromium est absent du serveur')
      return imprimer(executable, html, pied)
    },
    journal,
  })

  async function repondre(requete: IncomingMessage, reponse: ServerResponse): Promise<void> {
    try {
      // `requete.url` holds just a path and its query; the base is there because `URL` wants a
      // full address, and nothing is ever sent to it.
      const url = new URL(requete.url ?? '/', 'http://serveur')
      // GET passes without a look at its origin, so a route that changes something belongs under
      // another method.
      if (requete.method !== 'GET' && !memeOrigine(requete)) throw new Refus(403, 'origine refusée')
      const jeton = lireCookie(requete, nomCookie())
      const compte = comptes.trouver(sessions.lire(jeton))
      // An account that is switched off counts as nobody, even if its session still runs.
      const appelant = compte?.actif ? compte : undefined

      if (!url.pathname.startsWith('/api/')) {
        // The last argument is true only for an active account with a password of its own. With
        // nobody signed in, `undefined === false` gives false.
        const { statut, entetes, corps } = await lirePage(page, url.pathname, appelant?.provisoire === false)
        reponse.writeHead(statut, entetes).end(corps)
      } else if (requete.method === 'POST' && url.pathname === '/api/connexion') {
        // Signing in stands apart from the route table because `verifierDroit` would answer 401 to
        // a caller who has no session yet.
        const { id, motDePasse } = await lireJson(requete)
        const { provisoire } = await comptes.connecter(id, motDePasse)
        const cle = await sessions.ouvrir(String(id))
        // Scripts in the page cannot read the key. The cookie has no end date of its own: the
        // expiry kept by the sessions decides how long the key works.
        reponse.setHeader('set-cookie', `${nomCookie()}=${cle}; Path=/; HttpOnly; SameSite=Lax`)
        envoyer(reponse, { provisoire })
      } else {
        const { route, parties } = trouverRoute(table, requete.method ?? '', url.pathname)
        // The right is checked while this object is built, before the handler runs. The body is
        // read only if the handler calls `octets` or `json`, so a refused caller's body is not
        // parsed.
        const appel: Appel = {
          compte: verifierDroit(appelant, route[2]),
          jeton,
          partie: (nom) => parties.get(nom) ?? '',
          parametres: url.searchParams,
          octets: (max) => lireOctets(requete, max),
          json: (max) => lireJson(requete, max),
        }
        envoyer(reponse, await route[3](appel))
      }
    } catch (erreur) {
      // A `Refus` carries the status and text meant for the user. Anything else goes to the log in
      // full, and the client sees only a plain 500.
      if (!(erreur instanceof Refus)) journal(`EXCEPTION : ${(erreur as Error).stack}`)
      const { statut, message } = erreur instanceof Refus ? erreur : { statut: 500, message: 'erreur du serveur' }
      requete.resume() // a body that nobody reads would hold the answer back
      reponse.statusCode = statut
      envoyer(reponse, { erreur: message })
    }
  }

  /** Servers on one machine share their cookies: the port keeps them apart. */
  const nomCookie = () => `zarvel_session_${numero}`
  // A port that is taken emits 'error', which makes `ouvrirServeur` reject instead of waiting for
  // ever. Only programs on this machine can reach 127.0.0.1.
  await new Promise<void>((resoudre, rejeter) => {
    serveur.once('error', rejeter)
    serveur.listen(port, '127.0.0.1', resoudre)
  })
  // With port 0 the system chooses, so the number is known only now. `nomCookie` reads it too, and
  // therefore must not be called before this point.
  const { port: numero } = serveur.address() as AddressInfo
  return { adresse: `http://127.0.0.1:${numero}`, premierMotDePasse, fermer, fin }
}

/**
 * The first route that fits wins, so the order of the table matters. Pattern `/api/x/:id` with
 * path `/api/x/a%20b` gives the part `id` the value "a b".
 */
function trouverRoute(table: Route[], methode: string, chemin: string) {
  const morceaux = chemin.split('/')
  for (const route of table) {
    const attendus = route[1].split('/')
    // A piece that starts with a colon takes any text but an empty one: `/api/x/` does not fit
    // `/api/x/:id`.
    const convient = attendus.every((attendu, i) => attendu === morceaux[i] || (attendu.startsWith(':') && morceaux[i]))
    if (route[0] !== methode || attendus.length !== morceaux.length || !convient) continue
    // Decoding comes after the split, so an encoded slash stays inside its part and adds no piece
    // to the path.
    const parties = new Map(attendus.map((attendu, i) => [attendu.slice(1), decoder(morceaux[i] ?? '')]))
    return { route, parties }
  }
  throw new Refus(404, 'adresse inconnue')
}

function decoder(morceau: string): string {
  try {
    // Throws on a broken sequence such as `%zz`; the caller then gets a 400 instead of a 500.
    return decodeURIComponent(morceau)
  } catch {
    throw new Refus(400, 'adresse illisible')
  }
}

/**
 * Answers the account so that a handler gets one that is surely there. 401 means nobody is signed
 * in, 403 that this account may not.
 */
function verifierDroit(compte: Compte | undefined, droit: Droit): Compte {
  if (!compte) throw new Refus(401, 'connexion requise')
  // 'session' is the one right that a temporary password leaves open.
  if (droit !== 'session' && compte.provisoire) throw new Refus(403, "changez d'abord votre mot de passe provisoire")
  if (droit === 'administrateur' && compte.role !== 'administrateur')
    throw new Refus(403, 'réservé aux administrateurs')
  return compte
}

/** A page of another site must not act with the user's session. */
function memeOrigine({ headers }: IncomingMessage): boolean {
  return headers.origin === undefined || headers.origin.replace(/^https?:\/\//, '') === headers.host
}

function lireCookie({ headers }: IncomingMessage, nom: string): string {
  const cookies = (headers.cookie ?? '').split('; ')
  // The "=" belongs to the prefix, so the cookie of port 80 is not mistaken for that of port 8080.
  // Without the cookie the answer is an empty text.
  return cookies.find((cookie) => cookie.startsWith(`${nom}=`))?.slice(nom.length + 1) ?? ''
}

/** Files of the users come as a download, never as a page of this site. */
function envoyer(reponse: ServerResponse, valeur: unknown): void {
  // Sets no status: it stays 200 unless the caller has set another. A handler that returns nothing
  // is answered with `{}`, so the client can still parse JSON.
  const estOctets = valeur instanceof Octets
  reponse.setHeader('cache-control', 'no-store')
  reponse.setHeader('x-content-type-options', 'nosniff')
  reponse.setHeader('content-type', estOctets ? valeur.type : 'application/json')
  if (estOctets) reponse.setHeader('content-disposition', 'attachment')
  reponse.end(estOctets ? valeur.octets : JSON.stringify(valeur ?? {}))
}
