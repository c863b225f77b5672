/** The workbook of the sizing report: on each sheet, blocks one below the other. */
import { tiretsEnVirgules } from '#page/socle/index.ts'
import { elargir, formatColonne, hauteurLigne, largeurFeuille, poserCellule } from './cellules.ts'
import { Feuille } from './feuille.ts'
import { dimensionsPng } from './images.ts'
import { nomFeuilleUnique } from './noms.ts'
import { ecrirePaquet } from './paquet.ts'
import {
  couleursRapport,
  type FigureRapport,
  type ProprietesRapport,
  type RenduClasseur,
  type TableauRapport,
} from './rapport.ts'
import { COTES, type DemandeStyle, StylesClasseur } from './styles.ts'

/**
 * The blocks of a sheet, told apart by k. Their order in the array is their order from top to
 * bottom.
 */
export type BlocFlux =
  | { k: 'banniere'; titre: string; sous: string; colonnes: number }
  | { k: 'paires'; paires: readonly (readonly [libelle: string, valeur: string | number])[] }
  | { k: 'section'; titre: string; colonnes?: number }
  | { k: 'titre'; texte: string }
  | { k: 'texte'; texte: string; gras?: boolean; couleur?: string }
  | { k: 'note'; texte: string }
  | { k: 'saut'; n?: number }
  | { k: 'tableau'; tableau: TableauRapport; couleur?: string; figer?: boolean }
  | { k: 'image'; g: FigureRapport | null; largeurCm: number }

export interface ClasseurRapport extends ProprietesRapport {
  feuilles: readonly {
    nom: string
    couleurOnglet?: string
    /**
     * False does not force portrait: a table of more than 7 columns turns the page all the same.
     */
    paysage?: boolean
    /** In characters, from the first column on. */
    largeurs?: readonly number[]
    blocs: readonly BlocFlux[]
  }[]
}

/**
 * Fills each sheet in two passes, first the column widths, then the rows, because wrapping and row
 * heights depend on the final widths. All sheets share one set of styles, which the package writes
 * at the end.
 */
export function ecrireClasseurBlocs(classeur: ClasseurRapport, rendu: RenduClasseur): Uint8Array<ArrayBuffer> {
  const styles = new StylesClasseur(rendu.police)
  // Shared by all sheets, so that a repeated name gets a number.
  const pris = new Set<string>()
  const feuilles = classeur.feuilles.map(({ nom, couleurOnglet, paysage, largeurs = [], blocs }) => {
    const page = new Feuille(nomFeuilleUnique(tiretsEnVirgules(nom), pris))
    page.onglet = couleurOnglet
    page.paysage = paysage || blocs.some((bloc) => bloc.k === 'tableau' && bloc.tableau.colonnes.length > 7)
    largeurs.forEach((largeur, k) => {
      page.largeurs.set(k + 1, largeur)
    })
    // Runs over all tables before anything is written, so a wide table at the bottom also counts
    // for a text above it.
    for (const bloc of blocs) if (bloc.k === 'tableau') elargirColonnes(page, bloc.tableau)
    // Widths are set from column 1 without gaps, so the size of the map is also the number of the
    // last column that has one.
    const colonnes = Math.max(page.largeurs.size, ...blocs.map(colonnesBloc))

    // Row 1 stays empty.
    let ligne = 2
    for (const bloc of blocs) ligne = ecrireBloc({ page, styles, rendu, colonnes }, bloc, ligne)
    return page
  })
  return ecrirePaquet(feuilles, styles, {
    titre: tiretsEnVirgules(classeur.titre),
    sujet: tiretsEnVirgules(classeur.sujet),
    auteur: classeur.auteur,
    instant: rendu.instant ?? new Date(),
  })
}

interface Ecriture {
  page: Feuille
  styles: StylesClasseur
  rendu: RenduClasseur
  /** Columns that the sheet uses. */
  colonnes: number
}

const BLANC = '#FFFFFF'
const { TEAL, TEAL_D, GRIS, ENCRE, FILET, ZEBRE } = couleursRapport

/** Answers the row where the next block begins. */
function ecrireBloc(ecriture: Ecriture, bloc: BlocFlux, ligne: number): number {
  const { page, styles } = ecriture
  switch (bloc.k) {
    case 'banniere': {
      const titre = styles.style({ police: { b: true, sz: 20, c: BLANC }, fond: TEAL_D, h: 'center' })
      const sous = styles.style({ police: { sz: 11, c: BLANC }, fond: TEAL, h: 'center' })
      page.fusionner([ligne, 1, ligne + 1, bloc.colonnes], tiretsEnVirgules(bloc.titre), titre)
      page.fusionner([ligne + 2, 1, ligne + 2, bloc.colonnes], tiretsEnVirgules(bloc.sous), sous)
      page.hauteurs
        .set(ligne, 26)
        .set(ligne + 1, 26)
        .set(ligne + 2, 20)
      // From row 2: the title takes rows 2 and 3, the line below it row 4, row 5 stays empty and
      // the next block begins in row 6.
      return ligne + 4
    }
    case 'paires': {
      const libelle = styles.style({ police: { b: true, sz: 10, c: GRIS } })
      const valeur = styles.style({ police: { b: true, sz: 11, c: TEAL_D }, h: 'left' })
      bloc.paires.forEach(([nom, donnee], i) => {
        page.poser(ligne + i, 1, tiretsEnVirgules(nom), libelle)
        // A number stays a number, so the spreadsheet can calculate with it.
        page.poser(ligne + i, 2, typeof donnee === 'string' ? tiretsEnVirgules(donnee) : donnee, valeur)
      })
      return ligne + bloc.paires.length + 1
    }
    case 'section': {
      const style = styles.style({ police: { b: true, sz: 12, c: BLANC }, fond: TEAL, h: 'left' })
      page.fusionner([ligne, 1, ligne, colonnesBloc(bloc)], `  ${tiretsEnVirgules(bloc.titre)}`, style)
      page.hauteurs.set(ligne, 20)
      return ligne + 2
    }
    case 'titre':
      return ecrireTexte(ecriture, bloc.texte, ligne, { b: true, sz: 13, c: TEAL_D })
    case 'texte':
      return ecrireTexte(ecriture, bloc.texte, ligne, { b: bloc.gras, sz: 10, c: bloc.couleur ?? ENCRE })
    case 'note':
      // One more row leaves a gap after a note; a heading or a text has none, so that what follows
      // stays close.
      return ecrireTexte(ecriture, bloc.texte, ligne, { i: true, sz: 9, c: GRIS }) + 1
    case 'saut':
      return ligne + (bloc.n ?? 1)
    case 'tableau':
      return ecrireTableau(ecriture, bloc, ligne)
    case 'image':
      return ecrireImage(ecriture, bloc, ligne)
  }
}

/**
 * Columns that a block asks for. The blocks answering 1 adapt to the sheet or need no width of
 * their own. A section also takes the width of its band from here, at least 2.
 */
function colonnesBloc(bloc: BlocFlux): number {
  if (bloc.k === 'tableau') return bloc.tableau.colonnes.length
  if (bloc.k === 'section') return Math.max(2, bloc.colonnes ?? 2)
  return bloc.k === 'banniere' ? bloc.colonnes : 1
}

/** A text longer than the sheet is wide goes on in further lines. */
function ecrireTexte(
  { page, styles, colonnes }: Ecriture,
  brut: string,
  ligne: number,
  police: DemandeStyle['police'],
): number {
  // Replaced before measuring, since the length can change: "Postes — suite" becomes the shorter
  // "Postes, suite".
  const texte = tiretsEnVirgules(brut)
  const largeur = largeurFeuille(page, colonnes)
  // On a sheet 90 characters wide, a text of 120 is merged over all columns and gets two lines, 32
  // points. A shorter one stays in the first cell and shows across the empty cells beside it.
  if (texte.length > largeur) {
    page.fusionner([ligne, 1, ligne, colonnes], texte, styles.style({ police, wrap: true }))
    page.hauteurs.set(ligne, hauteurLigne(texte, largeur))
  } else page.poser(ligne, 1, texte, styles.style({ police }))
  return ligne + 1
}

/** Longer texts go on in a second line. */
const LARGEUR_MAX = 55

/**
 * Columns only grow here, so a width given by the caller is a minimum for a column of a table. A
 * number counts as 12 characters whatever its digits, and an empty cell does not count. A header
 * of 12 characters asks for 14; a text of 70 asks for 55 and wraps later.
 */
function elargirColonnes(page: Feuille, { colonnes, lignes }: TableauRapport): void {
  colonnes.forEach((titre, k) => {
    elargir(page, k + 1, Math.min(30, titre.length + 2))
    for (const ligne of lignes) {
      const valeur = ligne[k] ?? null
      const longueur = typeof valeur === 'string' ? valeur.length : 12
      if (valeur !== null) elargir(page, k + 1, Math.min(LARGEUR_MAX, longueur + 2))
    }
  })
}

/**
 * Goes column by column, because the number format and the alignment depend on all values of a
 * column. The widths must be final by now: poserCellule wraps by them and raises the rows.
 */
function ecrireTableau({ page, styles }: Ecriture, bloc: BlocFlux & { k: 'tableau' }, debut: number): number {
  const { colonnes, lignes } = bloc.tableau
  // Nothing is drawn or noted as a table, but the next block still moves down.
  if (colonnes.length === 0) return debut + 2
  const entete: DemandeStyle = {
    police: { b: true, sz: 10, c: BLANC },
    fond: bloc.couleur ?? TEAL_D,
    bord: { couleur: BLANC, cotes: COTES },
    h: 'center',
  }
  colonnes.forEach((titre, k) => {
    const valeurs = lignes.map((ligne) => ligne[k] ?? null)
    // Empty cells do not matter, but a single text makes the whole column lose the number format
    // and the right alignment.
    const numerique = lignes.length > 0 && valeurs.every((valeur) => typeof valeur !== 'string')
    poserCellule(page, styles, [debut, k + 1], tiretsEnVirgules(titre), entete)
    valeurs.forEach((valeur, i) => {
      const texte = typeof valeur === 'string' ? tiretsEnVirgules(valeur) : valeur
      poserCellule(page, styles, [debut + 1 + i, k + 1], texte, {
        police: { sz: 10, c: ENCRE },
        bord: { couleur: FILET, cotes: COTES },
        fond: i % 2 === 1 ? ZEBRE : undefined,
        ...(numerique && { fmt: formatColonne(valeurs), h: 'right' }),
      })
    })
  })
  if (bloc.figer) page.fige = debut
  // First and last row, header included, for the page breaks.
  page.tableaux.push([debut, debut + lignes.length])
  // A table from row 2 with 20 rows of data ends in row 22; two rows stay empty and the next block
  // begins in row 25.
  return debut + lignes.length + 3
}

/** Height of a row in centimetres. */
const RANGEE_CM = 0.53
/** A long GRAFCET shrinks until it fits on a printed page. */
const IMAGE_MAX_CM = 25

function ecrireImage({ page, rendu }: Ecriture, { g, largeurCm }: BlocFlux & { k: 'image' }, ligne: number): number {
  const png = g && rendu.image(g)
  // Without a figure or its picture the row stays the same, so no gap is left.
  if (!png) return ligne
  const { l, h } = dimensionsPng(png)
  const hauteurCm = Math.min(IMAGE_MAX_CM, (largeurCm * h) / l)
  // The width follows from the limited height, to keep the proportions: a picture of 400 × 800
  // pixels asked at 20 cm would be 40 cm high, so it becomes 25 cm high and 12.5 cm wide.
  const image = { ligne, colonne: 1, largeurCm: (hauteurCm * l) / h, hauteurCm }
  page.images.push({ png, titre: tiretsEnVirgules(g.titre), ...image })
  // A picture lies over the cells and moves none of them, so the rows that it covers are skipped
  // here: 25 cm take 48 rows, then 2 empty ones.
  return ligne + Math.ceil(hauteurCm / RANGEE_CM) + 2
}
