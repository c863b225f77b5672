/** Feed water of a steam boiler: where it comes from, what it costs in heat, and the scale that it leaves. */
import { borner, type NoeudUtilite, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme } from '../alarmes.ts'
import { type Simulation, tag } from '../simulation.ts'
import { defUtil, Tamb } from '../utilites.ts'
import { hfg } from '../vapeur.ts'
import { CP_EAU } from './condensats.ts'
import { dureteSite, type EtatUnite, etatUtil, volumeBache } from './etat_util.ts'
import { bacheDe, retourDirect, traitementDe } from './services.ts'
import { traiterEau } from './traitement.ts'

const MANQUE_EAU = txSim(
  "%s manque d'eau : la bâche %s est vide. Sécurité niveau bas : le brûleur est coupé.",
  '%s is short of water: the tank %s is empty. Low-level safety: the burner is off.',
)
const EAU_DURE = txSim(
  "%s est alimentée par une eau dure (%s °f) : le tartre se dépose (%s mm) et le rendement baisse. Traitez l'eau d'appoint (adoucisseur).",
  '%s is fed with hard water (%s °f): scale builds up (%s mm) and the efficiency falls. Treat the make-up water (softener).',
)

/** Temperature, °C, and hardness, °f, of the water that enters. */
interface EauEntrante {
  T: number
  TH: number
}

/** Replaces the steam that `demande` W take from the boiler; answers the heat that the new water needs, W. */
export function alimenterChaudiere(
  sim: Simulation,
  noeud: NoeudUtilite,
  etat: EtatUnite,
  demande: number,
  dt: number,
): number {
  const vapeur = Math.max(demande, 0) / hfg(etat.Tu)
  const masse = vapeur * dt
  const bache = bacheDe(sim, noeud)
  if (!bache) etat.manque_eau = false
  const eau = bache
    ? puiser(sim, noeud, etat, bache, masse)
    : retourDirect(sim, noeud)
      ? reprendre(sim, noeud, etat, masse, dt)
      : supposerRetour(sim, noeud, etat, masse)
  etat.T_alim = eau.T
  etat.TH_alim = eau.TH
  etat.vapeur_kgh = 3600 * vapeur
  etat.cumul.vapeur += masse
  entartrer(sim, noeud, etat, masse)
  return vapeur * CP_EAU * Math.max(etat.Tu - eau.T, 0)
}

/** Out of the condensate tank; an empty one stops the burner until it holds enough again. */
function puiser(
  sim: Simulation,
  noeud: NoeudUtilite,
  etat: EtatUnite,
  bache: NoeudUtilite,
  masse: number,
): EauEntrante {
  const reserve = etatUtil(sim, bache)
  const prise = Math.min(masse, Math.max(reserve.m - 1, 0))
  reserve.m -= prise
  reserve.soutire_bache += prise
  if (masse > 0 && prise < 0.999 * masse) {
    etat.manque_eau = true
    alarme(sim, 'manque_eau', 'crit', noeud.id, MANQUE_EAU, [tag(noeud), tag(bache)])
  } else if (reserve.m > 0.15 * volumeBache(bache) * 1000) etat.manque_eau = false
  return { T: reserve.Tu, TH: reserve.TH }
}

/** The condensate that came back, and make-up water for the rest. */
function reprendre(sim: Simulation, noeud: NoeudUtilite, etat: EtatUnite, masse: number, dt: number): EauEntrante {
  const { retour_m, retour_H } = etat
  etat.retour_m = etat.retour_H = 0
  const appoint = Math.max(masse - retour_m, 0)
  const traitement = traitementDe(sim, noeud)
  const TH = traitement ? traiterEau(sim, traitement, appoint, dt).TH : dureteSite(sim)
  etat.cumul.appoint += appoint
  const Ta = Tamb(sim)
  if (masse <= 0) return { T: Ta, TH: 0 }
  const T = appoint > 0 ? (retour_H / CP_EAU + appoint * Ta) / masse : retour_H / retour_m / CP_EAU
  return { T, TH: (TH * appoint) / masse }
}

/** Nothing is drawn: a usual share of the condensate comes back. */
function supposerRetour(sim: Simulation, { props }: NoeudUtilite, etat: EtatUnite, masse: number): EauEntrante {
  const part = borner(num(props.retour_condensats_pct, 70) / 100, 0, 1)
  etat.cumul.appoint += masse * (1 - part)
  return { T: part * num(props.T_condensats_c, 90) + (1 - part) * Tamb(sim), TH: (1 - part) * dureteSite(sim) }
}

/** Hard water leaves scale on the heating surface, 1 m² per 40 kW. */
function entartrer(sim: Simulation, noeud: NoeudUtilite, etat: EtatUnite, masse: number): void {
  const TH = etat.TH_alim ?? 0
  const puissance_kw = Math.max(num(noeud.props.puissance_kw, defUtil(noeud).p_kw ?? 0), 0.1)
  const surface = Math.max(puissance_kw / 40, 1)
  etat.tartre_mm += ((TH * 0.01 * (masse / 1000) * 0.5) / (2500 * surface)) * 1000
  if (TH > 1 && sim.t > 60)
    alarme(sim, 'eau_dure', 'info', noeud.id, EAU_DURE, [tag(noeud), sim.fmtN(TH, 1), sim.fmtN(etat.tartre_mm, 2)])
}
