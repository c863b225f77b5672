/** What a version brought, as its users read it. */
export interface NotesVersion {
  /** As it is shown: 2.0.7. */
  version: string
  /** YYYY-MM-DD. */
  date: string
  /**
   * Items are paired with those of `en` by position alone, and the type does not hold the two
   * lists to one length. An item that is added, moved or removed here needs the same change there,
   * at the same index, or the two languages tell different things from that point on.
   */
  fr: string[]
  /** The same items, one for one. */
  en: string[]
}

/**
 * Newest version first: a new one goes at the top, and both the numbers and the dates fall from
 * one entry to the next. Within an entry the two lists run in step, 11 items each for 2.0.7 and 13
 * each for 2.0.6. A correction made after a version came out gets no entry of its own: it is added
 * at the end of both lists of that version, with its day written in the text (day first in French,
 * year first in English), while `date` stays as it was. Names of buttons stand between « » in both
 * languages.
 */
export const notesVersions: NotesVersion[] = [
  {
    version: '2.0.7',
    date: '2026-11-19',
    fr: [
      "Simulation, trois styles de dessin : « Plan normalisé » (trait noir, la couleur dit l'état), « Illustré » (appareils en volume) et « Illustré + lignes par fluide ». La couleur d'un fluide se choisit sur une conduite ou un appareil et continue d'elle-même en aval, avec sa légende.",
      'Simulation, dessins revus : les appareils du schéma ont été redessinés un par un, avec leurs organes internes et des raccordements là où ils sont sur la machine.',
      "Simulation, durées : une durée se saisit dans l'unité de votre choix, secondes, minutes, heures ou jours.",
      "Recette de cuve : une cuve suit une recette faite d'étapes et de phases (remplir, chauffer, maintenir, brasser, vidanger). Des recettes toutes prêtes servent de départ.",
      'Cuves en cascade : plusieurs cuves se relaient pour nourrir une ligne sans interruption, avec leurs lots et une cuve tampon.',
      "Simulation, panneau de réglages : il s'agrandit pour lire les longs formulaires, puis reprend sa place.",
      'Procédés types : une brasserie complète, du malt à la bouteille, rejoint la bibliothèque.',
      'Simulation, bilan matière exact : chaque kilogramme entré se retrouve dans une cuve, un appareil, une conduite ou une sortie. Deux nouvelles alarmes signalent un appareil engorgé et un appareil bloqué en aval.',
      "Aide : de nouvelles pages expliquent les recettes, les cuves en cascade et les réglages de temps, et l'assistant IA les connaît. Version serveur : la simulation qui nourrit le suivi demande moins de calcul.",
      "Correction du 20/11/2026 : les filtres gardent leur gâteau quand on rouvre un schéma, les agitateurs démarrent dès qu'ils sont couverts, onze procédés types ont été corrigés, et les centrales hydroélectriques ont leur évacuateur de crue.",
      "Correction du 21/11/2026 : l'assistant IA règle les valeurs du schéma, redimensionne les appareils et corrige les erreurs qu'il trouve. Chaque changement apparaît sur une carte qui permet de l'annuler.",
    ],
    en: [
      'Simulation, three drawing styles: « Standard plan » (black lines, colour tells the state), « Illustrated » (equipment with volume) and « Illustrated + lines by fluid ». The colour of a fluid is chosen on a pipe or a piece of equipment and carries on downstream by itself, with its legend.',
      'Simulation, reviewed drawings: the equipment of the diagram has been redrawn piece by piece, with its inner parts and with connections where the machine has them.',
      'Simulation, durations: a duration is entered in the unit of your choice, seconds, minutes, hours or days.',
      'Tank recipe: a tank follows a recipe made of steps and phases (fill, heat, hold, stir, empty). Ready-made recipes are there to start from.',
      'Tanks in cascade: several tanks take turns to feed a line without interruption, with their batches and a buffer tank.',
      'Simulation, settings panel: it enlarges to read long forms, then goes back to its place.',
      'Typical processes: a complete brewery, from malt to bottle, joins the library.',
      'Simulation, exact mass balance: every kilogram that came in is found in a tank, a piece of equipment, a pipe or an outlet. Two new alarms report equipment that is flooded and equipment that is blocked downstream.',
      'Help: new pages explain recipes, tanks in cascade and time settings, and the AI assistant knows them. Server version: the simulation that feeds the monitoring needs less computing.',
      'Fix of 2026-11-20: filters keep their cake when a diagram is opened again, agitators start as soon as they are covered, eleven typical processes have been corrected, and hydropower plants have their spillway.',
      'Fix of 2026-11-21: the AI assistant sets the values of the diagram, resizes equipment and corrects the mistakes it finds. Every change appears on a card that lets you undo it.',
    ],
  },
  {
    version: '2.0.6',
    date: '2026-11-06',
    fr: [
      "Centre d'aide : le bouton « Aide » ou la touche F1 ouvre le guide de la page affichée, avec des pas à pas illustrés.",
      "Simulation, menu « Fichier » : il s'affiche en entier, aussi dans une petite fenêtre.",
      "Atelier : les débits se lisent dans d'autres unités. Simulation : les tendances restent lisibles à grande vitesse. Assistant guidé : les appareils proposés sont mieux ajustés à votre production.",
      'Corrections : des textes coupés ou mal traduits, et des arrondis qui différaient entre deux pages.',
      'Simulation : le schéma et les courbes grandissent avec la fenêtre.',
      "Simulation, plein écran : le bouton « Plein écran » donne tout l'écran au schéma. La touche Échap en sort.",
      'Simulation : un seul bouton « Fichier » dans la barre réunit enregistrement et exports.',
      "Version serveur : le serveur se met à jour depuis l'avis affiché en haut de la page.",
      "Atelier et Assistant guidé : une option « Le produit change ici » décrit le produit qui sort d'un poste ; les postes suivants en tiennent compte.",
      'Atelier et Assistant guidé : un appareil inadapté au produit qui lui arrive est signalé, avec les appareils adaptés de la même opération.',
      'Mes appareils : la viscosité, la taille des morceaux, les solides et la température que votre appareil accepte se saisissent sur sa fiche et servent à ce contrôle.',
      'Aide : la page « Préparer une simulation fiable » donne la marche à suivre, des données au premier essai.',
      "Assistant IA : ses réponses s'appuient sur le centre d'aide et renvoient à la bonne page.",
    ],
    en: [
      'Help centre: the « Help » button or the F1 key opens the guide of the page on screen, with illustrated step-by-step instructions.',
      'Simulation, « File » menu: it shows in full, in a small window too.',
      'Workshop: flows can be read in other units. Simulation: trends stay readable at high speed. Guided assistant: the proposed equipment suits your production better.',
      'Fixes: texts that were cut off or badly translated, and roundings that differed between two pages.',
      'Simulation: the diagram and the curves grow with the window.',
      'Simulation, full screen: the « Full screen » button gives the whole screen to the diagram. The Esc key leaves it.',
      'Simulation: a single « File » button in the toolbar holds saving and exports.',
      'Server version: the server is updated from the notice shown at the top of the page.',
      'Workshop and Guided assistant: the « The product changes here » option describes the product that leaves a station; the following stations take it into account.',
      'Workshop and Guided assistant: equipment that does not suit the product reaching it is reported, with suitable equipment for the same operation.',
      'My equipment: the viscosity, size of pieces, solids and temperature that your equipment accepts are entered on its sheet and serve for this check.',
      'Help: the « Preparing a reliable simulation » page shows the way, from the data to the first run.',
      'AI assistant: its answers rely on the help centre and point to the right page.',
    ],
  },
  {
    version: '2.0.5',
    date: '2026-11-05',
    fr: [
      "Nouveautés : cette fenêtre présente ce que chaque version apporte. Elle s'ouvre une fois après une mise à jour et se retrouve dans « À propos ».",
    ],
    en: [
      "What's new: this window shows what each version brings. It opens once after an update and can be found again under « About ».",
    ],
  },
  {
    version: '2.0.4',
    date: '2026-11-02',
    fr: [
      "Icône : elle reste la bonne après une mise à jour, et le raccourci garde le même nom d'une version à l'autre.",
    ],
    en: [
      'Icon: it stays the right one after an update, and the shortcut keeps the same name from one version to the next.',
    ],
  },
]
