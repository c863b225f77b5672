/** The mass flow along a Workshop line: each block takes it in and passes on what its calculators leave of it. */
import { executerCalcul } from '#page/calculs/index.ts'
import { type ContexteProcede, masseVolumiqueContexte } from '../produits/contexte.ts'
import { masseVolumiqueBlocs } from '../produits/etats_produit.ts'
import type { BlocAtelier } from './bloc_atelier.ts'
import { calculsOperation, remplirBloc, remplirFlux } from './valeurs.ts'

export interface LigneParcourue {
  /** With the flow in their fields; a block that has it already is the very same. */
  blocs: BlocAtelier[]
  /** Into each block, then out of the last one, kg/h. */
  flux: number[]
}

/** Lets the flow of the context run down the line. */
export function propagerFlux(blocs: readonly BlocAtelier[], contexte: ContexteProcede): LigneParcourue {
  const masses = masseVolumiqueBlocs(blocs, contexte, masseVolumiqueContexte(contexte))
  const flux = [contexte.debit]
  const parcourus = blocs.map((bloc, i) => {
    const masse = Array.isArray(masses) ? (masses[i] ?? null) : masses
    const passage = traverser(bloc, flux[i] as number, masse)
    flux.push(passage.sortie)
    return passage.bloc
  })
  return { blocs: parcourus, flux }
}

/** Flows in kg/h, density in kg/m³. */
interface Passage {
  debit: number
  masse: number | null
  /** With the flow in its fields. */
  bloc: BlocAtelier
  sortie: number
}

/** The last passage through each block: after a change only the blocks that it reaches calculate again. */
const passages = new WeakMap<BlocAtelier, Passage>()

function traverser(bloc: BlocAtelier, debit: number, masse: number | null): Passage {
  const dernier = passages.get(bloc)
  if (dernier?.debit === debit && dernier.masse === masse) return dernier
  const rempli = remplirBloc(bloc, (valeurs, calcul) => remplirFlux(valeurs, calcul, debit, masse))
  const passage = { debit, masse, bloc: rempli, sortie: fluxSortieBloc(rempli, debit) }
  passages.set(bloc, passage)
  passages.set(rempli, passage)
  return passage
}

/** What the first calculator that can tell lets out; without one, or when it fails, the flow passes unchanged. */
function fluxSortieBloc({ type, calculs }: BlocAtelier, debit: number): number {
  for (const { id, champs, flux_out } of calculsOperation(type)) {
    const entree = champs.find(({ flux_in }) => flux_in)
    if (!flux_out || !entree) continue
    const { flux } = executerCalcul(id, { ...calculs[id], [entree.id]: debit })
    if (flux !== null && flux >= 0) return flux
  }
  return debit
}
