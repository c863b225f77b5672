/** What recipes can do beyond the engine's own steps: phases, named steps, draw-offs that entrain contents. */
import {
  cibleMasse,
  compositionApres,
  ETAPES,
  type EtatNoeud,
  type ExtensionsMoteur,
  etapeRecette,
  etatRecette,
  journaliser,
  melange,
  type ProprietesProduit,
  type Simulation,
  tag,
} from '#sim/moteur/index.ts'
import { borner, type EtapeDeRecette, type NoeudCuve, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { annoncerPhase } from './annonces_phase.ts'
import { avancementPhase, avancerPhase, debutPhase, restePhase } from './moteur_phases.ts'

const NOMMEE = txSim('%s, étape %s : « %s ».', '%s, step %s: “%s”.')
const ENTRAINE = txSim(
  '%s, étape %s : soutirage par le bas de %s kg, dont %s kg de contenu entraîné (%s %%).',
  '%s, step %s: bottom draw-off of %s kg, including %s kg of entrained contents (%s %%).',
)

export const moteurRecette = {
  debutEtapeRecette(sim, cuve, etape, rec) {
    // Noted before anything else, because a draw-off in `pct_contenu` takes its share of this
    // mass; measured against the current mass, the target would shrink as the tank empties.
    rec.m_debut = sim.etatNoeud(cuve.id).m
    if (etape.type === 'phase') {
      annoncerPhase(sim, cuve, etape, rec)
      debutPhase(sim, cuve, etape, rec)
      // Phases leave here, so neither of the journal lines below is written for them.
      return
    }
    const repere = [tag(cuve), rec.i + 1]
    if (etape.nom) journaliser(sim, 'ok', cuve.id, NOMMEE, [...repere, etape.nom])
    const e = partEntrainee(etape)
    // A draw-off in `pct_contenu` is journalled even with nothing entrained, since its setting
    // alone does not tell the kilograms.
    if (etape.type !== 'recolte' || (e <= 0 && etape.unite !== 'pct_contenu')) return
    const { kg } = cibleSoutirage(sim, cuve, etape)
    journaliser(sim, 'ok', cuve.id, ENTRAINE, [...repere, sim.fmtN(kg, 0), sim.fmtN(kg * e, 0), sim.fmtN(100 * e, 0)])
  },

  avancerEtapeNeuve(sim, cuve, etape, rec) {
    if (etape.type !== 'phase') return false
    avancerPhase(sim, cuve, etape, rec)
    return true
  },

  resteEtapeRecette(sim, cuve) {
    const etape = etapeRecette(sim, cuve)
    if (!etape) return null
    const rec = etatRecette(sim, cuve)
    if (etape.type === 'phase') return restePhase(sim, etape, rec)
    const duree = ETAPES[etape.type]?.duree?.(etape) ?? null
    // A step type without a duration gives null, not 0; a step that overruns gives 0 rather than a
    // negative time.
    return duree === null ? null : Math.max(0, rec.t0 + duree - sim.t)
  },

  cibleSoutirage,
  propsSoutirage,

  compApresSoutirage(etat, etape, tire) {
    // What goes out has the blended composition, so entrained contents count as gone too; the
    // other properties stay as they were.
    const { comp } = propsSoutirage(etat, etape)
    return { ...etat.props, comp: compositionApres(etat, tire, comp) }
  },

  avancementPhase,
} satisfies Partial<ExtensionsMoteur>

/** A share of what the tank held when the step began, or as for any other step. */
function cibleSoutirage(sim: Simulation, cuve: NoeudCuve, etape: EtapeDeRecette): { kg: number; pct_contenu?: number } {
  if (etape.unite !== 'pct_contenu') return cibleMasse(sim, cuve, etape)
  const { m, rec } = sim.etatNoeud(cuve.id)
  const pct_contenu = num(etape.quantite, 0)
  // With 5000 kg at the start, 2 % asks for 100 kg. Shares outside 0 to 100 are held to that
  // range, and the current mass stands in when no starting mass was noted.
  return { kg: (borner(pct_contenu, 0, 100) / 100) * Math.max(rec?.m_debut ?? m, 0), pct_contenu }
}

/** The settled product and the contents that it takes along. */
function propsSoutirage({ props, props_recolte }: EtatNoeud, etape: EtapeDeRecette): ProprietesProduit {
  const e = partEntrainee(etape)
  // The two weights add up to 1: 20 % entrained gives 0.8 of `props_recolte` and 0.2 of `props`.
  return melange(props_recolte, 1 - e, props, e)
}

/** Part of the contents in what leaves. */
const partEntrainee = ({ entraine_pct }: EtapeDeRecette) => borner(num(entraine_pct, 0), 0, 100) / 100
