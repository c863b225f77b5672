/** The workbook of the Workshop report: a cover, a sheet per operation, then summary, all results and charts. */
import { dateSelonModele, tx } from '#commun/index.ts'
import { couperTexte, traduire, traduireFormat } from '#page/calculs/noyau/index.ts'
import type { ClasseurPositionne, StyleCellule } from '../classeur/index.ts'
import { couleursRapport } from '../classeur/rapport.ts'
import type { FiguresAtelier } from '../figures/atelier.ts'
import { tailleSvg } from '../figures/svg_rapport.ts'
import type { TableauRapport } from './modele.ts'
import type { ModeleAtelier, PosteAtelier } from './modele_atelier.ts'
import {
  tableauContexte,
  tableauEnchainement,
  tableauResultatsLigne,
  tableauSyntheseAtelier,
} from './tableaux_atelier.ts'

/**
 * Sheet and block types are read off ClasseurPositionne instead of being declared again, so a
 * change to the workbook format shows up here as a type error.
 */
type Feuille = ClasseurPositionne['feuilles'][number]
type Bloc = Feuille['blocs'][number]

export function feuillesAtelier(modele: ModeleAtelier, instant: Date, figures: FiguresAtelier): Feuille[] {
  // Sheet names arrive at feuilleRapport already translated, while section titles are passed as
  // bare tx pairs because feuilleRapport translates them itself. The map hands feuilleOperation
  // the index and the array as well; it ignores them today, but an optional second parameter added
  // there would silently receive the index.
  return [
    pageDeGarde(modele, instant, figures),
    ...modele.postes.map(feuilleOperation),
    feuilleRapport(traduire(tx('Synthèse du rapport', 'Report summary')), figures, [
      { titre: tx('Chiffres clés', 'Key figures'), image: 'chiffres_cles' },
      { image: 'schema_procede' },
      { titre: tx('Ce que fait la ligne', 'What the line does'), tableau: tableauSyntheseAtelier(modele) },
      { titre: tx('Contexte du procédé', 'Process context'), tableau: tableauContexte(modele) },
      { titre: tx('Enchaînement des opérations', 'Sequence of operations'), tableau: tableauEnchainement(modele) },
    ]),
    feuilleRapport(traduire(tx('Tous les résultats', 'All results')), figures, [
      {
        titre: tx('Résultats de calcul de la ligne', 'Calculation results of the line'),
        tableau: tableauResultatsLigne(modele),
        figer: true,
      },
    ]),
    feuilleRapport(traduire(tx('Graphiques', 'Charts')), figures, [{ image: 'debits' }, { image: 'etapes' }]),
  ]
}

const { TEAL_D, TEAL, ZEBRE } = couleursRapport
const [BLANC, GRIS, GRIS_CLAIR, FILET] = ['#FFFFFF', '#6B7280', '#F3F4F6', '#D9D9D9']
const CADRE = 'TopBottomLeftRight'
/**
 * The const assertion keeps the literal 'center' when this is spread into the styles below;
 * without it both fields would widen to plain strings.
 */
const centre = { halign: 'center', valign: 'center' } as const

/**
 * The satisfies clause checks each entry as a StyleCellule yet keeps the exact keys, so a
 * misspelled style name fails to compile.
 */
const styles = {
  bandeau: { taille: 22, gras: true, couleur: BLANC, fond: TEAL_D, ...centre },
  sous_titre: { taille: 12, couleur: BLANC, fond: TEAL, ...centre },
  meta_libelle: { taille: 10, gras: true, couleur: GRIS, halign: 'left' },
  meta_valeur: { taille: 12, gras: true, couleur: TEAL_D, halign: 'left' },
  section: { taille: 13, gras: true, couleur: BLANC, fond: TEAL, halign: 'left', valign: 'center' },
  pied: { taille: 9, italique: true, couleur: GRIS, halign: 'center' },
  entete_recap: {
    taille: 11,
    gras: true,
    couleur: BLANC,
    fond: TEAL,
    halign: 'center',
    bordure: CADRE,
    couleur_bordure: TEAL_D,
  },
  cellule_recap: { taille: 10, bordure: CADRE, couleur_bordure: FILET, valign: 'center' },
  cellule_operation: { taille: 10, halign: 'left', bordure: CADRE, couleur_bordure: '#E5E7EB' },
  entete_rapport: {
    taille: 11,
    gras: true,
    couleur: BLANC,
    fond: TEAL_D,
    halign: 'left',
    bordure: CADRE,
    couleur_bordure: TEAL_D,
  },
  titre_rapport: { taille: 13, gras: true, couleur: TEAL_D },
} satisfies Record<string, StyleCellule>

/** Those that carry the colour of the operation. */
const stylesOperation = (couleur: string) =>
  ({
    titre: { taille: 15, gras: true, couleur: BLANC, fond: couleur, halign: 'left', valign: 'center' },
    calcul: { taille: 11, gras: true, couleur: BLANC, fond: couleur, halign: 'left' },
    sous_section: { taille: 12, gras: true, couleur, fond: GRIS_CLAIR, halign: 'left' },
    entete: {
      taille: 10,
      gras: true,
      couleur: BLANC,
      fond: couleur,
      halign: 'center',
      bordure: CADRE,
      couleur_bordure: BLANC,
    },
  }) satisfies Record<string, StyleCellule>

/** A text over several columns of a row. */
const bande = (
  ligne: number,
  [colonne, colonne_fin]: readonly [number, number],
  texte: string,
  style: StyleCellule,
  ligne_fin = ligne,
): Bloc => ({ texte, ligne, colonne, fusion: { ligne_fin, colonne_fin }, style })

/** Pictures are as wide as a landscape page; a row is 0.53 cm high. */
const IMAGE_CM = 24
/**
 * Turns a picture's height into rows. If it drifts from the real row height, whatever is placed
 * under a picture overlaps it or leaves a gap.
 */
const RANGEE_CM = 0.53

/** A picture and the count of rows that it covers. */
function placerImage(figures: FiguresAtelier, image: keyof FiguresAtelier, [ligne, colonne]: Place, hauteurMax = 100) {
  const { l, h } = tailleSvg(figures[image].svg)
  // The picture takes the full 24 cm unless that makes it taller than hauteurMax; the width is
  // then worked back from the height, so the proportions hold. An 800 by 400 figure would be 12 cm
  // high; with a maximum of 9.5 it becomes 19 by 9.5 cm and covers ceil(9.5 / 0.53) = 18 rows.
  const hauteur_cm = Math.min(hauteurMax, (IMAGE_CM * h) / l)
  const bloc: Bloc = { image, ligne, colonne, largeur_cm: (hauteur_cm * l) / h, hauteur_cm }
  return { bloc, rangees: Math.ceil(hauteur_cm / RANGEE_CM) }
}

/**
 * Row first, then column. The pair that bande takes has the same shape but means first and last
 * column, and the compiler can't tell a mix-up unless the labels are read.
 */
type Place = readonly [ligne: number, colonne: number]

/**
 * Rows 2 to 8 are fixed: banner, subtitle, then three lines of details from row 6. Everything from
 * the diagram down is placed relative to the height of the diagram and the number of operations.
 */
function pageDeGarde({ nom, postes }: ModeleAtelier, instant: Date, figures: FiguresAtelier): Feuille {
  const schema = placerImage(figures, 'schema_procede', [12, 2], RESTE_GARDE_CM)
  // Row of the summary band: below the diagram, which starts at row 12, plus four rows of room. A
  // diagram of 18 rows gives 34; the table header then stands at 36, and with five operations the
  // footer falls on 34 + 2 + 5 + 2 = 43, one blank row after the last line.
  const d = 12 + schema.rangees + 1 + 3
  // The pattern itself is translated, so the order of day, month and year follows the language of
  // the report.
  const date = dateSelonModele(instant, traduire(tx('%d/%m/%Y %H:%M', '%Y-%m-%d %H:%M')))
  const meta: [libelle: string, valeur: string][] = [
    [tx('Procédé', 'Process'), nom],
    [tx("Date d'édition", 'Date of issue'), date],
    [tx("Nombre d'opérations", 'Number of operations'), String(postes.length)],
  ]
  // Each line must have four cells to match the headings. The principal pair fills the last two,
  // and an operation without a result gets a placeholder pair instead, so it still appears in the
  // table.
  const recap: TableauRapport = {
    colonnes: [
      tx('Étape', 'Step'),
      tx('Opération', 'Operation'),
      tx('Résultat clé', 'Key result'),
      tx('Valeur', 'Value'),
    ].map(traduire),
    lignes: postes.map(({ rang, nom, principal }) => [
      rang,
      nom,
      ...(principal ?? [traduire(tx('(à compléter)', '(to be completed)')), '—']),
    ]),
  }
  return {
    nom: traduire(tx('Page de garde', 'Cover')),
    couleur: TEAL_D,
    paysage: true,
    largeurs: { ...Object.fromEntries(COLONNES.map((c) => [c, 15])), 2: 8, 3: 34, 4: 26, 5: 18 },
    hauteurs: { 2: 28, 3: 28, 4: 22 },
    blocs: [
      bande(2, [1, 8], traduire(tx('RAPPORT DE DIMENSIONNEMENT', 'SIZING REPORT')), styles.bandeau, 3),
      bande(
        4,
        [1, 8],
        traduire(tx('Opérations unitaires — Zarvel Process', 'Unit operations — Zarvel Process')),
        styles.sous_titre,
      ),
      ...meta.flatMap(([libelle, valeur], i) => [
        { titre: traduire(libelle), ligne: 6 + i, colonne: 2, style: styles.meta_libelle },
        bande(6 + i, [4, 7], valeur, styles.meta_valeur),
      ]),
      schema.bloc,
      bande(
        d,
        [1, 8],
        `  ${traduire(tx('Synthèse des résultats clés', 'Summary of the key results'))}`,
        styles.section,
      ),
      {
        tableau: recap,
        ligne: d + 2,
        colonne: 2,
        style_entete: styles.entete_recap,
        style_cellules: styles.cellule_recap,
        bordures: FILET,
        zebre: ZEBRE,
      },
      bande(
        d + 2 + postes.length + 2,
        [1, 8],
        traduire(
          tx(
            'Généré par Zarvel Process — dimensionnement des opérations unitaires',
            'Generated by Zarvel Process — sizing of unit operations',
          ),
        ),
        styles.pied,
      ),
    ],
  }
}

/** What the title leaves of the first printed page. */
const RESTE_GARDE_CM = 9.5

/**
 * Shared by the cover and the report sheets, and the same 1 to 8 span that the cover bands merge.
 * It may stand below pageDeGarde because it is read only when that function runs, after the module
 * has loaded.
 */
const COLONNES = [1, 2, 3, 4, 5, 6, 7, 8]

/** Data at the left and results at the right, calculator by calculator. */
function feuilleOperation({ rang, nom, operation, couleur, calculs }: PosteAtelier): Feuille {
  const style = stylesOperation(couleur)
  // The kind of operation is added in brackets only when the block has a name of its own, so that
  // an unnamed block doesn't read twice the same.
  const suite = nom === operation ? '' : ` (${operation})`
  const blocs: Bloc[] = [
    bande(1, [1, 6], traduireFormat(tx('Étape %d — %s', 'Step %d — %s'), rang, nom) + suite, style.titre),
  ]
  const hauteurs: Record<number, number> = { 1: 26 }
  // Row of the current calculator's heading, moved down at the end of each turn. Row 2 stays blank
  // under the title.
  let ligne = 3
  // This nom is the calculator's and hides the operation's inside the loop; the sheet name after
  // the loop uses the outer one again.
  for (const { nom, params, resultats } of calculs) {
    // Reads ligne at the moment it is called, so both tables must be placed before ligne moves on.
    const tableau = (tableau: TableauRapport, colonne: number): Bloc => ({
      tableau,
      ligne: ligne + 2,
      colonne,
      style_entete: style.entete,
      style_cellules: styles.cellule_operation,
    })
    hauteurs[ligne] = hauteurs[ligne + 1] = 18
    // Inputs fill columns 2 and 3 and results 5 and 6, with the narrow columns 1 and 4 as margins.
    // A calculator without results keeps its inputs and shows a note where the results table would
    // start.
    blocs.push(
      bande(ligne, [1, 6], traduireFormat(tx('Calcul : %s', 'Calculation: %s'), nom), style.calcul),
      bande(ligne + 1, [1, 3], traduire(tx('Données', 'Inputs')), style.sous_section),
      bande(ligne + 1, [5, 6], traduire(tx('Résultats', 'Results')), style.sous_section),
      tableau(params, 2),
      resultats
        ? tableau(resultats, 5)
        : {
            texte: traduire(tx('Données incomplètes (à compléter).', 'Incomplete data (to be completed).')),
            ligne: ligne + 2,
            colonne: 5,
          },
    )
    // The longer of the two tables decides where the next calculator starts. From row 3 with 4
    // inputs and 6 results, the headers are on row 5, the last result on row 11, and the next
    // heading on 3 + 2 + 6 + 2 = 13.
    ligne += 2 + Math.max(params.lignes.length, resultats?.lignes.length ?? 0) + 2
  }
  // Excel refuses sheet names longer than 31 characters, and 28 stays below that. The rank in
  // front tells apart two operations of the same name.
  return {
    nom: couperTexte(`${rang}. ${nom}`, 28),
    couleur,
    paysage: true,
    largeurs: { 1: 4, 2: 30, 3: 22, 4: 4, 5: 30, 6: 22 },
    hauteurs,
    blocs,
  }
}

/**
 * A section shows one thing: when both image and tableau are given, the image wins and the table
 * is left out.
 */
interface SectionRapport {
  titre?: string
  image?: keyof FiguresAtelier
  tableau?: TableauRapport
  figer?: boolean
}

/** Sections one below the other. */
function feuilleRapport(nom: string, figures: FiguresAtelier, sections: readonly SectionRapport[]): Feuille {
  const blocs: Bloc[] = []
  let ligne = 2
  for (const { titre, image, tableau, figer } of sections) {
    // The increment comes after the value is used: the title takes the current row and its content
    // starts on the next.
    if (titre) blocs.push({ titre: traduire(titre), ligne: ligne++, colonne: 1, style: styles.titre_rapport })
    if (image) {
      const { bloc, rangees } = placerImage(figures, image, [ligne, 1])
      blocs.push(bloc)
      // The picture floats over the cells, so its rows have to be counted by hand; two more
      // separate it from the next section.
      ligne += rangees + 2
    } else if (tableau && tableau.lignes.length > 0) {
      blocs.push({ tableau, ligne, colonne: 1, style_entete: styles.entete_rapport, bordures: FILET, figer })
      // One header row, the lines, then two blank rows: a table of 5 lines at row 3 ends on row 8
      // and the next section starts at 11. An empty table is not drawn at all, though its title
      // stays.
      ligne += tableau.lignes.length + 3
    } else ligne += 2
  }
  // Only a table with more than 7 columns turns the sheet to landscape; pictures have no say in
  // it.
  return {
    nom,
    couleur: TEAL_D,
    paysage: sections.some(({ tableau }) => tableau && tableau.colonnes.length > 7),
    largeurs: Object.fromEntries(COLONNES.map((c) => [c, 'auto'])),
    blocs,
  }
}
