import type { Apport } from '#page/catalogues/index.ts'
import type { ChangementProduit } from './produits/changement.ts'

/** Matter that the type process adds at a station: % of what enters, and what the figure rests on. */
export type ApportPropose = Pick<Apport, 'pct' | 'source'>

/** One station of a line. */
export interface BlocLigne {
  /** Unique in its line; holds no "|". */
  uid: string
  /** Unit operation. */
  type: string
  /** The user's own name; empty for that of the operation. */
  nom: string
  /** Retained equipment. */
  appareil: string | null
  /** The Workshop's entries: calculator → field → value. */
  calculs: Record<string, Record<string, unknown>>
  apport_propose?: ApportPropose
  /** The product that the user declared at the outlet. */
  produit_change?: ChangementProduit
}
