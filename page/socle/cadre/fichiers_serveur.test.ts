/*
 * Checks the file names, sizes and temporary passwords of the server dialogs at their limits.
 */
import { expect, test } from 'vitest'
import { motDePasseProvisoire, nomAEnregistrer, texteTaille } from './fichiers_serveur.ts'

// The limit of 140 counts the ending: 130 letters + 14 = 144 is refused.
test.each([
  [' rapport ', 'rapport.zarvelprocess'],
  ['Plan.ZARVELPROCESS', 'Plan.ZARVELPROCESS'],
  ['a'.repeat(130), null],
  ['a/b', null],
  ['a..b', null],
  ['Ligne 2 : brassage', null],
  ['a\tb', null],
])('"%s" is saved as %s', (saisie, nom) => {
  expect(nomAEnregistrer(saisie, '.zarvelprocess')).toBe(nom)
})

test.each([
  [1023, '1023 o', '1023 B'],
  [1024, '1 ko', '1 kB'],
  [1_048_576, '1,0 Mo', '1.0 MB'],
])('%d bytes', (octets, fr, en) => {
  expect([texteTaille(octets, 'fr'), texteTaille(octets, 'en')]).toEqual([fr, en])
})

// The digit is 2 + n % 8, hence 2 to 9.
test('a temporary password passes the rules of the server', () => {
  expect(motDePasseProvisoire()).toMatch(/^[a-zA-Z]{10}[2-9]!$/)
})
