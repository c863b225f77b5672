/*
 * Checks the conservation of mass on 60 plants drawn at random. `auHasard` builds a plant from a
 * seed, and the test runs it for 120 steps while it follows two figures: the balance of what came
 * in against what is held or spilled, and the lowest mass that a node ever had. Seeds that break a
 * rule are gathered in `fautes`, so a failure names the plants to draw again.
 */
import { expect, test } from 'vitest'
import type { ElementSim, LigneSim, NoeudSim } from '#sim/schema/index.ts'
import { masseTenue, Simulation } from '../sans_ecran.ts'
import { aleaGraine } from './alea.ts'
import { conduite, convoyeur, noeud, organe, usine } from './usine_essai.ts'

const produits = {
  eau: { nom: 'Eau', rho: 1000 },
  sirop: { nom: 'Sirop', rho: 1300, mu: 0.05 },
  boue: { nom: 'Boue', rho: 1500, mu: 0.02, phase: 'boue' as const },
  sable: { nom: 'Sable', rho: 2600, rho_vrac: 1500, phase: 'solide' as const },
}

/** Nodes and lines as they fall: loops, dead ends, solids in pipes, machines that send to each other. */
function auHasard(graine: number): Simulation {
  // Every draw comes from this one generator, so adding, removing or moving a draw changes the
  // plants that the seeds give.
  const rand = aleaGraine(graine)
  const un = <T>(...choix: T[]) => choix[Math.floor(rand() * choix.length)] as T
  const n = 4 + Math.floor(rand() * 8)
  // Any node may come up, even the one that asks: this is how loops and machines that send to
  // themselves arise.
  const id = () => `n${Math.floor(rand() * n)}`
  const noeuds = Array.from({ length: n }, (_, i): NoeudSim => {
    const z_base_m = 8 * rand()
    const contenu = un('eau', 'eau', 'sirop', 'boue', 'sable')
    // Kept as functions, so that only the kind picked is built and uses up random numbers.
    const genres: (() => NoeudSim)[] = [
      () =>
        noeud('source', `n${i}`, { z_base_m, produit: contenu, debit_kgh: 8000 * rand(), var_densite_pct: un(0, 4) }),
      () => noeud('source', `n${i}`, { z_base_m, produit: contenu, mode: 'reservoir', quantite_kg: un(0, 500) }),
      () =>
        noeud('cuve', `n${i}`, { z_base_m, contenu, niveau_init_pct: 100 * rand(), ciel: un('ferme', 'pressurise') }),
      () =>
        noeud('cuve', `n${i}`, {
          z_base_m,
          contenu,
          niveau_init_pct: 50,
          diametre_m: 0.5,
          forme: un('conique', 'sphere'),
        }),
      () => noeud('jonction', `n${i}`, { z_base_m }),
      () => noeud('operation', `n${i}`, { z_base_m, cap_max_kgh: 6000 * rand(), mode: un('continu', 'discontinu') }),
      () =>
        noeud('operation', `n${i}`, {
          z_base_m,
          traversee: 'en_charge',
          soutirages: [{ vers: id(), constituants: { eau: 20 } }],
        }),
      () => noeud(un('produit', 'rebut'), `n${i}`, { z_base_m }),
    ]
    return { ...un(...genres)(), x: 5 * i }
  })
  const lignes = Array.from({ length: 2 * n }, (_, i): LigneSim => {
    if (rand() < 0.2) return convoyeur(id(), id())
    const elements: ElementSim[] = []
    if (rand() < 0.5) elements.push(organe('pompe', un('centrifuge', 'lobes'), { q_nom_m3h: 5 }, 0.1, `p${i}`))
    if (rand() < 0.4)
      elements.push(organe('vanne', un('reglage', 'clapet'), { ouverture_pct: un(0, 5, 100) }, 0.5, `v${i}`))
    return conduite(id(), id(), { dn_mm: un(25, 50, 80), longueur_m: 50 * rand() }, elements)
  })
  const sim = { graine, pannes: true, conduites_pleines: rand() < 0.5 }
  // The map keeps one line for each id: when two draws give the same id, the later line replaces
  // the earlier.
  return new Simulation(usine(...noeuds, ...new Map(lignes.map((ligne) => [ligne.id, ligne])).values(), { sim }), {
    produits,
  })
}

test('nothing appears and nothing vanishes, and no node owes what it gave, whatever is drawn', () => {
  const fautes: Record<string, number> = {}
  for (let graine = 1; graine <= 60; graine++) {
    const sim = auHasard(graine)
    // The balance is first read after one step, and only its change is judged, so what it holds at
    // that moment cancels out.
    sim.pas(5)
    const reste = () => sim.kpi.introduit - masseTenue(sim) - sim.kpi.debordements
    const depart = reste()
    let dette = 0
    for (let pas = 0; pas < 120; pas++) {
      sim.pas(5)
      dette = Math.min(dette, ...Object.values(sim.st.n).map(({ m }) => m))
    }
    const ecart = reste() - depart
    // Written as a negation so that NaN counts as a fault: any comparison with NaN is false.
    if (!(Math.abs(ecart) < 1e-6 && dette > -1e-9)) fautes[graine] = ecart + dette
  }
  expect(fautes).toEqual({})
})
