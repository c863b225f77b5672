/*
 * Checks how a machine changes the mass fractions of what enters it: reactions, then the split
 * into product and reject, then draw-offs, and last all three together through the outlet. The
 * cases call the calculations directly, without running a time step. One simulation serves them
 * for its catalogue and for finding where draw-offs lead.
 */
import { describe, expect, test } from 'vitest'
import type { NoeudAppareil, PropsAppareil } from '#sim/schema/index.ts'
import { partCoupes, partSoutirages, produit, Simulation } from '../../sans_ecran.ts'
import type { Composition } from '../etat/index.ts'
import { noeud, usine } from '../usine_essai.ts'
import { convertir } from './conversions.ts'
import { propsSortie } from './index.ts'
import { separation } from './separation.ts'

const appareil = (props: PropsAppareil) => noeud('operation', 'x', props) as NoeudAppareil
const vers = ['a', 'b', 'c'].map((id) => noeud('rebut', id))
/**
 * Nodes a, b and c must exist here, since partSoutirages drops a draw-off whose target it cannot
 * find.
 */
const sim = new Simulation(usine(...vers))
const flux = (comp: Composition, T = 20) => ({ ...produit(sim, 'brut'), comp, T })
const proche = (comp: Composition) =>
  Object.fromEntries(Object.entries(comp).map(([id, part]) => [id, expect.closeTo(part, 4)]))

describe('reactions', () => {
  test.each([
    // 0.01 of water feeds only 0.05 of the 0.10 that could take 20 % more mass
    [
      'mass gained from water',
      { de: 'A', vers: 'B', facteur: 1.2 },
      { A: 0.1, eau: 0.01, C: 0.89 },
      { A: 0.05, B: 0.06, eau: 0, C: 0.89 },
    ],
    [
      'mass given off',
      { de: 'A', vers: 'B', facteur: 0.4, prise: 'co2' },
      { A: 0.5, C: 0.5 },
      { B: 0.2, co2: 0.3, C: 0.5 },
    ],
    // CuO + H2SO4: 1.233 kg of acid per kg, of which there is half
    [
      'scarce reagent',
      { de: 'CuO', vers: 'CuSO4', consomme: { acide: 1.2 } },
      { CuO: 0.1, acide: 0.06, eau: 0.84 },
      { CuO: 0.05, CuSO4: 0.05, sulfates: 0.06, eau: 0.84 },
    ],
  ])('%s', (_, reaction, avant, apres) => {
    const { comp } = convertir(appareil({ conversions: [reaction] }), flux(avant))
    // A constituent that is used up must vanish from the composition, not stay there as 0.
    expect(comp).toEqual(proche(Object.fromEntries(Object.entries(apres).filter(([, part]) => part > 0))))
  })

  test('without its reagent nothing changes, not even the record', () => {
    const entrant = flux({ A: 1 })
    // The reagent is absent, A turns into itself, and constructor is a name that plain objects
    // inherit, not a constituent of the feed.
    const conversions = [
      { de: 'A', vers: 'B', consomme: { acide: 1 } },
      { de: 'A', vers: 'A' },
      { de: 'constructor', vers: 'B' },
    ]
    // The very same record must come back: propsSortie reads it as the sign that nothing was
    // converted.
    expect(convertir(appareil({ conversions }), entrant)).toBe(entrant)
  })
})

test('a separation splits each constituent between product and reject', () => {
  const x = appareil({ separation: { A: 90 } })
  // B has no setting and is kept whole: 0.5 × 0.9 + 0.5 = 0.95, of which A is 0.45 / 0.95 =
  // 0.4737.
  expect(separation(x, flux({ A: 0.5, B: 0.5 }))).toEqual({
    y: expect.closeTo(0.95, 9),
    sortie: proche({ A: 0.4737, B: 0.5263 }),
    rejet: { A: expect.closeTo(1, 9) },
  })
})

test('a reject is whole, also when mixing has dropped traces from the feed', () => {
  // With y at about 0.999899, dividing the reject by 1 - y would give about 0.99.
  expect(separation(appareil({ separation: { A: 99.99 } }), flux({ A: 1 - 1e-6 }))?.rejet).toEqual({ A: 1 })
})

/**
 * The cuts are listed out of order because couper sorts them by T_debut; the one without T_fin is
 * the bottom cut.
 */
const colonne = (bas = true): PropsAppareil => ({
  coupes_tbp: true,
  soutirages: [
    { vers: 'b', T_debut: 240, T_fin: 350 },
    { vers: 'a', T_debut: 180, T_fin: 240 },
    ...(bas ? [{ vers: 'c', T_debut: 350 }] : []),
  ],
})
const brut = { gpl: 0.05, essence: 0.2, kerosene: 0.15, gazole: 0.25, residu: 0.34, eau: 0.01 }

describe('draw-offs', () => {
  test.each<[string, PropsAppareil, Composition, number, number[]]>([
    [
      'half, then half of the rest',
      { soutirages: ['a', 'b'].map((vers) => ({ vers, constituants: { A: 50 } })) },
      { A: 1 },
      20,
      [0.5, 0.25],
    ],
    ['diesel all vaporised at 350 °C', colonne(), { gazole: 1 }, 330, [1]],
    ['diesel 80/110 vaporised at 320 °C', colonne(), { gazole: 1 }, 300, [80 / 110, 30 / 110]],
    ['without a bottom cut the rest leaves at the top', colonne(false), { gazole: 1 }, 300, [80 / 110]],
    [
      'a cut that leads nowhere takes nothing',
      { coupes_tbp: true, soutirages: [{ vers: 'zzz', T_debut: 180, T_fin: 240 }] },
      brut,
      340,
      [],
    ],
    [
      'two cuts of one range share it',
      { coupes_tbp: true, soutirages: ['a', 'b'].map((vers) => ({ vers, T_debut: 180, T_fin: 240 })) },
      { kerosene: 1 },
      340,
      [0.5, 0.5],
    ],
  ])('%s', (_, props, comp, T, parts) => {
    const partage = partSoutirages(sim, appareil(props), flux(comp, T))
    // Stripping adds 20 °C by default, so crude at 300 °C vaporises up to 320 °C: (320 - 240) /
    // (350 - 240) = 80/110 of the diesel. A draw-off that takes nothing is left out of the list.
    expect(partage?.parts.map(({ f }) => f)).toEqual(parts.map((f) => expect.closeTo(f, 9)))
    expect(partage?.f_reste).toBeCloseTo(1 - parts.reduce((somme, f) => somme + f, 0), 9)
  })

  test.each([340, 250, 100])('every constituent of a crude at %d °C leaves the column somewhere', (T) => {
    const { parts, f_reste, reste } = partCoupes(appareil(colonne()), brut, T)
    const sorti: Composition = {}
    // Each composition adds up to 1 within its own stream, so f turns it back into fractions of
    // the crude. Water has no boiling range and must turn up in the rest.
    for (const { f, comp } of [...parts, { f: f_reste, comp: reste }])
      for (const id in comp) sorti[id] = (sorti[id] ?? 0) + f * (comp[id] ?? 0)
    expect(sorti).toEqual(proche(brut))
  })
})

test('the outlet shows what reactions, separation and draw-offs leave', () => {
  // Half of A reacts, C is all rejected and B is all drawn off, which leaves A 0.2 and water 0.4,
  // or 1/3 and 2/3.
  const x = appareil({
    conversions: [{ de: 'A', vers: 'B', rendement_pct: 50 }],
    separation: { C: 0 },
    soutirages: [{ vers: 'a', constituants: { B: 100 } }],
    phase_sortie: 'boue',
  })
  expect(propsSortie(sim, x, flux({ A: 0.4, C: 0.2, eau: 0.4 }))).toMatchObject({
    id: 'brut',
    phase: 'boue',
    comp: proche({ A: 1 / 3, eau: 2 / 3 }),
  })
})
