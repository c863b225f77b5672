/** Charts drawn off screen, as pictures. The chart library is fetched with the first one. */
import type { ECharts } from 'echarts'
import { marquerDpiPng, tx } from '#commun/index.ts'
import { entreDeuxImages } from '#page/socle/vues.ts'
import { chargerEcharts3D } from './echarts3d.ts'
import { habillerGraphique, type ReglagesHabillage } from './habillage.ts'
import { type Arbre, estGraphique3D, type OptionGraphique } from './option.ts'

export type Rendu = 'svg' | 'canvas'

/** The library, with its 3D part when the option needs it. */
export async function chargerEcharts(option: OptionGraphique): Promise<typeof import('echarts')> {
  const echarts = await import('echarts')
  if (estGraphique3D(option)) await chargerEcharts3D()
  return echarts
}

/** `fin` takes the chart away again. */
export async function rendreHorsEcran(
  option: OptionGraphique,
  reglages: ReglagesHabillage,
  largeur: number,
  hauteur: number,
  rendu: Rendu,
  ratio?: number,
): Promise<{ inst: ECharts; fin: () => void }> {
  const echarts = await chargerEcharts(option)
  const cadre = document.createElement('div')
  cadre.style.cssText = `position:fixed;left:-99999px;top:0;width:${largeur}px;height:${hauteur}px`
  document.body.append(cadre)
  const inst = echarts.init(cadre, null, { renderer: rendu, devicePixelRatio: ratio })
  const fin = () => {
    inst.dispose()
    cadre.remove()
  }
  try {
    inst.setOption(habillerGraphique(option, { ...reglages, largeur }, true), true)
    inst.getZr().flush()
    return { inst, fin }
  } catch (erreur) {
    fin()
    throw erreur
  }
}

/** What a picture of a 3D chart may have, px: more than that the graphics card cannot draw at once. */
const COTE_3D = 8000
const SURFACE_3D = 32_000_000
/** Until a 3D chart stands still. */
const POSE_MS = 450

/** A picture that is too large for the browser is refused with a text for the user. */
export async function graphiqueVersPNG(
  option: OptionGraphique,
  reglages: ReglagesHabillage,
  largeur: number,
  hauteur: number,
  dpi: number,
): Promise<Uint8Array<ArrayBuffer>> {
  const voulu = Math.max(1, dpi / 96)
  const en3D = estGraphique3D(option)
  const ratio = en3D
    ? Math.min(voulu, COTE_3D / largeur, COTE_3D / hauteur, Math.sqrt(SURFACE_3D / (largeur * hauteur)))
    : voulu
  const posee = en3D ? immobile(option) : option
  const { inst, fin } = await rendreHorsEcran(posee, reglages, largeur, hauteur, 'canvas', en3D ? ratio : undefined)
  try {
    if (en3D) await new Promise((suite) => setTimeout(suite, POSE_MS))
    const fond = reglages.transparent ? 'transparent' : '#FFFFFF'
    const image = inst.renderToCanvas({ pixelRatio: ratio, backgroundColor: fond })
    const toile = ratio < voulu ? redimensionnerPng(image, largeur * voulu, hauteur * voulu) : image
    const png = await entreDeuxImages(() => new Promise<Blob | null>((suite) => toile.toBlob(suite, 'image/png')))
    if (!png) throw new Error(IMAGE_TROP_GRANDE)
    return marquerDpiPng(new Uint8Array(await png.arrayBuffer()), dpi)
  } finally {
    fin()
  }
}

export const IMAGE_TROP_GRANDE = tx(
  "l'image est trop grande, choisissez une résolution plus faible.",
  'the image is too large, choose a lower resolution.',
)

/** Neither turning nor smoothing over several frames: one picture is taken. */
const immobile = (option: OptionGraphique): OptionGraphique => ({
  ...option,
  grid3D: {
    ...option.grid3D,
    temporalSuperSampling: { enable: false },
    viewControl: { ...(option.grid3D?.viewControl as Arbre), autoRotate: false, animation: false },
  },
})

function redimensionnerPng(image: HTMLCanvasElement, largeur: number, hauteur: number): HTMLCanvasElement {
  const toile = document.createElement('canvas')
  toile.width = Math.round(largeur)
  toile.height = Math.round(hauteur)
  const dessin = toile.getContext('2d')
  if (dessin) {
    dessin.imageSmoothingQuality = 'high'
    dessin.drawImage(image, 0, 0, toile.width, toile.height)
  }
  return toile
}

export async function graphiqueVersSVG(
  option: OptionGraphique,
  reglages: ReglagesHabillage,
  largeur: number,
  hauteur: number,
): Promise<string> {
  const { inst, fin } = await rendreHorsEcran(option, reglages, largeur, hauteur, 'svg')
  try {
    return inst.renderToSVGString()
  } finally {
    fin()
  }
}
