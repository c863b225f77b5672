/*
 * Presents the energy needed to take a mass, or a mass flow, through a sensible phase, a latent
 * one and a second sensible one. The view computes the result and shows the total, its sensible
 * and latent shares and the formula with its figures. The sheet builder works from the result
 * alone, because the result records whether it stands for a flow; both take their unit from that
 * flag.
 */
import { type Langue, tx } from '#commun/index.ts'
import { bilan_energie } from '../agro/bilan_energie.ts'
import { enLangue, fmtGraphe, type ResultatCalcul, type Saisie, traduire, traduireFormat } from '../noyau/index.ts'
import { BLEU, type FeuilleBilan, ROUGE, type VueBilan } from './vue.ts'

/** J, or W for a flow. */
export interface BilanEnergie {
  Q: number
  q_sensible1: number
  q_latent: number
  q_sensible2: number
  /** J/kg */
  par_kg: number
  /**
   * Decides between W and J wherever the result is shown, so it has to agree with the way Q was
   * computed.
   */
  debit: boolean
}

/**
 * For Q to come out in J or W, heat capacities are per kg and per degree, and L is in J/kg.
 */
export interface DonneesEnergie {
  /** `m` is a flow in kg/s, not a mass in kg. */
  debit: boolean
  m: Saisie
  cp1: Saisie
  dt1: Saisie
  L: Saisie
  cp2: Saisie
  dt2: Saisie
}

export const vueBilanEnergie = (
  { debit, m, cp1, dt1, L, cp2, dt2 }: DonneesEnergie,
  langue: Langue,
): VueBilan<BilanEnergie> =>
  enLangue(langue, () => {
    const r = bilan_energie(m, cp1, dt1, L, cp2, dt2, debit)
    if (!r.ok) return { r, cartes: [], etapes: [] }
    const unite = uniteEnergie(r)
    // Q keeps its sign here, whereas the inputs in the formula below lose theirs.
    const Q = `${fmtGraphe(r.Q, langue, 5)} ${unite}`
    // cooling counts like heating: the formula shows the figures that it works with
    const fmt = (x: Saisie) => fmtGraphe(typeof x === 'number' ? Math.abs(x) : null, langue)
    // With m = 1 kg/s, cp1 = 4185, dt1 = 60 and the other terms at 0, Q is 251100 W, shown as
    // 251.1 kW under the main figure. A mass gives J, hence the division by 1e6 for MJ.
    return {
      r,
      cartes: [
        {
          libelle: traduire(debit ? tx('Puissance Q', 'Power Q') : tx('Chaleur Q', 'Heat Q')),
          valeur: Q,
          sous: debit ? `${fmt(r.Q / 1e3)} kW` : `${fmt(r.Q / 1e6)} MJ`,
        },
        {
          libelle: traduire(tx('Part sensible', 'Sensible part')),
          valeur: `${fmtGraphe(r.q_sensible1 + r.q_sensible2, langue, 5)} ${unite}`,
          couleur: BLEU,
        },
        {
          libelle: traduire(tx('Part latente', 'Latent part')),
          valeur: `${fmtGraphe(r.q_latent, langue, 5)} ${unite}`,
          couleur: ROUGE,
        },
      ],
      etapes: [
        {
          titre: 'Q = m.(cp1.dT1 + L + cp2.dT2)',
          html: `Q = ${fmt(m)} × (${fmt(cp1)}·${fmt(dt1)} + ${fmt(L)} + ${fmt(cp2)}·${fmt(dt2)}) = <strong>${Q}</strong>`,
        },
      ],
    }
  })

const uniteEnergie = ({ debit }: BilanEnergie): string => (debit ? 'W' : 'J')

export const feuillesBilanEnergie = (r: ResultatCalcul<BilanEnergie>, langue: Langue): FeuilleBilan[] =>
  enLangue(langue, () => {
    if (!r.ok) return []
    const unite = uniteEnergie(r)
    // Only the first four rows change unit. Specific energy stays in J/kg for a flow too, since W
    // divided by kg/s is J/kg.
    return [
      {
        nom: traduire(tx('Bilan énergie', 'Energy balance')),
        titre: traduire(tx('Bilan énergétique, ZarvelProcess', 'Energy balance, ZarvelProcess')),
        entetes: [traduire(tx('Grandeur', 'Quantity')), traduire(tx('Valeur', 'Value'))],
        lignes: [
          [traduireFormat(tx('Q total (%s)', 'Total Q (%s)'), unite), r.Q],
          [traduireFormat(tx('Sensible phase 1 (%s)', 'Sensible, phase 1 (%s)'), unite), r.q_sensible1],
          [traduireFormat(tx('Latent (%s)', 'Latent (%s)'), unite), r.q_latent],
          [traduireFormat(tx('Sensible phase 2 (%s)', 'Sensible, phase 2 (%s)'), unite), r.q_sensible2],
          [traduire(tx('Énergie spécifique (J/kg)', 'Specific energy (J/kg)')), r.par_kg],
        ],
      },
    ]
  })
