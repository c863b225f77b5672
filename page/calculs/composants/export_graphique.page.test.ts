/*
 * Checks the chart export end to end: an SVG string is drawn to a PNG whose pixel size and stored
 * resolution are read back, then the helpers for size and text are tested on bare strings. The PNG
 * tests need a runtime with `Image` and `OffscreenCanvas`.
 */
import { expect, test } from 'vitest'
import { cadreSvg, svgLigne } from '../index.ts'
import { dimensionsSvg, svgAutonome, svgVersPng } from './export_graphique.ts'

test('a chart becomes a PNG of the size and resolution asked for', async () => {
  const png = await svgVersPng(cadreSvg(svgLigne(0, 230, 780, 230, '#FF0000', 460), 460, null, 390), 150)
  const image = await createImageBitmap(new Blob([png]))
  expect([image.width, image.height]).toEqual([Math.round((780 * 150) / 96), Math.round((460 * 150) / 96)])
  // the pHYs chunk stands right after the header: 150 dpi are 5906 pixels per metre
  const vue = new DataView(png.buffer)
  // The 8-byte signature and the 25-byte header chunk end at 33; four bytes of length follow, so
  // the chunk's type stands at 37.
  expect(new TextDecoder().decode(png.subarray(37, 41))).toBe('pHYs')
  expect([vue.getUint32(41), vue.getUint32(45), vue.getUint8(49)]).toEqual([5906, 5906, 1])
})

test('a drawing that is none is refused', async () => {
  await expect(svgVersPng('<svg viewBox="0 0 10 10"><g>', 96)).rejects.toThrow()
})

test.each([
  ['<svg viewBox="0 0 780 400" width="390">', [780, 400]],
  ['<svg width="300" height="200">', [300, 200]],
  ['<svg>', [780, 460]],
])('%s measures %j', (svg, taille) => {
  expect(dimensionsSvg(svg)).toEqual(taille)
})

test('an exported text has white edges and no dash between words', () => {
  const svg = svgAutonome('<svg><text>a — b</text><text>—</text></svg>')
  expect(svg).toMatch(/^<svg xmlns="[^"]+"><style>text\{paint-order:stroke/)
  expect(svg).toContain('<text>a, b</text><text>—</text>')
})
