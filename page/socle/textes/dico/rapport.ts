import type { Dico } from '../types.ts'

/** Report panel. */
export const rapport = {
  rpIntro: [
    "Une archive ZIP contenant les documents cochés. Les mêmes chiffres, trois formats : le Word pour retoucher et faire circuler, l'Excel pour reprendre les tableaux dans vos propres calculs, le PDF pour imprimer ou joindre. Les graphiques sont dans les documents et fournis à part.",
    'A ZIP archive containing the ticked documents. The same figures, three formats: Word to edit and circulate, Excel to reuse the tables in your own calculations, PDF to print or attach. The charts are inside the documents and also supplied separately.',
  ],
  rpIntroAtelier: [
    "Une archive ZIP contenant les documents cochés, tirés de VOS valeurs saisies dans l'Atelier : synthèse de la ligne, contexte, enchaînement des opérations, cascade des débits, détail de chaque calcul.",
    'A ZIP archive containing the ticked documents, built from YOUR values entered in the Workshop: line summary, context, sequence of operations, flow cascade, detail of each calculation.',
  ],
  rpPieces: ["Ce que contient l'archive", 'What the archive contains'],
  rpWord: ['Document Word', 'Word document'],
  rpWordD: [
    'Rapport rédigé : synthèse, hypothèses, bilan matière, tableau des postes, goulot et appareils retenus.',
    'Written report: summary, assumptions, material balance, station table, bottleneck and selected machines.',
  ],
  rpWordDA: [
    'Rapport rédigé : synthèse, contexte, enchaînement des opérations, cascade des débits, GRAFCET et détail de chaque calcul.',
    'Written report: summary, context, sequence of operations, flow cascade, GRAFCET and detail of each calculation.',
  ],
  rpExcel: ['Classeur Excel', 'Excel workbook'],
  rpExcelD: [
    'Les mêmes tableaux, manipulables : une feuille par lecture, plus la synthèse et les hypothèses.',
    'The same tables, ready to work with: one sheet per reading, plus the summary and the assumptions.',
  ],
  rpExcelDA: [
    'Une page de garde, une feuille par opération (données et résultats de chaque calcul), la synthèse, tous les résultats et les graphiques.',
    'A cover sheet, one sheet per operation (inputs and results of each calculation), the summary, all the results and the charts.',
  ],
  rpPdf: ['Document PDF', 'PDF document'],
  rpPdfD: [
    'Prêt à imprimer ou à joindre. Les graphiques y restent vectoriels, donc nets à tout zoom.',
    'Ready to print or attach. The charts stay vector graphics, sharp at any zoom.',
  ],
  rpPng: ['Graphiques en images', 'Charts as images'],
  rpPngD: [
    'Chaque graphique en PNG, à la résolution choisie, pour vos propres présentations.',
    'Each chart as a PNG, at the chosen resolution, for your own presentations.',
  ],
  rpSvg: ['Graphiques vectoriels', 'Vector charts'],
  rpSvgD: [
    'La source SVG de chaque graphique, à retoucher ou à agrandir sans perte.',
    'The SVG source of each chart, to edit or enlarge without loss.',
  ],
  rpForme: ['Mise en forme', 'Layout'],
  rpPolice: ['Police des documents', 'Document font'],
  rpDpi: ['Résolution des images (ppp)', 'Image resolution (dpi)'],
  rpDpi96: ['96, écran', '96, screen'],
  rpDpi150: ['150, impression courante', '150, everyday printing'],
  rpDpi300: ['300, impression soignée', '300, quality printing'],
  rpDpi600: ['600, pré-presse', '600, prepress'],
  rpFond: ['Fond des images', 'Image background'],
  rpBlanc: ['Blanc', 'White'],
  rpTransparent: ['Transparent', 'Transparent'],
  rpFondAide: [
    'Le fond transparent sert à poser un graphique sur une diapositive colorée. Pour un document imprimé, gardez le fond blanc.',
    'A transparent background is for placing a chart on a coloured slide. For a printed document, keep the white background.',
  ],
  rpTitre: ['Titre du rapport', 'Report title'],
  rpTitreVide: ['Mon procédé', 'My process'],
  rpAuteur: ['Auteur (facultatif)', 'Author (optional)'],
  rpAuteurVide: ['Votre nom ou celui de votre organisation', "Your name or your organisation's"],
  rpFabriquer: ["Fabriquer l'archive", 'Build the archive'],
  rpPreparer: ["Préparer l'archive", 'Prepare the archive'],
  rpRien: ["Rien n'est fabriqué tant que vous n'avez pas cliqué.", 'Nothing is built until you click.'],
  rpEnCours: ['Fabrication en cours…', 'Building…'],
  rpPrete: ['Archive prête.', 'Archive ready.'],
  rpIncomplete: ['Archive prête, mais incomplète.', 'Archive ready, but incomplete.'],
  rpPerimee: [
    "La ligne a changé depuis : préparez de nouveau l'archive.",
    'The line has changed since: prepare the archive again.',
  ],
  rpFichiers: ["fichier(s) dans l'archive :", 'file(s) in the archive:'],
  rpEchecs: ["Tout n'a pas pu être produit.", 'Not everything could be produced.'],
  rpEnregistrer: ["Enregistrer l'archive", 'Save the archive'],
  rpEnregistree: ['Archive enregistrée :', 'Archive saved:'],
  rpMontrer: ['Ouvrir le dossier', 'Open the folder'],
  rpRetour: ['Revenir aux résultats', 'Back to the results'],
  rpSansCalcul: [
    "Lancez d'abord le calcul à l'étape « Résultats » : le rapport reprend ce dimensionnement.",
    'First run the calculation at the « Results » step: the report uses that sizing.',
  ],
  rpAucunePiece: ['Choisissez au moins un document ou les graphiques.', 'Choose at least one document or the charts.'],
  atRapport: ['Rapport et exports', 'Report and exports'],
} satisfies Dico
