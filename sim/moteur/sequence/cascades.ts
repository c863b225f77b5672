/** Lines that take turns at a node: tanks are filled, or emptied, one after another. */
import {
  type Cote,
  type LigneSim,
  type NoeudCuve,
  type NoeudSim,
  nombreOuDefaut as num,
  type PropsCascade,
  txSim,
} from '#sim/schema/index.ts'
import { alarme, journaliser } from '../alarmes.ts'
import type { EtatCascade } from '../etat/index.ts'
import { type EntreeCascade, extensionsMoteur } from '../extensions.ts'
import { chargeSortie } from '../hydraulique/charges.ts'
import { reseau } from '../reseau.ts'
import { type Simulation, tag } from '../simulation.ts'
import { cuvePleine, enCycle, etatCycle, remplissageMax } from './cycles.ts'
import { deduirePour, lignesNoeud } from './deductions.ts'
import { etapeRecette, recetteActive } from './recettes/suivi.ts'

const RELAIS = {
  sortie: txSim(
    'Remplissage en cascade depuis %s : %s prend la suite de %s.',
    'Cascade filling from %s: %s takes over from %s.',
  ),
  entree: txSim(
    'Soutirage en cascade vers %s : %s prend la suite de %s.',
    'Cascade draw-off to %s: %s takes over from %s.',
  ),
}
const TOUTES_PLEINES = txSim(
  "Toutes les cuves alimentées par %s sont pleines ou en séjour : l'alimentation attend qu'une cuve se libère.",
  'All tanks fed by %s are full or holding: the feed waits for a tank to become free.',
)
const AUCUNE_PRETE = txSim(
  "Aucune des cuves qui alimentent %s n'est prête à être vidée : l'aval attend.",
  'None of the tanks feeding %s is ready to be emptied: downstream is waiting.',
)

/** The lines of one side of a node, in the order of the tags, and the time of the last choice among them. */
interface Batterie {
  entrees: EntreeCascade[]
  choisie: number | null
}

const SANS_REGLAGE: PropsCascade = {}

export const reglagesCascade = (noeud: NoeudSim): PropsCascade =>
  noeud.genre === 'groupe' || noeud.genre === 'utilite' ? SANS_REGLAGE : noeud.props

export function enCascade(noeud: NoeudSim, cote: Cote): boolean {
  const { cascade_sorties, cascade_entrees } = reglagesCascade(noeud)
  return Boolean(cote === 'sortie' ? cascade_sorties : cascade_entrees)
}

/** The lines that take turns, in their order, with the node at their far end. */
export function lignesCascade(sim: Simulation, noeud: NoeudSim, cote: Cote): EntreeCascade[] {
  const { entrees } = batterie(sim, noeud, cote)
  return extensionsMoteur.ordonnerCascade?.(sim, noeud, cote, entrees) ?? entrees
}

const batterie = (sim: Simulation, noeud: NoeudSim, cote: Cote): Batterie =>
  deduirePour(sim, cote === 'sortie' ? 'batteries aval' : 'batteries amont', noeud.id, ASSEMBLER[cote])

const ASSEMBLER: Readonly<Record<Cote, (sim: Simulation, id: string) => Batterie>> = {
  sortie: (sim, id) => assembler(sim, lignesNoeud(sim, id).departs, ({ vers }) => vers.noeud),
  entree: (sim, id) => assembler(sim, lignesNoeud(sim, id).arrivees, ({ de }) => de.noeud),
}

function assembler(sim: Simulation, lignes: readonly LigneSim[], bout: (ligne: LigneSim) => string): Batterie {
  const entrees = lignes.flatMap((l) => {
    const c = sim.noeud(bout(l))
    return c ? [{ l, c }] : []
  })
  const repere = ({ c }: EntreeCascade) => c.tag || c.id
  return { entrees: entrees.sort((a, b) => NATUREL.compare(repere(a), repere(b))), choisie: null }
}

/** FV-2 comes before FV-10. */
const NATUREL = new Intl.Collator(undefined, { numeric: true })

export const etatCascade = (sim: Simulation, noeud: NoeudSim, cote: Cote): EtatCascade => {
  const etat = sim.etatNoeud(noeud.id)
  const cle = cote === 'sortie' ? 'cascade_sortie' : 'cascade_entree'
  etat[cle] ??= { t: null, actif: null }
  return etat[cle] as EtatCascade
}

/** Id of the open line; null while no tank is ready. It is chosen once for each moment, and again after an edit. */
export function cascade(sim: Simulation, noeud: NoeudSim, cote: Cote): string | null {
  const tour = batterie(sim, noeud, cote)
  const etat = etatCascade(sim, noeud, cote)
  if (tour.choisie === sim.t) return etat.actif
  tour.choisie = sim.t
  etat.actif = extensionsMoteur.cascadeEtendue?.(sim, noeud, cote)
    ? (extensionsMoteur.cascadeNeuve?.(sim, noeud, cote) ?? null)
    : choisir(sim, noeud, cote, etat.actif)
  etat.t = sim.t
  return etat.actif
}

/** The present line stays open as long as its tank is ready; then the next ready one takes over. */
function choisir(sim: Simulation, noeud: NoeudSim, cote: Cote, actif: string | null): string | null {
  const entrees = lignesCascade(sim, noeud, cote)
  const k = entrees.findIndex(({ l }) => l.id === actif)
  const presente = entrees[k]
  if (presente && cascadePrete(sim, presente.c, cote, true)) return actif
  const suivante = [...entrees.slice(k + 1), ...entrees.slice(0, k + 1)].find(({ c }) =>
    cascadePrete(sim, c, cote, false),
  )
  if (!suivante) return null
  if (presente && presente !== suivante)
    journaliser(sim, 'ok', suivante.c.id, RELAIS[cote], [tag(noeud), tag(suivante.c), tag(presente.c)])
  return suivante.l.id
}

/**
 * Whether a tank can take its turn, or keep it (`garde`): then it may be nearly full, or nearly empty, so that two
 * tanks do not take over from each other again and again.
 */
export function cascadePrete(sim: Simulation, noeud: NoeudSim, cote: Cote, garde: boolean): boolean {
  if (noeud.genre !== 'cuve') return true
  if (cote === 'sortie' && extensionsMoteur.arretAmontActif?.(sim, noeud)) return false
  if (recetteActive(noeud)) return etapeRecette(sim, noeud)?.type === (cote === 'sortie' ? 'charger' : 'vider')
  return cote === 'sortie' ? peutRecevoir(sim, noeud, garde) : peutDonner(sim, noeud, garde)
}

function peutRecevoir(sim: Simulation, cuve: NoeudCuve, garde: boolean): boolean {
  if (enCycle(cuve) && etatCycle(sim, cuve).phase !== 'remplissage') return false
  if (remplissageMax(cuve) !== null) return !cuvePleine(sim, cuve)
  return sim.etatNoeud(cuve.id).niveau_pct < (garde ? 97 : 92)
}

function peutDonner(sim: Simulation, cuve: NoeudCuve, garde: boolean): boolean {
  const cycle = enCycle(cuve)
  if (cycle && etatCycle(sim, cuve).phase !== 'vidange') return false
  const vide = cycle ? num(cuve.props.cycle_vide_pct, 2) : 1
  // the phase of a cycle keeps two tanks from taking over from each other
  const seuil = garde || cycle ? vide : vide + 3
  return chargeSortie(sim, cuve).dispo > 1 && sim.etatNoeud(cuve.id).niveau_pct > seuil
}

/** Tells of lines that wait for a tank. */
export function suivreCascades(sim: Simulation): void {
  for (const { noeud } of reseau(sim).noeuds) {
    if (enCascade(noeud, 'sortie')) {
      const attend = enAttente(sim, noeud, 'sortie')
      etatCascade(sim, noeud, 'sortie').dt = sim._dt
      if (attend) alarme(sim, 'cascade_sortie', 'avert', noeud.id, TOUTES_PLEINES, [tag(noeud)])
    }
    if (enCascade(noeud, 'entree') && enAttente(sim, noeud, 'entree') && attendue(sim, noeud))
      alarme(sim, 'cascade_entree', 'avert', noeud.id, AUCUNE_PRETE, [tag(noeud)])
  }
}

/** Several lines would take turns, and none is open. */
function enAttente(sim: Simulation, noeud: NoeudSim, cote: Cote): boolean {
  const { arrivees, departs } = lignesNoeud(sim, noeud.id)
  return (cote === 'sortie' ? departs : arrivees).length > 1 && cascade(sim, noeud, cote) === null
}

/** At the end of the day empty tanks are no matter. */
const attendue = (sim: Simulation, noeud: NoeudSim) =>
  sim._alimente || lignesCascade(sim, noeud, 'entree').some(({ c }) => c.genre === 'cuve' && sim.etatNoeud(c.id).m > 1)

/** The line is shut because another one has its turn at the node where it starts (`sortie`) or ends (`entree`). */
export function horsTour(sim: Simulation, ligne: LigneSim, noeud: NoeudSim, cote: Cote): boolean {
  if (cote === 'entree' && extensionsMoteur.retourTamponFerme?.(sim, ligne, noeud)) return true
  return enCascade(noeud, cote) && cascade(sim, noeud, cote) !== ligne.id
}

/**
 * No tank is ready at the node, or beyond the in-line units that lead there: the lines on its far side wait too, or
 * their pumps would work against a shut line.
 */
export function batterieEnAttente(sim: Simulation, noeud: NoeudSim, cote: Cote, rang = 0): boolean {
  if (enCascade(noeud, cote)) return enAttente(sim, noeud, cote)
  if (noeud.genre !== 'operation' || noeud.props.traversee !== 'en_charge') return false
  if (rang > 9) return false // units in a circle lead to no tank
  const { arrivees, departs } = lignesNoeud(sim, noeud.id)
  const suivants = cote === 'sortie' ? departs.map(({ vers }) => vers.noeud) : arrivees.map(({ de }) => de.noeud)
  return (
    suivants.length > 0 &&
    suivants.every((id) => {
      const suivant = sim.noeud(id)
      return suivant !== null && batterieEnAttente(sim, suivant, cote, rang + 1)
    })
  )
}

/** The contents wait for their turn, or for a tank, downstream. */
export const attendSonTour = (sim: Simulation, cuve: NoeudCuve): boolean =>
  lignesNoeud(sim, cuve.id).departs.some((ligne) => {
    const aval = sim.noeud(ligne.vers.noeud)
    return aval !== null && (horsTour(sim, ligne, aval, 'entree') || batterieEnAttente(sim, aval, 'sortie'))
  })
