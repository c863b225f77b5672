/** A Workshop line with every calculator worked out once: what its report, figures and workbook rest on. */
import { tx } from '#commun/index.ts'
import {
  calculateurs,
  type DefinitionCalcul,
  executerCalcul,
  graphesCalcul,
  type Valeurs,
} from '#page/calculs/index.ts'
import { fmtGrapheCalcul, langueCalcul, nomBloc, type Saisie, traduire } from '#page/calculs/noyau/index.ts'
import { libelleChamp, optionsChamp } from '#page/calculs/vues.ts'
import { etapesParId, operationsParId } from '#page/catalogues/index.ts'
import {
  type BlocAtelier,
  type ContexteProcede,
  nomProduitContexte,
  normaliserBlocs,
  type ProprietesFluide,
  propagerFlux,
  proprietesFluide,
} from '#page/lignes/index.ts'
import type { TableauRapport } from './modele.ts'
import { tableauGrandeurValeur } from './textes.ts'

export interface CalculAtelier {
  id: string
  nom: string
  ok: boolean
  /** Empty when there is none. */
  graphe: string
  /** Why there is no result. */
  erreur: string | null
  params: TableauRapport
  resultats: TableauRapport | null
}

/** One block of the line. Names are in the language of the report. */
export interface PosteAtelier {
  /** From 1. */
  rang: number
  nom: string
  operation: string
  etape: string
  couleur: string
  /** The user confirmed its values. */
  regle: boolean
  /** kg/h */
  entree: number | null
  sortie: number | null
  /** The first result, as quantity and value. */
  principal: readonly [grandeur: string, valeur: string] | null
  calculs: CalculAtelier[]
}

export interface ModeleAtelier {
  nom: string
  contexte: { produit: string; debit: number | null; props: ProprietesFluide | null }
  postes: PosteAtelier[]
  /** Into each block, then out of the last one, kg/h; null where it is unknown. */
  flux: (number | null)[]
  /** Process steps that the operations belong to. */
  n_etapes: number
  /** What leaves the line, % of what enters it. */
  rendement: number | null
  blocs: BlocAtelier[]
}

/** Without a context no flow is known. */
export function modeleAtelier(
  lus: readonly BlocAtelier[],
  contexte: ContexteProcede | null,
  nom: string,
): ModeleAtelier {
  const connus = normaliserBlocs(lus, contexte)
  const { blocs, flux }: { blocs: BlocAtelier[]; flux: (number | null)[] } = contexte
    ? propagerFlux(connus, contexte)
    : { blocs: connus, flux: [null, ...connus.map(() => null)] }
  const [entree, sortie] = [flux[0] ?? null, flux.at(-1) ?? null]
  const postes = blocs.map((bloc, i) => lirePoste(bloc, i + 1, flux[i] ?? null, flux[i + 1] ?? null))
  return {
    nom,
    contexte: {
      produit: contexte ? nomProduitContexte(contexte) : traduire(tx('Eau', 'Water')),
      debit: contexte?.debit ?? null,
      props: contexte ? contexte.props : proprietesFluide('eau'),
    },
    postes,
    flux,
    n_etapes: new Set(postes.flatMap(({ etape }) => etape || [])).size,
    rendement: entree && sortie !== null ? (100 * sortie) / entree : null,
    blocs,
  }
}

function lirePoste(bloc: BlocAtelier, rang: number, entree: number | null, sortie: number | null): PosteAtelier {
  const operation = operationsParId().get(bloc.type)
  const calculs = (operation?.calculs ?? []).flatMap((id) => {
    const calcul = calculateurs.get(id)
    return calcul ? calculer(calcul, bloc.calculs[id] ?? {}) : []
  })
  const [grandeur, valeur] = calculs[0]?.resultats?.lignes[0] ?? []
  return {
    rang,
    nom: traduire(nomBloc(bloc, operation)),
    operation: traduire(operation?.nom ?? bloc.type),
    etape: traduire(etapesParId().get(operation?.etape ?? '')?.nom ?? ''),
    couleur: operation?.couleur || '#0D9488',
    regle: bloc.vu,
    entree,
    sortie,
    principal: grandeur == null ? null : [String(grandeur), String(valeur)],
    calculs,
  }
}

function calculer(calcul: DefinitionCalcul, valeurs: Valeurs): CalculAtelier {
  const { r, sorties } = executerCalcul(calcul.id, valeurs)
  const champs = calcul.champs.map(
    (champ) => [libelleChamp(champ, calcul.guide, langueCalcul()), texteSaisie(champ, valeurs[champ.id])] as const,
  )
  return {
    id: calcul.id,
    nom: traduire(calcul.nom),
    ok: r.ok,
    graphe: r.ok ? (graphesCalcul.get(calcul.graphe ?? '')?.(r, langueCalcul()) ?? '') : '',
    erreur: r.ok ? null : r.erreur || traduire(tx('Données incomplètes ou invalides.', 'Incomplete or invalid data.')),
    params: tableauGrandeurValeur(champs, [tx('Paramètre', 'Parameter'), tx('Valeur', 'Value')]),
    resultats: r.ok
      ? tableauGrandeurValeur(sorties.map(({ grandeur, valeur }) => [grandeur, fmtGrapheCalcul(valeur, 5)]))
      : null,
  }
}

/** A choice reads as in the form. */
function texteSaisie(champ: DefinitionCalcul['champs'][number], saisie: Saisie): string {
  if (typeof saisie === 'number') return fmtGrapheCalcul(saisie, 5)
  if (saisie === null || saisie === undefined || saisie === '') return '—'
  const libelle = optionsChamp(champ).find(([valeur]) => valeur === saisie)?.[1]
  return traduire(libelle ?? saisie)
}
