/*
 * Builds the illustrated help content for a mode where a process line is assembled block by block.
 * The text is plain data: each wording goes through tx as a French and English pair, and the whole
 * object is handed to illustrer once, when the module loads. The steps tell one continuous
 * session, from setting the context to exporting the calculation note, so later steps rely on what
 * earlier ones set up. A separate section replays much of that session as a request to the
 * assistant, and closing tips cover cases outside the walkthrough.
 */
import { tx } from '#commun/index.ts'
import { DEMANDER, illustrer } from './illustrer.ts'

/**
 * Keep the order of etapes: the third step places four blocks, the fourth saves Pasteurisation,
 * and only then can the fifth say that one block less is left to set. The 2000 kg/h of mango purée
 * entered in the second step returns in ia.demande, so change both together, in both languages.
 * Circled numbers restart at ① in each step and must match between the two strings of a pair.
 * Sentences without a number go in texte, apart from points. Capture keys run from atelier-1 to
 * atelier-7, with atelier-ia-1 for the request; the last ia step has text but no capture.
 */
export const atelier = illustrer({
  intro: tx(
    "L'Atelier est le mode <b>expert</b> : vous composez la ligne opération par opération et réglez chaque bloc avec les calculs du catalogue, un temps de maintien, une puissance d'agitation, une surface d'échange. Le débit qui sort d'un bloc entre dans le suivant.",
    'The Workshop is the <b>expert</b> mode: you build the line operation by operation and set each block with the calculations of the catalogue, a holding time, a stirring power, an exchange area. The flow that leaves a block enters the next one.',
  ),
  quand: [
    tx(
      'Vous connaissez le procédé et voulez régler les conditions de chaque opération.',
      'You know the process and want to set the conditions of each operation.',
    ),
    tx(
      "Suivre le débit et la matière conservée d'un bout à l'autre de la ligne.",
      'To follow the flow and the material kept from one end of the line to the other.',
    ),
    tx(
      'Rédiger une note de calcul complète (Word, Excel, PDF) à partir de vos propres valeurs.',
      'To write a full calculation note (Word, Excel, PDF) from your own values.',
    ),
  ],
  etapes: [
    {
      titre: tx("Ouvrir l'Atelier", 'Opening the Workshop'),
      capture: 'atelier-1',
      points: [
        tx(
          '① Le nom de la session. Au premier enregistrement, <b>Pas encore enregistré</b> laisse la place au nom du fichier .zarvelpro.',
          '① The name of the session. At the first save, <b>Not saved yet</b> makes way for the name of the .zarvelpro file.',
        ),
        tx(
          '② Le contexte du procédé : le produit traité et le débit qui entre dans le premier bloc.',
          '② The process context: the product and the flow that enters the first block.',
        ),
        tx(
          '③ <b>Définir le contexte du procédé</b> les change. Commencez par là.',
          '③ <b>Set the process context</b> changes them. Begin here.',
        ),
        tx('④ La palette des opérations, avec sa recherche.', '④ The palette of operations, with its search.'),
      ],
    },
    {
      titre: tx('Définir le produit et le débit', 'Setting the product and the flow'),
      capture: 'atelier-2',
      points: [
        tx(
          '① Le produit traité, ici <b>Purée / coulis</b> : il apporte sa masse volumique, sa viscosité et sa chaleur massique. <i>Personnalisé</i> vous laisse les saisir dans chaque calcul.',
          '① The product, here <b>Purée / coulis</b>: it brings its density, viscosity and specific heat. <i>Custom</i> leaves you to enter them in each calculation.',
        ),
        tx('② Le débit nominal : <i>2000</i> kg/h.', '② The nominal flow: <i>2000</i> kg/h.'),
        tx(
          '③ Un nom plus précis, si vous voulez : <i>Purée de mangue</i>. Il apparaît sur le schéma et dans le rapport.',
          '③ A more precise name, if you like: <i>Mango purée</i>. It appears on the diagram and in the report.',
        ),
        tx(
          "④ Les nouveaux blocs prennent ces valeurs d'eux-mêmes. <b>Appliquer aux blocs existants</b> ne sert que s'il y en a déjà ; sinon, <b>Fermer</b> suffit.",
          '④ New blocks take these values by themselves. <b>Apply to existing blocks</b> only serves when there are some already; otherwise <b>Close</b> is enough.',
        ),
      ],
    },
    {
      titre: tx('Composer la ligne', 'Building the line'),
      capture: 'atelier-3',
      texte: tx(
        'Dans la palette, cliquez sur Tamisage, Mélange / agitation, Pasteurisation, puis Dosage / remplissage. Nommez la session <i>Purée pasteurisée</i>.',
        'In the palette, click Screening, Mixing / agitation, Pasteurisation, then Dosing / filling. Name the session <i>Pasteurised purée</i>.',
      ),
      points: [
        tx(
          "① La synthèse : les opérations, l'entrée et la sortie de la ligne, la matière conservée et les blocs qui restent à régler.",
          '① The summary: the operations, the inlet and outlet of the line, the material kept and the blocks still to be set.',
        ),
        tx(
          '② Le schéma : un résultat dans chaque bloc, le débit sur chaque flèche. Les petits boutons déplacent, dupliquent ou retirent le bloc ; le champ le nomme.',
          '② The diagram: one result in each block, the flow on each arrow. The small buttons move, duplicate or remove the block; the field names it.',
        ),
        tx(
          '③ <b>à régler</b> : les valeurs de ce bloc sont proposées, vous ne les avez pas encore confirmées.',
          '③ <b>to set</b>: the values of this block are proposed, you have not confirmed them yet.',
        ),
        tx('④ La palette reste là pour ajouter une opération.', '④ The palette is still there to add an operation.'),
      ],
    },
    {
      titre: tx('Régler un bloc', 'Setting a block'),
      capture: 'atelier-4',
      texte: tx(
        'Un clic sur le bloc <b>Pasteurisation</b> ouvre sa fenêtre.',
        'A click on the <b>Pasteurisation</b> block opens its window.',
      ),
      points: [
        tx(
          "① La définition de l'opération, ses méthodes et ses appareillages.",
          '① The definition of the operation, its methods and its equipment.',
        ),
        tx(
          '② Le guide du calcul : formules, lecture des résultats, exemple.',
          '② The guide of the calculation: formulas, reading of the results, example.',
        ),
        tx(
          '③ Les données. Le débit volumique <b>Qv (L/h)</b> est déjà rempli : il vient du débit qui arrive et de la masse volumique du produit.',
          '③ The inputs. The volume flow <b>Qv (L/h)</b> is filled in already: it comes from the flow that arrives and the density of the product.',
        ),
        tx(
          '④ Les résultats suivent chaque frappe : ici un chambreur de 18 m. <b>Valeurs par défaut</b> et <b>Copier les résultats</b> sont sous les données.',
          '④ The results follow every keystroke: here a holding tube of 18 m. <b>Default values</b> and <b>Copy the results</b> are below the inputs.',
        ),
        tx("⑤ Les autres calculs de l'opération, à déplier.", '⑤ The other calculations of the operation, to unfold.'),
        tx(
          '⑥ <b>Enregistrer dans le bloc</b> garde vos valeurs, marque le bloc comme réglé et propage son débit.',
          '⑥ <b>Save into the block</b> keeps your values, marks the block as set and carries its flow forward.',
        ),
      ],
    },
    {
      titre: tx("Suivre le débit et l'avancement", 'Following the flow and the progress'),
      capture: 'atelier-5',
      points: [
        tx('① Ce qui sort de la ligne.', '① What leaves the line.'),
        tx('② Il reste un bloc de moins à régler.', '② One block less is left to set.'),
        tx('③ La pasteurisation est passée à <b>✓ réglé</b>.', '③ The pasteurisation has turned to <b>✓ set</b>.'),
        tx(
          '④ Le débit, flèche après flèche. Il change en aval dès que vous enregistrez un bloc.',
          '④ The flow, arrow after arrow. It changes downstream as soon as you save a block.',
        ),
      ],
    },
    {
      titre: tx('Enregistrer et continuer ailleurs', 'Saving and going on elsewhere'),
      capture: 'atelier-6',
      points: [
        tx(
          '① <b>Enregistrer</b> et <b>Enregistrer sous…</b> écrivent la session dans un fichier .zarvelpro. Une session de la version précédente est écrite dans le nouveau format, sous un autre nom.',
          '① <b>Save</b> and <b>Save as…</b> write the session to a .zarvelpro file. A session of the previous version is written in the new format, under another name.',
        ),
        tx('② <b>Charger…</b> ouvre une session.', '② <b>Load…</b> opens a session.'),
        tx(
          "③ <b>Envoyer vers l'assistant</b> emmène la ligne dans l'assistant guidé, qui choisit et dimensionne les machines.",
          '③ <b>Send to the assistant</b> takes the line to the guided assistant, which chooses and sizes the machines.',
        ),
        tx(
          '④ <b>Rapport et exports</b> en fait des documents. <b>Vider</b> efface la ligne, après confirmation.',
          '④ <b>Report and exports</b> turns it into documents. <b>Clear</b> erases the line, after confirmation.',
        ),
      ],
    },
    {
      titre: tx('Faire la note de calcul', 'Making the calculation note'),
      capture: 'atelier-7',
      points: [
        tx(
          "① Ce que l'archive contiendra : le <b>Document Word</b> et le PDF rédigés, le <b>Classeur Excel</b> avec une feuille par opération, les graphiques en images et en dessins vectoriels.",
          '① What the archive will contain: the written <b>Word document</b> and PDF, the <b>Excel workbook</b> with one sheet per operation, the charts as images and as vector drawings.',
        ),
        tx(
          '② La mise en forme : police, résolution, fond des images, titre (celui de la session, si vous le laissez vide) et auteur.',
          '② The layout: font, resolution, background of the images, title (that of the session, if you leave it empty) and author.',
        ),
        tx("③ <b>Préparer l'archive</b> fabrique les pièces.", '③ <b>Prepare the archive</b> makes the pieces.'),
        tx("④ Les fichiers de l'archive.", '④ The files of the archive.'),
        tx(
          "⑤ <b>Enregistrer l'archive</b> vous demande où ranger le fichier ZIP.",
          '⑤ <b>Save the archive</b> asks you where to put the ZIP file.',
        ),
      ],
    },
  ],
  ia: {
    demande: tx(
      "Dans l'Atelier, compose tamisage, mélange, pasteurisation et remplissage pour 2000 kg/h de purée de mangue, et donne-moi la longueur du chambreur.",
      'In the Workshop, build screening, mixing, pasteurisation and filling for 2000 kg/h of mango purée, and give me the length of the holding tube.',
    ),
    etapes: [
      { titre: DEMANDER, capture: 'atelier-ia-1' },
      {
        titre: tx("Ce que fait l'assistant", 'What the assistant does'),
        texte: tx(
          "Il définit le contexte, pose les quatre opérations, ouvre la pasteurisation et l'enregistre. Il vous donne le temps de maintien et la longueur du chambreur. Poursuivez : « Règle aussi l'échangeur de chaleur », « Envoie la ligne vers l'assistant guidé ».",
          'It sets the context, lays out the four operations, opens the pasteurisation and saves it. It gives you the holding time and the length of the holding tube. Go on: « Set the heat exchanger too », « Send the line to the guided assistant ».',
        ),
      },
    ],
  },
  astuces: [
    tx(
      "Avant de vous fier à la synthèse, regardez <b>Blocs à régler</b> : ses chiffres reposent sur les valeurs proposées tant qu'il en reste.",
      'Before you rely on the summary, look at <b>Blocks to set</b>: its figures rest on proposed values as long as any are left.',
    ),
    tx(
      "Une <b>Matière conservée</b> au-dessus de 100 % : il sort plus de matière qu'il n'en entre. Vérifiez les masses saisies.",
      'A <b>Material kept</b> above 100 %: more material leaves than enters. Check the masses entered.',
    ),
    tx(
      'Le produit ou le débit a changé ? Corrigez le contexte, puis <b>Appliquer aux blocs existants</b>.',
      'Has the product or the flow changed? Correct the context, then <b>Apply to existing blocks</b>.',
    ),
    tx(
      "Allez voir une autre page et revenez : la session est restée comme vous l'avez laissée.",
      'Go and see another page and come back: the session is as you left it.',
    ),
    tx(
      'Le produit change en route (un jus devient un concentré) ? Dans la fenêtre du bloc, cochez <b>Le produit change ici (facultatif)</b> : les blocs suivants en tiennent compte.',
      'Does the product change on the way (a juice becomes a concentrate)? In the window of the block, tick <b>The product changes here (optional)</b>: the following blocks take it into account.',
    ),
  ],
})
