/*
 * Presents the split of a feed into a concentrate and a removed part, from one component's content
 * in the feed and in the concentrate. The view runs the calculation and lays the result out as
 * cards and worked steps; the sheet builder takes that result afterwards, with the inputs again,
 * and gives rows for export. A refused calculation yields empty lists in both.
 */
import { type Langue, tx } from '#commun/index.ts'
import { bilan_composant } from '../agro/bilan_composant.ts'
import { enLangue, fmtGraphe, type ResultatCalcul, type Saisie, traduire } from '../noyau/index.ts'
import { BLEU, type FeuilleBilan, VIOLET, type VueBilan } from './vue.ts'

/**
 * Flows are in kg/h. With F = 1000, xF = 0.12 and xC = 0.48, the balances shown in the steps give
 * C = 1000 × 0.12 / 0.48 = 250 and V = 750.
 */
export interface BilanComposant {
  C: number
  V: number
  /** Fraction. */
  rendement: number
}

export const vueBilanComposant = (F: Saisie, xF: Saisie, xC: Saisie, langue: Langue): VueBilan<BilanComposant> =>
  enLangue(langue, () => {
    const r = bilan_composant(F, xF, xC)
    // The refusal still travels in r, so the caller can show its message while there is nothing to
    // draw.
    if (!r.ok) return { r, cartes: [], etapes: [] }
    const fmt = (x: Saisie, chiffres: number) => fmtGraphe(Number(x), langue, chiffres)
    // Formatted once, so that the cards and the steps show the same digits.
    const [alimentation, concentre, elimine] = [F, r.C, r.V].map((debit) => fmt(debit, 5))
    return {
      r,
      cartes: [
        { libelle: traduire(tx('Concentré C', 'Concentrate C')), valeur: `${concentre} kg/h` },
        { libelle: traduire(tx('Éliminé V', 'Removed V')), valeur: `${elimine} kg/h`, couleur: BLEU },
        {
          libelle: traduire(tx('Rendement massique', 'Mass yield')),
          valeur: `${fmt(r.rendement * 100, 4)} %`,
          couleur: VIOLET,
        },
      ],
      etapes: [
        {
          titre: traduire(tx('Bilan composant F.xF = C.xC', 'Component balance F.xF = C.xC')),
          html: `C = F · xF / xC = ${alimentation} × ${fmt(xF, 3)} / ${fmt(xC, 3)} = <strong>${concentre} kg/h</strong>`,
        },
        {
          titre: traduire(tx('Bilan global F = C + V', 'Overall balance F = C + V')),
          html: `V = F − C = ${alimentation} − ${concentre} = <strong>${elimine} kg/h</strong>`,
        },
      ],
    }
  })

/**
 * The result does not hold the inputs, so F, xF and xC must be the ones that gave r. Numbers go
 * out unrounded, and the yield, a fraction in r, is multiplied by 100 to match its heading.
 */
export const feuillesBilanComposant = (
  r: ResultatCalcul<BilanComposant>,
  F: number | null,
  xF: number | null,
  xC: number | null,
  langue: Langue,
): FeuilleBilan[] =>
  enLangue(langue, () => {
    if (!r.ok) return []
    return [
      {
        nom: traduire(tx('Bilan composant', 'Component balance')),
        titre: traduire(tx('Bilan composant, ZarvelProcess', 'Component balance, ZarvelProcess')),
        entetes: [traduire(tx('Grandeur', 'Quantity')), traduire(tx('Valeur', 'Value'))],
        lignes: [
          [traduire(tx('Alimentation F (kg/h)', 'Feed F (kg/h)')), F],
          [traduire(tx('Teneur xF', 'Content xF')), xF],
          [traduire(tx('Teneur xC', 'Content xC')), xC],
          [traduire(tx('Concentré C (kg/h)', 'Concentrate C (kg/h)')), r.C],
          [traduire(tx('Éliminé V (kg/h)', 'Removed V (kg/h)')), r.V],
          [traduire(tx('Rendement (%)', 'Yield (%)')), r.rendement * 100],
        ],
      },
    ]
  })
