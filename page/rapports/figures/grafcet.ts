/*
 * Draws the start and stop sequence of a line as a vertical GRAFCET. The station names become a
 * list of steps, each an action with the condition that ends it; the steps are drawn at an even
 * distance, and a path leads from the last transition back to the first step. The positions all
 * derive from `HAUT` and the step distance.
 */
import { tx } from '#commun/index.ts'
import { pointSvg, svgChemin, svgLigne, svgPolygone, svgRect } from '#page/calculs/index.ts'
import { traduire } from '#page/calculs/noyau/index.ts'
import {
  cadreSvgRapport,
  couperLibelle,
  figureVide,
  LIGNE_SANS_OPERATION,
  texteSvgRapport,
  traduireFormatRapport,
} from './textes.ts'

const TITRE = tx("GRAFCET de démarrage et d'arrêt de la ligne", 'GRAFCET for starting and stopping the line')

const ENCRE = '#0F172A'
/** Of the first step. */
const HAUT = 60
/** From one step to the next: a long line still finds room on a page, below its heading and text. */
const pasEtapes = (postes: number): number => (postes > 12 ? 50 : 64)

/** The line starts at its outlet, so that each station finds the next one running. */
export function grafcetDemarrage(noms: readonly string[]): string {
  if (noms.length === 0) return figureVide(LIGNE_SANS_OPERATION)
  // Stations A and B give five steps: stopped, start B, start A, open the feed, close and empty.
  // `toReversed` returns a copy, so the caller's list keeps its order.
  const etapes = [
    [
      traduire(tx("Ligne à l'arrêt, alimentation fermée", 'Line stopped, feed closed')),
      traduire(tx('Bouton « marche » et sécurités réarmées', '"Start" button and safety devices reset')),
    ],
    ...noms
      .toReversed()
      .map((nom) => [
        traduireFormatRapport(tx('Démarrer « %s »', 'Start "%s"'), couperLibelle(nom, 44)),
        traduireFormatRapport(
          tx('« %s » en marche (retour de marche)', '"%s" running (running feedback)'),
          couperLibelle(nom, 40),
        ),
      ]),
    [
      traduire(tx("Ouvrir l'alimentation en matière première : production", 'Open the raw material feed: production')),
      traduire(tx('Bouton « arrêt » ou objectif de production atteint', '"Stop" button or production target reached')),
    ],
    [
      traduire(
        tx(
          "Fermer l'alimentation, vider la ligne de l'amont vers l'aval",
          'Close the feed, empty the line from upstream to downstream',
        ),
      ),
      traduire(
        tx('Dernier poste vide (temporisation de vidange écoulée)', 'Last station empty (emptying delay elapsed)'),
      ),
    ],
  ] as [action: string, receptivite: string][]
  const pas = pasEtapes(noms.length)
  // Where the link below the last transition ends and the way back begins.
  const bas = HAUT + etapes.length * pas
  const dessins = etapes.map((etape, k) => dessinerEtape(k, pas, ...etape))
  return cadreSvgRapport(dessins.join('') + retour(bas), bas + 30, TITRE)
}

/** A step with its action, then the transition that ends it. */
function dessinerEtape(k: number, pas: number, action: string, receptivite: string): string {
  const y = HAUT + k * pas
  // Halfway between the box, which ends at y + 34, and the next step: with a distance of 64 that
  // is y + 49.
  const barre = y + 17 + pas / 2
  // The first step gets a second square inside, the GRAFCET sign for the initial one. The vertical
  // link ends exactly where the next box starts.
  return [
    svgRect(93, y, 34, 34, 0, '#FFFFFF', ENCRE, 1.6),
    k === 0 ? svgRect(96.5, y + 3.5, 27, 27, 0, 'none', ENCRE, 1.2) : '', // the initial step
    texteSvgRapport(110, y + 21, String(k), 11, ENCRE, 'middle', true),
    svgLigne(127, y + 17, 145, y + 17, ENCRE, 1.2),
    svgRect(145, y + 4, 440, 26, 2, '#F0FDFA', '#0D9488', 1.2),
    texteSvgRapport(155, y + 21, action, 10, ENCRE, 'start'),
    svgLigne(110, y + 34, 110, y + pas, ENCRE, 1.4),
    svgLigne(98, barre, 122, barre, ENCRE, 2.6),
    texteSvgRapport(132, barre + 4, receptivite, 9.5, '#475569', 'start'),
  ].join('')
}

/** Back to the initial step. */
function retour(bas: number): string {
  // The arrowhead sits halfway up the left side; as y grows downwards, its tip at `milieu` points
  // up.
  const milieu = (HAUT + bas) / 2
  const tete = [pointSvg(50, milieu), pointSvg(46, milieu + 8), pointSvg(54, milieu + 8)].join(' ')
  // From the last transition the path goes 10 down, left to x = 50, up to 48 above the first box,
  // then right and down into it.
  return svgChemin(`M110,${bas} V${bas + 10} H50 V48 H110 V${HAUT}`, ENCRE, 1.4) + svgPolygone(tete, ENCRE, ENCRE, 0)
}
