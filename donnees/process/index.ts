/** The simulator's data, by name. */
import type { Langue, Secteur } from '#commun/index.ts'
import type { CatalogueSim } from './types.ts'
import { uneFois } from './une_fois.ts'

export type * from './types.ts'

/**
 * The catalogues are no files: they are made from the equipment sheets, the products and the engine's tables when they
 * are first needed, so they cannot differ from them. It takes some 50 ms.
 */
const DONNEES = {
  sim_catalogue_fr: uneFois(async () => (await import('./catalogue.ts')).catalogues('fr')),
  sim_catalogue_en: uneFois(async () => (await import('./catalogue.ts')).catalogues('en')),
}

type Donnees = typeof DONNEES

/** Every call gets the same record: read it, or copy it. */
export async function chargerDonneesProcess<Nom extends keyof Donnees>(nom: Nom) {
  if (!Object.hasOwn(DONNEES, nom)) throw new Error(`données absentes : ${nom}`)
  return (await DONNEES[nom]()) as Awaited<ReturnType<Donnees[Nom]>>
}

/** The products are the caller's own: he adds those of the user to them. */
export async function chargerCatalogueSim(secteur: Secteur, langue: Langue): Promise<CatalogueSim> {
  const catalogue = (await chargerDonneesProcess(`sim_catalogue_${langue}`))[secteur]
  return { ...catalogue, produits: Object.assign(Object.create(null), catalogue.produits) }
}
