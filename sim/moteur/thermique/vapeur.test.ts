/*
 * Checks steam supply from boiler to consumer and back: condensation, traps, drains, boiler feed,
 * relief and water treatment. Most tests build a schema with `chaufferie`, run it through `lancer`
 * in steps of 5 s, and compare node states and alarm keys with figures worked out by hand. The
 * simulation reads the same schema objects that the test holds, so several tests change a trap, a
 * line or a unit between two runs and expect the next steps to follow.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import type { OrganeSim, PropsAppareil, PropsUtilite, SchemaSim, ServiceSim } from '#sim/schema/index.ts'
import { Simulation } from '../../sans_ecran.ts'
import { conduite, noeud, usine } from '../usine_essai.ts'
import { etatUtil } from './etat_util.ts'
import { service } from './service_essai.ts'
import { traiterEau } from './traitement.ts'

const produits = { eau: { nom: 'Eau', rho: 1000, cp: 4185 } }
const organe = (genre: OrganeSim['genre'], props: OrganeSim['props'] = {}): OrganeSim => ({
  id: genre,
  tag: genre,
  genre,
  props,
})
const purgeur = (etat: 'bon' | 'fuit' | 'bloque') => organe('purgeur', { etat })

/** 2000 kg/h of water heated by 43 K with steam: 100 kW. */
function chaufferie(
  services: ServiceSim[],
  autres: [string, PropsUtilite][] = [],
  props: PropsAppareil = {},
): SchemaSim {
  // The consumer's properties are spread last, so a test can override the defaults. A schema has
  // no condensate tank unless it is passed in `autres`.
  return usine(
    noeud('source', 's', { debit_kgh: 2000, produit: 'eau' }),
    noeud(
      'operation',
      'x',
      { traversee: 'en_charge', cap_max_kgh: 3000, thermique: 'consigne', T_sortie_c: 63, ...props },
      5,
    ),
    noeud('produit', 'p', {}, 10),
    noeud('utilite', 'ch', { type_util: 'chaudiere_vapeur' }, 15),
    ...autres.map(([id, util]) => noeud('utilite', id, util, 20)),
    conduite('s', 'x', { longueur_m: 1 }),
    conduite('x', 'p', { longueur_m: 1 }),
    { services },
    { sim: { conduites_pleines: true } },
  )
}
const arrivee = (...organes: OrganeSim[]) => service('ch.depart', 'x.serv_in', {}, organes)
const retour = (vers: string, ...organes: OrganeSim[]) => service('x.serv_out', vers, {}, organes)
const detendeur = organe('detendeur', { p_aval_bar: 3 })
const lancer = (fs: SchemaSim, secondes = 3600) => {
  const sim = new Simulation(fs, { produits })
  sim.avancer(secondes, 5)
  return sim
}
/**
 * A key joins the kind of alarm and the id it concerns with a bar, as in `purgeur_fuit|x`.
 */
const alarmes = (sim: Simulation) => [...sim.alarmes.keys()]

// IAPWS-IF97: at 4 bar absolute 143.61 °C, 2133.3 kJ/kg; 8.3 % of that condensate flashes at 1 bar
test('steam behind a reducer condenses as the steam tables say', () => {
  const bache: [string, PropsUtilite] = ['ba', { type_util: 'bache_condensats' }]
  const fs = chaufferie([arrivee(detendeur), retour('ba.in', purgeur('bon')), service('ba.out', 'ch.retour')], [bache])
  const sim = lancer(fs)
  const serv = sim.etatNoeud('x').circ?.serv
  expect(serv?.T_in).toBeCloseTo(143.6, 0)
  // Dividing by the expected 168.8 kg/h makes the tolerance relative: a precision of 1.5 digits
  // allows about 1.6 %.
  expect((serv?.cond_kgh ?? 0) / ((100 * 3600) / 2133.3)).toBeCloseTo(1, 1.5)
  expect((serv?.flash_kgh ?? 0) / (serv?.cond_kgh ?? 1)).toBeCloseTo(0.083, 2)
  expect(sim.etatNoeud('ba').niveau_pct).toBeCloseTo(60, 0) // made up with raw water
  expect(alarmes(sim)).toEqual([])
})

describe('steam traps', () => {
  // The loss is a share of the 170.5 kg/h of condensate plus a fixed part: about 52.6 kg/h for a
  // leaking trap and 132.3 for none at all.
  test.each([
    ['sound', [purgeur('bon')], 0, []],
    ['leaking', [purgeur('fuit')], 0.25 * 170.5 + 10, ['purgeur_fuit|x']],
    ['missing', [], 0.6 * 170.5 + 30, ['purgeur_absent|x']],
  ])('%s', (_, organes, fuite, attendues) => {
    const sim = lancer(chaufferie([arrivee(detendeur), retour('ch.retour', ...organes)]), 600)
    expect(sim.etatNoeud('x').circ?.serv?.fuite_kgh).toBeCloseTo(fuite, 0)
    expect(alarmes(sim).filter((cle) => cle.startsWith('purgeur'))).toEqual(attendues)
  })

  test('a blocked one drowns the surface, and lets go when it is mended', () => {
    const bloque = purgeur('bloque')
    const fs = chaufferie([arrivee(), retour('ch.retour', bloque)], [], { thermique: 'echangeur' })
    // Ten seconds give the heat flow before the surface has had time to drown; it is the reference
    // for the ratio below.
    const sim = lancer(fs, 10)
    const { circ } = sim.etatNoeud('x')
    const avant = circ?.serv?.Q_kw ?? 0
    sim.avancer(300, 5)
    // Flooding stops at 90 %, so a tenth of the surface still works and the heat flow falls below
    // a quarter without reaching zero.
    expect(circ?.serv?.noyade).toBe(0.9)
    expect((circ?.serv?.Q_kw ?? 0) / avant).toBeLessThan(0.25)
    // The trap is changed in place, in the schema that is already running.
    bloque.props.etat = 'bon'
    sim.avancer(60, 5)
    expect(circ?.serv?.noyade).toBe(0)
  })
})

test('condensate that ends in a drain is new water in the plant', () => {
  const fs = chaufferie([arrivee(), retour('r.in', purgeur('bon'))])
  fs.noeuds.push(noeud('rebut', 'r'))
  const sim = lancer(fs)
  const { introduit, produit, rebut } = sim.kpi
  expect(rebut).toBeGreaterThan(100)
  // The condensate leaves as waste without having come in through the source. The balance closes
  // only if it is also booked as introduced.
  expect(introduit - produit - rebut).toBeCloseTo(0, 0)
})

test.each<[string, ServiceSim['props'], PropsAppareil, string]>([
  ['a line that is too thin', { dn_mm: 15 }, {}, 'vitesse_vapeur|ch.depart>x.serv_in'],
  ['steam too strong for its consumer', {}, { p_calcul_serv_bar: 6 }, 'surpression_circuit|x'],
])('%s is reported', (_, ligne, appareil, attendue) => {
  const sim = lancer(chaufferie([service('ch.depart', 'x.serv_in', ligne)], [], appareil), 60)
  // The whole list is compared, so a second, unexpected alarm fails the test too.
  expect(alarmes(sim)).toEqual([attendue])
})

describe('a boiler', () => {
  let fs: SchemaSim
  beforeEach(() => {
    // The tank starts with about 120 kg, gets no make-up and no condensate back. At roughly 170
    // kg/h of steam it runs dry within the hour.
    fs = chaufferie(
      [arrivee(), service('ba.out', 'ch.retour')],
      [['ba', { type_util: 'bache_condensats', appoint: false, volume_m3: 1, niveau_init_pct: 12 }]],
    )
  })

  test('stops for lack of water, and starts again when its tank fills or is taken away', () => {
    const sim = lancer(fs)
    const chaudiere = sim.etatNoeud('ch')
    expect(chaudiere.manque_eau).toBe(true)
    expect(chaudiere.charge).toBe(0)
    const froide = chaudiere.Tu ?? 0
    sim.etatNoeud('ba').m = 400
    sim.avancer(600, 5)
    expect(chaudiere.Tu).toBeGreaterThan(froide + 5)
    // The 400 kg added above can't last four hours at that rate, so the boiler stops a second
    // time.
    sim.avancer(4 * 3600, 5)
    expect(chaudiere.manque_eau).toBe(true)
    // Takes away the last line, the one from the tank to the boiler; the boiler then no longer
    // depends on the tank's level.
    fs.services?.pop()
    sim.avancer(3600, 5)
    expect(chaudiere.manque_eau).toBe(false)
    expect(chaudiere.Tu).toBeCloseTo(175.7, 0)
  })

  test('feeds a batch of 3 t heated by 100 K over its whole cycle', () => {
    const lot: PropsAppareil = { traversee: 'ouverte', mode: 'discontinu', lot_kg: 3000, T_sortie_c: 120 }
    const sim = new Simulation(chaufferie([arrivee()], [], lot), { produits })
    const x = sim.etatNoeud('x')
    // The batch is put in directly, so heating doesn't wait for the source to deliver 3 t.
    x.m_in = 3000
    let basse = 200
    while (sim.t < 3 * 3600) {
      sim.pas(5)
      basse = Math.min(basse, sim.etatNoeud('ch').Tu ?? 0)
    }
    expect(x.chaleur_lot).not.toBeNull()
    // Heating 3000 kg by 100 K in one hour takes 348.75 kW; the precision of -2 allows 50 kW
    // either way.
    expect(x.circ?.serv?.Q_kw).toBeCloseTo((3000 * 4.185 * 100) / 3600, -2)
    expect(basse).toBeGreaterThan(170)
  })

  test('that is too weak for a batch gets no colder than the feed, and gives all the heat in the end', () => {
    const lot: PropsAppareil = { traversee: 'ouverte', mode: 'discontinu', lot_kg: 30000, T_sortie_c: 120 }
    const sim = new Simulation(chaufferie([arrivee()], [], lot), { produits })
    // With the source stopped, the batch stays at the 30 t whose heat is reckoned below.
    Object.assign(sim.noeud('s')?.props ?? {}, { marche: false })
    sim.etatNoeud('x').m_in = 30000
    let basse = 200
    let donnee = 0
    while (sim.t < 6 * 3600) {
      sim.pas(5)
      basse = Math.min(basse, sim.etatNoeud('ch').Tu ?? 0)
      // Adds up kWh, kW times 5 s over 3600, only in steps where the batch is being heated. The
      // total must come within 0.5 % of 3487.5 kWh.
      if (sim.etatNoeud('x').chaleur_lot) donnee += ((sim.etatNoeud('x').circ?.serv?.Q_kw ?? 0) * 5) / 3600
    }
    expect(basse).toBeGreaterThan(18)
    expect(donnee / ((30000 * 4.185 * 100) / 3600)).toBeCloseTo(1, 2)
  })

  test('lights with a least load of 90 %', () => {
    // This is the limit case of `allumer`: 90 % plus the margin of 10 % is full load, so the
    // burner lights only because a demand of exactly 1 is enough.
    const sim = lancer(usine(noeud('utilite', 'ch', { mini_pct: 90, demarrage: 'ambiante' })))
    expect(sim.etatNoeud('ch').Tu).toBeGreaterThan(80)
  })

  test('that was short of water heats again as a hot-water boiler', () => {
    const sim = lancer(fs)
    // The lack of water is a state of steam units only; `reglerUniteChaude` clears it once the
    // type has changed, otherwise the burner would stay off.
    Object.assign(sim.noeud('ch')?.props ?? {}, { type_util: 'chaudiere_surchauffee', T_consigne_c: 170 })
    sim.avancer(3600, 5)
    expect(sim.etatNoeud('ch').Tu).toBeCloseTo(170, -1)
  })

  test('vents at its relief pressure: 184.1 °C at 11 bar absolute', () => {
    const sim = lancer(usine(noeud('utilite', 'ch', { type_util: 'chaudiere_vapeur' })), 5)
    const etat = sim.etatNoeud('ch')
    // Set far above the relief temperature, so one step must bring it down to the limit and book
    // the steam that was vented.
    etat.Tu = 250
    sim.pas(5)
    expect(etat.Tu).toBeCloseTo(184.1, 0)
    expect(etat.cumul?.ventile).toBeGreaterThan(0)
    expect(alarmes(sim)).toContain('util_soupape|ch')
  })

  test('loses 2.5 % of its efficiency per mm of scale', () => {
    const sim = lancer(fs, 5)
    sim.etatNoeud('ch').tartre_mm = 4
    sim.pas(5)
    expect(sim.etatNoeud('ch').rend_eff).toBeCloseTo(88 * 0.9, 3)
  })
})

// The softener is spent after 25 × 16 = 400 °f·m³. The demineraliser also counts 10 °f of other
// salts: 30 × 5 = 150.
test.each([
  ['adoucisseur', 25, 16, 20, 0.2],
  ['demineraliseur', 20, 5, 18, 0],
] as const)('a %s on water of %d °f is spent after %d m³', (type_util, TH_entree_f, m3, reactifs, TH) => {
  const unite = noeud('utilite', 'u', { type_util, TH_entree_f })
  const sim = new Simulation(usine(unite))
  if (unite.genre !== 'utilite') throw new Error('no utility')
  const etat = etatUtil(sim, unite)
  // The call that sets off the regeneration still delivers treated water, so the expectation holds
  // for the last pass as well.
  while (!etat.regens) expect(traiterEau(sim, unite, 100, 3600)).toEqual({ m: 100, TH })
  expect(etat.traite_m3).toBeCloseTo(m3, 6)
  expect(etat.reactif_kg).toBeCloseTo(reactifs, 9)
  // The clock of the simulation stands still here, so the regeneration isn't over and nothing is
  // delivered until the bypass lets raw water through.
  expect(traiterEau(sim, unite, 100, 3600)).toEqual({ m: 0, TH: 0 })
  unite.props.bypass = true
  expect(traiterEau(sim, unite, 100, 3600)).toEqual({ m: 100, TH: TH_entree_f })
})

test('a deaerator heats itself with a quarter of its boiler at most', () => {
  const degazeur: [string, PropsUtilite] = ['dg', { type_util: 'degazeur', demarrage: 'ambiante' }]
  const sim = lancer(chaufferie([arrivee(), service('dg.out', 'ch.retour')], [degazeur]), 10)
  const { vapeur_degaz_kgh = 0 } = sim.etatNoeud('dg')
  // A quarter of 1000 kW is 250 kW; at 2332 kJ/kg that makes about 386 kg/h of steam, checked to
  // within 5 %.
  expect(vapeur_degaz_kgh / ((250 * 3600) / (2030 + 742 - 440))).toBeCloseTo(1, 1) // kJ/kg at 9 and 1.2 bar
  sim.avancer(4 * 3600, 5)
  expect(sim.etatNoeud('dg').Tu).toBeCloseTo(105, 0)
})
