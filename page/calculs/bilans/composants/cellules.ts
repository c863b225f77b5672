import type { Cellule } from '../vue.ts'

export const valeurMontree = (cellule: Cellule): string => (typeof cellule === 'string' ? cellule : cellule.v)

export const valeurExportee = (cellule: Cellule): string | number | null =>
  typeof cellule === 'string' ? cellule : cellule.brut

const NOMBRE = /^[-−+<>]?\s?[\d\s.,]*\d[\d\s.,]*(\s?×\s?10[⁻⁰¹²³⁴⁵⁶⁷⁸⁹]+)?(\s?%)?$/

export const estNombre = (cellule: Cellule): boolean => NOMBRE.test(valeurMontree(cellule).trim())

/** Most of what stands in the column are numbers: its figures are set on the right. */
export function estNumerique(colonne: readonly Cellule[]): boolean {
  const remplies = colonne.filter((cellule) => !['', '?', '—'].includes(valeurMontree(cellule)))
  return remplies.length > 0 && remplies.filter(estNombre).length >= 0.6 * remplies.length
}
