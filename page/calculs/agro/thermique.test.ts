/*
 * Compares the heat calculations with textbook figures and hand-worked cases, then checks their
 * refusals and the unit of a label. A case states only what it changes from the default values of
 * the form.
 */
import { expect, test } from 'vitest'
import type { Valeurs } from '../definition.ts'
import { essayer, proches } from '../essais.ts'
import { executerCalcul, valeursDefautCalcul } from '../registre.ts'

/** Oil cooled by water: Incropera, Fundamentals of Heat and Mass Transfer, example 11.1. */
const HUILE = { m: 0.1, cp: 2131, Te: 100, Ts: 60, U: 38.1, Tc_e: 30, Tc_s: 40.2 }
/** NTU 2 and a capacity ratio of 0.5. */
const TABLE = { m_f: 1, cp_f: 1000, m_c: 2, cp_c: 1000, Tf_e: 0, Tc_e: 100, U: 1000, A: 2 }

// With 20, 40, 70 and 50 °C in counterflow, both end differences are 30, where the logarithmic
// mean is 0 / 0 and must give 30. `TABLE` can exchange at most 1000 W/K · 100 K = 100 kW, so
// product outlet, kW and percentage are the same number. With `m_c` = 1 the two capacities are
// equal and the effectiveness is 2 / (1 + 2) = 66.667%.
test.each<[string, Valeurs, (number | null)[]]>([
  ['bilan_energie', {}, [251100, 251100, 0]],
  // water to ice: 20.9 kJ/kg down to 0 °C, 334 kJ/kg to freeze
  ['bilan_energie', { dT1: -5, L: 334000, dT2: null }, [354925, 20925, 334000]],
  ['echangeur', {}, [371.28, 39.61, 6.249]],
  ['echangeur', HUILE, [8.524, 43.2, 5.179]],
  ['echangeur', { Te: 20, Ts: 40, Tc_e: 70, Tc_s: 50 }, [109.2, 30, 2.4267]],
  ['echangeur', { conf: 'co', Te: 20, Ts: 40, Tc_e: 70, Tc_s: 50 }, [109.2, 40 / Math.log(5), 2.929]],
  ['echangeur_nut', {}, [58.85, 54.22, 299.5, 63.78, 1.374]],
  // Kays and London, Compact Heat Exchangers: 0.775, 0.633 and 0.693
  ['echangeur_nut', TABLE, [77.46, 61.27, 77.46, 77.46, 2]],
  ['echangeur_nut', { ...TABLE, conf: 'co' }, [63.35, 68.33, 63.35, 63.35, 2]],
  ['echangeur_nut', { ...TABLE, conf: 'calandre' }, [69.31, 65.35, 69.31, 69.31, 2]],
  ['echangeur_nut', { ...TABLE, m_c: 1, conf: null }, [66.667, 33.333, 66.667, 66.667, 2]],
  ['cuisson_coeur', {}, [1.3605e-7, 1176, 200]],
  ['cuisson_coeur', { Fo: null, m: null }, [1.3605e-7, 1176, null]],
  // 5000 L/h in a 50 mm tube run at 0.7074 m/s
  ['pasteurisation', {}, [75, 104.17, 75 * 0.7074]],
])('%s with %j', (id, change, attendu) => {
  expect(essayer(id, change)).toMatchObject({ erreur: null, valeurs: proches(attendu) })
})

/**
 * In the third case below both end differences are negative, so their ratio is positive and has a
 * logarithm: the signs themselves must be tested.
 */
const CROISEMENT = 'ΔT logarithmique invalide : verifiez les temperatures (croisement).'

test.each<[string, Valeurs, string]>([
  ['echangeur', { Ts: 90 }, CROISEMENT],
  ['echangeur', { Ts: 95 }, CROISEMENT],
  ['echangeur', { Te: 30, Ts: 60, Tc_e: 20, Tc_s: 10 }, CROISEMENT],
  ['echangeur', { ...HUILE, Tc_s: 110 }, CROISEMENT],
  ['echangeur_nut', { Tc_e: 4 }, 'Le fluide chaud doit entrer plus chaud que le produit.'],
  ['echangeur_nut', { m_f: null, cp_f: null }, 'Renseignez le débit du produit.'],
])('%s with %j: %s', (id, change, erreur) => {
  expect(essayer(id, change).erreur).toBe(erreur)
})

test('the heat of a mass is in joules, that of a flow in watts', () => {
  // The two runs differ only by `debit`, so the label of the first output has to follow that
  // value.
  const grandeurs = ['oui', 'non'].map(
    (debit) => executerCalcul('bilan_energie', { ...valeursDefautCalcul('bilan_energie'), debit }).sorties[0]?.grandeur,
  )
  expect(grandeurs).toEqual(['Q (W)', 'Q (J)'])
})
