/*
 * Lays out key figures as cards and derives those cards from a sized line.
 * `chiffresClesDimensionnement` picks and words the figures, `chiffresCles` computes the grid, and
 * `carteChiffre` draws a card at the place it is given. The grid knows nothing of where the cards
 * come from, so the Workshop report feeds it with its own.
 */
import { tx } from '#commun/index.ts'
import { svgRect } from '#page/calculs/index.ts'
import { deviseCatalogue, longueurTexte, nombreTexte, traduire } from '#page/calculs/noyau/index.ts'
import { type LigneDimensionnee, texteNiveauPerte } from '#page/lignes/index.ts'
import { cadreSvgRapport, couperEnLignes, figureVide, texteSvgRapport, traduireFormatRapport } from './textes.ts'

export interface CarteChiffre {
  label: string
  /** "—" when absent. */
  valeur?: string | null
  /**
   * Drawn small and grey right behind the value.
   */
  unite?: string
  /** A line below the value. */
  sous?: string
  /**
   * Of the strip along the top of the card.
   */
  couleur?: string
}

/** Key figures as cards, in rows of even width. */
export function chiffresCles(cartes: readonly CarteChiffre[]): string {
  // Also keeps the divisions below from meeting zero cards per row.
  if (cartes.length === 0) return figureVide(tx('Aucun chiffre clé à afficher.', 'No key figure to show.'))
  // Up to four cards share one row; from five on, rows hold three.
  const parRangee = cartes.length <= 4 ? cartes.length : 3
  const rangees = Math.ceil(cartes.length / parRangee)
  const dessins = cartes.map((carte, i) => {
    const r = Math.floor(i / parRangee)
    // The last row may hold fewer cards, which then grow to fill it.
    const m = Math.min(parRangee, cartes.length - r * parRangee)
    // The row is 752 wide with gaps of 11. Five cards give three of (752 − 22) / 3 ≈ 243.3, then
    // two of (752 − 11) / 2 = 370.5.
    const l = (752 - 11 * (m - 1)) / m
    return carteChiffre(14 + (i - r * parRangee) * (l + 11), 12 + r * 81, l, 70, carte)
  })
  // Each row takes 81, a card of 70 and a gap of 11; two rows make the drawing 178 high.
  return cadreSvgRapport(dessins.join(''), 16 + rangees * 81)
}

export function carteChiffre(x: number, y: number, l: number, h: number, carte: CarteChiffre): string {
  const { label, unite, sous, couleur = '#0D9488' } = carte
  // An empty text gets the dash too, not just null or undefined.
  const valeur = carte.valeur || '—'
  // The first limit that fits wins, so `TAILLES` must stay in ascending order; a value of 10
  // characters gets 17.5. The infinite last limit catches the longest ones.
  const taille = TAILLES.find(([max]) => longueurTexte(valeur) <= max)?.[1]
  // inside the same text it stands right behind the value in any font
  const suite = unite ? `<tspan dx="5" font-size="9.5" font-weight="400" fill="#94A3B8">${unite}</tspan>` : ''
  // The unit goes in before the closing tag of the value. The replacement is a function because a
  // plain string would have its `$` sequences interpreted, and a unit can hold a currency sign.
  // The line below the value is cut to one line of 34 characters.
  return [
    svgRect(x, y, l, h, 9, '#FFFFFF', '#E2E8F0', 1),
    svgRect(x, y, l, 3.5, 2, couleur, 'none', 0),
    texteSvgRapport(x + 11, y + 21, traduire(label).toUpperCase(), 8, '#64748B', 'start', true),
    texteSvgRapport(x + 11, y + 43, valeur, taille, '#0F172A', 'start', true).replace(
      '</text>',
      () => `${suite}</text>`,
    ),
    sous ? texteSvgRapport(x + 11, y + 58, couperEnLignes(sous, 34, 1)[0] ?? '', 8.5, '#64748B', 'start') : '',
  ].join('')
}

/** Size of a value by its length. */
const TAILLES = [
  [8, 20],
  [11, 17.5],
  [20, 15],
  [Number.POSITIVE_INFINITY, 12.5],
] as const

/**
 * Optional figures evaluate to null or false when they are unknown and are filtered out at the
 * end, so a line gives between three and six cards.
 */
export function chiffresClesDimensionnement(resultat: LigneDimensionnee): CarteChiffre[] {
  const { goulot, cout_min, cout_max, energie_jour, eau_jour } = resultat
  const kgParJour = traduire(tx('kg/j', 'kg/d'))
  // Costs are shown in thousands: 12000 and 18000 read "12 – 18". The energy card tests for null,
  // so a consumption of zero still appears.
  const cartes: (CarteChiffre | false | null)[] = [
    {
      label: tx('Entrée de ligne', 'Line input'),
      valeur: nombreTexte(resultat.entree_jour),
      unite: kgParJour,
      sous: `${nombreTexte(resultat.debit_entree)} kg/h`,
      couleur: '#0E7490',
    },
    {
      label: tx('Produit fini', 'Finished product'),
      valeur: nombreTexte(resultat.sortie_jour),
      unite: kgParJour,
      sous: `${nombreTexte(resultat.debit_sortie)} kg/h`,
      couleur: '#22C55E',
    },
    {
      // with ingredients added, the overall one passes 100 %
      ...(resultat.apports_jour > 0
        ? { label: tx('Rendement matière', 'Material yield'), valeur: nombreTexte(resultat.rendement_matiere, 1) }
        : { label: tx('Rendement global', 'Overall yield'), valeur: nombreTexte(resultat.rendement_global, 1) }),
      unite: '%',
      sous: traduire(texteNiveauPerte(resultat.perte_niveau)),
      couleur: '#0D9488',
    },
    goulot && {
      label: tx('Goulot', 'Bottleneck'),
      valeur: couperEnLignes(goulot.nom, 28, 1)[0],
      sous: traduireFormatRapport(
        tx('utilisé à %s %%', 'used at %s %%'),
        nombreTexte(goulot.taux === null ? null : goulot.taux * 100, 1),
      ),
      couleur: '#B91C1C',
    },
    cout_min !== null && {
      label: tx('Investissement', 'Investment'),
      valeur: [cout_min, cout_max].map((cout) => nombreTexte(cout === null ? null : cout / 1000)).join(' – '),
      unite: `k${deviseCatalogue}`,
      sous: traduire(tx('matériel neuf, hors installation', 'new equipment, not installed')),
      couleur: '#8B5CF6',
    },
    energie_jour !== null && {
      label: tx('Énergie', 'Energy'),
      valeur: nombreTexte(energie_jour),
      unite: traduire(tx('kWh/j', 'kWh/d')),
      sous:
        eau_jour === null ? '' : traduireFormatRapport(tx("et %s L d'eau", 'and %s L of water'), nombreTexte(eau_jour)),
      couleur: '#F59E0B',
    },
  ]
  return cartes.filter((carte) => !!carte)
}
