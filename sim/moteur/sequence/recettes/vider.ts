/** Steps that take matter out of the tank. */
import { type EtapeDeRecette, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme, journaliser } from '../../alarmes.ts'
import type { Composition, EtatNoeud } from '../../etat/index.ts'
import { extensionsMoteur } from '../../extensions.ts'
import { chargeSortie } from '../../hydraulique/charges.ts'
import { ajouter, retirer } from '../../hydraulique/masses.ts'
import { compter } from '../../kpi.ts'
import { finNettoyage, qualiteDe } from '../../operations/index.ts'
import { compDe, compPure, nomProduit, propre } from '../../produits.ts'
import { tag } from '../../simulation.ts'
import { attendSonTour } from '../cascades.ts'
import { ATTENTE_FLUX } from '../cycles.ts'
import { cibleSoutiree } from './cibles.ts'
import type { CoursRecette } from './cours.ts'
import { suivanteRecette, suivreFlux } from './suivi.ts'

/**
 * txSim takes the French text, then the English one, and the values fill the %s by position, so
 * both texts must keep the same order of values. A swapped pair would still run and print the
 * wrong name.
 */
const RECOLTER = txSim(
  '%s, étape %s : récolte de la levure décantée par %s.',
  '%s, step %s: harvesting the settled yeast through %s.',
)
const SOUTIRER = txSim(
  '%s, étape %s : soutirage par le bas (%s) par %s.',
  '%s, step %s: bottom draw-off (%s) through %s.',
)
const RECOLTE = txSim(
  '%s : %s kg de levure récoltés par %s (étape %s).',
  '%s: %s kg of yeast harvested through %s (step %s).',
)
const SOUTIRE = txSim(
  '%s : %s kg de %s soutirés par le bas par %s (étape %s).',
  '%s: %s kg of %s drawn off from the bottom through %s (step %s).',
)
const SANS_LIGNE = txSim(
  "Étape %s de la recette de %s : la ligne de départ n'est pas choisie (ou ne part plus de la cuve).",
  'Step %s of the recipe of %s: the outlet line is not chosen (or no longer leaves the tank).',
)
/**
 * Raised under the alarm key 'recette_vidange', which the stalled emptying step uses as well.
 */
const SOUTIRAGE_BLOQUE = txSim(
  "Le soutirage par le bas de %s n'avance pas (étape %s) : il faut une pompe en marche ou une pente sur la ligne, et de la place en aval.",
  'The bottom draw-off of %s is not progressing (step %s): the line needs a running pump or a slope, and room downstream.',
)
const VIDER_PAR = txSim('%s, étape %s : vider par %s.', '%s, step %s: empty through %s.')
const VIDER = txSim('%s, étape %s : vider par toutes ses sorties.', '%s, step %s: empty through all its outlets.')
const VIDEE = txSim('%s est vidée (étape %s, lot %s).', '%s is emptied (step %s, batch %s).')
const VIDANGE_BLOQUEE = txSim(
  "La vidange de %s n'avance pas (étape %s) : il faut une pompe en marche ou une vanne ouverte, et de la place en aval.",
  'Emptying of %s is not progressing (step %s): a running pump or an open valve is needed, and room downstream.',
)
const NETTOYER = txSim('%s, étape %s : nettoyage en place (%s min).', '%s, step %s: cleaning in place (%s min).')
const PAS_VIDE = txSim(
  "%s n'est pas vide (%s %%) : on ne nettoie pas une cuve pleine (étape %s). Videz-la d'abord.",
  '%s is not empty (%s %%): a full tank is not cleaned (step %s). Empty it first.',
)

/**
 * An empty product counts as missing, so the step then draws yeast. The result also picks the
 * wording, because yeast is reported as harvested and everything else as drawn off.
 */
const produitTire = ({ produit }: EtapeDeRecette) => produit || 'levure'

/**
 * Stays silent when the line cannot be found, since soutirerParLeBas raises the alarm for that
 * case as soon as it runs.
 */
export function annoncerSoutirage({ sim, cuve, etape, rec }: CoursRecette): void {
  const ligne = sim.ligne(etape.ligne)
  if (!ligne) return
  const produit = produitTire(etape)
  if (produit === 'levure') journaliser(sim, 'ok', cuve.id, RECOLTER, [tag(cuve), rec.i + 1, tag(ligne)])
  else journaliser(sim, 'ok', cuve.id, SOUTIRER, [tag(cuve), rec.i + 1, nomProduit(sim, produit), tag(ligne)])
}

/** Draws a settled product off the bottom. */
export function soutirerParLeBas({ sim, cuve, etat, etape, rec, dt }: CoursRecette): void {
  const ligne = sim.ligne(etape.ligne)
  // A missing line gives undefined here and fails the same test as a line that leaves another
  // node. Nothing is counted and the step does not advance until a line out of this tank is
  // chosen.
  if (ligne?.de.noeud !== cuve.id) {
    alarme(sim, 'recette_ligne', 'crit', cuve.id, SANS_LIGNE, [rec.i + 1, tag(cuve)])
    return
  }
  const produit = produitTire(etape)
  // Flow back into the tank counts as zero, so the running total cannot fall. At 0.5 kg/s and a
  // step of 5 s, 2.5 kg are added.
  const tire = Math.max(sim.st.l[ligne.id]?.mdot ?? 0, 0) * dt
  // The total is kept under the index of the step, so two draw-off steps of one recipe do not
  // share their kilograms.
  const total = (rec.charge[rec.i] ?? 0) + tire
  rec.charge[rec.i] = total
  if (tire > 0) {
    suivreFlux(sim, rec, total)
    const entraine = num(etape.entraine_pct, 0) > 0
    // An extension may work out the new properties, but it is asked only when entraine_pct is
    // above zero. If it is absent or returns nothing, the draw is taken as pure product and only
    // the composition changes.
    etat.props = (entraine && extensionsMoteur.compApresSoutirage?.(etat, etape, tire)) || {
      ...etat.props,
      comp: compositionApres(etat, tire, compPure(produit)),
    }
  }
  // Ends half a kilogram early, so a target of 200 kg is met at 199.5 kg, and a nearly empty tank
  // ends the step whatever the target.
  if (total >= cibleSoutiree(sim, cuve, etape).kg - 0.5 || etat.m < 1) {
    const masse = sim.fmtN(total, 0)
    if (produit === 'levure') journaliser(sim, 'ok', cuve.id, RECOLTE, [tag(cuve), masse, tag(ligne), rec.i + 1])
    else journaliser(sim, 'ok', cuve.id, SOUTIRE, [tag(cuve), masse, nomProduit(sim, produit), tag(ligne), rec.i + 1])
    suivanteRecette(sim, cuve)
  } else if (sim.t - rec.dernier_flux > ATTENTE_FLUX)
    alarme(sim, 'recette_vidange', 'avert', cuve.id, SOUTIRAGE_BLOQUE, [tag(cuve), rec.i + 1])
}

/** Composition of what stays in the tank after `tire` kg of another composition have left. */
export function compositionApres(
  { m, props }: EtatNoeud,
  tire: number,
  tiree: Readonly<Composition>,
): Readonly<Composition> {
  // Here m is the mass after the draw, so m + tire is the mass before it. With 90 kg left after 10
  // kg of pure yeast, and 20 % yeast before, yeast goes from 20 to 10 kg and the rest stays at 80
  // kg. The new shares are 10/90 and 80/90.
  const avant = compDe(props)
  const reste: Composition = {}
  let somme = 0
  for (const id in avant) {
    // A product drawn beyond what the tank held would come out negative, so it is dropped and the
    // others are scaled to fill the whole.
    const masse = (avant[id] ?? 0) * (m + tire) - (propre(tiree, id) ?? 0) * tire
    if (masse <= 1e-9) continue
    reste[id] = masse
    somme += masse
  }
  // With nothing left there is no total to divide by, so the former composition is kept.
  if (somme <= 0) return avant
  for (const id in reste) reste[id] = (reste[id] ?? 0) / somme
  return reste
}

export function annoncerVidange({ sim, cuve, etape, rec }: CoursRecette): void {
  const ligne = sim.ligne(etape.ligne)
  if (ligne) journaliser(sim, 'ok', cuve.id, VIDER_PAR, [tag(cuve), rec.i + 1, tag(ligne)])
  else journaliser(sim, 'ok', cuve.id, VIDER, [tag(cuve), rec.i + 1])
}

/**
 * Moves no matter itself: it watches the level and the mass, and decides when the step is over,
 * progressing or stalled.
 */
export function vider({ sim, cuve, etat, etape, rec, niveau }: CoursRecette): void {
  // what lies below a side outlet stays
  if (niveau <= Math.max(num(etape.jusqua_pct, 2), 0) || chargeSortie(sim, cuve).dispo <= 1) {
    journaliser(sim, 'ok', cuve.id, VIDEE, [tag(cuve), rec.i + 1, rec.lot])
    suivanteRecette(sim, cuve)
  } else if (etat.m < rec.m_suivi - 1 || attendSonTour(sim, cuve)) {
    // The reference mass moves only after a drop of more than 1 kg, so a slow emptying still adds
    // up to progress. A tank waiting for its turn also restarts the clock, and therefore raises no
    // alarm for standing still.
    rec.m_suivi = etat.m
    rec.dernier_flux = sim.t
  } else if (sim.t - rec.dernier_flux > ATTENTE_FLUX)
    alarme(sim, 'recette_vidange', 'avert', cuve.id, VIDANGE_BLOQUEE, [tag(cuve), rec.i + 1])
}

/** min */
const dureeMin = ({ duree_min }: EtapeDeRecette) => num(duree_min, 30)

/** s */
export function dureeNettoyage(etape: EtapeDeRecette): number {
  // A duration of 0 still gives 60 s, and a missing one gives 1800 s.
  return Math.max(dureeMin(etape), 1) * 60
}

export function annoncerNettoyage({ sim, cuve, etape, rec }: CoursRecette): void {
  journaliser(sim, 'ok', cuve.id, NETTOYER, [tag(cuve), rec.i + 1, sim.fmtN(dureeMin(etape), 0)])
}

/** The time counts in an empty tank only. */
export function nettoyer({ sim, cuve, etat, etape, rec, niveau }: CoursRecette): void {
  if (niveau > 2) {
    // Restarting the clock makes the elapsed time zero, and the duration is at least 60 s, so the
    // test below returns without a separate exit.
    rec.t0 = sim.t
    alarme(sim, 'recette_nep', 'avert', cuve.id, PAS_VIDE, [tag(cuve), sim.fmtN(niveau, 0), rec.i + 1])
  }
  if (sim.t - rec.t0 < dureeNettoyage(etape)) return
  if (etat.m > 1e-6) rincer({ sim, cuve, etat })
  finNettoyage(sim, cuve, Math.max(num(etape.eau_l, 1000), 0), Math.max(num(etape.soude_kg, 0), 0))
  suivanteRecette(sim, cuve)
}

/** The cleaning water takes the heel with it. */
function rincer({ sim, cuve, etat }: Pick<CoursRecette, 'sim' | 'cuve' | 'etat'>): void {
  const { props } = etat
  const { effluent_vers } = cuve.props
  // A tank named as its own effluent receiver is treated as having none, otherwise the heel would
  // flow straight back into it.
  const recepteur = effluent_vers === cuve.id ? null : sim.noeud(effluent_vers)
  // The mass taken out is booked once, either as effluent in the receiver or as a loss, which
  // keeps the plant balance closed.
  const masse = retirer({ noeud: cuve, etat }, etat.m, 'out')
  if (recepteur) {
    ajouter(sim, recepteur, masse, { ...props, qualite: qualiteDe(props) ?? undefined }, 'in')
    compter(sim.kpi, 'effluents', masse)
  } else sim.kpi.pertes += masse
}
