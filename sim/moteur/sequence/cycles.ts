/** Tanks that fill, hold a batch and send it on, over and over. */
import { type NoeudCuve, type NoeudSim, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme, journaliser } from '../alarmes.ts'
import type { AvancementCycle, EtatNoeud } from '../etat/index.ts'
import { extensionsMoteur } from '../extensions.ts'
import { chargeSortie } from '../hydraulique/charges.ts'
import { type Simulation, tag } from '../simulation.ts'
import { attendSonTour } from './cascades.ts'
import { recetteActive } from './recettes/suivi.ts'

const REMPLIE = txSim(
  '%s remplie (lot %s, %s kg) : début du séjour de %s h.',
  '%s filled (batch %s, %s kg): residence time of %s h begins.',
)
const SEJOUR_FINI = txSim(
  "Séjour de %s h écoulé dans %s : le lot %s part vers l'étape suivante.",
  'Residence time of %s h over in %s: batch %s moves on to the next step.',
)
const FERMENTATION_COURTE = txSim(
  "Le lot %s quitte %s alors que la fermentation n'est faite qu'à %s %% : allongez le séjour ou fermentez plus chaud.",
  'Batch %s leaves %s while fermentation is only %s %% complete: extend the residence time or ferment warmer.',
)
const VIDEE = txSim(
  '%s est vidée (lot %s transféré) : prête pour un nouveau remplissage.',
  '%s is empty (batch %s transferred): ready to be filled again.',
)
const VIDANGE_BLOQUEE = txSim(
  "La vidange de %s n'avance pas : il faut une pompe en marche ou une vanne ouverte vers l'étape suivante, et de la place en aval.",
  'Emptying of %s is not progressing: it needs a running pump or an open valve towards the next step, and room downstream.',
)

/** A transfer that makes no progress for this time is told to be stuck, s. */
export const ATTENTE_FLUX = 900

type CuveEnCycle = NoeudCuve & { props: { cycle: true } }

/** A recipe replaces the cycle. */
export const enCycle = (noeud: NoeudSim): noeud is CuveEnCycle =>
  noeud.genre === 'cuve' && Boolean(noeud.props.cycle) && !recetteActive(noeud)

/**
 * A tight valve weeps and two levels even out for ever: only what adds a thousandth to a batch is an arrival. `vu` is
 * the batch at the last one, kg.
 */
export const vientEncore = (lot: number, vu = 0): boolean => lot - vu > 0.001 * lot

export function etatCycle(sim: Simulation, cuve: NoeudCuve): AvancementCycle {
  const etat = sim.etatNoeud(cuve.id)
  etat.cycle ??= {
    phase: 'remplissage',
    t0: sim.t,
    lot: 0,
    dernier_recu: sim.t,
    recu_prec: etat.entre_cumul,
    recu_lot: 0,
  }
  return etat.cycle
}

/** One step of the cycle; the level is in % of the volume. */
export function avancerCycle(sim: Simulation, cuve: NoeudCuve, niveau: number): void {
  const etat = sim.etatNoeud(cuve.id)
  const cycle = etatCycle(sim, cuve)
  const recu = etat.entre_cumul - cycle.recu_prec
  cycle.recu_prec = etat.entre_cumul
  cycle.recu_lot = (cycle.recu_lot ?? 0) + recu
  if (vientEncore(cycle.recu_lot, cycle.recu_vu)) {
    cycle.dernier_recu = sim.t
    cycle.recu_vu = cycle.recu_lot
  }
  const sejour = dureeSejour(cuve)
  cycle.duree_h = sejour / 3600
  if (cycle.phase === 'remplissage') remplir(sim, cuve, etat, cycle, niveau)
  else if (cycle.phase === 'sejour') garder(sim, cuve, etat, cycle, sejour)
  else vider(sim, cuve, etat, cycle, niveau)
}

/** The filling ends when the tank is full, or when nothing has come for a while. */
function remplir(sim: Simulation, cuve: NoeudCuve, etat: EtatNoeud, cycle: AvancementCycle, niveau: number): void {
  const { cycle_plein_pct, cycle_attente_min } = cuve.props
  // a tank that shuts its own inlet waits in vain for more
  if ((cycle.recu_lot ?? 0) <= 1 && !retientSonArrivee(sim, cuve)) return
  const pleine = cuvePleine(sim, cuve) || niveau >= num(cycle_plein_pct, remplissageMax(cuve) ?? 85)
  const attente = Math.max(num(cycle_attente_min, 10), 1) * 60
  const tarie = sim.t - cycle.dernier_recu >= attente && !extensionsMoteur.cascadeRetient?.(sim, cuve)
  if (!pleine && !tarie) return
  passer(sim, cycle, 'sejour')
  cycle.m_lot = etat.m
  cycle.lot += 1
  etat.ferm = etat.prog = etat.palier = null // they start again with the new batch
  journaliser(sim, 'ok', cuve.id, REMPLIE, [
    tag(cuve),
    cycle.lot,
    sim.fmtN(etat.m, 0),
    sim.fmtN(dureeSejour(cuve) / 3600, 1),
  ])
}

function garder(sim: Simulation, cuve: NoeudCuve, etat: EtatNoeud, cycle: AvancementCycle, sejour: number): void {
  cycle.reste_h = Math.max(0, (cycle.t0 + sejour - sim.t) / 3600)
  if (sim.t - cycle.t0 < sejour) return
  passer(sim, cycle, 'vidange')
  cycle.m_suivi = etat.m
  cycle.t_suivi = sim.t
  journaliser(sim, 'ok', cuve.id, SEJOUR_FINI, [sim.fmtN(sejour / 3600, 1), tag(cuve), cycle.lot])
  const { ferm } = etat
  if (cuve.props.fonction === 'fermentation' && ferm && ferm.X < 0.95)
    journaliser(sim, 'avert', cuve.id, FERMENTATION_COURTE, [cycle.lot, tag(cuve), sim.fmtN(ferm.X * 100, 0)])
}

function vider(sim: Simulation, cuve: NoeudCuve, etat: EtatNoeud, cycle: AvancementCycle, niveau: number): void {
  // what lies below a side outlet stays
  if (niveau <= num(cuve.props.cycle_vide_pct, 2) || chargeSortie(sim, cuve).dispo <= 1) {
    passer(sim, cycle, 'remplissage')
    cycle.dernier_recu = sim.t
    cycle.recu_lot = cycle.recu_vu = 0
    journaliser(sim, 'ok', cuve.id, VIDEE, [tag(cuve), cycle.lot])
    return
  }
  const { m_suivi = etat.m, t_suivi = sim.t } = cycle
  if (etat.m < m_suivi - 1 || attendSonTour(sim, cuve)) {
    cycle.m_suivi = etat.m
    cycle.t_suivi = sim.t
  } else if (sim.t - t_suivi > ATTENTE_FLUX)
    alarme(sim, 'cycle_vidange', 'avert', cuve.id, VIDANGE_BLOQUEE, [tag(cuve)])
}

function passer({ t }: Simulation, cycle: AvancementCycle, phase: AvancementCycle['phase']): void {
  cycle.phase = phase
  cycle.t0 = t
}

/** Residence time, s: as set, else that of the temperature programme or of the fermentation. */
export function dureeSejour(cuve: NoeudCuve): number {
  const { sejour_h, programme_actif, programme, fonction, duree_ferm_j } = cuve.props
  if (num(sejour_h, 0) > 0) return num(sejour_h, 0) * 3600
  if (programme_actif && programme?.length) return dureeProgramme(cuve)
  return fonction === 'fermentation' ? dureeFermentation(duree_ferm_j) : 7200
}

/** Length of the temperature programme, s. */
export const dureeProgramme = ({ props: { programme = [] } }: NoeudCuve): number =>
  3600 * programme.reduce((somme, { duree_h }) => somme + Math.max(num(duree_h, 0), 0), 0)

/** s */
export const dureeFermentation = (jours: NoeudCuve['props']['duree_ferm_j']): number =>
  Math.max(num(jours, 7), 0.05) * 86400

/** Useful volume, %; null when the whole tank is. */
export function remplissageMax(noeud: NoeudSim): number | null {
  const pct = noeud.genre === 'cuve' ? num(noeud.props.remplissage_max_pct, 0) : 0
  return pct > 0 && pct < 100 ? pct : null
}

/** The tank has reached its useful volume, and not fallen far below it since. */
export const cuvePleine = (sim: Simulation, noeud: NoeudSim): boolean =>
  remplissageMax(noeud) !== null && sim.st.n[noeud.id]?.verrou_plein === true

/** The tank has contents and keeps its own inlet shut. */
export const retientSonArrivee = (sim: Simulation, cuve: NoeudCuve): boolean =>
  sim.etatNoeud(cuve.id).m > 1 && (cuvePleine(sim, cuve) || (extensionsMoteur.arretAmontActif?.(sim, cuve) ?? false))
