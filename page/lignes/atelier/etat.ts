/** The line that each sector's Workshop is working on. */
import type { Secteur } from '#commun/index.ts'
import { etatsParSecteur } from '../etats_secteurs.ts'
import { contexteDefaut, nouveauContexte } from '../produits/contexte.ts'
import { lireBlocsAtelier } from './bloc_atelier.ts'
import { lireDebit, type Session } from './session.ts'

/**
 * What a sector keeps for its line: the three parts of a session, which go to storage, and the
 * file link, which does not.
 */
export interface EtatAtelier extends Session {
  /** Session file that the line is linked to; null while it has none. */
  chemin: string | null
}

/**
 * Accepts anything: null counts as an empty record, and a field of the wrong type gives way to a
 * default. A missing context is replaced whole by the sector's; a partial one keeps its good
 * fields.
 */
function lireEtat(lu: unknown, secteur: Secteur): EtatAtelier {
  const { blocs, nom, ctx } = (lu ?? {}) as Readonly<Record<string, unknown>>
  const defaut = contexteDefaut(secteur)
  const {
    produit,
    debit,
    nom: nomProduit,
  } = (typeof ctx === 'object' && ctx ? ctx : defaut) as Readonly<Record<string, unknown>>
  // The context is built anew from product, flow and name, so other stored context fields are not
  // taken over.
  return {
    blocs: lireBlocsAtelier(blocs),
    nom: typeof nom === 'string' ? nom : '',
    ctx: nouveauContexte(
      typeof produit === 'string' ? produit : null,
      lireDebit(debit) ?? defaut.debit,
      typeof nomProduit === 'string' ? nomProduit : '',
    ),
    chemin: null,
  }
}

/**
 * The third argument picks what is written out. It leaves out chemin, in step with lireEtat, which
 * gives null for it.
 */
export const {
  etats: etatAtelier,
  etatSecteur: etatAtelierSecteur,
  accompagner,
  modifier,
} = etatsParSecteur('atelier', lireEtat, ({ blocs, nom, ctx }) => ({ blocs, nom, ctx }))
