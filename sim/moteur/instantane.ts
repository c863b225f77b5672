/** Saves a run as plain JSON data and takes it up again. */
import { estObjet } from '#commun/index.ts'
import { nombreOuDefaut as num } from '#sim/schema/index.ts'
import { type AlarmeSim, type EntreeJournal, reprendreAlarmes } from './alarmes.ts'
import type { ProprietesProduit } from './etat/index.ts'
import { type Kpi, kpiNeuf } from './kpi.ts'
import { produit } from './produits.ts'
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

/** False, and nothing changed, for what is no state of a run. What it lacks, or holds in another type, starts afresh. */
export function importerEtat(sim: Simulation, instantane: unknown): boolean {
  const s = decoder(instantane) as Fiche
  const { st } = estObjet(s) ? s : { st: null }
  if (!estObjet(s) || !estObjet(st) || !estObjet(st.n) || !estObjet(st.l) || !estObjet(st.e)) return false
  sim.t = 0
  sim.st = etatsNeufs()
  sim.construire()
  // the states of objects that are gone are left aside
  for (const cle of ['n', 'l', 'e'] as const)
    for (const [id, etat] of entrees<Fiche>(st[cle], estObjet)) {
      const neuf = sim.st[cle][id]
      if (neuf) poser(neuf, completerProduits(sim, etat))
    }
  for (const [id, etat] of entrees<Fiche>(st.svc, estObjet)) sim.st.svc[id] = poser({ dp: 0 }, etat)
  for (const [id, etat] of entrees<Fiche>(st.o, estObjet))
    sim.st.o[id] = poser({ debut: null, fin: null, depasse: false }, etat)
  for (const [id, etat] of entrees<Fiche>(st.gf, (etat) => estObjet(etat) && estObjet(etat.actives)))
    sim.st.gf[id] = poser({ actives: {}, dcy: false, franchies: 0 }, etat)
  // the step counter starts again: no tee has mixed in the steps to come
  for (const id in sim.st.n) sim.etatNoeud(id).mel_pas = undefined

  sim.t = num(s.t, 0)
  sim.kpi = Object.assign(kpiNeuf(), Object.fromEntries(entrees(s.kpi, estChiffreCle)))
  reprendreAlarmes(sim, entrees<AlarmeSim>(s.alarmes, estMessage))
  sim._finAlarme = new Map(entrees<number>(s.finAlarme, (fin) => typeof fin === 'number'))
  sim.journal = Array.isArray(s.journal) ? s.journal.filter(estMessage) : []
  if (s.tendances !== undefined && s.tendances !== null) sim._enregistreur = new Enregistreur(releve(s.tendances))
  sim.construire()
  return true
}

type Fiche = Record<string, unknown>

const entrees = <T>(table: unknown, valable: (valeur: unknown, cle: string) => boolean): [string, T][] =>
  estObjet(table) ? (Object.entries(table).filter(([cle, valeur]) => valable(valeur, cle)) as [string, T][]) : []

const estChiffreCle = (valeur: unknown, cle: string) =>
  cle === 'rejets' || cle === 'combustibles' ? estObjet(valeur) : typeof valeur === 'number'

const estMessage = (x: unknown) => estObjet(x) && typeof x.gabarit === 'string' && typeof x.t === 'number'

/** Lays a stored record over a fresh one. A field that has a value there keeps its type. */
function poser<T extends object>(neuf: T, stocke: Fiche): T {
  const champs = neuf as Fiche
  for (const [cle, valeur] of Object.entries(stocke)) {
    const avant = champs[cle] ?? null
    if (avant === null || (valeur !== null && typeof valeur === typeof avant)) champs[cle] = valeur
  }
  return neuf
}

/** One missing density would spread through the whole plant: the catalogue gives what a product record lacks. */
function completerProduits(sim: Simulation, etat: Fiche): Fiche {
  for (const cle of ['props', 'props_out', 'props_suivi', 'props_recolte']) {
    const props = etat[cle]
    if (!estObjet(props)) delete etat[cle]
    else {
      const base = produit(sim, typeof props.id === 'string' ? props.id : undefined)
      etat[cle] = poser<ProprietesProduit>({ ...base, pollution: null }, props)
    }
  }
  return etat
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
