import { type Langue, tx } from '#commun/index.ts'
import * as agro from './agro/index.ts'
import * as broyage from './broyage/index.ts'
import type { DefinitionCalcul, Sortie, Valeurs } from './definition.ts'
import * as eau from './eau/index.ts'
import * as ehph from './ehph/index.ts'
import * as energie from './energie/index.ts'
import * as minerai from './minerai/index.ts'
import { echecCalcul, enLangue, finiOuNul, type ResultatCalcul, refuser } from './noyau/index.ts'
import { ordreCalculs } from './ordre.ts'
import * as petrole from './petrole/index.ts'
import * as sxew from './sxew/index.ts'

const familles: Record<string, DefinitionCalcul>[] = [agro, energie, petrole, minerai, eau, sxew, ehph, broyage]
const connus = new Map<string, DefinitionCalcul>(familles.flatMap(Object.values).map((calcul) => [calcul.id, calcul]))

/** Every calculator, in the order of the catalogue. */
export const catalogueCalculateurs: readonly DefinitionCalcul[] = ordreCalculs.flatMap((id) => connus.get(id) ?? [])

/** The same by id. */
export const calculateurs: ReadonlyMap<string, DefinitionCalcul> = new Map(
  catalogueCalculateurs.map((calcul) => [calcul.id, calcul]),
)

export const valeursDefautCalcul = (id: string): Record<string, number | string> =>
  Object.fromEntries(calculateurs.get(id)?.champs.map(({ id, defaut }) => [id, defaut]) ?? [])

export interface ExecutionCalcul {
  r: ResultatCalcul
  /** Rows of the result; none after a failure. */
  sorties: Sortie[]
  /** Mass flow passed on, kg/h. */
  flux: number | null
}

/** Runs a calculator; it never throws. Set the language of the calculation first. */
export function executerCalcul(id: string, valeurs: Valeurs): ExecutionCalcul {
  const calcul = calculateurs.get(id)
  const r = calcul
    ? proteger(() => calcul.calc(valeurs), echecCalcul)
    : refuser(tx('Données incomplètes ou invalides.', 'Incomplete or invalid data.'))
  if (!calcul || !r.ok) return { r, sorties: [], flux: null }
  return {
    r,
    sorties: calcul.sorties(r),
    flux: proteger(
      () => finiOuNul(calcul.flux_out?.(r, valeurs)),
      () => null,
    ),
  }
}

/** Runs `agir`; what it throws becomes the answer of `rattraper`. */
function proteger<T>(agir: () => T, rattraper: (message: string) => T): T {
  try {
    return agir()
  } catch (erreur) {
    return rattraper(erreur instanceof Error ? erreur.message : String(erreur))
  }
}

// this file compiles without the types of a page
declare const console: { warn(...details: unknown[]): void }

/** Draws the chart of a result in a language; empty when there is none. It never throws. */
export type DessinGraphe = (resultat: ResultatCalcul, langue: Langue) => string

/** Gives a chart builder its language for the time it draws. */
export const grapheEnLangue =
  (dessiner: (resultat: never) => string): DessinGraphe =>
  (resultat, langue) =>
    resultat.ok
      ? proteger(
          () => enLangue(langue, () => dessiner(resultat as never)),
          (erreur) => {
            console.warn('graphique non tracé', erreur)
            return ''
          },
        )
      : ''

/** The charts of the calculators by key. */
export const graphesCalcul: ReadonlyMap<string, DessinGraphe> = new Map(
  catalogueCalculateurs.flatMap(({ graphe, dessiner }) =>
    graphe && dessiner ? [[graphe, grapheEnLangue(dessiner)]] : [],
  ),
)
