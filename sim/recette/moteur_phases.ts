/** Recipe phases: the tank stays shut while its temperature and other properties change. */
import {
  type AvancementRecette,
  alarme,
  circuitsCuve,
  consigneAtteinte,
  dureeTenue,
  type EtatDePhase,
  type ExtensionsMoteur,
  etapeRecette,
  noter,
  recetteActive,
  suivanteRecette,
  tag,
} from '#sim/moteur/index.ts'
import {
  borner,
  type EtapeDeRecette,
  type NoeudCuve,
  type NoeudSim,
  nombreOuDefaut as num,
  type ParametreDePhase,
  type TexteSim,
  txSim,
} from '#sim/schema/index.ts'
import { GRANDEURS_PHASE, interpolerParametre, type RefusPhase, type ValeurPhase } from './grandeurs_phase.ts'

type Simulation = Parameters<ExtensionsMoteur['avancementPhase']>[0]

/** Unit of a duration, in French and English. */
const UNITES = { min: 'min', h: 'h', j: 'd' } as const
type Unite = keyof typeof UNITES

/** A start line for each unit in which the duration may stand. */
function debuts(fr: string, en: string): Record<Unite, TexteSim> {
  const ligne = (u: Unite) =>
    txSim(`%s, étape %s : phase « %s » pendant %s ${u}${fr}.`, `%s, step %s: phase “%s” for %s ${UNITES[u]}${en}.`)
  return { min: ligne('min'), h: ligne('h'), j: ligne('j') }
}

const EN_RAMPE = debuts(", en rampe jusqu'à %s °C", ', ramping to %s °C')
const DEPUIS_ATTEINTE = debuts(
  ' à %s °C, comptée à partir de la température atteinte',
  ' at %s °C, counted from the temperature reached',
)
const A_CONSIGNE = debuts(' à %s °C', ' at %s °C')
const SANS_CONSIGNE = debuts('', '')

const IMPOSE = txSim(
  '%s, étape %s : imposé au contenu pendant la phase « %s » : %s.',
  '%s, step %s: imposed on the contents during phase “%s”: %s.',
)
const REFUS: Partial<Record<RefusPhase, TexteSim>> = {
  fermentation: txSim(
    "%s, étape %s : %s n'est pas imposé pendant la phase « %s » : la fermentation de la cuve le calcule déjà.",
    "%s, step %s: %s is not imposed during phase “%s”: the tank's fermentation already calculates it.",
  ),
  transformation: txSim(
    "%s, étape %s : %s n'est pas imposé pendant la phase « %s » : une transformation de la cuve le calcule déjà.",
    '%s, step %s: %s is not imposed during phase “%s”: a transformation of the tank already calculates it.',
  ),
  sans_propriete: txSim(
    "%s, étape %s : %s n'est pas imposé pendant la phase « %s » : le moteur ne suit l'extrait que pendant une fermentation (aucune propriété du produit ne le porte).",
    '%s, step %s: %s is not imposed during phase “%s”: the engine only tracks the extract during a fermentation (no product property carries it).',
  ),
}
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

/** Set temperature of a phase, given at once or reached in a ramp over its duration; null without one. */
export function consignePhase({
  T_c,
  T_facon,
  parametres,
}: EtapeDeRecette): { Tc: number; progressif: boolean } | null {
  const propre = num(T_c, Number.NaN)
  if (!Number.isNaN(propre)) return { Tc: propre, progressif: T_facon === 'progressif' }
  const parametre = liste(parametres).find(
    ({ grandeur, valeur }) => grandeur === 'temperature' && !Number.isNaN(num(valeur, Number.NaN)),
  )
  return parametre ? { Tc: num(parametre.valeur, 0), progressif: parametre.facon === 'progressif' } : null
}

const liste = (parametres: ParametreDePhase[] | undefined) => (Array.isArray(parametres) ? parametres : [])

/** The duration counts only once the set point is reached. */
export function phaseAttendConsigne(etape: EtapeDeRecette): boolean {
  const consigne = consignePhase(etape)
  return etape.duree_depuis === 'atteinte' && consigne !== null && !consigne.progressif
}

/** Why a phase cannot impose this property in this tank; null when it can. */
export const raisonParametrePhase = (cuve: NoeudCuve, grandeur: string | undefined): RefusPhase | null =>
  definition(grandeur)?.refus(cuve) ?? (definition(grandeur) ? null : 'inconnu')

const definition = (grandeur: string | undefined) =>
  grandeur && Object.hasOwn(GRANDEURS_PHASE, grandeur)
    ? GRANDEURS_PHASE[grandeur as keyof typeof GRANDEURS_PHASE]
    : undefined

export function annoncerPhase(sim: Simulation, cuve: NoeudCuve, etape: EtapeDeRecette, rec: AvancementRecette): void {
  const minutes = dureeTenue(etape) / 60
  const [unite, valeur]: [Unite, string] =
    minutes >= 2880
      ? ['j', sim.fmtN(minutes / 1440, 1)]
      : minutes >= 120
        ? ['h', sim.fmtN(minutes / 60, 1)]
        : ['min', sim.fmtN(minutes, 0)]
  const consigne = consignePhase(etape)
  const lignes = !consigne
    ? SANS_CONSIGNE
    : consigne.progressif
      ? EN_RAMPE
      : phaseAttendConsigne(etape)
        ? DEPUIS_ATTEINTE
        : A_CONSIGNE
  const args = [tag(cuve), rec.i + 1, etape.nom ?? '', valeur]
  noter(sim, 'ok', cuve.id, lignes[unite], consigne ? [...args, sim.fmtN(consigne.Tc, 1)] : args)
}

/** Notes where the phase starts from, and tells what it imposes and what it cannot. */
export function debutPhase(
  sim: Simulation,
  cuve: NoeudCuve,
  etape: EtapeDeRecette,
  rec: AvancementRecette,
): EtatDePhase {
  const { props } = sim.etatNoeud(cuve.id)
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
  for (const [k, parametre] of liste(etape.parametres).entries()) {
    const { grandeur: g, produit = '' } = parametre
    const grandeur = definition(g)
    if (!g || !grandeur) continue
    const refus = grandeur.refus(cuve)
    const texte = refus && REFUS[refus]
    if (texte) noter(sim, 'avert', cuve.id, texte, [tag(cuve), rec.i + 1, grandeur.symbole || g, etape.nom ?? ''])
    const visee = refus ? null : grandeur.viser(parametre)
    if (visee === null) continue
    const v0 = grandeur.lire(props, produit) ?? visee
    phase.params.push({ k, g, v0 })
    textes.push(texteParametre(sim, parametre, v0, visee))
  }
  if (textes.length) noter(sim, 'ok', cuve.id, IMPOSE, [tag(cuve), rec.i + 1, etape.nom ?? '', textes.join(' ; ')])
  return phase
}

const nomProduit = (sim: Simulation, id: string | undefined): string =>
  (id && Object.hasOwn(sim.produits, id) && sim.produits[id]?.nom) || id || '?'

/** "μ 4.87 → 2.00 mPa·s" */
function texteParametre(
  sim: Simulation,
  { grandeur: g, produit, facon }: ParametreDePhase,
  v0: ValeurPhase,
  v1: ValeurPhase,
) {
  const { symbole, unite } = definition(g) ?? { symbole: '?', unite: '' }
  const ecrire = (v: ValeurPhase) => {
    if (typeof v === 'string') return v
    const taille = Math.abs(v)
    return sim.fmtN(v, g === 'ph' ? 2 : taille >= 100 ? 0 : taille >= 10 ? 1 : taille >= 1 ? 2 : 3)
  }
  const label = g === 'concentration' ? nomProduit(sim, produit) : symbole
  const valeur = facon === 'progressif' ? `${ecrire(v0)} → ${ecrire(v1)}` : `= ${ecrire(v1)}`
  return `${label} ${valeur}${unite && ` ${unite}`}`
}

/** The phase in progress; it starts anew when the recipe has moved to another step or batch. */
const phaseEnCours = ({ phase, i, lot }: AvancementRecette): EtatDePhase | null =>
  phase && phase.i === i && phase.lot === lot ? phase : null

export function avancerPhase(sim: Simulation, cuve: NoeudCuve, etape: EtapeDeRecette, rec: AvancementRecette): void {
  const phase = phaseEnCours(rec) ?? debutPhase(sim, cuve, etape, rec)
  const consigne = consignePhase(etape)
  const nom = etape.nom ?? ''
  if (phase.t_compte === null)
    phase.t_compte = phase.atteinte && consigne ? attendre(sim, cuve, nom, consigne.Tc, rec, phase) : rec.t0
  const D = dureeTenue(etape)
  const ecoule = phase.t_compte === null ? null : sim.t - phase.t_compte
  const f = ecoule === null ? 0 : D > 0 ? borner(ecoule / D, 0, 1) : 1
  if (consigne) {
    const { Tc, progressif } = consigne
    rec.Tc = progressif ? phase.T0 + (Tc - phase.T0) * f : Tc
    if (num(cuve.props.resistance_kw, 0) <= 0 && !circuitsCuve(sim, cuve).length)
      alarme(sim, 'recette_temp', 'crit', cuve.id, SANS_CHALEUR, [tag(cuve), nom, rec.i + 1, sim.fmtN(Tc, 1)])
  }
  imposer(sim, cuve, etape, phase, f)
  if (ecoule === null || ecoule < D - 1e-9) return
  const T = sim.fmtN(sim.etatNoeud(cuve.id).props.T, 1)
  noter(sim, 'ok', cuve.id, TERMINEE, [tag(cuve), nom, rec.i + 1, T])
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
    const minutes = sim.fmtN((sim.t - rec.t0) / 60, 0)
    noter(sim, 'ok', cuve.id, ATTEINTE, [tag(cuve), sim.fmtN(T, 1), rec.i + 1, minutes, nom])
    return sim.t
  }
  if (peutAmenerCuve(sim, cuve, T, Tc)) return null
  noter(sim, 'avert', cuve.id, T > Tc ? TROP_CHAUDE : TROP_FROIDE, [tag(cuve), sim.fmtN(T, 1), nom, sim.fmtN(Tc, 1)])
  return sim.t
}

/** Something can move the tank from T towards Tc. */
function peutAmenerCuve(sim: Simulation, cuve: NoeudCuve, T: number, Tc: number): boolean {
  if (Tc > T && num(cuve.props.resistance_kw, 0) > 0) return true
  return circuitsCuve(sim, cuve).some(({ T_in }) => (Tc > T ? T_in > T : T_in < T))
}

/** Writes the properties into the contents, as the step reads now. */
function imposer(sim: Simulation, cuve: NoeudCuve, etape: EtapeDeRecette, phase: EtatDePhase, f: number): void {
  const etat = sim.etatNoeud(cuve.id)
  for (const { k, g, v0 } of phase.params) {
    const parametre = liste(etape.parametres)[k]
    const { viser, ecrire } = GRANDEURS_PHASE[g]
    const visee = parametre?.grandeur === g ? viser(parametre) : null
    if (!parametre || visee === null) continue
    const valeur = parametre.facon === 'progressif' ? interpolerParametre(v0, visee, f) : visee
    const props = ecrire(etat.props, valeur as never, parametre.produit ?? '')
    if (props) etat.props = props
    else if (!phase.avert_conc) {
      phase.avert_conc = true
      noter(sim, 'avert', cuve.id, PAS_DILUABLE, [tag(cuve), nomProduit(sim, parametre.produit)])
    }
  }
}

/** s */
export function restePhase(sim: Simulation, etape: EtapeDeRecette, rec: AvancementRecette): number {
  const phase = phaseEnCours(rec)
  const depuis = phase ? phase.t_compte : rec.t0
  return depuis === null ? dureeTenue(etape) : Math.max(0, depuis + dureeTenue(etape) - sim.t)
}

/** What the present phase waits for; null when it does not wait. */
export function attentePhase(sim: Simulation, noeud: NoeudSim): { Tc: number; T: number; monte: boolean } | null {
  const etape = recetteActive(noeud) ? etapeRecette(sim, noeud) : null
  const { rec, props } = sim.etatNoeud(noeud.id)
  const phase = etape?.type === 'phase' && rec && phaseEnCours(rec)
  const consigne = phase && phase.atteinte && phase.t_compte === null && consignePhase(etape)
  return consigne ? { Tc: consigne.Tc, T: props.T, monte: phase.T0 <= consigne.Tc } : null
}

/** Part of a recipe phase that is done, 0 to 1. */
export function avancementPhase(sim: Simulation, cuve: NoeudCuve, i: number): number {
  const { rec } = sim.etatNoeud(cuve.id)
  if (!rec) return 0
  if (rec.fini || rec.i !== i) return rec.fini || rec.i > i ? 1 : 0
  const phase = phaseEnCours(rec)
  const depuis = phase ? phase.t_compte : rec.t0
  const etape = cuve.props.recette?.[i]
  return depuis === null || !etape ? 0 : borner((sim.t - depuis) / Math.max(dureeTenue(etape), 1), 0, 1)
}
