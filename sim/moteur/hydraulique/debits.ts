/** The flow of each pipe: where the head at its start and its pumps balance its losses and the head at its end. */
import { nombreOuDefaut as num } from '#sim/schema/index.ts'
import { G } from '../constantes.ts'
import type { ProprietesProduit } from '../etat/index.ts'
import { extensionsMoteur } from '../extensions.ts'
import { produit } from '../produits.ts'
import type { ConduiteLiee } from '../reseau.ts'
import { conduiteBloquee, debitSource, etapeRecette } from '../sequence/index.ts'
import type { Simulation } from '../simulation.ts'
import { offrir, opposer } from './charges.ts'
import { garderMasseConduite } from './masses.ts'
import { type CoefsConduite, coefs, perte } from './pertes.ts'
import { type CourbeCentrifuge, debitVolumetrique, hauteurA, pressionMax } from './pompes.ts'

/** No liquid runs faster, m/s. */
const V_MAX = 20

/** Settles what stays the same for a pipe during the whole step: its liquid, whether it is held, an imposed flow. */
export function preparerConduite(sim: Simulation, conduite: ConduiteLiee): void {
  const { etat, amont, elements } = conduite
  const liquide = fluideEntrant(sim, conduite)
  conduite.liquide = etat.props = liquide
  garderMasseConduite(sim, conduite, liquide)
  const bloquee = conduiteBloquee(sim, conduite)
  const source = amont.noeud
  etat.impose = source.genre === 'source' && source.props.mode !== 'reservoir'
  if (!etat.impose || source.genre !== 'source') return
  const ouverte =
    !bloquee &&
    !coefs(sim, conduite, liquide).fermee &&
    offrir(amont).dispo > 0 &&
    !elements.some(({ element, etat: { ouverture } }) => element.genre === 'vanne' && ouverture < 1)
  conduite.Qimpose = ouverte ? debitSource(sim, source) / 3600 / liquide.rho : 0
}

/** What enters a pipe from its upstream node. */
export function fluideEntrant(sim: Simulation, { ligne, amont: { noeud, etat } }: ConduiteLiee): ProprietesProduit {
  const etape = noeud.genre === 'cuve' ? etapeRecette(sim, noeud) : null
  if (etape?.type !== 'recolte' || etape.ligne !== ligne.id)
    return noeud.genre === 'operation' ? etat.props_out : etat.props
  const recolte = produit(sim, etape.produit || 'levure')
  if (etat.props_recolte?.id !== recolte.id || etat.props_recolte.T !== etat.props.T)
    etat.props_recolte = { ...recolte, T: etat.props.T }
  const entraine = num(etape.entraine_pct, 0) > 0
  return (entraine && extensionsMoteur.propsSoutirage?.(etat, etape)) || etat.props_recolte
}

/** Flow at the present heads of the two nodes, m³/s. */
export function debitConduite(sim: Simulation, conduite: ConduiteLiee): number {
  const { etat, geo, amont, aval } = conduite
  if (etat.impose) return conduite.Qimpose
  if (conduite.bloquee) return 0
  const k = coefs(sim, conduite, conduite.liquide)
  if (k.obturee) return 0
  const { H, dispo } = offrir(amont)
  const entree = opposer(aval)
  // a pipe that is not full yet must first lift its liquid over its high point
  k.dH = H - (etat.amorce ? entree.H : Math.max(entree.H, geo.zmax))
  if (k.volumetrique) return dispo > 0 ? debitPompe(sim, k, conduite.liquide) : 0
  const pousse = bilan(k, 0)
  if (k.fermee || Math.abs(pousse) <= 1e-9) return 0
  if (pousse > 0) return dispo > 0 ? chercherDebit(k, 1, pousse) : 0
  // only a full pipe that ends in liquid runs backwards
  return etat.amorce && !k.clapet && entree.noye && entree.dispo > 0 ? chercherDebit(k, -1, pousse) : 0
}

/** Head that is left over at the end of the pipe when it carries Q, m. */
function bilan(k: CoefsConduite, Q: number): number {
  let H = k.dH - perte(k, Q)
  for (let i = 0; i < k.nPompes; i++) H += hauteurA(k.pompes[i] as CourbeCentrifuge, Q)
  return H
}

/**
 * The flow forwards (`sens` 1) or backwards (-1) at which nothing of the head is left over. Losses and pump heads
 * follow the square of the flow, nearly: a secant over Q², from what the last search found, arrives in one to three
 * looks.
 */
function chercherDebit(k: CoefsConduite, sens: 1 | -1, pousse: number): number {
  const charge = Math.abs(pousse)
  const max = V_MAX * k.aire
  let bas = 0
  let haut = max
  let avant = 0
  let fAvant = charge
  let Q = Math.min(Math.sqrt(charge * k.souplesse), max)
  for (let i = 0; i < 60; i++) {
    const f = sens * bilan(k, sens * Q)
    if (f > 0) bas = Q
    else haut = Q
    if (bas === max) break
    let suivant = Math.sqrt(Q * Q - (f * (Q * Q - avant * avant)) / (f - fAvant))
    if (suivant >= max) suivant = max
    else if (!(suivant > bas && suivant < haut)) suivant = (bas + haut) / 2
    const ecart = Math.abs(suivant - Q)
    avant = Q
    fAvant = f
    Q = suivant
    if (ecart < Math.max(max * 1e-7, Q * 1e-5)) break
  }
  k.souplesse = (Q * Q) / charge
  return sens * Q
}

/** A positive-displacement pump sets the flow, until its relief valve opens. */
function debitPompe(sim: Simulation, k: CoefsConduite, liquide: ProprietesProduit): number {
  const pompe = k.volumetrique
  if (pompe?.element.genre !== 'pompe') return 0
  const { element, etat } = pompe
  const pression = liquide.rho * G
  const pmax = pressionMax(element)
  let Q = debitVolumetrique(sim, element, etat, 0, liquide)
  for (let i = 0; i < 8; i++) {
    const dp = -pression * bilan(k, Q)
    etat.soupape = dp > pmax
    etat.dp = etat.soupape ? pmax : dp
    if (etat.soupape) return debitSoupape(k, pmax / pression, Q)
    const suivant = debitVolumetrique(sim, element, etat, dp, liquide)
    if (Math.abs(suivant - Q) < 1e-9) return suivant
    Q = (Q + suivant) / 2
  }
  return Q
}

/** What the relief pressure, `appoint` m of liquid, pushes through the pipe. */
function debitSoupape(k: CoefsConduite, appoint: number, Q: number): number {
  if (k.fermee || bilan(k, 0) + appoint <= 0) return 0 // halving would leave a trace of flow
  let bas = 0
  let haut = Math.max(Q, 1e-9)
  for (let i = 0; i < 50; i++) {
    const milieu = (bas + haut) / 2
    if (bilan(k, milieu) + appoint > 0) bas = milieu
    else haut = milieu
  }
  return (bas + haut) / 2
}
