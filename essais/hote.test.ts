/*
 * Drives one running application through its window, its page and the files on disk. Code
 * evaluated in the page calls the host, and a test then checks the returned value, the log or the
 * folder. Programs of the system are replaced by small shell scripts in a folder placed first in
 * PATH, which exchange files with the tests. The tests share the application, the window and the
 * folder, so their order matters: the last one leaves the page in an endless loop.
 */
import { execFile } from 'node:child_process'
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { promisify } from 'node:util'
import { afterAll, beforeAll, expect, onTestFinished, test } from 'vitest'
import { argumentsInstalleur, servirFlux } from '../host/faux_flux.ts'
import type { Fenetre } from '../host/plateforme.ts'
import { creerApplication } from './fenetre.ts'

/** The host's channels, from the page to the disk; each test goes on where the one before it stopped. */
const { application, dossier, dansLaPage, journal, demarrer, effacer } = creerApplication()
const fichier = (nom: string) => path.join(dossier, nom)

/** Starts the program a second time, from the folder of the test. */
const lancerEncore = (...args: string[]) =>
  promisify(execFile)(process.execPath, [path.resolve('dist/hote/principal.js'), ...args], { cwd: dossier })

/**
 * Set by the wrapper around ouvrirFenetre in beforeAll; it may be null, hence the optional calls
 * below.
 */
let fenetre: Fenetre | null

/** Stands in for the system's dialogs: keeps the question and gives the answer that the test has left. */
const ZENITY = `#!/bin/sh
printf '%s\\n' "$@" > '${fichier('question')}'
cat '${fichier('reponse')}'`
/**
 * The answer stays in its file until the next call, so a later dialog would be given it again.
 */
const repondre = (reponse: string) => writeFileSync(fichier('reponse'), reponse)

beforeAll(async () => {
  mkdirSync(fichier('programmes'))
  writeFileSync(fichier('programmes/zenity'), ZENITY, { mode: 0o700 })
  // The folder goes in front, so that its scripts win over installed programs of the same name.
  process.env.PATH = `${fichier('programmes')}:${process.env.PATH}`
  for (const nom of ['depart.zarvelprocess', 'pendant.zarvelsim', 'apres.zarvelsim']) writeFileSync(fichier(nom), '{}')

  // Taken out before it is replaced: looked up inside the wrapper, it would be the wrapper itself,
  // calling itself without end.
  const { ouvrirFenetre } = application
  application.ouvrirFenetre = async (reglages) => {
    fenetre = await ouvrirFenetre(reglages)
    const source = 'window.recus = []; zarvelProcess.surFichier(({ chemin }) => recus.push(chemin))'
    // The script runs in a new document ahead of the page's own scripts. It must be registered
    // before the page loads, or the list of received files would not exist.
    await application.page().commande('Page.addScriptToEvaluateOnNewDocument', { source })
    await lancerEncore('pendant.zarvelsim') // the page has not loaded yet
    return fenetre
  }
  await demarrer(fichier('depart.zarvelprocess'))
})
afterAll(effacer)

test('the page receives the file of the last launch before it listened, then those that follow', async () => {
  const recus = () => dansLaPage('recus')
  // The start file is missing from the list: of the two files that came before the page listened,
  // the later one replaced the earlier.
  await expect.poll(recus).toEqual([fichier('pendant.zarvelsim')])
  // The option must be skipped, and the relative name completed with the folder in which the
  // second launch runs.
  await lancerEncore('--option', 'apres.zarvelsim')
  await expect.poll(recus).toEqual([fichier('pendant.zarvelsim'), fichier('apres.zarvelsim')])
  expect(journal().match(/=== démarrage/g)).toHaveLength(1)
  expect(journal()).toContain(`fichier ${fichier('depart.zarvelprocess')}, arguments`)

  // the file opened last is the one that stays
  for (const [chemin, taille] of [
    ['grand', 20 << 20],
    ['petit', 1],
  ] as const)
    fenetre?.emettre('process:fichier', { chemin, contenu: 'x'.repeat(taille) })
  // slice(2) drops the two files received above. The first message carries 20 << 20 = 20,971,520
  // characters and the second just one, so a small message overtaking a large one would show here.
  await expect.poll(async () => ((await recus()) as string[]).slice(2)).toEqual(['grand', 'petit'])
})

test('the host saw the local storage before the page wrote to it', async () => {
  expect(await dansLaPage('zarvelStockage.videAuDemarrage')).toBe(true)
})

test('a web link opens in the browser of the system, any other address nowhere', async () => {
  writeFileSync(fichier('programmes/xdg-open'), `#!/bin/sh\necho "$@" >> '${fichier('liens')}'`, { mode: 0o700 })
  for (const lien of ['file:///etc/passwd', 'https://exemple.invalid/a?b'])
    await dansLaPage(`void open(${JSON.stringify(lien)})`)
  await expect
    .poll(() => existsSync(fichier('liens')) && readFileSync(fichier('liens'), 'utf8'))
    .toBe('https://exemple.invalid/a?b\n')
})

test('open, save in place, save as, export', async () => {
  writeFileSync(fichier('Brassage.zarvelprocess'), '{"é":1}')
  repondre(fichier('Brassage.zarvelprocess'))
  expect(await dansLaPage('zarvelProcess.ouvrir()')).toEqual({
    chemin: fichier('Brassage.zarvelprocess'),
    contenu: '{"é":1}',
  })
  expect(readFileSync(fichier('question'), 'utf8')).toContain('*.zarvelprocess')

  repondre(fichier('Copie'))
  const enregistrer = (chemin: string | null) =>
    dansLaPage(`zarvelProcess.enregistrer(${JSON.stringify(chemin)}, '{"é":2}', 'Brassage.zarvelprocess')`)
  // The answer file names Copie at this point, so getting the old path back shows that no dialog
  // decided it.
  expect(await enregistrer(fichier('Brassage.zarvelprocess'))).toBe(fichier('Brassage.zarvelprocess'))
  expect(await enregistrer(null)).toBe(fichier('Copie.zarvelprocess'))
  for (const nom of ['Brassage', 'Copie']) expect(readFileSync(fichier(`${nom}.zarvelprocess`), 'utf8')).toBe('{"é":2}')

  // The answer file still names Copie: the export has to take its folder from this variable and
  // its name from the proposal.
  process.env.ZARVEL_PROCESS_ESSAI = dossier
  const exporte = await dansLaPage(`zarvelProcess.exporter('png', new Uint8Array([137, 80]), 'Courbe.png')`)
  expect(exporte).toBe(fichier('Courbe.png'))
  expect([...readFileSync(fichier('Courbe.png'))]).toEqual([137, 80])
})

test('the window takes no input while a dialog of the system is open', async () => {
  const ouvert = fichier('ouvert')
  // The new file tells the test that the dialog is open, and the script waits until the test
  // removes it. It prints nothing, which counts as no choice.
  const attendre = `touch '${ouvert}'; while [ -e '${ouvert}' ]; do sleep 0.05; done`
  writeFileSync(fichier('programmes/zenity'), `#!/bin/sh\n${attendre}`)
  const cliquer = async () => {
    for (const type of ['mousePressed', 'mouseReleased'] as const)
      await application.page().commande('Input.dispatchMouseEvent', { type, x: 5, y: 5, button: 'left', clickCount: 1 })
  }
  await dansLaPage(`window.clics = []; addEventListener('click', () => clics.push(etat), true)`)
  await dansLaPage(`window.etat = 'ouvert'`)
  const choix = dansLaPage('zarvelProcess.ouvrirSim()')
  await expect.poll(() => existsSync(ouvert)).toBe(true)
  await cliquer()
  rmSync(ouvert)
  expect(await choix).toBeNull()
  await dansLaPage(`window.etat = 'libre'`)
  await cliquer()
  // A click held back and delivered after the dialog would add a second entry, so this list also
  // rules out a mere delay.
  await expect.poll(() => dansLaPage('clics')).toEqual(['libre'])
})

test('an update is fetched, and its installer runs when the window has closed', async () => {
  // the feed is read at the start: this is the second one
  const autre = creerApplication()
  onTestFinished(autre.effacer)
  await servirFlux()
  await autre.demarrer()
  await autre.dansLaPage('zarvelProcess.maj.surProgression(({ pct }) => (window.pct = pct))')
  expect(await autre.dansLaPage('zarvelProcess.maj.telecharger()')).toEqual({ ok: true, version: '90.0.1' })
  expect(await autre.dansLaPage('pct')).toBe(100)
  expect(await autre.dansLaPage('zarvelProcess.maj.redemarrer()')).toBe(true)
  await autre.application.fin()
  await argumentsInstalleur(`${autre.profil}/maj`).toBe('--silencieux --relancer')
})

test('a page that blocks can still be closed', async () => {
  // Not awaited, since the evaluation cannot finish; its failure when the page goes away is
  // swallowed, or it would count as an unhandled rejection.
  dansLaPage('for (;;) {}').catch(() => {})
  fenetre?.abandonner()
  await application.fin()
})
