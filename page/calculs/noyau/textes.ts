const LETTRES = 'àâäáãåçéèêëíìîïñóòôöõúùûüýÿ'
const NUES = 'aaaaaaceeeeiiiinooooouuuuyy'

/** A text for searches: lower case, without accents. The items of a list are joined with a blank. */
export function plierTexte(texte: unknown): string {
  const enMots = (v: unknown) => (v === null || v === undefined ? 'NA' : String(v))
  const liste = Array.isArray(texte) ? texte.map(enMots) : [texte ?? '']
  return liste
    .join(' ')
    .toLowerCase()
    .replaceAll('œ', 'oe')
    .replaceAll('æ', 'ae')
    .replace(/[à-ÿ]/g, (lettre) => NUES[LETTRES.indexOf(lettre)] ?? lettre)
}

/** Takes off blanks, tabs and line ends on both sides; a no-break space stays. */
export const rogner = (texte: string): string => texte.replace(/^[ \t\r\n]+|[ \t\r\n]+$/g, '')

/** The first n characters, an emoji or accented letter counted as one. */
export const couperTexte = (texte: string, n: number): string => [...texte].slice(0, n).join('')

export const longueurTexte = (texte: string): number => [...texte].length
