/** Receptivities, tied once to what they read. */
import { type ConditionDeGrafcet, nombreOuDefaut as num, type TransitionDeGrafcet } from '#sim/schema/index.ts'
import type { ActivationGrafcet } from '../etat/index.ts'
import { propre } from '../produits.ts'
import type { Simulation } from '../simulation.ts'
import type { EtapeSituee, TransitionSuivie } from './grafcets_suivis.ts'
import { GRANDEURS_COND, mesureCondition } from './mesures.ts'

type Terme = () => boolean

/** Where a term stands: its transition, and the steps of all charts. */
interface PlaceTerme {
  sim: Simulation
  transition: TransitionSuivie
  parEtape: ReadonlyMap<string, EtapeSituee>
}

/** All terms must hold, or one of them (`ou`); without terms it always holds. */
export function lierReceptivite(
  sim: Simulation,
  transition: TransitionSuivie,
  conditions: readonly ConditionDeGrafcet[],
  logique: TransitionDeGrafcet['logique'],
  parEtape: PlaceTerme['parEtape'],
): Terme {
  const termes = conditions.map((condition) => lierTerme(condition, { sim, transition, parEtape }))
  const [seul] = termes
  if (!seul) return () => true
  if (termes.length === 1) return seul
  const tient = (terme: Terme) => terme()
  return logique === 'ou' ? () => termes.some(tient) : () => termes.every(tient)
}

type Liaison = (condition: ConditionDeGrafcet, place: PlaceTerme) => Terme

const TERMES: Readonly<Record<NonNullable<ConditionDeGrafcet['type']>, Liaison>> = {
  mesure: lierMesure,
  duree: lierDuree,
  depart: lierDepart,
  etape: lierEtape,
  vrai: () => () => true,
  texte: () => () => false,
}

/** A term of an unknown kind is a measurement. */
const lierTerme: Liaison = (condition, place) =>
  (propre(TERMES, condition.type ?? 'mesure') ?? lierMesure)(condition, place)

/** The forms complete a condition while the plant runs: its names are looked up again when they change. */
function lierMesure(condition: ConditionDeGrafcet, { sim }: PlaceTerme): Terme {
  let { objet, grandeur } = condition
  let contexte = mesureCondition(sim, condition)
  let lire = propre(GRANDEURS_COND, grandeur ?? '')
  return () => {
    if (condition.objet !== objet || condition.grandeur !== grandeur) {
      objet = condition.objet
      grandeur = condition.grandeur
      contexte = mesureCondition(sim, condition)
      lire = propre(GRANDEURS_COND, grandeur ?? '')
    }
    const valeur = contexte && lire ? lire(contexte, condition, sim) : null
    if (valeur === null || !Number.isFinite(valeur)) return false
    const seuil = num(condition.valeur, 0)
    return condition.op === '<=' ? valeur <= seuil : valeur >= seuil
  }
}

/** The steps before the transition have been active for so long. */
function lierDuree(condition: ConditionDeGrafcet, { sim, transition }: PlaceTerme): Terme {
  return () => sim.t - transition.depuis >= Math.max(num(condition.duree_s, 0), 0) - 1e-6
}

/** The cycle-start button of the chart was pressed. */
function lierDepart(_: ConditionDeGrafcet, { transition }: PlaceTerme): Terme {
  return () => transition.suivi.activation.dcy
}

/** A step of any chart is active, or is not. */
function lierEtape(condition: ConditionDeGrafcet, { sim, parEtape }: PlaceTerme): Terme {
  let etape: string | undefined
  let activation: ActivationGrafcet | undefined
  return () => {
    if (condition.etape !== etape) {
      etape = condition.etape
      activation = sim.st.gf[parEtape.get(etape ?? '')?.G.id ?? '']
    }
    return (activation?.actives[etape ?? ''] !== undefined) !== Boolean(condition.inactive)
  }
}
