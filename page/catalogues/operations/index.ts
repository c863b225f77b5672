import { SECTEURS, type Secteur } from '#commun/index.ts'
import type { IdCalcul } from '#page/calculs/index.ts'
import type { Phase } from '../types.ts'
import { agroalimentaire } from './agroalimentaire.ts'
import { energie } from './energie.ts'
import { etapesParId, etapesSecteur } from './etapes.ts'
import { minier } from './minier.ts'
import { petrole } from './petrole.ts'

/** What a station of a line does to the product. */
export interface OperationUnitaire {
  id: string
  /** Two operations may share a name ("Manutention"): only the id tells them apart. */
  nom: string
  /** Its step family. */
  etape: string
  /** Name of a filled icon. */
  icone: string
  /** That of its step family. */
  couleur: string
  description: string
  /** Usual equipment and methods. */
  methodes: string[]
  /** Its calculators. The first one opens by itself, and the first that gives a flow gives the outlet. */
  calculs: IdCalcul[]
  /** Phase of the product at the outlet; null when the operation does not change it. */
  phase_sim: Phase | null
}

/** The colour comes from the step family. */
export type SaisieOperation = Omit<OperationUnitaire, 'couleur'>

/** Step family by step family, in the order of `catalogueEtapes`. */
export const catalogueOperations: readonly OperationUnitaire[] = [
  ...agroalimentaire,
  ...minier,
  ...petrole,
  ...energie,
].map((saisie) => ({ ...saisie, couleur: etapesParId().get(saisie.etape)?.couleur ?? '' }))

const parId: ReadonlyMap<string, OperationUnitaire> = new Map(catalogueOperations.map((op) => [op.id, op]))

const parSecteur: ReadonlyMap<string, ReadonlyMap<string, OperationUnitaire>> = new Map(
  SECTEURS.map((secteur) => {
    const etapes = etapesSecteur(secteur)
    return [secteur, new Map([...parId].filter(([, { etape }]) => etapes.has(etape)))]
  }),
)

export const operationsParId = (): ReadonlyMap<string, OperationUnitaire> => parId

/** The operations of a sector; all of them when the id names no sector. */
export const operationsSecteur = (secteur: string | null | undefined): ReadonlyMap<string, OperationUnitaire> =>
  parSecteur.get(secteur ?? '') ?? parId

/** The sector of a line; null for an empty line, and for one that mixes sectors or holds an unknown operation. */
export function secteurDeLigne(blocs: readonly { type?: string | null }[] | null | undefined): Secteur | null {
  const types = new Set((blocs ?? []).map(({ type }) => type).filter((type) => type != null))
  if (types.size === 0) return null
  return SECTEURS.find((secteur) => [...types].every((type) => operationsSecteur(secteur).has(type))) ?? null
}
