/*
 * Closes an overall mass balance by working out the single flow left blank, on either side. The
 * calculation finds the unknown, takes it as the difference between the two sides and writes it
 * back into its place, so its result holds complete lists. The view runs that calculation and
 * words it as cards and a step, while the sheet builder turns an existing result into rows. Both
 * number the flows from 1 with the same labels.
 */
import { type Langue, tx } from '#commun/index.ts'
import {
  enLangue,
  fmtGraphe,
  num,
  type ResultatCalcul,
  refuser,
  type Saisie,
  sommeCompensee,
  succes,
  traduire,
  traduireFormat,
} from '../noyau/index.ts'
import { BLEU, type FeuilleBilan, type VueBilan } from './vue.ts'

export interface BilanGlobal {
  /** Flows in and out, the unknown one worked out. */
  entrees: number[]
  sorties: number[]
  /**
   * Sum of the inlets once the missing flow is in place; the outlets add up to the same, within
   * rounding.
   */
  total: number
  manquant: {
    cote: 'entree' | 'sortie'
    /** From 1. */
    indice: number
    /**
     * Also found in the list of its side, at position indice - 1.
     */
    valeur: number
  }
}

/** What goes in comes out: works out the one flow that is missing (null, or anything that is no number). */
export function bilanGlobal(entrees: readonly Saisie[], sorties: readonly Saisie[]): ResultatCalcul<BilanGlobal> {
  // NaN marks an unknown from here on. The mapping makes new arrays, so filling the gap later
  // leaves the caller's lists alone.
  const flux = { entree: entrees.map(num), sortie: sorties.map(num) }
  // Each unknown keeps its side and its position, which are needed to put the value back; known
  // flows give an empty array and vanish.
  const inconnues = (['entree', 'sortie'] as const).flatMap((cote) =>
    flux[cote].flatMap((debit, i) => (Number.isNaN(debit) ? { cote, i } : [])),
  )
  const [inconnue, ...autres] = inconnues
  if (!inconnue)
    return refuser(
      tx('Laissez vide exactement un flux (celui à calculer).', 'Leave exactly one flow empty (the one to calculate).'),
    )
  if (autres.length > 0)
    return refuser(
      tx(
        'Un seul flux inconnu autorisé : renseignez tous les autres.',
        'Only one unknown flow is allowed: enter all the others.',
      ),
    )

  // The unknown is still NaN when its own side is summed, and a single NaN would spoil the whole
  // sum.
  const somme = (debits: number[]) => sommeCompensee(debits.filter((debit) => !Number.isNaN(debit)))
  // These are the same arrays as in flux, not copies: the write through ici below is what
  // completes the result.
  const [ici, enFace] = inconnue.cote === 'entree' ? [flux.entree, flux.sortie] : [flux.sortie, flux.entree]
  // With inlets 800, 200 and 0, and outlets blank, 0 and 0, the missing outlet is 1000 - 0 = 1000.
  // A difference of exactly 0 is accepted.
  const valeur = somme(enFace) - somme(ici)
  if (valeur < 0)
    return refuser(
      inconnue.cote === 'entree'
        ? tx(
            "Flux d'entrée négatif : vérifiez les données (sorties > entrées).",
            'Negative inlet flow: check the data (outlets > inlets).',
          )
        : tx(
            'Flux de sortie négatif : vérifiez les données (entrées > sorties).',
            'Negative outlet flow: check the data (inlets > outlets).',
          ),
    )
  // Must come before the total is taken: the sum skips NaN, so a missing inlet would be left out
  // of it.
  ici[inconnue.i] = valeur
  return succes({
    entrees: flux.entree,
    sorties: flux.sortie,
    total: somme(flux.entree),
    manquant: { cote: inconnue.cote, indice: inconnue.i + 1, valeur },
  })
}

export const LIBELLES_FLUX = { entree: tx('Entrée %d', 'Inlet %d'), sortie: tx('Sortie %d', 'Outlet %d') }

export const vueBilanGlobal = (
  entrees: readonly Saisie[],
  sorties: readonly Saisie[],
  langue: Langue,
): VueBilan<BilanGlobal> =>
  enLangue(langue, () => {
    const r = bilanGlobal(entrees, sorties)
    if (!r.ok) return { r, cartes: [], etapes: [] }
    const { cote, indice, valeur } = r.manquant
    const libelle = traduireFormat(LIBELLES_FLUX[cote], indice)
    // Five digits for both figures, which serve in the cards and again in the sentence of the
    // step.
    const [flux, total] = [valeur, r.total].map((debit) => `${fmtGraphe(debit, langue, 5)} kg/h`)
    return {
      r,
      cartes: [
        { libelle: traduireFormat(tx('Flux manquant, %s', 'Missing flow, %s'), libelle), valeur: flux ?? '' },
        { libelle: traduire(tx('Débit total traité', 'Total flow treated')), valeur: total ?? '', couleur: BLEU },
      ],
      etapes: [
        {
          titre: traduire(tx('Conservation de la masse', 'Conservation of mass')),
          html: traduireFormat(
            tx(
              'Σ entrées = Σ sorties = <strong>%s</strong>. Le flux %s vaut la différence, soit <strong>%s</strong>.',
              'Σ inlets = Σ outlets = <strong>%s</strong>. The flow %s is the difference, which is <strong>%s</strong>.',
            ),
            total,
            libelle.toLowerCase(),
            flux,
          ),
        },
      ],
    }
  })

export const feuillesBilanGlobal = (r: ResultatCalcul<BilanGlobal>, langue: Langue): FeuilleBilan[] =>
  enLangue(langue, () => {
    if (!r.ok) return []
    // Adding 1 to the position gives the same number as indice, so a flow has one name on the page
    // and in the workbook.
    const rangees = (libelle: string, debits: number[]) =>
      debits.map((debit, i) => [traduireFormat(libelle, i + 1), debit])
    return [
      {
        nom: traduire(tx('Bilan global', 'Overall balance')),
        titre: traduire(tx('Bilan de matière global, ZarvelProcess', 'Overall mass balance, ZarvelProcess')),
        entetes: [traduire(tx('Flux', 'Flow')), traduire(tx('Valeur (kg/h)', 'Value (kg/h)'))],
        lignes: [
          ...rangees(LIBELLES_FLUX.entree, r.entrees),
          ...rangees(LIBELLES_FLUX.sortie, r.sorties),
          [traduire(tx('Total', 'Total')), r.total],
        ],
      },
    ]
  })
