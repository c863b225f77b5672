/**
 * A result of a project file goes into charts and tables as it is: one text where a number belongs, and the line is
 * calculated again.
 */
import { estObjet } from '#commun/index.ts'
import type { Goulot, LigneDimensionnee, PosteDimensionne } from '../dimensionnement/ligne.ts'

/**
 * Tests only answer true or false, and the builders below combine them, so one call checks a whole
 * nested result.
 */
type Test = (valeur: unknown) => boolean

/**
 * Null passes before the inner test runs, but undefined does not: `ouNul(texte)` refuses a field
 * that is absent.
 */
const ouNul =
  (test: Test): Test =>
  (valeur) =>
    valeur === null || test(valeur)
/** JSON has no infinity: it is null there. */
const nombre = ouNul(Number.isFinite)
const texte: Test = (valeur) => typeof valeur === 'string'
const booleen: Test = (valeur) => typeof valeur === 'boolean'
/**
 * An empty array passes, and one bad element refuses the whole list: with `nombre`, [1, null]
 * passes and [1, 'x'] fails.
 */
const liste =
  (test: Test): Test =>
  (valeur) =>
    Array.isArray(valeur) && valeur.every(test)
/**
 * The Record type demands a test for each key of T, optional ones included, so a field added to T
 * does not compile until it is tested here. Fields of the value that have no test are ignored and
 * stay in it.
 */
const fiche =
  <T>(tests: Record<keyof T & string, Test>): Test =>
  (valeur) =>
    estObjet(valeur) && Object.entries<Test>(tests).every(([champ, test]) => test(valeur[champ]))

/**
 * Checks kinds only: no range, no length of `perte_plage`, no set of allowed texts. A number that
 * passes may still be null.
 */
const estPoste = fiche<PosteDimensionne>({
  rang: nombre,
  uid: texte,
  nom: texte,
  operation: texte,
  etape: ouNul(texte),
  appareil: texte,
  appareil_id: texte,
  unite: texte,
  type_unite: texte,
  entree_jour: nombre,
  sortie_jour: nombre,
  perte_jour: nombre,
  perte_pct: nombre,
  perte_source: texte,
  perte_plage: liste(nombre),
  apport_jour: nombre,
  apport_pct: nombre,
  apport_source: texte,
  apport_ref: ouNul(texte),
  formule: booleen,
  rendement_cumule: nombre,
  debit_entree: nombre,
  masse_volumique: nombre,
  masse_volumique_source: texte,
  trs: nombre,
  besoin: nombre,
  n_unites: nombre,
  capacite_unitaire: nombre,
  capacite_installee: nombre,
  taux_utilisation: nombre,
  duree_reelle: nombre,
  diagnostic: texte,
  capacite_min: nombre,
  capacite_max: nombre,
  energie_jour: nombre,
  eau_jour: nombre,
  cout_min: nombre,
  cout_max: nombre,
  capacite_ligne: nombre,
})

/**
 * `params` and `blocs` get a rough check because lireResultat rebuilds them with lireParametres
 * and lireBlocs, then compares the uids of the blocks with those of `postes`. That comparison
 * relies on `postes` having passed here.
 */
export const estLigneDimensionnee = fiche<LigneDimensionnee>({
  // Strictly true, so a sizing that failed is not taken back; lireEtatAssistant then opens no
  // screen beyond `production`.
  ok: (valeur) => valeur === true,
  erreurs: liste(texte),
  params: estObjet,
  blocs: Array.isArray,
  entree_jour: nombre,
  sortie_jour: nombre,
  pertes_jour: nombre,
  apports_jour: nombre,
  rendement_matiere: nombre,
  rendement_global: nombre,
  rendement_atteint: ouNul(booleen),
  debit_entree: nombre,
  debit_sortie: nombre,
  postes: liste(estPoste),
  goulot: ouNul(fiche<Goulot>({ rang: nombre, nom: texte, appareil: texte, taux: nombre, capacite_ligne: nombre })),
  perte_niveau: texte,
  n_pertes_mesurees: nombre,
  n_pertes_absentes: nombre,
  capacite_max_ligne: nombre,
  energie_jour: nombre,
  eau_jour: nombre,
  cout_min: nombre,
  cout_max: nombre,
  n_surdimensionnes: nombre,
  surdimensionnes: liste(texte),
  n_multiples: nombre,
  multiples: liste(texte),
  n_apports: nombre,
  apports: liste(texte),
  apports_proposes: liste(
    fiche<LigneDimensionnee['apports_proposes'][number]>({ nom: texte, pct: nombre, ref: ouNul(texte) }),
  ),
  n_formule_muets: nombre,
  formule_muets: liste(texte),
})
