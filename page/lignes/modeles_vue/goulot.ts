/** The bottleneck of a sized line, in the language of the calculation. */
import { tx } from '#commun/index.ts'
import { arrondiPair } from '#page/calculs/noyau/index.ts'
import { goulotLigne } from '../dimensionnement/analyses.ts'
import type { LigneDimensionnee } from '../dimensionnement/ligne.ts'
import { dire, ecrire, enPourCent, nombre, pourcent } from './textes.ts'

/**
 * One box of the summary. `ok` and `jauge` are independent: the margin box has a verdict but no
 * gauge.
 */
export interface EncadreGoulot {
  titre: string
  valeur: string
  sous: string
  /** In favour of the line; null for a plain fact. */
  ok: boolean | null
  /** % */
  jauge: number | null
}

/** What limits the line and what more it could do; null when it only stores. */
export function encadresGoulot(ligne: LigneDimensionnee): EncadreGoulot[] | null {
  const goulot = goulotLigne(ligne)
  if (!goulot) return null
  const { capacite_ligne, marge_jour, marge_pct, suivant, gain_pct } = goulot
  // The tolerance keeps a line that runs exactly at its capacity from showing an overload through
  // rounding: -0.0000004 kg/day still counts as a margin. This one flag chooses the title, the
  // sentence and the verdict of the boxes, so they cannot contradict each other.
  const ok = marge_jour >= -1e-6
  // Three boxes are always present, in this order. `charge` is already in percent and its gauge is
  // held between 2 and 100: 0.3 shows as 2 and 130 as 100. In the margin box the plus sign is
  // added by hand, a negative figure has its own minus, and the sentence below uses the absolute
  // value because its words already say which way it goes.
  const encadres: EncadreGoulot[] = [
    {
      titre: dire(tx('Poste limitant', 'Limiting station')),
      valeur: dire(goulot.nom),
      sous: ecrire(
        tx('%s — utilisé à %s %% de sa capacité', '%s — used at %s %% of its capacity'),
        dire(goulot.appareil),
        enPourCent(goulot.taux),
      ),
      ok: null,
      jauge: null,
    },
    {
      titre: dire(tx('Capacité maximale de la ligne', 'Maximum capacity of the line')),
      valeur: ecrire(tx('%s kg/jour', '%s kg/day'), nombre(capacite_ligne)),
      sous: ecrire(
        tx(
          'en matière première, sur %s h de service ; vous en engagez %s kg/jour',
          'of raw material, over %s h of operation; you put in %s kg/day',
        ),
        nombre(ligne.params.duree, 1),
        nombre(ligne.entree_jour),
      ),
      ok,
      // a sliver stays visible
      jauge: Math.max(2, Math.min(100, arrondiPair(goulot.charge))),
    },
    {
      titre: dire(ok ? tx('Marge disponible', 'Available margin') : tx('Dépassement', 'Overload')),
      valeur: (marge_pct >= 0 ? '+' : '') + pourcent(marge_pct, 1),
      sous: ecrire(
        ok
          ? tx(
              'vous pouvez encore monter de %s kg/jour avant de saturer ce poste',
              'you can still add %s kg/day before this station is saturated',
            )
          : tx(
              'il manque %s kg/jour de capacité : ajoutez une unité en parallèle ou allongez la durée de service',
              '%s kg/day of capacity are missing: add a unit in parallel or extend the operating time',
            ),
        nombre(Math.abs(marge_jour)),
      ),
      ok,
      jauge: null,
    },
  ]
  // Added only when another station would take over as the limit; otherwise there is no next
  // capacity to announce. The gain and the new daily capacity both come from goulotLigne.
  if (suivant)
    encadres.push({
      titre: dire(tx('Si vous débridez ce poste', 'If you lift this limit')),
      valeur: `+${pourcent(gain_pct, 1)}`,
      sous: ecrire(
        tx(
          "la ligne monterait à %s kg/jour, puis c'est « %s » qui deviendrait le poste limitant",
          'the line would rise to %s kg/day, then « %s » would become the limiting station',
        ),
        nombre(suivant.capacite_ligne),
        dire(suivant.nom),
      ),
      ok: true,
      jauge: null,
    })
  return encadres
}
