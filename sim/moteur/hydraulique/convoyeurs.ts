/** Solids and packed goods travel on a row of cells that moves at the speed of the belt. */
import { borner, type NoeudSim, nombreOuDefaut as num, txSim } from '#sim/schema/index.ts'
import { alarme } from '../alarmes.ts'
import type { EtatLigne, EtatNoeud, ProprietesProduit } from '../etat/index.ts'
import { compter } from '../kpi.ts'
import { tamponEntreeMax } from '../operations/index.ts'
import { propre, rhoApparent } from '../produits.ts'
import type { ConvoyeurLie } from '../reseau.ts'
import { cycleCote, debitSource, recetteCoupePrise } from '../sequence/index.ts'
import { type Simulation, tag } from '../simulation.ts'
import { volumeTotal } from './cuves.ts'
import { puiser, verser } from './masses.ts'
import { estEnCharge } from './passants.ts'
import { longueur } from './pertes.ts'

/** Steepest climb and steepest descent that a conveyor can carry, °; a chute must fall. */
export const CONVOYEURS: Readonly<Record<string, { pente: number; descente: number }>> = {
  bande: { pente: 18, descente: -15 },
  vis: { pente: 90, descente: -90 },
  godets: { pente: 90, descente: -90 },
  pneumatique: { pente: 90, descente: -90 },
  vibrant: { pente: 10, descente: -15 },
  rouleaux: { pente: 0, descente: -8 },
  raclettes: { pente: 30, descente: -30 },
  goulotte: { pente: -30, descente: -90 },
  chariot: { pente: 15, descente: -15 },
  manuel: { pente: 90, descente: -90 },
  pipeline_solide: { pente: 90, descente: -90 },
}

/**
 * The values fill the `%s` in order: slope, conveyor, limit. Both languages must keep that order.
 */
const PENTE = txSim(
  'Pente de %s° sur %s : au-delà de %s°, le produit retombe. Choisissez une vis, un élévateur à godets ou un transport pneumatique.',
  'Slope of %s° on %s: beyond %s° the product slides back. Choose a screw, a bucket elevator or pneumatic conveying.',
)
const GOULOTTE = txSim(
  'La goulotte %s ne descend pas assez (%s°) : elle ne fonctionne que par gravité, au moins 30° vers le bas.',
  'Chute %s does not fall steeply enough (%s°): it works by gravity only, at least 30° downwards.',
)
const LIQUIDE = txSim(
  '%s porte un LIQUIDE : il faut une conduite et une pompe.',
  '%s carries a LIQUID: it takes a pipe and a pump.',
)
const BLOQUE = txSim(
  "%s est à l'arrêt : %s ne peut plus rien recevoir.",
  '%s is stopped: %s cannot receive anything more.',
)
const SATURE = txSim(
  '%s est saturé : on lui présente plus que sa capacité (%s kg/h).',
  '%s is saturated: it is offered more than its capacity (%s kg/h).',
)

/** One step of a conveyor. */
export function convoyer(sim: Simulation, convoyeur: ConvoyeurLie, dt: number): void {
  const { ligne, etat, amont, aval } = convoyeur
  const { props } = ligne
  // The floor keeps the division by L finite. A cell stands for about half a metre: 20 m make 40
  // cells, while a very short or very long belt gets 8 or 120 of another size.
  const L = Math.max(longueur(convoyeur), 0.5)
  const cellules = garderCellules(etat, borner(Math.round(L / 0.5), 8, 120))
  // The belt knows one product at a time: whatever lies on it is delivered as the one that the
  // upstream node gives now.
  const produit = amont.noeud.genre === 'operation' ? amont.etat.props_out : amont.etat.props
  etat.props = produit
  const marche = props.marche !== false && etat.panne_fin <= sim.t
  const capacite = (num(props.capacite_kgh, 5000) / 3600) * rendementPente(sim, convoyeur, produit)
  // The cycle can hold either end. Held upstream, the belt takes nothing more but goes on
  // emptying; held downstream, it stops.
  const cote = cycleCote(sim, ligne)
  const ouvert = enCampagne(convoyeur) && !cote.amont
  const offert = ouvert ? masseOfferte(sim, convoyeur, dt) : 0
  const charge = cellules.reduce((somme, masse) => somme + masse, 0)
  // The recipe is told what already travels on the belt, and may then cut the intake to nothing
  // while the rest is carried on.
  const x = offert > 0 && recetteCoupePrise(sim, ligne, charge) ? 0 : offert
  const place = placeDans(aval.noeud, aval.etat, produit)
  // A stop that the cycle wants is not a full receiver, so it raises no alarm; nor does a full
  // receiver while the last cell is empty.
  const plein = !cote.aval && place <= 0
  etat.bloque = cote.aval || plein
  if (plein && (cellules.at(-1) ?? 0) > 0)
    alarme(sim, 'conv_bloque', 'avert', ligne.id, BLOQUE, [tag(ligne), tag(aval.noeud)])

  const vitesse = Math.max(num(props.vitesse_ms, 1), 0.01)
  const avance = marche && !etat.bloque
  let tombe = 0
  if (avance) {
    // The row moves before it is loaded: goods taken in this step wait in the first cell until the
    // next one. Loading first would carry them further than the speed allows.
    const arrive = decaler(etat, cellules, (vitesse * dt * cellules.length) / L)
    tombe = Math.min(arrive, place)
    // What the receiver has no room for goes back onto the last cell, so no mass is lost.
    cellules[cellules.length - 1] = (cellules.at(-1) ?? 0) + arrive - tombe
    verser(sim, aval, tombe, produit, 'in')
    const pris = puiser(amont, Math.min(x, capacite * dt))
    cellules[0] = (cellules[0] ?? 0) + pris
    // Only a source is compared with the capacity, with 2% to spare: a tank offers all that it
    // holds, which says nothing about a flow.
    if (amont.noeud.genre === 'source' && x > 1.02 * capacite * dt)
      alarme(sim, 'conv_sature', 'avert', ligne.id, SATURE, [tag(ligne), sim.fmtN(capacite * 3600, 0)])
  }
  // The flow is that of the goods that drop off the end, so it stays at zero until the first ones
  // have crossed the belt.
  etat.mdot = etat.mdot_aval = tombe / dt
  etat.Q = etat.mdot / Math.max(produit.rho, 1)
  etat.v = avance ? vitesse : 0
  etat.charge = cellules.reduce((somme, masse) => somme + masse, 0)
  if (marche) compterMarche(sim, convoyeur, x, dt)
}

/** Another length makes another number of cells, and an empty belt. */
function garderCellules(etat: EtatLigne, n: number): number[] {
  if (etat.cellules?.length !== n) {
    etat.cellules = new Array<number>(n).fill(0)
    // The fraction of a cell belongs to the old row and goes with it.
    etat.avance = 0
  }
  return etat.cellules as number[]
}

/** Moves the row by so many cells, and says what dropped off its end, kg. */
function decaler(etat: EtatLigne, cellules: number[], parcourues: number): number {
  // Only whole cells move, and the fraction waits: at 0.4 cell a step, the third step reaches 1.2,
  // moves one cell and keeps 0.2.
  etat.avance += parcourues
  const entieres = Math.floor(etat.avance)
  etat.avance -= entieres
  const decalage = Math.min(entieres, cellules.length)
  let tombe = 0
  // The end must be summed before the copy below writes over it. When more cells pass than the row
  // has, all of it drops.
  for (let i = cellules.length - decalage; i < cellules.length; i++) tombe += cellules[i] ?? 0
  cellules.copyWithin(decalage, 0)
  cellules.fill(0, 0, decalage)
  return tombe
}

/** Part of the capacity that the slope leaves, and what is wrong with it. */
function rendementPente(sim: Simulation, { ligne, etat, geo }: ConvoyeurLie, produit: ProprietesProduit): number {
  const horizontale = Math.max(Math.abs((geo.pts.at(-1)?.[0] ?? 0) - (geo.pts[0]?.[0] ?? 0)), 1e-6)
  // Positive when the belt climbs, negative when it falls.
  etat.pente = (Math.atan2(geo.z1 - geo.z0, horizontale) * 180) / Math.PI
  const max = propre(CONVOYEURS, ligne.type ?? '')?.pente ?? 18
  if (ligne.type === 'goulotte' && etat.pente > -30)
    alarme(sim, 'goulotte', 'crit', ligne.id, GOULOTTE, [tag(ligne), sim.fmtN(-etat.pente, 0)])
  if (produit.phase === 'liquide') alarme(sim, 'liquide_convoyeur', 'crit', ligne.id, LIQUIDE, [tag(ligne)])
  // Half a degree beyond the limit is let through; past that, 15% of the capacity remains. A belt
  // at 26.6° against 18° carries 150 of its 1000 kg/h.
  if (etat.pente > max + 0.5) {
    alarme(sim, 'pente', 'crit', ligne.id, PENTE, [sim.fmtN(etat.pente, 0), tag(ligne), sim.fmtN(max, 0)])
    return 0.15
  }
  // A screw loses 1/75 of its capacity per degree of climb, down to a fifth from 60° on: at 45° it
  // keeps 0.4.
  return ligne.type === 'vis' ? Math.max(0.2, 1 - Math.max(0, etat.pente) / 75) : 1
}

/** A campaign begins when the hopper is full enough, and ends when it is empty. */
function enCampagne({ ligne: { props }, etat, amont }: ConvoyeurLie): boolean {
  if (props.commande !== 'campagne' || amont.noeud.genre !== 'cuve') return true
  // Between the two limits the campaign stays as it was, so a running one goes on below its
  // threshold. Without a threshold, an hour of capacity is awaited. The test for empty comes last
  // and wins, even over a threshold of zero.
  if (amont.etat.m >= num(props.seuil_kg, num(props.capacite_kgh, 5000))) etat.camp = true
  if (amont.etat.m <= 1e-6) etat.camp = false
  return etat.camp
}

function masseOfferte(sim: Simulation, { amont: { noeud, etat } }: ConvoyeurLie, dt: number): number {
  // A source offers what it feeds during the step; a tank or a unit offers its whole stock, which
  // the caller cuts to the capacity.
  switch (noeud.genre) {
    case 'source': {
      const restant = noeud.props.marche === false ? 0 : Math.max(etat.restant ?? 0, 0)
      return Math.min((debitSource(sim, noeud) / 3600) * dt, restant)
    }
    case 'operation':
      return estEnCharge(noeud) ? Math.max(etat.m, 0) : etat.m_out
    case 'cuve':
      return etat.m
    default:
      return 0
  }
}

/** What the node downstream still takes, kg. A silo fills by the bulk density of what it holds, or of what comes. */
function placeDans(noeud: NoeudSim, etat: EtatNoeud, produit: ProprietesProduit): number {
  if (noeud.genre === 'cuve') {
    const pleine = volumeTotal(noeud) * rhoApparent(etat.m > 1e-9 ? etat.props : produit)
    // It refuses from 99.9% on, yet a drop may fill it to 99.99%, so that a full silo does not
    // open again for a trace. With room for 7351 kg, it stops taking at 7344 kg and is never
    // filled beyond 7350.6 kg.
    return etat.m >= 0.999 * pleine ? 0 : 0.9999 * pleine - etat.m
  }
  // The inlet buffer of a unit is open or shut: below its limit it takes the whole drop, even if
  // that carries it past the limit.
  const pleine = noeud.genre === 'operation' && !estEnCharge(noeud) && etat.m_in >= tamponEntreeMax(noeud)
  return pleine ? 0 : Number.POSITIVE_INFINITY
}

/**
 * Called after the load of the belt has been brought up to date. Energy counts for as long as the
 * conveyor is switched on, even empty or held up; labour counts only while goods lie on it or are
 * offered.
 */
function compterMarche(
  sim: Simulation,
  { ligne: { props, type }, etat }: ConvoyeurLie,
  offert: number,
  dt: number,
): void {
  const heures = dt / 3600
  sim.kpi.energie_kwh += num(props.puissance_kw, 2) * heures
  const personnes = num(props.operateurs, type === 'manuel' ? 2 : 0)
  if (personnes <= 0 || (etat.charge <= 1e-6 && offert <= 0)) return
  etat.mo_h += personnes * heures
  compter(sim.kpi, 'main_oeuvre_h', personnes * heures)
}
