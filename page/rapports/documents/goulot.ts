/*
 * Puts the bottleneck analysis of a sized line into sentences, in the language of the calculation.
 * The analysis is worked out by goulotLigne unless the caller already has one to pass in, and
 * nothing is computed here beyond a percentage and an absolute value. The limiting station and the
 * margin come first, then, where they apply, the next station to limit the line and the oversized
 * machines. Each sentence is a pair of French and English templates whose placeholders are filled
 * by position, so both languages must keep the values in the same order.
 */
import { tx } from '#commun/index.ts'
import { nombreTexte, traduire, traduireFormat } from '#page/calculs/noyau/index.ts'
import { type AnalyseGoulot, goulotLigne, type LigneDimensionnee } from '#page/lignes/index.ts'

/** What limits the line, how much room is left, what comes next and what is too large: a paragraph each. */
export function phrasesGoulot(ligne: LigneDimensionnee, goulot = goulotLigne(ligne)): string[] {
  // Without a bottleneck this single sentence replaces the whole text, and oversized machines are
  // not mentioned either.
  if (!goulot)
    return [
      traduire(
        tx(
          "Aucun poste de cette ligne n'impose de cadence horaire : la notion de goulot d'étranglement ne s'applique pas ici.",
          'No station of this line sets an hourly rate: the notion of bottleneck does not apply here.',
        ),
      ),
    ]
  const phrases = [phraseLimite(ligne, goulot), phraseMarge(ligne, goulot)]
  // There may be no next station to name, in which case the gain has no meaning and the sentence
  // is dropped.
  if (goulot.suivant)
    phrases.push(
      traduireFormat(
        tx(
          'Une fois ce poste débridé, la ligne pourrait traiter %s kg de matière première par jour, soit %s %% de plus ; « %s » deviendrait alors le poste limitant.',
          'Once this station no longer limits it, the line could process %s kg of raw material per day, %s %% more; "%s" would then become the limiting station.',
        ),
        nombreTexte(goulot.suivant.capacite_ligne),
        nombreTexte(goulot.gain_pct, 1),
        traduire(goulot.suivant.nom),
      ),
    )
  if (ligne.n_surdimensionnes > 0) phrases.push(phraseSurdimensionnes(ligne))
  return phrases
}

/**
 * The rate of use is a fraction, so 0.875 is shown as 87.5 %. Null is passed on as it is, since
 * null * 100 would give 0 in JavaScript and read as an idle station.
 */
const phraseLimite = ({ params }: LigneDimensionnee, goulot: AnalyseGoulot): string =>
  traduireFormat(
    tx(
      "Le poste limitant est « %s » (%s), utilisé à %s %% de sa capacité. C'est lui qui fixe ce que la ligne peut recevoir : %s kg de matière première par jour, sur %s h de service.",
      'The limiting station is "%s" (%s), used at %s %% of its capacity. It sets what the line can take: %s kg of raw material per day, over %s h of operation.',
    ),
    traduire(goulot.nom),
    traduire(goulot.appareil),
    nombreTexte(goulot.taux === null ? null : goulot.taux * 100, 1),
    nombreTexte(goulot.capacite_ligne),
    nombreTexte(params.duree, 1),
  )

/**
 * The small tolerance keeps a line that is exactly at capacity from being reported as short
 * because of a rounding error such as -1e-9. Below it the wording changes, and the absolute value
 * drops the sign: a margin of -250 reads as 250 kg/day missing. Unlike the rate of use above,
 * charge is already a percentage.
 */
const phraseMarge = ({ entree_jour }: LigneDimensionnee, { charge, marge_jour }: AnalyseGoulot): string =>
  traduireFormat(
    marge_jour >= -1e-6
      ? tx(
          'Les %s kg engagés chaque jour représentent %s %% de cette capacité : il reste une marge de %s kg/jour.',
          'The %s kg put in each day are %s %% of this capacity: a margin of %s kg/day remains.',
        )
      : tx(
          'Les %s kg engagés chaque jour représentent %s %% de cette capacité : il manque %s kg/jour. Ajoutez une unité en parallèle à ce poste ou allongez la durée de service.',
          'The %s kg put in each day are %s %% of this capacity: %s kg/day are missing. Add a unit in parallel at this station or extend the operating time.',
        ),
    nombreTexte(entree_jour),
    nombreTexte(charge, 1),
    nombreTexte(Math.abs(marge_jour)),
  )

/**
 * One machine gets a sentence of its own because verb and noun change with the number in both
 * languages. The threshold quoted is the plancher of the line's parameters.
 */
const phraseSurdimensionnes = ({ n_surdimensionnes, surdimensionnes, params }: LigneDimensionnee): string =>
  n_surdimensionnes === 1
    ? traduireFormat(
        tx(
          'Un appareil est surdimensionné, utilisé à moins de %s %% : %s.',
          'One machine is oversized, used at less than %s %%: %s.',
        ),
        nombreTexte(params.plancher),
        traduire(surdimensionnes[0] ?? ''),
      )
    : traduireFormat(
        tx(
          '%d appareils sont surdimensionnés, utilisés à moins de %s %% : %s.',
          '%d machines are oversized, used at less than %s %%: %s.',
        ),
        n_surdimensionnes,
        nombreTexte(params.plancher),
        surdimensionnes.map(traduire).join(', '),
      )
