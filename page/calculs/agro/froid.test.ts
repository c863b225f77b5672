import { expect, test } from 'vitest'
import type { Valeurs } from '../definition.ts'
import { essayer, proches } from '../essais.ts'

/** Meat in an air-blast freezer: Geankoplis, Transport Processes, example 9.11-1, 6.65 h. */
const VIANDE = { a: 0.0635, Tf: -2.75, Ta: -28.85, h: 17, rho: 1057, Lf: 251200, lambda: 1.038 }
/** A ball of 7 cm in a wind tunnel: Singh and Heldman, Introduction to Food Engineering, 0.72 h. */
const BOULE = { forme: 'sphere', a: 0.07, Tf: -1.25, Ta: -40, h: 50, rho: 1000, Lf: 250000, lambda: 1.2 }

test.each<[string, Valeurs, (number | null)[], number | null]>([
  ['congelation', VIANDE, [23940, 399], null],
  ['congelation', BOULE, [2603, 43.38], null],
  // the same wall area and depth of ice for half the volume
  ['congelation', { forme: 'cylindre' }, [6845.6 / 2, 114.09 / 2], null],
  ['chambre_froide', {}, [6.9, 2133], null],
  ['chambre_froide', { h: null }, [6.9, null], null],
  // 0.6 / 0.2 is 2.9999999999999996: three pallets fit
  ['chambre_froide', { surface_utile: 0.6, h: 1, volume_palette: 0.2, allees: 1 }, [6.9, 3], null],
  ['sechage', {}, [78, 3900, 65.325, 3.015], 22],
  ['sechage', { cp_air: null, T0: 'abc' }, [78, 3900, null, null], 22],
  ['lyophilisation', {}, [6.311, 90.72], null],
  ['lyophilisation', { dT: null, Ls: null }, [6.311, null], null],
])('%s with %j', (id, change, attendu, flux) => {
  expect(essayer(id, change)).toEqual({ erreur: null, valeurs: proches(attendu), flux })
})

test.each<[string, Valeurs, string]>([
  ['congelation', { Ta: -1 }, 'La temperature de congelation Tf doit etre superieure a celle du milieu Ta.'],
  ['congelation', { Tf: null, h: null }, 'Renseignez la température de congélation Tf.'],
  ['congelation', { Ta: 'abc' }, 'la température du milieu Ta doit être un nombre.'],
  ['chambre_froide', { marge: null }, 'Renseignez la marge.'],
  ['sechage', { Xf: 4 }, 'La teneur finale Xf doit etre inferieure a la teneur initiale X0.'],
  ['sechage', { Ys: 0.01 }, "L'humidite de sortie Ys doit depasser celle d'entree Ye."],
])('%s with %j: %s', (id, change, erreur) => {
  expect(essayer(id, change).erreur).toBe(erreur)
})
