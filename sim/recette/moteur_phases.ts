/** Recipe phases: the tank stays shut while its temperature and other properties change. */
import {
  type AvancementRecette,
  alarme,
  circuitsCuve,
  consigneAtteinte,
  dureeTenue,
  type EtatDePhase,
  etapeRecette,
  journaliser,
  nomProduit,
  peutAmenerCuve,
  type Simulation,
  suivanteRecette,
  tag,
} from '#sim/moteur/index.ts'
import {
  borner,
  type EtapeDeRecette,
  type NoeudCuve,
  type NoeudSim,
  nombreOuDefaut as num,
  txSim,
} from '#sim/schema/index.ts'
import { annoncerImposes, annoncerRefus, texteParametre } from './annonces_phase.ts'
import { GRANDEURS_PHASE, interpolerParametre } from './grandeurs_phase.ts'
import { consignePhase, grandeurPhase, parametresPhase, phaseAttendConsigne } from './reglages_phase.ts'

const ATTEINTE = txSim(
  '%s atteint %s °C (étape %s) en %s min : la durée de la phase « %s » commence.',
  '%s reaches %s °C (step %s) in %s min: the duration of phase “%s” starts.',
)
const TROP_CHAUDE = txSim(
  '%s est à %s °C, au-dessus de la consigne de la phase « %s » (%s °C), sans rien pour la refroidir : la durée compte dès maintenant.',
  '%s is at %s °C, above the set point of phase “%s” (%s °C), with nothing to cool it: the duration counts from now.',
)
const TROP_FROIDE = txSim(
  '%s est à %s °C, au-dessous de la consigne de la phase « %s » (%s °C), sans rien pour la chauffer : la durée compte dès maintenant.',
  '%s is at %s °C, below the set point of phase “%s” (%s °C), with nothing to heat it: the duration counts from now.',
)
const SANS_CHALEUR = txSim(
  "%s n'a ni enveloppe, ni serpentin, ni résistances : la phase « %s » (étape %s, %s °C) ne peut pas tenir sa température.",
  '%s has no jacket, coil or heating elements: phase “%s” (step %s, %s °C) cannot hold its temperature.',
)
const TERMINEE = txSim('%s : phase « %s » terminée (étape %s), %s °C.', '%s: phase “%s” finished (step %s), %s °C.')
const PAS_DILUABLE = txSim(
  "%s : la concentration de %s ne peut pas baisser, le contenu n'est fait que de cette matière.",
  '%s: the concentration of %s cannot decrease, the contents are made of this material only.',
)

/** Notes where the phase starts from, and tells what it imposes and what it cannot. */
export function debutPhase(
  sim: Simulation,
  cuve: NoeudCuve,
  etape: EtapeDeRecette,
  rec: AvancementRecette,
): EtatDePhase {
  const { props } = sim.etatNoeud(cuve.id)
  // `i` and `lot` tie this record to one step of one batch; `phaseEnCours` ignores it once either
  // differs. `t_compte` stays null until the duration counts. `atteinte` says that the duration
  // waits for the set point, not that it has been reached.
  const phase: EtatDePhase = {
    i: rec.i,
    lot: rec.lot,
    T0: props.T,
    t_compte: null,
    atteinte: phaseAttendConsigne(etape),
    params: [],
  }
  rec.phase = phase
  const textes: string[] = []
  // The index `k` is kept so that `imposer` can read the setting again later; skipped entries must
  // not shift it.
  for (const [k, parametre] of parametresPhase(etape).entries()) {
    const { grandeur: g, produit = '' } = parametre
    const grandeur = grandeurPhase(g)
    if (!g || !grandeur) continue
    const refus = grandeur.refus(cuve)
    // A refused property is not aimed at, so it ends in the null check below and is never written
    // to the contents.
    const visee = refus ? null : grandeur.viser(parametre)
    if (refus) annoncerRefus(sim, cuve, etape, rec, refus, grandeur.symbole || g)
    if (visee === null) continue
    // Contents without a value, such as a product with no pH, start at the target, and a
    // progressive change is then flat.
    const v0 = grandeur.lire(props, produit) ?? visee
    phase.params.push({ k, g, v0 })
    textes.push(texteParametre(sim, parametre, v0, visee))
  }
  annoncerImposes(sim, cuve, etape, rec, textes)
  return phase
}

/** The phase in progress; it starts anew when the recipe has moved to another step or batch. */
const phaseEnCours = ({ phase, i, lot }: AvancementRecette): EtatDePhase | null =>
  phase && phase.i === i && phase.lot === lot ? phase : null

/**
 * Runs one time step of the phase: settles from when the duration counts, derives the share `f`
 * that is done, sets the temperature and the other properties from it, and moves the recipe on
 * when the time is up.
 */
export function avancerPhase(sim: Simulation, cuve: NoeudCuve, etape: EtapeDeRecette, rec: AvancementRecette): void {
  const phase = phaseEnCours(rec) ?? debutPhase(sim, cuve, etape, rec)
  const consigne = consignePhase(etape)
  const nom = etape.nom ?? ''
  // Once set, the start of the count stays. This also keeps `attendre` from journalling its
  // message again at the next step.
  if (phase.t_compte === null)
    phase.t_compte = phase.atteinte && consigne ? attendre(sim, cuve, nom, consigne.Tc, rec, phase) : rec.t0
  const D = dureeTenue(etape)
  const ecoule = phase.t_compte === null ? null : sim.t - phase.t_compte
  // The share stays 0 while the phase waits. A duration of 0 gives 1 at once, which avoids
  // dividing by zero. With D = 2700 s, 1350 s elapsed give 0.5.
  const f = ecoule === null ? 0 : D > 0 ? borner(ecoule / D, 0, 1) : 1
  if (consigne) {
    const { Tc, progressif } = consigne
    // A ramp starts from the temperature at the beginning of the phase: from 20 to 50 °C, a share
    // of 0.5 gives 35 °C.
    rec.Tc = progressif ? phase.T0 + (Tc - phase.T0) * f : Tc
    if (num(cuve.props.resistance_kw, 0) <= 0 && !circuitsCuve(sim, cuve).length)
      alarme(sim, 'recette_temp', 'crit', cuve.id, SANS_CHALEUR, [tag(cuve), nom, rec.i + 1, sim.fmtN(Tc, 1)])
  }
  // Comes before the test for the end, so that the last step still writes the properties with `f`
  // at 1 and a progressive change arrives at its target.
  imposer(sim, cuve, etape, phase, f)
  // The small margin absorbs rounding in the summed time steps, which could otherwise cost one
  // step more. A waiting phase leaves here too.
  if (ecoule === null || ecoule < D - 1e-9) return
  const T = sim.fmtN(sim.etatNoeud(cuve.id).props.T, 1)
  journaliser(sim, 'ok', cuve.id, TERMINEE, [tag(cuve), nom, rec.i + 1, T])
  suivanteRecette(sim, cuve)
}

/** From when the duration counts, s; null while the set point is still ahead. */
function attendre(
  sim: Simulation,
  cuve: NoeudCuve,
  nom: string,
  Tc: number,
  rec: AvancementRecette,
  { T0 }: EtatDePhase,
): number | null {
  const { T } = sim.etatNoeud(cuve.id).props
  if (consigneAtteinte(T, Tc, T0)) {
    // Time since the step began, that is, how long it took to reach the set point.
    const minutes = sim.fmtN((sim.t - rec.t0) / 60, 0)
    journaliser(sim, 'ok', cuve.id, ATTEINTE, [tag(cuve), sim.fmtN(T, 1), rec.i + 1, minutes, nom])
    return sim.t
  }
  // Null means asking again at the next step. Should the tank lose the means to get there, a later
  // call falls through and starts the count.
  if (peutAmenerCuve(sim, cuve, T, Tc)) return null
  journaliser(sim, 'avert', cuve.id, T > Tc ? TROP_CHAUDE : TROP_FROIDE, [
    tag(cuve),
    sim.fmtN(T, 1),
    nom,
    sim.fmtN(Tc, 1),
  ])
  // Starting the count here keeps the recipe from waiting forever for a temperature that cannot
  // come.
  return sim.t
}

/** Writes the properties into the contents, as the step reads now. */
function imposer(sim: Simulation, cuve: NoeudCuve, etape: EtapeDeRecette, phase: EtatDePhase, f: number): void {
  const etat = sim.etatNoeud(cuve.id)
  for (const { k, g, v0 } of phase.params) {
    const parametre = parametresPhase(etape)[k]
    const { viser, ecrire } = GRANDEURS_PHASE[g]
    // The recipe may change while the phase runs. If entry `k` now names another property, `v0` no
    // longer belongs to it and the entry is skipped.
    const visee = parametre?.grandeur === g ? viser(parametre) : null
    if (!parametre || visee === null) continue
    // Without 'progressif' the full target is written at each step, not just at the first.
    const valeur = parametre.facon === 'progressif' ? interpolerParametre(v0, visee, f) : visee
    // `ecrire` takes a number or a colour depending on the property, which the type cannot follow
    // here; `viser` comes from the same entry, so the value fits. The properties are read anew for
    // each setting, so that one builds on the result of the one before.
    const props = ecrire(etat.props, valeur as never, parametre.produit ?? '')
    if (props) etat.props = props
    else if (!phase.avert_conc) {
      // The flag lives in the phase record: one warning per phase, and a new phase may warn again.
      phase.avert_conc = true
      journaliser(sim, 'avert', cuve.id, PAS_DILUABLE, [tag(cuve), nomProduit(sim, parametre.produit)])
    }
  }
}

/** s */
export function restePhase(sim: Simulation, etape: EtapeDeRecette, rec: AvancementRecette): number {
  const phase = phaseEnCours(rec)
  // Before the first step of the phase there is no record yet, and the start of the recipe step
  // stands in for it.
  const depuis = phase ? phase.t_compte : rec.t0
  // A phase that still waits has its whole duration left, however long the wait has been.
  return depuis === null ? dureeTenue(etape) : Math.max(0, depuis + dureeTenue(etape) - sim.t)
}

/** What the present phase waits for; null when it does not wait. */
export function attentePhase(sim: Simulation, noeud: NoeudSim): { Tc: number; T: number; monte: boolean } | null {
  const etape = etapeRecette(sim, noeud)
  const { rec, props } = sim.etatNoeud(noeud.id)
  const phase = rec && phaseEnCours(rec)
  if (etape?.type !== 'phase' || !phase?.atteinte || phase.t_compte !== null) return null
  const consigne = consignePhase(etape)
  // The direction comes from the starting temperature, so it does not flip when the contents pass
  // the set point.
  return consigne && { Tc: consigne.Tc, T: props.T, monte: phase.T0 <= consigne.Tc }
}

/** Part of a recipe phase that is done, 0 to 1. */
export function avancementPhase(sim: Simulation, cuve: NoeudCuve, i: number): number {
  const { rec } = sim.etatNoeud(cuve.id)
  if (!rec) return 0
  // Steps already passed count as 1 and those ahead as 0; a finished recipe gives 1 for any step.
  if (rec.fini || rec.i !== i) return rec.fini || rec.i > i ? 1 : 0
  const phase = phaseEnCours(rec)
  const depuis = phase ? phase.t_compte : rec.t0
  const etape = cuve.props.recette?.[i]
  // The divisor is at least 1 s, which keeps a phase without duration from dividing by zero.
  return depuis === null || !etape ? 0 : borner((sim.t - depuis) / Math.max(dureeTenue(etape), 1), 0, 1)
}
