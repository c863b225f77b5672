/*
 * Checks how a full tank stops its feed and lets it resume. The threshold function is tested
 * alone, from the tank's settings. Small plants then run through the simulation to show which
 * lines stand still, what the log says and that a pump rests. The plant tests set the starting
 * levels around the stop level, so that a few minutes of simulated time are enough.
 */
import { describe, expect, test } from 'vitest'
import { alarmes, journal } from '#sim/moteur/sequence/journal_essai.ts'
import { conduite, noeud, organe, usine } from '#sim/moteur/usine_essai.ts'
import type { NoeudCuve, PropsCuve } from '#sim/schema/index.ts'
import { Simulation } from '../sans_ecran.ts'
import { seuilsArretAmont } from './moteur_arret_amont.ts'

// Without a resume level the gap is 5 points (90 gives 85), or half the stop level when that is 5
// or less (4 gives 2). A resume level above the stop level is cut to 0.1 below it.
test.each<[PropsCuve, ReturnType<typeof seuilsArretAmont>]>([
  [{}, null],
  [{ arret_amont_pct: 0 }, null],
  [{ arret_amont_pct: 101 }, null],
  [{ arret_amont_pct: 90 }, { arret: 90, reprise: 85 }],
  [
    { arret_amont_pct: 90, reprise_amont_pct: 95 },
    { arret: 90, reprise: 89.9 },
  ],
  [{ arret_amont_pct: 4 }, { arret: 4, reprise: 2 }],
])('%j stops and resumes at %j', (props, seuils) => {
  expect(seuilsArretAmont(noeud('cuve', 'c', props) as NoeudCuve)).toEqual(seuils)
})

describe('a tank that stops its feed', () => {
  /** Feed of 4 t/h → in-line unit → tee → tanks of 4 m³. */
  function remplir(A: PropsCuve, B: PropsCuve) {
    // The base is π m², so a height of 4/π gives 4 m³ and 1 % is about 40 kg.
    const cuve = { diametre_m: 2, hauteur_m: 4 / Math.PI }
    const sim = new Simulation(
      usine(
        noeud('source', 's', { debit_kgh: 4000 }),
        noeud('operation', 'E', { traversee: 'en_charge', cap_max_kgh: 5000 }, 2),
        noeud('jonction', 'J', {}, 4),
        noeud('cuve', 'A', { ...cuve, ...A }, 6),
        noeud('cuve', 'B', { ...cuve, ...B }, 6),
        conduite('s', 'E', { longueur_m: 1 }),
        conduite('E', 'J', { longueur_m: 1 }),
        conduite('J', 'A', { longueur_m: 1 }),
        conduite('J', 'B', { longueur_m: 1 }),
        { sim: { conduites_pleines: true } },
      ),
    )
    const debits = () => ['s>E', 'J>A', 'J>B'].map((id) => Math.round((sim.st.l[id]?.mdot ?? 0) * 3600) > 0)
    return { sim, debits }
  }

  test('holds its own line, and the source once no other tank needs it', () => {
    const { sim, debits } = remplir(
      { arret_amont_pct: 60, niveau_init_pct: 60 },
      { arret_amont_pct: 60, niveau_init_pct: 50 },
    )
    // B needs 400 kg to go from 50 to 60 %, which takes 360 s at 4 t/h: it still fills after 300
    // s.
    sim.avancer(300, 5)
    expect(debits()).toEqual([true, false, true])
    sim.avancer(600, 5)
    expect([debits(), alarmes(sim)]).toEqual([[false, false, false], []])
    // 2160 kg is 54 %, below the resume level of 55 %. One open outlet is enough to release the
    // tee and the source.
    sim.etatNoeud('A').m = 2160
    sim.avancer(60, 5)
    expect(debits()[0]).toBe(true)
    expect(journal(sim, 'ok')).toEqual([
      "A atteint 60 % : l'arrivée s'arrête (pompe, vanne ou arrivée en amont) jusqu'à ce que le niveau redescende sous 55 %.",
      "B atteint 60 % : l'arrivée s'arrête (pompe, vanne ou arrivée en amont) jusqu'à ce que le niveau redescende sous 55 %.",
      "A est redescendue à 54 % : l'arrivée reprend.",
    ])
  })

  test('leaves the source alone while a tank without a stop level takes', () => {
    const { sim, debits } = remplir({ arret_amont_pct: 50, niveau_init_pct: 60 }, {})
    sim.avancer(600, 5)
    expect(debits()).toEqual([true, false, true])
  })
})

test('the pump of a stopped line rests', () => {
  const sim = new Simulation(
    usine(
      noeud('cuve', 'a', { niveau_init_pct: 50 }),
      noeud('cuve', 'b', { niveau_init_pct: 50, arret_amont_pct: 40 }, 5),
      conduite('a', 'b', {}, [organe('pompe', 'lobes', {}, 0.1, 'P')]),
    ),
  )
  sim.avancer(30, 5)
  expect(sim.st.e.P?.vitesse_eff).toBe(0)
})
