/*
 * Holds the French and English text of the illustrated help guide on unit operations: picking one,
 * reading its sheet and the guide of a calculation, entering values, reading the chart and
 * searching. Each text is a `tx` pair, French first. When the module loads, the whole object goes
 * through `illustrer`, which adds the shared paragraph on asking the assistant, and `deuxLangues`
 * turns it into a `GuideIllustre` with one `BlocGuide` under `fr` and one under `en`.
 * `registre.ts` files the result under the id `etapes` in `pasIllustres`, which is what makes
 * `pagesAide` flag that page as having pictures.
 */
import { tx } from '#commun/index.ts'
import { DEMANDER, illustrer } from './illustrer.ts'

/**
 * The circled figures tie each point to the mark of the same number on the picture named by
 * `capture`, so points and picture change together, in both languages. Order counts too: the first
 * step sends the reader to step 6, the sixth entry of `etapes`, so a step inserted before it makes
 * that number wrong. The figures are literals that nothing here calculates: 3.2, 0.2 and 0.8 stand
 * in the fourth step and again in `ia.demande`, and a change of the calculation does not reach
 * 14.5 trays or 11 stages. `quand` and `demande` take plain text, without tags.
 */
export const etapes = illustrer({
  intro: tx(
    "C'est ici qu'on apprend avec ZarvelProcess. Chaque secteur est découpé en étapes, chaque étape en opérations unitaires. La fiche d'une opération donne sa définition, ses méthodes, ses appareillages et les calculs qui la dimensionnent, chacun avec son guide et ses résultats en direct.",
    'This is where you learn with ZarvelProcess. Each sector is divided into steps, each step into unit operations. The sheet of an operation gives its definition, its methods, its equipment and the calculations that size it, each with its guide and live results.',
  ),
  quand: [
    tx(
      'Revoir comment fonctionne une opération et avec quels appareils elle se fait.',
      'To review how an operation works and which equipment it uses.',
    ),
    tx(
      "Faire un seul calcul, à part : un nombre de plateaux, une puissance de pompe, une surface d'échange.",
      'To do a single calculation on its own: a number of trays, a pump power, an exchange area.',
    ),
    tx(
      'Préparer un cours : la formule, ses symboles et un exemple chiffré sont sur la même page.',
      'To prepare a lesson: the formula, its symbols and a worked example are on the same page.',
    ),
  ],
  etapes: [
    {
      titre: tx("Choisir l'étape, puis l'opération", 'Choosing the step, then the operation'),
      capture: 'etapes-1',
      points: [
        tx(
          "① Cliquez sur l'étape du procédé qui vous intéresse, ici <b>Séparation</b>.",
          '① Click the process step that interests you, here <b>Separation</b>.',
        ),
        tx(
          "② Une ligne résume l'étape et compte ses opérations.",
          '② One line sums up the step and counts its operations.',
        ),
        tx(
          '③ Chaque tuile est une opération : son rôle, puis en petit les calculs disponibles. Cliquez sur <b>Distillation</b>.',
          '③ Each tile is an operation: its role, then in small print the calculations available. Click <b>Distillation</b>.',
        ),
        tx(
          "④ Vous ne savez pas où se trouve une opération ? Cherchez-la ici : l'étape 6 de ce guide montre comment.",
          "④ You don't know where an operation is? Search for it here: step 6 of this guide shows how.",
        ),
      ],
    },
    {
      titre: tx("Lire la fiche de l'opération", 'Reading the sheet of the operation'),
      capture: 'etapes-2',
      points: [
        tx(
          "① <b>Toutes les opérations de l'étape</b> ramène aux tuiles.",
          '① <b>All operations of the step</b> leads back to the tiles.',
        ),
        tx("② Le nom de l'opération ouverte.", '② The name of the open operation.'),
        tx(
          '③ Sa définition, puis les méthodes et les appareillages qui la réalisent.',
          '③ Its definition, then the methods and equipment that carry it out.',
        ),
        tx(
          '④ Ses calculs, chacun dans un bloc à déplier. Le premier est déjà ouvert.',
          '④ Its calculations, each in a block that unfolds. The first one is already open.',
        ),
      ],
    },
    {
      titre: tx('Lire le guide du calcul', 'Reading the guide of the calculation'),
      capture: 'etapes-3',
      points: [
        tx(
          "① Ouvrez <b>Guide d'utilisation</b> : l'objectif dit ce que le calcul vous apprendra.",
          '① Open <b>User guide</b>: the purpose says what the calculation will tell you.',
        ),
        tx(
          "② Le tableau donne le sens et l'unité de chaque symbole. Les formules et la lecture des résultats suivent.",
          '② The table gives the meaning and the unit of each symbol. The formulas and the reading of the results follow.',
        ),
        tx(
          "③ L'exemple chiffré permet de vérifier qu'on a compris : retrouvez-le avec les mêmes valeurs.",
          '③ The worked example lets you check that you have understood: find it again with the same values.',
        ),
      ],
    },
    {
      titre: tx('Entrer ses valeurs', 'Entering your values'),
      capture: 'etapes-4',
      points: [
        tx(
          "① Séparons de l'éthanol et de l'eau : une volatilité relative de <i>3,2</i>, une alimentation à <i>0,2</i> en fraction molaire d'éthanol, un distillat à <i>0,8</i>. La virgule et le point marquent tous deux les décimales, <i>1,5×10^-3</i> est compris, et un champ illisible se borde de rouge.",
          '① Let us separate ethanol and water: a relative volatility of <i>3.2</i>, a feed at a mole fraction of <i>0.2</i> of ethanol, a distillate at <i>0.8</i>. Comma and point both mark the decimals, <i>1.5×10^-3</i> is understood, and a field that cannot be read gets a red border.',
        ),
        tx(
          "② <b>Paramètres avancés</b> cache ce qui change rarement, ici l'efficacité des plateaux. <b>Valeurs par défaut</b> remet tout comme au départ, <b>Copier les résultats</b> les prend pour un tableur ou un message.",
          '② <b>Advanced parameters</b> hides what rarely changes, here the efficiency of the trays. <b>Default values</b> puts everything back as it was, <b>Copy the results</b> takes them to a spreadsheet or a message.',
        ),
        tx(
          '③ Les résultats suivent chaque frappe : <b>14,5</b> plateaux réels, donc 15.',
          '③ The results follow every keystroke: <b>14.5</b> real trays, so 15.',
        ),
      ],
    },
    {
      titre: tx('Regarder le graphique', 'Looking at the chart'),
      capture: 'etapes-5',
      points: [
        tx(
          "① Sous les résultats, la construction de McCabe et Thiele : chaque marche de l'escalier est un étage théorique. Il y en a 11.",
          '① Below the results, the McCabe and Thiele construction: each stair is a theoretical stage. There are 11.',
        ),
        tx(
          "② La finesse de l'image : 150 ppp pour l'écran, 300 pour un document imprimé, 600 pour une affiche.",
          '② The sharpness of the image: 150 dpi for the screen, 300 for a printed document, 600 for a poster.',
        ),
        tx(
          "③ <b>⤓ PNG</b> enregistre l'image. <b>⤓ SVG</b>, à côté, donne un dessin que l'on peut retoucher et agrandir sans perte.",
          '③ <b>⤓ PNG</b> saves the image. <b>⤓ SVG</b>, beside it, gives a drawing that can be edited and enlarged without loss.',
        ),
      ],
    },
    {
      titre: tx('Chercher dans tout le secteur', 'Searching the whole sector'),
      capture: 'etapes-6',
      points: [
        tx(
          '① Tapez un mot, ici <i>pasteur</i>, avec ou sans accents : la recherche lit le nom des opérations, leur définition et leurs calculs.',
          '① Type a word, here <i>pasteur</i>: the search reads the names of the operations, their definitions and their calculations.',
        ),
        tx(
          '② Les opérations trouvées, toutes étapes confondues. Un clic ouvre la fiche.',
          '② The operations found, in all steps. A click opens the sheet.',
        ),
      ],
    },
  ],
  ia: {
    demande: tx(
      "Ouvre la distillation et calcule le nombre de plateaux pour séparer l'éthanol de l'eau : volatilité relative 3,2, distillat 0,8, résidu 0,02, alimentation 0,2, facteur de reflux 1,3.",
      'Open the distillation and calculate the number of trays to separate ethanol from water: relative volatility 3.2, distillate 0.8, bottoms 0.02, feed 0.2, reflux factor 1.3.',
    ),
    etapes: [
      {
        titre: DEMANDER,
        capture: 'etapes-ia-1',
        texte: tx(
          "L'assistant ouvre l'étape et la fiche, remplit le calcul et commente les principaux résultats. Continuez sur le même ton : « Et avec un facteur de reflux de 1,5 ? »",
          'The assistant opens the step and the sheet, fills in the calculation and comments on the main results. Go on in the same tone: « And with a reflux factor of 1.5? »',
        ),
      },
    ],
  },
  astuces: [
    tx(
      'Vos valeurs restent dans chaque calcul : quittez la page et revenez, elles y sont encore. Le projet les enregistre.',
      'Your values stay in each calculation: leave the page and come back, they are still there. The project saves them.',
    ),
    tx(
      "Un calcul est seul ici. Pour enchaîner les opérations, prenez l'<b>Atelier (expert)</b> ; pour dimensionner une ligne complète, l'<b>Assistant guidé</b>.",
      'A calculation stands alone here. To chain operations, take the <b>Workshop (expert)</b>; to size a complete line, the <b>Guided assistant</b>.',
    ),
    tx(
      "L'unité attendue est dans le libellé du champ : convertissez avant de saisir.",
      'The unit expected is in the label of the field: convert before you type.',
    ),
  ],
})
