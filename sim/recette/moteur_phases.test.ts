/*
 * Runs recipe phases in a plant made of a single tank and checks what they leave behind: journal
 * lines, alarms, the step reached and the contents. The tests start from `lancer`, which returns
 * the running simulation with the state of its tank, and then advance it by minutes in steps of 5
 * s. Expected numbers follow from the tank's mass, its heating power and linear interpolation, so
 * a change to the defaults in `lancer` shifts them.
 */
import { describe, expect, test } from 'vitest'
import { alarmes, journal } from '#sim/moteur/sequence/journal_essai.ts'
import { noeud, usine } from '#sim/moteur/usine_essai.ts'
import type { EtapeDeRecette, ParametreDePhase, PropsCuve } from '#sim/schema/index.ts'
import { extensionsMoteur } from '../moteur/index.ts'
import { Simulation } from '../sans_ecran.ts'
import { attentePhase } from './moteur_phases.ts'
import { raisonParametrePhase } from './reglages_phase.ts'

/** A tank of 7.85 m³, half full at 20 °C, with heaters. */
function lancer(phase: Partial<EtapeDeRecette>, props: PropsCuve = {}) {
  // The second step holds for 1e6 min, so the recipe does not run out after the phase, and `rec.i`
  // equal to 1 means that the phase is over.
  const recette: EtapeDeRecette[] = [
    { type: 'phase', nom: 'Palier', ...phase },
    { type: 'maintenir', duree_min: 1e6 },
  ]
  // `props` comes last so that a test can override any of these, such as the heaters.
  const cuve = noeud('cuve', 'c', {
    niveau_init_pct: 50,
    T_init_c: 20,
    resistance_kw: 1000,
    recette_active: true,
    recette,
    ...props,
  })
  // The viscosity of 0.00487 Pa·s reads as 4.87 mPa·s in the journal, and black makes the colour
  // on its way to white easy to compute.
  const sim = new Simulation(usine(cuve), {
    produits: { eau: { nom: 'Eau', rho: 1000, mu: 0.00487, cp: 4185, couleur: '#000000' } },
  })
  const etat = sim.etatNoeud('c')
  return { sim, etat, cuve, avancer: (minutes: number) => sim.avancer(minutes * 60, 5) }
}

test.each<[string, Partial<EtapeDeRecette>, string]>([
  ['no set point', { duree_min: 90 }, 'pendant 90 min.'],
  ['a set point', { duree_min: 150, T_c: 50 }, 'pendant 2.5 h à 50.0 °C.'],
  ['a ramp', { duree_min: 3000, T_c: 50, T_facon: 'progressif' }, "pendant 2.1 j, en rampe jusqu'à 50.0 °C."],
  [
    'a rest',
    { duree_min: 10, T_c: 50, duree_depuis: 'atteinte' },
    'pendant 10 min à 50.0 °C, comptée à partir de la température atteinte.',
  ],
])('a phase with %s announces itself', (_, phase, suite) => {
  const { sim } = lancer(phase)
  sim.pas(5)
  expect(journal(sim)).toEqual([`c, étape 1 : phase « Palier » ${suite}`])
})

describe('the duration of a phase', () => {
  test('counts from its start, or from the temperature reached', () => {
    // 3927 kg of water by 30 K with 1 MW: 8.2 min
    const fins = (['debut', 'atteinte'] as const).map((duree_depuis) => {
      const { etat, avancer } = lancer({ duree_min: 20, T_c: 50, duree_depuis })
      let minutes = 0
      // `++minutes` is at least 1, hence truthy, so each turn counts one minute and advances by
      // exactly one.
      while (etat.rec?.i !== 1) avancer(++minutes && 1)
      return minutes
    })
    // Whole minutes are counted: with the heating, 8.2 + 20 = 28.2 min ends within the 29th.
    expect(fins).toEqual([21, 29])
  })

  test('does not wait for what cannot come', () => {
    // The contents at 20 °C are above the 10 °C asked for and the tank has heaters but no cooling.
    // The 5 min therefore count at once and are over after 6.
    const { sim, etat, avancer } = lancer({ duree_min: 5, T_c: 10, duree_depuis: 'atteinte' })
    avancer(6)
    expect(etat.rec?.i).toBe(1)
    expect(journal(sim, 'avert')[0]).toContain('sans rien pour la refroidir : la durée compte dès maintenant')
    // Without heaters or a circuit the set point of 50 °C cannot be held, which raises the alarm.
    const froide = lancer({ duree_min: 5, T_c: 50 }, { resistance_kw: 0 })
    froide.avancer(1)
    expect(alarmes(froide.sim)).toEqual(['recette_temp'])
  })

  test('shows what is left, and what it waits for', () => {
    const { sim, cuve, avancer } = lancer({ duree_min: 20, T_c: 50, duree_depuis: 'atteinte' })
    // Narrows the type for the calls below; `lancer` makes a tank, so the test does not leave
    // here.
    if (cuve.genre !== 'cuve') return
    const lire = () => [
      Math.round((extensionsMoteur.resteEtapeRecette?.(sim, cuve) ?? 0) / 60),
      extensionsMoteur.avancementPhase?.(sim, cuve, 0),
      attentePhase(sim, cuve)?.Tc,
    ]
    avancer(5)
    // Heating takes 8.2 min, so after 5 the whole duration is left, nothing is done and the phase
    // waits for 50 °C.
    expect(lire()).toEqual([20, 0, 50])
    avancer(13)
    // After 18 min, 18 - 8.2 = 9.8 min have counted: 10.2 are left, about 0.49 is done and there
    // is no more waiting.
    expect(lire()).toEqual([10, expect.closeTo(0.5, 1), undefined])
  })
})

describe('a property of the contents', () => {
  // Values half way: (4.87 + 2) / 2 = 3.435 mPa·s, (1000 + 1100) / 2 = 1050 kg/m³, and 127.5
  // rounds to 128, which is 80 in hexadecimal. Sugar goes from none to 30 %, hence 0.15.
  test.each<[string, ParametreDePhase, (etat: ReturnType<typeof lancer>['etat']) => unknown, unknown]>([
    ['viscosity', { grandeur: 'viscosite', valeur: 2 }, ({ props }) => props.mu * 1000, expect.closeTo(3.435, 2)],
    ['density', { grandeur: 'masse_volumique', valeur: 1100 }, ({ props }) => props.rho, expect.closeTo(1050, 0)],
    ['colour', { grandeur: 'couleur', coul: 'ffffff' }, ({ props }) => props.couleur, '#808080'],
    [
      'concentration',
      { grandeur: 'concentration', produit: 'sucres', valeur: 30 },
      ({ props }) => props.comp.sucres,
      expect.closeTo(0.15, 2),
    ],
  ])('moves on its way: %s', (_, parametre, lire, attendu) => {
    const { etat, avancer } = lancer({ duree_min: 45, parametres: [{ ...parametre, facon: 'progressif' }] })
    avancer(22.5 + 5 / 60)
    expect(lire(etat)).toEqual(attendu)
  })

  test('is told in the journal, also when the tank works it out itself', () => {
    const parametres: ParametreDePhase[] = [
      { grandeur: 'viscosite', valeur: 2, facon: 'progressif' },
      { grandeur: 'ph', valeur: 5.4 },
      { grandeur: 'masse_volumique', valeur: 1050 },
    ]
    const { sim } = lancer({ duree_min: 5, parametres }, { fonction: 'fermentation' })
    sim.pas(5)
    // The first line, the start of the phase, is dropped. The refusal comes before the imposed
    // values although density is last in the list, because refusals are journalled one by one and
    // the rest together at the end.
    expect(journal(sim).slice(1)).toEqual([
      "c, étape 1 : ρ n'est pas imposé pendant la phase « Palier » : la fermentation de la cuve le calcule déjà.",
      'c, étape 1 : imposé au contenu pendant la phase « Palier » : μ 4.87 → 2.00 mPa·s ; pH = 5.40.',
    ])
  })

  test('cannot thin out the only material there is', () => {
    // Water is the whole contents, so nothing else can take up the other 50 %. The step is tried
    // repeatedly during the minute, yet the warning must appear once.
    const { sim } = lancer({ duree_min: 5, parametres: [{ grandeur: 'concentration', produit: 'eau', valeur: 50 }] })
    sim.avancer(60, 5)
    expect(journal(sim, 'avert')).toEqual([
      "c : la concentration de Eau ne peut pas baisser, le contenu n'est fait que de cette matière.",
    ])
  })

  // 'constructor' is a name that plain objects inherit, so it checks that the lookup does not take
  // it for a property. An empty transformation blocks viscosity but not density, which needs a
  // `rho_apres` above 0.
  test.each<[PropsCuve, string, string | null]>([
    [{}, 'temperature', 'controle'],
    [{}, 'extrait', 'sans_propriete'],
    [{}, 'constructor', 'inconnu'],
    [{ transfo_active: true, transformations: [{}] }, 'viscosite', 'transformation'],
    [{ transfo_active: true, transformations: [{}] }, 'masse_volumique', null],
  ])('of a tank %j: %s is refused because %s', (props, grandeur, raison) => {
    const { cuve } = lancer({}, props)
    expect(cuve.genre === 'cuve' && raisonParametrePhase(cuve, grandeur)).toBe(raison)
  })
})
