/** The kinds of recipe steps, in the order in which the recipe table offers them. */
import { type EtapeDeRecette, nombreOuDefaut as num, type TypeEtape, txSim } from '#sim/schema/index.ts'
import {
  amenerATemperature,
  annoncerAttente,
  annoncerMaintien,
  annoncerTemperature,
  attendreValeur,
  dureeTenue,
  maintenir,
} from './attendre.ts'
import { ajouterMatiere, annoncerCharge, charger } from './charger.ts'
import { cibleMasse, cibleRecette, cibleSoutiree } from './cibles.ts'
import type { GenreEtape } from './cours.ts'
import { suivanteRecette } from './suivi.ts'
import {
  annoncerNettoyage,
  annoncerSoutirage,
  annoncerVidange,
  dureeNettoyage,
  nettoyer,
  soutirerParLeBas,
  vider,
} from './vider.ts'

/**
 * avancerRecette finds the kind of a step here, calls `annoncer` once at its start and `avancer`
 * on each pass until that calls suivanteRecette. The Record type makes the compiler ask for an
 * entry for each TypeEtape. `ajout` has no announcement because it is done, and logged, within one
 * pass. `phase` gets to its `avancer` only when the extension has not taken the step over, and is
 * then skipped whatever its duration.
 */
export const ETAPES: Readonly<Record<TypeEtape, GenreEtape>> = {
  charger: {
    nom: txSim('Charger', 'Charge'),
    annoncer: annoncerCharge,
    avancer: charger,
    cible: cibleRecette,
  },
  ajout: {
    nom: txSim('Ajout manuel', 'Manual addition'),
    avancer: ajouterMatiere,
    cible: cibleMasse,
  },
  temperature: {
    nom: txSim('Amener à une température', 'Bring to a temperature'),
    annoncer: annoncerTemperature,
    avancer: amenerATemperature,
  },
  maintenir: {
    nom: txSim('Maintenir', 'Hold'),
    annoncer: annoncerMaintien,
    avancer: maintenir,
    duree: dureeTenue,
  },
  phase: {
    nom: txSim('Phase (durée, paramètres)', 'Phase (duration, parameters)'),
    // the recipe extension carries it out
    avancer: ({ sim, cuve }) => suivanteRecette(sim, cuve),
    duree: dureeTenue,
  },
  recolte: {
    nom: txSim('Soutirage par le bas (levure, trubs)', 'Bottom draw-off (yeast, trub)'),
    annoncer: annoncerSoutirage,
    avancer: soutirerParLeBas,
    cible: cibleSoutiree,
  },
  attendre: {
    nom: txSim('Attendre que…', 'Wait until…'),
    annoncer: annoncerAttente,
    avancer: attendreValeur,
    duree: attenteMax,
  },
  vider: {
    nom: txSim('Vider', 'Empty'),
    annoncer: annoncerVidange,
    avancer: vider,
  },
  nep: {
    nom: txSim('Nettoyage en place (NEP)', 'Cleaning in place (CIP)'),
    annoncer: annoncerNettoyage,
    avancer: nettoyer,
    duree: dureeNettoyage,
  },
}

/**
 * A function declaration is hoisted, so the table above can refer to it; a `const` here would fail
 * when the module loads.
 */
function attenteMax({ duree_max_min }: EtapeDeRecette): number | null {
  const max = num(duree_max_min, 0) * 60
  // Same rule as in attendreValeur: 10 min give 600 s, while zero, missing or negative means
  // open-ended, hence null.
  return max > 0 ? max : null
}
