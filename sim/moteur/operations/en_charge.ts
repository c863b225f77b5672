/** In-line units: the pump upstream pushes the product through. */
import { type NoeudAppareil, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme } from '../alarmes.ts'
import type { EtatNoeud, ProprietesProduit } from '../etat/index.ts'
import { melange } from '../produits.ts'
import { noeudLie } from '../reseau.ts'
import { type Simulation, tag } from '../simulation.ts'
import { thermique } from '../thermique/appareils.ts'
import { cloturer, consommer } from './consommation.ts'
import { evacuer } from './effluents.ts'
import { nep } from './nettoyage.ts'
import { rendement } from './rendement.ts'
import { propsSortie } from './sortie.ts'
import { soutirer } from './soutirer.ts'
import { capacite } from './tampons.ts'

const SURCHARGE = txSim(
  "%s traverse %s kg/h pour %s kg/h de capacité : le traitement n'est plus garanti (temps de séjour trop court).",
  '%s passes %s kg/h for a capacity of %s kg/h: the treatment is no longer guaranteed (residence time too short).',
)

/** Mass that reaches an in-line unit goes straight through it. */
export function traiterEnCharge(sim: Simulation, noeud: NoeudAppareil, masse: number, props: ProprietesProduit): void {
  const etat = sim.etatNoeud(noeud.id)
  if (etat.traverse) {
    etat.m += masse // its own draw-off comes back to it: it leaves with the next step
    return
  }
  etat.traverse = true
  // the first arrival of a step replaces what was there, later ones mix with it
  if (etat.mel_pas !== sim._npas) {
    etat.mel_pas = sim._npas
    etat.mel_m = etat.mel_der = 0
  }
  const { props: avant, props_out: sortieAvant, mel_m: dejaPasse } = etat
  const dejaChauffe = dejaPasse > 0 ? etat.P_th_kw : 0
  etat.props = props
  const Y = rendement(sim, noeud, etat)
  const perdu = masse * (1 - Y)
  etat.recu += masse
  etat.traite += masse
  etat.pertes += perdu
  sim.kpi.pertes += perdu
  evacuer(sim, noeud, perdu, props)
  const dt = sim._dt || 1
  // several feeds share one exchanger: each has it for its part of the step, at the flow of them all
  const total = Math.max(dejaPasse + masse, debitReuni(sim, noeud) * dt)
  const part = masse / total
  const sortie = thermique(sim, noeud, etat, propsSortie(sim, noeud, props), total / dt, part * dt)
  const soutire = soutirer(sim, noeud, masse * Y, props) // part of it may have come back into `m` by now
  const livre = masse * Y - soutire
  etat.m += livre
  etat.props = melange(avant, dejaPasse, props, masse)
  etat.props_out = dejaPasse > 0 ? melange(sortieAvant, etat.mel_der, sortie, livre) : sortie
  etat.mel_m += masse
  etat.mel_der += livre
  etat.T_sortie = etat.props_out.T
  etat.P_th_kw = dejaChauffe + part * etat.P_th_kw
  etat.traverse = false
}

/** What several pipes bring together, each as of its last transfer, kg/s; 0 for a single one. */
function debitReuni(sim: Simulation, noeud: NoeudAppareil): number {
  const { arrivees } = noeudLie(sim, noeud.id)
  let debit = 0
  if (arrivees.length > 1) for (const { etat } of arrivees) debit += Math.max(etat.mdot_aval, 0)
  return debit
}

/** Books the step of an in-line unit: what passes has been treated on its way. */
export function suivreEnCharge(sim: Simulation, noeud: NoeudAppareil, etat: EtatNoeud, dt: number): void {
  if (noeud.props.marche !== false && nep(sim, noeud, etat)) {
    etat.etat = 'nettoyage'
    etat.debit_kgh = etat.charge_pct = 0
    etat.stats.nettoyage = (etat.stats.nettoyage ?? 0) + dt
    consommer(sim, noeud, etat, 'nettoyage', 0, dt)
    return
  }
  const debit = debitTraversant(sim, noeud, etat)
  const max = capacite(noeud)
  const regime = debit > 1 ? 'marche' : 'affame'
  etat.etat = regime
  etat.debit_kgh = debit
  etat.charge_pct = (100 * debit) / Math.max(max, 1e-9)
  etat.rendement_pct = 100 * rendement(sim, noeud, etat)
  if (debit > 1.05 * max)
    alarme(sim, 'surcharge', 'avert', noeud.id, SURCHARGE, [tag(noeud), sim.fmtN(debit, 0), sim.fmtN(max, 0)])
  etat.stats[regime] = (etat.stats[regime] ?? 0) + dt
  if (regime === 'marche') sim.kpi.energie_kwh += (num(noeud.props.puissance_kw, 0) * dt) / 3600
  cloturer(sim, noeud, etat, regime, dt)
}

/** kg/h */
function debitTraversant(sim: Simulation, noeud: NoeudAppareil, { Qpasse, props }: EtatNoeud): number {
  const { arrivees } = noeudLie(sim, noeud.id)
  if (!arrivees.length) return Qpasse * props.rho * 3600
  let debit = 0
  for (const conduite of arrivees) debit += conduite.etat.mdot
  return debit * 3600
}
