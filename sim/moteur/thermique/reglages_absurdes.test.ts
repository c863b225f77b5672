/*
 * Runs a small plant, with a product path, a jacketed tank, a steam boiler, a condensate tank and
 * a softener, under deliberately unreasonable settings. Each row names a node by id and the
 * properties to overwrite in it before the simulation is built; ten simulated minutes later the
 * masses, temperatures and exchanger figures of all nodes must still be plausible.
 */
import { expect, test } from 'vitest'
import { Simulation } from '../../sans_ecran.ts'
import { conduite, noeud, usine } from '../usine_essai.ts'
import { service } from './service_essai.ts'

test.each<[string, object]>([
  ['x', { ecart_mm: 0, largeur_plaque_m: 0, surface_plaque_m2: 0 }],
  ['x', { type_echangeur: 'tubulaire', d_tube_mm: 0 }],
  ['x', { type_echangeur: 'raclee', d_cylindre_mm: 0, rotor_tr_min: -1 }],
  ['x', { calcul_U: '', U_wm2k: -1500 }],
  ['x', { symbole: 'eau_uv', abattements: null, conversions: [{ de: 'eau', vers: 'B', consomme: null }] }],
  ['c', { U_enveloppe: -50000 }],
  ['c', { fonction: 'fermentation', q10: -2 }],
  ['ba', { appoint_kgh: -1e5 }],
  ['ad', { debit_m3h: -100 }],
])('a plant stays within reason with %s set to %o', (id, reglages) => {
  const fs = usine(
    noeud('source', 's', { debit_kgh: 2000, qualite: { ph: 7 } }),
    noeud('operation', 'x', { traversee: 'en_charge', thermique: 'echangeur', calcul_U: 'calcule', service_de: 'ch' }),
    noeud('produit', 'p', {}, 10),
    noeud('cuve', 'c', { niveau_init_pct: 50, double_enveloppe: true, enveloppe_util: 'ch' }),
    noeud('utilite', 'ch', { type_util: 'chaudiere_vapeur' }),
    noeud('utilite', 'ba', { type_util: 'bache_condensats' }),
    noeud('utilite', 'ad', { type_util: 'adoucisseur' }),
    conduite('s', 'x'),
    conduite('x', 'p'),
    { services: [service('ba.out', 'ch.retour'), service('ad.out', 'ba.in')] },
    { sim: { conduites_pleines: true } },
  )
  // The id must be that of a node above: for an unknown one the settings land on a throwaway
  // object and the row tests the unchanged plant.
  Object.assign(fs.noeuds.find((n) => n.id === id)?.props ?? {}, reglages)
  const sim = new Simulation(fs)
  sim.avancer(600, 5)
  for (const { m, Tu, props, ech } of Object.values(sim.st.n)) {
    expect(m).toBeGreaterThan(-1e-6)
    expect(Tu ?? props.T).toBeGreaterThan(15)
    expect(Tu ?? props.T).toBeLessThan(190)
    // A node without exchanger figures passes, as `every` holds for an empty list; a null or a
    // string among the figures fails.
    expect(Object.values(ech ?? {}).every(Number.isFinite)).toBe(true)
  }
})
