/** The documents, workbook and pictures of a report in one ZIP file. */
import { tx } from '#commun/index.ts'
import { enLangue, traduire, traduireFormat } from '#page/calculs/noyau/index.ts'
import { ecrireClasseurBlocs, ecrireClasseurPositions } from '../classeur/index.ts'
import { preparerSvg } from '../figures/svg_rapport.ts'
import { type Bitmap, ecrireDocx } from './docx.ts'
import { ecrireHtmlRapport, piedPagePDF } from './html.ts'
import type { FigureRapport, PiecesRapport } from './modele.ts'
import { type OptionsRapport, verifierOptionsRapport } from './options.ts'
import { ecrireZip } from './zip.ts'

/** What only a page or its host can do. */
export interface ServicesRapport {
  /**
   * Called once per distinct prepared figure, one after the other. The string it receives later
   * serves as the key of the bitmap it returns.
   */
  raster(svg: string, dpi: number): Promise<Bitmap>
  /** Absent where nothing prints. */
  pdf?(html: string, pied: string): Promise<Uint8Array<ArrayBuffer>>
}

export interface ArchiveRapport {
  /**
   * Holds the bytes of the finished ZIP. A partial result is normal, so a caller has to read the
   * failures beside it to know whether a requested document is absent.
   */
  octets: Uint8Array<ArrayBuffer>
  /** The files in it. */
  contenu: string[]
  /** What could not be made, and why. */
  echecs: (readonly [partie: string, message: string])[]
}

/** 0 to 1, and what is being made. */
export type Avancement = (fraction: number, etape: string) => unknown

/** A document that fails does not stop the others. Throws when nothing at all can be made. */
export async function fabriquerArchiveRapport(
  pieces: PiecesRapport,
  options: OptionsRapport,
  services: ServicesRapport,
  avancer: Avancement = () => {},
): Promise<ArchiveRapport> {
  const { base, doc, classeur, graphiques, positions } = pieces
  const { documents, images, svg, police, dpi, transparence } = options
  // between two steps the page goes on, and may change the language of the calculation
  const dire = <T>(ecrire: () => T): T => enLangue(doc.m.langue, ecrire)
  // Bad options stop the call before any work is done. They are thrown straight away and do not
  // end up in the list of failures.
  const erreurs = dire(() => verifierOptionsRapport(options))
  if (erreurs.length > 0) throw new Error(erreurs.join(' '))

  // Insertion order decides the order of the reported contents, and setting a name twice would
  // replace the first file.
  const fichiers = new Map<string, Uint8Array<ArrayBuffer>>()
  const echecs: ArchiveRapport['echecs'] = []
  // Awaiting inside the try block catches both a direct throw and a rejected promise. Files or
  // bitmaps stored before the failure stay in their maps.
  const tenter = async (partie: string, fabriquer: () => Promise<void>) => {
    try {
      await fabriquer()
    } catch (erreur) {
      echecs.push([partie, erreur instanceof Error ? erreur.message : String(erreur)])
    }
  }
  // This word is both the folder of the charts and the name under which a failed drawing step is
  // reported.
  const dossier = dire(() => traduire(GRAPHIQUES).toLowerCase())
  const bitmaps = new Map<string, Bitmap>()
  // Bitmaps are keyed by prepared SVG, and the Word writer prepares figures again to find them.
  // Font and transparency must therefore be the same everywhere, or lookups miss and pictures
  // vanish without an error.
  const preparer = (figure: string) => preparerSvg(figure, police, transparence)
  const image = (figure: FigureRapport) => bitmaps.get(preparer(figure.svg))?.png

  if (images || documents.includes('docx') || documents.includes('xlsx'))
    await tenter(dossier, async () => {
      const figures = figuresARasteriser(pieces, options)
      for (const [i, figure] of figures.entries()) {
        // Drawing takes the share from 0.05 to just under 0.5: with 9 figures, the fifth (i = 4)
        // reports 0.05 + 0.45 × 4 / 9 = 0.25. With no figures the loop does not run, so nothing is
        // divided by zero.
        await avancer(0.05 + (0.45 * i) / figures.length, 'png')
        // One failed drawing ends the loop: earlier bitmaps remain usable, later figures have
        // none, and a single failure is recorded.
        bitmaps.set(figure, await services.raster(figure, dpi))
      }
    })
  if (documents.includes('docx'))
    await tenter('Word', async () => {
      await avancer(0.55, 'docx')
      // The language holds only while the callback runs. This works because the writer builds its
      // text before its first wait and leaves just the packing to the promise.
      fichiers.set(`${base}.docx`, await dire(() => ecrireDocx(doc, bitmaps, options)))
    })
  if (documents.includes('xlsx'))
    await tenter('Excel', async () => {
      await avancer(0.7, 'xlsx')
      const rendu = { police, image, instant: doc.m.instant }
      const octets = dire(() =>
        positions ? ecrireClasseurPositions(positions, classeur, rendu) : ecrireClasseurBlocs(classeur, rendu),
      )
      fichiers.set(`${base}.xlsx`, octets)
    })
  if (documents.includes('pdf'))
    await tenter('PDF', async () => {
      await avancer(0.82, 'pdf')
      // Thrown inside the guarded step, so a host without printing gets a listed failure and the
      // other documents still come out.
      if (!services.pdf) throw new Error(dire(() => traduire(SANS_IMPRESSION)))
      const [html, pied] = dire(() => [ecrireHtmlRapport(doc, options), piedPagePDF(doc.pied)])
      fichiers.set(`${base}.pdf`, await services.pdf(html, pied))
    })

  for (const figure of graphiques) {
    // The stem is chosen once for both formats, so the PNG and the SVG of one chart keep the same
    // name.
    const nom = nomLibre(`${dossier}/${nomDeFichier(figure.fichier)}`, fichiers)
    const png = image(figure)
    if (images && png) fichiers.set(`${nom}.png`, png)
    if (svg) fichiers.set(`${nom}.svg`, new TextEncoder().encode(preparer(figure.svg)))
  }
  // Failures become fatal only here, when no file exists. Their messages are joined into the
  // error, as in "Word (…) ; PDF (…)".
  if (fichiers.size === 0) {
    const raisons = echecs.map(([partie, message]) => `${partie} (${message})`).join(' ; ')
    throw new Error(dire(() => traduireFormat(RIEN_PRODUIT, raisons)))
  }
  await avancer(0.97, 'zip')
  const octets = await ecrireZip(fichiers, doc.m.instant)
  await avancer(1, '')
  return { octets, contenu: [...fichiers.keys()], echecs }
}

const GRAPHIQUES = tx('Graphiques', 'Charts')
const SANS_IMPRESSION = tx(
  "L'impression PDF n'est possible que dans l'application installée.",
  'PDF printing is only available in the installed application.',
)
const RIEN_PRODUIT = tx("Aucun document n'a pu être produit : %s", 'No document could be produced: %s')

/** The distinct pictures that documents, workbook and files show, prepared: each is drawn once. */
export function figuresARasteriser(
  { doc, classeur, positions, graphiques }: PiecesRapport,
  { police, transparence, images }: OptionsRapport,
): string[] {
  const figures = [
    doc.garde,
    ...doc.ouverture.map((g) => g.svg),
    ...doc.blocs.map((bloc) => (bloc.k === 'f' ? bloc.g?.svg : null)),
    ...classeur.feuilles.flatMap(({ blocs }) => blocs.map((bloc) => (bloc.k === 'image' ? bloc.g?.svg : null))),
    ...(positions?.feuilles ?? []).flatMap(({ blocs }) =>
      blocs.map((bloc) => ('image' in bloc ? positions?.graphiques.get(bloc.image)?.svg : null)),
    ),
    ...(images ? graphiques.map((g) => g.svg) : []),
  ]
  // Duplicates are removed after preparation, because the prepared text is the bitmap key. Null
  // and empty figures give an empty array and drop out.
  return [...new Set(figures.flatMap((svg) => (svg ? preparerSvg(svg, police, transparence) : [])))]
}

/** A name that stays inside its folder. */
const nomDeFichier = (nom: string): string => nom.replace(/[\\/]/g, '_').replace(/^\.+/, '')

/** The name, or a numbered one when a file has it already. */
function nomLibre(voulu: string, fichiers: ReadonlyMap<string, unknown>): string {
  let nom = voulu
  // The number is added to the wanted name, not to the last attempt: "charts/flow" gives
  // "charts/flow-2", then "charts/flow-3". A match in either format makes the name taken.
  for (let n = 2; fichiers.has(`${nom}.png`) || fichiers.has(`${nom}.svg`); n++) nom = `${voulu}-${n}`
  return nom
}
