/** GRAFCET charts: one evolution per step, decided from the state that the last step left. */
import { nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { journaliser } from '../alarmes.ts'
import type { Simulation } from '../simulation.ts'
import {
  type EtapeSituee,
  etatGrafcet,
  type GrafcetSuivi,
  type GrafcetsSuivis,
  grafcetsSuivis,
  listeGrafcets,
  oublierGrafcets,
  situer,
  type TransitionSuivie,
} from './grafcets_suivis.ts'
import { actualiserMiroir } from './miroirs.ts'
import { releverNiveaux } from './niveaux.ts'

const ETAPE_ACTIVE = txSim('GRAFCET %s : étape %s active (%s).', 'GRAFCET %s: step %s active (%s).')

/** Evolves the charts, and gathers the commands of their active steps in `_gf`. */
export function grafcets(sim: Simulation, _dt: number): void {
  releverNiveaux(sim)
  sim._gf = null
  const { grafcets_de_cote, grafcets: liste } = sim.fs
  if (grafcets_de_cote || !liste?.length) return
  const tous = grafcetsSuivis(sim)
  if (evoluer(sim, tous.validees)) situer(tous)
  for (const activation of tous.appuyes) activation.dcy = false
  tous.appuyes = []
  for (const miroir of tous.miroirs) actualiserMiroir(sim, miroir)
  commander(tous)
  sim._gf = tous.consignes
}

/** Fires what may fire, one chart after the other: a later one sees what those before it have just done. */
function evoluer(sim: Simulation, validees: readonly TransitionSuivie[]): boolean {
  let franchies: TransitionSuivie[] = []
  let change = false
  for (const transition of validees) {
    if (franchies[0] && franchies[0].suivi !== transition.suivi) {
      franchir(sim, franchies[0].suivi, franchies)
      franchies = []
    }
    if (!transition.receptive()) continue
    franchies.push(transition)
    change = true
  }
  if (franchies[0]) franchir(sim, franchies[0].suivi, franchies)
  return change
}

/** All of them at once: a step that one deactivates and another activates ends active. */
function franchir(
  sim: Simulation,
  { grafcet, activation, etapes }: GrafcetSuivi,
  franchies: readonly TransitionSuivie[],
): void {
  for (const { de } of franchies) for (const id of de) delete activation.actives[id]
  for (const { vers } of franchies)
    for (const id of vers) {
      const etape = etapes.get(id)
      if (!etape) continue
      activation.actives[id] = sim.t
      journaliser(sim, 'ok', grafcet.id, ETAPE_ACTIVE, [grafcet.nom || grafcet.id, etape.num, etape.nom ?? ''])
    }
  activation.franchies += franchies.length
}

/** Of several commands for one target the largest holds. */
function commander({ consignes, ordres }: GrafcetsSuivis): void {
  for (const consigne of consignes.values()) {
    consigne.v = 0
    consigne.Tc = null
  }
  for (const { action, consigne, noeud } of ordres) {
    const v = num(action.valeur, 100)
    if (v > consigne.v) consigne.v = v
    if (noeud) consigne.Tc = Math.max(consigne.Tc ?? Number.NEGATIVE_INFINITY, num(action.valeur, 20))
  }
}

/** Starts a chart again from its initial steps; all charts without an id. */
export function reinitialiserGrafcet(sim: Simulation, id?: string): void {
  for (const connu of id === undefined ? Object.keys(sim.st.gf) : [id]) delete sim.st.gf[connu]
  oublierGrafcets(sim)
}

/** Presses the cycle-start button of a chart; that of all charts without an id. */
export function departCycle(sim: Simulation, id?: string): void {
  for (const grafcet of listeGrafcets(sim))
    if (id === undefined || grafcet.id === id) etatGrafcet(sim, grafcet).dcy = true
  oublierGrafcets(sim)
}

/** The step with that id and its chart; the last one when several charts hold it. */
export const etapeGrafcet = (sim: Simulation, id: string): EtapeSituee | null =>
  grafcetsSuivis(sim).parEtape.get(id) ?? null

export function etapeActive(sim: Simulation, id: string): boolean {
  const grafcet = etapeGrafcet(sim, id)?.G.id
  const actives = grafcet === undefined ? undefined : sim.st.gf[grafcet]?.actives
  return actives !== undefined && Object.hasOwn(actives, id)
}
