/*
 * Pins the rounding and number-to-text functions to results of R 4 and C's printf. Each table row
 * holds the arguments and then the expected result, and the rows sit mostly on ties, changes of
 * notation and very large or small values. The functions are pure, so the order of the tests does
 * not matter.
 */
import { expect, test } from 'vitest'
import {
  arrondiPair,
  arrondiSignificatif,
  fixePair,
  formatR,
  formatR7,
  formatR15,
  formatVecteurR,
  sprintfR,
  texteFixeR,
} from './index.ts'

// R 4: signif(x, n), round(x, d), format(x, digits = n), sprintf
test.each([
  [0.15, 1, 0.2],
  [123456, 2, 120000],
  [-0.00012345, 3, -0.000123],
  [99999.5, 3, 1e5],
  [-501824000000000, 12, -501824000000000],
  [0.054843762157000001, 6, 0.0548438],
  [5e-324, 1, 5e-324],
  [Number.NaN, 3, Number.NaN],
])('%d at %i significant digits is %d', (x, n, attendu) => {
  // `toBe` compares as Object.is does, so the NaN row can pass.
  expect(arrondiSignificatif(x, n)).toBe(attendu)
})

// 0.15 gives 0.1 here but 0.2 above: this rounding compares the distances to 0.1 and 0.2, while
// the other scales to 1.5 and takes the even 2.
test.each([
  [0.15, 1, 0.1],
  [2.5, 0, 2],
  [-3.5, 0, -4],
  [2.675, 2, 2.67],
  [125, -1, 120],
  [99720430000000, 6, 99720430000000],
  [1e308, 3, 1e308],
])('%d at %i decimals is %d', (x, d, attendu) => {
  expect(arrondiPair(x, d)).toBe(attendu)
})

// The shorter text wins and a tie stays fixed: "100000" has six characters, "1e+05" five.
test.each([
  [1234567, 7, '1234567'],
  [0.0001, 7, '1e-04'],
  [100000, 7, '1e+05'],
  [123456789, 7, '123456789'],
  [0.000012345, 7, '1.2345e-05'],
  [99999.5, 3, '1e+05'],
  [0.000123456789, 7, '0.0001234568'],
  [1e100, 7, '1e+100'],
  [0.1 + 0.2, 15, '0.3'],
])('format of %d with %i digits: %s', (x, n, attendu) => {
  expect(formatR(x, n)).toBe(attendu)
})

test('what is no number has a text too', () => {
  expect([formatR7(-Infinity), formatR15(Number.NaN), texteFixeR(null, 2), texteFixeR(Infinity, 2)]).toEqual([
    '-Inf',
    'NaN',
    'NA',
    'Inf',
  ])
})

// Only -0.5 without decimals separates the two functions; -0.04 keeps its sign in both.
test.each([
  [0.125, 2, '0.12', '0.12'],
  [0.375, 2, '0.38', '0.38'],
  [1e22, 1, '10000000000000000000000.0', '10000000000000000000000.0'],
  [-0.04, 1, '-0.0', '-0.0'],
  [-0.5, 0, '0', '-0'],
  [-1.5, 0, '-2', '-2'],
])('%d with %i decimals: %s, on charts %s', (x, d, fixe, graphe) => {
  expect([fixePair(x, d), texteFixeR(x, d)]).toEqual([fixe, graphe])
})

// A percent sign that starts no known conversion, as in "100 % au plus", stays as it is and uses
// up no value.
test.each([
  ['%5.1f%%|%-6s|%05d|%+.2e|%.3G|%i', [12.34, 'ab', -5, 1234.5, 1.5e-7, 3], ' 12.3%|ab    |-0005|+1.23e+03|1.5E-07|3'],
  ['%s kg, %d, %5s, 100 % au plus', [null, '5'], 'NA kg, NA,    NA, 100 % au plus'],
  ['%d %s %g', [2.9, true, 15000000], '2 true 1.5e+07'],
  ['%s', ['$& %s $1'], '$& %s $1'],
])('sprintf "%s"', (format, valeurs, attendu) => {
  expect(sprintfR(format, ...valeurs)).toBe(attendu)
})

// One width decides for the whole list: 1e-10 beside 1 needs 12 characters fixed and 5 as powers,
// so both become powers.
test.each([
  [
    [5, 12.5, 3],
    ['5.0', '12.5', '3.0'],
  ],
  [
    [1e-10, 1],
    ['1e-10', '1e+00'],
  ],
  [
    [123456789, 0.1],
    ['123456789.0', '0.1'],
  ],
  [
    [1e5, 123456],
    ['100000', '123456'],
  ],
  [
    [Number.NaN, 2],
    ['NA', '2'],
  ],
  [[], []],
])('one format for %j', (valeurs, textes) => {
  expect(formatVecteurR(valeurs)).toEqual(textes)
})
