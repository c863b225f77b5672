/*
 * Works out a concentration step by mass balance and describes the form that feeds it. The default
 * export passes the raw field values to `bilan_composant`, which checks them, refuses a target
 * that is not above the inlet content, and otherwise returns flows in the unit of F. `sorties` and
 * `flux_out` then read that result. The calculation keeps no state, so the function can also be
 * called without the form.
 */
import { tx } from '#commun/index.ts'
import { definirCalcul, essentiel } from '../definition.ts'
import { controler, FRACTION, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'

/**
 * What concentrating a product from the content `xF` to `xC` leaves (C) and takes away (V), in the unit of the feed F.
 * The component itself stays whole in the concentrate.
 */
export function bilan_composant(F: Saisie, xF: Saisie, xC: Saisie) {
  // F is held to POSITIF because it divides in `rendement`; the two contents are fractions, so 12
  // % is entered as 0.12.
  const e = controler({
    F: [F, tx("l'alimentation F", 'the feed F'), POSITIF],
    xF: [xF, tx("la teneur d'entrée xF", 'the inlet content xF'), FRACTION],
    xC: [xC, tx('la teneur visée xC', 'the target content xC'), FRACTION],
  })
  if (!e.ok) return e
  // Equality is refused too: it would remove nothing (C = F, V = 0), and a lower xC would make V
  // negative. With xF at zero or above, the strict test also keeps the divisor xC above zero.
  if (e.xC <= e.xF)
    return refuser(
      tx(
        'La teneur visée xC doit être supérieure à xF (concentration).',
        'The target content xC must be higher than xF (concentration).',
      ),
    )
  // The component entering, F · xF, equals the component leaving, C · xC. With the defaults, 1000
  // · 0.12 = 120 kg/h, and 120 / 0.48 = 250 kg/h.
  const C = (e.F * e.xF) / e.xC
  // V is the difference, so C + V gives F back: 1000 − 250 = 750. `rendement` stays a ratio here,
  // 0.25, and only the output row turns it into 25 %.
  return succes({ C, V: e.F - C, rendement: C / e.F })
}

export default definirCalcul({
  id: 'bilan_composant',
  nom: tx('Bilan composant (concentration)', 'Component balance (concentration)'),
  icone: 'filter',
  couleur: '#0D9488',
  champs: [
    essentiel('F', tx('F — alimentation (kg/h)', 'F — feed (kg/h)'), 1000, { flux_in: true }),
    essentiel('xF', tx('xF — teneur entrée (0-1)', 'xF — inlet content (0-1)'), 0.12),
    essentiel('xC', tx('xC — teneur visée (0-1)', 'xC — target content (0-1)'), 0.48),
  ],
  calc: (v) => bilan_composant(v.F, v.xF, v.xC),
  sorties: [
    [tx('Concentré C (kg/h)', 'Concentrate C (kg/h)'), (r) => r.C],
    [tx('Éliminé V (kg/h)', 'Removed V (kg/h)'), (r) => r.V],
    [tx('Rendement (%)', 'Yield (%)'), (r) => r.rendement * 100],
  ],
  // Hands on the concentrate, not the removed part, in the same kg/h as the field marked
  // `flux_in`.
  flux_out: (r) => r.C,
  guide: {
    objet: tx(
      'Trouver le débit de <b>concentré</b> et la masse à <b>éliminer</b> (eau, solvant) pour amener un produit à la teneur voulue.',
      'Find the flow of <b>concentrate</b> and the mass to <b>remove</b> (water, solvent) to bring a product to the content you want.',
    ),
    nomenclature: [
      ['F', tx("Débit d'alimentation", 'Feed flow'), 'kg/h'],
      ['xF', tx("Fraction massique du composant à l'entrée", 'Mass fraction of the component at the inlet'), '-'],
      ['xC', tx('Fraction massique dans le concentré', 'Mass fraction in the concentrate'), '-'],
      ['C', tx('Débit de concentré', 'Flow of concentrate'), 'kg/h'],
      ['V', tx('Débit éliminé', 'Flow removed'), 'kg/h'],
      ['R', tx("Part de l'alimentation qui reste", 'Share of the feed that remains'), '%'],
    ],
    formules: ['C = F · xF / xC', 'V = F − C', 'R = 100 · C / F'],
    resultats: [
      tx(
        "Le calcul suppose que le composant reste <b>entier dans le concentré</b> : s'il en part avec l'eau, C est plus petit.",
        'The calculation assumes that the component stays <b>whole in the concentrate</b>: if some leaves with the water, C is smaller.',
      ),
      tx(
        'Une teneur en Brix se divise par 100 : 12 °Brix valent 0,12.',
        'Divide a Brix value by 100: 12 °Brix is 0.12.',
      ),
    ],
    exemple: tx(
      "1 000 kg/h de jus à 12 % de matière sèche concentrés à 48 % : 250 kg/h de concentré, 750 kg/h d'eau éliminée, rendement 25 %.",
      '1,000 kg/h of juice at 12% dry matter concentrated to 48%: 250 kg/h of concentrate, 750 kg/h of water removed, yield 25%.',
    ),
  },
})
