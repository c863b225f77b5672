/** The ready-made lines: how one finds and loads them. */
import { tx } from '#commun/index.ts'
import { plierTexte, traduire, traduireFormat } from '#page/calculs/noyau/index.ts'
import {
  type Appareils,
  appareilsSecteur,
  apportsProcedesTypes,
  type ProcedeIndexe,
  procedesTypesParId,
  procedesTypesSecteur,
} from '#page/catalogues/index.ts'
import type { ApportPropose, BlocLigne } from './bloc.ts'
import type { ParPoste } from './dimensionnement/parametres.ts'
import { creerBloc } from './edition.ts'

type Procedes = ReadonlyMap<string, ProcedeIndexe>

/** The words of a search, folded. */
export const motsRecherche = (texte: string | null | undefined): string[] =>
  plierTexte(texte)
    .split(/[^a-z0-9]+/)
    .filter(Boolean)

/** What a word counts where it is found first: name and product, keywords and raw material, everything else. */
const POIDS_INDEX = [
  ['index_nom', 3],
  ['index_cles', 2],
  ['index', 1],
] as const

/** The type processes that hold a word of the text, the best first; all of them without words. */
export function chercherProcedesTypes(
  texte: string | null | undefined,
  procedes: Procedes = procedesTypesParId(),
): ProcedeIndexe[] {
  const mots = motsRecherche(texte)
  if (mots.length === 0) return [...procedes.values()]
  const poids = (procede: ProcedeIndexe, mot: string) =>
    POIDS_INDEX.find(([champ]) => procede[champ].includes(mot))?.[1] ?? 0
  return [...procedes.values()]
    .map((procede) => ({ procede, note: mots.reduce((note, mot) => note + poids(procede, mot), 0) }))
    .filter(({ note }) => note > 0)
    .sort((a, b) => b.note - a.note)
    .map(({ procede }) => procede)
}

/** The stations of a type process with their machines, as far as the registry has them. */
export function lignePourProcedeType(id: string, procedes: Procedes, appareils: Appareils): readonly BlocLigne[] {
  const apports = apportsProcedesTypes().get(id)
  const postes = procedes.get(id)?.postes ?? []
  return postes.map(({ op, app, nom }) => {
    const apport_propose = apports?.get(nom)
    const bloc = { ...creerBloc(op, nom), appareil: appareils.has(app) ? app : null }
    return apport_propose ? { ...bloc, apport_propose } : bloc
  })
}

export interface ProcedeCharge {
  blocs: readonly BlocLigne[]
  procede_type: string
  nom: string
  /** Usual feed, kg per day. */
  quantite: number | null
  /** h per day */
  duree: number | null
  notification: string
}

/** Null for a type process of another sector. */
export function chargerProcedeType(
  id: string,
  secteur: string,
  appareils: Appareils = appareilsSecteur(secteur),
): ProcedeCharge | null {
  const procedes = procedesTypesSecteur(secteur)
  const procede = procedes.get(id)
  if (!procede) return null
  const nom = traduire(procede.nom)
  const { quantite_type = 0, duree_type = null, n_postes } = procede
  return {
    blocs: lignePourProcedeType(id, procedes, appareils),
    procede_type: id,
    nom,
    quantite: quantite_type > 0 ? quantite_type : null,
    duree: quantite_type > 0 ? duree_type : null,
    notification: traduireFormat(
      tx(
        '« %s » chargé : %d opérations, appareils proposés. Ajustez la ligne, puis validez.',
        '« %s » loaded: %d operations, with proposed equipment. Adjust the line, then validate.',
      ),
      nom,
      n_postes,
    ),
  }
}

/** What the type process proposes to add, station by station. */
export const apportsProposes = (blocs: readonly BlocLigne[]): ParPoste<ApportPropose> =>
  Object.fromEntries(blocs.flatMap(({ uid, apport_propose }) => (apport_propose ? [[uid, apport_propose]] : [])))
