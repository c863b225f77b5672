/** Run conditions: readings that must hold while a pump runs or a valve is open. */
import {
  chercherElement,
  type Mesure,
  nombreOuDefaut as num,
  type PompeSim,
  txSim,
  type VanneSim,
} from '#sim/schema/index.ts'
import { alarme, journaliser } from '../alarmes.ts'
import type { ConditionFausse, EtatElement } from '../etat/index.ts'
import { type Simulation, tag } from '../simulation.ts'
import { type ContexteMesure, mesureCondition, mesurer, tagObjet } from './mesures.ts'

const VERROUILLEE = txSim(
  "%s est arrêtée sur défaut : une condition de marche n'a pas été tenue. Corrigez la cause, puis réarmez-la.",
  '%s is stopped on a fault: a run condition was not met. Correct the cause, then reset it.',
)
const REMPLIES = txSim('%s : conditions de marche remplies.', '%s: run conditions met.')
const DEFAUT = txSim(
  '%s arrêtée sur défaut : %s mesure %s pour une consigne de %s. À réarmer après correction.',
  '%s stopped on a fault: %s reads %s for a set point of %s. Reset it once corrected.',
)
const ARRET = txSim(
  "%s s'arrête : une condition de marche n'est plus remplie.",
  '%s stops: a run condition is no longer met.',
)
const REARMEE = txSim('%s réarmée.', '%s reset.')

type Organe = PompeSim | VanneSim

/** Below this flow a line has nothing to measure, m³/h. */
const DEBIT_MESURABLE = 0.05

/** Whether the pump or valve may work; keeps the answer, and what failed, in its state. */
export function conditionsRemplies(sim: Simulation, organe: Organe, etat: EtatElement): boolean {
  const { conditions_actives, conditions } = organe.props
  if (!conditions_actives || !conditions?.length) {
    etat.permis = true
    etat.verrou = false
    return true
  }
  const tempo = delai(organe)
  const tourne = (organe.genre === 'pompe' ? (etat.vitesse_eff ?? 0) : etat.ouverture) > 1
  etat.t_marche = tourne ? (etat.t_marche ?? sim.t) : null
  if (etat.verrou) {
    alarme(sim, 'cond_verrou', 'crit', organe.id, VERROUILLEE, [tag(organe)])
    etat.permis = false
    return false
  }
  const avant = etat.permis
  const grace = etat.t_marche === null || sim.t - etat.t_marche < tempo || sim.t < (etat.grace_fin ?? 0)
  const echec = premierEchec(sim, conditions, grace, avant === true)
  const aReparer = echec !== null && echec.valeur !== null && !echec.contenu
  let permis = !echec
  if (permis) etat.faux0 = null
  else if (avant && aReparer) {
    // a short excursion is tolerated
    etat.faux0 ??= sim.t
    permis = sim.t - etat.faux0 < tempo
  }
  etat.permis = permis
  etat.cond_faux = echec && retenir(echec)
  if (avant === undefined || avant === permis) return permis
  if (permis) journaliser(sim, 'ok', organe.id, REMPLIES, [tag(organe)])
  else if (aReparer || organe.props.conditions_verrou) {
    etat.verrou = true
    journaliser(sim, 'crit', organe.id, DEFAUT, [tag(organe), ...decrire(sim, echec)])
  } else journaliser(sim, 'ok', organe.id, ARRET, [tag(organe)])
  return permis
}

/** How long readings may stray, s. */
const delai = ({ props }: Organe) => Math.max(num(props.conditions_tempo_s, 30), 0)

/** A condition that does not hold; its value is null when there is nothing to measure. */
interface Echec {
  condition: Mesure
  valeur: number | null
  /** Contents of a tank: they can be judged at any time, and a stop for their sake ends by itself. */
  contenu: boolean
}

function premierEchec(sim: Simulation, conditions: readonly Mesure[], grace: boolean, permis: boolean): Echec | null {
  for (const condition of conditions) {
    const contexte = mesureCondition(sim, condition)
    const contenu = Boolean(contexte?.s)
    if (contexte && !contenu && (grace || rienNePasse(contexte, condition))) continue
    const valeur = mesurer(sim, condition)
    if (valeur === null || !tenue(condition, valeur, permis)) return { condition, valeur, contenu }
  }
  return null
}

/** Without a flow a line shows nothing but that. */
const rienNePasse = ({ sl }: ContexteMesure, { grandeur }: Mesure) =>
  sl !== null && grandeur !== 'debit' && Math.abs(sl.Q) * 3600 < DEBIT_MESURABLE

/** Once it holds, a condition is given some play. */
function tenue({ grandeur, op, valeur: limite }: Mesure, valeur: number, permis: boolean): boolean {
  const seuil = num(limite, 0)
  const jeu = grandeur === 'temperature' ? 0.5 : grandeur === 'niveau' ? 2 : Math.abs(seuil) / 100
  const ecart = op === '<=' ? valeur - seuil : seuil - valeur
  return ecart <= (permis ? jeu : 0)
}

const retenir = ({ condition: { objet, cuve, grandeur, valeur }, valeur: v }: Echec): ConditionFausse | null =>
  v !== null && grandeur ? { objet: objet || cuve || '', grandeur, v, seuil: num(valeur, 0) } : null

/** Measured object, value and set point, for the journal. */
function decrire(sim: Simulation, echec: Echec | null): string[] {
  if (!echec || echec.valeur === null) return ['?', '?', '?']
  const { objet, cuve, op, valeur } = echec.condition
  const seuil = (op === '<=' ? '≤ ' : '≥ ') + sim.fmtN(num(valeur, 0), 1)
  return [tagObjet(sim, objet || cuve), sim.fmtN(echec.valeur, 1), seuil]
}

/** Resets a fault. Readings that need a flow are not judged until it has had time to build up. */
export function rearmer(sim: Simulation, id: string): void {
  const organe = chercherElement(sim.fs, id)?.e
  const etat = sim.st.e[id]
  if (!etat || (organe?.genre !== 'pompe' && organe?.genre !== 'vanne')) return
  etat.verrou = false
  etat.faux0 = null
  etat.permis = true
  etat.grace_fin = sim.t + delai(organe)
  journaliser(sim, 'ok', id, REARMEE, [tag(organe)])
}
