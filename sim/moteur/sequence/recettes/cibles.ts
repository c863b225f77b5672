/** How much a recipe step is to move. */
import { type EtapeDeRecette, type NoeudCuve, nombreOuDefaut as num } from '#sim/schema/index.ts'
import { extensionsMoteur } from '../../extensions.ts'
import { compDe, compPure, propre } from '../../produits.ts'
import type { Simulation } from '../../simulation.ts'

export interface CibleRecette {
  /** Infinite when it cannot be reached. */
  kg: number
  /** A volume is aimed at instead, m³. */
  m3?: number
  /** A concentration in the tank is aimed at, %, and of which product. */
  pct?: number
  produit?: string
}

/** Target of a charging step. */
export function cibleRecette(sim: Simulation, cuve: NoeudCuve, etape: EtapeDeRecette): CibleRecette {
  const quantite = Math.max(num(etape.quantite, 0), 0)
  if (etape.unite === 'L') return { kg: 0, m3: quantite / 1000 }
  if (etape.unite === 'pct') return cibleConcentration(sim, cuve, etape, quantite)
  return cibleMasse(sim, cuve, etape)
}

/** Target in kg, or in kg for each kg that another step of this batch has charged. */
export function cibleMasse(sim: Simulation, cuve: NoeudCuve, { quantite, unite, ref_etape }: EtapeDeRecette) {
  const q = Math.max(num(quantite, 0), 0)
  if (unite !== 'kg_par_kg') return { kg: q }
  const reference = Math.max(num(ref_etape, 1), 1) - 1
  return { kg: q * (sim.etatNoeud(cuve.id).rec?.charge[reference] ?? 0) }
}

/** Target of a bottom draw-off. */
export function cibleSoutiree(sim: Simulation, cuve: NoeudCuve, etape: EtapeDeRecette): CibleRecette {
  return extensionsMoteur.cibleSoutirage?.(sim, cuve, etape) ?? cibleMasse(sim, cuve, etape)
}

/** What must still come so that the wanted material makes up `pct` % of the contents. */
function cibleConcentration(sim: Simulation, cuve: NoeudCuve, etape: EtapeDeRecette, pct: number): CibleRecette {
  const ligne = sim.ligne(etape.ligne)
  const arrive = ligne ? compDe(sim.st.l[ligne.id]?.props ?? sim.produitSortie(ligne.de.noeud)) : compPure('eau')
  const produit = etape.produit || principal(arrive)
  const u = propre(arrive, produit) ?? 0
  const s = Math.min(pct, 99.9) / 100
  const { m, props, rec } = sim.etatNoeud(cuve.id)
  const manque =
    u > s ? Math.max(0, (s * m - (propre(compDe(props), produit) ?? 0) * m) / (u - s)) : Number.POSITIVE_INFINITY
  return { kg: (rec?.charge[rec.i] ?? 0) + manque, pct, produit }
}

/** The constituent with the largest share. */
function principal(comp: Readonly<Record<string, number>>): string {
  let produit = 'eau'
  let part = 0
  for (const id in comp) {
    if ((comp[id] ?? 0) <= part) continue
    part = comp[id] ?? 0
    produit = id
  }
  return produit
}
