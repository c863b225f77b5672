/*
 * Builds 400 random plants from the seeds 1 to 400, runs them for 7200 s in steps of 5 s and
 * measures how far their mass balance drifts. It asserts nothing: the result is a printed table of
 * the 25 largest drifts, followed by counts and seeds to look into. An exception while a plant
 * runs becomes a row with a drift of 1e99, so it sorts to the top instead of ending the test.
 */
import { test } from 'vitest'
import { masseTenue, Simulation } from '../sans_ecran.ts'
import { aleaGraine } from './alea.ts'
import { conduite, convoyeur, noeud, organe, usine } from './usine_essai.ts'
const produits = { eau: { nom: 'Eau', rho: 1000 }, sirop: { nom: 'S', rho: 1300, mu: 0.05 }, boue: { nom: 'B', rho: 1500, mu: 0.02, phase: 'boue' as const }, sable: { nom: 'Sa', rho: 2600, rho_vrac: 1500, phase: 'solide' as const } }
test('fuzz', () => {
  let pires: any[] = []
  for (let g = 1; g <= 400; g++) {
    // One generator per plant, so a printed seed rebuilds the same plant. The order of the draws
    // matters: a draw added or removed changes what follows it, and even one multiplied by zero
    // counts.
    const r = aleaGraine(g)
    const un = <T,>(l: T[]) => l[Math.floor(r() * l.length)] as T
    const ids: string[] = []
    const objets: any[] = []
    const n = 4 + Math.floor(r() * 10)
    for (let i = 0; i < n; i++) {
      const id = `n${i}`
      ids.push(id)
      const z = Math.round(r() * 8)
      // Node 0 is a source, so no plant lacks one. Repeated names are weights: a tank comes up 2
      // times in 9.
      const genre = i === 0 ? 'source' : un(['source', 'cuve', 'cuve', 'jonction', 'jonction', 'operation', 'operation', 'produit', 'rebut'])
      const p = un(['eau', 'eau', 'sirop', 'boue', 'sable'])
      if (genre === 'source') objets.push(noeud('source', id, { debit_kgh: r() * 8000, mode: un([undefined, 'reservoir']) as any, p_bar: r() * 3, produit: p, z_base_m: z, quantite_kg: un([0, 0, 2000]), var_densite_pct: un([0, 4]) }, i * 5))
      else if (genre === 'cuve') objets.push(noeud('cuve', id, { contenu: p, niveau_init_pct: r() * 100, z_base_m: z, diametre_m: 0.5 + r() * 3, hauteur_m: 1 + r() * 3, forme: un([undefined, 'conique', 'sphere', 'horizontale']) as any, ciel: un([undefined, 'ferme', 'pressurise']) as any, remplissage_max_pct: un([0, 80]) }, i * 5))
      else if (genre === 'operation') objets.push(noeud('operation', id, { z_base_m: z, cap_max_kgh: r() * 6000, perte_typ: 0 * r(), traversee: un(['ouverte', 'en_charge']), mode: un([undefined, 'discontinu']) as any, effluent_vers: un([undefined, `n${Math.floor(r() * n)}`]) as any, trs: 0.8 }, i * 5))
      else objets.push(noeud(genre as any, id, { z_base_m: z }, i * 5))
    }
    const lignes = Math.floor(n * 1.5)
    for (let i = 0; i < lignes; i++) {
      const de = un(ids), vers = un(ids)
      // Pairs already joined are skipped, so a plant may have fewer lines than attempts. The
      // opposite direction has another id and is accepted, as is a line from a node to itself.
      if (objets.some((o) => o.id === `${de}>${vers}`) ) continue
      if (r() < 0.15) objets.push(convoyeur(de, vers, { capacite_kgh: r() * 9000 }))
      else {
        const els = []
        if (r() < 0.5) els.push(organe('pompe', un(['centrifuge', 'lobes']), { q_nom_m3h: 1 + r() * 10, h_nom_m: 5 + r() * 30 }, 0.1, `p${i}`))
        if (r() < 0.4) els.push(organe('vanne', un(['reglage', 'boisseau', 'clapet']), { ouverture_pct: un([0, 5, 50, 100]) }, 0.5, `v${i}`))
        objets.push(conduite(de, vers, { dn_mm: un([25, 40, 50, 80]), longueur_m: 2 + r() * 50 }, els))
      }
    }
    const sim = new Simulation(usine(...objets, { sim: { variabilite_pct: 50, pannes: r() < 0.5, conduites_pleines: r() < 0.5, graine: g } }), { produits })
    try {
      sim.pas(5)
      const reste = () => sim.kpi.introduit - masseTenue(sim) - sim.kpi.debordements - sim.kpi.pertes + sim.kpi.rebut
      const reste2 = () => sim.kpi.introduit - masseTenue(sim) - sim.kpi.debordements - sim.kpi.pertes
      // Taken after one step, so that the initial contents of the tanks cancel out and the later
      // change alone counts as drift.
      const d0 = reste2()
      sim.avancer(7200, 5)
      const e = reste2() - d0
      const nan = JSON.stringify(sim.st).includes('null,"NaN') || Object.values(sim.st.n).some((x) => !Number.isFinite(x.m) || !Number.isFinite(x.m_in) ) ? 'NaN' : Object.entries(sim.st.n).filter(([, x]) => x.m < -1e-6).map(([k, x]) => k + ':' + x.m.toFixed(3)).join()
      pires.push([Math.abs(e), g, nan, sim.kpi.introduit, sim.kpi.pertes, sim.kpi.rebut])
    } catch (err) { pires.push([1e99, g, String(err).slice(0, 200)]) }
  }
  pires.sort((a, b) => b[0] - a[0])
  // The third column holds either the bad masses or the text of an exception, so seeds that threw
  // are listed after "nan" too.
  console.log(pires.slice(0, 25).map((p) => p.join(' ')).join('\n'), '\nmauvais', pires.filter((p) => p[0] > 1e-3).length, 'nan', pires.filter((p) => p[2]).map((p) => p[1]).join())
}, 600000)
