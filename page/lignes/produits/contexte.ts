/** What enters a Workshop line. */
import type { Secteur } from '#commun/index.ts'
import { fluideDefaut, type ProprietesFluide, proprietesFluide } from './fluides.ts'

export interface ContexteProcede {
  /** A reference fluid, or `perso`. */
  produit: string | null
  props: ProprietesFluide | null
  /** Mass flow into the first station, kg/h. */
  debit: number
  /** The user's own name for the product. */
  nom: string
}

export const nouveauContexte = (produit: string | null, debit = 1000, nom = ''): ContexteProcede => ({
  produit,
  props: proprietesFluide(produit),
  debit,
  nom,
})

export const contexteDefaut = (secteur: Secteur | null): ContexteProcede => nouveauContexte(fluideDefaut(secteur))

export function masseVolumiqueContexte({ props }: ContexteProcede): number | null {
  return masseVolumiqueConnue(props)
}

export const masseVolumiqueConnue = (props: ProprietesFluide | null): number | null =>
  props && Number.isFinite(props.rho) && props.rho > 0 ? props.rho : null
