/*
 * Runs calculations by their id through `essayer`, with changes to the field values, and checks
 * outputs and refusals. The first table covers results, the second the messages given when an
 * input cannot be used.
 */
import { expect, test } from 'vitest'
import type { Valeurs } from '../definition.ts'
import { essayer, proches } from '../essais.ts'

// Expected values follow the order of the outputs, and an empty change keeps the defaults:
// `cadence_ligne` gives rate, cycle time and capacity. A null in a change clears a field, while a
// null expected means no result for that output.
test.each<[string, Valeurs, (number | null)[]]>([
  ['dosage_cadence', {}, [10, 24000, 254.5]],
  ['dosage_cadence', { cadence_cible: 24001, k: null }, [11, 26400, 254.5]],
  // 12000 · 2.7 / 3600 is 9.000000000000002: nine heads are enough
  ['dosage_cadence', { cadence_cible: 12000, t_dose: 2.7, Qn: null }, [9, 12000, null]],
  ['emballage_cadence', {}, [50, 3000, 0.048]],
  ['emballage_cadence', { m_produit: 0 }, [50, 3000, null]],
  ['marquage_debit', {}, [2500, 2941.2, 1]],
  ['marquage_debit', { TRS: 1, n_defauts: null }, [2500, 2500, null]],
  ['map_gaz', {}, [2400, 1200]],
  ['map_gaz', { n_volumes: null, V_tete: '100' }, [2400, 300]],
  ['cadence_ligne', {}, [41666.7, 0.0864, 4320]],
  ['palettisation', {}, [6, 48, 505]],
  // four layers that fit exactly; half a package goes to the even number
  ['palettisation', { H_max: 1.15, n_par_couche: 7.5, m_palette: null }, [4, 32, 345]],
  ['palettisation', { H_max: 1.15, n_par_couche: 6.5 }, [4, 24, 265]],
  ['stockage_capacite', {}, [2000, 10]],
  ['stockage_capacite', { niveaux: 2.5, debit_sortie: 0 }, [1000, null]],
  ['convoyage_flux', {}, [5400, 41.667]],
  ['convoyage_flux', { D: null }, [null, 41.667]],
])('%s with %j', (id, change, attendu) => {
  // `erreur` is compared too, so a refusal fails the row. Expected numbers are rounded, 41666.7
  // for 41666.67, hence `proches`.
  expect(essayer(id, change)).toMatchObject({ erreur: null, valeurs: proches(attendu) })
})

test.each<[string, Valeurs, string]>([
  ['palettisation', { H_max: 0.3 }, 'Hauteur insuffisante pour une seule couche de colis.'],
  ['marquage_debit', { TRS: null }, 'Renseignez le TRS.'],
  ['convoyage_flux', { N: null }, "Renseignez le nombre d'engins."],
  ['stockage_capacite', { niveaux: null }, 'Renseignez le nombre de niveaux.'],
])('%s with %j: %s', (id, change, erreur) => {
  // The French text must match exactly, down to the full stop.
  expect(essayer(id, change).erreur).toBe(erreur)
})
