/*
 * Checks pump sizing against cases worked by hand. A short, wide pipe between two tanks loses
 * almost nothing to friction, so the head a pump needs is nearly the lift, and nominal head, motor
 * and relief pressure follow from simple sums. `lancer` builds the plant around the elements it is
 * given, and sizing writes into the props of those same objects, so a test keeps its pump or valve
 * and reads the result there. Some tests then step the simulation to see that the sized pump
 * really delivers its flow.
 */
import { expect, test } from 'vitest'
import type { ElementSim, PompeSim, SchemaSim } from '#sim/schema/index.ts'
import { Simulation } from '../../sans_ecran.ts'
import { conduite, noeud, organe, usine } from '../usine_essai.ts'
import { autoDimensionner, courbes, hmtRequise, moteurNormalise } from './dimensionnement.ts'

/** A wide pipe that lifts water by `hauteur` m: a tank is filled 0.3 m above its rim. */
function lancer(hauteur: number, ...elements: ElementSim[]) {
  // The source level lies 2 µm below its rim and the far tank 1 mm lower than a round lift would
  // need. That keeps the head just under `hauteur` despite friction: at 20 m, 1.1 × 20 + 1 is
  // exactly 23, and a hair more would round up to 24.
  const fs: SchemaSim = usine(
    noeud('cuve', 'c', { diametre_m: 50, hauteur_m: 2, niveau_init_pct: 99.9999, contenu: 'eau' }),
    noeud('cuve', 'd', { diametre_m: 50, hauteur_m: 2, z_base_m: hauteur - 0.301 }, 20),
    conduite('c', 'd', { dn_mm: 300, longueur_m: 1 }, elements, { id: 'l' }),
  )
  const sim = new Simulation(fs, { produits: { eau: { nom: 'Eau', rho: 1000, mu: 0.001 } } })
  return { sim, ligne: fs.lignes[0] as SchemaSim['lignes'][0] }
}

const pompe = (type = 'centrifuge', props: PompeSim['props'] = {}) =>
  organe('pompe', type, { q_nom_m3h: 10, a_dimensionner: true, ...props }, 0.1, 'pompe') as PompeSim

// The list is searched with `>=`, so 315 keeps its own motor, while 316 is past its end and rounds
// up to the next multiple of 50.
test.each([
  [0.1, 0.18],
  [4.01, 5.5],
  [315, 315],
  [316, 350],
])('%d kW take a motor of %d kW', (kw, moteur) => expect(moteurNormalise(kw)).toBe(moteur))

// 10 m³/h of water lifted by 20 m: 0.545 kW; the standard head is a tenth and a metre above the need
test.each<[string, number, PompeSim['props']]>([
  ['centrifuge', 20, { h_nom_m: 23, puissance_kw: 1.5 }],
  ['centrifuge', 2, { h_nom_m: 5, puissance_kw: 0.25 }],
  ['lobes', 20, { h_nom_m: 23, puissance_kw: 2.2, pmax_bar: 4 }],
  ['lobes', 50, { h_nom_m: 56, puissance_kw: 5.5, pmax_bar: 8 }],
])('a %s pump that lifts by %d m', (type, hauteur, attendu) => {
  const p = pompe(type, { rendement_pct: 70 })
  const { sim, ligne } = lancer(hauteur, p)
  expect(hmtRequise(sim, ligne, 10)).toBeCloseTo(hauteur, 1)
  autoDimensionner(sim)
  // At 23 m the centrifugal pump needs 0.627 kW / (0.7 × 0.8) = 1.12 kW, just past the 1.1 motor.
  // Lobes take 1.5 times that, 1.68 kW, hence 2.2. Their relief pressure is 1.6 times the duty: 50
  // m is 4.9 bar, giving 7.85, rounded up to 8.
  expect(p.props).toMatchObject(attendu)
  // Sizing removes the mark, so a later call without `toutes` leaves the pump as it is.
  expect(p.props).not.toHaveProperty('a_dimensionner')
})

test('5 m³/h of water at 23 m and 72 % need 0.544 kW with their reserve: no more is added for viscosity', () => {
  const p = pompe('centrifuge', { q_nom_m3h: 5 })
  autoDimensionner(lancer(20, p).sim)
  expect(p.props).toMatchObject({ h_nom_m: 23, puissance_kw: 0.55 })
})

// 1 bar is 10.2 m of water, above the inlet at 19.7 m or taken off the high point at 20 m
test.each([
  ['d', 34],
  ['c', 12],
])('with 1 bar in tank %s a pump that lifts by 20 m gets %d m, before the first step too', (id, h_nom_m) => {
  const p = pompe()
  const { sim } = lancer(20, p)
  // The pressure is set on the node's props after the plant is built; `autoDimensionner` has to
  // bring the tank to it before it looks at any head.
  Object.assign(sim.noeud(id)?.props ?? {}, { ciel: 'pressurise', p_consigne_bar: 1 })
  autoDimensionner(sim)
  expect(p.props.h_nom_m).toBe(h_nom_m)
})

test('a pump for oil gives its flow, and its motor does not trip', () => {
  const p = pompe()
  const { sim } = lancer(20, p)
  const cuve = sim.etatNoeud('c')
  // Sizing reads the viscosity from `props_out` of the upstream node, so changing `props` alone
  // would size the pump for water.
  cuve.props = cuve.props_out = { ...cuve.props, mu: 0.2 }
  autoDimensionner(sim)
  sim.avancer(600, 5)
  expect([sim.st.e.pompe?.marche, sim.st.e.pompe?.declenche]).toEqual([true, false])
  expect(sim.st.e.pompe?.P_kw).toBeGreaterThan(0)
  expect(sim.st.e.pompe?.Q).toBeCloseTo(10, 0)
})

// 1 bar is 10.19 m of water; the liquid leaves the tank 2 m above the tees
test.each([
  ['a tank at 3 bar behind nine pipes', 2340, 3, 30.58 - 2],
  ['a liquid that boils at 4 bar over the air: half a metre more in the tees', 501_325, 0, 40.77 + 0.5 - 2],
])('the head reaches %s', (_, pv, p_consigne_bar, hmt) => {
  const tes = [...'12345678']
  const chemin = ['c', ...tes, 'd']
  const fs = usine(
    noeud('cuve', 'c', { hauteur_m: 2, niveau_init_pct: 100 }),
    ...tes.map((id, i) => noeud('jonction', id, {}, 5 + i)),
    noeud('cuve', 'd', { ciel: 'pressurise', p_consigne_bar, h_entree_m: 0, contenu: 'eau' }, 20),
    ...chemin.slice(1).map((id, i) => conduite(chemin[i] ?? '', id, { dn_mm: 300, longueur_m: 1 })),
    { produit_id: 'liquide' },
  )
  const produits = { eau: { nom: 'Eau', rho: 1000 }, liquide: { nom: 'Liquide', rho: 1000, pv } }
  const sim = new Simulation(fs, { produits })
  // There is no pump here to size: the call is needed because it puts tank d under its set
  // pressure.
  autoDimensionner(sim)
  // The head is gathered from tank d back to this first pipe. For the boiling liquid d asks for
  // little, and the minimum head at the tees takes over.
  expect(hmtRequise(sim, fs.lignes[0] as SchemaSim['lignes'][0], 1)).toBeCloseTo(hmt, 0)
})

test('the valve behind the pump is set for the nominal flow, a shut one too', () => {
  const vanne = organe('vanne', 'reglage', { ouverture_pct: 0, kvs: 20 }, 0.5, 'vanne')
  const p = pompe()
  const { sim } = lancer(20, p, vanne)
  autoDimensionner(sim)
  // Open, the valve costs (10 / 20)² = 0.25 bar, about 2.5 m, so the need is near 22.5 m and the
  // nominal head 26. Counting the valve as shut would ask for far more.
  expect(p.props.h_nom_m).toBeLessThan(28)
  const etat = sim.st.l.l
  // The line starts full and primed, so the flow read below is that of steady pumping and not of
  // filling.
  if (etat) Object.assign(etat, { fill: 1, amorce: true })
  sim.avancer(10, 5)
  expect((etat?.Q ?? 0) * 3600).toBeCloseTo(10, 0)
})

test('an on/off valve is not trimmed, which would shut it', () => {
  // A butterfly is among the types that get trimmed; the `tor` characteristic alone keeps this one
  // out.
  const vanne = organe('vanne', 'papillon', { caracteristique: 'tor', ouverture_pct: 100 })
  autoDimensionner(lancer(20, pompe(), vanne).sim)
  expect(vanne.props).toMatchObject({ ouverture_pct: 100 })
})

test('the curves cross at the operating point, also of a pump that its controls have stopped', () => {
  const { sim } = lancer(20, pompe('centrifuge', { h_nom_m: 23 }))
  sim.avancer(60, 5)
  const enMarche = courbes(sim, 'pompe')
  const etat = sim.st.e.pompe
  // `courbes` lends a stopped pump its set speed while it measures, then puts the old value back;
  // the zero checked below proves that the plant's state is untouched.
  if (etat) etat.vitesse_eff = 0
  const arretee = courbes(sim, 'pompe')
  expect(arretee?.pts).toEqual(enMarche?.pts)
  expect(etat?.vitesse_eff).toBe(0)
  const { pts = [], q = 0 } = enMarche ?? {}
  // The curves are sampled at 41 flows from 0 to 16 m³/h, 0.4 apart, so the crossing is checked on
  // the two samples around the present flow.
  const avant = pts.filter((pt) => pt.q < q).at(-1)
  const apres = pts.find((pt) => pt.q >= q)
  expect(avant?.pompe).toBeGreaterThan(avant?.reseau ?? 0)
  expect(apres?.pompe).toBeLessThanOrEqual(apres?.reseau ?? 0)
  expect(courbes(sim, 'autre')).toBeNull()
})
