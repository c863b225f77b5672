/** The report as a Word document. */
import {
  AlignmentType,
  BorderStyle,
  Document,
  type FileChild,
  Footer,
  HeadingLevel,
  ImageRun,
  LevelFormat,
  LevelSuffix,
  NoBreakHyphen,
  Packer,
  PageNumber,
  Paragraph,
  ShadingType,
  Tab,
  Table,
  TableCell,
  TableRow,
  TabStopType,
  TextRun,
  WidthType,
} from 'docx'
import { strFromU8, strToU8, unzipSync } from 'fflate'
import { calculEnFrancais } from '#page/calculs/noyau/index.ts'
import { tiretsEnVirgules, titreProduit } from '#page/socle/index.ts'
import { couleursRapport } from '../classeur/rapport.ts'
import { preparerSvg, tailleSvg } from '../figures/svg_rapport.ts'
import type { BlocDocument, DocumentRapport, FigureRapport, StyleParagraphe, TableauRapport } from './modele.ts'
import type { OptionsRapport } from './options.ts'
import { formaterTableau, mettreEnPage, resteEntier } from './tableaux.ts'
import { composer } from './textes.ts'
import { ecrireZip } from './zip.ts'

/** A drawn figure. */
export interface Bitmap {
  png: Uint8Array<ArrayBuffer>
  /** In pixels. */
  l: number
  h: number
}

/** The drawn figures by their prepared SVG. */
export type Bitmaps = ReadonlyMap<string, Bitmap>

// twentieths of a point: an A4 page and its margins
const [PAGE_L, PAGE_H, MARGE] = [11_906, 16_838, 1134]
const TEXTE_L = PAGE_L - 2 * MARGE
/** Pixels that a figure may take. */
const [FIGURE_L, FIGURE_H] = [605, 940]
const GARDE_L = Math.round(TEXTE_L / 15)

const hexa = (couleur: string): string => couleur.slice(1)

const { TEAL_D, TEAL, ENCRE, GRIS, ROUGE, AMBRE, ZEBRE, FILET } = couleursRapport

/** Builds the document at once, in the language of the calculation; only the packing takes its time. */
export function ecrireDocx(
  doc: DocumentRapport,
  bitmaps: Bitmaps,
  options: OptionsRapport,
): Promise<Uint8Array<ArrayBuffer>> {
  const { m, titre, sujet, pied, surTitre, garde, phrase, ouverture, blocs } = doc
  const figure = (g: FigureRapport | null | undefined) => figureDocx(g, bitmaps, options)
  const fichier = new Document({
    creator: m.auteur || titreProduit,
    title: tiretsEnVirgules(titre),
    subject: tiretsEnVirgules(sujet),
    description: tiretsEnVirgules(pied),
    styles: styles(options.police),
    numbering: { config: [{ reference: 'titres', levels: ['%1.', '%1.%2.', '%1.%2.%3.'].map(niveauTitre) }] },
    sections: [
      {
        properties: {
          page: {
            size: { width: PAGE_L, height: PAGE_H },
            margin: { top: MARGE, right: MARGE, bottom: MARGE, left: MARGE, footer: 560 },
          },
        },
        footers: { default: new Footer({ children: [piedDocx()] }) },
        children: [
          ...figureDocx({ titre: surTitre, fichier: 'garde', svg: garde }, bitmaps, options, GARDE_L),
          paragraphe(phrase, 'note'),
          ...ouverture.flatMap(figure),
          ...blocs.flatMap((bloc, i) => ecrireBloc(bloc, [blocs[i - 1], blocs[i + 1]], figure, options)),
        ],
      },
    ],
  })
  return emballer(fichier, [...bitmaps.values()])
}

async function emballer(fichier: Document, images: readonly Bitmap[]): Promise<Uint8Array<ArrayBuffer>> {
  await souffler()
  const octets = new Uint8Array(await Packer.toArrayBuffer(fichier))
  await souffler()
  return poserImages(octets, images)
}

/** Lets the page answer the user between two long steps. */
const souffler = () => new Promise((suite) => setTimeout(suite))

const MEDIAS = 'word/media/'

/**
 * The library would compress the pictures once more, half a second in which the page stands still. So it gets their
 * numbers, and the pictures take their places afterwards.
 */
function poserImages(docx: Uint8Array, images: readonly Bitmap[]): Promise<Uint8Array<ArrayBuffer>> {
  const parties = new Map(
    Object.entries(unzipSync(docx)).map(([nom, octets]) => {
      const image = nom.startsWith(MEDIAS) && images[Number(strFromU8(octets))]
      return [nom, image ? image.png : (octets as Uint8Array<ArrayBuffer>)]
    }),
  )
  return ecrireZip(parties, new Date())
}

/** What the whole document looks like: who changes a style in Word changes it everywhere. */
function styles(police: string) {
  const titre = (taille: number, couleur: string, avant: number) => ({
    run: { font: police, bold: true, italics: false, size: taille * 2, color: hexa(couleur) },
    paragraph: { keepNext: true, spacing: { before: avant, after: 120 } },
  })
  return {
    default: {
      document: {
        run: {
          font: police,
          size: 20,
          color: hexa(ENCRE),
          language: { value: calculEnFrancais() ? 'fr-FR' : 'en-GB' },
        },
      },
      heading1: titre(17, TEAL_D, 320),
      heading2: titre(13.5, TEAL, 220),
      heading3: titre(11.5, TEAL, 220),
    },
  }
}

const niveauTitre = (text: string, level: number) => ({
  level,
  text,
  format: LevelFormat.DECIMAL,
  alignment: AlignmentType.LEFT,
  suffix: LevelSuffix.SPACE,
  style: { paragraph: { indent: { left: 0, firstLine: 0 } } },
})

/** The product at the left, the page and their count at the right. */
const piedDocx = () =>
  new Paragraph({
    tabStops: [{ type: TabStopType.RIGHT, position: TEXTE_L }],
    children: [
      new TextRun({
        size: 14,
        color: '94A3B8',
        children: [titreProduit, new Tab(), PageNumber.CURRENT, ' / ', PageNumber.TOTAL_PAGES],
      }),
    ],
  })

function ecrireBloc(
  bloc: BlocDocument,
  [avant, apres]: readonly (BlocDocument | undefined)[],
  figure: (g: FigureRapport | null | undefined) => FileChild[],
  options: OptionsRapport,
): FileChild[] {
  switch (bloc.k) {
    case 'h':
      return [titreDocx(bloc.texte, bloc.niveau)]
    case 'p':
      return [paragraphe(bloc.texte, bloc.style, { avant: avant?.k === 't', suivi: annonce(apres) })]
    case 't':
      return tableauDocx(bloc.tableau, options)
    case 'f':
      return figure(bloc.g)
    case 'esp':
      return [espace()]
  }
}

/** A text stays on the page of the heading, table or figure that it leads to. */
const annonce = (suivant: BlocDocument | undefined): boolean =>
  suivant !== undefined && (suivant.k === 't' || suivant.k === 'f' || (suivant.k === 'h' && suivant.niveau === 3))

const NIVEAUX = { 1: HeadingLevel.HEADING_1, 2: HeadingLevel.HEADING_2, 3: HeadingLevel.HEADING_3 }

const titreDocx = (texte: string, niveau: 1 | 2 | 3) =>
  new Paragraph({
    heading: NIVEAUX[niveau],
    numbering: { reference: 'titres', level: niveau - 1, custom: true },
    children: [segment(texte)],
  })

const TEXTES: Record<StyleParagraphe, { taille: number; couleur: string; italique?: boolean }> = {
  note: { taille: 8.5, couleur: GRIS, italique: true },
  petit: { taille: 9, couleur: GRIS, italique: true },
  avt: { taille: 10, couleur: AMBRE },
  erreur: { taille: 10, couleur: ROUGE, italique: true },
}

function paragraphe(texte: string, style?: StyleParagraphe, { avant = false, suivi = false } = {}): Paragraph {
  const { taille, couleur, italique } = (style && TEXTES[style]) ?? { taille: 10, couleur: ENCRE }
  return new Paragraph({
    keepNext: suivi,
    keepLines: true,
    spacing: { before: avant ? 100 : 0, after: 100 },
    children: [segment(texte, style && { size: taille * 2, color: hexa(couleur), italics: italique })],
  })
}

/** Five points of room. */
const espace = (suivi = false) =>
  new Paragraph({ keepNext: suivi, spacing: { after: 0 }, children: [new TextRun({ text: ' ', size: 10 })] })

type Apparence = { size?: number; color?: string; bold?: boolean; italics?: boolean }

/** Word takes the no-break hyphen from another font unless it is told in its own way. */
function segment(texte: string, apparence: Apparence = {}): TextRun {
  const morceaux = composer(tiretsEnVirgules(texte)).split('\u2011')
  return new TextRun({
    ...apparence,
    children: morceaux.flatMap((morceau, i) => (i > 0 ? [new NoBreakHyphen(), morceau] : [morceau])),
  })
}

/** Nothing for a figure that could not be drawn. */
function figureDocx(
  g: FigureRapport | null | undefined,
  bitmaps: Bitmaps,
  { police, transparence }: OptionsRapport,
  largeur = FIGURE_L,
): FileChild[] {
  const rang = g ? [...bitmaps.keys()].indexOf(preparerSvg(g.svg, police, transparence)) : -1
  if (!g || rang < 0) return []
  const { l, h } = tailleSvg(g.svg)
  // a long GRAFCET would run over the end of the page, where Word cuts it off
  const width = Math.min(largeur, (FIGURE_H * l) / h)
  const image = new ImageRun({
    type: 'png',
    data: strToU8(String(rang)),
    transformation: { width: Math.round(width), height: Math.round((width * h) / l) },
    altText: { name: g.fichier, description: tiretsEnVirgules(g.titre) },
  })
  return [new Paragraph({ alignment: AlignmentType.CENTER, spacing: { after: 120 }, children: [image] })]
}

/** A thin rule under each row, and no other line. */
const RIEN = { style: BorderStyle.NONE, size: 0, color: 'auto' }
const REGLE = { style: BorderStyle.SINGLE, size: 6, color: hexa(FILET) }
const BORDS = { top: RIEN, left: RIEN, right: RIEN, insideVertical: RIEN, insideHorizontal: REGLE, bottom: REGLE }

function tableauDocx(tableau: TableauRapport, { police }: OptionsRapport): FileChild[] {
  if (tableau.lignes.length === 0) return []
  const formate = formaterTableau(tableau)
  const { taille, largeurs } = mettreEnPage(formate, police, TEXTE_L)
  const n = formate.lignes.length
  const entier = resteEntier(tableau)
  const rangee = (textes: readonly string[], rang: number | null) => {
    const entete = rang === null
    // of a table that goes on, no row stands alone at the foot or at the head of a page
    const suivie = entete || rang === 0 || rang === n - 2 || (entier && rang < n - 1)
    const fond = entete ? TEAL_D : rang % 2 === 1 ? ZEBRE : null
    return new TableRow({
      tableHeader: entete,
      cantSplit: true,
      children: textes.map(
        (texte, k) =>
          new TableCell({
            width: { size: largeurs[k] ?? 0, type: WidthType.DXA },
            shading: fond ? { type: ShadingType.CLEAR, color: 'auto', fill: hexa(fond) } : undefined,
            children: [
              new Paragraph({
                keepNext: suivie,
                alignment: formate.num[k] ? AlignmentType.RIGHT : AlignmentType.LEFT,
                children: [segment(texte, { size: taille * 2, ...(entete && { bold: true, color: 'FFFFFF' }) })],
              }),
            ],
          }),
      ),
    })
  }
  return [
    espace(true),
    new Table({
      width: { size: 100, type: WidthType.PERCENTAGE },
      columnWidths: largeurs,
      margins: { top: 50, bottom: 50, left: 70, right: 70 },
      borders: BORDS,
      rows: [rangee(formate.colonnes, null), ...formate.lignes.map(rangee)],
    }),
  ]
}
