import { nombreOuDefaut as num, type PhaseProduit, type ProduitSim } from '#sim/schema/index.ts'
import type { Composition, ProprietesProduit } from './etat/index.ts'
import { melangerQualite, qualiteDe } from './operations/index.ts'
import type { Simulation } from './simulation.ts'

const EAU: ProduitSim = { nom: '', rho: 1000, mu: 0.001, phase: 'liquide', couleur: '#38BDF8', pv: 2340 }

/** By phase: thermal conductivity, W/(m·K), and heat capacity, J/(kg·K), of a product that gives none. */
const THERMIQUE: Readonly<Record<PhaseProduit, { lam: number; cp: number }>> = {
  liquide: { lam: 0.55, cp: 3900 },
  boue: { lam: 0.5, cp: 3100 },
  solide: { lam: 0.2, cp: 1500 },
  unites: { lam: 0.3, cp: 2500 },
}

/** Properties of a product; an id that the catalogue lacks has those of water, under its own name. */
export function produit(sim: Simulation, id: string | undefined): ProprietesProduit {
  const fiche = (id && propre(sim.produits, id)) || propre(sim.produits, 'eau') || EAU
  const connu = sim._fiches.get(id ?? '')
  if (connu?.fiche === fiche) return connu.props
  const props = proprietes(id || 'eau', fiche)
  sim._fiches.set(id ?? '', { fiche, props })
  return props
}

function proprietes(id: string, fiche: ProduitSim): ProprietesProduit {
  const phase = (fiche.phase || 'liquide') as PhaseProduit
  const { lam, cp } = propre(THERMIQUE, phase) ?? THERMIQUE.liquide
  return {
    id,
    rho: num(fiche.rho, 1000),
    mu: num(fiche.mu, 0.001),
    phase,
    couleur: fiche.couleur || '#38BDF8',
    pv: num(fiche.pv, 2340),
    rho_vrac: num(fiche.rho_vrac, num(fiche.rho, 0) || 800),
    particules: num(fiche.particules_mm, 0),
    n: num(fiche.n, 1),
    K: num(fiche.K, 0),
    T: num(fiche.T, 20),
    lam: num(fiche.lambda, lam),
    cp: num(fiche.cp, cp),
    comp: compPure(id),
    pollution: fiche.pollution ?? null,
    gel_c: fiche.gel_c === undefined || fiche.gel_c === null ? undefined : num(fiche.gel_c, -0.5),
    qualite: undefined,
  }
}

/** How the journal names a product. */
export const nomProduit = (sim: Simulation, id: string | undefined): string =>
  (id && propre(sim.produits, id)?.nom) || id || '?'

/** An entry of a table that is read with words from files: "constructor" finds nothing. */
export function propre<T>(table: Readonly<Record<string, T>>, cle: string): T | undefined {
  return Object.hasOwn(table, cle) ? table[cle] : undefined
}

export const compPure = (id: string | undefined): Composition => ({ [id || 'eau']: 1 })

export const compDe = (props: ProprietesProduit | null | undefined): Readonly<Composition> =>
  props?.comp ?? compPure(props?.id)

/** Percentages as the user gives them, completed to 100 % by `reste`; null when they hold nothing. */
export function compDePourcents(pourcents: unknown, reste = 'eau'): Composition | null {
  if (typeof pourcents !== 'object' || pourcents === null) return null
  const comp: Composition = {}
  let somme = 0
  for (const [id, pct] of Object.entries(pourcents)) {
    const part = num(pct, 0) / 100
    if (!id || part <= 0) continue
    comp[id] = part
    somme += part
  }
  if (somme <= 0) return null
  if (somme < 1) comp[reste] = (propre(comp, reste) ?? 0) + 1 - somme
  else for (const id in comp) comp[id] = (comp[id] ?? 0) / somme
  return comp
}

/** Composition of a mixture in which B has the mass fraction f. */
function melangerComp(
  a: ProprietesProduit | null | undefined,
  b: ProprietesProduit | null | undefined,
  f: number,
): Composition {
  const compA = compDe(a)
  const compB = compDe(b)
  const comp: Composition = {}
  for (const id in compA) {
    const part = (compA[id] ?? 0) * (1 - f) + (propre(compB, id) ?? 0) * f
    if (part >= TRACE) comp[id] = part
  }
  for (const id in compB) {
    if (Object.hasOwn(compA, id)) continue
    const part = (compB[id] ?? 0) * f
    if (part >= TRACE) comp[id] = part
  }
  return comp
}

/** A smaller share is dropped. */
const TRACE = 1e-7

/** The density that relates mass to volume in a tank, kg/m³: solids and units fill by their bulk density. */
export function rhoApparent(props: ProprietesProduit | null | undefined): number {
  if (!props) return 1000
  const { phase, rho_vrac, rho } = props
  return ((phase === 'solide' || phase === 'unites') && rho_vrac) || rho || 1000
}

/** What results when `mB` kg of B are added to `mA` kg of A. */
export function melange(
  A: ProprietesProduit | null | undefined,
  mA: number,
  B: ProprietesProduit,
  mB: number,
): ProprietesProduit {
  if (!A || (!(mA > 1e-9) && mB > 0)) return B
  if (!(mB > 0) || A === B || memesValeurs(A, B)) return A
  const f = mB / (mA + mB)
  const chaleurA = mA * A.cp
  const chaleurB = mB * B.cp
  const nA = A.K > 0 ? A.n : 1
  const nB = B.K > 0 ? B.n : 1
  const newtonien = nA === 1 && nB === 1
  return {
    ...(f > 0.5 ? B : A),
    comp: melangerComp(A, B, f),
    qualite: A.qualite || B.qualite || A.pollution || B.pollution ? qualiteMelangee(A, mA, B, mB) : undefined,
    rho: A.rho * (1 - f) + B.rho * f,
    mu: moyenneLog(A.mu, B.mu, f),
    n: newtonien ? 1 : nA * (1 - f) + nB * f,
    K: newtonien ? 0 : moyenneLog(A.K > 0 ? A.K : A.mu, B.K > 0 ? B.K : B.mu, f),
    T: (chaleurA * A.T + chaleurB * B.T) / Math.max(chaleurA + chaleurB, 1e-12),
    cp: A.cp * (1 - f) + B.cp * f,
  }
}

const qualiteMelangee = (A: ProprietesProduit, mA: number, B: ProprietesProduit, mB: number) =>
  melangerQualite(qualiteDe(A), mA, qualiteDe(B), mB) ?? undefined

const moyenneLog = (a: number, b: number, f: number) =>
  a === b ? a : Math.exp((1 - f) * Math.log(Math.max(a, 1e-6)) + f * Math.log(Math.max(b, 1e-6)))

/** A plant that runs steadily mixes the same product at every step: no new record for that. */
function memesValeurs(A: ProprietesProduit, B: ProprietesProduit): boolean {
  return (
    A.T === B.T &&
    A.rho === B.rho &&
    A.id === B.id &&
    A.mu === B.mu &&
    A.n === B.n &&
    A.K === B.K &&
    A.cp === B.cp &&
    A.phase === B.phase &&
    A.couleur === B.couleur &&
    A.pv === B.pv &&
    memesParts(A.qualite, B.qualite) &&
    memesParts(A.pollution, B.pollution) &&
    memesParts(A.comp, B.comp)
  )
}

/** By value: a run that was restored holds copies of what it shared before. */
function memesParts(a: Readonly<Composition> | null | undefined, b: typeof a): boolean {
  if (a === b || !a || !b) return a === b
  for (const id in a) if (a[id] !== propre(b, id)) return false
  for (const id in b) if (!Object.hasOwn(a, id)) return false
  return true
}
