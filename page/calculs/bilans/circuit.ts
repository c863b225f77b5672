import { tx } from '#commun/index.ts'
import { type Echec, num, type ResultatCalcul, refuser, rogner, succes } from '../noyau/index.ts'

/** A measured circuit: streams that join its nodes, and the components followed in them. */
export interface CircuitReconciliation {
  courants: string[]
  /** Node that each stream leaves; "-" for the outside. */
  de: string[]
  /** Node that it reaches. */
  vers: string[]
  noeuds: string[]
  composants: string[]
  /** Flow of each stream, null when not measured, and its standard deviation. */
  F: (number | null)[]
  sF: (number | null)[]
  /** The same for the grades, a row per stream. */
  X: (number | null)[][]
  sX: (number | null)[][]
}

export const EXTERIEUR = '-'

/** "Cu ; Co" or "Cu, Co" as names. A list of several names is taken as it is. */
export function lireComposants(composants: string | readonly string[]): string[] {
  const liste = typeof composants === 'string' ? [composants] : composants
  return (liste.length === 1 ? liste.flatMap((noms) => noms.split(/[;,]/)) : liste).map(rogner).filter(Boolean)
}

/**
 * Reads a circuit, one stream a line: "name ; from ; to ; flow ; deviation", then a grade and its deviation for each
 * component. A blank or "?" is not measured. Lines that begin with # are comments.
 */
export function lireCircuit(
  texte: string | readonly string[],
  composants: string | readonly string[] = [],
): ResultatCalcul<CircuitReconciliation> {
  const suivis = lireComposants(composants)
  const lignes = (typeof texte === 'string' ? texte : texte.join('\n'))
    .split(/[\r\n]+/)
    .map(rogner)
    .filter((ligne) => ligne && !ligne.startsWith('#'))
  if (lignes.length < 2)
    return refuser(tx('Décrivez au moins deux courants, un par ligne.', 'Describe at least two streams, one per line.'))

  const courants: Courant[] = []
  for (const [i, ligne] of lignes.entries()) {
    const courant = lireCourant(ligne.split(';').map(rogner), suivis.length)
    if (typeof courant === 'string') return refuser(courant, i + 1)
    courants.push(courant)
  }
  const noeuds = [...new Set([...courants.map(({ de }) => de), ...courants.map(({ vers }) => vers)])].filter(
    (noeud) => noeud !== EXTERIEUR,
  )
  return (
    refuserCircuit(courants, noeuds) ??
    succes({
      courants: courants.map(({ nom }) => nom),
      de: courants.map(({ de }) => de),
      vers: courants.map(({ vers }) => vers),
      noeuds,
      composants: suivis,
      F: courants.map(({ debit }) => debit.valeur),
      sF: courants.map(({ debit }) => debit.ecart),
      X: courants.map(({ teneurs }) => teneurs.map(({ valeur }) => valeur)),
      sX: courants.map(({ teneurs }) => teneurs.map(({ ecart }) => ecart)),
    })
  )
}

interface Mesure {
  valeur: number | null
  ecart: number | null
}

interface Courant {
  nom: string
  de: string
  vers: string
  debit: Mesure
  teneurs: Mesure[]
}

/** A stream, or the French format of what is wrong with its line. */
function lireCourant([nom, de, vers, debit, ecart, ...suite]: string[], composants: number): Courant | string {
  if (!nom || !de || !vers)
    return tx(
      "Ligne %d : écrivez le nom du courant, son nœud de départ et son nœud d'arrivée.",
      'Line %d: write the name of the stream, the node it leaves and the node it reaches.',
    )
  const flux = lireMesure(debit, ecart, 0.02)
  if ((flux.valeur ?? 0) < 0)
    return tx('Ligne %d : un débit ne peut pas être négatif.', 'Line %d: a flow cannot be negative.')
  const teneurs = Array.from({ length: composants }, (_, k) => lireMesure(suite[2 * k], suite[2 * k + 1], 0.05))
  if ([flux, ...teneurs].some(({ valeur }) => Number.isNaN(valeur)))
    return tx('Ligne %d : un nombre est illisible.', 'Line %d: a number cannot be read.')
  return { nom, de, vers, debit: flux, teneurs }
}

/** `defaut`: standard deviation as a share of the value, for a measurement that comes without one. */
function lireMesure(texteValeur: string | undefined, texteEcart: string | undefined, defaut: number): Mesure {
  const valeur = lireValeur(texteValeur)
  const lu = lireValeur(texteEcart)
  const ecart = lu !== null && texteEcart?.includes('%') ? (valeur === null ? null : (lu * Math.abs(valeur)) / 100) : lu
  if (ecart !== null && !Number.isNaN(ecart)) return { valeur, ecart }
  return { valeur, ecart: valeur === null ? null : defaut * Math.max(Math.abs(valeur), 1e-9) }
}

/** Null when not measured, NaN when it cannot be read. */
function lireValeur(texte = ''): number | null {
  return texte === '' || texte === '?' ? null : num(texte.replace(/[\s%]/g, '').replace(',', '.'))
}

function refuserCircuit(courants: readonly Courant[], noeuds: readonly string[]): Echec | null {
  if (new Set(courants.map(({ nom }) => nom)).size < courants.length)
    return refuser(tx('Deux courants portent le même nom.', 'Two streams have the same name.'))
  if (noeuds.length === 0)
    return refuser(
      tx(
        "Aucun nœud : chaque courant relie deux nœuds, « - » désignant l'extérieur.",
        'No node: each stream joins two nodes, « - » being the outside.',
      ),
    )
  if (courants.some(({ de, vers }) => de === vers))
    return refuser(tx('Un courant part et arrive au même nœud.', 'A stream leaves and reaches the same node.'))
  const mesures = courants.flatMap(({ debit, teneurs }) => [debit, ...teneurs])
  if (mesures.some(({ valeur, ecart }) => valeur !== null && !(ecart !== null && ecart > 0)))
    return refuser(tx('Un écart-type doit être strictement positif.', 'A standard deviation must be above zero.'))
  return null
}
