/*
 * Builds small plants, such as a tank with a pipe into the open, runs them for a set time and
 * compares alarms, readings and log entries with the expected ones. `lancer` makes the standard
 * plant, and a case overrides only what it needs. Its pipe has the id `l` and its pump `pompe`, by
 * which the tests find states and alarm keys. Durations matter, as several alarms come only after
 * a wait.
 */
import { expect, test } from 'vitest'
import type { ConduiteSim, ElementSim, NoeudCuve, VanneSim } from '#sim/schema/index.ts'
import { Simulation } from '../../sans_ecran.ts'
import { conduite, noeud, organe, usine } from '../usine_essai.ts'

const produits = {
  eau: { nom: 'Eau', rho: 1000, mu: 0.001 },
  boue: { nom: 'Boue', rho: 1200, mu: 0.01, phase: 'boue' as const },
  huile: { nom: 'Huile', rho: 900, mu: 2, particules_mm: 60 },
}

interface Cas {
  cuve?: NoeudCuve['props']
  ligne?: ConduiteSim['props']
  elements?: ElementSim[]
  /** Elevation of the end, m. */
  z?: number
  pleines?: boolean
}

/** A tank with 2 m of liquid, and a pipe into the open. */
function lancer({ cuve, ligne, elements, z = 0, pleines = true }: Cas): Simulation {
  // With a diameter of 50 m the tank has about 1963 m² of surface: 10 m³/h for a minute lowers the
  // level by less than 0.1 mm, so the head stays close to 2 m. `cuve` is spread last so that a
  // case can replace the defaults.
  const fs = usine(
    noeud('cuve', 'c', { diametre_m: 50, hauteur_m: 4, niveau_init_pct: 50, contenu: 'eau', ...cuve }),
    noeud('produit', 'p', { z_base_m: z }, 10),
    conduite('c', 'p', ligne, elements, { id: 'l' }),
    { sim: { conduites_pleines: pleines } },
  )
  return new Simulation(fs, { produits })
}

const pompe = (type: string, props = {}, pos = 0.1) =>
  organe('pompe', type, { q_nom_m3h: 10, h_nom_m: 20, ...props }, pos, 'pompe')

// At duty, 2 m of level plus 20 m of pump head against 21 m of height leaves 1 m for losses at the
// nominal flow. Paired cases sit on both sides of a wait: 30 s without flow is not yet past the
// limit, 40 s is; sludge runs for 500 s and 700 s around its 600 s. The expected types must stand
// in the order in which the map holds them.
test.each<[string, Cas, number, string[]]>([
  ['a pump at its duty', { elements: [pompe('centrifuge')], z: 21 }, 60, []],
  ['a high suction', { elements: [pompe('centrifuge', { npshr_m: 13 })], z: 21 }, 60, ['cavitation']],
  ['no resistance', { elements: [pompe('centrifuge')] }, 60, ['bout_courbe', 'vitesse']],
  ['too little head', { elements: [pompe('centrifuge')], z: 40 }, 40, ['debit_nul']],
  ['too little head, briefly', { elements: [pompe('centrifuge')], z: 40 }, 30, []],
  ['a pump above the liquid', { elements: [pompe('centrifuge', {}, 0.9)], z: 40, pleines: false }, 60, ['desamorcee']],
  ['an empty tank', { elements: [pompe('centrifuge')], cuve: { niveau_init_pct: 0 } }, 60, ['sec']],
  [
    'thick oil with pieces',
    { elements: [pompe('centrifuge')], cuve: { contenu: 'huile' }, ligne: { dn_mm: 150, longueur_m: 1 } },
    60,
    ['viscosite', 'hi', 'solides'],
  ],
  ['an unknown pump', { elements: [pompe('magique')], z: 21 }, 60, ['pompe_type']],
  [
    'a closed valve behind a lobe pump',
    { elements: [pompe('lobes', { pmax_bar: 12 }), organe('vanne', 'papillon', { ouverture_pct: 2 })] },
    60,
    ['soupape_pompe', 'pn'],
  ],
  ['a fast pipe', { ligne: { dn_mm: 50, longueur_m: 1 } }, 60, ['vitesse']],
  ['slow sludge', { cuve: { contenu: 'boue' }, ligne: { longueur_m: 300 } }, 700, ['sedimentation']],
  ['slow sludge, briefly', { cuve: { contenu: 'boue' }, ligne: { longueur_m: 300 } }, 500, []],
  ['a high point without a pump', { z: 3, pleines: false }, 60, ['gravite']],
])('%s', (_, cas, duree, alarmes) => {
  const sim = lancer(cas)
  sim.avancer(duree, 5)
  expect([...sim.alarmes.keys()].map((cle) => cle.split('|')[0]).filter((type) => type !== 'niv_bas')).toEqual(alarmes)
})

test.each([
  ['a high point', [], [], true],
  ['its own pump is at rest', [], [pompe('centrifuge', { marche: false })], false],
  ['the pump before the tee is at rest', [pompe('centrifuge', { marche: false })], [], false],
])('a half-full pipe is told to need a pump: %s, %j, %j', (_, avant, apres, attendu) => {
  const fs = usine(
    noeud('cuve', 'c', { hauteur_m: 4, niveau_init_pct: 50 }),
    noeud('jonction', 'j', {}, 5),
    noeud('produit', 'p', { z_base_m: 6 }, 10),
    conduite('c', 'j', {}, avant),
    conduite('j', 'p', {}, apres, { id: 'l' }),
  )
  const sim = new Simulation(fs, { produits })
  sim.avancer(600, 5)
  // Sets the pipe half full by hand, since the alarm wants a fill between 0 and 0.999; the single
  // step after it runs the diagnosis on that state.
  Object.assign(sim.st.l.l ?? {}, { fill: 0.5 })
  sim.pas(5)
  expect(sim.alarmes.has('gravite|l')).toBe(attendu)
})

test('an instrument shows the pressure at its place, a flow meter the flow', () => {
  const elements = [organe('instrument', 'manometre', {}, 0), organe('instrument', 'debitmetre', {}, 0.9)]
  const sim = lancer({ ligne: { dn_mm: 20, longueur_m: 100 }, elements })
  sim.pas(5)
  // 2 m of water at the outlet of the tank
  expect(sim.st.e.manometre?.valeur).toBeCloseTo((1000 * 9.81 * 2) / 1e5, 3)
  expect(sim.st.e.debitmetre?.valeur).toBeCloseTo((sim.etatNoeud('p').m / 5000) * 3600, 6)
})

test('an on/off valve that shuts the line of a lobe pump leaves sane pressures behind it', () => {
  const vanne = organe('vanne', 'motorisee', { ouverture_pct: 30 }, 0)
  const sim = lancer({ elements: [vanne, organe('instrument', 'manometre', {}, 0), pompe('lobes')] })
  sim.avancer(10, 5)
  // The full 2 m show behind the shut valve because the losses up to the gauge are worked out with
  // zero flow.
  expect(sim.st.e.manometre?.valeur).toBeCloseTo((1000 * 9.81 * 2) / 1e5, 3)
  expect([...sim.alarmes.keys()]).toEqual(['soupape_pompe|pompe'])
})

test('a filter clogs with what passes, and slows the line down', () => {
  const sim = lancer({ ligne: { longueur_m: 0.1 }, elements: [organe('filtre', 'panier', { capacite_kg: 3000 })] })
  const debits = [5, 1195, 5].map((duree) => {
    sim.avancer(duree, 5)
    return sim.st.l.l?.Q ?? 0
  })
  expect(sim.st.e.panier?.colmatage).toBeCloseTo(Math.min(sim.etatNoeud('p').m / 3000, 1), 9)
  expect(debits[2]).toBeLessThan(0.5 * (debits[0] ?? 0))
  expect(sim.alarmes.has('filtre|panier')).toBe(true)
})

test('an overloaded motor trips after half a minute, and stays off', () => {
  // At 10 m³/h and 20 m the liquid alone takes about 0.55 kW, well over the limit of 1.1 × 0.3 =
  // 0.33 kW.
  const sim = lancer({ elements: [pompe('centrifuge', { puissance_kw: 0.3 })], z: 21 })
  sim.avancer(30, 5)
  const etat = sim.st.e.pompe
  expect([etat?.marche, etat?.declenche, sim.journal.length]).toEqual([true, false, 1])
  // The first of these two steps brings the overload to 35 s and trips the motor; the second finds
  // it at rest.
  sim.avancer(10, 5)
  expect([etat?.marche, etat?.declenche]).toEqual([false, true])
  expect([...sim.alarmes.keys()]).toEqual(['declenche|pompe'])
})

// Joukowsky: 1000 kg/m³ × 1200 m/s × the lost velocity, less for a pipe that is short for the closing time
test.each([
  [3000, 0.5],
  [300, 5],
])('a valve shut at once on %d m, in a step of %d s', (longueur_m, dt) => {
  const vanne = organe('vanne', 'boisseau', { temps_course_s: 0.1 }, 0.9) as VanneSim
  const sim = lancer({ ligne: { dn_mm: 100, longueur_m }, elements: [pompe('centrifuge', { q_nom_m3h: 30 }), vanne] })
  sim.avancer(10, 5)
  const v = sim.st.l.l?.v ?? 0
  vanne.props.ouverture_pct = 0
  sim.pas(dt)
  // On 3000 m the wave needs 5 s there and back, longer than the step of 0.5 s, so the full surge
  // counts; on 300 m it needs 0.5 s out of 5 s, which leaves a tenth.
  const reste = Math.min(1, (2 * longueur_m) / 1200 / dt)
  // 1000 × 1200 / 1e5 makes 12 bar for each m/s lost.
  expect(Number(sim.journal.at(-1)?.args[0])).toBeCloseTo(12 * v * reste, 1)
})
