export const STOCKAGE_LARGEUR = 'zarvel-ia-largeur'

const MIN = 340
const MAX = 760

/** Width of the assistant at start, px, from what was kept. */
export function largeurGardee(texte: string | null): number {
  return Math.min(MAX, Math.max(MIN, Number(texte) || 430))
}

/** The page keeps two fifths of the window, unless the assistant would get too narrow to read. */
export function limiterLargeur(largeur: number, fenetre: number): number {
  return Math.max(MIN, Math.min(largeur, MAX, 0.6 * fenetre))
}
