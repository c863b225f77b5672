/*
 * Turns a line into a schematic and hands it to the simulation page through shared stores, or
 * announces the error if any step fails.
 */
import { get } from 'svelte/store'
import type { Secteur } from '#commun/index.ts'
import { enLangue } from '#page/calculs/noyau/index.ts'
import { annoncer, langue, module, pont, simAOuvrir } from '#page/socle/index.ts'
import { type LigneDePage, type Production, recuVersSimulation } from './entrees.ts'
import { poserProduitsPerso } from './produits.ts'

/** Draws a line as a schematic and opens it on the simulation page. */
export async function simulerLigne(secteur: Secteur, ligne: LigneDePage, production?: Production): Promise<void> {
  try {
    // Must come first: the generator reads the user's products from module state, not from an
    // argument.
    poserProduitsPerso(await pont.produitsPerso())
    const { fs } = enLangue(get(langue), () => recuVersSimulation(secteur, ligne, production))
    simAOuvrir.set({ fs, chemin: null })
    module.set(`simulation:${secteur}`)
  } catch (erreur) {
    annoncer(erreur instanceof Error ? erreur.message : String(erreur), 4000)
  }
}
