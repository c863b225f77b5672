/*
 * Runs small plants built in memory and checks how named operations are timed, what is blamed when
 * they run late, and how the shortest possible duration is found. Most cases share one chain of
 * source, tank, machine and product, varied through the settings of its operation. The simulation
 * is advanced in steps of 5 s, then its state, journal and alarms are read. The duration search is
 * called on a plant that has not been advanced.
 */
import { expect, test } from 'vitest'
import type { OperationSim } from '#sim/schema/index.ts'
import { dureeMinimale, Simulation } from '../../sans_ecran.ts'
import { conduite, noeud, organe, usine } from '../usine_essai.ts'
import { alarmes, journal } from './journal_essai.ts'

/** 2 t at 2 t/h → tank with a cycle of one hour → machine → product. */
function lancer(operation: Partial<OperationSim>) {
  return new Simulation(
    usine(
      noeud('source', 's', { debit_kgh: 2000, quantite_kg: 2000 }),
      noeud('cuve', 'c', { cycle: true, sejour_h: 1 }, 4),
      noeud('operation', 'm', { cap_max_kgh: 4000, sejour_min: 0.5, z_base_m: 1 }, 8),
      noeud('produit', 'p', {}, 12),
      conduite('s', 'c', { longueur_m: 1 }),
      conduite('c', 'm', { longueur_m: 1 }, [organe('pompe', 'lobes', { q_nom_m3h: 4 }, 0.1, 'P')]),
      conduite('m', 'p', { longueur_m: 1 }),
      { sim: { conduites_pleines: true } },
      { operations: [{ id: 'o', nom: 'Brassage', noeuds: ['c', 'm'], ...operation }] },
    ),
  )
}

test('an operation is timed from its first matter to its last', () => {
  // one hour to fill, ten minutes without arrival, an hour to hold, half an hour to empty
  const sim = lancer({ temps_h: 3 })
  // The end is recognised only after 600 s of calm, so the run must last well beyond the 2.7 h
  // expected. The recorded end is dated back to the last movement.
  sim.avancer(4 * 3600, 5)
  expect(sim.st.o.o?.duree_h).toBeCloseTo(2.7, 1)
  expect(journal(sim).filter((ligne) => ligne.startsWith('Opération'))).toEqual([
    'Opération « Brassage » terminée en 2.7 h (temps fixé 3.0 h).',
  ])
})

test('one that runs late names what holds it back', () => {
  const sim = lancer({ temps_h: 1 })
  // Stops past the set hour while the tank still holds its batch, because the alarm is raised only
  // for an unfinished operation.
  sim.avancer(1.5 * 3600, 5)
  expect(alarmes(sim)).toEqual(['operation_temps'])
  expect([sim.st.o.o?.goulot, journal(sim, 'avert')[0]]).toEqual([
    'c',
    expect.stringContaining('le séjour de c (1.0 h)'),
  ])
})

// The step from 0.3 to 0.6 kg passes the 0.5 kg start threshold but is too small to count as
// movement. The last movement therefore predates the start at 60 s, and the end has to be raised
// to it.
test('what never held a kilogram does not end before it began', () => {
  const sim = new Simulation(usine(noeud('cuve', 'c'), { operations: [{ id: 'o', nom: '', noeuds: ['c'] }] }))
  for (const [m, duree] of [
    [0.3, 60],
    [0.6, 60],
    [0.4, 900],
  ] as const) {
    sim.etatNoeud('c').m = m
    sim.avancer(duree, 5)
  }
  expect(sim.st.o.o).toMatchObject({ debut: 60, fin: 60 })
})

test('the shortest duration is the longest way through the plant', () => {
  expect(dureeMinimale(lancer({}))).toEqual({
    s: 3600 + 3600 + 30,
    alim_s: 3600,
    chemin: [
      { id: 'c', s: 3600, quoi: 'sejour' },
      { id: 'm', s: 30, quoi: 'sejour' },
    ],
    source: 's',
  })
  const boucle = new Simulation(
    usine(
      noeud('operation', 'a', { mode: 'discontinu', sejour_min: 30 }),
      noeud('cuve', 'b', {
        fonction: 'fermentation',
        duree_ferm_j: 1,
        recette_active: true,
        recette: [
          { type: 'nep' },
          { type: 'phase', duree_min: 10 },
          { type: 'attendre', duree_max_min: 120 },
          { type: 'vider' },
        ],
      }),
      conduite('a', 'b'),
      conduite('b', 'a'),
    ),
  )
  // The recipe counts 30 min of cleaning by default, 10 of phase and 120 of waiting, while
  // emptying adds none. Those 160 min replace the fermentation day, and the loop between the two
  // nodes is walked once.
  expect(dureeMinimale(boucle)).toMatchObject({ s: (30 + 160) * 60, alim_s: 0, source: 'a' })
})
