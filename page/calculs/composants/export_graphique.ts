import { marquerDpiPng } from '#commun/index.ts'
import { entreDeuxImages } from '#page/socle/vues.ts'

/** White edges keep a text readable where it crosses a line. */
const LISERE = '<style>text{paint-order:stroke;stroke:#fff;stroke-width:3px;stroke-linejoin:round}</style>'

/** A chart as a file of its own. */
export function svgAutonome(svg: string): string {
  const complet = /<svg[^>]*\sxmlns=/.test(svg) ? svg : svg.replace('<svg', '<svg xmlns="http://www.w3.org/2000/svg"')
  return enleverTirets(complet).replace(/<svg[^>]*>/, (balise) => balise + LISERE)
}

/** In its texts, "A — B" reads "A, B". */
export const enleverTirets = (svg: string): string =>
  svg.replace(/>[^<]+</g, (texte) => texte.replace(/(?<=[^\s>])\s+—\s+(?=[^\s<])/g, ', '))

/** The chart as a PNG of that resolution; rejected when it cannot be drawn. */
export async function svgVersPng(svg: string, dpi: number): Promise<Uint8Array<ArrayBuffer>> {
  const [largeur, hauteur] = dimensionsSvg(svg).map((cote) => (cote * dpi) / 96) as [number, number]
  const agrandi = svgAutonome(svg).replace(/<svg[^>]*>/, (balise) =>
    balise.replace(/\s(width|height)="[^"]*"/g, '').replace('<svg', `<svg width="${largeur}" height="${hauteur}"`),
  )
  const adresse = URL.createObjectURL(new Blob([agrandi], { type: 'image/svg+xml' }))
  try {
    const image = new Image()
    image.src = adresse
    await image.decode()
    const toile = new OffscreenCanvas(Math.round(largeur), Math.round(hauteur))
    const dessin = toile.getContext('2d')
    if (!dessin) throw new Error('no drawing context')
    dessin.fillStyle = '#fff'
    dessin.fillRect(0, 0, toile.width, toile.height)
    dessin.drawImage(image, 0, 0, toile.width, toile.height)
    const png = await entreDeuxImages(() => toile.convertToBlob({ type: 'image/png' }))
    return marquerDpiPng(new Uint8Array(await png.arrayBuffer()), dpi)
  } finally {
    URL.revokeObjectURL(adresse)
  }
}

/** Width and height in the units of the drawing. */
export function dimensionsSvg(svg: string): [largeur: number, hauteur: number] {
  const balise = /<svg[^>]*>/.exec(svg)?.[0] ?? ''
  const cadre = /\sviewBox="([^"]*)"/
    .exec(balise)?.[1]
    ?.trim()
    .split(/[\s,]+/)
    .map(Number)
  const cote = (nom: string) => Number.parseFloat(new RegExp(`\\s${nom}="([^"]*)"`).exec(balise)?.[1] ?? '')
  const [largeur, hauteur] = cadre?.length === 4 ? cadre.slice(2) : [cote('width'), cote('height')]
  return [largeur || 780, hauteur || 460]
}
