/*
 * Describes the balances page as data: its purpose, its five tools, how to use them, and the
 * mistakes to avoid. The summary and the title of the second section both say five, and that
 * section has one point for each tool, so a tool added or removed changes the number in both
 * places and in both languages. The traps come back to some tools under a shorter name, such as «
 * Bilan global » for the overall mass balance; a renamed tool therefore has to be followed down to
 * the end of the list. ecrire keeps the sections in the order written here.
 */
import { tx } from '#commun/index.ts'
import { A_QUOI, ecrire, PIEGES, USAGE } from './ecrire.ts'

/**
 * The texts are markup, so the angle brackets around the placeholder in the workbook's name are
 * written as entities. With bare brackets, French would contain a tag called bilan and English one
 * called balance: the comparison of tags would fail, and so would the search for leftover
 * brackets. Powers are typed as characters, as in 10^3 and χ², since a sup tag is not among those
 * that the test lets through. Decimal marks follow the language: 2,5×10^3 in French and 2.5×10^3
 * in English both mean 2500. The pattern of the date is translated as well.
 */
export const guideBilans = ecrire([
  {
    titre: A_QUOI,
    texte: tx(
      '<b>Rien ne se perd, rien ne se crée</b> : ce qui entre dans un appareil en sort, et tout dimensionnement part de là. Cinq outils trouvent le débit, la puissance ou la mesure qui vous manque. Chacun a son guide (objectif, données, formules, lecture, exemple), ses résultats en direct et son export Excel.',
      '<b>Nothing is lost, nothing is created</b>: what enters a machine leaves it, and all sizing starts there. Five tools find the flow, the power or the measurement that you are missing. Each has its guide (purpose, inputs, formulas, reading, example), its live results and its Excel export.',
    ),
  },
  {
    titre: tx('Les cinq outils', 'The five tools'),
    points: [
      tx(
        "<b>Bilan de matière global</b> : le seul débit que vous ne mesurez pas autour d'un mélangeur, d'un séparateur ou d'un atelier.",
        '<b>Overall mass balance</b>: the one flow that you do not measure around a mixer, a separator or a workshop.',
      ),
      tx(
        "<b>Bilan composant (concentration)</b> : combien de concentré on obtient, et combien d'eau il faut retirer pour y arriver.",
        '<b>Component balance (concentration)</b>: how much concentrate you get, and how much water has to be removed to get there.',
      ),
      tx(
        '<b>Bilan énergétique (chaleur)</b> : la puissance pour chauffer, refroidir, congeler ou évaporer.',
        '<b>Energy balance (heat)</b>: the power to heat, cool, freeze or evaporate.',
      ),
      tx(
        "<b>Réconciliation des mesures</b> : des mesures qui ne ferment pas le bilan sont corrigées selon leur précision, et le test du χ² dit si l'une d'elles est fausse.",
        '<b>Reconciliation of measurements</b>: measurements that do not close the balance are corrected according to their precision, and the χ² test says whether one of them is wrong.',
      ),
      tx(
        "<b>Liaison avec ZarvelMine</b> : le plan de production de la mine (fichier .zarvellien) donne l'alimentation de l'usine ; ses résidus repartent vers le bilan d'eau de leur parc.",
        '<b>Link with ZarvelMine</b>: the production plan of the mine (.zarvellien file) gives the feed of the plant; its tailings go back to the water balance of their storage.',
      ),
    ],
  },
  {
    titre: USAGE,
    points: [
      tx(
        'Cliquez sur une tuile pour ouvrir un outil, dépliez son guide si besoin. « Tous les bilans » ramène aux tuiles.',
        'Click a tile to open a tool and unfold its guide if you need it. « All balances » leads back to the tiles.',
      ),
      tx(
        "Vos valeurs restent tant que l'application est ouverte. Elles ne font pas partie du projet : exportez ce que vous voulez garder.",
        'Your values stay as long as the application is open. They are not part of the project: export what you want to keep.',
      ),
      tx(
        'La virgule et le point marquent tous deux les décimales, et « 2,5×10^3 » est compris.',
        'Comma and point both mark the decimals, and « 2.5×10^3 » is understood.',
      ),
      tx(
        '« Exporter en Excel » écrit les données et les résultats dans un classeur nommé ZarvelProcess_&lt;bilan&gt;_AAAAMMJJ_HHMMSS.xlsx.',
        '« Export to Excel » writes inputs and results to a workbook named ZarvelProcess_&lt;balance&gt;_YYYYMMDD_HHMMSS.xlsx.',
      ),
    ],
  },
  {
    titre: PIEGES,
    points: [
      tx(
        "Bilan global : une seule case vide, celle que l'on cherche. Écrivez 0 dans les cases inutilisées.",
        'Overall balance: a single empty box, the one you are looking for. Write 0 in the unused boxes.',
      ),
      tx(
        "Réconciliation : sans mesure en trop, il n'y a rien à vérifier et le χ² n'a pas de seuil. Mesurez un courant de plus.",
        'Reconciliation: without a measurement to spare there is nothing to check and the χ² has no threshold. Measure one more stream.',
      ),
      tx(
        "Liaison avec la mine : le broyeur se dimensionne sur la période la plus chargée, pas sur la moyenne. Reportez son débit et l'indice de Bond dans le calcul.",
        'Link with the mine: the mill is sized for the busiest period, not for the average. Enter its flow and the Bond index in the calculation.',
      ),
    ],
  },
])
