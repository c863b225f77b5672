/** Running sums that lose no small term: the rounding error of each addition is kept (Neumaier). */
export function sommesCumulees(liste: readonly number[]): number[] {
  let somme = 0
  let correction = 0
  return liste.map((terme) => {
    const total = somme + terme
    correction += Math.abs(somme) >= Math.abs(terme) ? somme - total + terme : terme - total + somme
    somme = total
    return somme + correction
  })
}

export const sommeCompensee = (liste: readonly number[]): number => sommesCumulees(liste).at(-1) ?? 0

/** The line sizing's own name for it. */
export const sommePrecise = sommeCompensee

export function moyenneCompensee(liste: readonly number[]): number {
  const n = liste.length
  const moyenne = sommeCompensee(liste) / n
  return moyenne + sommeCompensee(liste.map((terme) => (terme - moyenne) / n))
}

/** Running products, the rounding error of each multiplication carried along (Dekker). */
export function produitsPrecis(facteurs: readonly number[]): number[] {
  let produit = 1
  let correction = 0
  return facteurs.map((facteur) => {
    const arrondi = produit * facteur
    const ecart = erreurProduit(produit, facteur, arrondi) + correction * facteur
    const total = arrondi + ecart
    correction = Number.isFinite(total) ? ecart - (total - arrondi) : 0
    produit = total
    return total
  })
}

export const produitPrecis = (facteurs: readonly number[]): number => produitsPrecis(facteurs).at(-1) ?? 1

/** What a × b loses when it is rounded to `produit`. */
function erreurProduit(a: number, b: number, produit: number): number {
  if (!Number.isFinite(produit)) return 0
  const [aHaut, aBas] = couperEnDeux(a)
  const [bHaut, bBas] = couperEnDeux(b)
  return aHaut * bHaut - produit + aHaut * bBas + aBas * bHaut + aBas * bBas
}

function couperEnDeux(x: number): [haut: number, bas: number] {
  const k = (2 ** 27 + 1) * x
  const haut = k - (k - x)
  return [haut, x - haut]
}
