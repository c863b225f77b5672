/** Boilers and heat pumps. */
import { borner, type NoeudUtilite, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme } from '../alarmes.ts'
import { PATM } from '../constantes.ts'
import { type Simulation, tag } from '../simulation.ts'
import { estVapeur, Tamb } from '../utilites.ts'
import { hfg, pressionVapeur, tsat } from '../vapeur.ts'
import { alimenterChaudiere } from './eau_chaudiere.ts'
import { compterUnite, type Prise, reguler, relever, type Unite } from './unites.ts'

const SOUPAPE = txSim(
  "Soupape de %s ouverte : la vapeur monte à %s bar (tarage). La chaudière produit plus que ce qu'on lui prend.",
  'Relief valve of %s open: the steam rises to %s bar (set pressure). The boiler produces more than is taken from it.',
)
const MONTEE = txSim(
  '%s monte en pression : vapeur à %s °C, pas encore de pression utile.',
  '%s is building up pressure: steam at %s °C, no useful pressure yet.',
)
const SURCHAUFFE = txSim(
  'Thermostat de sécurité de %s déclenché : %s °C pour %s °C admis. Le brûleur est coupé.',
  'Safety thermostat of %s tripped: %s °C for %s °C allowed. The burner is off.',
)
const PRESSION_BASSE = txSim(
  '%s ne tient pas sa pression : %s bar pour %s bar demandés (on lui prend %s kW, elle en donne %s au plus).',
  '%s does not hold its pressure: %s bar for %s bar asked for (%s kW are taken from it, it gives %s at most).',
)
const TROP_FROID = txSim(
  '%s ne tient pas sa consigne : %s °C pour %s °C (on lui prend %s kW, elle en donne %s au plus).',
  '%s does not hold its set point: %s °C for %s °C (%s kW are taken from it, it gives %s at most).',
)

/**
 * Call it once per step and unit, since `relever` clears the demand that it reads. The burner is
 * set from the temperature at the start of the step; then the heat balance moves that temperature,
 * and the safety checks see the new one.
 */
export function reglerUniteChaude(sim: Simulation, noeud: NoeudUtilite, dt: number): void {
  const unite = relever(sim, noeud, dt)
  const { etat, puissance, consigne, demande, inertie, marche } = unite
  const Ta = Tamb(sim)
  const vapeur = estVapeur(noeud)
  const eau = vapeur ? alimenterChaudiere(sim, noeud, etat, demande, dt) : 0
  // a unit that is given another fluid has no longer the safety that cut it
  if (vapeur) etat.securite = false
  else etat.manque_eau = false
  // While the unit is stopped or cut off, the controller isn't called, so its integral part waits
  // at its last value.
  const demandee = marche && !etat.securite && !etat.manque_eau ? reguler(unite, consigne - etat.Tu, dt) : 0
  etat.charge = allumer(unite, demandee)
  const chaleur = etat.charge * puissance
  const prise = consommation(unite, chaleur, Ta)
  // Losses are 1 % of the power at the set point and shrink in proportion towards the ambient
  // temperature: a 1000 kW unit loses 10 kW when hot and nothing when cold. The floor of 10 K
  // avoids a division by zero when the set point is near ambient.
  const pertes = (0.01 * puissance * (etat.Tu - Ta)) / Math.max(consigne - Ta, 10)
  etat.Tu += ((chaleur - demande - eau - pertes) * dt) / inertie
  // This must precede the shortage alarm below, which quotes the pressure that is computed here.
  if (vapeur) surveillerVapeur(sim, unite)
  else surveillerThermostat(sim, unite)
  // With a band of 4 °C the alarm needs a gap of more than 8 °C. The first two minutes are left
  // out, and so is a unit still within 5 °C of ambient.
  if (marche && etat.Tu < consigne - Math.max(5, 2 * unite.bande) && sim.t > 120 && etat.Tu > Ta + 5)
    signalerManque(sim, unite, vapeur)
  compterUnite(sim, unite, chaleur, prise, dt)
}

/** A burner has a least load: it lights when clearly more is asked for, and goes out well below it. */
function allumer({ noeud, etat, def }: Unite, demandee: number): number {
  const mini = def.comb === 'electricite' ? 0 : borner(num(noeud.props.mini_pct, 25) / 100, 0, 0.9)
  if (mini <= 0) return demandee
  // At a least load of 25 % the burner lights above 35 % and goes out below 12.5 %; between the
  // two it stays as it was, which prevents rapid cycling. At 90 % the first threshold would be 100
  // %, which a demand limited to 1 can't exceed, hence the second condition.
  if (demandee > mini + 0.1 || demandee >= 1) etat.bruleur = true
  else if (demandee < mini * 0.5) etat.bruleur = false
  return etat.bruleur ? Math.max(demandee, mini) : 0
}

/** What the unit draws for its heat: current by the Carnot cycle, or fuel by its efficiency, which scale lowers. */
function consommation({ noeud, etat, def }: Unite, chaleur: number, Ta: number): Prise {
  if (def.pac) {
    // The refrigerant condenses 5 K above the water and evaporates 5 K below the air. Water at 60
    // °C and air at 20 °C give 0.45 × 338.15 / 50, a COP of about 3.0.
    const condensation = etat.Tu + 5 + 273.15
    const evaporation = Ta - 5 + 273.15
    const fc = num(noeud.props.fc, def.fc ?? 0.45)
    etat.cop = borner((fc * condensation) / Math.max(condensation - evaporation, 5), 1.2, 7)
    return { elec: chaleur / etat.cop, combustible: 0 }
  }
  const nominal = borner(num(noeud.props.rendement_pct, def.rend ?? 88), 30, 100) / 100
  // Each mm of scale takes 2.5 % off: with 4 mm, 88 % becomes 79.2 %. From 20 mm on the factor
  // stays at one half.
  const rendement = nominal * borner(1 - 0.025 * etat.tartre_mm, 0.5, 1)
  etat.rend_eff = 100 * rendement
  const energie = chaleur / rendement
  return (noeud.props.combustible || def.comb) === 'electricite'
    ? { elec: energie, combustible: 0 }
    : { elec: 0, combustible: energie }
}

/** Set pressure of a steam unit, bar. */
const pressionDemandee = ({ noeud, def }: Unite) => num(noeud.props.p_bar, def.p_bar ?? 8)

function surveillerVapeur(sim: Simulation, unite: Unite): void {
  const { noeud, etat, inertie, marche } = unite
  const tarage = num(noeud.props.tarage_bar, 1.25 * pressionDemandee(unite))
  // The set pressure is a gauge pressure, so that of the atmosphere is added: 8 bar asked for
  // gives a relief at 10 bar, about 11 bar absolute.
  const Tsoupape = tsat(PATM + tarage * 1e5)
  if (etat.Tu > Tsoupape) {
    // The heat above the relief temperature, divided by the latent heat, is the steam blown off in
    // kg; the temperature is then put back to the limit.
    etat.cumul.ventile += ((etat.Tu - Tsoupape) * inertie) / hfg(Tsoupape)
    etat.Tu = Tsoupape
    alarme(sim, 'util_soupape', 'avert', noeud.id, SOUPAPE, [tag(noeud), sim.fmtN(tarage, 1)])
  }
  etat.p_bar = pressionVapeur(etat.Tu)
  if (marche && etat.Tu < 100) alarme(sim, 'util_montee', 'info', noeud.id, MONTEE, [tag(noeud), sim.fmtN(etat.Tu, 0)])
}

/** The safety thermostat of a liquid heater; it cuts the burner from the next step on. */
function surveillerThermostat(sim: Simulation, { noeud, etat, consigne, bande, tmax }: Unite): void {
  // Whatever the user sets, the limit can't exceed the highest temperature of the fluid.
  const limite = Math.min(num(noeud.props.T_securite_c, consigne + 15), tmax)
  if (etat.Tu > limite) {
    etat.securite = true
    const args = [tag(noeud), sim.fmtN(etat.Tu, 1), sim.fmtN(limite, 0)]
    // Between the two thresholds the state is kept. With a set point of 80 °C and a band of 4 °C,
    // the thermostat trips above 95 °C and lets the burner go again only below 78 °C.
    alarme(sim, 'util_surchauffe', 'crit', noeud.id, SURCHAUFFE, args)
  } else if (etat.Tu < consigne - bande / 2) etat.securite = false
}

function signalerManque(sim: Simulation, unite: Unite, vapeur: boolean): void {
  const { noeud, etat, consigne, puissance } = unite
  // The demand shown is the smoothed one, so the figure doesn't jump with each step.
  const puissances = [sim.fmtN(etat.dem_kw, 0), sim.fmtN(puissance / 1000, 0)]
  const valeurs = vapeur
    ? [sim.fmtN(Math.max(etat.p_bar ?? 0, 0), 1), sim.fmtN(pressionDemandee(unite), 1)]
    : [sim.fmtN(etat.Tu, 1), sim.fmtN(consigne, 1)]
  const texte = vapeur ? PRESSION_BASSE : TROP_FROID
  alarme(sim, 'util_bas', 'avert', noeud.id, texte, [tag(noeud), ...valeurs, ...puissances])
}
