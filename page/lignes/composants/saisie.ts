import type { Langue } from '#commun/index.ts'
import { lireNombre } from '#page/socle/index.ts'

/** English writes its thousands with commas, as the application itself shows them: "4,800" is no 4.8. */
const MILLIERS_ANGLAIS = /^[+−-]?[1-9]\d{0,2}(,\d{3})+(\.\d*)?$/

/** A number as it is typed in the language of the interface; NaN when it is none. */
export function lireSaisie(texte: string, langue: Langue): number {
  const lu = texte.trim()
  return lireNombre(langue === 'en' && MILLIERS_ANGLAIS.test(lu) ? lu.replaceAll(',', '') : lu)
}
