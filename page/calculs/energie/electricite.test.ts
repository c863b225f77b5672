/*
 * Checks the electrical calculators by running them by id with a few changed fields and comparing
 * either their figures or their refusal. A last table tests the choice of a standard size
 * directly.
 */
import { expect, test } from 'vitest'
import type { Valeurs } from '../definition.ts'
import { essayer, proches } from '../essais.ts'
import { gamme_sup, KVA_GROUPES } from './gammes.ts'

/** 10 A over 20 m there and back. */
const PRISE = { P: 2.3, L: 20, U: 230, reseau: 'monophasé', cosphi: 1 }

// An empty change runs the field defaults. Expected figures follow the order of `sorties`, so
// moving an output there breaks these rows. Lowering the load from 75 to 74.9% raises the need to
// 200.27 kVA, which selects the 250 kVA set.
test.each<[string, Valeurs, (number | null)[]]>([
  ['groupe_electrogene', {}, [200, 75, 42.96, 0.358, 515.52, 0.537, 1381.6]],
  ['groupe_electrogene', { charge: 74.9 }, [250, 60, 46.32, 0.386, 555.84, 0.579, 1489.7]],
  // the usual table of capacitors: 0.421 kvar per kW from 0.80 to 0.95, 0.625 from 0.70 to 0.93
  ['bilan_electrique', {}, [560, 700, 589.5, 560 * 0.421, 800, 850.8, 2240, 224, 224000]],
  [
    'bilan_electrique',
    { cosphi: 0.7, cosphi_cible: 0.93 },
    [560, 800, 602.2, 560 * 0.625, 800, 869.1, 2240, 224, 224000],
  ],
  ['bilan_electrique', { cosphi: 0.95, cosphi_cible: 0.8 }, [560, 589.5, 589.5, 0, 800, 850.8, 2240, 224, 224000]],
  ['bilan_electrique', { P_inst: 20000 }, [14000, 17500, 14737, 5898.4, 18421, 21271, 56000, 5600, 5.6e6]],
  ['cable_section', {}, [50, 127.36, 34.01, 50, 3.5127, 3.2845, 4.3793]],
  ['cable_section', { materiau: 'aluminium' }, [70, 127.36, 54.42, 70, 3.9647, 3.754, 5.005]],
  ['cable_section', PRISE, [1.5, 10, 0.7826, 1.5, (100 * 2 * 0.3 * 10) / 230, 0.06, 2.609]],
  [
    'cable_section',
    { ...PRISE, P: 10, cosphi: 0.85, materiau: 'aluminium' },
    [16, 51.15, 5.4854, 16, 1.739, 0.2355, 2.355],
  ],
])('%s with %j', (id, change, attendu) => {
  // The tolerance leaves room for rounded table figures: 560 · 0.421 is 235.76, where exact
  // tangents give 235.94.
  expect(essayer(id, change)).toMatchObject({ erreur: null, valeurs: proches(attendu, 2e-3) })
})

// Each row matches a fragment of the French message, so rewording one breaks its test. 1900 kW
// needs 3166.7 kVA, above the largest set.
test.each<[string, Valeurs, string]>([
  ['groupe_electrogene', { P: 1900 }, 'Au-delà de 3 000 kVA'],
  ['cable_section', { L: 2200 }, 'la seule réactance du câble'],
  ['cable_section', { L: 1500 }, 'Section supérieure à 300 mm²'],
  ['cable_section', { P: 300 }, 'Plus de 464 A'],
  ['cable_section', { U: 24, cosphi: null }, 'la tension doit être ≥ 100.'],
])('%s with %j: %s', (id, change, erreur) => {
  expect(essayer(id, change).erreur).toContain(erreur)
})

// A rounding error just above 200 must not cost a whole size, but a real excess of 0.01 must.
test.each([
  [200, 200],
  [200.0000000005, 200],
  [200.01, 250],
  [3000.5, null],
])('the set for %d kVA', (besoin, taille) => {
  expect(gamme_sup(besoin, KVA_GROUPES)).toBe(taille)
})
