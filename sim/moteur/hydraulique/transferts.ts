/** Moves the mass of a step through the pipes. */
import { borner, txSim } from '#sim/schema/index.ts'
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

/** Time in which an in-line unit gets rid of what has stayed in it, s. */
const PURGE = 60

/** Moves the flow that the step found for the pipe, as far as its ends can give it. */
export function transfererConduite(sim: Simulation, conduite: ConduiteLiee, dt: number): void {
  const { ligne, etat, amont, liquide } = conduite
  const Q = conduite.Q * partDonnee(sim, conduite, dt)
  const k = coefs(sim, conduite, liquide)
  etat.v = Q / k.aire
  etat.Re = reynoldsA(k, Math.abs(etat.v))
  etat.Q = liquide.phase === 'solide' ? 0 : Q
  if (liquide.phase === 'solide' && offrir(amont).dispo > 0)
    alarme(sim, 'solide_conduite', 'crit', ligne.id, SOLIDE, [tag(ligne)])

  if (etat.Q < 0) refluer(sim, conduite, dt)
  else if (!etat.amorce) {
    if (etat.Q > 0) remplir(sim, conduite, dt)
    else equilibrer(sim, conduite)
  } else if (etat.Q > 0 && offrir(amont).dispo === 0) vider(sim, conduite, dt)
  else passer(sim, conduite, dt)
  diagnostiquerLigne(sim, conduite, dt)
}

/** Part of the flow that the giving node has the mass for. */
function partDonnee(sim: Simulation, { Q, amont, aval }: ConduiteLiee, dt: number): number {
  if (Q < 0) return aval.part
  if (!estPassant(amont.noeud)) return amont.part
  if (amont.pasPartage !== sim._npas) amont.partPassante = partPassante(amont, dt) // once for all its outlets
  amont.pasPartage = sim._npas
  return amont.partPassante
}

/**
 * A tee hands on exactly what it holds. An in-line unit gives what its pipes carry and, little by little, what earlier
 * steps left in it. Both keep the share of the pipes that run backwards: these draw before the feeds deliver.
 */
function partPassante(lie: NoeudLie, dt: number): number {
  let prevu = 0
  for (const { Q, liquide } of lie.departs) if (Q > 0) prevu += Q * liquide.rho * dt
  let reflux = 0
  for (const { Q } of lie.arrivees) if (Q < 0) reflux -= Q * lie.etat.props.rho * dt
  const part = prevu > 0 ? Math.max(lie.etat.m, 0) / (prevu + reflux) : 1
  const purge = prevu > 0 ? borner(((lie.masseAvant - reflux) * dt) / (PURGE * prevu), 0, 1) : 0
  return lie.noeud.genre === 'jonction' ? part : Math.min(part, 1 + purge)
}

/** What the full pipe holds, kg. */
const contenance = (conduite: ConduiteLiee): number => volume(conduite) * conduite.liquide.rho

/** Full pipe, backwards: only such a pipe flows that way. */
function refluer(sim: Simulation, { etat, amont, aval }: ConduiteLiee, dt: number): void {
  const { props } = aval.etat
  const x = -etat.Q * props.rho * dt
  const pris = estPassant(aval.noeud) ? puiser(aval, x) : retirer(aval, x, 'in')
  verser(sim, amont, pris, props, 'out')
  etat.Q = -pris / props.rho / dt
  etat.mdot = etat.mdot_aval = -pris / dt
}

/** Full pipe, forwards. Where a denser liquid has left room in it, that is filled first. */
function passer(sim: Simulation, conduite: ConduiteLiee, dt: number): void {
  const { etat, amont, aval, liquide } = conduite
  const x = etat.Q * liquide.rho * dt
  const pris = puiser(amont, x)
  let garde = 0
  if (etat.fill < 1) {
    const pleine = contenance(conduite)
    garde = Math.min(pris, (1 - etat.fill) * pleine)
    etat.fill = Math.min(etat.fill + garde / pleine, 1)
  }
  verser(sim, aval, pris - garde, liquide, 'in')
  if (x > 0) etat.Q = (etat.Q * pris) / x
  etat.mdot = pris / dt
  etat.mdot_aval = (pris - garde) / dt
}

/** A pipe fills before it delivers. What the step still has once it is full goes through. */
function remplir(sim: Simulation, conduite: ConduiteLiee, dt: number): void {
  const { etat, amont, aval, liquide } = conduite
  const x = etat.Q * liquide.rho * dt
  const pleine = contenance(conduite)
  const manque = (1 - etat.fill) * pleine
  let pris = puiser(amont, Math.min(x, manque))
  const reste = manque - pris
  if (reste > 0 && reste <= 0.001 * pleine) pris += puiser(amont, reste)
  etat.fill = Math.min(Math.max(etat.fill + pris / pleine, 0), 1)
  etat.amorce = etat.fill >= 1 - 1e-9 || (etat.fill >= 0.999 && manque - pris <= 1e-9 * Math.max(pleine, 1))
  if (etat.amorce) etat.fill = 1
  const passe = etat.amorce ? puiser(amont, x - pris) : 0
  verser(sim, aval, passe, liquide, 'in')
  etat.mdot = (pris + passe) / dt
  etat.mdot_aval = passe / dt
}

/**
 * Without flow a pipe that is not full follows the head upstream, like a standing tube. It keeps its contents when
 * nothing is left there: they would run back and forth for ever.
 */
function equilibrer(sim: Simulation, conduite: ConduiteLiee): void {
  const { etat, geo, amont, coefs: k, liquide } = conduite
  etat.mdot = etat.mdot_aval = 0
  const { H, dispo, passe } = offrir(amont)
  if (dispo === 0 || (passe && conduite.Q > 0)) return
  let charge = H
  for (let i = 0; i < k.nPompes; i++) charge += hauteurA(k.pompes[i] as CourbeCentrifuge, 0)
  const pleine = contenance(conduite)
  const ecart = (remplissageStatique(geo, charge) - etat.fill) * pleine
  if (ecart > 0) etat.fill += puiser(amont, Math.min(ecart, dispo)) / pleine
  else if (ecart < 0 && amont.noeud.genre !== 'source') {
    verser(sim, amont, -ecart, liquide, 'retour')
    etat.fill += ecart / pleine
  }
}

/** The contents run on into the next node while nothing follows. */
function vider(sim: Simulation, conduite: ConduiteLiee, dt: number): void {
  const { etat, aval, liquide } = conduite
  const pleine = contenance(conduite)
  const coule = Math.min(etat.Q * liquide.rho * dt, etat.fill * pleine)
  verser(sim, aval, coule, liquide, 'in')
  etat.fill -= coule / pleine
  if (etat.fill < 0.999) etat.amorce = false
  etat.Q = coule / liquide.rho / dt
  etat.mdot = etat.mdot_aval = coule / dt
}
