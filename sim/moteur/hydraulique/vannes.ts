import { borner, nombreOuDefaut as num, type VanneSim } from '#sim/schema/index.ts'
import { propre } from '../produits.ts'

export interface TypeVanne {
  /** Full-open Kv per mm² of nominal diameter: m³/h at 1 bar = c × DN². */
  c: number
  carac: Caracteristique
}

type Caracteristique = 'lineaire' | 'egal' | 'rapide' | 'tor'

export const VANNES: Readonly<Record<string, TypeVanne>> = {
  boisseau: { c: 0.12, carac: 'rapide' },
  opercule: { c: 0.1, carac: 'rapide' },
  papillon: { c: 0.045, carac: 'egal' },
  soupape: { c: 0.016, carac: 'lineaire' },
  membrane: { c: 0.025, carac: 'rapide' },
  pointeau: { c: 0.002, carac: 'lineaire' },
  tournant: { c: 0.08, carac: 'rapide' },
  clapet: { c: 0.05, carac: 'tor' },
  reglage: { c: 0.016, carac: 'egal' },
  motorisee: { c: 0.1, carac: 'tor' },
  electrovanne: { c: 0.01, carac: 'tor' },
  trois_voies: { c: 0.016, carac: 'lineaire' },
}

/** Full-open Kv on a pipe of this diameter, m³/h at 1 bar. */
function kvVanne(dn_mm: number, vanne: VanneSim): number {
  const c = propre(VANNES, vanne.type)?.c ?? 0.12
  return num(vanne.props.kvs, c * dn_mm ** 2)
}

/** Part of the full Kv at an opening of 0 to 1. */
function kvRelatif(caracteristique: Caracteristique | undefined, ouverture: number): number {
  const x = borner(ouverture, 0, 1)
  if (x < 0.005) return 0
  if (caracteristique === 'egal') return 50 ** (x - 1) * Math.min(1, x / 0.05)
  if (caracteristique === 'rapide') return Math.sqrt(x)
  if (caracteristique === 'tor') return x > 0.5 ? 1 : 0
  return x
}

/** Kv at an opening of 0 to 100 %. */
export const kvA = (dn_mm: number, vanne: VanneSim, ouverture_pct: number): number =>
  kvVanne(dn_mm, vanne) *
  kvRelatif(vanne.props.caracteristique || propre(VANNES, vanne.type)?.carac, ouverture_pct / 100)
