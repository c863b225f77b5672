import { completerGrafcets } from './completer.ts'
import type { SchemaSim } from './types/index.ts'

/** Why a text is no simulation: not JSON, another kind of file, lists missing, a line that leads nowhere. */
export type RaisonRefus = 'json' | 'format' | 'contenu' | 'orpheline'

export type Verification = { ok: true; fs: SchemaSim } | { ok: false; raison: RaisonRefus }

/** Checks a file before any page opens it. Its version and settings are left to those who read them. */
export function verifierSimulation(texte: string): Verification {
  const refuser = (raison: RaisonRefus): Verification => ({ ok: false, raison })
  let fs: SchemaSim | null
  try {
    fs = JSON.parse(texte)
  } catch {
    return refuser('json')
  }
  if (fs?.format !== 'ZarvelProcess-simulation') return refuser('format')
  if (!Array.isArray(fs.noeuds) || !Array.isArray(fs.lignes)) return refuser('contenu')
  const noeuds = new Set(fs.noeuds.map((noeud) => noeud?.id))
  const reliee = (id: string | undefined) => id !== undefined && noeuds.has(id)
  if (!fs.lignes.every((ligne) => reliee(ligne?.de?.noeud) && reliee(ligne?.vers?.noeud))) return refuser('orpheline')
  return { ok: true, fs: completerGrafcets(fs) }
}
