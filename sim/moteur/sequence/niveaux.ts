/** Levels of tanks, and the pumps that follow them. */
import { type NoeudSim, nombreOuDefaut as num, type PompeSim } from '#sim/schema/index.ts'
import type { EtatElement } from '../etat/index.ts'
import { chargeSortie } from '../hydraulique/charges.ts'
import { niveauPct } from '../hydraulique/cuves.ts'
import { tamponSortieMax } from '../operations/index.ts'
import { type ConduiteLiee, type NoeudLie, reseau } from '../reseau.ts'
import type { Simulation } from '../simulation.ts'

/** Charts and commands need the levels of tanks that the editor has just filled or resized, too. */
export function releverNiveaux(sim: Simulation): void {
  for (const { noeud, etat } of reseau(sim).genres.cuve) etat.niveau_pct = niveauPct(noeud, etat)
}

/** The level command, or that of pumping by batches, lets the pump run. */
export function niveauPermet(sim: Simulation, conduite: ConduiteLiee, pompe: PompeSim, etat: EtatElement): boolean {
  const { commande, seuil_bas_pct, seuil_haut_pct } = pompe.props
  if (commande === 'bachees') return pomperParBachees(sim, conduite.amont, pompe, etat)
  if (commande !== 'niveau_aval' && commande !== 'niveau_amont') return true
  const remplit = commande === 'niveau_aval'
  const { noeud, etat: cuve } = remplit ? conduite.aval : conduite.amont
  if (noeud.genre !== 'cuve') return true
  etat.auto ??= true
  if (cuve.niveau_pct >= num(seuil_haut_pct, 85)) etat.auto = !remplit
  else if (cuve.niveau_pct <= num(seuil_bas_pct, 20)) etat.auto = remplit
  return etat.auto
}

/** Waits for a batch, then pumps it off. */
function pomperParBachees(sim: Simulation, amont: NoeudLie, pompe: PompeSim, etat: EtatElement): boolean {
  const { noeud, etat: source } = amont
  const { seuil_bas_pct, seuil_haut_pct } = pompe.props
  if (noeud.genre === 'cuve') {
    const niveau = source.niveau_pct
    etat.bach = etat.bach ? niveau > num(seuil_bas_pct, 20) : niveau >= num(seuil_haut_pct, 80)
  } else {
    const bachee = Math.min(debiteEn(60, amont, pompe), 0.5 * reserve(noeud))
    const { dispo } = chargeSortie(sim, amont.noeud)
    etat.bach = etat.bach ? dispo > 0.05 * bachee : dispo >= bachee
  }
  return etat.bach
}

/** Stops the pump at once before it runs dry; it restarts when there is enough for some 20 s. */
export function proteger(sim: Simulation, { amont }: ConduiteLiee, pompe: PompeSim, etat: EtatElement): void {
  if (!pompe.props.protection_sec) {
    etat.arret_sec = false
    return
  }
  const { dispo } = chargeSortie(sim, amont.noeud)
  if ((amont.noeud.genre === 'cuve' && amont.etat.niveau_pct < 2) || dispo <= 0.001) etat.arret_sec = true
  else if (dispo >= Math.min(debiteEn(20, amont, pompe), 0.3 * reserve(amont.noeud))) etat.arret_sec = false
  if (etat.arret_sec) etat.vitesse_eff = 0
}

/** What the pump moves at its nominal flow in so many seconds, kg. */
const debiteEn = (secondes: number, { etat }: NoeudLie, { props }: PompeSim) =>
  (num(props.q_nom_m3h, 5) / 3600) * etat.props_out.rho * secondes

/** What a machine can hold ready at its outlet, kg. */
const reserve = (noeud: NoeudSim) => (noeud.genre === 'operation' ? tamponSortieMax(noeud) : Number.POSITIVE_INFINITY)
