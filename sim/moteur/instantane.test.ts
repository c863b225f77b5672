/*
 * Checks that a run can be saved, turned into JSON text and taken up by a fresh simulation, and
 * that bad input does no harm. The first two tests let the original and the restored run go on
 * side by side and compare their results. The two tables that follow separate input that is
 * refused, with the current state left as it was, from input that is accepted with its gaps filled
 * by fresh values, after which the run must still give finite figures.
 */
import { expect, test } from 'vitest'
import { fmt, masseTenue, Simulation } from '../sans_ecran.ts'
import { conduite, noeud, organe, usine } from './usine_essai.ts'

const schema = () =>
  usine(
    noeud('source', 's', { debit_kgh: 3000 }),
    noeud('cuve', 'c', { niveau_init_pct: 60, diametre_m: 2 }, 5),
    noeud('jonction', 'j', {}, 10),
    noeud('produit', 'p', {}, 15),
    noeud('produit', 'q', {}, 15),
    conduite('s', 'c'),
    conduite('c', 'j', {}, [organe('pompe', 'centrifuge', { q_nom_m3h: 4, puissance_kw: 0.01 })]),
    conduite('j', 'p', { dn_mm: 25 }),
    conduite('j', 'q', { dn_mm: 20 }),
  )

test('a saved run goes on as if it had not stopped', () => {
  const sim = new Simulation(schema())
  sim.avancer(1800, 5)
  // JSON has no infinity and drops undefined fields, so the trip through text shows that the
  // export has already dealt with both.
  const fichier = JSON.parse(JSON.stringify(sim.exporterEtat()))
  const reprise = new Simulation(schema())
  expect(reprise.importerEtat(fichier)).toBe(true)
  // `n: {}` matches whatever the nodes hold: import clears `mel_pas` in each of them, so they need
  // not equal the file.
  expect(reprise.exporterEtat()).toMatchObject({ ...fichier, st: { ...fichier.st, n: {} } })
  expect(reprise.etatNoeud('s').restant).toBe(Number.POSITIVE_INFINITY)
  sim.avancer(1800, 5)
  reprise.avancer(1800, 5)
  expect(reprise.kpi.produit).toBeCloseTo(sim.kpi.produit, 1)
  expect(reprise.kpi.energie_kwh).toBeCloseTo(sim.kpi.energie_kwh, 4)
  expect([...reprise.alarmes]).toEqual([...sim.alarmes])
  expect(reprise.journal).toEqual(sim.journal)
})

test('a saved run keeps the water quality that it would have had', () => {
  const fs = usine(
    noeud('source', 's', { debit_kgh: 3000, z_base_m: 4 }),
    noeud('operation', 'm', { cap_max_kgh: 4000, produit_sortie: 'beurre' }, 5),
    conduite('s', 'm'),
    { produit_id: 'creme' },
  )
  const produits = { creme: { nom: 'Crème', pollution: { dco: 900 } }, beurre: { nom: 'Beurre' } }
  const [sim, reprise] = [new Simulation(fs, { produits }), new Simulation(fs, { produits })]
  sim.avancer(120, 5)
  reprise.importerEtat(sim.exporterEtat())
  for (const cours of [sim, reprise]) cours.avancer(120, 5)
  expect(reprise.produitSortie('m')).toEqual(sim.produitSortie('m'))
})

/**
 * The least that import accepts: the three tables must be there, but may be empty.
 */
const vide = { n: {}, l: {}, e: {} }

test.each([[null], ['x'], [[]], [{}], [{ st: [] }], [{ st: { ...vide, e: null } }], [{ st: { n: {}, l: {} } }]])(
  'no run: %j',
  (fichier) => {
    const sim = new Simulation(schema())
    sim.avancer(60, 5)
    // Taken after a minute of running, so that a reset to time 0 would show up as a difference.
    const avant = sim.exporterEtat()
    expect(sim.importerEtat(fichier)).toBe(false)
    expect(sim.exporterEtat()).toEqual(avant)
  },
)

// All of these hold the three tables, so import returns true and sorts out the rest: `parti` is no
// node of this plant and is left aside, and a null density is replaced from the catalogue.
test.each([
  ['missing records', { st: vide }],
  ['wrong records', { st: { ...vide, n: { c: 3, parti: { m: 1 } } }, journal: {}, alarmes: [], tendances: { t: 1 } }],
  ['missing fields', { t: 'x', st: { ...vide, n: { c: { m: 500 } }, l: { 's>c': { fill: 1 } } }, kpi: { produit: 7 } }],
  [
    'fields of another type',
    { st: { ...vide, n: { c: { m: 'x', stats: null } } }, kpi: { introduit: {}, co2_kg: 'x' } },
  ],
  ['broken products', { st: { ...vide, n: { c: { props: { id: 'eau', rho: null } }, j: { props_out: null } } } }],
  ['messages without a text', { st: vide, journal: [{ t: 1 }], alarmes: { 'niv_bas|c': {} } }],
  ['a hostile id', JSON.parse('{"st":{"n":{"__proto__":{"m":1}},"l":{},"e":{}},"alarmes":{"__proto__":{"t":1}}}')],
])('a damaged file runs on: %s', (_, fichier) => {
  const sim = new Simulation(schema())
  expect(sim.importerEtat(fichier)).toBe(true)
  for (const { gabarit, args } of [...sim.journal, ...sim.alarmes.values()]) fmt(gabarit, args)
  sim.avancer(60, 5)
  expect(sim.t).toBe(60)
  expect([masseTenue(sim), sim.kpi.introduit, sim.etatNoeud('c').props.T].every(Number.isFinite)).toBe(true)
  expect(Object.keys(sim.st.n)).toEqual(['s', 'c', 'j', 'p', 'q'])
  expect(JSON.stringify(sim.exporterEtat())).not.toContain('null,null')
  // `t_objectif` stays null until a target is reached, so null is allowed here.
  expect(Object.values(sim.kpi).every((x) => x !== undefined && !Number.isNaN(x))).toBe(true)
})
