/*
 * Runs small plants and checks what the simulation keeps of them: alarms and journal, trend lists,
 * breakdowns and the production target. Two tests move sim.t themselves and call alarme,
 * expirerAlarmes or tirerPanne directly; the other three take steps of 5 s, from which their
 * expected numbers follow.
 */
import { expect, test } from 'vitest'
import { txSim } from '#sim/schema/index.ts'
import { Simulation } from '../sans_ecran.ts'
import { alarme, expirerAlarmes } from './alarmes.ts'
import { tirerPanne } from './pannes.ts'
import { conduite, convoyeur, noeud, usine } from './usine_essai.ts'

test('an alarm that comes and goes is written down once in five minutes', () => {
  const sim = new Simulation(usine())
  const a = (t: number, vraie: boolean) => {
    sim.t = t
    sim._npas += 1
    if (vraie) alarme(sim, 'niv_haut', 'avert', 'c', txSim('Niveau %s', 'Level %s'), [`${t}`])
    expirerAlarmes(sim)
    return [sim.alarmes.get('niv_haut|c')?.args[0], sim.journal.length]
  }
  // The five minutes count from the alarm's disappearance: 310 is 300 s after it was gone at 10
  // and adds no line, while 616 is 301 s after 315 and does. The arguments are refreshed even when
  // nothing is written.
  expect([a(0, true), a(5, true), a(10, false), a(310, true), a(315, false), a(616, true)]).toEqual([
    ['0', 1],
    ['5', 1],
    [undefined, 1],
    ['310', 1],
    [undefined, 1],
    ['616', 2],
  ])
  expect(sim.alarmes.get('niv_haut|c')?.t).toBe(616)
})

test('trends thin out, and a new object joins them', () => {
  const fs = usine(noeud('cuve', 'a', { niveau_init_pct: 50 }))
  const sim = new Simulation(fs)
  sim.avancer(2400 * 5, 5)
  expect([sim.tendances.t.length, sim.tendances.pas]).toEqual([2400, 5])
  fs.noeuds.push(noeud('cuve', 'b', { niveau_init_pct: 20 }))
  sim.construire()
  sim.pas(5)
  const { t, pas, series } = sim.tendances
  // The step at 12005 s makes sample 2401, one over the limit. Thinning keeps 5, 15 and so on to
  // 11995, which are 1200, and the new one; the period doubles to 10 s.
  expect([t.length, pas, t[0], t[1], t.at(-1)]).toEqual([1201, 10, 5, 15, 12005])
  expect(Object.values(series).every((serie) => serie.length === t.length)).toBe(true)
  expect(series['b:niveau']?.slice(-2)).toEqual([null, expect.closeTo(20, 9)])
})

test('series stand in the order of the schematic and have a value for every time, those of a damaged file too', () => {
  const sources = ['a', 'b', 'c'].map((id) => noeud('source', id))
  const lignes = [conduite('a', 'p'), convoyeur('b', 'p'), conduite('c', 'p')]
  const sim = new Simulation(usine(...sources, noeud('produit', 'p', {}, 5), ...lignes))
  sim.avancer(10, 5)
  const cles = ['p:masse', 'a>p:debit', 'b>p:debit', 'c>p:debit', 'kpi:produit', 'kpi:introduit']
  expect(Object.keys(sim.tendances.series)).toEqual(cles)
  const fichier = sim.exporterEtat()
  // After two samples one series is left a value short and another belongs to no object; two more
  // steps must bring them all to 4.
  Object.assign(fichier.tendances.series, { 'b>p:debit': [1], 'parti:debit': [] })
  sim.importerEtat(fichier)
  sim.avancer(10, 5)
  expect(Object.values(sim.tendances.series).map((serie) => serie.length)).toEqual([...cles, 'parti'].map(() => 4))
})

test('breakdowns take the time that the availability leaves', () => {
  const sim = new Simulation(usine(noeud('operation', 'm')))
  const machine = sim.fs.noeuds[0]
  if (!machine) return
  const etat = sim.etatNoeud('m')
  let arret = 0
  const heures = 20000
  for (sim.t = 0; sim.t < heures * 3600; sim.t += 60) {
    tirerPanne(sim, machine, etat, 0.8)
    if (etat.panne_fin > sim.t) arret += 60
  }
  // half of the lost 20 % are breakdowns, 20 minutes each
  expect(arret / 3600 / heures).toBeCloseTo(0.1, 2)
  // 0.1 h lost per hour in pieces of a third of an hour makes 0.3 breakdowns per hour, about 6000
  // in all, more than the journal holds.
  expect(sim.nb_pannes / heures).toBeCloseTo(0.3, 2)
  expect(sim.journal.length).toBe(5000) // the journal forgets, the count does not
})

test('a target is reached once', () => {
  const sim = new Simulation(
    usine(
      noeud('source', 's', { debit_kgh: 3600 }),
      noeud('produit', 'p', { objectif_kg: 50 }, 5),
      conduite('s', 'p'),
      {
        sim: { conduites_pleines: true },
      },
    ),
  )
  sim.avancer(100, 5)
  // At 1 kg/s through full pipes a step brings 5 kg, so the tenth, which starts at 45 s, completes
  // the 50 kg.
  expect(sim.kpi.t_objectif).toBe(45)
  expect(sim.journal.map(({ niveau, args }) => [niveau, ...args])).toEqual([['ok', '50', '0 h 00']])
})
