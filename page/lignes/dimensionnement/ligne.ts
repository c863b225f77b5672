/** The sizing of a whole line: material balance, machines, bottleneck, energy, water, cost. */
import { tx } from '#commun/index.ts'
import {
  estManquant,
  finiOuNul,
  nomBloc,
  produitPrecis,
  sommeCompensee,
  traduire,
  traduireFormat,
} from '#page/calculs/noyau/index.ts'
import {
  type Appareil,
  type Appareils,
  appareilsParId,
  type OperationUnitaire,
  operationsParId,
} from '#page/catalogues/index.ts'
import type { BlocLigne } from '../bloc.ts'
import {
  APPORT_PROPOSE,
  apportDuPoste,
  type FluxLigne,
  type FluxPoste,
  fluxLigne,
  masseVolumiquePoste,
  PERTE_ABSENTE,
  PERTE_MESUREE,
  parametresPoste,
  perteDuPoste,
} from './matiere.ts'
import {
  type NiveauPerte,
  type ParametresDimensionnement,
  parametresDimensionnement,
  verifierParametres,
} from './parametres.ts'
import { dimensionnerPoste, disponibiliteAppareil, type TaillePoste } from './poste.ts'
import { typeUnite, versKg, versUnite } from './unites.ts'

/** One station of a sized line. Names and sources are French, for the screens to translate. */
export interface PosteDimensionne extends TaillePoste {
  /** From 1. */
  rang: number
  /**
   * Ties the figures back to the block on the line; names may repeat.
   */
  uid: string
  nom: string
  operation: string
  etape: string | null
  appareil: string
  appareil_id: string
  unite: string
  /**
   * A `stock` has no hourly rate, so its `capacite_ligne` is infinite.
   */
  type_unite: 'flux' | 'stock'
  /** kg per day; the addition is not in it. */
  entree_jour: number
  sortie_jour: number
  /**
   * Counted on what enters and on the addition: 1% of 9,800 + 4,900 is 147.
   */
  perte_jour: number
  /** % of what the station treats, the addition included. */
  perte_pct: number
  perte_source: string
  /**
   * The range given by the sheet, kept even when a loss entered by the user replaces it.
   */
  perte_plage: Appareil['perte']
  apport_jour: number
  /** % of `entree_jour`. */
  apport_pct: number
  apport_source: string
  /** What a proposed addition rests on. */
  apport_ref: string | null
  /** The operation gathers ingredients. */
  formule: boolean
  /** What leaves the station, % of the raw material. */
  rendement_cumule: number
  /** kg/h */
  debit_entree: number
  masse_volumique: number
  masse_volumique_source: 'poste' | 'ligne'
  /** Availability, 0 to 1. */
  trs: number
  /**
   * The two ends of the sheet's capacity range, in `unite`; null where an end is not finite.
   */
  capacite_min: number | null
  capacite_max: number | null
  /** kWh */
  energie_jour: number | null
  /** L */
  eau_jour: number | null
  /**
   * Price of one machine times the number of units, null where the sheet has no price.
   */
  cout_min: number | null
  cout_max: number | null
  /** Raw material per day that this station lets the line take; infinite for a storage, null once saved. */
  capacite_ligne: number | null
}

/** The station that limits the line. */
export interface Goulot {
  rang: number
  nom: string
  appareil: string
  /** Its utilisation, 0 to 1. */
  taux: number | null
  /**
   * Finite, since a line limited by nothing has no `Goulot` at all.
   */
  capacite_ligne: number
}

/** Masses in kg per day. */
export interface LigneDimensionnee {
  /**
   * Tells the two results apart: once it is checked, the stations and their figures can be read
   * without a null test.
   */
  ok: true
  erreurs: []
  params: ParametresDimensionnement
  blocs: readonly BlocLigne[]
  entree_jour: number
  sortie_jour: number
  pertes_jour: number
  apports_jour: number
  /** % that the losses leave; additions do not count. */
  rendement_matiere: number
  /** Finished product, % of the raw material; additions may take it above 100. */
  rendement_global: number
  /** Null without a target. */
  rendement_atteint: boolean | null
  /** kg/h */
  debit_entree: number
  debit_sortie: number
  postes: PosteDimensionne[]
  goulot: Goulot | null
  perte_niveau: NiveauPerte
  n_pertes_mesurees: number
  n_pertes_absentes: number
  /**
   * Infinite when the line has only storages, null when no station has a known capacity.
   */
  capacite_max_ligne: number | null
  energie_jour: number | null
  eau_jour: number | null
  cout_min: number | null
  cout_max: number | null
  /**
   * Each count is the length of the list beside it. The lists hold names, so two stations of the
   * same name appear twice.
   */
  n_surdimensionnes: number
  surdimensionnes: string[]
  n_multiples: number
  multiples: string[]
  n_apports: number
  apports: string[]
  apports_proposes: { nom: string; pct: number; ref: string | null }[]
  /** Stations that gather ingredients and have no addition. */
  n_formule_muets: number
  formule_muets: string[]
}

/**
 * `postes` exists on both sides, so `resultat.postes?.` works before `ok` is checked.
 */
export type ResultatDimensionnement = LigneDimensionnee | { ok: false; erreurs: string[]; postes: null }

/** The operations that gather ingredients. */
export const operationsFormule: readonly string[] = ['melange_op', 'emulsification_op']

/**
 * Takes the id of an operation, not its displayed name.
 */
export const estOperationFormule = (operation: string): boolean => operationsFormule.includes(operation)

/**
 * Checks come first, from the plainest cause to the subtlest: empty line, missing machines, wrong
 * parameters, zero yield. The balance is then computed once for the whole line, each station is
 * sized from its share of it, and `assembler` adds up the results. Expected failures come back as
 * messages in the current language; nothing is thrown for them.
 */
export function dimensionnerLigne(
  blocs: readonly BlocLigne[],
  operations: ReadonlyMap<string, OperationUnitaire> = operationsParId(),
  appareils: Appareils = appareilsParId(),
  parametres: ParametresDimensionnement = parametresDimensionnement(),
): ResultatDimensionnement {
  if (blocs.length === 0) return echec(traduire(LIGNE_VIDE))
  // Stations without a known machine drop out here, and the difference in length gives their
  // number. Past that check `postes` has one entry per block, in the same order, which the indexes
  // below rely on.
  const postes = blocs.flatMap((bloc) => {
    const fiche = appareils.get(bloc.appareil ?? '')
    if (!fiche) return []
    return {
      bloc,
      fiche,
      perte: perteDuPoste(bloc.uid, fiche, parametres),
      apport: apportDuPoste(bloc.uid, parametres),
    }
  })
  if (postes.length < blocs.length) return echec(traduireFormat(APPAREILS_MANQUANTS, blocs.length - postes.length))
  // Must pass before any figure is computed: the sizing divides by the daily duration, for one.
  const erreurs = verifierParametres(parametres)
  if (erreurs.length > 0) return echec(...erreurs)
  // Losses and additions are held in % everywhere else; the balance takes fractions, so 2% becomes
  // 0.02.
  const flux = fluxLigne(
    postes.map(({ perte, apport }) => ({ perte: perte.pct / 100, apport: apport.pct / 100 })),
    parametres,
  )
  if (!flux) return echec(traduire(RENDEMENT_NUL))

  // The flows are read by position, in the order the stations were passed in. The cast only tells
  // the type checker that the index is in range.
  const dimensionnes = postes.map((poste, i) =>
    dimensionner({ ...poste, rang: i + 1, flux: flux.postes[i] as FluxPoste }, flux.entree, operations, parametres),
  )
  return assembler(dimensionnes, flux, blocs, parametres)
}

const LIGNE_VIDE = tx(
  'Le procédé est vide : aucune opération à dimensionner.',
  'The process is empty: there is no operation to size.',
)
const APPAREILS_MANQUANTS = tx(
  'Un appareil doit être retenu pour chaque opération (%d manquant(s)).',
  'A machine must be selected for each operation (%d missing).',
)
const RENDEMENT_NUL = tx(
  'Le rendement cumulé de la ligne est nul : objectif inatteignable.',
  'The cumulative yield of the line is zero: the target cannot be reached.',
)

const echec = (...erreurs: string[]): ResultatDimensionnement => ({ ok: false, erreurs, postes: null })

/**
 * What is known of a station before it is sized: its block, its sheet, and its share of the
 * balance.
 */
interface PosteRetenu {
  rang: number
  bloc: BlocLigne
  fiche: Appareil
  perte: ReturnType<typeof perteDuPoste>
  apport: ReturnType<typeof apportDuPoste>
  flux: FluxPoste
}

/**
 * Turns the daily flow of a station into machines, then into consumption, cost and the raw
 * material it lets in. `parametres` holds for the whole line; `duPoste` is the version for this
 * station, used wherever a unit is converted.
 */
function dimensionner(
  { rang, bloc, fiche, perte, apport, flux }: PosteRetenu,
  entreeLigne: number,
  operations: ReadonlyMap<string, OperationUnitaire>,
  parametres: ParametresDimensionnement,
): PosteDimensionne {
  // May be undefined when the type is not in the catalogue; the type itself then serves as the
  // name of the operation and the stage is null.
  const operation = operations.get(bloc.type)
  const { unite } = fiche
  const type_unite = typeUnite(unite)
  const duPoste = parametresPoste(bloc.uid, parametres)
  const trs = disponibiliteAppareil(fiche, parametres)
  // The machine has to take the addition as well, so it is sized on 14,700 kg when 9,800 enter and
  // 4,900 are added.
  const traite = flux.entree + flux.apport
  const taille = dimensionnerPoste(traite, fiche, trs, duPoste)
  // What the installed machines really pass in kg/h, once their availability is counted: 2,000
  // kg/h at 90% give 1,800.
  const debitInstalle = versKg(taille.capacite_installee, unite, duPoste) * trs
  // Consumption follows what enters, without the addition. Energy is counted per tonne, or per
  // thousand units for a machine rated in u/h: 10,000 kg in units of 0.25 kg make 40 thousands.
  const tonnes = flux.entree / 1000
  const milliers = versUnite(flux.entree, unite, duPoste) / 1000
  // Keeps a missing value null instead of letting it become 0 in the product.
  const fois = (valeur: number | null, facteur: number) => (estManquant(valeur) ? null : valeur * facteur)
  // `capacite_ligne` brings the station's own capacity back to raw material at the head of the
  // line, so that stations can be compared. With 18,000 kg a day installed and 15,000 treated for
  // 10,000 entering, the line can take 18,000 × 10,000 / 15,000 = 12,000.
  return {
    rang,
    uid: bloc.uid,
    nom: nomBloc(bloc, operation),
    operation: operation?.nom ?? bloc.type,
    etape: operation?.etape ?? null,
    appareil: fiche.nom,
    appareil_id: fiche.id,
    unite,
    type_unite,
    entree_jour: flux.entree,
    sortie_jour: flux.sortie,
    perte_jour: flux.perte,
    perte_pct: perte.pct,
    perte_source: perte.source,
    perte_plage: fiche.perte,
    apport_jour: flux.apport,
    apport_pct: apport.pct,
    apport_source: apport.source,
    apport_ref: apport.ref ?? null,
    formule: estOperationFormule(bloc.type),
    rendement_cumule: flux.cumul * 100,
    debit_entree: flux.entree / parametres.duree,
    masse_volumique: duPoste.masse_volumique,
    masse_volumique_source: masseVolumiquePoste(bloc.uid, parametres).source,
    trs,
    ...taille,
    capacite_min: finiOuNul(fiche.capacite[0]),
    capacite_max: finiOuNul(fiche.capacite[1]),
    energie_jour: fois(fiche.energie, unite === 'u/h' ? milliers : tonnes),
    eau_jour: fois(fiche.eau, tonnes),
    cout_min: fois(fiche.cout[0], taille.n_unites),
    cout_max: fois(fiche.cout[1], taille.n_unites),
    capacite_ligne: type_unite === 'stock' ? Infinity : (debitInstalle * parametres.duree * entreeLigne) / traite,
  }
}

/**
 * Adds up the sized stations. The mass entering, the mass leaving and the global yield come
 * straight from the balance, the rest from the stations.
 */
function assembler(
  postes: PosteDimensionne[],
  flux: FluxLigne,
  blocs: readonly BlocLigne[],
  params: ParametresDimensionnement,
): LigneDimensionnee {
  const rendement_global = flux.rendement * 100
  const { rendement_cible, duree, perte_niveau } = params
  // Names of the stations that pass a test, in line order.
  const noms = (garde: (poste: PosteDimensionne) => boolean) => postes.filter(garde).map(({ nom }) => nom)
  const surdimensionnes = noms(({ diagnostic }) => diagnostic === 'surdimensionne')
  const multiples = noms(({ n_unites }) => n_unites > 1)
  const apports = noms(({ apport_jour }) => apport_jour > 0)
  // An addition entered as 0 counts as none, so such a station is still reported.
  const formule_muets = noms(({ formule, apport_jour }) => formule && apport_jour <= 0)
  // `rendement_matiere` multiplies the shares kept by the stations, 0.98 × 0.99 = 97.02%, so
  // additions cannot hide a loss. `rendement_atteint` compares the target with the global yield
  // instead, which additions do raise. `trouverGoulot` fills in both the bottleneck and the
  // capacity of the line.
  return {
    ok: true,
    erreurs: [],
    params,
    blocs,
    entree_jour: flux.entree,
    sortie_jour: flux.sortie,
    pertes_jour: sommeCompensee(postes.map(({ perte_jour }) => perte_jour)),
    apports_jour: sommeCompensee(postes.map(({ apport_jour }) => apport_jour)),
    rendement_matiere: produitPrecis(postes.map(({ perte_pct }) => 1 - perte_pct / 100)) * 100,
    rendement_global,
    rendement_atteint: estManquant(rendement_cible) ? null : rendement_global >= rendement_cible,
    debit_entree: flux.entree / duree,
    debit_sortie: flux.sortie / duree,
    postes,
    ...trouverGoulot(postes),
    perte_niveau: perte_niveau ?? 'typique',
    n_pertes_mesurees: noms(({ perte_source }) => perte_source === PERTE_MESUREE).length,
    n_pertes_absentes: noms(({ perte_source }) => perte_source === PERTE_ABSENTE).length,
    energie_jour: total(postes, 'energie_jour'),
    eau_jour: total(postes, 'eau_jour'),
    cout_min: total(postes, 'cout_min'),
    cout_max: total(postes, 'cout_max'),
    n_surdimensionnes: surdimensionnes.length,
    surdimensionnes,
    n_multiples: multiples.length,
    multiples,
    n_apports: apports.length,
    apports,
    apports_proposes: postes
      .filter(({ apport_source }) => apport_source === APPORT_PROPOSE)
      .map(({ nom, apport_pct, apport_ref }) => ({ nom, pct: apport_pct, ref: apport_ref })),
    n_formule_muets: formule_muets.length,
    formule_muets,
  }
}

/** The smaller capacity first. Two that differ by their rounding are alike: the losses before a station leave some. */
export const comparerCapacites = (a: number, b: number): number =>
  a === b || Math.abs(a - b) < 1e-9 * Math.min(a, b) ? 0 : a - b

/** The station that lets the least raw material into the line, the first one on ties. */
function trouverGoulot(postes: readonly PosteDimensionne[]): Pick<LigneDimensionnee, 'goulot' | 'capacite_max_ligne'> {
  // Stations without a known capacity are left out rather than ranked as zero. The sort is stable,
  // so among equal capacities the station nearest the head of the line stays first.
  const [poste] = postes
    .flatMap(({ capacite_ligne, ...poste }) => (estManquant(capacite_ligne) ? [] : { ...poste, capacite_ligne }))
    .sort((a, b) => comparerCapacites(a.capacite_ligne, b.capacite_ligne))
  if (!poste) return { goulot: null, capacite_max_ligne: null }
  const { rang, nom, appareil, taux_utilisation, capacite_ligne } = poste
  // The smallest capacity is infinite only if all the others are: nothing limits the line, which
  // differs from knowing nothing about it.
  if (!Number.isFinite(capacite_ligne)) return { goulot: null, capacite_max_ligne: capacite_ligne }
  return { goulot: { rang, nom, appareil, taux: taux_utilisation, capacite_ligne }, capacite_max_ligne: capacite_ligne }
}

/** Null when no station has a value. */
function total(
  postes: readonly PosteDimensionne[],
  champ: 'energie_jour' | 'eau_jour' | 'cout_min' | 'cout_max',
): number | null {
  // Stations without a value are skipped, so a total may cover only part of the line: energy known
  // at 200 and 120 kWh and missing at a third station gives 320.
  const valeurs = postes.map((poste) => poste[champ]).filter((valeur) => valeur !== null)
  return valeurs.length > 0 ? sommeCompensee(valeurs) : null
}
