/** The charts as the step follows them: everything that they refer to is looked up once. */
import { type ActionDeGrafcet, type DiagrammeGrafcet, type EtapeDeGrafcet, fiches } from '#sim/schema/index.ts'
import type { ActivationGrafcet, ConsigneGrafcet } from '../etat/index.ts'
import { propre } from '../produits.ts'
import { type Simulation, table } from '../simulation.ts'
import { deduire } from './deductions.ts'
import { type MiroirSuivi, suivreMiroir } from './miroirs.ts'
import { lierReceptivite } from './receptivites.ts'

export interface GrafcetsSuivis {
  /** The list that they were made from, and which of its charts were in service. */
  liste: Liste
  services: readonly boolean[]
  suivis: readonly GrafcetSuivi[]
  miroirs: readonly MiroirSuivi[]
  /** Charts whose cycle-start button was pressed: the pulse lasts one evaluation. */
  appuyes: ActivationGrafcet[]
  parEtape: ReadonlyMap<string, EtapeSituee>
  /** What the charts command, by target id. */
  consignes: Map<string, ConsigneGrafcet>
  /** What the active steps of all charts leave to look at: transitions that may fire, commands that hold. */
  validees: TransitionSuivie[]
  ordres: Ordre[]
}

type Liste = Simulation['fs']['grafcets']

export interface GrafcetSuivi {
  grafcet: DiagrammeGrafcet
  activation: ActivationGrafcet
  etapes: ReadonlyMap<string, EtapeDeGrafcet>
  transitions: readonly TransitionSuivie[]
  ordres: readonly Ordre[]
}

export interface TransitionSuivie {
  suivi: GrafcetSuivi
  de: readonly string[]
  vers: readonly string[]
  /** Since when all steps before it are active, s. */
  depuis: number
  receptive: () => boolean
}

export interface Ordre {
  etape: string
  action: ActionDeGrafcet
  consigne: ConsigneGrafcet
  /** The target is a node: its temperature is commanded. */
  noeud: boolean
}

/** A step with its chart. */
export interface EtapeSituee {
  G: DiagrammeGrafcet
  e: EtapeDeGrafcet
}

/** One damaged chart does not stop the plant: what is no record, or no list, counts as missing, here and below. */
export const listeGrafcets = ({ fs }: Simulation): readonly DiagrammeGrafcet[] => fiches(fs.grafcets)

const ids = (liste: readonly string[] | undefined): readonly string[] => (Array.isArray(liste) ? liste : [])

export function grafcetsSuivis(sim: Simulation): GrafcetsSuivis {
  const connus = deduire(sim, GRAFCETS, suivre)
  if (aJour(connus, sim.fs.grafcets)) return connus
  oublierGrafcets(sim)
  return deduire(sim, GRAFCETS, suivre)
}

const GRAFCETS = 'grafcets'

/** Mirror charts are renewed, and charts switched on and off, without a sign to the engine. */
function aJour({ liste, services }: GrafcetsSuivis, actuelle: Liste): boolean {
  if (liste !== actuelle || services.length !== actuelle?.length) return false
  for (let i = 0; i < services.length; i++) if ((actuelle[i]?.actif !== false) !== services[i]) return false
  return true
}

export function oublierGrafcets(sim: Simulation): void {
  sim._lc?.delete(GRAFCETS)
}

function suivre(sim: Simulation): GrafcetsSuivis {
  const { grafcets: liste } = sim.fs
  const grafcets = fiches(liste)
  const parEtape = new Map<string, EtapeSituee>()
  for (const G of grafcets) for (const e of fiches(G.etapes)) parEtape.set(e.id, { G, e })
  const consignes = new Map<string, ConsigneGrafcet>()
  const enService = grafcets.filter(({ actif }) => actif !== false)
  const suivis = enService
    .filter(({ miroir }) => !miroir)
    .map((grafcet) => suivreGrafcet(sim, grafcet, parEtape, consignes))
  const miroirs = enService
    .filter(({ miroir }) => miroir)
    .map((grafcet) => suivreMiroir(sim, fiches(grafcet.etapes), etatGrafcet(sim, grafcet)))
  const tous: GrafcetsSuivis = {
    liste,
    services: Array.isArray(liste) ? liste.map((grafcet) => grafcet?.actif !== false) : [],
    suivis,
    miroirs,
    appuyes: suivis.flatMap(({ activation }) => (activation.dcy ? [activation] : [])),
    parEtape,
    consignes,
    validees: [],
    ordres: [],
  }
  situer(tous)
  return tous
}

function suivreGrafcet(
  sim: Simulation,
  grafcet: DiagrammeGrafcet,
  parEtape: GrafcetsSuivis['parEtape'],
  consignes: GrafcetsSuivis['consignes'],
): GrafcetSuivi {
  const activation = etatGrafcet(sim, grafcet)
  const etapes = fiches(grafcet.etapes)
  const suivi: GrafcetSuivi = {
    grafcet,
    activation,
    etapes: new Map(etapes.map((etape) => [etape.id, etape])),
    transitions: [],
    ordres: [],
  }
  suivi.transitions = fiches(grafcet.transitions).map(({ de: amont, vers, logique, conditions }) => {
    const transition: TransitionSuivie = { suivi, de: ids(amont), vers: ids(vers), depuis: 0, receptive: () => false }
    transition.receptive = lierReceptivite(sim, transition, fiches(conditions), logique, parEtape)
    return transition
  })
  suivi.ordres = etapes.flatMap((etape) => lierActions(sim, etape, consignes))
  return suivi
}

/** Every target that a chart names gets a command, also while none of its steps gives one: it then stands still. */
function lierActions(
  sim: Simulation,
  { id, actions }: EtapeDeGrafcet,
  consignes: GrafcetsSuivis['consignes'],
): Ordre[] {
  return fiches(actions).flatMap((action) => {
    const { cible } = action
    if (!cible) return []
    const consigne = consignes.get(cible) ?? { v: 0, Tc: null }
    consignes.set(cible, consigne)
    return [{ etape: id, action, consigne, noeud: sim.noeud(cible) !== null }]
  })
}

/** Sorts out what the active steps mean. They seldom change: most steps of the plant then look at nothing else. */
export function situer(tous: GrafcetsSuivis): void {
  tous.validees = []
  tous.ordres = []
  for (const { activation, transitions, ordres } of tous.suivis) {
    const { actives } = activation
    for (const transition of transitions) {
      const { de, vers } = transition
      if (!de.length || !vers.length || de.some((id) => actives[id] === undefined)) continue
      transition.depuis = Math.max(...de.map((id) => actives[id] ?? 0))
      tous.validees.push(transition)
    }
    for (const ordre of ordres) if (actives[ordre.etape] !== undefined) tous.ordres.push(ordre)
  }
}

/** Active steps of a chart, made with its initial ones; steps that it no longer has are dropped. */
export function etatGrafcet(sim: Simulation, grafcet: DiagrammeGrafcet): ActivationGrafcet {
  const connue = sim.st.gf[grafcet.id]
  const actives = table<number>()
  for (const { id, initiale } of fiches(grafcet.etapes)) {
    const depuis = connue ? propre(connue.actives, id) : initiale ? sim.t : undefined
    if (depuis !== undefined) actives[id] = depuis
  }
  const activation = connue ?? { actives, dcy: false, franchies: 0 }
  activation.actives = actives
  sim.st.gf[grafcet.id] = activation
  return activation
}
