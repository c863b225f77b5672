import type { ECharts } from 'echarts'
import { applyPalette, GIFEncoder, quantize } from 'gifenc'
import type { ReglagesHabillage } from './habillage.ts'
import { type Etendue, imagesProgressives } from './images_progressives.ts'
import type { OptionGraphique } from './option.ts'
import { rendreHorsEcran } from './rendu.ts'

/** The whole chart stays at the end. */
const DERNIERE_MS = 2000

/** The chart as an animation that begins again and again. */
export async function versGIF(
  option: OptionGraphique,
  reglages: ReglagesHabillage,
  largeur: number,
  hauteur: number,
  duree_ms = 140,
  ratio = 1.5,
): Promise<Uint8Array<ArrayBuffer>> {
  const opaque = { ...reglages, transparent: false }
  const entier = await rendreHorsEcran(option, opaque, largeur, hauteur, 'canvas')
  const images = imagesProgressives(option, { x: etendue(entier.inst, 'xAxis'), y: etendue(entier.inst, 'yAxis') })
  entier.fin()

  const gif = GIFEncoder()
  for (const [rang, image] of images.entries()) {
    const { inst, fin } = await rendreHorsEcran(image, opaque, largeur, hauteur, 'canvas')
    try {
      const toile = inst.renderToCanvas({ pixelRatio: ratio, backgroundColor: '#FFFFFF' })
      const pixels = toile.getContext('2d')?.getImageData(0, 0, toile.width, toile.height).data ?? new Uint8Array()
      const palette = quantize(pixels, 256)
      const derniere = rang === images.length - 1
      gif.writeFrame(applyPalette(pixels, palette), toile.width, toile.height, {
        palette,
        delay: derniere ? DERNIERE_MS : duree_ms,
      })
    } finally {
      fin()
    }
    // the page stays alive
    if (rang % 5 === 4) await new Promise((suite) => setTimeout(suite))
  }
  gif.finish()
  return gif.bytes()
}

/** What the first axis shows from end to end; nothing for categories. */
function etendue(inst: ECharts, nom: 'xAxis' | 'yAxis'): Etendue | undefined {
  // the library's own model: there is no other way to ask for it
  const { axis } = (inst as unknown as { getModel(): ModeleEcharts }).getModel().getComponent(nom) ?? {}
  return axis && axis.type !== 'category' ? axis.scale.getExtent() : undefined
}

interface ModeleEcharts {
  getComponent(nom: string): { axis?: { type: string; scale: { getExtent(): [number, number] } } } | undefined
}
