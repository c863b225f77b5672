/** What the equipment screen shows, in the language of the calculation. */
import { tx } from '#commun/index.ts'
import {
  arrondiPair,
  deviseCatalogue,
  estManquant,
  nomBloc,
  plierTexte,
  textePerte,
  textePlage,
} from '#page/calculs/noyau/index.ts'
import {
  type Appareil,
  type Appareils,
  appareilsDeOperation,
  type OperationUnitaire,
  operationsParId,
} from '#page/catalogues/index.ts'
import type { BlocLigne } from '../bloc.ts'
import { type Apercus, scoreAjustement } from '../dimensionnement/apercus.ts'
import type { TaillePoste } from '../dimensionnement/poste.ts'
import type { PropositionAppareil } from '../dimensionnement/propositions.ts'
import { controleAppareilProduit, type ProduitEntrant, texteInadapte } from '../produits/compatibilite.ts'
import { dire, ecrire, enGras, enumerer, montrer, nombre, pourcent, recherche, type TexteGras } from './textes.ts'

/**
 * The functions below take this as a last parameter that defaults to the catalogue, so a caller
 * can supply its own operations.
 */
type Operations = ReadonlyMap<string, OperationUnitaire>

/**
 * The tone follows the diagnosis: 'avt' for oversized, 'inf' for several units in parallel, 'ok'
 * for the rest.
 */
export interface Puce {
  ton: 'ok' | 'inf' | 'avt'
  icone: string
  texte: string
  /** What stands behind it. */
  titre: string
}

/** How well a machine is used; an estimate, marked "≈", while stations still lack theirs. */
export function puceUtilisation(taille: TaillePoste | null | undefined, unite: string, exact: boolean): Puce | null {
  // Without a preview or a rate there is no chip at all, so that an unknown use is not mistaken
  // for a use of zero.
  if (!taille || estManquant(taille.taux_utilisation)) return null
  // The rate is a fraction: 0.72 is passed on as 72, with "≈" in front when `exact` is false. The
  // same flag picks the second sentence of the title, so mark and explanation agree.
  const pct = (exact ? '' : '≈ ') + pourcent(taille.taux_utilisation * 100)
  const titre = [
    ecrire(
      tx(
        'Capacité requise %s pour une capacité installée %s.',
        'Required capacity %s for an installed capacity of %s.',
      ),
      `${nombre(taille.besoin)} ${unite}`,
      `${nombre(taille.capacite_installee)} ${unite}`,
    ),
    exact
      ? dire(
          tx(
            "Tous les postes sont équipés : c'est le calcul définitif.",
            'All stations have their equipment: this is the final calculation.',
          ),
        )
      : dire(
          tx(
            'Estimation : les postes encore sans appareil sont comptés avec la machine de référence de leur opération.',
            'Estimate: stations still without equipment count with the reference machine of their operation.',
          ),
        ),
  ].join(' ')
  // Only the label, tone and icon differ between the cases; the percentage and the title are
  // shared. A diagnosis that neither test catches ends in the plain 'ok' chip.
  if (taille.diagnostic === 'surdimensionne')
    return {
      ton: 'avt',
      icone: 'triangle-exclamation',
      texte: ecrire(tx('Utilisation %s — surdimensionné', 'Utilisation %s — oversized'), pct),
      titre,
    }
  if (taille.diagnostic === 'multiple')
    return {
      ton: 'inf',
      icone: 'layer-group',
      texte: ecrire(tx('%d unités en parallèle — %s', '%d units in parallel — %s'), taille.n_unites, pct),
      titre,
    }
  return { ton: 'ok', icone: 'circle-check', texte: ecrire(tx('Utilisation %s', 'Utilisation %s'), pct), titre }
}

/**
 * carteAppareil fills what depends on the machine and its preview; choixAppareils adds `retenu`,
 * `rang`, `inadapte` and `mots`, which depend on the station, the product or the suggestions.
 */
export interface CarteAppareil {
  id: string
  /** It is the machine of the station. */
  retenu: boolean
  /**
   * False as well when the machine has no preview, so the switch that hides oversized machines
   * leaves such a card in place.
   */
  surdimensionne: boolean
  /** "Proposition n° 1". */
  rang: string | null
  nom: string
  type: string
  /** Drawing. */
  silhouette: string
  puce: Puce | null
  /** Why it cannot take the product that arrives. */
  inadapte: string | null
  capacite: string
  perte: string
  marche: string
  cout: string | null
  /** What of the described need it answers. */
  mots: string | null
  /** Folded, for the search by name. */
  rech: string
}

/**
 * A null title stands for a list without heading, used when there are no suggestions to set the
 * other machines apart from.
 */
interface Section {
  titre: string | null
  cartes: CarteAppareil[]
}

/**
 * Holds the full choice, before any search: filtrerSections narrows the sections afterwards, while
 * the count of usable machines and the label of the switch stay as computed here.
 */
export interface ChoixAppareils {
  /** The station, and what its operation does. */
  nom: string
  description: string
  n_utilisables: string
  sections: Section[]
  /** The candidates have previews to sort by. */
  tri_visible: boolean
  /** Label of the switch that hides oversized machines; null when there is none. */
  masquer: string | null
}

export interface DemandeChoix {
  bloc: BlocLigne
  appareils: Appareils
  /** What arrives at the station. */
  produit: ProduitEntrant
  /**
   * When null, the cards have no chips, the sort control is hidden and the other machines keep the
   * catalogue order whatever `tri` says.
   */
  apercus: Apercus | null
  propositions: readonly PropositionAppareil[]
  /** By fit, or in the order of the catalogue. */
  tri: 'ajustement' | 'registre'
}

/** The machines to choose from for one station. */
export function choixAppareils(
  { bloc, appareils, produit, apercus, propositions, tri }: DemandeChoix,
  operations: Operations = operationsParId(),
): ChoixAppareils {
  // Undefined for a type the catalogue does not know, in which case the description is empty.
  const operation = operations.get(bloc.type)
  const candidats = appareilsDeOperation(bloc.type, appareils)
  // These previews are keyed by machine id, one for each candidate at this station. lignePoste
  // reads its previews by station uid instead, so the two kinds of map cannot be exchanged.
  const taille = (fiche: Appareil) => apercus?.apercus.get(fiche.id)
  // `rang` and `mots` are given for suggestions only; a card of the second section gets null for
  // both.
  const carte = (fiche: Appareil, rang?: number, mots?: readonly string[]): CarteAppareil => ({
    ...carteAppareil(fiche, taille(fiche), apercus?.exact ?? false),
    retenu: fiche.id === bloc.appareil,
    rang: rang === undefined ? null : ecrire(tx('Proposition n° %d', 'Suggestion no. %d'), rang),
    inadapte: texteInadapte(controleAppareilProduit(fiche, produit)),
    mots: mots?.length ? ecrire(tx('Correspond à : %s', 'Matches: %s'), mots.join(', ')) : null,
  })
  // A suggested machine is taken out of the remaining ones, so that it does not appear in both
  // sections.
  const proposes = new Set(propositions.map(({ appareil }) => appareil.id))
  // filter returns a new array, which is what allows the sort below to work in place without
  // reordering `candidats`.
  const autres = candidats.filter(({ id }) => !proposes.has(id))
  // Best score first, hence `b` before `a`. Suggestions are not sorted: their order is their
  // number.
  if (tri === 'ajustement' && apercus)
    autres.sort((a, b) => comparer(scoreAjustement(taille(b)), scoreAjustement(taille(a))))

  // The first section is present even without suggestions, with no cards in it; filtrerSections
  // removes sections that are empty.
  const sections = [
    {
      titre: dire(tx("Ce que l'application propose", 'What the application suggests')),
      cartes: propositions.map(({ appareil, mots }, i) => carte(appareil, i + 1, mots)),
    },
    {
      titre:
        propositions.length > 0
          ? dire(tx('Les autres appareils de cette opération', 'The other equipment for this operation'))
          : null,
      cartes: autres.map((fiche) => carte(fiche)),
    },
  ]
  // Counted over the candidates of the operation, before any search. None gives no switch, one
  // gives the singular label, and from two on the label carries the number.
  const surdimensionnes = candidats.filter((fiche) => taille(fiche)?.diagnostic === 'surdimensionne').length
  return {
    nom: dire(nomBloc(bloc, operation)),
    description: dire(operation?.description ?? ''),
    n_utilisables: ecrire(
      tx('%d appareil(s) utilisable(s) pour cette opération.', '%d machine(s) can do this operation.'),
      candidats.length,
    ),
    sections,
    tri_visible: apercus !== null,
    masquer:
      surdimensionnes === 0
        ? null
        : surdimensionnes === 1
          ? dire(tx('Masquer le surdimensionné', 'Hide the oversized one'))
          : ecrire(tx('Masquer les %d surdimensionnés', 'Hide the %d oversized ones'), surdimensionnes),
  }
}

/** Two infinities are alike: their difference is no number. */
const comparer = (a: number, b: number): number => (a === b ? 0 : a - b)

/** What is left of the sections; machines that cannot take the product come last in theirs. */
export function filtrerSections(
  sections: readonly Section[],
  { cherche = '', sansSurdimensionnes = false }: { cherche?: string; sansSurdimensionnes?: boolean },
): Section[] {
  // The test runs on `rech`, which is already folded, so a field added to the search must be
  // folded in carteAppareil too.
  const trouve = recherche(cherche)
  return sections
    .map(({ titre, cartes }) => {
      const gardees = cartes.filter(
        ({ rech, surdimensionne }) => trouve(rech) && !(sansSurdimensionnes && surdimensionne),
      )
      // Two passes keep the earlier order within each half: A, B (unsuitable), C becomes A, C, B.
      // The sort by fit therefore survives, and the sections passed in are not changed.
      return { titre, cartes: [...gardees.filter((c) => !c.inadapte), ...gardees.filter((c) => c.inadapte)] }
    })
    .filter(({ cartes }) => cartes.length > 0)
}

const CONTINUE = tx('continue', 'continuous')
const PAR_CHARGES = tx('par charges', 'batch')

/**
 * Any mode other than 'continu' reads as batch.
 */
export const texteMarche = ({ mode }: Pick<Appareil, 'mode'>): string =>
  dire(mode === 'continu' ? CONTINUE : PAR_CHARGES)

/**
 * Null only when every bound of the cost is missing; a single known bound is still given to
 * textePlage.
 */
export const texteCout = ({ cout }: Pick<Appareil, 'cout'>): string | null =>
  cout.every(estManquant) ? null : montrer(textePlage(cout, deviseCatalogue))

/**
 * The part of a card that needs no station. The omitted fields are those the caller must add, so
 * the compiler reports one that is forgotten.
 */
function carteAppareil(
  fiche: Appareil,
  taille: TaillePoste | undefined,
  exact: boolean,
): Omit<CarteAppareil, 'retenu' | 'rang' | 'inadapte' | 'mots'> {
  // The search text joins the catalogue's own name and type with the ones in the language shown,
  // plus the manufacturers, so a machine is found by either wording.
  const [nom, type] = [dire(fiche.nom), dire(fiche.type)]
  return {
    id: fiche.id,
    surdimensionne: taille?.diagnostic === 'surdimensionne',
    nom,
    type,
    silhouette: fiche.silhouette,
    puce: puceUtilisation(taille, fiche.unite, exact),
    capacite: montrer(textePlage(fiche.capacite, fiche.unite)),
    perte: montrer(textePerte(fiche)),
    marche: texteMarche(fiche),
    cout: texteCout(fiche),
    rech: plierTexte([fiche.nom, fiche.type, ...fiche.constructeurs, nom, type]),
  }
}

/** One station and the machine it has, if any. */
export interface LignePoste {
  uid: string
  rang: number
  nom: string
  /** The operation, where the station has a name of its own. */
  sous: string | null
  appareil: string | null
  /** Capacity and loss of the machine. */
  details: string
  puce: Puce | null
}

/**
 * Everything about the machine depends on finding its id in `appareils`: otherwise `appareil` and
 * `puce` are null and `details` is empty.
 */
export function lignePoste(
  bloc: BlocLigne,
  rang: number,
  appareils: Appareils,
  apercus: Apercus | null,
  operations: Operations = operationsParId(),
): LignePoste {
  const operation = operations.get(bloc.type)
  const nom = dire(nomBloc(bloc, operation))
  // Falls back on the raw type when the operation is unknown. Both names go through dire before
  // they are compared, so `sous` stays null when the station simply bears the name of its
  // operation.
  const nomOperation = dire(operation?.nom ?? bloc.type)
  const fiche = appareils.get(bloc.appareil ?? '')
  return {
    uid: bloc.uid,
    rang,
    nom,
    sous: nomOperation === nom ? null : nomOperation,
    appareil: fiche ? dire(fiche.nom) : null,
    details: fiche
      ? ecrire(
          tx('%s · perte %s %%', '%s · loss %s %%'),
          textePlage(fiche.capacite, fiche.unite),
          nombre(fiche.perte[1], 1),
        )
      : '',
    puce: fiche ? puceUtilisation(apercus?.apercus.get(bloc.uid), fiche.unite, apercus?.exact ?? false) : null,
  }
}

/**
 * A station counts once it has a machine id. With 3 of 4 equipped the gauge is 75; an empty line
 * gives 0, which avoids dividing zero by zero.
 */
export function avancementAppareils(blocs: readonly BlocLigne[]): { texte: string; jauge: number } {
  const equipes = blocs.filter(({ appareil }) => appareil).length
  return {
    texte: ecrire(tx('%d appareil(s) retenu(s) sur %d', '%d of %d selected'), equipes, blocs.length),
    jauge: blocs.length > 0 ? arrondiPair((100 * equipes) / blocs.length) : 0,
  }
}

/** What keeps the line from being sized; null when every station has its machine. */
export function controleAppareils(
  blocs: readonly BlocLigne[],
  operations: Operations = operationsParId(),
): TexteGras | null {
  // Uses the same test as avancementAppareils, so this is null when its gauge is full. An empty
  // line gives null as well, since nothing is missing from it.
  const manquants = blocs.filter(({ appareil }) => !appareil).map((bloc) => nomBloc(bloc, operations.get(bloc.type)))
  if (manquants.length === 0) return null
  return enGras(
    tx(
      'Un appareil doit être retenu pour <b>chaque</b> opération avant de passer au dimensionnement. Il en manque %d : %s.',
      'Equipment must be selected for <b>every</b> operation before sizing. %d missing: %s.',
    ),
    manquants.length,
    enumerer(manquants),
  )
}
