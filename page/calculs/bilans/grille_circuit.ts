import { EXTERIEUR } from './circuit.ts'

/** A stream in the grid, every field as it is typed. */
export interface LigneGrille {
  nom: string
  /** Blank for the outside. */
  de: string
  vers: string
  /** Blank when not measured. */
  debit: string
  sd: string
  /** Grade of each component, and its standard deviation. */
  t: string[]
  st: string[]
}

const INCONNU = '?'

/** A stream of which nothing is known yet. */
export function ligneVide(composants: number): LigneGrille {
  const vides = new Array<string>(composants).fill('')
  return { nom: '', de: '', vers: '', debit: '', sd: '', t: vides, st: vides }
}

/** The text of a circuit as rows for the grid. Comments are left out. */
export function lignesGrilleCircuit(texte: string, composants: number): LigneGrille[] {
  return texte.split(/\r?\n/).flatMap((ligne) => {
    if (!ligne.trim() || ligne.trim().startsWith('#')) return []
    const champs = ligne.split(';').map((champ) => champ.trim())
    // grades without a component stay in the text: it may have been taken away for a moment
    const teneurs = Math.max(composants, Math.ceil((champs.length - 5) / 2))
    const suivis = Array.from({ length: teneurs }, (_, k) => k)
    const champ = (i: number, vide?: string) => (champs[i] === vide ? '' : (champs[i] ?? ''))
    return {
      nom: champ(0),
      de: champ(1, EXTERIEUR),
      vers: champ(2, EXTERIEUR),
      debit: champ(3, INCONNU),
      sd: champ(4),
      t: suivis.map((k) => champ(5 + 2 * k, INCONNU)),
      st: suivis.map((k) => champ(6 + 2 * k)),
    }
  })
}

export function texteGrilleCircuit(lignes: readonly LigneGrille[]): string {
  return lignes
    .map(({ nom, de, vers, debit, sd, t, st }) =>
      [
        // a name that begins with # would turn its stream into a comment
        cellule(nom).replace(/^[#\s]+/, ''),
        cellule(de) || EXTERIEUR,
        cellule(vers) || EXTERIEUR,
        cellule(debit) || INCONNU,
        cellule(sd),
        ...t.flatMap((teneur, k) => [cellule(teneur) || INCONNU, cellule(st[k] ?? '')]),
      ].join(' ; '),
    )
    .join('\n')
}

/** A semicolon or a line break would move what follows into other cells. */
const cellule = (texte: string): string => texte.replace(/[;\r\n]+/g, ' ').trim()

/** Rows pasted from a spreadsheet have tabs between their cells; the others stay as they are. */
export function depuisTableur(texte: string): string {
  const convertir = (ligne: string) =>
    texteGrilleCircuit(lignesGrilleCircuit(ligne.split('\t').map(cellule).join(';'), 0))
  return texte
    .split('\n')
    .map((ligne) => (ligne.includes('\t') ? convertir(ligne) : ligne))
    .join('\n')
}
