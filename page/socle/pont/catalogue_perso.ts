import { estObjet } from '#commun/index.ts'

type Catalogue = Record<string, unknown>

/**
 * A personal catalogue is always written whole: over one that could not be read, the user's own sheets would be lost.
 * So after a failed reading nothing is written until a reading succeeds.
 */
export function cataloguePerso(charger: () => Promise<unknown>, garder: (catalogue: object) => Promise<unknown>) {
  let lisible = true
  let derniere = Promise.resolve(true)

  async function ecrire(catalogue: object): Promise<boolean> {
    if (!lisible) return false
    try {
      await garder(catalogue)
      return true
    } catch {
      return false
    }
  }

  return {
    async lire(): Promise<Catalogue> {
      try {
        const lu = await charger()
        lisible = true
        return estObjet(lu) ? lu : {}
      } catch {
        lisible = false
        return {}
      }
    },
    /** In the order of the calls: each one holds the whole catalogue. */
    ecrire(catalogue: object): Promise<boolean> {
      derniere = derniere.then(() => ecrire(catalogue))
      return derniere
    },
  }
}
