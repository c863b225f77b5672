/** Compares waters with the limits and targets that the user set. */
import { type NoeudCuve, type NoeudRebut, type NoeudSource, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme } from '../alarmes.ts'
import type { EcartQualite, EtatNoeud, QualiteEau } from '../etat/index.ts'
import { compter } from '../kpi.ts'
import { propre } from '../produits.ts'
import { type Simulation, tag } from '../simulation.ts'
import { fmt } from '../textes.ts'
import { QUALITE_EAU } from './qualite.ts'

const EAU_BRUTE = txSim(
  "L'eau brute de %s dépasse ses limites d'acceptation : %s. Ce captage ne peut pas servir tel quel.",
  'The raw water of %s exceeds its acceptance limits: %s. This intake cannot be used as it is.',
)
const REJET = txSim(
  "Rejet HORS NORME dans %s (moyenne sur 24 h) : %s. Traitez l'effluent avant de le rejeter.",
  'Discharge OUT OF STANDARD into %s (24 h average): %s. Treat the effluent before discharging it.',
)
const EAU_VISEE = txSim('Eau de %s hors des valeurs visées : %s.', 'Water of %s off its target values: %s.')

/**
 * Values are unknown because users enter them: each is read through `num`, which gives a default
 * for what is no number.
 */
type Limites = Readonly<Record<string, unknown>>

/** Raw water of a source against its acceptance limits. */
export function controlerEauBrute(sim: Simulation, source: NoeudSource, etat: EtatNoeud): void {
  const ecarts = noterEcarts(etat, etat.props.qualite, source.props.qualite_limite)
  if (ecarts) alarme(sim, 'eau_brute_limite', 'crit', source.id, EAU_BRUTE, [tag(source), texteEcarts(sim, ecarts)])
}

/** Contents of a tank against their targets. */
export function controlerQualite(sim: Simulation, cuve: NoeudCuve, etat: EtatNoeud): void {
  // Below 1 kg the tank counts as empty: passing undefined also clears the deviations noted
  // before.
  const ecarts = noterEcarts(etat, etat.m < 1 ? undefined : etat.props.qualite, cuve.props.qualite_cible)
  if (ecarts) alarme(sim, 'qualite_eau', 'avert', cuve.id, EAU_VISEE, [tag(cuve), texteEcarts(sim, ecarts)])
}

/** Adds up what goes to sewer and river, and compares the 24-hour average with its limits. */
export function controlerRejet(sim: Simulation, rebut: NoeudRebut, etat: EtatNoeud, dt: number): void {
  // The volume fades with a time constant of one day: with no inflow, about 37 % is left after 24
  // h.
  etat.v24 *= Math.exp(-dt / 86400)
  const { destination, qualite_limite } = rebut.props
  if (destination === 'egout' || destination === 'riviere') {
    sim.kpi.rejets ??= {}
    // Adds the whole of `flux` and `v_rejet`, so this must run once per step or loads would count
    // twice.
    for (const k in etat.flux) sim.kpi.rejets[k] = (sim.kpi.rejets[k] ?? 0) + (etat.flux[k] ?? 0)
    compter(sim.kpi, 'eau_rejetee_m3', etat.v_rejet)
  }
  // Too small a volume gives no average worth judging. The limits apply whatever the destination,
  // unlike the loads above.
  const ecarts = noterEcarts(etat, etat.v24 > 0.05 ? etat.q24 : undefined, qualite_limite)
  if (ecarts) alarme(sim, 'rejet_norme', 'crit', rebut.id, REJET, [tag(rebut), texteEcarts(sim, ecarts)])
}

/** Keeps the deviations for the panels; null when there are none. */
function noterEcarts(
  etat: EtatNoeud,
  qualite: QualiteEau | undefined,
  limites: Limites | undefined,
): EcartQualite[] | null {
  const ecarts = qualite && limites ? ecartsQualite(qualite, limites) : []
  // Written even when nothing is wrong, so that old deviations do not linger on the panels.
  etat.qualite_ecarts = ecarts.length ? ecarts : null
  return etat.qualite_ecarts
}

/** Parameters beyond their limits, in the order of the table. */
export function ecartsQualite(qualite: QualiteEau, limites: Limites): EcartQualite[] {
  const ecarts: EcartQualite[] = []
  for (const { k } of QUALITE_EAU) {
    const v = qualite[k]
    // A parameter that was not measured is skipped, while a value of 0 is still compared.
    if (v === undefined) continue
    if (k === 'ph') {
      // pH alone has two limits. A missing one becomes infinite, so that side never reports.
      const min = num(propre(limites, 'ph_min'), Number.NEGATIVE_INFINITY)
      const max = num(propre(limites, 'ph_max'), Number.POSITIVE_INFINITY)
      if (v < min) ecarts.push({ k, v, lim: min, sens: 'min' })
      if (v > max) ecarts.push({ k, v, lim: max, sens: 'max' })
      continue
    }
    const lim = num(propre(limites, k), Number.POSITIVE_INFINITY)
    // Keeps rounding noise from raising an alarm: a limit of 0.5 is exceeded only above 0.50005. A
    // limit of 0 leaves no margin, except for coliforms, where half a unit is allowed.
    const tolerance = k === 'coliformes' ? 0.5 : Math.abs(lim) * 1e-4
    if (v > lim + tolerance) ecarts.push({ k, v, lim, sens: 'max' })
  }
  return ecarts
}

/** "Turb. 0.800 NTU > 0.500 ; Fe 1.20 mg/L > 0.10" */
export function texteEcarts(sim: Simulation, ecarts: readonly EcartQualite[]): string {
  const textes = ecarts.map(({ k, v, lim, sens }) => {
    // A parameter that the table does not know is shown by its key, without a unit.
    const { sym = k, unite = '' } = QUALITE_EAU.find((parametre) => parametre.k === k) ?? {}
    const limite = sim.fmtN(lim, decimales(lim))
    // a value that would print like its limit gets more decimals
    let n = decimales(v)
    // With 10.02 against 10, no decimals give "10" twice and one gives "10.0" twice, so two are
    // used: 10.02 > 10. It stops at four decimals even if both still look alike.
    while (n < 4 && sim.fmtN(v, n) === sim.fmtN(lim, n)) n += 1
    return fmt('%s %s %s %s %s', [sim.T(sym), sim.fmtN(v, n), sim.T(unite), sens === 'min' ? '<' : '>', limite])
  })
  return textes.join(' ; ')
}

/**
 * 0.8 gets three decimals, 1.2 two and 45 none.
 */
const decimales = (x: number) => (x < 1 ? 3 : x < 10 ? 2 : 0)
