/*
 * Runs whole recipes in a small plant and checks step, masses, open lines, journal and alarms.
 * `lancer` builds the plant around one tank and returns the simulation, the tank's state and a
 * function that runs some minutes and reports the step reached. Calls to that function add up, so
 * the minutes in a test count from where the previous call stopped.
 */
import { describe, expect, test } from 'vitest'
import type { EtapeDeRecette, PropsCuve } from '#sim/schema/index.ts'
import { Simulation } from '../../../sans_ecran.ts'
import { conduite, noeud, organe, usine } from '../../usine_essai.ts'
import { alarmes, journal } from '../journal_essai.ts'

const produits = {
  eau: { nom: 'Eau', rho: 1000, mu: 0.001 },
  sirop: { nom: 'Sirop', rho: 1250, mu: 0.001 },
  levure: { nom: 'Levure', rho: 1000 },
}
/**
 * π/4 × 2² × 10/π = 10 m³, so 1 % of the level is about 100 kg of water.
 */
const cuve10m3 = { diametre_m: 2, hauteur_m: 10 / Math.PI }

/** Water (`eau`, 6 t/h) and syrup (50 % sugar, 3 t/h) → tank of 10 m³ with a recipe → `p`; yeast by the bottom → `l`. */
function lancer(recette: EtapeDeRecette[], props: PropsCuve = {}) {
  const sim = new Simulation(
    usine(
      noeud('source', 'a', { debit_kgh: 6000 }),
      noeud('source', 's', { produit: 'sirop', debit_kgh: 3000, composition: { sucres: 50, eau: 50 } }),
      noeud('cuve', 'c', { ...cuve10m3, recette_active: true, recette, ...props }, 5),
      noeud('produit', 'p', {}, 10),
      noeud('rebut', 'l', {}, 10),
      conduite('a', 'c', { longueur_m: 1 }, [], { id: 'eau' }),
      conduite('s', 'c', { longueur_m: 1 }, [], { id: 'sirop' }),
      conduite('c', 'p', { longueur_m: 1 }, [organe('pompe', 'lobes', { q_nom_m3h: 10 }, 0.1, 'P')], { id: 'sortie' }),
      conduite('c', 'l', { longueur_m: 1 }, [organe('pompe', 'lobes', { q_nom_m3h: 2 }, 0.1, 'Q')], { id: 'bas' }),
      { sim: { conduites_pleines: true } },
    ),
    { produits },
  )
  const etat = sim.etatNoeud('c')
  /** Runs for so many minutes and says which step it has come to, from 1; 0 once the recipe has ended. */
  const avancer = (minutes: number) => {
    sim.avancer(minutes * 60, 5)
    // Without a recipe state this gives NaN, which matches no expected step.
    return etat.rec?.fini ? 0 : (etat.rec?.i ?? Number.NaN) + 1
  }
  return { sim, etat, avancer }
}

/**
 * Holds for a million minutes. Placed last, it keeps the recipe from starting a new batch, which
 * would clear the charges and add more matter before the checks.
 */
const fin: EtapeDeRecette = { type: 'maintenir', duree_min: 1e6 }

// Columns: name, steps, tank properties, expected kg in the tank, minutes to run. The minutes lie
// just past the end of the charge: 1000 kg at 6000 kg/h take 10, so 11. For the concentration,
// 1000 kg of water need 200 / 0.3 = 667 kg of syrup, about 13 min. In `what comes`, the tank stops
// at 99 %, 9900 kg, after 99 min, and 5 min of silence end the step.
test.each<[string, EtapeDeRecette[], PropsCuve, number, number]>([
  ['kg', [{ type: 'charger', ligne: 'eau', quantite: 1000 }], {}, 1000, 11],
  ['litres', [{ type: 'charger', ligne: 'sirop', quantite: 400, unite: 'L' }], {}, 500, 11],
  [
    'kg for each kg of another step',
    [
      { type: 'charger', ligne: 'eau', quantite: 500 },
      { type: 'charger', ligne: 'sirop', quantite: 0.5, unite: 'kg_par_kg', ref_etape: 1 },
    ],
    {},
    750,
    11,
  ],
  // 20 % of sugar: (1000 + x) × 0.2 = 0.5 x
  [
    'a concentration',
    [{ type: 'charger', ligne: 'sirop', quantite: 20, unite: 'pct', produit: 'sucres' }],
    { niveau_init_pct: 10 },
    1667,
    15,
  ],
  ['what comes', [{ type: 'charger', ligne: 'eau', quantite: 1e6, fin_attente_min: 5 }], {}, 9900, 110],
  ['by hand', [{ type: 'ajout', produit: 'sirop', quantite: 12 }], {}, 12, 1],
])('a step charges %s', (_, etapes, props, masse, minutes) => {
  const { etat, avancer } = lancer([...etapes, fin], { remplissage_max_pct: 99, ...props })
  // One past the steps under test, which is `fin`.
  expect(avancer(minutes)).toBe(etapes.length + 1)
  expect(Math.abs(etat.m - masse)).toBeLessThan(10)
})

test('only the line of the step is open', () => {
  const { sim, avancer } = lancer(
    [
      { type: 'charger', ligne: 'eau', quantite: 1000 },
      { type: 'maintenir', duree_min: 5 },
      { type: 'vider', ligne: 'sortie', jusqua_pct: 5 },
    ],
    { recette_repeter: false, niveau_init_pct: 10 },
  )
  // Samples at 5, 12, 17 and 32 min. Charging lasts until 10 and the hold until 15; emptying from
  // 2000 to 500 kg at 10 m³/h then takes about 9 min, so the last sample finds the recipe ended
  // and all lines shut.
  const ouvertes = [5, 7, 5, 15].map((minutes) => {
    avancer(minutes)
    return Object.entries(sim.st.l)
      .filter(([, { mdot }]) => mdot > 0)
      .map(([id]) => id)
      .join()
  })
  expect(ouvertes).toEqual(['eau', '', 'sortie', ''])
  expect(journal(sim, 'ok')).toEqual([
    'c, étape 1 : charger 1000 kg par a>c.',
    'c : 1000 kg chargés par a>c (étape 1).',
    'c, étape 2 : maintenir 5 min.',
    'c, étape 3 : vider par c>p.',
    'c est vidée (étape 3, lot 1).',
    "Recette de c terminée (lot 1) : la cuve reste à l'arrêt.",
  ])
})

describe('a recipe that repeats', () => {
  test('starts the next batch, also when its last steps were removed', () => {
    const { sim, etat, avancer } = lancer([{ type: 'maintenir', duree_min: 10 }, fin])
    expect(avancer(11)).toBe(2)
    const cuve = sim.fs.noeuds[2]
    // Removes the step under way. The index then points past the end, and avancerRecette passes on
    // to the next batch.
    if (cuve?.genre === 'cuve') cuve.props.recette?.pop()
    expect(avancer(1)).toBe(1)
    expect(etat.rec?.lot).toBe(2)
  })

  test('ferments every batch, also on the heel of the last one', () => {
    const recette: EtapeDeRecette[] = [
      { type: 'charger', ligne: 'eau', quantite: 2000 },
      { type: 'attendre', grandeur: 'alcool', op: '>=', valeur: 4 },
      { type: 'vider', ligne: 'sortie' },
    ]
    const { etat, avancer } = lancer(recette, { fonction: 'fermentation', duree_ferm_j: 0.2, T_ref_ferm_c: 20 })
    avancer(24 * 60)
    // The wait for alcohol has no time limit, so only a real fermentation can end it. A third
    // batch proves that the second one fermented too, on what the first had left behind.
    expect(etat.rec?.lot).toBeGreaterThan(2)
  })
})

describe('the bottom draw-off', () => {
  test('takes the settled product, and leaves the rest', () => {
    // Half of 10 m³ is about 5000 kg, and 4 % of that makes 200 kg of yeast, of which half is to
    // be drawn.
    const { sim, etat, avancer } = lancer([{ type: 'recolte', ligne: 'bas', quantite: 100 }, fin], {
      niveau_init_pct: 50,
      composition: { levure: 4 },
    })
    expect(avancer(10)).toBe(2)
    const tire = sim.etatNoeud('l').m
    // A precision of -1 allows a deviation of just under 5 kg.
    expect([tire, sim.etatNoeud('l').props.comp]).toEqual([expect.closeTo(100, -1), { levure: 1 }])
    expect((etat.props.comp.levure ?? 0) * etat.m).toBeCloseTo(200 - tire, 6)
  })

  test('entrains contents, of which it was a share', () => {
    const { sim, etat, avancer } = lancer(
      [{ type: 'recolte', ligne: 'bas', quantite: 4, unite: 'pct_contenu', entraine_pct: 25 }, fin],
      { niveau_init_pct: 50, composition: { levure: 4 } },
    )
    // 4 % of 5000 kg again makes 200 kg, but a quarter of the draw-off is now contents, not
    // settled yeast.
    expect(avancer(10)).toBe(2)
    const { m, props } = sim.etatNoeud('l')
    expect(m).toBeCloseTo(200, -1)
    // The water share of the contents rises from 0.96 to about 0.99 as yeast leaves; 0.97 lies
    // between them.
    expect(props.comp.eau).toBeCloseTo(0.25 * 0.97, 1)
    // Yeast left in the tank plus yeast drawn must give back the initial 200 kg.
    expect((etat.props.comp.levure ?? 0) * etat.m + (props.comp.levure ?? 0) * m).toBeCloseTo(200, 0)
  })
})

test('cleaning counts in an empty tank, and takes the heel along', () => {
  const { sim, avancer } = lancer([{ type: 'nep', duree_min: 10, eau_l: 500 }, fin], {
    niveau_init_pct: 3,
    effluent_vers: 'l',
  })
  // The heel of 3 %, about 300 kg, is too much to count as empty: after 30 min the 10 min cleaning
  // has not ended and an alarm stands.
  expect([avancer(30), alarmes(sim)]).toEqual([1, ['recette_nep']])
  // With 200 kg the tank passes as empty and the time begins to count: unfinished after 9 min,
  // done after 11.
  sim.etatNoeud('c').m = 200
  expect([avancer(9), avancer(2)]).toEqual([1, 2])
  // The effluent holds the 200 kg heel plus 500 L of water.
  expect([sim.etatNoeud('c').m, sim.etatNoeud('l').m]).toEqual([0, 700])
})

// Last two columns: minutes to run and the alarm expected. Most causes show at once; the two cases
// with 16 min raise theirs only after a waiting time. The syrup holds 50 % sugar, so 60 % can
// never be reached.
test.each<[string, EtapeDeRecette, PropsCuve, number, string]>([
  ['a line that is gone', { type: 'charger', ligne: 'x' }, {}, 1, 'recette_ligne'],
  ['a line that leads away', { type: 'charger', ligne: 'sortie' }, {}, 1, 'recette_ligne'],
  [
    'a syrup that is too thin',
    { type: 'charger', ligne: 'sirop', quantite: 60, unite: 'pct', produit: 'sucres' },
    {},
    1,
    'recette_pct',
  ],
  ['a full tank', { type: 'charger', ligne: 'eau', quantite: 1e5 }, { niveau_init_pct: 99 }, 1, 'recette_pleine'],
  ['no heat', { type: 'temperature', T_c: 60 }, { niveau_init_pct: 50 }, 1, 'recette_temp'],
  ['nothing to heat', { type: 'temperature', T_c: 60 }, { resistance_kw: 10 }, 1, 'recette_temp'],
  [
    'heaters where cold is needed',
    { type: 'temperature', T_c: 4 },
    { resistance_kw: 10, niveau_init_pct: 50 },
    16,
    'recette_temp',
  ],
  ['an outlet that gives nothing', { type: 'vider', ligne: 'eau' }, { niveau_init_pct: 50 }, 16, 'recette_vidange'],
])('a recipe says what it waits for: %s', (_, etape, props, minutes, alarme) => {
  const { sim, avancer } = lancer([etape, fin], props)
  // Still on step 1: the alarm reports the obstacle without skipping the step.
  expect(avancer(minutes)).toBe(1)
  expect(alarmes(sim)).toContain(alarme)
})

test('waiting ends at its value or its limit', () => {
  const { sim, avancer } = lancer(
    [
      { type: 'attendre', grandeur: 'niveau', valeur: 50 },
      { type: 'attendre', grandeur: 'diacetyle', valeur: 0.1, duree_max_min: 10 },
      fin,
    ],
    { niveau_init_pct: 40 },
  )
  // The first wait has no `op`, so 40 % already satisfies `<= 50` and the step ends at once. The
  // second has its limit at 10 min, which falls within the second run.
  expect([avancer(5), avancer(10)]).toEqual([2, 3])
  // Entry 0 is the announcement of the step, entry 1 its result.
  expect(journal(sim, 'ok')[1]).toBe('c : % niv. atteint (40.000) après 0.0 h (étape 1).')
  // Diacetyl has no measurement here, hence the `?`; the limit of 600 s shows as 0.2 h after
  // rounding.
  expect(journal(sim, 'avert')[0]).toContain("VDK (mg/L) n'a pas atteint 0.100 en 0.2 h (étape 2, valeur ?)")
})
