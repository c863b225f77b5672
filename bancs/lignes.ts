/** What sizing and drawing cost. */
import { appareilsParId, catalogueProcedesTypes, operationsParId } from '#page/catalogues/index.ts'
import {
  ajouterBlocAtelier,
  type BlocLigne,
  dimensionnerLigne,
  enregistrerCalculsBloc,
  etatAtelierSecteur,
  parametresDimensionnement,
} from '#page/lignes/index.ts'
import { APPAREILS } from '#sim/symboles/index.ts'

/** Sizes the longest type process. */
export function dimensionner(): void {
  dimensionnerLigne(ligne, operationsParId(), appareilsParId(), parametresDimensionnement())
}

// Runs on import: 10 rounds of 3 operations add the thirty blocks that propager later works on.
for (let i = 0; i < 10; i++)
  for (const operation of ['lavage', 'evaporation_op', 'pasteurisation_op'])
    ajouterBlocAtelier('agroalimentaire', operation)
let xF = 0.1

/** Changes one value near the start of a line of thirty blocks in the Workshop. */
export function propager(): void {
  const bloc = etatAtelierSecteur('agroalimentaire').blocs[1]
  // Steps from 0.1 by 0.001 until it has passed 0.15, then starts again, so that each call stores
  // a value other than the last and there is a change to pass on.
  xF = xF > 0.15 ? 0.1 : xF + 0.001
  if (bloc)
    enregistrerCalculsBloc('agroalimentaire', bloc.uid, {
      ...bloc.calculs,
      evaporation: { ...bloc.calculs.evaporation, xF },
    })
}

export function dessinerSymboles(): void {
  for (const dessin of APPAREILS.values()) dessin(80, 72)
}

/**
 * Sorted as a copy, because sort works in place and would reorder the shared catalogue. An empty
 * catalogue leaves an empty line.
 */
const procede = [...catalogueProcedesTypes].sort((a, b) => b.n_postes - a.n_postes)[0]
const ligne: BlocLigne[] = (procede?.postes ?? []).map(({ op, app, nom }, i) => ({
  uid: `p${i}`,
  type: op,
  nom,
  appareil: app,
  calculs: {},
}))
