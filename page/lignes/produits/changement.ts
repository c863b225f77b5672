/** What a user may declare of the product that leaves a station. */
import { couperTexte } from '#page/calculs/noyau/index.ts'
import type { PhaseProduit } from './compatibilite.ts'
import { fluidesProcede } from './fluides.ts'

export const phasesProduit: readonly PhaseProduit[] = ['liquide', 'pateux', 'boue', 'solide']

/** What can be entered, bounds included. */
export const bornesChangement = {
  /** mPa·s */
  viscosite_mpas: [0.01, 1e7],
  /** kg/m³ */
  masse_volumique: [1, 25000],
  /** J/(kg·K) */
  chaleur_massique: [100, 10000],
  /** W/(m·K) */
  conductivite: [0.01, 500],
  solides_pct: [0, 100],
  brix: [0, 100],
  particules_mm: [0, 2000],
  temperature_c: [-100, 1500],
} as const satisfies Record<string, readonly [bas: number, haut: number]>

export type ValeurChangement = keyof typeof bornesChangement
export const valeursChangement = Object.keys(bornesChangement) as ValeurChangement[]

export interface ChangementProduit extends Partial<Record<ValeurChangement, number>> {
  /** A reference fluid. */
  produit?: string
  nom?: string
  phase?: PhaseProduit
}

/** What is usable of a record from a form, a file or the assistant; null when nothing is. */
export function bornerChangementProduit(saisie: unknown): ChangementProduit | null {
  if (typeof saisie !== 'object' || saisie === null || Array.isArray(saisie)) return null
  const { produit, nom, phase, ...valeurs } = saisie as Record<string, unknown>
  const changement: ChangementProduit = {}
  if (typeof produit === 'string' && fluidesProcede.has(produit)) changement.produit = produit
  const propre = typeof nom === 'string' ? couperTexte(nom.replace(/\s+/g, ' ').trim(), 80) : ''
  if (propre) changement.nom = propre
  for (const champ of valeursChangement) {
    const valeur = lireValeur(valeurs[champ])
    const [bas, haut] = bornesChangement[champ]
    if (valeur >= bas && valeur <= haut) changement[champ] = valeur
  }
  const connue = phasesProduit.find((p) => p === phase)
  if (connue) changement.phase = connue
  return Object.keys(changement).length > 0 ? changement : null
}

function lireValeur(saisie: unknown): number {
  if (typeof saisie === 'number') return saisie
  return typeof saisie === 'string' && saisie.trim() ? Number(saisie.replace(',', '.')) : Number.NaN
}
