/** What the sizing report says, in its order. */
import { tx } from '#commun/index.ts'
import { enLangue, langueCalcul, traduire } from '#page/calculs/noyau/index.ts'
import { avertissementNormes, type EtapeProcede, etapesParId, tableauNormes } from '#page/catalogues/index.ts'
import {
  chiffresDimensionnement,
  etatProduitVide,
  type LigneDimensionnee,
  phraseBilan,
  type ResultatDimensionnement,
  reserveEauRetiree,
  reserveFormule,
  tableauDimensionnement,
  tableauParEtape,
} from '#page/lignes/index.ts'
import type { ClasseurRapport } from '../classeur/index.ts'
import { bandeauCouverture } from '../figures/couverture.ts'
import { type FiguresDimensionnement, figuresDimensionnement } from '../figures/dimensionnement.ts'
import { phrasesGoulot } from './goulot.ts'
import { type DemandeRapport, metaRapport, slugRapport } from './meta.ts'
import type { BlocDocument, DocumentRapport, MetaRapport, PiecesRapport, TableauRapport } from './modele.ts'
import { sectionProduitLigne } from './produit_ligne.ts'
import {
  tableauAppareilsPostes,
  tableauBilanMatiere,
  tableauParametresDimensionnement,
  tableauPostesRapport,
} from './tableaux_dimensionnement.ts'
import {
  mentionEdition,
  phraseRapport,
  piedRapport,
  sousTitreRapport,
  tableauGrandeurValeur,
  texteGrafcet,
} from './textes.ts'

/**
 * Read-only because the same map serves the figures, the document and the workbook in turn.
 */
type Etapes = ReadonlyMap<string, EtapeProcede>

/** The report of a sized line, in the language that was asked for. Throws for a sizing that failed. */
export const piecesRapportDimensionnement = (
  resultat: ResultatDimensionnement,
  demande: DemandeRapport,
  etapes: Etapes = etapesParId(),
): PiecesRapport => enLangue(demande.langue ?? langueCalcul(), () => construire(resultat, metaRapport(demande), etapes))

/**
 * Prepares the figures and the standards once, then hands them to both the document and the
 * workbook, so the two show the same content. It must run inside the requested language, since the
 * strings are translated as they are built.
 */
function construire(resultat: ResultatDimensionnement, m: MetaRapport, etapes: Etapes): PiecesRapport {
  // Beyond the message to the user, this check narrows the type: after it, the result can be
  // passed on as a sized line.
  if (!resultat.ok)
    throw new Error(
      traduire(
        tx(
          "Le dimensionnement n'a pas abouti : il n'y a rien à exporter.",
          'The sizing did not succeed: there is nothing to export.',
        ),
      ),
    )
  const figures = figuresDimensionnement(resultat, etapes)
  // Depends on the process type of the report and not on the sized line. It may have no rows, in
  // which case both the document and the workbook leave the standards out.
  const normes = tableauNormes(m.procede_type)
  // Has to come before the workbook, which takes its title, subject and report details from the
  // finished document.
  const doc = ecrireDocument(resultat, m, etapes, figures, normes)
  // No "positions" are given here, so the archive writes this workbook from its blocks. The charts
  // come in the property order of the figures object, and the summary sheet follows the same
  // order.
  return {
    base: `${traduire(tx('rapport', 'report'))}-${slugRapport(m.nom)}-${m.jour}`,
    doc,
    classeur: ecrireClasseur(resultat, doc, etapes, figures, normes),
    graphiques: Object.values(figures),
  }
}

/**
 * Shared by the document headings and the workbook sections, so a change of wording reaches both.
 * The entries hold both languages and are translated at the point of use.
 */
const titres = {
  produit: tx('Ce que produit la ligne', 'What the line produces'),
  normes: tx('Normes du produit fini', 'Finished product standards'),
  hypotheses: tx('Hypothèses de calcul', 'Calculation assumptions'),
  bilan: tx('Bilan matière', 'Material balance'),
  etapes: tx('Rendement par étape du procédé', 'Yield by process step'),
  postes: tx('Dimensionnement poste par poste', 'Sizing station by station'),
  goulot: tx("Charge des postes et goulot d'étranglement", 'Station load and bottleneck'),
  appareils: tx('Appareils retenus', 'Selected equipment'),
  schematisation: tx("Schématisation : séquence de démarrage et d'arrêt", 'Control diagram: start and stop sequence'),
}

/**
 * Describes how the sizing rounds its capacities, so a change to that rounding calls for a change
 * to both wordings. On R10, a need of 430 kg/h lies between the steps 400 and 500 and becomes 500.
 */
const HYPOTHESES = tx(
  "Valeurs retenues pour le dimensionnement. Les capacités retenues sont arrondies par excès sur la série normalisée R10 : un appareil ne s'achète pas au kilogramme par heure près.",
  'Values used for the sizing. The capacities are rounded up on the R10 series of standard sizes: equipment is not sold to the nearest kilogram per hour.',
)
/**
 * Kept apart from the next note because it is used twice: joined with that note in the document,
 * and alone under the equipment table of the workbook.
 */
const NOTE_COURTE = tx(
  "Capacités, taux de perte et coûts sont les ordres de grandeur d'une famille technologique : ils servent à comparer des solutions, pas à établir un devis.",
  'Capacities, loss rates and costs are orders of magnitude of a technology family: they serve to compare solutions, not to make a quotation.',
)
const NOTE_PROJET = tx(
  'Un projet réel se confirme sur la fiche technique du constructeur retenu.',
  "A real project is confirmed on the chosen maker's data sheet.",
)

/**
 * Only two levels are accepted, as this report has no third-level headings of its own. Like the
 * other texts, a heading is translated when this is called.
 */
const titre = (niveau: 1 | 2, texte: string): BlocDocument => ({ k: 'h', niveau, texte: traduire(texte) })

/**
 * Two parts depend on the data. The standards heading, warning and table appear together or not at
 * all, so no heading is left without content. The loss chart becomes a null figure when the daily
 * loss is not above 0, and the writer then skips it; the figure itself stays in the set, so the
 * workbook and the chart files still receive it. Warnings about the balance follow directly after
 * the sentence they qualify.
 */
function ecrireDocument(
  ligne: LigneDimensionnee,
  m: MetaRapport,
  etapes: Etapes,
  figures: FiguresDimensionnement,
  normes: TableauRapport,
): DocumentRapport {
  const surTitre = traduire(tx('Rapport de dimensionnement', 'Sizing report'))
  // Uses the number of stations in the sized line, the same number that the summary sheet shows as
  // its operations.
  const sousTitre = sousTitreRapport(m.secteur, ligne.postes.length)
  // Each reserve is either a text or null when it does not apply. Filtering keeps their order and
  // leaves zero, one or two warning paragraphs.
  const reserves = [reserveFormule(ligne), reserveEauRetiree(ligne)].filter((reserve) => reserve !== null)
  return {
    surTitre,
    sousTitre,
    m,
    titre: `${surTitre} — ${m.nom}`,
    sujet: m.secteur,
    garde: bandeauCouverture(surTitre, m.nom, sousTitre, mentionEdition(m)),
    phrase: phraseRapport(surTitre, m, sousTitre),
    ouverture: [figures.chiffres_cles, figures.schema_procede],
    pied: piedRapport(),
    blocs: [
      titre(1, titres.produit),
      { k: 't', tableau: tableauChiffres(ligne) },
      ...(normes.lignes.length > 0
        ? ([
            titre(1, titres.normes),
            { k: 'p', texte: avertissementNormes() },
            { k: 't', tableau: normes },
          ] satisfies BlocDocument[])
        : []),
      titre(1, titres.hypotheses),
      { k: 'p', texte: traduire(HYPOTHESES) },
      { k: 't', tableau: tableauParametresDimensionnement(ligne) },
      titre(1, titres.bilan),
      { k: 'f', g: figures.bilan_matiere },
      { k: 'p', texte: phraseBilan(ligne) },
      ...reserves.map((texte) => ({ k: 'p', texte, style: 'avt' }) as const),
      titre(2, titres.etapes),
      { k: 't', tableau: tableauParEtape(ligne, etapes) },
      { k: 'f', g: ligne.pertes_jour > 0 ? figures.pertes_etapes : null },
      titre(1, titres.postes),
      { k: 't', tableau: tableauPostesRapport(ligne) },
      titre(1, titres.goulot),
      { k: 'f', g: figures.charge_postes },
      ...phrasesGoulot(ligne).map((texte): BlocDocument => ({ k: 'p', texte })),
      titre(1, titres.appareils),
      { k: 't', tableau: tableauAppareilsPostes(ligne) },
      { k: 'p', texte: `${traduire(NOTE_COURTE)} ${traduire(NOTE_PROJET)}`, style: 'note' },
      ...sectionProduitLigne(ligne.blocs, etatProduitVide),
      titre(1, titres.schematisation),
      { k: 'p', texte: texteGrafcet() },
      { k: 'f', g: figures.grafcet },
    ],
  }
}

/**
 * Keeps the label and value of each figure and drops any other property. The document and the
 * summary sheet both call it, so their key figures cannot differ.
 */
const tableauChiffres = (ligne: LigneDimensionnee): TableauRapport =>
  tableauGrandeurValeur(chiffresDimensionnement(ligne).map(({ libelle, valeur }) => [libelle, valeur]))

/**
 * In here "titre" is the title string of the document and hides the heading helper of the same
 * name, so section titles go through the local helper instead. The sheets reuse the table builders
 * of the document where the content is the same, but the sizing sheet and the balance sheet take
 * tables of their own.
 */
function ecrireClasseur(
  ligne: LigneDimensionnee,
  { titre, sujet, m }: DocumentRapport,
  etapes: Etapes,
  figures: FiguresDimensionnement,
  normes: TableauRapport,
): ClasseurRapport {
  // The sheet helper below has a parameter that is also called "nom". Inside it the word means the
  // name of the sheet, and elsewhere in this function the name of the report.
  const { nom, secteur, auteur, date } = m
  // The column count says how far the title band stretches. The summary passes 2, while the sheet
  // helper takes the width of its table with a minimum of 2: a table of 7 columns gives 7, and one
  // of a single column still gives 2.
  const section = (texte: string, colonnes: number) => ({ k: 'section', titre: traduire(texte), colonnes }) as const
  /** A sheet that holds one table. */
  const feuille = (nom: string, texte: string, tableau: TableauRapport, note?: string) => ({
    nom: traduire(nom),
    blocs: [
      section(texte, Math.max(2, tableau.colonnes.length)),
      { k: 'tableau', tableau, figer: true } as const,
      ...(note ? ([{ k: 'saut' }, { k: 'note', texte: note }] as const) : []),
    ],
  })
  // The summary comes first and stacks several blocks, while each later sheet holds one table with
  // its header row frozen. The operation count stays a number in its pair, not a text. An empty
  // author removes its row, and a standards table without rows removes its sheet, just as it
  // removes the section from the document. The summary shows the charts one below the other, each
  // 17 cm wide.
  return {
    titre,
    sujet,
    auteur,
    feuilles: [
      {
        nom: traduire(tx('Synthèse', 'Summary')),
        largeurs: LARGEURS_SYNTHESE,
        blocs: [
          {
            k: 'banniere',
            titre: traduire(tx('RAPPORT DE DIMENSIONNEMENT', 'SIZING REPORT')),
            sous: `${nom} — ${secteur}`,
            colonnes: 2,
          },
          {
            k: 'paires',
            paires: [
              [traduire(tx("Date d'édition", 'Date of issue')), date],
              [traduire(tx('Opérations', 'Operations')), ligne.postes.length],
              ...(auteur ? ([[traduire(tx('Auteur', 'Author')), auteur]] as const) : []),
            ],
          },
          { k: 'saut' },
          section(titres.produit, 2),
          { k: 'tableau', tableau: tableauChiffres(ligne) },
          section(titres.hypotheses, 2),
          { k: 'tableau', tableau: tableauParametresDimensionnement(ligne) },
          section(tx('Graphiques', 'Charts'), 2),
          ...Object.values(figures).map((g) => ({ k: 'image', g, largeurCm: 17 }) as const),
        ],
      },
      feuille(tx('Dimensionnement', 'Sizing'), titres.postes, tableauDimensionnement(ligne)),
      feuille(
        titres.bilan,
        tx('Bilan matière, opération par opération', 'Material balance, operation by operation'),
        tableauBilanMatiere(ligne),
      ),
      feuille(tx('Rendement par étape', 'Yield by step'), titres.etapes, tableauParEtape(ligne, etapes)),
      feuille(
        titres.appareils,
        tx('Appareils retenus sur la ligne', 'Equipment selected for the line'),
        tableauAppareilsPostes(ligne),
        traduire(NOTE_COURTE),
      ),
      ...(normes.lignes.length > 0
        ? [feuille(tx('Normes', 'Standards'), titres.normes, normes, avertissementNormes())]
        : []),
    ],
  }
}

/** Two columns that fill a page, as wide as the charts below the tables. */
const LARGEURS_SYNTHESE = [46, 55]
