/*
 * Covers the small text and layout rules that the reports share: file names, dates and subtitles
 * in both languages, option messages, and the formatting and column widths of tables.
 */
import { expect, test } from 'vitest'
import { enLangue } from '#page/calculs/noyau/index.ts'
import { metaRapport, slugRapport } from './meta.ts'
import { optionsRapportDefaut, verifierOptionsRapport } from './options.ts'
import { formaterTableau, mettreEnPage } from './tableaux.ts'
import { mentionEdition, sousTitreRapport } from './textes.ts'

// Accents and ligatures become plain letters, and other characters turn into single hyphens. A
// name with nothing usable falls back to "procede", and long ones are cut at 48 characters.
test.each([
  ['Crème Brûlée — Ligne n°2', 'creme-brulee-ligne-n-2'],
  ['Œufs & pâtes', 'oeufs-pates'],
  ['Γραμμή !', 'procede'],
  ['a'.repeat(60), 'a'.repeat(48)],
])('"%s" is filed as %s', (nom, slug) => {
  expect(slugRapport(nom)).toBe(slug)
})

test('dates and titles follow the language', () => {
  const instant = new Date(2026, 0, 5, 7, 3)
  // The metadata is built inside the function, so that the second run makes its date under English
  // as well.
  const dire = () => [
    mentionEdition(metaRapport({ instant, auteur: 'Labo' })),
    sousTitreRapport(metaRapport({ secteur: 'Agroalimentaire' }).secteur, 3),
  ]
  expect(dire()).toEqual(['Édité le 05/01/2026 à 07:03 par Labo', 'Ligne agroalimentaire — 3 opérations unitaires'])
  expect(enLangue('en', dire)).toEqual([
    'Issued on 2026-01-05 07:03 by Labo',
    'Food processing line — 3 unit operations',
  ])
})

test('wrong options are named one by one', () => {
  const rien = { documents: [], images: false, svg: false, police: '' }
  const messages = verifierOptionsRapport({ ...optionsRapportDefaut(), ...rien, dpi: 50 })
  // The second word is enough to tell the messages apart and shows their order.
  expect(messages.map((message) => message.split(' ')[1])).toEqual(['au', 'résolution', 'une'])
  // 72 and 900 are both still accepted, unlike the 50 above.
  expect([72, 900].flatMap((dpi) => verifierOptionsRapport({ ...optionsRapportDefaut(), dpi }))).toEqual([])
})

test('the numbers of a column share their decimals, and none of them breaks', () => {
  const { lignes, num } = formaterTableau({
    colonnes: ['Grande', 'Petite', 'Texte'],
    lignes: [
      [1000, 2.25, '12-15 — 3 000 kg'],
      [2.5, null, null],
    ],
  })
  // Halves go to the even digit: 2.25 becomes 2,2 and 2.5 becomes 2. An empty cell is a dash among
  // numbers but NA in a column of text.
  expect(lignes).toEqual([
    ['1\u00A0000', '2,2', '12\u201115, 3\u00A0000\u00A0kg'],
    ['2', '—', 'NA'],
  ])
  expect(num).toEqual([true, true, false])
})

test('a wide table gets a smaller font, and every column the room of its longest word', () => {
  const colonnes = Array.from({ length: 10 }, () => 'Fonctionnement')
  const etroit = mettreEnPage(formaterTableau({ colonnes, lignes: [colonnes] }), 'Arial', 9638)
  expect(etroit.taille).toBeLessThan(8)
  // The word has 14 letters, taken at half the font size each, in twentieths of a point: at 6
  // points that is 14 × 0.5 × 20 × 6 = 840.
  expect(Math.min(...etroit.largeurs)).toBeGreaterThan(14 * 0.5 * 20 * etroit.taille)
  // Two short columns share the width equally, 9000 / 2 = 4500 each, at the largest font.
  expect(
    mettreEnPage(formaterTableau({ colonnes: ['Grandeur', 'Valeur'], lignes: [['a', 'b']] }), 'Arial', 9000),
  ).toEqual({ taille: 8.5, largeurs: [4500, 4500] })
})
