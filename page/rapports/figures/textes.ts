/** Texts of the report figures, in the language of the calculation. */
import { tx } from '#commun/index.ts'
import { cadreSvg, couleursGraphes, svgRect, svgTexte } from '#page/calculs/index.ts'
import { couperTexte, longueurTexte, nombreTexte, sprintfR, traduire } from '#page/calculs/noyau/index.ts'
import { decimalesColonne } from '../classeur/rapport.ts'

/** Every blank that a line may break at; the no-break ones belong to the text. */
const BLANCS = /[^\S\u00A0\u2007\u202F\uFEFF]+/g

const plier = (texte: string): string => texte.replace(BLANCS, ' ')

/** Keeps a number in one piece, with the short word behind it: "12 000 kg", "85 %", "7,2 × 10³", "12-15". */
export const chiffresInsecables = (texte: string): string =>
  texte
    .replace(/(?<=\d) (?=\d|[%°]|\p{L}{1,4}(?!\p{L}))/gu, '\u00A0')
    .replace(/ × (?=10[⁻⁰¹²³⁴⁵⁶⁷⁸⁹])/g, '\u00A0×\u00A0')
    .replace(/(?<=\d)-(?=\d)/g, '\u2011')

export const traduireRapport = (texte: string): string => traduire(plier(texte))

/** The values stay as they are: translate a French word first. */
export const traduireFormatRapport = (format: string, ...valeurs: unknown[]): string =>
  sprintfR(traduireRapport(format), ...valeurs)

const KG_JOUR = tx('%s kg/j', '%s kg/d')

export const kgJour = (masse: number | string): string =>
  traduireFormatRapport(KG_JOUR, typeof masse === 'number' ? nombreTexte(masse) : masse)

export const texteSvgRapport = (x: number, y: number, texte: string, ...reste: StyleTexte): string =>
  svgTexte(x, y, plier(texte), ...reste)

type StyleTexte = Parameters<typeof svgTexte> extends [number, number, string, ...infer Reste] ? Reste : never

export const cadreSvgRapport = (contenu: string, hauteur: number, titre?: string): string =>
  cadreSvg(contenu, hauteur, titre && plier(titre))

/** A figure that has nothing to show says so. */
export const figureVide = (message: string): string =>
  cadreSvgRapport(
    svgRect(14, 30, 752, 44, 8, '#F1F5F9', '#E2E8F0', 1.2) +
      texteSvgRapport(390, 57, message, 11.5, couleursGraphes.axe),
    88,
  )

export const LIGNE_SANS_OPERATION = tx('Aucune opération dans la ligne.', 'No operation in the line.')

/** One line of at most `max` characters. */
export const couperLibelle = (texte: string, max = 30): string => abreger(traduireRapport(texte), max)

const abreger = (texte: string, max: number, aSuivre = false): string =>
  longueurTexte(texte) > max || aSuivre ? `${couperTexte(texte, max - 1).trimEnd()}…` : texte

/** At most `n` lines of `largeur` characters, broken between words. "…" stands for what has no room. */
export function couperEnLignes(texte: string, largeur: number, n: number): string[] {
  const lignes: string[] = []
  for (const mot of chiffresInsecables(traduireRapport(texte)).trim().split(' ')) {
    const derniere = lignes.at(-1)
    if (derniere !== undefined && longueurTexte(`${derniere} ${mot}`) <= largeur)
      lignes[lignes.length - 1] = `${derniere} ${mot}`
    else lignes.push(mot)
  }
  return lignes.slice(0, n).map((ligne, i) => abreger(ligne, largeur, i === n - 1 && lignes.length > n))
}

/** The numbers of a column with the same count of decimals; "—" for a missing one. */
export function formaterColonne(valeurs: readonly (number | null)[]): string[] {
  const decimales = decimalesColonne(valeurs)
  return valeurs.map((valeur) => nombreTexte(valeur, decimales))
}
