/** A report as plain data, before it is written out. */
import type { Langue } from '#commun/index.ts'
import type { ClasseurPositionne, ClasseurRapport } from '../classeur/index.ts'
import type { FigureRapport, TableauRapport } from '../classeur/rapport.ts'

export type { FigureRapport, TableauRapport } from '../classeur/rapport.ts'

export type StyleParagraphe = 'note' | 'petit' | 'avt' | 'erreur'

export type BlocDocument =
  /** A heading of level 1 opens a numbered section. `html` takes the place of the text on the printed page. */
  | { k: 'h'; niveau: 1 | 2 | 3; texte: string; html?: string }
  | { k: 'p'; texte: string; style?: StyleParagraphe }
  | { k: 't'; tableau: TableauRapport }
  | { k: 'f'; g: FigureRapport | null | undefined }
  /** A little room, in the Word document only. */
  | { k: 'esp' }

export interface MetaRapport {
  nom: string
  /** Display name of the sector. */
  secteur: string
  auteur: string
  /** The type process that the line came from. */
  procede_type: string | null
  instant: Date
  /** As people read it. */
  date: string
  /** For file names: "20260131". */
  jour: string
  /** Of every text in the report. */
  langue: Langue
}

export interface DocumentRapport {
  /** What kind of report it is. */
  surTitre: string
  /** One line below the name. */
  sousTitre: string
  m: MetaRapport
  titre: string
  sujet: string
  /** The cover band, as SVG. */
  garde: string
  /** The cover as a sentence, for those who cannot see it. */
  phrase: string
  /** Figures that follow the cover. */
  ouverture: FigureRapport[]
  blocs: BlocDocument[]
  pied: string
}

export interface PiecesRapport {
  /** File name without ending. */
  base: string
  doc: DocumentRapport
  /** With `positions` it only gives the properties of the workbook. */
  classeur: ClasseurRapport
  /** The figures that are also saved as files. */
  graphiques: FigureRapport[]
  positions?: ClasseurPositionne
}
