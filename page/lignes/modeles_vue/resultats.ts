/** The key figures of a sized line and what they do not say, in the language of the calculation. */
import { tx } from '#commun/index.ts'
import { deviseCatalogue } from '#page/calculs/noyau/index.ts'
import { tauxPertesLigne } from '../dimensionnement/analyses.ts'
import type { LigneDimensionnee } from '../dimensionnement/ligne.ts'
import { texteNiveauPerte } from '../dimensionnement/matiere.ts'
import { reserveEauRetiree } from '../dimensionnement/syntheses.ts'
import { dire, ecrire, enchainer, enGras, enPourCent, enumerer, montrer, nombre, type TexteGras } from './textes.ts'

/**
 * A card ready to show: valeur is text, because it may hold a number, a range of costs or the name
 * of a station. The bottleneck card leaves unite empty for that reason.
 */
export interface CarteResultat {
  libelle: string
  valeur: string
  unite: string
  note: string
  couleur: string
}

/**
 * These constants are evaluated once, when the module loads, so they must not be translated here.
 * cartesResultat passes them through dire on each call, which lets one module serve both
 * languages.
 */
const KG_JOUR = tx('kg/jour', 'kg/day')
const GOULOT = tx("Goulot d'étranglement", 'Bottleneck')
const RENDEMENT_MATIERE = tx('Rendement matière', 'Material yield')
const RENDEMENT_GLOBAL = tx('Rendement global', 'Overall yield')

/** The key figures at the head of the screen. */
export function cartesResultat(ligne: LigneDimensionnee): CarteResultat[] {
  const { params, apports_jour, goulot, energie_jour, eau_jour, cout_min, cout_max } = ligne
  // Adding ingredients changes two cards: the yield is then the material yield, and a card for the
  // ingredients appears. Without them the overall yield is shown and that card is null.
  const avecApports = apports_jour > 0
  // The order here is the order on screen, and null marks a card that does not apply. In each
  // tuple the label and the unit may still be untranslated, but the value and the note must be
  // final, because the mapping at the end translates only the first two. The investment is divided
  // by 1000 to match its "k" unit: costs of 12000 and 18000 give "12 – 18", and a null maximum
  // leaves just "12".
  const cartes: (readonly [libelle: string, valeur: string, unite: string, note: string, couleur: string] | null)[] = [
    [
      tx('Entrée de ligne', 'Line input'),
      nombre(ligne.entree_jour),
      KG_JOUR,
      ecrire(
        tx('%s kg/h sur %s h de service', '%s kg/h over %s h of operation'),
        nombre(ligne.debit_entree),
        nombre(params.duree, 1),
      ),
      '#0E7490',
    ],
    [
      tx('Produit fini', 'Finished product'),
      nombre(ligne.sortie_jour),
      KG_JOUR,
      ecrire(tx('%s kg/h en sortie', '%s kg/h at the outlet'), nombre(ligne.debit_sortie)),
      '#22C55E',
    ],
    [
      avecApports ? RENDEMENT_MATIERE : RENDEMENT_GLOBAL,
      nombre(avecApports ? ligne.rendement_matiere : ligne.rendement_global, 1),
      '%',
      texteObjectifRendement(ligne) ??
        ecrire(tx('sous %s des pertes', 'losses: %s'), dire(texteNiveauPerte(ligne.perte_niveau))),
      '#0D9488',
    ],
    avecApports
      ? [
          tx('Ingrédients ajoutés', 'Added ingredients'),
          nombre(apports_jour),
          KG_JOUR,
          ecrire(tx('sur %s poste(s) : %s', 'at %s station(s): %s'), ligne.n_apports, enumerer(ligne.apports)),
          '#0EA5E9',
        ]
      : null,
    [
      tx('Pertes cumulées', 'Cumulative losses'),
      nombre(ligne.pertes_jour),
      KG_JOUR,
      ecrire(tx('%s %% de la matière engagée', '%s %% of the material put in'), nombre(tauxPertesLigne(ligne), 1)),
      '#EF4444',
    ],
    goulot && [
      GOULOT,
      dire(goulot.nom),
      '',
      ecrire(
        tx('%s — utilisé à %s %% ; la ligne plafonne à %s kg/jour', '%s — used at %s %%; the line peaks at %s kg/day'),
        dire(goulot.appareil),
        enPourCent(goulot.taux),
        nombre(goulot.capacite_ligne),
      ),
      '#B91C1C',
    ],
    energie_jour === null
      ? null
      : [
          tx('Énergie', 'Energy'),
          nombre(energie_jour),
          tx('kWh/jour', 'kWh/day'),
          eau_jour === null ? '' : ecrire(tx("et %s L d'eau par jour", 'and %s L of water per day'), nombre(eau_jour)),
          '#F59E0B',
        ],
    cout_min === null
      ? null
      : [
          tx('Investissement', 'Investment'),
          [cout_min, cout_max]
            .filter((cout) => cout !== null)
            .map((cout) => nombre(cout / 1000))
            .join(' – '),
          `k${deviseCatalogue}`,
          dire(
            tx(
              'ordre de grandeur du matériel neuf, hors installation',
              'order of magnitude for new equipment, without installation',
            ),
          ),
          '#8B5CF6',
        ],
  ]
  // flatMap drops the null cards and turns the other tuples into objects in one pass; an empty
  // array adds nothing to the result.
  return cartes.flatMap((carte) => {
    if (!carte) return []
    const [libelle, valeur, unite, note, couleur] = carte
    // Value and note are passed on untouched because nombre, dire or ecrire has already prepared
    // them.
    return { libelle: dire(libelle), valeur, unite: dire(unite), note, couleur }
  })
}

function texteObjectifRendement({ rendement_atteint, params }: LigneDimensionnee): string | null {
  // Null means that there is no verdict on a target, and the caller's ?? then puts the loss
  // assumption in the note. This test has to come first: null is falsy and would otherwise read as
  // a target that was missed.
  if (rendement_atteint === null) return null
  const format = rendement_atteint
    ? tx('objectif de %s %% atteint', 'target of %s %% reached')
    : tx('objectif de %s %% NON atteint', 'target of %s %% NOT reached')
  return ecrire(format, nombre(params.rendement_cible, 1))
}

/**
 * The pieces of texte alternate between plain and bold, starting with plain, so a text that opens
 * in bold has an empty first piece.
 */
export interface Note {
  ton: 'avt' | 'inf'
  texte: TexteGras
}

/** What the figures do not say by themselves. */
export function notesResultat(ligne: LigneDimensionnee): Note[] {
  const notes: Note[] = []
  // enGras hands the values out from left to right, piece by piece, after cutting the format at
  // its bold marks. The French and the English format therefore need the same placeholders in the
  // same order, and a value that contains such a mark cannot turn text bold.
  const noter = (ton: Note['ton'], format: string, ...valeurs: unknown[]) =>
    notes.push({ ton, texte: enGras(format, ...valeurs) })

  // past an engine or a boiler there is nothing left to weigh: what stands there is neither too big nor idle
  const energie = ligne.postes.find(({ sortie_jour }) => sortie_jour === 0)
  // find stops at the first station without output, so one note names the place where the weight
  // ends, however many stations follow it.
  if (energie)
    noter(
      'inf',
      tx(
        "À partir du poste <b>%s</b>, la ligne livre de l'énergie, qui ne se pèse pas : le produit fini et le rendement, comptés en kilogrammes, sont donc nuls.",
        'From the station <b>%s</b> on, the line delivers energy, which has no weight: finished product and yield, counted in kilograms, are therefore zero.',
      ),
      dire(energie.nom),
    )
  // A station that receives nothing is left out even when its diagnostic says oversized: with
  // outputs of 800, 0 and 0 kg, the third station has no input to be judged by. The second one
  // still counts, because it takes in 800 kg.
  const surdimensionnes = ligne.postes.filter((p) => p.diagnostic === 'surdimensionne' && p.entree_jour > 0)
  if (surdimensionnes.length > 0)
    noter(
      'avt',
      tx(
        '<b>%d appareil(s) surdimensionné(s)</b> : %s. Le plus petit modèle de ces familles dépasse largement votre besoin — il finirait la journée en quelques heures. Envisagez un autre appareil, une durée de service plus courte, ou une production plus importante.',
        '<b>%d oversized machine(s)</b>: %s. The smallest model of these families far exceeds your need — it would finish the day in a few hours. Consider other equipment, a shorter operating time, or a larger production.',
      ),
      surdimensionnes.length,
      enumerer(surdimensionnes.map(({ nom }) => nom)),
    )
  // Count and names come ready from the sized line, whereas the oversized stations above are
  // filtered here because of the extra condition on their input.
  if (ligne.n_multiples > 0)
    noter(
      'inf',
      tx(
        '<b>%d poste(s) demandent plusieurs unités en parallèle</b> : %s. Le débit requis dépasse la capacité du plus gros modèle de la famille.',
        '<b>%d station(s) need several units in parallel</b>: %s. The required flow exceeds the capacity of the largest model of the family.',
      ),
      ligne.n_multiples,
      enumerer(ligne.multiples),
    )
  // Pushed directly and not through noter, since noteBilan returns pieces that are already
  // translated and joined. It is the one note without a condition, so the list is never empty.
  notes.push({ ton: 'inf', texte: noteBilan(ligne) })
  // Qualifies the balance just above: a loss counted as zero for want of data makes the yield look
  // better than it may be.
  if (ligne.n_pertes_absentes > 0)
    noter(
      'avt',
      tx(
        "%d appareil(s) de la ligne n'ont pas de taux de perte documenté : ils sont comptés sans perte. Le rendement global est donc optimiste pour ces postes.",
        '%d machine(s) of the line have no documented loss rate: they count without loss. The overall yield is therefore optimistic for these stations.',
      ),
      ligne.n_pertes_absentes,
    )
  // The bold part holds the names themselves here, with no count, so enumerer supplies the only
  // value of the format.
  if (ligne.n_formule_muets > 0)
    noter(
      'avt',
      tx(
        "<b>%s</b> réunit des ingrédients, mais aucun apport de matière n'y est déclaré : le bilan ne compte alors qu'une perte, là où diluer ou sucrer fait MONTER le débit. Revenez à l'étape précédente, volet « Matière ajoutée », pour indiquer ce que vous y versez.",
        '<b>%s</b> brings ingredients together, but no added material is declared there: the balance then only counts a loss, where diluting or sweetening RAISES the flow. Go back to the previous step, « Added material » section, to say what you add there.',
      ),
      enumerer(ligne.formule_muets),
    )
  // The text is only put through montrer, without a translation, so reserveEauRetiree has to
  // return it in the current language. As a single piece it stands at index 0 and is shown plain.
  const eau = reserveEauRetiree(ligne)
  if (eau) notes.push({ ton: 'avt', texte: [montrer(eau)] })
  // The strict comparison matters: null, for a line without a verdict, must stay as silent as
  // true. A plain negation would warn about a target that does not apply.
  if (ligne.rendement_atteint === false)
    noter(
      'avt',
      tx(
        "Le rendement global de la ligne (%s %%) n'atteint pas votre objectif de %s %%. Les appareils les plus coûteux en matière sont à revoir en priorité.",
        'The overall yield of the line (%s %%) does not reach your target of %s %%. Start with the equipment that loses the most material.',
      ),
      nombre(ligne.rendement_global, 1),
      nombre(ligne.params.rendement_cible, 1),
    )
  return notes
}

/** How sure the losses are. */
const noteBilan = ({ perte_niveau, n_pertes_mesurees }: LigneDimensionnee): TexteGras =>
  enchainer(
    enGras(
      tx(
        'Bilan matière établi sous <b>%s</b> des pertes.',
        'Material balance made with this assumption for the losses: <b>%s</b>.',
      ),
      dire(texteNiveauPerte(perte_niveau)),
    ),
    n_pertes_mesurees > 0
      ? enGras(
          tx('<b>%d poste(s)</b> utilisent votre valeur mesurée.', '<b>%d station(s)</b> use your measured value.'),
          n_pertes_mesurees,
        )
      : enGras(tx("Aucune valeur mesurée n'a été saisie.", 'No measured value was entered.')),
    enGras(
      tx(
        "Ces taux sont des ordres de grandeur de catalogues constructeurs et de la littérature du secteur (chaque fiche cite sa source) : la perte réelle dépend d'abord de votre matière, de vos réglages et de votre main-d'œuvre. Revenez à l'étape précédente pour comparer les hypothèses ou saisir vos valeurs mesurées.",
        "These rates are orders of magnitude from manufacturers' catalogues and the literature of the sector (each datasheet names its source): the real loss depends first on your material, your settings and your workforce. Go back to the previous step to compare the assumptions or enter your measured values.",
      ),
    ),
  )
