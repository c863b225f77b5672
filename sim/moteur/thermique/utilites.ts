/*
 * Settles the utilities for one step: service line losses first, then the hot and cold units, and
 * the tanks in a second pass, so that each tank comes after all boilers whatever their order.
 * Demand booked later counts in the next step.
 */
import { reseau } from '../reseau.ts'
import type { Simulation } from '../simulation.ts'
import { defUtil } from '../utilites.ts'
import { reglerBache } from './baches.ts'
import { pertesLignes } from './lignes_service.ts'
import { reglerUniteChaude } from './unites_chaudes.ts'
import { reglerUniteFroide } from './unites_froides.ts'

/** Settles boilers, chillers and their feed water, once all consumers have asked. */
export function utilites(sim: Simulation, dt: number): void {
  pertesLignes(sim, dt)
  const unites = reseau(sim).genres.utilite
  for (const { noeud } of unites) {
    const { famille } = defUtil(noeud)
    if (famille === 'chaud') reglerUniteChaude(sim, noeud, dt)
    else if (famille === 'froid') reglerUniteFroide(sim, noeud, dt)
  }
  for (const { noeud } of unites) if (defUtil(noeud).bache) reglerBache(sim, noeud, dt)
}
