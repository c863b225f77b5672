/** Reads R's .rds files, in which the previous edition kept its data, as plain values. */
import { degonfler } from './gzip.ts'
import { LecteurRds } from './lecteur.ts'
import { type CodeRds, ErreurRds, type NoeudRds } from './types.ts'
import { rdsVersValeur } from './valeurs.ts'

export { type CodeRds, ErreurRds, type NoeudRds } from './types.ts'
export { rdsVersValeur, texteReelR } from './valeurs.ts'

/** Every platform has it, though not every list of types does. */
declare const atob: (texte: string) => string

const commence = (octets: Uint8Array, ...debut: (number | string)[]): boolean =>
  debut.every((attendu, i) => octets[i] === (typeof attendu === 'string' ? attendu.charCodeAt(0) : attendu))

const estGzip = (octets: Uint8Array): boolean => commence(octets, 0x1f, 0x8b)
const estBzip2 = (octets: Uint8Array): boolean => commence(octets, 'B', 'Z', 'h')
const estXz = (octets: Uint8Array): boolean => commence(octets, 0xfd, '7', 'z', 'X', 'Z', 0)

/** Whether a file is R data rather than JSON; R can write it in ways that are refused below. */
export const ressembleRds = (octets: Uint8Array): boolean =>
  ['X', 'B', 'A'].some((format) => commence(octets, format, '\n')) ||
  [estGzip, estBzip2, estXz].some((compresse) => compresse(octets))

/** The root of the file's tree; fails with an `ErreurRds`. */
export function lireRds(octets: Uint8Array): NoeudRds {
  if (!(octets instanceof Uint8Array) || octets.length < 2) throw new ErreurRds('pasRds')
  if (estBzip2(octets)) throw new ErreurRds('nonPrisEnCharge', 'compression bzip2')
  if (estXz(octets)) throw new ErreurRds('nonPrisEnCharge', 'compression xz')
  const flux = estGzip(octets) ? decompresser(octets) : octets
  if (commence(flux, 'R', 'D', 'X')) throw new ErreurRds('pasRds') // a workspace: several named objects
  if (commence(flux, 'A', '\n')) throw new ErreurRds('nonPrisEnCharge', 'sérialisation en texte (ascii = TRUE)')
  const petit = commence(flux, 'B', '\n')
  if (!petit && !commence(flux, 'X', '\n'))
    throw flux === octets ? new ErreurRds('pasRds') : new ErreurRds('abime', 'contenu inattendu')
  try {
    const lecteur = new LecteurRds(flux.subarray(2), petit)
    lecteur.en_tete()
    return lecteur.objet()
  } catch (erreur) {
    // too deep a nesting or too large a list
    throw erreur instanceof ErreurRds ? erreur : new ErreurRds('abime', (erreur as Error).message)
  }
}

function decompresser(octets: Uint8Array): Uint8Array {
  try {
    return degonfler(octets)
  } catch {
    throw new ErreurRds('abime', 'décompression impossible')
  }
}

export const lireRdsValeurs = (octets: Uint8Array): unknown => rdsVersValeur(lireRds(octets))

/** `lireRdsValeurs` that answers a failure instead of throwing it. */
export function lireRdsSur(
  octets: Uint8Array,
): { ok: true; valeur: unknown } | { ok: false; code: CodeRds; message: string } {
  try {
    return { ok: true, valeur: lireRdsValeurs(octets) }
  } catch (erreur) {
    const { message } = erreur as Error
    return { ok: false, code: erreur instanceof ErreurRds ? erreur.code : 'abime', message }
  }
}

/** Key of the text that tells the user why his file cannot be read. */
export function cleMessageRds(code: CodeRds | undefined): 'rdsPasRds' | 'rdsNonPris' | 'rdsAbime' {
  if (code === 'pasRds') return 'rdsPasRds'
  return code === 'nonPrisEnCharge' ? 'rdsNonPris' : 'rdsAbime'
}

/** The bytes of a file as the host hands it over. */
export const base64VersOctets = (texte: string): Uint8Array<ArrayBuffer> =>
  Uint8Array.from(atob(texte), (caractere) => caractere.charCodeAt(0))
