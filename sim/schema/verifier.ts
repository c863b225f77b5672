import { estObjet } from '#commun/index.ts'
import { completerSchema } from './completer.ts'
import type { SchemaSim } from './types/index.ts'

/** Why a text is no simulation: not JSON, another kind of file, lists missing, a line that leads nowhere. */
export type RaisonRefus = 'json' | 'format' | 'contenu' | 'orpheline'

export type Verification = { ok: true; fs: SchemaSim } | { ok: false; raison: RaisonRefus }

/** Checks a file before any page opens it. Its version and settings are left to those who read them. */
export function verifierSimulation(texte: string): Verification {
  const refuser = (raison: RaisonRefus): Verification => ({ ok: false, raison })
  let fs: unknown
  try {
    fs = JSON.parse(texte)
  } catch {
    return refuser('json')
  }
  if (!estObjet(fs) || fs.format !== 'ZarvelProcess-simulation') return refuser('format')
  const { noeuds, lignes } = fs
  if (!Array.isArray(noeuds) || !Array.isArray(lignes)) return refuser('contenu')
  if (!noeuds.every(estObjet)) return refuser('orpheline')
  const ids = new Set(noeuds.map(({ id }) => id))
  // two absent ids do not match
  const relie = (bout: unknown) => estObjet(bout) && (bout.noeud ?? null) !== null && ids.has(bout.noeud)
  if (!lignes.every((ligne) => estObjet(ligne) && relie(ligne.de) && relie(ligne.vers))) return refuser('orpheline')
  return { ok: true, fs: completerSchema(fs as unknown as SchemaSim) }
}
