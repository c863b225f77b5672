import { borner } from '#sim/schema/index.ts'
import { PATM } from '../constantes.ts'
import type { EtatCircuit } from '../etat/index.ts'
import { ajouter } from '../hydraulique/masses.ts'
import { compter } from '../kpi.ts'
import { produit } from '../produits.ts'
import type { Simulation } from '../simulation.ts'
import { defUtil } from '../utilites.ts'
import { hfg, tsat } from '../vapeur.ts'
import type { CircuitService } from './circuits.ts'
import { etatUtil } from './etat_util.ts'

/** Heat capacity of the water in boilers and tanks, J/(kg·K). */
export const CP_EAU = 4190
/** Gauge pressure in a deaerator, bar. */
export const P_DEGAZEUR = 0.2

/** Boiling point in a vented tank or a deaerator, °C. */
export const ebullitionBache = (degazeur: boolean): number => tsat(PATM + (degazeur ? P_DEGAZEUR * 1e5 : 0))

/** Part of the condensate that turns into steam when it comes from T to a place that boils at Tb. */
const partFlash = (T: number, Tb: number) => borner((CP_EAU * (T - Tb)) / hfg(Tb), 0, 0.5)

/** Sends condensate and leaked steam, kg/s, where the return line of the circuit ends. */
export function renvoyer(
  sim: Simulation,
  { T_in: T, P_in, legacy, dest }: CircuitService,
  condensat: number,
  fuite: number,
  dt: number,
  e: EtatCircuit,
): void {
  e.flash_kgh = 0
  e.T_ret = T
  e.P_ret = P_in
  if (legacy) return
  if (dest?.genre === 'utilite') {
    const etat = etatUtil(sim, dest)
    const { bache, degazeur = false } = defUtil(dest)
    if (!bache) {
      etat.retour_m += (condensat + fuite) * dt
      etat.retour_H += (condensat + fuite) * dt * CP_EAU * T
      return
    }
    const Tb = ebullitionBache(degazeur)
    const flash = condensat * partFlash(T, Tb)
    const liquide = (condensat - flash) * dt
    etat.entree_m += liquide
    etat.entree_H += liquide * CP_EAU * Math.min(T, Tb)
    if (degazeur) {
      // it condenses what a vented tank loses to the air
      const vapeur = (fuite + flash) * dt
      etat.entree_m += vapeur
      etat.entree_H += vapeur * (CP_EAU * Tb + hfg(Tb))
    } else etat.flash_kg += (flash + fuite) * dt
    e.flash_kgh = 3600 * (degazeur ? flash : flash + fuite)
    e.T_ret = Math.min(T, Tb)
    e.P_ret = degazeur ? P_DEGAZEUR : 0
    return
  }
  e.T_ret = Math.min(T, 100)
  e.P_ret = 0
  if (dest?.genre !== 'cuve' && dest?.genre !== 'rebut' && dest?.genre !== 'operation') {
    compter(sim.kpi, 'condensats_perdus', (condensat + fuite) * dt)
    return
  }
  const flash = condensat * partFlash(T, 100)
  const rendu = (condensat - flash) * dt
  ajouter(sim, dest, rendu, { ...produit(sim, 'eau'), T: e.T_ret }, 'in')
  sim.kpi.introduit += rendu
  e.flash_kgh = 3600 * (flash + fuite)
}
