import type { Feuille } from './feuille.ts'
import { decimalesColonne } from './rapport.ts'
import { type DemandeStyle, FORMAT, type StylesClasseur } from './styles.ts'
import { genreNombre } from './valeurs.ts'
import type { Valeur } from './xml.ts'

/**
 * Fills a cell of a table whose column has its width. A text that is longer goes on in further lines, and the row grows
 * with it.
 */
export function poserCellule(
  page: Feuille,
  styles: StylesClasseur,
  [ligne, colonne]: readonly [number, number],
  valeur: Valeur,
  demande: DemandeStyle,
): void {
  const largeur = page.largeurs.get(colonne) ?? LARGEUR_DEFAUT
  const complete = { ...demande }
  if (typeof valeur === 'string') {
    complete.h ??= 'left'
    if (valeur.length > largeur) {
      complete.wrap = true
      // words that do not fit leave the end of a line empty
      const hauteur = hauteurLigne(valeur, largeur * 0.92)
      page.hauteurs.set(ligne, Math.max(page.hauteurs.get(ligne) ?? 0, hauteur))
    }
  }
  complete.retrait = complete.h === 'left'
  page.poser(ligne, colonne, valeur, styles.style(complete))
}

/** Of a column that holds numbers only. */
export const formatColonne = (valeurs: readonly Valeur[]): number =>
  decimalesColonne(valeurs) === 1 ? FORMAT.dixiemes : FORMAT.milliers

/** Characters in a column that nobody has set. */
const LARGEUR_DEFAUT = 8

/** Characters in all columns that the sheet uses. */
export function largeurFeuille(page: Feuille, colonnes: number): number {
  let largeur = 0
  for (let c = 1; c <= colonnes; c++) largeur += page.largeurs.get(c) ?? LARGEUR_DEFAUT
  return largeur
}

export const elargir = (page: Feuille, colonne: number, largeur: number): unknown =>
  page.largeurs.set(colonne, Math.max(page.largeurs.get(colonne) ?? LARGEUR_DEFAUT, largeur))

/** Points that a text takes in a cell of that width, in characters. */
export function hauteurLigne(texte: string, largeur: number, minimum = 15): number {
  const parLigne = Math.max(20, largeur * 1.1)
  const lignes = texte
    .split('\n')
    .reduce((somme, partie) => somme + Math.max(1, Math.ceil(partie.length / parLigne)), 0)
  return Math.max(minimum, lignes * 14 + 4)
}

/** Characters that a value takes on the sheet: a number without enough room shows as "####". */
export function longueurValeur(valeur: Valeur): number {
  if (typeof valeur !== 'number') return valeur?.length ?? 0
  const genre = genreNombre(valeur)
  if (genre === 'sci') return '-1.00E-10'.length
  return String(Number(valeur.toFixed(4))).length + (genre === 'decimal' ? 1 : 0)
}
