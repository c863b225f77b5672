/** What the settings of a phase ask for. */
import { propre } from '#sim/moteur/index.ts'
import { type EtapeDeRecette, type NoeudCuve, nombreOuDefaut as num, type ParametreDePhase } from '#sim/schema/index.ts'
import { GRANDEURS_PHASE, type RefusPhase } from './grandeurs_phase.ts'

/** Set temperature of a phase, given at once or reached in a ramp over its duration; null without one. */
export function consignePhase(etape: EtapeDeRecette): { Tc: number; progressif: boolean } | null {
  const { T_c, T_facon } = etape
  const fixee = num(T_c, Number.NaN)
  if (!Number.isNaN(fixee)) return { Tc: fixee, progressif: T_facon === 'progressif' }
  const parametre = parametresPhase(etape).find(
    ({ grandeur, valeur }) => grandeur === 'temperature' && !Number.isNaN(num(valeur, Number.NaN)),
  )
  return parametre ? { Tc: num(parametre.valeur, 0), progressif: parametre.facon === 'progressif' } : null
}

export const parametresPhase = ({ parametres }: EtapeDeRecette): readonly ParametreDePhase[] =>
  Array.isArray(parametres) ? parametres : []

/** The duration counts only once the set point is reached. */
export function phaseAttendConsigne(etape: EtapeDeRecette): boolean {
  const consigne = consignePhase(etape)
  return etape.duree_depuis === 'atteinte' && consigne !== null && !consigne.progressif
}

/** Why a phase cannot impose this property in this tank; null when it can. */
export function raisonParametrePhase(cuve: NoeudCuve, grandeur: string | undefined): RefusPhase | null {
  const connue = grandeurPhase(grandeur)
  return connue ? connue.refus(cuve) : 'inconnu'
}

export const grandeurPhase = (grandeur: string | undefined) => propre(GRANDEURS_PHASE, grandeur ?? '')
