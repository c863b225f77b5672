/*
 * Checks how time is cut into steps and how whole trials behave: repeatable by seed, ended once
 * the plant is empty, and run in batches. `essai` makes one run and `monteCarlo` many; most cases
 * share one plant with random variation and breakdowns switched on.
 */
import { expect, test } from 'vitest'
import { essai, monteCarlo, Simulation } from '../sans_ecran.ts'
import type { ResultatEssai } from './essais.ts'
import { conduite, convoyeur, noeud, organe, usine } from './usine_essai.ts'

test.each([
  [12, 5, 3],
  [12, undefined, 24],
  [12, 60, 3],
  [0.3, 5, 1],
  [0, 5, 0],
  [200000, 5, 20000],
])('%d s in steps of at most %s s take %d steps', (duree, max, pas) => {
  const sim = new Simulation(usine())
  // Without a limit the steps last 0.5 s, and a limit of 60 s still gives three steps for 12 s, so
  // the limit is itself capped. One call stops at 20000 steps, here 100000 s.
  expect(sim.avancer(duree, max)).toBe(pas)
  expect(sim.t).toBeCloseTo(Math.min(duree, 100000), 6)
})

const fs = usine(
  noeud('source', 's', { debit_kgh: 3000, quantite_kg: 4000, var_densite_pct: 2 }),
  noeud('operation', 'm', { cap_max_kgh: 2500, trs: 0.6 }, 5),
  noeud('produit', 'p', {}, 10),
  conduite('s', 'm'),
  conduite('m', 'p', {}, [organe('pompe', 'lobes', { q_nom_m3h: 4 })]),
  { sim: { variabilite_pct: 80, pannes: true, duree_h: 4 } },
)

test('the same seed gives the same run, another one does not', () => {
  const [a, b, c] = [7, 7, 8].map((graine) => essai(fs, graine, {}, 4 * 3600))
  expect(a).toEqual(b)
  expect(c?.produit).not.toBe(a?.produit)
  // The seed of a trial must not leak into the shared schematic, which later tests use again.
  expect(fs.sim?.graine).toBeUndefined()
})

test('a trial ends when the plant is empty', () => {
  const { duree, introduit } = essai(fs, 1, {}, 1e6)
  expect(introduit).toBeCloseTo(4000, 6)
  expect(duree).toBeLessThan(36000)
  // The end falls on a multiple of 120 s, even when the plant empties in between.
  expect(duree % 120).toBe(0)
})

test('a trial waits for the goods that are still on a belt', () => {
  const bande = convoyeur('s', 'p', { longueur_m: 200, vitesse_ms: 0.2 })
  const fs = usine(noeud('source', 's', { debit_kgh: 3600, quantite_kg: 100 }), noeud('produit', 'p', {}, 5), bande)
  const { produit, duree } = essai(fs, 1, { produits: { eau: { nom: 'Sable', phase: 'solide' } } }, 3600)
  // The 1100 s of loading and travel are thus rounded up to 1200.
  expect([produit, duree]).toEqual([expect.closeTo(100, 6), 1200]) // 100 s to load, 1000 s on the way
})

test('repeated trials report on the way and leave the page time', async () => {
  const progres: number[] = []
  let tours = 0
  // This timer can tick only if the batch gives control back to the event loop between trials.
  const battre = setInterval(() => tours++, 0)
  const resultats = await new Promise<ResultatEssai[]>((fin) => monteCarlo(fs, 12, {}, (n) => progres.push(n), fin))
  clearInterval(battre)
  expect(resultats.map(({ graine }) => graine)).toEqual(Array.from({ length: 12 }, (_, i) => 1000 + 7919 * i))
  // The fourth trial has seed 24757 and matches a single run, so trials in a batch do not affect
  // one another.
  expect(resultats[3]).toEqual(essai(fs, 1000 + 7919 * 3, {}, 6 * 3600))
  expect(progres.at(-1)).toBe(12)
  expect(tours).toBeGreaterThan(0)
})
