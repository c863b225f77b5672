/*
 * Sizes small lines from made-up equipment and checks the analyses drawn from the result. The
 * shared helper fixes the demand at 1000 kg/h, without margin or downtime, so expected figures
 * follow from the capacities and losses that each test gives.
 */
import { expect, test } from 'vitest'
import type { BlocLigne } from '../bloc.ts'
import { bloc, registre } from '../essais.ts'
import { bilanParEtape, goulotLigne } from './analyses.ts'
import { dimensionnerLigne, type LigneDimensionnee } from './ligne.ts'
import { parametresDimensionnement } from './parametres.ts'
import { chiffresDimensionnement } from './syntheses.ts'

/** 10,000 kg over 10 h at full availability. */
const dimensionner = (blocs: BlocLigne[], fiches: Parameters<typeof registre>[0]) =>
  dimensionnerLigne(blocs, undefined, registre(fiches), {
    ...parametresDimensionnement(),
    quantite: 10000,
    trs_mode: 'manuel',
    trs_manuel: 100,
    marge: 0,
  }) as LigneDimensionnee

test('the analysis of the bottleneck says what is left and what comes next', () => {
  const ligne = dimensionner([bloc('large'), bloc('etroit')], {
    large: { capacite: [1500, 1500] },
    etroit: { capacite: [1200, 1200] },
  })
  const goulot = goulotLigne(ligne)
  // Over 10 h the stations allow 15,000 and 12,000 kg a day. The second limits: 12,000 − 10,000
  // leaves 2000 kg, the load is 10,000 / 12,000, and relieving it gains 15,000 / 12,000 − 1 = 25%.
  expect(goulot).toMatchObject({ rang: 2, capacite_ligne: 12000, marge_jour: 2000, suivant: { rang: 1 } })
  expect(goulot?.charge).toBeCloseTo(83.333, 3)
  expect(goulot?.marge_pct).toBeCloseTo(20, 10)
  expect(goulot?.gain_pct).toBeCloseTo(25, 10)
})

test('a line that only stores has no bottleneck, also when it was saved', () => {
  const ligne = dimensionner([bloc('cuve')], { cuve: { unite: 'L', capacite: [100, 100000] } })
  expect(goulotLigne(ligne)).toBeNull()
  // JSON writes an infinite capacity as null, which goulotLigne must read as no limit, not as 0.
  expect(goulotLigne(JSON.parse(JSON.stringify(ligne)))).toBeNull()
  expect(chiffresDimensionnement(ligne).map(({ libelle }) => libelle)).not.toContain("Goulot d'étranglement")
})

test('a step gathers its stations, also those that stand apart', () => {
  const ligne = dimensionner(
    [
      bloc('a', { type: 'lavage' }),
      bloc('b', { type: 'reception' }),
      bloc('c', { type: 'triage' }),
      bloc('d', { type: 'x' }),
    ],
    { a: { perte: [0, 10, 0] }, b: {}, c: { perte: [0, 20, 0] }, d: {} },
  )
  // Washing and sorting share a step at ranks 1 and 3, with reception between them, so that step
  // is not continuous. Order follows the catalogue, not the line.
  expect(bilanParEtape(ligne).map(({ nom, rangs, continu }) => [nom, rangs, continu])).toEqual([
    ['Transport (amont)', [2], true],
    ['Prétraitements', [1, 3], false],
    ['Hors étape', [4], true],
  ])
  // 10,000 − 10% − 20%
  expect(bilanParEtape(ligne)[1]).toMatchObject({ entree_jour: 10000, part_pertes: 100 })
  // The step runs from the input of its first station to the output of its last: 10,000 × 0.9 ×
  // 0.8.
  expect(bilanParEtape(ligne)[1]?.sortie_jour).toBeCloseTo(7200, 8)
})
