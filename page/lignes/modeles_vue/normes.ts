/*
 * Turns the id of a type process into groups of standards ready for display: the catalogue sorts
 * them by scope, and each scope id is then resolved to its name, colour and icon. Names and
 * descriptions go through dire; references and organisations stay as they are.
 */
import { avertissementNormes, normesParPortee, porteesParId, procedeTypeParId } from '#page/catalogues/index.ts'
import { dire } from './textes.ts'

export interface GroupeNormes {
  id: string
  nom: string
  description: string
  couleur: string
  icone: string
  normes: { ref: string; organisme: string; nom: string; objet: string }[]
}

export interface NormesGroupees {
  groupes: GroupeNormes[]
  avertissement: string
}

/** The standards of the finished product, by what they bind; null when none is known. */
export function groupesNormes(procedeType: string | null): NormesGroupees | null {
  const parPortee = normesParPortee(procedeTypeParId(procedeType))
  if (parPortee.size === 0) return null
  const groupes = [...parPortee].flatMap(([id, normes]) => {
    const portee = porteesParId().get(id)
    // A scope the catalogue does not describe is dropped together with its standards.
    if (!portee) return []
    return {
      id,
      nom: dire(portee.nom),
      description: dire(portee.description),
      couleur: portee.couleur,
      icone: portee.icone,
      normes: normes.map(({ ref, organisme, nom, objet }) => ({ ref, organisme, nom: dire(nom), objet: dire(objet) })),
    }
  })
  return { groupes, avertissement: avertissementNormes() }
}
