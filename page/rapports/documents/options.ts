/** What the user chooses for a report. */
import { writable } from 'svelte/store'
import { tx } from '#commun/index.ts'
import { traduire } from '#page/calculs/noyau/index.ts'

export type TypeDocument = 'docx' | 'xlsx' | 'pdf'

export interface OptionsRapport {
  police: string
  dpi: number
  /** Figures without their white background. */
  transparence: boolean
  documents: TypeDocument[]
  /** Each figure also as a PNG file, as an SVG file. */
  images: boolean
  svg: boolean
}

export const optionsRapportDefaut = (): OptionsRapport => ({
  police: 'Segoe UI',
  dpi: 300,
  transparence: false,
  documents: ['docx', 'xlsx', 'pdf'],
  images: true,
  svg: true,
})

/** What is chosen in one report panel is found in the other, until the window closes. */
export const optionsPanneauRapport = writable({ ...optionsRapportDefaut(), svg: false, auteur: '' })

export const policesRapport = [
  'Segoe UI',
  'Calibri',
  'Arial',
  'Verdana',
  'Tahoma',
  'Georgia',
  'Times New Roman',
  'Cambria',
  'Garamond',
  'Trebuchet MS',
  'Franklin Gothic Book',
  'Consolas',
]

/** What is wrong with the options, in the language of the calculation; empty when they are sound. */
export function verifierOptionsRapport({ documents, images, svg, dpi, police }: OptionsRapport): string[] {
  const messages = [
    documents.length === 0 &&
      !images &&
      !svg &&
      tx('Choisissez au moins un document ou les graphiques.', 'Choose at least one document or the charts.'),
    !(Number.isFinite(dpi) && dpi >= 72 && dpi <= 900) &&
      tx('La résolution doit être comprise entre 72 et 900 DPI.', 'The resolution must be between 72 and 900 DPI.'),
    !(typeof police === 'string' && police) && tx('Choisissez une police de caractères.', 'Choose a typeface.'),
  ]
  return messages.flatMap((message) => (message ? [traduire(message)] : []))
}
