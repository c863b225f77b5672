import type {
  ConduiteSim,
  ConvoyeurSim,
  ElementSim,
  GenreNoeud,
  LigneSim,
  NoeudSim,
  SchemaSim,
} from '#sim/schema/index.ts'
import type { EtatElement, EtatLigne, EtatNoeud, ProprietesProduit } from './etat/index.ts'
import { type Recherche, rechercheNeuve } from './hydraulique/charge_passante.ts'
import { type ChargesNoeud, chargesNeuves } from './hydraulique/charges.ts'
import { estPassant, type Passage, passageNeuf } from './hydraulique/passants.ts'
import { type CoefsConduite, coefsNeufs } from './hydraulique/pertes.ts'
import type { Geo } from './hydraulique/trace.ts'
import type { Simulation } from './simulation.ts'

/** The plant as the step walks through it: every id resolved once, when the plant changes. */
export interface Reseau {
  /** The lists it was made from. */
  listeNoeuds: SchemaSim['noeuds']
  listeLignes: SchemaSim['lignes']
  nombre: number
  noeudsParId: Map<string, NoeudSim>
  lignesParId: Map<string, LigneSim>
  /**
   * Nodes that have a state, in the order of the schematic, all and by kind. In a plant of a thousand nodes a walk over
   * all of them costs more than the work on the few that are meant.
   */
  noeuds: NoeudLie[]
  genres: { [G in GenreNoeud]: NoeudLie<NoeudDe<G>>[] }
  lies: Map<string, NoeudLie>
  /** Lines that have a route between two of them. */
  lignes: (ConduiteLiee | ConvoyeurLie)[]
  liees: Map<string, ConduiteLiee | ConvoyeurLie>
  conduites: ConduiteLiee[]
  convoyeurs: ConvoyeurLie[]
  /** Nodes whose head is solved for, and the groups in which pipes join them: these heads depend on each other. */
  passants: NoeudLie[]
  groupes: NoeudLie[][]
  /** Pipes in the order of transfer: those that feed a pass-through node come before those that leave it. */
  ordre: ConduiteLiee[]
}

type NoeudDe<G extends GenreNoeud> = Extract<NoeudSim, { genre: G }>

export interface NoeudLie<N extends NoeudSim = NoeudSim> {
  noeud: N
  etat: EtatNoeud
  /** Pipes that end and that start at the node. */
  arrivees: ConduiteLiee[]
  departs: ConduiteLiee[]
  charges: ChargesNoeud
  /** What it held before the transfers of this step, kg, and the part of its outflows that it has the mass for. */
  masseAvant: number
  part: number
  /** Of a pass-through node: the same part once its feeds have come, as of the step `pasPartage`. */
  partPassante: number
  pasPartage: number
  passage: Passage
  recherche: Recherche
}

interface LigneLiee {
  etat: EtatLigne
  geo: Geo
  amont: NoeudLie
  aval: NoeudLie
  /** In the order of the schematic. */
  elements: readonly ElementLie[]
}

export interface ConduiteLiee extends LigneLiee {
  ligne: ConduiteSim
  /** The elements from start to end, as of the step `range`. */
  enOrdre: readonly ElementLie[]
  range: number
  coefs: CoefsConduite
  /** Held by sequence control, as of the step `pasVerrous`. */
  bloquee: boolean
  pasVerrous: number
  /** In this step: what enters it, flow that a source imposes, flow, m³/s. */
  liquide: ProprietesProduit
  Qimpose: number
  Q: number
}

export interface ConvoyeurLie extends LigneLiee {
  ligne: ConvoyeurSim
}

export interface ElementLie {
  element: ElementSim
  etat: EtatElement
  /** Place along the pipe, 0 to 1, and elevation, m. */
  pos: number
  z: number
}

/** The present network; undo and deletion replace the lists of the schematic behind the engine's back. */
export function reseau(sim: Simulation): Reseau {
  const { noeuds, lignes } = sim.fs
  const r = sim._reseau
  if (r && r.listeNoeuds === noeuds && r.listeLignes === lignes && r.nombre === noeuds.length + lignes.length) return r
  sim._reseau = relier(sim)
  return sim._reseau
}

export function noeudLie(sim: Simulation, id: string): NoeudLie {
  const lie = reseau(sim).lies.get(id)
  if (!lie) throw new Error(`no state for node ${id}`)
  return lie
}

function relier(sim: Simulation): Reseau {
  const r = reseauVide(sim.fs)
  for (const noeud of r.noeudsParId.values()) {
    const etat = sim.st.n[noeud.id]
    if (!etat) continue
    const lie = noeudNeufLie(noeud, etat)
    r.lies.set(noeud.id, lie)
    r.noeuds.push(lie)
    ;(r.genres[noeud.genre] as NoeudLie[] | undefined)?.push(lie) // a file may hold a kind that this version lacks
  }
  for (const ligne of sim.fs.lignes) {
    const amont = r.lies.get(ligne.de.noeud)
    const aval = r.lies.get(ligne.vers.noeud)
    const etat = sim.st.l[ligne.id]
    const geo = sim.geo.get(ligne.id)
    if (!amont || !aval || !etat || !geo) continue
    const bouts = { etat, geo, amont, aval }
    if (ligne.genre === 'convoyeur') {
      const convoyeur = { ligne, ...bouts, elements: [] }
      r.convoyeurs.push(convoyeur)
      r.lignes.push(convoyeur)
    } else {
      const conduite = conduiteNeuveLiee(sim, ligne, bouts)
      r.conduites.push(conduite)
      r.lignes.push(conduite)
      amont.departs.push(conduite)
      aval.arrivees.push(conduite)
    }
  }
  for (const liee of r.lignes) r.liees.set(liee.ligne.id, liee)
  classer(r)
  return r
}

const reseauVide = ({ noeuds, lignes }: SchemaSim): Reseau => ({
  listeNoeuds: noeuds,
  listeLignes: lignes,
  nombre: noeuds.length + lignes.length,
  noeudsParId: premiers(noeuds),
  lignesParId: premiers(lignes),
  noeuds: [],
  genres: { cuve: [], operation: [], utilite: [], source: [], produit: [], rebut: [], jonction: [], groupe: [] },
  lies: new Map(),
  lignes: [],
  liees: new Map(),
  conduites: [],
  convoyeurs: [],
  passants: [],
  groupes: [],
  ordre: [],
})

const noeudNeufLie = (noeud: NoeudSim, etat: EtatNoeud): NoeudLie => ({
  noeud,
  etat,
  arrivees: [],
  departs: [],
  charges: chargesNeuves(noeud),
  masseAvant: 0,
  part: 1,
  partPassante: 1,
  pasPartage: -1,
  passage: passageNeuf(),
  recherche: rechercheNeuve(),
})

function conduiteNeuveLiee(
  sim: Simulation,
  ligne: ConduiteSim,
  bouts: Pick<ConduiteLiee, 'etat' | 'geo' | 'amont' | 'aval'>,
): ConduiteLiee {
  const elements = ligne.elements.flatMap((element): ElementLie[] => {
    const etat = sim.st.e[element.id]
    return etat ? [{ element, etat, pos: Number.NaN, z: 0 }] : []
  })
  return {
    ligne,
    ...bouts,
    elements,
    enOrdre: elements,
    range: -1,
    coefs: coefsNeufs(),
    liquide: bouts.etat.props ?? bouts.amont.etat.props_out,
    bloquee: false,
    pasVerrous: -1,
    Qimpose: 0,
    Q: 0,
  }
}

/** Follows units that were switched between open and in-line. */
export function suivreTraversees(r: Reseau): void {
  let i = 0
  let change = false
  for (const { noeud } of r.noeuds) if (estPassant(noeud) && noeud !== r.passants[i++]?.noeud) change = true
  if (change || i !== r.passants.length) classer(r)
}

function classer(r: Reseau): void {
  r.passants = r.noeuds.filter(({ noeud }) => estPassant(noeud))
  const passe = new Set(r.passants)
  r.ordre = r.conduites.filter(({ amont }) => !passe.has(amont))
  let restantes = r.conduites.filter(({ amont }) => passe.has(amont))
  while (restantes.length) {
    const alimentes = new Set(restantes.map(({ aval }) => aval))
    const pretes = restantes.filter(({ amont }) => !alimentes.has(amont))
    if (!pretes.length) break // a loop: in the order of the schematic
    r.ordre.push(...pretes)
    restantes = restantes.filter(({ amont }) => alimentes.has(amont))
  }
  r.ordre.push(...restantes)
  r.groupes = grouper(r, passe)
}

/** Joined nodes, upstream first. One without inlet or without outlet has a head of its own. */
function grouper({ ordre }: Reseau, passe: ReadonlySet<NoeudLie>): NoeudLie[][] {
  const traverse = (lie: NoeudLie) => passe.has(lie) && lie.arrivees.length > 0 && lie.departs.length > 0
  const ensembles = new Map([...passe].map((lie) => [lie, new Set([lie])]))
  for (const { amont, aval } of ordre) {
    const a = ensembles.get(amont)
    const b = ensembles.get(aval)
    if (!a || !b || a === b || !traverse(amont) || !traverse(aval)) continue
    for (const lie of b) ensembles.set(lie, a.add(lie))
  }
  const rangs = new Map(ordre.map(({ amont }, i) => [amont, i]))
  const rang = (lie: NoeudLie) => rangs.get(lie) ?? ordre.length
  return [...new Set(ensembles.values())].map((lies) => [...lies].sort((a, b) => rang(a) - rang(b)))
}

/** Of several objects with one id the first counts. */
function premiers<T extends { id: string }>(liste: readonly T[]): Map<string, T> {
  const parId = new Map<string, T>()
  for (const objet of liste) if (!parId.has(objet.id)) parId.set(objet.id, objet)
  return parId
}
