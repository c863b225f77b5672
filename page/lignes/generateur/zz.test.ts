/*
 * Simulates every typical process of every sector and prints one sorted line for each, with output
 * as a percentage of target. It asserts nothing, so only an exception or the limit of 15 minutes
 * fails it.
 */
import { test } from 'vitest'
import { SECTEURS } from '#commun/index.ts'
import { procedesTypesSecteur } from '#page/catalogues/index.ts'
import { autoDimensionner, Simulation } from '#sim/sans_ecran.ts'
import { procedeTypeVersSimulation } from './entrees.ts'
import { produitsSimulation } from './produits.ts'
test('x', () => {
  const out: string[] = []
  for (const s of SECTEURS) for (const id of procedesTypesSecteur(s).keys()) {
    const { fs } = procedeTypeVersSimulation(s, id)
    const sim = new Simulation(fs, { produits: Object.fromEntries(produitsSimulation()) as never })
    autoDimensionner(sim)
    const crit = new Map<string, number>()
    for (let t = 0; t < 48; t++) { sim.avancer(600, 5); for (const a of sim.alarmes.values()) if (a.niveau === 'crit') crit.set(a.cle, (crit.get(a.cle) ?? 0) + 1) }
    const obj = (fs.noeuds.at(-1)?.props as any).objectif_kg
    const pct = Math.round(100 * sim.kpi.produit / obj)
    // Counts are rounds out of 48 in which an alarm was critical; those seen in three or fewer are
    // dropped as passing.
    const dur = [...crit].filter(([, n]) => n > 3)
    out.push(`${pct < 20 ? 'FAIBLE' : 'ok'} ${s} ${id} ${pct}% ${dur.join(' ')}`)
  }
  console.log(out.sort().join('\n'))
}, 900000)
