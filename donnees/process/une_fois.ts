/** Loads on first need and keeps the result. What failed is loaded again: one lost request must not last until restart. */
export function uneFois<T>(charger: () => Promise<T>): () => Promise<T> {
  let charge: Promise<T> | undefined
  return () => {
    charge ??= charger().catch((erreur) => {
      charge = undefined
      throw erreur
    })
    return charge
  }
}
