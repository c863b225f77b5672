/*
 * Runs the water calculators by id with a few changed entries and compares their displayed rows,
 * or the message of a refusal, with expected figures.
 */
import { expect, test } from 'vitest'
import type { Valeurs } from '../definition.ts'
import { essayer, proches } from '../essais.ts'

// An empty change runs the defaults. The figures stand in the order of `sorties`, so moving or
// adding a row there shifts them. For "raffinerie", 150 and 20 come from the default solids and
// nitrogen, which that effluent leaves open.
test.each<[string, Valeurs, (number | null)[]]>([
  ['charge_polluante', {}, [625, 350, 150, 20, 5833.3, 1.7857, 2500, 1400]],
  // an inhabitant brings 60 g of BOD5 a day (directive 91/271/EEC)
  ['charge_polluante', { Q: 1, DCO: 120, DBO5: 60 }, [0.12, 0.06, 0.6, 0.08, 1, 2, 120, 60]],
  ['charge_polluante', { type: 'raffinerie' }, [112.5, 50, 150, 20, 833.3, 2.25, 450, 200]],
  ['charge_polluante', { type: 'abattoir', DCO: 1, DBO5: 2 }, [1050, 300, 290, 107.5, 5000, 3.5, 4200, 1200]],
  ['charge_polluante', { type: 'constructor', DCO: 1400 }, [350, 350, 150, 20, 5833.3, 1, 1400, 1400]],
  ['bassin_aeration', {}, [2916.7, 729.17, 70, 0.48, 498.75, 11.545]],
  ['production_boues', {}, [769.8, 76.98, 3.499, 280.98, 95.4545]],
  ['bilan_eau_site', {}, [216.4, 183.6, 156.4, 1803.3, 45.9]],
  ['bilan_eau_site', { recyclage: 0 }, [400, 0, 340, 3333.3, 0]],
  ['bilan_eau_site', { evaporation: 100 }, [400, 0, 0, 3333.3, 0]],
])('%s with %j', (id, change, attendu) => {
  expect(essayer(id, change)).toMatchObject({ erreur: null, valeurs: proches(attendu) })
})

// 2501 lies just above the default COD of 2500, the smallest whole excess that is refused.
test.each<[string, Valeurs, string]>([
  ['charge_polluante', { DBO5: 2501 }, "La DBO5 ne peut pas dépasser la DCO : elle n'en mesure qu'une part."],
  ['production_boues', { sic_finale: 1, f_DBO5: 0, f_MES: 0 }, 'La déshydratation doit épaissir les boues'],
  ['production_boues', { f_DBO5: 0, f_MES: 0 }, 'Renseignez au moins un flux de pollution éliminé.'],
])('%s with %j: %s', (id, change, erreur) => {
  expect(essayer(id, change).erreur).toContain(erreur)
})
