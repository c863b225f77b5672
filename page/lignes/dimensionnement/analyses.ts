/** Where a sized line loses its matter, and what limits it. */
import { tx } from '#commun/index.ts'
import { produitPrecis, sommeCompensee } from '#page/calculs/noyau/index.ts'
import { type EtapeProcede, etapesParId } from '#page/catalogues/index.ts'
import {
  comparerCapacites,
  type LigneDimensionnee,
  type PosteDimensionne,
  type ResultatDimensionnement,
} from './ligne.ts'

/** Losses in % of raw material and additions. */
export function tauxPertesLigne({ pertes_jour, entree_jour, apports_jour }: LigneDimensionnee): number {
  const engage = entree_jour + apports_jour
  return engage > 0 ? (100 * pertes_jour) / engage : 0
}

export interface BilanEtape {
  id: string
  /** French. */
  nom: string
  couleur: string
  icone: string
  n_postes: number
  postes: string[]
  rangs: number[]
  entree_jour: number
  sortie_jour: number
  perte_jour: number
  apport_jour: number
  /** % */
  rendement: number
  /** % of what the line loses. */
  part_pertes: number
  /** Its stations follow each other. */
  continu: boolean
}

const HORS_ETAPE = { nom: tx('Hors étape', 'Outside any step'), couleur: '#94A3B8', icone: 'circle-question' }

/** Steps in the usual order of a process; stations without a step come last. */
export function bilanParEtape(
  resultat: ResultatDimensionnement,
  etapes: ReadonlyMap<string, EtapeProcede> = etapesParId(),
): BilanEtape[] {
  if (!resultat.ok) return []
  const presentes = new Set(resultat.postes.map(({ etape }) => etape ?? ''))
  const connues = [...etapes.keys()].filter((id) => presentes.has(id))
  const autres = [...presentes].filter((id) => !etapes.has(id))
  return [...connues, ...autres].map((id) => {
    const postes = resultat.postes.filter(({ etape }) => (etape ?? '') === id)
    const { nom, couleur, icone } = etapes.get(id) ?? HORS_ETAPE
    const perte_jour = sommeCompensee(postes.map((poste) => poste.perte_jour))
    const rangs = postes.map(({ rang }) => rang)
    return {
      id,
      nom,
      couleur,
      icone,
      n_postes: postes.length,
      postes: postes.map(({ nom }) => nom),
      rangs,
      entree_jour: postes[0]?.entree_jour ?? 0,
      sortie_jour: postes.at(-1)?.sortie_jour ?? 0,
      perte_jour,
      apport_jour: sommeCompensee(postes.map((poste) => poste.apport_jour)),
      rendement: produitPrecis(postes.map(({ perte_pct }) => 1 - perte_pct / 100)) * 100,
      part_pertes: resultat.pertes_jour > 0 ? (100 * perte_jour) / resultat.pertes_jour : 0,
      continu: rangs.every((rang, i) => i === 0 || rang === (rangs[i - 1] ?? 0) + 1),
    }
  })
}

type Rang = Pick<PosteDimensionne, 'rang' | 'nom' | 'appareil'> & { capacite_ligne: number }

export interface AnalyseGoulot extends Rang {
  operation: string
  /** Utilisation, 0 to 1. */
  taux: number | null
  /** % of the limiting capacity that is used. */
  charge: number
  /** kg of raw material per day that still go through; negative when it is too much. */
  marge_jour: number
  marge_pct: number
  /** The station that limits the line once this one does not. */
  suivant: Rang | null
  /** % that the line then gains. */
  gain_pct: number | null
  /** All stations, the most limiting first. */
  classement: Omit<Rang, 'appareil'>[]
}

/** What limits the line, and by how much; null when no station has an hourly capacity. */
export function goulotLigne(resultat: ResultatDimensionnement): AnalyseGoulot | null {
  if (!resultat.ok) return null
  const classes = resultat.postes
    // a saved result holds null where a storage has no limit
    .map((poste) => ({ ...poste, capacite_ligne: poste.capacite_ligne ?? Number.POSITIVE_INFINITY }))
    .sort((a, b) => comparerCapacites(a.capacite_ligne, b.capacite_ligne))
  const [goulot, second] = classes
  if (!goulot || !Number.isFinite(goulot.capacite_ligne)) return null
  const { rang, nom, operation, appareil, taux_utilisation, capacite_ligne } = goulot
  const suivant = second && Number.isFinite(second.capacite_ligne) ? second : null
  return {
    rang,
    nom,
    operation,
    appareil,
    taux: taux_utilisation,
    capacite_ligne,
    charge: (100 * resultat.entree_jour) / capacite_ligne,
    marge_jour: capacite_ligne - resultat.entree_jour,
    marge_pct: 100 * (capacite_ligne / resultat.entree_jour - 1),
    suivant: suivant && {
      rang: suivant.rang,
      nom: suivant.nom,
      appareil: suivant.appareil,
      capacite_ligne: suivant.capacite_ligne,
    },
    gain_pct: suivant && 100 * (suivant.capacite_ligne / capacite_ligne - 1),
    classement: classes.map(({ rang, nom, capacite_ligne }) => ({ rang, nom, capacite_ligne })),
  }
}

export interface BilanPoste {
  rang: number
  nom: string
  etape: string | null
  entree: number
  perte: number
  apport: number
  apport_pct: number
  sortie: number
  perte_pct: number
  /** Loss in % of the line's raw material. */
  part_entree: number
  rendement_cumule: number
}

export function lignesBilanPostes(resultat: ResultatDimensionnement): BilanPoste[] {
  if (!resultat.ok) return []
  return resultat.postes.map((poste) => ({
    rang: poste.rang,
    nom: poste.nom,
    etape: poste.etape,
    entree: poste.entree_jour,
    perte: poste.perte_jour,
    apport: poste.apport_jour,
    apport_pct: poste.apport_pct,
    sortie: poste.sortie_jour,
    perte_pct: poste.perte_pct,
    part_entree: (100 * poste.perte_jour) / resultat.entree_jour,
    rendement_cumule: poste.rendement_cumule,
  }))
}
