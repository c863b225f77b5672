/*
 * Checks how the starting language is chosen and how a text is rewritten for display, in French
 * and in English.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { tx } from '#commun/index.ts'
import { langueInitiale, traduireTexte } from './langue.ts'

afterEach(() => {
  vi.unstubAllGlobals()
})

test.each([
  ['the host decides', 'en', 'fr', 'fr', 'en'],
  ['else the last choice', null, 'en', 'fr', 'en'],
  ['a stored language that does not exist is ignored', null, 'de', 'fr-CA', 'fr'],
  ['any other language reads English', null, null, 'de', 'en'],
])('%s', (_regle, hote, gardee, navigateur, attendue) => {
  // A null host leaves the global null, so the choice falls through to the stored language, then
  // to the browser's.
  vi.stubGlobal('zarvelProcess', hote && { langueDepart: hote })
  vi.stubGlobal('localStorage', { getItem: () => gardee })
  vi.stubGlobal('navigator', { language: navigateur })
  expect(langueInitiale()).toBe(attendue)
})

// A dash between words becomes a comma but a leading one stays, and the product name is joined
// only as a whole word.
test.each([
  ['F — alimentation — sortie', 'F, alimentation, sortie'],
  ['fichier de Zarvel Mine', 'fichier de ZarvelMine'],
  ['Zarvel Minéral', 'Zarvel Minéral'],
  ['— 5 °C', '— 5 °C'],
])('"%s" is shown as "%s"', (texte, attendu) => {
  expect(traduireTexte(texte, 'fr')).toBe(attendu)
})

// The pair must be registered first; stray spaces do not prevent the match.
test('in English the text beside the French one is shown, by the same rules', () => {
  tx('Essai de Zarvel Mine — débit', 'Test of Zarvel Mine — flow')
  expect(traduireTexte(' Essai de  Zarvel Mine — débit\n', 'en')).toBe('Test of ZarvelMine, flow')
  expect(traduireTexte(null, 'en')).toBe('')
})
