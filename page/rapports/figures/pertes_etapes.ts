/*
 * Draws the daily losses of a line as SVG text, with one row for each step. A failed calculation,
 * an empty list of steps or a line without losses ends early in a figure that holds only a
 * message. Otherwise each balance gives a bar, a mass and a note with its share and yield, and the
 * frame grows with the rows.
 */
import { tx } from '#commun/index.ts'
import { nombreTexte } from '#page/calculs/noyau/index.ts'
import { type EtapeProcede, etapesParId } from '#page/catalogues/index.ts'
import { bilanParEtape, type ResultatDimensionnement } from '#page/lignes/index.ts'
import { barre, gabaritBarres, noteBarre, PAS, rangeeBarre } from './barres.ts'
import { cadreSvgRapport, couperLibelle, figureVide, formaterColonne, kgJour, traduireFormatRapport } from './textes.ts'

const TITRE = tx('Où part la matière — pertes par étape du procédé', 'Where the material goes — losses by process step')
const gabarit = gabaritBarres(452)
const PART = tx('%s %% des pertes · rendement %s %%', '%s %% of losses · yield %s %%')

/** The losses of a line, step by step. */
export function figurePertesEtapes(
  resultat: ResultatDimensionnement,
  etapes: ReadonlyMap<string, EtapeProcede> = etapesParId(),
): string {
  const bilans = bilanParEtape(resultat, etapes)
  if (!resultat.ok || bilans.length === 0) return figureVide(tx('Aucune étape à représenter.', 'No step to show.'))
  // Written as a negation so that NaN ends here too.
  if (!(resultat.pertes_jour > 0))
    return figureVide(
      tx("Aucune perte matière n'est déclarée sur cette ligne.", 'No material loss is declared on this line.'),
    )
  // The largest share gets the full length: 40 and 10 give a whole bar and a quarter. The floor of
  // 1 keeps the divisor above zero.
  const max = Math.max(1, ...bilans.map(({ part_pertes }) => part_pertes))
  const masses = formaterColonne(bilans.map(({ perte_jour }) => perte_jour))
  const rangees = bilans.map(({ nom, couleur, part_pertes, rendement }, k) => {
    const y = 50 + k * PAS
    // At least 2 units, so that a tiny share stays visible.
    const longueur = Math.max(2, (gabarit.long * part_pertes) / max)
    return (
      rangeeBarre(gabarit, y, {
        libelle: couperLibelle(nom),
        barre: part_pertes > 0 ? barre(gabarit.piste, y, longueur, couleur) : '',
        valeur: kgJour(masses[k] ?? ''),
      }) + noteBarre(y, traduireFormatRapport(PART, nombreTexte(part_pertes, 1), nombreTexte(rendement, 1)))
    )
  })
  return cadreSvgRapport(rangees.join(''), 50 + bilans.length * PAS + 16, TITRE)
}
