/*
 * Plays one user's whole visit in a headless browser against a server started for the occasion,
 * then checks the files that the server wrote. The browser and the server are opened once and
 * share a temporary data folder. The visit is a single test because its steps build on each other:
 * the password change opens the application, and the saved project is the one opened again.
 */
import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import os from 'node:os'
import path from 'node:path'
import { type Browser, chromium } from 'playwright'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { trouverNavigateur } from '../host/chromium/trouver_navigateur.mjs'
import { ouvrirServeur, type ServeurUsine } from '../outils/serveur_usine/serveur.ts'

/** The page in a plain browser, served by the plant server. */
const donnees = mkdtempSync(path.join(os.tmpdir(), 'essai-usine-'))
let serveur: ServeurUsine
let navigateur: Browser

beforeAll(async () => {
  const page = path.resolve('dist/page')
  // Port 0 lets the system pick a free port; the page is then reached through serveur.adresse.
  serveur = await ouvrirServeur({ donnees, page, exemples: donnees, port: 0, journal: () => {} })
  navigateur = await chromium.launch({ executablePath: trouverNavigateur() })
})
afterAll(async () => {
  await navigateur.close()
  serveur.fermer()
  // The folder may go only once the server has ended, as it could still be using its files.
  await serveur.fin
  rmSync(donnees, { recursive: true })
})

test('sign in, choose a password, save a project on the server, open it again, sign out', async () => {
  const page = await navigateur.newPage({ locale: 'fr-FR' })
  const erreurs: Error[] = []
  // Errors thrown in the page do not fail a test by themselves, so they are gathered here and
  // checked at the end.
  page.on('pageerror', (erreur) => erreurs.push(erreur))
  const bouton = (name: string) => page.getByRole('button', { name, exact: true })

  await page.goto(serveur.adresse)
  await page.getByLabel('Identifiant').fill('admin')
  await page.getByLabel('Mot de passe', { exact: true }).fill(serveur.premierMotDePasse ?? '')
  await bouton('Se connecter').click()
  await page.getByLabel('Nouveau mot de passe', { exact: true }).fill('phrase choisie 1')
  await page.getByLabel('Confirmez le nouveau mot de passe').fill('phrase choisie 1')
  await bouton('Changer de mot de passe').click()

  await page.getByRole('button', { name: 'admin' }).waitFor()
  await page.keyboard.press('Control+s')
  const dialogue = page.getByRole('dialog')
  await dialogue.getByLabel('Nom du fichier').fill('Brassage')
  await dialogue.getByRole('button', { name: 'Enregistrer', exact: true }).click()
  await page.getByText('Projet enregistré').waitFor()
  const fichier = path.join(donnees, 'perso/u-admin/fichiers/Brassage.zarvelprocess')
  expect(JSON.parse(readFileSync(fichier, 'utf8'))).toHaveProperty('format')

  await page.keyboard.press('Control+o')
  await dialogue.getByText('Brassage.zarvelprocess').dblclick()
  await page.getByText('Projet ouvert').waitFor()

  // the session ends before the work is saved: the page stays, and saves once there is a new session
  await page.evaluate(() => Reflect.get(globalThis, '__process').module.set('etapes:minier'))
  await page.locator('.corps .tuiles .carte').first().click()
  await page.locator('.corps input[inputmode=decimal]').first().fill('2513')
  // Only the browser forgets the session; the server still knows it. Putting the same cookies back
  // restores it without a reload, which would lose the unsaved work.
  const cookies = await page.context().cookies()
  await page.context().clearCookies()
  await page.keyboard.press('Control+Shift+S')
  await dialogue.getByText('Connexion requise.').waitFor()
  await page.context().addCookies(cookies)
  await dialogue.getByLabel('Nom du fichier').fill('Broyage')
  await dialogue.getByRole('button', { name: 'Enregistrer', exact: true }).click()
  await page.getByText('Projet enregistré').waitFor()
  // The figure typed before the session was lost must be in the file, which shows that the page
  // kept its state throughout.
  expect(readFileSync(path.join(path.dirname(fichier), 'Broyage.zarvelprocess'), 'utf8')).toContain('2513')

  await page.getByRole('button', { name: 'admin' }).click()
  await bouton('Se déconnecter').click()
  await page.getByLabel('Identifiant').waitFor()
  expect(erreurs).toEqual([])
})
