/*
 * Checks how a simulation is built from a schematic and rebuilt after an edit: which product each
 * node starts with, which states survive, and what damaged input does. The cases make a small
 * plant, construct a `Simulation` and read its states, some before any step has run.
 */
import { expect, test } from 'vitest'
import { Simulation } from '../sans_ecran.ts'
import { conduite, noeud, usine } from './usine_essai.ts'

const produits = { eau: { nom: 'Eau', rho: 1000 }, lait: { nom: 'Lait', rho: 1030 }, sel: { nom: 'Sel', rho: 2160 } }

test('machines and tees take the product of the source, whatever the order of the lines', () => {
  const fs = usine(
    noeud('operation', 'n'),
    noeud('jonction', 'j'),
    noeud('operation', 'm'),
    noeud('cuve', 'c', { contenu: 'sel', niveau_init_pct: 10 }),
    noeud('source', 's', { produit: 'lait' }),
    conduite('j', 'n'),
    conduite('m', 'j'),
    conduite('s', 'm'),
    conduite('s', 'c'),
  )
  const sim = new Simulation(fs, { produits })
  // The lines are listed against the flow, so milk advances one node per round: first `m`, then
  // `j`, then `n`. The tank keeps its own salt although milk feeds it.
  expect(Object.values(sim.st.n).map(({ props }) => props.id)).toEqual(['lait', 'lait', 'lait', 'sel', 'lait'])
})

test('a thickened supply has its viscosity before the first step, when pumps are sized', () => {
  const sim = new Simulation(usine(noeud('source', 's', { rheo_n: 0.5, rheo_K: 1 })))
  // With the numbers of this source: 1 × 100^(-0.5) = 0.1.
  expect(sim.produitSortie('s').mu).toBeCloseTo(0.1, 12) // K γ^(n - 1) at 100 s⁻¹
})

test('a changed schematic keeps the state of what stays', () => {
  const fs = usine(noeud('cuve', 'a', { niveau_init_pct: 50 }), noeud('cuve', 'b'), conduite('a', 'b'))
  const sim = new Simulation(fs, { produits })
  sim.avancer(600, 5)
  const a = sim.etatNoeud('a').m
  fs.noeuds = [...fs.noeuds.filter(({ id }) => id !== 'b'), noeud('cuve', 'n', { niveau_init_pct: 100 })]
  // The edit replaced `b` by `n`; the clock and the mass in `a` must come through the rebuild
  // unchanged.
  sim.construire()
  expect(Object.keys(sim.st.n)).toEqual(['a', 'n'])
  expect([sim.etatNoeud('a').m, sim.t]).toEqual([a, 600])
  sim.avancer(60, 5) // the line to the deleted tank carries nothing
  expect(sim.etatNoeud('a').m).toBe(a)
  sim.reinitialiser()
  expect([sim.t, sim.etatNoeud('a').m > a, sim.etatNoeud('n').niveau_pct]).toEqual([0, true, expect.closeTo(100, 9)])
})

test('damaged settings and odd ids do not stop a run', () => {
  const fs = usine(
    noeud('source', '__proto__', { debit_kgh: 'beaucoup' as unknown as number }),
    noeud('cuve', 'constructor', { diametre_m: -1, hauteur_m: Number.NaN, niveau_init_pct: 1e9 }),
    noeud('cuve', 'constructor'),
    conduite('__proto__', 'constructor', { dn_mm: 0, longueur_m: -5 }),
    conduite('constructor', 'nulle part'),
  )
  // `__proto__` and `constructor` are also inherited names on plain objects, so a lookup by id
  // must not mistake those for a state.
  const sim = new Simulation(fs, { produits })
  sim.avancer(60, 5)
  expect(Object.values(sim.st.n).every(({ m }) => Number.isFinite(m) && m >= 0)).toBe(true)
  expect(sim.kpi.introduit).toBe(0)
})
