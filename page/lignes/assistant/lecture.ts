/** What is usable of a state that comes from a project file: anything in it may be missing or wrong. */
import { estManquant, finiOuNul, formatR15 } from '#page/calculs/noyau/index.ts'
import type { ApportPropose, BlocLigne } from '../bloc.ts'
import type { Goulot, LigneDimensionnee, PosteDimensionne } from '../dimensionnement/ligne.ts'
import {
  type ParametresDimensionnement,
  type ParPoste,
  parametresDimensionnement,
  verifierParametres,
} from '../dimensionnement/parametres.ts'
import { nouvelUid } from '../edition.ts'
import { bornerChangementProduit } from '../produits/changement.ts'
import type { Ecran, EtatAssistant } from './etat.ts'

/** The messages of the last checks are not taken back: the screens make them anew. */
export function lireEtatAssistant(lu: unknown, vierge: EtatAssistant): EtatAssistant {
  if (!estRecord(lu)) return vierge
  const res = lireResultat(lu.res)
  const ecranMax = lireEcran(lu.ecranMax, res ? 5 : 3)
  return {
    ...vierge,
    ecran: lireEcran(lu.ecran, ecranMax),
    ecranMax,
    blocs: lireBlocs(lu.blocs),
    nom: typeof lu.nom === 'string' ? lu.nom : '',
    nomModifie: lu.nomModifie === true,
    procedeType: typeof lu.procedeType === 'string' ? lu.procedeType : null,
    p: lireParametres(lu.p),
    res,
  }
}

const lireEcran = (lu: unknown, max: Ecran): Ecran =>
  Number.isInteger(lu) ? (Math.min(max, Math.max(1, lu as number)) as Ecran) : 1

/** Unknown operations and fields of the Workshop stay; two stations never share a uid. */
export function lireBlocs(lus: unknown): BlocLigne[] {
  const uids = new Set<unknown>()
  return (Array.isArray(lus) ? lus : []).filter(estRecord).map(({ apport_propose, produit_change, ...lu }) => {
    const uid =
      lu.uid && typeof lu.uid === 'string' && !lu.uid.includes('|') && !uids.has(lu.uid) ? lu.uid : nouvelUid()
    uids.add(uid)
    const changement = bornerChangementProduit(produit_change)
    return {
      ...lu,
      uid,
      type: lireTexte(lu.type),
      nom: lireTexte(lu.nom),
      appareil: typeof lu.appareil === 'string' ? lu.appareil : null,
      calculs: lireCalculs(lu.calculs),
      ...(estApportPropose(apport_propose) && { apport_propose }),
      ...(changement && { produit_change: changement }),
    }
  })
}

const lireCalculs = (lus: unknown): BlocLigne['calculs'] =>
  Object.fromEntries(
    Object.entries(estRecord(lus) ? lus : {}).filter((entree): entree is [string, Record<string, unknown>] =>
      estRecord(entree[1]),
    ),
  )

/** The previous edition could write a number or a logical value where a text belongs. */
export function lireTexte(lu: unknown): string {
  if (typeof lu === 'number') return formatR15(lu)
  if (typeof lu === 'boolean') return String(lu).toUpperCase()
  return typeof lu === 'string' ? lu : ''
}

const VERIFIES = [
  'quantite',
  'quantite_unite',
  'duree',
  'marge',
  'plancher',
  'trs_manuel',
  'perte_niveau',
  'masse_unitaire',
  'masse_volumique',
  'masse_palette',
  'autonomie',
] as const satisfies (keyof ParametresDimensionnement)[]

/** A field that would fail the check gets its default: some are on no screen, where the user could correct them. */
export function lireParametres(lu: unknown): ParametresDimensionnement {
  const defauts = parametresDimensionnement()
  if (!estRecord(lu)) return defauts
  const utilisable = (champ: (typeof VERIFIES)[number]) =>
    !estManquant(lu[champ]) && verifierParametres({ ...defauts, trs_mode: 'manuel', [champ]: lu[champ] }).length === 0
  return {
    ...lu,
    ...defauts,
    ...Object.fromEntries(VERIFIES.filter(utilisable).map((champ) => [champ, lu[champ]])),
    mode: lu.mode === 'sortie' ? 'sortie' : 'entree',
    trs_mode: lu.trs_mode === 'manuel' ? 'manuel' : 'fiche',
    rendement_cible: finiOuNul(lu.rendement_cible),
    pertes: estRecord(lu.pertes) ? (lu.pertes as ParPoste) : {},
    apports: estRecord(lu.apports) ? (lu.apports as ParPoste) : {},
    masses_volumiques: estRecord(lu.masses_volumiques) ? (lu.masses_volumiques as ParPoste) : {},
    apports_proposes: Object.fromEntries(
      Object.entries(estRecord(lu.apports_proposes) ? lu.apports_proposes : {}).filter(
        (entree): entree is [string, ApportPropose] => estApportPropose(entree[1]),
      ),
    ),
  }
}

// A result goes into charts and tables as it is: one text where a number belongs, and it is calculated again.

type Test = (valeur: unknown) => boolean

const estRecord = (valeur: unknown): valeur is Readonly<Record<string, unknown>> =>
  typeof valeur === 'object' && valeur !== null && !Array.isArray(valeur)
const ouNul =
  (test: Test): Test =>
  (valeur) =>
    valeur === null || test(valeur)
/** JSON has no infinity: it is null there. */
const nombre = ouNul(Number.isFinite)
const texte: Test = (valeur) => typeof valeur === 'string'
const booleen: Test = (valeur) => typeof valeur === 'boolean'
const liste =
  (test: Test): Test =>
  (valeur) =>
    Array.isArray(valeur) && valeur.every(test)
const fiche =
  <T>(tests: Record<keyof T & string, Test>): Test =>
  (valeur) =>
    estRecord(valeur) && Object.entries<Test>(tests).every(([champ, test]) => test(valeur[champ]))

const testApportPropose = fiche<ApportPropose>({ pct: Number.isFinite, source: texte })
const estApportPropose = (valeur: unknown): valeur is ApportPropose => testApportPropose(valeur)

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

const estLigneDimensionnee = fiche<LigneDimensionnee>({
  ok: (valeur) => valeur === true,
  erreurs: liste(texte),
  params: estRecord,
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

function lireResultat(lu: unknown): LigneDimensionnee | null {
  if (!estLigneDimensionnee(lu)) return null
  const ligne = lu as LigneDimensionnee
  const blocs = lireBlocs(ligne.blocs)
  // one sized station for each of the line
  const complete = blocs.length === ligne.postes.length && blocs.every(({ uid }, i) => uid === ligne.postes[i]?.uid)
  return complete && blocs.length > 0 ? { ...ligne, params: lireParametres(ligne.params), blocs } : null
}
