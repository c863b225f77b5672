import { nomsBlocs, traduire } from '#page/calculs/noyau/index.ts'
import { appareilsParId, operationsParId } from '#page/catalogues/index.ts'
import { type BlocLigne, type EtatProduit, etatsProduitLigne, tableauProduitLigne } from '#page/lignes/index.ts'
import type { BlocDocument } from './modele.ts'

/** The product along the line against the machines; nothing when it never changes and every machine suits it. */
export function sectionProduitLigne(blocs: readonly BlocLigne[], depart: EtatProduit): BlocDocument[] {
  const noms = nomsBlocs(blocs, operationsParId()).map(traduire)
  const section = tableauProduitLigne(blocs, appareilsParId(), etatsProduitLigne(blocs, depart), noms, traduire)
  if (!section) return []
  const { titre, texte, tableau } = section
  return [
    { k: 'h', niveau: 1, texte: titre },
    { k: 'p', texte },
    { k: 't', tableau },
  ]
}
