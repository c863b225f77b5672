/** What temperature and fermentation do to the contents of a tank: boiling, freezing, loss of gas. */
import { type NoeudCuve, txSim } from '#sim/schema/index.ts'
import { alarme } from '../alarmes.ts'
import { PATM } from '../constantes.ts'
import type { Composition, EtatNoeud, ProprietesProduit } from '../etat/index.ts'
import { compter } from '../kpi.ts'
import { compDe, propre } from '../produits.ts'
import { type Simulation, tag } from '../simulation.ts'
import { densitePlato, hfg, tsat } from '../vapeur.ts'

const BOUT = txSim(
  "%s bout à %s °C : %s kg d'eau évaporés depuis le départ.",
  '%s boils at %s °C: %s kg of water evaporated since the start.',
)
const GELE = txSim(
  'Le contenu de %s descend à %s °C : il gèle sur les parois.',
  'The contents of %s fall to %s °C: they freeze on the walls.',
)

/** Molar mass of CO2, kg/mol, and gas constant, J/(mol·K). */
const M_CO2 = 0.044
const R = 8.314

/** Fermentation gas leaves the beer, which gets lighter; in a closed tank it fills the headspace. */
export function degagerCO2(sim: Simulation, cuve: NoeudCuve, etat: EtatNoeud, co2: number): void {
  const { props, ferm } = etat
  etat.m = Math.max(etat.m - co2, 0)
  compter(sim.kpi, 'co2_kg', co2)
  if (cuve.props.ciel === 'ferme' && etat.C_gaz !== null) etat.C_gaz += (co2 / M_CO2) * R * (props.T + 273.15)
  if (ferm) etat.props = { ...props, rho: (ferm.rho0 * densitePlato(ferm.S)) / densitePlato(ferm.S0) }
}

/** Boiling holds an aqueous content at its boiling point; freezing is only told. `inertie` is its J/K. */
export function changerEtat(sim: Simulation, cuve: NoeudCuve, etat: EtatNoeud, inertie: number): void {
  const { T, phase, pv, gel_c = -0.5 } = etat.props
  if ((phase !== 'liquide' && phase !== 'boue') || pv <= 800 || pv >= 8000) return
  const Tb = tsat(PATM + Math.max(etat.Pg, 0))
  if (T > Tb) {
    const vapeur = Math.min(((T - Tb) * inertie) / hfg(Tb), etat.m)
    etat.props = { ...etat.props, T: Tb, comp: sansEau(etat.props, etat.m, vapeur) }
    etat.m -= vapeur
    etat.evapore += vapeur
    compter(sim.kpi, 'evapore', vapeur)
    alarme(sim, 'ebullition', 'info', cuve.id, BOUT, [tag(cuve), sim.fmtN(Tb, 1), sim.fmtN(etat.evapore, 0)])
  }
  const { ferm } = etat
  const gel = ferm && ferm.abv > 0 ? -(0.3318 * ferm.abv + 0.04 * ferm.S + 0.2) : gel_c
  if (T < gel) alarme(sim, 'gel_produit', 'avert', cuve.id, GELE, [tag(cuve), sim.fmtN(T, 1)])
}

/** Composition of `m` kg once so much water has boiled off; as it was when there is not that much water. */
function sansEau(props: ProprietesProduit, m: number, vapeur: number): Readonly<Composition> {
  const avant = compDe(props)
  const eau = (propre(avant, 'eau') ?? 0) * m
  if (vapeur >= m || eau <= vapeur) return avant
  const comp: Composition = {}
  for (const id in avant) {
    const reste = (avant[id] ?? 0) * m - (id === 'eau' ? vapeur : 0)
    if (reste > 1e-12 * m) comp[id] = reste / (m - vapeur)
  }
  return comp
}
