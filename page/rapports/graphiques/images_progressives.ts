/** The frames of an animated chart: its data appear from left to right. */
import { type AxeGraphique, changer, enListe, type OptionGraphique, premier, type SerieGraphique } from './option.ts'

/** First and last value of an axis, as the whole chart shows it. */
export type Etendue = readonly [number, number]

export function imagesProgressives(
  option: OptionGraphique,
  { x, y }: { x?: Etendue; y?: Etendue },
  maximum = 40,
): OptionGraphique[] {
  const axe = premier(option.xAxis)
  const figee: OptionGraphique = {
    ...option,
    xAxis: axe?.type === 'category' ? option.xAxis : figer(option.xAxis, x),
    yAxis: figer(option.yAxis, y),
  }
  if (axe?.type === 'category') {
    const categories = (axe.data ?? []).map(nomCategorie)
    return categories.map((_, fin) =>
      filtrerPoints(figee, (point, rang) => {
        const place = Array.isArray(point) ? point[0] : rang
        return (typeof place === 'number' ? place : categories.indexOf(String(place))) <= fin
      }),
    )
  }
  const valeurs = enListe(option.series).flatMap(({ data }) =>
    (data ?? []).map((point) => abscisse(valeurPoint(point))),
  )
  const distinctes = [...new Set(valeurs.filter(Number.isFinite))].sort((a, b) => a - b)
  const [min = 0] = distinctes
  const max = distinctes.at(-1) ?? 0
  if (distinctes.length === 0) return [option]
  const coupes =
    distinctes.length <= maximum
      ? distinctes
      : Array.from({ length: maximum }, (_, k) => min + ((max - min) * (k + 1)) / maximum)
  return coupes.map((coupe) =>
    filtrerPoints(figee, (point) => {
      const place = abscisse(point)
      // a point without a place on the axis belongs to every frame
      return Number.isNaN(place) || place <= coupe + 1e-9 * (Math.abs(coupe) || 1)
    }),
  )
}

/** The first axis keeps its ends; those that the page has set stay. */
function figer(axes: OptionGraphique['xAxis'], etendue?: Etendue): OptionGraphique['xAxis'] {
  if (!etendue) return axes
  let rang = 0
  return changer(axes, (axe: AxeGraphique) => (rang++ === 0 ? { min: etendue[0], max: etendue[1], ...axe } : axe))
}

function filtrerPoints(option: OptionGraphique, garder: (point: unknown, rang: number) => boolean): OptionGraphique {
  const filtrer = (serie: SerieGraphique): SerieGraphique =>
    serie.data ? { ...serie, data: serie.data.filter((point, rang) => garder(valeurPoint(point), rang)) } : serie
  return { ...option, series: changer(option.series, filtrer) }
}

/** `{ value: [2, 5], name: '…' }` is the point [2, 5]. */
const valeurPoint = (point: unknown): unknown =>
  typeof point === 'object' && point !== null && 'value' in point ? point.value : point

const nomCategorie = (categorie: unknown): string => String(valeurPoint(categorie))

/** Of a point given by its coordinates: a number, or a date as text. */
function abscisse(point: unknown): number {
  const x = Array.isArray(point) ? point[0] : undefined
  if (typeof x === 'number') return x
  return typeof x === 'string' || x instanceof Date ? new Date(x).getTime() : Number.NaN
}
