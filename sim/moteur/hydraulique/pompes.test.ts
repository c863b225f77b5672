/*
 * Checks the pump models and valve Kv against figures that can be worked out by hand. The cases
 * share one empty plant, which the pump functions need only for its clock; each case builds its
 * own pump or valve and a fresh state. Flows are written in m³/h and pressures in bar, then
 * converted at the call.
 */
import { expect, test } from 'vitest'
import type { PompeSim, VanneSim } from '#sim/schema/index.ts'
import { elementNeuf } from '../etat/index.ts'
import { produit, Simulation } from '../index.ts'
import { organe } from '../usine_essai.ts'
import { correctionHI, debitVolumetrique, hauteurCentrifuge, pompeTourne } from './pompes.ts'
import { kvA } from './vannes.ts'

const sim = new Simulation({ nom: '', noeuds: [], lignes: [] })
/**
 * Only the viscosity changes: density stays that of water, so mu alone moves the kinematic
 * viscosity behind the correction.
 */
const liquide = (mu: number) => ({ ...produit(sim, 'eau'), mu })
const pompe = (type: string, props: PompeSim['props'] = {}) => organe('pompe', type, props) as PompeSim

// Shut-off head is 1.25 × 20 = 25 m and falls by 5 m at nominal flow, so it reaches 0 at √5 times
// that flow; half speed leaves a quarter, 6.25 m.
test.each([
  [100, 0, 25],
  [100, 10, 20],
  [100, 10 * Math.sqrt(5), 0],
  [50, 0, 6.25],
])('at %d percent speed and %d m³/h a pump of 10 m³/h and 20 m gives %d m', (vitesse_pct, q, H) => {
  const p = pompe('centrifuge', { q_nom_m3h: 10, h_nom_m: 20, vitesse_pct })
  expect(hauteurCentrifuge(sim, p, elementNeuf(100), q / 3600, liquide(0.001))).toBeCloseTo(H, 2)
})

test('viscous oil takes flow, head and efficiency from a centrifugal pump, and a paste all of it', () => {
  // ANSI/HI 9.6.7, worked example: 110 m³/h, 77 m, 120 mm²/s at 2950 rpm: B = 5.5
  const { B, CQ, Ce } = correctionHI(110, 77, 120, 2950 / 2900)
  // Speed goes in as a part of 2900 rpm, so 2950 / 2900 restores the example's speed.
  expect(B).toBeCloseTo(5.52, 1)
  expect(CQ).toBeCloseTo(0.938, 2)
  expect(Ce).toBeCloseTo(0.738, 2)
  const p = pompe('centrifuge', { q_nom_m3h: 10, h_nom_m: 20 })
  const H = [0.001, 0.2, 40].map((mu) => hauteurCentrifuge(sim, p, elementNeuf(100), 10 / 3600, liquide(mu)))
  expect(H[1]).toBeLessThan(18)
  // Above B = 40 the head fades linearly and is gone at 80, which 40 Pa·s far exceeds.
  expect(H[2]).toBeCloseTo(0)
})

// Lobes leak 0.3 × 5 = 1.5 m³/h at 8 bar and 1 mPa·s, a tenth of that at ten times the viscosity.
// The dosing pump's limit is 5 Pa·s, so 10 Pa·s halves its flow.
test.each([
  ['lobes', 0.001, 0, 5],
  ['lobes', 0.001, 8, 3.5],
  ['lobes', 0.01, 8, 4.85],
  ['peristaltique', 0.001, 8, 5],
  ['doseuse', 10, 0, 2.5],
])('a %s pump of 5 m³/h with %d Pa·s against %d bar delivers %d m³/h', (type, mu, bar, q) => {
  const p = pompe(type, { q_nom_m3h: 5, pmax_bar: 8 })
  expect(debitVolumetrique(sim, p, elementNeuf(100), bar * 1e5, liquide(mu)) * 3600).toBeCloseTo(q, 3)
})

// The speed threshold is strict: exactly 1 % counts as stopped. An effective speed in the state
// overrides the set one, even a set 0.
test.each([
  [{ marche: false }, {}, false],
  [{ vitesse_pct: 1 }, {}, false],
  [{ vitesse_pct: 1.5 }, {}, true],
  [{}, { declenche: true }, false],
  [{}, { panne_fin: 1 }, false],
  [{ vitesse_pct: 0 }, { vitesse_eff: 50 }, true],
])('a pump with %j and state %j runs: %s', (props, etat, tourne) => {
  expect(pompeTourne(sim, pompe('centrifuge', props), { ...elementNeuf(100), ...etat })).toBe(tourne)
})

// The factor 2500 is the 50 mm bore squared.
test.each([
  ['papillon', 100, 0.045 * 2500],
  ['papillon', 50, (0.045 * 2500) / Math.sqrt(50)],
  ['papillon', 0.4, 0],
  ['electrovanne', 50, 0],
  ['opercule', 25, 0.1 * 2500 * 0.5],
  ['inconnue', 50, 150],
])('a %s valve at %d %% on DN 50 has a Kv of %d', (type, ouverture, kv) => {
  expect(kvA(50, organe('vanne', type) as VanneSim, ouverture)).toBeCloseTo(kv, 9)
})
