/** What the step itself does to a tank: gas pressure, overflow, levels. */
import { type NoeudCuve, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme, journaliser } from './alarmes.ts'
import { G, PATM } from './constantes.ts'
import type { EtatNoeud } from './etat/index.ts'
import { extensionsMoteur } from './extensions.ts'
import { niveauDepuisVolume, niveauPct, volumeTotal } from './hydraulique/cuves.ts'
import { controlerQualite } from './operations/index.ts'
import { rhoApparent } from './produits.ts'
import {
  avancerCycle,
  avancerRecette,
  recetteActive,
  remplissageMax,
  transformationsActives,
  transformer,
} from './sequence/index.ts'
import { type Simulation, tag } from './simulation.ts'

/**
 * Values fill the `%s` in order, so both languages must name them in the same order; `%%` prints a
 * percent sign.
 */
const SOUPAPE = txSim(
  'Soupape de sécurité de %s ouverte : la cuve se décharge de sa surpression (%s bar).',
  'Relief valve of %s open: the tank releases its overpressure (%s bar).',
)
const DEBORDE = txSim(
  "%s DÉBORDE : %s kg perdus. Réduisez le débit d'alimentation ou arrêtez la pompe.",
  '%s OVERFLOWS: %s kg lost. Reduce the feed flow rate or stop the pump.',
)
const PLEINE = txSim(
  "%s atteint son remplissage maximal (%s %% du volume, volume utile %s m³) : son alimentation s'arrête.",
  '%s reaches its maximum fill (%s %% of the volume, useful volume %s m³): its feed stops.',
)
const NIV_HAUT = txSim('Niveau haut dans %s (%s %%).', 'High level in %s (%s %%).')
const NIV_BAS = txSim('Niveau bas dans %s (%s %%).', 'Low level in %s (%s %%).')
const SURPRESSION = txSim(
  'SURPRESSION dans %s : %s bar au ciel pour %s bar de calcul. Risque de rupture : prévoyez un évent ou une soupape.',
  'OVERPRESSURE in %s: %s bar in the headspace for a design pressure of %s bar. Risk of rupture: provide a vent or a relief valve.',
)
const DEPRESSION = txSim(
  "DÉPRESSION dans %s (%s bar) : la cuve se vide sans entrée d'air. Risque d'implosion et le débit s'arrête. Ouvrez l'évent (ciel « à l'atmosphère ») ou ajoutez un casse-vide.",
  'VACUUM in %s (%s bar): the tank empties without letting air in. Risk of implosion, and the flow stops. Open the vent (headspace “at atmosphere”) or add a vacuum breaker.',
)

/** Vacuum that opens a vacuum breaker, Pa. */
const CASSE_VIDE = 500

/** Gauge pressure of the gas above the liquid. */
export function mettreSousPression(sim: Simulation, cuve: NoeudCuve, etat: EtatNoeud): void {
  // A pressurised tank holds its set pressure whatever its level, 0.5 bar by default. A closed one
  // follows its gas volume, and any other setting, a missing one included, counts as vented.
  const { ciel, p_consigne_bar } = cuve.props
  if (ciel === 'pressurise') etat.Pg = num(p_consigne_bar, 0.5) * 1e5
  else if (ciel === 'ferme') etat.Pg = comprimer(sim, cuve, etat) - PATM
  else {
    // the vent lets the gas in and out
    etat.Pg = 0
    // Forgetting the amount makes the next closure start from atmospheric pressure at the level of
    // that moment.
    etat.C_gaz = null
  }
  // The liquid's own vapour fills the space, so absolute pressure does not fall below `pv`.
  if (ciel === 'pressurise' || ciel === 'ferme') etat.Pg = Math.max(etat.Pg, etat.props.pv - PATM)
}

/** Absolute pressure of an enclosed gas at constant temperature; relief valve and vacuum breaker change its amount. */
function comprimer(sim: Simulation, cuve: NoeudCuve, etat: EtatNoeud): number {
  const V = volumeTotal(cuve)
  // A brim-full tank would leave zero or negative gas volume. The floor of a ten-thousandth, 0.002
  // m³ for 20 m³, keeps the division below finite.
  const gaz = Math.max(V - etat.m / rhoApparent(etat.props), V * 1e-4)
  // `C_gaz` is pressure times volume, constant while the gas stays enclosed. The first call takes
  // the gas as atmospheric.
  etat.C_gaz ??= PATM * gaz
  const p = etat.C_gaz / gaz
  // The set pressure is a gauge value while `p` is absolute, hence the PATM in the comparisons.
  const tarage = num(cuve.props.p_tarage_bar, 1) * 1e5
  let limitee = p
  if (cuve.props.soupape !== false && p - PATM > tarage) {
    limitee = PATM + tarage
    alarme(sim, 'soupape', 'avert', cuve.id, SOUPAPE, [tag(cuve), sim.fmtN(tarage / 1e5, 2)])
  } else if (cuve.props.casse_vide && p < PATM - CASSE_VIDE) limitee = PATM - CASSE_VIDE
  // The limit must also change the stored amount, or gas already released would return at the next
  // step. With 5 m³ left and a 1 bar valve, the amount becomes 201325 × 5.
  if (limitee !== p) etat.C_gaz = limitee * gaz
  return limitee
}

/** Overflow, level and everything that depends on it. */
export function controlerCuve(sim: Simulation, cuve: NoeudCuve, etat: EtatNoeud, dt: number): void {
  // Mass is limited first because the level, the lock and the sequences read it. Alarms come after
  // the sequences, which may have changed the contents.
  const V = volumeTotal(cuve)
  const pleine = V * rhoApparent(etat.props)
  if (etat.m > pleine) {
    // `deborde` adds up the losses of this tank and the kpi those of the plant, so the alarm shows
    // the total lost so far, not the loss of this step.
    etat.deborde += etat.m - pleine
    sim.kpi.debordements += etat.m - pleine
    etat.m = pleine
    alarme(sim, 'debordement', 'crit', cuve.id, DEBORDE, [tag(cuve), sim.fmtN(etat.deborde, 0)])
  }
  etat.niveau_pct = niveauPct(cuve, etat)
  extensionsMoteur.agitateurActif?.(sim, cuve)
  controlerQualite(sim, cuve, etat)
  verrouiller(sim, cuve, etat, V)
  sequencer(sim, cuve, etat, dt)
  signaler(sim, cuve, etat, pleine)
  etat.props_out = etat.props // heated, fermented or thickened by now
}

/** A tank that reached its useful volume takes nothing until it has fallen a little. */
function verrouiller(sim: Simulation, cuve: NoeudCuve, etat: EtatNoeud, V: number): void {
  // The lock closes within 0.05 of the maximum and opens 5 points below it, or at half for a
  // maximum under 10. With 85 it closes at 84.95 and opens at 80; in between it stays as it was,
  // so the feed does not flutter.
  const max = remplissageMax(cuve)
  if (max === null || etat.niveau_pct <= Math.max(max - 5, max / 2)) etat.verrou_plein = false
  else if (etat.niveau_pct >= max - 0.05 && !etat.verrou_plein) {
    etat.verrou_plein = true
    // Written only when the lock closes, not at each step that it holds.
    journaliser(sim, 'ok', cuve.id, PLEINE, [tag(cuve), sim.fmtN(max, 0), sim.fmtN((V * max) / 100, 2)])
  }
}

function sequencer(sim: Simulation, cuve: NoeudCuve, etat: EtatNoeud, dt: number): void {
  // Progress is cleared as soon as the matching setting is off, so switching it on again starts
  // afresh.
  if (transformationsActives(cuve)) transformer(sim, cuve, dt)
  else etat.transfos = null
  const recette = recetteActive(cuve)
  if (recette) avancerRecette(sim, cuve, etat.niveau_pct, dt)
  else etat.rec = null
  // A recipe takes precedence: while one is active, the simple cycle is neither advanced nor kept.
  if (cuve.props.cycle && !recette) avancerCycle(sim, cuve, etat.niveau_pct)
  else etat.cycle = null
}

function signaler(sim: Simulation, cuve: NoeudCuve, etat: EtatNoeud, pleine: number): void {
  const { props } = cuve
  const niveau = etat.niveau_pct
  // An overflowing tank was just cut back to `pleine`, so the overflow alarm stands in for this
  // one.
  if (niveau >= num(props.alarme_haute, 90) && etat.m < pleine)
    alarme(sim, 'niv_haut', 'avert', cuve.id, NIV_HAUT, [tag(cuve), sim.fmtN(niveau, 0)])
  // The first 5 s pass without a low-level alarm.
  if (niveau <= num(props.alarme_basse, 5) && sim.t > 5 && props.alarme_basse_active !== false)
    alarme(sim, 'niv_bas', 'info', cuve.id, NIV_BAS, [tag(cuve), sim.fmtN(niveau, 0)])
  const rho = rhoApparent(etat.props)
  // Density is read again because the contents may have changed since `pleine` was computed. Gas
  // pressure and liquid column add up: 15 m of water under 1 bar give 100000 + 147150 Pa.
  etat.p_fond = etat.Pg + rho * G * niveauDepuisVolume(cuve, etat.m / rho)
  const ventee = !props.ciel || props.ciel === 'atmosphere'
  // Without a design pressure, a vented tank is taken to bear 0.05 bar and others 3 bar.
  const calcul = num(props.p_calcul_bar, ventee ? 0.05 : 3) * 1e5
  if (etat.Pg > calcul && props.ciel !== 'pressurise')
    alarme(sim, 'surpression', 'crit', cuve.id, SURPRESSION, [
      tag(cuve),
      sim.fmtN(etat.Pg / 1e5, 2),
      sim.fmtN(calcul / 1e5, 2),
    ])
  // The threshold is ten times the vacuum at which a breaker opens, so a working breaker keeps
  // this alarm away.
  if (etat.Pg < -5000) alarme(sim, 'depression', 'crit', cuve.id, DEPRESSION, [tag(cuve), sim.fmtN(etat.Pg / 1e5, 2)])
}
