/*
 * Checks the conversion between doses and mass flows, then two plants in which a pump or a source
 * follows the line `s>t`. The conversions are tried both ways with fixed numbers. `doser` builds
 * the plant with the pump settings of each test, which then reads line flows, pump state and
 * alarms after some simulated time.
 */
import { expect, test } from 'vitest'
import type { PropsPompe, UniteRapport } from '#sim/schema/index.ts'
import { Simulation } from '../../sans_ecran.ts'
import { conduite, noeud, organe, usine } from '../usine_essai.ts'
import { debitRapport, debitSource, rapportObtenu } from './dosage.ts'
import { alarmes } from './journal_essai.ts'

// 10 m³/h of a liquid of 1100 kg/m³; what is dosed has 1200 kg/m³
const maitre = { Q: 10 / 3600, m: 11000 / 3600 }

// Without a unit the dose is taken as kg/kg. Only the units that measure the dosed liquid by
// volume use its density: 11 L/h at 1200 kg/m³ make 13.2 kg/h.
test.each<[UniteRapport | undefined, number, number]>([
  ['kg_kg', 0.01, 110],
  [undefined, 0.01, 110],
  ['pct', 2, 220],
  ['g_hL', 50, 5], // 100 hL/h
  ['mL_L', 3, 36], // 30 L/h
  ['L_kg', 0.001, 13.2], // 11 L/h
])('a dose in %s of %d is %d kg/h, and back', (unite, dose, kgh) => {
  expect(debitRapport(dose, unite, maitre, 1200) * 3600).toBeCloseTo(kgh, 9)
  expect(rapportObtenu(kgh / 3600, unite, maitre, 1200)).toBeCloseTo(dose, 9)
})

const doser = (pompe: PropsPompe, debit_kgh = 10000) =>
  new Simulation(
    usine(
      noeud('source', 's', { debit_kgh }),
      noeud('source', 'proportionnelle', {
        mode: 'proportionnel',
        suit_ligne: 's>t',
        rapport: 1,
        unite_rapport: 'pct',
      }),
      noeud('cuve', 'additif', { niveau_init_pct: 80, diametre_m: 1 }),
      noeud('cuve', 't', { diametre_m: 6 }, 5),
      conduite('s', 't'),
      conduite('proportionnelle', 't'),
      conduite('additif', 't', { dn_mm: 15 }, [
        organe(
          'pompe',
          'doseuse',
          { regulation: { grandeur: 'rapport', maitre: 's>t', ...pompe.regulation }, ...pompe },
          0.1,
          'P',
        ),
      ]),
      { sim: { conduites_pleines: true } },
    ),
  )

test('a dosing pump follows its master line', () => {
  // 50 g/hL of 10 m³/h is 5 kg/h, about a twentieth of what this pump can move.
  const sim = doser({ q_nom_m3h: 0.1, regulation: { grandeur: 'rapport', maitre: 's>t', rapport: 50, unite: 'g_hL' } })
  sim.avancer(600, 1)
  expect((sim.st.l['additif>t']?.mdot ?? 0) * 3600).toBeCloseTo(5, 1)
  // The average includes the start, when the loop had not settled, so a precision of -1 allows it
  // to be off by up to 5.
  expect(sim.st.e.P?.dose_moy).toBeCloseTo(50, -1)
  const [source, proportionnelle] = sim.fs.noeuds
  if (source?.genre !== 'source' || proportionnelle?.genre !== 'source') return
  expect(debitSource(sim, proportionnelle)).toBeCloseTo(100, 6)
  source.props.debit_kgh = 0
  // The smoothed target must fall below 0.001 kg/h before the loop sets its output to 0. Shrinking
  // by a fifth each second, it takes some 39 s from 5 kg/h.
  sim.avancer(120, 1)
  expect(sim.st.e.P?.vitesse_eff).toBe(0)
})

test('a doser that is too small is told after a minute', () => {
  // At most about 4 kg/h against 5 wanted is 20 % short, beyond the 10 % tolerated.
  const sim = doser({
    q_nom_m3h: 0.004,
    regulation: { grandeur: 'rapport', maitre: 's>t', rapport: 50, unite: 'g_hL' },
  })
  // The shortfall must last more than 60 s: after 50 s it is too early, after 110 s it is due.
  sim.avancer(50, 1)
  expect(alarmes(sim)).not.toContain('sous_dosage')
  sim.avancer(60, 1)
  expect(alarmes(sim)).toContain('sous_dosage')
})
