/*
 * Runs a whole brewery through the engine and judges it by its log, its counters and its mass
 * balance. One helper steps the plant minute by minute and gathers the log and the longest wait;
 * both tests read what it returns. The second compares two runs from equal schematics, down to
 * their full state.
 */
import { expect, test } from 'vitest'
import { masseTenue, Simulation } from '../../sans_ecran.ts'
import { brasserie, produitsBrasserie as produits } from './brasserie_essai.ts'
import { journal } from './journal_essai.ts'

const JOUR = 86400

/** Runs the brewery for so many days and collects its log, day by day. */
function exploiter(jours: number, sim = new Simulation(brasserie(), { produits })) {
  const log: string[] = []
  let attente = 0
  for (let t = 0; t < jours * JOUR; t += 60) {
    sim.pas(60)
    // The journal is moved out in portions and then emptied, so that no entry is counted twice;
    // the return adds what is left.
    if (sim.journal.length > 400) {
      log.push(...journal(sim))
      sim.journal = []
    }
    // Measures the age of recipe and cycle alarms that are still standing after each step, and
    // keeps the longest.
    for (const { cle, t: debut } of sim.alarmes.values())
      if (/^(recette|cycle)_/.test(cle)) attente = Math.max(attente, sim.t - debut)
  }
  return { sim, log: [...log, ...journal(sim)], attente }
}

// half a minute on a busy machine
test('a brewery runs by itself for three weeks', { timeout: 120_000 }, () => {
  const { sim, log, attente } = exploiter(21)
  const compter = (texte: RegExp) => log.filter((ligne) => texte.test(ligne)).length
  const brassins = compter(/^TK-102 est vidée/)
  expect(brassins).toBeGreaterThan(100)
  // The last brew may still be on its way to a fermenter when the run ends.
  expect(compter(/^FV-. : lot .\/4 reçu/)).toBeGreaterThanOrEqual(brassins - 1)
  for (const fv of ['FV-1', 'FV-2', 'FV-3', 'FV-4'])
    expect(compter(new RegExp(`^Lot \\d+ terminé dans ${fv}`))).toBeGreaterThan(5)
  expect(sim.etatNoeud('TK-301').cycle?.lot).toBeGreaterThan(22)
  expect(sim.kpi.produit).toBeGreaterThan(300_000)
  // nothing waits longer than it takes a fermenter to come free
  expect(attente).toBeLessThan(JOUR)

  // What came in must equal what left as gas or vapour plus what is still held, to within 0.0005
  // kg over 21 days.
  const { introduit, co2_kg = 0, evapore = 0, debordements } = sim.kpi
  expect([introduit - co2_kg - evapore - masseTenue(sim), debordements]).toEqual([expect.closeTo(0, 3), 0])
})

test('one seed makes one run', () => {
  const fs = brasserie()
  fs.sim = { ...fs.sim, variabilite_pct: 100, pannes: true, graine: 7 }
  // The copy is made before either run starts, so the runs share no schematic that one could
  // change for the other.
  const [a, b] = [fs, structuredClone(fs)].map((schema) => exploiter(2, new Simulation(schema, { produits })))
  expect(a?.log).toEqual(b?.log)
  expect(a?.sim.st).toEqual(b?.sim.st)
  // Without a breakdown the comparison would say nothing about the random draws behind them.
  expect(a?.sim.nb_pannes).toBeGreaterThan(0)
})
