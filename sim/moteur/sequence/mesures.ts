/** What conditions of charts, recipes, pumps and valves can measure. */
import { type GrandeurMesuree, type Mesure, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import type { EtatLigne, EtatNoeud, ProprietesProduit } from '../etat/index.ts'
import { compDe, propre } from '../produits.ts'
import { type Simulation, tag } from '../simulation.ts'
import { deduirePour } from './deductions.ts'

/** A measured object. Its records are live: look it up once, read it at every step. */
export interface ContexteMesure {
  /** Of a machine only the outlet can be measured. */
  genre: 'cuve' | 'noeud' | 'appareil' | 'ligne'
  /** State of a tank or another node that has contents. */
  s: EtatNoeud | null
  sl: EtatLigne | null
  /** Where a product leaves: the machine, or the node at the start of the line. */
  origine: EtatNoeud | null
}

type Lecture = (contexte: ContexteMesure, condition: Mesure, sim: Simulation) => number | null

/** The quantities in the order of their choice lists; null when the object has no such quantity. */
export const GRANDEURS_COND: Readonly<Record<GrandeurMesuree, Lecture>> = {
  temperature: (contexte) => (contexte.genre === 'appareil' ? contexte.origine?.T_sortie : null) ?? lu(contexte).T,
  niveau: ({ s }) => s?.niveau_pct ?? null,
  masse: ({ s }) => s?.m ?? null,
  viscosite: (contexte) => lu(contexte).mu * 1000,
  masse_volumique: (contexte) => lu(contexte).rho,
  debit: ({ sl }) => sl && Math.abs(sl.Q) * 3600,
  concentration: (contexte, { produit }) => 100 * (propre(compDe(lu(contexte)), produit ?? '') ?? 0),
  extrait: ({ s }) => s?.ferm?.S ?? null,
  alcool: ({ s }) => s?.ferm?.abv ?? null,
  diacetyle: ({ s }) => (s?.ferm?.fini ? s.ferm.vdk : null),
  brix: (contexte) => 100 * (propre(compDe(lu(contexte)), 'sucres') ?? 0),
  solides: (contexte, _, sim) => pctSolides(sim, lu(contexte)),
}

const UNITES: Readonly<Record<GrandeurMesuree, string>> = {
  temperature: 'T (°C)',
  niveau: txSim('% niv.', '% level'),
  masse: 'kg',
  viscosite: 'mPa·s',
  masse_volumique: 'kg/m³',
  debit: 'm³/h',
  concentration: '%',
  extrait: '°P',
  alcool: '% vol.',
  diacetyle: 'VDK (mg/L)',
  brix: '°Bx',
  solides: txSim('% MS', '% DM'),
}

/** How the journal names a quantity. */
export const libelleGrandeur = (grandeur: string | undefined): string =>
  (grandeur && propre(UNITES, grandeur)) || grandeur || '?'

/** The present value; null when the object is gone or has no such quantity. */
export function mesurer(sim: Simulation, condition: Mesure): number | null {
  const contexte = mesureCondition(sim, condition)
  const lire = propre(GRANDEURS_COND, condition.grandeur ?? '')
  const valeur = contexte && lire ? lire(contexte, condition, sim) : null
  return valeur !== null && Number.isFinite(valeur) ? valeur : null
}

/** The object that a condition names; null when it has no state. */
export const mesureCondition = (sim: Simulation, { objet, cuve }: Mesure): ContexteMesure | null =>
  deduirePour(sim, 'contextes', objet || cuve || '', reperer)

function reperer(sim: Simulation, id: string): ContexteMesure | null {
  const noeud = sim.noeud(id)
  const s = sim.st.n[id]
  if (noeud && s) {
    if (noeud.genre === 'operation') return { genre: 'appareil', s: null, sl: null, origine: s }
    return { genre: noeud.genre === 'cuve' ? 'cuve' : 'noeud', s, sl: null, origine: null }
  }
  const ligne = sim.ligne(id)
  const sl = sim.st.l[id]
  return ligne && sl ? { genre: 'ligne', s: null, sl, origine: sim.st.n[ligne.de.noeud] ?? null } : null
}

/** The product that is measured: a line that carries nothing yet shows what will enter it. */
function lu({ s, sl, origine }: ContexteMesure): ProprietesProduit {
  return (s?.props ?? sl?.props ?? origine?.props_out) as ProprietesProduit
}

/** Dry matter, % by mass. */
export function pctSolides(sim: Simulation, props: ProprietesProduit): number {
  const comp = compDe(props)
  let somme = 0
  for (const id in comp) {
    const fiche = propre(sim.produits, id)
    somme += (comp[id] ?? 0) * num(fiche?.solides_pct, fiche?.phase === 'solide' ? 100 : 0)
  }
  return somme
}

/** Display tag of the node or line with that id. */
export const tagObjet = (sim: Simulation, id: string | undefined): string => tag(sim.noeud(id) ?? sim.ligne(id))
