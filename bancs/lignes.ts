/** What sizing and drawing cost. */
import { appareilsParId, catalogueProcedesTypes, operationsParId } from '#page/catalogues/index.ts'
import { type BlocLigne, dimensionnerLigne, parametresDimensionnement } from '#page/lignes/index.ts'
import { APPAREILS } from '#sim/symboles/index.ts'

/** Sizes the longest type process. */
export function dimensionner(): void {
  dimensionnerLigne(ligne, operationsParId(), appareilsParId(), parametresDimensionnement())
}

export function dessinerSymboles(): void {
  for (const dessin of APPAREILS.values()) dessin(80, 72)
}

const procede = [...catalogueProcedesTypes].sort((a, b) => b.n_postes - a.n_postes)[0]
const ligne: BlocLigne[] = (procede?.postes ?? []).map(({ op, app, nom }, i) => ({
  uid: `p${i}`,
  type: op,
  nom,
  appareil: app,
  calculs: {},
}))
