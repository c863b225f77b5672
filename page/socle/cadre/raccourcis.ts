import { ecrireStockage, lireStockage } from '../index.ts'

const STOCKAGE = 'zarvel-process2-raccourcis'

/** Page ids that the user keeps on the home page; a damaged list is written back cleaned. */
export function lireRaccourcis(): string[] {
  let lus: unknown = null
  try {
    lus = JSON.parse(lireStockage(STOCKAGE) ?? '[]')
  } catch {
    // starts empty
  }
  const ids = Array.isArray(lus) ? lus.filter((id) => typeof id === 'string') : []
  garderRaccourcis(ids)
  return ids
}

export const garderRaccourcis = (ids: string[]): void => ecrireStockage(STOCKAGE, JSON.stringify(ids))

/** The shortcut at `place` changes places with its neighbour; at an end nothing happens. */
export function deplacer(ids: string[], place: number, pas: 1 | -1): string[] {
  const [a, b] = [ids[place], ids[place + pas]]
  return a === undefined || b === undefined ? ids : ids.with(place, b).with(place + pas, a)
}
