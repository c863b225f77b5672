/*
 * Draws the utilisation rate of each station of a sized line as a bar on a track from 0 to 100 %.
 * A dashed vertical line marks the minimum load, and the capacity stands at the right edge. Colour
 * tells the bottleneck and oversized stations apart; storages are dashed and bring in a legend,
 * for which the drawing grows.
 */
import { tx } from '#commun/index.ts'
import { svgLigne, svgRect } from '#page/calculs/index.ts'
import { nombreTexte, traduire } from '#page/calculs/noyau/index.ts'
import type { PosteDimensionne, ResultatDimensionnement } from '#page/lignes/index.ts'
import { barre, gabaritBarres, noteBarre, PAS, rangeeBarre } from './barres.ts'
import { cadreSvgRapport, couperLibelle, figureVide, texteSvgRapport, traduireFormatRapport } from './textes.ts'

const TITRE = tx(
  "Charge des postes — taux d'utilisation des appareils",
  'Station load — utilisation rate of the equipment',
)

/** How much of its capacity each station uses; the bottleneck stands out. */
export function figureChargePostes(resultat: ResultatDimensionnement): string {
  if (!resultat.ok || resultat.postes.length === 0)
    return figureVide(tx('Aucun poste à représenter.', 'No station to show.'))
  const { postes, goulot, params } = resultat
  const rangees = postes.map((poste, k) => {
    const y = HAUT + k * PAS
    const taux = poste.taux_utilisation
    // Compared by rank; without a bottleneck the right side is undefined and no row is
    // highlighted.
    const limite = poste.rang === goulot?.rang
    const stock = poste.type_unite === 'stock'
    return (
      rangeeBarre(gabarit, y, {
        libelle: `${poste.rang}. ${couperLibelle(poste.nom)}`,
        couleur: limite ? '#EF4444' : undefined,
        gras: limite,
        barre: taux === null ? '' : barreCharge(poste, y, taux * gabarit.long, limite),
        valeur: taux === null ? '—' : `${nombreTexte(taux * 100, 1)} %`,
        couleurValeur: stock ? '#64748B' : undefined,
        valeurMaigre: stock,
      }) + noteBarre(y, capacite(poste))
    )
  })
  // In percent, unlike `taux_utilisation`, which is a fraction.
  const plancher = params.plancher ?? 30
  // With the default of 30 on a track of 410, the line stands at 196 + 123 = 319.
  const x = gabarit.piste + (gabarit.long * plancher) / 100
  // Just below the last bar, whose lower edge is 7.5 under the centre of its row.
  const bas = HAUT + (postes.length - 1) * PAS + 13.5
  const avecStock = postes.some(({ type_unite }) => type_unite === 'stock')
  // The minimum line comes after the rows, because later SVG elements cover earlier ones and the
  // bars would hide it.
  return cadreSvgRapport(
    rangees.join('') +
      svgLigne(x, 35, x, bas, '#B45309', 1.1, '3 3') +
      texteSvgRapport(x, bas + 12, traduireFormatRapport(PLANCHER, nombreTexte(plancher)), 8.5, '#B45309') +
      texteSvgRapport(gabarit.piste, 36, '0 %', 8.5, '#94A3B8', 'start') +
      texteSvgRapport(gabarit.fin, 36, '100 %', 8.5, '#94A3B8', 'end') +
      (avecStock ? legendeStock(bas) : ''),
    HAUT + postes.length * PAS + 34 + (avecStock ? 18 : 0),
    TITRE,
  )
}

const gabarit = gabaritBarres(606)
/** Of the first row. */
const HAUT = 50

const PLANCHER = tx('plancher %s %%', 'minimum %s %%')

/**
 * Takes the length before clamping: a rate of 1.3 asks for 533 and is drawn as 410, while the text
 * of the row still says 130 %. A rate of zero leaves a sliver of 1.
 */
function barreCharge({ type_unite, diagnostic }: PosteDimensionne, y: number, longueur: number, limite: boolean) {
  const l = Math.max(1, Math.min(gabarit.long, longueur))
  // Tested first, so a storage keeps its dashed look whatever its diagnosis.
  if (type_unite === 'stock') return svgRect(gabarit.piste, y - 7.5, l, 15, 3, '#CBD5E1', '#94A3B8', 1, 1, '3 2')
  // Being the bottleneck wins over being oversized.
  return barre(gabarit.piste, y, l, limite ? '#EF4444' : diagnostic === 'surdimensionne' ? '#F59E0B' : '#0D9488')
}

/** "stock · 2 × 40,0 m³". */
function capacite({ type_unite, n_unites, capacite_unitaire, unite }: PosteDimensionne): string {
  const stock = type_unite === 'stock' ? `${traduire(tx('stock', 'stock'))} · ` : ''
  // A single unit goes without a count.
  const nombre = n_unites > 1 ? `${n_unites} × ` : ''
  // One decimal below 100 and none from there on: 40 reads "40,0" and 150 reads "150".
  return `${stock}${nombre}${nombreTexte(capacite_unitaire, capacite_unitaire < 100 ? 1 : 0)} ${traduire(unite)}`
}

/** A storage fills up, it sets no pace. */
const legendeStock = (bas: number): string =>
  svgRect(14, bas + 22, 22, 10, 2, '#CBD5E1', '#94A3B8', 1, 1, '3 2') +
  texteSvgRapport(
    44,
    bas + 30,
    tx(
      "Stockage : taux de remplissage, pas une cadence ; hors calcul du goulot d'étranglement.",
      'Storage: fill rate, not a throughput; not part of the bottleneck calculation.',
    ),
    9.5,
    '#64748B',
    'start',
  )
