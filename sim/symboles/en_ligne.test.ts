/*
 * Checks, by patterns on the SVG text, how a tag becomes a loop number, which actuator a valve
 * shows, and the smallest letter sizes in a bubble.
 */
import { expect, test } from 'vitest'
import { bulle, enLigne } from './en_ligne.ts'

test.each([
  ['FT-101', '101'],
  ['FT101', '101'],
  ['PT-07', '07'],
  ['ft-1', 'ft-1'],
  ['', ''],
])('the instrument %s belongs to loop "%s"', (tag, boucle) => {
  expect(enLigne({ genre: 'instrument', type: 'debitmetre', tag }, 22)).toMatch(new RegExp(`>FT<.*>${boucle}</text>`))
})

test.each([
  ['reglage', undefined, 'dome'],
  ['motorisee', undefined, 'M'],
  ['electrovanne', undefined, 'S'],
  ['opercule', 'electrique', 'M'],
  ['reglage', 'aucun', ''],
  ['clapet', 'manuel', ''],
  ['securite', 'electrique', ''],
])('a valve %s with actuator %s shows "%s"', (type, actionneur, attendu) => {
  const svg = enLigne({ genre: 'vanne', type, props: { actionneur } }, 24)
  // The pneumatic dome carries no letter, so it is recognised by its arc; neither letter nor arc
  // means no powered actuator.
  const lettre = />(\w)<\/text>/.exec(svg)?.[1] ?? (/ A[\d.]+,/.test(svg) ? 'dome' : '')
  expect(lettre).toBe(attendu)
})

test('the letters of a small bubble stay legible', () => {
  // At r = 5 the scaled sizes would be 3.6 and 2.9, so both minimums apply.
  expect(bulle('TT', 101, 5)).toMatch(/font-size="7".*font-size="6"/)
})
