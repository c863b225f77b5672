/** A schematic while the generator draws it, station by station. */
import type { Secteur } from '#commun/index.ts'
import { arrondiPair } from '#page/calculs/noyau/index.ts'
import type { Appareil, OperationUnitaire, Phase, ProduitSim } from '#page/catalogues/index.ts'
import {
  type ElementSim,
  type LigneSim,
  type NoeudAppareil,
  type NoeudSim,
  prochainTag,
  type ReglagesSim,
  type SchemaSim,
} from '#sim/schema/index.ts'
import type { BlocLigne } from '../bloc.ts'
import type { PosteDimensionne } from '../dimensionnement/ligne.ts'
import type { ParametresDimensionnement } from '../dimensionnement/parametres.ts'

export interface Chantier {
  readonly fs: SchemaSim
  readonly secteur: Secteur
  /** The library, the user's own, and what the line declares. */
  readonly produits: Map<string, ProduitSim>
  /** What the line is drawn for, kg/h. */
  readonly debit: number

  /** The last node, and the product that leaves it. */
  amont: NoeudSim
  produit: string
  /** The operations change it without another product too: thickened waste water is a slurry. */
  phase: Phase
  /** The pump or conveyor of the next link, when a station names it. */
  transport: string | null
  /** The next link falls to a turbine. */
  conduiteForcee: boolean

  /** Gross head of the turbine, m; null while no station gives it. */
  chute: number | null
  /** It burns its own gas: the engines behind it are part of it. */
  digesteur: NoeudAppareil | null
  /** What stands behind the generators: it has no node. */
  electrique: NonNullable<ReglagesSim['electrique']>
  /** Name of the last node, when a station gives it. */
  nomSortie: string | null
}

/** One station of the line. */
export interface Poste {
  bloc: BlocLigne
  operation: OperationUnitaire
  fiche: Appareil | null
  /** As the user reads it. */
  nom: string
  dernier: boolean
  /** The station as the line was sized. */
  taille: PosteDimensionne | undefined
  parametres: ParametresDimensionnement
}

export function produitCourant({ produits, produit }: Chantier): ProduitSim {
  const courant = produits.get(produit)
  if (!courant) throw new Error(`no simulation product ${produit}`)
  return courant
}

/** Most figures of a schematic have one decimal. */
export const arrondi1 = (x: number): number => arrondiPair(x, 1)

/** `n001`, `l001`, `e001`: the next one of its kind. */
const numeroter = (prefixe: 'n' | 'l' | 'e', presents: number): string =>
  prefixe + String(presents + 1).padStart(3, '0')

/** What the caller says of a new object: its id, tag and place are given here. */
type Nouveau<T> = T extends unknown ? Omit<T, 'id' | 'tag' | 'x'> : never

export function ajouterNoeud<N extends NoeudSim>({ fs }: Pick<Chantier, 'fs'>, prefixe: string, noeud: Nouveau<N>): N {
  const complet = {
    id: numeroter('n', fs.noeuds.length),
    tag: prochainTag(fs, prefixe),
    x: 0,
    ...noeud,
  } as unknown as N
  fs.noeuds.push(complet)
  return complet
}

export function ajouterLigne<L extends LigneSim>({ fs }: Chantier, prefixe: string, ligne: Nouveau<L>): L {
  const complete = { id: numeroter('l', fs.lignes.length), tag: prochainTag(fs, prefixe), ...ligne } as unknown as L
  fs.lignes.push(complete)
  return complete
}

export function ajouterElement({ fs }: Chantier, ligne: LigneSim, prefixe: string, element: Nouveau<ElementSim>): void {
  const presents = fs.lignes.reduce((somme, { elements }) => somme + elements.length, 0)
  const complet = { id: numeroter('e', presents), tag: prochainTag(fs, prefixe), ...element } as ElementSim
  ligne.elements.push(complet)
}
