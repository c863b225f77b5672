/*
 * Compares how many points the first series holds in each frame, so that a point appearing too
 * early or too late shows up as a wrong count. The three cases cover a numeric axis cut into equal
 * steps, a category axis and a time axis, and a pie chart must come back unchanged.
 */
import { expect, it } from 'vitest'
import { imagesProgressives } from './images_progressives.ts'
import { type AxeGraphique, type OptionGraphique, premier } from './option.ts'

const donnees = (image?: OptionGraphique) => premier(image?.series)?.data
const courbe = (nombre: number): OptionGraphique => ({
  xAxis: { type: 'value' },
  yAxis: {},
  series: [{ type: 'line', data: Array.from({ length: nombre }, (_, k) => [k, k * k]) }],
})

it('reveals a long curve in 40 frames whose axes stand still', () => {
  // The x values run from 0 to 999, so the first of the 40 cuts lies at 999 / 40 = 24.975 and lets
  // the 25 points from 0 to 24 through.
  const images = imagesProgressives(courbe(1000), { x: [0, 1000], y: [0, 1e6] })
  expect(images).toHaveLength(40)
  expect(donnees(images[0])).toHaveLength(25)
  expect(donnees(images.at(-1))).toHaveLength(1000)
  expect(images[0]?.xAxis as AxeGraphique).toMatchObject({ min: 0, max: 1000 })
})

it('reveals categories one by one, whichever way their points are written', () => {
  // Bare values take their rank as category, pairs are looked up by name, and a number in a pair
  // is itself the index: [1, 4] is missing from frame 0.
  const points = [
    [5, { value: 6 }, 7],
    [
      ['c', 1],
      ['a', 2],
    ],
    [[1, 4]],
  ]
  const option: OptionGraphique = { xAxis: { type: 'category', data: ['a', { value: 'b' }, 'c'] } }
  const nombres = points.map((data) => imagesProgressives({ ...option, series: [{ data }] }, {}).map(donnees))
  expect(nombres.map((images) => images.map((image) => image?.length))).toEqual([
    [1, 2, 3],
    [1, 1, 2],
    [0, 1, 1],
  ])
})

it('reads dates, and shows a chart without any place on the axis as one frame', () => {
  const data = [
    ['2026-01-02', 1],
    ['2026-01-01', 2],
    ['?', 3],
  ]
  // Two readable dates make two frames; '?' has no place and counts in both, hence 2 and 3.
  const images = imagesProgressives({ xAxis: { type: 'time' }, series: [{ data }] }, {})
  expect(images.map((image) => donnees(image)?.length)).toEqual([2, 3])
  const camembert = { series: [{ type: 'pie', data: [{ value: 3 }] }] }
  expect(imagesProgressives(camembert, {})).toEqual([camembert])
})
