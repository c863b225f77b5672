import {
  type AxeGraphique,
  enListe,
  estGraphique3D,
  type GrilleGraphique,
  type OptionGraphique,
  premier,
} from './option.ts'

// px
const CATEGORIE_MIN = 150
const ENTREE_LEGENDE = 56
const TRACE_MIN = 280
const EXPORT_MIN = 480

/** Width that a chart of few categories needs, px; null when it may take all there is. */
export function largeurUtileCategories(option: OptionGraphique | null | undefined): number | null {
  if (!option || estGraphique3D(option) || option.visualMap || option.__largeurLibre) return null
  if (['geo', 'polar', 'radar', 'parallel'].some((repere) => option[repere])) return null
  const axes = [enListe(option.xAxis), enListe(option.yAxis)]
  if (enListe(option.grid).length > 1 || axes.some((liste) => liste.length !== 1)) return null
  const [[x], [y]] = axes as [[AxeGraphique], [AxeGraphique]]
  const nombre = y.type === 'category' ? 0 : nombreCategories(x)
  if (nombre === 0) return null
  const entrees =
    (Array.isArray(option.legend) ? undefined : (option.legend?.data as unknown[] | undefined))?.length ?? 1
  return Math.max(TRACE_MIN, nombre * Math.max(CATEGORIE_MIN, Math.min(entrees, 8) * ENTREE_LEGENDE + 40))
}

function nombreCategories({ type, data, boundaryGap, axisLabel }: AxeGraphique): number {
  if (type === 'category') return boundaryGap === false ? 0 : (data?.length ?? 0)
  return type === 'value' && typeof axisLabel?.formatter === 'function' ? (axisLabel.customValues?.length ?? 0) : 0
}

/** The narrower width at which a chart of few categories can be exported. */
export function largeurExport(option: OptionGraphique, largeur: number): number {
  const utile = largeurUtileCategories(option)
  if (utile === null) return largeur
  const [gauche, droite] = marges(premier(option.grid))
  return Math.min(largeur, Math.max(EXPORT_MIN, Math.round(utile + gauche + droite + 16)))
}

/** Left and right of the plot, px. */
export const marges = ({ left, right }: GrilleGraphique = {}): [gauche: number, droite: number] => [
  typeof left === 'number' ? left : 64,
  typeof right === 'number' ? right : 30,
]
