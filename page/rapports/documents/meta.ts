import { tx } from '#commun/index.ts'
import { couperTexte, langueCalcul, plierTexte, traduire } from '#page/calculs/noyau/index.ts'
import type { MetaRapport } from './modele.ts'

/** Who asks for the report, when, and for what. Whatever is left out has a default. */
export type DemandeRapport = Partial<Omit<MetaRapport, 'date' | 'jour'>>

export function metaRapport(demande: DemandeRapport): MetaRapport {
  const instant = demande.instant ?? new Date()
  return {
    nom: demande.nom || traduire(tx('Mon procédé', 'My process')),
    secteur: traduire(demande.secteur || tx('Agroalimentaire', 'Food processing')),
    auteur: demande.auteur ?? '',
    procede_type: demande.procede_type ?? null,
    instant,
    date: dateSelonModele(instant, traduire(tx('%d/%m/%Y à %H:%M', '%Y-%m-%d %H:%M'))),
    jour: dateSelonModele(instant, '%Y%m%d'),
    langue: demande.langue ?? langueCalcul(),
  }
}

/** Fills %d, %m, %y, %Y, %H, %M and %S with the local time; "%%" gives "%". */
export function dateSelonModele(instant: Date, modele: string): string {
  const deux = (n: number) => String(n).padStart(2, '0')
  const parties: Record<string, string> = {
    d: deux(instant.getDate()),
    m: deux(instant.getMonth() + 1),
    y: deux(instant.getFullYear() % 100),
    Y: String(instant.getFullYear()),
    H: deux(instant.getHours()),
    M: deux(instant.getMinutes()),
    S: deux(instant.getSeconds()),
    '%': '%',
  }
  return modele.replace(/%([dmyYHMS%])/g, (_, lettre) => parties[lettre] ?? '')
}

/** "Crème Brûlée — Ligne n°2" gives "creme-brulee-ligne-n-2". */
export function slugRapport(nom: string, defaut = 'procede'): string {
  const mots = plierTexte(nom)
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')
  return couperTexte(mots, 48) || defaut
}
