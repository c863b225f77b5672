/** Where the nodes stand in the elevation: a link needs room to rise. */
import { type ConvoyeurSim, type NoeudSim, nombreOuDefaut, type SchemaSim, taille } from '#sim/schema/index.ts'
import { arrondi1 } from './chantier.ts'
import { reglagesConvoyeur } from './liaisons.ts'

/** Places each node behind the one that feeds it; the links stand in the order of the flow. */
export function disposerNoeuds({ noeuds, lignes }: SchemaSim): void {
  const parId = new Map(noeuds.map((noeud) => [noeud.id, noeud]))
  for (const ligne of lignes) {
    const amont = parId.get(ligne.de.noeud)
    const aval = parId.get(ligne.vers.noeud)
    if (!amont || !aval) continue
    const sortie = port(amont, 'out')
    const entree = port(aval, 'in')
    const ecart = ligne.genre === 'convoyeur' ? faireMonter(ligne, entree.z - sortie.z) : 5
    aval.x = arrondi1(Math.max(amont.x + sortie.dx + ecart - entree.dx, amont.x + taille(amont).w + 2))
  }
}

/** Height of the node's foot, m. */
export const pied = ({ props }: NoeudSim): number => nombreOuDefaut(props.z_base_m, 0)

/** Where a link leaves the node or reaches it: from its left edge, and above the ground, m. */
function port(noeud: NoeudSim, cote: 'in' | 'out'): { dx: number; z: number } {
  const { w, h } = taille(noeud)
  const z = pied(noeud)
  const sortie = cote === 'out'
  if (noeud.genre === 'cuve') return { dx: w / 2, z: sortie ? z : z + h }
  if (noeud.genre === 'operation') return { dx: sortie ? w : 0, z: z + (sortie ? 0.25 : 0.8) * h }
  if (noeud.genre === 'source') return { dx: w, z: z + (noeud.props.origine ? 0.97 : 0.5) * h }
  return { dx: 0, z: z + 0.5 * h }
}

/** Gives the conveyor a type that climbs so far, and answers the run that it takes, m. */
function faireMonter(ligne: ConvoyeurSim, montee: number): number {
  // rollers do not climb, a belt not for long
  const plat = ligne.type === 'rouleaux' && montee <= 0.02
  if (ligne.type === 'rouleaux' && !plat) changerType(ligne, 'bande')
  if (ligne.type === 'bande' && montee > 4) changerType(ligne, 'godets')
  if (montee <= 0 || plat) return 3
  const pente = PENTES.get(ligne.type ?? '')
  return pente === undefined ? 1.5 : montee / Math.tan((pente * Math.PI) / 180) + 0.5
}

function changerType(ligne: ConvoyeurSim, type: string): void {
  ligne.type = type
  ligne.props = reglagesConvoyeur(type, nombreOuDefaut(ligne.props.capacite_kgh, 0))
}

/** Usual slope, °. Conveyors that are not listed lift the product straight up. */
const PENTES: ReadonlyMap<string, number> = new Map([
  ['bande', 15],
  ['vis', 30],
  ['vibrant', 8],
  ['raclettes', 25],
  ['chariot', 12],
])
