/** What the page can ask of the server, and who may ask it. */
import { APPAREILS, ecrireCatalogue, estCatalogue, lireCatalogue, PRODUITS } from '../../host/catalogues.ts'
import { MIO, texteDans } from '../../host/verifications.ts'
import { type Appel, Octets } from './appel.ts'
import { type Comptes, ROLES } from './comptes.ts'
import { dossierPersonnel, type Fichiers } from './fichiers.ts'
import type { MajServeur } from './maj.ts'
import { Refus } from './refus.ts'
import type { Sessions } from './sessions.ts'

/**
 * session: signed in, even with a temporary password that has to be changed first;
 * compte: signed in; administrateur: signed in with that role.
 */
export type Droit = 'session' | 'compte' | 'administrateur'
/**
 * A part with a colon, as in "/api/comptes/:id", is read with partie('id'). A handler returns a
 * value for JSON or an Octets for raw bytes, and refuses by throwing Refus.
 */
export type Route = [methode: string, chemin: string, droit: Droit, traiter: (appel: Appel) => unknown]

export interface Services {
  donnees: string
  version: string
  comptes: Comptes
  sessions: Sessions
  fichiers: Fichiers
  maj: MajServeur
  imprimer(html: string, pied: string): Promise<Uint8Array>
  journal(message: string): void
}

/**
 * Builds the table from the services. The handlers keep no state of their own: they read the
 * request, call a service and pass on its answer, so the rules about accounts and files live in
 * those services.
 */
export const routes = ({
  donnees,
  version,
  comptes,
  sessions,
  fichiers,
  maj,
  imprimer,
  journal,
}: Services): Route[] => [
  [
    'GET',
    '/api/session',
    'session',
    ({ compte: { id, nom, role, provisoire } }) => ({
      utilisateur: { id, nom, role },
      mode: 'interne',
      version,
      provisoire,
    }),
  ],
  ['POST', '/api/deconnexion', 'session', ({ jeton }) => sessions.fermer(jeton)],
  [
    'POST',
    '/api/motdepasse',
    'session',
    async ({ compte, jeton, json }) => {
      const { ancien, nouveau } = await json()
      await comptes.changerMotDePasse(compte, ancien, nouveau)
      // Comes after the change, so a wrong current password throws first and closes nothing. The
      // caller's own key goes along here, unlike in the two administrator routes below.
      await sessions.fermerCompte(compte.id, jeton)
    },
  ],

  ['GET', '/api/comptes', 'administrateur', () => ({ comptes: comptes.liste(), roles: ROLES })],
  ['POST', '/api/comptes', 'administrateur', async ({ json }) => comptes.creer(await json())],
  [
    'PATCH',
    '/api/comptes/:id',
    'administrateur',
    async ({ partie, json }) => {
      const provisoire = await comptes.modifier(partie('id'), await json())
      // A new password or a disabled account ends the sessions, and so does an account that has
      // vanished meanwhile, since its actif is then undefined. A change of role alone leaves them
      // open.
      if (provisoire || !comptes.trouver(partie('id'))?.actif) await sessions.fermerCompte(partie('id'))
      // When no reset was asked for, provisoire is undefined and JSON leaves it out, so the page
      // receives an empty object.
      return { provisoire }
    },
  ],
  [
    'DELETE',
    '/api/comptes/:id',
    'administrateur',
    async ({ partie }) => {
      // Deletion goes first: if it is refused, for an unknown id or the last active administrator,
      // the sessions stay as they were.
      await comptes.supprimer(partie('id'))
      await sessions.fermerCompte(partie('id'))
    },
  ],

  [
    'GET',
    '/api/fichiers/:espace',
    'compte',
    ({ compte, partie, parametres }) => fichiers.lister(partie('espace'), parametres.get('ext') ?? '', compte),
  ],
  [
    'GET',
    '/api/fichiers/:espace/:nom',
    'compte',
    async ({ compte, partie }) =>
      new Octets(await fichiers.lire(partie('espace'), partie('nom'), compte), 'application/octet-stream'),
  ],
  [
    'PUT',
    '/api/fichiers/:espace/:nom',
    'compte',
    async ({ compte, partie, octets }) => ({
      chemin: await fichiers.ecrire(partie('espace'), partie('nom'), await octets(200 * MIO), compte),
    }),
  ],
  [
    'DELETE',
    '/api/fichiers/:espace/:nom',
    'compte',
    ({ compte, partie }) => fichiers.supprimer(partie('espace'), partie('nom'), compte),
  ],

  ...[['produits', PRODUITS] as const, ['appareils', APPAREILS] as const].flatMap(([nom, sorte]): Route[] => [
    [
      'GET',
      `/api/perso/${nom}`,
      'compte',
      ({ compte }) => lireCatalogue(dossierPersonnel(donnees, compte.id), sorte, journal),
    ],
    [
      'PUT',
      `/api/perso/${nom}`,
      'compte',
      async ({ compte, json }) => {
        // Catalogues need their own limit, since lireJson stops at 1 MiB (1 << 20) by default.
        const catalogue = await json(50 * MIO)
        // Checked before the write, so a refused body leaves the stored catalogue as it was.
        if (!estCatalogue(catalogue)) throw new Refus(413, 'corps trop gros pour le serveur')
        await ecrireCatalogue(dossierPersonnel(donnees, compte.id), sorte, catalogue)
      },
    ],
  ]),

  ['GET', '/api/etat', 'compte', () => ({ version })],
  [
    'POST',
    '/api/pdf',
    'compte',
    async ({ json }) => {
      const { html, pied } = await json(200 * MIO)
      // The report itself is required and is refused before any printing starts. The footer is
      // optional: a pied that is no string is replaced by an empty one.
      if (!texteDans(html, 200 * MIO)) throw new Refus(400, 'page du rapport absente')
      return new Octets(await imprimer(html, typeof pied === 'string' ? pied : ''), 'application/pdf')
    },
  ],

  // an update stops the server for everybody: only administrators hear of it
  ['GET', '/api/maj', 'compte', ({ compte }) => (compte.role === 'administrateur' ? maj.avis() : null)],
  ['GET', '/api/maj/progression', 'administrateur', () => maj.progression()],
  ['POST', '/api/maj/plus-tard', 'administrateur', () => maj.plusTard()],
  ['POST', '/api/maj/telecharger', 'administrateur', () => maj.telecharger()],
  ['POST', '/api/maj/installer', 'administrateur', () => maj.installer()],
]
