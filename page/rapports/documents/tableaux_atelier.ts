/** The tables of the Workshop report, in the language of the calculation. */
import { tx } from '#commun/index.ts'
import { calculEnFrancais, fmtGrapheCalcul, nombreTexte, traduire } from '#page/calculs/noyau/index.ts'
import type { TableauRapport } from './modele.ts'
import type { ModeleAtelier } from './modele_atelier.ts'

/**
 * Values arrive here as finished text; a quantity without unit carries an empty one.
 */
type Ligne = readonly [grandeur: string, valeur: string, unite: string]

/**
 * Translates the headers and the names of the quantities, so callers pass both untranslated. Value
 * and unit go through as they are.
 */
const tableauAvecUnites = (lignes: readonly Ligne[]): TableauRapport => ({
  colonnes: [tx('Grandeur', 'Quantity'), tx('Valeur', 'Value'), tx('Unité', 'Unit')].map(traduire),
  lignes: lignes.map(([grandeur, valeur, unite]) => [traduire(grandeur), valeur, unite]),
})

/**
 * Input and output are the first and last entries of `flux`, so a line with a single flow shows
 * the same number twice. The last row counts the operations whose `regle` is false.
 */
export const tableauSyntheseAtelier = ({ postes, flux, n_etapes, rendement }: ModeleAtelier): TableauRapport =>
  tableauAvecUnites([
    [tx('Opérations de la ligne', 'Operations in the line'), String(postes.length), ''],
    [tx('Étapes du procédé couvertes', 'Process steps covered'), String(n_etapes), ''],
    [tx("Débit d'entrée", 'Input flow'), nombreTexte(flux[0]), 'kg/h'],
    [tx('Débit de sortie', 'Output flow'), nombreTexte(flux.at(-1)), 'kg/h'],
    [tx('Matière conservée', 'Material kept'), nombreTexte(rendement, 1), '%'],
    [tx('Blocs encore à régler', 'Blocks still to set'), String(postes.filter(({ regle }) => !regle).length), ''],
  ])

/**
 * Product and feed flow have a row in every case; the physical properties follow only as far as
 * they are known.
 */
export function tableauContexte({ contexte: { produit, debit, props } }: ModeleAtelier): TableauRapport {
  // `props` itself may be missing, in which case all four values are undefined and no property row
  // appears.
  const proprietes: [nom: string, valeur: number | null | undefined, unite: string][] = [
    [tx('Chaleur massique', 'Specific heat'), props?.cp, 'J/kg/K'],
    [tx('Masse volumique', 'Density'), props?.rho, 'kg/m³'],
    [tx('Viscosité dynamique', 'Dynamic viscosity'), props?.mu, 'Pa·s'],
    [tx('Conductivité thermique', 'Thermal conductivity'), props?.lambda, 'W/m/K'],
  ]
  // The loose comparison with null drops undefined as well but keeps a genuine 0.
  return tableauAvecUnites([
    [tx('Produit traité', 'Product processed'), produit, ''],
    [tx("Débit nominal d'alimentation", 'Nominal feed flow'), fmtGrapheCalcul(debit, 5), 'kg/h'],
    ...proprietes.flatMap(([nom, valeur, unite]): Ligne[] =>
      valeur == null ? [] : [[nom, fmtGrapheCalcul(valeur, 5), unite]],
    ),
  ])
}

/** The blocks in their order; the operation has a column of its own only where a block was renamed. */
export function tableauEnchainement({ postes }: ModeleAtelier): TableauRapport {
  // A table without columns stands for "nothing to show", rather than headers over an empty body.
  if (postes.length === 0) return { colonnes: [], lignes: [] }
  // A single renamed block brings in the extra column for the whole table, since rows must all
  // have the same cells.
  const renommes = postes.some(({ nom, operation }) => nom !== operation)
  const colonnes = [
    tx('N°', 'No.'),
    tx('Opération', 'Operation'),
    ...(renommes ? [tx('Type', 'Type')] : []),
    tx('Étape', 'Step'),
    tx('Débit entrant (kg/h)', 'Incoming flow (kg/h)'),
    tx('Débit sortant (kg/h)', 'Outgoing flow (kg/h)'),
    tx('Résultat clé', 'Key result'),
    tx('État', 'Status'),
  ]
  // Headers and rows test the same `renommes` at the same position; moving one without the other
  // would shift every cell after it. Incoming and outgoing flows stay raw values here, while the
  // key result is joined into text, with the French blank before the colon or without it in
  // English.
  return {
    colonnes: colonnes.map(traduire),
    lignes: postes.map(({ rang, nom, operation, etape, entree, sortie, principal, regle }) => [
      rang,
      nom,
      ...(renommes ? [operation] : []),
      etape,
      entree,
      sortie,
      principal?.join(calculEnFrancais() ? ' : ' : ': ') ?? traduire(tx('à compléter', 'to be completed')),
      traduire(regle ? tx('réglé', 'set') : tx('à régler', 'to set')),
    ]),
  }
}

/** Every result of the line in one list. */
export function tableauResultatsLigne({ postes }: ModeleAtelier): TableauRapport {
  // One row per result, with the block and the calculation repeated on each. A calculator without
  // results still takes one row, so one with three results and one with none give four rows. A
  // block without calculators gives no row.
  const lignes = postes.flatMap(({ rang, nom, calculs }) =>
    calculs.flatMap((calcul) => {
      const resultats = calcul.resultats?.lignes ?? []
      const sans = [[traduire(tx('(non calculé)', '(not calculated)')), '—']]
      // Three cells are put in front of the name and value of the result, which makes the five
      // columns below.
      return (resultats.length > 0 ? resultats : sans).map((resultat) => [rang, nom, calcul.nom, ...resultat])
    }),
  )
  if (lignes.length === 0) return { colonnes: [], lignes: [] }
  const colonnes = [
    tx('N°', 'No.'),
    tx('Opération', 'Operation'),
    tx('Calcul', 'Calculation'),
    tx('Grandeur', 'Quantity'),
    tx('Valeur', 'Value'),
  ]
  return { colonnes: colonnes.map(traduire), lignes }
}
