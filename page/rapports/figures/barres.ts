/** What the horizontal bar figures have in common. */
import { svgLigne, svgRect } from '#page/calculs/index.ts'
import { texteSvgRapport } from './textes.ts'

/** Where the columns of a bar figure stand: labels, track, values, notes at the right edge. */
export const gabaritBarres = (fin = 606) => ({ lab: 14, piste: 196, fin, val: fin + 6, val2: 766 })

type Gabarit = ReturnType<typeof gabaritBarres>

/** From one row to the next. */
export const PAS = 26

interface Rangee {
  libelle: string
  /** Of the label. */
  couleur?: string
  gras?: boolean
  /** What lies on the track. */
  barre: string
  valeur: string
  couleurValeur?: string
  valeurMaigre?: boolean
}

/** A row with its bar around `y`. */
export function rangeeBarre({ lab, piste, fin, val }: Gabarit, y: number, rangee: Rangee): string {
  const { libelle, gras = false, couleur = gras ? '#0F172A' : '#475569', barre, valeur } = rangee
  const { couleurValeur = '#0F172A', valeurMaigre = false } = rangee
  return (
    texteSvgRapport(lab, y + 3.5, libelle, 10.5, couleur, 'start', gras) +
    svgRect(piste, y - 7.5, fin - piste, 15, 3, '#F1F5F9', 'none', 0) +
    barre +
    texteSvgRapport(val, y + 3.5, valeur, 10, couleurValeur, 'start', !valeurMaigre)
  )
}

export const barre = (x: number, y: number, longueur: number, couleur: string, opacite = 1): string =>
  svgRect(x, y - 7.5, longueur, 15, 3, couleur, 'none', 0, opacite)

/** At the right edge. */
export const noteBarre = (y: number, texte: string, couleur = '#94A3B8', taille = 9.5): string =>
  texteSvgRapport(766, y + 3.5, texte, taille, couleur, 'end')

/** Between the rows and their total. */
export const filet = (y: number): string => svgLigne(14, y, 766, y, '#E2E8F0', 1)
