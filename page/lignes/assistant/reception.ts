/*
 * Turns blocks sent by another page into a line that a sector can take, with a message for the
 * user. Blocks whose type is not in the given operations are dropped first, and both counts in the
 * message concern the kept ones. Nothing is stored here: the caller acts on the returned value.
 */
import { tx } from '#commun/index.ts'
import { traduire, traduireFormat } from '#page/calculs/noyau/index.ts'
import type { OperationUnitaire } from '#page/catalogues/index.ts'
import type { BlocLigne } from '../bloc.ts'

export interface LigneRecue {
  ok: boolean
  /**
   * Empty when `ok` is false, so it must not be put in place of the present line in that case.
   */
  blocs: readonly BlocLigne[]
  nom: string
  message: string
}

/** A line of the Workshop, as far as its operations belong to the sector; null when nothing was sent. */
export function recevoirLigneAtelier(
  { blocs, nom = '' }: { blocs: readonly BlocLigne[]; nom?: string },
  operations: ReadonlyMap<string, OperationUnitaire>,
): LigneRecue | null {
  if (blocs.length === 0) return null
  const gardes = blocs.filter(({ type }) => operations.has(type))
  if (gardes.length === 0) return { ok: false, blocs: [], nom: '', message: traduire(AUCUNE_DU_SECTEUR) }
  // An empty text counts as no equipment, just like null.
  const sansAppareil = gardes.filter(({ appareil }) => !appareil).length
  const message = [
    traduireFormat(
      tx("Ligne reprise de l'Atelier : %d opération(s).", 'Line taken over from the Workshop: %d operation(s).'),
      gardes.length,
    ),
    sansAppareil > 0
      ? traduireFormat(tx('Il reste %d appareil(s) à choisir.', '%d machine(s) still to choose.'), sansAppareil)
      : traduire(tx('Tous les appareils sont déjà retenus.', 'All the equipment is already selected.')),
  ].join(' ')
  return { ok: true, blocs: gardes, nom, message }
}

const AUCUNE_DU_SECTEUR = tx(
  "Aucune des opérations reçues n'appartient à ce secteur : la ligne n'a pas été remplacée.",
  'None of the operations received belongs to this sector: the line was not replaced.',
)
