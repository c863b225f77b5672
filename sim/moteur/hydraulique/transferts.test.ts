/*
 * Runs small plants through the simulation and checks where the mass goes: into pipes, through
 * tees and units, back into tanks, or nowhere when a valve is shut. A plant is put together with
 * usine, noeud, conduite and organe, started by lancer, moved on with pas or avancer, and read
 * through its node states, totals and alarms. The schema stays live: a pump or valve setting
 * changed in place counts from the next step, while a new line or another product is followed by
 * construire. Plants whose pipes start full skip the filling phase, so expected masses are simply
 * flow times time.
 */
import { expect, test } from 'vitest'
import type { NoeudSim, PompeSim, SchemaSim, VanneSim } from '#sim/schema/index.ts'
import { masseTenue, Simulation } from '../../sans_ecran.ts'
import { produit } from '../produits.ts'
import { conduite, noeud, organe, usine } from '../usine_essai.ts'
import { ajouter } from './masses.ts'

const produits = {
  eau: { nom: 'Eau', rho: 1000 },
  sirop: { nom: 'Sirop', rho: 1300 },
  grains: { nom: 'G', phase: 'solide' as const },
}
const lancer = (fs: SchemaSim) => new Simulation(fs, { produits })

/** What was brought in must be what is held, less what was held at the start and what is lost. */
function bilan(sim: Simulation, depart = 0): number {
  // With no starting stock given, the negated result is that stock. The mass test below takes it
  // as its reference.
  return depart + sim.kpi.introduit - masseTenue(sim) - sim.kpi.debordements - sim.kpi.pertes
}

test('an empty pipe fills before it delivers', () => {
  // 0.785 m³, so the pipe holds 785.4 kg of water. The source brings 10 kg/s: after 78 s the 780
  // kg are all still in the pipe, after 100 s the surplus of 214.6 kg has arrived.
  const V = (Math.PI * 0.1 ** 2 * 100) / 4
  const sim = lancer(
    usine(
      noeud('source', 's', { debit_kgh: 36000, produit: 'eau' }),
      noeud('produit', 'p', {}, 5),
      conduite('s', 'p', { dn_mm: 100, longueur_m: 100 }),
    ),
  )
  sim.avancer(78, 1)
  expect(sim.etatNoeud('p').m).toBe(0)
  sim.avancer(22, 1)
  expect(sim.etatNoeud('p').m).toBeCloseTo(1000 - 1000 * V, 6)
  expect(bilan(sim)).toBeCloseTo(0, 6)
})

/**
 * Joins the cases that move mass in different ways: two tees in a row, a reservoir of wavering
 * density, a closed tank, a throttled valve, and both a centrifugal and a lobe pump.
 */
const reseau = (sim: SchemaSim['sim'] = {}) =>
  usine(
    noeud('source', 's', { debit_kgh: 5000, produit: 'eau' }),
    noeud('source', 'r', { mode: 'reservoir', p_bar: 2, produit: 'sirop', var_densite_pct: 5 }, 2),
    noeud('cuve', 'a', { niveau_init_pct: 50, diametre_m: 3, hauteur_m: 4, contenu: 'sirop' }, 5),
    noeud('jonction', 'j', { z_base_m: 1 }, 10),
    noeud('jonction', 'k', { z_base_m: 1 }, 12),
    noeud('cuve', 'b', { forme: 'conique', ciel: 'ferme', h_entree_m: 0.3 }, 16),
    noeud('cuve', 'c', { forme: 'horizontale', diametre_m: 1 }, 20),
    noeud('produit', 'p', {}, 30),
    conduite('s', 'a'),
    conduite('r', 'j', { dn_mm: 25 }),
    conduite('a', 'j', {}, [organe('pompe', 'centrifuge', { q_nom_m3h: 12, h_nom_m: 15 }, 0.1)]),
    conduite('j', 'k'),
    conduite('k', 'b', {}, [organe('vanne', 'reglage', { ouverture_pct: 70 })]),
    conduite('k', 'c'),
    conduite('b', 'p', {}, [organe('pompe', 'lobes', { q_nom_m3h: 3, pmax_bar: 4 })]),
    conduite('c', 'p', { dn_mm: 25 }),
    { sim },
  )

test.each([false, true])(
  'mass closes in a plant of tees, tanks and two liquids, pipes full at the start: %s',
  (pleines) => {
    const sim = lancer(reseau({ conduites_pleines: pleines, variabilite_pct: 50 }))
    sim.pas(5) // a full pipe takes the density of the first liquid that enters it
    // Taken after the first step, because that step changes the mass in full pipes without any
    // flow to account for it.
    const depart = -bilan(sim)
    for (let heure = 0; heure < 6; heure++) {
      sim.avancer(3600, 5)
      // Relative to the feed, so the tolerance of 5e-10 stays meaningful as the totals grow from
      // hour to hour.
      expect(bilan(sim, depart) / sim.kpi.introduit).toBeCloseTo(0, 9)
    }
    expect(sim.kpi.produit).toBeGreaterThan(1000)
  },
)

test('a supply gives no more than it has, whatever fills by itself', () => {
  // The pipe could hold about 1414 kg, far more than the 500 kg on offer. With the valve shut it
  // can only fill through equilibrer, which must cap its draw at what the source still has.
  const fs = usine(
    noeud('source', 's', { debit_kgh: 3000, quantite_kg: 500, produit: 'eau', z_base_m: 5 }),
    noeud('produit', 'p', {}, 5),
    conduite('s', 'p', { dn_mm: 150, longueur_m: 80 }, [organe('vanne', 'boisseau', { ouverture_pct: 0 })]),
  )
  const sim = lancer(fs)
  sim.avancer(3600, 5)
  expect(masseTenue(sim)).toBeCloseTo(sim.kpi.introduit, 6)
  expect(sim.kpi.introduit).toBeLessThanOrEqual(500)
  expect(sim.etatNoeud('s').restant).toBeCloseTo(500 - sim.kpi.introduit, 6)
})

test('a delivery too small for its pipe stays in it', () => {
  const sim = lancer(
    usine(
      noeud('source', 's', { debit_kgh: 3600, quantite_kg: 15, produit: 'eau' }),
      noeud('produit', 'p', { z_base_m: 3 }, 5),
      conduite('s', 'p', { dn_mm: 100, longueur_m: 100 }),
    ),
  )
  // The durations add up on one simulation: 10 kg after 10 s at 1 kg/s, then the whole 15 kg from
  // 20 s on, in a pipe with room for 785 kg.
  const tenues = [10, 10, 60, 600].map((duree) => {
    sim.avancer(duree, 5)
    return masseTenue(sim)
  })
  expect(tenues).toEqual([10, 15, 15, 15].map((kg) => expect.closeTo(kg, 9)))
})

test('what an emptied tank has sent into a standing pipe does not run back and forth', () => {
  const sim = lancer(
    usine(
      noeud('source', 's', { debit_kgh: 3600, quantite_kg: 8, produit: 'eau' }),
      noeud('cuve', 'c', {}, 5),
      noeud('produit', 'p', { z_base_m: 3 }, 15),
      conduite('s', 'c', { longueur_m: 0.1 }),
      conduite('c', 'p', { dn_mm: 80 }, [organe('pompe', 'centrifuge', { marche: false })]),
    ),
  )
  const tenu = (duree: number) => {
    sim.avancer(duree, 5)
    return sim.etatNoeud('c').m
  }
  // The two single steps in a row matter: contents that ran back in one step and out again in the
  // next would show in one of them. equilibrer prevents this by leaving the pipe alone when the
  // tank has nothing.
  expect([tenu(60), tenu(5), tenu(5)]).toEqual([0, 0, 0])
})

test.each([{}, { traversee: 'en_charge' as const }])(
  'product that runs back into a machine is not processed again: %j',
  (props) => {
    const pompe = organe('pompe', 'centrifuge', { q_nom_m3h: 5, h_nom_m: 12 }, 0.1) as PompeSim
    // Tank b stands 4 m up and is entered low on its side, so its liquid can run back once the
    // pump stops. An inlet at the top would leave nothing to flow back.
    const sim = lancer(
      usine(
        noeud('cuve', 'a', { niveau_init_pct: 50, contenu: 'eau' }),
        noeud('operation', 'm', { cap_max_kgh: 20000, perte_typ: 10, ...props }, 5),
        noeud('cuve', 'b', { niveau_init_pct: 50, z_base_m: 4, h_entree_m: 0.2, contenu: 'eau' }, 10),
        conduite('a', 'm', {}, [pompe]),
        conduite('m', 'b'),
        { sim: { conduites_pleines: true } },
      ),
    )
    sim.avancer(300, 5)
    // Reference values from the forward run. Backflow reaches the machine through its outlet side,
    // so neither total may move by more than half a kilogram afterwards.
    const { recu, pertes } = sim.etatNoeud('m')
    pompe.props.marche = false
    sim.avancer(60, 5)
    // Without this check the test would also pass when nothing flowed back at all.
    expect(sim.st.l['m>b']?.Q).toBeLessThan(0)
    expect(sim.etatNoeud('m')).toMatchObject({ recu: expect.closeTo(recu, 0), pertes: expect.closeTo(pertes, 0) })
  },
)

test('a tee hands on what it holds, without outlet nothing reaches it', () => {
  const fs = usine(
    noeud('source', 's', { debit_kgh: 15000, produit: 'eau' }),
    noeud('jonction', 'j', {}, 5),
    noeud('produit', 'p', {}, 10),
    conduite('s', 'j'),
    { sim: { conduites_pleines: true } },
  )
  const sim = lancer(fs)
  sim.avancer(600, 5)
  expect(sim.etatNoeud('j').m).toBe(0)
  expect([...sim.alarmes.keys()]).toEqual(['piquage_plein|j'])
  // The step works on the linked network that construire builds, so a line added to the schema has
  // to be followed by a rebuild.
  fs.lignes.push(conduite('j', 'p'))
  sim.construire()
  sim.avancer(600, 5)
  // Full pipes keep nothing for themselves, so all that the source gave has to arrive.
  expect(sim.etatNoeud('p').m).toBeCloseTo(sim.kpi.introduit, 6)
  expect(sim.alarmes.size).toBe(0)
})

test('a chain of 70 tees moves from end to end', () => {
  const ids = Array.from({ length: 70 }, (_, i) => `j${i}`)
  // Each pipe joins an entry to the one before it: after slice(1), index i points at the
  // predecessor in the full list.
  const chemin = ['s', ...ids, 'p']
  const sim = lancer(
    usine(
      noeud('source', 's', { debit_kgh: 1000, produit: 'eau' }),
      ...ids.map((id, i) => noeud('jonction', id, { z_base_m: 70 - i }, i + 1)),
      noeud('produit', 'p', {}, 80),
      ...chemin.slice(1).map((vers, i) => conduite(chemin[i] ?? '', vers, { dn_mm: 25, longueur_m: 1 })),
      { sim: { conduites_pleines: true } },
    ),
  )
  sim.avancer(600, 5)
  // 1000 kg/h for 600 s is 166.67 kg. If mass advanced by just one tee per 5 s step, about 97 kg
  // would still be under way, so this also proves that a step carries it through the whole chain.
  expect(sim.etatNoeud('p').m).toBeCloseTo(1000 / 6, 3)
})

test('a denser liquid draws more mass into a full pipe, a lighter one pushes the excess on', () => {
  const fs = usine(
    noeud('source', 's', { debit_kgh: 0, produit: 'eau' }),
    noeud('produit', 'p', {}, 5),
    conduite('s', 'p', { dn_mm: 100, longueur_m: 100 }),
    { sim: { conduites_pleines: true } },
  )
  const sim = lancer(fs)
  // What is held outside the product node, here the contents of the pipe.
  const contenu = () => masseTenue(sim) - sim.etatNoeud('p').m
  sim.pas(1)
  const eau = contenu()
  const source = fs.noeuds[0]
  if (source?.genre !== 'source') throw new Error('no source')
  source.props.produit = 'sirop'
  sim.construire()
  sim.pas(1)
  // The feed is zero, so only the density changes: the same volume goes from 785.4 kg of water to
  // 1021 kg of syrup. Going back to water pushes the difference of 235.6 kg into the product node.
  expect(contenu()).toBeCloseTo(1.3 * eau, 9)
  source.props.produit = 'eau'
  sim.construire()
  sim.pas(1)
  expect(contenu()).toBeCloseTo(eau, 9)
  expect(sim.etatNoeud('p').m).toBeCloseTo(0.3 * eau, 9)
})

test('a solid does not move in a pipe', () => {
  const sim = lancer(
    usine(
      noeud('cuve', 'a', { niveau_init_pct: 50, contenu: 'grains', z_base_m: 4 }),
      noeud('produit', 'p', {}, 5),
      conduite('a', 'p'),
      { sim: { conduites_pleines: true } },
    ),
  )
  sim.avancer(60, 5)
  // transfererConduite sets the flow of a solid to zero, and raises the alarm only while the
  // upstream node has something to give. Hence the tank that starts half full.
  expect(sim.etatNoeud('p').m).toBe(0)
  expect([...sim.alarmes.keys()]).toContain('solide_conduite|a>p')
})

const PLEINES = { sim: { conduites_pleines: true } }
/**
 * At 20 m across, 1 m³ moves the level by about 3 mm, so the head stays practically constant
 * during a test.
 */
const bassin = (id: string, props = {}) => noeud('cuve', id, { diametre_m: 20, niveau_init_pct: 50, ...props })
const pompe = (props = {}, id = 'pompe') => organe('pompe', 'centrifuge', props, 0.1, id)
const fermee = () => organe('vanne', 'boisseau', { ouverture_pct: 0 })
const unite = (id: string) => noeud('operation', id, { traversee: 'en_charge', cap_max_kgh: 5000 })

test.each([
  ['a tee without outlet', [noeud('jonction', 'k'), conduite('j', 'k')]],
  ['a tee without inlet', [noeud('jonction', 'k'), conduite('k', 'j')]],
  ['a unit without inlet', [unite('k'), conduite('k', 'j')]],
])('%s on a branch takes nothing from the main line', (_, branche) => {
  const sim = lancer(
    usine(
      noeud('source', 's', { debit_kgh: 3600 }),
      noeud('jonction', 'j'),
      noeud('produit', 'p', { z_base_m: 8 }),
      conduite('s', 'j'),
      conduite('j', 'p'),
      ...branche,
      PLEINES,
    ),
  )
  sim.avancer(600, 5)
  // 1 kg/s for 600 s: the main line must deliver everything, as if the dead branch were absent.
  expect(sim.etatNoeud('p').m).toBeCloseTo(600, 3)
})

test('what a full tee refuses does not stay in the tee that sent it', () => {
  const sim = lancer(
    usine(
      bassin('a'),
      bassin('b'),
      noeud('jonction', 'j'),
      noeud('jonction', 'k'),
      noeud('produit', 'p'),
      conduite('a', 'j', { dn_mm: 25 }),
      conduite('j', 'k'),
      conduite('b', 'k', {}, [pompe()]),
      conduite('k', 'p', {}, [fermee()]),
      PLEINES,
    ),
  )
  sim.avancer(600, 5)
  // The limit covers both tees, so mass cannot pass the test by being shifted from one to the
  // other.
  expect(sim.etatNoeud('j').m + sim.etatNoeud('k').m).toBeLessThan(10)
})

test('what was left in an in-line unit comes out once it runs', () => {
  const sim = lancer(
    usine(
      noeud('source', 's', { debit_kgh: 3600 }),
      unite('u'),
      noeud('produit', 'p'),
      conduite('s', 'u'),
      conduite('u', 'p'),
      PLEINES,
    ),
  )
  // Put in by hand, as if earlier steps had left it there. The unit adds about 5 / 60 of the
  // remainder to its flow in a 5 s step, so after 600 s practically all of it has joined the 600
  // kg from the source.
  sim.etatNoeud('u').m = 50
  sim.avancer(600, 5)
  expect(sim.etatNoeud('p').m).toBeCloseTo(650, 0)
})

test('what runs back through an in-line unit keeps its temperature', () => {
  // The inlet of b at 0.2 m lies below its surface, which lets the hot liquid run back through u
  // into the empty tank a.
  const sim = lancer(
    usine(
      noeud('cuve', 'a'),
      unite('u'),
      bassin('b', { z_base_m: 4, h_entree_m: 0.2, T_init_c: 80 }),
      conduite('a', 'u'),
      conduite('u', 'b'),
      PLEINES,
    ),
  )
  sim.avancer(60, 5)
  expect(sim.etatNoeud('a').props.T).toBeGreaterThan(79)
})

test('a pipe that rises from a tee keeps its contents when the feed runs dry', () => {
  const sim = lancer(
    usine(
      noeud('source', 's', { debit_kgh: 3600, quantite_kg: 20 }),
      noeud('jonction', 'j'),
      noeud('produit', 'p', { z_base_m: 8 }, 5),
      conduite('s', 'j', { dn_mm: 25, longueur_m: 1 }),
      conduite('j', 'p', { dn_mm: 100 }, [organe('pompe', 'lobes')]),
    ),
  )
  sim.avancer(60, 5)
  // Checked step by step, since contents that swing between tee and pipe could look right at the
  // end of a longer run. The 20 kg are used up after 20 s, well before the first check.
  for (let pas = 0; pas < 4; pas++) {
    sim.pas(5)
    expect([sim.etatNoeud('j').m, sim.st.l['j>p']?.Q]).toEqual([expect.closeTo(0, 6), expect.closeTo(0, 9)])
  }
})

test('a supply whose density wavers sends nothing through a shut valve', () => {
  const sim = lancer(
    usine(
      noeud('source', 's', { debit_kgh: 3600, var_densite_pct: 4 }),
      noeud('produit', 'p'),
      conduite('s', 'p', { dn_mm: 100 }, [fermee()]),
      PLEINES,
    ),
  )
  sim.avancer(3600, 5)
  // Exactly zero, not close to it: in a full pipe a lighter liquid would push its excess on, and
  // over an hour even tiny amounts would add up.
  expect(sim.etatNoeud('p').m).toBe(0)
})

test('a feed mixes with the batch that is under way', () => {
  const sim = lancer(usine(noeud('operation', 'm', { mode: 'discontinu', lot_kg: 1000 })))
  const machine = sim.fs.noeuds[0] as NoeudSim
  ajouter(sim, machine, 1000, produit(sim, 'eau'), 'in')
  // The mass equals lot_kg, so this step starts the batch. The syrup added next must change the
  // composition at once, without another step.
  sim.pas(1)
  expect(sim.etatNoeud('m').lot?.m).toBe(1000)
  ajouter(sim, machine, 100, produit(sim, 'sirop'), 'in')
  expect(sim.etatNoeud('m').props.comp?.sirop).toBeCloseTo(100 / 1100, 9)
})

test.each([
  { ciel: 'ferme', hauteur_m: 0 },
  { ciel: 'ferme', forme: 'horizontale', longueur_m: -4 },
] as const)('a tank with an impossible size keeps a mass and a pressure: %j', (props) => {
  const sim = lancer(usine(noeud('cuve', 'c', { niveau_init_pct: 50, ...props })))
  sim.pas(1)
  // A NaN fails this comparison too, so it also catches a mass spoilt by a division by a zero or
  // negative size.
  expect(sim.etatNoeud('c').m).toBeGreaterThan(0)
  expect(sim.etatNoeud('c').Pg).toBeCloseTo(0, 6)
})

test.each([
  ['a supply', noeud('source', 'a', { debit_kgh: 3600 }), []],
  ['a positive-displacement pump', bassin('a'), [organe('pompe', 'lobes', {}, 0.1)]],
])('%s sends nothing through an on/off valve that is less than half open', (_, depart, pompes) => {
  // An on/off valve has no Kv up to and including 50 %, so 30 % counts as shut. Both starts impose
  // a flow of their own, which must not be forced through it.
  const vanne = organe('vanne', 'motorisee', { ouverture_pct: 30 })
  const sim = lancer(usine(depart, noeud('produit', 'p'), conduite('a', 'p', {}, [...pompes, vanne]), PLEINES))
  sim.avancer(60, 5)
  expect(sim.etatNoeud('p').m).toBe(0)
})

test('a valve that shuts in the middle of a chain of units stops the pump flow, and nothing piles up', () => {
  const vanne = organe('vanne', 'boisseau') as VanneSim
  const unites = ['u', 'v', 'w', 'x']
  const large = { dn_mm: 80, longueur_m: 2 }
  const sim = lancer(
    usine(
      bassin('a'),
      ...unites.map(unite),
      noeud('produit', 'p', { z_base_m: 3 }),
      conduite('a', 'u', large, [pompe()]),
      conduite('u', 'v', large),
      conduite('v', 'w', large, [vanne]),
      conduite('w', 'x', large),
      conduite('x', 'p', large),
      PLEINES,
    ),
  )
  sim.avancer(600, 5)
  // The pump keeps running and the flow is already established, so the step has to find out by
  // itself that the chain is blocked beyond v.
  vanne.props.ouverture_pct = 0
  sim.avancer(30, 5)
  // the pump stands at its shut-off head, 25 m above the surface
  expect(sim.etatNoeud('u').H).toBeCloseTo(1.25 + 25, 1)
  // At 5000 kg/h a single 5 s step carries 6.9 kg, so even one step of flow that did not stop
  // would exceed this limit.
  expect(Math.max(...unites.map((id) => sim.etatNoeud(id).m))).toBeLessThan(1)
})

test.each([100, 0])('an exchanger with a bypass keeps nothing when the outlet shuts, its inlet at %d %%', (entree) => {
  const sortie = organe('vanne', 'boisseau', {}, 0.5, 'sortie') as VanneSim
  const large = { dn_mm: 65, longueur_m: 2 }
  // At 20 % an equal-percentage valve keeps 50^(0.2 - 1), about 4.4 % of its full Kv. The bypass
  // is thus a tight path beside the unit, and the only one when the inlet of u is shut.
  const sim = lancer(
    usine(
      noeud('source', 's', { debit_kgh: 3000 }),
      noeud('jonction', 'j'),
      unite('u'),
      noeud('jonction', 'k'),
      noeud('produit', 'p', { z_base_m: 3 }),
      conduite('s', 'j', large),
      conduite('j', 'u', large, [organe('vanne', 'boisseau', { ouverture_pct: entree })]),
      conduite('u', 'k', large),
      conduite('j', 'k', large, [organe('vanne', 'reglage', { ouverture_pct: 20 })]),
      conduite('k', 'p', large, [sortie]),
      PLEINES,
    ),
  )
  sim.avancer(600, 5)
  sortie.props.ouverture_pct = 0
  sim.avancer(30, 5)
  // In 30 s the source would bring 25 kg, which must not collect behind the shut outlet.
  expect(sim.etatNoeud('u').m + sim.etatNoeud('k').m).toBeLessThan(1)
  // Unlike a centrifugal pump, the source has no shut-off head of about 25 m to stop at, so the
  // head climbs far higher. The alarm then appears at j, the first tee it feeds.
  expect(sim.etatNoeud('k').H).toBeGreaterThan(50)
  expect([...sim.alarmes.keys()]).toContain('piquage_plein|j')
})
