import { type Langue, traduire, tx } from '#commun/index.ts'
import { type Cle, dictionnaire, groupesNavigation, lireIdPage } from '#page/socle/index.ts'
import { guidesModules, pasIllustres, themesAide } from './registre.ts'

/** A help page as the list names it. */
export interface PageAide {
  id: string
  nom: string
  groupe: string
  /** It has pictures. */
  illustre: boolean
}

const PAR_SECTEUR = tx('Dans chaque secteur', 'In every sector')
const METHODE = tx('Méthode', 'Method')

/** Every page of the menu, once for the four sectors, then the themes. */
export function pagesAide(langue: Langue): PageAide[] {
  const texte = (cle: Cle) => dictionnaire[cle][langue === 'fr' ? 0 : 1]
  const parId = new Map<string, PageAide>()
  const inscrire = (id: string, t: Cle, groupe: string) => {
    if (!parId.has(id)) parId.set(id, { id, nom: texte(t), groupe, illustre: pasIllustres.has(id) })
  }
  for (const { groupe, items } of groupesNavigation) {
    const nom = groupe.startsWith('sect_') ? traduire(PAR_SECTEUR, langue) : texte(groupe)
    for (const { id, t } of items) inscrire(lireIdPage(id).page, t, nom)
  }
  for (const [id, { t }] of themesAide) inscrire(id, t, traduire(METHODE, langue))
  return [...parId.values()]
}

/** The pages that have a guide and whose own name, or their group's, holds the text. */
export function chercherPages(pages: PageAide[], recherche: string): PageAide[] {
  const cherche = recherche.trim().toLowerCase()
  return pages.filter(
    ({ id, nom, groupe, illustre }) =>
      (illustre || guidesModules.has(id)) && [nom, groupe].some((texte) => texte.toLowerCase().includes(cherche)),
  )
}
