/** What hot and cold units have in common: inventory, power, load controller. */
import { borner, type DefUtilite, type NoeudUtilite, nombreOuDefaut as num } from '#sim/schema/index.ts'
import { compter } from '../kpi.ts'
import type { Simulation } from '../simulation.ts'
import { consigneUtil, defUtil } from '../utilites.ts'
import { bruler, KWH, pci } from './combustibles.ts'
import { dispoUtil, type EtatUnite, etatUtil, fluideDe } from './etat_util.ts'

/** A unit in this step. Powers in W, temperatures in °C. */
export interface Unite {
  noeud: NoeudUtilite
  etat: EtatUnite
  def: DefUtilite
  /** Freezing point and highest temperature of its fluid. */
  gel: number
  tmax: number
  /** Heat capacity of the fluid that it holds, J/K. */
  inertie: number
  /** What it can give now. */
  puissance: number
  /** Taken by consumers; negative when they give heat to a cold unit. */
  demande: number
  consigne: number
  bande: number
  /** It runs: nobody has stopped it. */
  marche: boolean
}

/** Electric and fuel power that a unit draws, W. */
export interface Prise {
  elec: number
  combustible: number
}

/** Takes stock of a unit; its demand of this step counts as met from now on. */
export function relever(sim: Simulation, noeud: NoeudUtilite, dt: number): Unite {
  const etat = etatUtil(sim, noeud)
  const def = defUtil(noeud)
  const { rho, cp, gel, tmax } = fluideDe(sim, noeud)
  const { volume_m3, puissance_kw, bande_c, marche } = noeud.props
  const demande = etat.dem / dt
  etat.dem = 0
  etat.dem_kw += (demande / 1000 - etat.dem_kw) * Math.min(1, dt / 20)
  return {
    noeud,
    etat,
    def,
    gel,
    tmax,
    inertie: Math.max(num(volume_m3, def.vol), 0.05) * rho * cp,
    puissance: Math.max(num(puissance_kw, def.p_kw ?? 0), 0.1) * 1000 * dispoUtil(sim, noeud, etat),
    demande,
    consigne: consigneUtil(sim, noeud),
    bande: Math.max(num(bande_c, 4), 0.5),
    marche: marche !== false,
  }
}

/** Load asked for when the fluid is `ecart` °C short of its set point, 0 to 1. */
export function reguler({ noeud, etat, bande }: Unite, ecart: number, dt: number): number {
  const e = ecart / bande
  etat.integ = borner(etat.integ + (e * dt) / Math.max(num(noeud.props.ti_s, 120), 5), 0, 1)
  return borner(e + etat.integ, 0, 1)
}

/** Books what the unit made, W of heat or cold, and what it drew for it. */
export function compterUnite(sim: Simulation, { noeud, etat, def }: Unite, Q: number, prise: Prise, dt: number): void {
  const kwh = dt / KWH
  etat.Q_kw = Q / 1000
  etat.cumul.chaleur += Q * kwh
  etat.P_elec_kw = prise.elec / 1000
  etat.cumul.elec += prise.elec * kwh
  sim.kpi.energie_kwh += prise.elec * kwh
  etat.debit_comb = 0
  if (prise.combustible > 0) {
    const id = noeud.props.combustible || def.comb || 'fioul'
    etat.cumul.comb += bruler(sim, id, prise.combustible * kwh)
    etat.debit_comb = prise.combustible / 1000 / pci(id)
  }
  compter(sim.kpi, 'utilites_kwh', (prise.elec + prise.combustible) * kwh)
}
