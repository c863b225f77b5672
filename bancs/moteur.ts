/** What the engine costs: blocks of ten nodes, 1, 10 and 100 times, beside EPANET on the same pipes. */

import { ouvrirEpanet } from '#sim/moteur/hydraulique/epanet_essai.ts'
import { conduite, noeud, organe, usine } from '#sim/moteur/usine_essai.ts'
import type { ConduiteSim, ElementSim, NoeudSim, SchemaSim } from '#sim/schema/index.ts'
import { Simulation } from '../sim/sans_ecran.ts'

/** Machines and tanks, each of which takes the pressure off. */
export function blocOuvert(b: number): (NoeudSim | ConduiteSim)[] {
  const id = (nom: string) => `${nom}${b}`
  const machines = ['m1', 'm2', 'm3', 'm4'].map((nom) => machine(id(nom)))
  const chemin = ['s', 't1', 'm1', 'm2', 'm3', 'm4', 't2', 'm5', 'p'].map(id)
  return [...bouts(id), ...machines, ...relier(chemin)]
}

/** Two linked tees and an in-line unit between the tanks: their heads depend on each other. */
export function blocRelie(b: number): (NoeudSim | ConduiteSim)[] {
  const id = (nom: string) => `${nom}${b}`
  const entre: NoeudSim[] = [
    noeud('jonction', id('j1')),
    noeud('jonction', id('j2')),
    noeud('operation', id('e'), { traversee: 'en_charge', cap_max_kgh: 5000 }),
    machine(id('m1')),
  ]
  return [
    ...bouts(id),
    ...entre,
    ...relier(['s', 't1', 'j1', 'j2', 'e', 't2', 'm5', 'p'].map(id)),
    tuyau(id('j1'), id('m1'), 1),
    tuyau(id('m1'), id('t2'), 2),
  ]
}

function bouts(id: (nom: string) => string): NoeudSim[] {
  const cuve = (nom: string) => noeud('cuve', id(nom), { diametre_m: 3, hauteur_m: 4, niveau_init_pct: 50 })
  return [
    noeud('source', id('s'), { debit_kgh: 4000 }),
    cuve('t1'),
    cuve('t2'),
    { ...machine(id('m5')), props: { cap_max_kgh: 5000, perte_typ: 2, effluent_vers: id('r') } } as NoeudSim,
    noeud('produit', id('p')),
    noeud('rebut', id('r')),
  ]
}

const machine = (id: string): NoeudSim => noeud('operation', id, { cap_max_kgh: 5000 })

const relier = (ids: string[]): ConduiteSim[] => ids.slice(1).map((vers, i) => tuyau(ids[i] ?? '', vers, i))

/** DN 50, 15 m; a pump on all but the first, a control valve on every other pumped one. */
function tuyau(de: string, vers: string, rang: number): ConduiteSim {
  const elements: ElementSim[] = []
  const nom = `${de}>${vers}`
  if (rang > 0) elements.push(organe('pompe', 'centrifuge', { q_nom_m3h: 6, h_nom_m: 18 }, 0.1, `p${nom}`))
  if (rang % 2 === 1) elements.push(organe('vanne', 'reglage', { ouverture_pct: 60 }, 0.3, `v${nom}`))
  return conduite(de, vers, { dn_mm: 50, longueur_m: 15 }, elements)
}

export function plusieurs(bloc: typeof blocOuvert, nombre: number): SchemaSim {
  const objets = Array.from({ length: nombre }, (_, b) => bloc(b)).flat()
  return usine(...objets, { sim: { variabilite_pct: 50, conduites_pleines: true } })
}

export interface Mesure {
  /** A whole step, µs, and the simulated hours that a second of work gives at 5 s a step. */
  pas_us: number
  heures: number
  /** One solution of the same pipes by EPANET, µs. */
  epanet_us: number
}

const TOURS = 15

/**
 * Each plant for `secondes` of wall time, after half an hour of warm-up. They take turns and the middle round counts:
 * other programs run beside them, and a busy moment must not fall on one size alone.
 */
export async function mesurer(schemas: SchemaSim[], secondes: number): Promise<Mesure[]> {
  const sims = schemas.map((schema) => new Simulation(schema))
  for (const sim of sims) sim.avancer(1800, 5)
  const tours = Array.from({ length: TOURS }, () =>
    sims.map((sim) => duree(secondes / TOURS, () => sim.avancer(60, 5))),
  )
  const mesures: Mesure[] = []
  for (const [i, sim] of sims.entries()) {
    const pas_us = milieu(tours.map((tour) => tour[i] ?? 0))
    const { resoudre } = await ouvrirEpanet(sim)
    const uneFois = () => {
      resoudre()
      return 1
    }
    const epanet_us = milieu(tours.map(() => duree(secondes / TOURS / 4, uneFois)))
    mesures.push({ pas_us, heures: 5e6 / 3600 / pas_us, epanet_us })
  }
  return mesures
}

/** Time of one of the units that `faire` counts, µs. */
function duree(secondes: number, faire: () => number): number {
  const debut = performance.now()
  let nombre = 0
  while (performance.now() - debut < 1000 * secondes) nombre += faire()
  return (1000 * (performance.now() - debut)) / nombre
}

const milieu = (valeurs: number[]): number => valeurs.toSorted((a, b) => a - b)[valeurs.length >> 1] ?? 0
