/*
 * Holds the short guide of the expert page, from its purpose through its use and its exports to
 * the traps. The state of a block ties the texts together: it starts with proposed values and is «
 * to set », then saving into it turns it to « set » and carries its flow forward. The usage
 * section quotes one of these labels and the traps quote the other, so a change of wording has to
 * be made in both sections and both languages.
 */
import { tx } from '#commun/index.ts'
import { A_QUOI, ecrire, PIEGES, USAGE } from './ecrire.ts'

/**
 * A_QUOI, USAGE and PIEGES are shared, so a new wording in ecrire.ts reaches the other guides that
 * use them; the title about exports belongs to this guide. Labels between « » are typed by hand
 * and have no link to the buttons: when a button is renamed, both strings must follow. VOS and
 * YOUR are stressed by capitals, which leaves no tag to match. In « 100 % » the space stays an
 * ordinary one, because lierBlancs doesn't look for a percent sign.
 */
export const guideAtelier = ecrire([
  {
    titre: A_QUOI,
    texte: tx(
      "C'est le mode <b>expert</b> : vous composez la ligne opération par opération et réglez chacune avec les calculs du catalogue (temps de maintien, puissance d'agitation, surface d'échange…). Le débit qui sort d'un bloc entre dans le suivant.",
      'This is the <b>expert</b> mode: you build the line operation by operation and set each one with the calculations of the catalogue (holding time, stirring power, exchange area…). The flow that leaves a block enters the next one.',
    ),
  },
  {
    titre: USAGE,
    points: [
      tx(
        "Commencez par « Définir le contexte du procédé » : le produit et le débit remplissent d'avance les blocs que vous ajoutez. S'il y en a déjà, « Appliquer aux blocs existants » les met à jour.",
        'Begin with « Set the process context »: product and flow fill in the blocks that you add. If there are some already, « Apply to existing blocks » updates them.',
      ),
      tx(
        'Ajoutez les opérations depuis la palette, cliquez sur un bloc, vérifiez ses calculs, puis « Enregistrer dans le bloc » : il passe à « réglé » et son débit se propage.',
        'Add the operations from the palette, click a block, check its calculations, then « Save into the block »: it turns to « set » and its flow is carried forward.',
      ),
      tx(
        "« Enregistrer » et « Charger… » gardent la session dans un fichier .zarvelpro. « Envoyer vers l'assistant » emmène la ligne dans l'assistant guidé, qui choisit et dimensionne les machines.",
        '« Save » and « Load… » keep the session in a .zarvelpro file. « Send to the assistant » takes the line to the guided assistant, which chooses and sizes the machines.',
      ),
    ],
  },
  {
    titre: tx('Rapport et exports', 'Report and exports'),
    points: [
      tx(
        '« Rapport et exports » fait une archive ZIP à partir de VOS valeurs : un document Word et un PDF (synthèse, contexte, enchaînement, débits, détail des calculs), un classeur Excel avec une feuille par opération, et les graphiques.',
        '« Report and exports » makes a ZIP archive from YOUR values: a Word document and a PDF (summary, context, sequence, flows, detail of the calculations), an Excel workbook with one sheet per operation, and the charts.',
      ),
      tx(
        "Les fichiers .zarvelpro et .zarvelapp de la version précédente s'ouvrent directement. « Enregistrer » les écrit dans le nouveau format, sous un autre nom.",
        'The .zarvelpro and .zarvelapp files of the previous version open directly. « Save » writes them in the new format, under another name.',
      ),
    ],
  },
  {
    titre: PIEGES,
    points: [
      tx(
        "Un bloc « à régler » porte des valeurs proposées que vous n'avez pas confirmées : n'en tirez pas de conclusion avant de l'avoir ouvert.",
        'A block « to set » holds proposed values that you have not confirmed: draw no conclusion before you have opened it.',
      ),
      tx(
        "Une matière conservée au-dessus de 100 % : il sort plus de matière qu'il n'en entre. Vérifiez les masses saisies dans les blocs.",
        'Material kept above 100 %: more material leaves than enters. Check the masses entered in the blocks.',
      ),
    ],
  },
])
