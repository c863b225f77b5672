/*
 * Draws the McCabe-Thiele diagram of a distillation column with constant relative volatility and
 * counts its theoretical stages. The rectifying line comes ready made in the input, and its height
 * at the feed, `yq`, fixes the stripping line. Both the drawing and `monterEtages` use that same
 * `yq`, so the staircase turns exactly where the two drawn lines meet.
 */
import { tx } from '#commun/index.ts'
import { nombreTexte, suiteLongueur, traduireFormat } from '../noyau/index.ts'
import { legende, mot, note } from './marge.ts'
import { cadreSvg, couleursGraphes, repereGraphe, svgChemin, svgLigne, svgTexte } from './svg.ts'

const { sarcelle, rouge, ambre, axe, texte } = couleursGraphes
const violet = '#7C3AED'
/** Where the legend starts. */
const MARGE = 600

interface Colonne {
  alpha: number
  xD: number
  xW: number
  zF: number
  R: number
  /** Rectifying line. */
  pente: number
  ordonnee: number
}

/** McCabe-Thiele diagram of a column. */
export function grapheMcCabe(colonne: Colonne): string {
  const { alpha, xD, xW, zF, R, pente, ordonnee } = colonne
  // Without a finite rectifying line there is nothing to step on, and the chart is empty text.
  if (!Number.isFinite(pente) || !Number.isFinite(ordonnee)) return ''
  const { X, Y, chemin, cadre, b } = repereGraphe(
    0,
    1,
    0,
    1,
    tx('x : fraction molaire du plus volatil dans le liquide', 'x: mole fraction of the more volatile in the liquid'),
    tx('y : dans la vapeur', 'y: in the vapour'),
    0.1,
    0.1,
    { g: 200, d: 580, b: 420 },
  )
  const ligne = (x1: number, y1: number, x2: number, y2: number, couleur: string, epaisseur: number, tirets?: string) =>
    svgLigne(X(x1), Y(y1), X(x2), Y(y2), couleur, epaisseur, tirets)

  // The two operating lines meet at x = zF, on the vertical feed line.
  const yq = pente * zF + ordonnee
  const etages = monterEtages(colonne, yq)
  const equilibre = suiteLongueur(0, 1, 101).map((x) => [x, (alpha * x) / (1 + (alpha - 1) * x)] as const)
  const reperes = [
    ['zF', zF],
    ['xD', xD],
    ['xW', xW],
  ] as const

  const contenu = [
    cadre,
    ligne(0, 0, 1, 1, '#CBD5E1', 1.2, '4 3'),
    svgChemin(chemin(equilibre), sarcelle, 2),
    ligne(zF, yq, xD, xD, violet, 1.6),
    ligne(xW, xW, zF, yq, ambre, 1.6),
    svgChemin(chemin([[xD, xD], ...etages.marches]), rouge, 1.3),
    ligne(zF, 0, zF, yq, axe, 1, '3 3'),
    ...reperes.map(([nom, x]) => svgTexte(X(x), b - 4, nom, 9, texte)),
    legende(80, sarcelle, 2, mot('équilibre', 'equilibrium'), MARGE),
    legende(100, violet, 1.6, mot('enrichissement', 'rectifying'), MARGE),
    legende(120, ambre, 1.6, mot('épuisement', 'stripping'), MARGE),
    legende(140, rouge, 1.3, mot('étages', 'stages'), MARGE),
    note(175, traduireFormat(tx('%s étages théoriques', '%s theoretical stages'), etages.nombre), true, MARGE),
    note(192, traduireFormat('R = %s', nombreTexte(R, 2)), false, MARGE),
  ]
  return cadreSvg(contenu.join(''), 460, tx('Diagramme de McCabe et Thiele', 'McCabe-Thiele diagram'))
}

/** The staircase from the top of the column down, at most 60 steps; a last part of a stage counts as one. */
function monterEtages({ alpha, xD, xW, zF, pente, ordonnee }: Colonne, yq: number) {
  // Below the feed the line runs through (xW, xW) and (zF, yq), so it joins the rectifying line
  // without a jump.
  const operation = (x: number) => (x >= zF ? pente * x + ordonnee : xW + ((yq - xW) * (x - xW)) / (zF - xW))
  const marches: [x: number, y: number][] = []
  let nombre = 0
  let x = xD
  let y = xD
  // The cap ends the loop where an operating line touches the equilibrium curve: the steps then
  // shrink without ever reaching xW.
  while (x > xW && nombre < 60) {
    // The equilibrium y = αx / (1 + (α - 1)x) solved for x: with α = 2.5 and y = 0.95, x = 0.95 /
    // 1.075 = 0.884.
    x = y / (alpha - (alpha - 1) * y)
    marches.push([x, y])
    nombre++
    // The last step ends on the equilibrium curve, with no drop to an operating line past the
    // bottom.
    if (x <= xW) break
    y = operation(x)
    marches.push([x, y])
  }
  return { marches, nombre }
}
