export type Portee = 'produit' | 'reglementaire' | 'methode' | 'management'

export interface NormeReference {
  id: string
  /** As people quote it; a number is the same in both languages, a title in words has its English. */
  ref: string
  nom: string
  /** What it fixes for the plant or the product, in one sentence. */
  objet: string
  portee: Portee
  /** Issuing body, by its initials. */
  organisme: string
}

/** Issuing bodies that the reference itself names. */
const ORGANISMES = { ISO: 'ISO', CXS: 'Codex', CXC: 'Codex', EN: 'CEN', ASTM: 'ASTM', CEI: 'CEI' }

export function norme(
  id: string,
  ref: string,
  portee: Portee,
  nom: string,
  objet: string,
  organisme = ORGANISMES[ref.split(/[ /]/)[0] as keyof typeof ORGANISMES],
): NormeReference {
  return { id, ref, nom, objet, portee, organisme }
}
