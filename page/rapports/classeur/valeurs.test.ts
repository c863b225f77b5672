/*
 * Pins down how texts are read as numbers, which headings announce significance levels, and how
 * sheet names are cut and kept apart. Each table row is one case that compares the exact result,
 * so a text that is no number must come back unchanged.
 */
import { expect, it } from 'vitest'
import type { Langue } from '#commun/index.ts'
import { nomFeuilleClasseur, nomFeuilleUnique } from './noms.ts'
import { estColonneP, nombreDepuisTexte } from './valeurs.ts'

// "12,5" stays a text in English because a comma there must be followed by three digits. The long
// lot has 17 digits, over the limit of 15.
it.each<[Langue, string, string | number]>([
  ['fr', '1 234 567,5', 1234567.5],
  ['fr', '−3', -3],
  ['fr', '0,05', 0.05],
  ['en', '1,234.5', 1234.5],
  ['en', '12,5', '12,5'],
  ['fr', '12.5', '12.5'],
  // codes, lots and pairs of figures are texts
  ['fr', '0071', '0071'],
  ['fr', '12 5', '12 5'],
  ['fr', '20260114000123456', '20260114000123456'],
  ['fr', '3E2', '3E2'],
  ['fr', '', ''],
])('in %s the text "%s" becomes %s', (langue, texte, attendu) => {
  expect(nombreDepuisTexte(texte, langue)).toBe(attendu)
})

// "P (kW)" would match as a lone p, so its unit has to be ruled out first; "Pente ajustée" is kept
// out by its first word.
it.each([
  ['p', true],
  ['P (bilatéral)', true],
  ['p-value', true],
  ['p ajustée', true],
  ['Pr(>F)', true],
  ['Période', false],
  ['Pétrole', false],
  ['Pente ajustée', false],
  ['P (kW)', false],
  ['P (bar)', false],
  ['Pertes (kg)', false],
])('the column "%s" holds levels of significance: %s', (entete, attendu) => {
  expect(estColonneP(entete)).toBe(attendu)
})

const LONG = 'Échangeur à plaques du pasteurisateur principal'

it.each([
  [nomFeuilleClasseur, ['Résultats', 'résultats'], ['Résultats', 'résultats_2']],
  [nomFeuilleClasseur, ['a/b:c', '', '[]'], ['a b c', 'Feuille', 'Feuille_2']],
  [nomFeuilleClasseur, [LONG, LONG], [LONG.slice(0, 31), `${LONG.slice(0, 28)}_2`]],
  [nomFeuilleUnique, ['Bilan', 'bilan'], ['Bilan', 'bilan (2)']],
  [nomFeuilleUnique, [LONG, LONG], [LONG.slice(0, 31), `${LONG.slice(0, 27)} (2)`]],
  // a sheet disappears when its name ends with the apostrophe that the cut lays bare
  [nomFeuilleUnique, ["Prétraitement et filtration de l'eau", "'x'"], ['Prétraitement et filtration de', 'x']],
  [nomFeuilleUnique, ['History'], ['History (2)']],
])('%o names the sheets %j', (nommer, noms, attendus) => {
  // One set serves all names of a case: the second "résultats" gets its suffix only because the
  // first was recorded, whatever its capitals.
  const pris = new Set<string>()
  expect(noms.map((nom) => nommer(nom, pris))).toEqual(attendus)
})

// A cut fixed at 28 characters would reach 32 with "_100", so the cut has to grow with the suffix.
it('keeps names within 31 characters from the hundredth namesake on', () => {
  const pris = new Set<string>()
  const noms = Array.from({ length: 101 }, () => nomFeuilleClasseur(LONG, pris))
  expect(new Set(noms).size).toBe(101)
  expect(Math.max(...noms.map((nom) => nom.length))).toBe(31)
})
