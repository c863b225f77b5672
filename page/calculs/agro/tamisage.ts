/*
 * Splits the feed of a screen into product, oversize and losses from three percentages. Each
 * percentage is checked on its own, then their sum, and the flows are computed only if both checks
 * pass. The form feeds these checks, shows the three flows with the yield, and sends only the
 * product on as its outgoing flow.
 */
import { tx } from '#commun/index.ts'
import { definirCalcul, essentiel } from '../definition.ts'
import { controler, fmtGrapheCalcul, POSITIF, POURCENTAGE, refuser, type Saisie, succes } from '../noyau/index.ts'

/** How a screen splits its feed F, kg/h, by the percentages that pass, are refused and are lost. */
export function tamisage_rendement(F: Saisie, passant: Saisie, refus: Saisie, pertes: Saisie) {
  const e = controler({
    F: [F, tx("l'alimentation F", 'the feed F'), POSITIF],
    passant: [passant, tx('le % passant', 'the % passing'), POURCENTAGE],
    refus: [refus, tx('le % refus', 'the % oversize'), POURCENTAGE],
    pertes: [pertes, tx('le % pertes', 'the % lost'), POURCENTAGE],
  })
  if (!e.ok) return e
  const total = e.passant + e.refus + e.pertes
  // The tolerance of 0.5 works both ways and leaves room for rounded weighings: 92 + 6 + 1.6 =
  // 99.6 passes, 92 + 6 + 1.4 = 99.4 is refused. The shares are not rescaled afterwards, so at
  // 99.6 the flows add up to 2490 of the 2500 kg/h. In the message, `%%` prints a single percent
  // sign and `%s` receives the total.
  if (Math.abs(total - 100) > 0.5)
    return refuser(
      tx(
        'Les trois pourcentages doivent totaliser 100 %% (actuel : %s %%).',
        'The three percentages must add up to 100%% (now: %s%%).',
      ),
      fmtGrapheCalcul(total),
    )
  // Takes a percentage from 0 to 100, not a fraction: 2500 · 92 / 100 = 2300 kg/h.
  const part = (pourcentage: number) => (e.F * pourcentage) / 100
  // The yield is the passing percentage as entered, not product over the sum of the flows.
  // `debit_total` adds the oversize to the feed: 2500 + 150 = 2650 kg/h.
  return succes({
    produit: part(e.passant),
    refus: part(e.refus),
    pertes: part(e.pertes),
    rendement: e.passant,
    debit_total: e.F + part(e.refus),
  })
}

export default definirCalcul({
  id: 'tamisage',
  nom: tx('Tamisage (rendement)', 'Screening (yield)'),
  icone: 'grip',
  couleur: '#22C55E',
  champs: [
    essentiel('F', 'F (kg/h)', 2500, { flux_in: true }),
    essentiel('p_passant', tx('% passant', '% passing'), 92),
    essentiel('p_refus', tx('% refus', '% oversize'), 6),
    essentiel('p_pertes', tx('% pertes', '% lost'), 2),
  ],
  // The three percentages share one type, so only their order here tells passing, oversize and
  // lost apart.
  calc: (v) => tamisage_rendement(v.F, v.p_passant, v.p_refus, v.p_pertes),
  sorties: [
    [tx('Produit (kg/h)', 'Product (kg/h)'), (r) => r.produit],
    [tx('Refus (kg/h)', 'Oversize (kg/h)'), (r) => r.refus],
    [tx('Pertes (kg/h)', 'Losses (kg/h)'), (r) => r.pertes],
    [tx('Rendement (%)', 'Yield (%)'), (r) => r.rendement],
  ],
  // Oversize and losses stay out of the outgoing flow: 2300 kg/h leave for a feed of 2500.
  flux_out: (r) => r.produit,
  guide: {
    objet: tx(
      "Répartir le débit d'un <b>tamis</b> entre le produit qui passe, le refus à repasser et les pertes.",
      'Split the flow of a <b>screen</b> into the product that passes, the oversize to run again and the losses.',
    ),
    nomenclature: [
      ['F', tx("Débit d'alimentation", 'Feed flow'), 'kg/h'],
      ['p_passant', tx('Part qui traverse la toile', 'Share that passes the mesh'), '%'],
      ['p_refus', tx('Part retenue par la toile', 'Share held back by the mesh'), '%'],
      ['p_pertes', tx('Part perdue : poussières, colmatage', 'Share lost: dust, clogging'), '%'],
    ],
    formules: [
      tx('Produit = F · p_passant / 100', 'Product = F · p_passant / 100'),
      tx('Refus = F · p_refus / 100', 'Oversize = F · p_refus / 100'),
      tx('Pertes = F · p_pertes / 100', 'Losses = F · p_pertes / 100'),
    ],
    resultats: [
      tx(
        "Les trois parts viennent d'une pesée sur un essai ; leur somme doit faire <b>100 %</b> à 0,5 près.",
        'The three shares come from weighing a test run; their sum must be <b>100%</b> within 0.5.',
      ),
      tx(
        'Un refus renvoyé au broyeur revient sur le tamis : comptez-le dans son alimentation.',
        'Oversize sent back to the mill returns to the screen: count it in its feed.',
      ),
    ],
    exemple: tx(
      '2 500 kg/h dont 92 % passent : 2 300 kg/h de produit, 150 kg/h de refus et 50 kg/h de pertes.',
      '2,500 kg/h of which 92% pass: 2,300 kg/h of product, 150 kg/h of oversize and 50 kg/h of losses.',
    ),
  },
})
