/** Counts the batches that reach the tanks of a cascade: "4 brews = 1 fermenter". */
import {
  amontDe,
  cascadePrete,
  deduirePour,
  type EntreeCascade,
  type EtatCascade,
  journaliser,
  lignesNoeud,
  masseNoeud,
  propre,
  reglagesCascade,
  retientSonArrivee,
  type Simulation,
  table,
  tag,
  vientEncore,
} from '#sim/moteur/index.ts'
import { type NoeudCuve, type NoeudSim, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { lotsParCuve, modeTampon, tagCascade } from './reglages.ts'

const RECU_TAMPON = txSim(
  'Cuve tampon %s : lot reçu (%s kg) ; elle garde %s lot(s) en attente.',
  'Buffer tank %s: batch received (%s kg); it holds %s batch(es) waiting.',
)
const RECU = txSim('%s : lot %s/%s reçu (%s kg) depuis %s.', '%s: batch %s/%s received (%s kg) from %s.')
const COMPLETE = txSim(
  '%s a reçu ses %s lots : la cascade de %s passe à la cuve suivante.',
  '%s has received its %s batches: the cascade of %s moves to the next tank.',
)
const LIBRE = txSim(
  '%s est de nouveau libre : elle reprend son tour dans la cascade de %s.',
  '%s is free again: it takes its turn again in the cascade of %s.',
)

/** Batches of a tank; a part of one when it was shared. */
type CompteLots = NonNullable<EtatCascade['cuves']>[string]

/** Fractions of a batch may miss the whole by so much. */
const PRES = 1e-6

export function lotsCuve(r: EtatCascade, id: string): CompteLots {
  r.cuves ??= table()
  const compte = propre(r.cuves, id) ?? { lots: 0, complet: false }
  r.cuves[id] = compte
  return compte
}

/** Follows what came to the tee in the last `ecoule` s. A batch is over when nothing has come for a while. */
export function compterLots(
  sim: Simulation,
  piquage: NoeudSim,
  r: EtatCascade,
  entrees: readonly EntreeCascade[],
  tampon: EntreeCascade | null,
  ecoule: number,
): void {
  const N = lotsParCuve(piquage)
  if (!N) return
  for (const { c } of entrees) suivreCuve(sim, piquage, r, c, N)
  if (ecoule <= 0) return
  const dest = [...entrees, ...(tampon ? [tampon] : [])].find(({ l }) => l.id === r.actif)?.c.id ?? null
  r.lot ??= { en_cours: false, m: 0, parts: table(), dernier: sim.t }
  const { lot } = r
  const arrive = arrivee(sim, piquage, tampon) * ecoule
  if (arrive > 1e-6) {
    if (!lot.en_cours) Object.assign(lot, { en_cours: true, m: 0, vu: 0, parts: table(), debut: sim.t })
    lot.m += arrive
    if (dest) lot.parts[dest] = (lot.parts[dest] ?? 0) + arrive
  }
  if (vientEncore(lot.m, lot.vu)) {
    lot.dernier = sim.t
    lot.vu = lot.m
    lot.dest = dest
  } else if (!dest)
    lot.dernier += ecoule // the brew is held back, not over
  else if (lot.en_cours && sim.t - lot.dernier >= pause(piquage) - 1e-9) {
    lot.en_cours = false
    if (lot.m > 1) finirLot(sim, piquage, r, tampon, N)
  }
  if (tampon && dest && dest !== tampon.c.id) suivreReprise(sim, piquage, r, tampon, dest, ecoule)
}

/** Stop of the arrival that ends a batch, s. */
const pause = (piquage: NoeudSim) => Math.max(num(reglagesCascade(piquage).cascade_pause_lot_min, 10), 0.1) * 60

/** What arrives, the return from the buffer tank left out, kg/s. */
function arrivee(sim: Simulation, piquage: NoeudSim, tampon: EntreeCascade | null): number {
  let debit = 0
  for (const { id, de } of lignesNoeud(sim, piquage.id).arrivees)
    if (de.noeud !== tampon?.c.id) debit += Math.max(sim.st.l[id]?.mdot_aval ?? 0, 0)
  return debit
}

/** Batches follow the contents of the buffer tank into the tank that it refills. */
function suivreReprise(
  sim: Simulation,
  piquage: NoeudSim,
  r: EtatCascade,
  { c: tampon }: EntreeCascade,
  dest: string,
  ecoule: number,
): void {
  if (r.mode !== 'reprise' || !r.rep) return
  let rendu = 0
  for (const { id, de } of lignesNoeud(sim, piquage.id).arrivees)
    if (de.noeud === tampon.id) rendu += Math.max(sim.st.l[id]?.mdot ?? 0, 0) * ecoule
  const garde = lotsCuve(r, tampon.id)
  const lots = Math.min(garde.lots, (r.rep.lots0 * rendu) / Math.max(r.rep.m0, 1e-9))
  garde.lots -= lots
  lotsCuve(r, dest).lots += lots
}

/** Credits a batch to the tanks that received it. */
function finirLot(sim: Simulation, piquage: NoeudSim, r: EtatCascade, tampon: EntreeCascade | null, N: number): void {
  const { m = 0, parts = {} } = r.lot ?? {}
  r.nb_lots = (r.nb_lots ?? 0) + 1
  r.m_lots = (r.m_lots ?? 0) + m
  let principale: string | null = null
  for (const id in parts) {
    lotsCuve(r, id).lots += (parts[id] ?? 0) / m
    if (principale === null || (parts[id] ?? 0) > (parts[principale] ?? 0)) principale = id
  }
  const cuve = sim.noeud(principale)
  if (!cuve) return
  const { lots } = lotsCuve(r, cuve.id)
  const masse = sim.fmtN(m, 0)
  if (cuve.id === tampon?.c.id) journaliser(sim, 'ok', cuve.id, RECU_TAMPON, [tag(cuve), masse, sim.fmtN(lots, 1)])
  else
    journaliser(sim, 'ok', cuve.id, RECU, [
      tagCascade(piquage, cuve),
      Math.max(entiers(lots, N), 1),
      N,
      masse,
      tag(piquage),
    ])
}

const entiers = (lots: number, N: number) => Math.min(N, Math.floor(lots + PRES))

/**
 * A tank with all its batches leaves the cascade until it has been at work and is free again, or has been emptied.
 * One that had to leave before, because it was full, begins anew too.
 */
function suivreCuve(sim: Simulation, piquage: NoeudSim, r: EtatCascade, cuve: NoeudSim, N: number): void {
  const compte = lotsCuve(r, cuve.id)
  if (!compte.complet && compte.lots >= N - PRES) {
    compte.complet = true
    compte.vu_occupee = false
    compte.t_complet = sim.t
    journaliser(sim, 'ok', cuve.id, COMPLETE, [tagCascade(piquage, cuve), N, tag(piquage)])
  }
  if (compte.lots <= 0) return
  const { complet } = compte
  if (!cascadePrete(sim, cuve, 'sortie', !complet)) compte.vu_occupee = true
  const libre = compte.vu_occupee && cascadePrete(sim, cuve, 'sortie', false)
  if (!libre && !(complet && estVide(sim, cuve))) return
  compte.lots = 0
  compte.complet = compte.vu_occupee = false
  if (complet) journaliser(sim, 'ok', cuve.id, LIBRE, [tagCascade(piquage, cuve), tag(piquage)])
}

const estVide = (sim: Simulation, noeud: NoeudSim) =>
  noeud.genre === 'cuve' && sim.etatNoeud(noeud.id).niveau_pct <= num(noeud.props.cycle_vide_pct, 2)

/** The tank may take its turn, or keep it. */
export const cuveLibre = (sim: Simulation, piquage: NoeudSim, cuve: NoeudSim, garde: boolean): boolean =>
  !(lotsParCuve(piquage) && compteActuel(sim, piquage, cuve).complet) && cascadePrete(sim, cuve, 'sortie', garde)

const compteActuel = (sim: Simulation, piquage: NoeudSim, cuve: NoeudSim): CompteLots => {
  const r = sim.etatNoeud(piquage.id).cascade_sortie
  return r ? lotsCuve(r, cuve.id) : { lots: 0, complet: false }
}

/** Nodes from which a tank is fed, each once. */
export const piquagesCascade = (sim: Simulation, cuve: NoeudSim): NoeudSim[] =>
  deduirePour(sim, 'piquages', cuve.id, piquagesDe)

const piquagesDe = (sim: Simulation, id: string) =>
  [...new Set(lignesNoeud(sim, id).arrivees.map(({ de }) => de.noeud))].flatMap((amont) => sim.noeud(amont) ?? [])

/** The tee that counts the batches of this tank; null when none does. */
function piquageQuiCompte(sim: Simulation, cuve: NoeudSim): NoeudSim | null {
  const compte = (piquage: NoeudSim) => {
    const { cascade_sorties, cascade_tampon } = reglagesCascade(piquage)
    return Boolean(cascade_sorties) && lotsParCuve(piquage) > 0 && !(modeTampon(piquage) && cascade_tampon === cuve.id)
  }
  return piquagesCascade(sim, cuve).find(compte) ?? null
}

/** The tank still waits for batches; a pause then does not end its filling. */
export function cascadeRetient(sim: Simulation, cuve: NoeudCuve): boolean {
  const piquage = piquageQuiCompte(sim, cuve)
  if (!piquage || compteActuel(sim, piquage, cuve).complet) return false
  return !retientSonArrivee(sim, cuve) && !campagneFinie(sim, piquage)
}

/** Nothing more can come: the feeds are used up, and what is left on the way is no batch. */
function campagneFinie(sim: Simulation, piquage: NoeudSim): boolean {
  const { nb_lots = 0, m_lots = 0 } = sim.etatNoeud(piquage.id).cascade_sortie ?? {}
  if (!nb_lots) return false
  let reste = 0
  for (const id of deduirePour(sim, 'amont des cascades', piquage.id, toutAmont)) {
    if ((sim.etatNoeud(id).restant ?? 0) > 0.001) return false // a source, switched off or not
    reste += masseNoeud(sim, id)
  }
  return reste < (0.1 * m_lots) / nb_lots
}

const toutAmont = (sim: Simulation, id: string) => amontDe(sim, [id])

/** The tank received all its batches since its recipe step began. */
export function cascadeLotsRecus(sim: Simulation, cuve: NoeudCuve): boolean {
  const piquage = piquageQuiCompte(sim, cuve)
  const { rec } = sim.etatNoeud(cuve.id)
  if (!piquage || !rec) return false
  const { complet, t_complet = 0 } = compteActuel(sim, piquage, cuve)
  return complet && t_complet >= rec.t0
}

/** Batch to show at a tank, of how many; null when nobody counts. */
export function lotAffiche(
  sim: Simulation,
  cuve: NoeudSim,
): { n: number; N: number; complet: boolean; piquage: NoeudSim } | null {
  const piquage = piquageQuiCompte(sim, cuve)
  if (!piquage) return null
  const N = lotsParCuve(piquage)
  const { lots, complet } = compteActuel(sim, piquage, cuve)
  const { lot } = sim.etatNoeud(piquage.id).cascade_sortie ?? {}
  const arrive = !complet && lot?.en_cours && lot.m > 1 && lot.dest === cuve.id
  return { n: Math.min(N, entiers(lots, N) + (arrive ? 1 : 0)), N, complet, piquage }
}
