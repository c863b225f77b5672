/*
 * Checks how filters choose their discharge mode and cake capacity, then runs a small plant to see
 * the cake build up and drop. The first two tables need no simulation. The other tests each build
 * a fresh plant through `filtrer`, advance it in steps of 5 s and read the filter state, the
 * journal or the mass balance. With the default feed of 1000 kg/h and a loss of 10 %, about 100 kg
 * of cake forms per hour, and the expected times follow from that.
 */
import { describe, expect, test } from 'vitest'
import { alarmes, journal } from '#sim/moteur/sequence/journal_essai.ts'
import { conduite, noeud, usine } from '#sim/moteur/usine_essai.ts'
import type { NoeudAppareil, PropsAppareil, PropsSource } from '#sim/schema/index.ts'
import { extensionsMoteur, masseTenue, Simulation } from '../sans_ecran.ts'
import { capaciteGateau, modeGateau } from './reglages.ts'

const appareil = (props: PropsAppareil) => noeud('operation', 'F', props, 5) as NoeudAppareil

// The explicit `gateau` setting wins over the equipment list, whereas `mode` cannot make a filter
// press continuous. The id `constructor` checks that a key inherited by every plain object is not
// taken for a listed filter.
test.each<[PropsAppareil, string]>([
  [{}, ''],
  [{ app_id: 'filtre_presse', mode: 'continu' }, 'cycle'],
  [{ app_id: 'filtre_presse', gateau: 'continu' }, 'continu'],
  [{ app_id: 'filtre_presse', gateau: 'aucun' }, ''],
  [{ app_id: 'filtre_presse', traversee: 'en_charge' }, ''],
  [{ app_id: 'presse_a_vis' }, 'continu'],
  [{ app_id: 'presse_a_vis', mode: 'discontinu' }, 'cycle'],
  [{ op_type: 'filtration_op' }, 'continu'],
  [{ app_id: 'constructor' }, ''],
])('%j discharges its cake: %s', (props, mode) => expect(modeGateau(appareil(props))).toBe(mode))

// At 2000 kg/h the default is 500 kg for a cake of rejects and 2000 kg for a cake of product; a
// capacity that is set replaces both.
test.each<[PropsAppareil, number]>([
  [{ app_id: 'filtre_presse', cap_max_kgh: 2000 }, 500],
  [{ app_id: 'ef_filtre_presse_boues', cap_max_kgh: 2000 }, 2000],
  [{ app_id: 'filtre_presse', gateau_max_kg: 80 }, 80],
])('%j holds %d kg of cake', (props, kg) => expect(capaciteGateau(appareil(props))).toBe(kg))

describe('a filter press', () => {
  /** Feed → filter of 2 t/h with 10 % of cake → filtrate; the cake goes to `g`. */
  function filtrer(props: PropsAppareil = {}, source: PropsSource = {}) {
    const sim = new Simulation(
      usine(
        noeud('source', 's', { debit_kgh: 1000, ...source }),
        appareil({
          app_id: 'filtre_presse',
          cap_max_kgh: 2000,
          perte_min: 10,
          perte_typ: 10,
          perte_max: 10,
          effluent_vers: 'g',
          sejour_min: 0.5,
          z_base_m: 1,
          ...props,
        }),
        noeud('produit', 'p', {}, 10),
        noeud('rebut', 'g', {}, 10),
        conduite('s', 'F', { longueur_m: 1 }),
        conduite('F', 'p', { longueur_m: 1 }),
        { sim: { conduites_pleines: true } },
      ),
    )
    // Taken before the first step: the mass held at the start plus what was fed in, less what is
    // held now, must come to zero.
    const tenue = masseTenue(sim)
    const etat = sim.etatNoeud('F')
    return { sim, etat, g: sim.etatNoeud('g'), manque: () => tenue + sim.kpi.introduit - masseTenue(sim) }
  }

  test('keeps its cake until the chambers are full, then stops to drop it', () => {
    const { sim, etat, g, manque } = filtrer({ gateau_max_kg: 50 })
    sim.avancer(1800, 5)
    // Half an hour brings 500 kg, hence up to 50 kg of cake, a little less for what is still under
    // way. A precision of -1 accepts a gap below 5 kg.
    expect([g.m, etat.gateau?.m]).toEqual([0, expect.closeTo(45, -1)])
    sim.avancer(5 * 60, 5)
    expect([etat.etat, sim.st.l['s>F']?.mdot, g.m > 10]).toEqual(['debatissage', 0, true])
    sim.avancer(10 * 60, 5)
    expect([etat.n_debat, manque()]).toEqual([1, expect.closeTo(0, 6)])
    expect(journal(sim)[0]).toMatch(
      /^Débâtissage de F : chambres pleines \(5\d kg de gâteau\) ; l'arrivée attend 10 min\.$/,
    )
  })

  // The 300 kg batch leaves 30 kg, far from full chambers, so the end of the arrival triggers the
  // drop. In the second run at most 1 kg arrives, which cannot exceed the least cake worth a stop,
  // even though the filtration time is over.
  test('drops a small cake at the end of a batch, but not a few grams', () => {
    const { sim, g } = filtrer({}, { quantite_kg: 300 })
    sim.avancer(2 * 3600, 5)
    expect([g.m, journal(sim)[0]]).toEqual([expect.closeTo(30, 0), expect.stringContaining('fin du lot')])
    const traces = filtrer({ gateau_part: 'sortie', filtration_max_min: 5 }, { debit_kgh: 2 })
    traces.sim.avancer(1800, 5)
    expect(traces.etat.n_debat).toBe(0)
  })

  // Twice the throughput arrives; the inlet has to close before anything overflows.
  test('lets its inlet wait when it does not keep up', () => {
    const { sim, etat } = filtrer({}, { debit_kgh: 4000 })
    sim.avancer(1800, 5)
    expect(etat.deborde).toBe(0)
    expect(journal(sim, 'info')[0]).toContain("F n'avale pas ce qui arrive (cadence 2000 kg/h)")
  })

  test('whose cake is the product delivers it at least every hour', () => {
    const { sim, etat, manque } = filtrer({ gateau_part: 'sortie' })
    // Long enough for one discharge after an hour of filtration, too short for a second.
    sim.avancer(85 * 60, 5)
    expect(etat.n_debat).toBe(1)
    expect(manque()).toBeCloseTo(0, 6)
    expect(alarmes(sim)).toEqual([])
  })

  test('shows how full it is', () => {
    const { sim } = filtrer({ gateau_max_kg: 50 })
    sim.avancer(900, 5)
    const F = sim.noeud('F')
    // A quarter of an hour gives 25 kg of cake for 50 kg of room.
    expect(F && extensionsMoteur.remplissageAffiche?.(sim, F)).toBeCloseTo(0.5, 1)
    expect(F && extensionsMoteur.couleurGateau?.(sim, F)).toMatch(/^#/)
  })
})
