/*
 * Checks the box sizes chosen for equipment and the frame put around a thumbnail.
 */
import { expect, test } from 'vitest'
import { vignette } from './index.ts'

const racine = (cadre: string): RegExp =>
  new RegExp(`^<svg viewBox="${cadre}" width="46" height="34" aria-hidden="true">`)

// For the long one, 9 / 1 is limited to 3, so width 42 gives height 14.
test.each([
  ['as a usual machine', undefined, 'width="41.1" height="32"'],
  ['as a long one', [9, 2, 1], 'width="42" height="14"'],
  ['as a tower', [2, 2, 20], 'width="9.6" height="32"'],
])('an equipment is drawn %s', (_, enc, boite) => {
  expect(vignette('appareil', 'generique', { enc })).toContain(boite)
})

test('the frame fits the drawing; without one it is the whole thumbnail', () => {
  expect(vignette('appareil', 'generique', { enc: [9, 2, 1] })).toMatch(racine('-3.2 -3.2 48.3 20.3'))
  // `constructor` exists on every plain object by inheritance and must still count as unknown.
  for (const genre of ['', 'constructor']) expect(vignette(genre, 'x')).toMatch(racine('-2 -2 50 38'))
})
