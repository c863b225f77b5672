/** Moves the mass of a step through the pipes. */
import { txSim } from '#sim/schema/index.ts'
import { alarme } from '../alarmes.ts'
import type { ConduiteLiee, NoeudLie } from '../reseau.ts'
import { type Simulation, tag } from '../simulation.ts'
import { offrir } from './charges.ts'
import { diagnostiquerLigne } from './diagnostics.ts'
import { puiser, retirer, verser } from './masses.ts'
import { estPassant } from './passants.ts'
import { coefs, reynoldsA, volume } from './pertes.ts'
import { type CourbeCentrifuge, hauteurA } from './pompes.ts'
import { remplissageStatique } from './trace.ts'

const SOLIDE = txSim(
  'La ligne %s transporte un solide : une conduite ne le fait pas avancer. Employez un convoyeur (clic droit sur la ligne).',
  'Line %s carries a solid: a pipe does not move it. Use a conveyor (right-click the line).',
)

/** Moves the flow that the step found for the pipe, as far as its ends can give it. */
export function transfererConduite(sim: Simulation, conduite: ConduiteLiee, dt: number): void {
  const { ligne, etat, amont, aval, liquide } = conduite
  let Q = conduite.Q * partDonnee(conduite, dt)
  const k = coefs(sim, conduite, liquide)
  etat.v = Q / k.aire
  etat.Re = reynoldsA(k, Math.abs(etat.v))
  if (liquide.phase === 'solide') {
    Q = 0
    if (offrir(amont).dispo > 0) alarme(sim, 'solide_conduite', 'crit', ligne.id, SOLIDE, [tag(ligne)])
  }
  const x = Math.abs(Q) * liquide.rho * dt
  etat.Q = Q
  if (!etat.amorce) {
    if (Q > 0) remplir(sim, conduite, x, dt)
    else equilibrer(sim, conduite)
  } else {
    let masse: number
    let garde = 0
    if (Q < 0) {
      const { props } = aval.etat
      masse = -retirer(aval, -Q * props.rho * dt, 'in')
      verser(sim, amont, -masse, props, 'out')
      etat.Q = masse / props.rho / dt
    } else if (Q > 0 && offrir(amont).dispo <= 0) {
      masse = vider(sim, conduite, x)
      etat.Q = masse / liquide.rho / dt
    } else {
      masse = retirer(amont, x, 'out')
      garde = combler(conduite, masse)
      verser(sim, aval, masse - garde, liquide, 'in')
      if (x > 0) etat.Q = (Q * masse) / x
    }
    etat.mdot = masse / dt
    etat.mdot_aval = (masse - garde) / dt
  }
  if (amont.noeud.genre === 'source') amont.etat.sortie_pas += Math.max(0, etat.mdot) * dt
  diagnostiquerLigne(sim, conduite, dt)
}

/** Part of the flow that the giving node has the mass for. */
function partDonnee({ Q, amont, aval }: ConduiteLiee, dt: number): number {
  if (Q < 0) return aval.part
  return estPassant(amont.noeud) ? partPassante(amont, dt) : amont.part
}

/** A tee hands on exactly what it holds, an in-line unit no more than that. */
function partPassante(lie: NoeudLie, dt: number): number {
  if (!Number.isNaN(lie.partPassante)) return lie.partPassante
  let prevu = 0
  for (const { Q, liquide } of lie.departs) if (Q > 0) prevu += Q * liquide.rho * dt
  const tenu = Math.max(lie.etat.m, 0)
  lie.partPassante = prevu > 0 && (prevu > tenu || lie.noeud.genre === 'jonction') ? tenu / prevu : 1
  return lie.partPassante
}

/** A denser liquid has left room in a full pipe: it keeps so much of `masse` kg, and says how much. */
function combler(conduite: ConduiteLiee, masse: number): number {
  const { etat, liquide } = conduite
  if (etat.fill >= 1) return 0
  const pleine = volume(conduite) * liquide.rho
  const garde = Math.min(masse, (1 - etat.fill) * pleine)
  etat.fill = Math.min(etat.fill + garde / pleine, 1)
  return garde
}

/** A pipe fills before it delivers. What the step still has once it is full goes through. */
function remplir(sim: Simulation, conduite: ConduiteLiee, x: number, dt: number): void {
  const { etat, amont, aval, liquide } = conduite
  const pleine = volume(conduite) * liquide.rho
  const manque = (1 - etat.fill) * pleine
  let pris = retirer(amont, Math.min(x, manque), 'out')
  const reste = manque - pris
  if (reste > 0 && reste <= 0.001 * pleine) pris += retirer(amont, reste, 'out')
  etat.fill = Math.min(Math.max(etat.fill + pris / pleine, 0), 1)
  etat.amorce = etat.fill >= 1 - 1e-9 || (etat.fill >= 0.999 && manque - pris <= 1e-9 * Math.max(pleine, 1))
  if (etat.amorce) etat.fill = 1
  const passe = etat.amorce ? retirer(amont, x - pris, 'out') : 0
  verser(sim, aval, passe, liquide, 'in')
  etat.mdot = (pris + passe) / dt
  etat.mdot_aval = passe / dt
}

/**
 * Without flow a pipe that is not full follows the head upstream, like a standing tube. It keeps its contents when
 * nothing is left there: they would run back and forth for ever.
 */
function equilibrer(sim: Simulation, conduite: ConduiteLiee): void {
  const { etat, geo, amont, liquide } = conduite
  etat.Q = etat.mdot = etat.mdot_aval = 0
  const { H, dispo } = offrir(amont)
  if (dispo === 0) return
  const k = conduite.coefs
  let charge = H
  for (let i = 0; i < k.nPompes; i++) charge += hauteurA(k.pompes[i] as CourbeCentrifuge, 0)
  const pleine = volume(conduite) * liquide.rho
  const ecart = (remplissageStatique(geo, charge) - etat.fill) * pleine
  if (ecart > 0) etat.fill += puiser(amont, Math.min(ecart, dispo)) / pleine
  else if (ecart < 0 && amont.noeud.genre !== 'source') {
    verser(sim, amont, -ecart, liquide, 'retour')
    etat.fill += ecart / pleine
  }
}

/** The contents run on into the next node while nothing follows. */
function vider(sim: Simulation, conduite: ConduiteLiee, x: number): number {
  const { etat, aval, liquide } = conduite
  const pleine = volume(conduite) * liquide.rho
  const coule = Math.min(x, etat.fill * pleine)
  etat.fill -= coule / pleine
  verser(sim, aval, coule, liquide, 'in')
  if (etat.fill < 0.999) etat.amorce = false
  return coule
}
