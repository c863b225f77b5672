/** The flows of a step: what runs through each pipe, and what its nodes can give and take. */
import { txSim } from '#sim/schema/index.ts'
import { alarme } from '../alarmes.ts'
import { partSortante } from '../operations/index.ts'
import type { NoeudLie, Reseau } from '../reseau.ts'
import { type Simulation, tag } from '../simulation.ts'
import { offrir } from './charges.ts'
import { debitConduite, preparerConduite } from './debits.ts'
import { estPassant, resoudreCharges, sansIssue } from './passants.ts'
import { transfererConduite } from './transferts.ts'

const PIQUAGE_PLEIN = txSim(
  "Le piquage %s ne peut pas évacuer ce qui arrive (sorties fermées ou trop étroites) : l'arrivée est retenue à %s kg/h.",
  'Tee branch %s cannot pass what arrives (outlets closed or too narrow): the inflow is held at %s kg/h.',
)

/** Through how many tees a hold-back reaches: a loop of them would pass it round for ever. */
const RANG_MAX = 10
/** A hold-back that leaves this part of the arrivals is rounding: it goes no further. */
const PRESQUE_TOUT = 0.999
/** A node that gets rid of less than this part of its arrivals is far from its head. */
const ENGORGE = 0.5

/** Finds the flow of every pipe, then moves the mass that the nodes can give. */
export function couler(sim: Simulation, r: Reseau, dt: number): void {
  for (const conduite of r.conduites) preparerConduite(sim, conduite)
  for (const groupe of r.groupes) resoudreCharges(sim, groupe)
  for (const conduite of r.conduites) conduite.Q = debitConduite(sim, conduite)
  for (const lie of r.passants) retenirArrivees(sim, lie)
  for (const lie of r.noeuds) partager(lie, dt)
  // what runs back draws on what the nodes held before the step: in a loop of tees too, it goes before their feeds
  for (const conduite of r.ordre) if (conduite.Q < 0) transfererConduite(sim, conduite, dt)
  for (const conduite of r.ordre) if (!(conduite.Q < 0)) transfererConduite(sim, conduite, dt)
}

/**
 * A tee or in-line unit that cannot pass on what arrives holds it back. So does, without alarm, one whose head is still
 * far from found: what it took meanwhile would stay in it.
 */
function retenirArrivees(sim: Simulation, lie: NoeudLie): void {
  if (lie.etat.Hborne === 'max' || sansIssue(lie)) {
    const admis = debitEvacue(sim, lie)
    if (retenir(sim, lie, 0))
      alarme(sim, 'piquage_plein', 'avert', lie.noeud.id, PIQUAGE_PLEIN, [tag(lie.noeud), sim.fmtN(admis * 3600, 0)])
  } else if (lie.passage.desequilibre && debitEvacue(sim, lie) < ENGORGE * debitEntrant(lie)) retenir(sim, lie, 0)
}

/** Brings the arrivals down to what the node gets rid of. False when all of it can pass. */
function retenir(sim: Simulation, lie: NoeudLie, rang: number): boolean {
  const entrant = debitEntrant(lie)
  const admis = debitEvacue(sim, lie)
  if (!(entrant > admis)) return false // also when nothing of it has to leave through the outlet
  const facteur = admis / entrant
  // a tee that fed this one would keep what is refused: it holds back in its turn
  const remonte = facteur < PRESQUE_TOUT && rang < RANG_MAX
  for (const conduite of lie.arrivees) {
    if (conduite.Q <= 0) continue
    conduite.Q *= facteur
    if (remonte && comptaitSur(conduite.amont, lie)) retenir(sim, conduite.amont, rang + 1)
  }
  for (const conduite of lie.departs) {
    if (conduite.Q >= 0) continue
    conduite.Q *= facteur
    if (remonte && comptaitSur(conduite.aval, lie)) retenir(sim, conduite.aval, rang + 1)
  }
  return true
}

/** What runs towards the node, through inlets and outlets, kg/s. */
function debitEntrant({ arrivees, departs }: NoeudLie): number {
  let entrant = 0
  for (const { Q, liquide } of arrivees) if (Q > 0) entrant += Q * liquide.rho
  for (const { Q, liquide } of departs) if (Q < 0) entrant -= Q * liquide.rho
  return entrant
}

/** What runs away from it, with the losses and draw-offs that go with that in a unit, kg/s. */
function debitEvacue(sim: Simulation, { noeud, etat, arrivees, departs }: NoeudLie): number {
  let sortant = 0
  for (const { Q, liquide } of arrivees) if (Q < 0) sortant -= Q * liquide.rho
  for (const { Q, liquide } of departs) if (Q > 0) sortant += Q * liquide.rho
  return noeud.genre === 'operation' ? sortant / partSortante(sim, noeud, etat) : sortant
}

/** A head that was solved for has left the dead ends out already. */
const comptaitSur = (voisin: NoeudLie, plein: NoeudLie): boolean =>
  estPassant(voisin.noeud) && (voisin.etat.Hborne === 'max' || !sansIssue(plein))

/** What part of its outflows the node has the mass for. */
function partager(lie: NoeudLie, dt: number): void {
  lie.part = 1
  lie.masseAvant = lie.etat.m
  let demande = 0
  // the outlets of a pass-through node share what its feeds bring, later in the step
  if (!estPassant(lie.noeud)) for (const { Q, liquide } of lie.departs) if (Q > 0) demande += Q * liquide.rho * dt
  // what runs back is the node's own product
  for (const { Q } of lie.arrivees) if (Q < 0) demande -= Q * lie.etat.props.rho * dt
  if (demande <= 0) return
  const { passe, dispo } = offrir(lie)
  const disponible = passe ? lie.etat.m : dispo - lie.etat.sortie_pas // less what the pipes of a source drew
  if (demande > disponible) lie.part = Math.max(disponible / demande, 0)
}
