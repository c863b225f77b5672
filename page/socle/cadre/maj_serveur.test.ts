import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { majServeur } from './maj_serveur.ts'

const AVIS = { version: '2.0.801', actuelle: '2.0.702', notes: { fr: '', en: '' }, serveur: true, integree: true }

/** Each address answers its values in turn, the last one for good; null is a server that does not answer. */
function serveur(reponses: Record<string, unknown[]>): void {
  vi.stubGlobal('fetch', async (url: string) => {
    // An address that is not listed, such as those of the POST requests, answers an empty object.
    const file = reponses[url] ?? [{}]
    const corps = file.length > 1 ? file.shift() : file[0]
    if (corps === null) throw new TypeError('Failed to fetch')
    return new Response(JSON.stringify(corps))
  })
}

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test('the page loads anew when the server runs the new version', async () => {
  serveur({ '/api/maj': [AVIS], '/api/session': [null, { version: AVIS.version }], '/api/maj/progression': [null] })
  const recharger = vi.fn()
  const maj = majServeur(recharger)
  // Needed first: it keeps the version that the restart waits for.
  await maj.etat()
  maj.redemarrer()
  // The session is asked every 3 s: no answer at 3 s, the new version at 6 s.
  await vi.advanceTimersByTimeAsync(5900)
  expect(recharger).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(200)
  expect(recharger).toHaveBeenCalledOnce()
})

test('a server that does not come back is given up after six minutes', async () => {
  serveur({ '/api/maj': [AVIS], '/api/session': [null], '/api/maj/progression': [null] })
  const maj = majServeur(() => {})
  await maj.etat()
  const raison = maj.redemarrer()
  // 360 s of waiting and one more poll.
  await vi.advanceTimersByTimeAsync(363_000)
  expect(await raison).toBe('delai')
})

test('a download is followed to its end', async () => {
  const progression = [{ phase: 'telechargement', pct: 40 }, null, { phase: 'echec', pct: 40, raison: 'espace' }]
  serveur({ '/api/maj/progression': progression })
  const maj = majServeur(() => {})
  const pct: number[] = []
  maj.surProgression((p) => pct.push(p.pct))
  const fin = maj.telecharger()
  await vi.advanceTimersByTimeAsync(2000)
  expect(await fin).toEqual({ ok: false, raison: 'espace' })
  // The unanswered poll reports nothing; the failing one still reports its 40.
  expect(pct).toEqual([40, 40])
})
