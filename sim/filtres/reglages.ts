/** Settings of a filter, and what holds without them. */
import { capacite } from '#sim/moteur/index.ts'
import { type NoeudAppareil, type NoeudSim, nombreOuDefaut as num } from '#sim/schema/index.ts'
import { FILTRES_CONTINU, FILTRES_CYCLE, OPS_FILTRE, type PartGateau } from './appareils.ts'

/** How the machine gets rid of its cake; empty for one without. */
export function modeGateau(noeud: NoeudSim): '' | 'cycle' | 'continu' {
  if (noeud.genre !== 'operation') return ''
  const { gateau, app_id = '', op_type, mode, traversee, coupes_tbp, generation } = noeud.props
  if (traversee === 'en_charge' || coupes_tbp || generation || gateau === 'aucun') return ''
  if (gateau) return gateau
  if (Object.hasOwn(FILTRES_CYCLE, app_id)) return 'cycle'
  if (!OPS_FILTRE.has(op_type) && !FILTRES_CONTINU.has(app_id)) return ''
  return mode === 'discontinu' ? 'cycle' : 'continu'
}

export function partGateau({ props }: NoeudAppareil): PartGateau {
  const { gateau_part, app_id = '', phase_sortie } = props
  const habituelle = Object.hasOwn(FILTRES_CYCLE, app_id) ? FILTRES_CYCLE[app_id] : null
  return gateau_part || habituelle || (phase_sortie === 'solide' ? 'sortie' : 'rejets')
}

const produitEnGateau = (noeud: NoeudAppareil) => partGateau(noeud) === 'sortie'

/** Cake that the chambers hold, kg: an hour of throughput, or a quarter of one when only the rejects stay. */
export function capaciteGateau(noeud: NoeudAppareil): number {
  const reglee = num(noeud.props.gateau_max_kg, 0)
  return reglee > 0 ? reglee : Math.max(1, capacite(noeud) * (produitEnGateau(noeud) ? 1 : 0.25))
}

/** Length of a discharge, time without arrival that ends a batch, longest filtration (0: any), s. */
export const dureeDebatissage = ({ props }: NoeudAppareil): number => Math.max(num(props.debatissage_min, 10), 0.1) * 60
export const attenteFinLot = ({ props }: NoeudAppareil): number =>
  Math.max(num(props.debatissage_apres_min, 10), 0.5) * 60
export const filtrationMax = (noeud: NoeudAppareil): number =>
  Math.max(num(noeud.props.filtration_max_min, produitEnGateau(noeud) ? 60 : 0), 0) * 60
