/** Losses of machines on their way to the node that collects them, and discharges that leave the plant. */
import type { NoeudAppareil, NoeudCuve, NoeudRebut } from '#sim/schema/index.ts'
import type { EtatNoeud, ProprietesProduit, QualiteEau } from '../etat/index.ts'
import { ajouter } from '../hydraulique/masses.ts'
import { compter } from '../kpi.ts'
import { produit } from '../produits.ts'
import type { Simulation } from '../simulation.ts'
import { partage } from './partage.ts'
import { QUALITE_EAU, qualiteDe } from './qualite.ts'
import { rendement } from './rendement.ts'
import { abattreQualite, traiteEau } from './traitement_eau.ts'

/** Clean: the same record each time, so that a steady plant mixes it without work. */
const PURE: QualiteEau = Object.freeze({})

/** Sends a loss to the effluent node; false when there is none. */
export function evacuer(
  sim: Simulation,
  noeud: NoeudAppareil | NoeudCuve,
  masse: number,
  props: ProprietesProduit,
): boolean {
  const { effluent_vers } = noeud.props
  const recepteur = masse > 0 && effluent_vers !== noeud.id ? sim.noeud(effluent_vers) : null
  if (!recepteur) return false
  const etat = sim.etatNoeud(noeud.id)
  const appareil = noeud.genre === 'operation' ? noeud : null
  const id = appareil?.props.effluent_produit || 'eau_usee'
  let effluent: ProprietesProduit = { ...produit(sim, id), T: props.T }
  if (id === 'eau_usee' && (props.phase === 'liquide' || props.phase === 'boue')) {
    const qualite = qualiteDe(props) ?? PURE
    const retenue = appareil && qualite !== PURE ? qualiteRetenue(sim, appareil, etat, qualite) : qualite
    effluent = { ...effluent, qualite: retenue, pollution: null }
  }
  const rejet = appareil && partage(sim, appareil, props).separation?.rejet
  if (rejet && Object.keys(rejet).length) effluent = { ...effluent, comp: rejet }
  ajouter(sim, recepteur, masse, effluent, 'in')
  etat.evacue += masse
  compter(sim.kpi, 'effluents', masse)
  return true
}

/** What a treatment takes out of the water leaves with its losses. */
function qualiteRetenue(sim: Simulation, noeud: NoeudAppareil, etat: EtatNoeud, qualite: QualiteEau): QualiteEau {
  const Y = rendement(sim, noeud, etat)
  if (Y >= 0.999 || !traiteEau(noeud)) return qualite
  const traitee = abattreQualite(noeud, qualite)
  const retenue = { ...qualite }
  for (const k in qualite) {
    const p = qualite[k] ?? 0
    if (k !== 'ph') retenue[k] = Math.max(0, (p - Y * (traitee[k] ?? p)) / (1 - Y))
  }
  return retenue
}

/** A discharge takes an inflow: volume, loads and 24-hour average. Call it before the mass is added. */
export function recevoirRejet(
  _sim: Simulation,
  _rebut: NoeudRebut,
  etat: EtatNoeud,
  masse: number,
  props: ProprietesProduit,
): void {
  if (props.phase !== 'liquide' && props.phase !== 'boue') return
  const v = masse / Math.max(props.rho, 1)
  const qualite = qualiteDe(props) ?? PURE
  const total = Math.max(etat.v24 + v, 1e-12)
  etat.q24 ??= {}
  etat.flux ??= {}
  for (const { k, charge } of QUALITE_EAU) {
    const q = qualite[k] ?? (charge ? 0 : undefined)
    if (q === undefined) continue
    if (charge) etat.flux[k] = (etat.flux[k] ?? 0) + q * v * 0.001 // mg/L × m³ = g
    etat.q24[k] = ((etat.q24[k] ?? q) * etat.v24 + q * v) / total
  }
  etat.v24 += v
  etat.v_rejet += v
}
