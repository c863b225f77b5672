/*
 * Tests the plant server over HTTP, from signing in to installing an update. Visitors made by
 * visiteur send the requests and carry their own cookie, so several users can act side by side on
 * one server. beforeAll signs in an administrator, an engineer and a read-only user, and the tests
 * share them along with the data folder. Order matters: accounts, files and roles left by one test
 * are used by later ones, and one test replaces the running server while its visitors go on.
 */
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import os from 'node:os'
import path from 'node:path'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { FABRICANT, VERSION } from '#commun/index.ts'
import { argumentsInstalleur, servirFlux } from '../host/faux_flux.ts'
import { routes, type Services } from '../outils/serveur_usine/routes.ts'
import { ouvrirServeur, type ServeurUsine } from '../outils/serveur_usine/serveur.ts'

const dossier = mkdtempSync(path.join(os.tmpdir(), 'essai-usine-'))
/**
 * Kept one level below the temporary folder, so that a file written outside the data would turn up
 * beside it and be noticed.
 */
const donnees = path.join(dossier, 'donnees')
const MOT_DE_PASSE = 'une phrase assez longue 1'
let serveur: ServeurUsine

/** A browser's view of the server: it keeps its cookie. */
function visiteur(origine?: string, adresse = () => serveur.adresse) {
  // Holds the name=value part of the last cookie received, without its attributes; an answer that
  // sets none leaves it as it was.
  let cookie = ''
  return async (methode: string, chemin: string, corps?: object | string) => {
    // The address is worked out for each request, so a visitor follows the server variable when a
    // test assigns a new server. Redirects are not followed, which lets the tests see a 302 and
    // its target.
    const reponse = await fetch(adresse() + chemin, {
      method: methode,
      redirect: 'manual',
      headers: { cookie, ...(origine && { origin: origine }) },
      body: typeof corps === 'object' ? JSON.stringify(corps) : corps,
    })
    cookie = reponse.headers.get('set-cookie')?.split(';')[0] ?? cookie
    const texte = await reponse.text()
    // The type must match exactly: with a charset added, the body would stay plain text and the
    // comparisons with objects would fail.
    const json = reponse.headers.get('content-type') === 'application/json'
    return { statut: reponse.status, entetes: reponse.headers, corps: json ? JSON.parse(texte) : texte }
  }
}
type Visiteur = ReturnType<typeof visiteur>

/** Signs in for the first time, and takes a password of his own. */
async function entrer(id: string, provisoire: string | undefined, demander = visiteur()): Promise<Visiteur> {
  // The sign-in leaves its cookie in demander, which the password change needs; the caller gets
  // that same visitor back, signed in.
  expect(await demander('POST', '/api/connexion', { id, motDePasse: provisoire })).toMatchObject({ statut: 200 })
  const changement = await demander('POST', '/api/motdepasse', { ancien: provisoire, nouveau: MOT_DE_PASSE })
  expect(changement.statut).toBe(200)
  return demander
}

let admin: Visiteur
let ingenieur: Visiteur
let consultation: Visiteur

const ouvrir = (dossierDonnees = donnees, port = 0) =>
  ouvrirServeur({
    donnees: dossierDonnees,
    page: path.resolve('dist/page'),
    exemples: path.join(dossier, 'exemples'),
    port,
    journal: () => {},
  })

beforeAll(async () => {
  mkdirSync(path.join(dossier, 'exemples'))
  writeFileSync(path.join(dossier, 'exemples/Laiterie.zarvelsim'), 'exemple')
  writeFileSync(path.join(dossier, 'secret.zarvelsim'), 'secret')
  const { premierMotDePasse, fermer } = await ouvrir()
  fermer()
  serveur = await ouvrir() // nobody has noted the first password
  expect(serveur.premierMotDePasse).not.toBe(premierMotDePasse)
  admin = await entrer('admin', serveur.premierMotDePasse)
  // The role also serves as the account's id, which is why later tests address the accounts as
  // ingenieur and consultation.
  for (const role of ['ingenieur', 'consultation']) {
    const compte = { id: role, nom: '', role, motDePasse: 'provisoire1' }
    expect(await admin('POST', '/api/comptes', compte)).toMatchObject({ statut: 200 })
  }
  ingenieur = await entrer('ingenieur', 'provisoire1')
  consultation = await entrer('consultation', 'provisoire1')
})
afterAll(async () => {
  serveur.fermer()
  await serveur.fin
  rmSync(dossier, { recursive: true })
})

/** Every request that the server knows, with something in place of the named parts. */
const table = routes({} as Services).map(([methode, chemin, droit]) => ({
  methode,
  chemin: chemin.replace(/:\w+/g, 'x'),
  droit,
}))

test('without a session nothing answers but the sign-in page', async () => {
  // One visitor never had a session, the other had one and ended it; both must get the same
  // refusals.
  for (const demander of [visiteur(), await anciennementConnecte()]) {
    for (const { methode, chemin } of table)
      expect(await demander(methode, chemin), chemin).toMatchObject({
        statut: 401,
        corps: { erreur: 'connexion requise' },
      })
    const page = await demander('GET', '/')
    expect([page.statut, page.entetes.get('location')]).toEqual([302, '/connexion.html'])
    // %69 is the letter i, so this asks for /index.html in another spelling, which must not get
    // round the redirect to the sign-in page.
    expect(await demander('GET', '/%69ndex.html')).toMatchObject({ statut: 404, corps: '' })
  }
  const faux = { id: 'admin', motDePasse: 'provisoire1' }
  // A known and an unknown id get the same answer, so that a failed sign-in does not reveal which
  // accounts exist.
  for (const id of ['admin', 'inconnu'])
    expect(await visiteur()('POST', '/api/connexion', { ...faux, id })).toMatchObject({
      statut: 401,
      corps: { erreur: 'identifiant ou mot de passe incorrect' },
    })
})

async function anciennementConnecte() {
  const demander = visiteur()
  await demander('POST', '/api/connexion', { id: 'ingenieur', motDePasse: MOT_DE_PASSE })
  // Shows that the session did work; without this, the refusals after signing out would prove
  // nothing.
  expect((await demander('GET', '/api/session')).statut).toBe(200)
  await demander('POST', '/api/deconnexion', {})
  return demander
}

test('each role keeps to its rights', async () => {
  for (const { methode, chemin } of table.filter(({ droit }) => droit === 'administrateur'))
    for (const demander of [ingenieur, consultation])
      expect(await demander(methode, chemin), chemin).toMatchObject({ statut: 403 })

  // The file stays in the shared space after this test: the one on listings expects it there, with
  // the engineer as its author.
  const chemin = '/api/fichiers/equipe/Ligne.zarvelsim'
  expect(await ingenieur('PUT', chemin, 'a')).toMatchObject({ statut: 200 })
  expect(await consultation('PUT', chemin, 'b')).toMatchObject({
    statut: 403,
    corps: { erreur: 'écriture interdite dans cet espace' },
  })
  expect(await consultation('DELETE', chemin)).toMatchObject({
    statut: 403,
    corps: { erreur: 'suppression interdite dans cet espace' },
  })
  // The content is still the engineer's, so neither the refused write nor the refused removal
  // touched the file.
  expect((await consultation('GET', chemin)).corps).toBe('a')
  expect(await admin('PUT', '/api/fichiers/exemples/Laiterie.zarvelsim', 'b')).toMatchObject({
    statut: 403,
    corps: { erreur: 'les exemples sont en lecture seule' },
  })

  // the rights of this moment count, not those of the sign-in
  const nommer = (role: string) => admin('PATCH', '/api/comptes/ingenieur', { role })
  // The engineer does not sign in again: the session opened with the old role must lose its right
  // to write at the very next request.
  await nommer('consultation')
  expect((await ingenieur('PUT', chemin, 'c')).statut).toBe(403)
  // The role is given back because the following tests write files as the engineer.
  await nommer('ingenieur')
  expect((await ingenieur('PUT', chemin, 'a')).statut).toBe(200)
})

test('a temporary password opens nothing but its own change', async () => {
  // Made an administrator on purpose: the refusals below can then come only from the temporary
  // password, not from a role that is too low.
  await admin('POST', '/api/comptes', { id: 'nouveau', role: 'administrateur', motDePasse: 'provisoire1' })
  const demander = visiteur()
  await demander('POST', '/api/connexion', { id: 'nouveau', motDePasse: 'provisoire1' })
  // Routes that ask for no more than a session are left out, since the password change itself must
  // remain possible.
  for (const { methode, chemin } of table.filter(({ droit }) => droit !== 'session'))
    expect(await demander(methode, chemin), chemin).toMatchObject({ statut: 403 })
  expect((await demander('GET', '/')).statut).toBe(302)
})

test('no name leads out of a space', async () => {
  const noms = ['../../secret.zarvelsim', '..', '/etc/passwd', 'a\0.zarvelsim', 'a:b', '', '.cache', 'x'.repeat(141)]
  for (const nom of noms)
    for (const methode of ['GET', 'PUT', 'DELETE'])
      for (const espace of ['perso', 'equipe', 'exemples', '../..', 'perso/../..']) {
        // The encoding keeps a slash inside its part of the path: '../../secret.zarvelsim' is sent
        // as '..%2F..%2Fsecret.zarvelsim'. Left as it is, fetch would resolve the climb itself and
        // the server would never see it.
        const chemin = `/api/fichiers/${encodeURIComponent(espace)}/${encodeURIComponent(nom)}`
        const { statut, corps } = await ingenieur(methode, chemin, methode === 'PUT' ? 'volé' : undefined)
        // Which refusal comes depends on the space, the name and the method, so three statuses are
        // accepted; a success or a crash with 500 is not.
        expect([400, 403, 404], `${methode} ${chemin}`).toContain(statut)
        expect(corps).toHaveProperty('erreur')
      }
  // These go to the page's files rather than the spaces: %2e is a dot, %2f a slash and %5c a
  // backslash.
  for (const chemin of ['/..%2f..%2fpackage.json', '/%2e%2e%2f%2e%2e%2fpackage.json', '/..%5c..%5cpackage.json'])
    expect((await ingenieur('GET', chemin)).statut).toBe(404)
  // An id becomes part of a folder name, as in perso/u-ingenieur, so it must obey rules as strict
  // as those for files.
  for (const id of ['../x', '..', 'a/b', 'A', 'a.', '', 'x'.repeat(65)])
    expect(await admin('POST', '/api/comptes', { id, role: 'ingenieur', motDePasse: 'provisoire1' })).toMatchObject({
      statut: 400,
      corps: { erreur: expect.stringMatching('^identifiant invalide') },
    })
  expect(readFileSync(path.join(dossier, 'secret.zarvelsim'), 'utf8')).toBe('secret')
  // Nothing may have appeared beside the data. The update test adds entries to this folder, so it
  // has to come later.
  expect(readdirSync(dossier).sort()).toEqual(['donnees', 'exemples', 'secret.zarvelsim'])
})

test('files by space: listed by ending, replaced in any letter case, each user among his own', async () => {
  const ecrit = await ingenieur('PUT', '/api/fichiers/perso/Ligne%201.zarvelprocess', 'é')
  expect(ecrit.corps).toEqual({ chemin: 'serveur:perso/Ligne 1.zarvelprocess' })
  // The name differs only in its capitals, so this replaces the file instead of adding one. The
  // listing below shows the first spelling with the new size: 'éé' is two letters of two bytes in
  // UTF-8, hence 4.
  await ingenieur('PUT', '/api/fichiers/perso/LIGNE%201.zarvelprocess', 'éé')
  await ingenieur('PUT', '/api/fichiers/perso/autre.zarvelsim', '')
  const liste = await ingenieur('GET', '/api/fichiers/perso?ext=.zarvelprocess')
  expect(liste.corps).toEqual({
    fichiers: [{ nom: 'Ligne 1.zarvelprocess', taille: 4, modifie: expect.stringMatching(/^\d{4}-/) }],
    ecriture: true,
  })
  // The same path gives another user an empty list, because perso stands for the space of whoever
  // asks.
  expect((await consultation('GET', '/api/fichiers/perso?ext=')).corps).toEqual({ fichiers: [], ecriture: true })
  expect((await consultation('GET', '/api/fichiers/equipe?ext=.zarvelsim')).corps).toMatchObject({
    fichiers: [{ nom: 'Ligne.zarvelsim', auteur: 'ingenieur' }],
    ecriture: false,
  })
  const lu = await ingenieur('GET', '/api/fichiers/perso/ligne%201.zarvelprocess')
  // The header makes a browser save the file instead of showing it as a page of this site.
  expect([lu.corps, lu.entetes.get('content-disposition')]).toEqual(['éé', 'attachment'])
  await ingenieur('DELETE', '/api/fichiers/perso/Ligne%201.zarvelprocess')
  expect((await ingenieur('GET', '/api/fichiers/perso/Ligne%201.zarvelprocess')).statut).toBe(404)
})

test('a catalogue that cannot be read is an error, not an empty one', async () => {
  expect((await ingenieur('GET', '/api/perso/appareils')).corps).toEqual({})
  await ingenieur('PUT', '/api/perso/appareils', { perso_a: { nom: 'Pompe' } })
  expect((await ingenieur('GET', '/api/perso/appareils')).corps).toEqual({ perso_a: { nom: 'Pompe' } })
  mkdirSync(path.join(donnees, 'perso/u-ingenieur/produits-simulation.json')) // a folder cannot be read as a file
  // Were the answer an empty catalogue, the page could take it for the real one and save it over
  // the user's records.
  expect((await ingenieur('GET', '/api/perso/produits')).statut).toBe(500)
})

test('accounts: weak passwords, the last administrator, and what ends a session', async () => {
  const changer = (ancien: string, nouveau: string) => ingenieur('POST', '/api/motdepasse', { ancien, nouveau })
  for (const [ancien, nouveau, erreur] of [
    ['faux', `${MOT_DE_PASSE}!`, 'mot de passe actuel incorrect'],
    [MOT_DE_PASSE, 'court 1', 'mot de passe trop faible'],
    [MOT_DE_PASSE, 'sanschiffre', 'mot de passe trop faible'],
    [MOT_DE_PASSE, MOT_DE_PASSE, 'le nouveau mot de passe doit être différent'],
  ] as const)
    expect((await changer(ancien, nouveau)).corps.erreur).toMatch(erreur)

  for (const changement of [{ role: 'ingenieur' }, { actif: false }]) {
    // An earlier test made this account an administrator; switching it off leaves admin as the
    // last active one, which the refusals depend on.
    await admin('PATCH', '/api/comptes/nouveau', { actif: false })
    expect((await admin('PATCH', '/api/comptes/admin', changement)).corps.erreur).toMatch('il doit rester au moins un')
  }
  expect((await admin('DELETE', '/api/comptes/admin')).corps.erreur).toMatch('il doit rester au moins un')
  expect((await admin('PATCH', '/api/comptes/ingenieur', { role: 'roi' })).corps.erreur).toBe('rôle inconnu')

  await admin('PATCH', '/api/comptes/consultation', { actif: false })
  // Switching the account off ends its open session at once, so this visitor cannot be used in the
  // tests that follow.
  expect((await consultation('GET', '/api/session')).statut).toBe(401)
  const { provisoire } = (await admin('PATCH', '/api/comptes/ingenieur', { reinitialiser: true })).corps
  expect((await ingenieur('GET', '/api/session')).statut).toBe(401)
  // The reset ended the session and gave a new temporary password; signing in again renews the
  // shared visitor for the tests below.
  ingenieur = await entrer('ingenieur', provisoire)
  expect(readFileSync(path.join(donnees, 'comptes.json'), 'utf8')).not.toContain(MOT_DE_PASSE)
})

test('whoever guesses passwords is slowed down, also with many tries at once; the others are not', async () => {
  const essayer = (id: string, motDePasse: string) => visiteur()('POST', '/api/connexion', { id, motDePasse })
  for (const id of ['consultation', 'personne']) {
    // The eight tries leave together, so they must be counted as they arrive. If a try counted
    // only after its password had been checked, all eight could slip through; here five are
    // checked and three are turned away.
    const essais = await Promise.all(Array.from({ length: 8 }, (_, i) => essayer(id, `devine ${i}`)))
    expect(essais.map(({ statut }) => statut).sort()).toEqual([401, 401, 401, 401, 401, 429, 429, 429])
  }
  // Sent from the same machine right after the guesses, so the brake must hang on the account's id
  // and not on the sender's address.
  expect((await essayer('admin', MOT_DE_PASSE)).statut).toBe(200)
})

test('another site cannot act in the name of the user', async () => {
  const ailleurs = visiteur('http://ailleurs.example')
  const connexion = { id: 'admin', motDePasse: MOT_DE_PASSE }
  // The password is right, so the refusal can only come from the foreign origin.
  expect(await ailleurs('POST', '/api/connexion', connexion)).toMatchObject({ statut: 403 })
  const ici = visiteur(serveur.adresse)
  expect(await ici('POST', '/api/connexion', connexion)).toMatchObject({ statut: 200 })
})

test('reports are printed', async () => {
  const pdf = await ingenieur('POST', '/api/pdf', { html: '<h1>Rapport</h1>', pied: '' })
  // A PDF file begins with these five characters.
  expect([pdf.corps.slice(0, 5), pdf.entetes.get('content-type')]).toEqual(['%PDF-', 'application/pdf'])
  expect((await ingenieur('POST', '/api/pdf', {})).corps.erreur).toBe('page du rapport absente')
})

test('whoever is signed in stays so when the server starts again', async () => {
  serveur.fermer()
  // The port has to be free before the next server can take it; the same port keeps the address
  // unchanged for the visitors.
  await serveur.fin
  serveur = await ouvrir(donnees, Number(new URL(serveur.adresse).port))
  // There is no first password to announce any more, as the administrator has chosen his own.
  expect(serveur.premierMotDePasse).toBeUndefined()
  // the first request may still take a connection to the old server
  await expect
    .poll(async () => (await ingenieur('GET', '/api/session')).corps)
    .toMatchObject({
      utilisateur: { id: 'ingenieur', nom: '', role: 'ingenieur' },
      mode: 'interne',
      version: VERSION,
    })
})

test('an administrator has the server fetch and install its next version', async () => {
  await servirFlux()
  const liste = path.join(dossier, 'versions.json')
  writeFileSync(
    liste,
    JSON.stringify({ produits: { process: { version: '90.0.1', page: `https://${FABRICANT.site}/` } } }),
  )
  // Set before the second server starts, so that its list of versions comes from the file just
  // written.
  vi.stubEnv('ZARVEL_MAJ_SOURCE', liste)
  // This server gets its own data folder because installing the update ends it, while the shared
  // one must go on.
  const autres = path.join(dossier, 'autre')
  const autre = await ouvrir(autres)
  const demander = await entrer(
    'admin',
    autre.premierMotDePasse,
    visiteur(undefined, () => autre.adresse),
  )

  expect((await demander('GET', '/api/maj')).corps).toMatchObject({ version: '90.0.1', serveur: true, integree: true })
  await demander('POST', '/api/maj/telecharger', {})
  const progression = async () => (await demander('GET', '/api/maj/progression')).corps
  // The request to download does not wait for the end of the transfer, so the progress is asked
  // for until the installer is ready.
  await expect.poll(progression).toEqual({ phase: 'prete', pct: 100 })
  await demander('POST', '/api/maj/installer', {})
  // Nothing here calls fermer: the server must stop by itself once the installation is ordered, or
  // this wait runs into the time limit.
  await autre.fin
  await argumentsInstalleur(`${autres}/maj`).toBe('--silencieux --relancer')
})
