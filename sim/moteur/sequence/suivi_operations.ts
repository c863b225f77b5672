/** How long the named operations of a plant take, and what holds them back. */
import { chercherOperation, type NoeudSim, nombreOuDefaut as num, type OperationSim, txSim } from '#sim/schema/index.ts'
import { alarme, journaliser } from '../alarmes.ts'
import type { SuiviOperation } from '../etat/index.ts'
import { volume } from '../hydraulique/pertes.ts'
import { amontDe, goulotOperation, masseNoeud } from '../operations/index.ts'
import { type ConduiteLiee, type ConvoyeurLie, reseau } from '../reseau.ts'
import { type Simulation, tag } from '../simulation.ts'
import { dureeSejour, enCycle } from './cycles.ts'
import { deduirePour } from './deductions.ts'

const TERMINEE_FIXEE = txSim(
  'Opération « %s » terminée en %s h (temps fixé %s h).',
  'Operation “%s” finished in %s h (time set %s h).',
)
const TERMINEE = txSim('Opération « %s » terminée en %s h.', 'Operation “%s” finished in %s h.')
const FREINEE_PAR_SEJOUR = txSim(
  "L'opération « %s » dépasse son temps : %s h pour %s h fixées. Ce qui la freine : le séjour de %s (%s h). Raccourcissez-le, ou mettez une seconde cuve en parallèle.",
  'Operation “%s” is over its time: %s h for %s h set. What holds it back: the residence time of %s (%s h). Shorten it, or add a second tank in parallel.',
)
const FREINEE = txSim(
  "L'opération « %s » dépasse son temps : %s h pour %s h fixées. Appareil qui freine : %s. Augmentez sa capacité ou le nombre d'unités.",
  'Operation “%s” is over its time: %s h for %s h set. Bottleneck unit: %s. Increase its capacity or the number of units.',
)

/** Less counts as nothing, kg. */
const NEGLIGEABLE = 0.5
/** An operation is over once its contents have stood still for this time, s. */
const CALME = 600

/** An operation with the parts of the plant that hold its matter. */
interface Groupe {
  /**
   * Same order as the nodes; the first node carries the messages of the operation.
   */
  ids: string[]
  noeuds: NoeudSim[]
  conduites: ConduiteLiee[]
  convoyeurs: ConvoyeurLie[]
}

export function suivreOperations(sim: Simulation): void {
  const { operations } = sim.fs
  if (!operations?.length) return
  for (const operation of operations) suivre(sim, operation, deduirePour(sim, 'operations', operation.id, grouper))
}

function grouper(sim: Simulation, id: string): Groupe {
  // Members that no longer exist are dropped. An unknown operation gives an empty group, which
  // suivre leaves untimed.
  const noeuds = (chercherOperation(sim.fs, id)?.noeuds ?? []).flatMap((membre) => sim.noeud(membre) ?? [])
  const ids = noeuds.map(({ id }) => id)
  // Both ends must belong to the operation, so matter in a feed or outlet line does not count as
  // held.
  const dedans = ({ amont, aval }: ConduiteLiee | ConvoyeurLie) =>
    ids.includes(amont.noeud.id) && ids.includes(aval.noeud.id)
  const { conduites, convoyeurs } = reseau(sim)
  return { ids, noeuds, conduites: conduites.filter(dedans), convoyeurs: convoyeurs.filter(dedans) }
}

function suivre(sim: Simulation, operation: OperationSim, groupe: Groupe): void {
  sim.st.o[operation.id] ??= { debut: null, fin: null, depasse: false }
  const suivi = sim.st.o[operation.id] as SuiviOperation
  const [premier] = groupe.noeuds
  if (!premier) return
  const masse = masseTenue(sim, groupe)
  suivi.masse = masse
  suivi.mmax = Math.max(suivi.mmax ?? 0, masse)
  if (masse > NEGLIGEABLE) suivi.debut ??= sim.t
  // Compared with the last mass that counted as a move, not with the previous step, so slow drifts
  // add up. At 0.2 kg per step, the third step is a movement.
  if (suivi.m_prec === undefined || Math.abs(masse - suivi.m_prec) > NEGLIGEABLE) {
    suivi.m_prec = masse
    suivi.t_stable = sim.t
  }
  const fixe = num(operation.temps_h, 0)
  const { debut } = suivi
  // The end is set once and never reopened, so the closing message is written a single time even
  // if matter comes back later.
  if (debut !== null && suivi.fin === null && estFinie(sim, suivi, groupe.ids)) {
    // little may have come, and at once: it then stood still before it counted as a start
    suivi.fin = Math.max(suivi.t_stable ?? sim.t, debut)
    const duree = (suivi.fin - debut) / 3600
    const args = [operation.nom || '?', sim.fmtN(duree, 1)]
    if (fixe > 0)
      journaliser(sim, duree > fixe ? 'avert' : 'ok', premier.id, TERMINEE_FIXEE, [...args, sim.fmtN(fixe, 1)])
    else journaliser(sim, 'ok', premier.id, TERMINEE, args)
  }
  // Runs up to the present while the operation is open, then stays at its final value.
  suivi.duree_h = debut === null ? 0 : ((suivi.fin ?? sim.t) - debut) / 3600
  suivi.depasse = fixe > 0 && suivi.duree_h > fixe
  suivi.ratio = fixe > 0 ? suivi.duree_h / fixe : null
  // Only an open operation raises the alarm; one that finished late has its closing message logged
  // as a warning instead.
  if (suivi.depasse && suivi.fin === null) signalerRetard(sim, operation, groupe.ids, premier, suivi, fixe)
}

/** Matter in the nodes and in what joins them, kg. */
function masseTenue(sim: Simulation, { ids, conduites, convoyeurs }: Groupe): number {
  let masse = 0
  for (const id of ids) masse += masseNoeud(sim, id)
  // A pipe without known contents has no density and adds nothing.
  for (const conduite of conduites) masse += conduite.etat.fill * volume(conduite) * (conduite.etat.props?.rho ?? 0)
  for (const { etat } of convoyeurs) masse += etat.charge
  return masse
}

/** Nearly nothing is left, nothing moves, and nothing more can come. */
function estFinie(sim: Simulation, { masse = 0, mmax = 0, t_stable = sim.t }: SuiviOperation, ids: string[]): boolean {
  // The heel allowed is a tenth of the peak mass, but at least 0.5 kg: a peak of 2000 kg lets 200
  // kg remain, a peak of 3 kg only 0.5 kg. Without this share, a tank that keeps a heel would
  // never finish.
  if (masse > Math.max(NEGLIGEABLE, 0.1 * mmax) || sim.t - t_stable < CALME) return false
  // Calm alone is not enough, as a batch may still be waiting upstream. More than 0.5 kg there
  // keeps the operation open.
  let amont = 0
  for (const id of amontDe(sim, ids)) amont += masseNoeud(sim, id)
  return amont <= NEGLIGEABLE
}

function signalerRetard(
  sim: Simulation,
  { nom }: OperationSim,
  ids: string[],
  premier: NoeudSim,
  suivi: SuiviOperation,
  fixe: number,
): void {
  // The callback gives the residence time in hours for tanks that run in cycles, and null for
  // other nodes.
  const goulot = goulotOperation(sim, ids, (cuve) => (enCycle(cuve) ? dureeSejour(cuve) / 3600 : null))
  suivi.goulot = goulot?.id ?? null
  // Without an identified bottleneck, the alarm is attached to the first node so that it still has
  // a place in the plant.
  const objet = (goulot ?? premier).id
  const args = [nom || '?', sim.fmtN(suivi.duree_h ?? 0, 1), sim.fmtN(fixe, 1), tag(goulot)]
  if (goulot && enCycle(goulot)) {
    const sejour = sim.fmtN(dureeSejour(goulot) / 3600, 1)
    alarme(sim, 'operation_temps', 'avert', objet, FREINEE_PAR_SEJOUR, [...args, sejour])
  } else alarme(sim, 'operation_temps', 'avert', objet, FREINEE, args)
}
