import { dateSelonModele, tx } from '#commun/index.ts'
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

/** "Crème Brûlée — Ligne n°2" gives "creme-brulee-ligne-n-2". */
export function slugRapport(nom: string, defaut = 'procede'): string {
  const mots = plierTexte(nom)
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')
  return couperTexte(mots, 48) || defaut
}
