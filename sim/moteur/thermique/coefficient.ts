/** Overall heat transfer coefficient of a plate, tubular or scraped-surface exchanger. */
import { type NoeudAppareil, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme } from '../alarmes.ts'
import type { ProprietesProduit } from '../etat/index.ts'
import { FLUIDES } from '../fluides.ts'
import { frottement } from '../hydraulique/pertes.ts'
import { type Simulation, tag } from '../simulation.ts'
import type { CircuitService } from './circuits.ts'

const LENT = txSim(
  "%s : le produit passe à %s m/s entre les plaques (0,3 à 0,8 m/s usuels) : l'échange est faible et l'appareil s'encrasse vite.",
  '%s: the product passes at %s m/s between the plates (0.3 to 0.8 m/s is usual): the exchange is weak and the unit fouls quickly.',
)

/** A liquid on one side of the wall. */
interface Liquide {
  rho: number
  mu: number
  cp: number
  lam: number
}

/** Channel: hydraulic diameter, section, length; m, m², m. */
interface Canal {
  D: number
  S: number
  L: number
}

interface Film {
  v: number
  Re: number
  Pr: number
  /** W/(m²·K) */
  h: number
}

/** Film coefficient of condensing steam, W/(m²·K). */
const H_VAPEUR = 10000
/** Fouling of the service side, m²·K/W. */
const ENCRASSEMENT = { vapeur: 0.00005, liquide: 0.0001 }
/** Stainless steel, W/(m·K). */
const LAMBDA_PAROI = 16

/** W/(m²·K), for `debit` kg/s of product and `service` kg/s of service fluid. The fouling grows with running time. */
export function coefEchange(
  sim: Simulation,
  noeud: NoeudAppareil,
  props: ProprietesProduit,
  debit: number,
  c: CircuitService | null,
  service: number,
  dt: number,
): number {
  const etat = sim.etatNoeud(noeud.id)
  const { type_echangeur = 'plaques', encrassement_m2kw, encrassement_croissance } = noeud.props
  // An unset or unknown type counts as plates here, and `canaux` falls through to the same choice;
  // both must agree, or a film formula would get the channel of another type.
  const plaques = type_echangeur !== 'tubulaire' && type_echangeur !== 'raclee'
  const { produit: cote, service: autre } = canaux(noeud)
  // `filmRacle` divides by this viscosity without a floor of its own, so the 1e-5 set here is what
  // keeps its Reynolds number finite.
  const liquide = { rho: props.rho, mu: Math.max(props.mu, 1e-5), cp: props.cp, lam: props.lam }
  // A stopped product is computed with a trickle, so velocity and films stay above zero; fouling
  // and the alarm below test the real `debit` instead.
  const m = Math.max(debit, 1e-6)
  const p =
    type_echangeur === 'raclee'
      ? filmRacle(noeud, cote, liquide, m)
      : plaques
        ? filmPlaques(cote, liquide, m)
        : filmTube(cote, liquide, m)
  const fluide = c?.fluide ?? FLUIDES.eau
  const ms = Math.max(service, 1e-6)
  const s = c?.vap
    ? { v: 0, Re: 0, Pr: 0, h: H_VAPEUR }
    : plaques
      ? filmPlaques(autre, fluide, ms)
      : filmTube(autre, fluide, ms)

  // The growth is given per hour of running, so 0.0001 over a step of 36 s adds 0.000001. The sum
  // stays in the node's state, so a second call in the same step would count it twice.
  if (debit > 1e-6) etat.encr += (Math.max(num(encrassement_croissance, 0), 0) * dt) / 3600
  const depot = Math.max(num(encrassement_m2kw, 0.0001), 0) + etat.encr
  const Rf = depot + (c?.vap ? ENCRASSEMENT.vapeur : ENCRASSEMENT.liquide)
  const paroi = (plaques ? 0.0006 : 0.0015) / LAMBDA_PAROI
  // Resistances in series, m²·K/W. With plates, a product film of 5000, steam and fouling of
  // 0.0001 as set: 0.0002 + 0.0000375 + 0.0001 + 0.00015 = 0.0004875, so U is about 2050.
  const U = 1 / (1 / p.h + paroi + 1 / s.h + Rf)
  const f = frottement(Math.max(p.Re, 1), 1.5e-6, cote.D) * (plaques ? 4 : 1)
  const dp_bar = (((f * cote.L) / cote.D) * props.rho * p.v ** 2) / 2 / 1e5
  etat.ech = { v_p: p.v, Re_p: p.Re, Pr_p: p.Pr, h_p: p.h, v_s: s.v, Re_s: s.Re, h_s: s.h, U, Rf, dp_bar }
  if (plaques && debit > 1e-4 && p.v > 0 && p.v < 0.1)
    alarme(sim, 'ech_lent', 'info', noeud.id, LENT, [tag(noeud), sim.fmtN(p.v, 2)])
  return U
}

/** A size given in mm; the floor keeps divisions by it finite. */
const metres = (mm: unknown, defaut: number) => Math.max(num(mm, defaut), 0.1) / 1000

/** Channels on both sides of the wall. */
function canaux({ props }: NoeudAppareil): { produit: Canal; service: Canal } {
  const A = Math.max(num(props.A_m2, 2), 0.01)
  if (props.type_echangeur === 'tubulaire') {
    const d = metres(props.d_tube_mm, 23)
    const n = Math.max(1, Math.round(num(props.n_tubes, 7)))
    const S = (n * Math.PI * d ** 2) / 4
    // The length follows from the area, so more tubes make a shorter unit: 2 m² in 7 tubes of 23
    // mm gives 3.95 m.
    const L = A / (Math.PI * d * n)
    return { produit: { D: d, S, L }, service: { D: 0.025, S: 2 * S, L } }
  }
  if (props.type_echangeur === 'raclee') {
    const D = metres(props.d_cylindre_mm, 150)
    const L = A / (Math.PI * D)
    // Ring between rotor and cylinder: at 150 mm the rotor has 112.5 mm, which leaves 0.0077 m²
    // and a hydraulic diameter of 37.5 mm.
    const S = (Math.PI / 4) * (D ** 2 - (ROTOR * D) ** 2)
    return { produit: { D: (1 - ROTOR) * D, S, L }, service: { D: 0.02, S: Math.PI * D * 0.02, L } }
  }
  const passes = Math.max(1, Math.round(num(props.passes, 1)))
  const ecart = metres(props.ecart_mm, 3)
  const largeur = Math.max(num(props.largeur_plaque_m, 0.4), 0.001)
  const plaque = Math.max(num(props.surface_plaque_m2, 0.5), 0.0001)
  // Channels side by side on one side of the plates, not rounded but at least one. 2 m² of 0.5 m²
  // plates make 4 plates, so 2 channels in one pass; two passes halve the section and double the
  // length.
  const parPasse = Math.max(1, A / plaque / 2 / passes)
  const canal = { D: 2 * ecart, S: parPasse * ecart * largeur, L: (plaque / largeur) * passes }
  return { produit: canal, service: canal }
}

/** Diameter of the rotor of a scraped-surface exchanger, part of that of its cylinder. */
const ROTOR = 0.75

function ecoulement({ D, S }: Canal, { rho, mu, cp, lam }: Liquide, debit: number) {
  const v = debit / Math.max(rho * S, 1e-12)
  return { v, Re: (rho * v * D) / Math.max(mu, 1e-6), Pr: (cp * mu) / Math.max(lam, 0.001) }
}

function filmPlaques(canal: Canal, liquide: Liquide, debit: number): Film {
  const { v, Re, Pr } = ecoulement(canal, liquide, debit)
  // The floor of 3.8 takes over when the flow nearly stops. At Re 1000 and Pr 7, Nu is about 56.
  const Nu = Math.max(0.3 * Math.max(Re, 0.001) ** 0.663 * Pr ** (1 / 3), 3.8)
  return { v, Re, Pr, h: (Nu * liquide.lam) / canal.D }
}

/** Hausen below Re 2300, Gnielinski from 4000, linear between. */
function filmTube(canal: Canal, liquide: Liquide, debit: number): Film {
  const { v, Re, Pr } = ecoulement(canal, liquide, debit)
  const Gz = (canal.D / Math.max(canal.L, 0.1)) * Re * Pr
  const laminaire = 3.66 + (0.0668 * Gz) / (1 + 0.04 * Gz ** (2 / 3))
  // The turbulent formula is never evaluated below 4000, so between 2300 and 4000 the blend runs
  // towards its fixed value at 4000. At Re 3150 each regime counts half.
  const Ret = Math.max(Re, 4000)
  const f = (0.79 * Math.log(Ret) - 1.64) ** -2
  const turbulent = ((f / 8) * (Ret - 1000) * Pr) / (1 + 12.7 * Math.sqrt(f / 8) * (Pr ** (2 / 3) - 1))
  const part = Math.min(Math.max((Re - 2300) / 1700, 0), 1)
  return { v, Re, Pr, h: ((laminaire * (1 - part) + turbulent * part) * liquide.lam) / canal.D }
}

/** The rotor renews the layer at the wall; the cylinder is the measure. */
function filmRacle({ props }: NoeudAppareil, canal: Canal, liquide: Liquide, debit: number): Film {
  const { v, Re, Pr } = ecoulement(canal, liquide, debit)
  // Reynolds, Nusselt and the final division all use the cylinder's diameter, not the ring's
  // `canal.D`; mixing the two would scale h wrongly.
  const D = metres(props.d_cylindre_mm, 150)
  const tours = Math.max(num(props.rotor_tr_min, 300), 0) / 60
  const ReD = Math.max((D * v * liquide.rho) / liquide.mu, 0.001)
  // At zero speed this factor is 0, so h is 0 and `coefEchange` returns 0.
  const rotation = ((D * tours) / Math.max(v, 0.0001)) ** 0.17
  const Nu = 4.9 * ReD ** 0.57 * Pr ** 0.47 * rotation * (D / Math.max(canal.L, 0.1)) ** 0.37
  return { v, Re, Pr, h: (Nu * liquide.lam) / D }
}
