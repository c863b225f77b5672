/*
 * Draws the daily material balance of a sized line as horizontal bars: the raw material on top, a
 * row per station, then the finished product under a rule with the yield beside it. The masses
 * share a single scale, set by the largest amount entering a station. Texts are formatted by
 * column first, then picked by station index while the rows are built.
 */
import { tx } from '#commun/index.ts'
import { nombreTexte } from '#page/calculs/noyau/index.ts'
import type { ResultatDimensionnement } from '#page/lignes/index.ts'
import { barre, filet, gabaritBarres, noteBarre, PAS, rangeeBarre } from './barres.ts'
import { cadreSvgRapport, couperLibelle, figureVide, formaterColonne, kgJour, traduireFormatRapport } from './textes.ts'

const TITRE = tx(
  'Bilan matière — de la matière première au produit fini',
  'Material balance — from raw material to finished product',
)

/** What each station lets out, loses and adds, from the raw material to the product. */
export function figureBilanMatiere(resultat: ResultatDimensionnement): string {
  if (!resultat.ok || resultat.postes.length === 0)
    return figureVide(tx('Aucune opération à représenter.', 'No operation to show.'))
  const { postes, entree_jour, sortie_jour, apports_jour, rendement_matiere, rendement_global } = resultat
  // Additions count towards the scale. With 1000 kg fed and a station that takes 900 and adds 300,
  // the maximum is 1200 and the feed bar is 1000 × 370 / 1200, about 308 long.
  const max = Math.max(entree_jour, ...postes.map((poste) => poste.entree_jour + poste.apport_jour))
  // A line without any mass would divide by zero; its bars get length 0 instead.
  const long = (masse: number) => (max > 0 ? (masse * gabarit.long) / max : 0)
  // A column is formatted as a whole, and entry `k` belongs to station `k`.
  const sorties = formaterColonne(postes.map((poste) => poste.sortie_jour))
  const apports = formaterColonne(postes.map((poste) => poste.apport_jour))
  const pertes = formaterColonne(postes.map((poste) => poste.perte_jour))

  const rangees = postes.map((poste, k) => {
    const y = HAUT + (k + 1) * PAS
    const [sortie, apport, perte] = [poste.sortie_jour, poste.apport_jour, poste.perte_jour].map(long) as Trio
    // The loss is drawn from here on, behind the output. The addition covers the end of the output
    // bar: with an output of 200 and an addition of 50 it spans 346 to 396, and it never reaches
    // back past the start of the track.
    const fin = piste + sortie
    const notePerte = poste.perte_jour > 0 ? part('−', pertes[k] ?? '', poste.perte_pct) : ''
    // Slivers of half a unit or less are not drawn, but their notes still appear, since those test
    // the mass itself. When a station both adds and loses, the loss note moves 10 lower in smaller
    // type.
    return (
      rangeeBarre(gabarit, y, {
        libelle: `${poste.rang}. ${couperLibelle(poste.nom)}`,
        barre:
          barre(piste, y, Math.max(1, sortie), '#0D9488') +
          (apport > 0.5 ? barre(Math.max(piste, fin - apport), y, Math.min(sortie, apport), '#0EA5E9', 0.85) : '') +
          (perte > 0.5 ? barre(fin, y, perte, '#EF4444', 0.85) : ''),
        valeur: kgJour(sorties[k] ?? ''),
      }) +
      (poste.apport_jour > 0
        ? noteBarre(y, part('+', apports[k] ?? '', poste.apport_pct), '#0EA5E9') +
          (notePerte && noteBarre(y + 10, notePerte, '#EF4444', 8.5))
        : notePerte && noteBarre(y, notePerte, '#EF4444'))
    )
  })

  // Row 0 is the raw material, so the product comes after one row more than there are stations.
  const yFin = HAUT + (postes.length + 1) * PAS + 4
  const entree = rangeeBarre(gabarit, HAUT, {
    libelle: tx('Matière première', 'Raw material'),
    gras: true,
    barre: barre(piste, HAUT, long(entree_jour), '#0E7490'),
    valeur: kgJour(entree_jour),
  })
  const sortie = rangeeBarre(gabarit, yFin, {
    libelle: tx('Produit fini', 'Finished product'),
    gras: true,
    barre: barre(piste, yFin, long(sortie_jour), '#22C55E'),
    valeur: kgJour(sortie_jour),
  })
  const rendement =
    apports_jour > 0
      ? traduireFormatRapport(RENDEMENT_MATIERE, nombreTexte(rendement_matiere, 1))
      : traduireFormatRapport(RENDEMENT, nombreTexte(rendement_global, 1))
  return cadreSvgRapport(
    entree + rangees.join('') + filet(yFin - 15) + sortie + noteBarre(yFin, rendement, '#15803D'),
    yFin + 30,
    TITRE,
  )
}

/**
 * Read only when a figure is drawn, after the module has loaded, so these constants may stand
 * below the function.
 */
const gabarit = gabaritBarres(566)
const { piste } = gabarit
/** Of the first row. */
const HAUT = 48

type Trio = [number, number, number]

const part = (signe: string, masse: string, pct: number): string => `${signe} ${masse} kg (${nombreTexte(pct, 1)} %)`

const RENDEMENT = tx('rendement %s %%', 'yield %s %%')
const RENDEMENT_MATIERE = tx('rendement matière %s %%', 'material yield %s %%')
