/** The workbook of the Workshop report: every text, table and picture has its place. */
import { tiretsEnVirgules } from '#page/socle/index.ts'
import { formatColonne, poserCellule } from './cellules.ts'
import { Feuille } from './feuille.ts'
import { nomFeuilleUnique } from './noms.ts'
import { ecrirePaquet } from './paquet.ts'
import {
  type FigureRapport,
  type ProprietesRapport,
  type RenduClasseur,
  type TableauRapport,
  titreEnProduit,
} from './rapport.ts'
import { COTES, type DemandeStyle, StylesClasseur } from './styles.ts'

/**
 * styleCellule turns it into the style request of the workbook; a field left out, or no style at
 * all, takes the defaults there.
 */
export interface StyleCellule {
  /** In points, 11 when absent. */
  taille?: number
  gras?: boolean
  italique?: boolean
  couleur?: string
  fond?: string
  halign?: 'left' | 'center' | 'right'
  valign?: 'center'
  /** The text goes on in further lines. */
  retour?: boolean
  /** Left and right always; top and bottom when the word names them: "TopBottomLeftRight". */
  bordure?: string
  couleur_bordure?: string
}

/** Rows and columns count from 1. */
interface Place {
  ligne: number
  colonne: number
}

/**
 * The blocks carry no type field: the key `tableau` or `image` tells them apart, and what has
 * neither is a text. A `titre` differs from a `texte` only in that largeursAuto leaves it out.
 */
type BlocTexte = Place &
  ({ titre: string } | { texte: string }) & {
    /**
     * Last row and column of the merged area, both included and counted on the sheet: a text in
     * row 2 that spans three rows has `ligne_fin` 4.
     */
    fusion?: { ligne_fin: number; colonne_fin: number } | null
    style?: StyleCellule | null
  }

interface BlocTableau extends Place {
  tableau: TableauRapport
  style_entete?: StyleCellule | null
  style_cellules?: StyleCellule | null
  bordures?: string | null
  /** Fill of every second row. */
  zebre?: string | null
  figer?: boolean
}

interface BlocImage extends Place {
  /** Key in `graphiques`. */
  image: string
  largeur_cm: number
  hauteur_cm: number
}

export interface ClasseurPositionne {
  feuilles: readonly {
    nom: string
    /** Of the tab. */
    couleur?: string
    paysage?: boolean
    /**
     * A number is a lower bound, as longer contents widen the column; 'auto' follows the contents
     * alone.
     */
    largeurs?: Readonly<Record<number, number | 'auto'>>
    hauteurs?: Readonly<Record<number, number>>
    blocs: readonly (BlocTexte | BlocTableau | BlocImage)[]
  }[]
  graphiques: ReadonlyMap<string, FigureRapport>
}

export function ecrireClasseurPositions(
  { feuilles, graphiques }: ClasseurPositionne,
  { titre, sujet, auteur }: ProprietesRapport,
  rendu: RenduClasseur,
): Uint8Array<ArrayBuffer> {
  // One register of styles for all the sheets. ecrirePaquet gets it once the cells have asked for
  // their styles, so the pages must be built first.
  const styles = new StylesClasseur(rendu.police)
  const pris = new Set<string>()
  const pages = feuilles.map(({ nom, couleur, paysage = false, largeurs = {}, hauteurs = {}, blocs }) => {
    const page = new Feuille(nomFeuilleUnique(tiretsEnVirgules(nom), pris))
    page.onglet = couleur
    page.paysage = paysage
    page.marges = [0.3, 0.75]
    for (const [ligne, hauteur] of Object.entries(hauteurs)) page.hauteurs.set(Number(ligne), hauteur)
    const auto = largeursAuto(blocs)
    for (const [cle, largeur] of Object.entries(largeurs)) {
      const propre = auto.get(Number(cle))
      // With contents asking for 22, a given 15 becomes 22 and a given 30 stays; 'auto' gives 22,
      // or 10 when nothing in the column was measured. A column missing from `largeurs` gets no
      // width here, whatever its contents.
      page.largeurs.set(Number(cle), largeur === 'auto' ? (propre ?? 10) : Math.max(largeur, propre ?? 0))
    }
    for (const bloc of blocs) {
      if ('tableau' in bloc) ecrireTableau(page, styles, bloc)
      else if ('image' in bloc) ecrireImage(page, bloc, graphiques.get(bloc.image), rendu)
      else ecrireTexte(page, styles, bloc)
    }
    return page
  })
  return ecrirePaquet(pages, styles, {
    titre: tiretsEnVirgules(titre),
    sujet: tiretsEnVirgules(sujet),
    auteur,
    instant: rendu.instant ?? new Date(),
  })
}

/** Widths that the contents of the columns ask for. */
function largeursAuto(blocs: readonly (BlocTexte | BlocTableau | BlocImage)[]): Map<number, number> {
  const largeurs = new Map<number, number>()
  const proposer = (colonne: number, valeur: string | number | null) => {
    const longueur = typeof valeur === 'string' ? texteMontre(valeur).length : 10
    // Two characters of margin, kept between 8 and 55: a text of 5 gives 8, one of 20 gives 22,
    // one of 70 gives 55. The widest proposal for a column wins.
    largeurs.set(colonne, Math.max(largeurs.get(colonne) ?? 8, Math.min(55, longueur + 2)))
  }
  // Titles and merged texts propose nothing: one long line would otherwise widen its column for
  // the whole sheet.
  for (const bloc of blocs) {
    if ('tableau' in bloc)
      for (const rangee of [bloc.tableau.colonnes, ...bloc.tableau.lignes])
        rangee.forEach((valeur, k) => {
          proposer(bloc.colonne + k, valeur)
        })
    else if ('texte' in bloc && !bloc.fusion) proposer(bloc.colonne, bloc.texte)
  }
  return largeurs
}

function ecrireTexte(page: Feuille, styles: StylesClasseur, bloc: BlocTexte): void {
  const { ligne, colonne, fusion, style } = bloc
  const texte = texteMontre('titre' in bloc ? bloc.titre : bloc.texte)
  const { ligne_fin, colonne_fin } = fusion ?? { ligne_fin: ligne, colonne_fin: colonne }
  page.fusionner([ligne, colonne, ligne_fin, colonne_fin], texte, styles.style(styleCellule(style)))
}

function ecrireTableau(page: Feuille, styles: StylesClasseur, bloc: BlocTableau): void {
  const { ligne: debut, colonne: premiere, tableau, bordures, zebre } = bloc
  const entete = styleCellule(bloc.style_entete)
  const cellule = styleCellule(bloc.style_cellules)
  // Takes the place of the borders in `style_cellules`; the header keeps its own. The object is
  // fresh from styleCellule, so the caller's style stays untouched.
  if (bordures) cellule.bord = { couleur: bordures, cotes: COTES }

  tableau.colonnes.forEach((titre, k) => {
    const colonne = premiere + k
    const valeurs = tableau.lignes.map((ligne) => ligne[k] ?? null)
    const enTexte = valeurs.some(estNombreEcrit)
    // An empty cell does not stop a column from being numeric, but one string does, even "12",
    // which may still be written as a number yet without the common format. A table with no rows
    // has no numeric column.
    const nombres = valeurs.length > 0 && valeurs.every((valeur) => typeof valeur !== 'string')
    const format = nombres ? { fmt: formatColonne(valeurs), h: 'right' as const } : {}
    poserCellule(page, styles, [debut, colonne], texteMontre(titre), entete)
    valeurs.forEach((valeur, i) => {
      // One written figure such as "2 000" keeps the strings of its column as text, so that "500"
      // below it does not become a number among texts.
      const montree = typeof valeur !== 'string' ? valeur : enTexte ? texteMontre(valeur) : nombreOuTexte(valeur)
      // The order of the spreads decides: the number format overrides the alignment asked for, and
      // the stripe overrides the fill. As `i` starts from 0, the second, fourth and sixth data
      // rows are striped.
      const demande = { ...cellule, ...format, ...(zebre && i % 2 === 1 && { fond: zebre }) }
      poserCellule(page, styles, [debut + 1 + i, colonne], montree, demande)
    })
  })
  if (bloc.figer) page.fige = debut
  // Header row and last data row, both included: a header in row 5 with three rows gives [5, 8].
  // sautsDePage reads these pairs to place the page breaks.
  page.tableaux.push([debut, debut + tableau.lignes.length])
}

/** A figure as people read it, "2 000" or "1,5 × 10³": its whole column then stays text. */
const estNombreEcrit = (valeur: unknown): boolean =>
  typeof valeur === 'string' && (/\d[, \u00A0]\d/.test(valeur) || valeur.includes('×'))

/** Only a text that the number gives back unchanged: "0071" and a block named "3E2" are none. */
const nombreOuTexte = (texte: string): string | number =>
  /^-?\d/.test(texte) && String(Number(texte)) === texte ? Number(texte) : texteMontre(texte)

const texteMontre = (texte: string): string => tiretsEnVirgules(titreEnProduit(texte))

function ecrireImage(page: Feuille, bloc: BlocImage, figure: FigureRapport | undefined, rendu: RenduClasseur): void {
  const png = figure && rendu.image(figure)
  // An unknown key and a figure without a PNG end alike: nothing is added, and the sheet goes on
  // without the picture.
  if (!png) return
  const { ligne, colonne, largeur_cm, hauteur_cm } = bloc
  const titre = tiretsEnVirgules(figure.titre)
  page.images.push({ png, titre, ligne, colonne, largeurCm: largeur_cm, hauteurCm: hauteur_cm })
}

function styleCellule(style?: StyleCellule | null): DemandeStyle {
  const { taille = 11, gras, italique, couleur = '#000000', fond, halign, valign, retour, bordure } = style ?? {}
  // Case does not matter: "TopBottomLeftRight" adds top and bottom, "LeftRight" adds neither.
  const cotes = (['top', 'bottom'] as const).filter((cote) => bordure?.toLowerCase().includes(cote))
  return {
    police: { b: gras, i: italique, sz: taille, c: couleur },
    fond,
    h: halign,
    v: valign === 'center' ? 'center' : 'bottom',
    wrap: retour,
    bord: bordure ? { couleur: style?.couleur_bordure ?? '#000000', cotes: ['left', 'right', ...cotes] } : undefined,
  }
}
