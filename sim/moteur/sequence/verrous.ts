/** What may hold a line shut. */
import type { LigneSim, NoeudSim } from '#sim/schema/index.ts'
import type { AvancementCycle, EtatNoeud } from '../etat/index.ts'
import { extensionsMoteur } from '../extensions.ts'
import { type ConduiteLiee, type ConvoyeurLie, reseau } from '../reseau.ts'
import type { Simulation } from '../simulation.ts'
import { batterieEnAttente, horsTour } from './cascades.ts'
import { cuvePleine, enCycle, etatCycle } from './cycles.ts'
import { recetteFerme } from './recettes/suivi.ts'

/** Why a line is shut; panels word it. */
export type RaisonVerrou = 'cycle' | 'tour' | 'recette' | 'nettoyage' | 'pleine' | 'arret_amont' | 'filtre' | 'batterie'

/** A line between its two nodes. */
type Passage = ConduiteLiee | ConvoyeurLie

interface Verrou {
  raison: RaisonVerrou
  ferme(sim: Simulation, passage: Passage): boolean
}

/** The node upstream may not give. */
const AMONT: readonly Verrou[] = [
  { raison: 'cycle', ferme: (sim, { amont }) => horsPhase(sim, amont.noeud, 'vidange') },
  { raison: 'tour', ferme: (sim, { ligne, aval }) => horsTour(sim, ligne, aval.noeud, 'entree') },
  { raison: 'recette', ferme: (sim, { ligne, amont }) => recetteFerme(sim, amont.noeud, ligne, 'sortie') },
  { raison: 'nettoyage', ferme: (sim, { amont }) => enNettoyage(sim, amont.etat) },
]

/** The node downstream may not take. */
const AVAL: readonly Verrou[] = [
  { raison: 'cycle', ferme: (sim, { aval }) => horsPhase(sim, aval.noeud, 'remplissage') },
  { raison: 'pleine', ferme: (sim, { aval }) => cuvePleine(sim, aval.noeud) },
  { raison: 'tour', ferme: (sim, { ligne, amont }) => horsTour(sim, ligne, amont.noeud, 'sortie') },
  { raison: 'recette', ferme: (sim, { ligne, aval }) => recetteFerme(sim, aval.noeud, ligne, 'entree') },
  { raison: 'nettoyage', ferme: (sim, { aval }) => enNettoyage(sim, aval.etat) },
  { raison: 'arret_amont', ferme: (sim, { ligne }) => extensionsMoteur.arretAmont?.(sim, ligne) ?? false },
  { raison: 'filtre', ferme: (sim, { aval }) => extensionsMoteur.filtreFerme?.(sim, aval.noeud) ?? false },
]

/** The lines on the far side of a node wait while none of its own takes its turn. */
const BATTERIE: readonly Verrou[] = [
  { raison: 'batterie', ferme: (sim, { amont }) => batterieEnAttente(sim, amont.noeud, 'entree') },
  { raison: 'batterie', ferme: (sim, { aval }) => batterieEnAttente(sim, aval.noeud, 'sortie') },
]

const VERROUS = [...AMONT, ...AVAL, ...BATTERIE]

/** The line carries nothing now. */
export function cycleBloque(sim: Simulation, ligne: LigneSim): boolean {
  const passage = passageDe(sim, ligne)
  return passage !== undefined && unFerme(VERROUS, sim, passage)
}

/** The same for the step in progress, whose phases all get the first answer. */
export function conduiteBloquee(sim: Simulation, conduite: ConduiteLiee): boolean {
  if (conduite.pasVerrous !== sim._npas) {
    conduite.pasVerrous = sim._npas
    conduite.bloquee = unFerme(VERROUS, sim, conduite)
  }
  return conduite.bloquee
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
  const fermes = VERROUS.filter((verrou) => verrou.ferme(sim, passage))
  return [...new Set(fermes.map(({ raison }) => raison))]
}

function unFerme(verrous: readonly Verrou[], sim: Simulation, passage: Passage): boolean {
  for (const verrou of verrous) if (verrou.ferme(sim, passage)) return true
  return false
}

const passageDe = (sim: Simulation, ligne: LigneSim): Passage | undefined => reseau(sim).liees.get(ligne.id)

const horsPhase = (sim: Simulation, noeud: NoeudSim, phase: AvancementCycle['phase']): boolean =>
  enCycle(noeud) && etatCycle(sim, noeud).phase !== phase

/** A machine is being cleaned in place. */
export const enNettoyage = (sim: Simulation, etat: EtatNoeud | undefined): boolean => (etat?.nep?.fin ?? 0) > sim.t
