/** Draws any node of a schematic in its box. */
import type { Connecteur, NoeudSim, PropsAppareil } from '#sim/schema/index.ts'
import { interieursBase } from './base.ts'
import { cuve } from './cuve.ts'
import { APPAREILS, INTERIEURS } from './registre.ts'
import { cercle, chemin, FOND, ligne, path, rect, TRAIT, texte } from './svg.ts'
import { dessinUtilite } from './utilites.ts'

export interface DessinSymbole {
  corps: string
  /** Outline of the inside, as path data. */
  interieur: string | null
  /** An equipment that shows its level, as a tank always does. */
  contenant?: true
}

/** A node, or as much of one as a thumbnail knows. */
export type NoeudDessine = Esquisse<NoeudSim | Connecteur>
type Esquisse<N> = N extends { genre: infer G; props?: infer P } ? { genre: G; nom?: string; props?: P } : never

/** Operations that the module of the pipe stubs brings. */
export interface ExtensionsSymboles {
  /** Stubs from the ports to the body; `symbole` names the drawing that was used. */
  tubulures(noeud: { props: PropsAppareil }, w: number, h: number, corps: string): string
}

export const extensionsSymboles: Partial<ExtensionsSymboles> = {}

/** Words on drawings: the editor sets them in its language. */
export const OrvixLibelles: { sousProcede?: string } = {}

export function noeud(n: NoeudDessine, w: number, h: number): DessinSymbole {
  switch (n.genre) {
    case 'cuve':
      return cuve(n, w, h)
    case 'operation':
      return dessinOperation(n, w, h)
    case 'utilite':
      return dessinUtilite(n, w, h)
    case 'source':
      return seul(source(n.props?.origine ?? '', w, h))
    case 'produit':
      return seul(etiquetteTerminal(w, h, 'PF', '#DCFCE7'))
    case 'rebut':
      return seul(dessinDe(DESTINATIONS_REBUT, n.props?.destination)?.(w, h) ?? etiquetteTerminal(w, h, 'R', '#FEF2F2'))
    case 'jonction':
      return seul(cercle(w / 2, h / 2, Math.max(w, 4) / 2, { fill: TRAIT }))
    case 'groupe':
      return seul(sousProcede(n.nom ?? '', w, h))
    case 'connecteur':
      return seul(
        path(chemin`M0,0 L${w - 0.5 * h},0 L${w},${h / 2} L${w - 0.5 * h},${h} L0,${h} Z`, {
          fill: '#FFF7ED',
          stroke: '#C2410C',
          sw: 1.4,
        }),
      )
    default:
      return seul(rect(0, 0, w, h))
  }
}

const seul = (corps: string): DessinSymbole => ({ corps, interieur: null })

const ORIGINES_SOURCE = new Map([
  ['forage', 'forage'],
  ['riviere', 'prise_eau'],
])
const DESTINATIONS_REBUT = new Map([
  ['egout', 'rejet_egout'],
  ['riviere', 'rejet_riviere'],
])

const dessinDe = (table: Map<string, string>, cle = '') => APPAREILS.get(table.get(cle) ?? '')

function source(origine: string, w: number, h: number): string {
  const dessin = dessinDe(ORIGINES_SOURCE, origine)
  if (!dessin) return etiquetteTerminal(w, h, 'MP', '#F0FDFA')
  const piquage = path(chemin`M${0.79 * w},${0.03 * h} L${w},${0.03 * h}`, { cls: 'pid-piquage' })
  return dessin(w, h) + (origine === 'riviere' ? piquage : '')
}

const etiquetteTerminal = (w: number, h: number, libelle: string, fill: string): string =>
  path(chemin`M0,0 L${0.72 * w},0 L${w},${h / 2} L${0.72 * w},${h} L0,${h} Z`, { fill }) +
  texte(0.38 * w, h / 2, libelle, { fs: Math.min(12, 0.4 * h) })

function sousProcede(nom: string, w: number, h: number): string {
  const vert = '#0F766E'
  const feuille = { fill: FOND, stroke: vert, sw: 1 }
  const court = nom.length > 26 ? `${nom.slice(0, 25)}…` : nom
  return [
    rect(0, 0, w, h, { rx: 6, fill: '#F0FDFA', stroke: vert, sw: 2 }),
    rect(4, 4, w - 8, h - 8, { rx: 4, fill: 'none', stroke: vert, sw: 0.8 }),
    rect(w - 26, 9, 14, 17, feuille),
    rect(w - 22, 13, 14, 17, feuille),
    ligne(w - 19, 18, w - 11, 18, { stroke: vert, sw: 0.8 }),
    ligne(w - 19, 22, w - 11, 22, { stroke: vert, sw: 0.8 }),
    // a long name gets smaller before it leaves the box
    texte(w / 2, 0.5 * h, court, {
      fs: Math.min(13, Math.max(9, 0.16 * h), (w - 16) / (0.6 * court.length)),
      fill: vert,
    }),
    texte(w / 2, 0.5 * h + 15, OrvixLibelles.sousProcede ?? 'SOUS-PROCÉDÉ', { fs: 7.5, fw: 600, fill: '#5EAAA0' }),
  ].join('')
}

/** The drawing of the symbol, else that of the silhouette, else the generic one, with its pipe stubs. */
function dessinOperation(n: { props?: PropsAppareil }, w: number, h: number): DessinSymbole {
  const silhouette = n.props?.silhouette || 'generique'
  const demande = n.props?.symbole || silhouette
  const symbole = [demande, silhouette].find((id) => APPAREILS.has(id)) ?? 'generique'
  const dessin = APPAREILS.get(symbole)?.(w, h) ?? ''
  const corps = dessin + (extensionsSymboles.tubulures?.({ props: { ...n.props, symbole } }, w, h, dessin) ?? '')
  const interieur = INTERIEURS.get(symbole) ?? (symbole === silhouette ? interieursBase.get(silhouette) : undefined)
  if (interieur) return { corps, interieur: interieur(w, h), contenant: true }
  return { corps, interieur: chemin`M2,2 L${w - 2},2 L${w - 2},${h - 2} L2,${h - 2} Z` }
}
