/** Softeners and demineralisers, which treat the make-up water. */
import { type NoeudUtilite, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme, journaliser } from '../alarmes.ts'
import { type Simulation, tag } from '../simulation.ts'
import { defUtil } from '../utilites.ts'
import { dureteSite, type EtatUnite, etatUtil } from './etat_util.ts'

const EN_REGENERATION = txSim(
  "%s se régénère : plus d'eau traitée pendant %s min (une seule bouteille).",
  '%s is regenerating: no more treated water for %s min (a single bottle).',
)
const SATURE = txSim(
  "%s est saturé : l'eau passe dure (%s °f) vers la chaudière. Régénérez-le.",
  '%s is saturated: the water goes hard (%s °f) to the boiler. Regenerate it.',
)
const REGENERE = txSim(
  'Régénération de %s après %s m³ traités : %s kg de réactifs.',
  'Regeneration of %s after %s m³ treated: %s kg of reagents.',
)

/** Treats what it can of `masse` kg; answers how much it delivers, kg, and its hardness, °f. */
export function traiterEau(sim: Simulation, unite: NoeudUtilite, masse: number, dt: number): { m: number; TH: number } {
  const { props } = unite
  const def = defUtil(unite)
  const etat = etatUtil(sim, unite)
  const durete = num(props.TH_entree_f, dureteSite(sim))
  // Turns a rate in m³/h into kg per step: 5 m³/h over 5 s lets 6.9 kg through at most. A negative
  // rate counts as zero.
  const admise = Math.min(masse, ((Math.max(num(props.debit_m3h, def.q_m3h ?? 0), 0) * 1000) / 3600) * dt)
  if (props.marche === false) {
    etat.etat = 'arret'
    return { m: props.bypass ? admise : 0, TH: durete }
  }
  // A duplex unit skips this branch and goes on delivering treated water while it regenerates.
  if (sim.t < etat.regen_fin && !props.duplex) {
    etat.etat = 'regeneration'
    const reste = sim.fmtN((etat.regen_fin - sim.t) / 60, 0)
    alarme(sim, 'traitement_regen', 'info', unite.id, EN_REGENERATION, [tag(unite), reste])
    return props.bypass ? { m: admise, TH: durete } : { m: 0, TH: 0 }
  }
  const deminee = def.traitement === 'demineraliseur'
  // Kept at 1 or more, because the saturation below divides by it.
  const capacite = Math.max(num(props.capacite_fm3, def.capacite ?? 0), 1)
  const sels = durete + (deminee ? num(props.autres_sels_f, 10) : 0)
  // Use is counted in °f·m³: 100 kg of water at 25 °f adds 2.5. A demineraliser also spends itself
  // on the other salts, so 20 °f and 10 °f of those add 3.
  etat.use += (admise / 1000) * sels
  etat.traite_m3 += admise / 1000
  etat.debit_m3h = (admise / dt) * 3.6
  // Regeneration comes before the saturation check: it sets the use back to zero, so the water of
  // this very step still leaves treated. With automatic regeneration off, the use stays above
  // capacity and hard water goes through.
  if (etat.use >= capacite && props.regen_auto !== false) regenerer(sim, unite, etat, capacite, deminee)
  const sature = etat.use >= capacite
  if (sature) alarme(sim, 'traitement_sature', 'crit', unite.id, SATURE, [tag(unite), sim.fmtN(durete, 0)])
  etat.saturation_pct = (100 * etat.use) / capacite
  etat.etat = sim.t < etat.regen_fin ? 'regeneration' : 'service'
  etat.TH_sortie = sature ? durete : deminee ? 0 : 0.2
  if (deminee) etat.cond_uScm = sature ? 20 * sels : 1
  return { m: admise, TH: etat.TH_sortie }
}

function regenerer(sim: Simulation, unite: NoeudUtilite, etat: EtatUnite, capacite: number, deminee: boolean): void {
  // A softener spent after 400 °f·m³ takes 20 kg of reagents, a demineraliser after 150 takes 18
  // kg.
  const reactifs = capacite * (deminee ? 0.12 : 0.05)
  etat.regens += 1
  etat.use = 0
  etat.reactif_kg += reactifs
  // `traiterEau` compares this end time with the clock at each call, so no other flag has to be
  // cleared when regeneration is over.
  etat.regen_fin = sim.t + num(unite.props.duree_regen_min, deminee ? 120 : 90) * 60
  journaliser(sim, 'ok', unite.id, REGENERE, [tag(unite), sim.fmtN(etat.traite_m3, 1), sim.fmtN(reactifs, 0)])
}
