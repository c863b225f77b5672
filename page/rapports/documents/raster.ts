/*
 * Turns an SVG figure into a PNG bitmap at a chosen resolution, with its size in pixels.
 */
import { marquerDpiPng } from '#commun/index.ts'
import { entreDeuxImages } from '#page/socle/vues.ts'
import { tailleSvg } from '../figures/svg_rapport.ts'
import type { Bitmap } from './docx.ts'

/** Draws a figure as a PNG that carries its resolution. Needs a page. */
export async function rasteriserSvg(svg: string, dpi: number): Promise<Bitmap> {
  const taille = tailleSvg(svg)
  // SVG lengths count 96 to the inch, so a side of 192 at 300 dpi gives 600 pixels. A canvas side
  // stays at 1 pixel or more.
  const [l, h] = [taille.l, taille.h].map((cote) => Math.max(1, Math.round((cote * dpi) / 96))) as [number, number]
  const image = new Image()
  image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`
  // Drawing before the image is decoded would leave the canvas blank.
  await image.decode()
  const toile = new OffscreenCanvas(l, h)
  const dessin = toile.getContext('2d')
  if (!dessin) throw new Error('PNG')
  dessin.imageSmoothingQuality = 'high'
  dessin.drawImage(image, 0, 0, l, h)
  const png = await entreDeuxImages(() => toile.convertToBlob({ type: 'image/png' }))
  return { png: marquerDpiPng(new Uint8Array(await png.arrayBuffer()), dpi), l, h }
}
