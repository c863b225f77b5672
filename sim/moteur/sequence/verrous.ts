/** What may hold a line shut. */
import type { LigneSim, NoeudSim } from '#sim/schema/index.ts'
import { extensionsMoteur } from '../extensions.ts'
import type { Simulation } from '../simulation.ts'
import { batterieEnAttente, horsTour } from './cascades.ts'
import { cuvePleine, enCycle, etatCycle } from './cycles.ts'
import { deduire } from './deductions.ts'
import { recetteFerme } from './recettes/suivi.ts'

/** Why a line is shut; panels word it. */
export type RaisonVerrou = 'cycle' | 'tour' | 'recette' | 'nettoyage' | 'pleine' | 'arret_amont' | 'filtre' | 'batterie'

/** A line between its two nodes. */
interface Passage {
  ligne: LigneSim
  amont: NoeudSim
  aval: NoeudSim
  /** Answer of `cycleBloque`, and the step and time for which it stands. */
  bloquee: boolean
  pas: number
  t: number
}

interface Verrou {
  raison: RaisonVerrou
  ferme(sim: Simulation, passage: Passage): boolean
}

/** The node upstream may not give. */
const AMONT: readonly Verrou[] = [
  { raison: 'cycle', ferme: (sim, { amont }) => enCycle(amont) && etatCycle(sim, amont).phase !== 'vidange' },
  { raison: 'tour', ferme: (sim, { ligne }) => horsTour(sim, ligne, 'entree') },
  { raison: 'recette', ferme: (sim, { ligne, amont }) => recetteFerme(sim, amont, ligne, 'sortie') },
  { raison: 'nettoyage', ferme: (sim, { amont }) => enNettoyage(sim, amont) },
]

/** The node downstream may not take. */
const AVAL: readonly Verrou[] = [
  { raison: 'cycle', ferme: (sim, { aval }) => enCycle(aval) && etatCycle(sim, aval).phase !== 'remplissage' },
  { raison: 'pleine', ferme: (sim, { aval }) => cuvePleine(sim, aval) },
  { raison: 'tour', ferme: (sim, { ligne }) => horsTour(sim, ligne, 'sortie') },
  { raison: 'recette', ferme: (sim, { ligne, aval }) => recetteFerme(sim, aval, ligne, 'entree') },
  { raison: 'nettoyage', ferme: (sim, { aval }) => enNettoyage(sim, aval) },
  { raison: 'arret_amont', ferme: (sim, { ligne }) => extensionsMoteur.arretAmont?.(sim, ligne) ?? false },
  { raison: 'filtre', ferme: (sim, { aval }) => extensionsMoteur.filtreFerme?.(sim, aval) ?? false },
]

/** The lines on the far side of a node wait while none of its own takes its turn. */
const BATTERIE: readonly Verrou[] = [
  { raison: 'batterie', ferme: (sim, { amont }) => batterieEnAttente(sim, amont, 'entree') },
  { raison: 'batterie', ferme: (sim, { aval }) => batterieEnAttente(sim, aval, 'sortie') },
]

/** The line carries nothing in this step. */
export function cycleBloque(sim: Simulation, ligne: LigneSim): boolean {
  const passage = passageDe(sim, ligne)
  if (!passage) return false
  if (passage.pas !== sim._npas || passage.t !== sim.t) {
    passage.pas = sim._npas
    passage.t = sim.t
    passage.bloquee = unFerme(AMONT, sim, passage) || unFerme(AVAL, sim, passage) || unFerme(BATTERIE, sim, passage)
  }
  return passage.bloquee
}

/** Which end holds the line: nothing may enter it upstream, or leave it downstream. */
export function cycleCote(sim: Simulation, ligne: LigneSim): { amont: boolean; aval: boolean } {
  const passage = passageDe(sim, ligne)
  return passage
    ? { amont: unFerme(AMONT, sim, passage), aval: unFerme(AVAL, sim, passage) }
    : { amont: false, aval: false }
}

/** Everything that holds the line now. */
export function verrousFermes(sim: Simulation, ligne: LigneSim): RaisonVerrou[] {
  const passage = passageDe(sim, ligne)
  if (!passage) return []
  const fermes = [...AMONT, ...AVAL, ...BATTERIE].filter((verrou) => verrou.ferme(sim, passage))
  return [...new Set(fermes.map(({ raison }) => raison))]
}

function unFerme(verrous: readonly Verrou[], sim: Simulation, passage: Passage): boolean {
  for (const verrou of verrous) if (verrou.ferme(sim, passage)) return true
  return false
}

const passageDe = (sim: Simulation, ligne: LigneSim): Passage | undefined =>
  deduire(sim, 'passages', relier).get(ligne.id)

function relier(sim: Simulation): Map<string, Passage> {
  const passages = new Map<string, Passage>()
  for (const ligne of sim.fs.lignes) {
    const amont = sim.noeud(ligne.de.noeud)
    const aval = sim.noeud(ligne.vers.noeud)
    if (amont && aval) passages.set(ligne.id, { ligne, amont, aval, bloquee: false, pas: -1, t: -1 })
  }
  return passages
}

/** A machine is being cleaned in place. */
export const enNettoyage = (sim: Simulation, noeud: NoeudSim | null): boolean =>
  noeud?.genre === 'operation' && (sim.st.n[noeud.id]?.nep?.fin ?? 0) > sim.t
