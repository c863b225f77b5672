/*
 * Turns a plant plan into an SVG bar chart, returned as a string. The drawing runs inside enLangue
 * because its labels are translated as they are built. Gridlines, bars and the capacity line share
 * one vertical scale, and the pieces are joined in painting order, so the dashed capacity line
 * lies over the bars.
 */
import { type Langue, tx } from '#commun/index.ts'
import { cadreSvg, couleursGraphes, nombreSvg, pasGraduation, svgLigne, svgRect, svgTexte } from '../graphes/svg.ts'
import { enLangue, fmtGrapheCalcul, suitePas, traduireFormat } from '../noyau/index.ts'
import type { PlanUsine } from './plan_usine.ts'

const [GAUCHE, DROITE, HAUT, BAS] = [70, 740, 44, 254]

/** Feed of the plant, a bar for each period; the one that sizes it stands out. */
export const graphePlan = (plan: PlanUsine, langue: Langue): string => enLangue(langue, () => dessiner(plan))

function dessiner({ tab, dim, cap_th }: PlanUsine): string {
  // Leaves 8% of headroom above the higher of peak and capacity: 250 t/h for both gives 270.
  const sommet = 1.08 * Math.max(...tab.map(({ debit_th }) => debit_th), cap_th ?? 0)
  // Also stops NaN; a zero top would make Y divide by zero.
  if (!(sommet > 0)) return ''
  const largeur = (DROITE - GAUCHE) / tab.length
  // SVG heights grow downwards: with a top of 270, 0 falls at 254 and 250 at about 59.6.
  const Y = (debit: number) => BAS - (debit / sommet) * (BAS - HAUT)
  const { ambre, rouge, sarcelle, texte, trait } = couleursGraphes

  const graduations = suitePas(0, sommet, pasGraduation(sommet)).flatMap((debit) => [
    svgLigne(GAUCHE, Y(debit), DROITE, Y(debit), '#E2E8F0', 0.8),
    svgTexte(GAUCHE - 6, Y(debit) + 3.5, fmtGrapheCalcul(debit), 8.5, texte, 'end'),
  ])
  const barres = tab.flatMap(({ periode, debit_th }, i) => {
    const x = GAUCHE + (i + 0.5) * largeur
    // dim counts from 1, i from 0.
    const couleur = i + 1 === dim ? ambre : sarcelle
    return [
      svgRect(x - 0.35 * largeur, Y(debit_th), 0.7 * largeur, BAS - Y(debit_th), 0, couleur, 'none', 0),
      svgTexte(x, BAS + 14, nombreSvg(periode), 8.5, trait),
    ]
  })
  const capacite =
    cap_th === null
      ? []
      : [
          svgLigne(GAUCHE, Y(cap_th), DROITE, Y(cap_th), rouge, 1.4, '6 4'),
          svgTexte(
            DROITE,
            Y(cap_th) - 5,
            traduireFormat(
              tx('capacité annoncée par la mine : %s t/h', 'capacity announced by the mine: %s t/h'),
              fmtGrapheCalcul(cap_th),
            ),
            8.5,
            rouge,
            'end',
          ),
        ]
  const axes = [
    svgTexte((GAUCHE + DROITE) / 2, 286, tx('Période (année du plan)', 'Period (year of the plan)'), 9.5, trait),
    svgTexte(14, 149, 't/h', 9.5, trait, 'start'),
  ]
  return cadreSvg(
    [...graduations, ...barres, ...capacite, ...axes].join(''),
    298,
    tx("Débit d'alimentation sec de l'usine, période par période", 'Dry feed of the plant, period by period'),
  )
}
