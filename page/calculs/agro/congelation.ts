/*
 * Estimates how long a product takes to freeze by Plank's equation, for a slab, a cylinder or a
 * sphere. `congelation_plank` checks the physical values, requires surroundings colder than the
 * freezing point, turns the shape into two factors, and adds the resistance at the surface to that
 * inside the product. The form always supplies a shape from its three choices, while a direct
 * caller may leave it out and gets a slab. The time is in seconds, and the second output divides
 * it by 60.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'

/**
 * Freezing time of a product by Plank's equation, s. SI units.
 * `a` is the thickness of a slab or the diameter of a cylinder or sphere; Tf where it freezes, Ta around it, °C.
 */
export function congelation_plank(
  a: Saisie,
  rho: Saisie,
  Lf: Saisie,
  Tf: Saisie,
  Ta: Saisie,
  h: Saisie,
  lambda: Saisie,
  forme: Saisie = 'plaque',
) {
  // The two temperatures carry no range because values below zero are normal here; only their
  // difference is restricted, further down. h and lambda must be positive as both are divisors.
  const e = controler({
    a: [a, tx('la dimension a', 'the dimension a'), POSITIF],
    rho: [rho, 'rho', POSITIF],
    Lf: [Lf, 'Lf', POSITIF],
    Tf: [Tf, tx('la température de congélation Tf', 'the freezing temperature Tf')],
    Ta: [Ta, tx('la température du milieu Ta', 'the temperature of the surroundings Ta')],
    h: [h, 'h', POSITIF],
    lambda: [lambda, 'lambda', POSITIF],
  })
  if (!e.ok) return e
  // A difference in °C equals one in kelvin, so no conversion is needed: −1 − (−35) = 34 K.
  const dT = e.Tf - e.Ta
  // Zero would divide by zero below, and a negative difference would give a negative time.
  if (dT <= 0)
    return refuser(
      tx(
        'La temperature de congelation Tf doit etre superieure a celle du milieu Ta.',
        'The freezing temperature Tf must be above the temperature of the surroundings Ta.',
      ),
    )
  // directions in which the cold comes in
  const n = forme === 'sphere' ? 3 : forme === 'cylindre' ? 2 : 1
  // For a slab n = 1 and P = 1/2; a cylinder gives 1/4 and a sphere 1/6. A shape that is neither
  // 'sphere' nor 'cylindre' counts as a slab and is not refused.
  const P = 1 / (2 * n)
  // R shrinks with n just as P does, so for equal `a` a cylinder takes half the time of a slab and
  // a sphere a third.
  const R = 1 / (8 * n)
  // With the defaults the first part is 1050 · 280000 / 34 = 8.647e6. The surface term is 0.5 ·
  // 0.04 / 30 = 6.67e-4 and the inner one 0.125 · 0.0016 / 1.6 = 1.25e-4, which gives 6846 s. The
  // inner term grows with the square of `a`, so it gains weight in thick products.
  return succes({ t: ((e.rho * e.Lf) / dT) * ((P * e.a) / e.h + (R * e.a ** 2) / e.lambda), P, R })
}

export default definirCalcul({
  id: 'congelation',
  nom: tx('Congélation (Plank)', 'Freezing (Plank)'),
  icone: 'snowflake',
  couleur: '#06B6D4',
  champs: [
    essentiel('forme', tx('Forme', 'Shape'), 'plaque', { choix: ['plaque', 'cylindre', 'sphere'] }),
    essentiel('a', 'a (m)', 0.04),
    essentiel('Tf', 'Tf (°C)', -1),
    essentiel('Ta', 'Ta (°C)', -35),
    essentiel('h', 'h (W/m²/K)', 30),
    avance('rho', 'rho (kg/m³)', 1050, { prop: 'rho' }),
    avance('Lf', 'Lf (J/kg)', 280000),
    avance('lambda', 'lambda (W/m/K)', 1.6, { prop: 'lambda' }),
  ],
  // The order of the arguments follows the function, not the fields: `forme` comes first in the
  // form and last here, where it is optional.
  calc: (v) => congelation_plank(v.a, v.rho, v.Lf, v.Tf, v.Ta, v.h, v.lambda, v.forme),
  sorties: [
    [tx('Temps (s)', 'Time (s)'), (r) => r.t],
    [tx('Temps (min)', 'Time (min)'), (r) => r.t / 60],
  ],
  guide: {
    objet: tx(
      "Estimer le <b>temps de congélation</b> d'un produit dans un tunnel, une armoire ou un bain, par l'équation de Plank.",
      "Estimate the <b>freezing time</b> of a product in a tunnel, a cabinet or a bath with Plank's equation.",
    ),
    nomenclature: [
      ['forme', tx('Forme du produit', 'Shape of the product'), '-'],
      [
        'a',
        tx(
          'Épaisseur de la plaque, diamètre du cylindre ou de la sphère',
          'Thickness of the slab, diameter of the cylinder or sphere',
        ),
        'm',
      ],
      ['rho', tx('Masse volumique du produit', 'Density of the product'), 'kg/m³'],
      ['Lf', tx('Chaleur latente de congélation du produit', 'Latent heat of freezing of the product'), 'J/kg'],
      [
        'Tf',
        tx('Température où le produit commence à geler', 'Temperature at which the product starts to freeze'),
        '°C',
      ],
      ['Ta', tx("Température de l'air ou du bain", 'Temperature of the air or the bath'), '°C'],
      ['h', tx("Coefficient d'échange à la surface", 'Heat transfer coefficient at the surface'), 'W/(m²·K)'],
      [
        'lambda',
        tx('Conductivité thermique du produit congelé', 'Thermal conductivity of the frozen product'),
        'W/(m·K)',
      ],
    ],
    formules: [
      't = rho · Lf / (Tf − Ta) · (P · a / h + R · a² / lambda)',
      tx(
        'P = 1/2 et R = 1/8 pour une plaque, 1/4 et 1/16 pour un cylindre, 1/6 et 1/24 pour une sphère',
        'P = 1/2 and R = 1/8 for a slab, 1/4 and 1/16 for a cylinder, 1/6 and 1/24 for a sphere',
      ),
    ],
    resultats: [
      tx(
        "Ce temps ne compte que le <b>changement d'état</b>. Ajoutez 20 à 40 % pour refroidir le produit avant, puis l'amener à sa température de stockage.",
        'This time covers the <b>change of state</b> only. Add 20 to 40% to cool the product first and to bring it down to storage temperature afterwards.',
      ),
    ],
    exemple: tx(
      "Une plaque de poisson de 4 cm dans l'air à −35 °C, avec h = 30 W/(m²·K) : 6 846 s, soit 114 min.",
      'A 4 cm slab of fish in air at −35 °C, with h = 30 W/(m²·K): 6,846 s, or 114 min.',
    ),
  },
})
