/*
 * Sizes a drum that separates gas from liquid, upright or lying. `separateur_flash` checks the
 * inputs, then derives the highest gas velocity allowed, the gas flow per second and the liquid
 * volume to hold. It passes these three to `debout` or `couche`, which take the same arguments and
 * return the same fields, so the code after the choice need not know the orientation. The default
 * export connects this to the form, the result rows and the guide.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, NON_NEGATIF, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'

/**
 * Gas-liquid separator drum: flows in m³/h, densities in kg/m³, retention in min, Souders-Brown constant K in m/s.
 * Anything but "horizontal" stands upright.
 */
export function separateur_flash(
  Qg: Saisie,
  rho_g: Saisie,
  rho_l: Saisie,
  Ql: Saisie,
  t_retention: Saisie = 5,
  K: Saisie = 0.107,
  orientation: Saisie = 'vertical',
) {
  // `orientation` is text and stays out of this check; it is read straight from the parameter
  // further down. `Ql` may be zero, which gives a drum that holds no liquid.
  const e = controler({
    Qg: [Qg, tx('le débit de gaz', 'the gas flow rate'), POSITIF],
    rho_g: [rho_g, tx('la masse volumique du gaz', 'the density of the gas'), POSITIF],
    rho_l: [rho_l, tx('la masse volumique du liquide', 'the density of the liquid'), POSITIF],
    Ql: [Ql, tx('le débit de liquide', 'the liquid flow rate'), NON_NEGATIF],
    t_retention: [t_retention, tx('le temps de rétention', 'the retention time'), POSITIF],
    K: [K, tx('la constante de Souders-Brown', 'the Souders-Brown constant'), POSITIF],
  })
  if (!e.ok) return e
  // Equal densities must be refused too: they would make the allowed velocity zero, and both
  // sizing functions divide by it. A lighter liquid would put a negative number under the square
  // root.
  if (e.rho_l <= e.rho_g)
    return refuser(
      tx(
        'Le liquide doit être plus dense que le gaz dont on le sépare.',
        'The liquid must be denser than the gas it is separated from.',
      ),
    )
  // For 780 and 12 kg/m³ the root is √(768 / 12) = 8, so K = 0.107 allows 0.856 m/s.
  const v_max = e.K * Math.sqrt((e.rho_l - e.rho_g) / e.rho_g)
  const q = e.Qg / 3600
  // The flow is per hour and the retention in minutes, hence the 60: 60 m³/h held for 5 min is 5
  // m³.
  const V_ret = (e.Ql * e.t_retention) / 60
  const ballon = orientation === 'horizontal' ? couche : debout
  const { D, L, v_reelle } = ballon(q, v_max, V_ret)
  // A zero diameter yields a null slenderness instead of a division by zero.
  return succes({ v_max, v_reelle, D, L, V_ret, elancement: D > 0 ? L / D : null })
}

/** Half full of liquid and three diameters long; the gas has the upper half. */
function couche(q: number, v_max: number, V_ret: number) {
  // Half of a cylinder three diameters long holds 3π · D³ / 8, solved here for D. 5 m³ needs 1.62
  // m.
  const D_liquide = Math.cbrt((8 * V_ret) / (3 * Math.PI))
  // The gas passes through half the section, π · D² / 8, which must keep it at `v_max` or slower.
  const D_gaz = Math.sqrt((8 * q) / (Math.PI * v_max))
  // The larger diameter meets both needs. With the form's values the gas decides, 2.571 m against
  // 1.62; with 60 min of retention the liquid does, at 3.707 m.
  const D = Math.max(D_liquide, D_gaz)
  // When the liquid sets the diameter, the gas runs below the limit: 0.412 m/s instead of 0.856 in
  // the 60 min case.
  return { D, L: 3 * D, v_reelle: q / ((Math.PI * D ** 2) / 8) }
}

/** The gas has the whole section, above the liquid that is held back. */
function debout(q: number, v_max: number, V_ret: number) {
  // The diameter comes from the gas alone, so the real velocity returned below equals `v_max`
  // apart from rounding. Liquid only adds height.
  const D = Math.sqrt((4 * q) / (Math.PI * v_max))
  const section = (Math.PI * D ** 2) / 4
  const liquide = D > 0 ? V_ret / section : 0
  // The height stacks the liquid, 1.2 diameters and 0.6 m, but never drops below two diameters.
  // The form's values give 1.926 + 2.182 + 0.6 = 4.708 m. Without liquid and with K = 0.02, D is
  // 4.205 m and the stack only 5.65 m, so the floor of 8.41 m applies.
  return { D, L: Math.max(2 * D, liquide + 1.2 * D + 0.6), v_reelle: q / section }
}

/**
 * The word 'horizontal' in `choix` must match the comparison in `separateur_flash` letter for
 * letter; a changed spelling would silently size an upright drum.
 */
export default definirCalcul({
  id: 'separateur_flash',
  nom: tx('Ballon séparateur gaz-liquide', 'Gas-liquid separator drum'),
  icone: 'layer-group',
  couleur: '#1F2937',
  champs: [
    essentiel('Qg', tx('Qg — débit de gaz (m³/h)', 'Qg — gas flow rate (m³/h)'), 8000),
    essentiel('rho_g', tx('rho_g — masse volumique du gaz (kg/m³)', 'rho_g — density of the gas (kg/m³)'), 12),
    essentiel('rho_l', tx('rho_l — masse volumique du liquide (kg/m³)', 'rho_l — density of the liquid (kg/m³)'), 780),
    essentiel('Ql', tx('Ql — débit de liquide (m³/h)', 'Ql — liquid flow rate (m³/h)'), 60),
    essentiel('t_retention', tx('Temps de rétention du liquide (min)', 'Retention time of the liquid (min)'), 5),
    essentiel('orientation', tx('Orientation du ballon', 'Position of the drum'), 'vertical', {
      choix: ['vertical', 'horizontal'],
    }),
    avance('K', tx('K — constante de Souders-Brown (m/s)', 'K — Souders-Brown constant (m/s)'), 0.107),
  ],
  calc: (v) => separateur_flash(v.Qg, v.rho_g, v.rho_l, v.Ql, v.t_retention, v.K, v.orientation),
  sorties: [
    [tx('Vitesse admissible (m/s)', 'Velocity allowed (m/s)'), (r) => r.v_max],
    [tx('Vitesse réelle du gaz (m/s)', 'Real gas velocity (m/s)'), (r) => r.v_reelle],
    [tx('Diamètre (m)', 'Diameter (m)'), (r) => r.D],
    [tx('Hauteur ou longueur (m)', 'Height or length (m)'), (r) => r.L],
    [tx('Volume de liquide retenu (m³)', 'Liquid volume held (m³)'), (r) => r.V_ret],
    [tx('Élancement L/D', 'Slenderness L/D'), (r) => r.elancement],
  ],
  guide: {
    objet: tx(
      'Dimensionner un <b>ballon séparateur</b> où les gouttes retombent et où le liquide a le temps de dégazer.',
      'Size a <b>separator drum</b> in which the droplets fall back and the liquid has time to release its gas.',
    ),
    nomenclature: [
      ['Qg', tx('Débit de gaz, aux conditions du ballon', 'Gas flow, at the conditions of the drum'), 'm³/h'],
      [
        'rho_g',
        tx('Masse volumique du gaz, à la pression du ballon', 'Density of the gas, at the drum pressure'),
        'kg/m³',
      ],
      ['rho_l', tx('Masse volumique du liquide', 'Density of the liquid'), 'kg/m³'],
      ['Ql', tx('Débit de liquide', 'Liquid flow rate'), 'm³/h'],
      [
        'K',
        tx(
          'Constante de Souders-Brown : 0,107 avec un matelas dévésiculeur, la moitié sans',
          'Souders-Brown constant: 0.107 with a mist eliminator, half of it without',
        ),
        'm/s',
      ],
      ['V', tx('Liquide retenu', 'Liquid held'), 'm³'],
    ],
    formules: [
      'v = K · √((rho_l − rho_g) / rho_g)',
      tx('V = Ql · temps de rétention', 'V = Ql · retention time'),
      tx(
        'Vertical : D = √(4 · Qg / (π · v)), hauteur = liquide + 1,2 · D + 0,6 m, au moins 2 · D',
        'Vertical: D = √(4 · Qg / (π · v)), height = liquid + 1.2 · D + 0.6 m, at least 2 · D',
      ),
      tx(
        'Horizontal, à moitié plein, L = 3 · D : D est le plus grand de √(8 · Qg / (π · v)) et (8 · V / (3π))<sup>1/3</sup>',
        'Horizontal, half full, L = 3 · D: D is the larger of √(8 · Qg / (π · v)) and (8 · V / (3π))<sup>1/3</sup>',
      ),
    ],
    resultats: [
      tx(
        'Un ballon économique a un élancement <b>entre 2 et 5</b>. Au-delà, couchez-le ou réduisez la rétention.',
        'An economical drum has a slenderness <b>between 2 and 5</b>. Beyond that, lay it down or cut the retention time.',
      ),
      tx(
        'Vertical quand le gaz domine, horizontal quand le liquide domine ou mousse.',
        'Vertical where gas prevails, horizontal where liquid prevails or foams.',
      ),
    ],
    exemple: tx(
      '8 000 m³/h de gaz à 12 kg/m³ et 60 m³/h de liquide à 780 kg/m³, retenu 5 min : vitesse admissible 0,856 m/s, ballon vertical de 1,82 m sur 4,71 m, élancement 2,59.',
      '8,000 m³/h of gas at 12 kg/m³ and 60 m³/h of liquid at 780 kg/m³, held for 5 min: velocity allowed 0.856 m/s, a vertical drum 1.82 m wide and 4.71 m high, slenderness 2.59.',
    ),
  },
})
