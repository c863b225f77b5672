/*
 * Moves the recipe of one tank on by one simulation step. It looks up the current step, announces
 * it once per batch, and offers it to the engine extension; unless that takes it over, its kind in
 * ETAPES does the work and decides when to end it. An ended recipe does nothing, while a missing
 * step or unknown kind is passed over.
 */
import type { NoeudCuve } from '#sim/schema/index.ts'
import { extensionsMoteur } from '../../extensions.ts'
import { propre } from '../../produits.ts'
import type { Simulation } from '../../simulation.ts'
import type { CoursRecette } from './cours.ts'
import { ETAPES } from './etapes.ts'
import { etatRecette, suivanteRecette } from './suivi.ts'

/** One step of the recipe; the level is in % of the volume. */
export function avancerRecette(sim: Simulation, cuve: NoeudCuve, niveau: number, dt: number): void {
  const rec = etatRecette(sim, cuve)
  if (rec.fini) return
  const etape = cuve.props.recette?.[rec.i]
  if (!etape) {
    suivanteRecette(sim, cuve) // steps were removed
    return
  }
  const genre = propre(ETAPES, etape.type)
  const cours: CoursRecette = { sim, cuve, etat: sim.etatNoeud(cuve.id), etape, rec, niveau, dt }
  // Batch and step in one number: index 1 in batch 3 gives 3001. A recipe with a single step is
  // thus announced again in each batch.
  const repere = rec.i + 1000 * rec.lot
  if (rec.annonce !== repere) {
    rec.annonce = repere
    extensionsMoteur.debutEtapeRecette?.(sim, cuve, etape, rec)
    genre?.annoncer?.(cours)
  }
  if (extensionsMoteur.avancerEtapeNeuve?.(sim, cuve, etape, rec, niveau, dt)) return
  if (genre) genre.avancer(cours)
  else suivanteRecette(sim, cuve)
}
