/*
 * Checks the sizing of one station from the inside out: first the rounding to preferred sizes
 * alone, then the whole computation that relies on it, and last the text of the diagnosis. The
 * sizing cases share the default parameters and an availability of 0.9, so only the equipment
 * sheet, and once the mass, changes the outcome.
 */
import { expect, test } from 'vitest'
import { fiche } from '../essais.ts'
import { parametresDimensionnement } from './parametres.ts'
import { arrondiRenard, dimensionnerPoste, texteDiagnostic } from './poste.ts'

// 8.01 exceeds the last step, 8, so it moves to the next power of ten; 1.0000000005 stays at 1
// thanks to the 1e-9 tolerance.
test.each([
  [1.3, 1.6],
  [300, 315],
  [8.01, 10],
  [1.0000000005, 1],
  [0.0012, 0.00125],
  [0, 0],
])('the next preferred size after %f is %f', (x, taille) => expect(arrondiRenard(x)).toBeCloseTo(taille, 12))

// 5,000 kg over 10 h at 90% availability with a margin of 10%: 611.1 kg/h
test.each<[string, Parameters<typeof fiche>[1], object]>([
  [
    'fits one machine',
    { capacite: [200, 1000] },
    { n_unites: 1, capacite_unitaire: 630, taux_utilisation: 0.97002, duree_reelle: 8.81834, diagnostic: 'adapte' },
  ],
  [
    'needs two',
    { capacite: [200, 400] },
    { n_unites: 2, capacite_unitaire: 315, taux_utilisation: 0.97002, diagnostic: 'multiple' },
  ],
  [
    'is far below the smallest model',
    { capacite: [5000, 20000] },
    { n_unites: 1, capacite_unitaire: 5000, taux_utilisation: 0.12222, diagnostic: 'surdimensionne' },
  ],
  // two days at 1,000 kg/m³ with the margin
  [
    'is stored for two days',
    { capacite: [1000, 50000], unite: 'L' },
    { besoin: 11000, capacite_unitaire: 12500, duree_reelle: null, diagnostic: 'adapte' },
  ],
  // a quarter of a kilogram each
  ['is packed', { capacite: [500, 5000], unite: 'u/h' }, { besoin: 2444.44444, capacite_unitaire: 2500 }],
])('a flow that %s', (_nom, champs, attendu) => {
  const taille = dimensionnerPoste(5000, fiche('a', champs), 0.9, parametresDimensionnement())
  expect(arrondis(taille)).toMatchObject(attendu)
})

// The need is 0, but the count is held at one machine and the size at the sheet's minimum.
test('a station that receives nothing keeps the smallest model, idle', () => {
  expect(dimensionnerPoste(0, fiche('a'), 0.9, parametresDimensionnement())).toMatchObject({
    n_unites: 1,
    capacite_unitaire: 200,
    taux_utilisation: 0,
    diagnostic: 'surdimensionne',
  })
})

/**
 * Five decimals, because `toMatchObject` compares numbers exactly; null and texts pass unchanged.
 */
const arrondis = (valeurs: object) =>
  Object.fromEntries(Object.entries(valeurs).map(([cle, x]) => [cle, typeof x === 'number' ? Number(x.toFixed(5)) : x]))

test('the diagnosis counts machines that stand in parallel', () => {
  expect(texteDiagnostic({ diagnostic: 'multiple', n_unites: 3 })).toBe('3 unités en parallèle')
})
