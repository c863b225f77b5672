/** How mass leaves a node and reaches it: everything that moves goes through here. */
import { borner, type NoeudSim } from '#sim/schema/index.ts'
import type { ProprietesProduit } from '../etat/index.ts'
import { recevoirRejet, traiterEnCharge } from '../operations/index.ts'
import { melange } from '../produits.ts'
import type { ConduiteLiee, NoeudLie } from '../reseau.ts'
import type { Simulation } from '../simulation.ts'
import { offrir } from './charges.ts'
import { estEnCharge, estPassant } from './passants.ts'
import { volume } from './pertes.ts'

/** Inlet, outlet, or a return that is no new arrival. */
export type CoteMasse = 'in' | 'out' | 'retour'

/** A node with its state. */
type Lieu = Pick<NoeudLie, 'noeud' | 'etat'>

/** Takes up to `masse` kg and says how much it was. The caller books what a source gives in its `sortie_pas`. */
export function retirer({ noeud, etat }: Lieu, masse: number, cote: CoteMasse): number {
  if (!(masse > 0)) return 0
  if (noeud.genre === 'source') return masse
  if (estPassant(noeud)) {
    etat.m -= masse
    return masse
  }
  const reserve = noeud.genre !== 'operation' ? 'm' : cote === 'in' ? 'm_in' : 'm_out'
  const pris = Math.min(masse, Math.max(etat[reserve], 0))
  etat[reserve] = Math.max(etat[reserve] - pris, 0)
  return pris
}

/** What a line draws from the node at its start: no more than there is. That of a source is booked here. */
export function puiser(lie: NoeudLie, masse: number): number {
  const { noeud, etat } = lie
  if (!(masse > 0)) return 0
  if (estPassant(noeud)) return retirer(lie, Math.min(masse, etat.m), 'out')
  if (noeud.genre !== 'source') return retirer(lie, masse, 'out')
  const pris = borner(offrir(lie).dispo - etat.sortie_pas, 0, masse)
  etat.sortie_pas += pris
  return pris
}

/** Gives `masse` kg to a node and mixes it into what is there. */
export function ajouter(
  sim: Simulation,
  noeud: NoeudSim,
  masse: number,
  props: ProprietesProduit,
  cote: CoteMasse,
): void {
  verser(sim, { noeud, etat: sim.etatNoeud(noeud.id) }, masse, props, cote)
}

/** The same for one whose state is at hand. */
export function verser(
  sim: Simulation,
  { noeud, etat }: Lieu,
  masse: number,
  props: ProprietesProduit,
  cote: CoteMasse,
): void {
  if (!(masse > 0)) return
  if (noeud.genre === 'source') {
    etat.sortie_pas -= masse
    return
  }
  if (noeud.genre === 'operation') {
    const enLigne = estEnCharge(noeud)
    // what runs back through an in-line unit comes out as it went in
    if (enLigne && cote === 'out') etat.props = melange(etat.props, etat.m, props, masse)
    if (cote !== 'in')
      etat[enLigne ? 'm' : 'm_out'] += masse // it has been through the machine already
    else if (enLigne) traiterEnCharge(sim, noeud, masse, props)
    else {
      etat.props = melange(etat.props, etat.m_in + etat.m_out + (etat.lot?.m ?? 0), props, masse)
      etat.m_in += masse
      etat.recu += masse
    }
    return
  }
  if (cote !== 'retour') etat.entre_cumul += masse
  if (noeud.genre === 'jonction') {
    // a tee remembers the arrivals of one step only, so that its mix follows the flow
    if (etat.mel_pas !== sim._npas) {
      etat.mel_pas = sim._npas
      etat.mel_m = etat.mel_der
      etat.mel_der = 0
    }
    etat.props = etat.props_out = melange(etat.props, etat.mel_m, props, masse)
    etat.mel_m += masse
    etat.mel_der += masse
    etat.m += masse
    return
  }
  if (noeud.genre === 'rebut') recevoirRejet(sim, noeud, etat, masse, props)
  etat.props = etat.props_out = melange(etat.props, etat.m, props, masse)
  etat.m += masse
}

/**
 * A pipe that gets a denser liquid draws the missing mass from upstream; with a lighter one the excess leaves, back
 * into a tank upstream, else on to the next node.
 */
export function garderMasseConduite(sim: Simulation, conduite: ConduiteLiee, liquide: ProprietesProduit): void {
  const { etat, amont, aval } = conduite
  if (etat.props_suivi === liquide) return
  const { rho_suivi = 0, props_suivi = liquide } = etat
  if (rho_suivi > 0 && liquide.rho > 0 && liquide.rho !== rho_suivi && etat.fill > 0) {
    const V = volume(conduite)
    const pleine = V * liquide.rho
    let tenu = etat.fill * V * rho_suivi
    if ((etat.amorce || etat.fill >= 0.999) && tenu < pleine) tenu += puiser(amont, pleine - tenu)
    else if (tenu > pleine) {
      const arriere = amont.noeud.genre === 'cuve' || (amont.noeud.genre === 'source' && estArretee(conduite))
      verser(sim, arriere ? amont : aval, tenu - pleine, props_suivi, arriere ? 'retour' : 'in')
      tenu = pleine
    }
    etat.fill = Math.min(Math.max(tenu / pleine, 0), 1)
  }
  etat.rho_suivi = liquide.rho
  etat.props_suivi = liquide
}

/** Nothing passes the end of the pipe: a supply whose density wavers must not pump its product through it. */
const estArretee = ({ etat, coefs, bloquee, aval }: ConduiteLiee): boolean =>
  etat.Q === 0 && (coefs.fermee || coefs.obturee || bloquee || estPassant(aval.noeud))
