import { tx } from '#commun/index.ts'
import { traduire } from '#page/calculs/noyau/index.ts'
import type { Unite } from '#page/catalogues/index.ts'

/** Kilograms, litres, packaged units, pallets. */
export const unitesQuantite = ['kg', 'L', 'u', 'pal'] as const
export type UniteQuantite = (typeof unitesQuantite)[number]

/** What one unit weighs. */
export interface MassesUnites {
  /** Density of the product, kg/m³. */
  masse_volumique: number
  /** One packaged unit, kg. */
  masse_unitaire: number
  /** One pallet, kg. */
  masse_palette: number
}

/** A capacity is what passes in an hour, or what is held. */
export const typeUnite = (unite: string): 'flux' | 'stock' => (unite.endsWith('/h') ? 'flux' : 'stock')

type SansHeure<U> = U extends `${infer Base}/h` ? Base : U

const MASSES = new Map<string, keyof MassesUnites | null>(
  Object.entries({
    kg: null,
    L: 'masse_volumique',
    u: 'masse_unitaire',
    pal: 'masse_palette',
  } satisfies Record<SansHeure<Unite>, keyof MassesUnites | null>),
)

/** The parameter that turns the unit into kilograms; null where none is needed. */
export const parametreMasseUnite = (unite: string | null | undefined): keyof MassesUnites | null =>
  MASSES.get(unite?.replace(/\/h$/, '') ?? '') ?? null

function masseUniteKg(unite: string, masses: MassesUnites): number {
  const champ = parametreMasseUnite(unite)
  if (champ === null) return 1
  return champ === 'masse_volumique' ? masses.masse_volumique / 1000 : masses[champ]
}

/** Kilograms as litres, units or pallets; per hour likewise. */
export const versUnite = (kg: number, unite: string, masses: MassesUnites): number => kg / masseUniteKg(unite, masses)

export const versKg = (valeur: number, unite: string, masses: MassesUnites): number =>
  valeur * masseUniteKg(unite, masses)

/** The daily quantity in kilograms, whatever the unit it was entered in. */
export const quantiteKg = (parametres: MassesUnites & { quantite: number; quantite_unite: string }): number =>
  versKg(parametres.quantite, parametres.quantite_unite, parametres)

const NOMS: Record<UniteQuantite, string> = {
  kg: tx('kilogrammes', 'kilograms'),
  L: tx('litres', 'litres'),
  u: tx('unités conditionnées', 'packaged units'),
  pal: tx('palettes', 'pallets'),
}

export const texteUniteQuantite = (unite: UniteQuantite): string => traduire(NOMS[unite] ?? NOMS.kg)
