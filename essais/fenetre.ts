/** For the tests: the real host and window. */
import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import os from 'node:os'
import path from 'node:path'
import { chromium } from '../host/chromium/index.ts'
import { demarrer } from '../host/main.ts'

export function creerApplication() {
  const dossier = mkdtempSync(path.join(os.tmpdir(), 'essai-application-'))
  const profil = path.join(dossier, 'profil')
  const application = chromium('dist')

  /** The value of an expression in the page. */
  async function dansLaPage(expression: string): Promise<unknown> {
    // awaitPromise waits for a promise to settle, and returnByValue sends the value itself instead
    // of a handle to it.
    const commande = { expression, awaitPromise: true, returnByValue: true }
    const { result, exceptionDetails } = await application.page().commande('Runtime.evaluate', commande)
    // An error in the page arrives inside a normal reply, so it must be thrown here for the test
    // to fail.
    if (exceptionDetails) throw new Error(exceptionDetails.exception?.description)
    return result.value
  }

  return {
    application,
    /** For the files of the test. */
    dossier,
    profil,
    dansLaPage,
    texte: (selecteur: string) => dansLaPage(`document.querySelector(${JSON.stringify(selecteur)})?.textContent`),
    // The first button whose trimmed text matches exactly is clicked. Without a match, click fails
    // on undefined and the call rejects.
    cliquer: (nom: string) =>
      dansLaPage(
        `[...document.querySelectorAll('button')].find((b) => b.textContent.trim() === ${JSON.stringify(nom)}).click()`,
      ),
    journal: () => readFileSync(path.join(profil, 'zarvel-process2.log'), 'utf8'),
    async demarrer(...args: string[]) {
      // Set before the start, and for the whole process: a second application started later
      // replaces it.
      process.env.ZARVEL_PROCESS_PROFIL = profil
      await demarrer(application, args)
    },
    fermerCommeUnePersonne: () => application.page().commande('Page.close'),
    // Comes last, as the profile and its log go too.
    effacer: () => rmSync(dossier, { recursive: true, force: true, maxRetries: 5 }),
  }
}
