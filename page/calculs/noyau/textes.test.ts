/*
 * Checks how texts are folded, trimmed, cut and put together for ranges, losses and station names,
 * against expected texts.
 */
import { afterEach, expect, test } from 'vitest'
import {
  couperTexte,
  definirLangueCalcul,
  nomBloc,
  nomsBlocs,
  plierTexte,
  rogner,
  textePerte,
  textePlage,
} from './index.ts'

// The language is shared state: the loss test ends in English, and its next row expects French
// first.
afterEach(() => definirLangueCalcul('fr'))

// A null inside a list reads as NA, but a null on its own folds to an empty text.
test.each([
  ['Crème BRÛLÉE', 'creme brulee'],
  ['Œuf', 'oeuf'],
  [[null, 'Lait'], 'na lait'],
  [null, ''],
])('%j folds to "%s"', (texte, plie) => {
  expect(plierTexte(texte)).toBe(plie)
})

test('trimming keeps no-break spaces, cutting keeps whole characters', () => {
  expect(rogner('\t a \u00a0\r\n')).toBe('a \u00a0')
  expect(couperTexte('a🍋b', 2)).toBe('a🍋')
})

// The first pair differs by about 1e-11 of its size, under the 1.5e-8 limit, so one number is
// shown.
test.each([
  [[1000, 1000.00000001], 0, '1 000 kg/h'],
  [[500, null, 2000], 0, '500 – 2 000 kg/h'],
  [[null, Number.NaN], 0, 'non documenté'],
  [null, 0, 'non documenté'],
])('range of %j: %s', (valeurs, d, texte) => {
  expect(textePlage(valeurs, 'kg/h', d)).toBe(texte)
})

test.each([
  [[0.5, 1, 2], '1,0 % (plage 0,5 – 2,0 %)', '1.0 % (range 0.5 – 2.0 %)'],
  [[null, 1, null], '1,0 %', '1.0 %'],
  [null, 'non documenté', 'not documented'],
])('loss %j: %s, %s', (perte, fr, en) => {
  expect(textePerte({ perte })).toBe(fr)
  definirLangueCalcul('en')
  expect(textePerte({ perte })).toBe(en)
})

// A name made of blanks counts as none, and a type absent from the map is shown as it stands.
test('a station without a name of its own takes that of its operation', () => {
  const operations = new Map([['sechage', { nom: 'Séchage' }]])
  const blocs = [{ type: 'sechage', nom: '  ' }, { type: 'sechage', nom: ' Tour 2 ' }, { type: 'inconnue' }]
  expect(nomsBlocs(blocs, operations)).toEqual(['Séchage', 'Tour 2', 'inconnue'])
  expect(nomBloc({ type: 'x', nom: null }, null)).toBe('x')
})
