/** The report as a page that the host prints. */
import { calculEnFrancais } from '#page/calculs/noyau/index.ts'
import { tiretsEnVirgules } from '#page/socle/index.ts'
import { couleursRapport } from '../classeur/rapport.ts'
import { echapperXml as echapperHtml } from '../classeur/xml.ts'
import { preparerSvg } from '../figures/svg_rapport.ts'
import type { BlocDocument, DocumentRapport, TableauRapport } from './modele.ts'
import type { OptionsRapport } from './options.ts'
import { formaterTableau, mettreEnPage, resteEntier } from './tableaux.ts'
import { composer } from './textes.ts'

export function ecrireHtmlRapport(doc: DocumentRapport, { police }: OptionsRapport): string {
  // paper is white: the background stays, whatever the options say
  const dessin = (svg: string) => preparerSvg(svg, police)
  // The first section element holds the cover, the opening figures and any block before the first
  // level 1 heading. Each such heading closes the open section and starts another, and the last
  // string closes whichever is open, so the elements stay balanced.
  return [
    `<!DOCTYPE html><html lang="${calculEnFrancais() ? 'fr' : 'en'}"><head><meta charset="utf-8">`,
    `<title>${montrer(doc.titre)}</title><link rel="icon" href="data:,"><style>${styles(police)}</style></head><body>`,
    `<section><div class="garde">${dessin(doc.garde)}</div>`,
    ...doc.ouverture.map(({ svg }) => `<div class="ouverture">${dessin(svg)}</div>`),
    ...doc.blocs.map((bloc) => ecrireBloc(bloc, police, dessin)),
    '</section></body></html>',
  ].join('')
}

/** The last line of every printed page; the printer fills in the numbers. */
export const piedPagePDF = (pied: string): string =>
  '<div style="display:flex;justify-content:space-between;width:100%;padding:0 14mm;' +
  `font:7pt 'Segoe UI',Arial,sans-serif;color:#94A3B8"><span>${montrer(pied)}</span>` +
  '<span><span class="pageNumber"></span> / <span class="totalPages"></span></span></div>'

/**
 * Escaping comes last: the two steps before it work on plain text, and could otherwise alter the
 * entities that escaping writes.
 */
const montrer = (texte: string): string => echapperHtml(composer(tiretsEnVirgules(texte)))

/**
 * Gives the markup of one block, or an empty string for what the page doesn't show: a missing
 * figure, a table without lines, or the spacer meant for Word.
 */
function ecrireBloc(bloc: BlocDocument, police: string, dessin: (svg: string) => string): string {
  switch (bloc.k) {
    case 'h':
      if (bloc.niveau === 1) return `</section><section><h2>${montrer(bloc.texte)}</h2>`
      // Levels move down by one, 2 to h3 and 3 to h4, because h2 is kept for the numbered
      // sections. The html variant is escaped like any text, so it can hold other wording but no
      // tags.
      return `<h${bloc.niveau + 1}>${montrer(bloc.html ?? bloc.texte)}</h${bloc.niveau + 1}>`
    case 'p':
      return `<p${bloc.style ? ` class="${CLASSES[bloc.style]}"` : ''}>${montrer(bloc.texte)}</p>`
    case 't':
      return tableauHtml(bloc.tableau, police)
    case 'f':
      return bloc.g ? `<figure>${dessin(bloc.g.svg)}</figure>` : ''
    case 'esp':
      return ''
  }
}

/**
 * Four paragraph styles share two classes of the style sheet: small print looks like a note, and
 * an error like a warning.
 */
const CLASSES = { note: 'note', petit: 'note', avt: 'avt', erreur: 'avt' }

/** Width of the text on the page, 182 mm, in twentieths of a point. */
const LARGEUR = 10_318

function tableauHtml(tableau: TableauRapport, police: string): string {
  if (tableau.lignes.length === 0) return ''
  const formate = formaterTableau(tableau)
  // The widths come back in the unit of LARGEUR and are turned into percentages of it, so a column
  // of 2580 takes 25.0 % of the page whatever the screen or paper does.
  const { taille, largeurs } = mettreEnPage(formate, police, LARGEUR)
  const colonnes = largeurs.map((l) => `<col style="width:${((100 * l) / LARGEUR).toFixed(1)}%">`).join('')
  // Headings and cells go through the same function, so a numeric column has its class on both and
  // is aligned to the right from top to bottom.
  const rangee = (balise: 'th' | 'td', cellules: readonly string[]) =>
    `<tr>${cellules
      .map((texte, k) => `<${balise} class="${formate.num[k] ? 'n' : 't'}">${echapperHtml(texte)}</${balise}>`)
      .join('')}</tr>`
  // The "entier" class stops a table from being split between pages; other tables may break
  // between rows, and browsers then repeat the thead on the next page.
  return (
    `<table${resteEntier(tableau) ? ' class="entier"' : ''} style="font-size:${taille}pt">${colonnes}<thead>${rangee('th', formate.colonnes)}</thead>` +
    `<tbody>${formate.lignes.map((ligne) => rangee('td', ligne)).join('')}</tbody></table>`
  )
}

/**
 * Builds the style sheet around the chosen typeface, with the report's shared colours. The class
 * names must match those written by ecrireBloc and tableauHtml.
 */
function styles(police: string): string {
  const { TEAL_D, TEAL, TEAL_L, ENCRE, GRIS, AMBRE, ZEBRE, FILET } = couleursRapport
  // a name with a quotation mark or a "<" would end the text or the style sheet
  const famille = police.replace(/[^\p{L}\p{N} -]/gu, '')
  // The side margins of 14 mm leave 182 mm of an A4 sheet, the width that LARGEUR stands for, so
  // the two change together. Body padding imitates these margins on screen and is removed in
  // print, where they would count twice. Section numbers come from a CSS counter raised by each
  // h2. The break rules keep headings with what follows and at least two rows together at either
  // end of a table, and 255 mm keeps a tall figure within the 265 mm between the top and bottom
  // margins.
  return `
@page { size: A4; margin: 16mm 14mm }
body { font: 10.5pt/1.45 "${famille}", sans-serif; color: ${ENCRE}; margin: 0; padding: 16mm 14mm; counter-reset: section }
@media print { body { padding: 0 } }
h2, h3, h4, h3 + p, p:has(+ table), p:has(+ figure) { break-after: avoid }
p, tr, figure, .entier { break-inside: avoid }
tbody tr:first-child, tbody tr:nth-last-child(2) { break-after: avoid }
svg { display: block; width: 100%; height: auto }
.garde { margin-bottom: 7mm }
.ouverture { margin-bottom: 6mm; break-inside: avoid }
h2 { font-size: 13.5pt; color: ${TEAL_D}; border-bottom: 1.5px solid ${TEAL_L}; padding-bottom: 5px; margin: 9mm 0 3.5mm; counter-increment: section }
h2::before { content: counter(section); display: inline-block; width: 19px; height: 19px; line-height: 19px; margin-right: 8px; border-radius: 50%; background: ${TEAL}; color: #fff; font-size: 9.5pt; text-align: center; vertical-align: 2px }
h3 { font-size: 11pt; color: ${TEAL}; margin: 6mm 0 2mm }
h4 { font-size: 9.5pt; color: ${GRIS}; text-transform: uppercase; letter-spacing: 0.03em; margin: 4mm 0 1mm }
table { width: 100%; border-collapse: collapse; margin: 2mm 0 }
th { background: ${TEAL_D}; color: #fff; text-align: left; padding: 4px 6px }
td { padding: 3px 6px; border-bottom: 1px solid ${FILET} }
.n { text-align: right }
tbody tr:nth-child(even) { background: ${ZEBRE} }
figure { margin: 3mm 0 }
figure svg { max-height: 255mm }
.note { font-size: 8.5pt; color: ${GRIS}; font-style: italic }
.avt { font-size: 9pt; color: ${AMBRE}; background: #FFFBEB; border: 1px solid #FDE68A; border-radius: 6px; padding: 5px 8px; margin: 3mm 0 }
`
}
