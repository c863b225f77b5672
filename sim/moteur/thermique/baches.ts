/** Condensate tanks and deaerators, which hold the feed water of the boilers. */
import { borner, type NoeudUtilite, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme } from '../alarmes.ts'
import { type Simulation, tag } from '../simulation.ts'
import { defUtil, Tamb } from '../utilites.ts'
import { hfg, pressionVapeur } from '../vapeur.ts'
import { CP_EAU, ebullitionBache } from './condensats.ts'
import { demander, dureteSite, type EtatUnite, etatUtil, volumeBache } from './etat_util.ts'
import { chaudieresDe, traitementDe } from './services.ts'
import { traiterEau } from './traitement.ts'

const TROP_PLEIN = txSim(
  '%s déborde par son trop-plein : trop de condensats pour sa taille.',
  '%s spills through its overflow: too much condensate for its size.',
)
const PRESQUE_VIDE = txSim(
  "Bâche %s presque vide (%s %%) : la chaudière va manquer d'eau.",
  'Tank %s almost empty (%s %%): the boiler will run short of water.',
)
const FROIDE = txSim(
  "Eau d'alimentation froide dans %s (%s °C) : l'oxygène dissous corrode la chaudière, et il faut plus de combustible. Renvoyez plus de condensats ou posez un dégazeur.",
  'Cold feed water in %s (%s °C): dissolved oxygen corrodes the boiler, and more fuel is needed. Return more condensate or fit a deaerator.',
)

/** Water on its way through the tank: kg, J above 0 °C, and hardness × mass, °f·kg. */
interface Eau {
  m: number
  H: number
  sels: number
}

/**
 * Both callers run with more than 1 kg in the tank, so the division holds.
 */
const temperature = ({ m, H }: Eau) => H / (m * CP_EAU)

/** Settles a tank once the boilers have drawn from it and the condensate has come back. */
export function reglerBache(sim: Simulation, bache: NoeudUtilite, dt: number): void {
  const etat = etatUtil(sim, bache)
  const { degazeur = false } = defUtil(bache)
  const volume = volumeBache(bache)
  const pleine = 1000 * volume
  const eau: Eau = {
    m: etat.m + etat.entree_m,
    H: etat.m * CP_EAU * etat.Tu + etat.entree_H,
    sels: etat.TH * etat.m, // condensate is soft
  }
  // The returns gathered since the last call are now in eau; clearing them keeps them from being
  // counted twice.
  etat.entree_m = etat.entree_H = 0
  // Make-up comes first, so that the deaerator's steam also heats the cold water just added.
  const appoint = completer(sim, bache, eau, pleine, dt)
  etat.cumul.appoint += appoint
  etat.appoint_kgh = (3600 * appoint) / dt
  etat.vapeur_degaz_kgh = degazeur && eau.m > 1 ? (3600 * degazer(sim, bache, eau, dt)) / dt : 0
  if (eau.m > 1) {
    etat.Tu = bouillir(etat, eau, degazeur)
    // 6 V^(2/3) is the surface of a cube of the tank's volume: 8 m³ give 24 m², and so 16.8 W per
    // K above the air.
    const deperdition = 0.7 * 6 * volume ** (2 / 3) * (etat.Tu - Tamb(sim))
    etat.Tu -= (deperdition * dt) / (eau.m * CP_EAU)
  }
  if (eau.m > pleine) {
    etat.cumul.ventile += eau.m - pleine
    eau.m = pleine
    alarme(sim, 'bache_tropplein', 'info', bache.id, TROP_PLEIN, [tag(bache)])
  }
  // flash_kg is a running total; its rise since the last call, as kg/h, is smoothed over 30 s.
  // With dt = 5 a jump from 0 to 60 kg/h first shows as 10. The cap at 1 keeps steps longer than
  // 30 s from overshooting.
  etat.flash_kgh += (((etat.flash_kg - etat.flash_prec) / dt) * 3600 - etat.flash_kgh) * Math.min(1, dt / 30)
  etat.flash_prec = etat.flash_kg
  etat.m = eau.m
  etat.TH = eau.m > 1 ? eau.sels / eau.m : 0
  etat.niveau_pct = (100 * eau.m) / pleine
  // The boilers' draw is not taken from eau here: it becomes a rate, which signaler reads, and is
  // cleared for the next step.
  etat.soutire_kgh = (3600 * etat.soutire_bache) / dt
  etat.soutire_bache = 0
  signaler(sim, bache, etat, degazeur)
}

/** Make-up water up to the set level; says how much came, kg. */
function completer(sim: Simulation, bache: NoeudUtilite, eau: Eau, pleine: number, dt: number): number {
  const { appoint, appoint_kgh, niveau_consigne_pct, T_appoint_c } = bache.props
  const manque = (borner(num(niveau_consigne_pct, 60), 5, 95) / 100) * pleine - eau.m
  if (appoint === false || manque <= 0) return 0
  // A 2 m³ tank holding 1100 kg is 100 kg below the default level of 60 %, but 5000 kg/h let in
  // just 7 kg or so in 5 s.
  const voulu = Math.min(manque, (Math.max(num(appoint_kgh, 5000), 0) / 3600) * dt)
  const traitement = traitementDe(sim, bache)
  const { m, TH } = traitement ? traiterEau(sim, traitement, voulu, dt) : { m: voulu, TH: dureteSite(sim) }
  eau.m += m
  eau.H += m * CP_EAU * num(T_appoint_c, Tamb(sim))
  eau.sels += m * TH
  return m
}

/** A deaerator heats itself with live steam, as far as its boiler can spare it; says how much, kg. */
function degazer(sim: Simulation, bache: NoeudUtilite, eau: Eau, dt: number): number {
  const [chaudiere] = chaudieresDe(sim, bache)
  const consigne = num(bache.props.T_consigne_c, defUtil(bache).T ?? 105)
  const manque = consigne - temperature(eau)
  if (!chaudiere || manque <= 0) return 0
  const { Tu } = etatUtil(sim, chaudiere)
  if (pressionVapeur(Tu) <= 0.3) return 0
  const nominale = Math.max(num(chaudiere.props.puissance_kw, defUtil(chaudiere).p_kw ?? 0), 0) * 1000
  // 1000 kg that are 10 K short would take some 8 MW over 5 s; a boiler of 1000 kW gives 250 kW at
  // most, so the heating spreads over many steps.
  const puissance = Math.min((manque * eau.m * CP_EAU) / dt, 0.25 * nominale)
  // A kilogram of steam gives its latent heat and what it loses in cooling from Tu to the set
  // temperature; a boiler colder than that adds no negative term.
  const vapeur = (puissance * dt) / (hfg(Tu) + CP_EAU * Math.max(Tu - consigne, 0))
  demander(sim, chaudiere, puissance * dt)
  eau.m += vapeur
  eau.H += vapeur * (CP_EAU * Tu + hfg(Tu))
  return vapeur
}

/** What is above its boiling point flashes; answers the temperature that is left, °C. */
function bouillir(etat: EtatUnite, eau: Eau, degazeur: boolean): number {
  const T = temperature(eau)
  const Tb = ebullitionBache(degazeur)
  if (T <= Tb) return T
  // The excess heat turns into vapour: 1000 kg at 5 K above a boiling point near 100 °C lose about
  // 9 kg. At least 1 kg stays, which the caller's check makes possible. eau.H is left as it was,
  // since the caller goes on with the temperature returned.
  const flash = Math.min(((T - Tb) * eau.m * CP_EAU) / hfg(Tb), eau.m - 1)
  eau.m -= flash
  etat.flash_kg += flash
  return Tb
}

function signaler(sim: Simulation, bache: NoeudUtilite, etat: EtatUnite, degazeur: boolean): void {
  if (etat.niveau_pct < 10)
    alarme(sim, 'bache_basse', 'crit', bache.id, PRESQUE_VIDE, [tag(bache), sim.fmtN(etat.niveau_pct, 0)])
  // The first ten minutes are left out, and so is a tank from which the boilers draw next to
  // nothing.
  if (!degazeur && etat.Tu < 80 && sim.t > 600 && (etat.soutire_kgh ?? 0) > 1)
    alarme(sim, 'bache_froide', 'info', bache.id, FROIDE, [tag(bache), sim.fmtN(etat.Tu, 0)])
}
