/** Chillers, cooling towers and dry coolers. */
import { borner, type NoeudUtilite, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme } from '../alarmes.ts'
import { compter } from '../kpi.ts'
import { type Simulation, tag } from '../simulation.ts'
import { Tamb } from '../utilites.ts'
import { KWH } from './combustibles.ts'
import { compterUnite, reguler, relever, type Unite } from './unites.ts'

const TOUR_HUMIDE = txSim(
  "%s : consigne %s °C trop proche de la température humide de l'air (%s °C). Une tour ne refroidit pas en dessous.",
  '%s: set point %s °C too close to the wet-bulb temperature of the air (%s °C). A tower does not cool below it.',
)
const AERO_CHAUD = txSim(
  "%s : consigne %s °C sous l'air ambiant (%s °C) : un aéroréfrigérant ne refroidit pas en dessous.",
  '%s: set point %s °C below the ambient air (%s °C): a dry cooler does not cool below it.',
)
const GELE = txSim(
  'Le fluide de %s gèle : %s °C pour un point de congélation à %s °C. Relevez la consigne ou la teneur en glycol.',
  'The fluid of %s is freezing: %s °C for a freezing point of %s °C. Raise the set point or the glycol content.',
)
const PRES_DU_GEL = txSim(
  '%s : consigne %s °C trop près du point de congélation du fluide (%s °C).',
  '%s: set point %s °C too close to the freezing point of the fluid (%s °C).',
)
const TROP_CHAUD = txSim(
  '%s ne tient pas sa consigne : %s °C pour %s °C (les cuves lui cèdent %s kW, il en retire %s au plus).',
  '%s does not hold its set point: %s °C for %s °C (the tanks give it %s kW, it removes %s at most).',
)

/** Fans of a tower or dry cooler: part of its rated power that they draw. */
const VENTILATION = { tour: 0.012, aero: 0.02 }

/**
 * Signs are the reverse of the hot side: consumers that give heat make `demande` negative, and
 * subtracting it in the balance warms the fluid. `relever` clears the demand, so one call per step
 * is the rule.
 */
export function reglerUniteFroide(sim: Simulation, noeud: NoeudUtilite, dt: number): void {
  const unite = relever(sim, noeud, dt)
  const { etat, def, puissance, consigne, demande, inertie, marche } = unite
  const Ta = Tamb(sim)
  const surAir = def.tour || def.aero
  // A refrigerating machine gains 3 % of power per degree above its set point: 5 °C too warm gives
  // 115 %. The factor stays between 0.3 and 1.4.
  const capacite = puissance * (surAir ? partSurAir(sim, unite, Ta) : borner(1 + 0.03 * (etat.Tu - consigne), 0.3, 1.4))
  const charge = marche ? reguler(unite, etat.Tu - consigne, dt) : 0
  const froid = charge * capacite
  // Fans draw by load and rated power: a 500 kW tower at half load takes 3 kW. A refrigerating
  // machine draws its cold divided by its COP.
  const elec = surAir ? VENTILATION[def.tour ? 'tour' : 'aero'] * puissance * charge : froid / cop(unite, Ta)
  etat.charge = charge
  if (def.tour) evaporer(etat, froid, dt)
  // Heat leaks in at 2 % of the power when the fluid is at its set point, less when it is warmer;
  // above ambient the sign turns and the fluid loses heat.
  const apport = (0.02 * puissance * (Ta - etat.Tu)) / Math.max(Ta - consigne, 10)
  etat.Tu += ((apport - froid - demande) * dt) / inertie
  // Freezing is checked before the shortage alarm and the books, as it may raise `Tu` back to the
  // freezing point.
  surveillerGel(sim, unite)
  if (marche && etat.Tu > consigne + Math.max(4, 2 * unite.bande) && sim.t > 120) {
    // Negated so that the message shows the heat received as a positive number.
    const puissances = [sim.fmtN(-etat.dem_kw, 0), sim.fmtN(capacite / 1000, 0)]
    const args = [tag(noeud), sim.fmtN(etat.Tu, 1), sim.fmtN(consigne, 1), ...puissances]
    alarme(sim, 'util_bas', 'avert', noeud.id, TROP_CHAUD, args)
  }
  compterUnite(sim, unite, froid, { elec, combustible: 0 }, dt)
  compter(sim.kpi, 'froid_kwh', (froid * dt) / KWH)
}

/** Part of its power that a tower or dry cooler has: more, the warmer its water is against the air. */
function partSurAir(sim: Simulation, { noeud, etat, def, consigne }: Unite, Ta: number): number {
  // A tower is measured against the wet-bulb temperature, its own if set, else that of the plant,
  // else 24 °C; a dry cooler against the ambient air.
  const air = def.tour ? num(noeud.props.T_humide_c, num(sim.fs.sim?.T_humide_c, 24)) : Ta
  if (consigne < air + 3) {
    const args = [tag(noeud), sim.fmtN(consigne, 1), sim.fmtN(air, 1)]
    alarme(sim, 'util_humide', 'avert', noeud.id, def.tour ? TOUR_HUMIDE : AERO_CHAUD, args)
  }
  // The part is 1 at the set point and 0 at air temperature: with air at 24 °C and a set point of
  // 29 °C, water at 31.5 °C gives 1.5. The divisor is at least 1, so a set point at or below the
  // air can't turn the result round.
  return borner((etat.Tu - air) / Math.max(consigne - air, 1), 0, 1.6)
}

/** Cold per unit of current of a refrigerating machine, by the Carnot cycle between its fluid and the air. */
function cop({ noeud, etat, def }: Unite, Ta: number): number {
  // The fluid evaporates 5 K below the unit's temperature and condenses 10 K above the air. At 2
  // °C and 20 °C that is 0.5 × 270.15 / 33, a COP of about 4.1.
  const evaporation = etat.Tu - 5 + 273.15
  const condensation = Ta + 10 + 273.15
  const fc = num(noeud.props.fc, def.fc ?? 0.5)
  etat.cop = borner((fc * evaporation) / Math.max(condensation - evaporation, 5), 0.3, 8)
  return etat.cop
}

/** A tower evaporates water, and some is blown down with its salts. */
function evaporer(etat: Unite['etat'], froid: number, dt: number): void {
  // One kg evaporates per 2.4 MJ, and 30 % is added for the blow-down: 240 kW of cold uses 0.13
  // kg/s, or 468 kg/h.
  const eau = (froid / 2.4e6) * 1.3
  etat.cumul.appoint += eau * dt
  etat.appoint_kgh = 3600 * eau
}

function surveillerGel(sim: Simulation, { noeud, etat, gel, consigne }: Unite): void {
  // The fluid is held at its freezing point and gets no colder. Both cases raise the same alarm
  // key, so the milder one is tried only when the first doesn't apply.
  if (etat.Tu < gel + 1) {
    etat.Tu = Math.max(etat.Tu, gel)
    alarme(sim, 'util_gel', 'crit', noeud.id, GELE, [tag(noeud), sim.fmtN(etat.Tu, 1), sim.fmtN(gel, 1)])
  } else if (consigne < gel + 3)
    alarme(sim, 'util_gel', 'avert', noeud.id, PRES_DU_GEL, [tag(noeud), sim.fmtN(consigne, 1), sim.fmtN(gel, 1)])
}
