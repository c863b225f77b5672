/*
 * Turns the reconciliation of measured streams into what the page and its export need: verdict,
 * cards and tables as translated text, and sheets of raw numbers. The view reads the typed
 * circuit, reconciles it and formats the success, or returns empty tables with the failure kept in
 * r. The export takes a result of the same type as that r, so it computes nothing again. Both run
 * inside enLangue, since the traduire calls carry no language of their own. Headers and values
 * come from separate helpers that must list their columns in the same order.
 */
import { type Langue, tx } from '#commun/index.ts'
import {
  echecCalcul,
  enLangue,
  fmtGraphe,
  nombreTexte,
  type ResultatCalcul,
  traduire,
  traduireFormat,
} from '../noyau/index.ts'
import { lireCircuit } from './circuit.ts'
import { type ResultatReconciliation, reconcilierMesures } from './reconciliation.ts'
import { BLEU, type CarteResultat, type Cellule, type FeuilleBilan, ROUGE, VERT, VIOLET } from './vue.ts'

export interface VueReconciliation {
  /** A failure without a text: nothing is described yet. */
  r: ResultatCalcul<ResultatReconciliation>
  verdict: string
  /** A measurement is wrong. */
  alerte: boolean
  cartes: CarteResultat[]
  /** Headers and rows: the streams, the products, the strongest corrections. */
  ent: string[]
  /**
   * A row has as many cells as ent: the stream, two flows, then two grades per component, so 7
   * cells for 2 components.
   */
  lignes: Cellule[][]
  ent2: string[]
  lignes2: Cellule[][]
  ent3: string[]
  lignes3: Cellule[][]
}

/**
 * Spreading this gives each failed view a new object but the same arrays, so nothing may push into
 * them.
 */
const VIDE: Omit<VueReconciliation, 'r'> = {
  verdict: '',
  alerte: false,
  cartes: [],
  ent: [],
  lignes: [],
  ent2: [],
  lignes2: [],
  ent3: [],
  lignes3: [],
}

/**
 * GRANDEURS, COURANT and the column helpers are constants set lower in the module. That works
 * because they are read when the view is called, after the module has loaded.
 */
export const vueReconciliation = (texte: string, composants: string, langue: Langue): VueReconciliation =>
  enLangue(langue, () => {
    // Blank text becomes a failure with an empty message, so an untouched form has no error to
    // show.
    const r = texte.trim() ? reconcilierMesures(lireCircuit(texte, composants)) : echecCalcul('')
    if (!r.ok) return { ...VIDE, r }
    // The verdict has three states: null without redundancy, 1 for consistent, 0 for rejected. The
    // strict comparison keeps null, where nothing could be tested, from raising the alert.
    const alerte = r.verdict === 0
    // Cells pair the shown text with the raw number, and a missing measurement shows "?" over a
    // null. For the third table, null corrections are dropped while their index is still at hand,
    // so labels stay matched: z = [0.4, null, -2.1] gives the rows -2.1 then 0.4, by magnitude,
    // cut at six.
    return {
      r,
      verdict: texteVerdict(r),
      alerte,
      cartes: [
        { libelle: traduire(GRANDEURS.chi2), valeur: nombreTexte(r.chi2, 2) },
        { libelle: traduire(GRANDEURS.seuil), valeur: nombreTexte(r.seuil, 2), couleur: BLEU },
        { libelle: traduire(GRANDEURS.ddl), valeur: String(r.ddl), couleur: VIOLET },
        { libelle: traduire(GRANDEURS.z_max), valeur: nombreTexte(r.z_max, 2), couleur: alerte ? ROUGE : VERT },
      ],
      ent: [traduire(COURANT), ...entetesValeurs(r.circuit.composants)],
      lignes: r.circuit.courants.map((courant, s) => [
        courant,
        ...valeursCourant(r, s).map((brut) => ({ v: brut === null ? '?' : fmtGraphe(brut, langue), brut })),
      ]),
      ent2: [
        traduire(tx('Produit', 'Product')),
        ...r.circuit.composants.map((nom) => traduireFormat(tx('Récupération de %s (%%)', 'Recovery of %s (%%)'), nom)),
      ],
      lignes2: r.sorties.map((sortie, i) => [
        sortie,
        ...(r.repartition[i] ?? []).map((part) => ({ v: nombreTexte(part, 1), brut: part })),
      ]),
      ent3: [traduire(tx('Mesure', 'Measurement')), traduire(tx('Correction / écart-type', 'Correction / std. dev.'))],
      lignes3: r.z
        .flatMap((z, v) => (z === null ? [] : { z, libelle: r.libelles[v] ?? '' }))
        .sort((a, b) => Math.abs(b.z) - Math.abs(a.z))
        .slice(0, 6)
        .map(({ z, libelle }) => [libelle, { v: nombreTexte(z, 2), brut: z }]),
    }
  })

/** In the order of the cards and of the second sheet. */
const GRANDEURS = {
  chi2: tx('Somme des carrés des corrections (χ²)', 'Sum of squared corrections (χ²)'),
  seuil: tx('Seuil à 95 %', '95% threshold'),
  ddl: tx('Degrés de liberté (redondance)', 'Degrees of freedom (redundancy)'),
  z_max: tx('Correction normalisée maximale', 'Largest normalised correction'),
} as const

function texteVerdict({ verdict, suspect }: ResultatReconciliation): string {
  if (verdict === null)
    return traduire(
      tx(
        'Pas de redondance : les bilans sont résolus, rien ne peut être vérifié.',
        'No redundancy: the balances are solved, nothing can be checked.',
      ),
    )
  if (verdict === 1)
    return traduire(
      tx('Mesures cohérentes avec leur précision.', 'The measurements are consistent with their precision.'),
    )
  // Reached when the verdict is neither null nor 1; suspect fills the %s.
  return traduireFormat(
    tx(
      'Au moins une mesure est fausse ; la plus suspecte : %s.',
      'At least one measurement is wrong; the most suspect: %s.',
    ),
    suspect,
  )
}

const COURANT = tx('Courant', 'Stream')
/**
 * Measured before reconciled, here and in TENEURS: valeursCourant emits its pairs in that order,
 * and swapping one side alone would mislabel the columns.
 */
const DEBITS = [tx('Débit mesuré', 'Measured flow'), tx('Débit réconcilié', 'Reconciled flow')]
const TENEURS = [tx('%s mesuré', '%s measured'), tx('%s réconcilié', '%s reconciled')]

/** Headers of the measured and reconciled values. */
const entetesValeurs = (composants: string[]): string[] => [
  ...DEBITS.map(traduire),
  ...composants.flatMap((nom) => TENEURS.map((format) => traduireFormat(format, nom))),
]

/** Measured and reconciled, for the flow of stream s and each of its grades. */
const valeursCourant = ({ F, F_mes, X, X_mes }: ResultatReconciliation, s: number): (number | null)[] => [
  F_mes[s] ?? null,
  F[s] ?? null,
  ...(X[s] ?? []).flatMap((teneur, k) => [X_mes[s]?.[k] ?? null, teneur]),
]

export const feuillesReconciliation = (r: ResultatCalcul<ResultatReconciliation>, langue: Langue): FeuilleBilan[] =>
  enLangue(langue, () => {
    // A failed calculation exports no sheet at all.
    if (!r.ok) return []
    const { courants, composants, de, vers } = r.circuit
    // Values go out unrounded, unlike the two decimals of the cards. The keys of the second sheet
    // index both GRANDEURS and r, so each has to exist in both.
    return [
      {
        nom: traduire(tx('Réconciliation', 'Reconciliation')),
        titre: traduire(
          tx('Réconciliation des mesures, ZarvelProcess', 'Reconciliation of measurements, ZarvelProcess'),
        ),
        entetes: [
          traduire(COURANT),
          traduire(tx('Départ', 'From')),
          traduire(tx('Arrivée', 'To')),
          ...entetesValeurs(composants),
        ],
        lignes: courants.map((courant, s) => [courant, de[s] ?? null, vers[s] ?? null, ...valeursCourant(r, s)]),
      },
      {
        nom: traduire(tx('Test du χ²', 'χ² test')),
        entetes: [traduire(tx('Grandeur', 'Quantity')), traduire(tx('Valeur', 'Value'))],
        lignes: (['chi2', 'seuil', 'ddl', 'z_max'] as const).map((cle) => [traduire(GRANDEURS[cle]), r[cle]]),
      },
    ]
  })
