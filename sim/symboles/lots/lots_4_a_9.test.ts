/*
 * Checks parts that depend on the box size, the extent of the fillable inside, and the spacing of
 * carcasses. Drawings are examined as text, while insides go through geometrie to get their
 * bounding box.
 */
import { expect, test } from 'vitest'
import { APPAREILS, geometrie, INTERIEURS } from '../index.ts'

const dessin = (id: string, w: number, h: number): string => APPAREILS.get(id)?.(w, h) ?? ''

// Zero rows matter as much as the others: in a 100 × 30 box the washer's font size is 3.9, under
// its limit of 5, so NaOH must be missing.
test.each([
  ['aerorefrigerant', 140, 100, '>M</text>', 2],
  ['aerorefrigerant', 120, 100, '>M</text>', 1],
  ['pompe_vide', 120, 90, '>VAC</text>', 1],
  ['pompe_vide', 60, 14, '>VAC</text>', 0],
  ['laveuse_bouteilles', 180, 130, '>NaOH</text>', 1],
  ['laveuse_bouteilles', 100, 30, '>NaOH</text>', 0],
  ['congelateur_spirale', 110, 90, 'class="pid-rotor"', 2],
  // these would swing out of the machine if they turned in the plane of the drawing
  ['jig', 110, 90, 'class="pid-rotor"', 0],
  ['banderoleuse', 110, 90, 'class="pid-rotor"', 0],
])('%s in a box of %d × %d has %s %d times', (id, w, h, partie, n) => {
  expect(dessin(id, w, h).split(partie).length - 1).toBe(n)
})

test.each([
  ['colonne_flottation', 100, 100, [13.5, 12, 70.5, 98]],
  ['cellule_flottation', 100, 100, [2, 22, 80, 98]],
  ['cellule_flottation', 100, 40, [2, 10, 80, 38]],
  ['coker', 100, 100, [11.5, 1.5, 88.5, 64.5]],
  ['biodisques', 100, 100, [2, 50, 98, 98]],
])('%s in a box of %d × %d is filled within its walls', (id, w, h, boite) => {
  const d = INTERIEURS.get(id)?.(w, h) ?? ''
  // INTERIEURS returns bare path data, so it is wrapped in an element before being measured.
  expect(geometrie(`<path d="${d}" stroke="none"/>`).bb).toEqual(boite)
})

test('each carcass hangs in its share of the rail', () => {
  // The \1 asks for the same x after L, which selects the vertical hook stems and skips the
  // slanted bars.
  const crochets = (id: string) => [...dessin(id, 120, 90).matchAll(/M([\d.]+),[\d.]+ L\1,/g)].map((m) => Number(m[1]))
  expect(crochets('chambre_suspendue')).toEqual([15, 45, 75, 105])
  expect(crochets('echaudoir')).toEqual([20, 60, 100])
})
