import { estObjet } from '#commun/index.ts'
import type { SchemaSim } from './types/index.ts'

/** What is no list counts as an empty one, what is no record is left out. */
export const fiches = <T extends object>(liste: readonly T[] | undefined): T[] =>
  Array.isArray(liste) ? liste.filter((fiche): boolean => estObjet(fiche)) : []

const ids = (liste: readonly string[] | undefined): string[] =>
  Array.isArray(liste) ? liste.filter((id) => typeof id === 'string') : []

/** Gives a document that comes from outside the settings and lists that it lacks: every reader walks through them. */
export function completerSchema(fs: SchemaSim): SchemaSim {
  for (const ligne of fs.lignes) ligne.elements = fiches(ligne.elements)
  for (const objet of [...fs.noeuds, ...fs.lignes, ...fs.lignes.flatMap(({ elements }) => elements)])
    if (!estObjet(objet.props)) objet.props = {}
  if (fs.grafcets !== undefined) completerGrafcets(fs)
  return fs
}

function completerGrafcets(fs: SchemaSim): void {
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
}
