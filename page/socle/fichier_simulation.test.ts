/*
 * Feeds the file check with JSON texts and compares the verdict, covering each reason for refusal
 * and one accepted file.
 */
import { expect, test } from 'vitest'
import { verifierSimulation } from './fichier_simulation.ts'

const fichier = (noeuds: unknown, lignes: unknown) => ({ format: 'ZarvelProcess-simulation', noeuds, lignes })
const ligne = { de: { noeud: 'a' }, vers: { noeud: 'b' } }

// In the second `orpheline` case with nodes, one node and one line end both lack an id; undefined
// would match undefined if absent ids were not refused first.
test.each([
  ['format', null],
  ['format', []],
  ['format', { format: 'ZarvelProcess' }],
  ['contenu', fichier({}, [])],
  ['orpheline', fichier([{ id: 'a' }], [ligne])],
  ['orpheline', fichier([{ id: 'a' }, {}], [{ de: { noeud: 'a' }, vers: {} }])],
  ['orpheline', fichier([null], [])],
  ['orpheline', fichier([{ id: 'a' }], [null])],
])('%s: %j', (raison, contenu) => {
  expect(verifierSimulation(JSON.stringify(contenu))).toEqual({ ok: false, raison })
})

test('a simulation is read, any other text is refused', () => {
  const fs = fichier([{ id: 'a' }, { id: 'b' }], [ligne])
  expect(verifierSimulation(JSON.stringify(fs))).toEqual({ ok: true, fs })
  expect(verifierSimulation('pas du JSON')).toEqual({ ok: false, raison: 'json' })
})
