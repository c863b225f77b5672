/** Electricity that machines make, and the electric balance of the plant. */
import { borner, type NoeudAppareil, nombreOuDefaut as num } from '#sim/schema/index.ts'
import { G } from '../constantes.ts'
import type { EtatNoeud } from '../etat/index.ts'
import { dpOperation } from '../hydraulique/charges.ts'
import { compter } from '../kpi.ts'
import type { Simulation } from '../simulation.ts'
import { bruler } from '../thermique/combustibles.ts'

/** MJ in a kWh, and kWh in a Nm³ of methane. */
const MJ_KWH = 3.6
const KWH_METHANE = 9.97
/** Powers are smoothed over this time, s; peaks count from then on. */
const LISSAGE = 600

/** What a generating unit makes of the `masse` kg that it processed in the step. */
export function generer(sim: Simulation, noeud: NoeudAppareil, etat: EtatNoeud, masse: number, dt: number): void {
  etat.P_gen_kw = etat.P_cog_kw = 0
  const { generation } = noeud.props
  if (!generation || !(masse > 0)) return
  if (generation === 'chaudiere') {
    etat.P_cog_kw = (leverVapeur(sim, noeud, etat, masse) * 3600) / Math.max(dt, 1e-9)
    return
  }
  const { elec, chaleur } = produire(sim, noeud, etat, masse)
  compter(sim.kpi, 'elec_produite_kwh', elec)
  etat.elec_kwh += elec
  if (chaleur > 0) {
    compter(sim.kpi, 'chaleur_cogen_kwh', chaleur)
    etat.chaleur_kwh += chaleur
  }
  etat.P_gen_kw = (elec * 3600) / Math.max(dt, 1e-9)
  etat.P_cog_kw = (chaleur * 3600) / Math.max(dt, 1e-9)
}

const part = (pct: unknown, defaut: number, max = 100) => borner(num(pct, defaut), 0, max) / 100

/** Electricity and useful heat, kWh. */
function produire(sim: Simulation, noeud: NoeudAppareil, etat: EtatNoeud, masse: number) {
  const { generation, rendement_elec_pct, rendement_th_pct, pci_mj_kg, kwh_par_kg, ch4_nm3_t } = noeud.props
  switch (generation) {
    case 'hydro':
      etat.chute_m = dpOperation(sim, noeud)
      return { elec: (masse * G * etat.chute_m * part(rendement_elec_pct, 88)) / (MJ_KWH * 1e6), chaleur: 0 }
    case 'combustible': {
      const energie = (masse * num(pci_mj_kg, 42.8)) / MJ_KWH
      return { elec: energie * part(rendement_elec_pct, 38, 65), chaleur: energie * part(rendement_th_pct, 0, 60) }
    }
    case 'vapeur':
      return { elec: masse * Math.max(num(kwh_par_kg, 0.2), 0), chaleur: 0 }
    case 'biogaz': {
      const methane = (masse / 1000) * Math.max(num(ch4_nm3_t, 20), 0)
      compter(sim.kpi, 'methane_nm3', methane)
      etat.ch4_nm3 += methane
      const energie = methane * KWH_METHANE
      return { elec: energie * part(rendement_elec_pct, 38, 50), chaleur: energie * part(rendement_th_pct, 45, 70) }
    }
    default:
      return { elec: 0, chaleur: 0 }
  }
}

/** A power-plant boiler burns its fuel for so many kg of steam; says how much heat they hold, kWh. */
function leverVapeur(sim: Simulation, noeud: NoeudAppareil, etat: EtatNoeud, masse: number): number {
  const { combustible, kwh_th_par_kg, rendement_ch_pct } = noeud.props
  const chaleur = masse * Math.max(num(kwh_th_par_kg, 0.8), 0)
  const energie = chaleur / (borner(num(rendement_ch_pct, 85), 30, 100) / 100)
  etat.comb_cumul += bruler(sim, combustible || 'fioul', energie)
  if (combustible === 'electricite') sim.kpi.energie_kwh += energie
  compter(sim.kpi, 'vapeur_centrale_kg', masse)
  return chaleur
}

/** Closes the electric balance of the step; both arguments are the counters at its start, kWh. */
export function bilanElectrique(sim: Simulation, energieAvant: number, produiteAvant: number, dt: number): void {
  const { kpi } = sim
  const duree = Math.max(dt, 1e-9)
  const heures = duree / 3600
  const appel = Math.max(0, (kpi.energie_kwh - energieAvant) / heures)
  const produite = Math.max(0, ((kpi.elec_produite_kwh ?? 0) - produiteAvant) / heures)
  const livree = produite * (borner(num(sim.fs.sim?.rendement_poste_pct, 100), 50, 100) / 100)
  const poids = Math.min(1, duree / LISSAGE)
  const lisser = (moyenne: number | undefined, valeur: number) =>
    moyenne === undefined ? valeur : moyenne + (valeur - moyenne) * poids
  kpi.P_appel_kw = appel
  kpi.P_prod_kw = produite
  kpi.P_livre_kw = livree
  kpi.P_appel_moy_kw = lisser(kpi.P_appel_moy_kw, appel)
  kpi.P_prod_moy_kw = lisser(kpi.P_prod_moy_kw, produite)
  if (sim.t + duree >= LISSAGE) {
    kpi.P_pointe_kw = Math.max(kpi.P_pointe_kw ?? 0, kpi.P_appel_moy_kw)
    kpi.P_prod_max_kw = Math.max(kpi.P_prod_max_kw ?? 0, kpi.P_prod_moy_kw)
  }
  // the plant uses its own power first
  compter(kpi, 'autoconso_kwh', Math.min(appel, livree) * heures)
  compter(kpi, 'reseau_import_kwh', Math.max(0, appel - livree) * heures)
  compter(kpi, 'reseau_export_kwh', Math.max(0, livree - appel) * heures)
  compter(kpi, 'pertes_poste_kwh', (produite - livree) * heures)
}
