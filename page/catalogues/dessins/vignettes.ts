import type { Langue } from '#commun/index.ts'
import { groupesSilhouettes } from './groupes.ts'
import { dessinsAppareils } from './index.ts'

export interface GroupeSilhouettes {
  groupe: string
  en: string
  /** `base` is the base drawing that stands for a detailed one; a base drawing stands for itself. */
  items: { id: string; base: string; lib: string; en: string }[]
}

/** The groups with the labels of one language. */
export function groupesSilhouettesLangue(langue: Langue): { groupe: string; items: { id: string; lib: string }[] }[] {
  if (langue === 'fr') return groupesSilhouettes.map(({ groupe, items }) => ({ groupe, items }))
  return groupesSilhouettes.map(({ en, items }) => ({
    groupe: en,
    items: items.map(({ id, en }) => ({ id, lib: en })),
  }))
}

/** The SVG elements of a drawing in a box of 224 × 140; those of `generique` for an id without a drawing. */
export function dessinAppareil(id: string | null | undefined, langue: Langue): string {
  const dessin = Object.hasOwn(dessinsAppareils, id ?? '') ? dessinsAppareils[id ?? ''] : dessinsAppareils.generique
  return dessin?.[langue] ?? ''
}

export const echapperXml = (texte: string): string =>
  texte.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;').replaceAll('"', '&quot;')

/** A drawing as a picture of its own, with a caption below it when there is one. */
export function vignetteAppareil(fragment = '', legende = '', couleur = '#7C3AED', largeur = 224): string {
  const hauteur = legende ? 156 : 140
  const texte =
    legende &&
    `<text x="112" y="${hauteur - 6}" text-anchor="middle" font-size="8.5" font-weight="700" fill="#0F172A" font-family="Segoe UI, Arial, sans-serif">${echapperXml(legende)}</text>`
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${Math.round(largeur)}" height="${Math.round((largeur * hauteur) / 224)}" viewBox="0 0 224 ${hauteur}" role="img">` +
    `<rect x="1" y="1" width="222" height="${hauteur - 2}" rx="10" fill="#FFFFFF" stroke="#E2E8F0" stroke-width="1.4"/>` +
    fragment.replaceAll('{{COUL}}', () => couleur) +
    `${texte}</svg>`
  )
}
