import { expect, test } from 'vitest'
import refOperations from '../controle/reference/operations.json'
import {
  catalogueEtapes,
  catalogueOperations,
  catalogueSecteurs,
  etapesSecteur,
  operationsParId,
  operationsSecteur,
  secteurDeLigne,
  secteurParId,
} from '../index.ts'

test('sectors, step families and operations are the given ones, in their order', () => {
  const ordre = (table: readonly { id: string }[]) => table.map(({ id }) => id)
  expect(ordre(catalogueEtapes)).toEqual(ordre(refOperations.etapes))
  expect(catalogueOperations.map(({ id, nom, etape, calculs }) => ({ id, nom, etape, calculs }))).toEqual(
    refOperations.operations.map(({ id, nom, etape, calculs }) => ({ id, nom, etape, calculs })),
  )
  expect(catalogueSecteurs.flatMap(({ etapes }) => etapes)).toEqual(ordre(catalogueEtapes))
  expect(new Set(catalogueOperations.map(({ icone }) => icone)).size).toBe(87)
})

test('a sector has its own step families and operations; an unknown one has them all', () => {
  expect([...etapesSecteur('energie').keys()]).toEqual([
    'eu_hydro',
    'eu_thermique',
    'eu_biomasse',
    'eu_reseau',
    'eu_eaux',
  ])
  expect(etapesSecteur(null).size).toBe(31)
  expect(operationsSecteur('minier').size).toBe(37)
  expect(operationsSecteur('constructor')).toBe(operationsParId())
  expect(secteurParId('minier')?.nom).toBe('Minier')
  expect(secteurParId('')).toBeNull()
})

test.each([
  [['reception', 'lavage'], 'agroalimentaire'],
  [['reception', 'mn_flottation'], null],
  [['reception', 'inconnue'], null],
  [[null, undefined], null],
  [[], null],
])('the sector of a line of %j is %s', (types, secteur) => {
  expect(secteurDeLigne(types.map((type) => ({ type })))).toBe(secteur)
})
