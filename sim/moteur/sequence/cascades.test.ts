/*
 * Runs small plants without a screen and checks which tank has its turn at a junction, when it
 * hands over, and what happens while none is ready. Levels or cycle phases are set in the
 * simulation's state, time advances in steps of 5 s, then levels, flows, alarms and the journal
 * are read. A tank that takes turns holds 1000 kg, so 10 kg is 1 %, and 2 t/h is about 33 kg a
 * minute.
 */
import { describe, expect, test } from 'vitest'
import type { NoeudSim, PropsCuve } from '#sim/schema/index.ts'
import { lignesCascade, Simulation } from '../../sans_ecran.ts'
import { conduite, noeud, organe, usine } from '../usine_essai.ts'
import { alarmes, journal } from './journal_essai.ts'

const cuve = { diametre_m: 1, hauteur_m: 4 / Math.PI } // 1 m³

/** Feed of 2 t/h → tee → tanks by turns. */
function remplir(cuves: Record<string, PropsCuve>) {
  const fs = usine(
    noeud('source', 's', { debit_kgh: 2000 }),
    noeud('jonction', 'J', { cascade_sorties: true }, 3),
    ...Object.entries(cuves).map(([id, props]) => noeud('cuve', id, { ...cuve, ...props }, 6)),
    conduite('s', 'J', { longueur_m: 1 }),
    ...Object.keys(cuves).map((id) => conduite('J', id, { longueur_m: 1 })),
    { sim: { conduites_pleines: true } },
  )
  const sim = new Simulation(fs)
  const niveaux = () => Object.keys(cuves).map((id) => Math.round(sim.etatNoeud(id).niveau_pct))
  return { sim, niveaux }
}

describe('tanks filled one after another', () => {
  test('follow the numbers of their tags', () => {
    // Plain string order would put FV-10 before FV-2; the digits must be compared as numbers.
    const { sim } = remplir({ 'FV-10': {}, 'FV-2': {}, 'FV-1': {} })
    const tee = sim.fs.noeuds[1] as NoeudSim
    expect(lignesCascade(sim, tee, 'sortie').map(({ c }) => c.id)).toEqual(['FV-1', 'FV-2', 'FV-10'])
  })

  test('skip those that are busy, and hold the feed when all are', () => {
    const { sim, niveaux } = remplir({ A: {}, B: { cycle: true, niveau_init_pct: 95 }, C: { niveau_init_pct: 50 } })
    sim.etatNoeud('B').cycle = { phase: 'sejour', t0: 0, lot: 1, dernier_recu: 0, recu_prec: 0 }
    sim.avancer(29 * 60, 5)
    // 29 min bring 967 kg, so A stands at 96.7 % and still keeps its turn, which ends at 97 %.
    expect(niveaux()).toEqual([97, 95, 50])
    sim.avancer(30 * 60, 5)
    expect(niveaux()).toEqual([97, 95, 97])
    expect([alarmes(sim), sim.st.l['s>J']?.mdot]).toEqual([['cascade_sortie'], 0])
    expect(journal(sim, 'ok')).toEqual(['Remplissage en cascade depuis J : C prend la suite de A.'])
    sim.etatNoeud('A').m = 930
    sim.avancer(60, 5)
    expect(niveaux()[0]).toBe(93) // nearly full: not worth a turn
    // With no line open, a tank must be below 92 % to get a turn. 90 % qualifies, and one minute
    // adds 33 kg, hence 93 % again.
    sim.etatNoeud('A').m = 900
    sim.avancer(60, 5)
    expect(niveaux()[0]).toBe(93)
  })
})

test('tanks are emptied one after another, a small last batch too', () => {
  const sim = new Simulation(
    usine(
      ...['A', 'B', 'C'].map((id, i) =>
        noeud('cuve', id, { ...cuve, niveau_init_pct: [60, 4, 30][i], cycle: i === 1, sejour_h: 0.1 }),
      ),
      noeud('jonction', 'J', { cascade_entrees: true }, 4),
      noeud('produit', 'p', {}, 8),
      ...['A', 'B', 'C'].map((id) => conduite(id, 'J', { longueur_m: 1 })),
      conduite('J', 'p', { longueur_m: 1 }, [organe('pompe', 'lobes', { q_nom_m3h: 2 }, 0.1, 'P')]),
      { sim: { conduites_pleines: true } },
    ),
  )
  const etat = sim.etatNoeud('B')
  // In a cycle a tank gives only during this phase, and down to 2 %, so B may start at 4 %.
  // Without a cycle it would need more than 4 % and be passed over.
  etat.cycle = { phase: 'vidange', t0: 0, lot: 1, dernier_recu: 0, recu_prec: 0 }
  const masses = [10, 15, 15].map((minutes) => {
    sim.avancer(minutes * 60, 5)
    return ['A', 'B', 'C'].map((id) => Math.round(sim.etatNoeud(id).m / 10))
  })
  expect(masses[0]?.slice(1)).toEqual([4, 30])
  expect(masses[2]).toEqual([1, 2, 1])
  expect(journal(sim, 'ok').filter((ligne) => ligne.includes('prend la suite'))).toEqual([
    'Soutirage en cascade vers J : B prend la suite de A.',
    'Soutirage en cascade vers J : C prend la suite de B.',
  ])
})

test('a pump before an in-line unit rests too while no tank is ready', () => {
  const fs = usine(
    noeud('cuve', 'k', { diametre_m: 2, niveau_init_pct: 80 }),
    noeud('operation', 'E', { traversee: 'en_charge', cap_max_kgh: 5000 }, 3),
    noeud('jonction', 'J', { cascade_sorties: true }, 5),
    noeud('cuve', 'A', { ...cuve, niveau_init_pct: 98 }, 8),
    noeud('cuve', 'B', { ...cuve, niveau_init_pct: 98 }, 8),
    conduite('k', 'E', {}, [organe('pompe', 'lobes', {}, 0.1, 'P')]),
    conduite('E', 'J'),
    conduite('J', 'A'),
    conduite('J', 'B'),
    { sim: { conduites_pleines: true } },
  )
  const sim = new Simulation(fs)
  sim.avancer(60, 5)
  // At 98 % neither tank can start a turn, and the wait reaches P back through E.
  expect([sim.st.e.P?.vitesse_eff, alarmes(sim)]).toEqual([0, ['cascade_sortie']])
})
