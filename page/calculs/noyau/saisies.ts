import { tx } from '#commun/index.ts'
import { formatR7 } from './formats.ts'
import { traduire, traduireFormat } from './langue.ts'
import { estManquant } from './manquants.ts'
import { type Echec, echecCalcul } from './resultat.ts'
import { rogner } from './textes.ts'

/** What a field holds: a number, a text (a choice, or what did not read as a number), null when left blank. */
export type Saisie = number | string | null | undefined

export interface Bornes {
  /** The value must be above 0. */
  positif?: boolean
  min?: number
  max?: number
}

export const POSITIF: Bornes = { positif: true }
export const NON_NEGATIF: Bornes = { min: 0 }
export const FRACTION: Bornes = { min: 0, max: 1 }
export const POURCENTAGE: Bornes = { min: 0, max: 100 }

/** Checks one number; `nom` stands in the message with its article ("le débit turbiné"). */
export function verifierChamp(
  saisie: unknown,
  nom = tx('la valeur', 'the value'),
  { positif = false, min, max }: Bornes = {},
): { ok: boolean; valeur: number; erreur: string | null } {
  const refus = (valeur: number, format: string, borne?: number) => ({
    ok: false,
    valeur,
    erreur: traduireFormat(format, traduire(nom), borne === undefined ? undefined : formatR7(borne)),
  })
  if (estManquant(saisie) || (Array.isArray(saisie) && saisie.length === 0))
    return refus(Number.NaN, tx('Renseignez %s.', 'Enter %s.'))
  const valeur = typeof saisie === 'number' ? saisie : Number(String(saisie).trim())
  if (!Number.isFinite(valeur)) return refus(Number.NaN, tx('%s doit être un nombre.', '%s must be a number.'))
  if (positif && valeur <= 0)
    return refus(valeur, tx('%s doit être strictement positif(ve).', '%s must be strictly positive.'))
  if (min !== undefined && valeur < min) return refus(valeur, tx('%s doit être ≥ %s.', '%s must be ≥ %s.'), min)
  if (max !== undefined && valeur > max) return refus(valeur, tx('%s doit être ≤ %s.', '%s must be ≤ %s.'), max)
  return { ok: true, valeur, erreur: null }
}

/**
 * Checks several inputs, in the order of the arguments: their numbers, or the first failure.
 * Compute with these numbers only: an input may be the text "12", and "12" + 1 is "121".
 */
export function controler<K extends string>(
  champs: Record<K, readonly [saisie: unknown, nom: string, bornes?: Bornes]>,
): Echec | ({ ok: true } & Record<K, number>) {
  const valeurs: Record<string, number> = {}
  for (const [champ, [saisie, nom, bornes]] of Object.entries<readonly [unknown, string, Bornes?]>(champs)) {
    const { erreur, valeur } = verifierChamp(saisie, nom, bornes)
    if (erreur !== null) return echecCalcul(erreur)
    valeurs[champ] = valeur
  }
  return { ...valeurs, ok: true } as { ok: true } & Record<K, number>
}

const NOMBRE = /^([+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?|0x[\da-f]+)$/i

/** An optional input as a number, read as R does; NaN when it is missing or no number. */
export function num(saisie: unknown): number {
  if (saisie === null || saisie === undefined) return Number.NaN
  if (typeof saisie === 'number') return saisie
  if (typeof saisie === 'boolean') return saisie ? 1 : 0
  // a record of a file may not even turn into a text
  if (typeof saisie === 'object') return Array.isArray(saisie) && saisie.length === 1 ? num(saisie[0]) : Number.NaN
  const texte = rogner(String(saisie))
  const infini = /^([+-]?)inf(inity)?$/i.exec(texte)
  if (infini) return infini[1] === '-' ? Number.NEGATIVE_INFINITY : Number.POSITIVE_INFINITY
  return NOMBRE.test(texte) ? Number(texte) : Number.NaN
}

/** An optional input with a default for a blank field; any other text that is no number stays NaN. */
export const valeurOuDefaut = (saisie: unknown, defaut: number): number =>
  saisie === null || saisie === undefined ? defaut : num(saisie)
