import type { Cle } from '../index.ts'

/** A part of the screen that the tour shows, if the page has it. */
interface Region {
  selecteur: string
  titre: Cle
  texte: Cle
}

/** The head of the page comes first; its texts are its own. */
export const ENTETE = '.corps .entete'

export const regionsVisite: Region[] = [
  { selecteur: '.corps details.guide', titre: 'vgGuide', texte: 'vgGuideT' },
  { selecteur: '.corps .deux > :first-child', titre: 'vgReglages', texte: 'vgReglagesT' },
  { selecteur: '.corps .kpis', titre: 'vgResultats', texte: 'vgResultatsT' },
  { selecteur: '.corps .etapes-calcul', titre: 'vgEtapes', texte: 'vgEtapesT' },
  { selecteur: '.corps table.t', titre: 'vgTableau', texte: 'vgTableauT' },
  { selecteur: '.corps .graphique', titre: 'vgGraphique', texte: 'vgGraphiqueT' },
  { selecteur: '.nav', titre: 'vgNav', texte: 'vgNavT' },
  { selecteur: '.barre', titre: 'vgBarre', texte: 'vgBarreT' },
]

/** px in the window. */
export interface Cadre {
  x: number
  y: number
  l: number
  h: number
}

export function trouverVisible(selecteur: string): Element | null {
  const element = document.querySelector(selecteur)
  const boite = element?.getBoundingClientRect()
  return boite && boite.width > 0 && boite.height > 0 ? element : null
}

const BULLE = { l: 380, h: 200 }

/** The box of a region with 6 px around it; a tall one ends 8 px above the foot of the window. */
export function eclairer({ left, top, width, height }: DOMRect, hauteurFenetre: number): Cadre {
  return { x: left - 6, y: top - 6, l: width + 12, h: Math.min(height + 12, hauteurFenetre - top - 2) }
}

/** Left and top of the bubble, px: beside a narrow region, else below it, else above it. */
export function placerBulle(lumiere: Cadre | null, fenetre: { l: number; h: number }): { x: number; y: number } {
  const largeur = Math.min(BULLE.l, fenetre.l - 24)
  if (!lumiere) return { x: (fenetre.l - largeur) / 2, y: 0.4 * fenetre.h }
  const { x, y, l, h } = lumiere
  if (l < 320 && x + l + BULLE.l + 20 < fenetre.l) return { x: x + l + 14, y: Math.max(70, y) }
  const bas = y + h + 12
  return {
    x: Math.max(12, Math.min(x, fenetre.l - BULLE.l - 12)),
    y: bas + BULLE.h < fenetre.h ? bas : Math.max(12, y - BULLE.h - 10),
  }
}
