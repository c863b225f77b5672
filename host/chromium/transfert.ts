import { randomUUID } from 'node:crypto'
import { rm, writeFile } from 'node:fs/promises'
import path from 'node:path'
import type { Session } from './navigateur.ts'

/**
 * Hands bytes to the page as a file: the protocol itself carries a few megabytes a second and stalls on very long
 * messages. `fonction` is the source of a function that runs in the page with that file; the answer is its result.
 */
export async function passerFichier(page: Session, dossier: string, octets: Uint8Array, fonction: string) {
  const fichier = path.join(dossier, randomUUID())
  await writeFile(fichier, octets, { mode: 0o600 })
  try {
    // an input element that is in no document
    const expression = `Object.assign(document.createElement('input'), { type: 'file' })`
    const { result: champ } = await page.commande('Runtime.evaluate', { expression })
    const { objectId } = champ
    await page.commande('DOM.setFileInputFiles', { files: [fichier], objectId })
    const { result, exceptionDetails } = await page.commande('Runtime.callFunctionOn', {
      objectId,
      functionDeclaration: `function () { return (${fonction})(this.files[0]) }`,
      awaitPromise: true,
      returnByValue: true,
      userGesture: true,
    })
    if (exceptionDetails) throw new Error(exceptionDetails.exception?.description ?? exceptionDetails.text)
    return result.value as unknown
  } finally {
    await rm(fichier, { force: true })
  }
}
