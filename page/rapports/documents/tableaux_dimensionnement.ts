/** The tables of the sizing report, in the language of the calculation. */
import { tx } from '#commun/index.ts'
import {
  arrondiPair,
  calculEnFrancais,
  deviseCatalogue,
  nombreTexte,
  textePlage,
  traduire,
  traduireFormat,
} from '#page/calculs/noyau/index.ts'
import { type Appareils, appareilsParId } from '#page/catalogues/index.ts'
import {
  type LigneDimensionnee,
  lignesBilanPostes,
  nomsParametres,
  type ParametreMachine,
  type PosteDimensionne,
  parametresNecessaires,
  quantiteKg,
  texteDiagnostic,
  texteNiveauPerte,
} from '#page/lignes/index.ts'
import type { TableauRapport } from './modele.ts'
import { tableauGrandeurValeur } from './textes.ts'

/**
 * Headers shared by several tables. They are kept untranslated, and each table translates them as
 * it is built, so they follow the language in force at that moment.
 */
const RANG = tx('N°', 'No.')
const OPERATION = tx('Opération', 'Operation')
const APPAREIL = tx('Appareil', 'Equipment')
const ENTREE = tx('Entrée (kg/j)', 'Input (kg/d)')
const APPORT = tx('Apport (kg/j)', 'Addition (kg/d)')
const SORTIE = tx('Sortie (kg/j)', 'Output (kg/d)')

/**
 * Translates each name before joining; the separator is the same in both languages.
 */
const enumerer = (noms: readonly string[]): string => noms.map(traduire).join(', ')

/**
 * Expects a value already in percent. Fractions such as `taux_utilisation` and `trs` are
 * multiplied by 100 by the tables that show them.
 */
const pourcent = (valeur: number, decimales = 0): string => `${nombreTexte(valeur, decimales)} %`

/** Small capacities with a decimal. */
const capacite = (valeur: number, unite: string): string =>
  `${nombreTexte(valeur, valeur < 100 ? 1 : 0)} ${traduire(unite)}`

/** What the sizing rests on. */
export function tableauParametresDimensionnement(ligne: LigneDimensionnee): TableauRapport {
  // Rows are listed in reading order, and those that depend on a condition become `false` when it
  // fails. Names may be raw or already translated, since the shared table builder translates the
  // first column again.
  const { params, blocs, apports_proposes, formule_muets } = ligne
  const { rendement_cible } = params
  // The target yield is compared with null and not tested for truth, so a target of 0 would still
  // be shown. Machine parameters are listed only as far as the blocks of this line need them.
  const lignes: (readonly [nom: string, valeur: string] | false)[] = [
    [
      tx('Point de départ', 'Starting point'),
      traduire(
        params.mode === 'sortie'
          ? tx('objectif de produit fini', 'finished product target')
          : tx('quantité de matière première', 'quantity of raw material'),
      ),
    ],
    [tx('Quantité', 'Quantity'), traduireFormat(tx('%s kg/jour', '%s kg/day'), nombreTexte(quantiteKg(params)))],
    [
      tx('Durée de service', 'Operating time'),
      traduireFormat(tx('%s h/jour', '%s h/day'), nombreTexte(params.duree, 1)),
    ],
    [tx('Marge de sécurité', 'Safety margin'), pourcent(params.marge)],
    [tx("Taux d'utilisation plancher", 'Minimum utilisation'), pourcent(params.plancher)],
    [
      tx('Taux de disponibilité', 'Availability rate'),
      params.trs_mode === 'manuel'
        ? traduireFormat(tx('%s %% (imposé)', '%s %% (imposed)'), nombreTexte(params.trs_manuel))
        : traduire(tx("d'après la fiche de chaque appareil", 'from the datasheet of each machine')),
    ],
    [tx('Pertes matière', 'Material losses'), textePertes(ligne)],
    ligne.n_apports > 0 && [tx('Matière ajoutée', 'Added material'), texteApports(ligne)],
    ...apports_proposes.map(
      ({ nom, pct, ref }) =>
        [
          traduireFormat(tx('Taux proposé (%s)', 'Proposed rate (%s)'), traduire(nom)),
          traduireFormat(
            tx(
              '%s %% du flux entrant, valeur de la recette type (%s)',
              '%s %% of the incoming flow, value of the typical recipe (%s)',
            ),
            nombreTexte(pct, 1),
            traduire(ref ?? ''),
          ),
        ] as const,
    ),
    formule_muets.length > 0 && [
      tx('Matière ajoutée — non renseignée', 'Added material — not stated'),
      traduireFormat(tx('%s (compté sans apport)', '%s (counted without addition)'), enumerer(formule_muets)),
    ],
    rendement_cible !== null && [tx('Rendement global visé', 'Overall yield aimed at'), pourcent(rendement_cible, 1)],
    ...parametresNecessaires(blocs).map(
      (champ) => [nomsParametres[champ], `${enClair(params[champ])} ${traduire(UNITES[champ])}`] as const,
    ),
  ]
  // Removes the `false` entries left by the conditions above; the table builder accepts only
  // pairs.
  return tableauGrandeurValeur(
    lignes.filter((ligne) => !!ligne),
    [tx('Paramètre', 'Parameter'), tx('Valeur', 'Value')],
  )
}

/**
 * The datasheet level is stated in every case, while the measured and undocumented stations are
 * named only when there are some. The parts are joined by a semicolon with the French blank before
 * it, or without it in English. A doubled percent sign in a format prints a single one.
 */
function textePertes({ perte_niveau, n_pertes_mesurees, n_pertes_absentes }: LigneDimensionnee): string {
  const niveau = traduire(texteNiveauPerte(perte_niveau))
  return [
    traduireFormat(tx('fiches des appareils — %s', 'equipment datasheets — %s'), niveau),
    n_pertes_mesurees > 0 &&
      traduireFormat(tx('%d poste(s) sur valeur mesurée', '%d station(s) on measured value'), n_pertes_mesurees),
    n_pertes_absentes > 0 &&
      traduireFormat(
        tx('%d poste(s) sans perte documentée (0 %%)', '%d station(s) without documented loss (0 %%)'),
        n_pertes_absentes,
      ),
  ]
    .filter(Boolean)
    .join(calculEnFrancais() ? ' ; ' : '; ')
}

/**
 * The claim that the user declared the additions is made only when no rate was proposed. One
 * station `lavage` with 500 kg a day then reads "1 poste(s) déclaré(s) par vos soins : lavage ;
 * 500 kg/jour au total". Both formats take their arguments in the same order: count, names, total.
 */
const texteApports = ({ n_apports, apports, apports_jour, apports_proposes }: LigneDimensionnee): string =>
  traduireFormat(
    apports_proposes.length > 0
      ? tx('%d poste(s) : %s ; %s kg/jour au total', '%d station(s): %s; %s kg/day in total')
      : tx(
          '%d poste(s) déclaré(s) par vos soins : %s ; %s kg/jour au total',
          '%d station(s) that you declared: %s; %s kg/day in total',
        ),
    n_apports,
    enumerer(apports),
    nombreTexte(apports_jour),
  )

/**
 * Keyed by the type of the parameters, so a new machine parameter does not compile until it has a
 * unit here.
 */
const UNITES: Record<ParametreMachine, string> = {
  masse_unitaire: 'kg',
  masse_volumique: 'kg/m³',
  masse_palette: 'kg',
  autonomie: tx('jours', 'days'),
}

/** With three decimals at most. */
const enClair = (valeur: number): string =>
  nombreTexte(valeur, [0, 1, 2].find((d) => arrondiPair(valeur, d) === arrondiPair(valeur, 3)) ?? 3)

/**
 * One row per station, with flows left as numbers so that their column is formatted as a whole,
 * and capacities written as text because their units may differ from station to station.
 */
export function tableauPostesRapport({ postes, n_apports }: LigneDimensionnee): TableauRapport {
  // The addition column depends on `n_apports` both here and in the rows; the two conditions have
  // to stay alike and in the same place, or the cells slip under the wrong header.
  const colonnes = [
    RANG,
    OPERATION,
    APPAREIL,
    ENTREE,
    ...(n_apports > 0 ? [APPORT] : []),
    SORTIE,
    tx('Capacité requise', 'Required capacity'),
    tx('Capacité installée', 'Installed capacity'),
    tx('Utilisation (%)', 'Utilisation (%)'),
    tx('Durée réelle (h/j)', 'Actual duration (h/d)'),
    tx('Diagnostic', 'Diagnosis'),
  ]
  // Utilisation is a fraction, so 0.85 is shown as 85. A null stays null instead of turning into
  // 0, which multiplying it would do.
  return {
    colonnes: colonnes.map(traduire),
    lignes: postes.map((poste) => [
      poste.rang,
      traduire(poste.nom),
      traduire(poste.appareil),
      poste.entree_jour,
      ...(n_apports > 0 ? [poste.apport_jour] : []),
      poste.sortie_jour,
      capacite(poste.besoin, poste.unite),
      capaciteInstallee(poste),
      poste.taux_utilisation === null ? null : poste.taux_utilisation * 100,
      poste.duree_reelle,
      texteDiagnostic(poste),
    ]),
  }
}

/**
 * The number of machines is written only from two upwards: 2 units of 350 give "2 × 350" and the
 * unit, a single one just "350" and the unit. The figure is the capacity of one machine, not their
 * total.
 */
const capaciteInstallee = ({ n_unites, capacite_unitaire, unite }: PosteDimensionne): string =>
  (n_unites > 1 ? `${n_unites} × ` : '') + capacite(capacite_unitaire, unite)

/** The material balance station by station, for the workbook. */
export function tableauBilanMatiere(ligne: LigneDimensionnee): TableauRapport {
  // With additions the flow can exceed what entered the line, so the last column is then called a
  // flow ratio instead of a yield. The field behind it, `rendement_cumule`, is the same in both
  // cases.
  const avecApports = ligne.n_apports > 0
  const colonnes = [
    RANG,
    OPERATION,
    ENTREE,
    tx('Perte (kg/j)', 'Loss (kg/d)'),
    tx('Perte (%)', 'Loss (%)'),
    ...(avecApports ? [APPORT, tx('Apport (%)', 'Addition (%)')] : []),
    SORTIE,
    tx("Part de l'entrée de ligne (%)", 'Share of the line input (%)'),
    avecApports
      ? tx('Flux / entrée de ligne (%)', 'Flow / line input (%)')
      : tx('Rendement cumulé (%)', 'Cumulative yield (%)'),
  ]
  // Figures come from `lignesBilanPostes` already in percent and are not scaled again here.
  return {
    colonnes: colonnes.map(traduire),
    lignes: lignesBilanPostes(ligne).map((poste) => [
      poste.rang,
      traduire(poste.nom),
      poste.entree,
      poste.perte,
      poste.perte_pct,
      ...(avecApports ? [poste.apport, poste.apport_pct] : []),
      poste.sortie,
      poste.part_entree,
      poste.rendement_cumule,
    ]),
  }
}

/**
 * The registry can be passed in; by default it is fetched anew at each call.
 */
export function tableauAppareilsPostes(
  { postes }: LigneDimensionnee,
  appareils: Appareils = appareilsParId(),
): TableauRapport {
  const colonnes = [
    RANG,
    OPERATION,
    APPAREIL,
    tx('Famille', 'Family'),
    tx('Unités', 'Units'),
    tx('Capacité unitaire', 'Unit capacity'),
    tx('Perte retenue (%)', 'Loss assumed (%)'),
    tx('Disponibilité (%)', 'Availability (%)'),
    tx('Fonctionnement', 'Operation mode'),
  ]
  // The investment header stands apart from the others because it holds a placeholder for the
  // currency, which plain translation would not fill in.
  return {
    colonnes: [
      ...colonnes.map(traduire),
      traduireFormat(tx('Investissement (%s)', 'Investment (%s)'), deviseCatalogue),
    ],
    lignes: postes.map((poste) => {
      // A machine may be absent from the registry. Its family and operation mode then stay empty,
      // while the other cells come from the station itself.
      const fiche = appareils.get(poste.appareil_id)
      return [
        poste.rang,
        traduire(poste.nom),
        traduire(poste.appareil),
        traduire(fiche?.type ?? ''),
        poste.n_unites,
        capacite(poste.capacite_unitaire, poste.unite),
        poste.perte_pct,
        poste.trs * 100,
        traduire(MODES[fiche?.mode ?? ''] ?? ''),
        textePlage([poste.cout_min, poste.cout_max]),
      ]
    }),
  }
}

/**
 * Maps the mode found in a datasheet to its label. A mode that is not listed here gives an empty
 * cell.
 */
const MODES: Record<string, string> = {
  continu: tx('continu', 'continuous'),
  discontinu: tx('discontinu', 'batch'),
}
