/*
 * Checks how water quality is read, mixed, treated, discharged and reported. The first tests call
 * the quality functions on plain records; the later ones build a small plant and push mass into it
 * with `evacuer` or `ajouter`, then read the state of the receiving node and the counters. Water
 * has a density of 1000 here, so 1000 kg is exactly 1 m³ and the loads can be worked out by hand.
 */
import { describe, expect, test } from 'vitest'
import type { NoeudAppareil, PropsAppareil, PropsRebut } from '#sim/schema/index.ts'
import { ajouter, produit, qualiteDe, Simulation } from '../../sans_ecran.ts'
import type { QualiteEau } from '../etat/index.ts'
import { noeud, usine } from '../usine_essai.ts'
import { texteEcarts } from './controles_eau.ts'
import { evacuer } from './effluents.ts'
import { lireQualite, melangerQualite } from './qualite.ts'
import { abattreQualite } from './traitement_eau.ts'

const produits = {
  eau: { nom: 'Eau', rho: 1000 },
  lait: { nom: 'Lait', rho: 1000, pollution: { dco: 200000, mes: 1000 } },
}
const appareil = (props: PropsAppareil) => noeud('operation', 'x', props) as NoeudAppareil

test('a quality as the user gives it keeps the numbers', () => {
  expect(lireQualite({ ph: '7.5', fer: '', dco: null, mes: 30, autre: 1 })).toEqual({ ph: 7.5, mes: 30 })
  expect(lireQualite({ fer: '' })).toBeNull()
})

test('a load that is missing is 0, another parameter is unknown', () => {
  // Suspended solids average over both flows, (100 × 1 + 300 × 3) / 4 = 250, while pH and iron,
  // each known on one side only, keep their value undiluted.
  expect(melangerQualite({ ph: 7, mes: 100 }, 1, { fer: 2, mes: 300 }, 3)).toEqual({ ph: 7, fer: 2, mes: 250 })
  expect(melangerQualite({ mes: 100 }, 1, null, 1)).toEqual({ mes: 50 })
  const pareille = { ph: 7 }
  // `toBe` asks for the same record, not an equal one: mixing equal qualities must not create a
  // new object.
  expect(melangerQualite({ ph: 7 }, 1, pareille, 1)).toBe(pareille)
})

// A user's own value replaces the default of that parameter alone: with 75 % removal set for
// conductivity, 250 is left, yet pH still drops to 7 as in the first row.
test.each<[string, PropsAppareil, QualiteEau, QualiteEau]>([
  ['reverse osmosis', { symbole: 'osmose_inverse' }, { conductivite: 1000, ph: 7.5 }, { conductivite: 30, ph: 7 }],
  [
    'its own removal',
    { app_id: 'osmose_inverse', abattements: { conductivite: 75 } },
    { conductivite: 1000, ph: 7.5 },
    { conductivite: 250, ph: 7 },
  ],
  ['neutralisation', { app_id: 'ef_neutralisation' }, { ph: 3 }, { ph: 7.2 }],
  ['its own target', { app_id: 'ef_neutralisation', ph_cible: 6.8 }, { ph: 3 }, { ph: 6.8 }],
  ['its own shift', { app_id: 'ef_neutralisation', abattements: { ph: 0.5 } }, { ph: 3 }, { ph: 3.5 }],
  ['removal without pH', { abattements: { dco: 50 } }, { ph: 7, dco: 100 }, { ph: 7, dco: 50 }],
])('treatment by %s', (_, props, avant, apres) => expect(abattreQualite(appareil(props), avant)).toEqual(apres))

test('what a treatment removes leaves with its losses', () => {
  const x = appareil({ abattements: { mes: 80 }, perte_typ: 10, effluent_vers: 'r' })
  const sim = new Simulation(usine(x, noeud('rebut', 'r')), { produits })
  evacuer(sim, x, 100, { ...produit(sim, 'eau'), qualite: { mes: 100, ph: 8 } })
  // The yield is 0.9 and the treated water keeps 20 mg/L, so the 10 % lost carries (100 - 0.9 ×
  // 20) / 0.1 = 820. pH is no load and passes unchanged.
  expect(sim.etatNoeud('r').props.qualite).toEqual({ mes: expect.closeTo(820, 9), ph: 8 })
})

describe('a discharge', () => {
  const recevoir = (props: PropsRebut, ...flux: [number, QualiteEau][]) => {
    const r = noeud('rebut', 'r', props)
    const sim = new Simulation(usine(r), { produits })
    for (const [m3, qualite] of flux) ajouter(sim, r, 1000 * m3, { ...produit(sim, 'eau'), qualite }, 'in')
    sim.pas(5)
    return sim
  }

  test('to the river adds up its loads and is judged by its mean', () => {
    const sim = recevoir(
      { destination: 'riviere', qualite_limite: { dco: 125, ph_max: 8.5 } },
      [1, { dco: 100 }],
      [1, { dco: 300, ph: 9 }],
    )
    // 100 g and 300 g in two inflows of 1 m³ make 0.4 kg and a mean of 200 mg/L. The first inflow
    // has no pH, so the mean starts at the 9 of the second.
    expect(sim.kpi.rejets?.dco).toBeCloseTo(0.4, 9)
    expect(sim.kpi.eau_rejetee_m3).toBeCloseTo(2, 9)
    expect(sim.etatNoeud('r').q24?.dco).toBe(200)
    expect(sim.etatNoeud('r').qualite_ecarts).toEqual([
      { k: 'ph', v: 9, lim: 8.5, sens: 'max' },
      { k: 'dco', v: 200, lim: 125, sens: 'max' },
    ])
    sim.avancer(6 * 3600, 5)
    // The volume behind the 24-hour mean fades exponentially with a time constant of one day.
    expect(sim.etatNoeud('r').v24).toBeCloseTo(2 * Math.exp(-sim.t / 86400), 6)
  })

  test('of waste is no discharge of water', () => {
    const sim = recevoir({}, [1, { dco: 500 }])
    expect([sim.kpi.eau_rejetee_m3, sim.kpi.rejets]).toEqual([0, {}])
  })
})

test('lost milk carries the load of milk', () => {
  const sim = new Simulation(usine(), { produits })
  // The measured 5 mg/L wins over the 1000 of the product's pollution, which only fills in the
  // missing `dco`.
  expect(qualiteDe({ ...produit(sim, 'lait'), qualite: { ph: 6.7, mes: 5 } })).toEqual({ ph: 6.7, mes: 5, dco: 200000 })
})

// The third row needs its extra decimals to show that the value is not simply the limit. pH has no
// unit, hence the two spaces in its text.
test.each([
  ['turbidite', 0.8, 0.5, 'Turb. 0.800 NTU > 0.500'],
  ['mes', 10.4, 10, 'MES 10.4 mg/L > 10'],
  ['mes', 10.00001, 10, 'MES 10.0000 mg/L > 10'],
  ['ph', 9.2, 8.5, 'pH 9.20  > 8.50'],
])('%s of %d against %d reads "%s"', (k, v, lim, texte) => {
  expect(texteEcarts(new Simulation(usine()), [{ k, v, lim, sens: 'max' }])).toBe(texte)
})
