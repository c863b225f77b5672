/*
 * Checks that the ready-made recipes size their first charge from the tank's useful volume, and
 * leave open an outlet that the tank lacks.
 */
import { expect, test } from 'vitest'
import { recettesTypes } from './recettes_types.ts'

// For 40 L, 95 % is 38 L, which rounds to zero, so the least charge of 100 L applies.
test.each([
  [8000, 7600, 6300],
  [40, 100, 100],
])('a tank of %d L takes %d L of wort or %d L of mashing water', (utile_l, mout, eau) => {
  const cuve = { utile_l, entree: 'e', entree2: null, vidange: null, levure: null }
  expect(recettesTypes.biere.etapes(cuve)[0]).toMatchObject({ ligne: 'e', quantite: mout, unite: 'L' })
  expect(recettesTypes.empatage.etapes(cuve)[0]).toMatchObject({ quantite: eau, unite: 'L' })
  expect(recettesTypes.biere.etapes(cuve)[5]).toMatchObject({ type: 'recolte', ligne: null })
})
