import { estObjet } from '#commun/index.ts'
import type { SchemaSim } from './types/index.ts'

/** What is no list counts as an empty one, what is no record is left out. */
export const fiches = <T extends object>(liste: readonly T[] | undefined): T[] =>
  Array.isArray(liste) ? liste.filter((fiche): boolean => estObjet(fiche)) : []

const ids = (liste: readonly string[] | undefined): string[] =>
  Array.isArray(liste) ? liste.filter((id) => typeof id === 'string') : []

/** Gives the charts of a document that comes from outside the lists that they lack: every reader walks through them. */
export function completerGrafcets(fs: SchemaSim): SchemaSim {
  if (fs.grafcets === undefined) return fs
  fs.grafcets = fiches(fs.grafcets)
  for (const grafcet of fs.grafcets) {
    grafcet.etapes = fiches(grafcet.etapes)
    for (const etape of grafcet.etapes) etape.actions = fiches(etape.actions)
    grafcet.transitions = fiches(grafcet.transitions)
    for (const transition of grafcet.transitions) {
      transition.de = ids(transition.de)
      transition.vers = ids(transition.vers)
      transition.conditions = fiches(transition.conditions)
    }
  }
  return fs
}
