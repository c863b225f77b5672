/** Where a tank stands in its recipe, and what that means for its lines. */
import {
  type Cote,
  type EtapeDeRecette,
  type LigneSim,
  type NoeudCuve,
  type NoeudSim,
  txSim,
} from '#sim/schema/index.ts'
import { journaliser } from '../../alarmes.ts'
import type { AvancementRecette } from '../../etat/index.ts'
import { type Simulation, tag } from '../../simulation.ts'
import { vientEncore } from '../cycles.ts'
import { cibleRecette } from './cibles.ts'

const RECOMMENCE = txSim(
  'Lot %s terminé dans %s : la recette recommence pour le lot suivant.',
  'Batch %s finished in %s: the recipe starts again for the next batch.',
)
const TERMINEE = txSim(
  "Recette de %s terminée (lot %s) : la cuve reste à l'arrêt.",
  'Recipe of %s finished (batch %s): the tank stays idle.',
)

type CuveARecette = NoeudCuve & { props: { recette_active: true } }

export const recetteActive = (noeud: NoeudSim): noeud is CuveARecette =>
  noeud.genre === 'cuve' && Boolean(noeud.props.recette_active) && Boolean(noeud.props.recette?.length)

export function etatRecette(sim: Simulation, cuve: NoeudCuve): AvancementRecette {
  const etat = sim.etatNoeud(cuve.id)
  etat.rec ??= {
    i: 0,
    t0: sim.t,
    lot: 1,
    charge: {},
    vol: {},
    Tc: null,
    annonce: -1,
    dernier_flux: sim.t,
    m_suivi: etat.m,
    fini: false,
  }
  return etat.rec
}

/** The current step; null without an active recipe, and once it has ended. */
export function etapeRecette(sim: Simulation, noeud: NoeudSim): EtapeDeRecette | null {
  if (!recetteActive(noeud)) return null
  const { i, fini } = etatRecette(sim, noeud)
  return (!fini && noeud.props.recette?.[i]) || null
}

/** The recipe keeps this line shut; a recipe that has ended keeps all of them shut. */
export function recetteFerme(sim: Simulation, noeud: NoeudSim, ligne: LigneSim, cote: Cote): boolean {
  if (!recetteActive(noeud)) return false
  const etape = etapeRecette(sim, noeud)
  if (cote === 'entree') return etape?.type !== 'charger' || etape.ligne !== ligne.id
  if (etape?.type === 'vider') return Boolean(etape.ligne) && etape.ligne !== ligne.id
  return etape?.type !== 'recolte' || etape.ligne !== ligne.id
}

/** `masse` more kg through the line complete what the recipe at its end is loading. */
export function recetteCoupePrise(sim: Simulation, ligne: LigneSim, masse: number): boolean {
  const cuve = sim.noeud(ligne.vers.noeud)
  const etape = cuve && etapeRecette(sim, cuve)
  if (cuve?.genre !== 'cuve' || etape?.type !== 'charger' || etape.ligne !== ligne.id) return false
  const { i, charge, vol } = etatRecette(sim, cuve)
  const { kg, m3 } = cibleRecette(sim, cuve, etape)
  if (m3 === undefined) return (charge[i] ?? 0) + masse >= kg
  return (vol[i] ?? 0) + masse / Math.max(sim.st.l[ligne.id]?.props?.rho ?? 1000, 1) >= m3
}

/** Notes that matter still moves; `masse` kg have in this step. */
export function suivreFlux(sim: Simulation, rec: AvancementRecette, masse: number): void {
  if (!vientEncore(masse, rec.flux_vu)) return
  rec.dernier_flux = sim.t
  rec.flux_vu = masse
}

/** Ends the current step. The set point stays in force until another one, or until the batch ends. */
export function suivanteRecette(sim: Simulation, cuve: NoeudCuve): void {
  const rec = etatRecette(sim, cuve)
  rec.i += 1
  rec.t0 = rec.dernier_flux = sim.t
  rec.m_suivi = sim.etatNoeud(cuve.id).m
  rec.T0 = null
  rec.flux_vu = 0
  if (rec.i < (cuve.props.recette?.length ?? 0)) return
  rec.Tc = null
  if (cuve.props.recette_repeter === false) {
    rec.fini = true
    journaliser(sim, 'ok', cuve.id, TERMINEE, [tag(cuve), rec.lot])
    return
  }
  journaliser(sim, 'ok', cuve.id, RECOMMENCE, [rec.lot, tag(cuve)])
  rec.i = 0
  rec.lot += 1
  const etat = sim.etatNoeud(cuve.id)
  etat.ferm = etat.prog = etat.palier = null // they start again with the new batch
  rec.charge = {}
  rec.vol = {}
}
