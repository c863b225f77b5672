/**
 * The option tree of the chart library, as a page writes it. What the dressing reads has a type here; everything else
 * passes through.
 */
export interface OptionGraphique extends Arbre {
  title?: Un<TitreGraphique>
  textStyle?: Arbre
  grid?: Un<GrilleGraphique>
  xAxis?: Un<AxeGraphique>
  yAxis?: Un<AxeGraphique>
  legend?: Un<Arbre>
  tooltip?: Arbre | false
  visualMap?: Un<Arbre>
  series?: Un<SerieGraphique>
  graphic?: Un<Arbre>
  /** Makes it a 3D chart. */
  grid3D?: Arbre
  xAxis3D?: Arbre
  yAxis3D?: Arbre
  zAxis3D?: Arbre
  /** Drawn with shapes of its own: in the dark theme these change their colours too. */
  carte?: boolean
  /** A chart of few categories stays as wide as its surface. */
  __largeurLibre?: boolean
}

export interface Arbre {
  [cle: string]: unknown
}

/** The library takes one or a list of nearly everything. */
export type Un<T> = T | T[]

export interface TitreGraphique extends Arbre {
  textStyle?: Arbre
  subtextStyle?: Arbre
}

export interface GrilleGraphique extends Arbre {
  left?: number | string
  right?: number | string
  bottom?: number | string
}

export interface AxeGraphique extends Arbre {
  type?: 'value' | 'category' | 'time' | 'log'
  show?: boolean
  name?: string
  nameGap?: number
  nameTextStyle?: Arbre
  min?: unknown
  max?: unknown
  interval?: number
  splitNumber?: number
  data?: unknown[]
  boundaryGap?: unknown
  axisLine?: Arbre
  axisTick?: Arbre
  minorTick?: Arbre
  splitLine?: Arbre
  axisLabel?: EtiquetteAxe
}

export interface EtiquetteAxe extends Arbre {
  formatter?: unknown
  customValues?: unknown[]
  rotate?: number
  hideOverlap?: boolean
  /** The page has seen to it that the labels fit. */
  rotationFixe?: boolean
}

export interface SerieGraphique extends Arbre {
  type?: string
  data?: unknown[]
  renderItem?: (...parametres: unknown[]) => unknown
}

export const enListe = <T>(un: Un<T> | undefined): T[] => (un === undefined ? [] : Array.isArray(un) ? un : [un])

/** The first one, or the only one. */
export const premier = <T>(un: Un<T> | undefined): T | undefined => enListe(un)[0]

/** Changes each, and leaves one alone as it was: a list stays a list. */
export const changer = <T, R>(un: Un<T> | undefined, f: (element: T) => R): Un<R> | undefined =>
  un === undefined ? undefined : Array.isArray(un) ? un.map(f) : f(un)

export const estGraphique3D = (option: OptionGraphique): boolean => option.grid3D !== undefined
