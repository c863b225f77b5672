/** Steps that bring matter into the tank. */
import { nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme, journaliser } from '../../alarmes.ts'
import { extensionsMoteur } from '../../extensions.ts'
import { ajouter } from '../../hydraulique/masses.ts'
import { nomProduit, produit } from '../../produits.ts'
import { type Simulation, tag } from '../../simulation.ts'
import { ATTENTE_FLUX, cuvePleine, retientSonArrivee } from '../cycles.ts'
import { cibleMasse, cibleRecette } from './cibles.ts'
import type { CoursRecette } from './cours.ts'
import { suivanteRecette, suivreFlux } from './suivi.ts'

const CHARGER_JUSQUA = txSim(
  "%s, étape %s : charger par %s jusqu'à %s %% dans la cuve.",
  '%s, step %s: charge through %s up to %s %% in the tank.',
)
const CHARGER = txSim('%s, étape %s : charger %s %s par %s.', '%s, step %s: charge %s %s through %s.')
const CHARGE = txSim('%s : %s kg chargés par %s (étape %s).', '%s: %s kg charged through %s (step %s).')
const AJOUTE = txSim(
  'Ajout manuel dans %s : %s kg de %s (étape %s).',
  'Manual addition into %s: %s kg of %s (step %s).',
)
const SANS_LIGNE = txSim(
  "Étape %s de la recette de %s : la ligne d'arrivée n'est pas choisie (ou n'arrive plus à la cuve).",
  'Step %s of the recipe of %s: the inlet line is not chosen (or no longer reaches the tank).',
)
const TROP_PAUVRE = txSim(
  "Étape %s de %s : ce qu'amène %s ne contient pas assez de la matière voulue pour atteindre %s %% dans la cuve.",
  'Step %s of %s: what %s brings does not contain enough of the wanted material to reach %s %% in the tank.',
)
const PLEINE = txSim(
  "%s est pleine avant la fin de l'étape %s : la quantité prévue ne tient pas dans la cuve.",
  '%s is full before the end of step %s: the planned quantity does not fit in the tank.',
)
const RIEN_N_ARRIVE = txSim(
  "Étape %s de %s : rien n'arrive par %s depuis 15 min (pompe arrêtée, arrivée épuisée ou fermée ?).",
  'Step %s of %s: nothing has come through %s for 15 min (pump stopped, feed exhausted or closed?).',
)

export function annoncerCharge({ sim, cuve, etape, rec }: CoursRecette): void {
  const ligne = tag(sim.ligne(etape.ligne))
  // A concentration is announced as such, because its target in kg depends on the present contents
  // and may be infinite.
  if (etape.unite === 'pct') {
    const pct = sim.fmtN(num(etape.quantite, 0), 1)
    journaliser(sim, 'ok', cuve.id, CHARGER_JUSQUA, [tag(cuve), rec.i + 1, ligne, pct])
    return
  }
  const { kg, m3 } = cibleRecette(sim, cuve, etape)
  // An aim in volume is shown in litres: 0.4 m³ reads as 400 L.
  const [quantite, unite] = m3 === undefined ? [kg, 'kg'] : [m3 * 1000, 'L']
  journaliser(sim, 'ok', cuve.id, CHARGER, [tag(cuve), rec.i + 1, sim.fmtN(quantite, 0), unite, ligne])
}

/**
 * Counts what the line delivered in this pass, then compares the total with a target worked out
 * afresh. The step ends when the target is met, when the feed has dried up, or when the extension
 * says its batches have been received; otherwise signalerAttente says what holds it up.
 */
export function charger(cours: CoursRecette): void {
  const { sim, cuve, etat, etape, rec, dt } = cours
  const ligne = sim.ligne(etape.ligne)
  // Catches an unknown line as well as one that leads elsewhere. The step stays current and
  // nothing is counted.
  if (ligne?.vers.noeud !== cuve.id) {
    alarme(sim, 'recette_ligne', 'crit', cuve.id, SANS_LIGNE, [rec.i + 1, tag(cuve)])
    return
  }
  const conduite = sim.st.l[ligne.id]
  // Reverse flow counts as zero, so the charged total never shrinks.
  const arrive = Math.max(conduite?.mdot_aval ?? 0, 0) * dt
  const rho = conduite?.props?.rho ?? etat.props.rho
  // Kept under the step's index until the next batch, because a later `kg_par_kg` step reads it
  // through cibleMasse.
  const charge = (rec.charge[rec.i] ?? 0) + arrive
  rec.charge[rec.i] = charge
  // Volume follows from the density in the line, or in the tank if the line has none: 500 kg at
  // 1250 kg/m³ add 0.4 m³.
  rec.vol[rec.i] = (rec.vol[rec.i] ?? 0) + arrive / Math.max(rho, 1)
  // Must come before the test below, as `tarie` measures its waiting time from the last flow noted
  // here.
  suivreFlux(sim, rec, charge)

  const { kg, m3, pct } = cibleRecette(sim, cuve, etape)
  // The line's share of the wanted material does not exceed the share aimed at. No charge can meet
  // an infinite target, so only a dried-up feed or the extension can still end the step.
  if (kg === Number.POSITIVE_INFINITY) {
    const args = [rec.i + 1, tag(cuve), tag(ligne), sim.fmtN(pct ?? 0, 1)]
    alarme(sim, 'recette_pct', 'crit', cuve.id, TROP_PAUVRE, args)
  }
  const atteinte =
    m3 === undefined ? charge >= kg - (pct === undefined ? 1e-9 : 0.5) : (rec.vol[rec.i] ?? 0) >= m3 - 1e-9
  // For a concentration, kg is the charge so far plus what is missing, so the margin of 0.5 ends
  // the step once half a kilogram or less is missing.
  if (atteinte || tarie(cours, charge) || extensionsMoteur.cascadeLotsRecus?.(sim, cuve)) {
    journaliser(sim, 'ok', cuve.id, CHARGE, [tag(cuve), sim.fmtN(charge, 0), tag(ligne), rec.i + 1])
    suivanteRecette(sim, cuve)
  } else signalerAttente(cours, charge, tag(ligne))
}

/** Nothing more comes. A tank that keeps its own inlet shut has no arrival to wait for. */
function tarie({ sim, cuve, etape, rec }: CoursRecette, charge: number): boolean {
  // Without a positive `fin_attente_min` a silent feed never ends the step.
  const attente = num(etape.fin_attente_min, 0) * 60
  if (attente <= 0 || sim.t - rec.dernier_flux < attente) return false
  // More than 1 kg must have come, so that a feed which has not started yet is not taken for an
  // exhausted one.
  return (charge > 1 || retientSonArrivee(sim, cuve)) && !attendSesLots(sim, cuve)
}

const attendSesLots = (sim: Simulation, cuve: CoursRecette['cuve']) =>
  extensionsMoteur.cascadeRetient?.(sim, cuve) ?? false

function signalerAttente({ sim, cuve, rec, niveau }: CoursRecette, charge: number, ligne: string): void {
  // Fullness is looked at first, since a full tank also explains why nothing arrives. Neither
  // alarm ends the step.
  if (niveau >= 99 || cuvePleine(sim, cuve))
    alarme(sim, 'recette_pleine', 'crit', cuve.id, PLEINE, [tag(cuve), rec.i + 1])
  else if (
    sim.t - rec.dernier_flux > ATTENTE_FLUX &&
    (charge > 1 || retientSonArrivee(sim, cuve)) &&
    !attendSesLots(sim, cuve)
  )
    alarme(sim, 'recette_attente', 'avert', cuve.id, RIEN_N_ARRIVE, [rec.i + 1, tag(cuve), ligne])
}

/** By hand, and at once. */
export function ajouterMatiere({ sim, cuve, etat, etape, rec }: CoursRecette): void {
  const id = etape.produit || 'eau'
  const { kg } = cibleMasse(sim, cuve, etape)
  // T follows the spread and so replaces the product's own: the addition enters at the temperature
  // of the contents.
  ajouter(sim, cuve, kg, { ...produit(sim, id), T: etat.props.T }, 'in')
  sim.kpi.introduit += kg
  // Below 10 kg two decimals are shown, so that a small dose does not round to nothing.
  const masse = sim.fmtN(kg, kg < 10 ? 2 : 0)
  journaliser(sim, 'ok', cuve.id, AJOUTE, [tag(cuve), masse, nomProduit(sim, id), rec.i + 1])
  suivanteRecette(sim, cuve)
}
