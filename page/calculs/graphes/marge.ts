/** What stands at the right of a plot. */
import { calculEnFrancais } from '../noyau/index.ts'
import { couleursGraphes, svgLigne, svgTexte } from './svg.ts'

const { encre, trait } = couleursGraphes

/** A short word of a chart. The catalogues may give the same French another English, so it has none in `tx`. */
export const mot = (fr: string, en: string): string => (calculEnFrancais() ? fr : en)

/** One line of a legend. */
export const legende = (y: number, couleur: string, epaisseur: number, nom: string, x = 580): string =>
  svgLigne(x, y, x + 24, y, couleur, epaisseur) + svgTexte(x + 30, y + 3, nom, 9.5, trait, 'start')

/** A figure of the result; the one that matters most is bold. */
export const note = (y: number, texte: string, gras = false, x = 580): string =>
  gras ? svgTexte(x, y, texte, 10.5, encre, 'start', true) : svgTexte(x, y, texte, 9.5, '#475569', 'start')
