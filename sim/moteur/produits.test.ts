/*
 * Checks how product records are looked up, completed from percentages and mixed. The tests share
 * one simulation without nodes or lines, which serves only as the holder of a four-product
 * catalogue. Expected values are worked out by hand from that catalogue, so changing a density,
 * heat capacity or viscosity there changes the results further down.
 */
import { expect, test } from 'vitest'
import type { ProduitSim } from '#sim/schema/index.ts'
import { compDePourcents, melange, produit, rhoApparent, Simulation } from '../sans_ecran.ts'

const produits: Record<string, ProduitSim> = {
  eau: { nom: 'Eau', rho: 998, cp: 4185 },
  lait: { nom: 'Lait', rho: 1030, cp: 3900, mu: 0.002, T: 4, couleur: '#FFFFFF' },
  grains: { nom: 'Grains', phase: 'solide', rho: 1300, rho_vrac: 750 },
  yaourt: { nom: 'Yaourt', n: 0.45, K: 7.32, mu: 0.58 },
}
const sim = new Simulation({ nom: '', noeuds: [], lignes: [] }, { produits })
const p = (id: string) => produit(sim, id)

test('a product that the catalogue lacks has the properties of water under its own name', () => {
  // `constructor` is a name that plain objects inherit, so a lookup without an own-property check
  // would find a function instead of nothing. The density 998 shows that the catalogue's water is
  // used, not the built-in 1000.
  for (const id of ['sirop', 'constructor'])
    expect(produit(sim, id)).toMatchObject({ id, rho: 998, phase: 'liquide', comp: { [id]: 1 } })
})

// Below 100 % water fills the gap: 20 and 30 leave 50, so water ends at 0.8. Above it, shares are
// scaled: 0.6 / 1.2 = 0.5.
test.each([
  [{ sucre: 30 }, { sucre: 0.3, eau: 0.7 }],
  [
    { a: 60, b: 60 },
    { a: 0.5, b: 0.5 },
  ],
  [
    { a: 20, eau: 30 },
    { a: 0.2, eau: 0.8 },
  ],
  [{ a: 0, b: -5, c: '' }, null],
  [undefined, null],
])('percentages %j complete to %j', (pourcents, attendu) => {
  const comp = compDePourcents(pourcents)
  expect(comp && Object.fromEntries(Object.entries(comp).map(([id, x]) => [id, Number(x.toFixed(12))]))).toEqual(
    attendu,
  )
})

test('solids fill a silo by their bulk density', () => {
  expect([rhoApparent(p('grains')), rhoApparent(p('lait')), rhoApparent(null)]).toEqual([750, 1030, 1000])
})

test('a mixture keeps mass, heat and constituents', () => {
  const chaude = { ...p('eau'), T: 80 }
  const m = melange(chaude, 100, p('lait'), 100)
  expect(m.id).toBe('eau') // at equal masses what was there first gives its name
  // Weighted by heat capacity, not mass alone: 350400 / 8085 is about 43.3 °C, where a plain mean
  // would give 42.
  expect(m.T).toBeCloseTo((4185 * 80 + 3900 * 4) / (4185 + 3900), 9)
  expect(m.rho).toBe(1014)
  expect(m.comp).toEqual({ eau: 0.5, lait: 0.5 })
  expect(melange(chaude, 1, p('lait'), 3).id).toBe('lait')
  expect(melange(chaude, 0, p('lait'), 1)).toEqual(p('lait'))
  // Adding nothing must hand back the very same record, hence `toBe`.
  expect(melange(chaude, 1, p('lait'), 0)).toBe(chaude)
})

test('a liquid thickened by a power-law product follows the power law', () => {
  const m = melange(p('eau'), 1, p('yaourt'), 1)
  expect(m.n).toBeCloseTo(0.725, 12)
  // Water has no K, so its viscosity 0.001 stands in, and the logarithmic mean at equal masses is
  // the geometric one, about 0.086.
  expect(m.K).toBeCloseTo(Math.sqrt(0.001 * 7.32), 12)
  expect(melange(p('eau'), 1, p('lait'), 1)).toMatchObject({ n: 1, K: 0 })
})
