/** The key figures of a Workshop line. */
import { tx } from '#commun/index.ts'
import { fmtGrapheCalcul, nombreTexte, traduire, traduireFormat } from '#page/calculs/noyau/index.ts'
import { operationsParId } from '#page/catalogues/index.ts'
import type { ContexteProcede } from '../produits/contexte.ts'
import { nomProduitContexte } from '../produits/etats_produit.ts'
import type { BlocAtelier } from './bloc_atelier.ts'
import { propagerFlux } from './flux.ts'

/**
 * Bare numbers without wording or rounding; cartesLigne turns them into text.
 */
export interface IndicateursLigne {
  n_ops: number
  /** Process steps that the operations belong to. */
  n_etapes: number
  /** kg/h */
  entree: number
  /**
   * Equals the input for a line without blocks.
   */
  sortie: number
  /** What leaves the line, % of what enters it; null while nothing enters. */
  rendement: number | null
  /** Blocks whose values the user has not confirmed. */
  a_regler: number
  /** Into each block, then out of the last one, kg/h. */
  flux: number[]
}

/**
 * Runs the flow of the context through the blocks and compares its two ends. With 1000 kg/h in and
 * 250 out, the yield is 25%.
 */
export function indicateursLigne(blocs: readonly BlocAtelier[], contexte: ContexteProcede): IndicateursLigne {
  // Computed from the context given here, so the figures are current even when the stored fields
  // of the blocks still show an earlier flow.
  const { flux } = propagerFlux(blocs, contexte)
  const entree = contexte.debit
  // The list begins with the input itself, so an empty line gives output = input and a yield of
  // 100%.
  const sortie = flux.at(-1) ?? entree
  // A set, so two operations of the same step count once. An operation that the catalogue lacks
  // adds no step, though it still counts in n_ops.
  const etapes = new Set(blocs.flatMap(({ type }) => operationsParId().get(type)?.etape ?? []))
  // A stopped line has no yield: null avoids dividing by 0 and lets the cards say that nothing
  // enters.
  return {
    n_ops: blocs.length,
    n_etapes: etapes.size,
    entree,
    sortie,
    rendement: entree > 0 ? (100 * sortie) / entree : null,
    a_regler: blocs.filter(({ vu }) => !vu).length,
    flux,
  }
}

/**
 * Finished texts in one language, so cards have to be made again when the language changes.
 */
export interface CarteLigne {
  libelle: string
  valeur: string
  /**
   * Absent for plain counts.
   */
  unite?: string
  sous: string
  couleur: string
}

/** Rounding may leave a line a little above what entered it, %. */
const RENDEMENT_MAX = 100.5

/** In the language of the calculation. */
export function cartesLigne(indicateurs: IndicateursLigne, contexte: ContexteProcede): CarteLigne[] {
  const { n_ops, n_etapes, entree, sortie, rendement, a_regler } = indicateurs
  // The limit is exclusive and leaves room for rounding: 1004 out of 1000 kg/h, 100.4%, passes as
  // normal, while 1006 is flagged.
  const exces = rendement !== null && rendement > RENDEMENT_MAX
  // The order of the cards matters to ligne.test.ts, which compares them by position.
  return [
    {
      libelle: traduire(tx('Opérations', 'Operations')),
      valeur: String(n_ops),
      sous: traduireFormat(
        n_etapes > 1
          ? tx('sur %d étapes du procédé', 'over %d process steps')
          : tx('sur %d étape du procédé', 'over %d process step'),
        n_etapes,
      ),
      couleur: '#0E7490',
    },
    {
      libelle: traduire(tx('Entrée de ligne', 'Line input')),
      valeur: fmtGrapheCalcul(entree, 5),
      unite: 'kg/h',
      sous: traduireFormat(tx('produit : %s', 'product: %s'), nomProduitContexte(contexte)),
      couleur: '#0D9488',
    },
    {
      libelle: traduire(tx('Sortie de ligne', 'Line output')),
      valeur: fmtGrapheCalcul(sortie, 5),
      unite: 'kg/h',
      sous: traduire(tx('après propagation du flux', 'after flow propagation')),
      couleur: '#22C55E',
    },
    {
      libelle: traduire(tx('Matière conservée', 'Material kept')),
      valeur: nombreTexte(rendement, 1),
      unite: '%',
      sous: traduire(noteRendement(rendement, exces)),
      couleur: exces ? '#F59E0B' : '#8B5CF6',
    },
    {
      libelle: traduire(tx('Blocs à régler', 'Blocks to set')),
      valeur: String(a_regler),
      sous: traduire(
        a_regler === 0
          ? tx('tous les blocs sont confirmés', 'all blocks are confirmed')
          : tx('valeurs proposées, non confirmées', 'proposed values, not confirmed'),
      ),
      couleur: a_regler === 0 ? '#22C55E' : '#F59E0B',
    },
  ]
}

function noteRendement(rendement: number | null, exces: boolean): string {
  // Null has to be handled first: exces is false for it too, and the usual note would then appear
  // on a stopped line.
  if (rendement === null) return tx("rien n'entre dans la ligne", 'nothing enters the line')
  return exces
    ? tx(
        "sortie supérieure à l'entrée — vérifiez les masses saisies",
        'outlet above the inlet — check the masses entered',
      )
    : tx("de l'entrée à la sortie de la ligne", 'from the inlet to the outlet of the line')
}
