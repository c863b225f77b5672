import type { Langue } from '#commun/index.ts'
import { lireNombre, traduireTexte } from '#page/socle/index.ts'
import { finiOuNul } from '../../noyau/index.ts'

/** What a field holds; null when it is blank or no number. */
export const lireChampBilan = (texte: string): number | null => finiOuNul(lireNombre(texte))

/** "F — alimentation (kg/h)" as "F : alimentation (kg/h)". */
export const libelleChampBilan = (libelle: string, langue: Langue): string =>
  traduireTexte(libelle, langue).replace(/^(\S+), /, langue === 'fr' ? '$1 : ' : '$1: ')
