/** Pressure drop, velocity and heat losses of service lines. */
import { nombreOuDefaut as num, type ServiceSim, txSim } from '#sim/schema/index.ts'
import { alarme } from '../alarmes.ts'
import { PATM } from '../constantes.ts'
import type { EtatLigneService } from '../etat/index.ts'
import { FLUIDES, type FluideService } from '../fluides.ts'
import { frottement } from '../hydraulique/pertes.ts'
import { propre } from '../produits.ts'
import { type Simulation, tag } from '../simulation.ts'
import { Tamb, util } from '../utilites.ts'
import { densiteVapeur } from '../vapeur.ts'
import { demander, etatUtil } from './etat_util.ts'
import { services } from './services.ts'

const VAPEUR_RAPIDE = txSim(
  'Vapeur à %s m/s dans %s (DN %s) : au-delà de 35 à 40 m/s, bruit, érosion et coups de bélier. Prenez un diamètre plus grand.',
  'Steam at %s m/s in %s (DN %s): beyond 35 to 40 m/s, noise, erosion and water hammer. Choose a larger diameter.',
)
const LIQUIDE_RAPIDE = txSim(
  '%s : %s m/s dans la ligne (DN %s), au-delà de 3 m/s. Prenez un diamètre plus grand.',
  '%s: %s m/s in the line (DN %s), beyond 3 m/s. Choose a larger diameter.',
)

/** Highest velocity of each phase, m/s; condensate has none. */
const V_MAX = { vapeur: 40, liquide: 3, condensat: Number.POSITIVE_INFINITY }
/** Fittings add so much to the loss of the straight pipe. */
const ACCESSOIRES = 1.3
/** Roughness of steel pipe, m. */
const RUGOSITE_ACIER = 0.045e-3

/**
 * Made on first use with no pressure drop; the flow and the heat loss calculations share the
 * record, so either may come first.
 */
export function etatLigneService(sim: Simulation, ligne: ServiceSim): EtatLigneService {
  sim.st.svc[ligne.id] ??= { dp: 0 }
  return sim.st.svc[ligne.id] as EtatLigneService
}

const dnMm = (ligne: ServiceSim) => num(ligne.props.dn_mm, 50)
const longueur = (ligne: ServiceSim) => num(ligne.props.longueur_m, 20)

/** Books what a line carries in this step: °C, bar gauge, kg/s. */
export function etatService(
  sim: Simulation,
  ligne: ServiceSim | null,
  phase: 'vapeur' | 'condensat' | 'liquide',
  T: number,
  P: number,
  debit: number,
  dt: number,
): void {
  if (!ligne) return
  const etat = etatLigneService(sim, ligne)
  const D = Math.max(dnMm(ligne), 1) / 1000
  const { rho, mu } = fluideEnLigne(phase, P, etat.fluide)
  // 1 kg/s of condensate in DN 50 gives 1 / (950 × 0.00196) = 0.54 m/s. The floor guards the
  // division.
  const v = debit / Math.max((rho * Math.PI * D ** 2) / 4, 1e-9)
  const Re = (rho * Math.abs(v) * D) / mu
  // A line at rest has Re 0, for which a friction factor has no meaning; its loss is still 0
  // through v².
  const f = frottement(Math.max(Re, 1), RUGOSITE_ACIER, D)
  const perte = (((f * ACCESSOIRES * longueur(ligne)) / D) * rho * v ** 2) / 2
  // The drop follows the flow with a lag of 5 s: a step of 1 s closes a fifth of the gap, one of 5
  // s or more all of it. Without the limit of 1 a long step would overshoot.
  etat.dp += (perte - etat.dp) * Math.min(1, dt / 5)
  etat.phase = phase
  etat.T = T
  etat.P = P
  etat.debit_kgh = 3600 * debit
  etat.v = v
  etat.rho = rho
  etat.Re = Re
  // Condensate has an infinite limit and leaves here, so the last branch below concerns liquids
  // only.
  if (v <= V_MAX[phase]) return
  const dn = ligne.props.dn_mm ?? 50
  if (phase === 'vapeur')
    alarme(sim, 'vitesse_vapeur', 'avert', ligne.id, VAPEUR_RAPIDE, [sim.fmtN(v, 0), tag(ligne), dn])
  else alarme(sim, 'vitesse_service', 'avert', ligne.id, LIQUIDE_RAPIDE, [tag(ligne), sim.fmtN(v, 1), dn])
}

function fluideEnLigne(phase: 'vapeur' | 'condensat' | 'liquide', P: number, id = 'eau'): { rho: number; mu: number } {
  // P is a gauge pressure in bar, while the density is asked for at an absolute pressure in Pa.
  if (phase === 'vapeur') return { rho: densiteVapeur(PATM + P * 1e5), mu: 1.5e-5 }
  if (phase === 'condensat') return CONDENSAT
  // An id that is not found is treated as water, as is a line whose state names no fluid.
  return propre<FluideService>(FLUIDES, id) ?? FLUIDES.eau
}

const CONDENSAT = { rho: 950, mu: 3e-4 }

/** Insulation: thickness added to the diameter, m, and heat transfer coefficient, W/(m²·K). */
const CALORIFUGEE = { epaisseur: 0.1, U: 1 }
const NUE = { epaisseur: 0.008, U: 10 }

/** The units also heat the air around their supply lines. */
export function pertesLignes(sim: Simulation, dt: number): void {
  for (const ligne of services(sim)) {
    // Only lines that start at the supply port of a unit count; return lines are passed over.
    const unite = ligne.de.port === 'depart' ? util(sim, ligne.de.noeud) : null
    if (!unite) continue
    // Insulated unless the setting is explicitly false; a line without it counts as insulated.
    const { epaisseur, U } = ligne.props.calorifuge === false ? NUE : CALORIFUGEE
    const surface = Math.PI * (dnMm(ligne) / 1000 + epaisseur) * longueur(ligne)
    // For 20 m of DN 50 at 170 °C in air at 20 °C: 3.64 m² × 10 × 150 K = 5.5 kW bare, and 9.42 m²
    // × 1 × 150 K = 1.4 kW insulated.
    const pertes = U * surface * (etatUtil(sim, unite).Tu - Tamb(sim))
    // Booked in J with the demand of the consumers. A unit colder than the air gets a negative
    // amount, the heat that its line lets in.
    demander(sim, unite, pertes * dt)
    etatLigneService(sim, ligne).pertes_kw = pertes / 1000
  }
}
