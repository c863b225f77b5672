/*
 * Gathers the figures of a sized line for its report, each an SVG with its translated title and
 * file name. The data comes from one sizing result, which is either handed to a drawing function
 * directly or first reduced to what the drawing needs. The titles shared with the Workshop report
 * and the `figure` wrapper are exported, so that both reports name their figures alike.
 */
import { tx } from '#commun/index.ts'
import { type EtapeProcede, etapesParId } from '#page/catalogues/index.ts'
import type { LigneDimensionnee } from '#page/lignes/index.ts'
import type { FigureRapport } from '../classeur/rapport.ts'
import { figureBilanMatiere } from './bilan_matiere.ts'
import { figureChargePostes } from './charge_postes.ts'
import { chiffresCles, chiffresClesDimensionnement } from './chiffres_cles.ts'
import { grafcetDemarrage } from './grafcet.ts'
import { figurePertesEtapes } from './pertes_etapes.ts'
import { donneesSchemaProcede, schemaProcede, TITRE_SCHEMA } from './schema_procede.ts'
import { traduireRapport } from './textes.ts'

/** Title and file name of the figures that both reports have. */
export const titresFigures = {
  schema_procede: [TITRE_SCHEMA, tx('schema-procede', 'process-diagram')],
  chiffres_cles: [tx('Chiffres clés', 'Key figures'), tx('chiffres-cles', 'key-figures')],
  grafcet: [
    tx("GRAFCET de démarrage et d'arrêt", 'Start and stop GRAFCET'),
    tx('grafcet-demarrage', 'start-stop-grafcet'),
  ],
} as const

/**
 * Translation happens when a figure is built, so the file name follows the language as well:
 * "schema-procede" or "process-diagram".
 */
export const figure = ([titre, fichier]: readonly [string, string], svg: string): FigureRapport => ({
  titre: traduireRapport(titre),
  fichier: traduireRapport(fichier),
  svg,
})

/**
 * Adding a key here makes the compiler ask for the figure below.
 */
export type FiguresDimensionnement = Record<
  'schema_procede' | 'chiffres_cles' | 'bilan_matiere' | 'charge_postes' | 'pertes_etapes' | 'grafcet',
  FigureRapport
>

/** The six figures of a sized line, in the order of the report. */
export function figuresDimensionnement(
  resultat: LigneDimensionnee,
  etapes: ReadonlyMap<string, EtapeProcede> = etapesParId(),
): FiguresDimensionnement {
  // Only the losses figure reads `etapes`; when the caller leaves it out, `etapesParId()` is
  // called anew each time. The GRAFCET needs nothing but the station names, in line order.
  return {
    schema_procede: figure(titresFigures.schema_procede, schemaProcede(donneesSchemaProcede(resultat))),
    chiffres_cles: figure(titresFigures.chiffres_cles, chiffresCles(chiffresClesDimensionnement(resultat))),
    bilan_matiere: figure(
      [tx('Bilan matière', 'Material balance'), tx('bilan-matiere', 'material-balance')],
      figureBilanMatiere(resultat),
    ),
    charge_postes: figure(
      [tx('Charge des postes', 'Station load'), tx('charge-postes', 'station-load')],
      figureChargePostes(resultat),
    ),
    pertes_etapes: figure(
      [tx('Pertes par étape', 'Losses by step'), tx('pertes-par-etape', 'losses-by-step')],
      figurePertesEtapes(resultat, etapes),
    ),
    grafcet: figure(titresFigures.grafcet, grafcetDemarrage(resultat.postes.map(({ nom }) => nom))),
  }
}
