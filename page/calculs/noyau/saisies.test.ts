/*
 * Tests the path of a user's input: reading it as a number, checking it against bounds,
 * calculating with values that may be missing, and writing numbers and messages in French or
 * English. The language is state shared by the module, set directly or for the length of one
 * calculation. Expected texts are French unless a test switches.
 */
import { afterEach, expect, test } from 'vitest'
import { tx } from '#commun/index.ts'
import {
  arithmetiqueNA,
  controler,
  definirLangueCalcul,
  enLangue,
  facteur_frottement,
  fmtGraphe,
  fmtGrapheCalcul,
  lmtd,
  nombreTexte,
  num,
  POSITIF,
  premiereErreur,
  refuser,
  traduire,
  valeurOuDefaut,
  verifierChamp,
} from './index.ts'

// One test below leaves the language at English; without this reset the later ones would get
// English texts.
afterEach(() => definirLangueCalcul('fr'))

// Null, NaN and an empty list count as not filled in, whereas an empty text with a minimum of 1
// fails on that bound. For 0 the strict sign rule is reported before the minimum of 2. The limit
// 0.1 + 0.2 must read 0.3, without its floating-point tail.
test.each([
  [null, {}, 'Renseignez le débit.'],
  [Number.NaN, {}, 'Renseignez le débit.'],
  [[], {}, 'Renseignez le débit.'],
  ['1,5', {}, 'le débit doit être un nombre.'],
  [Infinity, {}, 'le débit doit être un nombre.'],
  [0, { positif: true, min: 2 }, 'le débit doit être strictement positif(ve).'],
  ['', { min: 1 }, 'le débit doit être ≥ 1.'],
  [1, { max: 0.1 + 0.2 }, 'le débit doit être ≤ 0.3.'],
  ['12 ', {}, null],
  [[7], {}, null],
])('%j within %j: %s', (saisie, bornes, erreur) => {
  expect(verifierChamp(saisie, 'le débit', bornes).erreur).toBe(erreur)
})

test('several inputs: their numbers, or the first failure in the language of the calculation', () => {
  expect(controler({ a: ['12', 'a'], b: [3, 'b', POSITIF] })).toEqual({ ok: true, a: 12, b: 3 })
  const nom = tx('la longueur droite', 'the straight length')
  // Both b and c are wrong, but only b, the first failure, is reported.
  const echec = enLangue('en', () => controler({ a: [1, 'a'], b: [-3, nom, POSITIF], c: [null, 'c'] }))
  expect(echec).toEqual({ ok: false, erreur: 'the straight length must be strictly positive.' })
  expect(premiereErreur({ ok: true, erreur: null }, refuser('Faux : %s.', 3))).toBe('Faux : 3.')
})

// Unlike Number(), a blank text and null give NaN, not 0. The last row is an object that Number()
// cannot convert without throwing; here it reads as NaN too.
test.each([
  [' 12 ', 12],
  ['1e3', 1000],
  ['0x1F', 31],
  ['-INF', -Infinity],
  ['1,5', Number.NaN],
  ['', Number.NaN],
  [true, 1],
  [null, Number.NaN],
  [[7], 7],
  [{ toString: 1, valueOf: 1 }, Number.NaN],
])('%j reads as %d', (saisie, valeur) => {
  expect(num(saisie)).toBe(valeur)
})

test('a default stands for a blank field, not for a text that is no number', () => {
  expect([valeurOuDefaut(null, 5), valeurOuDefaut(undefined, 5), valeurOuDefaut('abc', 5)]).toEqual([5, 5, Number.NaN])
})

test('what depends on a missing value is missing', () => {
  const { add, div, longueur, nombre, somme } = arithmetiqueNA
  expect([add(1, null), div(1, 0), somme([1, null]), somme([1, 2]), nombre(' '), longueur(null)]).toEqual([
    null,
    Infinity,
    null,
    3,
    null,
    0,
  ])
})

test('the blanks around a text stay, those inside count as one', () => {
  // Registers the pair with a double blank in its French key; the lookup below still finds it
  // through differently spaced text.
  tx('Hauteur  de chute', 'Head of fall')
  expect(traduire('  Hauteur \n de  chute ')).toBe('  Hauteur de chute ')
  definirLangueCalcul('en')
  expect(traduire('  Hauteur \n de  chute ')).toBe('  Head of fall ')
  expect(traduire(' \n')).toBe(' \n')
})

test('a language lasts as long as its calculation, also when that fails', () => {
  // The calculation throws inside the English block, and the next line shows that French is back.
  expect(() => enLangue('en', () => JSON.parse('{'))).toThrow()
  expect(traduire(tx('Hauteur de chute', 'Head of fall'))).toBe('Hauteur de chute')
})

// Four significant digits, with a tie going to the even digit: 1234.5 shows 1 234. The power of
// ten is chosen before the mantissa is rounded, so 9999999 reads 10 × 10⁶.
test.each([
  [1234.5, '1 234', '1,234'],
  [0.012345, '0,01234', '0.01234'],
  [2.5e6, '2,5 × 10⁶', '2.5 × 10⁶'],
  [0.0005, '5 × 10⁻⁴', '5 × 10⁻⁴'],
  [999999.4, '1 000 000', '1,000,000'],
  [9999999, '10 × 10⁶', '10 × 10⁶'],
  [-0.5, '-0,5', '-0.5'],
  [null, 'n.d.', 'n/a'],
])('%d is shown as "%s" and "%s"', (x, fr, en) => {
  expect([fmtGraphe(x, 'fr'), fmtGraphe(x, 'en')]).toEqual([fr, en])
})

// A negative value that rounds to zero keeps its sign, as -0.001 does at one decimal.
test('numbers on charts and in messages', () => {
  expect([
    fmtGrapheCalcul(Number.NaN),
    nombreTexte(1234567.891, 1),
    nombreTexte(-1234.5),
    nombreTexte(-0.001, 1),
  ]).toEqual(['—', '1 234 567,9', '-1 234', '-0,0'])
  expect(enLangue('en', () => nombreTexte(1234567.891, 2))).toBe('1,234,567.89')
})

test('logarithmic mean of two temperature differences', () => {
  // (20 - 10) / ln 2 is 14.427. Equal differences would give 0 / 0, so that case returns the
  // difference itself.
  expect([lmtd(20, 10), lmtd(10, 10), lmtd(0, 5)]).toEqual([expect.closeTo(14.427, 3), 10, null])
})

// the Colebrook equation, solved; the explicit form stays within 2 % of it
test.each([
  [1e5, 0, 0.01799],
  [2e5, 0.006, 0.03254],
  [1e6, 1e-4, 0.01344],
  [1000, 0, 0.064],
])('friction factor at Re %d, relative roughness %d: %d', (Re, rr, f) => {
  // A null result counts as 0, which is 100 % off and fails.
  expect(Math.abs((facteur_frottement(Re, rr) ?? 0) / f - 1)).toBeLessThan(0.02)
})
