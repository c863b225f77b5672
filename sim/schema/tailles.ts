import { borner, nombreOuDefaut as num } from './nombres.ts'
import type { NoeudCuve, NoeudSim } from './types/index.ts'
import { defUtilite } from './utilites.ts'

/** A link to another level of the drawing: never stored in a document. */
export interface Connecteur {
  genre: 'connecteur'
  x: number
  props: { z_base_m?: number; _miroir?: boolean }
}

/** Width and height of a node as it stands in the elevation, m. */
export function taille(noeud: NoeudSim | Connecteur): { w: number; h: number } {
  switch (noeud.genre) {
    case 'cuve': {
      const { forme, longueur_m } = noeud.props
      return { w: forme === 'horizontale' ? num(longueur_m, 4) : diametreCuve(noeud), h: hauteurCuve(noeud) }
    }
    case 'operation':
      return { w: borner(num(noeud.props.largeur_m, 2), 1, 9), h: borner(num(noeud.props.hauteur_m, 1.8), 0.8, 9) }
    case 'utilite': {
      const { w, h } = defUtilite(noeud.props.type_util)
      const { largeur_m, hauteur_m } = noeud.props
      return { w: borner(num(largeur_m, w), 0.6, 12), h: borner(num(hauteur_m, h), 0.6, 12) }
    }
    case 'groupe':
      return { w: borner(num(noeud.props.largeur_m, 3.6), 1.5, 12), h: borner(num(noeud.props.hauteur_m, 2.4), 1, 10) }
    case 'jonction':
      return { w: 0.3, h: 0.3 }
    case 'connecteur':
      return { w: 2.6, h: 0.9 }
    case 'source':
      return noeud.props.origine ? { w: 2.4, h: 2.8 } : { w: 1.6, h: 1.2 }
    case 'rebut':
      return noeud.props.destination ? { w: 2.4, h: 2 } : { w: 1.6, h: 1.2 }
    default:
      return { w: 1.6, h: 1.2 }
  }
}

/** Inner diameter of a tank, m: without any width it would hold an infinite height of liquid. */
export const diametreCuve = ({ props }: NoeudCuve): number => Math.max(num(props.diametre_m, 2), 0.01)

/** Inner height of a tank, m. */
export const hauteurCuve = (cuve: NoeudCuve): number =>
  cuve.props.forme === 'horizontale' || cuve.props.forme === 'sphere'
    ? diametreCuve(cuve)
    : num(cuve.props.hauteur_m, 2.5)
