import { factoriser, type Pentes } from './cholesky.ts'
import { independantes } from './independance.ts'

export interface Reseau {
  /** Nodes that each stream leaves and reaches, counted from 0; -1 for the outside. */
  courants: readonly (readonly [de: number, vers: number])[]
  noeuds: number
  composants: number
}

/** A flow or a grade, in units of a usual one. */
export interface Mesure {
  /** Where nothing was measured, the search starts here. */
  valeur: number
  /** Standard deviation; null where nothing was measured. */
  ecart: number | null
}

export interface Ajustement {
  valeurs: number[]
  /** Correction over its own standard deviation; null where nothing was measured or can be corrected. */
  z: (number | null)[]
  /** Balances that are left to check the measurements; below 0, the measurements that are missing to know every value. */
  ddl: number
  iterations: number
}

/** Standard deviation of an unmeasured value, so wide that it moves before any measurement does. */
const LIBRE = 100

/** Noise in the normal matrix. Precise measurements beside an unmeasured value weigh little more than that. */
const BRUIT = 1e-14

/**
 * The values closest to the measurements that close the balances of the mass and of every component at each node: least
 * squares with Lagrange multipliers, on the balances as they slope at the last estimate. `mesures` holds the flows, then
 * the grades of each component in turn. Null when the balances cannot be closed.
 */
export function ajuster(reseau: Reseau, mesures: readonly Mesure[]): Ajustement | null {
  const flux = reseau.courants.length
  const variances = mesures.map(({ ecart }) => (ecart ?? LIBRE) ** 2)
  let valeurs = mesures.map(({ valeur }) => valeur)
  for (let iterations = 1; iterations <= 100; iterations++) {
    const J = lineariser(reseau, valeurs)
    // measurements pull the estimate back to them; an unmeasured value has nowhere to go back to
    const reperes = mesures.map(({ valeur, ecart }, v) => (ecart === null ? (valeurs[v] ?? 0) : valeur))
    // what the balances miss here, plus the way back; for a flow the two add up to where it goes back to
    const manques = sommer(
      J,
      reperes.map((repere, v) => (v < flux ? repere : repere - (valeurs[v] ?? 0))),
      contraintes(reseau),
    )
    const lambda = factoriser(J, variances, manques.length, BRUIT).resoudre(manques)
    const suivantes = J.map((colonne, v) =>
      colonne.reduce((x, [i, pente]) => x - (variances[v] ?? 0) * pente * (lambda[i] ?? 0), reperes[v] ?? 0),
    )
    const pas = Math.max(...suivantes.map((x, v) => Math.abs(x - (valeurs[v] ?? 0))))
    valeurs = suivantes
    if (!Number.isFinite(pas)) return null
    if (pas < 1e-7) return conclure(reseau, mesures, variances, valeurs, iterations)
  }
  return null
}

const contraintes = ({ noeuds, composants }: Reseau): number => noeuds * (1 + composants)

/** At each node stand the balance of the mass, then those of the components, in scaled values. */
function lineariser({ courants, composants }: Reseau, valeurs: readonly number[]): Pentes {
  const n = courants.length
  const au = (v: number) => valeurs[v] ?? Number.NaN
  const suivis = Array.from({ length: composants }, (_, k) => k)
  const bouts = courants.map(([de, vers]) =>
    [
      { masse: vers * (1 + composants), signe: 1 },
      { masse: de * (1 + composants), signe: -1 },
    ].filter(({ masse }) => masse >= 0),
  )
  const debits = bouts.map((liste, s) =>
    liste.flatMap(({ masse, signe }) => [
      [masse, signe] as const,
      ...suivis.map((k) => [masse + 1 + k, signe * au(n * (k + 1) + s)] as const),
    ]),
  )
  const teneurs = suivis.flatMap((k) =>
    bouts.map((liste, s) => liste.map(({ masse, signe }) => [masse + 1 + k, signe * au(s)] as const)),
  )
  return [...debits, ...teneurs]
}

/** J·x */
function sommer(J: Pentes, x: readonly number[], contraintes: number): number[] {
  const sommes = new Array<number>(contraintes).fill(0)
  J.forEach((colonne, v) => {
    for (const [i, pente] of colonne) sommes[i] = (sommes[i] ?? 0) + pente * (x[v] ?? 0)
  })
  return sommes
}

/** Checks that the balances close, and works out how well the measurements agree. */
function conclure(
  reseau: Reseau,
  mesures: readonly Mesure[],
  variances: readonly number[],
  valeurs: number[],
  iterations: number,
): Ajustement | null {
  const J = lineariser(reseau, valeurs)
  const total = contraintes(reseau)
  const manques = sommer(J, valeurs.slice(0, reseau.courants.length), total)
  if (!manques.every((manque) => Math.abs(manque) <= 1e-6)) return null

  const N = factoriser(J, variances, total, BRUIT)
  const z = mesures.map(({ valeur, ecart }, v) => {
    const variance = variances[v] ?? 0
    const corrigee = ecart === null ? 0 : variance * N.carre(J[v] ?? [])
    return corrigee > 1e-12 ? ((valeurs[v] ?? 0) - valeur) / Math.sqrt(corrigee * variance) : null
  })
  return { valeurs, z, ddl: compterRedondance(J, mesures, total), iterations }
}

/** Each unmeasured value takes a balance to be worked out; what the measurements still find is there to check them. */
function compterRedondance(J: Pentes, mesures: readonly Mesure[], total: number): number {
  const inconnues = J.filter((_, v) => mesures[v]?.ecart === null)
  const connues = J.filter((_, v) => mesures[v]?.ecart !== null)
  const libres = independantes([...inconnues, ...connues], total)
  const calculees = libres.slice(0, inconnues.length).filter(Boolean).length
  const redondance = libres.filter(Boolean).length - calculees
  return redondance > 0 ? redondance : calculees - inconnues.length
}
