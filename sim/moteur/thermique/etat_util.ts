/** State of a utility unit, and what consumers ask of it. */
import { borner, type NoeudUtilite, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme } from '../alarmes.ts'
import type { EtatNoeud } from '../etat/index.ts'
import { tirerPanne } from '../pannes.ts'
import { type Simulation, tag } from '../simulation.ts'
import { consigneUtil, defUtil, fluideUtil, Tamb } from '../utilites.ts'

const EN_PANNE = txSim(
  '%s est en panne : il ne produit plus rien (reprise dans %s min).',
  '%s is broken down: it produces nothing (restart in %s min).',
)
const DEGRADE = txSim(
  '%s ne donne plus que %s %% de sa puissance (aléa simulé).',
  '%s only gives %s %% of its power (simulated upset).',
)

/** State of a unit that has been used. */
export type EtatUnite = EtatNoeud & { Tu: number; cumul: NonNullable<EtatNoeud['cumul']> }

/** The state of a unit. On first use it holds its set temperature, or that of the air. */
export function etatUtil(sim: Simulation, unite: NoeudUtilite): EtatUnite {
  const etat = sim.etatNoeud(unite.id)
  if (etat.Tu === undefined) {
    const { demarrage, niveau_init_pct } = unite.props
    etat.Tu = demarrage === 'ambiante' ? Tamb(sim) : consigneUtil(sim, unite)
    if (defUtil(unite).bache) {
      etat.niveau_pct = borner(num(niveau_init_pct, 60), 0, 100)
      etat.m = (volumeBache(unite) * 1000 * etat.niveau_pct) / 100
    }
  }
  etat.cumul ??= { comb: 0, elec: 0, chaleur: 0, vapeur: 0, appoint: 0, ventile: 0 }
  return etat as EtatUnite
}

type FluideUnite = ReturnType<typeof fluideUtil>
const fluides = new WeakMap<NoeudUtilite, { pas: number; fluide: FluideUnite }>()

/** The fluid of a unit: all its consumers ask for it in every step. */
export function fluideDe(sim: Simulation, unite: NoeudUtilite): FluideUnite {
  const connu = fluides.get(unite)
  if (connu?.pas === sim._npas) return connu.fluide
  const fluide = fluideUtil(unite)
  fluides.set(unite, { pas: sim._npas, fluide })
  return fluide
}

/** Volume of a condensate tank, m³. */
export const volumeBache = (bache: NoeudUtilite): number =>
  Math.max(num(bache.props.volume_m3, defUtil(bache).vol), 0.1)

/** Hardness of the site's raw water, °f. */
export const dureteSite = (sim: Simulation): number => num(sim.fs.sim?.TH_eau_f, 20)

/** A consumer takes heat from the unit, J; a negative amount is heat that it gives. */
export function demander(sim: Simulation, unite: NoeudUtilite | null, energie: number): void {
  if (unite && Number.isFinite(energie)) etatUtil(sim, unite).dem += energie
}

/** Part of its power that the unit has in this step, 0.0001 to 1. */
export function dispoUtil(sim: Simulation, unite: NoeudUtilite, etat: EtatUnite): number {
  const { marche, trs, capacite_dispo_pct } = unite.props
  if (sim.fs.sim?.pannes && marche !== false) tirerPanne(sim, unite, etat, num(trs, 0.95))
  if (etat.panne_fin > sim.t) {
    const reste = sim.fmtN((etat.panne_fin - sim.t) / 60, 0)
    alarme(sim, 'util_panne', 'crit', unite.id, EN_PANNE, [tag(unite), reste])
    etat.dispo_pct = 0
    return 0.0001
  }
  const part = borner(num(capacite_dispo_pct, 100), 0, 100) / 100
  etat.dispo_pct = 100 * part
  if (part < 0.999) alarme(sim, 'util_degrade', 'avert', unite.id, DEGRADE, [tag(unite), sim.fmtN(100 * part, 0)])
  return Math.max(part, 0.0001)
}
