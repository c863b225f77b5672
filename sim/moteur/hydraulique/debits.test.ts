/*
 * Checks the flows that the solver finds against results known by hand. The first half measures
 * one pipe between two tanks through `debit` and compares it with the textbook law for that case.
 * The second half builds chains with tees and in-line units, whose heads must be found so that
 * what comes in goes out, and follows them through valve changes, stops and removed pipes. Wide
 * tanks and lines that count as full keep levels and filling from blurring the figures.
 */
import { expect, test } from 'vitest'
import type { ConduiteSim, ElementSim, PompeSim, ProduitSim, VanneSim } from '#sim/schema/index.ts'
import { Simulation } from '../../sans_ecran.ts'
import { conduite, noeud, organe, usine } from '../usine_essai.ts'
import { frottement } from './pertes.ts'

const G = 9.81
const produits: Record<string, ProduitSim> = {
  eau: { nom: 'Eau', rho: 1000, mu: 0.001 },
  miel: { nom: 'Miel', rho: 1400, mu: 2 },
  pate: { nom: 'Pâte', rho: 1000, n: 0.5, K: 10, mu: 1 },
}

/** A full tank whose surface stands 10 m above the ground, and a pipe down to a second one of that height or none. */
function debit(
  { contenu = 'eau', arrivee = 2, pleines = true }: { contenu?: string; arrivee?: number; pleines?: boolean },
  props: ConduiteSim['props'],
  elements: ElementSim[] = [],
  points: ConduiteSim['points'] = null,
): number {
  // The surface stands at 6 + 4 = 10 m and the top of the lower tank at `arrivee`, which leaves 8
  // m of head by default. At 50 m across, neither level moves noticeably during the measurement.
  const haute = noeud('cuve', 'a', { diametre_m: 50, hauteur_m: 4, z_base_m: 6, niveau_init_pct: 99.99999, contenu })
  const basse = noeud('cuve', 'b', { diametre_m: 50, hauteur_m: 2, z_base_m: arrivee - 2, contenu }, 60)
  // the straight route has no bends: entry and exit take 1.5 velocity heads
  const fs = usine(haute, basse, conduite('a', 'b', props, elements, { points }), {
    sim: { conduites_pleines: pleines },
  })
  const sim = new Simulation(fs, { produits })
  const ligne = sim.geo.get('a>b')
  if (ligne && !points) ligne.coudes = 0
  sim.avancer(5, 5) // pumps come to speed
  // The flow is the mass gained in a short step, turned into volume: it needs no trust in the `Q`
  // that the line reports.
  const avant = sim.etatNoeud('b').m
  sim.pas(0.1)
  return (sim.etatNoeud('b').m - avant) / (produits[contenu]?.rho ?? 1000) / 0.1
}

const aire = (dn: number) => (Math.PI * (dn / 1000) ** 2) / 4

test('Torricelli: a short pipe turns the head into velocity', () => {
  // 8 m over 1.5 velocity heads give 10.2 m/s, or 0.080 m³/s; a millimetre of pipe adds no
  // friction to speak of.
  const Q = debit({}, { dn_mm: 100, longueur_m: 0.001 })
  expect(Q).toBeCloseTo(aire(100) * Math.sqrt((2 * G * 8) / 1.5), 4)
})

test('Hagen and Poiseuille: honey in a long pipe', () => {
  // Honey creeps at 0.07 m/s, a Reynolds number near 2.5, so the losses at entry and exit vanish
  // beside the friction.
  const Q = debit({ contenu: 'miel' }, { dn_mm: 50, longueur_m: 60 })
  const laminaire = (Math.PI * 0.05 ** 4 * 1400 * G * 8) / (128 * 2 * 60)
  expect(Q / laminaire).toBeCloseTo(1, 3)
})

test('a power-law liquid in laminar flow', () => {
  const Q = debit({ contenu: 'pate' }, { dn_mm: 50, longueur_m: 20 })
  // Rabinowitsch and Mooney: wall shear stress against the shear rate of the fully developed flow
  const contrainte = (1000 * G * 8 * 0.05) / (4 * 20)
  // The wall stress is 49 Pa, 4.9 times `K`; with an exponent of 0.5 this ratio is squared, which
  // gives 0.12 m/s.
  const v = (0.05 / 8) * ((4 * 0.5) / (3 * 0.5 + 1)) * (contrainte / 10) ** (1 / 0.5)
  expect(Q / (v * aire(50))).toBeCloseTo(1, 2)
})

test('a valve passes its Kv at 1 bar', () => {
  const Q = debit({}, { dn_mm: 300, longueur_m: 0.001 }, [organe('vanne', 'soupape', { kvs: 5, ouverture_pct: 50 })])
  // Half open, 2.5 of the 5 m³/h at 1 bar are left. The 8 m are worth 0.785 bar, hence 2.21 m³/h.
  expect(Q * 3600).toBeCloseTo(2.5 * Math.sqrt((1000 * G * 8) / 1e5), 3)
})

test('a pump runs where its curve meets the static head', () => {
  const pompe = organe('pompe', 'centrifuge', { q_nom_m3h: 10, h_nom_m: 20 }, 0)
  const Q = debit({ arrivee: 32 }, { dn_mm: 300, longueur_m: 0.001 }, [pompe])
  // The curve starts at 1.25 times the nominal 20 m and loses 5 m at nominal flow. Against a lift
  // of 32 - 10 = 22 m, it leaves 3 m: 7.75 m³/h.
  expect(Q * 3600).toBeCloseTo(10 * Math.sqrt((25 - 22) / 5), 2)
})

test('a siphon runs once it is full, and never starts by itself', () => {
  const parDessus: ConduiteSim['points'] = [
    [30, 5],
    [30, 12],
    [50, 12],
  ]
  // The route climbs to 12 m, 2 m above the surface: a full line pulls the liquid over, while one
  // that must fill first gives exactly zero.
  expect(debit({}, { dn_mm: 100, longueur_m: 30 }, [], parDessus)).toBeGreaterThan(0.02)
  expect(debit({ pleines: false }, { dn_mm: 100, longueur_m: 30 }, [], parDessus)).toBe(0)
})

test.each([
  ['a check valve', [organe('vanne', 'clapet')], 0],
  ['a nearly shut valve', [organe('vanne', 'reglage', { ouverture_pct: 0.4 })], 0],
  ['a stopped positive-displacement pump', [organe('pompe', 'lobes', { marche: false })], 0],
  ['nothing', [], -1],
])('liquid runs back through %s', (_, elements, sens) => {
  const fs = usine(
    noeud('cuve', 'a', { niveau_init_pct: 20 }),
    noeud('cuve', 'b', { niveau_init_pct: 80, h_entree_m: 0.2 }, 10),
    conduite('a', 'b', {}, elements),
    { sim: { conduites_pleines: true } },
  )
  const sim = new Simulation(fs)
  sim.pas(1)
  // Adding zero turns -0 into 0, which `toBe` would tell apart.
  expect(Math.sign(sim.st.l['a>b']?.Q ?? 0) + 0).toBe(sens)
})

// Colebrook's equation, solved; the laminar law; between them the mean of both
test.each([
  [1e5, 1e-4, 0.018514],
  [1e4, 0, 0.03089],
  [1e7, 0.01, 0.0379],
  [1000, 0.01, 0.064],
  [3000, 0, (0.032 + 0.0399) / 2],
])('friction factor at Re %d, relative roughness %d', (Re, rugosite, attendu) => {
  // The roughness is given relative to a diameter of 0.1 m. The last case lies halfway between
  // 64/2000 = 0.032 and the turbulent 0.0399 at 4000.
  expect(Math.abs(frottement(Re, rugosite * 0.1, 0.1) / attendu - 1)).toBeLessThan(0.01)
})

test('two units in a row carry the full flow soon after a stop', () => {
  // Without slip, the pump gives its 5 m³/h whatever the head, so the last flow shows whether both
  // units found their balance again.
  const pompe = organe('pompe', 'lobes', { q_nom_m3h: 5, glissement: 0 }, 0.1) as PompeSim
  const unite = { traversee: 'en_charge' as const, cap_max_kgh: 5000 }
  const sim = new Simulation(
    usine(
      noeud('cuve', 'a', { niveau_init_pct: 90, diametre_m: 10 }),
      noeud('operation', 'd', unite),
      noeud('operation', 'e', unite),
      noeud('cuve', 'b', { diametre_m: 10, z_base_m: 8 }),
      conduite('a', 'd', {}, [pompe]),
      conduite('d', 'e'),
      conduite('e', 'b'),
      { sim: { conduites_pleines: true } },
    ),
  )
  const debits = [true, false, true].map((marche) => {
    // The plant holds this very object, so the change takes effect without building the simulation
    // again. The long stop leaves the heads where nothing flows, and the restart has to search
    // from there.
    pompe.props.marche = marche
    sim.avancer(marche ? 30 : 300, 5)
    return Math.round((sim.st.l['e>b']?.Q ?? 0) * 3600)
  })
  expect(debits).toEqual([5, 0, 5])
})

const PLEINES = { sim: { conduites_pleines: true } }
const bassin = (id: string, props = {}) => noeud('cuve', id, { diametre_m: 50, niveau_init_pct: 50, ...props })
const enLigne = (id: string, props = {}) =>
  noeud('operation', id, { traversee: 'en_charge', cap_max_kgh: 5000, ...props })
const m3h = (sim: Simulation, id: string) => (sim.st.l[id]?.Q ?? 0) * 3600

test.each([
  ['tees', [noeud('jonction', 'j'), noeud('jonction', 'k')]],
  ['in-line units', [enLigne('j'), enLigne('k')]],
])('%s joined by a wide pipe follow a valve at once, and keep nothing', (_, passants) => {
  const vanne = organe('vanne', 'boisseau') as VanneSim
  const sim = new Simulation(
    usine(
      noeud('source', 's', { debit_kgh: 2000 }),
      ...passants,
      noeud('produit', 'p', { z_base_m: 5 }),
      conduite('s', 'j'),
      conduite('j', 'k', { dn_mm: 100, longueur_m: 3 }),
      conduite('k', 'p', {}, [vanne]),
      PLEINES,
    ),
  )
  for (const ouverture of [100, 0, 100]) {
    vanne.props.ouverture_pct = ouverture
    sim.avancer(30, 5)
    // 2000 kg/h of a liquid of 1000 kg/m³ are 2 m³/h at full opening, hence `ouverture / 50`.
    // Inlet and outlet are compared together, since a node that stored the difference would hide
    // an imbalance.
    expect([m3h(sim, 's>j'), m3h(sim, 'k>p')]).toEqual(Array(2).fill(expect.closeTo(ouverture / 50, 1)))
    expect(sim.etatNoeud('j').m + sim.etatNoeud('k').m).toBeLessThan(1)
  }
})

test('a unit that is too small for its supply passes what 50 m of head push through it', () => {
  const sim = new Simulation(
    usine(
      noeud('source', 's', { debit_kgh: 5000 }),
      enLigne('u', { cap_max_kgh: 1000, dp_nominal_bar: 1 }),
      noeud('produit', 'p'),
      conduite('s', 'u'),
      conduite('u', 'p'),
      PLEINES,
    ),
  )
  sim.avancer(30, 5)
  // The drop is 1 bar at 1 m³/h and grows with the square of the flow: 51 m are worth 5 bar, so
  // 2.24 of the 5 m³/h pass.
  expect(m3h(sim, 'u>p')).toBeCloseTo(Math.sqrt((1000 * G * 51) / 1e5), 1)
  expect(sim.alarmes.has('piquage_plein|u')).toBe(true)
})

test('a unit that makes a lighter product delivers the mass it gets', () => {
  const sim = new Simulation(
    usine(
      noeud('source', 's', { debit_kgh: 1400, produit: 'miel' }),
      enLigne('u', { produit_sortie: 'eau' }),
      noeud('produit', 'p'),
      conduite('s', 'u'),
      conduite('u', 'p'),
      PLEINES,
    ),
    { produits },
  )
  sim.avancer(20, 5)
  // 1400 kg/h are 1 m³/h of honey but 1.4 m³/h of water: the balance of the unit is struck on
  // mass, not on volume.
  expect(m3h(sim, 'u>p')).toBeCloseTo(1.4, 2)
})

test('a unit behind a wide inlet gives as much as it takes, at every step', () => {
  const sim = new Simulation(
    usine(
      bassin('a', { diametre_m: 3, z_base_m: 10 }),
      enLigne('u', { cap_max_kgh: 3000 }),
      noeud('produit', 'p'),
      conduite('a', 'u', { dn_mm: 100, longueur_m: 1 }),
      conduite('u', 'p', { dn_mm: 100, longueur_m: 1 }),
      PLEINES,
    ),
  )
  for (let pas = 0; pas < 20; pas++) {
    // With so little resistance around the unit, a tiny error of head upsets its flows. They must
    // agree within 5% after each single step, not just on average, while the level of the tank
    // sinks.
    sim.pas(1)
    expect(m3h(sim, 'u>p') / m3h(sim, 'a>u')).toBeCloseTo(1, 1)
  }
})

test('a control loop drives a pump through a tee beyond its set speed', () => {
  const regulation = { grandeur: 'debit' as const, consigne: 8 }
  // At half speed the pump reaches 25 × 0.5² = 6.25 m at no flow. The highest head allowed to the
  // tee must therefore follow the speed that the loop asks for, not the setting.
  const pompe = organe('pompe', 'centrifuge', { q_nom_m3h: 10, h_nom_m: 20, vitesse_pct: 50, regulation }, 0.1)
  const sim = new Simulation(
    usine(
      bassin('a'),
      noeud('jonction', 'j'),
      noeud('produit', 'p', { z_base_m: 15 }),
      conduite('a', 'j', {}, [pompe]),
      conduite('j', 'p'),
      PLEINES,
    ),
  )
  sim.avancer(1800, 5)
  expect(m3h(sim, 'j>p')).toBeCloseTo(8, 1)
})

test('a unit whose inlet pipe is removed no longer runs', () => {
  const fs = usine(
    noeud('source', 's', { debit_kgh: 2000 }),
    enLigne('u'),
    noeud('produit', 'p'),
    conduite('s', 'u'),
    conduite('u', 'p'),
    PLEINES,
  )
  const sim = new Simulation(fs)
  sim.avancer(30, 5)
  // Takes out the pipe from `s` to `u`; `construire` then links the nodes anew. With no arrival
  // left, the unit must drop the flow it had before, or it would go on working on nothing.
  fs.lignes.shift()
  sim.construire()
  sim.pas(5)
  expect(sim.etatNoeud('u')).toMatchObject({ etat: 'affame', debit_kgh: 0 })
})
