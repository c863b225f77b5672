import { get, writable } from 'svelte/store'

/** The project holds changes that are not saved. */
export const modifie = writable(false)

/** The open project; without a path it has never been saved. */
export const fichier = writable<{ chemin: string | null }>({ chemin: null })

/** What the pages keep in the project, one JSON value per key such as `calc:rendement_matiere`. */
export const reglages = writable<Record<string, unknown>>({})

let modifications = 0

/** Marks the project as changed by its user. Not for what a page sets up when it opens or loads. */
export function marquerModifie(): void {
  modifications++
  modifie.set(true)
}

/** Grows with every change: a save that took time sees whether the project moved on meanwhile. */
export const nombreModifications = (): number => modifications

/** A deep copy of a JSON value. */
export function clone<T>(valeur: T): T {
  return valeur === undefined ? valeur : JSON.parse(JSON.stringify(valeur))
}

/** A copy of what is kept under a key, its missing fields taken from the defaults. */
export function reglage<T extends object>(cle: string, defauts: T): T
export function reglage<T extends object>(cle: string, defauts: T | null): T | null
export function reglage<T extends object>(cle: string, defauts: T | null): T | null {
  const garde = get(reglages)[cle] as Partial<T> | undefined
  return clone(garde === undefined ? defauts : ({ ...defauts, ...garde } as T))
}

/** The first value under a key is the page's own start value: it does not count as a change. */
export function memoriser(cle: string, valeur: unknown): void {
  const avant = get(reglages)[cle]
  if (JSON.stringify(avant) === JSON.stringify(valeur)) return
  reglages.update((r) => ({ ...r, [cle]: clone(valeur) }))
  if (avant !== undefined) marquerModifie()
}
