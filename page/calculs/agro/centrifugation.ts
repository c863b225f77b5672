/*
 * Computes the separating force of a centrifuge and, when its equivalent area is known, the flow
 * it clears. The two results take separate paths: N and r give the angular speed and G, while
 * particle and liquid properties give a settling speed under plain gravity, which Sigma scales up
 * to a flow. A change of N or r therefore leaves Q as it is unless Sigma is changed with it. The
 * function works in SI units apart from N, and the form converts the flow to m³/h for display.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { arithmetiqueNA, constantesPhysiques, controler, num, POSITIF, type Saisie, succes } from '../noyau/index.ts'

/**
 * Separating force of a centrifuge and the flow that it clears of particles of the diameter d, m³/s.
 * N in rpm, radius r and d in m, densities in kg/m³, mu in Pa·s, Sigma (equivalent settling area) in m².
 */
export function centrifugation(
  N: Saisie,
  r: Saisie,
  d: Saisie,
  rho_p: Saisie,
  rho: Saisie,
  mu: Saisie,
  Sigma?: Saisie,
) {
  // Densities must each be positive, but their order is left open, because particles lighter than
  // the liquid are a valid case. mu is a divisor and cannot be zero. Sigma stays outside the
  // check, as only Q depends on it.
  const e = controler({
    N: [N, tx('la vitesse N', 'the speed N'), POSITIF],
    r: [r, tx('le rayon r', 'the radius r'), POSITIF],
    d: [d, tx('le diamètre d', 'the diameter d'), POSITIF],
    rho_p: [rho_p, 'rho_p', POSITIF],
    rho: [rho, 'rho', POSITIF],
    mu: [mu, 'mu', POSITIF],
  })
  if (!e.ok) return e
  const { g } = constantesPhysiques
  // Revolutions per minute become radians per second: 6000 rpm is 2π · 100 = 628.3 rad/s.
  const omega = (2 * Math.PI * e.N) / 60
  // Stokes' law with the diameter, hence the 18. With the defaults, 1e-12 · 50 · 9.81 / 0.018
  // gives about 2.7e-8 m/s. The sign follows rho_p − rho: equal densities give zero, and lighter
  // particles a negative speed that carries on into Q.
  const vg = (e.d ** 2 * (e.rho_p - e.rho) * g) / (18 * e.mu)
  const surface = num(Sigma)
  // G is a ratio to gravity without a unit: 628.3² · 0.15 / 9.81 is about 6039. Q is null without
  // a positive area; otherwise it is 2 · 2.7e-8 · 2000, about 1.09e-4 m³/s.
  return succes({ omega, G: (omega ** 2 * e.r) / g, vg, Q: surface > 0 ? 2 * vg * surface : null })
}

/**
 * The flow output uses `arithmetiqueNA.mul` because Q can be null, and a plain `*` in JavaScript
 * would turn null into 0 and show a flow of zero. With the default entries it shows 0.392 m³/h.
 */
export default definirCalcul({
  id: 'centrifugation',
  nom: 'Centrifugation',
  icone: 'fan',
  couleur: '#3B82F6',
  champs: [
    essentiel('N', tx('N (tr/min)', 'N (rpm)'), 6000),
    essentiel('r', 'r (m)', 0.15),
    essentiel('d', tx('d coupure (m)', 'Cut size d (m)'), 1e-6),
    essentiel('rho_p', 'rho_p (kg/m³)', 1050),
    essentiel('Sigma', 'Sigma (m²)', 2000),
    avance('rho', 'rho (kg/m³)', 1000, { prop: 'rho' }),
    avance('mu', 'mu (Pa.s)', 0.001, { prop: 'mu' }),
  ],
  calc: (v) => centrifugation(v.N, v.r, v.d, v.rho_p, v.rho, v.mu, v.Sigma),
  sorties: [
    ['omega (rad/s)', (r) => r.omega],
    ['G (xg)', (r) => r.G],
    ['vg (m/s)', (r) => r.vg],
    ['Q (m³/h)', (r) => arithmetiqueNA.mul(r.Q, 3600)],
  ],
  guide: {
    objet: tx(
      "Estimer la <b>force de séparation</b> d'une centrifugeuse et le débit qu'elle clarifie pour une taille de particule.",
      'Estimate the <b>separating force</b> of a centrifuge and the flow that it clears for a particle size.',
    ),
    nomenclature: [
      ['N', tx('Vitesse de rotation', 'Speed of rotation'), tx('tr/min', 'rpm')],
      ['r', tx('Rayon du bol', 'Radius of the bowl'), 'm'],
      ['d', tx('Plus petite particule à séparer', 'Smallest particle to separate'), 'm'],
      ['rho_p', tx('Masse volumique des particules', 'Density of the particles'), 'kg/m³'],
      ['rho', tx('Masse volumique du liquide', 'Density of the liquid'), 'kg/m³'],
      ['mu', tx('Viscosité du liquide', 'Viscosity of the liquid'), 'Pa·s'],
      [
        'Sigma',
        tx(
          'Surface de décantation équivalente, donnée par le constructeur',
          'Equivalent settling area, given by the maker',
        ),
        'm²',
      ],
      [
        'G',
        tx('Force de séparation, en multiples de la pesanteur', 'Separating force, in multiples of gravity'),
        '× g',
      ],
      ['Q', tx('Débit clarifié', 'Flow that is cleared'), 'm³/h'],
    ],
    formules: [
      'G = omega² · r / g, omega = 2π · N / 60',
      'v<sub>g</sub> = d² · (rho_p − rho) · g / (18 · mu)',
      'Q = 2 · v<sub>g</sub> · Sigma',
    ],
    resultats: [
      tx(
        'Doubler la vitesse <b>quadruple</b> la force de séparation ; le constructeur fixe la limite du bol.',
        'Twice the speed gives <b>four times</b> the separating force; the maker sets the limit of the bowl.',
      ),
      tx(
        'Un débit négatif annonce des particules plus légères que le liquide : elles remontent, comme la crème.',
        'A negative flow means particles lighter than the liquid: they rise, as cream does.',
      ),
    ],
    exemple: tx(
      'À 6 000 tr/min et 0,15 m de rayon, la force vaut 6 039 fois la pesanteur ; avec Sigma = 2 000 m², 0,392 m³/h sont clarifiés à 1 µm.',
      'At 6,000 rpm and a radius of 0.15 m the force is 6,039 times gravity; with Sigma = 2,000 m², 0.392 m³/h are cleared down to 1 µm.',
    ),
  },
})
