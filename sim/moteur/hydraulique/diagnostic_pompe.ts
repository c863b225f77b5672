/*
 * Turns the flow already solved for a pipe into the operating point of one pump on it, and raises
 * the alarms that follow. The entry function first writes the running flag, head, pressures,
 * suction reserve and power into the element's state; the motor protection and the product and
 * suction checks then read those fields, so they must come after. The protection runs for a
 * stopped pump too, the two checks only for a running one. The times spent in overload and without
 * flow live in the same state and carry over from step to step.
 */
import { nombreOuDefaut as num, type PompeSim, txSim } from '#sim/schema/index.ts'
import { alarme, journaliser } from '../alarmes.ts'
import { G, PATM } from '../constantes.ts'
import type { EtatElement, ProprietesProduit } from '../etat/index.ts'
import { propre } from '../produits.ts'
import type { ConduiteLiee, ElementLie } from '../reseau.ts'
import { type Simulation, tag } from '../simulation.ts'
import type { ChargeSortie } from './charges.ts'
import { type CourbeCentrifuge, hauteurA, POMPES, pompeTourne, type TypePompe, typePompe, vitesse } from './pompes.ts'

const TYPE = txSim(
  "Pompe %s : type « %s » inconnu, calculée comme une centrifuge (elle laisse passer le liquide à l'arrêt). Choisissez son type dans ses réglages.",
  'Pump %s: unknown type “%s”, computed as a centrifugal pump (it lets the liquid through when stopped). Choose its type in its settings.',
)
const CAVITATION = txSim(
  "CAVITATION de la pompe %s : NPSH disponible %s m pour %s m requis. Rapprochez la pompe de la cuve, montez la cuve ou élargissez l'aspiration.",
  'CAVITATION of pump %s: NPSH available %s m for %s m required. Move the pump closer to the tank, raise the tank or widen the suction.',
)
const SURCHARGE = txSim(
  'Moteur de %s en SURCHARGE : %s kW absorbés pour %s kW installés.',
  'Motor of %s OVERLOADED: %s kW drawn for %s kW installed.',
)
const PROTECTION = txSim(
  'La protection thermique a DÉCLENCHÉ la pompe %s (surcharge prolongée). Réarmez-la après correction.',
  'The thermal protection has TRIPPED pump %s (prolonged overload). Reset it after correction.',
)
const DECLENCHE = txSim(
  'Pompe %s déclenchée par sa protection : réarmement nécessaire.',
  'Pump %s tripped by its protection: it must be reset.',
)
const VISCOSITE = txSim(
  'La pompe %s est INADAPTÉE : %s mPa·s pour %s mPa·s au plus. %s',
  'Pump %s is UNSUITABLE: %s mPa·s for %s mPa·s at most. %s',
)
const CONSEIL_VOLUMETRIQUE = txSim(
  'Réduisez la vitesse ou choisissez une pompe à vis excentrée.',
  'Reduce the speed or choose a progressive cavity pump.',
)
const CONSEIL_CENTRIFUGE = txSim(
  'Une pompe centrifuge ne pousse pas un produit aussi visqueux : choisissez une pompe volumétrique (lobes, vis excentrée).',
  'A centrifugal pump does not push such a viscous product: choose a positive-displacement pump (lobe, progressive cavity).',
)
const HI = txSim(
  "Hors du domaine d'une pompe centrifuge pour ce produit (paramètre B de l'Hydraulic Institute = %s > 40).",
  'Outside the range of a centrifugal pump for this product (Hydraulic Institute parameter B = %s > 40).',
)
const BOUT_COURBE = txSim(
  '%s fonctionne en BOUT DE COURBE : %s m³/h pour %s m³/h nominal. Étranglez le refoulement (vanne après la pompe) ou prenez une pompe plus petite : ralentir ne suffit pas, le point de fonctionnement suit la vitesse.',
  '%s runs at the END OF ITS CURVE: %s m³/h for %s m³/h nominal. Throttle the discharge (valve after the pump) or take a smaller pump: slowing down is not enough, the operating point follows the speed.',
)
const SOLIDES = txSim(
  "Morceaux de %s mm dans %s, qui en accepte %s mm : risque de bourrage et d'usure.",
  'Pieces of %s mm in %s, which accepts %s mm: risk of clogging and wear.',
)
const SEC = txSim(
  "Pompe %s en MARCHE À SEC : plus de liquide à l'aspiration. Elle s'use en quelques minutes.",
  'Pump %s RUNNING DRY: no liquid left at the suction. It wears out within minutes.',
)
const DEBIT_NUL = txSim(
  '%s tourne sans débit : sa hauteur (%s m) ne suffit pas, ou une vanne est fermée. Elle chauffe.',
  '%s runs without flow: its head (%s m) is not enough, or a valve is closed. It heats up.',
)
const DESAMORCEE = txSim(
  "La pompe %s est DÉSAMORCÉE : le liquide est sous la pompe et elle n'est pas auto-amorçante.",
  'Pump %s has LOST ITS PRIME: the liquid is below the pump and it is not self-priming.',
)
const SOUPAPE = txSim(
  'Soupape de la pompe volumétrique %s OUVERTE : le refoulement dépasse %s bar (vanne fermée ou conduite trop étroite).',
  'Relief valve of positive-displacement pump %s OPEN: the discharge exceeds %s bar (closed valve or pipe too narrow).',
)

/** Motor protection and the alarm for a pump without flow wait this long, s. */
const PATIENCE = 30

/** Operating point, power, suction and protections of a pump; `courbe` is that of a running centrifugal one. */
export function diagnostiquerPompe(
  sim: Simulation,
  conduite: ConduiteLiee,
  pompe: PompeSim,
  lie: ElementLie,
  courbe: CourbeCentrifuge | undefined,
  amont: ChargeSortie,
  dt: number,
): void {
  const { etat } = lie
  const type = typePompe(pompe)
  const { liquide } = conduite
  const { Q } = conduite.etat
  const poids = liquide.rho * G
  if (!propre(POMPES, pompe.type)) alarme(sim, 'pompe_type', 'avert', pompe.id, TYPE, [tag(pompe), pompe.type])
  etat.marche = pompeTourne(sim, pompe, etat)
  // A positive-displacement pump takes its head from the pressure rise `etat.dp` that the flow
  // search left behind, so the flow must be solved before this; a centrifugal one is read off its
  // curve at Q. A stopped pump adds nothing.
  etat.H = !etat.marche ? 0 : type.vol ? etat.dp / poids : courbe ? hauteurA(courbe, Q) : 0
  etat.Q = Q * 3600
  etat.p_asp = etat.p_amont
  etat.p_ref = etat.p_amont + poids * etat.H
  etat.npsha = (PATM + etat.p_amont - liquide.pv) / poids
  const requis = num(pompe.props.npshr_m, type.npshr)
  const cavite = etat.marche && Q > 0 && etat.npsha < requis
  // Falls in a straight line with the suction reserve: 2 m available for 4 m required gives 0.6 +
  // 0.4 × 0.5 = 0.8. A negative reserve pulls it lower, down to the floor of 0.2, and undefined
  // means no cavitation.
  etat.cavite = cavite ? Math.min(Math.max(0.6 + (0.4 * etat.npsha) / Math.max(requis, 0.1), 0.2), 1) : undefined
  const eta = (num(pompe.props.rendement_pct, type.eta) / 100) * (type.vol ? 1 : (courbe?.correction.Ce ?? 1))
  // 10 m³/h of water lifted by 20 m takes 1000 × 9.81 × 0.00278 × 20 ≈ 545 W, so 1.09 kW at 50 %
  // efficiency. Backward flow or a negative head counts as zero power, and the floor of 0.05 keeps
  // a tiny efficiency from blowing the result up.
  etat.P_kw = etat.marche ? (poids * Math.max(Q, 0) * Math.max(etat.H, 0)) / Math.max(eta, 0.05) / 1000 : 0
  // Besides the power drawn, a running pump is charged 5 % of its installed power, taken as 1 kW
  // if none is given; kW times seconds over 3600 gives kWh.
  if (etat.marche) sim.kpi.energie_kwh += ((etat.P_kw + 0.05 * num(pompe.props.puissance_kw, 1)) * dt) / 3600
  // Comes before the return for a stopped pump: a tripped one must still raise its alarm at each
  // step, and its overload time must go back to zero.
  proteger(sim, pompe, etat, dt)
  if (!etat.marche) {
    etat.t_debit_nul = 0
    return
  }
  if (cavite)
    alarme(sim, 'cavitation', 'crit', pompe.id, CAVITATION, [tag(pompe), sim.fmtN(etat.npsha, 1), sim.fmtN(requis, 1)])
  controlerProduit(sim, pompe, etat, type, liquide)
  controlerAspiration(sim, conduite, pompe, lie, type, amont, dt)
  if (type.vol && etat.soupape)
    alarme(sim, 'soupape_pompe', 'crit', pompe.id, SOUPAPE, [tag(pompe), sim.fmtN(num(pompe.props.pmax_bar, 8), 1)])
}

/** A motor that stays overloaded is tripped until the user resets it. */
function proteger(sim: Simulation, pompe: PompeSim, etat: EtatElement, dt: number): void {
  // Without an installed power the default of 0 switches the overload check off.
  const installee = num(pompe.props.puissance_kw, 0)
  if (etat.marche && installee > 0 && etat.P_kw > 1.1 * installee) {
    etat.surcharge += dt
    alarme(sim, 'surcharge_moteur', 'crit', pompe.id, SURCHARGE, [
      tag(pompe),
      sim.fmtN(etat.P_kw, 1),
      sim.fmtN(installee, 1),
    ])
    // The motor trips once the time is past 30 s: with steps of 5 s that is the seventh overloaded
    // step in a row, since one step below the limit clears the count. `etat.marche` stays true for
    // the rest of this step.
    if (etat.surcharge > PATIENCE) {
      etat.declenche = true
      journaliser(sim, 'crit', pompe.id, PROTECTION, [tag(pompe)])
    }
  } else etat.surcharge = 0
  if (etat.declenche) alarme(sim, 'declenche', 'crit', pompe.id, DECLENCHE, [tag(pompe)])
}

/** Is the pump made for what it pumps, and for this flow? */
function controlerProduit(
  sim: Simulation,
  pompe: PompeSim,
  etat: EtatElement,
  type: TypePompe,
  { mu, particules }: ProprietesProduit,
): void {
  const { props } = pompe
  const visc_max = num(props.visc_max_pas, type.visc)
  if (mu > visc_max)
    alarme(sim, 'viscosite', 'crit', pompe.id, VISCOSITE, [
      tag(pompe),
      sim.fmtN(mu * 1000, 0),
      sim.fmtN(visc_max * 1000, 0),
      sim.T(type.vol ? CONSEIL_VOLUMETRIQUE : CONSEIL_CENTRIFUGE),
    ])
  if (!type.vol) {
    if (etat.B > 40) alarme(sim, 'hi', 'crit', pompe.id, HI, [sim.fmtN(etat.B, 0)])
    const nominal = num(props.q_nom_m3h, 10)
    // The nominal flow shrinks with the speed: 10 m³/h at half speed puts the limit at 1.3 × 10 ×
    // 0.5 = 6.5 m³/h. Without an effective speed the full nominal flow counts.
    if (etat.Q > 1.3 * nominal * Math.max(etat.vitesse_eff === undefined ? 1 : vitesse(pompe, etat), 0.05))
      alarme(sim, 'bout_courbe', 'avert', pompe.id, BOUT_COURBE, [
        tag(pompe),
        sim.fmtN(etat.Q, 1),
        sim.fmtN(nominal, 1),
      ])
  }
  const solides = num(props.solides_mm, type.sol)
  if (particules > solides)
    alarme(sim, 'solides', 'avert', pompe.id, SOLIDES, [sim.fmtN(particules, 0), tag(pompe), sim.fmtN(solides, 1)])
}

/**
 * Looks for one cause at a time, in this order: no liquid, flow present, prime lost, and last a
 * pump that turns for nothing. Each earlier exit clears `t_debit_nul`, so the wait for the last
 * alarm counts only unbroken time without flow and without a better explanation.
 */
function controlerAspiration(
  sim: Simulation,
  conduite: ConduiteLiee,
  pompe: PompeSim,
  { etat, z }: ElementLie,
  type: TypePompe,
  amont: ChargeSortie,
  dt: number,
): void {
  const { amorce, Q } = conduite.etat
  if (amont.dispo <= 0 && !pompe.props.protection_sec) {
    etat.t_debit_nul = 0
    alarme(sim, 'sec', 'crit', pompe.id, SEC, [tag(pompe)])
    return
  }
  // A positive-displacement pump leaves here even at zero flow: a shut line shows through its
  // relief valve instead.
  if (type.vol || Q > 1e-9) {
    etat.t_debit_nul = 0
    return
  }
  if (!amorce && !type.amorce && !pompe.props.auto_amorcante && amont.H < z) {
    etat.t_debit_nul = 0
    alarme(sim, 'desamorcee', 'crit', pompe.id, DESAMORCEE, [tag(pompe)])
    return
  }
  etat.t_debit_nul += dt
  if (etat.t_debit_nul > PATIENCE)
    alarme(sim, 'debit_nul', 'avert', pompe.id, DEBIT_NUL, [tag(pompe), sim.fmtN(etat.H, 1)])
}
