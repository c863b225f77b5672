/*
 * Supplies the short guide of the guided assistant as data that is built once, when the module is
 * first imported. ecrire hands the list of sections to deuxLangues, which walks it once for each
 * language, picks that language out of the tx texts, and the result comes back as a pair: French
 * sections first, English second. A reader takes one half of the pair, so a change of language
 * needs no new translation. After the summary, the sections follow the screens in working order,
 * from the process to the report, and the traps close the list.
 */
import { tx } from '#commun/index.ts'
import { A_QUOI, ecrire, PIEGES } from './ecrire.ts'

/**
 * The summary must stay first and carry its words in texte: presentation reads the texte of
 * section 0, and points alone would leave it undefined. tx takes French first, English second.
 * Type ordinary spaces inside « » and before a colon, since lierBlancs makes them no-break: in «
 * Remplacer » both inner spaces change, while the one before « remains a place where the line may
 * break. Tags must come in the same order in both languages; the summary sets five screen names in
 * bold in each, hence ten matching tags.
 */
export const guideAssistant = ecrire([
  {
    titre: A_QUOI,
    texte: tx(
      "Dimensionner une ligne complète en cinq écrans : <b>Procédé</b> assemble les opérations, <b>Appareils</b> choisit les machines, <b>Production</b> fixe les hypothèses, <b>Résultats</b> montre les rendements, le goulot et la taille de chaque poste, <b>Rapport</b> en fait des documents. L'application propose, vous choisissez.",
      'To size a complete line in five screens: <b>Process</b> assembles the operations, <b>Equipment</b> chooses the machines, <b>Production</b> sets the assumptions, <b>Results</b> shows the yields, the bottleneck and the size of each station, <b>Report</b> turns them into documents. The application proposes, you choose.',
    ),
  },
  {
    titre: tx('Le procédé', 'The process'),
    points: [
      tx(
        "« Partir d'un procédé connu » pose une ligne entière, avec une machine déjà retenue à chaque poste. C'est un point de départ : adaptez-le à votre atelier.",
        '« Start from a known process » lays out a whole line, with a machine already selected at each station. It is a starting point: adapt it to your plant.',
      ),
      tx(
        'Un clic dans la palette ajoute une opération en fin de ligne. Sur chaque bloc, de petits boutons la déplacent, la dupliquent ou la retirent, et un champ lui donne un nom.',
        'A click in the palette adds an operation at the end of the line. On each block, small buttons move it, duplicate it or remove it, and a field gives it a name.',
      ),
      tx(
        "« Ouvrir dans l'Atelier » emmène la ligne sur la page où chaque opération se règle en détail.",
        '« Open in the Workshop » takes the line to the page where each operation is set in detail.',
      ),
    ],
  },
  {
    titre: tx('Les appareils', 'The equipment'),
    points: [
      tx(
        'Trois façons de choisir une machine : la liste complète, la recherche par nom, ou quelques mots sur votre besoin, qui donnent quatre propositions.',
        'Three ways to choose a machine: the full list, the search by name, or a few words about what you need, which give four proposals.',
      ),
      tx(
        "Chaque machine affiche son taux d'utilisation pour votre production ; « surdimensionné » signale celle qui tournerait presque à vide.",
        'Each machine shows its utilisation rate for your production; « oversized » marks one that would run almost empty.',
      ),
      tx(
        "« Mes appareils » garde vos propres machines sur cet ordinateur. Elles s'échangent par fichiers .zarvelapp, entre collègues, entre sites…",
        '« My equipment » keeps your own machines on this computer. They are exchanged as .zarvelapp files, between colleagues, between sites…',
      ),
    ],
  },
  {
    titre: tx('La production et les résultats', 'Production and results'),
    points: [
      tx(
        'Partez de la matière première, ou visez une quantité de produit fini : le calcul remonte alors la ligne. La quantité se compte en kilogrammes, en litres, en unités ou en palettes.',
        'Start from the raw material, or aim for a quantity of finished product: the calculation then goes back up the line. The quantity is counted in kilograms, litres, units or pallets.',
      ),
      tx(
        "Les pertes suivent une hypothèse (optimiste, typique ou prudente) ou vos mesures, poste par poste. L'eau, le sucre et les autres ingrédients se déclarent dans « Matière ajoutée ».",
        'Losses follow an assumption (optimistic, typical or cautious) or your measurements, station by station. Water, sugar and other ingredients are declared under « Added material ».',
      ),
      tx(
        'Quand une machine convient mieux, les résultats la proposent : « Remplacer » la met en place et refait le calcul.',
        'When a machine suits better, the results propose it: « Replace » puts it in place and runs the calculation again.',
      ),
    ],
  },
  {
    titre: tx('Le rapport', 'The report'),
    points: [
      tx(
        "Le Word se retouche et circule, l'Excel sert à vos propres calculs, le PDF s'imprime, les graphiques PNG et SVG vont dans vos présentations.",
        'The Word document is for editing and circulating, the Excel workbook for your own calculations, the PDF for printing, the PNG and SVG charts for your presentations.',
      ),
      tx(
        'Choisissez la police, la résolution (300 ppp pour une impression soignée) et le fond des images, blanc ou transparent.',
        'Choose the font, the resolution (300 dpi for fine printing) and the background of the images, white or transparent.',
      ),
      tx(
        "« Préparer l'archive » fabrique toutes les pièces AVANT l'enregistrement et nomme celles qui ont échoué. Si la ligne change, préparez-la de nouveau.",
        '« Prepare the archive » makes all the pieces BEFORE saving and names those that failed. If the line changes, prepare it again.',
      ),
    ],
  },
  {
    titre: PIEGES,
    points: [
      tx(
        'Les pertes et les capacités du catalogue sont des ordres de grandeur : vos mesures valent toujours mieux.',
        'The losses and capacities of the catalogue are orders of magnitude: your own measurements are always better.',
      ),
      tx(
        'Après un changement de la ligne, recalculez : les résultats affichés sont ceux du dernier calcul.',
        'After a change of the line, calculate again: the results shown are those of the last calculation.',
      ),
    ],
  },
])
