import { celluleXml, lettreColonne, type Valeur } from './xml.ts'

/** From the first row and column to the last ones, all counted from 1. */
export type Zone = readonly [ligne: number, colonne: number, ligneFin: number, colonneFin: number]

export interface ImageFeuille {
  png: Uint8Array
  /** Read aloud, and shown when the picture cannot be. */
  titre: string
  ligne: number
  colonne: number
  largeurCm: number
  hauteurCm: number
}

/** One sheet of a workbook, as it is filled. Rows and columns count from 1. */
export class Feuille {
  /** Colour of the tab. */
  onglet?: string
  paysage = true
  /** Margins of the printed page in inches: left and right, top and bottom. */
  marges: readonly [number, number] = [0.5, 0.6]
  /** Widths in characters by column. */
  readonly largeurs = new Map<number, number>()
  /** In points by row; any other row is 15 high. */
  readonly hauteurs = new Map<number, number>()
  /** Down to this row the sheet stays in sight while the rest scrolls. */
  fige = 0
  /** Header and rows that can be filtered. */
  filtre?: Zone
  readonly fusions: Zone[] = []
  /** Cells that lead to another sheet. */
  readonly liens: { cellule: string; texte: string; feuille: string }[] = []
  readonly images: ImageFeuille[] = []
  /** First and last rows of the tables that a printed page keeps in one piece. */
  readonly tableaux: (readonly [debut: number, fin: number])[] = []
  readonly cellules = new Map<number, Map<number, { valeur: Valeur; style: number }>>()

  constructor(readonly nom: string) {}

  poser(ligne: number, colonne: number, valeur: Valeur, style: number): void {
    const rangee = this.cellules.get(ligne) ?? new Map()
    this.cellules.set(ligne, rangee.set(colonne, { valeur, style }))
  }

  /** One cell out of several, with the value in the first; all of them carry the style. */
  fusionner(zone: Zone, valeur: Valeur, style: number): void {
    const [ligne, colonne, ligneFin, colonneFin] = zone
    for (let l = ligne; l <= ligneFin; l++) {
      for (let c = colonne; c <= colonneFin; c++) this.poser(l, c, l === ligne && c === colonne ? valeur : null, style)
    }
    // a merge of a single cell makes a spreadsheet repair the file
    if (ligneFin > ligne || colonneFin > colonne) this.fusions.push(zone)
  }
}

export const reference = (ligne: number, colonne: number): string => lettreColonne(colonne - 1) + ligne

export const plage = ([ligne, colonne, ligneFin, colonneFin]: Zone): string =>
  `${reference(ligne, colonne)}:${reference(ligneFin, colonneFin)}`

/** The name as formulas and links write it. */
export const nomCite = (nom: string): string => `'${nom.replaceAll("'", "''")}'`

export const cellulesXml = (feuille: Feuille): string =>
  parRang(feuille.cellules)
    .map(([ligne, rangee]) => {
      const hauteur = feuille.hauteurs.get(ligne)
      const taille = hauteur ? ` ht="${Math.min(hauteur, HAUTEUR_MAX)}" customHeight="1"` : ''
      const cellules = parRang(rangee).map(([colonne, { valeur, style }]) =>
        celluleXml(reference(ligne, colonne), valeur, style),
      )
      return `<row r="${ligne}"${taille}>${cellules.join('')}</row>`
    })
    .join('')

/** No row can be higher, in points. */
const HAUTEUR_MAX = 409

export const parRang = <T>(table: ReadonlyMap<number, T>): [number, T][] => [...table].sort(([a], [b]) => a - b)
