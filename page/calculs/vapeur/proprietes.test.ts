import { expect, test } from 'vitest'
import { vap_h_liquide, vap_hs, vap_isentrope, vap_sat, vap_titre } from './proprietes.ts'

// IAPWS-IF97, worked out by another program
test.each([
  [40, 400, 3214.37, 6.7712],
  [22, 350, 3133.41, 6.9091],
  [3, 300, 3069.61, 7.7037],
  [120, 520, 3403.37, 6.5584],
])('steam at %d bar and %d °C', (p, T, h, s) => {
  const vapeur = vap_hs(p, T)
  expect(Math.abs(vapeur.h - h)).toBeLessThan(0.6)
  expect(Math.abs(vapeur.s - s)).toBeLessThan(0.003)
})

test('saturation is exact at the pressures of the tables, and theirs beyond them', () => {
  const eau = { Tsat: 99.606, hf: 417.44, hg: 2674.95, sf: 1.30256, sg: 7.35881 }
  expect(vap_sat(1)).toEqual(eau)
  expect(vap_sat(0.01)).toEqual(vap_sat(0.04))
  expect(vap_sat(200)).toEqual(vap_sat(140))
  expect(vap_hs(1, 60)).toEqual({ h: eau.hg, s: eau.sg, Tsat: eau.Tsat, surchauffe: 0 })
})

test('an expansion ends wet or superheated', () => {
  const humide = vap_isentrope(6.77119, 0.1)
  expect(humide.h).toBeCloseTo(2144.46, 1)
  expect(humide.x).toBeCloseTo(0.8163, 4)
  const seche = vap_isentrope(7.76397, 3)
  expect(Math.abs(seche.h - 3104.66)).toBeLessThan(1)
  expect(seche.x).toBe(1)
  expect(vap_isentrope(12, 1)).toEqual({ h: 3595.43, x: 1 })
})

test('liquid water and the dryness of steam', () => {
  for (const [T, h] of [
    [20, 83.92],
    [105, 440.21],
    [200, 852.39],
  ] as const)
    expect(Math.abs(vap_h_liquide(T) - h)).toBeLessThan(0.005 * h)
  expect([3000, 100].map((h) => vap_titre(h, 1))).toEqual([1, 0])
})
