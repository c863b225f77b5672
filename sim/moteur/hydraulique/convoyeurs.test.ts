/*
 * Runs one conveyor between two nodes and checks what arrives, what is still on the belt and which
 * alarms it raises. `lancer` builds the plant and hands back the live state of the line, which the
 * tests read after moving the clock, by `avancer` over a span cut into steps or by `pas` for one
 * step. The expected figures are worked out by hand from feed rate, capacity, slope and bulk
 * density.
 */
import { expect, test } from 'vitest'
import type { ConvoyeurSim, NoeudSim } from '#sim/schema/index.ts'
import { masseTenue, Simulation } from '../../sans_ecran.ts'
import { convoyeur, noeud, usine } from '../usine_essai.ts'

const produits = { ble: { nom: 'Blé', phase: 'solide' as const, rho: 1400, rho_vrac: 780 } }

function lancer(source: NoeudSim, arrivee: NoeudSim, props: ConvoyeurSim['props'] = {}, type = 'bande') {
  const sim = new Simulation(usine(source, arrivee, convoyeur(source.id, arrivee.id, props, type)), { produits })
  // The state of a line is filed under its two node names joined by `>`, an alarm under its code,
  // a bar and what it concerns; only the code is kept for comparison.
  const etat = sim.st.l[`${source.id}>${arrivee.id}`]
  if (!etat) throw new Error('no state')
  return { sim, etat, alarmes: () => [...sim.alarmes.keys()].map((cle) => cle.split('|')[0]) }
}

const source = (props = {}) => noeud('source', 's', { debit_kgh: 3600, produit: 'ble', ...props })

test('goods arrive after the time that the belt needs', () => {
  // 20 m at 0.5 m/s take 40 s. The feed of 3600 kg/h is 1 kg/s, so 40 kg lie on the belt when the
  // first is about to drop, and 60 s later 60 kg have arrived.
  const { sim, etat } = lancer(source(), noeud('produit', 'p', {}, 20), { longueur_m: 20, vitesse_ms: 0.5 })
  sim.avancer(40, 1)
  expect([sim.etatNoeud('p').m, etat.charge]).toEqual([0, 40])
  sim.avancer(60, 1)
  expect(sim.etatNoeud('p').m).toBe(60)
  expect(masseTenue(sim)).toBe(sim.kpi.introduit)
})

test.each([
  ['level belt', 'bande', 0, 1000, ['conv_sature']],
  ['steep belt', 'bande', 10, 150, ['pente', 'conv_sature']],
  ['vertical screw', 'vis', 1e6, 200, ['conv_sature']],
  ['screw at 45°', 'vis', 20, 400, ['conv_sature']],
  ['chute that does not fall', 'goulotte', 0, 150, ['goulotte', 'pente', 'conv_sature']],
])('%s: %s that rises by %d m', (_, type, z_base_m, capacite, alarmes) => {
  const cas = lancer(source(), noeud('produit', 'p', { z_base_m }), { capacite_kgh: 1000 }, type)
  const geo = cas.sim.geo.get('s>p')
  // The drawn route is replaced by one 20 m long on the level, so that the rise alone sets the
  // slope: 10 m give 26.6°, 20 m give 45°.
  if (geo) Object.assign(geo, { pts: [[0], [20]], z0: 0, z1: z_base_m })
  cas.sim.avancer(360, 5)
  // 360 s are a tenth of an hour, hence a tenth of the hourly capacity that the slope leaves.
  expect(cas.sim.kpi.introduit).toBeCloseTo(capacite / 10, 3)
  expect(cas.alarmes()).toEqual(alarmes)
})

test('a full silo stops its belt instead of spilling', () => {
  const silo = noeud('cuve', 'c', { diametre_m: 2, hauteur_m: 3, alarme_haute: 101 }, 30)
  const { sim, etat, alarmes } = lancer(source({ debit_kgh: 20000 }), silo, { capacite_kgh: 20000 })
  sim.avancer(4 * 3600, 5)
  expect(sim.kpi.debordements).toBe(0)
  expect(sim.etatNoeud('c').m / (Math.PI * 3 * 780)).toBeCloseTo(1, 2)
  expect([etat.bloque, etat.v, ...alarmes()]).toEqual([true, 0, 'conv_bloque'])
})

test('an empty hopper that one step fills does not spill either', () => {
  const tremie = noeud('cuve', 'c', { diametre_m: 0.5, hauteur_m: 1 }, 30)
  // One step brings up to 278 kg and the hopper holds 153 kg: the surplus has to stay on the belt.
  const { sim } = lancer(source({ debit_kgh: 200_000 }), tremie, { capacite_kgh: 200_000 })
  sim.avancer(30, 5)
  expect(sim.kpi.debordements).toBe(0)
  expect(sim.etatNoeud('c').m).toBeCloseTo(Math.PI * 0.25 ** 2 * 780, 1)
})

test('a campaign starts when enough is there and runs until nothing is left', () => {
  const tremie = noeud('cuve', 'c', { contenu: 'ble', niveau_init_pct: 1, alarme_basse_active: false })
  const { sim, etat } = lancer(tremie, noeud('produit', 'p', {}, 6), {
    commande: 'campagne',
    seuil_kg: 100,
    operateurs: 2,
    puissance_kw: 0,
  })
  const m = () => sim.etatNoeud('c').m
  sim.etatNoeud('c').m = 99
  sim.avancer(60, 5)
  expect([m(), sim.kpi.main_oeuvre_h ?? 0]).toEqual([99, 0])
  sim.etatNoeud('c').m = 100
  sim.pas(5)
  expect(m()).toBeLessThan(99)
  // At 6.94 kg a step, 100 kg take 14 full steps and a fifteenth for the last 2.8 kg, hence 75 s
  // of labour.
  sim.avancer(120, 5)
  expect([m(), etat.camp, etat.charge]).toEqual([0, false, 0])
  // two people for the 72 s that 100 kg take at 5000 kg/h
  expect((sim.kpi.main_oeuvre_h ?? 0) * 3600).toBeCloseTo(2 * 75, 6)
})
