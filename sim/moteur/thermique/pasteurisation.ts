/*
 * Temperature and holding time become a pasteurisation value in minutes, then a number of decimal
 * reductions. Both are kept in the machine's state, a value that falls short raises an alarm, and
 * the germ counts are lowered in a copy of the product.
 */
import { type NoeudAppareil, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme } from '../alarmes.ts'
import type { EtatNoeud, ProprietesProduit } from '../etat/index.ts'
import { type Simulation, tag } from '../simulation.ts'

const INSUFFISANTE = txSim(
  "%s : valeur pasteurisatrice %s min pour %s min exigées (%s °C). Le produit n'est pas sûr : dévier vers recyclage.",
  '%s: pasteurisation value %s min for %s min required (%s °C). The product is not safe: divert it to recycling.',
)

/** What holding the product at its temperature does to the germs in it. */
export function pasteuriser(
  sim: Simulation,
  noeud: NoeudAppareil,
  etat: EtatNoeud,
  props: ProprietesProduit,
): ProprietesProduit {
  const { sejour_min, Tref_c, z_c, P_cible_min, D_ref_min } = noeud.props
  // Each z_c degrees more makes a minute count tenfold. With the defaults, 74 °C gives 10^(2/7) =
  // 1.93, so P is 0.48 min, or 9.7 reductions.
  const letalite = 10 ** Math.min((props.T - num(Tref_c, 72)) / Math.max(num(z_c, 7), 0.1), 100) // stays finite
  const P = Math.max(num(sejour_min, 0.25), 0.01) * letalite
  const exigee = num(P_cible_min, 0.25)
  const reductions = P / Math.max(num(D_ref_min, 0.05), 0.0001)
  etat.P_pasto = P
  etat.log_red = reductions
  // a control valve holds the temperature to some millionths of a degree
  if (P < 0.999 * exigee) {
    const args = [tag(noeud), sim.fmtN(P, 2), sim.fmtN(exigee, 2), sim.fmtN(props.T, 1)]
    alarme(sim, 'pasteurisation', 'crit', noeud.id, INSUFFISANTE, args)
  }
  const { qualite } = props
  if (!qualite || (qualite.germes === undefined && qualite.coliformes === undefined)) return props
  // The limit of 30 keeps the surviving share above zero.
  const survie = 10 ** -Math.min(reductions, 30)
  // Copied first, so the counts in the incoming props stay unchanged.
  const tuee = { ...qualite }
  for (const k of ['germes', 'coliformes']) if (tuee[k] !== undefined) tuee[k] *= survie
  return { ...props, qualite: tuee }
}
