/** What the Workshop report says, in its order. */
import { tx } from '#commun/index.ts'
import { enLangue, langueCalcul, nombreTexte, traduire, traduireFormat } from '#page/calculs/noyau/index.ts'
import { type BlocAtelier, type ContexteProcede, etatDeContexte, etatProduitVide } from '#page/lignes/index.ts'
import { type FiguresAtelier, figuresAtelier } from '../figures/atelier.ts'
import { bandeauCouverture } from '../figures/couverture.ts'
import { feuillesAtelier } from './feuilles_atelier.ts'
import { type DemandeRapport, metaRapport, slugRapport } from './meta.ts'
import type { BlocDocument, DocumentRapport, MetaRapport, PiecesRapport } from './modele.ts'
import { type CalculAtelier, type ModeleAtelier, modeleAtelier, type PosteAtelier } from './modele_atelier.ts'
import { sectionProduitLigne } from './produit_ligne.ts'
import { tableauContexte, tableauEnchainement, tableauSyntheseAtelier } from './tableaux_atelier.ts'
import { mentionEdition, phraseRapport, piedRapport, texteGrafcet } from './textes.ts'

/** The report of a Workshop line, in the language that was asked for. Throws for an empty line. */
export const piecesRapportAtelier = (
  blocs: readonly BlocAtelier[],
  contexte: ContexteProcede | null,
  demande: DemandeRapport,
): PiecesRapport => enLangue(demande.langue ?? langueCalcul(), () => construire(blocs, contexte, metaRapport(demande)))

/**
 * Runs inside the language chosen by the caller above, which matters because the texts are
 * translated here and stored as plain strings. Called outside it, the report would take whatever
 * language the calculation has at that moment.
 */
function construire(blocs: readonly BlocAtelier[], contexte: ContexteProcede | null, m: MetaRapport): PiecesRapport {
  const modele = modeleAtelier(blocs, contexte, m.nom)
  // The test is on the stations of the model, not on the blocks passed in. Stopping here also
  // means the texts below can count on at least one operation.
  if (modele.postes.length === 0)
    throw new Error(
      traduire(tx("La ligne est vide : il n'y a rien à exporter.", 'The line is empty: there is nothing to export.')),
    )
  // Drawn once and shared by the document, the sheets and the chart files. As the SVG strings are
  // the same, the archive can recognise a figure used in several places and rasterise it once.
  const figures = figuresAtelier(modele)
  const doc = ecrireDocument(modele, m, figures, contexte)
  // The workbook content travels in "positions", which the archive prefers when it is present, so
  // the block workbook carries its title, subject and author but no sheets. The map of figures
  // uses the property names as keys, and the archive finds a sheet's picture by that key; renaming
  // a figure means renaming the references to it. A base name reads like "workshop-" followed by
  // the slug and the day.
  return {
    base: `${traduire(tx('atelier', 'workshop'))}-${slugRapport(m.nom)}-${m.jour}`,
    doc,
    classeur: { titre: doc.titre, sujet: doc.sujet, auteur: m.auteur, feuilles: [] },
    graphiques: Object.values(figures),
    positions: { feuilles: feuillesAtelier(modele, m.instant, figures), graphiques: new Map(Object.entries(figures)) },
  }
}

/**
 * Translates at the moment of the call, so it has to be used while the report is being built and
 * not in a module constant.
 */
const titre = (niveau: 1 | 2 | 3, texte: string): BlocDocument => ({ k: 'h', niveau, texte: traduire(texte) })

/**
 * The order of the blocks below is the reading order, and the Word writer numbers the headings
 * from it. It also looks at the neighbours of a paragraph to decide on spacing and page breaks, so
 * moving a block can change the layout around it.
 */
function ecrireDocument(
  modele: ModeleAtelier,
  m: MetaRapport,
  figures: FiguresAtelier,
  contexte: ContexteProcede | null,
): DocumentRapport {
  const { postes } = modele
  const surTitre = traduire(tx("Rapport d'atelier", 'Workshop report'))
  // One operation takes the singular wording and two or more the plural. Both wordings use the
  // same two values in the same order, the count and then the product.
  const sousTitre = traduireFormat(
    postes.length > 1
      ? tx('%d opérations unitaires — produit : %s', '%d unit operations — product: %s')
      : tx('%d opération unitaire — produit : %s', '%d unit operation — product: %s'),
    postes.length,
    modele.contexte.produit,
  )
  // An empty string means there is nothing to warn about. It is tested as a condition below, so
  // the paragraph disappears instead of leaving a blank line.
  const avertissement = avertissementARegler(modele)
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
      titre(1, tx('Ce que fait la ligne', 'What the line does')),
      { k: 'p', texte: phraseSyntheseAtelier(modele) },
      { k: 't', tableau: tableauSyntheseAtelier(modele) },
      ...(avertissement ? [{ k: 'p', texte: avertissement, style: 'avt' } as const] : []),
      titre(1, tx('Contexte du procédé', 'Process context')),
      { k: 'p', texte: traduire(CONTEXTE) },
      { k: 't', tableau: tableauContexte(modele) },
      titre(1, tx('Enchaînement des opérations', 'Sequence of operations')),
      { k: 't', tableau: tableauEnchainement(modele) },
      { k: 'f', g: figures.etapes },
      ...sectionProduitLigne(modele.blocs, contexte ? etatDeContexte(contexte) : etatProduitVide),
      titre(1, tx('Cascade des débits', 'Flow cascade')),
      { k: 'f', g: figures.debits },
      titre(1, tx("Schématisation : séquence de démarrage et d'arrêt", 'Control diagram: start and stop sequence')),
      { k: 'p', texte: texteGrafcet() },
      { k: 'f', g: figures.grafcet },
      titre(1, tx('Détail des calculs, opération par opération', 'Detail of the calculations, operation by operation')),
      { k: 'p', texte: traduire(CALCULS) },
      ...postes.flatMap(detailPoste),
      { k: 'p', texte: traduire(NOTE), style: 'note' },
    ],
  }
}

/**
 * This and the two texts that follow are kept in both languages and translated when the document
 * is written. Translating them here would fix the language when the module loads, before a report
 * has asked for one.
 */
const CONTEXTE = tx(
  "Le produit et le débit nominal préremplissent les propriétés physiques et le débit d'entrée de chaque opération de la ligne.",
  'The product and the nominal flow prefill the physical properties and the input flow of every operation of the line.',
)
const CALCULS = tx(
  'Pour chaque opération : les paramètres saisis, puis les grandeurs calculées.',
  'For each operation: the parameters entered, then the quantities computed.',
)
const NOTE = tx(
  "Les valeurs de ce rapport sont les vôtres, saisies opération par opération dans l'Atelier, et non des ordres de grandeur de catalogue. Les formules sont celles du guide de chaque calcul. Un projet réel se confirme sur les fiches techniques des constructeurs.",
  "The values of this report are your own, entered operation by operation in the Workshop, not orders of magnitude from a catalogue. The formulas are those of each calculation's guide. A real project is confirmed on the makers' data sheets.",
)

/** Inputs, results and chart of every calculator of a block, or why there are none. */
function detailPoste({ rang, nom, operation, etape, calculs }: PosteAtelier): BlocDocument[] {
  // A station that still bears the name of its operation shows just the step, since the heading
  // already gives that name. A renamed one, say "Fine mill" for the operation "Grinding", shows
  // "Grinding — step: …" so that the reader can still tell what it does.
  const note =
    nom === operation
      ? traduireFormat(tx('Étape : %s', 'Step: %s'), etape)
      : traduireFormat(tx('%s — étape : %s', '%s — step: %s'), operation, etape)
  return [
    { k: 'h', niveau: 2, texte: nom, html: `${rang}. ${nom}` },
    { k: 'p', texte: note, style: 'petit' },
    ...(calculs.length > 0
      ? calculs.flatMap((calcul) => detailCalcul(calcul, rang))
      : [
          {
            k: 'p',
            texte: traduire(
              tx('Aucun calcul rattaché à cette opération.', 'No calculation belongs to this operation.'),
            ),
          } as const,
        ]),
  ]
}

function detailCalcul({ id, nom, params, resultats, graphe, erreur }: CalculAtelier, rang: number): BlocDocument[] {
  // Built before the result is looked at, so a calculation that failed still shows the parameters
  // that led to it.
  const entete: BlocDocument[] = [
    { k: 'h', niveau: 3, texte: nom },
    { k: 't', tableau: params },
  ]
  // Missing results are a normal case here: the error text takes the place of the result table and
  // chart, and the report goes on with the next calculation.
  if (!resultats)
    return [
      ...entete,
      { k: 'p', texte: traduireFormat(tx('Non calculé : %s', 'Not calculated: %s'), erreur), style: 'erreur' },
    ]
  // The spacer separates the parameters from the results, which would otherwise be two tables in a
  // row. The file name joins the station's rank and the calculator's id, so the same calculator in
  // stations 2 and 5 gives two different names. A calculation without a chart gives a null figure,
  // for which the Word writer adds nothing.
  return [
    ...entete,
    { k: 'esp' },
    { k: 't', tableau: resultats },
    { k: 'f', g: graphe ? { titre: nom, fichier: `${rang}-${id}`, svg: graphe } : null },
  ]
}

function phraseSyntheseAtelier({ postes, flux, n_etapes, rendement }: ModeleAtelier): string {
  // The first and last entries are the flow into and out of the line. With a single entry both are
  // the same value, and with an empty list both are undefined.
  const [entree, sortie] = [flux[0], flux.at(-1)]
  // The loose comparison catches null and undefined but lets 0 through, so a flow of zero is still
  // reported as a number.
  if (entree == null || sortie == null)
    return traduireFormat(
      tx(
        "La ligne enchaîne %d opération(s) sur %d étape(s) du procédé. Aucun débit n'a pu être propagé : définissez le contexte du procédé pour obtenir la cascade des débits.",
        'The line chains %d operation(s) over %d process step(s). No flow could be propagated: define the process context to get the flow cascade.',
      ),
      postes.length,
      n_etapes,
    )
  // The values must keep the order of the placeholders in both languages. The yield is printed
  // before the percent sign as it stands, so it has to be a percentage already: 85, not 0.85.
  return traduireFormat(
    tx(
      'La ligne enchaîne %d opération(s) sur %d étape(s) du procédé. Elle reçoit %s kg/h et en délivre %s, soit %s %% de la matière conservée.',
      'The line chains %d operation(s) over %d process step(s). It takes in %s kg/h and delivers %s, that is %s %% of the material kept.',
    ),
    postes.length,
    n_etapes,
    nombreTexte(entree),
    nombreTexte(sortie),
    nombreTexte(rendement, 1),
  )
}

/** Empty when the user has confirmed every block. */
function avertissementARegler({ postes }: ModeleAtelier): string {
  // Names are taken in line order and repeats are kept, so the count in the message matches the
  // list that follows it. Two unconfirmed blocks both called "Pump" give a count of 2 and "Pump,
  // Pump".
  const noms = postes.filter(({ regle }) => !regle).map(({ nom }) => nom)
  if (noms.length === 0) return ''
  return traduireFormat(
    tx(
      "%d bloc(s) tournent encore sur des valeurs proposées par l'application : %s. Ouvrez-les dans l'Atelier et enregistrez vos propres valeurs avant de vous appuyer sur ce rapport.",
      '%d block(s) still run on values proposed by the application: %s. Open them in the Workshop and save your own values before you rely on this report.',
    ),
    noms.length,
    noms.join(', '),
  )
}
