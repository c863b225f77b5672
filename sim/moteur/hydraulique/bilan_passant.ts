/** The balance of a tee or in-line unit at a given head, and the heads that it can have. */
import { nombreOuDefaut as num } from '#sim/schema/index.ts'
import { G, PATM } from '../constantes.ts'
import type { ConduiteLiee, NoeudLie } from '../reseau.ts'
import type { Simulation } from '../simulation.ts'
import { offrir } from './charges.ts'
import { debitConduite } from './debits.ts'
import { sansIssue } from './passants.ts'
import { pressionMax, typePompe } from './pompes.ts'

/** Both bounds of a head stand this much above what liquid and feeds give, m. */
const MARGE = 0.5
/** How high a supply pushes the flow that it imposes, m. */
const HAUTEUR_IMPOSEE = 50
/** Head of a centrifugal pump at no flow, by its nominal head. */
const A_DEBIT_NUL = 1.25
/** Halvings that find the flow of a unit to a billionth. */
const DICHOTOMIES = 30

/** Sets the head and says what comes in, less its losses, and does not go out, m³/s: it falls as the head rises. */
export function excesA(sim: Simulation, lie: NoeudLie, H: number): number {
  const { noeud, etat, arrivees, passage } = lie
  etat.H = H
  let entrant = 0
  let masse = 0
  for (const conduite of arrivees) {
    const Q = debitAdmis(sim, conduite)
    entrant += Q
    masse += Q * (Q > 0 ? passage.rendement * conduite.liquide.rho : etat.props.rho)
  }
  etat.Qpasse = entrant
  // the product of a unit may take more room than what it was made from
  const aSortir = noeud.genre === 'jonction' ? entrant : masse / (masse > 0 ? etat.props_out : etat.props).rho
  return aSortir - debitSortant(sim, lie)
}

function debitSortant(sim: Simulation, { departs }: NoeudLie): number {
  let Q = 0
  for (const conduite of departs) Q += debitAdmis(sim, conduite)
  return Q
}

/** A dead end will hold back what runs towards it: its neighbour must not count on that way out. */
export function debitAdmis(sim: Simulation, conduite: ConduiteLiee): number {
  const Q = debitConduite(sim, conduite)
  return sansIssue(Q > 0 ? conduite.aval : conduite.amont) ? 0 : Q
}

/** Volume that a unit gives for a volume of feed. */
export const volumeRendu = ({ etat, passage }: NoeudLie): number =>
  (passage.rendement * etat.props.rho) / etat.props_out.rho

/**
 * Sets the flow that the pressure drop of a unit is taken at, so that its outlets carry what it passes. One that holds
 * its feed back passes less than it is offered; between wide pipes, no head is exact enough to give the drop.
 */
export function reglerChute(sim: Simulation, lie: NoeudLie, retient: boolean): void {
  const { etat } = lie
  const offert = etat.Qpasse
  if (offert <= 0) return
  etat.Qpasse = 0
  if (debitSortant(sim, lie) <= 0) return
  let bas = 0
  let haut = retient ? offert : 2 * offert
  for (let i = 0; i < DICHOTOMIES; i++) {
    etat.Qpasse = (bas + haut) / 2
    if (debitSortant(sim, lie) > volumeRendu(lie) * (retient ? etat.Qpasse : offert)) bas = etat.Qpasse
    else haut = etat.Qpasse
  }
}

/** Below it the liquid would boil. */
export const chargeMin = ({ charges, etat: { props } }: NoeudLie): number =>
  charges.zEntree - (PATM - props.pv) / (props.rho * G) + MARGE

/** What the feeds and their pumps can give. */
export function chargeMax({ charges, arrivees }: NoeudLie): number {
  let max = charges.zEntree
  for (const conduite of arrivees) max = Math.max(max, chargeAuBout(conduite, charges.zEntree))
  return max + MARGE
}

/** Head at the end of a pipe, which is at the elevation z, when nothing flows. */
function chargeAuBout({ amont, elements, liquide }: ConduiteLiee, z: number): number {
  const impose = amont.noeud.genre === 'source' && amont.noeud.props.mode !== 'reservoir'
  let H = impose ? z + HAUTEUR_IMPOSEE : offrir(amont).H
  for (const { element, etat } of elements) {
    if (element.genre !== 'pompe') continue
    const { h_nom_m, vitesse_pct } = element.props
    // a control loop or a chart may drive the pump faster than its setting
    const vitesse = Math.max(num(vitesse_pct, 100), etat.vitesse_eff ?? 0) / 100
    if (typePompe(element).vol) H += pressionMax(element) / (liquide.rho * G)
    else H += A_DEBIT_NUL * num(h_nom_m, 20) * vitesse ** 2
  }
  return H
}
