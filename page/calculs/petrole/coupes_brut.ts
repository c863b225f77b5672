/*
 * Splits a crude feed into the flows of its cuts and describes the form, outputs and guide of this
 * balance. The inputs are checked one by one, then their sum is checked as a whole, since a set of
 * valid yields may still not close. Accepted yields are scaled by their own sum, so the five flows
 * add up to the feed again, within rounding. The gap before scaling is returned beside the flows,
 * so that the correction stays visible.
 */
import { tx } from '#commun/index.ts'
import { definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, POURCENTAGE, refuser, type Saisie, succes } from '../noyau/index.ts'

/** Flows of the cuts of a crude unit from its feed F, kg/h, and the yields in %, which are scaled to a total of 100. */
export function coupes_brut(
  F: Saisie,
  r_gpl: Saisie,
  r_essence: Saisie,
  r_kerosene: Saisie,
  r_gazole: Saisie,
  r_residu: Saisie,
) {
  // A cut the unit does not make must be entered as 0: a blank yield is refused, not counted as
  // nothing. The feed must be above 0, as the share of white products divides by it.
  const e = controler({
    F: [F, tx('la charge', 'the feed'), POSITIF],
    r_gpl: [r_gpl, tx('le rendement en GPL', 'the LPG yield'), POURCENTAGE],
    r_essence: [r_essence, tx('le rendement en essence', 'the gasoline yield'), POURCENTAGE],
    r_kerosene: [r_kerosene, tx('le rendement en kérosène', 'the kerosene yield'), POURCENTAGE],
    r_gazole: [r_gazole, tx('le rendement en gazole', 'the diesel yield'), POURCENTAGE],
    r_residu: [r_residu, tx('le rendement en résidu', 'the residue yield'), POURCENTAGE],
  })
  if (!e.ok) return e
  // The sum of the yields as entered, in %. It serves three times: for the two refusals, for the
  // scaling and for the closure gap.
  const total = e.r_gpl + e.r_essence + e.r_kerosene + e.r_gazole + e.r_residu
  // As no yield can be negative here, this means that all five are 0. The next test would refuse
  // that too, but this one comes first to give the clearer message.
  if (total <= 0)
    return refuser(
      tx(
        'Renseignez au moins une coupe : la charge doit bien ressortir quelque part.',
        'Enter at least one cut: the feed must come out somewhere.',
      ),
    )
  // Both ends are accepted: sums from 95 to 105 go through, and 94 or 106 is refused. Past this
  // point the total is far from 0, so the scaling can divide by it.
  if (Math.abs(total - 100) > 5)
    return refuser(
      tx(
        'Les rendements des coupes doivent totaliser 100 % à 5 % près.',
        'The yields of the cuts must add up to 100%, within 5%.',
      ),
    )

  // Scales the yield to a sum of 100 and applies it to the feed. With a feed of 400,000 kg/h, a
  // yield of 22 gives 88,000 kg/h when the sum is 100, and about 89,796 when it is 98.
  const coupe = (rendement: number) => e.F * (rendement / 100) * (100 / total)
  const [gpl, essence, kerosene, gazole] = [coupe(e.r_gpl), coupe(e.r_essence), coupe(e.r_kerosene), coupe(e.r_gazole)]
  // Gasoline, kerosene and diesel; LPG is left out here but counts among the distillates.
  const blancs = essence + kerosene + gazole
  // The share of white products is taken from the scaled flows: 240,000 of 400,000 kg/h make 60%.
  // The gap keeps its sign, so yields that add up to 98 give -2.
  return succes({
    gpl,
    essence,
    kerosene,
    gazole,
    residu: coupe(e.r_residu),
    distillats: gpl + blancs,
    pct_blancs: (100 * blancs) / e.F,
    ecart: total - 100,
  })
}

/**
 * The yields set here add up to 100, so the form starts from a balance that closes. A change to
 * one of them needs a matching change in another, and in the guide's example.
 */
export default definirCalcul({
  id: 'coupes_brut',
  nom: tx('Rendement des coupes (bilan de raffinerie)', 'Yields of the cuts (refinery balance)'),
  icone: 'bars-staggered',
  couleur: '#0369A1',
  champs: [
    essentiel('F', tx('F — charge (kg/h)', 'F — feed (kg/h)'), 400000, { flux_in: true }),
    essentiel('r_gpl', tx('Rendement en GPL (%)', 'LPG yield (%)'), 2.5),
    essentiel('r_essence', tx('Rendement en essence (%)', 'Gasoline yield (%)'), 22),
    essentiel('r_kerosene', tx('Rendement en kérosène (%)', 'Kerosene yield (%)'), 13),
    essentiel('r_gazole', tx('Rendement en gazole (%)', 'Diesel yield (%)'), 25),
    essentiel('r_residu', tx('Rendement en résidu (%)', 'Residue yield (%)'), 37.5),
  ],
  // Five yields with the same type and bounds follow each other: a swap would pass the checks and
  // only mix up the cuts.
  calc: (v) => coupes_brut(v.F, v.r_gpl, v.r_essence, v.r_kerosene, v.r_gazole, v.r_residu),
  sorties: [
    [tx('GPL (kg/h)', 'LPG (kg/h)'), (r) => r.gpl],
    [tx('Essence (kg/h)', 'Gasoline (kg/h)'), (r) => r.essence],
    [tx('Kérosène (kg/h)', 'Kerosene (kg/h)'), (r) => r.kerosene],
    [tx('Gazole (kg/h)', 'Diesel (kg/h)'), (r) => r.gazole],
    [tx('Résidu (kg/h)', 'Residue (kg/h)'), (r) => r.residu],
    [tx('Distillats totaux (kg/h)', 'Total distillates (kg/h)'), (r) => r.distillats],
    [tx('Part de produits blancs (%)', 'Share of white products (%)'), (r) => r.pct_blancs],
    [tx('Écart de bouclage (%)', 'Closure gap (%)'), (r) => r.ecart],
  ],
  // The flow handed on is LPG plus white products, without the residue: 250,000 kg/h out of
  // 400,000 in the guide's example.
  flux_out: (r) => r.distillats,
  guide: {
    objet: tx(
      'Répartir la <b>charge de brut</b> entre les coupes de la distillation et mesurer la part des <b>produits blancs</b>, les mieux vendus.',
      'Share the <b>crude feed</b> out between the cuts of the distillation and measure the share of <b>white products</b>, which sell best.',
    ),
    nomenclature: [
      ['F', tx("Brut entrant dans l'unité", 'Crude entering the unit'), 'kg/h'],
      ['r', tx('Rendement de chaque coupe, en masse', 'Yield of each cut, by mass'), '%'],
      ['Σ', tx('Somme des rendements entrés', 'Sum of the yields entered'), '%'],
      [
        'W',
        tx('Produits blancs : essence, kérosène et gazole', 'White products: gasoline, kerosene and diesel'),
        'kg/h',
      ],
    ],
    formules: [
      tx('coupe = F · r / Σ', 'cut = F · r / Σ'),
      tx('W = essence + kérosène + gazole', 'W = gasoline + kerosene + diesel'),
      tx('écart de bouclage = Σ − 100', 'closure gap = Σ − 100'),
    ],
    resultats: [
      tx(
        "Les rendements d'un essai ne font jamais juste 100 % : ils sont <b>ramenés à 100 %</b>, et l'écart reste affiché. Au-delà de 5 %, reprenez les mesures.",
        'The yields of a test never make exactly 100%: they are <b>scaled to 100%</b> and the gap stays in view. Beyond 5%, measure again.',
      ),
      tx(
        'Un résidu important appelle une <b>conversion</b> (craquage, cokéfaction) pour gagner des produits blancs.',
        'Much residue calls for a <b>conversion</b> (cracking, coking) that makes white products of it.',
      ),
    ],
    exemple: tx(
      "400 000 kg/h de brut donnent 88 000 kg/h d'essence, 52 000 de kérosène et 100 000 de gazole : 60 % de produits blancs, 150 000 kg/h de résidu et un bouclage à 100 %.",
      '400,000 kg/h of crude give 88,000 kg/h of gasoline, 52,000 of kerosene and 100,000 of diesel: 60% of white products, 150,000 kg/h of residue and a closure at 100%.',
    ),
  },
})
