/*
 * Splits the daily water demand of a site into what evaporates, what returns to the process and
 * what is discharged; the make-up is the demand less the water that returns. The function checks
 * its entries, computes these flows in that order and derives two indicators, litres per tonne and
 * percentage saved. The definition below maps the fields to its arguments and its result to the
 * displayed rows.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, POURCENTAGE, type Saisie, succes } from '../noyau/index.ts'

/** Make-up and discharge of a site that recycles: `besoin` in m³ a day, `production` in t a day, the rest in %. */
export function bilan_eau_site(
  besoin: Saisie,
  production: Saisie,
  recyclage: Saisie = 60,
  evaporation: Saisie = 15,
  purge: Saisie = 10,
) {
  // The two positive entries are the divisors: `production` for the specific consumption and
  // `besoin` for the saving. The three shares are percentages of different bases: evaporation of
  // the demand, recycling of what is left after it, and blowdown of the recycled part.
  const e = controler({
    besoin: [besoin, tx('le besoin en eau', 'the water demand'), POSITIF],
    production: [production, tx('la production', 'the production'), POSITIF],
    recyclage: [recyclage, tx('le taux de recyclage', 'the recycling rate'), POURCENTAGE],
    evaporation: [evaporation, tx('la part évaporée', 'the share evaporated'), POURCENTAGE],
    purge: [purge, tx('la purge', 'the blowdown'), POURCENTAGE],
  })
  if (!e.ok) return e
  // Evaporated water is taken off first, because it can be neither recycled nor discharged: 400 −
  // 60 = 340 m³. At 100% evaporation this is 0, so nothing is recycled and the make-up equals the
  // demand.
  const recuperable = e.besoin - (e.besoin * e.evaporation) / 100
  // The blowdown is a loss on the recycled stream: 0.6 × 340 × 0.9 = 183.6 m³ come back, not 204.
  const recycle = (e.recyclage / 100) * recuperable * (1 - e.purge / 100)
  const appoint = e.besoin - recycle
  // The discharge includes the blowdown: 136 m³ never recycled and 20.4 m³ blown down make 156.4.
  // The balance closes, since make-up equals discharge plus evaporation: 216.4 = 156.4 + 60. The
  // factor 1000 turns m³ into litres, so 216.4 m³ for 120 t give 1,803 L/t.
  return succes({
    appoint,
    recycle,
    rejet: recuperable - recycle,
    specifique: (1000 * appoint) / e.production,
    economie: 100 * (1 - appoint / e.besoin),
  })
}

/**
 * The guide's formulas write the shares as fractions, whereas the fields and the function take
 * percentages. Its example is worked from the defaults below, so both change together.
 */
export default definirCalcul({
  id: 'bilan_eau_site',
  nom: tx("Bilan d'eau du site (appoint et recyclage)", 'Water balance of the site (make-up and recycling)'),
  icone: 'droplet',
  couleur: '#0891B2',
  champs: [
    essentiel('besoin', tx('Besoin brut du procédé (m³/j)', 'Gross demand of the process (m³/d)'), 400),
    essentiel('production', tx('Production (t/j)', 'Production (t/d)'), 120),
    essentiel('recyclage', tx('Taux de recyclage visé (%)', 'Recycling rate wanted (%)'), 60),
    avance(
      'evaporation',
      tx('Part évaporée ou partie avec le produit (%)', 'Share evaporated or gone with the product (%)'),
      15,
    ),
    avance('purge', tx('Purge du circuit recyclé (%)', 'Blowdown of the recycling loop (%)'), 10),
  ],
  // The function has defaults for the last three arguments, but they apply only when a value is
  // undefined; a null or a 0 is passed on. A recycling rate of 0 thus gives a make-up equal to the
  // demand.
  calc: (v) => bilan_eau_site(v.besoin, v.production, v.recyclage, v.evaporation, v.purge),
  sorties: [
    [tx('Appoint net (m³/j)', 'Net make-up (m³/d)'), (r) => r.appoint],
    [tx('Eau recyclée (m³/j)', 'Water recycled (m³/d)'), (r) => r.recycle],
    [tx('Rejet (m³/j)', 'Discharge (m³/d)'), (r) => r.rejet],
    [tx('Consommation spécifique (L/t)', 'Specific consumption (L/t)'), (r) => r.specifique],
    [tx('Économie par le recyclage (%)', 'Saving by recycling (%)'), (r) => r.economie],
  ],
  guide: {
    objet: tx(
      "Faire le <b>bilan d'eau</b> d'un site qui recycle : ce qu'il puise, ce qu'il réutilise et ce qu'il rejette.",
      'Draw up the <b>water balance</b> of a site that recycles: what it takes in, what it uses again and what it discharges.',
    ),
    nomenclature: [
      ['B', tx('Besoin brut du procédé', 'Gross demand of the process'), tx('m³/j', 'm³/d')],
      ['ev', tx('Part évaporée ou partie avec le produit', 'Share evaporated or gone with the product'), '%'],
      ['r', tx("Part de l'eau récupérable que l'on recycle", 'Share of the recoverable water that is recycled'), '%'],
      ['p', tx('Part purgée pour évacuer les sels', 'Share blown down to carry the salts away'), '%'],
      ['R', tx('Eau recyclée', 'Water recycled'), tx('m³/j', 'm³/d')],
    ],
    formules: [
      'R = r · B · (1 − ev) · (1 − p)',
      tx('Appoint = B − R', 'Make-up = B − R'),
      tx('Rejet = B · (1 − ev) − R', 'Discharge = B · (1 − ev) − R'),
    ],
    resultats: [
      tx(
        "L'appoint <b>ne tombe jamais à zéro</b> : l'évaporation, l'eau du produit et la purge des sels sortent toujours du circuit.",
        'The make-up <b>never falls to zero</b>: evaporation, the water in the product and the blowdown of salts always leave the loop.',
      ),
      tx(
        "La <b>consommation spécifique</b>, en litres par tonne, est le chiffre à comparer d'un site et d'une année à l'autre.",
        'The <b>specific consumption</b>, in litres per tonne, is the figure to compare between sites and years.',
      ),
    ],
    exemple: tx(
      "400 m³/j de besoin, 15 % évaporés, 60 % recyclés avec 10 % de purge : 183,6 m³/j reviennent et 216,4 m³/j sont puisés. Pour 120 t/j, cela fait 1 803 L/t et 45,9 % d'économie.",
      'A demand of 400 m³/d, 15% evaporated, 60% recycled with 10% of blowdown: 183.6 m³/d come back and 216.4 m³/d are taken in. For 120 t/d that makes 1,803 L/t and a saving of 45.9%.',
    ),
  },
})
