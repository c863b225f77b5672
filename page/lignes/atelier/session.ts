/** Workshop sessions: a line with its context in a file of its own. */
import { dateSelonModele, tx } from '#commun/index.ts'
import { num, rogner, traduire } from '#page/calculs/noyau/index.ts'
import { lireTexte } from '../lecture_blocs.ts'
import { type ContexteProcede, nouveauContexte } from '../produits/contexte.ts'
import { type BlocAtelier, normaliserBlocs } from './bloc_atelier.ts'
import { propagerFlux } from './flux.ts'

const FORMAT = 'ZarvelProcedes'
const VERSION = 5
/** Before this version every block of a session counted as confirmed. */
const VERSION_VU = 4

export interface Session {
  nom: string
  ctx: ContexteProcede
  blocs: readonly BlocAtelier[]
}

export function texteSession({ nom, ctx, blocs }: Session, date = new Date()): string {
  const contenu = {
    format: FORMAT,
    version: VERSION,
    nom,
    produit: ctx.produit,
    produit_nom: ctx.nom,
    debit_nominal: ctx.debit,
    date: dateSelonModele(date, '%Y-%m-%d %H:%M:%S'),
    procede: blocs,
  }
  return JSON.stringify(contenu, null, 1)
}

/** "Ligne de lait" gives `Ligne_de_lait_20261226_073000.zarvelpro`. */
export const nomFichierSession = (nom: string, date = new Date()): string =>
  `${nom.replace(/[^\w-]+/g, '_')}_${dateSelonModele(date, '%Y%m%d_%H%M%S')}.zarvelpro`

export interface SessionLue extends Session {
  /** Blocks were left out, since the catalogue lacks their operation: the file holds more than this. */
  reduite: boolean
}

/** What a session file holds, read against the context that the page has; null when it is none. */
export function lireSession(lu: unknown, actuel: ContexteProcede): SessionLue | null {
  const session = (lu ?? {}) as Readonly<Record<string, unknown>>
  if (session.format !== FORMAT) return null
  const debit = lireDebit(session.debit_nominal)
  const ctx = nouveauContexte(
    lireTexte(session.produit) || actuel.produit,
    debit ?? actuel.debit,
    rogner(lireTexte(session.produit_nom)),
  )
  const procede = Object.values(session.procede ?? {})
  const blocs = normaliserBlocs(procede, ctx, !(num(session.version) >= VERSION_VU))
  return {
    nom: lireTexte(session.nom) || traduire(tx('Mon procédé', 'My process')),
    ctx,
    blocs: debit === null ? blocs : propagerFlux(blocs, ctx).blocs,
    reduite: blocs.length < procede.length,
  }
}

/** A mass flow in kg/h; null for anything that is none. */
export function lireDebit(lu: unknown): number | null {
  const debit = num(lu)
  return Number.isFinite(debit) && debit >= 0 ? debit : null
}
