/*
 * Checks the edits of a station list on plain data, where one-letter ids let an order be read as a
 * word. The edits return their result and leave the given list alone, so the cases can share
 * `ligne`.
 */
import { expect, test } from 'vitest'
import { deplacerBloc, dupliquerBloc, nomUnique, nouveauBloc, renommerBloc } from './edition.ts'
import { bloc } from './essais.ts'

const ligne = [bloc('a'), bloc('b'), bloc('c')]
const uids = (blocs: readonly { uid: string }[]) => blocs.map(({ uid }) => uid).join('')

test.each<[number | null, number]>([
  [0, 0],
  [-3, 0],
  [2.7, 2],
  [10, 3],
  [null, 3],
])('a station put at %s stands at index %i', (position, index) => {
  expect(nouveauBloc(ligne, 'lavage', 'Neuf', position).findIndex(({ nom }) => nom === 'Neuf')).toBe(index)
})

// Moving swaps two stations: c by -2 gives "cba", not "cab". An unknown id, a NaN or a place
// outside the line changes nothing.
test.each([
  ['a', 1, 'bac'],
  ['c', -2, 'cba'],
  ['a', -1, 'abc'],
  ['c', 1, 'abc'],
  ['inconnu', 1, 'abc'],
  ['a', Number.NaN, 'abc'],
])('%s moved by %d gives %s', (uid, decalage, ordre) => expect(uids(deplacerBloc(ligne, uid, decalage))).toBe(ordre))

test('a copy stands behind its station, with the same machine and a name of its own', () => {
  const appareil = { appareil: 'laveuse', apport_propose: { pct: 8, source: 'Norme' } }
  const blocs = [bloc('Lavage', appareil), bloc('Lavage (copie)'), bloc('fin')]
  const copie = dupliquerBloc(blocs, 'Lavage')[1]
  expect(copie).toMatchObject({ ...appareil, nom: 'Lavage (copie) 2' })
  expect(copie?.uid).not.toBe('Lavage')
})

test('a long name makes room for its number', () => {
  const long = 'x'.repeat(60)
  // Cut to 60 characters, the wanted name loses "(copie)" and equals the taken one; " 2" then
  // needs two places, leaving 58.
  expect(nomUnique([long], `${long} (copie)`)).toBe(`${'x'.repeat(58)} 2`)
  expect(nomUnique(['Opération'], ' ')).toBe('Opération 2')
  expect(renommerBloc(ligne, 'a', `  ${'é'.repeat(70)}`)[0]?.nom).toBe('é'.repeat(60))
})
