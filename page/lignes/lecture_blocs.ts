/** The stations that a file or another page hands over: anything in them may be missing or wrong. */
import { estObjet } from '#commun/index.ts'
import { formatR15 } from '#page/calculs/noyau/index.ts'
import type { ApportPropose, BlocLigne } from './bloc.ts'
import { nouvelUid } from './edition.ts'
import { bornerChangementProduit } from './produits/changement.ts'

/** Unknown operations and fields of the Workshop stay; two stations never share a uid. */
export function lireBlocs(lus: unknown): BlocLigne[] {
  const uids = new Set<unknown>()
  return (Array.isArray(lus) ? lus : []).filter(estObjet).map(({ apport_propose, produit_change, ...lu }) => {
    const uid =
      lu.uid && typeof lu.uid === 'string' && !lu.uid.includes('|') && !uids.has(lu.uid) ? lu.uid : nouvelUid()
    uids.add(uid)
    const changement = bornerChangementProduit(produit_change)
    return {
      ...lu,
      uid,
      type: lireTexte(lu.type),
      nom: lireTexte(lu.nom),
      appareil: typeof lu.appareil === 'string' ? lu.appareil : null,
      calculs: lireCalculs(lu.calculs),
      ...(estApportPropose(apport_propose) && { apport_propose }),
      ...(changement && { produit_change: changement }),
    }
  })
}

const lireCalculs = (lus: unknown): BlocLigne['calculs'] =>
  Object.fromEntries(
    Object.entries(estObjet(lus) ? lus : {}).filter((entree): entree is [string, Record<string, unknown>] =>
      estObjet(entree[1]),
    ),
  )

/** The previous edition could write a number or a logical value where a text belongs. */
export function lireTexte(lu: unknown): string {
  if (typeof lu === 'number') return formatR15(lu)
  if (typeof lu === 'boolean') return String(lu).toUpperCase()
  return typeof lu === 'string' ? lu : ''
}

export const estApportPropose = (lu: unknown): lu is ApportPropose =>
  estObjet(lu) && Number.isFinite(lu.pct) && typeof lu.source === 'string'
