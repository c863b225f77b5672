/**
 * A numeric setting of the document, or `defaut` when it is missing, empty or no number.
 * Every reader of a setting goes through it: files and emptied fields hold texts and null.
 */
export function nombreOuDefaut(valeur: unknown, defaut: number): number {
  if (typeof valeur === 'number') return Number.isFinite(valeur) ? valeur : defaut
  if (valeur === undefined || valeur === null || valeur === '') return defaut
  const nombre = Number(valeur)
  return Number.isFinite(nombre) ? nombre : defaut
}

export const borner = (x: number, min: number, max: number): number => Math.max(min, Math.min(max, x))
