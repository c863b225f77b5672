/*
 * Runs a tee that feeds tanks in cascade and checks how brews are counted, shared and diverted.
 * Each test builds its plant with brasser, advances it by whole hours, then compares counts,
 * masses, log lines or alarms. The source is switched at the start of each hour, so time has to
 * pass through the returned avancer for brews to stay apart. The later tests cover tanks that stop
 * early, the end of a campaign and the buffer tank.
 */
import { describe, expect, test } from 'vitest'
import { alarmes, journal } from '#sim/moteur/sequence/journal_essai.ts'
import { conduite, noeud, organe, usine } from '#sim/moteur/usine_essai.ts'
import type { PropsCascade, PropsCuve } from '#sim/schema/index.ts'
import { Simulation } from '../sans_ecran.ts'
import { lotAffiche } from './moteur_lots.ts'

/** Brews of one hour at `debit` kg/h, an hour apart → tee → tanks of 10 m³ in a batch cycle. */
function brasser(
  cascade: PropsCascade,
  cuves: Record<string, PropsCuve>,
  { debit = 2000, quantite_kg = 0, z = 0, retour = false } = {},
) {
  // A base of π m² and a height of 10/π give 10 m³, so 1 % is about 100 kg. With retour, the
  // buffer tank is pumped back to the tee instead of to the product outlet.
  const fs = usine(
    noeud('source', 's', { debit_kgh: debit, quantite_kg }),
    noeud('jonction', 'J', { cascade_sorties: true, cascade_lots_par_cuve: 4, z_base_m: z, ...cascade }, 3),
    ...Object.entries(cuves).map(([id, props]) =>
      noeud('cuve', id, { diametre_m: 2, hauteur_m: 10 / Math.PI, cycle: true, sejour_h: 5, ...props }, 6),
    ),
    noeud('produit', 'p', {}, 12),
    conduite('s', 'J', { longueur_m: 1 }),
    ...Object.keys(cuves).flatMap((id) => [
      conduite('J', id, { longueur_m: 1 }),
      retour && id === cascade.cascade_tampon
        ? conduite(id, 'J', { longueur_m: 1 }, [organe('pompe', 'lobes', { q_nom_m3h: 5 }, 0.1, 'R')])
        : conduite(id, 'p', { longueur_m: 1 }, [organe('pompe', 'lobes', { q_nom_m3h: 20 }, 0.1, `P${id}`)]),
    ]),
    { sim: { conduites_pleines: true } },
  )
  const sim = new Simulation(fs)
  const source = fs.noeuds[0]
  const avancer = (heures: number) => {
    for (let h = 0; h < heures; h++) {
      // The source runs in even hours: on from 0 to 1 h, off from 1 to 2 h. Rounding keeps small
      // time errors from shifting the pattern.
      if (source?.genre === 'source') source.props.marche = Math.round(sim.t / 3600) % 2 === 0
      sim.avancer(3600, 10)
    }
  }
  const comptes = () =>
    Object.keys(cuves).map((id) => Number((sim.etatNoeud('J').cascade_sortie?.cuves?.[id]?.lots ?? 0).toFixed(1)))
  return { sim, avancer, comptes, tee: sim.noeud('J') }
}

describe('batches for each tank', () => {
  test('change the tank between two brews, also when its recipe waits for them', () => {
    const { sim, avancer, comptes } = brasser({}, { A: {}, B: {} })
    avancer(3)
    const cuve = sim.noeud('A')
    // Two brews have flowed in after 3 h, but the second has had no pause behind it yet: the count
    // is 1 while the display already shows batch 2 of 4.
    expect([comptes(), cuve && lotAffiche(sim, cuve)]).toEqual([[1, 0], expect.objectContaining({ n: 2, N: 4 })])
    avancer(5)
    // Four brews of 2000 kg make 8000 kg, so the tank changes on the batch count, before it is
    // full.
    expect([comptes(), sim.etatNoeud('A').m]).toEqual([[4, 0], expect.closeTo(8000, -2)])
    expect(journal(sim, 'ok')).toEqual([
      ...[1, 2, 3, 4].map((n) => `A : lot ${n}/4 reçu (${n === 1 ? '2000' : '2000'} kg) depuis J.`),
      'A a reçu ses 4 lots : la cascade de J passe à la cuve suivante.',
      'Remplissage en cascade depuis J : B prend la suite de A.',
      'A remplie (lot 1, 8000 kg) : début du séjour de 5.0 h.',
    ])
  })

  test('are shared by two tanks when the first is full before; both begin anew after their work', () => {
    // a brew of 2500 kg: the tank is full at 3.4
    const { sim, avancer, comptes } = brasser({}, { A: { sejour_h: 2 }, B: { sejour_h: 2 } }, { debit: 2500 })
    avancer(8)
    // The fourth brew is split: 0.4 tops up A at about 8500 kg, and the remaining 0.6 opens the
    // count of B.
    expect(comptes()).toEqual([3.4, 0.6])
    avancer(4)
    // Two more brews go to B, 0.6 + 2 = 2.6, while A has finished its work and starts again from
    // zero.
    expect(comptes()).toEqual([0, 2.6])
    avancer(30)
    const remplies = journal(sim, 'ok').filter((ligne) => ligne.includes('début du séjour'))
    expect(remplies.length).toBeGreaterThan(4)
    for (const ligne of remplies) expect(ligne).toMatch(/, 8\d{3} kg\)/)
  })

  test('count a brew once that waited for a tank', () => {
    const { sim, avancer } = brasser(
      { cascade_lots_par_cuve: 1 },
      { A: { sejour_h: 0.6 }, B: { sejour_h: 0.6, niveau_init_pct: 95 } },
      { debit: 4000 },
    )
    avancer(24)
    // Brews start every two hours, so 24 h hold twelve, even if a tank was not free when one
    // began.
    expect(sim.etatNoeud('J').cascade_sortie?.nb_lots).toBe(12)
  })

  test('do not grow while the counting is switched off', () => {
    const { sim, avancer, tee } = brasser({}, { A: {}, B: {} })
    avancer(2)
    // The brews of hours 2, 4 and 6 run while counting is off. What may be counted is one brew
    // before and one after, 4000 kg, hence the limit of 4100.
    if (tee?.genre === 'jonction') tee.props.cascade_lots_par_cuve = 0
    avancer(5)
    if (tee?.genre === 'jonction') tee.props.cascade_lots_par_cuve = 4
    avancer(2)
    expect(sim.etatNoeud('J').cascade_sortie?.m_lots).toBeLessThan(4100)
  })
})

test('tanks that stop their feed before all batches have come go on', () => {
  // The feed stops at 50 %, about 5000 kg, so four brews of 2000 kg can never fit. The batch cycle
  // must go on without them.
  const { sim, avancer } = brasser({}, { A: { arret_amont_pct: 50 }, B: { arret_amont_pct: 50 } })
  avancer(72)
  expect(sim.etatNoeud('A').cycle?.lot).toBeGreaterThan(4)
})

test('the last tank of a campaign does not wait for brews that never come', () => {
  // 12000 kg are six brews: four fill A with 8000 kg, and B has to start its work with the last
  // two, 4000 kg.
  const { sim, avancer } = brasser({}, { A: {}, B: {} }, { quantite_kg: 12000 })
  avancer(24)
  expect(journal(sim, 'ok').filter((ligne) => ligne.includes('remplie'))).toEqual([
    expect.stringContaining('A remplie (lot 1, 80'),
    expect.stringContaining('B remplie (lot 1, 40'),
  ])
  expect(alarmes(sim)).toEqual([])
})

describe('a buffer tank', () => {
  const tampon: PropsCascade = { cascade_toutes_occupees: 'tampon', cascade_tampon: 'T', cascade_lots_par_cuve: 1 }

  test('takes the production while all are busy, and fills the first that is free', () => {
    // A is the sole working tank and stays busy for 8 h after one brew, so the following ones have
    // to go to T.
    const { sim, avancer } = brasser(tampon, { A: { sejour_h: 8 }, T: { cycle: false } }, { retour: true })
    avancer(8)
    expect(sim.etatNoeud('T').m).toBeGreaterThan(3500)
    avancer(8)
    expect(
      journal(sim)
        .filter((ligne) => /tampon|libre/.test(ligne))
        .slice(4),
    ).toEqual([
      'Cuve tampon T : lot reçu (2000 kg) ; elle garde 4.0 lot(s) en attente.',
      'A est de nouveau libre : elle reprend son tour dans la cascade de J.',
      "A est libre : elle est remplie d'abord depuis la cuve tampon T (8000 kg, ligne T>J).",
      'Toutes les cuves en cascade depuis J sont occupées : la production part vers la cuve tampon T.',
      'Cuve tampon T : lot reçu (2000 kg) ; elle garde 4.0 lot(s) en attente.',
      "La cuve tampon T est pleine : l'arrivée vers J attend qu'une cuve de la cascade se libère.",
    ])
    expect([alarmes(sim), sim.st.l['s>J']?.mdot]).toEqual([['cascade_tampon_plein', 'cascade_sortie'], 0])
  })

  test.each<[string, PropsCascade, boolean, string]>([
    ['none is chosen', { ...tampon, cascade_tampon: '' }, true, 'cascade_tampon'],
    ['no line leads back', tampon, false, 'cascade_tampon_retour'],
  ])('says that %s', (_, cascade, retour, alarme) => {
    const { sim } = brasser(cascade, { A: {}, T: { cycle: false } }, { retour })
    // One step is enough, since these alarms come from the settings and the lines, before any tank
    // is full.
    sim.pas(5)
    expect(alarmes(sim)).toContain(alarme)
  })
})
