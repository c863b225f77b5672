/*
 * Exchanger heat found from the effectiveness is checked against a second route, the logarithmic
 * mean temperature difference, and against a textbook case. The valve opening is checked by
 * feeding it back into the heat calculation. The transfer coefficients are read from the state of
 * a one-machine simulation after a single call.
 */
import { describe, expect, test } from 'vitest'
import type { NoeudAppareil, PropsAppareil } from '#sim/schema/index.ts'
import { produit, Simulation } from '../../sans_ecran.ts'
import { noeud, usine } from '../usine_essai.ts'
import { coefEchange } from './coefficient.ts'
import { chaleurEchangee, type Echange, ouvertureReglee } from './echangeur.ts'

/** Heat by the logarithmic mean of the temperature differences at both ends, W. */
function parDTLM({ Cp, Cs, UA, coCourant, Tp, Ts }: Echange, Q: number): number {
  const Tps = Tp + Q / Cp
  // What the product gains the service fluid loses; with steam, Q / Infinity is 0 and it stays at
  // Ts.
  const Tss = Ts - Q / Cs
  const [a, b] = coCourant ? [Ts - Tp, Tss - Tps] : [Ts - Tps, Tss - Tp]
  // Equal differences at both ends would give 0 / 0, so their common value stands in for the mean.
  return UA * (Math.abs(a - b) < 1e-6 ? a : (a - b) / Math.log(a / b))
}

const base: Echange = { Cp: 2000, Cs: 3000, UA: 2500, coCourant: false, Tp: 10, Ts: 90 }
test.each<[string, Partial<Echange>]>([
  ['counter-current', {}],
  ['co-current', { coCourant: true }],
  ['of equal flows', { Cs: 2000 }],
  ['fed with steam', { Cs: Number.POSITIVE_INFINITY }],
  ['that cools', { Tp: 80, Ts: 5 }],
  ['with little service fluid', { Cs: 400 }],
])('an exchanger %s gives what the logarithmic mean difference says', (_, ecart) => {
  const echange = { ...base, ...ecart }
  const Q = chaleurEchangee(echange, 1)
  expect(Q / parDTLM(echange, Q)).toBeCloseTo(1, 9)
})

test('the oil cooler of Incropera and DeWitt, example 11.1', () => {
  // 0.1 kg/s of oil from 100 to 60 °C with 0.2 kg/s of water from 30 to 40.2 °C
  const refroidisseur = { ...base, Cp: 0.1 * 2131, Cs: 0.2 * 4178, UA: 38.1 * Math.PI * 0.025 * 65.9, Tp: 100, Ts: 30 }
  // With -2 digits the tolerance is 50 W; the sign is negative because the oil gives the heat.
  expect(chaleurEchangee(refroidisseur, 1)).toBeCloseTo(-8524, -2)
})

test('the service valve holds the outlet, and steam cannot cool', () => {
  for (const echange of [base, { ...base, Cs: Number.POSITIVE_INFINITY }])
    expect(10 + chaleurEchangee(echange, ouvertureReglee(echange, 30)) / 2000).toBeCloseTo(30, 5)
  // Fully open, base only brings the product to about 59 °C, so 89 °C is out of reach.
  expect(ouvertureReglee(base, 89)).toBe(1)
  expect(chaleurEchangee({ ...base, Cs: Number.POSITIVE_INFINITY, Ts: 5 }, 1)).toBe(0)
})

describe('heat transfer coefficient', () => {
  const eau = { nom: 'Eau', rho: 998, mu: 0.001, cp: 4182, lambda: 0.6 }
  const calculer = (props: PropsAppareil, debit: number, heures = 0) => {
    const x = noeud('operation', 'x', props) as NoeudAppareil
    const sim = new Simulation(usine(x), { produits: { eau } })
    coefEchange(sim, x, produit(sim, 'eau'), debit, null, 1, heures * 3600)
    return sim.etatNoeud('x').ech
  }
  const tubes: PropsAppareil = { type_echangeur: 'tubulaire', n_tubes: 1, d_tube_mm: 20, A_m2: 1 }

  test('of water in a tube: Dittus and Boelter when it is fast, Nu 3.66 when it creeps', () => {
    const rapide = calculer(tubes, 0.5)
    const dittus = 0.023 * (rapide?.Re_p ?? 0) ** 0.8 * (rapide?.Pr_p ?? 0) ** 0.4
    // h × 0.02 m / 0.6 W/(m·K) is the Nusselt number.
    expect(Math.abs(((rapide?.h_p ?? 0) * 0.02) / 0.6 / dittus - 1)).toBeLessThan(0.15)
    expect(((calculer({ ...tubes, A_m2: 100 }, 0.001)?.h_p ?? 0) * 0.02) / 0.6).toBeCloseTo(3.66, 1)
  })

  test('of plates: two channels of 3 mm by 400 mm a side for 2 m²', () => {
    expect(calculer({}, 1)?.v_p).toBeCloseTo(1 / 998 / 0.0024, 9)
  })

  test('falls as the fouling grows', () => {
    const propre = calculer({}, 1)
    const sale = calculer({ encrassement_croissance: 1e-5 }, 1, 20)
    // 1e-5 an hour over 20 h adds 2e-4 to the resistance 1 / U.
    expect(1 / (sale?.U ?? 0) - 1 / (propre?.U ?? 0)).toBeCloseTo(2e-4, 9)
  })
})
