/** The machines that one station needs. */
import { tx } from '#commun/index.ts'
import { entierAuDessus, finiOuNul, puissanceDix, traduireFormat } from '#page/calculs/noyau/index.ts'
import type { Appareil } from '#page/catalogues/index.ts'
import type { ParametresDimensionnement } from './parametres.ts'
import { typeUnite, versKg, versUnite } from './unites.ts'

const DIAGNOSTICS = {
  surdimensionne: tx('surdimensionné', 'oversized'),
  multiple: tx('%d unités en parallèle', '%d units in parallel'),
  adapte: tx('adapté', 'suitable'),
}
export type Diagnostic = keyof typeof DIAGNOSTICS

export const texteDiagnostic = ({ diagnostic, n_unites }: Pick<TaillePoste, 'diagnostic' | 'n_unites'>): string =>
  traduireFormat(DIAGNOSTICS[diagnostic] ?? DIAGNOSTICS.adapte, n_unites)

/** Capacities in the unit of the equipment sheet. */
export interface TaillePoste {
  /** Margin and availability included. */
  besoin: number
  /** In parallel, at least one. */
  n_unites: number
  capacite_unitaire: number
  capacite_installee: number
  /** `besoin` over `capacite_installee`. */
  taux_utilisation: number | null
  /** Hours per day that the machines need for the day's flow; null for a storage. */
  duree_reelle: number | null
  diagnostic: Diagnostic
}

/** `masseJour` is what the station treats, kg per day; the density of the parameters is that of the station. */
export function dimensionnerPoste(
  masseJour: number,
  { unite, capacite: [min, max] }: Pick<Appareil, 'unite' | 'capacite'>,
  disponibilite: number,
  parametres: ParametresDimensionnement,
): TaillePoste {
  const { duree, autonomie, marge, plancher } = parametres
  const enFlux = typeUnite(unite) === 'flux'
  const besoinKg = (enFlux ? masseJour / (duree * disponibilite) : masseJour * autonomie) * (1 + marge / 100)
  const besoin = versUnite(besoinKg, unite, parametres)
  const n_unites = Math.max(1, entierAuDessus(besoin / max))
  const capacite_unitaire = Math.min(max, Math.max(min, arrondiRenard(besoin / n_unites)))
  const capacite_installee = n_unites * capacite_unitaire
  const taux_utilisation = capacite_installee > 0 ? finiOuNul(besoin / capacite_installee) : null
  const debitKgH = versKg(capacite_installee, unite, parametres)
  const duree_reelle = enFlux && debitKgH > 0 ? finiOuNul(masseJour / (debitKgH * disponibilite)) : null
  const surdimensionne = taux_utilisation !== null && taux_utilisation < plancher / 100
  const diagnostic = surdimensionne ? 'surdimensionne' : n_unites > 1 ? 'multiple' : 'adapte'
  return { besoin, n_unites, capacite_unitaire, capacite_installee, taux_utilisation, duree_reelle, diagnostic }
}

/** Share of the service time in which the machine produces. */
export const disponibiliteAppareil = (
  { trs }: Pick<Appareil, 'trs'>,
  { trs_mode, trs_manuel }: ParametresDimensionnement,
): number => (trs_mode === 'manuel' ? trs_manuel / 100 : trs)

/** The R10 series of preferred numbers, in which makers step their models. */
export const serieRenard = [1, 1.25, 1.6, 2, 2.5, 3.15, 4, 5, 6.3, 8]

/** The next size of the series: 300 gives 315. */
export function arrondiRenard(x: number): number {
  if (!Number.isFinite(x) || x <= 0) return x
  const k = Math.floor(Math.log10(x))
  const mantisse = x / puissanceDix(k)
  const taille = serieRenard.find((valeur) => valeur >= mantisse - 1e-9)
  return taille === undefined ? puissanceDix(k + 1) : taille * puissanceDix(k)
}
