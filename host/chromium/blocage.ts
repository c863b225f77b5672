import { setTimeout as attendre } from 'node:timers/promises'
import type { Session } from './navigateur.ts'

/**
 * Tells when the page has not answered for some 20 seconds, and again as long as it does not. The browser itself keeps
 * quiet about a blocked page that it is debugging: its window could not be closed any more.
 */
export async function surveillerBlocage(
  page: Pick<Session, 'commande'>,
  fermee: Promise<void>,
  surBlocage: () => Promise<unknown>,
  periode = 5000,
): Promise<void> {
  let ouverte = true
  const fin = fermee.then(() => {
    ouverte = false
  })
  const pause = () => Promise.race([fin, attendre(periode, undefined, { ref: false })])

  while (ouverte) {
    let muette = true
    const reponse = page.commande('Runtime.evaluate', { expression: '0' }).catch(() => {})
    void reponse.then(() => {
      muette = false
    })
    // several short waits: a computer that wakes up ends one of them at once
    for (let silences = 1; muette && ouverte; silences++) {
      await Promise.race([reponse, pause()])
      if (muette && ouverte && silences % 4 === 0) await surBlocage()
    }
    await pause()
  }
}
