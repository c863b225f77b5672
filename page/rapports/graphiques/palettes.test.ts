/*
 * Pins exact colours for small counts, including unknown keys, and checks that every offered
 * palette yields sixteen distinct ones.
 */
import { expect, it } from 'vitest'
import { ordrePalettes, paletteCouleurs } from './palettes.ts'

it.each([
  ['bleus', 1, ['#6BAED6']],
  // without its palest end
  ['gris', 2, ['#000000', '#D2D2D2']],
  ['viridis', 2, ['#440154', '#FDE725']],
  // the grey is for what is not compared
  ['quarn', 2, ['#1B7C3D', '#3B6FB6']],
  ['disparue', 3, ['#9E9E9E', '#1B7C3D', '#3B6FB6']],
  ['constructor', 1, ['#9E9E9E']],
])('%s gives %i colours', (cle, nombre, attendues) => {
  expect(paletteCouleurs(cle, nombre)).toEqual(attendues)
})

it('never repeats a colour within two rounds', () => {
  for (const cle of ordrePalettes) {
    // Sixteen makes two full rounds of the shortest unordered palettes, which hold eight colours.
    const couleurs = paletteCouleurs(cle, 16)
    expect([cle, new Set(couleurs).size]).toEqual([cle, 16])
  }
})
