import { expect } from 'vitest'
import type { Valeurs } from './definition.ts'
import { executerCalcul, valeursDefautCalcul } from './registre.ts'

/** For tests: the results of a calculator, its defaults changed here and there. */
export function essayer(id: string, change: Valeurs = {}) {
  const { r, sorties, flux } = executerCalcul(id, { ...valeursDefautCalcul(id), ...change })
  return { erreur: r.erreur, valeurs: sorties.map(({ valeur }) => valeur), flux }
}

/** For tests: within a share of these figures, which a book gives rounded. */
export const proches = (attendu: readonly (number | null)[], ecart = 1e-3) =>
  attendu.map((x) =>
    x === null || !Number.isFinite(x) ? x : expect.toSatisfy((y) => Math.abs(y - x) <= ecart * Math.abs(x)),
  )
