import type { Langue } from '#commun/index.ts'

export { aide, avecAssistant, fermerAide, ouvrirAide } from './etat.ts'

/** Every guide, by the id of its help page. */
export const chargerGuides = () => import('./registre.ts')

/** The help centre, fetched when it opens for the first time. */
export async function charger() {
  const { default: CentreAide } = await import('./composants/CentreAide.svelte')
  return { CentreAide }
}

/** What a page is for, marked up; undefined for a page without a written guide. */
export async function presentation(page: string, langue: Langue): Promise<string | undefined> {
  const { guideEcrit } = await chargerGuides()
  return guideEcrit(page, langue === 'fr')?.[0]?.texte
}
