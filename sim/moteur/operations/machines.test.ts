/*
 * Runs small plants through the simulation and checks what machines do in continuous, batch and
 * in-line operation. Most tests build a line with `ligne`, often set the machine's state directly
 * to skip the filling phase, advance the clock in steps of a few seconds, and compare masses,
 * alarms and counters with figures worked out by hand. `ecart` gives the mass balance of a whole
 * plant, and the last test covers the functions that look at the network from outside.
 */
import { describe, expect, test } from 'vitest'
import type { PropsAppareil, SchemaSim } from '#sim/schema/index.ts'
import { masseTenue, Simulation } from '../../sans_ecran.ts'
import { conduite, convoyeur, noeud, usine } from '../usine_essai.ts'
import { amontDe, goulotOperation, masseNoeud } from './index.ts'

const produits = {
  eau: { nom: 'Eau', rho: 1000 },
  sirop: { nom: 'Sirop', rho: 1300 },
  grains: { nom: 'Grains', phase: 'solide' as const, rho: 1300, rho_vrac: 750 },
}
const lancer = (fs: SchemaSim) => new Simulation(fs, { produits })

/** A machine under a supply; its product falls into a bin. */
const ligne = (props: PropsAppareil, debit_kgh: number, quantite_kg = 0) =>
  usine(
    noeud('source', 's', { debit_kgh, quantite_kg, produit: 'eau', z_base_m: 3 }),
    noeud('operation', 'x', { z_base_m: 2, ...props }, 5),
    noeud('produit', 'p', {}, 10),
    noeud('rebut', 'r', {}, 10),
    noeud('rebut', 'd', {}, 10),
    conduite('s', 'x', { longueur_m: 1 }),
    conduite('x', 'p', { longueur_m: 1, dn_mm: 80 }),
    { sim: { conduites_pleines: true } },
  )

/** Brought in, less what is held, spilled, and lost without reaching a node. */
function ecart(sim: Simulation, depart: number): number {
  const evacue = sim.fs.noeuds.reduce((somme, { id }) => somme + sim.etatNoeud(id).evacue, 0)
  const { introduit, pertes, debordements } = sim.kpi
  // Losses sent to a node are counted in `pertes` but are still held there, so only `pertes -
  // evacue` has really gone. Subtracting all of `pertes` would count the evacuated part twice.
  return depart + introduit - masseTenue(sim) - debordements - (pertes - evacue)
}

test.each<[string, PropsAppareil]>([
  ['losses to a node', { perte_typ: 5, effluent_vers: 'r' }],
  ['losses to nowhere', { perte_typ: 5 }],
  [
    'a separation and draw-offs',
    { separation: { eau: 70 }, effluent_vers: 'r', soutirages: [{ vers: 'd', constituants: { eau: 30 } }] },
  ],
  [
    'batches',
    {
      mode: 'discontinu',
      sejour_min: 20,
      perte_typ: 2,
      effluent_vers: 'r',
      soutirages: [{ vers: 'd', constituants: { eau: 10 } }],
    },
  ],
  [
    'in line',
    {
      traversee: 'en_charge',
      separation: { eau: 80 },
      effluent_vers: 'r',
      soutirages: [{ vers: 'd', constituants: { eau: 25 } }],
    },
  ],
  [
    'a draw-off that comes back',
    {
      traversee: 'en_charge',
      effluent_vers: 'y',
      perte_typ: 20,
      soutirages: [{ vers: 'y', constituants: { eau: 90 } }],
    },
  ],
])('mass closes through a machine with %s', (_, props) => {
  const fs = ligne({ cap_max_kgh: 2000, ...props }, 1000)
  // a second in-line unit, which sends most of what it gets back to the first
  const retour = { traversee: 'en_charge' as const, soutirages: [{ vers: 'x', constituants: { eau: 90 } }] }
  // Only the last case sends anything to this unit. There the first unit is entered again while it
  // is still passing mass on, which must neither recurse without end nor lose mass.
  fs.noeuds.push(noeud('operation', 'y', retour, 8))
  fs.lignes.push(conduite('y', 'p', { longueur_m: 1 }))
  const sim = lancer(fs)
  sim.pas(5)
  // The pipes start full, with mass that was never counted as brought in. Turning the sign of the
  // first gap gives that stock, so the balance starts from exactly zero.
  const depart = -ecart(sim, 0)
  sim.avancer(6 * 3600, 5)
  expect(ecart(sim, depart)).toBeCloseTo(0, 6)
  // Guards against a balance that closes only because nothing flowed.
  expect(sim.kpi.produit).toBeGreaterThan(300)
})

test('the residence time sets the rate of a lightly filled machine, the outlet that of a full one', () => {
  const sim = lancer(ligne({ cap_max_kgh: 1000, sejour_min: 5 }, 0))
  const etat = sim.etatNoeud('x')
  etat.m_in = 30
  sim.pas(1)
  // 30 kg over a residence time of 300 s gives 0.1 kg in this 1 s step, well under the capacity of
  // 0.28 kg/s.
  expect(etat.traite).toBeCloseTo(30 / 300, 9)
  // Keeps only the feed pipe. The network has to be rebuilt with `construire` before the machine
  // is seen without an outlet.
  sim.fs.lignes.length = 1
  sim.construire()
  etat.m_in = 200
  sim.avancer(3600, 5)
  // The outlet fills up to 300 s of work at full capacity, 83.3 kg of the 200 kg supplied, and
  // then the machine stops.
  expect(etat.m_out).toBeCloseTo((1000 / 3600) * 300, 9)
  expect(etat.etat).toBe('bloque')
  expect(sim.alarmes.has('bloque|x')).toBe(true)
})

test('a machine with a draw-off and no outlet says that it is blocked', () => {
  const fs = ligne({ soutirages: [{ vers: 'd', constituants: { eau: 30 } }] }, 500)
  // Drops the outlet pipe and leaves the draw-off as the only way out, for 30 % of the water.
  fs.lignes.length = 1
  const sim = lancer(fs)
  sim.avancer(3600, 5)
  expect(sim.alarmes.has('bloque|x')).toBe(true)
})

test('the last traces of a feed do not keep a slow machine blocked', () => {
  const sim = lancer(ligne({ sejour_min: 120 }, 0))
  // A rate that is a share of the contents never empties the machine completely, so an amount this
  // small has to count as nothing.
  sim.etatNoeud('x').m_in = 2e-6
  sim.avancer(2 * 3600, 5)
  expect(sim.etatNoeud('x').etat).toBe('affame')
})

test.each<PropsAppareil>([{ mode: 'continu' }, { cap_max_kgh: 100 }])('a batch under way leaves after %o', (change) => {
  const fs = ligne({ mode: 'discontinu' }, 0)
  const sim = lancer(fs)
  sim.etatNoeud('x').m_in = 1000
  sim.avancer(60, 5)
  // The settings change while the batch is already working. Neither a switch to continuous mode
  // nor a smaller capacity may strand the 1000 kg that are inside.
  Object.assign(sim.noeud('x')?.props ?? {}, change)
  sim.avancer(2 * 3600, 5)
  expect(sim.kpi.produit).toBeCloseTo(1000, -1)
})

describe('a batch starts', () => {
  const cycle = { mode: 'discontinu' as const, sejour_min: 60, cap_max_kgh: 1000 }
  // One row for each condition in `pret`. For a batch of 1000 kg, 980 is the 98 % that counts as
  // complete; 300 is above the 20 % needed to start after 120 s without arrivals; 10 kg plus 60
  // kg/h keeps arriving and stays far below both, so only the time limit of 3600 s starts it.
  test.each([
    ['at once when it is complete', 980, 0, 5],
    ['two minutes after the last arrival', 300, 0, 125],
    ['after a whole cycle of trickling', 10, 60, 3605],
  ])('%s', (_, m_in, debit, attendu) => {
    const sim = lancer(ligne(cycle, debit))
    const etat = sim.etatNoeud('x')
    etat.m_in = m_in
    // The time limit ends the loop even if no batch ever starts; the check below then fails.
    while (!etat.lot && sim.t < 7200) sim.pas(5)
    expect(Math.abs(sim.t - attendu)).toBeLessThanOrEqual(10)
  })

  test('and leaves after its cycle, however long', () => {
    // At 1000 kg/h the batch reaches 98 % of 3000 kg after about 2.94 h and works for 3 h, so it
    // is due at about 5.94 h: nothing is out at 5.9 h, and 2940 × 0.9 = 2646 kg is out an hour
    // later.
    const sim = lancer(ligne({ ...cycle, sejour_min: 180, perte_typ: 10 }, 1000, 3000))
    sim.avancer(5.9 * 3600, 5)
    expect(sim.kpi.produit).toBe(0)
    sim.avancer(3600, 5)
    expect(sim.kpi.produit).toBeCloseTo(0.98 * 3000 * 0.9, -1)
    expect(sim.kpi.debordements).toBe(0)
  })

  test('whatever its size: another machine sends it in one go', () => {
    const fs = ligne({ ...cycle, lot_kg: 2000 }, 0)
    // Replaces all the lines, the feed included, so the 2000 kg set below is the only mass that
    // can arrive.
    fs.lignes = [convoyeur('x', 'p')]
    const sim = lancer(fs)
    sim.etatNoeud('x').m_in = 2000
    sim.avancer(2 * 3600, 5)
    expect(sim.kpi.produit).toBeGreaterThan(1900)
  })
})

test('a liquid spills from a full inlet, grain piles up', () => {
  const sim = lancer(ligne({ cap_max_kgh: 1000, marche: false }, 6000))
  sim.avancer(600, 5)
  // 1000 kg arrives in the 600 s at a stopped machine, but the inlet keeps only 2.5 times 83.3 kg,
  // about 208 kg. The rest spills, which raises the second alarm.
  expect(sim.etatNoeud('x').m_in).toBeCloseTo((1000 / 3600) * 300 * 2.5, 6)
  expect([...sim.alarmes.keys()]).toEqual(['surcharge_ent|x', 'engorgement|x'])
  const silo = noeud('source', 'g', { debit_kgh: 0, produit: 'grains' })
  const grains = lancer(usine(silo, noeud('operation', 'x', { marche: false }, 5), convoyeur('g', 'x')))
  grains.etatNoeud('x').m_in = 5000
  grains.pas(5)
  // Solids above the limit stay where they are, so there is an overload alarm but none for
  // spilling.
  expect(grains.etatNoeud('x').m_in).toBe(5000)
  expect([...grains.alarmes.keys()]).toEqual(['surcharge_ent|x'])
})

test.each([
  [300, true],
  [600, false],
])('a machine that needs 500 kg/h is told that %d kg/h are too little: %s', (debit, attendu) => {
  const sim = lancer(ligne({ cap_max_kgh: 1000, cap_min_kgh: 500, sejour_min: 15 }, debit))
  const dites = new Set<string>()
  for (let i = 0; i < 1440; i++) {
    sim.pas(5)
    // Alarms are collected after every step over two hours, so one that has cleared again by the
    // end still counts.
    for (const cle of sim.alarmes.keys()) dites.add(cle)
  }
  expect(dites.has('sous_charge|x')).toBe(attendu)
})

describe('two feeds of an in-line unit', () => {
  /** 1500 kg of water at 60 °C and 500 kg of syrup at 20 °C, in an hour. */
  function reunir(props: PropsAppareil) {
    const sim = lancer(
      usine(
        noeud('source', 'a', { debit_kgh: 1500, produit: 'eau', T_entree_c: 60 }),
        noeud('source', 'b', { debit_kgh: 500, produit: 'sirop' }),
        noeud('operation', 'x', { traversee: 'en_charge', cap_max_kgh: 5000, ...props }, 5),
        noeud('produit', 'p', {}, 10),
        ...['a', 'b'].map((id) => conduite(id, 'x', { longueur_m: 1 })),
        conduite('x', 'p', { longueur_m: 1 }),
      ),
    )
    sim.avancer(3600, 5)
    return sim.etatNoeud('p')
  }

  test('leave as their mixture', () => {
    const { m, props } = reunir({})
    expect(m).toBeCloseTo(2000, -2)
    expect(props.comp).toEqual({ eau: expect.closeTo(0.75, 2), sirop: expect.closeTo(0.25, 2) })
    // (1500 × 60 + 500 × 20) / 2000 = 50 °C.
    expect(props.T).toBeCloseTo(50, 0)
  })

  test('count in it by what the separation leaves of each', () => {
    const { props } = reunir({ separation: { eau: 20 } })
    // Of the 1500 kg of water 20 % stays, 300 kg, while the syrup passes whole: 500 / 800 = 0.625.
    // Weighting by what came in would give 0.25.
    expect(props.comp.sirop).toBeCloseTo(500 / (500 + 300), 2)
  })

  test('share one exchanger', () => {
    // equal capacity rates and one transfer unit: half of the way from 50 to 90 °C
    const { props } = reunir({ thermique: 'echangeur', cp_service: 3900, A_m2: 1, U_wm2k: (2000 / 3600) * 3900 })
    // If each feed had the whole exchanger for its own smaller flow, it would get more than one
    // transfer unit and the mixture would leave hotter than this.
    expect(props.T).toBeCloseTo(70, 0)
  })
})

test('yield follows the drift between best and worst loss', () => {
  const sim = lancer(ligne({ perte_min: 1, perte_typ: 3, perte_max: 9 }, 0))
  const etat = sim.etatNoeud('x')
  const rendements = [0, 1, -1, 0.5].map((y) => {
    etat.y = y
    // The step is so short that the drift cannot move noticeably before the yield is read. A drift
    // of 0.5 lies halfway between the typical loss of 3 % and the best of 1 %, hence 98.
    sim.pas(1e-9)
    return etat.rendement_pct
  })
  expect(rendements).toEqual([97, 99, 91, 98].map((pct) => expect.closeTo(pct, 6)))
})

test('a starved machine keeps its crew for an hour, a stopped one never', () => {
  const sim = lancer(ligne({ operateurs: 2, cap_max_kgh: 1000 }, 1000, 1000))
  sim.avancer(5 * 3600, 5)
  const { mo_h, stats } = sim.etatNoeud('x')
  // The supply of 1000 kg lasts about one hour out of five. Two operators are counted for the
  // running time plus one hour of waiting, about 4 h in total, not for the remaining hours.
  expect(mo_h).toBeCloseTo(2 * ((stats.marche ?? 0) / 3600 + 1), 1)
})

test('the follow-up finds stocks, what feeds a node, and the bottleneck', () => {
  const sim = lancer(
    usine(
      ...['a', 'b'].map((id) => noeud('operation', id, {})),
      noeud('source', 's', { quantite_kg: 70 }),
      noeud('source', 'infinie'),
      noeud('cuve', 'c', { cycle: true }),
      convoyeur('s', 'a'),
      conduite('a', 'b'),
      conduite('b', 'a'),
      conduite('b', 'c'),
    ),
  )
  Object.assign(sim.etatNoeud('a'), { m_in: 1, m_out: 2, lot: { m: 4, fin: 0 }, charge_pct: 90 })
  // The mass of a machine is inlet, outlet and batch together, 1 + 2 + 4 = 7. An unlimited source
  // has no stock, and `constructor` checks that an unknown id does not pick up an inherited
  // property.
  expect(['s', 'infinie', 'a', 'constructor'].map((id) => masseNoeud(sim, id))).toEqual([70, 0, 7, 0])
  // `a` and `b` feed each other, so the search must remember where it has been to come to an end.
  expect(amontDe(sim, ['c']).sort()).toEqual(['a', 'b', 's'])
  const goulot = (heures: number) => goulotOperation(sim, ['a', 'b', 'c'], () => heures)?.id
  // With 2 hours the machine loaded at 90 % is the bottleneck; with 48 the cycling tank takes its
  // place.
  expect([2, 48].map(goulot)).toEqual(['a', 'c'])
})
