import { expect, test } from 'vitest'
import type { Valeurs } from '../definition.ts'
import { essayer, proches } from '../essais.ts'
import { executerCalcul, graphesCalcul, valeursDefautCalcul } from '../registre.ts'
import { turbine_conseillee } from './hydro_puissance.ts'

/** Cengel and Cimbala, Fluid Mechanics: a dam of 120 m, 100 m³/s, 35 m lost, 80 %, gives 66.7 MW. */
const BARRAGE = { Q: 100, H: 120, pertes: (100 * 35) / 120, eta_t: 80, eta_g: 100, fc: 100 }

test.each<[string, Valeurs, (number | null)[]]>([
  ['hydro_puissance', BARRAGE, [66700, 85, 83385, 66700 * 8.76, 3.6e8]],
  ['hydro_puissance', {}, [94.48, 38, 111.83, 496.6, 1080000]],
])('%s with %j', (id, change, attendu) => {
  expect(essayer(id, change)).toMatchObject({ erreur: null, valeurs: proches(attendu) })
})

// friction by the equation of Colebrook, solved by R; the formula of Swamee and Jain keeps within 1 %
test.each<[Valeurs, number[]]>([
  [{}, [1.8863, 2.1988, 5.497, 15.38, 5.433, 3.027, 0.8]],
  // a gate that shuts before the wave is back: 100 m of surge for 1 m/s at 981 m/s
  [{ Q: Math.PI / 4, D: 1, a: 981, L: 981, t_ferm: 2, H: 100 }, [1, 0.628, 0.628, 100, 19.62, 10.244, 2]],
])('penstock with %j', (change, attendu) => {
  expect(essayer('conduite_forcee', change)).toMatchObject({ erreur: null, valeurs: proches(attendu, 0.01) })
})

test.each([
  [10, 1.5, 100, 5],
  [2, 20, 500, 3],
  [1, 60, 400, 1],
  [1, 60, 200, 4],
  [0.4, 250, 900, 1],
  [5, 100, 3000, 2],
])('a turbine for %d m³/s, %d m and %d kW', (Q, H, P, code) => {
  expect(turbine_conseillee(Q, H, P).code).toBe(code)
})

test('a head of 2000 m is the highest', () => {
  expect(essayer('hydro_puissance', { H: 2000, pertes: 60 }).erreur).toBeNull()
  expect(essayer('hydro_puissance', { H: 2000.1 }).erreur).toBe('la chute brute doit être ≤ 2000.')
})

test('a site outside the chart stands on its edge, with its own figures beside it', () => {
  const { r } = executerCalcul('hydro_puissance', { ...valeursDefautCalcul('hydro_puissance'), Q: 500, H: 0.5 })
  const svg = graphesCalcul.get('.svg_choix_turbine')?.(r, 'en') ?? ''
  const point = /<circle cx="([\d.]+)" cy="([\d.]+)"/.exec(svg)?.slice(1).map(Number)
  expect(point).toEqual([expect.closeTo(599.4, 1), expect.closeTo(419.5, 1)])
  expect(svg).toContain('>Q = 500 m³/s<')
  expect(svg).toContain('>Archimedes screw')
})
