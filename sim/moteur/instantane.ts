/** Saves a run as plain JSON data and takes it up again. */
import { estObjet } from '#commun/index.ts'
import { nombreOuDefaut as num } from '#sim/schema/index.ts'
import type { AlarmeSim, EntreeJournal } from './alarmes.ts'
import { type Kpi, kpiNeuf } from './kpi.ts'
import { type EtatsSim, etatsNeufs, type Simulation } from './simulation.ts'
import { Enregistreur, type ReleveTendances, releveNeuf } from './tendances.ts'

/** State of a run. Infinite numbers are texts, no number is null, missing fields are left out. */
export interface InstantaneMoteur {
  version: 1
  /** Simulated time, s. */
  t: number
  st: EtatsSim
  kpi: Kpi
  alarmes: Record<string, AlarmeSim>
  journal: EntreeJournal[]
  tendances: ReleveTendances
  /** When each alarm last ended, s. */
  finAlarme: Record<string, number>
}

const INFINI = '__inf__'
const MOINS_INFINI = '__-inf__'

/** A copy: later steps do not change it. */
export function exporterEtat(sim: Simulation): InstantaneMoteur {
  const { t, pas, prochain, series } = sim.tendances
  return encoder({
    version: 1,
    t: sim.t,
    st: sim.st,
    kpi: sim.kpi,
    alarmes: Object.fromEntries(sim.alarmes),
    journal: sim.journal,
    tendances: {
      t,
      series: Object.fromEntries(Object.entries(series).map(([cle, valeurs]) => [cle, valeurs.map(arrondir)])),
      pas,
      prochain,
    },
    finAlarme: Object.fromEntries(sim._finAlarme),
  }) as InstantaneMoteur
}

/** Six significant digits: more than a chart shows, and a third off a large file. */
const arrondir = (x: number | null) => (x === null || Number.isInteger(x) ? x : Number(x.toPrecision(6)))

/** False, and nothing changed, for what is no state of a run. Fields and records that it lacks start afresh. */
export function importerEtat(sim: Simulation, instantane: unknown): boolean {
  const s = decoder(instantane) as Fiche
  const { st } = estObjet(s) ? s : { st: null }
  if (!estObjet(s) || !estObjet(st) || !estObjet(st.n) || !estObjet(st.l) || !estObjet(st.e)) return false
  sim.t = 0
  sim.st = etatsNeufs()
  sim.construire()
  poser(sim.st.n, st.n)
  poser(sim.st.l, st.l)
  poser(sim.st.e, st.e)
  for (const cle of ['svc', 'o', 'gf'] as const)
    for (const [id, etat] of entrees(st[cle], estObjet)) sim.st[cle][id] = etat as never
  // the step counter starts again: no tee has mixed in the steps to come
  for (const id in sim.st.n) sim.etatNoeud(id).mel_pas = undefined

  sim.t = num(s.t, 0)
  sim.kpi = Object.assign(kpiNeuf(), estObjet(s.kpi) ? s.kpi : {})
  sim.alarmes = new Map(entrees<AlarmeSim>(s.alarmes, estObjet))
  sim._finAlarme = new Map(entrees<number>(s.finAlarme, (fin) => typeof fin === 'number'))
  sim.journal = Array.isArray(s.journal) ? s.journal.filter(estObjet).map((entree) => entree as never) : []
  if (s.tendances !== undefined && s.tendances !== null) sim._enregistreur = new Enregistreur(releve(s.tendances))
  sim.construire()
  return true
}

type Fiche = Record<string, unknown>

const entrees = <T>(table: unknown, valable: (valeur: unknown) => boolean): [string, T][] =>
  estObjet(table) ? (Object.entries(table).filter(([, valeur]) => valable(valeur)) as [string, T][]) : []

/** Lays the stored records over fresh ones; those of objects that are gone are left aside. */
function poser<T extends object>(neufs: Record<string, T>, stockes: Fiche): void {
  for (const id in neufs)
    if (Object.hasOwn(stockes, id) && estObjet(stockes[id])) Object.assign(neufs[id] as T, stockes[id])
}

function releve(tendances: unknown): ReleveTendances {
  const neuf = releveNeuf()
  if (!estObjet(tendances) || !Array.isArray(tendances.t) || !estObjet(tendances.series)) return neuf
  neuf.t = tendances.t
  Object.assign(neuf.series, Object.fromEntries(entrees(tendances.series, Array.isArray)))
  neuf.pas = Math.max(num(tendances.pas, neuf.pas), 1)
  neuf.prochain = num(tendances.prochain, 0)
  return neuf
}

function encoder(x: unknown): unknown {
  if (typeof x === 'number') return Number.isFinite(x) ? x : x > 0 ? INFINI : x < 0 ? MOINS_INFINI : null
  return copier(x, encoder)
}

function decoder(x: unknown): unknown {
  if (x === INFINI) return Number.POSITIVE_INFINITY
  return x === MOINS_INFINI ? Number.NEGATIVE_INFINITY : copier(x, decoder)
}

function copier(x: unknown, convertir: (y: unknown) => unknown): unknown {
  if (typeof x !== 'object' || x === null) return x
  if (Array.isArray(x)) return x.map(convertir)
  const copie: Fiche = {}
  for (const [cle, valeur] of Object.entries(x))
    if (valeur !== undefined && typeof valeur !== 'function' && cle !== '__proto__') copie[cle] = convertir(valeur)
  return copie
}
