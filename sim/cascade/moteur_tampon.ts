/** The buffer tank that takes the production while every tank of a cascade is busy. */
import {
  ATTENTE_FLUX,
  alarme,
  cascade,
  chargeSortie,
  type EntreeCascade,
  type EtatCascade,
  journaliser,
  lignesNoeud,
  reglagesCascade,
  type Simulation,
  tag,
} from '#sim/moteur/index.ts'
import { type LigneSim, type NoeudSim, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { lotsCuve } from './moteur_lots.ts'
import { modeTampon, tagCascade } from './reglages.ts'

const PAS_RELIEE = txSim(
  "La cuve tampon de %s n'est pas reliée au piquage par une ligne : reliez-la, ou choisissez « Attendre ».",
  'The buffer tank of %s is not connected to the tee branch by a line: connect it, or choose “Wait”.',
)
const PAS_CHOISIE = txSim(
  "Choisissez la cuve tampon de %s (réglages du piquage, « Cuve tampon ») : en attendant, l'arrivée attend quand toutes les cuves sont occupées.",
  'Choose the buffer tank of %s (branch settings, “Buffer tank”): meanwhile, the feed waits when all the tanks are busy.',
)
const SANS_RETOUR = txSim(
  'Aucune ligne ne ramène la cuve tampon %s au piquage %s : ajoutez une ligne %s → %s avec sa pompe, pour remplir les cuves libérées depuis le tampon.',
  'No line brings the buffer tank %s back to the tee branch %s: add a line %s → %s with its pump, to fill the freed tanks from the buffer.',
)
const SANS_POMPE = txSim(
  "La ligne %s qui ramène la cuve tampon %s au piquage n'a pas de pompe : le tampon ne se videra que par gravité.",
  'Line %s, which brings the buffer tank %s back to the tee branch, has no pump: the buffer will only empty by gravity.',
)
const REPRISE_BLOQUEE = txSim(
  'La cuve tampon %s ne se vide pas vers %s depuis 15 min : la pompe de la ligne %s est-elle en marche ?',
  'The buffer tank %s has not emptied towards %s for 15 min: is the pump of line %s running?',
)
const REPRISE = txSim(
  "%s est libre : elle est remplie d'abord depuis la cuve tampon %s (%s kg, ligne %s).",
  '%s is free: it is filled first from the buffer tank %s (%s kg, line %s).',
)
const VIDEE = txSim(
  'Cuve tampon %s vidée : la cascade de %s reprend normalement.',
  'Buffer tank %s emptied: the cascade of %s resumes normally.',
)

/** The buffer tank with the line that feeds it; null when the tee does not reach it. */
export function tamponCascade(sim: Simulation, piquage: NoeudSim): EntreeCascade | null {
  // Three conditions must hold: the buffer mode is on, the chosen node is a tank, and a line runs
  // straight from the tee to it. When several do, the first is taken. If one fails the result is
  // null, which `controlerTampon` reports.
  const { cascade_tampon } = reglagesCascade(piquage)
  const c = modeTampon(piquage) ? sim.noeud(cascade_tampon) : null
  const l = c?.genre === 'cuve' && lignesNoeud(sim, piquage.id).departs.find(({ vers }) => vers.noeud === c.id)
  return l ? { l, c } : null
}

/**
 * Lines that go straight from the buffer tank to the tee. An empty list means that no refill can
 * start; with several, all are named in the journal.
 */
const retoursTampon = (sim: Simulation, piquage: NoeudSim, tampon: NoeudSim): LigneSim[] =>
  lignesNoeud(sim, tampon.id).departs.filter(({ vers }) => vers.noeud === piquage.id)

const tags = (lignes: readonly LigneSim[]) => lignes.map(tag).join(', ')

/**
 * Both tests must pass: something can be drawn off, and the level stands above the tank's own
 * empty mark. At the default mark of 2 %, a tank at exactly 2 % counts as empty however much it
 * could still give.
 */
export function tamponADuContenu(sim: Simulation, { c }: EntreeCascade): boolean {
  const vide = c.genre === 'cuve' ? num(c.props.cycle_vide_pct, 2) : 0
  return chargeSortie(sim, c).dispo > 1 && sim.etatNoeud(c.id).niveau_pct > vide
}

/** A freed tank can be filled from the buffer tank. */
export const aReprendre = (sim: Simulation, piquage: NoeudSim, tampon: EntreeCascade): boolean =>
  retoursTampon(sim, piquage, tampon.c).length > 0 && tamponADuContenu(sim, tampon)

/** Tells what is missing for the buffer tank to work, or keeps it from emptying. */
export function controlerTampon(
  sim: Simulation,
  piquage: NoeudSim,
  { rep }: EtatCascade,
  tampon: EntreeCascade | null,
): void {
  if (!tampon) {
    // A tank that is set but cannot be reached needs a line; with no setting, the user has to
    // choose a tank first.
    const texte = reglagesCascade(piquage).cascade_tampon ? PAS_RELIEE : PAS_CHOISIE
    alarme(sim, 'cascade_tampon', 'crit', piquage.id, texte, [tag(piquage)])
    return
  }
  const { c } = tampon
  const retours = retoursTampon(sim, piquage, c)
  const [retour] = retours
  if (!retour) {
    // The tags come twice because the text names the tank and the tee, then the line to draw
    // between them.
    const args = [tag(c), tag(piquage), tag(c), tag(piquage)]
    alarme(sim, 'cascade_tampon_retour', 'crit', piquage.id, SANS_RETOUR, args)
    return
  }
  // One pump on any of the return lines is enough. The warning names the first line and does not
  // return, so a running refill is still watched below.
  if (!retours.some(({ elements }) => elements.some(({ genre }) => genre === 'pompe')))
    alarme(sim, 'cascade_tampon_pompe', 'avert', piquage.id, SANS_POMPE, [tag(retour), tag(c)])
  // `rep` exists during a refill, from `commencerReprise` to `finirReprise`; outside it there is
  // no progress to watch.
  if (!rep) return
  const { m } = sim.etatNoeud(c.id)
  // The mark moves once the mass has fallen by more than 1 below it, so a slow flow adds up over
  // several steps. From a mark of 500, a mass of 499.5 changes nothing, while 498.9 becomes the
  // new mark and restarts the clock.
  if (m < rep.m_suivi - 1) {
    rep.m_suivi = m
    rep.t_suivi = sim.t
  } else if (sim.t - rep.t_suivi > ATTENTE_FLUX)
    alarme(sim, 'cascade_reprise', 'avert', piquage.id, REPRISE_BLOQUEE, [tag(c), tag(piquage), tags(retours)])
}

/** A freed tank is filled from the buffer tank first. */
export function commencerReprise(
  sim: Simulation,
  piquage: NoeudSim,
  r: EtatCascade,
  { c: tampon }: EntreeCascade,
  cuve: NoeudSim,
): void {
  const { m } = sim.etatNoeud(tampon.id)
  r.mode = 'reprise'
  // `m0` and `lots0` stay fixed during the refill, since `suivreReprise` shares out batches in
  // proportion to them: with 2 batches in 1000 kg, 250 kg sent back moves half a batch. `m_suivi`
  // and `t_suivi` start the watch in `controlerTampon`.
  r.rep = { m0: m, lots0: lotsCuve(r, tampon.id).lots, m_suivi: m, t_suivi: sim.t, t0: sim.t }
  const lignes = tags(retoursTampon(sim, piquage, tampon))
  journaliser(sim, 'ok', cuve.id, REPRISE, [tagCascade(piquage, cuve), tag(tampon), sim.fmtN(m, 0), lignes])
}

/** The batches that the empty buffer tank still counts belong to the tank being filled. */
export function finirReprise(
  sim: Simulation,
  piquage: NoeudSim,
  r: EtatCascade,
  { c: tampon }: EntreeCascade,
  cuve: NoeudSim | undefined,
): void {
  // What the proportional transfer left over goes across here, so that the total is kept: of 2
  // batches with 1.9 already moved, the last 0.1 is added now. Without a tank to fill, the
  // remainder is dropped. The credit must come before the reset to zero.
  const garde = lotsCuve(r, tampon.id)
  if (cuve) lotsCuve(r, cuve.id).lots += garde.lots
  garde.lots = 0
  // Mode and `rep` change together, as `suivreReprise` needs both to move batches.
  r.mode = 'normal'
  r.rep = null
  journaliser(sim, 'ok', tampon.id, VIDEE, [tag(tampon), tag(piquage)])
}

/** The line back from the buffer tank opens during a refill only. */
export function retourTamponFerme(sim: Simulation, ligne: LigneSim, piquage: NoeudSim): boolean {
  // False means that this rule does not close the line; it concerns nothing but lines leaving the
  // buffer tank.
  if (!modeTampon(piquage) || ligne.de.noeud !== reglagesCascade(piquage).cascade_tampon) return false
  // Runs before the state is read, so that the mode tested below is the one that stands after this
  // call. If the tee has no cascade state even then, the line counts as closed.
  cascade(sim, piquage, 'sortie')
  return sim.etatNoeud(piquage.id).cascade_sortie?.mode !== 'reprise'
}
