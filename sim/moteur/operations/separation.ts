import { borner, type NoeudAppareil, nombreOuDefaut as num } from '#sim/schema/index.ts'
import type { Composition, PartageSeparation, ProprietesProduit } from '../etat/index.ts'
import { compDe, propre } from '../produits.ts'
import { convertir, normaliser } from './conversions.ts'

/** Splits each constituent between product and reject; null for a machine that does not separate. */
export function separation(noeud: NoeudAppareil, props: ProprietesProduit): PartageSeparation | null {
  const { separation: parts } = noeud.props
  if (!parts) return null
  const autres = num(parts._autres, 100)
  const comp = compDe(convertir(noeud, props))
  const sortie: Composition = {}
  const rejet: Composition = {}
  let y = 0
  for (const id in comp) {
    const fraction = comp[id] ?? 0
    const propreA = propre(parts, id) ?? ''
    const gardee = (fraction * borner(num(propreA, propreA === '' ? autres : 100), 0, 100)) / 100
    sortie[id] = gardee
    rejet[id] = fraction - gardee
    y += gardee
  }
  y = borner(y, 0, 1)
  // by its own sum: 1 - y would magnify the traces that the feed lacks, at every turn of a recycle
  return { y, sortie: normaliser(sortie, y), rejet: normaliser(rejet) }
}
