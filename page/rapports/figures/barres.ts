/** What the horizontal bar figures have in common. */
import { svgLigne, svgRect } from '#page/calculs/index.ts'
import { texteSvgRapport } from './textes.ts'

/** Left and right edge. */
const [LAB, BORD] = [14, 766]

/** Where the tracks of a bar figure begin and end, and how long they are; the labels stand before, the values behind. */
export const gabaritBarres = (fin: number) => ({ piste: 196, fin, long: fin - 196 })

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
export function rangeeBarre({ piste, fin, long }: Gabarit, y: number, rangee: Rangee): string {
  const { libelle, gras = false, couleur = gras ? '#0F172A' : '#475569', barre, valeur } = rangee
  const { couleurValeur = '#0F172A', valeurMaigre = false } = rangee
  return (
    texteSvgRapport(LAB, y + 3.5, libelle, 10.5, couleur, 'start', gras) +
    svgRect(piste, y - 7.5, long, 15, 3, '#F1F5F9', 'none', 0) +
    barre +
    texteSvgRapport(fin + 6, y + 3.5, valeur, 10, couleurValeur, 'start', !valeurMaigre)
  )
}

export const barre = (x: number, y: number, longueur: number, couleur: string, opacite = 1): string =>
  svgRect(x, y - 7.5, longueur, 15, 3, couleur, 'none', 0, opacite)

/** At the right edge. */
export const noteBarre = (y: number, texte: string, couleur = '#94A3B8', taille = 9.5): string =>
  texteSvgRapport(BORD, y + 3.5, texte, taille, couleur, 'end')

/** Between the rows and their total. */
export const filet = (y: number): string => svgLigne(LAB, y, BORD, y, '#E2E8F0', 1)
