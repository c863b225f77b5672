/** A node of R's object tree. */
export type NoeudRds =
  | { genre: 'NULL' }
  | { genre: 'symbole'; nom: string }
  | { genre: 'environnement'; nom: string; attributs: Attributs }
  | { genre: 'autre'; type: string; attributs: Attributs }
  | PairlistRds
  | VecteurRds

/** By name; a name comes from the file, so this is no plain object. */
export type Attributs = ReadonlyMap<string, NoeudRds> | null

export interface PairlistRds {
  genre: 'pairlist'
  type: string
  elements: { tag: string | null; valeur: NoeudRds }[]
  /** What a list that does not end with NULL ends with. */
  fin: NoeudRds | null
  attributs: Attributs
}

export interface AtomesRds {
  genre: 'vecteur'
  type: 'logical' | 'integer' | 'double' | 'complex' | 'character' | 'raw'
  valeurs: Atome[]
  attributs: Attributs
}

export interface ListeRds {
  genre: 'vecteur'
  type: 'list' | 'expression'
  valeurs: NoeudRds[]
  attributs: Attributs
}

export type VecteurRds = AtomesRds | ListeRds

/** Null is R's missing value. */
export type Atome = boolean | number | string | Complexe | null
export interface Complexe {
  re: number | null
  im: number | null
}

/** `pasRds`: not R data at all; `abime`: damaged; `nonPrisEnCharge`: sound, but more than this reader knows. */
export type CodeRds = 'pasRds' | 'abime' | 'nonPrisEnCharge'

export class ErreurRds extends Error {
  override name = 'ErreurRds'
  readonly code: CodeRds

  constructor(code: CodeRds, detail = '') {
    super(MESSAGES[code](detail))
    this.code = code
  }
}

/** For the record of the take-over; the user reads the text of `cleMessageRds`. */
const MESSAGES: Record<CodeRds, (detail: string) => string> = {
  pasRds: () => "Ce n'est pas un fichier RDS.",
  abime: (detail) => (detail ? `Fichier abîmé : ${detail}` : 'Fichier abîmé.'),
  nonPrisEnCharge: (detail) => `Contenu non pris en charge : ${detail}.`,
}

/** R's type codes. */
export const typesRds = {
  NIL: 0,
  SYM: 1,
  LIST: 2,
  CLO: 3,
  ENV: 4,
  PROM: 5,
  LANG: 6,
  SPECIAL: 7,
  BUILTIN: 8,
  CHAR: 9,
  LGL: 10,
  INT: 13,
  REAL: 14,
  CPLX: 15,
  STR: 16,
  DOT: 17,
  ANY: 18,
  VEC: 19,
  EXPR: 20,
  BCODE: 21,
  EXTPTR: 22,
  WEAKREF: 23,
  RAW: 24,
  S4: 25,
  ALTREP: 238,
  ATTRLIST: 239,
  ATTRLANG: 240,
  BASEENV: 241,
  EMPTYENV: 242,
  BCREPREF: 243,
  BCREPDEF: 244,
  GENERICREF: 245,
  CLASSREF: 246,
  PERSIST: 247,
  PACKAGE: 248,
  NAMESPACE: 249,
  BASENAMESPACE: 250,
  MISSINGARG: 251,
  UNBOUNDVALUE: 252,
  GLOBALENV: 253,
  NILVALUE: 254,
  REF: 255,
} as const
