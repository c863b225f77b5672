/*
 * Runs sequence charts against a tank and its pump and checks which steps are active, since when,
 * and what the pump is told. `passer` and `grafcet` write charts in short form, and `lancer` puts
 * them into a plant together with a reader for the active steps. Chart state lives in `sim.st.gf`
 * under the chart's id, as a map from active step to the time it was entered. Since charts are
 * evaluated step by step, many expectations depend on the exact number and length of the steps.
 */
import { describe, expect, test } from 'vitest'
import type { ConditionDeGrafcet, DiagrammeGrafcet, EtapeDeGrafcet, TransitionDeGrafcet } from '#sim/schema/index.ts'
import { departCycle, etapeActive, reinitialiserGrafcet, Simulation } from '../../sans_ecran.ts'
import { conduite, noeud, organe, usine } from '../usine_essai.ts'
import { journal } from './journal_essai.ts'

const attendre = (duree_s: number): ConditionDeGrafcet => ({ type: 'duree', duree_s })

/** `passer('0>1,2', attendre(60))`: from step 0 to steps 1 and 2. */
function passer(chemin: string, ...conditions: ConditionDeGrafcet[]): TransitionDeGrafcet {
  const [de = '', vers = ''] = chemin.split('>')
  // `filter(Boolean)` drops the empty string that splitting '' gives, so a missing side becomes an
  // empty list.
  const ids = (texte: string) => texte.split(',').filter(Boolean)
  return { id: chemin, de: ids(de), vers: ids(vers), conditions }
}

/** Steps 0, 1, … of which the first is initial; their actions as `{ target: value }`. */
function grafcet(actions: Record<string, number>[], transitions: TransitionDeGrafcet[], id = 'G'): DiagrammeGrafcet {
  // The index serves as both id and number, so two charts made here share step ids; a test that
  // needs them distinct has to rename them.
  const etapes = actions.map(
    (valeurs, num): EtapeDeGrafcet => ({
      id: `${num}`,
      num,
      initiale: num === 0,
      actions: Object.entries(valeurs).map(([cible, valeur]) => ({ cible, valeur })),
    }),
  )
  return { id, etapes, transitions }
}

/** A tank that its pump empties, and the charts. */
function lancer(...grafcets: DiagrammeGrafcet[]) {
  const sim = new Simulation(
    usine(
      noeud('cuve', 'c', { niveau_init_pct: 50 }),
      noeud('produit', 'p', {}, 5),
      conduite('c', 'p', {}, [organe('pompe', 'lobes', {}, 0.1, 'P')]),
      { grafcets },
    ),
  )
  // Keys that look like whole numbers come out in ascending order whatever the order of
  // activation, so '1,2' is a stable result.
  return { sim, actives: (id = 'G') => Object.keys(sim.st.gf[id]?.actives ?? {}).join() }
}

describe('a chart', () => {
  test('waits for its time, once round counts from the last crossing', () => {
    const { sim } = lancer(grafcet([{}, {}], [passer('0>1', attendre(60)), passer('1>0', attendre(30))]))
    // Each sample reads `step:time entered`, and the set below drops repeats. One round takes 60 +
    // 30 s, so step 0 comes back at 90 and 180.
    const depuis = Array.from({ length: 20 }, () => {
      sim.pas(10)
      return Object.entries(sim.st.gf.G?.actives ?? {})
        .flat()
        .join(':')
    })
    expect([...new Set(depuis)]).toEqual(['0:0', '1:60', '0:90', '1:150', '0:180'])
    expect(journal(sim)[0]).toBe('GRAFCET G : étape 1 active ().')
  })

  test('evolves once in a step; what leaves one step fires together, and a join waits for all', () => {
    const { sim, actives } = lancer(
      grafcet([{}, {}, {}, {}], [passer('0>1'), passer('0>2', attendre(0)), passer('1,2>3', attendre(10))]),
    )
    // The first step lights 1 and 2 together, the second is only 5 s later, and the third reaches
    // the 10 s of the join. That makes two crossings and then one: 3 in all.
    const suite = [1, 2, 3, 4].map(() => {
      sim.pas(5)
      return actives()
    })
    expect(suite).toEqual(['1,2', '1,2', '3', '3'])
    expect(sim.st.gf.G?.franchies).toBe(3)
  })

  // Whatever cannot be read makes the condition false instead of counting as 0; a level of 0 on
  // the pipe would pass `<= 100` and cross. The tank starts at 50 %, which meets the first row and
  // misses 51 in the second.
  test.each<[string, ConditionDeGrafcet[], boolean]>([
    ['a level', [{ objet: 'c', grandeur: 'niveau', op: '<=', valeur: 50 }], true],
    ['a level from the first step on', [{ cuve: 'c', grandeur: 'niveau', valeur: 51 }], false],
    ['a quantity that the object lacks', [{ objet: 'c>p', grandeur: 'niveau', op: '<=', valeur: 100 }], false],
    ['an object that is gone', [{ objet: 'x', grandeur: 'temperature' }], false],
    ['words', [{ type: 'texte', texte: 'prêt' }], false],
    ['another step that is not active', [{ type: 'etape', etape: '2', inactive: true }], true],
    ['a step that does not exist', [{ type: 'etape', etape: 'x' }], false],
    ['true', [{ type: 'vrai' }], true],
    ['all of several terms', [{ type: 'vrai' }, { type: 'texte' }], false],
  ])('crosses at %s: %j %s', (_, conditions, franchit) => {
    // The third step has no transition; it is there for the row that asks whether step 2 is
    // inactive.
    const { sim, actives } = lancer(grafcet([{}, {}, {}], [passer('0>1', ...conditions)]))
    sim.pas(1)
    expect(actives()).toBe(franchit ? '1' : '0')
  })

  test('or at one of them', () => {
    const transition = passer('0>1', { type: 'texte' }, { type: 'vrai' })
    const { sim, actives } = lancer(grafcet([{}, {}], [{ ...transition, logique: 'ou' }]))
    sim.pas(1)
    expect(actives()).toBe('1')
  })

  test('sees the start button once, also when it was pressed out of service', () => {
    // Both terms must hold in the same step: 20 s in step 0 and a press of the button.
    const g = grafcet([{}, {}], [passer('0>1', attendre(20), { type: 'depart' })])
    const { sim, actives } = lancer(g)
    sim.pas(10)
    departCycle(sim)
    // This runs to 40 s, well past the 20 s, so a press that was kept would have crossed by now.
    sim.avancer(30, 10)
    expect(actives()).toBe('0') // pressed too early
    g.actif = false
    // A press while the chart is out of service is kept for its first step back in service, unlike
    // one that comes too early in a running chart.
    departCycle(sim, 'G')
    sim.pas(10)
    expect(actives()).toBe('0')
    g.actif = true
    sim.pas(10)
    expect(actives()).toBe('1')
  })
})

test('an organ follows the largest command, stands still without one, and is free without a chart in service', () => {
  const a = grafcet([{ P: 60, c: 65 }, {}], [passer('0>1', attendre(30))], 'a')
  const b = grafcet([{ P: 40, c: 70 }, {}], [passer('0>1', attendre(60))], 'b')
  // The steps get the prefix `b` because `etapeActive` and step conditions name a step by its id
  // alone, without its chart.
  const { sim } = lancer(a, {
    ...b,
    etapes: b.etapes.map((e) => ({ ...e, id: `b${e.id}` })),
    transitions: [passer('b0>b1', attendre(60))],
  })
  // The durations add up to 20, 50 and 80 s. At 20 s both charts command, and the pump takes 60
  // from one while the tank takes 70 from the other; at 50 s only `b` is left; at 80 s neither
  // commands.
  const vitesses = [20, 30, 30].map((duree) => {
    sim.avancer(duree, 5)
    return [sim.st.e.P?.vitesse_eff, sim._gf?.get('c')?.Tc]
  })
  expect(vitesses).toEqual([
    [60, 70],
    [40, 70],
    [0, null],
  ])
  // With the charts set aside the pump returns to its own speed of 100 instead of standing still.
  sim.fs.grafcets_de_cote = true
  sim.pas(5)
  expect([sim.st.e.P?.vitesse_eff, sim._gf]).toEqual([100, null])
})

test('charts look at each other in their order', () => {
  const un = grafcet([{}, {}], [passer('0>1')], 'un')
  const deux: DiagrammeGrafcet = {
    id: 'deux',
    etapes: [
      { id: 'd0', num: 0, initiale: true },
      { id: 'd1', num: 1 },
    ],
    transitions: [passer('d0>d1', { type: 'etape', etape: '1' })],
  }
  const { sim } = lancer(un, deux)
  sim.pas(1)
  // `deux` comes second and sees the step that `un` lit in the same simulation step.
  expect([etapeActive(sim, '1'), etapeActive(sim, 'd1')]).toEqual([true, true])
  // Only `deux` starts over. Step 1 of `un` is still active, so `d1` lights again while `un` stays
  // at one crossing.
  reinitialiserGrafcet(sim, 'deux')
  sim.pas(1)
  expect([etapeActive(sim, 'd1'), sim.st.gf.un?.franchies]).toEqual([true, 1])
  // In the opposite order `deux` is evaluated before step 1 is lit, so it would need another step
  // to follow.
  const inverse = lancer(deux, un)
  inverse.sim.pas(1)
  expect(etapeActive(inverse.sim, 'd1')).toBe(false)
})

test('a damaged chart stands still, the others run on', () => {
  // No chart at all, one without steps, and one with a null step and a transition without ends.
  // The cast gets them past the type check.
  const abimes = [null, { id: 'x' }, { id: 'y', etapes: [null], transitions: [{ id: 't' }] }] as never[]
  // The sound chart loops from step 0 to itself, and each crossing restarts its 5 s: four steps of
  // 5 s give three crossings.
  const { sim, actives } = lancer(...abimes, grafcet([{ P: 30 }], [passer('0>0', attendre(5))]))
  sim.avancer(20, 5)
  expect([actives(), sim.st.gf.G?.franchies, sim.st.e.P?.vitesse_eff]).toEqual(['0', 3, 30])
})

test('a saved run goes on where it stood', () => {
  const fs = lancer(grafcet([{}, {}], [passer('0>1', attendre(60))])).sim.fs
  const sim = new Simulation(fs)
  sim.avancer(50, 5)
  const suite = new Simulation(fs)
  // The trip through JSON proves that the state is plain data. The step's entry time must survive
  // it: counted anew from 50 s, the 60 s would not be over at 65 s.
  suite.importerEtat(JSON.parse(JSON.stringify(sim.exporterEtat())))
  for (const s of [sim, suite]) s.avancer(15, 5)
  expect(suite.st.gf.G?.actives).toEqual({ 1: 60 })
  expect(sim.st.gf.G?.actives).toEqual({ 1: 60 })
})

test('a mirror chart lights the step of what the plant does', () => {
  // A mirror has no transitions: each step names a pump state and lights when the pump is in it.
  // The action on `marche` must have no effect; if it stopped the pump, `arret` would light again.
  const miroir: DiagrammeGrafcet = {
    id: 'm',
    miroir: true,
    etapes: [
      { id: 'arret', num: 0, initiale: true, etat: { k: 'pompe', el: 'P', etat: 'arret' } },
      { id: 'marche', num: 1, etat: { k: 'pompe', el: 'P', etat: 'marche' }, actions: [{ cible: 'P', valeur: 0 }] },
      { id: 'defaut', num: 2, etat: { k: 'pompe', el: 'P', etat: 'defaut' } },
    ],
    transitions: [],
  }
  const { sim, actives } = lancer(miroir)
  const suite = [5, 5, 5].map((dt) => {
    sim.pas(dt)
    return actives('m')
  })
  // The first step still shows the pump at rest; it is seen running from the second on.
  expect(suite).toEqual(['arret', 'marche', 'marche'])
  Object.assign(sim.st.e.P ?? {}, { declenche: true })
  sim.pas(5)
  // The two changes, to `marche` and to `defaut`, count as crossings. The fault carries the time
  // 15, at which the fourth step begins.
  expect([actives('m'), sim.st.gf.m]).toMatchObject(['defaut', { franchies: 2, actives: { defaut: 15 } }])
})
