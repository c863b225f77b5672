/*
 * Checks what a pump and a valve are asked for in each step and how fast they follow, on a plant
 * of two tanks that `lancer` builds anew for each case. Tests force a level, temperature or
 * density into the state, advance the simulation, then read the speed, the opening, the permission
 * to run or the journal. Thresholds with play, latches and timers depend on what came before, so
 * the order of the values in a list is part of the test.
 */
import { describe, expect, test } from 'vitest'
import type { Mesure, PompeSim, PropsCuve, PropsPompe, PropsVanne } from '#sim/schema/index.ts'
import { rearmer, Simulation } from '../../sans_ecran.ts'
import type { EtatElement } from '../etat/index.ts'
import { conduite, noeud, organe, usine } from '../usine_essai.ts'
import { alarmes, journal } from './journal_essai.ts'

/** Tank `a` → pump P and valve V → tank `b` above it. 1 m³ is 10 %. */
function lancer(pompe: PropsPompe = {}, vanne: PropsVanne = {}, cuves: { a?: PropsCuve; b?: PropsCuve } = {}) {
  const cuve = { diametre_m: 2, hauteur_m: 10 / Math.PI, niveau_init_pct: 50 }
  const elements = [
    organe('pompe', 'lobes', { q_nom_m3h: 6, ...pompe }, 0.1, 'P'),
    organe('vanne', 'boule', vanne, 0.5, 'V'),
  ]
  const fs = usine(
    noeud('cuve', 'a', { ...cuve, ...cuves.a }),
    noeud('cuve', 'b', { ...cuve, z_base_m: 4, ...cuves.b }, 5),
    conduite('a', 'b', { longueur_m: 1 }, elements, { id: 'l' }),
    { sim: { conduites_pleines: true } },
  )
  const sim = new Simulation(fs)
  const niveau = (id: string, pct: number) => {
    // A tank holds 10 m³, so 1 % is 100 kg.
    sim.etatNoeud(id).m = 100 * pct
  }
  return { sim, niveau, P: sim.st.e.P as EtatElement, V: sim.st.e.V as EtatElement, ligne: sim.st.l.l }
}

test.each<[PropsPompe, 'a' | 'b', number[], boolean[]]>([
  [{ commande: 'niveau_aval' }, 'b', [50, 84, 86, 21, 19, 50], [true, true, false, false, true, true]],
  [{ commande: 'niveau_amont' }, 'a', [60, 21, 19, 84, 86, 50], [true, true, false, false, true, true]],
  [{ commande: 'bachees' }, 'a', [60, 79, 81, 50, 19, 50], [false, false, true, true, false, false]],
  [{ commande: 'niveau_aval', seuil_haut_pct: 40 }, 'b', [50], [false]],
])('a pump with %j, tank %s at %j %%: %j', (props, cuve, niveaux, attendu) => {
  const { sim, niveau, P } = lancer(props)
  const marche = niveaux.map((pct) => {
    niveau(cuve, pct)
    sim.pas(5)
    // A step of 5 s outlasts the 3 s between standstill and full speed, so the pump reads either 0
    // or 100 here, nothing between.
    return P.vitesse_eff === 100
  })
  expect(marche).toEqual(attendu)
})

test('a pump takes 3 s to start, a valve its stroke', () => {
  const { sim, P, V } = lancer({ vitesse_pct: 50 }, { ouverture_pct: 100, actionneur: 'pneumatique' })
  V.ouverture = 0
  const suite = [1, 1, 1, 12].map((dt) => {
    sim.pas(dt)
    return [P.vitesse_eff, V.ouverture].map((x) => Math.round(x ?? 0))
  })
  // The pump gains 33 % a second and stops at the 50 % asked for. A pneumatic valve takes 15 s by
  // default, 6.7 % a second: 20 % after 3 s, and the last 12 s add the other 80 %.
  expect(suite).toEqual([
    [33, 7],
    [50, 13],
    [50, 20],
    [50, 100],
  ])
})

test('without air a valve goes where it is safe, whatever else is asked', () => {
  // The lack of air is applied last, over the opening of 0 % asked for; 20 s leave time for the
  // whole stroke of 15 s.
  const { sim, V } = lancer({}, { ouverture_pct: 0, actionneur: 'pneumatique', air: false, securite: 'ouvert' })
  sim.avancer(20, 5)
  expect(V.ouverture).toBe(100)
})

describe('a pump protected from running dry', () => {
  test('stops at once, and waits for 20 s worth of liquid', () => {
    const { sim, niveau, P } = lancer({ protection_sec: true })
    const suite = [3, 1.9, 2.1, 0.2, 3].map((pct) => {
      niveau('a', pct)
      sim.pas(5)
      return P.vitesse_eff
    })
    expect(suite).toEqual([100, 0, 100, 0, 100])
  })

  test('stands still for a chart too', () => {
    const { sim, niveau, P } = lancer({ protection_sec: true })
    sim.fs.grafcets = [
      {
        id: 'g',
        etapes: [{ id: 'x', num: 0, initiale: true, actions: [{ cible: 'P', valeur: 80 }] }],
        transitions: [],
      },
    ]
    niveau('a', 1)
    for (const pas of [1, 5]) {
      sim.pas(pas)
      // The stop for lack of liquid overrules the 80 % of the chart. Had the pump been let go, 1 s
      // would already show 33 %.
      expect(P.vitesse_eff).toBe(0)
    }
  })
})

describe('a control loop', () => {
  test('holds a flow', () => {
    const { sim, ligne } = lancer({ regulation: { grandeur: 'debit', consigne: 4 } })
    sim.avancer(600, 5)
    expect((ligne?.Q ?? 0) * 3600).toBeCloseTo(4, 1)
  })

  // both tanks stand at 50 %
  test.each<[PropsPompe['regulation'], 'up' | 'down']>([
    [{ cible: 'b', consigne: 60 }, 'up'],
    [{ cible: 'b', consigne: 40 }, 'down'],
    [{ cible: 'a', consigne: 60 }, 'down'],
    [{ cible: 'a', consigne: 60, action: 'inverse' }, 'up'],
  ])('of a level, %j, turns the pump %s', (regulation, sens) => {
    // Filling `b` takes a faster pump, filling `a` a slower one, unless the action is inverted. A
    // minute moves only about 1 % of a tank, so the level stays on the same side of its set point.
    const { sim, P } = lancer({ regulation: { grandeur: 'niveau', ...regulation } })
    sim.avancer(60, 5)
    expect(Math.sign((P.vitesse_eff ?? 0) - 50)).toBe(sens === 'up' ? 1 : -1)
  })

  test('keeps its output when what it measures is gone, and starts anew after a stop by a chart', () => {
    const { sim, P } = lancer({ regulation: { grandeur: 'niveau', cible: 'x', sortie_init: 30 } })
    sim.avancer(60, 5)
    expect(P.vitesse_eff).toBe(30)
    // Set by hand to show that a stop by the chart clears the loop's memory; a value kept here
    // would carry over into the next start.
    P.integ = 70
    sim.fs.grafcets = [{ id: 'g', etapes: [{ id: 'x', num: 0, actions: [{ cible: 'P' }] }], transitions: [] }]
    sim.pas(5)
    expect([P.vitesse_eff, P.integ]).toEqual([0, null])
  })

  test.each<[PropsVanne['regulation'], number[], boolean[]]>([
    [{ consigne: 1030 }, [1029, 1031, 1032, 1029, 1028], [false, false, true, true, false]],
    [{ consigne: 1030, sens: 'ouvre_si_inf' }, [1029, 1031, 1032, 1029, 1028], [true, true, false, false, true]],
  ])('a density switch %j', (regulation, densites, attendu) => {
    // With a stroke of 1 s, one step of 1 s takes the valve all the way, so it is found fully open
    // or fully shut.
    const { sim, V, P } = lancer(
      { marche: false },
      { temps_course_s: 1, regulation: { grandeur: 'densite', ...regulation } },
    )
    const ouvertures = densites.map((rho) => {
      const etat = sim.etatNoeud('a')
      etat.props = { ...etat.props, rho }
      sim.pas(1) // the line takes up what the tank holds
      sim.pas(1)
      return V.ouverture === 100
    })
    // 1031 and the return to 1029 leave the valve as it stands; only 1032 and 1028 turn it over.
    // These two changes are the two journal entries expected below.
    expect(ouvertures).toEqual(attendu)
    expect([P.vitesse_eff, journal(sim, 'ok').length]).toEqual([0, 2])
  })
})

describe('run conditions', () => {
  const pompe = (conditions: Mesure[], props: PropsPompe = {}): PropsPompe => ({
    conditions,
    conditions_actives: true,
    ...props,
  })
  // Without an `op` the value is a minimum: at least 10 here.
  const chaud: Mesure = { objet: 'b', grandeur: 'temperature', valeur: 10 }
  const debit: Mesure = { objet: 'l', grandeur: 'debit', valeur: 5 }

  function suivre(props: PropsPompe, temperatures: number[]) {
    const { sim, P } = lancer(props)
    const marche = temperatures.map((T) => {
      const etat = sim.etatNoeud('b')
      etat.props = { ...etat.props, T }
      sim.pas(5)
      return P.permis
    })
    return { sim, marche }
  }

  test('on a tank stop and release by themselves, with some play', () => {
    const { sim, marche } = suivre(pompe([chaud]), [9.9, 10.5, 9.6, 9.4, 9.9, 10.5])
    // Once met, the condition holds down to 9.5, so 9.6 passes and 9.4 stops the pump. After that
    // the full 10 is needed again, and 9.9 is refused.
    expect(marche).toEqual([false, true, true, false, false, true])
    expect(journal(sim, 'ok')).toEqual([
      'P : conditions de marche remplies.',
      "P s'arrête : une condition de marche n'est plus remplie.",
      'P : conditions de marche remplies.',
    ])
  })

  test('latch when the user wants it, until they are reset', () => {
    const { sim, marche } = suivre(pompe([chaud], { conditions_verrou: true }), [10.5, 9, 20, 20])
    // The latch outlasts its cause: 20 is warm enough, yet the pump stays stopped until `rearmer`
    // is called.
    expect(marche).toEqual([true, false, false, false])
    expect(journal(sim, 'crit')[0]).toBe(
      'P arrêtée sur défaut : b mesure 9.0 pour une consigne de ≥ 10.0. À réarmer après correction.',
    )
    expect(alarmes(sim)).toContain('cond_verrou')
    rearmer(sim, 'P')
    sim.pas(5)
    expect([sim.st.e.P?.permis, alarmes(sim)]).toEqual([true, []])
  })

  test('on a line count once it has had time to flow; a short excursion is no fault', () => {
    const { sim, P } = lancer(pompe([debit]))
    const permis = (duree: number, vitesse_pct: number) => {
      const element = sim.fs.lignes[0]?.elements[0] as PompeSim
      element.props.vitesse_pct = vitesse_pct
      sim.avancer(duree, 5)
      return P.permis
    }
    // Half speed gives about 3 m³/h, below the 5 required. The first 25 s fall within the 30 s
    // allowed after a start, the second within the 30 s allowed for an excursion, and full speed
    // in between resets that count. The last 40 s exceed it.
    expect([permis(25, 50), permis(60, 100), permis(25, 50), permis(60, 100), permis(40, 50)]).toEqual([
      true,
      true,
      true,
      true,
      false,
    ])
    // A reading on a line latches even without `conditions_verrou`, unlike the contents of a tank.
    expect(P.verrou).toBe(true)
  })
})
