/*
 * Exercises the schema module through its index, largely with tables of cases. The opening tests
 * give `verifierSimulation` whole texts and expect either a reason for refusal or the document,
 * with missing lists and settings filled in and damaged entries dropped. The others cover number
 * reading, tags, ids, sizes and translation. The format name, nodes and sound line declared first
 * serve the opening tests.
 */
import { expect, test } from 'vitest'
import {
  nombreOuDefaut,
  nouvelId,
  prochainTag,
  type SchemaSim,
  taille,
  traduireSim,
  txSim,
  verifierSimulation,
} from './index.ts'

const format = 'ZarvelProcess-simulation'
const noeuds = [
  { id: 'a', props: {} },
  { id: 'b', props: {} },
]
const reliee = { de: { noeud: 'a' }, vers: { noeud: 'b' } }

// A missing or null id must not match a line end that is missing or null as well, or a line tied
// to nothing would pass. The last two cases come back unchanged, version 7 included.
test.each([
  ['{', 'json'],
  ['null', 'format'],
  ['[]', 'format'],
  [JSON.stringify({ format: 'autre' }), 'format'],
  [JSON.stringify({ format, noeuds: {}, lignes: [] }), 'contenu'],
  [JSON.stringify({ format, noeuds, lignes: [{ de: { noeud: 'a' }, vers: { noeud: 'c' } }] }), 'orpheline'],
  [JSON.stringify({ format, noeuds, lignes: [{ de: { noeud: 'a' } }] }), 'orpheline'],
  [JSON.stringify({ format, noeuds: [{}], lignes: [{}] }), 'orpheline'],
  [
    JSON.stringify({ format, noeuds: [{ id: null }], lignes: [{ de: { noeud: null }, vers: { noeud: null } }] }),
    'orpheline',
  ],
  [JSON.stringify({ format, noeuds: [null], lignes: [] }), 'orpheline'],
  [JSON.stringify({ format, noeuds, lignes: [null] }), 'orpheline'],
  [JSON.stringify({ format, version: 7, noeuds, lignes: [{ ...reliee, props: {}, elements: [] }] }), undefined],
  [JSON.stringify({ format, noeuds: [], lignes: [] }), undefined],
])('opening %s: %s', (texte, raison) => {
  const resultat = verifierSimulation(texte)
  expect(resultat).toEqual(raison ? { ok: false, raison } : { ok: true, fs: JSON.parse(texte) })
})

test('a document without settings and line elements is opened with empty ones', () => {
  const lignes = [reliee, { ...reliee, elements: [null, { id: 'e' }] }]
  const resultat = verifierSimulation(JSON.stringify({ format, noeuds: [{ id: 'a' }, { id: 'b', props: 3 }], lignes }))
  expect(resultat.ok && resultat.fs).toMatchObject({
    noeuds,
    lignes: [
      { props: {}, elements: [] },
      { props: {}, elements: [{ id: 'e', props: {} }] },
    ],
  })
})

// Of the three services, only the one with both ends stays. One bad point costs the whole route,
// and a bare 'a' where a list of ids belongs gives an empty list, not a list of one.
test('damaged entries of lists do not cost the sound ones', () => {
  const soutirage = { vers: 'b' }
  const resultat = verifierSimulation(
    JSON.stringify({
      format,
      noeuds: [{ id: 'a', props: { soutirages: [null, soutirage], conversions: 'x' } }, { id: 'b' }],
      lignes: [{ ...reliee, points: [[0, 1], null] }],
      services: [null, { de: { noeud: 'a' } }, reliee],
      operations: [null, { id: 'o', noeuds: 'a' }],
    }),
  )
  expect(resultat.ok && resultat.fs).toMatchObject({
    noeuds: [{ props: { soutirages: [soutirage], conversions: [] } }, {}],
    lignes: [{ points: null }],
    services: [{ ...reliee, props: {} }],
    operations: [{ id: 'o', noeuds: [] }],
  })
})

test('a damaged chart is opened with the lists that it lacks', () => {
  const G1 = { id: 'G1', etapes: [{ id: 'X1' }, null, 3], transitions: [{ id: 'T1', de: ['X1', 7], conditions: 'x' }] }
  const resultat = verifierSimulation(
    JSON.stringify({ format, noeuds, lignes: [], grafcets: [null, G1, { id: 'G2' }] }),
  )
  expect(resultat.ok && resultat.fs.grafcets).toEqual([
    {
      id: 'G1',
      etapes: [{ id: 'X1', actions: [] }],
      transitions: [{ id: 'T1', de: ['X1'], vers: [], conditions: [] }],
    },
    { id: 'G2', etapes: [], transitions: [] },
  ])
})

test.each([
  [12, 12],
  ['12', 12],
  ['', 5],
  [null, 5],
  [undefined, 5],
  ['douze', 5],
  [Number.POSITIVE_INFINITY, 5],
])('a setting of %j reads as %d', (valeur, attendu) => expect(nombreOuDefaut(valeur, 5)).toBe(attendu))

// TK-200b does not count because its end is not all digits, nor PCV-109 for P, because the hyphen
// is part of what is sought. X has no tag yet, so it starts from 100 and gives X-101.
test('the next tag follows the highest number of its prefix, wherever it stands', () => {
  const fs = {
    nom: '',
    noeuds: [{ tag: 'TK-101' }, { tag: 'TK-107' }, { tag: 'TK-200b' }, { tag: 'SI-300' }],
    lignes: [{ tag: 'L-101', elements: [{ tag: 'P-104' }] }],
    services: [{ tag: 'VS-102', elements: [{ tag: 'PCV-109' }] }],
  } as unknown as SchemaSim
  const tags = ['TK', 'P', 'VS', 'PCV', 'X'].map((prefixe) => prochainTag(fs, prefixe))
  expect(tags).toEqual(['TK-108', 'P-105', 'VS-103', 'PCV-110', 'X-101'])
})

test('ids made at the same moment differ', () => {
  expect(new Set(Array.from({ length: 100 }, () => nouvelId('n'))).size).toBe(100)
})

// Sizes out of range are held to the limits: 20 m becomes 9 and 0.1 m becomes 0.8. Plain objects
// inherit a member called 'constructor', so that name must not pass for a known type. An emptied
// width falls back on the default of its type.
test.each([
  ['cuve', {}, [2, 2.5]],
  ['cuve', { forme: 'horizontale', diametre_m: 3 }, [4, 3]],
  ['cuve', { forme: 'sphere', diametre_m: 3 }, [3, 3]],
  ['operation', { largeur_m: 20, hauteur_m: 0.1 }, [9, 0.8]],
  ['utilite', { type_util: 'constructor' }, [1.6, 2]],
  ['utilite', { type_util: 'degazeur', largeur_m: '' }, [3.2, 2.4]],
  ['source', { origine: 'forage' }, [2.4, 2.8]],
  ['produit', {}, [1.6, 1.2]],
])('a %s with %j is %j m', (genre, props, [w, h]) => {
  expect(taille({ id: '', tag: '', x: 0, genre, props } as never)).toEqual({ w, h })
})

test('a text of the simulator is found character for character, and has one English', () => {
  txSim('Essai…', 'Trial…')
  expect([traduireSim('Essai…', 'en'), traduireSim('Essai…', 'fr'), traduireSim('Essai...', 'en')]).toEqual([
    'Trial…',
    'Essai…',
    'Essai...',
  ])
  // The pair registered above stays in the module's table. Registering it again unchanged would
  // pass; only a different English for the same French throws.
  expect(() => txSim('Essai…', 'Run…')).toThrow('two English texts')
})
