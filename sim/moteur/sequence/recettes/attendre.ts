/** Steps in which the contents stay and change. */
import { type EtapeDeRecette, type NoeudCuve, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme, journaliser } from '../../alarmes.ts'
import { type Simulation, tag } from '../../simulation.ts'
import { circuitsCuve } from '../../thermique/index.ts'
import { ATTENTE_FLUX } from '../cycles.ts'
import { libelleGrandeur, mesurer } from '../mesures.ts'
import type { CoursRecette } from './cours.ts'
import { suivanteRecette } from './suivi.ts'

/**
 * The `%s` are filled by position, in either language. Both strings of a message must therefore
 * keep the same order, and each args array must follow it: tank, then step from 1, then figures
 * here, but not in every message below.
 */
const AMENER = txSim('%s, étape %s : amener à %s °C.', '%s, step %s: bring to %s °C.')
const AMENE = txSim('%s atteint %s °C (étape %s) en %s min.', '%s reaches %s °C (step %s) in %s min.')
const RIEN_A_CHAUFFER = txSim(
  "%s est vide : il n'y a rien à amener à %s °C (étape %s).",
  '%s is empty: there is nothing to bring to %s °C (step %s).',
)
const SANS_CHALEUR = txSim(
  "%s n'a ni enveloppe, ni serpentin, ni résistances : l'étape %s (%s °C) ne peut pas aboutir.",
  '%s has no jacket, coil or heating elements: step %s (%s °C) cannot be completed.',
)
const HORS_DE_PORTEE = txSim(
  "%s est à %s °C : rien de ce qui l'alimente ne peut l'amener à %s °C (étape %s).",
  '%s is at %s °C: nothing that feeds it can bring it to %s °C (step %s).',
)
const MAINTENIR = txSim('%s, étape %s : maintenir %s min.', '%s, step %s: hold %s min.')
const ATTENDRE = txSim('%s, étape %s : attendre que %s %s %s.', '%s, step %s: wait until %s %s %s.')
const ATTEINT = txSim('%s : %s atteint (%s) après %s h (étape %s).', '%s: %s reached (%s) after %s h (step %s).')
const TROP_LONG = txSim(
  "%s : %s n'a pas atteint %s en %s h (étape %s, valeur %s). L'étape suivante commence quand même.",
  '%s: %s did not reach %s within %s h (step %s, value %s). The next step starts anyway.',
)

/** How near to its set point a tank must come, °C. */
export const TOL_T_PHASE = 0.5

/** The tank came from T0 and has reached its set point, from below or from above. */
export const consigneAtteinte = (T: number, Tc: number, T0: number): boolean =>
  T0 <= Tc ? T >= Tc - TOL_T_PHASE : T <= Tc + TOL_T_PHASE

/** Something can move the tank from T towards Tc. */
export function peutAmenerCuve(sim: Simulation, cuve: NoeudCuve, T: number, Tc: number): boolean {
  // Heaters can only warm, so they count when Tc lies above T. With 10 kW, a tank at 20 °C bound
  // for 4 °C falls through to its circuits.
  if (Tc > T && num(cuve.props.resistance_kw, 0) > 0) return true
  // Compares the feed with the present T, not with Tc: from 20 °C towards 60 °C, a feed at 50 °C
  // still counts as able to help.
  return circuitsCuve(sim, cuve).some(({ T_in }) => (Tc > T ? T_in > T : T_in < T))
}

const consigne = ({ T_c }: EtapeDeRecette) => num(T_c, 20)

export function annoncerTemperature({ sim, cuve, etape, rec }: CoursRecette): void {
  journaliser(sim, 'ok', cuve.id, AMENER, [tag(cuve), rec.i + 1, sim.fmtN(consigne(etape), 1)])
}

/**
 * Called on each pass until the tank arrives. The order of the tests picks the message: no means
 * of heat exchange at all, then nothing inside, then a feed on the wrong side of T. None of these
 * alarms ends the step, so it recovers by itself once the cause is gone.
 */
export function amenerATemperature({ sim, cuve, etat, etape, rec }: CoursRecette): void {
  const Tc = consigne(etape)
  const { T } = etat.props
  // suivanteRecette leaves this in place, so a hold that follows still has its set point; it is
  // cleared when the batch ends.
  rec.Tc = Tc
  // Fixed on the first pass, since suivanteRecette resets it to null. It settles the direction:
  // towards 60 °C, a start at 20 is done from 59.5 up and a start at 80 from 60.5 down, so an
  // overshoot also counts as arrival.
  rec.T0 ??= T
  if (consigneAtteinte(T, Tc, rec.T0)) {
    // Must be worked out before suivanteRecette, which restarts t0 and raises the step index.
    const minutes = sim.fmtN((sim.t - rec.t0) / 60, 0)
    journaliser(sim, 'ok', cuve.id, AMENE, [tag(cuve), sim.fmtN(T, 1), rec.i + 1, minutes])
    suivanteRecette(sim, cuve)
  } else if (num(cuve.props.resistance_kw, 0) <= 0 && !circuitsCuve(sim, cuve).length)
    alarme(sim, 'recette_temp', 'crit', cuve.id, SANS_CHALEUR, [tag(cuve), rec.i + 1, sim.fmtN(Tc, 1)])
  else if (etat.m < 1)
    alarme(sim, 'recette_temp', 'avert', cuve.id, RIEN_A_CHAUFFER, [tag(cuve), sim.fmtN(Tc, 1), rec.i + 1])
  else if (sim.t - rec.t0 > ATTENTE_FLUX && !peutAmenerCuve(sim, cuve, T, Tc)) {
    const args = [tag(cuve), sim.fmtN(T, 1), sim.fmtN(Tc, 1), rec.i + 1]
    alarme(sim, 'recette_temp', 'avert', cuve.id, HORS_DE_PORTEE, args)
  }
}

/** s */
export function dureeTenue({ duree_min }: EtapeDeRecette): number {
  // Minutes become seconds, 5 giving 300. A missing or negative duration gives 0, which lets
  // `maintenir` end on its first pass.
  return Math.max(num(duree_min, 0), 0) * 60
}

export function annoncerMaintien({ sim, cuve, etape, rec }: CoursRecette): void {
  journaliser(sim, 'ok', cuve.id, MAINTENIR, [tag(cuve), rec.i + 1, sim.fmtN(num(etape.duree_min, 0), 0)])
}

export function maintenir({ sim, cuve, etape, rec }: CoursRecette): void {
  if (sim.t - rec.t0 >= dureeTenue(etape)) suivanteRecette(sim, cuve)
}

export function annoncerAttente({ sim, cuve, etape, rec }: CoursRecette): void {
  const grandeur = sim.T(libelleGrandeur(etape.grandeur))
  const valeur = sim.fmtN(num(etape.valeur, 0), 2)
  // The fallback `<=` mirrors attendreValeur, which treats whatever is not `>=` that way.
  journaliser(sim, 'ok', cuve.id, ATTENDRE, [tag(cuve), rec.i + 1, grandeur, etape.op || '<=', valeur])
}

export function attendreValeur({ sim, cuve, etape, rec }: CoursRecette): void {
  const { grandeur, produit } = etape
  const seuil = num(etape.valeur, 0)
  const valeur = mesurer(sim, { objet: cuve.id, grandeur, produit })
  rec.v_attente = valeur
  const ecoule = sim.t - rec.t0
  // 0 stands for no limit: the step then waits for its value however long that takes.
  const max = num(etape.duree_max_min, 0) * 60
  const heures = (s: number) => sim.fmtN(s / 3600, 1)
  // An unavailable measurement (null) never fulfils the condition, not even for `<=`; a value
  // equal to the threshold does, both ways.
  if (valeur !== null && (etape.op === '>=' ? valeur >= seuil : valeur <= seuil)) {
    const args = [tag(cuve), sim.T(libelleGrandeur(grandeur)), sim.fmtN(valeur, 3), heures(ecoule), rec.i + 1]
    journaliser(sim, 'ok', cuve.id, ATTEINT, args)
  } else if (max > 0 && ecoule >= max) {
    const mesuree = valeur === null ? '?' : sim.fmtN(valeur, 3)
    const args = [tag(cuve), sim.T(libelleGrandeur(grandeur)), sim.fmtN(seuil, 3), heures(max), rec.i + 1, mesuree]
    alarme(sim, 'recette_attente', 'avert', cuve.id, TROP_LONG, args)
  } else return
  // Reached by success and by timeout alike, after the message has used the old step number.
  suivanteRecette(sim, cuve)
}
