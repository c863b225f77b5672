/** Heads that the nodes offer and oppose, in m of their liquid above the datum of the elevation. */
import {
  borner,
  type NoeudAppareil,
  type NoeudCuve,
  type NoeudSim,
  nombreOuDefaut as num,
  taille,
} from '#sim/schema/index.ts'
import { G } from '../constantes.ts'
import type { EtatNoeud, ProprietesProduit } from '../etat/index.ts'
import { tamponSortieMax } from '../operations/index.ts'
import { rhoApparent } from '../produits.ts'
import { type NoeudLie, noeudLie } from '../reseau.ts'
import type { Simulation } from '../simulation.ts'
import { niveauDepuisVolume, volumeA } from './cuves.ts'
import { estEnCharge } from './passants.ts'
import { port } from './ports.ts'

/** Stands for an unlimited mass, kg. */
const SANS_LIMITE = 1e12
/** What rounding leaves in an emptied node, kg: a tee must not count on it. */
const POUSSIERE = 1e-6

export interface ChargeSortie {
  /** Head at the outlet, m. */
  H: number
  /** Mass that may leave, kg. */
  dispo: number
  /** Elevation of the liquid surface and of the outlet, m. */
  zliq: number
  zport: number
  /** A pass-through node. */
  passe: boolean
}

export interface ChargeEntree {
  /** Head to overcome, m. */
  H: number
  /** The inlet is under the liquid, of which `dispo` kg could flow back. */
  noye: boolean
  dispo: number
  passe: boolean
}

/** What the solver keeps of a node between two looks at it; the two records are written again each time. */
export interface ChargesNoeud {
  /** Elevations of the base, the middle and the ports, m: they follow the drawing, as the routes of the lines do. */
  z0: number
  zMilieu: number
  zEntree: number
  zSortie: number
  parLeFond: boolean
  /** Tank: contents for which the surface holds, and its elevation. */
  m: number
  props: ProprietesProduit | null
  surface: number
  sortie: ChargeSortie
  entree: ChargeEntree
}

export function chargesNeuves(noeud: NoeudSim): ChargesNoeud {
  const z0 = num(noeud.props.z_base_m, 0)
  const sortie = port(noeud, 'out')
  return {
    z0,
    zMilieu: z0 + taille(noeud).h / 2,
    zEntree: port(noeud, 'in').z,
    zSortie: sortie.z,
    parLeFond: sortie.dir === 'b',
    m: 0,
    props: null,
    surface: 0,
    sortie: { H: 0, dispo: 0, zliq: 0, zport: 0, passe: false },
    entree: { H: 0, noye: false, dispo: 0, passe: false },
  }
}

/** Head and mass that a node offers at its outlet. Read it at once: the next call for the node writes it again. */
export const chargeSortie = (sim: Simulation, noeud: NoeudSim): ChargeSortie => offrir(noeudLie(sim, noeud.id))

/** Head that a node opposes at its inlet; as above. */
export const chargeEntree = (sim: Simulation, noeud: NoeudSim): ChargeEntree => opposer(noeudLie(sim, noeud.id))

export function offrir({ noeud, etat, charges: c }: NoeudLie): ChargeSortie {
  const s = c.sortie
  s.zport = s.zliq = c.zSortie
  s.passe = false
  switch (noeud.genre) {
    case 'cuve':
      s.zliq = surface(c, noeud, etat)
      s.H = s.zliq + etat.Pg / (etat.props.rho * G)
      s.dispo = c.parLeFond ? etat.m : masseAuDessus(noeud, etat, c.zSortie - c.z0)
      break
    case 'source': {
      const restant = etat.restant ?? 0
      s.zliq = c.zMilieu
      s.H = s.zliq + (num(noeud.props.p_bar, 0) * 1e5) / (etat.props.rho * G)
      s.dispo = noeud.props.marche !== false ? Math.min(restant, SANS_LIMITE) : 0
      break
    }
    case 'operation':
      s.passe = estEnCharge(noeud)
      s.dispo = s.passe ? SANS_LIMITE : etat.m_out
      s.H = s.passe
        ? (etat.H ?? c.z0) - chuteDePression(noeud, etat)
        : c.zSortie + 0.5 * borner(etat.m_out / (tamponSortieMax(noeud) || 1), 0, 1)
      break
    case 'jonction':
      s.passe = true
      s.zport = s.zliq = c.z0
      s.H = etat.H ?? c.z0
      s.dispo = SANS_LIMITE
      break
    default:
      s.H = s.zport = s.zliq = c.z0
      s.dispo = 0
  }
  if (s.dispo <= POUSSIERE) s.dispo = 0
  return s
}

export function opposer({ noeud, etat, charges: c }: NoeudLie): ChargeEntree {
  const e = c.entree
  e.passe = noeud.genre === 'jonction' || estEnCharge(noeud)
  e.noye = e.passe
  e.dispo = e.passe ? SANS_LIMITE : 0
  if (e.passe) e.H = etat.H ?? (noeud.genre === 'jonction' ? c.z0 : c.zEntree)
  else if (noeud.genre !== 'cuve')
    e.H = c.zEntree // the liquid falls freely into it
  else {
    const niveau = surface(c, noeud, etat)
    e.H = Math.max(c.zEntree, niveau) + etat.Pg / (etat.props.rho * G)
    e.noye = niveau > c.zEntree + 0.01
    if (e.noye) e.dispo = masseAuDessus(noeud, etat, c.zEntree - c.z0)
  }
  return e
}

function surface(c: ChargesNoeud, cuve: NoeudCuve, { m, props }: EtatNoeud): number {
  if (c.m === m && c.props === props) return c.surface
  c.m = m
  c.props = props
  c.surface = c.z0 + niveauDepuisVolume(cuve, m / rhoApparent(props))
  return c.surface
}

const masseAuDessus = (cuve: NoeudCuve, { m, props }: EtatNoeud, hauteur: number) =>
  Math.max(0, m - volumeA(cuve, hauteur) * rhoApparent(props))

/** Head lost in an in-line unit at the flow that passes it now, m. */
export const dpOperation = (sim: Simulation, noeud: NoeudAppareil): number =>
  chuteDePression(noeud, sim.etatNoeud(noeud.id))

const chuteDePression = (noeud: NoeudAppareil, { props, Qpasse }: EtatNoeud) => chuteA(noeud, props.rho, Qpasse)

/** Head lost in an in-line unit at Q m³/s: the nominal drop at its capacity, growing with the square, m. */
export function chuteA({ props }: NoeudAppareil, rho: number, Q: number): number {
  const capacite = (num(props.cap_max_kgh, 1000) * Math.max(1, num(props.n_unites, 1))) / 3600 / rho
  const part = Q / Math.max(1e-6, capacite)
  return ((num(props.dp_nominal_bar, 1) * 1e5) / (rho * G)) * part * Math.abs(part)
}
