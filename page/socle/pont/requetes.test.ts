/*
 * Runs the server requests against a stubbed `fetch`, which stands in for a slow server, a proxy
 * and a refusal.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { ecrireFichierServeur, requeteServeur } from './requetes.ts'

afterEach(() => {
  vi.unstubAllGlobals()
})

test('two writes to one file arrive in their order, also when the first one fails', async () => {
  const recus: unknown[] = []
  // Each request stays open until its entry here is called, so the test decides when and in what
  // order they end.
  const finir: (() => void)[] = []
  vi.stubGlobal('fetch', (_url: string, { body }: RequestInit) => {
    recus.push(body)
    return new Promise((suite, echec) =>
      finir.push(() => (body === 'un' ? echec(new TypeError()) : suite(Response.json({ chemin: 'serveur:perso/a' })))),
    )
  })
  const un = ecrireFichierServeur('perso', 'a', 'un')
  const deux = ecrireFichierServeur('perso', 'a', 'deux')
  await expect.poll(() => recus).toEqual(['un'])
  finir[0]?.()
  await expect(un).rejects.toThrow('le serveur ne répond pas')
  // The second body leaves only once the first request has ended, here by a failure.
  await expect.poll(() => recus).toEqual(['un', 'deux'])
  finir[1]?.()
  expect(await deux).toBe('serveur:perso/a')
})

test('a page of a proxy is no proof that a file was written', async () => {
  vi.stubGlobal('fetch', async () => new Response('<h1>Portail</h1>'))
  await expect(ecrireFichierServeur('perso', 'b', 'x')).rejects.toThrow('le serveur ne répond pas')
  // The same HTML page is tolerated by a plain request, which reads it as an empty record.
  expect(await requeteServeur('/api/etat')).toEqual({})
})

test.each([
  [{ erreur: 'compte introuvable' }, 'compte introuvable'],
  ['panne', 'HTTP 503'],
])('a refusal says why: %j', async (corps, message) => {
  vi.stubGlobal('fetch', async () => Response.json(corps, { status: 503 }))
  await expect(requeteServeur('/api/comptes')).rejects.toThrow(message)
})
