/*
 * Compares the simulation's flows with those EPANET finds for the same plant. Each test steps the
 * plant first, because `ouvrirEpanet` describes the pipes as the last step left them, with the
 * tanks as fixed heads. Both lists follow the order of the network's pipes and are compared by
 * index in m³/h, sign included, to within 0.05. EPANET solves full pipes and is given one liquid
 * for the whole network, so a plant added here has to meet both conditions.
 */
import { expect, test } from 'vitest'
import { Simulation } from '../../sans_ecran.ts'
import { reseau } from '../reseau.ts'
import { conduite, noeud, organe, usine } from '../usine_essai.ts'
import { ouvrirEpanet } from './epanet_essai.ts'

test('EPANET finds the same flows in a network of tees', async () => {
  const cuve = (id: string, z_base_m: number) =>
    noeud('cuve', id, { diametre_m: 20, hauteur_m: 4, niveau_init_pct: 50, z_base_m, h_entree_m: 0.2 })
  const pompe = organe('pompe', 'centrifuge', { q_nom_m3h: 30, h_nom_m: 20 }, 0.1)
  // Pump, valve, branching tees and a unit with a pressure drop meet in one network, so an error
  // in one loss shifts the flows of its neighbours too. The unit `e` reaches EPANET as a throttle
  // valve between two junctions.
  const sim = new Simulation(
    usine(
      cuve('a', 0),
      cuve('b', 6),
      cuve('c', 8),
      cuve('d', 3),
      noeud('jonction', 'j'),
      noeud('jonction', 'k', { z_base_m: 2 }),
      noeud('operation', 'e', { traversee: 'en_charge', cap_max_kgh: 8000 }),
      conduite('a', 'j', { dn_mm: 80, longueur_m: 40 }, [pompe]),
      conduite('j', 'k', { dn_mm: 65, longueur_m: 25, materiau: 'fonte' }),
      conduite('j', 'b', { dn_mm: 50, longueur_m: 30 }, [organe('vanne', 'reglage', { ouverture_pct: 70 })]),
      conduite('k', 'c', { dn_mm: 40, longueur_m: 60 }),
      conduite('k', 'e', { dn_mm: 40, longueur_m: 5 }),
      conduite('e', 'd', { dn_mm: 40, longueur_m: 12 }),
      { sim: { conduites_pleines: true } },
    ),
  )
  sim.avancer(30, 5)
  const { debits } = await ouvrirEpanet(sim)
  const nos = reseau(sim).conduites.map(({ Q }) => Q * 3600)
  expect(debits().map((Q) => Q * 3600)).toEqual(nos.map((Q) => expect.closeTo(Q, 1)))
})

test('as in EPANET, a stopped pump without check valve takes back part of what its twin delivers', async () => {
  const cuve = (id: string) => noeud('cuve', id, { diametre_m: 20, niveau_init_pct: 50 })
  // The valve at 20 % throttles the common way out, which keeps the head at `j` above tank b and
  // drives water back through the stopped pump. A check valve in that line would close it to this
  // flow.
  const sim = new Simulation(
    usine(
      cuve('a'),
      cuve('b'),
      noeud('jonction', 'j'),
      noeud('produit', 'p', { z_base_m: 3 }),
      conduite('a', 'j', {}, [organe('pompe', 'centrifuge', {}, 0.1, 'en marche')]),
      conduite('b', 'j', { dn_mm: 25 }, [organe('pompe', 'centrifuge', { marche: false }, 0.1, 'en réserve')]),
      conduite('j', 'p', {}, [organe('vanne', 'reglage', { ouverture_pct: 20 })]),
      { sim: { conduites_pleines: true } },
    ),
  )
  sim.avancer(30, 5)
  const { debits } = await ouvrirEpanet(sim)
  const passes = reseau(sim).conduites.map(({ etat }) => etat.Q * 3600)
  expect(debits().map((Q) => Q * 3600)).toEqual(passes.map((Q) => expect.closeTo(Q, 1)))
})

test('as in EPANET, the return line of a pump loop runs backwards under a high tank', async () => {
  const sim = new Simulation(
    usine(
      noeud('cuve', 'a', { diametre_m: 50, niveau_init_pct: 50, z_base_m: 8 }),
      noeud('jonction', 'j'),
      noeud('operation', 'u', { traversee: 'en_charge', cap_max_kgh: 8000 }),
      noeud('jonction', 'k'),
      noeud('produit', 'p'),
      conduite('a', 'j', { dn_mm: 65 }),
      conduite('j', 'u', {}, [organe('pompe', 'centrifuge', {}, 0.1)]),
      conduite('u', 'k'),
      conduite('k', 'j', {}, [organe('vanne', 'reglage')]),
      conduite('k', 'p', { dn_mm: 65 }),
      { sim: { conduites_pleines: true } },
    ),
  )
  sim.avancer(60, 5)
  const { debits } = await ouvrirEpanet(sim)
  const passes = reseau(sim).conduites.map(({ etat }) => etat.Q * 3600)
  // Matching EPANET does not by itself show which way the water goes. A negative flow in `k>j`
  // means it runs from j to k, alongside the pump instead of back to its inlet.
  expect(sim.st.l['k>j']?.Q).toBeLessThan(0)
  expect(debits().map((Q) => Q * 3600)).toEqual(passes.map((Q) => expect.closeTo(Q, 1)))
})
