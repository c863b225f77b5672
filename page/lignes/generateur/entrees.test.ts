/*
 * Builds the schematic of each type process in each sector, passes it through JSON and the schema
 * check, then sizes and runs it in the engine without a screen. A process whose schematic the
 * engine cannot run shows up here under its id.
 */
import { expect, test } from 'vitest'
import { SECTEURS } from '#commun/index.ts'
import { procedesTypesSecteur } from '#page/catalogues/index.ts'
import { autoDimensionner, Simulation } from '#sim/sans_ecran.ts'
import { verifierSimulation } from '#sim/schema/index.ts'
import { procedeTypeVersSimulation } from './entrees.ts'
import { produitsSimulation } from './produits.ts'

test.each(SECTEURS)('%s: every type process runs for an hour, and starts without a serious alarm', (secteur) => {
  const alarmes: string[] = []
  for (const id of procedesTypesSecteur(secteur).keys()) {
    const lu = verifierSimulation(JSON.stringify(procedeTypeVersSimulation(secteur, id).fs))
    if (!lu.ok) expect.unreachable(`${id}: ${lu.raison}`)
    const sim = new Simulation(lu.fs, { produits: Object.fromEntries(produitsSimulation()) as never })
    autoDimensionner(sim)
    sim.avancer(60, 5)
    // Serious alarms are read after the first 60 s only; over the remaining 3,540 s the product
    // figure merely has to stay finite.
    for (const { niveau, cle } of sim.alarmes.values()) if (niveau === 'crit') alarmes.push(`${id}: ${cle}`)
    sim.avancer(3540, 5)
    expect(Number.isFinite(sim.kpi.produit), id).toBe(true)
  }
  expect(alarmes).toEqual([])
})

test('a power plant runs at its usual size', () => {
  const { fs, quantite, duree } = procedeTypeVersSimulation('energie', 'hydro_kaplan_basse_chute')
  expect([quantite, duree]).toEqual([4_320_000_000, 24])
  expect(fs.noeuds[0]).toMatchObject({ props: { quantite_kg: quantite } })
  // A quantity other than the default 5,000 sets the type process's own size aside, so the
  // duration falls back to 8 h.
  expect(procedeTypeVersSimulation('energie', 'hydro_kaplan_basse_chute', { quantite: 1e9 }).duree).toBe(8)
})
