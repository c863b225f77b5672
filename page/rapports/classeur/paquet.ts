/** The parts of an XLSX file, from filled sheets. */
import { strToU8, type Zippable, zipSync } from 'fflate'
import { titreProduit } from '#page/socle/index.ts'
import { cellulesXml, type Feuille, type ImageFeuille, nomCite, parRang, plage } from './feuille.ts'
import { sautsDePage } from './sauts.ts'
import { argb, type StylesClasseur } from './styles.ts'
import { echapperXml, listeXml } from './xml.ts'

export interface ProprietesClasseur {
  titre: string
  sujet?: string
  /** The product when nobody is named. */
  auteur?: string
  /**
   * Written as the time of creation and of the last change.
   */
  instant: Date
}

/**
 * Put before each XML part when the parts are zipped, so the functions below leave it out.
 */
const ENTETE = '<?xml version="1.0" encoding="UTF-8" standalone="yes"?>\n'
const FORMATS = 'http://schemas.openxmlformats.org'
const RELATIONS = `${FORMATS}/officeDocument/2006/relationships`
const TABLEUR = `${FORMATS}/spreadsheetml/2006/main`
const TYPES = 'application/vnd.openxmlformats-officedocument'

/**
 * Collects the XML parts by their path, then the pictures, and zips them all. The sheets must be
 * completely filled before, as nothing is added to them here. Parts refer to each other by ids
 * that come from positions in lists, so the order of a list of relations must match the ids
 * written in the part that uses it.
 */
export function ecrirePaquet(
  feuilles: readonly Feuille[],
  styles: StylesClasseur,
  proprietes: ProprietesClasseur,
): Uint8Array<ArrayBuffer> {
  const parties = new Map<string, string>()
  // The key is the array object, not its bytes: a picture is shared only when the renderer answers
  // the same object again.
  const images = new Map<Uint8Array, string>()
  // Numbers of the sheets with pictures, from 1. A drawing takes the number of its sheet, so
  // pictures on sheets 1 and 3 give drawing1 and drawing3.
  const illustrees = feuilles.flatMap((feuille, i) => (feuille.images.length > 0 ? [i + 1] : []))

  feuilles.forEach((feuille, i) => {
    parties.set(`xl/worksheets/sheet${i + 1}.xml`, xmlFeuille(feuille, i === 0))
    if (feuille.images.length === 0) return
    // One entry for each picture on the sheet, even if two of them lead to the same file, since
    // xmlDessin gives the nth picture the id rIdn.
    const cibles = feuille.images.map(({ png }) => nomImage(images, png))
    // The only relation of a sheet, therefore the rId1 that xmlFeuille writes in its drawing
    // element.
    parties.set(
      `xl/worksheets/_rels/sheet${i + 1}.xml.rels`,
      xmlRelations([['drawing', `../drawings/drawing${i + 1}.xml`]]),
    )
    parties.set(`xl/drawings/drawing${i + 1}.xml`, xmlDessin(feuille.images))
    parties.set(
      `xl/drawings/_rels/drawing${i + 1}.xml.rels`,
      xmlRelations(cibles.map((cible) => ['image', `../media/${cible}`])),
    )
  })
  parties.set('[Content_Types].xml', xmlTypes(feuilles.length, illustrees))
  parties.set('_rels/.rels', RELS_PAQUET)
  parties.set('xl/workbook.xml', xmlClasseur(feuilles))
  // The sheets come first, so that sheet n has the id rIdn that xmlClasseur expects; the styles
  // take the id after the last sheet.
  parties.set(
    'xl/_rels/workbook.xml.rels',
    xmlRelations([
      ...feuilles.map((_, i): Relation => ['worksheet', `worksheets/sheet${i + 1}.xml`]),
      ['styles', 'styles.xml'],
    ]),
  )
  // Cells hold only the number of their style, so this part has to come from the same object that
  // numbered them.
  parties.set('xl/styles.xml', styles.xml())
  parties.set('docProps/core.xml', xmlProprietes(proprietes))
  parties.set(
    'docProps/app.xml',
    `<Properties xmlns="${FORMATS}/officeDocument/2006/extended-properties"><Application>${echapperXml(titreProduit)}</Application></Properties>`,
  )

  const fichiers: Zippable = {}
  for (const [nom, xml] of parties) fichiers[nom] = [strToU8(ENTETE + xml), { level: 6 }]
  // a PNG is compressed already
  for (const [png, nom] of images) fichiers[`xl/media/${nom}`] = [png, { level: 0 }]
  return zipSync(fichiers) as Uint8Array<ArrayBuffer>
}

/** A picture that stands on several sheets is stored once. */
function nomImage(images: Map<Uint8Array, string>, png: Uint8Array): string {
  // A known picture keeps its name and the map does not grow, so the numbers have no gaps.
  const nom = images.get(png) ?? `image${images.size + 1}.png`
  images.set(png, nom)
  return nom
}

/** The order of the elements is part of the format. */
function xmlFeuille(feuille: Feuille, premiere: boolean): string {
  // Left and right share the first margin, top and bottom the second.
  const [cote, bord] = feuille.marges
  const onglet = feuille.onglet ? `<tabColor rgb="${argb(feuille.onglet)}"/>` : ''
  const largeurs = parRang(feuille.largeurs).map(
    ([c, largeur]) => `<col min="${c}" max="${c}" width="${largeur}" customWidth="1"/>`,
  )
  return [
    `<worksheet xmlns="${TABLEUR}" xmlns:r="${RELATIONS}">`,
    `<sheetPr>${onglet}<pageSetUpPr fitToPage="1"/></sheetPr>`,
    `<sheetViews><sheetView showGridLines="0"${premiere ? ' tabSelected="1"' : ''} zoomScale="100" workbookViewId="0">`,
    feuille.fige ? xmlVolets(feuille.fige) : '',
    '</sheetView></sheetViews><sheetFormatPr defaultRowHeight="15"/>',
    largeurs.length > 0 ? `<cols>${largeurs.join('')}</cols>` : '',
    `<sheetData>${cellulesXml(feuille)}</sheetData>`,
    feuille.filtre ? `<autoFilter ref="${plage(feuille.filtre)}"/>` : '',
    listeXml(
      'mergeCells',
      feuille.fusions.map((zone) => `<mergeCell ref="${plage(zone)}"/>`),
    ),
    listeXml('hyperlinks', feuille.liens.map(xmlLien), false),
    `<pageMargins left="${cote}" right="${cote}" top="${bord}" bottom="${bord}" header="0.3" footer="0.3"/>`,
    `<pageSetup paperSize="9" orientation="${feuille.paysage ? 'landscape' : 'portrait'}" fitToWidth="1" fitToHeight="0"/>`,
    `<headerFooter><oddFooter>${echapperXml(PIED)}</oddFooter></headerFooter>`,
    xmlSauts(sautsDePage(feuille)),
    feuille.images.length > 0 ? '<drawing r:id="rId1"/>' : '',
    '</worksheet>',
  ].join('')
}

/** The product at the left, the page and their count at the right; "&" begins a command. */
const PIED = `&L&8${titreProduit.replaceAll('&', '&&')}&R&8&P / &N`

/** A page ends after the row that is named. */
const xmlSauts = (sauts: readonly number[]): string =>
  sauts.length === 0
    ? ''
    : `<rowBreaks count="${sauts.length}" manualBreakCount="${sauts.length}">${sauts
        .map((ligne) => `<brk id="${ligne - 1}" max="16383" man="1"/>`)
        .join('')}</rowBreaks>`

/**
 * For row 4, the rows 1 to 4 stay in place and the part that scrolls begins at A5, where the
 * cursor is also set.
 */
const xmlVolets = (ligne: number): string =>
  `<pane ySplit="${ligne}" topLeftCell="A${ligne + 1}" activePane="bottomLeft" state="frozen"/>` +
  `<selection pane="bottomLeft" activeCell="A${ligne + 1}" sqref="A${ligne + 1}"/>`

/**
 * The name is quoted for the formula first and escaped for XML after that; the other way round,
 * the doubling of apostrophes would miss those already escaped. The link leads to the first cell
 * of the sheet.
 */
const xmlLien = ({ cellule, texte, feuille }: Feuille['liens'][number]): string =>
  `<hyperlink ref="${cellule}" location="${echapperXml(nomCite(feuille))}!A1" display="${echapperXml(texte)}"/>`

function xmlClasseur(feuilles: readonly Feuille[]): string {
  // Sheet ids and relation ids count from 1, while localSheetId below counts from 0.
  const onglets = feuilles.map(
    ({ nom }, i) => `<sheet name="${echapperXml(nom)}" sheetId="${i + 1}" r:id="rId${i + 1}"/>`,
  )
  const noms = feuilles.flatMap(({ nom, filtre, fige }, i) => {
    const definir = (sens: string, zone: string, cache = '') =>
      `<definedName name="_xlnm.${sens}" localSheetId="${i}"${cache}>${echapperXml(nomCite(nom))}!${zone}</definedName>`
    // In the replacement, $$ writes a dollar sign and $& the match, so A4:B6 becomes $A$4:$B$6.
    // The printed title is the last frozen row alone, not the rows above it.
    return [
      // a spreadsheet looks for the filter of a sheet under this hidden name
      filtre ? definir('_FilterDatabase', plage(filtre).replace(/[A-Z]+|\d+/g, '$$$&'), ' hidden="1"') : '',
      // the header stands on every printed page
      fige ? definir('Print_Titles', `$${fige}:$${fige}`) : '',
    ].filter(Boolean)
  })
  return (
    `<workbook xmlns="${TABLEUR}" xmlns:r="${RELATIONS}"><bookViews><workbookView activeTab="0"/></bookViews>` +
    `${listeXml('sheets', onglets, false)}${listeXml('definedNames', noms, false)}</workbook>`
  )
}

/**
 * Drawings measure in English Metric Units, 914,400 to the inch.
 */
const EMU_PAR_CM = 360_000

/**
 * Each picture hangs on one cell and has its own size, so the widths of the columns do not stretch
 * it. Columns and rows count from 0 here, from 1 in the sheet, and the sizes are rounded because
 * the format wants whole numbers.
 */
function xmlDessin(images: readonly ImageFeuille[]): string {
  const ancres = images.map(
    ({ titre, ligne, colonne, largeurCm, hauteurCm }, i) =>
      `<xdr:oneCellAnchor><xdr:from><xdr:col>${colonne - 1}</xdr:col><xdr:colOff>0</xdr:colOff>` +
      `<xdr:row>${ligne - 1}</xdr:row><xdr:rowOff>0</xdr:rowOff></xdr:from>` +
      `<xdr:ext cx="${Math.round(largeurCm * EMU_PAR_CM)}" cy="${Math.round(hauteurCm * EMU_PAR_CM)}"/>` +
      `<xdr:pic><xdr:nvPicPr><xdr:cNvPr id="${i + 2}" name="Image ${i + 1}" descr="${echapperXml(titre)}"/>` +
      '<xdr:cNvPicPr><a:picLocks noChangeAspect="1"/></xdr:cNvPicPr></xdr:nvPicPr>' +
      `<xdr:blipFill><a:blip r:embed="rId${i + 1}"/><a:stretch><a:fillRect/></a:stretch></xdr:blipFill>` +
      '<xdr:spPr><a:prstGeom prst="rect"><a:avLst/></a:prstGeom></xdr:spPr></xdr:pic><xdr:clientData/></xdr:oneCellAnchor>',
  )
  return (
    `<xdr:wsDr xmlns:xdr="${FORMATS}/drawingml/2006/spreadsheetDrawing" xmlns:a="${FORMATS}/drawingml/2006/main" ` +
    `xmlns:r="${RELATIONS}">${ancres.join('')}</xdr:wsDr>`
  )
}

/**
 * Declares the type of each part in the package. Relations and pictures are covered by their
 * extension; the other parts are named one by one, so the drawings listed must be exactly those
 * written.
 */
function xmlTypes(nombre: number, illustrees: readonly number[]): string {
  const parties = [
    ['xl/workbook.xml', 'spreadsheetml.sheet.main'],
    ['xl/styles.xml', 'spreadsheetml.styles'],
    ...Array.from({ length: nombre }, (_, i) => [`xl/worksheets/sheet${i + 1}.xml`, 'spreadsheetml.worksheet']),
    ...illustrees.map((k) => [`xl/drawings/drawing${k}.xml`, 'drawing']),
    ['docProps/app.xml', 'extended-properties'],
  ].map(([nom, type]) => `<Override PartName="/${nom}" ContentType="${TYPES}.${type}+xml"/>`)
  return (
    `<Types xmlns="${FORMATS}/package/2006/content-types">` +
    '<Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/>' +
    '<Default Extension="xml" ContentType="application/xml"/><Default Extension="png" ContentType="image/png"/>' +
    `${parties.join('')}<Override PartName="/docProps/core.xml" ` +
    'ContentType="application/vnd.openxmlformats-package.core-properties+xml"/></Types>'
  )
}

/**
 * The type is a short name for xmlRelations, but a full address for relationsPaquet.
 */
type Relation = [type: string, cible: string]

const xmlRelations = (relations: readonly Relation[]): string =>
  relationsPaquet(relations.map(([type, cible]) => [`${RELATIONS}/${type}`, cible]))

/**
 * Ids follow the position, from rId1 on: a new relation in the middle of a list shifts all later
 * ones.
 */
const relationsPaquet = (relations: readonly Relation[]): string =>
  `<Relationships xmlns="${FORMATS}/package/2006/relationships">${relations
    .map(([type, cible], i) => `<Relationship Id="rId${i + 1}" Type="${type}" Target="${cible}"/>`)
    .join('')}</Relationships>`

/**
 * Gives full addresses, since the core properties do not share the prefix that xmlRelations adds.
 * It is computed when the module loads, so it has to stand below relationsPaquet.
 */
const RELS_PAQUET = relationsPaquet([
  [`${RELATIONS}/officeDocument`, 'xl/workbook.xml'],
  [`${FORMATS}/package/2006/relationships/metadata/core-properties`, 'docProps/core.xml'],
  [`${RELATIONS}/extended-properties`, 'docProps/app.xml'],
])

function xmlProprietes({ titre, sujet, auteur, instant }: ProprietesClasseur): string {
  // Drops the milliseconds: 07:08:09.123Z becomes 07:08:09Z. An invalid date throws here.
  const date = instant.toISOString().replace(/\.\d+/, '')
  const dates = ['created', 'modified'].map(
    (nom) => `<dcterms:${nom} xsi:type="dcterms:W3CDTF">${date}</dcterms:${nom}>`,
  )
  return (
    `<cp:coreProperties xmlns:cp="${FORMATS}/package/2006/metadata/core-properties" ` +
    'xmlns:dc="http://purl.org/dc/elements/1.1/" xmlns:dcterms="http://purl.org/dc/terms/" ' +
    'xmlns:xsi="http://www.w3.org/2001/XMLSchema-instance">' +
    `<dc:title>${echapperXml(titre)}</dc:title>${sujet ? `<dc:subject>${echapperXml(sujet)}</dc:subject>` : ''}` +
    `<dc:creator>${echapperXml(auteur || titreProduit)}</dc:creator>${dates.join('')}</cp:coreProperties>`
  )
}
