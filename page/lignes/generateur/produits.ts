/** What a simulated line can carry: the products of the library and those of the user. */
import type { Secteur } from '#commun/index.ts'
import { traduire } from '#page/calculs/noyau/index.ts'
import { catalogueProduitsSim, type ProduitSim, verifierProduitPerso } from '#page/catalogues/index.ts'

export type ProduitsSim = ReadonlyMap<string, ProduitSim>

let produitsPerso: Readonly<Record<string, unknown>> = {}

/** Puts the user's own products, as his profile holds them, in the place of the former ones. */
export function poserProduitsPerso(produits: Readonly<Record<string, unknown>>): void {
  produitsPerso = { ...produits }
}

/** Those of the user's own that pass the check. */
const produitsPersoValides = (): [id: string, produit: ProduitSim][] =>
  Object.entries(produitsPerso).flatMap(([id, candidat]) => {
    const verifie = verifierProduitPerso((candidat ?? {}) as Record<string, unknown>)
    return verifie.ok ? [[id, verifie.produit]] : []
  })

/** By id, their names in the language of the calculation. A product of the library keeps its id. */
export function produitsSimulation(): ProduitsSim {
  const { produits } = catalogueProduitsSim
  return new Map([
    ...[...produits].map(([id, produit]) => [id, { ...produit, nom: traduire(produit.nom) }] as const),
    ...produitsPersoValides().filter(([id]) => !produits.has(id)),
  ])
}

export const produitsSimulationSecteur = (secteur: Secteur): ProduitsSim =>
  new Map([...produitsSimulation()].filter(([, { secteurs }]) => secteurs.includes(secteur)))

/** "Purée de tomates (fraîche)" gives `perso_puree_de_tomates_fraiche`. */
export function idProduitPerso(nom: string): string {
  const texte = nom
    .replace(/œ/gi, 'oe')
    .replace(/æ/gi, 'ae')
    .replaceAll('ß', 'ss')
    .normalize('NFD')
    .replace(/\P{ASCII}/gu, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '_')
    .replace(/^_|_$/g, '')
    .slice(0, 40)
  return `perso_${texte || 'produit'}`
}

/** The id of a product that the line brings with it. Another product of the same name gets a number of its own. */
export function idProduitLigne(produit: ProduitSim, produits: ProduitsSim): string {
  const id = idProduitPerso(produit.nom)
  const libre = (candidat: string) => {
    const present = produits.get(candidat)
    return !present || JSON.stringify(present) === JSON.stringify(produit)
  }
  let numero = 1
  const numeroter = () => (numero === 1 ? id : `${id}_${numero}`)
  while (!libre(numeroter())) numero++
  return numeroter()
}
