/**
 * Two palettes, light and dark, and the flag that picks one.
 */
const CLAIR = {
  texte: '#1F2937',
  /** Secondary text: labels of the axes, legend. */
  doux: '#4B5563',
  axe: '#6B7280',
  grille: '#E5E7EB',
  fond: '#FFFFFF',
  infobulle: '#FFFFFF',
  bordure: '#D1D5DB',
}
/**
 * Typed by the light palette, so a key missing here does not compile.
 */
const SOMBRE: typeof CLAIR = {
  texte: '#E2E8F0',
  doux: '#94A3B8',
  axe: '#64748B',
  grille: '#243044',
  fond: '#111A2E',
  infobulle: '#0B1220',
  bordure: '#334155',
}

export type CouleursGraphique = typeof CLAIR

export const couleursGraphique = (sombre: boolean): CouleursGraphique => (sombre ? SOMBRE : CLAIR)
