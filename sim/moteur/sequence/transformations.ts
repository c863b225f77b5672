/** What the contents of a tank turn into, one change after another, while an agent and a temperature hold. */
import {
  type NoeudCuve,
  type NoeudSim,
  nombreOuDefaut as num,
  type TransformationDeCuve,
  txSim,
} from '#sim/schema/index.ts'
import { journaliser } from '../alarmes.ts'
import type { AvancementTransformation, EtatNoeud } from '../etat/index.ts'
import { compDe, propre } from '../produits.ts'
import { type Simulation, tag } from '../simulation.ts'

const COMMENCE = txSim('%s : « %s » commence (%s °C).', '%s: “%s” starts (%s °C).')
const TERMINEE = txSim('%s : « %s » terminée, viscosité %s mPa·s.', '%s: “%s” finished, viscosity %s mPa·s.')
const INTERROMPUE = txSim(
  '%s : « %s » interrompue (température ou concentration hors des conditions).',
  '%s: “%s” interrupted (temperature or concentration outside the conditions).',
)

/** Below this level a new batch begins, %. */
const NIVEAU_MIN = 3

type CuveQuiTransforme = NoeudCuve & { props: { transfo_active: true } }

export const transformationsActives = (noeud: NoeudSim): noeud is CuveQuiTransforme =>
  noeud.genre === 'cuve' && Boolean(noeud.props.transfo_active) && Boolean(noeud.props.transformations?.length)

/**
 * X runs from 0 to 1. The two starting values stay null until the conditions are first met, and so
 * also tell whether the change has begun.
 */
const nouvelle = (): AvancementTransformation => ({ X: 0, mu0: null, rho0: null })

/** One step of the current transformation. */
export function transformer(sim: Simulation, cuve: NoeudCuve, dt: number): void {
  const etat = sim.etatNoeud(cuve.id)
  const definitions = cuve.props.transformations ?? []
  // Also covers the first call, when no records exist. Editing a definition without changing their
  // number keeps the progress made.
  if (etat.transfos?.length !== definitions.length || etat.niveau_pct < NIVEAU_MIN)
    etat.transfos = definitions.map(nouvelle)
  if (etat.niveau_pct < NIVEAU_MIN) return
  const { transfos } = etat
  // Changes run strictly in order, so a later one waits even if its own conditions hold. When all
  // are finished the index is -1, no definition is found, and the last finished state is imposed
  // below.
  const i = transfos.findIndex(({ X }) => X < 1)
  const definition = definitions[i]
  const avancement = transfos[i]
  if (definition && avancement) {
    avancer(sim, cuve, etat, definition, avancement, dt)
    // A change that has begun keeps imposing its partial result even while interrupted. One still
    // waiting leaves the tank to the result of the change before it.
    if (avancement.mu0 !== null) {
      imposer(etat, proprietesEn(definition, avancement))
      return
    }
  }
  const finie = definitions.findLast((_, j) => transfos[j]?.X === 1)
  if (finie) imposer(etat, { mu: muFinale(finie), rho: rhoFinale(finie) })
}

function avancer(
  sim: Simulation,
  cuve: NoeudCuve,
  { props }: EtatNoeud,
  definition: TransformationDeCuve,
  avancement: AvancementTransformation,
  dt: number,
): void {
  const { nom = '?', agent, conc_min_pct, T_min, T_max, duree_min, mu_avant_mpas } = definition
  const { T } = props
  avancement.agent_ok = !agent || 100 * (propre(compDe(props), agent) ?? 0) >= num(conc_min_pct, 0)
  avancement.T_ok = T >= num(T_min, Number.NEGATIVE_INFINITY) && T <= num(T_max, Number.POSITIVE_INFINITY)
  if (!avancement.agent_ok || !avancement.T_ok) {
    // Announced once per interruption, and not at all before the start. X is left alone, so the
    // change resumes where it stopped.
    if (avancement.mu0 === null || avancement.annonce) return
    avancement.annonce = true
    journaliser(sim, 'avert', cuve.id, INTERROMPUE, [tag(cuve), nom || '?'])
    return
  }
  if (avancement.mu0 === null) {
    avancement.mu0 = num(mu_avant_mpas, 0) > 0 ? num(mu_avant_mpas, 0) / 1000 : props.mu
    avancement.rho0 = props.rho
    journaliser(sim, 'ok', cuve.id, COMMENCE, [tag(cuve), nom || '?', sim.fmtN(T, 1)])
  }
  avancement.annonce = false
  // With the default 10 min and a step of 5 s, X gains 5/600. The cap makes it exactly 1 at the
  // end, which the search for finished changes relies on.
  avancement.X = Math.min(1, avancement.X + dt / (Math.max(num(duree_min, 10), 0.05) * 60))
  if (avancement.X < 1) return
  const mu = muFinale(definition) ?? avancement.mu0
  journaliser(sim, 'ok', cuve.id, TERMINEE, [tag(cuve), nom || '?', sim.fmtN(mu * 1000, 0)])
}

interface Imposees {
  /** Pa·s and kg/m³; missing: as they are. */
  mu: number | undefined
  rho: number | undefined
}

/**
 * Zero or a missing setting becomes undefined, which imposer reads as no change.
 */
const positif = (x: number) => (x > 0 ? x : undefined)
const muFinale = ({ mu_apres_mpas }: TransformationDeCuve) => positif(num(mu_apres_mpas, 0) / 1000)
const rhoFinale = ({ rho_apres }: TransformationDeCuve) => positif(num(rho_apres, 0))

/** On the way: viscosity changes by equal factors, density by equal steps. */
function proprietesEn(definition: TransformationDeCuve, { X, mu0, rho0 }: AvancementTransformation): Imposees {
  // From 1 to 0.01 Pa·s, half way gives 0.1 Pa·s, while a density from 1000 to 1050 gives 1025.
  // The floor keeps a zero out of the powers.
  const avant = Math.max(mu0 ?? 0, 1e-6)
  const apres = Math.max(muFinale(definition) ?? avant, 1e-6)
  const rho1 = rhoFinale(definition)
  return {
    mu: avant ** (1 - X) * apres ** X,
    rho: rho1 && (rho0 ?? 1000) * (1 - X) + rho1 * X,
  }
}

/**
 * Identical values keep the same object. Otherwise K is scaled by the viscosity ratio, so a tenth
 * of the viscosity gives a tenth of K and the power law stays in step.
 */
function imposer(etat: EtatNoeud, { mu = etat.props.mu, rho = etat.props.rho }: Imposees): void {
  const { props } = etat
  if (mu === props.mu && rho === props.rho) return
  etat.props = { ...props, mu, rho, K: (props.K * mu) / Math.max(props.mu, 1e-9) }
}
