/*
 * Adds up what the plant has delivered, rejected and still holds. The totals go into the shared
 * `kpi` record and are rebuilt from the node states at each call, while the mass held is computed
 * on request and changes nothing.
 */
import { nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { journaliser } from './alarmes.ts'
import { extensionsMoteur } from './extensions.ts'
import { volume } from './hydraulique/pertes.ts'
import { controlerRejet } from './operations/index.ts'
import { type Reseau, reseau } from './reseau.ts'
import type { Simulation } from './simulation.ts'
import { heuresMinutes } from './textes.ts'

const OBJECTIF = txSim(
  'Objectif atteint : %s kg de produit fini en %s.',
  'Target reached: %s kg of finished product in %s.',
)

/** Totals of finished products and rejects. */
export function totaliser(sim: Simulation, r: Reseau, dt: number): void {
  const { kpi } = sim
  kpi.rejets = {}
  // The sums start again from zero because `etat.m` is already a running total; adding to the old
  // sums would count it twice.
  kpi.eau_rejetee_m3 = kpi.produit = kpi.rebut = 0
  for (const { noeud, etat } of r.genres.produit) {
    kpi.produit += etat.m
    const objectif = num(noeud.props.objectif_kg, 0)
    if (objectif <= 0 || etat.m < objectif || kpi.t_objectif !== null) continue
    // One time serves the whole plant: the first product to reach its target sets it, and later
    // ones are not journaled.
    kpi.t_objectif = sim.t
    journaliser(sim, 'ok', noeud.id, OBJECTIF, [sim.fmtN(etat.m, 0), heuresMinutes(sim.t)])
  }
  for (const { noeud, etat } of r.genres.rebut) {
    kpi.rebut += etat.m
    controlerRejet(sim, noeud, etat, dt)
  }
}

/** All matter in the plant, pipes and belts included, kg. */
export function masseTenue(sim: Simulation): number {
  const r = reseau(sim)
  let masse = 0
  for (const { noeud, etat } of r.noeuds) {
    if (noeud.genre === 'source' || noeud.genre === 'utilite') continue
    masse += etat.m + etat.m_in + etat.m_out + (etat.lot?.m ?? 0) + (extensionsMoteur.masseGateau?.(etat) ?? 0)
  }
  for (const conduite of r.conduites) {
    const { fill, rho_suivi, props } = conduite.etat
    // `fill` is a fraction: a pipe of 0.2 m³ half full at 1000 kg/m³ holds 100 kg.
    masse += fill * volume(conduite) * (rho_suivi ?? props?.rho ?? conduite.amont.etat.props_out.rho)
  }
  for (const { etat } of r.convoyeurs) masse += etat.charge
  return masse
}
