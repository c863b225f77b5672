/** What the journal says at the start of a phase. */
import { type AvancementRecette, dureeTenue, journaliser, nomProduit, type Simulation, tag } from '#sim/moteur/index.ts'
import { type EtapeDeRecette, type NoeudCuve, type ParametreDePhase, type TexteSim, txSim } from '#sim/schema/index.ts'
import type { RefusPhase, ValeurPhase } from './grandeurs_phase.ts'
import { consignePhase, grandeurPhase, phaseAttendConsigne } from './reglages_phase.ts'

/** Unit of a duration, in French and English. */
const UNITES = { min: 'min', h: 'h', j: 'd' } as const
type Unite = keyof typeof UNITES

/** A start line for each unit in which the duration may stand. */
function debuts(fr: string, en: string): Record<Unite, TexteSim> {
  // The unit is written into the text because it differs by language: a day is "j" in French and
  // "d" in English. The %s stay open until the line is journalled.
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
/**
 * Four places to fill: tank, step, phase and duration. The three variants above have a fifth, for
 * the temperature.
 */
const SANS_CONSIGNE = debuts('', '')

const IMPOSE = txSim(
  '%s, étape %s : imposé au contenu pendant la phase « %s » : %s.',
  '%s, step %s: imposed on the contents during phase “%s”: %s.',
)
/** A temperature and an unknown property need no word. */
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

/** Tells what begins, for how long and at which temperature. */
export function annoncerPhase(sim: Simulation, cuve: NoeudCuve, etape: EtapeDeRecette, rec: AvancementRecette): void {
  const minutes = dureeTenue(etape) / 60
  // Days from 2880 min and hours from 120 min, so that the number shown is at least 2 in these
  // units. 90 stays "90 min", 150 becomes "2.5 h" and 3000 becomes 3000 / 1440 = "2.1 j".
  const [unite, valeur]: [Unite, string] =
    minutes >= 2880
      ? ['j', sim.fmtN(minutes / 1440, 1)]
      : minutes >= 120
        ? ['h', sim.fmtN(minutes / 60, 1)]
        : ['min', sim.fmtN(minutes, 0)]
  const consigne = consignePhase(etape)
  // The ramp is tested before the wait, so a progressive phase is announced as a ramp whatever its
  // duration counts from.
  const lignes = !consigne
    ? SANS_CONSIGNE
    : consigne.progressif
      ? EN_RAMPE
      : phaseAttendConsigne(etape)
        ? DEPUIS_ATTEINTE
        : A_CONSIGNE
  // In the order of the places in the text. `rec.i` starts at 0, while the journal numbers the
  // steps from 1.
  const args = [tag(cuve), rec.i + 1, etape.nom ?? '', valeur]
  // The temperature is added just when the chosen text has a fifth place for it.
  journaliser(sim, 'ok', cuve.id, lignes[unite], consigne ? [...args, sim.fmtN(consigne.Tc, 1)] : args)
}

/** Tells that the tank does not let the phase impose a property. */
export function annoncerRefus(
  sim: Simulation,
  cuve: NoeudCuve,
  etape: EtapeDeRecette,
  rec: AvancementRecette,
  refus: RefusPhase,
  symbole: string,
): void {
  // The reasons 'controle' and 'inconnu' have no text, and then nothing is journalled.
  const texte = REFUS[refus]
  if (texte) journaliser(sim, 'avert', cuve.id, texte, [tag(cuve), rec.i + 1, sim.T(symbole), etape.nom ?? ''])
}

/** Tells what the phase imposes, as `texteParametre` words it. */
export function annoncerImposes(
  sim: Simulation,
  cuve: NoeudCuve,
  etape: EtapeDeRecette,
  rec: AvancementRecette,
  textes: readonly string[],
): void {
  // All the properties share one line, joined by semicolons; an empty list writes none.
  if (textes.length)
    journaliser(sim, 'ok', cuve.id, IMPOSE, [tag(cuve), rec.i + 1, etape.nom ?? '', textes.join(' ; ')])
}

/** "μ 4.87 → 2.00 mPa·s" */
export function texteParametre(
  sim: Simulation,
  { grandeur: g, produit, facon }: ParametreDePhase,
  v0: ValeurPhase,
  v1: ValeurPhase,
) {
  const { symbole, unite } = grandeurPhase(g) ?? { symbole: '?', unite: '' }
  const ecrire = (v: ValeurPhase) => {
    if (typeof v === 'string') return v
    const taille = Math.abs(v)
    // Fewer decimals as the value grows: 0.05 gives 0.050, 4.87 stays, 12.34 gives 12.3 and 1050
    // has none. A pH has two at any size. Colours have already returned as they are.
    return sim.fmtN(v, g === 'ph' ? 2 : taille >= 100 ? 0 : taille >= 10 ? 1 : taille >= 1 ? 2 : 3)
  }
  // The symbol of a concentration is empty, so the name of the material stands in its place.
  const label = g === 'concentration' ? nomProduit(sim, produit) : sim.T(symbole)
  // The starting value appears for a progressive change alone; otherwise the target applies from
  // the first step and `v0` is left out.
  const valeur = facon === 'progressif' ? `${ecrire(v0)} → ${ecrire(v1)}` : `= ${ecrire(v1)}`
  // A pH and a colour have an empty unit, which must not leave a space at the end.
  return `${label} ${valeur}${unite && ` ${unite}`}`
}
