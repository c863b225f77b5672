/** Words, numbers and tables for a terminal, in the language of the calculation. */
import { calculEnFrancais, nombreTexte } from '#page/calculs/noyau/index.ts'
import { heuresMinutes } from '#sim/sans_ecran.ts'

export const dire = (fr: string, en: string): string => (calculEnFrancais() ? fr : en)

/** What rounds to zero has no sign. */
export const nombre = (x: number | null | undefined, decimales = 0): string =>
  nombreTexte(x, decimales).replace(/^-(?=[0.,]+$)/, '')

/** Since the start: 26 h 05. */
export const duree = (s: number): string => heuresMinutes(s + 1e-6)

/** A text stands to the left of its column, a figure to the right. */
export type Cellule = string | { chiffre: string }

export const chiffre = (x: number | null | undefined, decimales = 0): Cellule => ({ chiffre: nombre(x, decimales) })

/** Rows under a title and, if there are any, the headings of their columns. Empty without rows. */
export function tableau(titre: string, rangs: readonly Cellule[][], entetes?: readonly string[]): string {
  const [premier] = rangs
  if (!premier) return ''
  const tete = entetes?.map((texte, i) => (typeof premier[i] === 'object' ? { chiffre: texte } : texte))
  const tous = tete ? [tete, ...rangs] : rangs
  const colonnes = premier.map((_, i) => {
    const largeur = Math.max(...tous.map((rang) => texteDe(rang[i]).length))
    return rangs.some((rang) => texteDe(rang[i])) ? tous.map((rang) => cadrer(rang[i], largeur)) : []
  })
  const remplies = colonnes.filter((colonne) => colonne.length)
  return [titre, ...tous.map((_, i) => `  ${remplies.map((colonne) => colonne[i]).join('  ')}`.trimEnd())].join('\n')
}

const texteDe = (cellule: Cellule = '') => (typeof cellule === 'string' ? cellule : cellule.chiffre)

const cadrer = (cellule: Cellule = '', largeur: number) =>
  typeof cellule === 'string' ? cellule.padEnd(largeur) : cellule.chiffre.padStart(largeur)
