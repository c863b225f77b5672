import type { Langue } from '#commun/index.ts'

/**
 * French and English, side by side. Not `tx`: on a schematic a French word can have another English than on the pages,
 * "Centrifuge" is a pump here.
 */
export type Paire = readonly [fr: string, en: string]

/** A row of the catalogue with its texts in both languages. */
export type Bilingue<T> = Omit<T, 'nom' | 'desc'> & { nom: Paire; desc: Paire }

export const lire = ([fr, en]: Paire, langue: Langue): string => (langue === 'en' ? en : fr)

export const lireLigne = <T extends { nom: Paire; desc: Paire }>(ligne: T, langue: Langue) => ({
  ...ligne,
  nom: lire(ligne.nom, langue),
  desc: lire(ligne.desc, langue),
})

/** The figures of a type stand in another table. */
export function chiffres<T>(ligne: T | undefined, id: string): T {
  if (ligne === undefined) throw new Error(`no figures for the type ${id}`)
  return ligne
}
