/** Alcoholic fermentation of what a tank holds. */
import { borner, type NoeudCuve, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme, journaliser } from '../alarmes.ts'
import type { Composition, EtatFermentation, EtatNoeud, ProprietesProduit } from '../etat/index.ts'
import { compDe } from '../produits.ts'
import { type Simulation, tag } from '../simulation.ts'
import { densitePlato } from '../vapeur.ts'

const TROP_CHAUDE = txSim(
  'Fermentation trop chaude dans %s : %s °C pour %s °C au plus. La levure souffre (goûts de solvant, arrêt de fermentation) : refroidissez.',
  'Fermentation too hot in %s: %s °C for %s °C at most. The yeast suffers (solvent flavours, stuck fermentation): cool it down.',
)
const LEVURE_TUEE = txSim(
  "Levure tuée dans %s (%s °C) : la fermentation s'arrête.",
  'Yeast killed in %s (%s °C): the fermentation stops.',
)
const TERMINEE = txSim(
  "Fermentation terminée dans %s : %s °P restants, %s %% vol. d'alcool, %s kg de CO2 dégagés.",
  'Fermentation finished in %s: %s °P left, %s %% vol. of alcohol, %s kg of CO2 released.',
)

/** Progress at the start, and natural logarithm of the way from 1 % to 99 %. */
const DEPART = 0.01
/**
 * Progress follows a logistic curve, whose odds X / (1 - X) go from 1/99 to 99: a factor of 99² =
 * 9801.
 */
const LN_9801 = Math.log(9801)
/** kg of CO2 per kg of extract fermented. */
const CO2 = 0.489

export interface PasFermentation {
  /** Heat given off, W, and gas, kg. */
  chaleur: number
  co2: number
  /** The contents with the new yeast. */
  props: ProprietesProduit
}

/** One step of the fermentation; the record of its progress is made with the first. */
export function fermenter(sim: Simulation, cuve: NoeudCuve, etat: EtatNoeud, dt: number): PasFermentation {
  const { props: reglages } = cuve
  const { T } = etat.props
  const E0 = borner(num(reglages.extrait_initial_p, 12), 0, 100)
  const attenuation = borner(num(reglages.attenuation_pct, 80), 0, 100) / 100
  const duree = Math.max(num(reglages.duree_ferm_j, 7), 0.05) * 86400
  // Made once, so rho0 and S0 keep the values of the first step. With 12 °P and 80 %, S0 is 12 ×
  // (1 - 0.01 × 0.8) = 11.9 °P.
  etat.ferm ??= commencer(etat.props.rho, E0 * (1 - DEPART * attenuation))
  const { ferm } = etat

  const morte = T > num(reglages.T_max_levure_c, 40)
  const q10 = Math.max(num(reglages.q10, 2.2), 0.01)
  // The rate is multiplied by q10 for each 10 °C: with the defaults, 1 at 12 °C and 2.2 at 22 °C.
  const vitesse = morte ? 0 : q10 ** ((T - num(reglages.T_ref_ferm_c, 12)) / 10)
  // Logistic growth needs X above 0 to start, hence DEPART. The cap keeps a long step from
  // carrying X past 1.
  const dX = Math.min((LN_9801 / duree) * vitesse * ferm.X * (1 - ferm.X) * dt, 1 - ferm.X)
  // Extract fermented in this step, kg: 1000 kg at 12 °P and 80 % attenuation has 96 kg to
  // ferment, of which the share dX goes now.
  const fermente = ((etat.m * E0 * attenuation) / 100) * dX
  const chaleur = (fermente * num(reglages.chaleur_ferm_kjkg, 590) * 1000) / dt
  const co2 = CO2 * fermente
  ferm.X += dX
  ferm.co2 += co2

  // Diacetyl is broken down at a fifth of the full rate until the fermentation is half way, and
  // not at all while vitesse is 0.
  const reduction = (num(reglages.k_diacetyle, 3.5) / duree) * vitesse * (ferm.X > 0.5 ? 1 : 0.2)
  const forme = num(reglages.diacetyle_pic_mgl, 0.9) * dX * 1.6
  // Forms in proportion to progress and decays in proportion to what is there; a long step could
  // take away more than there is, hence the floor at 0.
  ferm.vdk = Math.max(0, ferm.vdk + forme - reduction * ferm.vdk * dt)
  // Falls from S0 towards E0 × (1 - attenuation), 2.4 °P with the defaults.
  ferm.S = E0 * (1 - attenuation * ferm.X)
  ferm.abv = (densitePlato(E0) - densitePlato(ferm.S)) * 131.25
  ferm.P_kw = chaleur / 1000
  ferm.co2_kgh = (co2 / dt) * 3600
  signaler(sim, cuve, ferm, T, morte)
  const levure = fermente * num(reglages.levure_kg_par_kg_extrait, 0.26)
  // The new contents are returned, not written to etat, and etat.m is left as it is. The floor of
  // 1 kg avoids a division by zero in an empty tank.
  return { chaleur, co2, props: ajouterLevure(etat.props, levure / Math.max(etat.m, 1)) }
}

const commencer = (rho0: number, S0: number): EtatFermentation => ({
  X: DEPART,
  co2: 0,
  fini: false,
  rho0,
  S0,
  S: S0,
  abv: 0,
  vdk: 0,
  P_kw: 0,
  co2_kgh: 0,
})

/** The yeast grows out of the extract: the mass stays the same. */
function ajouterLevure(props: ProprietesProduit, part: number): ProprietesProduit {
  // Written this way round, the test also turns away NaN.
  if (!(part > 0)) return props
  const avant = compDe(props)
  const comp: Composition = {}
  // Shrinking every part by the same factor makes room for the yeast, so a total of 1 stays 1:
  // with part 0.01, yeast at 0.02 becomes 0.0198 + 0.01 = 0.0298.
  for (const id in avant) comp[id] = (avant[id] ?? 0) * (1 - part)
  comp.levure = (comp.levure ?? 0) + part
  return { ...props, comp }
}

function signaler(sim: Simulation, cuve: NoeudCuve, ferm: EtatFermentation, T: number, morte: boolean): void {
  const max = num(cuve.props.T_max_ferm_c, 25)
  if (morte) alarme(sim, 'ferm_morte', 'crit', cuve.id, LEVURE_TUEE, [tag(cuve), sim.fmtN(T, 1)])
  else if (T > max)
    alarme(sim, 'ferm_chaude', 'avert', cuve.id, TROP_CHAUDE, [tag(cuve), sim.fmtN(T, 1), sim.fmtN(max, 0)])
  // X only creeps towards 1, so 98 % counts as finished; the flag lets the journal entry be
  // written once.
  if (ferm.fini || ferm.X <= 0.98) return
  ferm.fini = true
  const args = [tag(cuve), sim.fmtN(ferm.S, 1), sim.fmtN(ferm.abv, 1), sim.fmtN(ferm.co2, 0)]
  journaliser(sim, 'ok', cuve.id, TERMINEE, args)
}
