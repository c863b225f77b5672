import type { Guide } from './definition.ts'

/**
 * What a result is called, in the language of `dire`: one named by its symbol is completed from the guide, "Nmin, étages
 * à reflux total (Fenske)".
 */
export function designerResultat(grandeur: string, { nomenclature }: Guide, dire: (texte: string) => string): string {
  const [symbole = '', precision] = dire(grandeur).split(/ (?=\()/)
  const designation = nomenclature.find(([connu]) => connu === symbole)?.[1]
  if (!designation) return dire(grandeur)
  const texte = dire(designation)
  return [`${symbole}, ${texte.charAt(0).toLowerCase()}${texte.slice(1)}`, precision].filter(Boolean).join(' ')
}
