import { type Langue, traduire } from '#commun/index.ts'

/** A record whose texts are written with `tx`, once in each language. */
export function deuxLangues<T>(contenu: T): Record<Langue, T> {
  return { fr: dans('fr', contenu) as T, en: dans('en', contenu) as T }
}

function dans(langue: Langue, valeur: unknown): unknown {
  if (typeof valeur === 'string') return lierBlancs(traduire(valeur, langue))
  if (Array.isArray(valeur)) return valeur.map((element) => dans(langue, element))
  if (typeof valeur !== 'object' || valeur === null) return valeur
  return Object.fromEntries(Object.entries(valeur).map(([nom, contenu]) => [nom, dans(langue, contenu)]))
}

/** No line begins with a colon or ends with an opening quotation mark. */
function lierBlancs(texte: string): string {
  return texte.replace(/ (?=[:;!?»])|(?<=«) /g, '\u00a0')
}
