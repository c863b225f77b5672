/*
 * Mounts the chart component in a browser and checks what its buttons produce: image size, file
 * name, animation timing and error message. Exports go to a spy on `pont.exporter`, from whose
 * first call the tests read the bytes. Language, message and preferences are shared stores, so
 * they are set before each test or put back after it.
 */
import 'echarts' // a megabyte: loaded here, it does not count against the time of the first test
import { get } from 'svelte/store'
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { langue, message, pont, prefs } from '#page/socle/index.ts'
import { monter } from '../../monter.ts'
import type { OptionGraphique } from '../graphiques/option.ts'
import Graphique from './Graphique.svelte'

const exporter = vi.spyOn(pont, 'exporter')
/**
 * Read once, before a test changes the resolution, so that `afterEach` can put the same
 * preferences back.
 */
const depart = get(prefs)

beforeEach(() => {
  langue.set('fr')
  message.set('')
  // Without the reset, `fichier` would find the call of an earlier test at index 0. The reset
  // drops the prepared answer too, so it is given again.
  exporter.mockReset().mockResolvedValue('/x')
})
afterEach(() => prefs.set(depart))

/**
 * Six points: the animation test counts its frames by them.
 */
const courbe: OptionGraphique = {
  title: { text: 'Débit' },
  xAxis: { type: 'value' },
  yAxis: { type: 'value' },
  series: [{ type: 'line', data: Array.from({ length: 6 }, (_, k) => [k, k + 0.5]) }],
}
const surface3D: OptionGraphique = {
  grid3D: { viewControl: { alpha: 30, autoRotate: true } },
  xAxis3D: {},
  yAxis3D: {},
  zAxis3D: {},
  series: [
    {
      type: 'bar3D',
      data: [
        [0, 0, 1],
        [1, 1, 2],
      ],
    },
  ],
}
/**
 * The click returns before the export is done, so this waits up to 20 seconds for the first call.
 */
const fichier = async () => {
  await vi.waitFor(() => expect(exporter).toHaveBeenCalled(), 20_000)
  return exporter.mock.calls[0] as [string, Uint8Array<ArrayBuffer>, string]
}

test('the PNG has the resolution of the preferences, and a name that every system takes', async () => {
  prefs.set({ ...depart, dpi: 300 })
  const graphique = monter(Graphique, { option: courbe, hauteur: 250, nom: "Débit d'eau (m³/h)" })
  await expect.element(graphique.getByText('Débit')).toBeVisible()
  await graphique.getByRole('button', { name: 'PNG' }).click()
  const [type, png, nom] = await fichier()
  const image = await createImageBitmap(new Blob([png]))
  // lower than 300 px it is laid out at 300 px
  expect([type, nom, image.height]).toEqual(['png', 'Debit_d_eau_m_h.png', Math.floor((300 * 300) / 96)])
  // The signature takes 8 bytes and the IHDR chunk 25; after the length and type of the next
  // chunk, the pHYs data starts at byte 41. 300 dpi is 300 / 0.0254, rounded to 11811 pixels per
  // metre.
  expect(new DataView(png.buffer).getUint32(41)).toBe(11811)
  await expect.poll(() => get(message)).toBe('Exporté')
})

test('a picture that the browser cannot make is no file, and the message says what to do', async () => {
  // The resolution given to the component applies here, and it asks for an image far too large for
  // a canvas.
  const graphique = monter(Graphique, { option: courbe, reglageExport: { dpi: 20_000 } })
  await expect.element(graphique.getByText('Débit')).toBeVisible()
  await graphique.getByRole('button', { name: 'PNG' }).click()
  await expect.poll(() => get(message)).toMatch(/^Fichier non écrit : .*résolution plus faible/)
  expect(exporter).not.toHaveBeenCalled()
})

test('the animation has a frame for each step of the curve and rests on the last one', async () => {
  const graphique = monter(Graphique, { option: courbe, animable: true })
  await expect.element(graphique.getByText('Débit')).toBeVisible()
  await graphique.getByRole('button', { name: 'GIF' }).click()
  const [, gif] = await fichier()
  const lecteur = new ImageDecoder({ data: gif, type: 'image/gif' })
  // The number of frames is known only once the tracks are ready.
  await lecteur.tracks.ready
  const images = Array.from({ length: lecteur.tracks.selectedTrack?.frameCount ?? 0 }, (_, frameIndex) =>
    lecteur.decode({ frameIndex }),
  )
  // Durations come in microseconds, so they are divided by 1000: five frames of 140 ms, then 2000
  // ms on the last.
  const durees = (await Promise.all(images)).map(({ image }) => (image.duration ?? 0) / 1000)
  expect(durees).toEqual([140, 140, 140, 140, 140, 2000])
})

test('a 3D chart is drawn on a canvas and exported as a PNG only', async () => {
  // the application's page forbids code made from texts
  const interdit = () => {
    throw new EvalError()
  }
  // Set up before mounting, so the chart already meets the ban when it loads. Calling or
  // constructing `Function` throws, while reading its properties still works.
  vi.stubGlobal('Function', new Proxy(Function, { construct: interdit, apply: interdit }))
  onTestFinished(() => void vi.unstubAllGlobals())

  const graphique = monter(Graphique, { option: surface3D, reglageExport: { dpi: 96 } })
  await expect.poll(() => graphique.element().querySelector('canvas')).not.toBeNull()
  expect(graphique.getByRole('button', { name: 'SVG' }).elements()).toHaveLength(0)
  await graphique.getByRole('button', { name: 'PNG' }).click()
  const [, png] = await fichier()
  // At 96 dpi one layout pixel is one image pixel, so 420 is the height used when none is given.
  expect((await createImageBitmap(new Blob([png]))).height).toBe(420)
})

test('the full screen closes with Escape', async () => {
  const graphique = monter(Graphique, { option: courbe })
  await graphique.getByRole('button', { name: 'Agrandir' }).click()
  const fenetre = graphique.getByRole('dialog')
  await expect.element(fenetre.getByText('Débit')).toBeVisible()
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => fenetre.elements()).toHaveLength(0)
})
