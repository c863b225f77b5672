import { describe, expect, test } from 'vitest'
import type { Valeurs } from '../definition.ts'
import { essayer, proches } from '../essais.ts'
import { executerCalcul, graphesCalcul, valeursDefautCalcul } from '../registre.ts'
import { h_libre } from './chimie.ts'

const textes = (cle: string, r: object) =>
  [...(graphesCalcul.get(cle)?.(r as never, 'fr') ?? '').matchAll(/>([^<]+)<\/text>/g)].map(([, texte]) => texte)

// the same equations solved in R with uniroot
test.each<[string, Valeurs, (number | null)[]]>([
  ['sx_isotherme', {}, [1, 0.8243266, 7.175673, 86.26122, 53.15314, 1.312819, 99.37293, 153.3755, 3]],
  [
    'sx_isotherme',
    { pH_f: 1.2, Q_org: 1200, vv: 18, N: 3, X_vise: 95, C_os: 1.1 },
    [1.5, 1.98351, 3.77766, 66.94149, 38.86481, 0.8662021, 77.1166, 119.0243, null],
  ],
  [
    'sx_isotherme',
    { C_f: 2.5, pH_f: 4, M: 58.693, pH50: 3.2, N: 4, SO4: 60, X_vise: 99 },
    [1, 1.758555, 2.741445, 29.65779, 20.307, 3.300418, 14.23574, 23.78865, null],
  ],
  ['sx_desextraction', {}, [2.857143, 2.107777, 49.49207, 14.49207, 70.64377, 97.38668, 150.3098, 157.6325, 1]],
  [
    'sx_desextraction',
    { N: 1.5, os_vise: 1.2, acide_se: 150, C_lo: 9 },
    [2.857143, 2.026641, 54.92388, 19.92388, 77.48177, 133.8885, 206.6479, 119.2488, 4],
  ],
  [
    'tension_cellule',
    {},
    [
      0.8775496, 0.5372546, 0.1008024, 0.2159954, 0.15, 1.881602, 1.145563, 850.2783, 35.28257, 1725.204, 39.26357,
      29.79663,
    ],
  ],
  [
    'tension_cellule',
    { metal: 'zinc', j: 500, C_M: 60, C_acide: 150, T_C: 38, eta: 90, alpha_c: 0.3 },
    [
      1.967828, 0.5638764, 0.181744, 0.3599924, 0.15, 3.22344, 2.278688, 1239.64, 40.33428, 2936.439, 39.51856,
      42.21435,
    ],
  ],
])('%s with %j', (id, change, attendu) => {
  expect(essayer(id, change)).toMatchObject({ erreur: null, valeurs: proches(attendu, 1e-6) })
})

test('a tenth of a mole of sulphuric acid frees 0.11 mole of protons', () => {
  expect(h_libre(0.2, 0.1, 0.012)).toBeCloseTo(0.1098, 4)
  expect(h_libre(0.2, 0, 0.012)).toBeCloseTo(0.2, 15)
  expect(h_libre(-1, 0.1, 0.012)).toBe(1e-14)
})

test('with so much extractant that the partition stays constant, the battery follows Kremser', () => {
  // metal too light to free acid; at pH = pH50 as much of it goes to the organic as stays: with O/A = 2, E = 2
  const dilue = { M: 1e9, cap: 1e6, vv: 60, C_f: 1, C_os: 0, pH_f: 1, pH50: 1, E: 100, Q_org: 1600, N: 3, X_vise: 90 }
  const [, raffinat, , , , , , , etages] = essayer('sx_isotherme', dilue).valeurs
  expect(raffinat).toBeCloseTo((2 - 1) / (2 ** 4 - 1), 6)
  expect(etages).toBe(3)
})

describe('acid balance', () => {
  // 1.543 t of acid for a tonne of copper
  const achat = 154.72 + 200 + 11.515 - 153.5
  test.each<[Valeurs, number, number | null]>([
    [{}, achat, (achat / 8000) * 1000],
    [{ retour: 'non' }, achat + (5 * 180 * 24) / 1000, ((achat + 21.6) / 8000) * 1000],
    [{ minerai: 0 }, achat - 200, null],
  ])('with %j', (change, t_j, kg_t) => {
    const { valeurs } = essayer('bilan_acide_sxew', change)
    expect([valeurs[6], valeurs[8]]).toEqual(proches([t_j, kg_t]))
  })

  test('a surplus has its segment and its line on the chart', () => {
    const { r } = executerCalcul('bilan_acide_sxew', valeursDefautCalcul('bilan_acide_sxew'))
    expect(textes('.svg_bilan_acide', r)).toContain('acheté : 213 t/j')
    const excedent = { ...r, cons_gangue_tj: 0, regen_tj: 200, achat_tj: -33.8 }
    expect(textes('.svg_bilan_acide', excedent)).toEqual(
      expect.arrayContaining(["Excédent d'acide à neutraliser : 33,8 t/j", 'acheté : 0 t/j', '33,8']),
    )
  })
})

test.each<[string, Valeurs, string]>([
  ['sx_isotherme', { C_os: 13.5 }, "L'organique strippé est déjà à sa charge maximale : il n'extrait plus rien."],
  ['sx_isotherme', { N: 13 }, "le nombre d'étages doit être ≤ 12."],
  ['sx_desextraction', { C_lo: 14 }, "L'organique chargé dépasse la charge maximale de l'extractant."],
  ['tension_cellule', { j: 851 }, 'La densité de courant dépasse le courant limite (850 A/m²)'],
  ['tension_cellule', { metal: 'fer', j: null }, 'Métal inconnu.'],
  ['bilan_acide_sxew', { C_raff: 6 }, 'Le raffinat doit contenir moins de métal que la solution riche.'],
])('%s with %j: %s', (id, change, erreur) => {
  expect(essayer(id, change).erreur).toContain(erreur)
})

test('the extraction chart draws a step for each stage', () => {
  const { r } = executerCalcul('sx_isotherme', { ...valeursDefautCalcul('sx_isotherme'), N: 3.5 })
  expect(textes('.svg_mccabe_sx', r)).toEqual(expect.arrayContaining(['1', '2', '3', '4', 'Raffinat : 0,37 g/L']))
})
