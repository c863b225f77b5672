/*
 * Closes the acid account of the plant in one direct pass, with no iteration. The inputs are
 * checked first, then the flows are worked out in kg/h: metal made, acid that the loop gives back,
 * acid used by the metal and the gangue, and acid carried off by the two bleeds. The purchase is
 * what remains of these uses once the regenerated acid is taken off. The exported definition ties
 * the calculation to its form, output rows, chart and guide, which meet through the names of the
 * fields and of the results.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { grapheBilanAcide } from '../graphes/bilan_acide.ts'
import { controler, NON_NEGATIF, POSITIF, POURCENTAGE, refuser, type Saisie, succes } from '../noyau/index.ts'
import { acide_par_metal } from './chimie.ts'

/**
 * Sulphuric acid of the leach, SX and EW loop: what it makes again, uses, loses and buys.
 * Flows in m³/h, metal and acid in g/L, `purge_raff` in %, `minerai` in t a day, `gac` in kg of acid per t of ore.
 */
export function bilan_acide_sxew(
  Q_pls: Saisie,
  C_pls: Saisie,
  C_raff: Saisie,
  a_pls: Saisie = 4,
  purge_raff: Saisie = 5,
  minerai: Saisie = 8000,
  gac: Saisie = 25,
  Q_pe: Saisie = 5,
  a_e: Saisie = 180,
  retour: Saisie = 'oui',
  M: Saisie = 63.546,
  z: Saisie = 2,
) {
  // `retour` is the one input left out of this check: it is a choice and not a quantity, and it is
  // compared with 'oui' directly further down. The arithmetic below reads the values of `e`, not
  // the raw arguments.
  const e = controler({
    Q_pls: [Q_pls, tx('le débit de solution riche', 'the flow rate of leach solution'), POSITIF],
    C_pls: [C_pls, tx('le métal dans la solution riche', 'the metal in the leach solution'), POSITIF],
    C_raff: [C_raff, tx('le métal dans le raffinat', 'the metal in the raffinate'), NON_NEGATIF],
    a_pls: [a_pls, tx("l'acide de la solution riche", 'the acid of the leach solution'), NON_NEGATIF],
    purge_raff: [purge_raff, tx('la purge de raffinat', 'the raffinate bleed'), POURCENTAGE],
    minerai: [minerai, tx('le tonnage lixivié', 'the tonnage leached'), NON_NEGATIF],
    gac: [gac, tx('la consommation de la gangue', 'the consumption of the gangue'), NON_NEGATIF],
    Q_pe: [Q_pe, tx("la purge d'électrolyte", 'the electrolyte bleed'), NON_NEGATIF],
    a_e: [a_e, tx("l'acide de l'électrolyte", 'the acid of the electrolyte'), NON_NEGATIF],
    M: [M, tx('la masse molaire', 'the molar mass'), POSITIF],
    z: [z, tx("la charge de l'ion", 'the charge of the ion'), { min: 1, max: 4 }],
  })
  // A failed check is itself the answer of the function, and the test also narrows the type, so
  // that the fields of `e` can be read below.
  if (!e.ok) return e
  // The bounds above look at one value at a time, so a rule between two inputs needs its own test.
  // Equal values are refused as well: the metal produced would be 0, and `achat / produit` divides
  // by it. A raffinate richer than the feed would make the production negative.
  if (e.C_raff >= e.C_pls)
    return refuser(
      tx(
        'Le raffinat doit contenir moins de métal que la solution riche.',
        'The raffinate must hold less metal than the leach solution.',
      ),
    )
  // kg/h up to here, t a day in the results
  const tj = (kg_h: number) => (kg_h * 24) / 1000
  // For copper, 98.079 / 63.546 · 2 / 2 = 1.543 kg of acid per kg of metal. The same factor counts
  // the acid taken when the metal dissolves and the acid given back when it is recovered, so the
  // two cancel for the metal that is sold.
  const k = acide_par_metal(e.M, e.z)
  // m³/h times g/L gives kg/h with no factor: 800 · (6 − 0.82) = 4144 kg/h, or 99.5 t a day.
  const produit = e.Q_pls * (e.C_pls - e.C_raff)
  // The extraction frees k g of acid for each g of metal it takes, on top of the free acid already
  // there: 4 + 1.543 · 5.18 = 12.0 g/L. The bleed leaves at this higher strength, not at that of
  // the feed.
  const a_raff = e.a_pls + k * (e.C_pls - e.C_raff)
  // The raffinate is taken to flow at the same rate as the leach solution, so 5% of 800 gives 40
  // m³/h.
  const purge = e.Q_pls * (e.purge_raff / 100)
  // This metal was dissolved but is never recovered, so the acid it took does not come back: 40 ·
  // 0.82 = 32.8 kg/h of metal adds 1.543 · 32.8 = 50.6 kg/h to the purchase.
  const metal_perdu = purge * e.C_raff
  // The ore is given per day and the other flows per hour, hence the 24: 25 · 8000 / 24 = 8333
  // kg/h, which `tj` turns back into 200 t a day.
  const gangue = (e.gac * e.minerai) / 24
  // Any answer other than 'oui' counts the bleed as lost. With the defaults that would be 5 · 180
  // = 900 kg/h, or 21.6 t a day more to buy.
  const perte_e = retour === 'oui' ? 0 : e.Q_pe * e.a_e
  // the metal that the leach dissolves is what comes out of the loop: sold, or lost with the bleed
  const achat = k * (produit + metal_perdu) + gangue + purge * a_raff + perte_e - k * produit
  // `achat_t_t` needs no conversion because both of its terms are in kg/h: 8864 / 4144 = 2.14.
  // `achat_t_minerai` is in kg per t of ore, 212.7 · 1000 / 8000 = 26.6, and is null without ore,
  // since the tonnage may be 0.
  return succes({
    prod_tj: tj(produit),
    regen_tj: tj(k * produit),
    cons_cu_tj: tj(k * (produit + metal_perdu)),
    cons_gangue_tj: tj(gangue),
    perte_raff_tj: tj(purge * a_raff),
    perte_e_tj: tj(perte_e),
    achat_tj: tj(achat),
    achat_t_t: achat / produit,
    achat_t_minerai: e.minerai > 0 ? (tj(achat) * 1000) / e.minerai : null,
    a_raff,
    cu_perdu_tj: tj(metal_perdu),
    k,
  })
}

/**
 * The keys of `champs` are the names that `calc` reads from `v`, and `sorties` reads the result by
 * its property names, so a renaming has to be made in both places. The choice of `retour` has
 * translated labels but fixed values, which keeps the test on 'oui' valid in both languages. The
 * figures in `exemple` are typed by hand and follow from these defaults; a change of default calls
 * for new figures there.
 */
export default definirCalcul({
  id: 'bilan_acide_sxew',
  nom: tx("Bilan d'acide de la boucle SX-EW", 'Acid balance of the SX-EW loop'),
  icone: 'scale-balanced',
  couleur: '#8B5CF6',
  champs: [
    essentiel('Q_pls', tx('Débit de solution riche, PLS (m³/h)', 'Flow rate of leach solution, PLS (m³/h)'), 800),
    essentiel('C_pls', tx('Métal dans la solution riche (g/L)', 'Metal in the leach solution (g/L)'), 6),
    essentiel('C_raff', tx('Métal dans le raffinat (g/L)', 'Metal in the raffinate (g/L)'), 0.82),
    essentiel('a_pls', tx('Acide libre de la solution riche (g/L)', 'Free acid of the leach solution (g/L)'), 4),
    essentiel('purge_raff', tx('Purge de raffinat (% du débit)', 'Raffinate bleed (% of the flow)'), 5),
    essentiel('minerai', tx('Minerai lixivié (t/j)', 'Ore leached (t/d)'), 8000),
    essentiel(
      'gac',
      tx("Consommation d'acide de la gangue (kg/t de minerai)", 'Acid consumption of the gangue (kg/t of ore)'),
      25,
    ),
    essentiel('Q_pe', tx("Purge d'électrolyte (m³/h)", 'Electrolyte bleed (m³/h)'), 5),
    essentiel('a_e', tx("Acide de l'électrolyte (g/L)", 'Acid of the electrolyte (g/L)'), 180),
    essentiel(
      'retour',
      tx("Purge d'électrolyte renvoyée à la lixiviation", 'Electrolyte bleed sent back to the leach'),
      'oui',
      { choix: { [tx('Oui', 'Yes')]: 'oui', [tx('Non', 'No')]: 'non' } },
    ),
    avance('M', tx('Masse molaire du métal (g/mol)', 'Molar mass of the metal (g/mol)'), 63.546),
    avance('z', tx("Charge de l'ion", 'Charge of the ion'), 2),
  ],
  // The arguments go by position and share one type, so the compiler would not notice two of them
  // swapped. Keep this order equal to that of the signature.
  calc: (v) =>
    bilan_acide_sxew(
      v.Q_pls,
      v.C_pls,
      v.C_raff,
      v.a_pls,
      v.purge_raff,
      v.minerai,
      v.gac,
      v.Q_pe,
      v.a_e,
      v.retour,
      v.M,
      v.z,
    ),
  sorties: [
    [tx('Métal produit (t/j)', 'Metal produced (t/d)'), (r) => r.prod_tj],
    [tx('Acide régénéré par SX-EW (t/j)', 'Acid regenerated by SX-EW (t/d)'), (r) => r.regen_tj],
    [
      tx('Acide consommé par la dissolution du métal (t/j)', 'Acid used to dissolve the metal (t/d)'),
      (r) => r.cons_cu_tj,
    ],
    [tx('Acide consommé par la gangue (t/j)', 'Acid used by the gangue (t/d)'), (r) => r.cons_gangue_tj],
    [
      tx('Acide perdu dans la purge de raffinat (t/j)', 'Acid lost in the raffinate bleed (t/d)'),
      (r) => r.perte_raff_tj,
    ],
    [
      tx("Acide perdu dans la purge d'électrolyte (t/j)", 'Acid lost in the electrolyte bleed (t/d)'),
      (r) => r.perte_e_tj,
    ],
    [tx('Acide à acheter (t/j)', 'Acid to buy (t/d)'), (r) => r.achat_tj],
    [tx('Acide acheté par tonne de métal (t/t)', 'Acid bought per tonne of metal (t/t)'), (r) => r.achat_t_t],
    [tx('Acide acheté par tonne de minerai (kg/t)', 'Acid bought per tonne of ore (kg/t)'), (r) => r.achat_t_minerai],
    [tx('Acide libre du raffinat (g/L)', 'Free acid of the raffinate (g/L)'), (r) => r.a_raff],
    [tx('Métal perdu dans la purge (t/j)', 'Metal lost in the bleed (t/d)'), (r) => r.cu_perdu_tj],
  ],
  graphe: ['.svg_bilan_acide', grapheBilanAcide],
  guide: {
    objet: tx(
      "Fermer le <b>bilan d'acide sulfurique</b> d'une usine de lixiviation, SX et électrolyse, et savoir combien en <b>acheter</b>.",
      'Close the <b>sulphuric acid balance</b> of a leach, SX and electrowinning plant, and know how much to <b>buy</b>.',
    ),
    nomenclature: [
      ['Q_pls', tx('Débit de solution riche', 'Flow rate of leach solution'), 'm³/h'],
      ['C_pls', tx('Métal dissous dans la solution riche', 'Metal dissolved in the leach solution'), 'g/L'],
      ['C_raff', tx('Métal laissé dans le raffinat', 'Metal left in the raffinate'), 'g/L'],
      ['a_pls', tx('Acide libre de la solution riche', 'Free acid of the leach solution'), 'g/L'],
      [
        'p',
        tx(
          'Part du raffinat purgée pour évacuer les impuretés',
          'Share of the raffinate bled to carry impurities away',
        ),
        '%',
      ],
      ['minerai', tx('Minerai lixivié', 'Ore leached'), tx('t/j', 't/d')],
      ['gac', tx('Acide que la gangue consomme', 'Acid that the gangue uses'), 'kg/t'],
      ['Q_pe', tx('Électrolyte purgé', 'Electrolyte bled'), 'm³/h'],
      ['a_e', tx("Acide libre de l'électrolyte", 'Free acid of the electrolyte'), 'g/L'],
      ['M', tx('Masse molaire du métal', 'Molar mass of the metal'), 'g/mol'],
      ['z', tx("Charge de l'ion", 'Charge of the ion'), '-'],
      ['k', tx('Acide par tonne de métal : 1,54 pour le cuivre', 'Acid per tonne of metal: 1.54 for copper'), 't/t'],
    ],
    formules: [
      tx('k = 98,079 · z / (2 · M)', 'k = 98.079 · z / (2 · M)'),
      tx('Régénéré = k · Q_pls · (C_pls − C_raff)', 'Regenerated = k · Q_pls · (C_pls − C_raff)'),
      tx('Acide du raffinat = a_pls + k · (C_pls − C_raff)', 'Acid of the raffinate = a_pls + k · (C_pls − C_raff)'),
      tx(
        'Achat = métal dissous · k + gangue + purges − régénéré',
        'Purchase = metal dissolved · k + gangue + bleeds − regenerated',
      ),
    ],
    resultats: [
      tx(
        "La boucle <b>refait l'acide</b> que le métal a pris : ce qui s'achète, c'est presque toujours la <b>gangue</b>.",
        'The loop <b>makes again</b> the acid that the metal took: what has to be bought is nearly always the <b>gangue</b>.',
      ),
      tx(
        "Renvoyer la purge d'électrolyte à la lixiviation récupère son acide et son métal.",
        'Sending the electrolyte bleed back to the leach recovers its acid and its metal.',
      ),
      tx(
        "Plus le raffinat rapporte d'acide, mieux il lixivie, mais moins l'extraction prend : surveillez son acide libre.",
        'The more acid the raffinate brings back, the better it leaches, but the less the extraction takes: watch its free acid.',
      ),
    ],
    exemple: tx(
      "800 m³/h de solution à 6 g/L, un raffinat à 0,82 g/L et 8 000 t/j de minerai à 25 kg/t : 99,5 t/j de cuivre, 153,5 t/j d'acide régénéré et 212,7 t/j à acheter, soit 2,14 t par tonne de cuivre.",
      '800 m³/h of solution at 6 g/L, a raffinate at 0.82 g/L and 8,000 t/d of ore at 25 kg/t: 99.5 t/d of copper, 153.5 t/d of acid regenerated and 212.7 t/d to buy, or 2.14 t per tonne of copper.',
    ),
  },
})
