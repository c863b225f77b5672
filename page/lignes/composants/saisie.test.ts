/*
 * Checks that a comma is decimal in French, while in English well-formed groups of three make it a
 * thousands separator.
 */
import { expect, test } from 'vitest'
import { lireSaisie } from './saisie.ts'

test.each([
  ['4,800', 4.8, 4800],
  ['4,800,000.5', Number.NaN, 4_800_000.5],
  ['2,5', 2.5, 2.5],
  ['0,250', 0.25, 0.25],
  ['1 200,5', 1200.5, 1200.5],
])('"%s" is %d in French and %d in English', (texte, fr, en) => {
  expect([lireSaisie(texte, 'fr'), lireSaisie(texte, 'en')]).toEqual([fr, en])
})
