/** Workbooks made of tables, key values and paragraphs: results of the calculations, balances, simulation. */
import { get } from 'svelte/store'
import { type Langue, traduire, tx } from '#commun/index.ts'
import { langue, titreProduit } from '#page/socle/index.ts'
import { ecrireBloc, GAUCHE } from './blocs_presentes.ts'
import { elargir, hauteurLigne, largeurFeuille, longueurValeur } from './cellules.ts'
import { couleursClasseur } from './couleurs.ts'
import { Feuille } from './feuille.ts'
import { nomFeuilleClasseur } from './noms.ts'
import { ecrirePaquet } from './paquet.ts'
import { StylesClasseur } from './styles.ts'
import { ecrireEntetes, ecrireLignes } from './tableau_presente.ts'
import type { Valeur } from './xml.ts'

/** How a cell stands out. */
export type Accent = 'alerte' | 'bon' | 'fort' | 'moyen'

export interface TableauClasseur {
  entetes: readonly string[]
  lignes: readonly (readonly Valeur[])[]
  /** By row and column; any other text leaves the cell as it is. */
  classes?: readonly (readonly (string | undefined)[] | undefined)[]
  note?: string
}

export type BlocClasseur =
  | ({ type: 'table'; titre?: string } & TableauClasseur)
  | { type: 'texte'; titre?: string; paragraphes: readonly string[] }
  | {
      type: 'cles'
      titre?: string
      paires: readonly (readonly [cle: string, valeur: Valeur])[]
      /** The sheets that the keys open, in the same order. */
      liens?: readonly string[]
    }

/**
 * `brute` or `consigne` sends the sheet to feuilleBrute, which reads the table fields and not
 * `blocs`; otherwise `blocs` comes before the table fields.
 */
export interface FeuilleClasseur extends Partial<TableauClasseur> {
  nom: string
  /** In the title band; the name when absent. */
  titre?: string
  /** Several parts instead of the one table. */
  blocs?: readonly BlocClasseur[]
  /** The table alone, its values as given: for other programs. */
  brute?: boolean
  /** How to fill in the table. */
  consigne?: string
  /** What the contents sheet says of this one. */
  description?: string
}

/** Asks for a first sheet that leads to the others. */
export interface OptionsSommaire {
  titre?: string
  sousTitre?: string
  parametres?: readonly (readonly [cle: string, valeur: Valeur])[]
}

/** The workbook in the language of the screen. */
export const ecrireClasseur = (feuilles: readonly FeuilleClasseur[], sommaire?: OptionsSommaire) =>
  ecrireClasseurFeuilles(feuilles, get(langue), sommaire)

/**
 * Names all the sheets, writes them, then puts the contents sheet in front if one is asked for.
 * `instant` goes into both the sub-titles and the package, so the two show the same moment.
 */
export function ecrireClasseurFeuilles(
  feuilles: readonly FeuilleClasseur[],
  langue: Langue = 'fr',
  sommaire?: OptionsSommaire,
  instant = new Date(),
): Uint8Array<ArrayBuffer> {
  const styles = new StylesClasseur()
  const pris = new Set<string>()
  const date = instant.toLocaleString(langue === 'fr' ? 'fr-FR' : 'en-GB', { dateStyle: 'short', timeStyle: 'short' })
  const sousTitre = `${titreProduit} · ${date}`

  // Named before the other sheets, so that it has the first choice of a name in `pris`.
  const nomSommaire = sommaire && nomFeuilleClasseur(traduire(tx('Sommaire', 'Contents'), langue), pris)
  // A workbook needs at least one sheet: an empty list becomes a single sheet with its bands and
  // no content.
  const voulues = feuilles.length > 0 ? feuilles : [{ nom: 'Feuille', entetes: [''], lignes: [] }]
  // All names are settled before the first sheet is written, since the contents sheet links to
  // them. `titre` is taken from the name as it was given, so the title band keeps it even if
  // nomFeuilleClasseur has to change the tab.
  const nommees = voulues.map((feuille) => ({
    ...feuille,
    titre: feuille.titre ?? feuille.nom,
    nom: nomFeuilleClasseur(feuille.nom, pris),
  }))
  const ecrites = nommees.map((feuille) =>
    feuille.brute || feuille.consigne !== undefined
      ? feuilleBrute(styles, feuille, langue)
      : ecrireFeuille(styles, feuille, sousTitre, langue),
  )
  if (sommaire && nomSommaire) {
    const page = feuilleSommaire(nomSommaire, nommees, sommaire, langue)
    const sous = sommaire.sousTitre ? `${sommaire.sousTitre} · ${sousTitre}` : sousTitre
    ecrites.unshift(ecrireFeuille(styles, page, sous, langue))
  }
  return ecrirePaquet(ecrites, styles, { titre: sommaire?.titre ?? titreProduit, instant })
}

/** Title band, sub-title, then the blocks one below the other. */
function ecrireFeuille(styles: StylesClasseur, feuille: FeuilleClasseur, sousTitre: string, langue: Langue): Feuille {
  const blocs = blocsDe(feuille)
  const page = new Feuille(feuille.nom)
  // The bands span at least 6 columns, or as many as the widest table has: a table of 4 gives 6,
  // one of 9 gives 9.
  const colonnes = Math.max(6, ...blocs.map((bloc) => (bloc.type === 'table' ? bloc.entetes.length : 2)))
  for (let c = 1; c <= colonnes; c++) page.largeurs.set(c, 11)
  for (const bloc of blocs) mesurerColonnes(page, bloc)

  const bandeau = styles.style({ police: { b: true, sz: 15, c: '#FFFFFF' }, fond: couleursClasseur.bandeau, ...GAUCHE })
  const sous = styles.style({
    police: { i: true, sz: 9.5, c: couleursClasseur.doux },
    fond: couleursClasseur.section,
    ...GAUCHE,
  })
  page.fusionner([1, 1, 1, colonnes], feuille.titre ?? feuille.nom, bandeau)
  page.hauteurs.set(1, 30)
  page.fusionner([2, 1, 2, colonnes], sousTitre, sous)
  page.hauteurs.set(2, 18)

  // Rows 1 and 2 hold the bands and row 3 stays empty. A further block starts one row past what
  // ecrireBloc returned for the one before, so they must be written in order.
  let ligne = 4
  const ecriture = { page, styles, langue, colonnes }
  for (const bloc of blocs) ligne = ecrireBloc(ecriture, bloc, ligne, blocs.length === 1) + 1
  return page
}

/** The header in the first row, or under the title and the instruction. */
function feuilleBrute(styles: StylesClasseur, feuille: FeuilleClasseur, langue: Langue): Feuille {
  const { entetes = [], lignes = [], classes, note, consigne } = feuille
  const page = new Feuille(feuille.nom)
  const colonnes = Math.max(1, entetes.length)
  for (let c = 1; c <= colonnes; c++) {
    // Columns count from 1, the arrays from 0. A header of 4 characters asks for 9, one of 20 for
    // 23, one of 80 for 60.
    elargir(page, c, Math.min(60, Math.max(9, (entetes[c - 1] ?? '').length + 3)))
    for (const ligne of lignes) elargir(page, c, Math.min(60, longueurValeur(ligne[c - 1]) + 2))
  }
  const doux = { i: true, sz: 9.5, c: couleursClasseur.doux }
  const texte = styles.style({ police: doux, v: 'top', wrap: true })
  // A raw table has its header in row 1; otherwise the title and the instruction take rows 1 and 2
  // and push it to row 3.
  let debut = 1
  if (!feuille.brute) {
    const titre = styles.style({ police: { b: true, sz: 15, c: couleursClasseur.bandeau } })
    page.fusionner([1, 1, 1, colonnes], feuille.titre ?? feuille.nom, titre)
    page.hauteurs.set(1, 24)
    page.fusionner([2, 1, 2, colonnes], consigne, texte)
    // Depends on the column widths, so the widening above must come first.
    page.hauteurs.set(2, hauteurLigne(consigne ?? '', largeurFeuille(page, colonnes), 30))
    debut = 3
  }
  ecrireEntetes({ page, styles, langue }, entetes, debut)
  page.hauteurs.set(debut, 30)
  const fin = ecrireLignes({ page, styles, langue }, { entetes, lignes, classes }, debut + 1, {
    telles: feuille.brute,
    sansP: true,
  })
  if (note) page.fusionner([fin + 1, 1, fin + 1, colonnes], note, texte)
  page.fige = debut
  // From the header to the last data row: with the header in row 3 and five rows of data, rows 3
  // to 8. An empty table gets no filter.
  if (lignes.length > 0) page.filtre = [debut, 1, debut + lignes.length, colonnes]
  return page
}

/** A sheet with a single column reads as text. */
function blocsDe({ blocs, entetes = [], lignes = [], classes, note }: FeuilleClasseur): readonly BlocClasseur[] {
  // An empty list counts as given: the sheet then has its bands only.
  if (blocs) return blocs
  if (entetes.length > 1) return [{ type: 'table', entetes, lignes, classes, note }]
  // Only the first value of a row is read, and a null or missing one yields no paragraph.
  return [{ type: 'texte', paragraphes: lignes.flatMap(([valeur]) => (valeur == null ? [] : [String(valeur)])) }]
}

/**
 * The blocks of a sheet share its columns, so they are all measured before the first is written.
 * In a table, a header asks for at most 26 and a value for at most 48: a header of 40 characters
 * asks for 26. A text block asks for nothing.
 */
function mesurerColonnes(page: Feuille, bloc: BlocClasseur): void {
  if (bloc.type === 'table')
    bloc.entetes.forEach((entete, k) => {
      elargir(page, k + 1, Math.min(26, entete.length + 2))
      for (const ligne of bloc.lignes) elargir(page, k + 1, Math.min(48, longueurValeur(ligne[k]) + 2))
    })
  if (bloc.type === 'cles')
    for (const [cle, valeur] of bloc.paires) {
      elargir(page, 1, Math.min(40, cle.length + 3))
      elargir(page, 2, Math.min(60, String(valeur ?? '').length + 3))
    }
}

/**
 * Yields plain data rather than a page, so that the contents sheet goes through ecrireFeuille like
 * others. `feuilles` must already carry their final names.
 */
function feuilleSommaire(
  nom: string,
  feuilles: readonly FeuilleClasseur[],
  { titre = nom, parametres = [] }: OptionsSommaire,
  langue: Langue,
): FeuilleClasseur {
  const t = (texte: string) => traduire(texte, langue)
  // `paires` and `liens` come from the same list in the same order, as a link belongs to the key
  // at its position. The p-values are samples, one inside each range: 0.03 lies below 0.05 but not
  // below 0.01.
  const blocs: BlocClasseur[] = [
    {
      type: 'cles',
      titre: t(
        tx(
          'Contenu du classeur (cliquez sur un nom pour ouvrir la feuille)',
          'Workbook contents (click a name to open the sheet)',
        ),
      ),
      paires: feuilles.map((feuille) => [feuille.nom, feuille.description ?? resume(feuille, t)]),
      liens: feuilles.map((feuille) => feuille.nom),
    },
    {
      type: 'table',
      titre: t(tx('Lecture des p', 'Reading the p-values')),
      entetes: ['p', t(tx('Lecture', 'Meaning'))],
      lignes: [
        [0.0005, t(tx('p < 0,001 : très hautement significatif', 'p < 0.001: very highly significant'))],
        [0.005, t(tx('p < 0,01 : hautement significatif', 'p < 0.01: highly significant'))],
        [0.03, t(tx('p < 0,05 : significatif', 'p < 0.05: significant'))],
        [0.4, t(tx('p ≥ 0,05 : non significatif', 'p ≥ 0.05: not significant'))],
      ],
    },
  ]
  // Put in front, so that the parameters stand above the list of sheets.
  if (parametres.length > 0) blocs.unshift({ type: 'cles', titre: t(tx('Analyse', 'Analysis')), paires: parametres })
  return { nom, titre, blocs }
}

function resume(feuille: FeuilleClasseur, t: (texte: string) => string): string {
  // A sheet without `blocs` counts as one table. Three tables read "Title · 3 tables"; one or none
  // leaves the title alone.
  const tables = feuille.blocs?.filter(({ type }) => type === 'table').length ?? 1
  return tables > 1 ? `${feuille.titre} · ${tables} ${t(tx('tableaux', 'tables'))}` : (feuille.titre ?? feuille.nom)
}
