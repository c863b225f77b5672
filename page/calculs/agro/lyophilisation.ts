/*
 * Estimates two figures for a freeze dryer: the cooling power that its condenser must supply and
 * the time for the ice front to cross the product layer. They share only the latent heat, so the
 * cold load follows the sublimation rate while the time follows the layer and the temperature
 * difference. The calculation works in watts and seconds, and the output functions turn these into
 * kilowatts and hours.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { arithmetiqueNA, controler, num, POSITIF, type Saisie, succes, valeurOuDefaut } from '../noyau/index.ts'

/**
 * div also receives t_sublimation, which may be null, so the outputs hand the value over without a
 * check of their own.
 */
const { div, nombre } = arithmetiqueNA

/** Cold load of the condenser of a freeze dryer, W, and time to sublime a layer, s. m_sub in kg/h, the rest in SI. */
export function lyophilisation(m_sub: Saisie, Ls?: Saisie, a?: Saisie, rho?: Saisie, lambda?: Saisie, dT?: Saisie) {
  // Only the sublimation rate can have the whole calculation refused. A temperature difference of
  // zero or less costs the time alone, and the cold load is still returned.
  const e = controler({ m_sub: [m_sub, tx('le débit sublimé', 'the sublimation rate'), POSITIF] })
  if (!e.ok) return e
  const L = valeurOuDefaut(Ls, 2.84e6)
  const ecart = num(dT)
  // Heat has to cross a dry layer that thickens as the front recedes, which is why the time grows
  // with the square of a. The field values give 920 · 2.84e6 · 0.01² = 261,280, over 2 · 0.02 · 20
  // = 0.8, or 326,600 s. A zero difference throws nothing here: it yields a number that is not
  // finite, which the next statement drops.
  const t = (num(rho) * L * num(a) ** 2) / (2 * num(lambda) * ecart)
  // Dividing by 3600 turns kg/h into kg/s, so that the product with J/kg is in watts: 8 / 3600 ·
  // 2.84e6 = 6,311 W. The comparison with zero also fails for NaN, so the time is null unless the
  // difference is really positive.
  return succes({ Q_froid: nombre((e.m_sub / 3600) * L), t_sublimation: ecart > 0 ? nombre(t) : null })
}

export default definirCalcul({
  id: 'lyophilisation',
  nom: tx('Lyophilisation', 'Freeze drying'),
  icone: 'icicles',
  couleur: '#06B6D4',
  champs: [
    essentiel('m_sub', tx('Débit sublimé (kg/h)', 'Sublimation rate (kg/h)'), 8),
    essentiel('a', tx('Épaisseur a (m)', 'Thickness a (m)'), 0.01),
    essentiel('dT', 'dT front (K)', 20),
    avance('Ls', 'Ls (J/kg)', 2840000),
    avance('rho', tx('rho glace (kg/m³)', 'rho ice (kg/m³)'), 920),
    avance('lambda', 'lambda (W/m/K)', 0.02),
  ],
  // The arguments follow the signature, not the order of the fields: Ls comes second here although
  // its field stands after a and dT.
  calc: (v) => lyophilisation(v.m_sub, v.Ls, v.a, v.rho, v.lambda, v.dT),
  sorties: [
    [tx('Q froid (kW)', 'Cold load Q (kW)'), (r) => div(r.Q_froid, 1000)],
    [tx('Temps sublimation (h)', 'Sublimation time (h)'), (r) => div(r.t_sublimation, 3600)],
  ],
  guide: {
    objet: tx(
      "Estimer le <b>froid à produire</b> au piège d'un lyophilisateur et la <b>durée de la sublimation</b>.",
      'Estimate the <b>cold load</b> of the condenser of a freeze dryer and the <b>sublimation time</b>.',
    ),
    nomenclature: [
      ['m_sub', tx('Glace sublimée par heure', 'Ice sublimed per hour'), 'kg/h'],
      ['Ls', tx('Chaleur latente de sublimation de la glace', 'Latent heat of sublimation of ice'), 'J/kg'],
      ['a', tx('Épaisseur de la couche de produit', 'Thickness of the product layer'), 'm'],
      ['rho', tx('Masse de glace par volume de produit', 'Mass of ice per volume of product'), 'kg/m³'],
      [
        'lambda',
        tx('Conductivité thermique de la couche déjà sèche', 'Thermal conductivity of the layer that is already dry'),
        'W/(m·K)',
      ],
      [
        'dT',
        tx(
          'Écart de température entre la surface et le front de glace',
          'Temperature difference between the surface and the ice front',
        ),
        'K',
      ],
      ['Q', tx('Froid à produire au piège', 'Cold load of the condenser'), 'kW'],
    ],
    formules: ['Q = m_sub · Ls', 't = rho · Ls · a² / (2 · lambda · dT)'],
    resultats: [
      tx(
        'Une couche deux fois plus épaisse sèche <b>quatre fois plus longtemps</b> : étalez le produit en couche mince.',
        'A layer twice as thick dries for <b>four times as long</b>: spread the product in a thin layer.',
      ),
      tx(
        "Le front de glace doit rester assez froid pour que le produit ne fonde ni ne s'affaisse : c'est ce qui limite dT.",
        'The ice front must stay cold enough for the product neither to melt nor to collapse: this is what limits dT.',
      ),
    ],
    exemple: tx(
      "8 kg/h de glace sublimée : 6,31 kW de froid. Une couche de 1 cm avec 20 K d'écart sèche en 90,7 h.",
      '8 kg/h of ice sublimed: a cold load of 6.31 kW. A layer of 1 cm with a difference of 20 K dries in 90.7 h.',
    ),
  },
})
