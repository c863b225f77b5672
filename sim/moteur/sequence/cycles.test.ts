/*
 * Runs a small plant through whole batch cycles and checks what the tank's state, the journal and
 * the alarms say afterwards. `lancer` builds source, tank and pump, and each test changes only the
 * settings it is about, then lets simulated time pass. The table in the middle checks
 * `dureeSejour` without running anything. The last part drives a lone tank through viscosity
 * changes; there the calls build on each other, because the tank keeps its progress between them.
 */
import { describe, expect, test } from 'vitest'
import type { PropsCuve, TransformationDeCuve } from '#sim/schema/index.ts'
import { dureeSejour, Simulation } from '../../sans_ecran.ts'
import { conduite, noeud, organe, usine } from '../usine_essai.ts'
import { alarmes, journal } from './journal_essai.ts'

/** Feed of 10 t/h → tank of 10 m³ in a batch cycle → product. */
function lancer(props: PropsCuve, { quantite_kg = 0, marche = true } = {}) {
  // The height makes the volume π · 1² · 10/π = 10 m³, so 1 % of level is 0.1 m³. `props` comes
  // last so that a test can override any default.
  const cuve = noeud('cuve', 'c', { diametre_m: 2, hauteur_m: 10 / Math.PI, cycle: true, sejour_h: 1, ...props })
  const sim = new Simulation(
    usine(
      noeud('source', 's', { debit_kgh: 10000, quantite_kg }),
      cuve,
      noeud('produit', 'p', {}, 10),
      conduite('s', 'c', { longueur_m: 1 }),
      conduite('c', 'p', { longueur_m: 1 }, [organe('pompe', 'lobes', { q_nom_m3h: 20, marche }, 0.1, 'P')]),
      { sim: { conduites_pleines: true } },
    ),
  )
  // `cycle` is a function because `etatCycle` creates the cycle only when first asked for; a value
  // taken here could still be undefined.
  return { sim, etat: sim.etatNoeud('c'), cycle: () => sim.etatNoeud('c').cycle }
}

describe('a tank in a batch cycle', () => {
  test('fills, holds and empties', () => {
    const { sim, cycle } = lancer({ remplissage_max_pct: 90 })
    sim.avancer(8 * 3600, 5)
    // `lot` goes up when a filling ends, so 4 means that the fourth batch is in the tank, not that
    // it has been sent on.
    expect(cycle()?.lot).toBe(4)
    expect(journal(sim, 'ok').slice(0, 5)).toEqual([
      "c atteint son remplissage maximal (90 % du volume, volume utile 9.00 m³) : son alimentation s'arrête.",
      'c remplie (lot 1, 9000 kg) : début du séjour de 1.0 h.',
      "Séjour de 1.0 h écoulé dans c : le lot 1 part vers l'étape suivante.",
      'c est vidée (lot 1 transféré) : prête pour un nouveau remplissage.',
      expect.stringContaining('remplissage maximal'),
    ])
  })

  test('takes a small batch as it is once nothing more comes, and sends it on', () => {
    // 400 kg at 10000 kg/h arrive within 2.4 min, and the wait of 5 min counts from the last
    // arrival. The filling therefore ends near 7.4 min, between the two checks at 7 and 8 min.
    const { sim, cycle, etat } = lancer({ cycle_attente_min: 5 }, { quantite_kg: 400 })
    sim.avancer(7 * 60, 5)
    expect(cycle()?.phase).toBe('remplissage')
    sim.avancer(60, 5)
    expect(cycle()).toMatchObject({ phase: 'sejour', lot: 1 })
    sim.avancer(2 * 3600, 5)
    // Emptying ends at the default 2 % of 10 m³, about 200 kg.
    expect(etat.m).toBeLessThan(210)
  })

  // Neither tank receives the 1 kg that normally has to come before a filling may end. The first
  // counts as full at once; the second stands at 60 %, below the default 85 %, and goes on when
  // the wait of 10 min is over.
  test.each<[string, PropsCuve]>([
    ['its full level', { remplissage_max_pct: 60, niveau_init_pct: 60 }],
    ['its stop level', { arret_amont_pct: 50, niveau_init_pct: 60 }],
  ])('that starts at %s does not wait for more', (_, props) => {
    const { sim, cycle } = lancer(props)
    sim.avancer(3 * 3600, 5)
    expect(cycle()?.lot).toBeGreaterThan(0)
  })

  test('is empty when nothing more reaches its side outlet', () => {
    // The outlet at 0.4 m keeps about 1.26 m³, or 12.6 %, in the tank. The level never gets down
    // to 2 %, so only the mass available at the outlet can end the emptying.
    const { sim, cycle } = lancer({ h_sortie_m: 0.4 })
    sim.avancer(8 * 3600, 5)
    expect(cycle()?.lot).toBe(4)
  })

  test('tells when it cannot empty', () => {
    // From 80 % the tank is full after about 3 min, holds for 1 h, and is told to be stuck once
    // 900 s pass without losing mass: well within 2 h.
    const { sim } = lancer({ niveau_init_pct: 80 }, { marche: false })
    sim.avancer(2 * 3600, 5)
    expect(alarmes(sim)).toEqual(['cycle_vidange'])
  })
})

// A set time wins over all else, the programme comes next, then 7 days for a fermenter, else 2 h.
// A negative programme step counts as 0: 2 + 0 + 3 = 5 h.
test.each<[PropsCuve, number]>([
  [{}, 2],
  [{ sejour_h: 5 }, 5],
  [{ fonction: 'fermentation' }, 168],
  [{ programme_actif: true, programme: [{ duree_h: 2 }, { duree_h: -1 }, { duree_h: 3 }] }, 5],
])('%j holds for %d h', (props, heures) => {
  const cuve = noeud('cuve', 'c', props)
  expect(cuve.genre === 'cuve' && dureeSejour(cuve)).toBe(heures * 3600)
})

describe('transformations', () => {
  // Both temperature ranges include 76 °C, so at that temperature the malt alone decides whether
  // the second one may run.
  const epaissir: TransformationDeCuve = { nom: 'Empesage', T_min: 75, duree_min: 15, mu_apres_mpas: 3000 }
  const fluidifier: TransformationDeCuve = {
    nom: 'Liquéfaction',
    agent: 'malt',
    conc_min_pct: 3,
    T_min: 60,
    T_max: 90,
    duree_min: 20,
    mu_apres_mpas: 80,
    rho_apres: 1060,
  }
  function cuire(transformations: TransformationDeCuve[]) {
    const sim = new Simulation(
      usine(noeud('cuve', 'c', { niveau_init_pct: 50, transfo_active: true, transformations })),
    )
    const etat = sim.etatNoeud('c')
    return (minutes: number, T: number, malt = 0) => {
      // The spread keeps the viscosity and density reached so far; only temperature and
      // composition are set anew.
      etat.props = { ...etat.props, T, comp: { eau: 1 - malt, malt } }
      for (let i = 0; i < minutes; i++) sim.pas(60)
      return { sim, etat, mu: etat.props.mu * 1000 }
    }
  }

  test('follow each other while their conditions hold', () => {
    const chauffer = cuire([epaissir, fluidifier])
    // 70 °C is short of the 75 °C needed, so the viscosity stays at its starting value.
    expect(chauffer(30, 70).mu).toBeCloseTo(1, 9)
    expect(chauffer(5, 76).mu).toBeCloseTo(3000 ** (1 / 3), 6) // by equal factors
    expect(chauffer(10, 76).mu).toBeCloseTo(3000, 6)
    expect(chauffer(30, 76).mu).toBeCloseTo(3000, 6) // without malt
    // Half of the 20 min is done, and by equal factors half way from 3000 to 80 is √(3000 · 80) ≈
    // 490.
    expect(chauffer(10, 76, 0.05).mu).toBeCloseTo(Math.sqrt(3000 * 80), 6)
    // 95 °C is above `T_max`: progress stops but is not lost, so the next 10 min are enough to
    // finish.
    expect(chauffer(10, 95, 0.05).mu).toBeCloseTo(Math.sqrt(3000 * 80), 6)
    const { mu, etat, sim } = chauffer(10, 76, 0.05)
    expect([mu, etat.props.rho]).toEqual([expect.closeTo(80, 9), 1060])
    // The list is exact: the wait without malt writes nothing, and going on after the interruption
    // does not announce a second start.
    expect(journal(sim)).toEqual([
      'c : « Empesage » commence (76.0 °C).',
      'c : « Empesage » terminée, viscosité 3000 mPa·s.',
      'c : « Liquéfaction » commence (76.0 °C).',
      'c : « Liquéfaction » interrompue (température ou concentration hors des conditions).',
      'c : « Liquéfaction » terminée, viscosité 80 mPa·s.',
    ])
    // With only 10 kg left the batch counts as gone, and both transformations must be ready to
    // start over.
    etat.m = 10
    sim.pas(60)
    expect(etat.transfos?.map(({ X }) => X)).toEqual([0, 0])
  })

  test('that change no viscosity name the one that is there', () => {
    const { sim } = cuire([{ nom: 'Repos', duree_min: 1 }])(1, 20)
    expect(journal(sim)[1]).toBe('c : « Repos » terminée, viscosité 1 mPa·s.')
  })
})
