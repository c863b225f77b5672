import { type Atome, type AtomesRds, ErreurRds, type ListeRds, type NoeudRds } from './types.ts'

/** A node as plain values: what a JSON file would give. */
export function rdsVersValeur(noeud: NoeudRds): unknown {
  switch (noeud.genre) {
    case 'NULL':
      return null
    case 'symbole':
      return noeud.nom
    case 'environnement':
      throw new ErreurRds('nonPrisEnCharge', `environnement (${noeud.nom || 'anonyme'})`)
    case 'autre':
      throw new ErreurRds('nonPrisEnCharge', noeud.type)
    case 'pairlist': {
      if (noeud.type !== 'pairlist') throw new ErreurRds('nonPrisEnCharge', noeud.type)
      const { elements } = noeud
      if (elements.every(({ tag }) => tag === null)) return elements.map(({ valeur }) => rdsVersValeur(valeur))
      return Object.fromEntries(elements.map(({ tag, valeur }) => [tag ?? '', rdsVersValeur(valeur)]))
    }
    case 'vecteur': {
      if (estListe(noeud)) return listeVersValeur(noeud)
      const valeurs = decoder(noeud)
      return valeurs.length === 1 ? valeurs[0] : valeurs
    }
  }
}

const estListe = (vecteur: AtomesRds | ListeRds): vecteur is ListeRds =>
  vecteur.type === 'list' || vecteur.type === 'expression'

function listeVersValeur(liste: ListeRds): unknown {
  const noms = textesAttribut(liste, 'names')
  if (estDe(liste, 'data.frame')) return lignes(liste, noms)
  const valeurs = liste.valeurs.map(rdsVersValeur)
  // own members, whatever they are called: `fromEntries` does not change the prototype
  return noms ? Object.fromEntries(valeurs.map((valeur, i) => [noms[i] ?? 'NA', valeur])) : valeurs
}

/** A few kilobytes of short forms can stand for more cells than the memory holds. */
const MAX_CELLULES = 1_000_000

/** A data frame row by row; a short column is filled up with null. */
function lignes(tableau: ListeRds, noms: (string | null)[] | null): Record<string, unknown>[] {
  const colonnes = tableau.valeurs.map((colonne, i) => ({
    nom: noms?.[i] ?? `V${i + 1}`,
    valeurs:
      colonne.genre !== 'vecteur' ? [] : estListe(colonne) ? colonne.valeurs.map(rdsVersValeur) : decoder(colonne),
  }))
  const n = colonnes.reduce((plus, { valeurs }) => Math.max(plus, valeurs.length), 0)
  if (n * colonnes.length > MAX_CELLULES) throw new ErreurRds('nonPrisEnCharge', `tableau de ${n} lignes`)
  return Array.from({ length: n }, (_, i) =>
    Object.fromEntries(colonnes.map(({ nom, valeurs }) => [nom, valeurs[i] ?? null])),
  )
}

/** The values of an atomic vector, factors and dates as texts. */
function decoder(vecteur: AtomesRds): Atome[] {
  const { type, valeurs } = vecteur
  if (type === 'integer' && estDe(vecteur, 'factor')) {
    const niveaux = textesAttribut(vecteur, 'levels')
    return valeurs.map((code) => (typeof code === 'number' ? (niveaux?.[code - 1] ?? null) : null))
  }
  if ((type === 'integer' || type === 'double') && estDe(vecteur, 'Date')) return valeurs.map(texteDate)
  return valeurs
}

const estDe = (vecteur: AtomesRds | ListeRds, classe: string): boolean =>
  textesAttribut(vecteur, 'class')?.includes(classe) ?? false

function textesAttribut({ attributs }: AtomesRds | ListeRds, nom: string): (string | null)[] | null {
  const noeud = attributs?.get(nom)
  return noeud?.genre === 'vecteur' && noeud.type === 'character' ? (noeud.valeurs as (string | null)[]) : null
}

/** Days since 1970 as YYYY-MM-DD. */
function texteDate(jours: Atome): string | null {
  if (!Number.isFinite(jours)) return null
  const date = new Date(Math.round(jours as number) * 86_400_000)
  return Number.isNaN(date.getTime())
    ? null
    : [
        date.getUTCFullYear(),
        ...[date.getUTCMonth() + 1, date.getUTCDate()].map((n) => String(n).padStart(2, '0')),
      ].join('-')
}

/** The text of a vector's first value; `manquant` for the missing text. */
export function premierTexte(noeud: NoeudRds, manquant = ''): string {
  if (noeud.genre !== 'vecteur' || noeud.valeurs.length === 0) return ''
  const [premier] = noeud.valeurs
  return premier === null ? manquant : String(premier)
}

/** A real number as R's as.character writes it: 15 digits, and 1e+05 rather than 100000. */
export function texteReelR(x: number): string {
  if (Number.isNaN(x)) return 'NaN'
  if (!Number.isFinite(x)) return x > 0 ? 'Inf' : '-Inf'
  const arrondi = Number(x.toPrecision(15))
  if (arrondi === 0) return '0'
  const [mantisse = '', puissance = ''] = arrondi.toExponential().split('e')
  const exposant = Number(puissance)
  const scientifique = `${mantisse}e${exposant < 0 ? '-' : '+'}${String(Math.abs(exposant)).padStart(2, '0')}`
  if (Math.abs(exposant) > 20) return scientifique
  const decimales = Math.min(100, Math.max(0, (mantisse.split('.')[1]?.length ?? 0) - exposant))
  // beyond 15 digits R writes those of the number itself
  const fixe = x.toFixed(decimales)
  return fixe.length <= scientifique.length ? fixe : scientifique
}
