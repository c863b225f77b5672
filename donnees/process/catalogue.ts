/** The simulator's catalogue, made from the equipment sheets, the products and the engine's tables. */
import { type Langue, SECTEURS, type Secteur } from '#commun/index.ts'
import { metaCatalogue } from '#page/catalogues/index.ts'
import { appareils } from './appareils.ts'
import { elements } from './elements.ts'
import { materiel } from './materiel.ts'
import { produits } from './produits.ts'
import type { CatalogueSim } from './types.ts'
import { utilites } from './utilites.ts'

export type CataloguesSim = Record<Secteur, CatalogueSim>

export function catalogues(langue: Langue): CataloguesSim {
  // Object.fromEntries loses the exact keys, hence the cast; it holds as long as SECTEURS lists
  // every Secteur.
  return Object.fromEntries(SECTEURS.map((secteur) => [secteur, catalogue(secteur, langue)])) as CataloguesSim
}

/**
 * Only products and machines depend on the sector. The rest is asked for by language alone, so a
 * pump or valve changed at its source changes in all sectors. The currency comes from the page's
 * catalogue and depends on neither.
 */
function catalogue(secteur: Secteur, langue: Langue): CatalogueSim {
  const { cuves, convoyeurs, materiaux, dn } = materiel(langue)
  const { pompes, vannes, instruments } = elements(langue)
  return {
    cuves,
    pompes,
    vannes,
    instruments,
    convoyeurs,
    produits: produits(secteur, langue),
    materiaux,
    dn,
    ...utilites(langue),
    appareils: appareils(secteur, langue),
    devise: metaCatalogue.devise,
  }
}
