import { expect, test } from 'vitest'
import type { Valeurs } from '../definition.ts'
import { essayer, proches } from '../essais.ts'

/** Geankoplis, Transport Processes, example 3.4-1: a disc turbine of 0.61 m at 90 rpm, 1.324 kW. */
const TURBINE = { N: 90, D: 0.61, rho: 929, mu: 0.01, V: null }
/** The same, example 14.5-1: haematite of 12.68 kWh/t from 76.2 to 3.175 mm, 17.9 kW for 10 t/h. */
const HEMATITE = { Kc: 126.8, D1: 76200, D2: 3175, debit: 10 }
/** Fellows, Food Processing Technology: 10 hp mill a food from 6 mm down to 1.2 µm, 15 hp down to 0.8 µm. */
const FIN = { loi: 'rittinger', Kc: 12, D1: 6000, debit: 1 }

test.each<[string, Valeurs, (number | null)[]]>([
  ['agitation', TURBINE, [51850, 1324, null]],
  ['agitation', {}, [3e5, 450, 450]],
  ['broyage', HEMATITE, [1.791, 17.91]],
  ['broyage', { ...FIN, D2: 1.2 }, [10, 10]],
  ['broyage', { ...FIN, D2: 0.8 }, [15, 15]],
  ['broyage', { loi: 'kick', Kc: 1, D1: 100, D2: 50, debit: null }, [Math.LN2, null]],
  ['emulsification', {}, [110.94, 55.56]],
  ['emulsification', { vc: null }, [110.94, null]],
  ['fermenteur', {}, [5.556, 1000, 7.922]],
  // a doubling time of ln 2 / mu
  ['fermenteur', { mP: null, kLa: null, X0: 4 }, [null, null, Math.LN2 / 0.35]],
  ['fermenteur', { eta: null, X0: 8 }, [100 / 22.5, 1000, null]],
  // R: integrate(function(s) (0.05 + s) / (0.01 * s), 0.05, 0.5)
  ['hydrolyse_mm', {}, [0.5 / 55, 56.51293, 90]],
])('%s with %j', (id, change, attendu) => {
  expect(essayer(id, change)).toMatchObject({ erreur: null, valeurs: proches(attendu) })
})

const VIDE = { mP: null, YPS: null, S0: null, eta: null, kLa: null, Cstar: null, CL: null, mu: null, X0: null, X: null }

test.each<[string, Valeurs, string]>([
  ['broyage', { D2: 4000 }, 'Le diametre final D2 doit etre inferieur au diametre initial D1.'],
  ['broyage', { loi: 'von' }, 'Loi de broyage inconnue.'],
  ['fermenteur', VIDE, 'Renseignez au moins un bloc complet (volume, OTR ou croissance).'],
  ['hydrolyse_mm', { S: 0.5 }, 'Le substrat final S doit être inférieur au substrat initial S0.'],
])('%s with %j: %s', (id, change, erreur) => {
  expect(essayer(id, change).erreur).toBe(erreur)
})
