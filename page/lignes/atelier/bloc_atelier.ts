/** A station of the Workshop: an operation with the values of its calculators. */
import { params_sterilisation } from '#page/calculs/index.ts'
import { rogner } from '#page/calculs/noyau/index.ts'
import { operationsParId } from '#page/catalogues/index.ts'
import type { BlocLigne } from '../bloc.ts'
import { creerBloc } from '../edition.ts'
import { lireBlocs } from '../lecture_blocs.ts'
import type { ContexteProcede } from '../produits/contexte.ts'
import { type ValeursBloc, valeursInitiales } from './valeurs.ts'

export interface BlocAtelier extends BlocLigne {
  calculs: ValeursBloc
  /** The user has confirmed the values; until then they are proposals. */
  vu: boolean
}

/** A block that can join the line, with values for the product and the flow that reach it. */
export const nouveauBlocAtelier = (
  operation: string,
  contexte: ContexteProcede,
  ligne: readonly BlocLigne[],
): BlocAtelier => ({
  ...creerBloc(operation),
  uid: uidBlocAtelier(ligne),
  calculs: valeursInitiales(operation, contexte),
  vu: false,
})

/** An id that no block of the line has. */
function uidBlocAtelier(ligne: readonly BlocLigne[]): string {
  const secondes = Math.floor(Date.now() / 1000) % 100_000
  const uid = `b${secondes}_${1 + Math.floor(Math.random() * 9999)}`
  return ligne.some((bloc) => bloc.uid === uid) ? uidBlocAtelier(ligne) : uid
}

/** The blocks of a project file; those of other versions of the catalogue stay as they are. */
export const lireBlocsAtelier = (lus: unknown): BlocAtelier[] =>
  lireBlocs(lus).map((bloc) => completer(bloc, bloc.calculs as ValeursBloc, false))

/**
 * The blocks of a session or of another page, as far as the catalogue has their operations. Those without values of
 * their own get them from the context.
 */
export function normaliserBlocs(
  lus: unknown,
  contexte: ContexteProcede | null = null,
  vuParDefaut = false,
): BlocAtelier[] {
  // the previous edition could write the list as a record
  const connus = lireBlocs(Object.values(lus ?? {})).filter(({ type }) => operationsParId().has(type))
  return connus.map((bloc) => {
    const vide = Object.keys(bloc.calculs).length === 0
    const calculs = vide ? valeursInitiales(bloc.type, contexte, bloc.appareil) : (bloc.calculs as ValeursBloc)
    const { sterilisation } = calculs
    return completer(
      { ...bloc, nom: rogner(bloc.nom) },
      sterilisation ? { ...calculs, sterilisation: params_sterilisation(sterilisation) } : calculs,
      vuParDefaut,
    )
  })
}

/** Its fields stand in the order in which they are saved. */
function completer(
  { apport_propose, produit_change, ...bloc }: BlocLigne & { vu?: unknown },
  calculs: ValeursBloc,
  vuParDefaut: boolean,
): BlocAtelier {
  return {
    ...bloc,
    calculs,
    vu: typeof bloc.vu === 'boolean' ? bloc.vu : vuParDefaut,
    ...(apport_propose && { apport_propose }),
    ...(produit_change && { produit_change }),
  }
}
