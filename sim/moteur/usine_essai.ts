/** Small plants for tests and benchmarks: `usine(noeud('source', 's'), noeud('cuve', 'c'), conduite('s', 'c'))`. */
import type {
  ConduiteSim,
  ConvoyeurSim,
  ElementSim,
  LigneSim,
  NoeudSim,
  ReglagesSim,
  SchemaSim,
} from '#sim/schema/index.ts'

type Genre = NoeudSim['genre']
/**
 * Picks the props of one genre out of the union, so that `noeud('cuve', …)` accepts the settings
 * of a tank and no others.
 */
type PropsDe<G extends Genre> = Extract<NoeudSim, { genre: G }>['props']

/** The id is the tag too. */
export const noeud = <G extends Genre>(genre: G, id: string, props: PropsDe<G> = {} as PropsDe<G>, x = 0): NoeudSim =>
  ({ id, tag: id, x, genre, props }) as NoeudSim

/** A pipe of 10 m without bends. Its id is `de>vers`. */
export const conduite = (
  de: string,
  vers: string,
  props: ConduiteSim['props'] = {},
  elements: ElementSim[] = [],
  autres: Partial<ConduiteSim> = {},
): ConduiteSim => ({
  id: `${de}>${vers}`,
  tag: `${de}>${vers}`,
  genre: 'conduite',
  de: { noeud: de, port: 'out' },
  vers: { noeud: vers, port: 'in' },
  props: { longueur_m: 10, ...props },
  elements,
  ...autres,
})

/**
 * A conveyor of 4 m. Its id is formed like that of a pipe, so both between the same two nodes
 * would share one id.
 */
export const convoyeur = (
  de: string,
  vers: string,
  props: ConvoyeurSim['props'] = {},
  type = 'bande',
): ConvoyeurSim => ({
  id: `${de}>${vers}`,
  tag: `${de}>${vers}`,
  genre: 'convoyeur',
  type,
  de: { noeud: de, port: 'out' },
  vers: { noeud: vers, port: 'in' },
  props: { longueur_m: 4, ...props },
  elements: [],
})

type ElementDe<G extends ElementSim['genre']> = Extract<ElementSim, { genre: G }>

/**
 * The id defaults to the type: two valves of one type on a line need ids of their own.
 */
export const organe = <G extends ElementSim['genre']>(
  genre: G,
  type: string,
  props: ElementDe<G>['props'] = {},
  pos = 0.5,
  id = type,
): ElementSim => ({ id, tag: id, genre, type, pos, props }) as ElementSim

/** The objects in any order; steady machines, unless `sim` says otherwise. */
export function usine(...objets: (NoeudSim | LigneSim | { sim: ReglagesSim } | Partial<SchemaSim>)[]): SchemaSim {
  const schema: SchemaSim = { nom: '', noeuds: [], lignes: [], sim: { variabilite_pct: 0 } }
  // Lines carry a `genre` as well, so `de` has to be tested first or they would land among the
  // nodes. Settings under `sim` are merged: `{ sim: { pannes: true } }` keeps the variability of
  // 0.
  for (const objet of objets)
    if ('de' in objet) schema.lignes.push(objet)
    else if ('genre' in objet) schema.noeuds.push(objet)
    else Object.assign(schema, 'sim' in objet ? { sim: { ...schema.sim, ...objet.sim } } : objet)
  return schema
}
