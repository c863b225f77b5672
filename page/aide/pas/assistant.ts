/*
 * Tells one complete run of the assistant, from an empty line to the saved archive, as data passed
 * to illustrer. Each of the twelve steps joins a picture to points whose circled numbers name the
 * marks on it; a shorter part, ia, asks the AI assistant for the same job in one request. The
 * steps build on each other: the mango nectar chosen in the second gives the line, and the 5000 kg
 * over 8 hours of the fourth lead to the figures quoted later. Another example would therefore
 * need new pictures, marks, figures and request together.
 */
import { tx } from '#commun/index.ts'
import { DEMANDER, illustrer } from './illustrer.ts'

/**
 * A capture is a bare name: for assistant-4 in French, trouverCapture tries
 * ./captures/fr/assistant-4.webp with the marks of fr/assistant-4, then the English picture. That
 * step's points run from ① to ⑥, so its marks must be 1 to 6 in this order. The figures are typed
 * text and must agree: the nectar adds three times the weight of the purée, so a quarter of 14,871
 * kg, about 3,718 kg, is mango, which is 74.4 % of 5000 kg. With a limit of 5,531 kg, those 5000
 * kg load the bottleneck to about 90 %.
 */
export const assistant = illustrer({
  intro: tx(
    "L'assistant dimensionne une ligne de production complète en cinq étapes : <b>Procédé</b>, <b>Appareils</b>, <b>Production</b>, <b>Résultats</b> et <b>Rapport</b>. L'application propose, vous choisissez ; elle calcule ensuite le bilan matière, le goulot et la taille de chaque poste.",
    'The assistant sizes a complete production line in five steps: <b>Process</b>, <b>Equipment</b>, <b>Production</b>, <b>Results</b> and <b>Report</b>. The application proposes, you choose; it then calculates the material balance, the bottleneck and the size of each station.',
  ),
  quand: [
    tx(
      'Préparer une nouvelle ligne : quelles machines acheter, et combien.',
      'To plan a new line: which machines to buy, and how many.',
    ),
    tx(
      "Vérifier qu'une ligne existante tient une cadence, et trouver le poste qui la limite.",
      'To check that an existing line reaches a target, and to find the station that limits it.',
    ),
    tx(
      'Remettre un dossier chiffré : Word, Excel, PDF et graphiques.',
      'To hand over a file with figures: Word, Excel, PDF and charts.',
    ),
  ],
  etapes: [
    {
      titre: tx("Ouvrir l'assistant", 'Opening the assistant'),
      capture: 'assistant-1',
      points: [
        tx(
          '① Les cinq étapes. Celle où vous êtes est colorée ; une étape faite porte une coche, et un clic y ramène.',
          '① The five steps. The one you are on is coloured; a step that is done carries a tick, and a click leads back to it.',
        ),
        tx('② Le nom de votre procédé.', '② The name of your process.'),
        tx(
          "③ <b>Partir d'un procédé connu</b> pose une ligne entière du secteur. C'est le chemin le plus court.",
          '③ <b>Start from a known process</b> lays out a whole line of the sector. It is the shortest way.',
        ),
        tx(
          "④ Sinon, composez la ligne avec la palette : un clic ajoute l'opération en fin de ligne. La recherche évite de parcourir la liste.",
          '④ Otherwise build the line with the palette: a click adds the operation at the end of the line. The search saves you going through the list.',
        ),
      ],
    },
    {
      titre: tx('Choisir un procédé connu', 'Choosing a known process'),
      capture: 'assistant-2',
      points: [
        tx(
          '① Tapez le produit que vous fabriquez, ici <i>mangue</i>.',
          '① Type the product that you make, here <i>mango</i>.',
        ),
        tx(
          "② La carte dit ce qui entre, ce qui sort, le nombre d'opérations et la taille habituelle. Cliquez sur <b>Nectar de mangue</b>.",
          '② The card says what goes in, what comes out, the number of operations and the usual size. Click <b>Mango nectar</b>.',
        ),
        tx(
          '③ Les normes que le produit fini devra respecter.',
          '③ The standards that the finished product will have to meet.',
        ),
      ],
    },
    {
      titre: tx('Vérifier la ligne posée', 'Checking the line laid out'),
      capture: 'assistant-3',
      points: [
        tx(
          '① Le nom du procédé et ses <b>12 opérations</b>.',
          '① The name of the process and its <b>12 operations</b>.',
        ),
        tx(
          '② Le schéma, de gauche à droite. Les flèches du bord le font défiler. Sur chaque bloc, ← et → le déplacent, ⧉ le duplique, ✕ le retire, et le champ le renomme.',
          '② The diagram, from left to right. The arrows at its edge scroll it. On each block, ← and → move it, ⧉ duplicates it, ✕ removes it, and the field renames it.',
        ),
        tx(
          "③ <b>Ouvrir dans l'Atelier</b> emmène la ligne sur la page où chaque opération se règle en détail.",
          '③ <b>Open in the Workshop</b> takes the line to the page where each operation is set in detail.',
        ),
        tx(
          '④ Quand la ligne vous convient, <b>Valider le procédé</b>.',
          '④ When the line suits you, <b>Validate the process</b>.',
        ),
      ],
    },
    {
      titre: tx('Saisir la production, revoir les machines', 'Entering the production, reviewing the machines'),
      capture: 'assistant-4',
      points: [
        tx(
          '① Partez de la matière première, ou visez une quantité de produit fini. Choisissez aussi son unité.',
          '① Start from the raw material, or aim for a quantity of finished product. Choose its unit too.',
        ),
        tx('② La quantité par jour : <i>5000</i> kg de mangues.', '② The quantity per day: <i>5000</i> kg of mangoes.'),
        tx('③ Les heures de marche par jour : <i>8</i>.', '③ The running hours per day: <i>8</i>.'),
        tx(
          "④ Combien de postes ont leur machine. La barre est pleine quand il n'en manque aucune.",
          '④ How many stations have their machine. The bar is full when none is missing.',
        ),
        tx(
          "⑤ Un poste : sa machine, la plage de capacité, la perte et l'utilisation prévue. <b>Changer</b> ouvre les autres machines possibles.",
          '⑤ A station: its machine, the range of capacity, the loss and the expected utilisation. <b>Change</b> opens the other machines possible.',
        ),
        tx(
          "⑥ <b>Mes appareils</b> contient vos propres machines. Elles s'échangent par fichiers .zarvelapp.",
          '⑥ <b>My equipment</b> holds your own machines. They are exchanged as .zarvelapp files.',
        ),
      ],
    },
    {
      titre: tx("Changer la machine d'un poste", 'Changing the machine of a station'),
      capture: 'assistant-5',
      points: [
        tx(
          '① Le poste, ce que son opération doit obtenir et le produit qui y entre.',
          '① The station, what its operation has to achieve and the product that enters it.',
        ),
        tx(
          '② <b>Liste complète</b>, <b>Rechercher par nom</b> ou <b>Décrire le besoin</b> en quelques mots. À côté, le nombre de machines utilisables et leur tri, par ajustement à votre production.',
          '② <b>Full list</b>, <b>Search by name</b> or <b>Describe the need</b> in a few words. Beside it, the number of usable machines and how they are sorted, by fit to your production.',
        ),
        tx('③ La machine retenue pour le moment.', '③ The machine selected at present.'),
        tx(
          '④ <b>Voir la fiche</b> montre ses avantages, ses limites et la source des chiffres.',
          '④ <b>See the datasheet</b> shows its advantages, its limits and the source of the figures.',
        ),
        tx(
          "⑤ <b>Choisir</b> la met à la place de l'ancienne. Évitez une machine <i>surdimensionnée</i> : elle finirait la journée en quelques heures.",
          '⑤ <b>Choose</b> puts it in the place of the old one. Avoid an <i>oversized</i> machine: it would finish the day in a few hours.',
        ),
      ],
    },
    {
      titre: tx('Fixer les hypothèses', 'Setting the assumptions'),
      capture: 'assistant-6',
      texte: tx(
        "<b>Valider les appareils</b> mène à l'étape Production. Tout y est déjà rempli : ne changez que ce que vous connaissez mieux.",
        '<b>Validate the equipment</b> leads to the Production step. Everything is filled in already: change only what you know better.',
      ),
      points: [
        tx(
          "① La marge de capacité, l'utilisation minimale, le rendement visé et le taux de rendement synthétique des machines.",
          '① The capacity margin, the minimum utilisation, the target yield and the overall equipment effectiveness of the machines.',
        ),
        tx(
          "② L'hypothèse de pertes : optimiste, typique ou prudente.",
          '② The assumption about losses: optimistic, typical or cautious.',
        ),
        tx(
          '③ Si vous avez pesé vos pertes, dépliez <b>Perte mesurée (%)</b> et entrez-les poste par poste.',
          '③ If you have weighed your losses, unfold <b>Measured loss (%)</b> and enter them station by station.',
        ),
        tx(
          "④ <b>Matière ajoutée</b> : ici l'eau et le sucre du nectar, trois fois le poids de la purée, tels que la recette type les donne.",
          '④ <b>Added material</b>: here the water and sugar of the nectar, three times the weight of the purée, as the typical recipe gives them.',
        ),
        tx('⑤ <b>Calculer le dimensionnement</b>.', '⑤ <b>Calculate the sizing</b>.'),
      ],
    },
    {
      titre: tx('Lire les chiffres clés', 'Reading the key figures'),
      capture: 'assistant-7',
      points: [
        tx(
          '① Le produit fini : <b>14 871</b> kg par jour, ingrédients compris.',
          '① The finished product: <b>14,871</b> kg a day, ingredients included.',
        ),
        tx(
          '② Le rendement matière : <b>74,4</b> % des mangues se retrouvent dans le nectar.',
          '② The material yield: <b>74.4</b> % of the mangoes end up in the nectar.',
        ),
        tx(
          "③ Le goulot d'étranglement, le poste qui limite toute la ligne : <b>Remplissage aseptique</b>.",
          '③ The bottleneck, the station that limits the whole line: <b>Aseptic filling</b>.',
        ),
        tx(
          "④ L'ordre de grandeur de l'investissement ; l'énergie et l'eau sont à côté.",
          '④ The order of magnitude of the investment; energy and water are beside it.',
        ),
        tx(
          '⑤ Les avis signalent ce qui mérite votre attention, comme un poste qui demande plusieurs machines en parallèle. Plus bas, <b>Remplacer</b> met en place une machine mieux ajustée et refait le calcul.',
          '⑤ The notices point out what deserves your attention, such as a station that needs several machines in parallel. Further down, <b>Replace</b> puts a better-suited machine in place and runs the calculation again.',
        ),
      ],
    },
    {
      titre: tx('Contrôler poste par poste', 'Checking station by station'),
      capture: 'assistant-8',
      points: [
        tx(
          '① <b>Capacité requise</b> : ce que votre production demande, marge comprise.',
          '① <b>Required capacity</b>: what your production needs, margin included.',
        ),
        tx(
          '② <b>Capacité installée</b> : le plus petit modèle qui suffit, ou plusieurs en parallèle.',
          '② <b>Installed capacity</b>: the smallest model that is enough, or several in parallel.',
        ),
        tx(
          '③ <b>Utilisation</b> : au-dessus de 100 %, la machine ne suit pas ; très bas, elle est trop grosse.',
          '③ <b>Utilisation</b>: above 100 %, the machine cannot keep up; very low, it is too large.',
        ),
        tx('④ La ligne rouge est le goulot.', '④ The red row is the bottleneck.'),
      ],
    },
    {
      titre: tx('Se servir des graphiques', 'Using the charts'),
      capture: 'assistant-9',
      points: [
        tx(
          '① Le bilan matière : ce qui reste après chaque poste, et ce qui se perd.',
          '① The material balance: what is left after each station, and what is lost.',
        ),
        tx(
          '② La charge des postes : le plus chargé est le goulot.',
          '② The station load: the most loaded one is the bottleneck.',
        ),
        tx("③ Chaque graphique s'enregistre en PNG ou en SVG.", '③ Each chart can be saved as PNG or SVG.'),
        tx(
          "④ Le rendement par étape : là où chercher d'abord un gain.",
          '④ The yield by step: where to look first for a gain.',
        ),
      ],
    },
    {
      titre: tx('Comprendre le goulot et les normes', 'Understanding the bottleneck and the standards'),
      capture: 'assistant-10',
      points: [
        tx('① Le poste limitant.', '① The limiting station.'),
        tx(
          '② Ce que la ligne peut traiter au plus : <b>5 531</b> kg de mangues par jour.',
          '② The most that the line can process: <b>5,531</b> kg of mangoes a day.',
        ),
        tx(
          '③ La marge qui vous reste avant de saturer ce poste.',
          '③ The margin you have left before this station is saturated.',
        ),
        tx(
          "④ Ce que vous gagneriez en l'agrandissant, et le poste qui bloquerait ensuite. Un petit gain veut dire qu'il faut agrandir les deux.",
          '④ What you would gain by enlarging it, and the station that would block next. A small gain means that both have to be enlarged.',
        ),
        tx(
          "⑤ Les normes du produit fini : ce qu'il doit valoir, son étiquetage, ses méthodes d'essai, et les systèmes de management.",
          '⑤ The standards of the finished product: what it must be, its labelling, its test methods, and the management systems.',
        ),
      ],
    },
    {
      titre: tx('Composer le rapport', 'Composing the report'),
      capture: 'assistant-11',
      texte: tx(
        'Au bas des résultats, <b>Passer au rapport</b> ouvre la cinquième étape.',
        'At the foot of the results, <b>Go to the report</b> opens the fifth step.',
      ),
      points: [
        tx('① Les quatre premières étapes sont faites.', '① The first four steps are done.'),
        tx(
          "② Cochez ce que l'archive contiendra : <b>Document Word</b>, <b>Classeur Excel</b>, <b>Document PDF</b>, <b>Graphiques en images</b>, <b>Graphiques vectoriels</b>.",
          '② Tick what the archive will contain: <b>Word document</b>, <b>Excel workbook</b>, <b>PDF document</b>, <b>Charts as images</b>, <b>Vector charts</b>.',
        ),
        tx(
          "③ La résolution des images : 300 pour une impression soignée, 96 pour l'écran, 600 pour un imprimeur.",
          '③ The resolution of the images: 300 for fine printing, 96 for the screen, 600 for a print shop.',
        ),
        tx(
          '④ Leur fond, blanc pour un document, transparent pour une diapositive de couleur.',
          '④ Their background, white for a document, transparent for a coloured slide.',
        ),
        tx('⑤ Le titre du rapport et son auteur.', '⑤ The title of the report and its author.'),
      ],
    },
    {
      titre: tx("Préparer, puis enregistrer l'archive", 'Preparing, then saving the archive'),
      capture: 'assistant-12',
      points: [
        tx(
          "① <b>Préparer l'archive</b> fabrique toutes les pièces. Rien n'est encore écrit sur le disque.",
          '① <b>Prepare the archive</b> makes all the pieces. Nothing is written to the disk yet.',
        ),
        tx("② Les fichiers que contient l'archive.", '② The files that the archive contains.'),
        tx(
          "③ <b>Enregistrer l'archive</b>, avec sa taille, vous demande où ranger le fichier ZIP.",
          '③ <b>Save the archive</b>, with its size, asks you where to put the ZIP file.',
        ),
        tx(
          "④ <b>Revenir aux résultats</b>. Si vous changez la ligne, l'archive est à préparer de nouveau.",
          '④ <b>Back to the results</b>. If you change the line, the archive has to be prepared again.',
        ),
      ],
    },
  ],
  ia: {
    demande: tx(
      'Pars du nectar de mangue de la bibliothèque, prévois 5000 kg de mangues par jour sur 8 heures, lance le dimensionnement et dis-moi quel poste est le goulot.',
      'Start from the mango nectar of the library, plan 5000 kg of mangoes a day over 8 hours, run the sizing and tell me which station is the bottleneck.',
    ),
    etapes: [
      { titre: DEMANDER, capture: 'assistant-ia-1' },
      {
        titre: tx("Lire la réponse de l'assistant", "Reading the assistant's answer"),
        capture: 'assistant-ia-2',
        texte: tx(
          "Sous vos yeux, l'assistant pose le procédé, saisit la production, lance le calcul et ouvre l'étape <b>Résultats</b>. Sa réponse donne les chiffres clés, le goulot, les postes proches de leur limite et les machines à changer ou à doubler. Ses mots changent d'une fois à l'autre ; les chiffres, eux, viennent du calcul de ZarvelProcess. Poursuivez : « Propose une remplisseuse mieux adaptée », « Simule cette ligne », « Prépare le rapport en Word et en PDF ».",
          'Before your eyes, the assistant lays out the process, enters the production, runs the calculation and opens the <b>Results</b> step. Its answer gives the key figures, the bottleneck, the stations near their limit and the machines to change or double. Go on: « Suggest a better-suited filling machine », « Simulate this line », « Prepare the report in Word and PDF ».',
        ),
      },
    ],
  },
  astuces: [
    tx(
      'Les pertes du catalogue sont des ordres de grandeur. Dès que vous en avez, saisissez vos pertes mesurées : le bilan y gagne plus que par tout autre réglage.',
      'The losses of the catalogue are orders of magnitude. As soon as you have them, enter your measured losses: the balance gains more from them than from any other setting.',
    ),
    tx(
      "Après un changement de la ligne, recalculez. L'étape <b>Résultats</b> vous le rappelle, et l'archive du rapport est à refaire.",
      'After a change of the line, calculate again. The <b>Results</b> step reminds you, and the archive of the report has to be made anew.',
    ),
    tx(
      "Un poste qui mélange des ingrédients sans apport déclaré ne compte qu'une perte. Indiquez ce que vous y versez dans <b>Matière ajoutée</b>.",
      'A station that mixes ingredients without a declared addition only counts a loss. Say what you pour in under <b>Added material</b>.',
    ),
    tx(
      '<b>Enregistrer</b>, en haut de la fenêtre, garde le procédé, les machines et le calcul dans un fichier .zarvelprocess.',
      '<b>Save</b>, at the top of the window, keeps the process, the machines and the calculation in a .zarvelprocess file.',
    ),
  ],
})
