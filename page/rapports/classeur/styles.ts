import { couleursClasseur } from './couleurs.ts'
import { echapperXml, listeXml } from './xml.ts'

interface Trait {
  couleur: string
  cotes: readonly ('left' | 'right' | 'top' | 'bottom')[]
}

/** What a cell looks like. Colours are "#RRGGBB". */
export interface DemandeStyle {
  /** Bold, italic, underlined; size in points; colour. */
  police?: { b?: boolean; i?: boolean; u?: boolean; sz?: number; c?: string }
  fond?: string
  /** fin: a thin line all around; bas: one below, in the colour of the title band. */
  bord?: 'fin' | 'bas' | Trait
  h?: 'left' | 'center' | 'right'
  v?: 'top' | 'center' | 'bottom'
  wrap?: boolean
  /** A little room between the edge and a text. */
  retrait?: boolean
  /** A key of `formatsNombre`. */
  fmt?: number
}

/** Formats of numbers by their id in the file. */
export const formatsNombre: Record<number, string> = {
  164: '0.0###',
  165: '0.00E+00',
  166: '#,##0',
  167: '[<0.001]"< 0,001";0.0###',
  168: '[<0.001]"< 0.001";0.0###',
  169: '#,##0.0',
}

/** General for texts, whole numbers, decimals, very small numbers, p-values by language; then with thousands. */
export const FORMAT = {
  texte: 0,
  entier: 1,
  decimal: 164,
  sci: 165,
  p: { fr: 167, en: 168 },
  milliers: 166,
  dixiemes: 169,
}

export const COTES = ['left', 'right', 'top', 'bottom'] as const
const TRAITS: Record<'fin' | 'bas', Trait> = {
  fin: { couleur: couleursClasseur.bord, cotes: COTES },
  bas: { couleur: couleursClasseur.bandeau, cotes: ['bottom'] },
}

/** Collects the styles of one workbook: equal requests share one, so a large table adds none per cell. */
export class StylesClasseur {
  readonly #police: string
  readonly #demandes = new Map<string, number>()
  readonly #polices: string[] = []
  readonly #fonds = [
    '<fill><patternFill patternType="none"/></fill>',
    '<fill><patternFill patternType="gray125"/></fill>',
  ]
  readonly #bords: string[] = []
  readonly #formats: string[] = []

  constructor(police = 'Calibri') {
    this.#police = police
    this.style({})
  }

  /** The number by which cells name the style. */
  style(demande: DemandeStyle): number {
    const cle = JSON.stringify(demande)
    const connu = this.#demandes.get(cle)
    if (connu !== undefined) return connu
    const rang = this.#formats.push(this.#format(demande)) - 1
    this.#demandes.set(cle, rang)
    return rang
  }

  xml(): string {
    const formats = Object.entries(formatsNombre).map(
      ([id, code]) => `<numFmt numFmtId="${id}" formatCode="${echapperXml(code)}"/>`,
    )
    return (
      '<styleSheet xmlns="http://schemas.openxmlformats.org/spreadsheetml/2006/main">' +
      listeXml('numFmts', formats) +
      listeXml('fonts', this.#polices) +
      listeXml('fills', this.#fonds) +
      listeXml('borders', this.#bords) +
      listeXml('cellStyleXfs', ['<xf numFmtId="0" fontId="0" fillId="0" borderId="0"/>']) +
      listeXml('cellXfs', this.#formats) +
      listeXml('cellStyles', ['<cellStyle name="Normal" xfId="0" builtinId="0"/>']) +
      '</styleSheet>'
    )
  }

  #format({ police = {}, fond, bord, h, v = 'center', wrap, retrait, fmt = 0 }: DemandeStyle): string {
    const { b, i, u, sz = 10.5, c = couleursClasseur.texte } = police
    const rangPolice = rangDe(
      this.#polices,
      `<font>${b ? '<b/>' : ''}${i ? '<i/>' : ''}${u ? '<u/>' : ''}<sz val="${sz}"/><color rgb="${argb(c)}"/>` +
        `<name val="${echapperXml(this.#police)}"/><family val="2"/></font>`,
    )
    const rangFond = fond
      ? rangDe(
          this.#fonds,
          `<fill><patternFill patternType="solid"><fgColor rgb="${argb(fond)}"/><bgColor indexed="64"/></patternFill></fill>`,
        )
      : 0
    const rangBord = rangDe(this.#bords, xmlBord(typeof bord === 'string' ? TRAITS[bord] : bord))
    return (
      `<xf numFmtId="${fmt}" fontId="${rangPolice}" fillId="${rangFond}" borderId="${rangBord}" xfId="0" applyNumberFormat="1" ` +
      `applyFont="1" applyFill="1" applyBorder="1" applyAlignment="1"><alignment${h ? ` horizontal="${h}"` : ''} ` +
      `vertical="${v}"${wrap ? ' wrapText="1"' : ''}${retrait ? ' indent="1"' : ''}/></xf>`
    )
  }
}

const xmlBord = (trait?: Trait): string =>
  `<border>${COTES.map((cote) =>
    trait?.cotes.includes(cote)
      ? `<${cote} style="thin"><color rgb="${argb(trait.couleur)}"/></${cote}>`
      : `<${cote}/>`,
  ).join('')}<diagonal/></border>`

export const argb = (couleur: string): string => `FF${couleur.replace('#', '').toUpperCase()}`

/** The element's place in the list, where it is added when it is new. */
function rangDe(liste: string[], element: string): number {
  const rang = liste.indexOf(element)
  return rang < 0 ? liste.push(element) - 1 : rang
}
