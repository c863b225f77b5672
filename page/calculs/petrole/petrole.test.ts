/*
 * Checks the calculators of this family through their ids, with one table for results and one for
 * refusals. Each row gives only the inputs it changes, and `essayer` runs the calculator with
 * them. The expected numbers stand in the order of the calculator's `sorties`, so reordering
 * result rows there breaks the rows here.
 */
import { expect, test } from 'vitest'
import type { Valeurs } from '../definition.ts'
import { essayer, proches } from '../essais.ts'

// The columns are the id, the changed inputs, the expected outputs and the mass flow passed on. An
// empty change stands for the form's defaults, so editing a default in a definition shifts these
// figures. Null marks an output without a value, as for the share of component 1 when the target
// is 105 or both octanes are 92.
test.each<[string, Valeurs, (number | null)[], number | null]>([
  // 10 °API is the density of water; benzene has K = 9.73 in the API data book
  ['densite_api', { d15: 1, TB: 100, Q: 0.158987 / 24 }, [10, 999, 6.618, 1, 8.757], 6.618],
  ['densite_api', { d15: 0.8844, TB: 80.1 }, [28.5, 883.5, 441758, 75478, 9.73], 441758],
  ['coupes_brut', {}, [1e4, 8.8e4, 5.2e4, 1e5, 1.5e5, 2.5e5, 60, 0], 2.5e5],
  // 104 % comes out as 100
  ['coupes_brut', { F: 104, r_residu: 41.5 }, [2.5, 22, 13, 25, 41.5, 62.5, 57.69, 4], 62.5],
  ['four_procede', {}, [49944, 56755, 4864.7, 1092.5, 124.86], null],
  // a tonne an hour of water from 20 to 80 °C: 69.8 kW
  [
    'four_procede',
    { m: 1000, cp: 4186, T1: 20, T2: 80, frac_vap: 0, eta: 100 },
    [69.77, 69.77, 5.98, 1.526, 69.77],
    null,
  ],
  ['melange_carburants', {}, [100, 95.2, 0.2, 49.14, 5.6, 62.5], null],
  ['melange_carburants', { V2: 0, O_cible: 105 }, [60, 92, -13, 55, 8, null], null],
  ['melange_carburants', { O2: 92 }, [100, 92, -3, 49.14, 5.6, null], null],
  ['colonne_diametre', {}, [1.445, 1.156, 10.813, 3.71, 36, 25.6], null],
  ['colonne_diametre', { N_theo: 21 }, [1.445, 1.156, 10.813, 3.71, 30, 22], null],
  ['reacteur_lhsv', {}, [141.18, 94.12, 65.88, 40, 3.418, 10.255, 32.94], null],
  ['separateur_flash', {}, [0.856, 0.856, 1.818, 4.708, 5, 2.589], null],
  ['separateur_flash', { orientation: 'horizontal' }, [0.856, 0.856, 2.571, 7.713, 5, 3], null],
  ['separateur_flash', { Ql: 0, K: 0.02 }, [0.16, 0.16, 4.205, 8.41, 0, 2], null],
  ['separateur_flash', { orientation: 'horizontal', t_retention: 60 }, [0.856, 0.41186, 3.7067, 11.12, 60, 3], null],
  ['compression_gaz', {}, [21192, 20, 3, 2.7144, 3366.3, 139.19], null],
  ['compression_gaz', { P2: 10.5 }, [21192, 3.5, 1, 3.5, 1449.1, 170.92], null],
  // air from 1 to 3 bar without losses: 293.15 K · 3^(0.4/1.4) = 401.2 K, cp·ΔT = 108.6 kJ/kg
  [
    'compression_gaz',
    { Qn: 22.414, P1: 1, P2: 3, T1: 20, M: 28.96, k: 1.4, eta: 100, Z: 1 },
    [28.96, 3, 1, 3, (28.96 / 3600) * 108.6, 128.1],
    null,
  ],
])('%s with %j', (id, change, attendu, flux) => {
  const obtenu = essayer(id, change)
  // `toMatchObject` ignores the properties it is not given, which is why the flow is checked
  // separately below.
  expect(obtenu).toMatchObject({ erreur: null, valeurs: proches(attendu, 2e-3) })
  // The flow is wrapped in an array so that `proches` can take it, number or null, just like the
  // outputs.
  expect([obtenu.flux]).toEqual(proches([flux], 2e-3))
})

// Several rows sit exactly on a limit: T2 = 230 equals the default T1, and rho_g = 780 equals the
// default rho_l. They prove that equality is refused too.
test.each<[string, Valeurs, string]>([
  ['densite_api', { d15: 0.39 }, 'la densité à 15 °C doit être ≥ 0.4.'],
  ['coupes_brut', { r_residu: 43.1 }, 'Les rendements des coupes doivent totaliser 100 % à 5 % près.'],
  ['coupes_brut', { r_gpl: 0, r_essence: 0, r_kerosene: 0, r_gazole: 0, r_residu: 0 }, 'Renseignez au moins une coupe'],
  ['four_procede', { T2: 230 }, "La température de sortie doit dépasser celle d'entrée."],
  ['melange_carburants', { V1: 0, V2: 0 }, "Renseignez le débit d'au moins une base de mélange."],
  ['colonne_diametre', { rho_l: 2.2 }, 'Le liquide doit être plus dense que la vapeur qui le traverse.'],
  ['separateur_flash', { rho_g: 780 }, 'Le liquide doit être plus dense que le gaz dont on le sépare.'],
  ['compression_gaz', { P2: 3 }, "La pression de refoulement doit dépasser celle d'aspiration."],
])('%s with %j: %s', (id, change, erreur) => {
  // `toContain` accepts a fragment, so a row may quote just the start of a message. The texts are
  // the French ones, and rewording them in a calculator fails here.
  expect(essayer(id, change).erreur).toContain(erreur)
})
