import type { Langue } from '#commun/index.ts'
import type { Valeur } from './xml.ts'

/** Numbers with their thousands in groups of three, or in one run. */
const NOMBRES: Record<Langue, RegExp> = {
  fr: /^-?(\d{1,3}([ \u00A0\u202F]\d{3})+|\d+)(,\d+)?$/,
  en: /^-?(\d{1,3}([ \u00A0\u202F,]\d{3})+|\d+)(\.\d+)?$/,
}

/** A text that shows a number becomes that number. Codes such as "0071" and long lot numbers stay texts. */
export function nombreDepuisTexte(valeur: Valeur, langue: Langue): Valeur {
  if (typeof valeur !== 'string') return valeur
  const texte = valeur.trim().replace(/^−/, '-')
  const chiffres = texte.replace(/\D/g, '')
  if (!NOMBRES[langue].test(texte) || /^-?0\d/.test(texte) || chiffres.length > 15) return valeur
  const plat = texte.replace(/\s/g, '')
  return Number(langue === 'fr' ? plat.replace(',', '.') : plat.replaceAll(',', ''))
}

/** How a number is written in a cell. */
export function genreNombre(valeur: Valeur): 'entier' | 'sci' | 'decimal' | 'texte' {
  if (typeof valeur !== 'number') return 'texte'
  if (Number.isInteger(valeur) && Math.abs(valeur) < 1e15) return 'entier'
  return valeur !== 0 && Math.abs(valeur) < 0.001 ? 'sci' : 'decimal'
}

/** "p", "P (bilatéral)", "p-value", "Pr(>F)": a column of significance levels; "P (kW)" and "Période" are none. */
export function estColonneP(entete: string): boolean {
  const titre = entete.trim()
  if (/^p\s*\((?:[kMG]?(?:W|Pa|VA)|m?bar)/i.test(titre)) return false
  return (
    /^p(?![\p{L}\p{N}])|^p[-_\s]?(ajust|adj|value|valeur)|^pr\(/iu.test(titre) ||
    (/ajustée$/i.test(titre) && !/^(pente|pr[ée]di|part|pop|poids|param)/i.test(titre))
  )
}

export function classeP(p: number): 'p1' | 'p2' | 'p3' | 'pns' {
  if (p < 0.001) return 'p3'
  if (p < 0.01) return 'p2'
  return p < 0.05 ? 'p1' : 'pns'
}
