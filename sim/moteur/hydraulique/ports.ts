/*
 * Finds the point where a line joins the outline of a node and the way it faces there. The place
 * is worked out first as if the node were not mirrored, from its size, kind and base elevation,
 * then reflected when the node is mirrored. The routes in trace.ts start and end at these points.
 */
import { type Connecteur, type NoeudSim, nombreOuDefaut as num, taille } from '#sim/schema/index.ts'

/** The side that a port faces: right, left, up, down. */
export type Direction = 'd' | 'g' | 'h' | 'b'

export interface Port {
  x: number
  z: number
  dir: Direction
}

/** What stands on the drawing: a node, or a link to another level. */
export type Dessine = NoeudSim | Connecteur

/** Where a line leaves a node or reaches it, m. */
export function port(noeud: Dessine, cote: 'in' | 'out'): Port {
  const x0 = num(noeud.x, 0)
  const place = portNonMiroir(noeud, cote, x0, num(noeud.props.z_base_m, 0))
  // A junction has its port at its centre, so a reflection would only swap its direction.
  if (!noeud.props._miroir || noeud.genre === 'jonction') return place
  // With x0 = 2 and w = 3, a port at x = 5 lands at 4 + 3 - 5 = 2.
  return { x: 2 * x0 + taille(noeud).w - place.x, z: place.z, dir: OPPOSE[place.dir] }
}

const OPPOSE: Readonly<Record<Direction, Direction>> = { d: 'g', g: 'd', h: 'h', b: 'b' }

function portNonMiroir(noeud: Dessine, cote: 'in' | 'out', x0: number, z0: number): Port {
  const { w, h } = taille(noeud)
  const sortie = cote === 'out'
  const lateral = (z: number, droite = sortie): Port => ({
    x: droite ? x0 + w : x0,
    z: z0 + z,
    dir: droite ? 'd' : 'g',
  })
  switch (noeud.genre) {
    case 'jonction':
      return { x: x0 + w / 2, z: z0 + h / 2, dir: sortie ? 'd' : 'g' }
    case 'groupe':
    case 'connecteur':
      return lateral(h / 2)
    case 'cuve': {
      const { forme, h_entree_m, h_sortie_m } = noeud.props
      if (sortie) {
        // An outlet at 1 cm or less leaves from the bottom centre, facing down.
        const hauteur = forme === 'horizontale' || forme === 'sphere' ? 0 : num(h_sortie_m, 0)
        return hauteur > 0.01 ? lateral(Math.min(hauteur, h)) : { x: x0 + w / 2, z: z0, dir: 'b' }
      }
      const hauteur = num(h_entree_m, h)
      // With h = 4, an inlet at 3.99 m or more, or none given, enters from the top.
      return hauteur < h - 0.01 ? lateral(Math.max(0, hauteur)) : { x: x0 + w / 2, z: z0 + h, dir: 'h' }
    }
    case 'operation': {
      const { hauteur_convoyage_m, h_entree_rel, h_sortie_rel } = noeud.props
      const convoyage = num(hauteur_convoyage_m, 0)
      if (convoyage > 0) return lateral(Math.min(convoyage, h))
      return lateral(h * (sortie ? num(h_sortie_rel, 0.25) : num(h_entree_rel, 0.8)))
    }
    case 'source':
      return lateral((noeud.props.origine ? 0.97 : 0.5) * h, true)
    case 'rebut':
      return lateral((noeud.props.destination === 'riviere' ? 0.45 : 0.5) * h, false)
    default:
      return lateral(0.5 * h, false)
  }
}
