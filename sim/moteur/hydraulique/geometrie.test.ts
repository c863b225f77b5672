/*
 * Checks the geometry that the hydraulics rest on: volume against level in tanks of different
 * shapes, the place and direction of a node's ports, and the route of a pipe between them.
 * Expected values come from plain solid geometry and from coordinates in metres that can be
 * followed on paper. The routes start and end at the ports, so a change to port positions shifts
 * the lengths and heights expected further down.
 */
import { expect, test } from 'vitest'
import type { NoeudCuve, Point } from '#sim/schema/index.ts'
import { conduite, noeud } from '../usine_essai.ts'
import { niveauDepuisVolume, volumeA, volumeTotal } from './cuves.ts'
import { port } from './ports.ts'
import { pointA, remplissageStatique, trace, zMaxEntre } from './trace.ts'

const cuve = (props: NoeudCuve['props']) => noeud('cuve', 'c', props) as NoeudCuve

test.each([
  ['cylinder', {}, 1.25, Math.PI * 1.25],
  ['sphere', { forme: 'sphere' }, 1, (2 * Math.PI) / 3],
  ['lying cylinder, half full', { forme: 'horizontale', longueur_m: 5 }, 1, 2.5 * Math.PI],
  ['cone', { forme: 'conique', hauteur_m: 3 }, 1.35, Math.PI * 0.45],
  ['cone below its rim', { forme: 'silo', hauteur_m: 3 }, 0.675, (Math.PI * 0.45) / 8],
] as const)('a %s holds the volume of its solid, and finds its level again', (_, props, niveau, volume) => {
  // The default tank is 2 m wide, so the radius drops out of the sums. The cone fills the lowest
  // 45 % of the height, 1.35 m of 3, and holds π × 1.35 / 3; at half that level it holds an
  // eighth.
  expect(volumeA(cuve(props), niveau)).toBeCloseTo(volume, 9)
  expect(niveauDepuisVolume(cuve(props), volume)).toBeCloseTo(niveau, 9)
})

test('a tank without width or height holds next to nothing, and no NaN', () => {
  for (const props of [{ forme: 'horizontale' }, { forme: 'conique', hauteur_m: 0 }, { forme: 'sphere' }] as const) {
    const vide = cuve({ ...props, diametre_m: 0 })
    expect(volumeTotal(vide)).toBeLessThan(0.01)
    // The volume asked for is more than the tank can hold, and a NaN would fail this comparison as
    // well as a negative level.
    expect(niveauDepuisVolume(vide, 1)).toBeGreaterThanOrEqual(0)
  }
})

test.each([
  ['cuve', {}, 'out', [1, 0, 'b']],
  ['cuve', { h_sortie_m: 0.5 }, 'out', [2, 0.5, 'd']],
  ['cuve', { h_sortie_m: 0.5, forme: 'sphere' }, 'out', [1, 0, 'b']],
  ['cuve', { h_entree_m: 2.495 }, 'in', [1, 2.5, 'h']],
  ['cuve', { h_entree_m: 1 }, 'in', [0, 1, 'g']],
  ['operation', { hauteur_m: 2 }, 'out', [2, 0.5, 'd']],
  ['operation', { hauteur_m: 2, _miroir: true }, 'out', [0, 0.5, 'g']],
  ['operation', { hauteur_convoyage_m: 0.9 }, 'in', [0, 0.9, 'g']],
  ['jonction', { _miroir: true, z_base_m: 1 }, 'out', [0.15, 1.15, 'd']],
  ['rebut', { destination: 'riviere' }, 'in', [0, 0.9, 'g']],
] as const)('the port of a %s with %j, %s', (genre, props, cote, [x, z, dir]) => {
  // Heights include the base of the node: the tee at 1 m has its port at 1.15. The cases also show
  // that a sphere empties at the bottom whatever its outlet height, that an inlet 5 mm below the
  // top enters through the roof, and that mirroring moves a unit's outlet to the left.
  const { x: px, z: pz, dir: pdir } = port(noeud(genre, 'n', props as never), cote)
  expect([px, pz, pdir]).toEqual([expect.closeTo(x, 9), expect.closeTo(z, 9), dir])
})

const ouverte = (points: Point[]) =>
  trace(
    { noeuds: [noeud('source', 'a', { z_base_m: 0.4 }), noeud('produit', 'b', { z_base_m: 4.4 }, 9.6)] },
    {
      ...conduite('a', 'b'),
      points,
    },
  )

test('lengths, high points and static fill along a route with bends', () => {
  const geo = ouverte([
    [1.6, 7],
    [9.6, 7],
  ])
  if (!geo) throw new Error('no route')
  // The pipe climbs 6 m from 1 to 7, runs 8 m across and drops 2 m to 5, which makes 16. Half of
  // that is 8 m: the climb and 2 m across, so x is 1.6 + 2 = 3.6.
  expect(geo).toMatchObject({ L: 16, z0: 1, z1: 5, zmax: 7, coudes: 2 })
  expect(pointA(geo, 0.5)).toMatchObject({ x: 3.6, z: 7, ang: 0 })
  // A position past the end stays at the end of the pipe.
  expect(pointA(geo, 2)).toMatchObject({ x: 9.6, z: 5 })
  expect(zMaxEntre(geo, 0, 0.25)).toBe(5)
  // A head of 4 m stands 3 m up the first climb, 3/16 of the length; only above the high point at
  // 7 m does the whole pipe fill.
  expect([1, 4, 7.1].map((charge) => remplissageStatique(geo, charge))).toEqual([0, 3 / 16, 1])
})

test('an automatic pipe runs straight up, down and across, and follows its ports', () => {
  const noeuds = [
    noeud('cuve', 'a', { z_base_m: 3 }),
    noeud('cuve', 'b', {}, 5),
    noeud('operation', 'c', {}, -6),
    noeud('jonction', 'd', {}, 5),
  ]
  for (const de of ['a', 'b', 'c', 'd'])
    for (const vers of ['a', 'b', 'c', 'd'].filter((id) => id !== de)) {
      const geo = trace({ noeuds }, conduite(de, vers))
      if (!geo) throw new Error('no route')
      geo.pts.slice(1).forEach(([x, z], i) => {
        // The slice starts at the second point, so index `i` in the full list is the point before.
        // One of the two differences must vanish, or the segment would be slanted.
        const [x0, z0] = geo.pts[i] as Point
        expect(Math.min(Math.abs(x - x0), Math.abs(z - z0)), `${de} to ${vers}`).toBeLessThan(1e-9)
      })
      expect(geo.coudes).toBeLessThanOrEqual(4)
    }
  expect(trace({ noeuds }, conduite('a', 'z'))).toBeNull()
})

test('an automatic pipe climbs at its end: a pump near its start has no height to suck', () => {
  const noeuds = [noeud('operation', 'a'), noeud('operation', 'b', { z_base_m: 12 }, 10)]
  const geo = trace({ noeuds }, conduite('a', 'b'))
  if (!geo) throw new Error('no route')
  // At a fifth of the length the pipe must not have risen above its start, although its end lies
  // 12 m higher; a climb at the beginning would leave the pump above its supply.
  expect(pointA(geo, 0.2).z).toBeLessThanOrEqual(geo.z0)
})
