/*
 * Draws size distributions as SVG: curves of cumulative passing over a logarithmic size axis, a
 * legend with notes at the right, and a table of the classes below. `grapheGranulo` does the
 * drawing; the crusher, ball mill and closed circuit charts only choose the streams, the unit, the
 * title and the notes. Sieves run from the coarsest to the finest, and the arrays of a stream are
 * read with the same index. No size is converted, so the unit named must be the one the figures
 * are already in.
 */
import { tx } from '#commun/index.ts'
import { cumul_passant, normaliser } from '../broyage/granulometrie.ts'
import { fmtGrapheCalcul, nombreTexte, puissanceDixEntiere, traduireFormat } from '../noyau/index.ts'
import { legende, mot, note } from './marge.ts'
import { cadreSvg, couleursGraphes, LARGEUR, repereGraphe, svgChemin, svgLigne, svgRect, svgTexte } from './svg.ts'

const { sarcelle, ciel, ambre, axe, encre, grille, trait, texte } = couleursGraphes
/**
 * By rank of the stream, the feed in grey first; beyond the fifth, grey is used again.
 */
const COULEURS = [axe, sarcelle, ciel, ambre, '#7C3AED']
const RAYURE = '#F8FAFC'

interface Serie {
  nom: string
  /** Mass by class of the sieves. */
  classes: readonly number[]
}

type Unite = 'mm' | 'µm'

/** Cumulative passing of up to five streams over the size, with the figures of the result and the classes in a table. */
export function grapheGranulo(
  tamis: readonly number[],
  series: readonly Serie[],
  unite: Unite,
  titre: string,
  notes: readonly string[] = [],
  largeur = LARGEUR,
): string {
  // The axis covers whole powers of ten: sieves from 2500 down to 20 give the exponents 4 and 1,
  // that is 10 to 10 000.
  const haut = Math.ceil(Math.log10(tamis[0] ?? Number.NaN))
  // At least two decades are kept: from 10 to 3 the exponents would be 1 and 0, and the lower
  // becomes -1.
  const bas = Math.min(Math.floor(Math.log10(tamis.at(-1) ?? Number.NaN)), haut - 2)
  // An empty list of sieves gives NaN and a last sieve of 0 gives an infinite span: neither can be
  // drawn, so the chart is empty text.
  if (!Number.isFinite(haut - bas)) return ''
  const { X, Y, chemin, cadre, g, d, h, b } = repereGraphe(
    bas,
    haut,
    0,
    100,
    traduireFormat(tx('taille (%s), échelle logarithmique', 'size (%s), logarithmic scale'), unite),
    tx('% passant cumulé', 'cumulative % passing'),
    1,
    20,
    { g: 60, d: 560, b: 400, fmt_x: (e) => fmtGrapheCalcul(puissanceDixEntiere(e), 3), fmt_y: nombreTexte },
  )
  // The exponent that starts each decade; the top one is left out, as nothing is ruled beyond it.
  // For 1 to 4 this is 1, 2, 3.
  const decades = Array.from({ length: haut - bas }, (_, i) => bas + i)
  // The passing is worked out once here and serves both the curve and the table, so the two agree.
  const traits = series.map((serie, i) => ({
    ...serie,
    couleur: COULEURS[i] ?? axe,
    passant: cumul_passant(serie.classes),
  }))
  // The faint lines at 2 and 5 of each decade come before the frame, and the curves after it, so
  // that the data stay on top.
  const contenu = [
    ...decades.flatMap((e) => [2, 5].map((k) => X(e + Math.log10(k)))).map((x) => svgLigne(x, h, x, b, RAYURE, 1)),
    cadre,
    svgLigne(g, Y(80), d, Y(80), '#CBD5E1', 1, '4 3'),
    svgTexte(g + 4, Y(80) - 4, mot('80 %', '80%'), 9, axe, 'start'),
    ...traits.map(({ passant, couleur }, i) => {
      // Sizes where 0.05 % or less passes are dropped, so the curve ends there instead of running
      // along the bottom of the plot. The axis is linear in the exponent, hence the logarithm of
      // the size.
      const points = passant.flatMap((r, k) => (r > 0.05 ? [[Math.log10(tamis[k] ?? Number.NaN), r] as const] : []))
      // The first stream, the feed in the charts below, is thinner than the others.
      return svgChemin(chemin(points), couleur, i === 0 ? 1.8 : 2.4)
    }),
    ...traits.map(({ nom, couleur }, i) => legende(90 + 20 * i, couleur, 2.4, nom)),
    ...notes.map((ligne, k) => note(108 + 20 * series.length + 18 * k, ligne, k === 0)),
    tableau(tamis, traits, unite),
  ]
  // The height follows the table: its last baseline stands at 486 + 15 × the number of sieves,
  // which leaves 10 px under it.
  return cadreSvg(contenu.join(''), 496 + 15 * tamis.length, titre, largeur)
}

/** The classes, to hold beside a laboratory analysis. */
function tableau(
  tamis: readonly number[],
  series: readonly (Serie & { couleur: string; passant: readonly number[] })[],
  unite: Unite,
): string {
  // The 632 px from x = 134 to the right edge of the header band are shared by two columns per
  // stream. Two streams give columns of 158 px centred at 213, 371, 529 and 687; four streams give
  // 79 px each.
  const colonne = 632 / (2 * series.length)
  // Columns count from 0 across the streams: stream `i` has its retained share in column 2i and
  // its passing in 2i + 1.
  const centre = (c: number) => 134 + (c + 0.5) * colonne
  const parts = series.map(({ classes }) => normaliser(classes))
  const taille = (k: number) => fmtGrapheCalcul(tamis[k], 3)
  // The last class has no sieve under it. With sieves 100, 50 and 20 the rows read 50 to 100, 20
  // to 50, then less than 20, and this last one leaves its passing column empty.
  const pan = tamis.length - 1

  const entete = [
    svgRect(14, 450, 752, 34, 3, grille, 'none', 0),
    svgTexte(18, 470, traduireFormat(tx('Tranche (%s)', 'Class (%s)'), unite), 9, encre, 'start', true),
    ...series.flatMap(({ nom, couleur }, i) => [
      svgTexte(134 + (2 * i + 1) * colonne, 463, nom, 9, couleur, 'middle', true),
      svgTexte(centre(2 * i), 478, mot('% retenu', '% retained'), 8.5, texte),
      svgTexte(centre(2 * i + 1), 478, mot('% passant', '% passing'), 8.5, texte),
    ]),
  ]
  const rangs = tamis.map((_, k) => {
    const y = 501 + 15 * k
    const classe =
      k === pan
        ? traduireFormat(tx('moins de %s', 'less than %s'), taille(pan))
        : traduireFormat(tx('%s à %s', '%s to %s'), taille(k + 1), taille(k))
    // The band of every other row comes before its texts, which it would otherwise cover.
    return [
      k % 2 === 1 ? svgRect(14, y - 11, 752, 15, 0, RAYURE, 'none', 0) : '',
      svgTexte(18, y, classe, 8.5, trait, 'start'),
      ...series.flatMap(({ passant }, i) => [
        svgTexte(centre(2 * i), y, nombreTexte(100 * (parts[i]?.[k] ?? 0), 2), 8.5, trait),
        k === pan ? '' : svgTexte(centre(2 * i + 1), y, nombreTexte(passant[k], 1), 8.5, trait),
      ]),
    ].join('')
  })
  return [...entete, ...rangs].join('')
}

/** What every comminution result holds. */
interface Produit {
  /**
   * Coarsest first, in the unit that the chart names: the ends of the axis and the bounds of the
   * classes rely on that order.
   */
  tamis: readonly number[]
  alim: readonly number[]
  F80: number
  P80: number
  P50: number
  /**
   * Size at which the product is checked, in the unit of the sieves; `passant_ctrl` is the
   * percentage that passes it.
   */
  d_ctrl: number
  passant_ctrl: number
  /**
   * The limit stands only in the label, 1 mm for the crusher and 20 µm for the mills, so the
   * percentage must be worked out for the chart it goes to.
   */
  fines: number
}

/**
 * Each unit has its own whole sentence for `tx`, and `%%` prints a single percent sign. `unite`
 * only picks the wording: the size is printed as it comes.
 */
const passantControle = ({ d_ctrl, passant_ctrl }: Produit, unite: Unite): string =>
  traduireFormat(
    unite === 'mm'
      ? tx('Passant à %s mm : %s %%', 'Passing at %s mm: %s%%')
      : tx('Passant à %s µm : %s %%', 'Passing at %s µm: %s%%'),
    fmtGrapheCalcul(d_ctrl, 3),
    nombreTexte(passant_ctrl, 1),
  )

interface Concassage extends Produit {
  produit: readonly number[]
  rapport: number
  K1: number
  K2: number
  recyclage: number
  P_kW: number
}

/**
 * The feed goes first to get the thin grey line, and the P80 leads the notes because the first
 * note is the bold one.
 */
export const grapheConcasseur = (r: Concassage): string =>
  grapheGranulo(
    r.tamis,
    [
      { nom: mot('alimentation', 'feed'), classes: r.alim },
      { nom: mot('produit', 'product'), classes: r.produit },
    ],
    'mm',
    tx(
      'Concasseur : courbes granulométriques (modèle de Whiten)',
      "Crusher: size distribution curves (Whiten's model)",
    ),
    [
      traduireFormat(tx('P80 : %s mm', 'P80: %s mm'), fmtGrapheCalcul(r.P80, 3)),
      traduireFormat(tx('F80 : %s mm', 'F80: %s mm'), fmtGrapheCalcul(r.F80, 3)),
      traduireFormat(tx('P50 : %s mm', 'P50: %s mm'), fmtGrapheCalcul(r.P50, 3)),
      traduireFormat(tx('Rapport de réduction : %s', 'Reduction ratio: %s'), nombreTexte(r.rapport, 1)),
      passantControle(r, 'mm'),
      traduireFormat(tx('Fines sous 1 mm : %s %%', 'Fines below 1 mm: %s%%'), nombreTexte(r.fines, 1)),
      traduireFormat('K1 = %s mm, K2 = %s mm', fmtGrapheCalcul(r.K1, 3), fmtGrapheCalcul(r.K2, 3)),
      traduireFormat(
        tx('Recyclage dans la chambre : %s %%', 'Recycling in the chamber: %s%%'),
        nombreTexte(r.recyclage),
      ),
      traduireFormat(tx('Puissance de Bond : %s kW', 'Bond power: %s kW'), fmtGrapheCalcul(r.P_kW, 3)),
    ],
  )

interface Broyage extends Produit {
  tau: number
  W: number
}

const finesMicrons = (r: Produit): string =>
  traduireFormat(tx('Fines sous 20 µm : %s %%', 'Fines below 20 µm: %s%%'), nombreTexte(r.fines, 1))

/**
 * The number of decimals is left to the caller: one for the open mill, two for the closed circuit.
 */
const sejour = (tau: number, decimales: number): string =>
  traduireFormat(tx('Temps de séjour : %s min', 'Residence time: %s min'), nombreTexte(tau, decimales))

const energieBond = (W: number): string =>
  traduireFormat(tx('Énergie de Bond : %s kWh/t', 'Bond energy: %s kWh/t'), nombreTexte(W, 1))

interface BroyeurOuvert extends Broyage {
  produit: readonly number[]
  retenue: number
}

/**
 * The sieves are in µm here, and the product is what the mill discharges, without classification.
 */
export const grapheBroyeur = (r: BroyeurOuvert): string =>
  grapheGranulo(
    r.tamis,
    [
      { nom: mot('alimentation', 'feed'), classes: r.alim },
      { nom: mot('décharge', 'discharge'), classes: r.produit },
    ],
    'µm',
    tx(
      'Broyeur à boulets : courbes granulométriques (mélange parfait)',
      'Ball mill: size distribution curves (perfect mixing)',
    ),
    [
      traduireFormat(tx('P80 : %s µm', 'P80: %s µm'), fmtGrapheCalcul(r.P80, 3)),
      traduireFormat(tx('F80 : %s µm', 'F80: %s µm'), fmtGrapheCalcul(r.F80, 3)),
      traduireFormat(tx('P50 : %s µm', 'P50: %s µm'), fmtGrapheCalcul(r.P50, 3)),
      sejour(r.tau, 1),
      passantControle(r, 'µm'),
      finesMicrons(r),
      traduireFormat(
        tx('Charge de pulpe retenue : %s t', 'Slurry held in the mill: %s t'),
        fmtGrapheCalcul(r.retenue, 3),
      ),
      energieBond(r.W),
    ],
  )

interface Circuit extends Broyage {
  surverse: readonly number[]
  decharge: readonly number[]
  sousverse: readonly number[]
  CL: number
  debit_broyeur: number
  /**
   * Null is allowed here and in `eff_ctrl`; both go to the formatters as they are, so the note
   * keeps its line.
   */
  d50_reel: number | null
  eff_ctrl: number | null
}

/**
 * Four streams push the notes down: they start at 108 + 20 × 4 = 188 and the tenth ends at 350,
 * above the table that begins at 450. A longer list has to keep within that room.
 */
export const grapheCircuit = (r: Circuit): string =>
  grapheGranulo(
    r.tamis,
    [
      { nom: mot('alimentation neuve', 'fresh feed'), classes: r.alim },
      { nom: mot('surverse (produit)', 'overflow (product)'), classes: r.surverse },
      { nom: mot('décharge du broyeur', 'mill discharge'), classes: r.decharge },
      { nom: mot('sousverse (recyclée)', 'underflow (recycled)'), classes: r.sousverse },
    ],
    'µm',
    tx('Circuit fermé broyeur et hydrocyclones', 'Closed circuit of mill and hydrocyclones'),
    [
      traduireFormat(tx('Charge circulante : %s %%', 'Circulating load: %s%%'), nombreTexte(r.CL)),
      traduireFormat(tx('P80 du produit : %s µm', 'P80 of the product: %s µm'), fmtGrapheCalcul(r.P80, 3)),
      traduireFormat(tx('P50 du produit : %s µm', 'P50 of the product: %s µm'), fmtGrapheCalcul(r.P50, 3)),
      passantControle(r, 'µm'),
      finesMicrons(r),
      traduireFormat(
        tx('Débit du broyeur : %s t/h', 'Flow through the mill: %s t/h'),
        fmtGrapheCalcul(r.debit_broyeur, 4),
      ),
      sejour(r.tau, 2),
      traduireFormat(tx('Coupure réelle d50 : %s µm', 'Real cut size d50: %s µm'), fmtGrapheCalcul(r.d50_reel, 3)),
      traduireFormat(
        tx('Efficacité sous %s µm : %s %%', 'Efficiency below %s µm: %s%%'),
        fmtGrapheCalcul(r.d_ctrl, 3),
        nombreTexte(r.eff_ctrl, 1),
      ),
      energieBond(r.W),
    ],
  )
