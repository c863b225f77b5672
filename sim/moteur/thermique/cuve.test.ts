/*
 * Runs whole simulations of one tank and one utility unit, and compares them with results worked
 * out by hand. `lancer` builds the plant and hands back the live state of the tank, which the
 * tests read after each run and sometimes overwrite to force a situation. The engine replaces
 * `etat.props` as it goes, so temperatures must be read through `etat`. Journal and alarms are
 * checked as full lists, so an unexpected message fails a test too.
 */
import { describe, expect, test } from 'vitest'
import type { PropsCuve, PropsUtilite } from '#sim/schema/index.ts'
import { Simulation } from '../../sans_ecran.ts'
import { fmt } from '../textes.ts'
import { noeud, usine } from '../usine_essai.ts'

const produits = {
  eau: { nom: 'Eau', rho: 1000, cp: 4185, mu: 0.001 },
  mout: { nom: 'Moût', rho: 1048, cp: 4000, mu: 0.001 },
}
/** A tank of 10 m³ under air of 20 °C, and the unit that its jacket names. */
function lancer(props: PropsCuve, unite: PropsUtilite = {}) {
  // Diameter 2 m and height 10/π give 10 m³. The high alarm sits at 101 % because the tank starts
  // full.
  const cuve = noeud('cuve', 'c', {
    diametre_m: 2,
    hauteur_m: 10 / Math.PI,
    niveau_init_pct: 100,
    alarme_haute: 101,
    enveloppe_util: 'u',
    ...props,
  })
  const fs = usine(cuve, noeud('utilite', 'u', unite), { sim: { T_ambiante_c: 20 } })
  const sim = new Simulation(fs, { produits })
  return { sim, props: cuve.props as PropsCuve, etat: sim.etatNoeud('c') }
}
const journal = (sim: Simulation) => sim.journal.map(({ gabarit, args }) => fmt(gabarit, args))
/**
 * Keeps the alarms of the tank alone, without those on its level.
 */
const alarmes = (sim: Simulation) =>
  [...sim.alarmes.keys()].filter((cle) => cle.endsWith('|c') && !cle.startsWith('niv'))

test('a bare tank cools towards the air as Newton says, in steps of any length', () => {
  // Wall of 20 m² plus top and bottom, 26.28 m² in all; at 8 W/(m²·K) the 10 t fall from 80 to
  // about 58.9 °C in a day.
  const surface = Math.PI * 2 * (10 / Math.PI) + 2 * Math.PI
  const attendu = 20 + 60 * Math.exp((-8 * surface * 86400) / (10000 * 4185))
  // Steps of a minute and of an hour must agree to six decimals, which holds because the tank
  // model solves the exponential exactly within a step.
  for (const pas of [60, 3600]) {
    const { sim, etat } = lancer({ isolation: 'nue', T_init_c: 80 })
    for (let t = 0; t < 86400; t += pas) sim.pas(pas)
    expect(etat.props.T).toBeCloseTo(attendu, 6)
  }
  const { sim, etat } = lancer({ T_init_c: 80 })
  sim.avancer(3600, 5)
  expect(etat.props.T).toBe(80) // a buffer without a thermal role
})

test('heaters boil water off at 2257 kJ/kg, and burn out in air', () => {
  const { sim, etat } = lancer({ resistance_kw: 100, T_init_c: 99.8 })
  // Ten minutes bring the water to its boiling point, so that the hour measured next holds
  // evaporation only.
  sim.avancer(600, 5)
  const depart = etat.evapore
  sim.avancer(3600, 5)
  // 100 kW for an hour can boil off 159.5 kg; the tolerance of 5 % leaves room for the loss to the
  // air.
  expect((etat.evapore - depart) / ((100 * 3600) / 2257)).toBeCloseTo(1, 1)
  expect(etat.props.T).toBeCloseTo(99.84, 2)
  expect(alarmes(sim)).toEqual(['ebullition|c'])
  expect(sim.kpi.energie_kwh).toBeCloseTo((100 * 4200) / 3600, 6)
  // One tonne fills 10 % of the height, below the 12 % that the heaters need.
  etat.m = 1000
  sim.pas(5)
  expect(etat.P_res_kw).toBe(0)
  expect(alarmes(sim)).toContain('resistance_sec|c')
})

test('the thermostat heats from half a band below its set point up to it', () => {
  const { sim, etat } = lancer({ resistance_kw: 50, regul_T: 'tor', T_consigne_c: 60, bande_T_c: 2 })
  // The step is too short to move the temperature, so only the thermostat's memory changes: 59.5
  // °C is off at first, on after 58.9, and off again after 60.1.
  const chauffe = [59.5, 58.9, 59.5, 59.9, 60.1, 59.5].map((T) => {
    etat.props = { ...etat.props, T }
    sim.pas(1e-6)
    return etat.P_res_kw > 0
  })
  expect(chauffe).toEqual([false, true, true, true, false, false])
})

test('a jacket covers the bottom and the wetted wall, up to its own height', () => {
  const { sim, etat } = lancer({ double_enveloppe: true, h_enveloppe_pct: 80 }, { type_util: 'chaudiere_eau' })
  // Full, the jacket's own height limits the wall to 16 m²; at 40 % the liquid does, with 8 m².
  // The bottom adds 3.14 m² each time.
  const aires = [1, 0.4].map((part) => {
    etat.m = 10000 * part
    sim.pas(5)
    return etat.circ?.env?.A
  })
  expect(aires).toEqual([20 * 0.8 + Math.PI, 20 * 0.4 + Math.PI].map((A) => expect.closeTo(A, 2)))
})

test('a controlled jacket reaches its set point, holds it, then lets go', () => {
  const palier: PropsCuve = { fonction: 'chauffe', duree_palier_min: 30, fin_palier: 'arret' }
  const regle: PropsCuve = {
    double_enveloppe: true,
    agitateur: true,
    regul_T: 'proportionnelle',
    T_consigne_c: 65,
    T_init_c: 20,
  }
  const { sim, etat } = lancer({ ...regle, ...palier }, { type_util: 'chaudiere_eau' })
  // The limit of ten hours ends the loop if the set point is never reached.
  while (!etat.palier?.atteint && sim.t < 36000) sim.pas(5)
  // 1700 s stay within the hold of 1800 s; the two hours that follow go well past it.
  sim.avancer(1700, 5)
  expect(Math.abs(etat.props.T - 65)).toBeLessThan(1)
  sim.avancer(7200, 5)
  expect(etat.P_chauffe_kw).toBe(0)
  expect(journal(sim)).toEqual([
    expect.stringMatching(/^c atteint 65\.0 °C en \d+ min\.$/),
    'Palier de 30 min terminé dans c.',
  ])
})

test('a programme ramps from one step to the next', () => {
  // The step of 0 h must be skipped, so the journal calls the 48 h step number 2. Its ramp covers
  // 4 °C in 8 h, hence 11 °C at hour 170 and 14 °C from hour 176.
  const programme = [
    { duree_h: 168, T_c: 10 },
    { duree_h: 0, T_c: 99 },
    { duree_h: 48, T_c: 14, rampe_c_h: 0.5 },
  ]
  const { sim, etat } = lancer({ isolation: 'nue', regul_T: 'tor', programme_actif: true, programme })
  const consignes = [0, 100, 168, 170, 176, 200, 230].map((heure) => {
    // Moving the clock by hand spares simulating 230 hours.
    sim.t = heure * 3600
    sim.pas(5)
    return etat.Tc_actuelle
  })
  expect(consignes).toEqual([10, 10, 10, 11, 14, 14, 14])
  expect(journal(sim)).toEqual([
    'c : étape 1 du programme, 10.0 °C pendant 168.0 h.',
    'c : étape 2 du programme, 14.0 °C pendant 48.0 h.',
    'Programme de c terminé : la cuve reste à 14.0 °C.',
  ])
})

describe('fermentation', () => {
  const biere: PropsCuve = { fonction: 'fermentation', contenu: 'mout', T_init_c: 12 }
  const froid: PropsCuve = { double_enveloppe: true, regul_T: 'proportionnelle', T_consigne_c: 12 }

  test('of a 12 °P wort takes a week at 12 °C and makes a beer of 5.1 %', () => {
    const { sim, etat } = lancer({ ...biere, ...froid }, { type_util: 'groupe_glycol' })
    for (let i = 0; i < 7 * 24 * 60; i++) sim.pas(60)
    const { X = 0, S, abv, co2 = 0 } = etat.ferm ?? {}
    expect(X).toBeCloseTo(0.99, 2)
    expect(S).toBeCloseTo(2.5, 1)
    expect(abv).toBeCloseTo(5.1, 1)
    // 10 t with 12 % of extract, of which 80 % ferments, give 0.489 kg of gas per kg
    expect(co2 / (10240 * 0.12 * 0.8 * 0.98 * 0.489)).toBeCloseTo(1, 2)
    // 10 m³ at 1048 kg/m³ start as 10480 kg, and the gas is the only mass that may leave.
    expect(etat.m).toBeCloseTo(10480 - co2, 6)
    expect(journal(sim)).toEqual([expect.stringMatching(/^Fermentation terminée dans c/)])
    expect(alarmes(sim)).toEqual([])
  })

  test('runs hot without cooling, and ends when the yeast is dead', () => {
    const { sim, etat } = lancer({ ...biere, T_init_c: 26 })
    sim.pas(5)
    expect(alarmes(sim)).toEqual(['ferm_chaude|c'])
    // Forced to 41 °C, the progress X must stand still, and the alarm for dead yeast must replace
    // the one for heat.
    etat.props = { ...etat.props, T: 41 }
    const { X } = etat.ferm ?? {}
    sim.pas(5)
    expect(etat.ferm?.X).toBe(X)
    expect(alarmes(sim)).toEqual(['ferm_morte|c'])
  })
})
