/** What a machine loses and uses. */
import { type NoeudAppareil, nombreOuDefaut as num } from '#sim/schema/index.ts'
import type { EtatMachine, EtatNoeud, ProprietesProduit } from '../etat/index.ts'
import { ajouter } from '../hydraulique/masses.ts'
import { compter } from '../kpi.ts'
import { produit } from '../produits.ts'
import type { Simulation } from '../simulation.ts'
import { evacuer } from './effluents.ts'
import { generer } from './electricite.ts'
import { partage } from './partage.ts'

/** An idle machine keeps its crew for this time, s. */
const EQUIPE_GARDEE = 3600

/** Books a loss of `masse` kg. What a generator loses is the fuel that it burns. */
export function perdre(
  sim: Simulation,
  noeud: NoeudAppareil,
  etat: EtatNoeud,
  masse: number,
  props: ProprietesProduit,
): void {
  const { generation } = noeud.props
  if (generation === 'combustible' || generation === 'biogaz') {
    etat.brule += masse
    compter(sim.kpi, generation === 'biogaz' ? 'biogaz_kg' : 'brule_kg', masse)
    return
  }
  etat.pertes += masse
  sim.kpi.pertes += masse
  evacuer(sim, noeud, masse, props)
}

/** Closes the step of a machine: what follows from the mass that it processed. */
export function cloturer(
  sim: Simulation,
  noeud: NoeudAppareil,
  etat: EtatNoeud,
  regime: EtatMachine,
  dt: number,
): void {
  const traitee = etat.traite - etat.traite_prec
  etat.traite_prec = etat.traite
  if (noeud.props.separation) etat.sep = partage(sim, noeud, etat.props).separation ?? undefined
  generer(sim, noeud, etat, traitee, dt)
  consommer(sim, noeud, etat, regime, traitee, dt)
}

/** Process water and labour of a step in which `traitee` kg were processed. */
export function consommer(
  sim: Simulation,
  noeud: NoeudAppareil,
  etat: EtatNoeud,
  regime: EtatMachine,
  traitee: number,
  dt: number,
): void {
  const litres = (num(noeud.props.eau_l_t, 0) * Math.max(traitee, 0)) / 1000
  if (litres > 0) {
    etat.eau_l += litres
    compter(sim.kpi, 'eau_procede_m3', litres / 1000)
    rendreEau(sim, noeud, litres, etat.props.T)
  }
  if (regime !== 'arret' && regime !== 'affame') etat.t_actif = sim.t
  const personnes = num(noeud.props.operateurs, 0)
  if (personnes <= 0 || regime === 'arret' || etat.t_actif === undefined || sim.t - etat.t_actif > EQUIPE_GARDEE) return
  etat.mo_h += (personnes * dt) / 3600
  compter(sim.kpi, 'main_oeuvre_h', (personnes * dt) / 3600)
}

/** Used water goes to its node; a litre counts as a kilogram. */
function rendreEau(sim: Simulation, noeud: NoeudAppareil, litres: number, T: number): void {
  const recepteur = noeud.props.eau_vers === noeud.id ? null : sim.noeud(noeud.props.eau_vers)
  if (!recepteur) return
  ajouter(sim, recepteur, litres, { ...produit(sim, 'eau_usee'), T }, 'in')
  sim.kpi.introduit += litres
  compter(sim.kpi, 'effluents', litres)
}
