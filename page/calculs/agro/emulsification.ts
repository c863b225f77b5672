/*
 * Estimates the largest drop of a stirred emulsion and a creaming time, working in SI units
 * throughout. The five inputs of the drop size are checked together and any bad one ends the
 * calculation; height and creaming speed are optional and affect the time alone. Conversion to µm
 * and hours happens in sorties, after the calculation, so other callers of the function get metres
 * and seconds.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { arithmetiqueNA, controler, num, POSITIF, type Saisie, succes } from '../noyau/index.ts'

const { div, nombre } = arithmetiqueNA

/** Largest drop that turbulence leaves in an emulsion, m (Hinze), and time until half of it has creamed, s. SI units. */
export function emulsification(C: Saisie, sigma: Saisie, P: Saisie, V: Saisie, rho_c: Saisie, H?: Saisie, vc?: Saisie) {
  // All five must be above zero: V is a divisor, and P / V and rho_c are raised to negative
  // powers, which would give Infinity at zero. H and vc are left out so that the drop size can be
  // had without them.
  const e = controler({
    C: [C, tx('la constante C', 'the constant C'), POSITIF],
    sigma: [sigma, 'sigma', POSITIF],
    P: [P, tx('la puissance P', 'the power P'), POSITIF],
    V: [V, tx('le volume V', 'the volume V'), POSITIF],
    rho_c: [rho_c, 'rho_c', POSITIF],
  })
  if (!e.ok) return e
  const vitesse = num(vc)
  // The density exponent merges two terms of the formula: −0.6 from sigma / rho_c and +0.4 from
  // the dissipation per kilogram leave −0.2. With the default fields, 0.7 · 0.0631 · 0.01 · 0.2512
  // gives about 1.109e-4 m. The time is null unless vc is above zero, and also when H is missing.
  return succes({
    dmax: e.C * e.sigma ** 0.6 * (e.P / e.V) ** -0.4 * e.rho_c ** -0.2,
    t_demivie: vitesse > 0 ? nombre(num(H) / vitesse) : null,
  })
}

/**
 * The half-life goes through div because it may be null, and a plain division would turn null into
 * 0 at run time. With the defaults, 0.2 / 1e-6 is 200,000 s, shown as 55.6 h.
 */
export default definirCalcul({
  id: 'emulsification',
  nom: tx('Émulsification (Hinze)', 'Emulsification (Hinze)'),
  icone: 'blender',
  couleur: '#8B5CF6',
  champs: [
    essentiel('sigma', 'sigma (N/m)', 0.01),
    essentiel('P', tx('Puissance P (W)', 'Power P (W)'), 1000),
    essentiel('V', 'Volume V (m³)', 0.01),
    essentiel('H', tx('Hauteur H (m)', 'Height H (m)'), 0.2),
    avance('C', tx('Constante C', 'Constant C'), 0.7),
    avance('rho_c', tx('rho continue (kg/m³)', 'rho continuous (kg/m³)'), 1000, { prop: 'rho' }),
    avance('vc', tx('Vitesse crémage (m/s)', 'Creaming speed (m/s)'), 1e-6),
  ],
  // The arguments go by position and share one type, so a swap would still compile. Their order is
  // that of the function, not that of the fields above: C comes first here but among the advanced
  // fields there.
  calc: (v) => emulsification(v.C, v.sigma, v.P, v.V, v.rho_c, v.H, v.vc),
  sorties: [
    [tx('Diamètre max (um)', 'Maximum diameter (µm)'), (r) => r.dmax * 1e6],
    [tx('Demi-vie (h)', 'Half-life (h)'), (r) => div(r.t_demivie, 3600)],
  ],
  guide: {
    objet: tx(
      "Estimer la <b>taille des gouttes</b> d'une émulsion et le temps qu'elle reste stable.",
      'Estimate the <b>drop size</b> of an emulsion and the time for which it stays stable.',
    ),
    nomenclature: [
      ['C', tx("Constante de l'appareil, proche de 0,7", 'Constant of the machine, close to 0.7'), '-'],
      [
        'sigma',
        tx("Tension entre l'huile et l'eau, émulsifiant compris", 'Tension between oil and water, with the emulsifier'),
        'N/m',
      ],
      ['P', tx('Puissance transmise au liquide', 'Power passed to the liquid'), 'W'],
      ['V', tx('Volume où cette puissance se dissipe', 'Volume in which this power is dissipated'), 'm³'],
      ['rho_c', tx('Masse volumique de la phase continue', 'Density of the continuous phase'), 'kg/m³'],
      ['H', tx("Hauteur de l'émulsion au repos", 'Height of the emulsion at rest'), 'm'],
      ['vc', tx('Vitesse à laquelle les gouttes montent', 'Speed at which the drops rise'), 'm/s'],
    ],
    formules: [
      'ε = P / (rho_c · V)',
      tx(
        'd<sub>max</sub> = C · (sigma / rho_c)<sup>0,6</sup> · ε<sup>−0,4</sup>',
        'd<sub>max</sub> = C · (sigma / rho_c)<sup>0.6</sup> · ε<sup>−0.4</sup>',
      ),
      tx('t<sub>demi-vie</sub> = H / vc', 't<sub>half-life</sub> = H / vc'),
    ],
    resultats: [
      tx(
        'Doubler la puissance ne réduit les gouttes que de 24 %. Un <b>émulsifiant</b>, qui abaisse sigma, fait souvent mieux.',
        'Twice the power makes the drops only 24% smaller. An <b>emulsifier</b>, which lowers sigma, often does better.',
      ),
      tx(
        'Des gouttes deux fois plus fines montent quatre fois moins vite : la vitesse de crémage est à corriger avec le diamètre.',
        'Drops half the size rise at a quarter of the speed: correct the creaming speed along with the diameter.',
      ),
    ],
    exemple: tx(
      '1 000 W dans 10 L : des gouttes de 110,9 µm au plus. Sur 20 cm de haut, à 1 µm/s, la demi-vie est de 55,6 h.',
      '1,000 W in 10 L: drops of 110.9 µm at most. Over a height of 20 cm, at 1 µm/s, the half-life is 55.6 h.',
    ),
  },
})
