/*
 * Predicts the size curve leaving a crusher from the feed curve and the closed setting, then
 * declares the form, outputs, chart and guide of that calculator. The inputs are checked, the
 * typed curve becomes mass fractions on a √2 sieve series, and each class gets a share that is
 * broken again. A linear system then gives the steady content of the chamber, and what is not
 * broken again is the product. Every vector and matrix is indexed by sieve class, coarsest first,
 * so all of them must come from the same `tamis`. Refusals are returned as values, not thrown.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { grapheConcasseur } from '../graphes/granulometrie.ts'
import {
  controler,
  matriceIdentite,
  POSITIF,
  refuser,
  resoudreLineaire,
  type Saisie,
  sommeCompensee,
  succes,
} from '../noyau/index.ts'
import { lire_granulo, normaliser, retenus, serie_tamis, taille_moy } from './granulometrie.ts'
import { rupture_austin } from './population.ts'
import { juger_produit } from './produit.ts'
import { champs_rupture, controles_rupture, formule_rupture, nomenclature_rupture } from './rupture.ts'

/**
 * Size distribution that a crusher makes of its feed (Whiten's model); `debit` in t/h, `css` and sizes in mm.
 * The chamber breaks nothing below k1 times the closed setting and everything above k2 times it.
 */
export function concasseur_whiten(
  debit: Saisie,
  alim: Saisie,
  css: Saisie,
  k1: Saisie = 0.9,
  k2: Saisie = 2.2,
  k3: Saisie = 2.3,
  phi: Saisie = 0.45,
  gam: Saisie = 0.85,
  bet: Saisie = 3.5,
  Wi: Saisie = 13,
  d_ctrl: Saisie = 25,
) {
  // The keys given here become the fields read from `e` below, and `e` also goes whole to
  // `juger_produit`, which takes `debit`, `Wi` and `d_ctrl` from it.
  const e = controler({
    debit: [debit, tx('le débit de solides', 'the solids rate'), POSITIF],
    css: [css, tx('le réglage fermé', 'the closed setting'), POSITIF],
    k1: [k1, tx('le rapport K1 / réglage', 'the ratio K1 / setting'), POSITIF],
    k2: [k2, tx('le rapport K2 / réglage', 'the ratio K2 / setting'), POSITIF],
    k3: [k3, tx('la forme de la classification', 'the shape of the classification'), POSITIF],
    ...controles_rupture(phi, gam, bet),
    Wi: [Wi, tx("l'indice de Bond", 'the Bond index'), POSITIF],
    d_ctrl: [d_ctrl, tx('la taille de contrôle', 'the control size'), POSITIF],
  })
  if (!e.ok) return e
  // Strict order keeps K2 − K1 positive, so between the two limits the ratio raised to K3 stays
  // between 0 and 1.
  if (e.k2 <= e.k1)
    return refuser(
      tx(
        "K2 doit dépasser K1 : au-dessus de K2 tout est cassé, sous K1 rien ne l'est.",
        'K2 must exceed K1: above K2 everything is broken, below K1 nothing is.',
      ),
    )
  // A curve that is accepted has at least two points, sizes strictly falling and positive, and a
  // passing that never rises as the size falls. The lines below rely on this when they take the
  // first size as the largest and the last as the finest.
  const courbe = lire_granulo(alim)
  if (!courbe.ok) return courbe

  // The ratios become sizes in mm: with a setting of 25, K1 = 0.9 · 25 = 22.5 and K2 = 2.2 · 25 =
  // 55.
  const K1 = e.k1 * e.css
  const K2 = e.k2 * e.css
  const plus_fin = courbe.taille.at(-1) ?? Number.NaN
  // The series goes well below both the setting and the finest typed point, so that fragments get
  // classes of their own instead of piling up in the pan. With the defaults the lower bound is
  // min(25 / 40, 10 / 4) = 0.625 mm, which gives 18 sieves from 200 mm down to 0.55 mm.
  // `serie_tamis` keeps the count between 6 and 40, so the bound may not be reached.
  const tamis = serie_tamis(courbe.taille[0] ?? Number.NaN, Math.min(e.css / 40, plus_fin / 4))
  // These fractions sum to 1, and the recycling figure below depends on that.
  const entree = retenus(courbe, tamis)
  // One mean size stands for a whole class. The class from 25 to 17.7 mm counts as 21.0 mm, so
  // with K1 = 22.5 none of it is broken, although it holds some grains above K1.
  const tailles = taille_moy(tamis)
  /** Share of each class that is broken again before it can leave. */
  const casse = tailles.map((y, k) => {
    // The pan must come before the K2 test. Its column in the breakage matrix returns everything
    // to itself, so a share of 1 there would put a zero on the diagonal and leave the system
    // without a solution.
    if (y <= K1 || k === tamis.length - 1) return 0
    // The curve joins both limits without a jump: 0 at K1, 1 at K2. With K1 = 22.5, K2 = 55 and K3
    // = 2.3, the class of mean size 42.0 mm gives 1 − (12.96 / 32.5)^2.3 ≈ 0.88, and the one of
    // 29.7 mm about 0.44.
    return y >= K2 ? 1 : 1 - ((K2 - y) / (K2 - K1)) ** e.k3
  })
  // Each column sums to 1, so breakage moves mass between classes without losing any. The diagonal
  // is the part of the fragments that stays in the parent's class.
  const b = rupture_austin(tamis, e.phi, e.gam, e.bet)
  // the chamber holds the feed and what its own breakage makes
  const chambre = matriceIdentite(tamis.length).map((ligne, i) =>
    ligne.map((un, j) => un - (b[i]?.[j] ?? 0) * (casse[j] ?? 0)),
  )
  // Solves charge = feed + B · C · charge at once instead of following pass after pass. Fragments
  // never go to a coarser class, so the matrix is lower triangular. With the default breakage a
  // class that is always broken keeps about 0.50 of its fragments, hence a diagonal near 0.50 and
  // a load of about twice what enters it.
  const charge = resoudreLineaire(chambre, entree)
  // The mass that leaves already equals the feed, because the columns of `b` sum to 1; normalising
  // takes away only rounding.
  const produit = normaliser(charge.map((masse, k) => masse * (1 - (casse[k] ?? 0))))

  // `recyclage` needs the raw `charge`: its sum less the feed of 1 is the mass broken again per
  // unit of feed, so it can exceed 100 %. Taken after `normaliser` it would be 0. `sans_rupture`
  // counts only the feed classes at or below K1, 12 % with the defaults, and leaves out what slips
  // through unbroken between K1 and K2.
  return succes({
    ...juger_produit(e, 'mm', tamis, entree, produit),
    recyclage: 100 * (sommeCompensee(charge) - 1),
    sans_rupture: 100 * sommeCompensee(entree.filter((_, k) => (tailles[k] ?? 0) <= K1)),
    K1,
    K2,
    produit,
    charge: normaliser(charge),
  })
}

/**
 * The defaults of the fields repeat those of the function's parameters, so change both together.
 * `css` and `d_ctrl` both start at 25 but are independent: a new setting does not move the control
 * size.
 */
export default definirCalcul({
  id: 'concasseur_whiten',
  nom: tx('Concasseur, granulométrie par classe (Whiten)', 'Crusher, size distribution by class (Whiten)'),
  icone: 'hammer',
  couleur: '#B45309',
  champs: [
    essentiel('debit', tx('Débit de solides (t/h)', 'Solids rate (t/h)'), 300, { flux_conv: 't/h' }),
    essentiel(
      'alim',
      tx('Alimentation : taille (mm) et % passant, par paires', 'Feed: size (mm) and % passing, in pairs'),
      '200 100 ; 150 85 ; 100 60 ; 63 38 ; 40 22 ; 25 12 ; 10 5',
    ),
    essentiel('css', tx('Réglage fermé du concasseur (mm)', 'Closed setting of the crusher (mm)'), 25),
    essentiel('d_ctrl', tx('Taille de contrôle (mm)', 'Control size (mm)'), 25),
    essentiel('Wi', tx('Indice de Bond en concassage (kWh/t)', 'Bond crushing index (kWh/t)'), 13),
    avance(
      'k1',
      tx('K1 / réglage fermé (plus petite particule cassée)', 'K1 / closed setting (smallest particle broken)'),
      0.9,
    ),
    avance(
      'k2',
      tx('K2 / réglage fermé (plus grosse particule non cassée)', 'K2 / closed setting (largest particle not broken)'),
      2.2,
    ),
    avance('k3', tx('Forme de la classification K3', 'Shape of the classification K3'), 2.3),
    ...champs_rupture,
  ],
  // Arguments go by position and the form has another order: `d_ctrl` and `Wi` are shown early but
  // passed last. The names read from `v` must be the ids of the fields.
  calc: (v) => concasseur_whiten(v.debit, v.alim, v.css, v.k1, v.k2, v.k3, v.phi, v.gam, v.bet, v.Wi, v.d_ctrl),
  sorties: [
    [tx('P80 du produit (mm)', 'P80 of the product (mm)'), (r) => r.P80],
    [tx('P50 du produit (mm)', 'P50 of the product (mm)'), (r) => r.P50],
    [tx('P98 du produit (mm)', 'P98 of the product (mm)'), (r) => r.P98],
    [tx("F80 de l'alimentation (mm)", 'F80 of the feed (mm)'), (r) => r.F80],
    [tx('Rapport de réduction F80/P80', 'Reduction ratio F80/P80'), (r) => r.rapport],
    [tx('Rapport de réduction F50/P50', 'Reduction ratio F50/P50'), (r) => r.rapport50],
    [tx('Passant à la taille de contrôle (%)', 'Passing at the control size (%)'), (r) => r.passant_ctrl],
    [tx('Fines (% sous 1 mm)', 'Fines (% below 1 mm)'), (r) => r.fines],
    [tx('Alimentation qui traverse sans rupture (%)', 'Feed that passes through unbroken (%)'), (r) => r.sans_rupture],
    [tx('Recyclage dans la chambre (%)', 'Recycling in the chamber (%)'), (r) => r.recyclage],
    ['K1 (mm)', (r) => r.K1],
    ['K2 (mm)', (r) => r.K2],
    [tx('Module de Rosin-Rammler n', 'Rosin-Rammler modulus n'), (r) => r.n_rr],
    [tx('Taille à 63,2 % passant (mm)', 'Size at 63.2% passing (mm)'), (r) => r.x63],
    [tx('Pente de Schuhmann des fines', 'Schuhmann slope of the fines'), (r) => r.m_ggs],
    [tx('Énergie de Bond (kWh/t)', 'Bond energy (kWh/t)'), (r) => r.W],
    [tx('Puissance de Bond (kW)', 'Bond power (kW)'), (r) => r.P_kW],
  ],
  graphe: ['.svg_concasseur', grapheConcasseur],
  guide: {
    objet: tx(
      "Prévoir <b>toute la courbe granulométrique</b> d'un concasseur à partir de son <b>réglage fermé</b> : chaque morceau est cassé jusqu'à pouvoir sortir de la chambre.",
      'Foresee <b>the whole size curve</b> of a crusher from its <b>closed setting</b>: each piece is broken until it can leave the chamber.',
    ),
    nomenclature: [
      ['debit', tx('Débit de solides', 'Solids rate'), 't/h'],
      [
        'alim',
        tx("Courbe de l'alimentation, des paires séparées par « ; »", 'Curve of the feed, pairs separated by ";"'),
        'mm %',
      ],
      ['css', tx('Plus petite ouverture entre les mâchoires', 'Smallest gap between the jaws'), 'mm'],
      ['d_ctrl', tx("Taille où l'on veut connaître le passant", 'Size at which the passing is wanted'), 'mm'],
      ['Wi', tx('Indice de Bond du minerai', 'Bond index of the ore'), 'kWh/t'],
      ['K1', tx("Taille sous laquelle rien n'est cassé", 'Size below which nothing is broken'), 'mm'],
      ['K2', tx('Taille au-dessus de laquelle tout est cassé', 'Size above which everything is broken'), 'mm'],
      ['K3', tx('Courbure entre les deux', 'Bend between the two'), '-'],
      ...nomenclature_rupture,
    ],
    formules: [
      tx(
        'Tamis : x<sub>k</sub> = x<sub>0</sub> / √2<sup>k</sup>',
        'Sieves: x<sub>k</sub> = x<sub>0</sub> / √2<sup>k</sup>',
      ),
      tx(
        'C(x) = 1 − ((K2 − x) / (K2 − K1))<sup>K3</sup> entre K1 et K2 : part cassée de nouveau',
        'C(x) = 1 − ((K2 − x) / (K2 − K1))<sup>K3</sup> between K1 and K2: share broken again',
      ),
      formule_rupture,
      tx(
        'chambre = alimentation + B · C · chambre ; produit = (1 − C) · chambre',
        'chamber = feed + B · C · chamber; product = (1 − C) · chamber',
      ),
      tx(
        'Rosin-Rammler : passant = 1 − exp(−(x / x<sub>63</sub>)<sup>n</sup>)',
        'Rosin-Rammler: passing = 1 − exp(−(x / x<sub>63</sub>)<sup>n</sup>)',
      ),
      tx('W = 10 · Wi · (1/√P80 − 1/√F80), tailles en µm', 'W = 10 · Wi · (1/√P80 − 1/√F80), sizes in µm'),
    ],
    resultats: [
      tx(
        "Le <b>P80</b> suit le réglage fermé : serrez-le pour un produit plus fin, au prix du débit et de l'usure.",
        'The <b>P80</b> follows the closed setting: tighten it for a finer product, at the cost of throughput and wear.',
      ),
      tx(
        "Un rapport de réduction au-dessus de 6 demande d'ordinaire un second étage de concassage.",
        'A reduction ratio above 6 usually calls for a second crushing stage.',
      ),
      tx(
        'Ce qui traverse sans rupture peut être <b>criblé avant</b> le concasseur : il en gagne autant de capacité.',
        'What passes through unbroken can be <b>screened off before</b> the crusher, which gains as much capacity.',
      ),
    ],
    exemple: tx(
      "300 t/h de tout-venant (F80 = 140 mm) dans un concasseur réglé à 25 mm : P80 de 29,6 mm, rapport de réduction 4,7 et 69,6 % sous 25 mm, pour 122 kW. 12 % de l'alimentation passent sans être cassés.",
      '300 t/h of run-of-mine ore (F80 = 140 mm) in a crusher set at 25 mm: a P80 of 29.6 mm, a reduction ratio of 4.7 and 69.6% below 25 mm, for 122 kW. 12% of the feed passes through unbroken.',
    ),
  },
})
