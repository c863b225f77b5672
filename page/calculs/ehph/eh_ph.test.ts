/*
 * Checks the potential-pH calculator against published constants, against fixed figures for copper
 * and against a plain scan of the same scales. Most cases go through `essayer`, whose `valeurs`
 * follow the order of the calculator's outputs, so the destructuring below depends on that order.
 * The last test draws the graph and looks for its labels.
 */
import { expect, test } from 'vitest'
import type { Valeurs } from '../definition.ts'
import { essayer } from '../essais.ts'
import { executerCalcul, graphesCalcul, valeursDefautCalcul } from '../registre.ts'
import { especes_eh_ph, stable_eh_ph } from './especes.ts'

/** Activity of 1, as in the tables. */
const MOLAIRE = { cuivre: 63.546, cobalt: 58.933, fer: 55.845, manganese: 54.938 }

// standard potentials of M²⁺/M, V
test.each<[keyof typeof MOLAIRE, number]>([
  ['cuivre', 0.34],
  ['cobalt', -0.28],
  ['fer', -0.409],
  ['manganese', -1.18],
])('%s dissolves above %d V', (metal, E0) => {
  // As many g/L as the molar mass make 1 mol/L, so the logarithm of the activity is 0 and the
  // limit found is the standard potential.
  const [, E_diss] = essayer('eh_ph', { metal, C: MOLAIRE[metal], pH: 0 }).valeurs
  expect(Math.abs((E_diss ?? Number.NaN) - E0)).toBeLessThan(0.003)
})

// solubility products of the CRC Handbook
test.each([
  ['fer', -0.3, 4.87e-17],
  ['manganese', -0.7, 2e-13],
] as const)('the hydroxide of %s falls out where its solubility product says', (metal, Eh, Ks) => {
  // At an activity of 1, Ks = [OH⁻]², hence pH = 14 + log₁₀(Ks) / 2: about 5.84 for iron and 7.65
  // for manganese.
  const [, , pH_prec] = essayer('eh_ph', { metal, C: MOLAIRE[metal], Eh }).valeurs
  expect(pH_prec).toBeCloseTo(14 + Math.log10(Ks) / 2, 1)
})

test.each<[Valeurs, (number | null)[]]>([
  [{}, [1, 0.3095, 4.188, 0.09442, 1.12251, -0.10649]],
  [{ Eh: -1 }, [0, 0.3095, null, 0.09442, 1.12251, -0.10649]],
])('copper with %j', (change, attendu) => {
  // `x &&` lets null and 0 through as they are, to be compared exactly; other figures get the
  // tolerance.
  expect(essayer('eh_ph', change).valeurs).toEqual(attendu.map((x) => x && expect.closeTo(x, 4)))
})

test('the limits are the first steps of the scales where the stable species changes', () => {
  for (const [metal, { especes, Emin, Emax }] of especes_eh_ph()) {
    const potentiels = Array.from(
      { length: Math.round((Emax - Emin + 1) / 0.0005) + 1 },
      (_, i) => Emin - 0.5 + i * 0.0005,
    )
    const acidites = Array.from({ length: 8001 }, (_, i) => -1 + i * 0.002)
    for (const [pH, Eh] of [
      [0, 0.4],
      [5, 0.2],
      [9, -0.5],
      [13, 0.9],
    ] as const) {
      // 6 g/L is the default of `eh_ph`, which is called below without `C`; the two must stay
      // equal.
      const ln_act = Math.log(6 / MOLAIRE[metal as keyof typeof MOLAIRE])
      const selonE = stable_eh_ph(
        especes,
        potentiels.map(() => pH),
        potentiels,
        ln_act,
      )
      const selonPh = stable_eh_ph(
        especes,
        acidites,
        acidites.map(() => Eh),
        ln_act,
      ).map((rang) => especes[rang - 1]?.aq)
      const [, E_diss, pH_prec] = essayer('eh_ph', { metal, pH, Eh }).valeurs
      expect(E_diss).toBeCloseTo(potentiels[selonE.findIndex((rang) => rang !== 1)] ?? Number.NaN, 9)
      if (!selonPh[0]) expect(pH_prec).toBeNull()
      else expect(pH_prec).toBeCloseTo(acidites[selonPh.indexOf(false)] ?? Number.NaN, 9)
    }
  }
})

// The first case also has an empty `C`, which shows that the metal is checked before the numbers.
test.each<[Valeurs, string]>([
  [{ metal: 'zinc', C: null }, 'Métal inconnu.'],
  [{ pH: 17 }, 'le pH doit être ≤ 16.'],
])('%j: %s', (change, erreur) => {
  expect(essayer('eh_ph', change).erreur).toBe(erreur)
})

test('a working point outside the diagram is computed, not marked', () => {
  const dessiner = (pH: number) =>
    graphesCalcul.get('.svg_eh_ph')?.(executerCalcul('eh_ph', { ...valeursDefautCalcul('eh_ph'), pH }).r, 'fr')
  expect(dessiner(14)).toContain('>point de marche<')
  expect(dessiner(15)).not.toContain('>point de marche<')
  expect(dessiner(15)).toContain('>pH 15,00, Eh 0,450 V<')
})
