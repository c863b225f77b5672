/** Characters that XML has no way to hold: one of them, pasted from a PDF, would spoil the whole file. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: they are what is looked for
const INTERDITS = /[\0-\x08\v\f\x0E-\x1F\uFFFE\uFFFF]/g

const ENTITES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }

export function echapperXml(texte: string): string {
  return texte.replace(INTERDITS, '').replace(/[&<>"]/g, (c) => ENTITES[c] ?? c)
}

/** 0 gives "A", 26 gives "AA". */
export function lettreColonne(rang: number): string {
  const derniere = String.fromCharCode(65 + (rang % 26))
  return rang < 26 ? derniere : lettreColonne(Math.floor(rang / 26) - 1) + derniere
}

export type Valeur = string | number | null | undefined

/** A spreadsheet refuses a file with a longer text in a cell. */
const TEXTE_MAX = 32_767

/** Texts stand in the cell itself and are never read as formulas: "=2+3" stays "=2+3". */
export function celluleXml(reference: string, valeur: Valeur, style: number): string {
  const debut = `<c r="${reference}" s="${style}"`
  if (typeof valeur === 'string')
    return `${debut} t="inlineStr"><is><t xml:space="preserve">${echapperXml(valeur.slice(0, TEXTE_MAX))}</t></is></c>`
  return Number.isFinite(valeur) ? `${debut}><v>${valeur}</v></c>` : `${debut}/>`
}

/** The bytes of a `data:…;base64,…` address. */
export function octetsDataUrl(adresse: string): Uint8Array<ArrayBuffer> {
  return Uint8Array.from(atob(adresse.slice(adresse.indexOf(',') + 1)), (c) => c.charCodeAt(0))
}

/** The elements inside one that counts them. Nothing at all for an empty list: the format has no empty ones. */
export function listeXml(nom: string, elements: readonly string[], compte = true): string {
  if (elements.length === 0) return ''
  return `<${nom}${compte ? ` count="${elements.length}"` : ''}>${elements.join('')}</${nom}>`
}
