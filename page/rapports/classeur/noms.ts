/** A sheet's name has at most 31 characters, and "History" belongs to the spreadsheet itself. */
const LONGUEUR_MAX = 31
const RESERVE = 'history'

/** For the presented workbooks: a second "Bilan" becomes "Bilan_2". */
export function nomFeuilleClasseur(nom: string, pris: Set<string>): string {
  return nomLibre(couper(propre(nom)), pris, (n) => `_${n}`, 28)
}

/** For the report workbooks: a second "Bilan" becomes "Bilan (2)". */
export function nomFeuilleUnique(nom: string, pris: Set<string>): string {
  return nomLibre(couper(propre(nom).replace(/\s+/g, ' ')), pris, (n) => ` (${n})`)
}

/** Upper and lower case are one name to a spreadsheet. */
function nomLibre(base: string, pris: Set<string>, suffixe: (n: number) => string, max = LONGUEUR_MAX): string {
  let nom = base
  for (let n = 2; nom.toLowerCase() === RESERVE || pris.has(nom.toLowerCase()); n++) {
    const fin = suffixe(n)
    nom = couper(base, Math.min(max, LONGUEUR_MAX - fin.length)) + fin
  }
  pris.add(nom.toLowerCase())
  return nom
}

// biome-ignore lint/suspicious/noControlCharactersInRegex: a name cannot hold them
const propre = (nom: string): string => nom.replace(/[\\/?*[\]:\0-\x1F]/g, ' ')

/** A spreadsheet drops a sheet whose name begins or ends with an apostrophe, also one that the cut laid bare. */
const couper = (nom: string, max = LONGUEUR_MAX): string =>
  nom
    .replace(/^[\s']+/, '')
    .slice(0, max)
    .replace(/[\s']+$/, '') || 'Feuille'
