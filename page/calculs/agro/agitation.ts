/*
 * Computes the Reynolds number, flow regime and power draw of an impeller, and declares the
 * calculation around it: input fields, displayed results and bilingual guide. Values typed in the
 * fields reach `agitation` through `calc`; it checks them, converts the speed to revolutions per
 * second and returns either the failed check or a result object. The `sorties` functions then pick
 * `Re`, `P` and `P_volumique` from that object. `regime` and `N_s` are returned too but are not
 * among those outputs.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, num, POSITIF, type Saisie, succes } from '../noyau/index.ts'

/** Reynolds number and power, W, of an impeller of the diameter D in the volume V; N in rpm, the rest in SI units. */
export function agitation(N: Saisie, D: Saisie, rho: Saisie, mu: Saisie, Np: Saisie, V?: Saisie) {
  // `V` stays out of this check because it is optional: Re and P do not depend on it. It is read
  // later with `num`, and a volume that is not above zero, NaN included, gives a null
  // `P_volumique` instead of failing the whole calculation. `mu` has to be positive since Re
  // divides by it.
  const e = controler({
    N: [N, tx('la vitesse N', 'the speed N'), POSITIF],
    D: [D, tx('le diamètre D', 'the diameter D'), POSITIF],
    rho: [rho, 'rho', POSITIF],
    mu: [mu, 'mu', POSITIF],
    Np: [Np, tx('le nombre de puissance Np', 'the power number Np'), POSITIF],
  })
  // A failed check goes back to the caller unchanged; past this line the fields of `e` are used as
  // numbers. With 200 rpm, 0.3 m, 1000 kg/m³, 0.001 Pa.s and Np 5, `N_s` is 3.33, Re is 1000 ×
  // 3.33 × 0.09 / 0.001 = 300,000 and P is 5 × 1000 × 37.04 × 0.00243 = 450 W. The regime bounds
  // belong to the upper class: Re = 10 is transitional and Re = 10,000 turbulent. Np is used as
  // entered at any Re.
  if (!e.ok) return e
  const N_s = e.N / 60
  const Re = (e.rho * N_s * e.D ** 2) / e.mu
  const P = e.Np * e.rho * N_s ** 3 * e.D ** 5
  const volume = num(V)
  return succes({
    N_s,
    Re,
    regime: Re < 10 ? 'laminaire' : Re < 10000 ? 'transitoire' : 'turbulent',
    P,
    P_volumique: volume > 0 ? P / volume : null,
  })
}

/**
 * The default values are those of the worked example in `guide.exemple`, so the untouched form
 * yields its 300,000 and 450 W. That text is fixed: changing a default means rewriting the example
 * in both languages.
 */
export default definirCalcul({
  id: 'agitation',
  nom: tx('Agitation / mélange', 'Agitation / mixing'),
  icone: 'arrows-spin',
  couleur: '#22C55E',
  champs: [
    essentiel('N', tx('N (tr/min)', 'N (rpm)'), 200),
    essentiel('D', 'D (m)', 0.3),
    essentiel('V', 'V (m³)', 1),
    avance('rho', 'rho (kg/m³)', 1000, { prop: 'rho' }),
    avance('mu', 'mu (Pa.s)', 0.001, { prop: 'mu' }),
    avance('Np', 'Np', 5),
  ],
  // Arguments go by position, and `V` comes last here although its field is third in `champs`. The
  // parameters share the type `Saisie`, so swapping two of them would give wrong figures rather
  // than a type error.
  calc: (v) => agitation(v.N, v.D, v.rho, v.mu, v.Np, v.V),
  sorties: [
    ['Reynolds', (r) => r.Re],
    [tx('Puissance (W)', 'Power (W)'), (r) => r.P],
    [tx('Puissance volumique (W/m³)', 'Power per volume (W/m³)'), (r) => r.P_volumique],
  ],
  guide: {
    objet: tx(
      "Calculer la <b>puissance d'un agitateur</b> et savoir si l'écoulement est turbulent.",
      'Work out the <b>power of an agitator</b> and see whether the flow is turbulent.',
    ),
    nomenclature: [
      ['N', tx('Vitesse de rotation', 'Speed of rotation'), tx('tr/min', 'rpm')],
      ['D', tx('Diamètre du mobile', 'Diameter of the impeller'), 'm'],
      ['rho', tx('Masse volumique du liquide', 'Density of the liquid'), 'kg/m³'],
      ['mu', tx('Viscosité du liquide', 'Viscosity of the liquid'), 'Pa·s'],
      ['Np', tx('Nombre de puissance du mobile', 'Power number of the impeller'), '-'],
      ['V', tx('Volume de liquide dans la cuve', 'Volume of liquid in the tank'), 'm³'],
      ['P', tx("Puissance à l'arbre", 'Shaft power'), 'W'],
    ],
    formules: [
      tx('Re = rho · N · D² / mu, N en tr/s', 'Re = rho · N · D² / mu, N in rev/s'),
      'P = Np · rho · N³ · D⁵',
      tx('Puissance volumique = P / V', 'Power per volume = P / V'),
    ],
    resultats: [
      tx(
        'Au-dessus de <b>Re = 10 000</b>, Np est constant : 5 pour une turbine à disque, 1,3 pour des pales inclinées, 0,3 pour une hélice. En dessous il augmente : lisez-le sur la courbe du mobile.',
        'Above <b>Re = 10,000</b> Np is constant: 5 for a disc turbine, 1.3 for pitched blades, 0.3 for a propeller. Below that it rises: read it on the curve of the impeller.',
      ),
      tx(
        'Tourner deux fois plus vite demande <b>huit fois plus de puissance</b>.',
        'Twice the speed takes <b>eight times the power</b>.',
      ),
    ],
    exemple: tx(
      "De l'eau agitée à 200 tr/min par une turbine à disque de 0,3 m : Re = 300 000 et 450 W, soit 450 W/m³ dans une cuve de 1 m³.",
      'Water stirred at 200 rpm by a 0.3 m disc turbine: Re = 300,000 and 450 W, or 450 W/m³ in a tank of 1 m³.',
    ),
  },
})
