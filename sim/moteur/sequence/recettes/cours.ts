import type { EtapeDeRecette, NoeudCuve, TexteSim } from '#sim/schema/index.ts'
import type { AvancementRecette, EtatNoeud } from '../../etat/index.ts'
import type { Simulation } from '../../simulation.ts'
import type { CibleRecette } from './cibles.ts'

/** A tank in the middle of a recipe step. */
export interface CoursRecette {
  sim: Simulation
  cuve: NoeudCuve
  etat: EtatNoeud
  etape: EtapeDeRecette
  rec: AvancementRecette
  /** % of the volume. */
  niveau: number
  dt: number
}

export interface GenreEtape {
  /** As the recipe table lists it. */
  nom: TexteSim
  /** Writes the start of the step into the journal. */
  annoncer?(cours: CoursRecette): void
  /** Does what the step has to do in this step of the plant, and ends it when it is done. */
  avancer(cours: CoursRecette): void
  /** How much it is to move. */
  cible?(sim: Simulation, cuve: NoeudCuve, etape: EtapeDeRecette): CibleRecette
  /** How long it takes, or may take at most, s; null when that is open. */
  duree?(etape: EtapeDeRecette): number | null
}
