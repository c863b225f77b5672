/*
 * Sizes a distillation column from the purities wanted at both ends. The steps build on each
 * other: the fewest stages and the smallest reflux are two limits, the chosen reflux is a multiple
 * of the second, and a correlation turns both limits and that choice into a stage count, which the
 * tray efficiency then enlarges. Inputs that make separation impossible are refused before any
 * logarithm is taken. The result also carries the line and the compositions that describe the
 * McCabe-Thiele diagram, and the definition names the graph function next to the outputs.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { grapheMcCabe } from '../graphes/mccabe.ts'
import {
  arithmetiqueNA,
  controler,
  FRACTION,
  POSITIF,
  refuser,
  type Saisie,
  succes,
  valeurOuDefaut,
} from '../noyau/index.ts'

/**
 * Stages of a column that separates two components, by the short cut of Fenske, Underwood and Gilliland.
 * Compositions are mole fractions of the more volatile one; the feed enters as liquid at its boiling point.
 */
export function distillation(alpha: Saisie, xD: Saisie, xW: Saisie, zF: Saisie, fact?: Saisie, EM?: Saisie) {
  const e = controler({
    alpha: [alpha, tx('la volatilité alpha', 'the volatility alpha'), POSITIF],
    xD: [xD, 'xD', FRACTION],
    xW: [xW, 'xW', FRACTION],
    zF: [zF, 'zF', FRACTION],
  })
  if (!e.ok) return e
  // The formulas divide by ln(alpha) and by alpha − 1, which are both 0 at alpha = 1, so that
  // value is refused along with the smaller ones.
  if (e.alpha <= 1)
    return refuser(
      tx(
        'La volatilite relative alpha doit etre > 1 pour une separation possible.',
        'The relative volatility alpha must be > 1 for a separation to be possible.',
      ),
    )
  // Both comparisons are strict, so a feed equal to one of the products is refused too. Negating
  // the whole condition also turns away a NaN, which would slip through the opposite comparisons.
  if (!(e.xW < e.zF && e.zF < e.xD))
    return refuser(tx('Les compositions doivent verifier xW < zF < xD.', 'The compositions must satisfy xW < zF < xD.'))

  // By default the two ratios are 9 and 19, so this is ln(171) / ln(2.4) = 5.873.
  const Nmin = Math.log((e.xD / (1 - e.xD)) * ((1 - e.xW) / e.xW)) / Math.log(e.alpha)
  // By default (2.25 − 0.4) / 1.4 = 1.321. A very easy separation can make the bracket negative,
  // as alpha = 20, xD = 0.5 and zF = 0.4 do with 1.25 − 16.67; a reflux cannot be negative, so 0
  // is the floor.
  const Rmin = Math.max(0, (1 / (e.alpha - 1)) * (e.xD / e.zF - (e.alpha * (1 - e.xD)) / (1 - e.zF)))
  const R = valeurOuDefaut(fact, 1.3) * Rmin
  // The second argument is the excess reflux scaled by R + 1: by default R = 1.718, so 0.396 /
  // 2.718 = 0.146, which leads to 13.0 stages.
  const N_gilliland = etagesGilliland(Nmin, (R - Rmin) / (R + 1))
  const efficacite = valeurOuDefaut(EM, 0.7)
  // `pente` and `ordonnee` are the slope and intercept of the upper operating line, 0.632 and
  // 0.331 by default; that line meets the diagonal at x = xD. The stage counts stay unrounded, so
  // 13.0 / 0.7 shows as 18.57.
  return succes({
    Nmin,
    Rmin,
    R,
    pente: R / (R + 1),
    ordonnee: e.xD / (R + 1),
    N_gilliland,
    N_reel: efficacite > 0 ? arithmetiqueNA.nombre(N_gilliland / efficacite) : null,
    alpha: e.alpha,
    xD: e.xD,
    xW: e.xW,
    zF: e.zF,
  })
}

/** Gilliland's correlation as Molokanov fitted it; X is the excess of reflux. Without excess the count is infinite. */
function etagesGilliland(Nmin: number, X: number): number {
  // At X = 0 the last quotient is −Infinity, the exponential 0 and Y exactly 1, so the next line
  // divides by 0 and returns Infinity. As X nears 1 the exponent nears 0, Y vanishes and the count
  // falls to Nmin.
  const Y = 1 - Math.exp(((1 + 54.4 * X) / (11 + 117.2 * X)) * ((X - 1) / Math.sqrt(X)))
  return (Nmin + Y) / (1 - Y)
}

export default definirCalcul({
  id: 'distillation',
  nom: 'Distillation',
  icone: 'temperature-arrow-up',
  couleur: '#8B5CF6',
  champs: [
    essentiel('alpha', 'alpha', 2.4),
    essentiel('xD', 'xD', 0.9),
    essentiel('xW', 'xW', 0.05),
    essentiel('zF', 'zF', 0.4),
    essentiel('fact', tx('Facteur reflux', 'Reflux factor'), 1.3),
    avance('EM', 'EM', 0.7),
  ],
  calc: (v) => distillation(v.alpha, v.xD, v.xW, v.zF, v.fact, v.EM),
  sorties: [
    ['Nmin (Fenske)', (r) => r.Nmin],
    ['Rmin (Underwood)', (r) => r.Rmin],
    ['N (Gilliland)', (r) => r.N_gilliland],
    [tx('N réels', 'Real N'), (r) => r.N_reel],
  ],
  graphe: ['.svg_mccabe', grapheMcCabe],
  guide: {
    objet: tx(
      "Estimer le nombre de <b>plateaux</b> et le <b>reflux</b> d'une colonne qui sépare deux composants, avec le tracé de McCabe et Thiele.",
      'Estimate the number of <b>trays</b> and the <b>reflux</b> of a column that separates two components, with the McCabe-Thiele construction.',
    ),
    nomenclature: [
      ['alpha', tx('Volatilité relative des deux composants', 'Relative volatility of the two components'), '-'],
      ['xD', tx('Distillat, fraction du plus volatil', 'Distillate, fraction of the more volatile'), '-'],
      ['xW', tx('Résidu, fraction du plus volatil', 'Bottoms, fraction of the more volatile'), '-'],
      ['zF', tx('Alimentation, fraction du plus volatil', 'Feed, fraction of the more volatile'), '-'],
      ['fact', tx('Reflux choisi sur reflux minimal', 'Chosen reflux over minimum reflux'), '-'],
      ['EM', tx('Efficacité des plateaux (Murphree)', 'Tray efficiency (Murphree)'), '-'],
      ['Nmin', tx('Étages à reflux total', 'Stages at total reflux'), '-'],
      ['Rmin', tx('Reflux minimal', 'Minimum reflux'), '-'],
    ],
    formules: [
      'Nmin = ln[xD / (1 − xD) · (1 − xW) / xW] / ln(alpha)',
      'Rmin = [xD / zF − alpha · (1 − xD) / (1 − zF)] / (alpha − 1)',
      tx('R = fact · Rmin ; N réels = N / EM', 'R = fact · Rmin; real N = N / EM'),
    ],
    resultats: [
      tx(
        "Un facteur de reflux de <b>1,2 à 1,5</b> donne d'ordinaire le coût le plus bas ; à 1, il faudrait une infinité d'étages.",
        'A reflux factor of <b>1.2 to 1.5</b> usually costs least; at 1 it would take endless stages.',
      ),
      tx(
        "Le tracé suppose une volatilité constante et une alimentation liquide à son point d'ébullition : l'éthanol et l'eau s'en écartent près de l'azéotrope.",
        'The construction assumes a constant volatility and a liquid feed at its boiling point: ethanol and water depart from it near the azeotrope.',
      ),
    ],
    exemple: tx(
      'alpha = 2,4, xD = 0,9 et xW = 0,05 : Nmin = 5,873, Rmin = 1,321, 13 étages théoriques et 18,57 plateaux réels, donc 19.',
      'alpha = 2.4, xD = 0.9 and xW = 0.05: Nmin = 5.873, Rmin = 1.321, 13 theoretical stages and 18.57 real trays, so 19.',
    ),
  },
})
