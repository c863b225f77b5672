/** The check of a line before its machines are chosen. */
import { tx } from '#commun/index.ts'
import { nomsBlocs, traduire, traduireFormat } from '#page/calculs/noyau/index.ts'
import { etapesParId, operationsParId } from '#page/catalogues/index.ts'
import type { BlocLigne } from './bloc.ts'

export interface ControleLigne {
  /** Warnings do not count. */
  ok: boolean
  /**
   * Whole sentences, already translated.
   */
  erreurs: string[]
  avertissements: string[]
}

/**
 * Tells errors, which make ok false, from a mere warning about the order. The usual order is the
 * order of the keys in etapes, so a map passed in must be filled in that order.
 */
export function verifierLigne(
  blocs: readonly BlocLigne[],
  operations = operationsParId(),
  etapes: ReadonlyMap<string, unknown> = etapesParId(),
): ControleLigne {
  // An empty line gets this one error and skips the other checks.
  if (blocs.length === 0) return { ok: false, erreurs: [traduire(PROCEDE_VIDE)], avertissements: [] }
  const erreurs: string[] = []
  // The set names an unknown type once, however many blocks have it.
  const inconnues = new Set(blocs.map(({ type }) => type).filter((type) => !operations.has(type)))
  if (inconnues.size > 0) erreurs.push(traduireFormat(OPERATIONS_INCONNUES, [...inconnues].join(', ')))
  const noms = nomsBlocs(blocs, operations)
  // True for each occurrence after the first: with A, B, A the last one has index 2, but indexOf
  // answers 0.
  const repetes = new Set(noms.filter((nom, i) => noms.indexOf(nom) < i))
  if (repetes.size > 0) erreurs.push(traduireFormat(NOMS_REPETES, [...repetes].map(traduire).join(', ')))

  const ordre = [...etapes.keys()]
  // A block whose step is not in the map gets rank -1.
  const rangs = blocs.map(({ type }) => ordre.indexOf(operations.get(type)?.etape ?? ''))
  // Compares each block with the one just before it: ranks 2, 0 give a warning, but 2, -1, 0 do
  // not, since a rank of -1 neither goes back nor lets the next one do so.
  const remonte = rangs.some((rang, i) => rang >= 0 && rang < (rangs[i - 1] ?? -1))
  return { ok: erreurs.length === 0, erreurs, avertissements: remonte ? [traduire(ORDRE_INHABITUEL)] : [] }
}

const PROCEDE_VIDE = tx(
  'Le procédé est vide : ajoutez au moins une opération unitaire.',
  'The process is empty: add at least one unit operation.',
)
const OPERATIONS_INCONNUES = tx(
  'Opération(s) inconnue(s) dans le procédé : %s.',
  'Unknown operation(s) in the process: %s.',
)
const NOMS_REPETES = tx(
  'Deux opérations portent le même nom (%s) : nommez-les distinctement pour les retrouver par la suite.',
  'Two operations have the same name (%s): name them differently so that you can tell them apart later.',
)
const ORDRE_INHABITUEL = tx(
  "L'enchaînement ne suit pas l'ordre habituel des étapes du procédé (transport → prétraitements → séparation → transformation → conservation → conditionnement → expédition). C'est possible, mais vérifiez que c'est bien voulu.",
  'The sequence does not follow the usual order of the process steps (transport → pretreatment → separation → processing → preservation → packaging → shipping). That is possible, but check that it is what you want.',
)
