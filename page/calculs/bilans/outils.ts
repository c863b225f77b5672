/*
 * Holds the catalogue of the balance tools as plain data: for each one an identifier, what its
 * tile shows and a guide that explains its inputs, formulas and results. Nothing is calculated
 * here, so the figures and rules quoted in the guides are prose that has to be kept in step with
 * the calculations by hand. The two interfaces nest, a guide inside each tool, and the exported
 * array supplies the entries in display order. Each call to tx runs while that array is built,
 * when the module is first evaluated, so its strings are fixed from then on.
 */
import { tx } from '#commun/index.ts'

/**
 * Language-independent names of the tools. Typing the id with this union makes a misspelled one a
 * compile error, but the array type does not demand an entry for each name, nor does it forbid two
 * entries with the same one. A name added here therefore compiles without a tool behind it, and
 * outilsBilans has to be extended in the same change.
 */
export type IdBilan = 'global' | 'composant' | 'energie' | 'reconc' | 'mine'

/** Texts may hold `<b>`: they are the program's own. */
export interface GuideBilan {
  /** What the tool works out and when it helps. */
  objet: string
  /**
   * One string for each input or group of inputs. They carry the conventions a user must follow,
   * and these differ between tools: the component balance wants shares from 0 to 1, so 12 °Brix is
   * 0.12, while the mine link wants percentages, such as 85 for a recovery. The column order asked
   * for in the reconciliation guide is the one lignesGrilleCircuit reads: name, from, to, flow,
   * deviation, then a grade and its deviation for each component. Counting fields from 0, the
   * second component has its grade in field 7 and its deviation in field 8.
   */
  entrees: readonly string[]
  /**
   * Formulas as text to display, never evaluated; those made of symbols alone skip tx because they
   * read the same in both languages. They can be checked by hand: C = 1000 · 0.12 / 0.48 = 250,
   * hence V = 750 and R = 0.25. Water for 90 t/h of tailings at 45% solids is 90 · 55 / 45 = 110
   * m³/h. Units are left implicit in the concentrate formula: at a grade of 25%, 1 t of recovered
   * metal makes 4 t of concentrate, whereas a plan in g/t has its metal in troy ounces, which must
   * first become grams.
   */
  formules: readonly string[]
  /** How to read the results. */
  resultats: readonly string[]
  /** Its figures are those of the tool as it opens. */
  exemple: string
}

/**
 * One tool of the page, described but not implemented: no field leads to a function or a
 * component. Every field is required, so a new tool does not compile until it has its icon, its
 * colour and a complete guide. The list is readonly as an array, which stops code from adding or
 * reordering entries through its type, yet the fields of an entry remain assignable, and such a
 * change would be seen by everything that imports the list.
 */
export interface OutilBilan {
  /**
   * The field to compare or look up by, since it stays the same whatever the language. It has to
   * be unique in the list: a search by id would stop at the first match and leave a second entry
   * with the same id out of reach.
   */
  id: IdBilan
  /**
   * Translated when the list is built, so it is no use as a key: "Bilan de matière global" and
   * "Overall mass balance" are the same tool. Unlike the guide texts, the titles contain no bold
   * tags.
   */
  titre: string
  /**
   * A bare icon name, neither a path nor markup, and the same in both languages. The type is a
   * plain string, so a misspelled name compiles and has to be caught by looking at the page.
   */
  icone: string
  /**
   * Six-digit hexadecimal with its leading #, different for each tool. The overall balance has the
   * same teal as the ordinary bars of graphePlan, but those take theirs from couleursGraphes, so
   * changing one leaves the other as it is.
   */
  couleur: string
  /**
   * A summary that stands without the guide, written without bold tags. Formulas are shortened
   * here: the heat balance shows a single cp.dT term, where the guide has one before and one after
   * the change of state. With L and dT2 at 0 the full form comes down to m · cp1 · |dT1|, as in 1
   * · 4185 · 60 = 251,100 W.
   */
  desc: string
  /**
   * The long explanation, whose statements depend on code elsewhere. The orange bar named in the
   * mine guide is the ambre that graphePlan gives to the period numbered dim. Its example,
   * 2,000,000 t over one year at 8,000 h giving 250 t/h, matches the verdict checked in
   * lien_mine.test.ts. That test reads the view and not this text, so it would still pass if the
   * wording here no longer agreed with the example plan.
   */
  guide: GuideBilan
}

/** The tools of the balances page, in the order of their tiles. */
export const outilsBilans: readonly OutilBilan[] = [
  {
    id: 'global',
    titre: tx('Bilan de matière global', 'Overall mass balance'),
    icone: 'arrows-left-right-to-line',
    couleur: '#0D9488',
    desc: tx(
      "Somme des entrées = somme des sorties. Résout le flux manquant d'un mélangeur, séparateur ou procédé.",
      'Sum of the inlets = sum of the outlets. Finds the missing flow of a mixer, a separator or a process.',
    ),
    guide: {
      objet: tx(
        "Trouver le <b>seul débit que l'on ne mesure pas</b> autour d'un appareil ou d'un atelier en régime établi : ce qui entre est ce qui sort.",
        'Find the <b>only flow that is not measured</b> around a machine or a workshop in steady operation: what goes in is what comes out.',
      ),
      entrees: [
        tx(
          "Jusqu'à trois entrées et trois sorties, en kg/h ; une autre unité de masse convient si elle est partout la même.",
          'Up to three inlets and three outlets, in kg/h; another unit of mass will do if it is the same everywhere.',
        ),
        tx(
          'Laissez <b>vide</b> le débit cherché et écrivez 0 dans les cases qui ne servent pas.',
          'Leave the flow you want <b>empty</b> and write 0 in the boxes you do not use.',
        ),
      ],
      formules: [tx('Σ entrées = Σ sorties', 'Σ inlets = Σ outlets')],
      resultats: [
        tx(
          'Un flux manquant <b>négatif est refusé</b> : une mesure est fausse, ou un courant a été oublié.',
          'A <b>negative missing flow is refused</b>: a measurement is wrong, or a stream was forgotten.',
        ),
        tx(
          "Le débit total traité sert à choisir la taille de l'appareil.",
          'The total flow treated serves to choose the size of the machine.',
        ),
      ],
      exemple: tx(
        "Un mélangeur reçoit 800 kg/h de farine et 200 kg/h d'eau : il en sort 1 000 kg/h de pâte.",
        'A mixer receives 800 kg/h of flour and 200 kg/h of water: 1,000 kg/h of dough come out.',
      ),
    },
  },
  {
    id: 'composant',
    titre: tx('Bilan composant (concentration)', 'Component balance (concentration)'),
    icone: 'filter',
    couleur: '#3B82F6',
    desc: tx(
      "F.xF = C.xC : concentré, eau éliminée et rendement à partir de l'alimentation et des teneurs.",
      'F.xF = C.xC: concentrate, water removed and yield from the feed and the contents.',
    ),
    guide: {
      objet: tx(
        "Savoir combien de <b>concentré</b> donne une alimentation et combien d'eau il faut lui retirer, pour un évaporateur, un sécheur ou un filtre.",
        'Know how much <b>concentrate</b> a feed gives and how much water to take out of it, for an evaporator, a dryer or a filter.',
      ),
      entrees: [
        tx("F : débit d'alimentation, en kg/h.", 'F: feed flow, in kg/h.'),
        tx(
          "xF et xC : part du composant (matière sèche, sucre, sel) avant et après, <b>entre 0 et 1</b> ; 12 °Brix s'écrivent 0,12.",
          'xF and xC: share of the component (dry matter, sugar, salt) before and after, <b>between 0 and 1</b>; write 12 °Brix as 0.12.',
        ),
      ],
      formules: ['C = F · xF / xC', 'V = F − C', 'R = C / F'],
      resultats: [
        tx(
          "Tout le composant est supposé rester dans le concentré. S'il en part avec l'eau, C est plus petit.",
          'The whole component is taken to stay in the concentrate. If some leaves with the water, C is smaller.',
        ),
        tx(
          "V est le débit à évaporer ou à filtrer : il fixe la taille de l'appareil et sa consommation.",
          'V is the flow to evaporate or filter: it sets the size of the machine and what it uses.',
        ),
      ],
      exemple: tx(
        "1 000 kg/h de jus à 12 % concentrés à 48 % : 250 kg/h de concentré, 750 kg/h d'eau éliminée, rendement de 25 %.",
        '1,000 kg/h of juice at 12% concentrated to 48%: 250 kg/h of concentrate, 750 kg/h of water removed, a yield of 25%.',
      ),
    },
  },
  {
    id: 'energie',
    titre: tx('Bilan énergétique (chaleur)', 'Energy balance (heat)'),
    icone: 'fire',
    couleur: '#EF4444',
    desc: tx(
      "Q = m.(cp.dT + L) : chaleur sensible et latente, puissance requise pour chauffer, refroidir ou changer d'état.",
      'Q = m.(cp.dT + L): sensible and latent heat, power needed to heat, to cool or to change state.',
    ),
    guide: {
      objet: tx(
        "Calculer la <b>puissance</b> d'un chauffage ou d'un refroidissement, ou la <b>chaleur</b> qu'il faut à une cuvée.",
        'Work out the <b>power</b> of a heating or a cooling, or the <b>heat</b> that a batch needs.',
      ),
      entrees: [
        tx(
          'm : un débit en kg/s donne une puissance en W ; décochez la case pour une masse en kg et une chaleur en J.',
          'm: a flow in kg/s gives a power in W; untick the box for a mass in kg and heat in J.',
        ),
        tx(
          "cp1 et dT1 : chaleur massique et écart de température <b>avant</b> le changement d'état ; eau 4 185 J/kg/K.",
          'cp1 and dT1: specific heat and temperature change <b>before</b> the change of state; water 4,185 J/kg/K.',
        ),
        tx(
          "L : chaleur latente du changement d'état ; 334 000 J/kg pour la glace, 2 257 000 J/kg pour la vapeur à 100 °C, 0 sans changement.",
          'L: latent heat of the change of state; 334,000 J/kg for ice, 2,257,000 J/kg for steam at 100 °C, 0 without a change.',
        ),
        tx(
          "cp2 et dT2 : les mêmes <b>après</b> le changement d'état.",
          'cp2 and dT2: the same <b>after</b> the change of state.',
        ),
      ],
      formules: ['Q = m · (cp1 · |dT1| + L + cp2 · |dT2|)'],
      resultats: [
        tx(
          "Q est toujours positif : à vous de savoir s'il faut chauffer ou refroidir.",
          'Q is always positive: you know whether it means heating or cooling.',
        ),
        tx(
          "Ajoutez les pertes de l'appareil, souvent 5 à 15 %, avant de choisir la chaudière ou le groupe de froid.",
          'Add the losses of the equipment, often 5 to 15%, before you choose the boiler or the chiller.',
        ),
      ],
      exemple: tx(
        "1 kg/s d'eau chauffée de 60 K : 251 100 W, soit 251,1 kW.",
        '1 kg/s of water heated by 60 K: 251,100 W, that is 251.1 kW.',
      ),
    },
  },
  {
    id: 'reconc',
    titre: tx('Réconciliation des mesures', 'Reconciliation of measurements'),
    icone: 'scale-balanced',
    couleur: '#8B5CF6',
    desc: tx(
      'Débits et teneurs mesurés qui ne ferment pas : les valeurs les plus proches qui ferment tous les bilans, le test du χ² et la mesure suspecte.',
      'Measured flows and grades that do not close: the nearest values that close every balance, the χ² test and the suspect measurement.',
    ),
    guide: {
      objet: tx(
        "Débitmètres et analyses ne ferment jamais un bilan exactement. L'outil corrige chaque mesure <b>selon sa précision</b>, calcule les débits et les teneurs non mesurés, puis dit si une mesure est fausse.",
        'Flowmeters and assays never close a balance exactly. The tool corrects each measurement <b>by its precision</b>, works out the flows and grades that were not measured, then says whether a measurement is wrong.',
      ),
      entrees: [
        tx(
          "Un courant par ligne : son nom, le nœud (appareil, étage) d'où il part et celui où il arrive. L'extérieur du circuit est une <b>case vide</b> dans le tableau, « - » dans le texte.",
          'One stream a line: its name, the node (machine, stage) that it leaves and the one that it reaches. The outside of the circuit is an <b>empty box</b> in the table, "-" in the text.',
        ),
        tx(
          "Son débit et ses teneurs, tous dans les mêmes unités ; <b>vide ou « ? »</b> pour ce qui n'est pas mesuré.",
          'Its flow and its grades, all in the same units; <b>empty or "?"</b> for what is not measured.',
        ),
        tx(
          "L'écart-type de chaque mesure, dans son unité ou en %. Sans écart-type : 2 % pour un débit, 5 % pour une teneur.",
          'The standard deviation of each measurement, in its unit or in %. Without one: 2% for a flow, 5% for a grade.',
        ),
        tx(
          'Depuis un tableur, copiez les cellules et collez-les dans « Texte », dans cet ordre de colonnes.',
          'From a spreadsheet, copy the cells and paste them under "Text", with the columns in this order.',
        ),
      ],
      formules: [
        tx('min Σ ((x − mesure) / σ)²', 'min Σ ((x − measurement) / σ)²'),
        tx(
          'À chaque nœud : Σ F = 0 et Σ F · x = 0 pour chaque composant, entrées positives, sorties négatives',
          'At each node: Σ F = 0 and Σ F · x = 0 for each component, inlets positive, outlets negative',
        ),
        tx(
          "x ← mesure − V Jᵀ (J V Jᵀ)⁻¹ (g + J (mesure − x)), répété jusqu'à ce que rien ne bouge : g est le défaut des bilans, J leur pente, V les variances",
          'x ← measurement − V Jᵀ (J V Jᵀ)⁻¹ (g + J (measurement − x)), repeated until nothing moves: g is what the balances miss, J their slope, V the variances',
        ),
        tx(
          'χ² = Σ ((x − mesure) / σ)², comparé à son seuil à 95 %',
          'χ² = Σ ((x − measurement) / σ)², compared with its 95% threshold',
        ),
      ],
      resultats: [
        tx(
          '<b>χ² sous le seuil</b> : les mesures concordent avec leur précision, les valeurs réconciliées peuvent servir au bilan métallurgique.',
          '<b>χ² below the threshold</b>: the measurements agree with their precision, the reconciled values can serve for the metallurgical balance.',
        ),
        tx(
          "<b>χ² au-dessus</b> : vérifiez d'abord la mesure citée, ou son écart-type, puis celles de la dernière table ; au-delà de 2, une correction normalisée est suspecte.",
          '<b>χ² above it</b>: first check the measurement named, or its standard deviation, then those of the last table; beyond 2, a normalised correction is suspect.',
        ),
      ],
      exemple: tx(
        'Flottation cuivre-cobalt à deux étages, deux débits non mesurés : χ² de 2,3 pour un seuil de 9,5 avec 4 degrés de liberté, et 91,2 % du cuivre dans le concentré final.',
        'Copper-cobalt flotation in two stages, two flows not measured: χ² of 2.3 for a threshold of 9.5 with 4 degrees of freedom, and 91.2% of the copper in the final concentrate.',
      ),
    },
  },
  {
    id: 'mine',
    titre: tx('Liaison avec ZarvelMine', 'Link with ZarvelMine'),
    icone: 'mountain',
    couleur: '#B45309',
    desc: tx(
      "Le plan de production de la mine devient l'alimentation de l'usine, année par année ; les résidus repartent vers le bilan d'eau du parc.",
      "The mine's production plan becomes the feed of the plant, year by year; the tailings go back to the water balance of the storage.",
    ),
    guide: {
      objet: tx(
        "ZarvelMine exporte son plan de production dans un fichier <b>.zarvellien</b> : l'outil en tire le débit de l'usine à chaque période. Il écrit en retour un fichier de résidus que ZarvelMine lit dans le bilan d'eau de son site.",
        'ZarvelMine exports its production plan to a <b>.zarvellien</b> file: the tool derives the flow of the plant in each period. In return it writes a tailings file that ZarvelMine reads into the water balance of its site.',
      ),
      entrees: [
        tx(
          "Le fichier du plan ; sans fichier, un plan d'exemple.",
          'The file of the plan; without a file, an example plan.',
        ),
        tx(
          "La marche de l'usine : heures par an, récupération du métal, teneur du concentré dans l'unité du plan.",
          'How the plant runs: hours per year, recovery of the metal, grade of the concentrate in the unit of the plan.',
        ),
        tx(
          "La pulpe de résidus : part de solides en masse, densité des grains, et le besoin en eau de l'usine s'il est connu.",
          'The tailings pulp: share of solids by mass, density of the grains, and the water need of the plant if it is known.',
        ),
      ],
      formules: [
        tx('débit (t/h) = minerai / (durée · heures)', 'flow (t/h) = ore / (duration · hours)'),
        tx(
          'concentré (t) = métal · récupération / teneur du concentré',
          'concentrate (t) = metal · recovery / grade of the concentrate',
        ),
        tx('résidus (t) = minerai − concentré', 'tailings (t) = ore − concentrate'),
        tx(
          'eau (m³/h) = résidus (t/h) · (100 − solides) / solides',
          'water (m³/h) = tailings (t/h) · (100 − solids) / solids',
        ),
      ],
      resultats: [
        tx(
          "La période au <b>plus fort débit</b> dimensionne l'usine ; sa barre est orange sur le graphique.",
          'The period with the <b>largest flow</b> sizes the plant; its bar is orange on the chart.',
        ),
        tx(
          "Au-delà de la capacité annoncée par la mine, il faut plus d'heures de marche ou une usine plus grande.",
          'Beyond the capacity announced by the mine, the plant must run longer or be larger.',
        ),
      ],
      exemple: tx(
        "Plan d'exemple : 2 000 000 t en période 2, à 8 000 h par an, soit 250 t/h de minerai sec.",
        'Example plan: 2,000,000 t in period 2, at 8,000 h per year, which makes 250 t/h of dry ore.',
      ),
    },
  },
]
