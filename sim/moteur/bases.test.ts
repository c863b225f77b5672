/*
 * Holds the engine's small pure helpers to known numbers: seeded random draws, filled text
 * templates, durations, steam properties, wort density and curve interpolation. No plant is built
 * here, so a failure points at the helper itself and not at the step.
 */
import { expect, test } from 'vitest'
import { aleaGraine } from './alea.ts'
import { interpolerPoints } from './fluides.ts'
import { fmt, heuresMinutes } from './textes.ts'
import { densitePlato, densiteVapeur, hfg, psat, tsat } from './vapeur.ts'

test('the same seed draws the same numbers', () => {
  const tirer = (graine: number) => {
    const rand = aleaGraine(graine)
    return [rand(), rand()]
  }
  expect(tirer(1)).toEqual([0.6270739405881613, 0.002735721180215478])
  // Seed 0 falls back to 1, and -1 wraps to 4294967295 as an unsigned 32-bit number.
  expect(tirer(0)).toEqual(tirer(1))
  expect(tirer(-1)).toEqual(tirer(4294967295))
})

test.each([
  ['Niveau haut dans %s (%s %%).', ['T-1'], 'Niveau haut dans T-1 ( %).'],
  ['%%s', ['x'], '%s'],
  ['%s et %s', ['%s', 'b', 'c'], '%s et b'],
  ['50 % de %d', undefined, '50 % de %d'],
])('%j filled with %j', (gabarit, args, attendu) => expect(fmt(gabarit, args)).toBe(attendu))

// 65 s shows as one minute: the 5 s left over are dropped.
test('durations', () => expect([5400, 65].map(heuresMinutes)).toEqual(['1 h 30', '0 h 01']))

// IAPWS-IF97 saturation table: bar, °C, latent heat in kJ/kg, steam density in kg/m³
test.each([
  [0.1, 45.81, 2392.1, 0.0682],
  [1, 99.61, 2257.5, 0.5903],
  [5, 151.84, 2107.9, 2.668],
  [10, 179.89, 2014.4, 5.145],
  [20, 212.38, 1889.8, 10.04],
])('steam at %d bar', (bar, T, latente, rho) => {
  expect(Math.abs(tsat(bar * 1e5) - T)).toBeLessThan(0.6)
  // One decimal here means that the ratio may differ from 1 by less than 0.05.
  expect(psat(T) / bar / 1e5).toBeCloseTo(1, 1)
  expect(Math.abs(hfg(T) / latente / 1000 - 1)).toBeLessThan(0.025)
  expect(Math.abs(densiteVapeur(bar * 1e5) / rho - 1)).toBeLessThan(0.065)
})

test('wort of 12 °P has a specific gravity of 1.0484', () => expect(densitePlato(12)).toBeCloseTo(1.0484, 4))

test('between the points of a curve and outside them', () => {
  const points = [
    [0, 0],
    [10, -3.3],
    [20, -7.8],
  ] as const
  // At 5, halfway between 0 and -3.3, the result is -1.65; beyond either end the curve keeps its
  // end value.
  expect([-5, 5, 20, 99].map((x) => interpolerPoints(points, x))).toEqual([0, -1.65, -7.8, -7.8])
})
