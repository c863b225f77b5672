/** What the workbooks of the reports are made of, and what they share with the documents. */
import { titreProduit } from '#page/socle/index.ts'
import type { Valeur } from './xml.ts'

/** Colours of the reports: documents, figures and their workbooks. */
export const couleursRapport = {
  TEAL_D: '#0F766E',
  TEAL: '#0D9488',
  TEAL_L: '#CCFBF1',
  ENCRE: '#0F172A',
  GRIS: '#64748B',
  GRIS_L: '#F1F5F9',
  ROUGE: '#B91C1C',
  AMBRE: '#92400E',
  ZEBRE: '#F0FDFA',
  FILET: '#E2E8F0',
}

export interface FigureRapport {
  titre: string
  /** Name of its file, without ending. */
  fichier: string
  svg: string
}

/** Empty when there is nothing to show. */
export interface TableauRapport {
  colonnes: readonly string[]
  lignes: readonly (readonly (string | number | null)[])[]
}

export interface ProprietesRapport {
  titre: string
  sujet: string
  auteur: string
}

/** How a workbook is written. */
export interface RenduClasseur {
  police: string
  /** The figure as a PNG; without one its place stays empty. */
  image(figure: FigureRapport): Uint8Array | undefined
  instant?: Date
}

/** Decimals of a column: one, unless all its values are whole or one of them reaches 1000. */
export function decimalesColonne(valeurs: readonly Valeur[]): 0 | 1 {
  const nombres = valeurs.filter((valeur): valeur is number => Number.isFinite(valeur))
  const entiers = nombres.every((nombre) => Math.abs(nombre - Math.round(nombre)) <= 1e-9)
  return entiers || nombres.some((nombre) => Math.abs(nombre) >= 1000) ? 0 : 1
}

export const titreEnProduit = (texte: string): string => texte.replaceAll('Zarvel Process', () => titreProduit)
