/*
 * Compares the numerical routines with reference values: root finding, linear algebra, gamma and
 * chi-square functions, regression, tables and sequences. Results that carry rounding error go
 * through one shared tolerance helper, while ranks, special cases and sequences are compared
 * exactly. Error messages are part of what is checked, so rewording one in the code breaks a test.
 */
import { describe, expect, test } from 'vitest'
import {
  decompositionSvd,
  gammaRegularisee,
  interpolerTable,
  inverseMatrice,
  logGamma,
  mediane,
  premierAuMoins,
  produitsPrecis,
  pseudoInverse,
  quantileKhi2,
  racineBrent,
  rangQr,
  regressionLineaire,
  repartitionKhi2,
  resoudreLineaire,
  sommeCompensee,
  suiteLongueur,
  suitePas,
  suiteReguliere,
  trouverIntervalle,
} from './index.ts'

/**
 * The tolerance is relative above 1 and absolute below: at 1e-9, an expected 1680 may be off by
 * 1.68e-6, an expected 0.00016 by 1e-9. An absent entry becomes NaN and fails.
 */
const proches = (obtenus: number[], attendus: number[], precision = 1e-9) => {
  expect(obtenus).toHaveLength(attendus.length)
  attendus.forEach((attendu, i) => {
    expect(Math.abs((obtenus[i] ?? Number.NaN) - attendu)).toBeLessThanOrEqual(
      precision * Math.max(1, Math.abs(attendu)),
    )
  })
}

describe('as R 4 gives it', () => {
  test('uniroot', () => {
    const racine = racineBrent((x) => x * x - 2, 0, 2)
    // The expected root differs from √2 by about 2.4e-7, because the default tolerance is only
    // about 1.2e-4. Matching it to 1e-14 checks that the iterations follow the same path, not just
    // that they converge.
    proches([racine.racine, racine.fRacine], [1.414213319995502, -6.85547298484579e-7], 1e-14)
    expect(racine.iter).toBe(6)
    proches([racineBrent((x) => Math.exp(x) - 5 * x, 1, 4, 1e-10).racine], [2.542641357759484], 1e-12)
    expect(racineBrent((x) => x, 0, 1)).toEqual({ racine: 0, iter: 0, fRacine: 0 })
    // Running out of iterations does not throw; the caller has to look for -1.
    expect(racineBrent(Math.cos, 0, 3, 1e-12, 2).iter).toBe(-1)
    expect(() => racineBrent((x) => x * x - 2, 2, 3)).toThrow('f() values at end points not of opposite sign')
  })

  test('solve', () => {
    const A = [
      [4, -2, 1],
      [-2, 4, -2],
      [1, -2, 4],
    ]
    proches(resoudreLineaire(A, [11, -16, 17]), [1, -2, 3])
    // A Hilbert matrix is badly conditioned, yet its exact inverse holds whole numbers, so lost
    // digits show at once.
    const hilbert = [1, 2, 3, 4].map((i) => [1, 2, 3, 4].map((j) => 1 / (i + j - 1)))
    proches(inverseMatrice(hilbert)[1] ?? [], [-120, 1200, -2700, 1680])
    expect(() =>
      resoudreLineaire(
        [
          [1, 2],
          [2, 4],
        ],
        [1, 1],
      ),
    ).toThrow('Lapack routine dgesv: system is exactly singular')
    // No pivot is zero here, but the diagonal spans a ratio of 1e20, more than a double can
    // resolve; hence a different message from the one for proportional rows.
    expect(() =>
      resoudreLineaire(
        [
          [1, 0],
          [0, 1e-20],
        ],
        [1, 1],
      ),
    ).toThrow('system is computationally singular')
  })

  test('svd and ginv', () => {
    const M = [
      [1, 2, 3],
      [4, 5, 6],
      [7, 8, 10],
      [11, 12, 13],
    ]
    proches(decompositionSvd(M).d, [27.1218124335943, 1.521343709541395, 0.3046368893758102])
    // The second row is twice the first, so the rank is 2 and no ordinary inverse exists.
    const N = [
      [1, 2, 3],
      [2, 4, 6],
      [1, 0, 1],
    ]
    proches(pseudoInverse(N).flat(), [-1 / 30, -1 / 15, 5 / 6, 1 / 15, 2 / 15, -2 / 3, 1 / 30, 1 / 15, 1 / 6])
    proches(pseudoInverse([[1, 1]]).flat(), [0.5, 0.5])
    expect(
      pseudoInverse([
        [0, 0],
        [0, 0],
      ]),
    ).toEqual([
      [0, 0],
      [0, 0],
    ])
  })

  // A column counts as dependent when it differs too little from the others: a gap of 1e-9 is
  // ignored, one of 1e-6 counts. In the five-row matrix, column 2 is twice column 1 and column 4
  // is column 1 plus column 3, which leaves rank 2.
  test.each([
    [
      [
        [1, 2, 3],
        [2, 4, 6],
        [1, 0, 1],
      ],
      2,
    ],
    [
      [
        [1, 1 + 1e-9],
        [2, 2],
        [3, 3],
      ],
      1,
    ],
    [
      [
        [1, 1 + 1e-6],
        [2, 2],
        [3, 3],
      ],
      2,
    ],
    [
      [
        [1, 2, 1, 2],
        [2, 4, 0, 2],
        [3, 6, 2, 5],
        [4, 8, 0, 4],
        [5, 10, 3, 8],
      ],
      2,
    ],
    [[], 0],
  ])('rank of %j: %i', (A, rang) => {
    expect(rangQr(A)).toBe(rang)
  })

  test('gamma and chi-square', () => {
    proches([logGamma(0.3), logGamma(4.5), logGamma(100)], [1.095797994818076, 2.453736570842442, 359.1342053695754])
    // Both branches are covered: x = 0.5 lies below a + 1 = 3 and uses the series, while 30
    // against 21 and 12 against 11 use the continued fraction.
    proches(
      [gammaRegularisee(2, 0.5), gammaRegularisee(20, 30), gammaRegularisee(10, 12)],
      [0.09020401043104988, 0.9781265315586092, 0.7576078383294876],
    )
    proches([repartitionKhi2(0.1, 5), repartitionKhi2(60, 30)], [0.0001623166119226151, 0.9990793176038514])
    proches(
      [quantileKhi2(0.95, 1), quantileKhi2(0.95, 2), quantileKhi2(0.99, 7), quantileKhi2(0.025, 12)],
      [3.841458820694124, 5.99146454710798, 18.47530690658236, 4.403788506981702],
    )
    expect([quantileKhi2(0, 3), quantileKhi2(1, 3)]).toEqual([0, Infinity])
  })

  test('lm and median', () => {
    const { a, b } = regressionLineaire([1, 2, 3, 4, 5], [2.1, 3.9, 6.2, 7.8, 10.1])
    proches([a, b], [0.05, 1.99])
    expect([mediane([3, Number.NaN, 1, 2]), mediane([4, 1, 3, 2]), mediane([])]).toEqual([2, 2.5, Number.NaN])
  })
})

test('sums and products keep their small terms', () => {
  // Added from left to right in doubles, 1e16 + 1 is 1e16 again and the sum would be 0.
  expect(sommeCompensee([1e16, 1, -1e16])).toBe(1)
  expect(produitsPrecis([0.98, 1.485])).toEqual([0.98, 1.4553])
})

// Outside the table the default repeats the end value, while rule 1 gives NaN. Inside, x = 3 lies
// halfway between 2 and 4, hence 30.
test.each([
  [0.5, 10, Number.NaN],
  [2, 20, 20],
  [3, 30, 30],
  [5, 40, Number.NaN],
])('in a table, x = %d gives %d, or %d with rule 1', (x, regle2, regle1) => {
  const [xs, ys] = [
    [1, 2, 4],
    [10, 20, 40],
  ]
  expect([interpolerTable(xs, ys, x), interpolerTable(xs, ys, x, 1)]).toEqual([regle2, regle1])
})

test('standard sizes and intervals', () => {
  expect([premierAuMoins(99.9999999999, [50, 100, 160]), premierAuMoins(161, [50, 100, 160])]).toEqual([
    100,
    Number.NaN,
  ])
  // The result is the number of bounds at or below x, so x = 1 already gives 1.
  expect([0, 1, 3, 9].map((x) => trouverIntervalle(x, [1, 2, 4]))).toEqual([0, 1, 2, 3])
})

test('regular sequences end at their bound', () => {
  expect(suiteReguliere(-2, 2, 0.05)).toHaveLength(81)
  // Adding 0.1 ten times ends at 0.9999999999999999; the last term has to be exactly 1.
  expect(suitePas(0, 1, 0.1).at(-1)).toBe(1)
  expect([suitePas(5, 5, 1), suitePas(0, 0, 1)]).toEqual([[5], [0]])
  expect(suiteLongueur(0, 1, 7)).toEqual([0, 1 / 6, 1 / 3, 0.5, 2 / 3, 5 / 6, 1])
})

// A zero or NaN step, or an infinite bound, gives an empty list rather than a loop without end.
test.each([
  [0, 1, 0],
  [0, Infinity, 1],
  [0, 1, Number.NaN],
])('no sequence from %d to %d by %d, and no endless one', (a, b, pas) => {
  expect([suitePas(a, b, pas), suiteReguliere(a, b, pas)]).toEqual([[], []])
})
