import { decoderAuMieux, decoderUtf8, decoderWindows1252 } from './textes.ts'
import {
  type AtomesRds,
  type Attributs,
  type Complexe,
  ErreurRds,
  type NoeudRds,
  type PairlistRds,
  typesRds as T,
  type VecteurRds,
} from './types.ts'
import { premierTexte, texteReelR } from './valeurs.ts'

const NUL: NoeudRds = { genre: 'NULL' }
const NA_ENTIER = -0x80000000

const AVEC_ATTRIBUTS = 1 << 9
const AVEC_ETIQUETTE = 1 << 10

/** Chains of cells, with the name that R gives each kind. */
const CHAINES = new Map<number, string>([
  [T.LIST, 'pairlist'],
  [T.LANG, 'language'],
  [T.CLO, 'closure'],
  [T.PROM, 'promise'],
  [T.DOT, '...'],
  [T.ATTRLIST, 'pairlist'],
  [T.ATTRLANG, 'language'],
])

const FIXES = new Map<number, NoeudRds>([
  [T.NILVALUE, NUL],
  [T.EMPTYENV, { genre: 'environnement', nom: 'emptyenv', attributs: null }],
  [T.BASEENV, { genre: 'environnement', nom: 'baseenv', attributs: null }],
  [T.GLOBALENV, { genre: 'environnement', nom: 'globalenv', attributs: null }],
  [T.BASENAMESPACE, { genre: 'environnement', nom: 'namespace:base', attributs: null }],
  [T.UNBOUNDVALUE, { genre: 'autre', type: 'unbound', attributs: null }],
  [T.MISSINGARG, { genre: 'autre', type: 'missing', attributs: null }],
])

/** R writes 1:1000000 in 183 bytes. So many values in one file are more than any catalogue needs. */
const MAX_DEPLOYES = 10_000_000

const abime = (detail: string) => new ErreurRds('abime', detail)

/** Reads one stream of R's serialisation, from behind its two-byte format line. */
export class LecteurRds {
  private readonly flux: Uint8Array
  private readonly vue: DataView
  private readonly petit: boolean
  private pos = 0
  /** What the stream can refer back to, numbered as R numbers it: the order of the additions counts. */
  private readonly refs: NoeudRds[] = []
  /** Decodes the texts that are not marked; a stream of version 2 does not name its encoding. */
  private decoderNatif = decoderAuMieux
  /** How many more values may come out of short forms. */
  private resteDeployes = MAX_DEPLOYES

  constructor(flux: Uint8Array, petit: boolean) {
    this.flux = flux
    this.vue = new DataView(flux.buffer, flux.byteOffset, flux.length)
    this.petit = petit
  }

  en_tete(): void {
    const version = this.int()
    this.int() // version of R that wrote it
    this.int() // oldest one that can read it
    if (version !== 2 && version !== 3) throw new ErreurRds('nonPrisEnCharge', `sérialisation de version ${version}`)
    if (version === 3)
      this.decoderNatif = /utf-?8/i.test(decoderWindows1252(this.octets(this.int()))) ? decoderUtf8 : decoderWindows1252
  }

  objet(): NoeudRds {
    return this.objetDe(this.int())
  }

  // Primitives

  /** Fails unless so many bytes are left. */
  private reste(n: number): void {
    if (n < 0 || n > this.flux.length - this.pos) throw abime('fin de fichier inattendue')
  }

  private octets(n: number): Uint8Array {
    this.reste(n)
    this.pos += n
    return this.flux.subarray(this.pos - n, this.pos)
  }

  private int(): number {
    this.reste(4)
    this.pos += 4
    return this.vue.getInt32(this.pos - 4, this.petit)
  }

  private entier(): number | null {
    const n = this.int()
    return n === NA_ENTIER ? null : n
  }

  /** R's missing value is the NaN whose lower word is 1954. */
  private reel(): number | null {
    this.reste(8)
    const x = this.vue.getFloat64(this.pos, this.petit)
    const bas = this.vue.getUint32(this.pos + (this.petit ? 0 : 4), this.petit)
    this.pos += 8
    return Number.isNaN(x) && bas === 1954 ? null : x
  }

  private longueur(): number {
    const n = this.int()
    if (n >= 0) return n
    if (n !== -1) throw abime('longueur négative')
    const longue = this.int() * 2 ** 32 + (this.int() >>> 0)
    if (longue < 0 || longue > this.flux.length) throw abime('longueur hors du fichier')
    return longue
  }

  /** Reads a vector's elements of `taille` bytes or more; a damaged length fails before any memory is taken. */
  private elements<E>(taille: number, lire: () => E): E[] {
    const n = this.longueur()
    this.reste(n * taille)
    const valeurs: E[] = []
    for (let i = 0; i < n; i++) valeurs.push(lire())
    return valeurs
  }

  /** Text of a CHARSXP; `niveaux` names its encoding. */
  private chaine(niveaux: number): string | null {
    const n = this.int()
    if (n === -1) return null
    if (n < 0) throw abime('chaîne de longueur négative')
    const octets = this.octets(n)
    if (niveaux & 0b1001000) return decoderUtf8(octets)
    return niveaux & 0b110 ? decoderWindows1252(octets) : this.decoderNatif(octets)
  }

  private texteElement(): string | null {
    const drapeaux = this.int()
    if ((drapeaux & 255) !== T.CHAR) throw abime('élément de texte mal formé')
    return this.chaine(drapeaux >>> 12)
  }

  private chainesPersistantes(): string[] {
    if (this.int() !== 0) throw abime('chaînes persistantes')
    return this.elements(4, () => premierTexte(this.objet()))
  }

  private attributs(): Attributs {
    const noeud = this.objet()
    if (noeud.genre === 'NULL') return null
    if (noeud.genre !== 'pairlist') throw abime('attributs mal formés')
    return new Map(noeud.elements.map(({ tag, valeur }) => [tag ?? '', valeur]))
  }

  private noter<N extends NoeudRds>(noeud: N): N {
    this.refs.push(noeud)
    return noeud
  }

  // Items

  private objetDe(drapeaux: number): NoeudRds {
    const type = drapeaux & 255
    const fixe = FIXES.get(type)
    if (fixe) return fixe
    if (CHAINES.has(type)) return this.paires(drapeaux)
    switch (type) {
      case T.REF: {
        const noeud = this.refs[(drapeaux >>> 8 || this.int()) - 1]
        if (!noeud) throw abime('référence inconnue')
        return noeud
      }
      case T.PERSIST:
        return this.noter({
          genre: 'autre',
          type: `persistant:${this.chainesPersistantes().join(',')}`,
          attributs: null,
        })
      case T.PACKAGE:
      case T.NAMESPACE: {
        const sorte = type === T.PACKAGE ? 'package' : 'namespace'
        return this.noter({
          genre: 'environnement',
          nom: `${sorte}:${this.chainesPersistantes()[0] ?? ''}`,
          attributs: null,
        })
      }
      case T.SYM: {
        const nom = this.objet()
        return this.noter({ genre: 'symbole', nom: nom.genre === 'vecteur' ? premierTexte(nom, 'NA') : '' })
      }
      case T.ENV: {
        this.int() // locked
        const env = this.noter({ genre: 'environnement', nom: '', attributs: null as Attributs })
        for (let i = 0; i < 3; i++) this.objet() // enclosure, frame, hash table
        env.attributs = this.attributs()
        return env
      }
      case T.CHAR:
        return { genre: 'vecteur', type: 'character', valeurs: [this.chaine(drapeaux >>> 12)], attributs: null }
      case T.ALTREP:
        return this.altrep()
      case T.BCODE:
      case T.BCREPDEF:
      case T.BCREPREF:
      case T.CLASSREF:
      case T.GENERICREF:
        throw new ErreurRds('nonPrisEnCharge', 'code compilé')
    }
    const noeud = this.contenu(type)
    if (drapeaux & AVEC_ATTRIBUTS) noeud.attributs = this.attributs()
    return noeud
  }

  /** The items that their attributes follow. */
  private contenu(type: number): VecteurRds | Extract<NoeudRds, { genre: 'autre' }> {
    const autre = (nom: string) => ({ genre: 'autre' as const, type: nom, attributs: null })
    const atomes = (nom: AtomesRds['type'], valeurs: AtomesRds['valeurs']): AtomesRds => ({
      genre: 'vecteur',
      type: nom,
      valeurs,
      attributs: null,
    })
    switch (type) {
      case T.LGL:
        return atomes(
          'logical',
          this.elements(4, () => {
            const n = this.entier()
            return n === null ? null : n !== 0
          }),
        )
      case T.INT:
        return atomes(
          'integer',
          this.elements(4, () => this.entier()),
        )
      case T.REAL:
        return atomes(
          'double',
          this.elements(8, () => this.reel()),
        )
      case T.CPLX:
        return atomes(
          'complex',
          this.elements(16, (): Complexe => ({ re: this.reel(), im: this.reel() })),
        )
      case T.STR:
        return atomes(
          'character',
          this.elements(4, () => this.texteElement()),
        )
      case T.RAW:
        return atomes('raw', [...this.octets(this.longueur())])
      case T.VEC:
      case T.EXPR:
        return {
          genre: 'vecteur',
          type: type === T.VEC ? 'list' : 'expression',
          valeurs: this.elements(4, () => this.objet()),
          attributs: null,
        }
      case T.S4:
        return autre('S4')
      case T.SPECIAL:
      case T.BUILTIN:
        return autre(`fonction:${decoderWindows1252(this.octets(Math.max(0, this.int())))}`)
      case T.EXTPTR: {
        const pointeur = this.noter(autre('externalptr'))
        this.objet() // protected value
        this.objet() // tag
        return pointeur
      }
      case T.WEAKREF:
        return this.noter(autre('weakref'))
      default:
        throw abime(`type ${type} inconnu`)
    }
  }

  /** Follows a chain cell by cell: a long one must not deepen the recursion. */
  private paires(drapeaux: number): PairlistRds {
    const liste: PairlistRds = {
      genre: 'pairlist',
      type: CHAINES.get(drapeaux & 255) ?? '',
      elements: [],
      fin: null,
      attributs: null,
    }
    for (let suite = drapeaux; ; ) {
      const type = suite & 255
      if (type === T.NILVALUE) return liste
      if (!CHAINES.has(type)) {
        liste.fin = this.objetDe(suite)
        return liste
      }
      if (suite & AVEC_ATTRIBUTS || type === T.ATTRLIST || type === T.ATTRLANG) {
        const attributs = this.attributs()
        if (liste.elements.length === 0) liste.attributs = attributs
      }
      const tag = suite & AVEC_ETIQUETTE ? nomEtiquette(this.objet()) : null
      liste.elements.push({ tag, valeur: this.objet() })
      suite = this.int()
    }
  }

  /** Vectors that R keeps in a short form. */
  private altrep(): VecteurRds {
    const [info, etat] = [this.objet(), this.objet()]
    const attributs = this.attributs()
    const symbole = info.genre === 'pairlist' ? info.elements[0]?.valeur : undefined
    const vecteur = this.deployer(symbole?.genre === 'symbole' ? symbole.nom : '?', etat)
    return {
      ...vecteur,
      attributs: attributs ? new Map([...(vecteur.attributs ?? []), ...attributs]) : vecteur.attributs,
    }
  }

  private deployer(classe: string, etat: NoeudRds): VecteurRds {
    if (classe === 'compact_intseq' || classe === 'compact_realseq') {
      const [n, debut, pas] = etat.genre === 'vecteur' ? etat.valeurs : []
      if (!estFini(n) || !estFini(debut) || !estFini(pas) || !Number.isInteger(n) || n < 0 || n > this.resteDeployes)
        throw abime('suite compacte')
      this.resteDeployes -= n
      const valeurs = Array.from({ length: n }, (_, i) => debut + i * pas)
      return { genre: 'vecteur', type: classe === 'compact_intseq' ? 'integer' : 'double', valeurs, attributs: null }
    }
    // the data stand in the first place of the state
    const donnees =
      etat.genre === 'pairlist'
        ? etat.elements[0]?.valeur
        : etat.genre === 'vecteur' && etat.type === 'list'
          ? etat.valeurs[0]
          : undefined
    if (classe.startsWith('wrap_')) {
      if (donnees?.genre !== 'vecteur') throw abime(`enveloppe ${classe}`)
      return donnees
    }
    if (classe === 'deferred_string') {
      if (etat.genre !== 'pairlist' || donnees?.genre !== 'vecteur') throw abime('texte différé')
      // one may stand in another, each with as many texts
      this.resteDeployes -= donnees.valeurs.length
      if (this.resteDeployes < 0) throw abime('texte différé')
      const enTexte = donnees.type === 'double' ? (x: unknown) => texteReelR(x as number) : String
      const valeurs = donnees.valeurs.map((x) => (x === null ? null : enTexte(x)))
      return { genre: 'vecteur', type: 'character', valeurs, attributs: donnees.attributs }
    }
    throw new ErreurRds('nonPrisEnCharge', `vecteur ALTREP « ${classe} »`)
  }
}

const estFini = (x: unknown): x is number => Number.isFinite(x)

const nomEtiquette = (noeud: NoeudRds): string | null =>
  noeud.genre === 'symbole' ? noeud.nom : noeud.genre === 'vecteur' ? premierTexte(noeud) : null
