/*
 * Checks the crushing and grinding calculations at two levels. Whole calculations are run by id
 * through the registry and compared with reference figures or expected error texts. The building
 * blocks beneath them, such as curve reading, sieve series, breakage and cyclone partition, are
 * tested directly on small cases that can be worked out by hand. A last test looks at the text
 * inside the circuit's chart.
 */
import { expect, test } from 'vitest'
import type { Valeurs } from '../definition.ts'
import { essayer, proches } from '../essais.ts'
import { executerCalcul, graphesCalcul, valeursDefautCalcul } from '../registre.ts'
import { cumul_passant, lire_granulo, passant_a, serie_tamis, stats_granulo } from './granulometrie.ts'
import { broyer, partage_cyclone, rupture_austin } from './population.ts'

// the same model in R, its matrices solved with solve()
test.each<[string, Valeurs, (number | null)[]]>([
  [
    'concasseur_whiten',
    {},
    [
      29.62645, 18.22409, 45.75094, 139.7789, 4.718044, 4.563079, 69.64617, 3.838519, 12, 303.9356, 22.5, 55, 1.147853,
      21.92365, 0.8752443, 0.4075579, 122.2674,
    ],
  ],
  [
    'concasseur_whiten',
    { css: 12, k3: 1.5, phi: 0.3, gam: 0.7, bet: 4, d_ctrl: 10 },
    [
      15.8784, 9.214555, 23.73639, 139.7789, 8.803085, 9.024634, 53.80693, 9.761475, 6.188174, 523.1565, 10.8, 26.4,
      0.9328614, 12.07154, 0.7216196, 0.6839538, 205.1861,
    ],
  ],
  [
    'broyeur_granulo',
    {},
    [
      428.1976, 102.6136, 6002.739, 7355.374, 17.17752, 42.42253, 17.47305, 4.420821, 18.42009, 0.5970439, 0.6669306,
      5.316526, 1329.131,
    ],
  ],
  [
    'broyeur_granulo',
    { N_mel: 2.6, debit: 150, cs: 65, Lambda: 1.5 },
    [
      159.5568, 56.52721, 662.2019, 7355.374, 46.09878, 58.57268, 24.47128, 6.463981, 16.15995, 0.8119294, 0.7172625,
      9.78847, 1468.27,
    ],
  ],
  [
    'circuit_broyage',
    {},
    [
      259.5636, 132.9209, 65.5875, 250.147, 55.01535, 19.72428, 7355.374, 543.3461, 774.6155, 898.9089, 648.9089,
      1.229496, 107.7866, 66.81331, 1.081817, 10.88614, 2721.535,
    ],
  ],
  [
    'circuit_broyage',
    { d50c: 75 },
    [
      1060.708, 100.7014, 56.45913, 168.1662, 63.60496, 20.81639, 7355.374, 543.3513, 606.0851, 2901.771, 2651.771,
      0.3808727, 53.89332, 59.43548, 1.260841, 12.75872, 3189.68,
    ],
  ],
  [
    'circuit_broyage',
    { N_mel: 3, Rf: 60, d50c: 200, a_net: 2 },
    [
      352.1298,
      157.531,
      69.94866,
      344.3898,
      52.37005,
      19.33094,
      7355.374,
      419.6506,
      515.2727,
      1130.324,
      880.3244,
      0.977777,
      null,
      37.90897,
      0.9832004,
      9.862043,
      2465.511,
    ],
  ],
])('%s with %j', (id, change, attendu) => {
  // Expected figures follow the order of each calculation's sorties, so moving an output shifts
  // its row. The null in the last row is the real cut size: with a bypass of 60%, more than half
  // of every size goes to the underflow, and no size splits evenly.
  expect(essayer(id, change)).toMatchObject({ erreur: null, valeurs: proches(attendu, 1e-6) })
})

// Rows with two faults pin which message wins: a number out of range is reported before an empty
// feed curve.
test.each<[string, Valeurs, string]>([
  ['concasseur_whiten', { k2: 0.9, alim: '' }, 'K2 doit dépasser K1'],
  ['concasseur_whiten', { alim: '100 72' }, 'Renseignez au moins deux points de la courbe'],
  ['broyeur_granulo', { N_mel: 11, alim: '' }, 'le nombre de mélangeurs doit être ≤ 10.'],
  ['circuit_broyage', { debit: null }, "Renseignez l'alimentation neuve."],
  ['circuit_broyage', { J: 51 }, 'le remplissage en boulets doit être ≤ 50.'],
  ['circuit_broyage', { d50c: 20 }, 'Le circuit ne converge pas'],
])('%s with %j: %s', (id, change, erreur) => {
  expect(essayer(id, change).erreur).toContain(erreur)
})

// Points may be parted by semicolons or line breaks, take a decimal comma, and come back coarsest
// first. Empty points are skipped, and the dash before 5 is not read as a minus sign.
test.each([
  ['100,5 72 ; 200 100\n10 5', [200, 100.5, 10], [100, 72, 5]],
  ['10 5 ; ; -5 2', [10, 5], [5, 2]],
])('reads the curve %j', (texte, taille, passant) => {
  expect(lire_granulo(texte)).toMatchObject({ ok: true, taille, passant })
})

// The order of the checks matters here too: "0 0 ; 10 101" reports the size before the percentage,
// and "10 50 ; 10 101" the duplicate first. The 310 nines exceed the largest double and would
// become Infinity.
test.each([
  ['100 72', 'Renseignez au moins deux points de la courbe (taille et % passant).'],
  ['1e3 50 ; $& <b>', 'Point illisible : « 1e3 50 ». Écrivez la taille puis le % passant, par exemple « 100 72 ».'],
  [`${'9'.repeat(310)} 50 ; 10 5`, 'Point illisible'],
  ['0 0 ; 10 101', 'Une taille doit être positive.'],
  ['10 50 ; 10 101', 'Deux points de la courbe portent la même taille.'],
  ['10 50 ; 20 101', 'Un % passant doit se situer entre 0 et 100.'],
  ['10 50 ; 20 40', 'Le % passant doit diminuer quand la taille diminue.'],
])('refuses the curve %.20s: %s', (texte, erreur) => {
  expect(lire_granulo(texte).erreur).toContain(erreur)
})

test('finds the parameters of a Rosin-Rammler distribution again', () => {
  const tamis = serie_tamis(8000, 20)
  // The top sieve is forced to 1 so that the classes add up to the whole feed. The formula alone
  // would leave out about 5 millionths at 8000.
  const passant = tamis.map((x, k) => (k === 0 ? 1 : 1 - Math.exp(-((x / 1000) ** 1.2))))
  // A class is what passes its sieve but not the next one; the last class keeps all that passes
  // the finest sieve.
  const classes = passant.map((p, k) => p - (passant[k + 1] ?? 0))
  expect(stats_granulo(tamis, classes)).toMatchObject({ n_rr: expect.closeTo(1.2, 6), x63: expect.closeTo(1000, 3) })
})

test('a curve goes on beyond its typed points', () => {
  const courbe = { taille: [400, 100], passant: [90, 30] }
  // Above the coarsest point the curve is 100. Between points it is linear in logarithms: 200 lies
  // midway between 400 and 100, giving √(90 · 30) ≈ 51.96. Below the finest point the last slope
  // goes on, so a size four times smaller passes a third as much: 30 becomes 10.
  expect(passant_a(courbe, [800, 400, 200, 100, 25])).toEqual([
    100,
    90,
    expect.closeTo(Math.sqrt(90 * 30), 9),
    30,
    expect.closeTo(30 * 0.25 ** (Math.log(3) / Math.log(4)), 9),
  ])
  expect(cumul_passant([0, 0, 2])).toEqual([100, 100, 100])
  expect(serie_tamis(200, 100)).toHaveLength(6)
  expect(serie_tamis(1e9, 1)).toHaveLength(40)
})

test('grinding and classifying lose no mass', () => {
  const tamis = serie_tamis(1000, 50)
  const b = rupture_austin(tamis, 0.45, 0.85, 3.5)
  // The finest class gets no breakage, having no finer class to feed.
  const t = tamis.map((_, k) => (k === tamis.length - 1 ? 0 : 2))
  const neuf = tamis.map(() => 1)
  const somme = (masses: number[]) => masses.reduce((total, masse) => total + masse, 0)
  expect(somme(broyer(neuf, t, b, 3))).toBeCloseTo(tamis.length, 9)
  // Without breakage the feed must come out unchanged; the number of mixers is left to its
  // default.
  expect(
    broyer(
      neuf,
      tamis.map(() => 0),
      b,
    ),
  ).toEqual(neuf)
  const partage = partage_cyclone(tamis, 200, 3, 0.3)
  const sortie = broyer(neuf, t, b, 2, partage)
  // Given a partition, broyer returns the discharge of the closed loop, larger than the feed. What
  // does not go back to the mill must then equal the fresh feed.
  expect(somme(sortie.map((masse, k) => masse * (1 - (partage[k] ?? 0))))).toBeCloseTo(tamis.length, 9)
  // At the cut size the share is 0.3 + 0.7 · 0.5 = 0.65. At 1e9 the exponentials of the formula
  // overflow to Infinity, whose quotient would be NaN, so this pins the limit of 1.
  expect(partage_cyclone([200, 1e9], 200, 3, 0.3)).toEqual([expect.closeTo(0.65, 12), 1])
})

test('the chart of the circuit holds its four curves, a row for each class and a dash for a missing figure', () => {
  // A bypass of 60% leaves the real cut size null, which is what puts the dash in the chart.
  const { r } = executerCalcul('circuit_broyage', { ...valeursDefautCalcul('circuit_broyage'), Rf: 60 })
  const svg = graphesCalcul.get('.svg_circuit')?.(r, 'en') ?? ''
  // The angle brackets demand that the text fill its element, not merely appear within a longer
  // label.
  for (const texte of ['underflow (recycled)', 'Real cut size d50: — µm', '8,490 to 12,000', 'less than 16.6'])
    expect(svg).toContain(`>${texte}<`)
})
