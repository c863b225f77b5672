/** The shortest time that a plant needs for one batch: its longest chain of residence times. */
import { type NoeudCuve, type NoeudSim, nombreOuDefaut as num } from '#sim/schema/index.ts'
import { propre } from '../produits.ts'
import type { Simulation } from '../simulation.ts'
import { dureeFermentation, dureeProgramme, dureeSejour, enCycle } from './cycles.ts'
import { lignesNoeud } from './deductions.ts'
import { ETAPES } from './recettes/etapes.ts'
import { recetteActive } from './recettes/suivi.ts'

export type GenreDuree = 'recette' | 'fermentation' | 'sejour' | 'programme' | 'cycle'

/** Time that matter spends in a node, s, and why. */
export interface DureeEtape {
  s: number
  quoi?: GenreDuree
}

export interface CheminCritique {
  /** Whole duration, and the part that the feed takes, s. */
  s: number
  alim_s: number
  /** Nodes that take time, downstream. */
  chemin: ({ id: string } & DureeEtape)[]
  /** Node at its start. */
  source?: string
}

export function dureeMinimale(sim: Simulation): CheminCritique {
  const { noeuds } = sim.fs
  const sources = noeuds.filter(({ genre }) => genre === 'source')
  const connues = new Map<string, Chaine>()
  let critique: CheminCritique = { s: 0, alim_s: 0, chemin: [] }
  for (const noeud of sources.length ? sources : noeuds) {
    const alim_s = dureeAlimentation(noeud)
    const { s, chemin } = plusLongue(sim, noeud, connues, new Set())
    if (alim_s + s > critique.s) critique = { s: alim_s + s, alim_s, chemin, source: noeud.id }
  }
  return critique
}

type Chaine = Pick<CheminCritique, 's' | 'chemin'>

/** The longest chain from a node; a recycle ends where it comes back to the way that led there. */
function plusLongue(sim: Simulation, noeud: NoeudSim, connues: Map<string, Chaine>, parcours: Set<string>): Chaine {
  const connue = connues.get(noeud.id)
  if (connue) return connue
  parcours.add(noeud.id)
  let suite: Chaine = { s: 0, chemin: [] }
  for (const { vers } of lignesNoeud(sim, noeud.id).departs) {
    const aval = sim.noeud(vers.noeud)
    if (!aval || parcours.has(aval.id)) continue
    const chaine = plusLongue(sim, aval, connues, parcours)
    if (chaine.s > suite.s) suite = chaine
  }
  parcours.delete(noeud.id)
  const duree = dureeEtape(noeud)
  const chaine = duree.s > 0 ? { s: duree.s + suite.s, chemin: [{ id: noeud.id, ...duree }, ...suite.chemin] } : suite
  connues.set(noeud.id, chaine)
  return chaine
}

/** Time that a source needs for its quantity, s. */
function dureeAlimentation(noeud: NoeudSim): number {
  if (noeud.genre !== 'source' || noeud.props.mode === 'proportionnel') return 0
  const quantite = num(noeud.props.quantite_kg, 0)
  const debit = num(noeud.props.debit_kgh, 0)
  return quantite > 0 && debit > 0 ? (quantite / debit) * 3600 : 0
}

/** Absent `quoi`: the node takes no time. */
export function dureeEtape(noeud: NoeudSim): DureeEtape {
  const [s, quoi] = mesurer(noeud)
  return s > 0 ? { s, quoi } : { s: 0 }
}

function mesurer(noeud: NoeudSim): [number, GenreDuree] {
  if (noeud.genre === 'operation') {
    const { marche, mode, sejour_min } = noeud.props
    const lots = mode === 'discontinu'
    return [marche === false ? 0 : num(sejour_min, lots ? 60 : 5) * 60, lots ? 'cycle' : 'sejour']
  }
  if (recetteActive(noeud)) return [dureeRecette(noeud), 'recette']
  if (enCycle(noeud)) return [dureeSejour(noeud), noeud.props.fonction === 'fermentation' ? 'fermentation' : 'sejour']
  return [noeud.genre === 'cuve' && noeud.props.programme_actif ? dureeProgramme(noeud) : 0, 'programme']
}

/** Waiting counts in a fermenter only: elsewhere nobody knows for how long. */
function dureeRecette({ props: { recette = [], fonction, duree_ferm_j } }: NoeudCuve): number {
  let s = 0
  for (const etape of recette) {
    const duree = propre(ETAPES, etape.type)?.duree?.(etape) ?? null
    if (etape.type !== 'attendre') s += duree ?? 0
    else if (fonction === 'fermentation')
      s += Math.min(dureeFermentation(duree_ferm_j), duree ?? Number.POSITIVE_INFINITY)
  }
  return s
}
