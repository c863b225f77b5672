import type { SchemaSim } from '#sim/schema/index.ts'

/** Why a file is refused; `simFichier_<raison>` says it to the user. */
export type RaisonSimulation = 'json' | 'format' | 'contenu' | 'orpheline'

export type Verification = { ok: true; fs: SchemaSim } | { ok: false; raison: RaisonSimulation }

/** Whether a text is a simulation file that holds real nodes, and whose lines all join two of them. */
export function verifierSimulation(texte: string): Verification {
  let fs: unknown
  try {
    fs = JSON.parse(texte)
  } catch {
    return refus('json')
  }
  if (!estObjet(fs) || fs.format !== 'ZarvelProcess-simulation') return refus('format')
  const { noeuds, lignes } = fs
  if (!Array.isArray(noeuds) || !Array.isArray(lignes)) return refus('contenu')
  if (!noeuds.every(estObjet)) return refus('orpheline')
  const ids = new Set(noeuds.map(({ id }) => id))
  // two absent ids do not match
  const relie = (bout: unknown) => estObjet(bout) && (bout.noeud ?? null) !== null && ids.has(bout.noeud)
  if (!lignes.every((ligne) => estObjet(ligne) && relie(ligne.de) && relie(ligne.vers))) return refus('orpheline')
  return { ok: true, fs: fs as unknown as SchemaSim }
}

const refus = (raison: RaisonSimulation): Verification => ({ ok: false, raison })

const estObjet = (valeur: unknown): valeur is Record<string, unknown> => typeof valeur === 'object' && valeur !== null
