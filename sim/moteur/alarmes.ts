import type { TexteSim } from '#sim/schema/index.ts'
import type { Simulation } from './simulation.ts'
import type { Argument } from './textes.ts'

export type NiveauAlarme = 'info' | 'avert' | 'crit'

/** A condition that lasts: it stands as long as every step finds it true. */
export interface AlarmeSim {
  /** Type and object: `niv_haut|n12`. */
  cle: string
  niveau: NiveauAlarme
  /** Id of the node, line or element. */
  objet: string
  /** French template, translated when it is shown. */
  gabarit: string
  args: readonly Argument[]
  /** Start, s. */
  t: number
  active: true
}

/** An active alarm, and the step that last raised it. */
export interface AlarmeVue {
  alarme: AlarmeSim
  pas: number
}

/** An event, written once. */
export interface EntreeJournal {
  t: number
  niveau: 'ok' | NiveauAlarme
  objet: string
  gabarit: string
  args: readonly Argument[]
}

/** An alarm that is written down takes the oldest entry's place in a journal of this length; events may make it longer. */
const JOURNAL_ALARMES = 500
const JOURNAL_MAX = 5000
/** An alarm that comes back within this time is not logged again, s. */
const RAPPEL = 300

/**
 * Raises an alarm for this step. Its level, text and start stay those of the first call; only the values follow.
 * Build `args` after the condition is known to be true: this runs at every step.
 */
export function alarme(
  sim: Simulation,
  type: TypeAlarme,
  niveau: NiveauAlarme,
  objet: string,
  gabarit: TexteSim,
  args: readonly Argument[] = [],
): void {
  const suivie = sim._vues.get(type)?.get(objet)
  if (suivie) {
    suivie.pas = sim._npas
    suivie.alarme.args = args
    return
  }
  const cle = `${type}|${objet}`
  suivre(sim, type, objet, { cle, niveau, objet, gabarit, args, t: sim.t, active: true })
  const fin = sim._finAlarme.get(cle)
  if (fin !== undefined && sim.t - fin <= RAPPEL) return
  journaliser(sim, niveau, objet, gabarit, args)
  if (sim.journal.length > JOURNAL_ALARMES) sim.journal.shift()
}

export const alarmeActive = (sim: Simulation, type: TypeAlarme, objet: string): boolean =>
  sim._vues.get(type)?.has(objet) ?? false

/** Puts these alarms, by their keys, in the place of the active ones. */
export function reprendreAlarmes(sim: Simulation, alarmes: Iterable<[string, AlarmeSim]>): void {
  sim.alarmes = new Map()
  sim._vues = new Map()
  for (const [cle, alarme] of alarmes) {
    const [type = '', ...objet] = cle.split('|')
    suivre(sim, type, objet.join('|'), { ...alarme, cle })
  }
}

function suivre(sim: Simulation, type: string, objet: string, alarme: AlarmeSim): void {
  sim.alarmes.set(alarme.cle, alarme)
  const parObjet = sim._vues.get(type) ?? new Map<string, AlarmeVue>()
  sim._vues.set(type, parObjet.set(objet, { alarme, pas: sim._npas }))
}

/** Writes an event into the journal. */
export function journaliser(
  sim: Simulation,
  niveau: EntreeJournal['niveau'],
  objet: string,
  gabarit: TexteSim,
  args: readonly Argument[] = [],
): void {
  sim.journal.push({ t: sim.t, niveau, objet, gabarit, args })
  if (sim.journal.length > JOURNAL_MAX) sim.journal.shift()
}

/** Ends the alarms that this step did not raise. */
export function expirerAlarmes(sim: Simulation): void {
  for (const parObjet of sim._vues.values())
    parObjet.forEach(({ alarme, pas }, objet) => {
      if (pas === sim._npas) return
      parObjet.delete(objet)
      sim.alarmes.delete(alarme.cle)
      sim._finAlarme.set(alarme.cle, sim.t)
    })
}

/** Every kind of alarm: panels, plant view and assistant know them by these words. */
export type TypeAlarme =
  // step
  | 'soupape'
  | 'piquage_plein'
  | 'debordement'
  | 'niv_haut'
  | 'niv_bas'
  | 'surpression'
  | 'depression'
  // pipes, pumps and conveyors
  | 'solide_conduite'
  | 'pente'
  | 'goulotte'
  | 'liquide_convoyeur'
  | 'conv_bloque'
  | 'conv_sature'
  | 'filtre'
  | 'pompe_type'
  | 'cavitation'
  | 'surcharge_moteur'
  | 'declenche'
  | 'viscosite'
  | 'hi'
  | 'bout_courbe'
  | 'solides'
  | 'sec'
  | 'debit_nul'
  | 'desamorcee'
  | 'soupape_pompe'
  | 'vitesse'
  | 'sedimentation'
  | 'pn'
  | 'gravite'
  // heat and utilities
  | 'pasteurisation'
  | 'ech_lent'
  | 'util_panne'
  | 'util_degrade'
  | 'manque_eau'
  | 'eau_dure'
  | 'util_soupape'
  | 'util_montee'
  | 'util_surchauffe'
  | 'util_bas'
  | 'util_humide'
  | 'util_gel'
  | 'bache_tropplein'
  | 'bache_basse'
  | 'bache_froide'
  | 'traitement_regen'
  | 'traitement_sature'
  | 'vitesse_vapeur'
  | 'vitesse_service'
  | 'purgeur_fuit'
  | 'purgeur_absent'
  | 'purgeur_bloque'
  | 'surpression_circuit'
  | 'circuit_ouvert'
  | 'resistance_sec'
  | 'ferm_chaude'
  | 'ferm_morte'
  | 'ebullition'
  | 'gel_produit'
  | 'stockage_hors'
  // machines and water quality
  | 'surcharge'
  | 'sous_charge'
  | 'engorgement'
  | 'surcharge_ent'
  | 'bloque'
  | 'panne'
  | 'craquage'
  | 'four_froid'
  | 'eau_brute_limite'
  | 'rejet_norme'
  | 'qualite_eau'
  // sequence control
  | 'operation_temps'
  | 'recette_ligne'
  | 'recette_pct'
  | 'recette_pleine'
  | 'recette_attente'
  | 'recette_temp'
  | 'recette_nep'
  | 'recette_vidange'
  | 'cascade_sortie'
  | 'cascade_entree'
  | 'cascade_tampon_plein'
  | 'cascade_tampon'
  | 'cascade_tampon_retour'
  | 'cascade_tampon_pompe'
  | 'cascade_reprise'
  | 'cycle_vidange'
  | 'cond_verrou'
  | 'sous_dosage'
  | 'surdosage'
  | 'filtre_sature'
