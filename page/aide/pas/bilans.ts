/*
 * Builds the illustrated help content for a set of balance tools, as bilingual data passed to
 * illustrer when the module loads. After a step on choosing a tool, it works through a missing
 * flow, then a heating power, then a longer measurement reconciliation example that runs through
 * the remaining steps. The figures quoted in the text are typed in by hand, not computed here, so
 * a changed input means redoing the results in both languages. The assistant section reuses the
 * heating case, which ties its numbers to that step.
 */
import { tx } from '#commun/index.ts'
import { DEMANDER, illustrer } from './illustrer.ts'

/**
 * Worked figures: 800 + 150 - 20 = 930 kg/h of drink; 1.5 × 3930 × (72 - 4) = 400,860 W, shown as
 * 400.9 kW. In the reconciliation, 2.26 stays under the 9.49 threshold, and the largest correction
 * supplies most of it, since 1.47² is about 2.16. Raising the copper grade from 24.5 to 28.5 gives
 * 19.6, over the threshold; the next step depends on that altered value, and the last one reloads
 * the example. French strings take a decimal comma, English ones a point. The file name pattern
 * escapes its angle brackets because these strings carry markup, where bare ones would read as a
 * tag.
 */
export const bilans = illustrer({
  intro: tx(
    "Un bilan est le point de départ de tout dimensionnement : en régime établi, <b>ce qui entre est égal à ce qui sort</b>, en masse comme en énergie. Cette page réunit cinq outils. Chacun a son guide, donne ses résultats pendant que vous tapez, montre les étapes du calcul et s'exporte vers Excel.",
    'A balance is the starting point of all sizing: at steady state, <b>what goes in equals what comes out</b>, in mass as in energy. This page brings together five tools. Each has its guide, gives its results while you type, shows the steps of the calculation and exports to Excel.',
  ),
  quand: [
    tx(
      "Trouver le débit qui manque autour d'un mélangeur, d'un séparateur ou d'une ligne entière.",
      'To find the missing flow around a mixer, a separator or a whole line.',
    ),
    tx(
      'Connaître la chaleur ou la puissance pour chauffer, refroidir, congeler ou évaporer.',
      'To know the heat or power to heat, cool, freeze or evaporate.',
    ),
    tx(
      "Corriger des mesures d'usine qui ne tombent pas juste, et trouver celle qui est fausse.",
      'To correct plant measurements that do not add up, and to find the one that is wrong.',
    ),
  ],
  etapes: [
    {
      titre: tx("Choisir l'outil", 'Choosing the tool'),
      capture: 'bilans-1',
      points: [
        tx(
          '① <b>Bilan de matière global</b> : la somme des entrées est égale à la somme des sorties.',
          '① <b>Overall mass balance</b>: the sum of the inlets equals the sum of the outlets.',
        ),
        tx(
          "② <b>Bilan composant (concentration)</b> : ce qui ne s'évapore pas reste, F·x<sub>F</sub> = C·x<sub>C</sub>.",
          '② <b>Component balance (concentration)</b>: what does not evaporate stays, F·x<sub>F</sub> = C·x<sub>C</sub>.',
        ),
        tx(
          '③ <b>Bilan énergétique (chaleur)</b> : Q = m·(c<sub>p</sub>·ΔT + L).',
          '③ <b>Energy balance (heat)</b>: Q = m·(c<sub>p</sub>·ΔT + L).',
        ),
        tx(
          '④ <b>Réconciliation des mesures</b> : les valeurs les plus proches de vos mesures qui ferment tous les bilans.',
          '④ <b>Reconciliation of measurements</b>: the values closest to your measurements that close all the balances.',
        ),
        tx(
          "⑤ <b>Liaison avec ZarvelMine</b> : le plan de la mine devient l'alimentation de l'usine.",
          '⑤ <b>Link with ZarvelMine</b>: the plan of the mine becomes the feed of the plant.',
        ),
        tx("Cliquez sur une tuile pour ouvrir l'outil.", 'Click a tile to open the tool.'),
      ],
    },
    {
      titre: tx('Trouver un débit manquant', 'Finding a missing flow'),
      capture: 'bilans-2',
      points: [
        tx(
          "① <b>Tous les bilans</b> ramène aux tuiles. Vos valeurs restent tant que l'application est ouverte.",
          '① <b>All balances</b> leads back to the tiles. Your values stay as long as the application is open.',
        ),
        tx(
          "② Le <b>Guide d'utilisation</b> se déplie : objectif, données, formule, exemple.",
          '② The <b>User guide</b> unfolds: purpose, inputs, formula, example.',
        ),
        tx(
          '③ Les entrées, trois au plus : ici <i>800</i> kg/h de jus et <i>150</i> kg/h de sirop. Une entrée inutilisée reçoit 0.',
          '③ The inlets, three at most: here <i>800</i> kg/h of juice and <i>150</i> kg/h of syrup. An unused inlet takes 0.',
        ),
        tx(
          "④ Les sorties : la boisson, que l'on cherche, reste vide ; les pertes valent <i>20</i> kg/h.",
          '④ The outlets: the drink, which we are looking for, stays empty; the losses are <i>20</i> kg/h.',
        ),
        tx('⑤ La règle tient en une ligne : une seule case vide.', '⑤ The rule takes one line: a single empty box.'),
        tx(
          '⑥ Le résultat : <b>930 kg/h</b> de boisson, et le débit total qui dimensionne le mélangeur.',
          '⑥ The result: <b>930 kg/h</b> of drink, and the total flow that sizes the mixer.',
        ),
        tx(
          "⑦ L'étape du calcul. Si le débit trouvé est négatif, une mesure est fausse ou un courant est oublié.",
          '⑦ The step of the calculation. If the flow found is negative, a measurement is wrong or a stream is forgotten.',
        ),
      ],
    },
    {
      titre: tx('Calculer une puissance de chauffage', 'Calculating a heating power'),
      capture: 'bilans-3',
      points: [
        tx(
          "Chauffons du lait de 4 à 72 °C avant de le pasteuriser : Q = m·c<sub>p</sub>·ΔT, sans changement d'état.",
          'Let us heat milk from 4 to 72 °C before pasteurising it: Q = m·c<sub>p</sub>·ΔT, without change of state.',
        ),
        tx(
          '① Case cochée, m est un débit et le résultat une puissance. Décochée, m est une masse et le résultat une quantité de chaleur.',
          '① With the box ticked, m is a flow rate and the result a power. Unticked, m is a mass and the result an amount of heat.',
        ),
        tx('② Le débit de lait : <i>1,5</i> kg/s.', '② The flow of milk: <i>1.5</i> kg/s.'),
        tx(
          '③ Sa chaleur massique, <i>3930</i> J/kg/K, et son échauffement, <i>68</i> K.',
          '③ Its specific heat, <i>3930</i> J/kg/K, and its rise in temperature, <i>68</i> K.',
        ),
        tx(
          '④ La chaleur latente et la phase qui la suit ne servent que si le produit gèle, fond ou bout. Ici, 0.',
          '④ The latent heat and the phase after it only serve when the product freezes, melts or boils. Here, 0.',
        ),
        tx(
          '⑤ Le <b>Mode pédagogique</b> montre le calcul pas à pas.',
          '⑤ The <b>Teaching mode</b> shows the calculation step by step.',
        ),
        tx(
          '⑥ La puissance : <b>400,9 kW</b>, et ses parts sensible et latente.',
          '⑥ The power: <b>400.9 kW</b>, and its sensible and latent shares.',
        ),
        tx('⑦ La formule avec vos valeurs.', '⑦ The formula with your values.'),
      ],
    },
    {
      titre: tx('Décrire un circuit mesuré', 'Describing a measured circuit'),
      capture: 'bilans-4',
      points: [
        tx(
          "Débitmètres et analyses ne ferment jamais un bilan exactement. La réconciliation corrige chaque mesure dans la limite de sa précision. L'exemple fourni est une flottation de cuivre et de cobalt.",
          'Flow meters and analyses never close a balance exactly. Reconciliation corrects each measurement within its precision. The example supplied is a flotation of copper and cobalt.',
        ),
        tx(
          '① Les composants suivis, séparés par un point-virgule.',
          '① The components followed, separated by a semicolon.',
        ),
        tx(
          '② Remplissez le <b>Tableau</b>, ou collez vos cellules depuis un tableur dans <b>Texte (coller depuis Excel)</b>.',
          '② Fill in the <b>Table</b>, or paste your cells from a spreadsheet into <b>Text (paste from Excel)</b>.',
        ),
        tx(
          "③ Un courant par ligne : son nom, l'appareil d'où il part, celui où il arrive, son débit, ses teneurs et leurs écarts-types. Une mesure vide est <i>non mesurée</i> et sera calculée ; un écart-type vide prend sa valeur <i>par défaut</i>. La croix en bout de ligne retire le courant.",
          '③ One stream per row: its name, the unit it comes from, the one it goes to, its flow, its grades and their standard deviations. An empty measurement is <i>not measured</i> and will be calculated; an empty deviation takes its <i>default</i>. The cross at the end of the row removes the stream.',
        ),
        tx(
          "④ <b>Ajouter un courant</b> allonge le circuit. <b>Recharger l'exemple</b>, au-dessus du tableau, revient à la flottation.",
          '④ <b>Add a stream</b> lengthens the circuit. <b>Reload the example</b>, above the table, goes back to the flotation.',
        ),
      ],
    },
    {
      titre: tx('Lire le test et les tableaux', 'Reading the test and the tables'),
      capture: 'bilans-5',
      points: [
        tx(
          '① Le χ² additionne les corrections au carré, chacune divisée par son écart-type : χ² = Σ ((x̂ − x) / σ)². Il vaut 2,26 ; le seuil est à 9,49 pour 4 mesures en trop. La plus forte correction vaut 1,47 écart-type.',
          '① χ² adds up the squared corrections, each divided by its standard deviation: χ² = Σ ((x̂ − x) / σ)². It is 2.26; the threshold is 9.49 for 4 measurements to spare. The largest correction is 1.47 standard deviations.',
        ),
        tx(
          '② Le verdict : <b>Mesures cohérentes avec leur précision.</b>',
          '② The verdict: <b>The measurements are consistent with their precision.</b>',
        ),
        tx(
          '③ Chaque débit et chaque teneur, mesurés puis réconciliés. Les débits non mesurés sont calculés.',
          '③ Each flow and each grade, measured then reconciled. The flows not measured are calculated.',
        ),
        tx(
          '④ Où part chaque métal : 91,2 % du cuivre est dans le concentré final.',
          '④ Where each metal goes: 91.2 % of the copper is in the final concentrate.',
        ),
        tx(
          '⑤ Les corrections, de la plus forte à la plus faible. Au-delà de 2, une mesure mérite un contrôle.',
          '⑤ The corrections, from the largest to the smallest. Above 2, a measurement deserves a check.',
        ),
      ],
    },
    {
      titre: tx('Voir arriver une mesure fausse', 'Seeing a wrong measurement come up'),
      capture: 'bilans-6',
      points: [
        tx(
          '① Faussons une analyse : le cuivre du concentré final passe de 24,5 à <i>28,5</i>.',
          '① Let us spoil an analysis: the copper of the final concentrate goes from 24.5 to <i>28.5</i>.',
        ),
        tx(
          '② Le χ² monte à 19,6, au-dessus du seuil : ces mesures ne peuvent pas être toutes justes.',
          '② χ² rises to 19.6, above the threshold: these measurements cannot all be right.',
        ),
        tx(
          "③ Le verdict nomme la plus suspecte, et c'est bien elle.",
          '③ The verdict names the most suspect one, and it is the right one.',
        ),
      ],
    },
    {
      titre: tx('Isoler la mesure fausse', 'Singling out the wrong measurement'),
      capture: 'bilans-7',
      points: [
        tx('① Partez du verdict.', '① Start from the verdict.'),
        tx(
          "② Les valeurs réconciliées sont déformées autour de l'erreur : ne les utilisez pas dans cet état.",
          '② The reconciled values are distorted around the error: do not use them as they are.',
        ),
        tx(
          "③ La mesure fausse est en tête des corrections. Refaites l'analyse, ou videz la case : la teneur sera calculée à partir des autres.",
          '③ The wrong measurement heads the corrections. Do the analysis again, or empty the box: the grade will be calculated from the others.',
        ),
      ],
    },
    {
      titre: tx("Exporter, puis revenir à l'exemple", 'Exporting, then going back to the example'),
      capture: 'bilans-8',
      points: [
        tx(
          '① <b>Exporter en Excel</b> écrit les données, le test et les tableaux dans un classeur nommé ZarvelProcess_&lt;bilan&gt;_AAAAMMJJ_HHMMSS.xlsx.',
          '① <b>Export to Excel</b> writes the inputs, the test and the tables to a workbook named ZarvelProcess_&lt;balance&gt;_YYYYMMDD_HHMMSS.xlsx.',
        ),
        tx(
          "② <b>Recharger l'exemple</b> remplace vos courants par ceux de la flottation : exportez d'abord.",
          '② <b>Reload the example</b> replaces your streams by those of the flotation: export first.',
        ),
      ],
    },
  ],
  ia: {
    demande: tx(
      'Quelle puissance faut-il pour chauffer 1,5 kg/s de lait de 4 à 72 °C, avec une chaleur massique de 3930 J/kg/K ?',
      'What power is needed to heat 1.5 kg/s of milk from 4 to 72 °C, with a specific heat of 3930 J/kg/K?',
    ),
    etapes: [
      {
        titre: DEMANDER,
        capture: 'bilans-ia-1',
        texte: tx(
          "L'assistant ouvre le <b>Bilan énergétique (chaleur)</b>, saisit le débit, la chaleur massique et l'écart de température, et donne la puissance en kilowatts. Il rappelle d'ajouter les pertes avant de choisir l'échangeur.",
          'The assistant opens the <b>Energy balance (heat)</b>, enters the flow, the specific heat and the temperature difference, and gives the power in kilowatts. It reminds you to add the losses before choosing the exchanger.',
        ),
      },
    ],
  },
  astuces: [
    tx(
      'La virgule et le point marquent tous deux les décimales. Quand vous changez de langue, les nombres saisis prennent le signe de la nouvelle.',
      'Comma and point both mark the decimals. When you change the language, the numbers entered take the sign of the new one.',
    ),
    tx(
      "Une réconciliation sans mesure en trop ne vérifie rien : elle n'a pas de seuil. Mesurez un courant de plus.",
      'A reconciliation without a measurement to spare checks nothing: it has no threshold. Measure one more stream.',
    ),
    tx(
      "Avec ZarvelMine, dimensionnez l'usine pour la période la plus chargée du plan, puis reportez ce débit et l'indice de Bond dans le calcul du broyeur.",
      'With ZarvelMine, size the plant for the busiest period of the plan, then enter this flow and the Bond index in the calculation of the mill.',
    ),
  ],
})
