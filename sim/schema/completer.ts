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
  if (fs.services !== undefined) completerServices(fs)
  for (const ligne of [...fs.lignes, ...(fs.services ?? [])]) {
    if (ligne.points && !estTrace(ligne.points)) ligne.points = null
    for (const objet of [ligne, ...(ligne.elements ?? [])]) completerReglages(objet)
  }
  for (const noeud of fs.noeuds) completerReglages(noeud)
  if (fs.operations !== undefined) fs.operations = fiches(fs.operations)
  for (const operation of fs.operations ?? []) operation.noeuds = ids(operation.noeuds)
  if (fs.grafcets !== undefined) completerGrafcets(fs)
  return fs
}

function completerServices(fs: SchemaSim): void {
  fs.services = fiches(fs.services).filter(({ de, vers }) => estObjet(de) && estObjet(vers))
  for (const service of fs.services) service.elements &&= fiches(service.elements)
}

/** A route with a damaged point is drawn anew. */
const estTrace = (points: unknown): boolean =>
  Array.isArray(points) && points.every((p) => Array.isArray(p) && Number.isFinite(p[0]) && Number.isFinite(p[1]))

/** Settings that are lists of records. */
const LISTES = ['conversions', 'soutirages', 'recette', 'transformations', 'programme', 'conditions']

function completerReglages(objet: { props: object }): void {
  if (!estObjet(objet.props)) objet.props = {}
  const reglages = objet.props as Record<string, object[] | undefined>
  for (const cle of LISTES) if (reglages[cle]) reglages[cle] = fiches(reglages[cle])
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
