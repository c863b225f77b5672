/** What each station loses and adds, and the flow that results along the line. */
import { tx } from '#commun/index.ts'
import { estManquant, produitsPrecis } from '#page/calculs/noyau/index.ts'
import type { Appareil } from '#page/catalogues/index.ts'
import { type NiveauPerte, niveauxPerte, type ParametresDimensionnement, valeurPoste } from './parametres.ts'
import { quantiteKg } from './unites.ts'

// The texts are French: the screens translate them.

const NIVEAUX: Record<NiveauPerte, string> = {
  min: tx('hypothèse optimiste', 'optimistic assumption'),
  typique: tx('valeur typique', 'typical value'),
  max: tx('hypothèse prudente', 'cautious assumption'),
}
export const texteNiveauPerte = (niveau: NiveauPerte): string => NIVEAUX[niveau] ?? NIVEAUX.typique

const SOURCES_FICHE: Record<NiveauPerte, string> = {
  min: tx('fiche — hypothèse optimiste', 'datasheet — optimistic assumption'),
  typique: tx('fiche — valeur typique', 'datasheet — typical value'),
  max: tx('fiche — hypothèse prudente', 'datasheet — cautious assumption'),
}
export const PERTE_MESUREE = tx('mesurée', 'measured')
export const PERTE_ABSENTE = tx('non documentée', 'not documented')
export const APPORT_PROPOSE = tx('proposé', 'proposed')
const APPORT_DECLARE = tx('déclaré', 'declared')
const AUCUN_APPORT = tx('aucun', 'none')

/** Loss in % of what the station treats: as measured, else as its equipment sheet says. */
export function perteDuPoste(
  uid: string,
  { perte }: Pick<Appareil, 'perte'>,
  { pertes, perte_niveau }: ParametresDimensionnement,
): { pct: number; source: string } {
  const mesure = valeurPoste(pertes, uid)
  if (mesure >= 0 && mesure <= 100) return { pct: mesure, source: PERTE_MESUREE }
  for (const niveau of [perte_niveau, 'typique'] as const) {
    const pct = perte[niveauxPerte.indexOf(niveau)]
    if (!estManquant(pct)) return { pct, source: SOURCES_FICHE[niveau] }
  }
  return { pct: 0, source: PERTE_ABSENTE }
}

/** Matter added, in % of what enters the station. */
export function apportDuPoste(
  uid: string,
  { apports, apports_proposes = {} }: ParametresDimensionnement,
): { pct: number; source: string; ref?: string } {
  const pct = valeurPoste(apports, uid)
  if (!(pct > 0)) return { pct: 0, source: AUCUN_APPORT }
  const propose = Object.hasOwn(apports_proposes, uid) ? apports_proposes[uid] : undefined
  return propose && Math.abs(propose.pct - pct) < 1e-9
    ? { pct, source: APPORT_PROPOSE, ref: propose.source }
    : { pct, source: APPORT_DECLARE }
}

export function masseVolumiquePoste(
  uid: string,
  { masses_volumiques, masse_volumique }: ParametresDimensionnement,
): { valeur: number; source: 'poste' | 'ligne' } {
  const valeur = valeurPoste(masses_volumiques, uid)
  return valeur > 0 ? { valeur, source: 'poste' } : { valeur: masse_volumique, source: 'ligne' }
}

/** The parameters with the density of the station. */
export const parametresPoste = (uid: string, parametres: ParametresDimensionnement): ParametresDimensionnement => ({
  ...parametres,
  masse_volumique: masseVolumiquePoste(uid, parametres).valeur,
})

/** Daily flow at one station, kg. The loss counts on what enters and what is added. */
export interface FluxPoste {
  entree: number
  apport: number
  perte: number
  sortie: number
  /** Leaves the station for 1 kg of raw material. */
  cumul: number
}

export interface FluxLigne {
  entree: number
  sortie: number
  /** `sortie` for 1 kg of raw material. */
  rendement: number
  postes: FluxPoste[]
}

/** `perte` and `apport` are shares, not percentages. Null when a line that loses everything has to yield a product. */
export function fluxLigne(
  postes: readonly { perte: number; apport: number }[],
  parametres: ParametresDimensionnement,
): FluxLigne | null {
  const cumuls = produitsPrecis(postes.map(({ perte, apport }) => (1 + apport) * (1 - perte)))
  const rendement = cumuls.at(-1) ?? 1
  const quantite = quantiteKg(parametres)
  if (parametres.mode === 'sortie' && rendement <= 0) return null
  const entreeLigne = parametres.mode === 'sortie' ? quantite / rendement : quantite
  return {
    entree: entreeLigne,
    sortie: entreeLigne * rendement,
    rendement,
    postes: postes.map(({ perte, apport }, i) => {
      const entree = entreeLigne * (cumuls[i - 1] ?? 1)
      const cumul = cumuls[i] ?? 1
      const ajoute = entree * apport
      return { entree, apport: ajoute, perte: (entree + ajoute) * perte, sortie: entreeLigne * cumul, cumul }
    }),
  }
}
