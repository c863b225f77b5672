import { plierTexte } from '#page/calculs/noyau/index.ts'
import { operationsSecteur } from '../operations/index.ts'
import type { Apport, ProcedeType } from '../types.ts'
import { catalogueFamilles, type FamilleProcedes } from './familles.ts'
import { catalogueProcedesTypes } from './index.ts'

/** A type process with the folded French texts that the search looks through, the heaviest first. */
export interface ProcedeIndexe extends ProcedeType {
  /** Name and product. */
  index_nom: string
  /** Keywords and raw material. */
  index_cles: string
  /** Everything a person reads about it. */
  index: string
}

type Procedes = ReadonlyMap<string, ProcedeIndexe>
type Familles = ReadonlyMap<string, FamilleProcedes>

const procedes: Procedes = new Map(
  catalogueProcedesTypes.map((procede) => {
    const { nom, produit, cles, matiere, resume, postes } = procede
    const indexe = {
      ...procede,
      index_nom: plierTexte([nom, produit]),
      index_cles: plierTexte([...cles, matiere]),
      index: plierTexte([nom, resume, matiere, produit, ...cles, ...postes.map((poste) => poste.nom)]),
    }
    return [procede.id, indexe]
  }),
)

const familles: Familles = new Map(catalogueFamilles.map((famille) => [famille.id, famille]))

export const procedesTypesParId = (): Procedes => procedes

export const famillesParId = (): Familles => familles

export const procedeTypeParId = (id: string | null | undefined, parmi = procedes): ProcedeIndexe | null =>
  parmi.get(id ?? '') ?? null

export const procedesFamille = (famille: string, parmi = procedes): ProcedeIndexe[] =>
  [...parmi.values()].filter((procede) => procede.famille === famille)

/** The type processes whose stations all belong to the sector. */
export function procedesTypesSecteur(secteur: string | null | undefined, parmi = procedes): Procedes {
  const operations = operationsSecteur(secteur)
  return new Map(
    [...parmi].filter(([, { postes }]) => postes.length > 0 && postes.every(({ op }) => operations.has(op))),
  )
}

/** The families that hold a type process of the sector. */
export function famillesSecteur(
  secteur: string | null | undefined,
  parmiFamilles = familles,
  parmiProcedes = procedes,
): Familles {
  const tenues = new Set([...procedesTypesSecteur(secteur, parmiProcedes).values()].map(({ famille }) => famille))
  return new Map([...parmiFamilles].filter(([id]) => tenues.has(id)))
}

/** Proposed additions by type process, then by station name; the caller may change what it receives. */
export function apportsProcedesTypes(): Map<string, Map<string, Pick<Apport, 'pct' | 'source'>>> {
  return new Map(
    catalogueProcedesTypes
      .filter(({ apports }) => apports?.length)
      .map(({ id, apports = [] }) => [id, new Map(apports.map(({ poste, pct, source }) => [poste, { pct, source }]))]),
  )
}
