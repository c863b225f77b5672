/** What pumps and valves are asked for in this step, and how fast they follow. */
import { nombreOuDefaut as num, type PompeSim, type VanneSim } from '#sim/schema/index.ts'
import type { EtatElement } from '../etat/index.ts'
import { type ConduiteLiee, reseau } from '../reseau.ts'
import type { Simulation } from '../simulation.ts'
import { conditionsRemplies } from './conditions_marche.ts'
import { niveauPermet, proteger } from './niveaux.ts'
import { oublierBoucle, reguler } from './regulation.ts'
import { conduiteBloquee } from './verrous.ts'

/** A pump needs this time from standstill to full speed, s. */
const DEMARRAGE = 3
/** Highest speed that a control loop asks of a pump, %. */
const VITESSE_MAX = 120

/** Speeds of pumps and openings of valves for this step. */
export function commandes(sim: Simulation, dt: number): void {
  for (const conduite of reseau(sim).conduites)
    for (const { element, etat } of conduite.elements)
      if (element.genre === 'pompe') commanderPompe(sim, conduite, element, etat, dt)
      else if (element.genre === 'vanne') commanderVanne(sim, conduite, element, etat, dt)
}

/** Each command overrules those before it. */
function commanderPompe(sim: Simulation, conduite: ConduiteLiee, pompe: PompeSim, etat: EtatElement, dt: number): void {
  const { props } = pompe
  let demande = niveauPermet(sim, conduite, pompe, etat) ? num(props.vitesse_pct, 100) : 0
  proteger(sim, conduite, pompe, etat)
  const permise = conditionsRemplies(sim, pompe, etat)
  const enPanne = etat.panne_fin > sim.t

  const { regulation } = props
  const regulee = regulation !== undefined && regulation.auto !== false
  if (regulee) {
    const arretee = etat.arret_sec || (regulation.grandeur === 'rapport' && (!permise || enPanne))
    if (arretee) oublierBoucle(etat)
    else demande = reguler(sim, conduite, pompe, etat, regulation, VITESSE_MAX, dt)
  }
  const grafcet = sim._gf?.get(pompe.id)
  if (grafcet && grafcet.v <= 0) {
    demande = 0
    oublierBoucle(etat)
  } else if (grafcet && !regulee) demande = grafcet.v

  if (enPanne || !permise || etat.arret_sec || conduiteBloquee(sim, conduite)) demande = 0
  const vitesse = approcher(etat.vitesse_eff ?? 0, demande, DEMARRAGE, dt)
  etat.vitesse_eff = props.marche === false ? 0 : vitesse
}

function commanderVanne(sim: Simulation, conduite: ConduiteLiee, vanne: VanneSim, etat: EtatElement, dt: number): void {
  const { ouverture_pct, actionneur, temps_course_s, air, securite, regulation } = vanne.props
  const regulee = regulation !== undefined && regulation.auto !== false
  let demande = num(ouverture_pct, 100)
  if (regulee) demande = reguler(sim, conduite, vanne, etat, regulation, 100, dt)
  const grafcet = sim._gf?.get(vanne.id)
  if (grafcet && (grafcet.v <= 0 || !regulee)) demande = grafcet.v
  if (!conditionsRemplies(sim, vanne, etat)) demande = 0

  const motorisee = Boolean(actionneur) && actionneur !== 'manuel' && actionneur !== 'aucun'
  if (motorisee && air === false) demande = securite === 'ouvert' ? 100 : 0
  etat.consigne = demande
  etat.ouverture = approcher(etat.ouverture, demande, Math.max(num(temps_course_s, motorisee ? 15 : 2), 0.1), dt)
}

/** Moves towards the demand as far as a device that needs `course` s for 100 % gets in the step. */
function approcher(x: number, demande: number, course: number, dt: number): number {
  const pas = (100 * dt) / course
  return x < demande ? Math.min(x + pas, demande) : Math.max(x - pas, demande)
}
