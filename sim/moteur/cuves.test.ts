/*
 * Checks the tank part of the step: gas pressure, overflow, the lock of a full tank and the
 * alarms. A helper runs one step at a known filling, sets the mass by hand and runs another, so
 * the expected values can be worked out on paper.
 */
import { expect, test } from 'vitest'
import type { NoeudCuve } from '#sim/schema/index.ts'
import { Simulation } from '../sans_ecran.ts'
import { PATM } from './constantes.ts'
import { noeud, usine } from './usine_essai.ts'

/** 10 m³ of water at first, then `litres`. */
function cuve(props: NoeudCuve['props'], litres: number) {
  // This diameter gives a section of 1 m², so 20 m of height make 20 m³ and each metre of water
  // weighs 1000 kg.
  const D = Math.sqrt(4 / Math.PI)
  const sim = new Simulation(
    usine(noeud('cuve', 'c', { diametre_m: D, hauteur_m: 20, niveau_init_pct: 50, alarme_basse: 0, ...props })),
    { produits: { eau: { nom: 'Eau', rho: 1000 } } },
  )
  // The first step fixes the amount of gas at 10 m³ and 1 atm; without it the gas would be taken
  // as atmospheric at the second filling.
  sim.pas(5)
  const etat = sim.etatNoeud('c')
  etat.m = litres
  sim.pas(5)
  return { sim, etat, alarmes: [...sim.alarmes.keys()].map((cle) => cle.split('|')[0]) }
}

// Boyle: 10 m³ of air at 1 atm, squeezed or stretched
test.each<[string, NoeudCuve['props'], number, number, string[]]>([
  ['vented', {}, 15000, 0, []],
  ['closed, half the air left', { ciel: 'ferme', soupape: false }, 15000, PATM, []],
  ['closed, weak shell', { ciel: 'ferme', soupape: false, p_calcul_bar: 1 }, 15000, PATM, ['surpression']],
  ['closed, relief valve', { ciel: 'ferme' }, 15000, 1e5, ['soupape']],
  ['closed, drawn down', { ciel: 'ferme' }, 7500, -PATM / 5, ['depression']],
  ['closed, vacuum breaker', { ciel: 'ferme', casse_vide: true }, 7500, -500, []],
  ['pressurised', { ciel: 'pressurise', p_consigne_bar: 2 }, 15000, 2e5, []],
])('gas of a tank: %s', (_, props, litres, Pg, alarmes) => {
  // At 15000 kg the gas has 5 m³ left and reaches 2 atm, a gauge pressure of one PATM. At 7500 kg
  // it has 12.5 m³ and falls to 0.8 atm, hence -PATM / 5.
  const cas = cuve(props, litres)
  expect(cas.etat.Pg).toBeCloseTo(Pg, 3)
  expect(cas.etat.p_fond).toBeCloseTo(Pg + 1000 * 9.81 * (litres / 1000), 0)
  expect(cas.alarmes).toEqual(alarmes)
})

test('what does not fit is lost, and counted', () => {
  const { sim, etat, alarmes } = cuve({}, 20300)
  expect([etat.m, etat.deborde, sim.kpi.debordements]).toEqual([20000, 300, 300].map((x) => expect.closeTo(x, 6)))
  expect(alarmes).toEqual(['debordement'])
})

test.each([
  [85, [84, 85, 81, 79.9], [false, true, true, false]],
  [4, [3, 4, 2.1, 1.9], [false, true, true, false]],
])('a tank full at %d %% takes nothing until it has fallen', (remplissage_max_pct, niveaux, verrous) => {
  const { sim, etat } = cuve({ remplissage_max_pct }, 0)
  const vus = niveaux.map((niveau) => {
    // One percent of 20 m³ of water is 200 kg.
    etat.m = 200 * niveau
    sim.pas(5)
    return etat.verrou_plein
  })
  // The lock of 85 opens at 80, so 81 still holds it. For 4 it opens at half, 2, because 5 points
  // below would be negative.
  expect(vus).toEqual(verrous)
})

test('a tank that is vented loses its pressure, and makes none when it is shut again', () => {
  const { sim, etat } = cuve({ ciel: 'ferme' }, 15000)
  const { props } = sim.noeud('c') as NoeudCuve
  const pressions = (['ferme', 'atmosphere', 'ferme'] as const).map((ciel) => {
    props.ciel = ciel
    sim.pas(5)
    return etat.Pg
  })
  // Venting forgets the gas amount; shutting the tank again at the same level starts from
  // atmospheric pressure.
  expect(pressions).toEqual([1e5, 0, 0].map((Pg) => expect.closeTo(Pg, 3)))
})
