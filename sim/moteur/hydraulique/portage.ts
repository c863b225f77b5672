/**
 * Nodes joined by wide pipes hold each other down: a pass lifts them by the loss of such a pipe, a few millimetres,
 * while the plant needs metres. They are carried together to where as much leaves them as comes in.
 */
import { borner } from '#sim/schema/index.ts'
import type { ConduiteLiee, NoeudLie } from '../reseau.ts'
import type { Simulation } from '../simulation.ts'
import { chargeMax, chargeMin, debitAdmis, excesA, reglerChute, volumeRendu } from './bilan_passant.ts'
import { offrir } from './charges.ts'
import { perte } from './pertes.ts'

type Groupe = readonly NoeudLie[]

/** The passes make no headway when a rise keeps this part of the one before, or is this small, m. */
const RAISON_LENTE = 0.8
const MONTEE_INFIME = 0.005
/** The common rise is looked for from the first to the second, and found within the third, m. */
const MONTEE_MIN = 0.01
const MONTEE_MAX = 1000
const PRECISION = 5e-6
/** Over this height above the highest head an imposed flow fades to nothing, m: the search needs a slope. */
const FONDU = 1
/** How branches share the flow is left to the passes: a move may leave the group this many times further off. */
const ECART_ADMIS = 2.5

/** Moves each node that is stuck with those tied to it. False when all heads are left as they were. */
export function porter(sim: Simulation, groupe: Groupe): boolean {
  let deplace = false
  for (const lie of groupe) if (pietine(lie) && porterAvec(sim, groupe, lie)) deplace = true
  return deplace
}

const pietine = ({ passage: { desequilibre, raison, montee } }: NoeudLie): boolean =>
  desequilibre && (raison > RAISON_LENTE || Math.abs(montee) < MONTEE_INFIME)

/** One set of tied nodes at a time: before a shut valve the heads must rise while behind it they fall. */
function porterAvec(sim: Simulation, groupe: Groupe, meneur: NoeudLie): boolean {
  choisirPortes(groupe, meneur)
  const avant = ecartRestant(sim, groupe)
  chercherMontee(sim, groupe)
  if (ecartRestant(sim, groupe) < ECART_ADMIS * avant) return true
  for (const { etat, passage } of groupe) etat.H = passage.HDepart
  ecartRestant(sim, groupe) // the drops of the units go back with the heads
  return false
}

/** Ties are followed up the group, then down. A node that is taken along leads no move of its own. */
function choisirPortes(groupe: Groupe, meneur: NoeudLie): void {
  for (const lie of groupe) {
    lie.passage.porte = lie === meneur
    lie.passage.HDepart = lie.etat.H ?? 0
  }
  for (let i = groupe.length - 1; i > 0; i--) entrainer(groupe, groupe[i] as NoeudLie)
  for (const lie of groupe) entrainer(groupe, lie)
  for (const { passage } of groupe) if (passage.porte) passage.desequilibre = false
}

/** Of a node and a feeder that is tied to it, either takes the other along. */
function entrainer(groupe: Groupe, { arrivees, passage }: NoeudLie): void {
  for (const conduite of arrivees) {
    const amont = conduite.amont.passage
    if ((amont.porte || passage.porte) && solidaire(groupe, conduite)) amont.porte = passage.porte = true
  }
}

/** An open pipe without pump down the group, full or under pressure: the head at its end follows from its flow. */
function solidaire(groupe: Groupe, { amont, aval, etat, geo, bloquee, coefs: k }: ConduiteLiee): boolean {
  const pleine = etat.amorce || aval.passage.HDepart >= geo.zmax
  if (!pleine || bloquee || k.obturee || k.fermee || k.volumetrique || k.nPompes) return false
  const rang = groupe.indexOf(amont)
  return rang >= 0 && rang < groupe.indexOf(aval)
}

/** The imbalances that the bounds of the heads do not explain, added up, m³/s. */
function ecartRestant(sim: Simulation, groupe: Groupe): number {
  let somme = 0
  for (const lie of groupe) {
    const H = lie.etat.H ?? 0
    const exces = excesA(sim, lie, H)
    if (exces > 0 ? H < chargeMax(lie) : H > chargeMin(lie)) somme += Math.abs(exces)
    else if (exces > 0 && lie.noeud.genre === 'operation') reglerChute(sim, lie, true)
  }
  return somme
}

/** Widens the rise, or the fall, until the excess changes sign, then halves. The heads stay at the last trial. */
function chercherMontee(sim: Simulation, groupe: Groupe): void {
  const sens = Math.sign(excesPorte(sim, groupe, 0))
  let bas = 0
  let haut = MONTEE_MIN
  while (sens * excesPorte(sim, groupe, sens * haut) > 0) {
    bas = haut
    haut *= 4
    if (haut >= MONTEE_MAX) return
  }
  while (haut - bas > PRECISION) {
    const milieu = (bas + haut) / 2
    if (sens * excesPorte(sim, groupe, sens * milieu) > 0) bas = milieu
    else haut = milieu
  }
}

/** What is left over at the last nodes, m³/s, when the first stand `montee` m higher and each hands on all it gets. */
function excesPorte(sim: Simulation, groupe: Groupe, montee: number): number {
  for (const { etat, passage } of groupe) if (passage.porte) etat.H = passage.HDepart + montee
  let exces = 0
  for (const lie of groupe) {
    if (!lie.passage.porte) continue
    recevoir(sim, groupe, lie)
    exces += transmettre(sim, groupe, lie)
  }
  return exces
}

/** Sets the head of a node from the tied pipe that feeds it most, and its inflow at that head. */
function recevoir(sim: Simulation, groupe: Groupe, lie: NoeudLie): void {
  const { etat, arrivees } = lie
  let principale: ConduiteLiee | null = null
  for (const c of arrivees)
    if (solidaire(groupe, c) && (!principale || Math.abs(c.Q) >= Math.abs(principale.Q))) principale = c
  const H = principale ? offrir(principale.amont).H - perte(principale.coefs, principale.Q) : (etat.H ?? 0)
  const max = chargeMax(lie)
  etat.H = borner(H, chargeMin(lie), max)
  const partImposee = borner((FONDU + max - H) / FONDU, 0, 1)
  let entrant = 0
  for (const c of arrivees)
    entrant += solidaire(groupe, c) ? c.Q : (c.etat.impose ? partImposee : 1) * debitAdmis(sim, c)
  etat.Qpasse = entrant
  // a branch that is shut at its other end stands at the head of the node it opens into
  for (const c of arrivees)
    if (c !== principale && solidaire(groupe, c) && c.amont.etat.Qpasse === 0) c.amont.etat.H = etat.H
}

/**
 * Hands the inflow of a node on to its tied outlets, from their last flows: a surplus in equal parts, a lack by what
 * each carries, so that none is driven backwards. A node without tied outlet answers what is left over.
 */
function transmettre(sim: Simulation, groupe: Groupe, lie: NoeudLie): number {
  const { noeud, etat, departs } = lie
  let reste = etat.Qpasse
  if (noeud.genre === 'operation' && reste > 0) reste *= volumeRendu(lie)
  let solidaires = 0
  let debitSolidaire = 0
  for (const c of departs) {
    if (solidaire(groupe, c)) {
      solidaires++
      debitSolidaire += Math.abs(c.etat.Q)
      reste -= c.etat.Q
    } else reste -= debitAdmis(sim, c)
  }
  const auProrata = reste < 0 && debitSolidaire > 0
  for (const c of departs)
    if (solidaire(groupe, c))
      c.Q = c.etat.Q + reste * (auProrata ? Math.abs(c.etat.Q) / debitSolidaire : 1 / solidaires)
  return solidaires ? 0 : reste
}
