/*
 * Checks what machines produce, use and cost. The tests of `generer` and `bilanElectrique` call
 * them directly, with masses, times or counters set by hand, so that each result can be worked out
 * on paper. The others run a small plant for hours and read the key figures, the cost items or the
 * journal; `four` builds the heated plant that the burner and cost tests share.
 */
import { describe, expect, test } from 'vitest'
import type { NoeudAppareil, PropsAppareil } from '#sim/schema/index.ts'
import { couts, fmt, Simulation } from '../../sans_ecran.ts'
import { conduite, noeud, usine } from '../usine_essai.ts'
import { bilanElectrique, generer } from './electricite.ts'

const produits = { eau: { nom: 'Eau', rho: 1000 } }

describe('generation', () => {
  // The columns are name, settings, mass in kg, electricity and heat. The second set asks for 80 %
  // but is expected to give what 65 % gives: 100 × 42.8 × 0.65 / 3.6, about 772.8 kWh.
  test.each<[string, PropsAppareil, number, number, number]>([
    ['a diesel set', { generation: 'combustible' }, 100, (100 * 42.8 * 0.38) / 3.6, 0],
    ['one that claims 80 %', { generation: 'combustible', rendement_elec_pct: 80 }, 100, (100 * 42.8 * 0.65) / 3.6, 0],
    ['a steam turbine', { generation: 'vapeur' }, 1000, 200, 0],
    ['a digester', { generation: 'biogaz' }, 1000, 75.772, 89.73],
  ])('%s', (_, props, masse, elec, chaleur) => {
    const x = noeud('operation', 'x', props) as NoeudAppareil
    const sim = new Simulation(usine(x))
    // Over one hour the kWh and the mean kW are the same number, which is why `elec` serves for
    // both below.
    generer(sim, x, sim.etatNoeud('x'), masse, 3600)
    const { P_gen_kw, P_cog_kw, elec_kwh } = sim.etatNoeud('x')
    expect([elec_kwh, P_gen_kw, P_cog_kw]).toEqual([elec, elec, chaleur].map((kwh) => expect.closeTo(kwh, 3)))
  })

  test('a water turbine makes ρgQH of what passes', () => {
    const x = noeud('operation', 'x', {
      generation: 'hydro',
      traversee: 'en_charge',
      cap_max_kgh: 3.6e6,
      dp_nominal_bar: 5,
    })
    const sim = new Simulation(usine(x), { produits })
    // No step has run, so the flow is set by hand. 1 m³/s under 500,000 Pa is 500 kW, of which 88
    // %, or 440 kW, is expected.
    sim.etatNoeud('x').Qpasse = 1
    generer(sim, x as NoeudAppareil, sim.etatNoeud('x'), 1000, 1)
    expect(sim.etatNoeud('x').P_gen_kw).toBeCloseTo(500 * 0.88, 6) // 1 m³/s under 5 bar
  })

  test('a power-plant boiler burns its fuel, or current that is paid for', () => {
    const x = noeud('operation', 'x', { generation: 'chaudiere', combustible: 'gaz' }) as NoeudAppareil
    const sim = new Simulation(usine(x))
    generer(sim, x, sim.etatNoeud('x'), 1000, 3600)
    expect(sim.kpi.combustibles?.gaz).toBeCloseTo(800 / 0.85 / 10, 6)
    // The same simulation goes on, which works because gas and current have separate counters: the
    // first call left `energie_kwh` at 0.
    x.props.combustible = 'electricite'
    generer(sim, x, sim.etatNoeud('x'), 1000, 3600)
    expect(sim.kpi.energie_kwh).toBeCloseTo(800 / 0.85, 6)
  })
})

test('the plant uses its own power first, and sells the rest', () => {
  const sim = new Simulation(usine({ sim: { rendement_poste_pct: 98.5 } }))
  // 100 kW during the 10 s step, in kWh; the next line is 150 kW in the same way.
  sim.kpi.energie_kwh = 100 / 360
  sim.kpi.elec_produite_kwh = 150 / 360
  bilanElectrique(sim, 0, 0, 10)
  const { P_livre_kw, autoconso_kwh, reseau_export_kwh, reseau_import_kwh, pertes_poste_kwh, P_pointe_kw } = sim.kpi
  const bilan = [P_livre_kw, autoconso_kwh, reseau_export_kwh, reseau_import_kwh, pertes_poste_kwh]
  // Of 150 kW, 98.5 % gets through: 147.75 kW. The plant takes 100 kW, so 47.75 kW is sold,
  // 0.13264 kWh in 10 s, and the 2.25 kW lost makes 0.00625 kWh.
  expect(bilan).toEqual([147.75, 0.27778, 0.13264, 0, 0.00625].map((x) => expect.closeTo(x, 5)))
  expect(P_pointe_kw).toBeUndefined() // the first ten minutes set no peak
})

/** 1000 kg/h of water through a cooker with burners of its own: 50 kW. */
const four = (props: PropsAppareil, couts = {}) =>
  usine(
    noeud('source', 's', { debit_kgh: 1000, quantite_kg: 2000, prix_kg: 0.01, z_base_m: 3 }),
    noeud(
      'operation',
      'x',
      { cap_max_kgh: 2000, thermique: 'consigne', T_sortie_c: 66.15, rendement_four_pct: 100, ...props },
      5,
    ),
    noeud('produit', 'p', { prix_kg: 1 }, 10),
    noeud('rebut', 'r', { cout_t: -20 }, 10),
    conduite('s', 'x', { longueur_m: 1, dn_mm: 20 }),
    conduite('x', 'p', { longueur_m: 1, dn_mm: 20 }),
    { sim: { couts } },
  )

test.each<[string, PropsAppareil]>([
  ['continuous', {}],
  ['by batches', { mode: 'discontinu', sejour_min: 30 }],
])('an electric burner is paid for, and draws no peak: %s', (_, mode) => {
  const sim = new Simulation(four({ combustible: 'electricite', ...mode }, { electricite_kwh: 0.2 }), { produits })
  // The source runs dry after two hours (2000 kg at 1000 kg/h); the time left lets the last
  // batches finish.
  sim.avancer(5 * 3600, 5)
  const chaleur = sim.kpi.chaleur_kwh
  // 50 kW for two hours. A precision of -1 accepts a gap of less than 5 kWh.
  expect(chaleur).toBeCloseTo(100, -1)
  expect(sim.kpi.energie_kwh).toBeCloseTo(chaleur, 6)
  expect(sim.kpi.P_pointe_kw).toBeLessThan(110)
  expect(couts(sim).postes.find(({ cle }) => cle === 'electricite')?.montant).toBeCloseTo(0.2 * chaleur, 6)
})

test('costs: what is used, at the prices given', () => {
  const prix = { comb_gaz: 0.5, eau_m3: 3, main_oeuvre_h: 20, soude_kg: 0, electricite_kwh: '' }
  const fs = four({ combustible: 'gaz', eau_l_t: 500, operateurs: 1, puissance_kw: 10 }, prix)
  const sim = new Simulation(fs, { produits })
  sim.avancer(2 * 3600, 5)
  // Placed by hand, as no pipe leads to this node: 5 t at -20 a tonne make the -100 expected
  // below, a cost that is an income.
  sim.etatNoeud('r').m = 5000
  sim.pas(5)
  const { postes, total, vente, marge, par_kg, par_kwh } = couts(sim)
  expect(postes.map(({ cle }) => cle)).toEqual(['matieres', 'eau', 'main_oeuvre', 'comb_gaz', 'rebuts'])
  expect(postes[0]?.montant).toBeCloseTo(20, 1)
  expect(postes.at(-1)?.montant).toBe(-100)
  expect(total).toBeCloseTo(
    postes.reduce((somme, { montant }) => somme + montant, 0),
    9,
  )
  expect([marge, par_kg, par_kwh]).toEqual([vente - total, total / sim.kpi.produit, null])
})

test('cleaning in place: after eight hours of running, for 45 minutes', () => {
  // The effluent is the only way from `x` to `r`, so what `r` holds at the end comes from the
  // cleaning alone.
  const nep: PropsAppareil = { nep_active: true, nep_soude_kg: 5, effluent_vers: 'r', traversee: 'en_charge' }
  const fs = usine(
    noeud('source', 's', { debit_kgh: 1000 }),
    noeud('operation', 'x', nep, 5),
    noeud('produit', 'p', {}, 10),
    noeud('rebut', 'r', {}, 10),
    conduite('s', 'x', { longueur_m: 1 }),
    conduite('x', 'p', { longueur_m: 1 }),
    { sim: { conduites_pleines: true } },
  )
  const sim = new Simulation(fs, { produits })
  sim.avancer(9 * 3600, 5)
  // The pipes start full, so the machine runs from the outset: it stops at 480 min and is back 45
  // min later, at 525.
  expect(sim.journal.map(({ t, gabarit, args }) => [Math.round(t / 60), fmt(gabarit, args)])).toEqual([
    [480, "x s'arrête pour son nettoyage en place (45 min, après 8.0 h de marche)."],
    [525, "x : nettoyage en place terminé (1000 L d'eau, 5.0 kg de soude)."],
  ])
  const { m, props } = sim.etatNoeud('r')
  // The 1000 L count as 1000 kg; the 5 kg of soda add nothing to the mass.
  expect([m, props.T, props.qualite]).toEqual([1000, 60, { ph: 11.5, mes: 300, dco: 2500, dbo5: 1200 }])
  expect(sim.kpi).toMatchObject({ nep_nombre: 1, nep_eau_m3: 1, nep_soude_kg: 5 })
})
