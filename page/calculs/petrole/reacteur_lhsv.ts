/*
 * Sizes a fixed catalyst bed from the feed rate and the space velocity, then gives its mass, its
 * proportions and the catalyst used per year. `reacteur_lhsv` is a single chain: mass flow to
 * volume flow, to bed volume, and from there to mass and diameter, with the height following from
 * the diameter. Its only refusals come from the input check, as no two inputs constrain each
 * other. The default export supplies the form's values and shows the returned fields as result
 * rows.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, type Saisie, succes } from '../noyau/index.ts'

/**
 * Catalyst bed for m kg/h of feed at the liquid hourly space velocity LHSV, 1/h.
 * Densities in kg/m³, L_D the bed's height over its diameter, `cycle` the life of a charge in months.
 */
export function reacteur_lhsv(
  m: Saisie,
  rho: Saisie,
  LHSV: Saisie,
  rho_cat: Saisie = 700,
  L_D: Saisie = 3,
  cycle: Saisie = 24,
) {
  // Strict positivity is needed throughout: `rho`, `LHSV`, `L_D` and `cycle` are divisors, and a
  // zero in `m` or `rho_cat` would leave a bed without volume or mass.
  const e = controler({
    m: [m, tx('le débit de charge', 'the feed rate'), POSITIF],
    rho: [rho, tx('la masse volumique de la charge', 'the density of the feed'), POSITIF],
    LHSV: [LHSV, tx('la vitesse spatiale', 'the space velocity'), POSITIF],
    rho_cat: [rho_cat, tx('la masse volumique du catalyseur', 'the density of the catalyst'), POSITIF],
    L_D: [L_D, tx('le rapport hauteur sur diamètre', 'the height to diameter ratio'), POSITIF],
    cycle: [cycle, tx('la durée du cycle', 'the length of the cycle'), POSITIF],
  })
  if (!e.ok) return e
  // The space velocity counts volumes of feed, so the mass flow has to become m³/h first: 120,000
  // / 850 = 141.18.
  const Qv = e.m / e.rho
  // The volume varies inversely with LHSV: 141.18 / 1.5 = 94.12 m³, and doubling LHSV to 3 would
  // halve it to 47.06.
  const V_cat = Qv / e.LHSV
  // The division by 1000 turns kg into tonnes: 94.12 · 700 / 1000 = 65.88 t. The yearly
  // consumption below relies on this unit.
  const M_cat = (V_cat * e.rho_cat) / 1000
  // With the height set to L_D · D, the cylinder's volume is π/4 · L_D · D³, which is solved here
  // for D. For 94.12 m³ and a ratio of 3, D is 3.418 m. Because of the cube root, a bed eight
  // times larger is only twice as wide.
  const D = Math.cbrt((4 * V_cat) / (Math.PI * e.L_D))
  // The contact time is the inverse of LHSV in minutes, 60 / 1.5 = 40, so it counts the whole bed
  // volume and does not depend on the feed rate. `cycle / 12` is the life of a charge in years: 24
  // months spreads 65.88 t over two years, 32.94 t each, while 6 months would double the charge to
  // 131.76 t a year.
  return succes({ Qv, V_cat, M_cat, t_contact: 60 / e.LHSV, D, H: e.L_D * D, conso_an: M_cat / (e.cycle / 12) })
}

/**
 * The last three fields repeat the defaults of the function's signature, 700, 3 and 24. A change
 * to one side alone would make the form and a direct call that omits the argument disagree.
 */
export default definirCalcul({
  id: 'reacteur_lhsv',
  nom: tx('Réacteur catalytique (volume de catalyseur)', 'Catalytic reactor (catalyst volume)'),
  icone: 'flask-vial',
  couleur: '#7C3AED',
  champs: [
    essentiel('m', tx('m — débit de charge (kg/h)', 'm — feed rate (kg/h)'), 120000, { flux_in: true }),
    essentiel('rho', tx('rho — masse volumique de la charge (kg/m³)', 'rho — density of the feed (kg/m³)'), 850),
    essentiel('LHSV', tx('LHSV — vitesse spatiale (1/h)', 'LHSV — space velocity (1/h)'), 1.5),
    avance(
      'rho_cat',
      tx('Masse volumique apparente du catalyseur (kg/m³)', 'Bulk density of the catalyst (kg/m³)'),
      700,
    ),
    avance('L_D', tx('Rapport hauteur sur diamètre du lit', 'Height to diameter ratio of the bed'), 3),
    avance('cycle', tx('Durée du cycle avant remplacement (mois)', 'Cycle before replacement (months)'), 24),
  ],
  // Here the field order and the parameter order coincide, but the values still go by position, so
  // a new parameter must be added at the same place in both lists.
  calc: (v) => reacteur_lhsv(v.m, v.rho, v.LHSV, v.rho_cat, v.L_D, v.cycle),
  sorties: [
    [tx('Débit volumique de charge (m³/h)', 'Volume flow of feed (m³/h)'), (r) => r.Qv],
    [tx('Volume de catalyseur (m³)', 'Catalyst volume (m³)'), (r) => r.V_cat],
    [tx('Masse de catalyseur (t)', 'Catalyst mass (t)'), (r) => r.M_cat],
    [tx('Temps de contact (min)', 'Contact time (min)'), (r) => r.t_contact],
    [tx('Diamètre du réacteur (m)', 'Reactor diameter (m)'), (r) => r.D],
    [tx('Hauteur du lit (m)', 'Bed height (m)'), (r) => r.H],
    [tx('Catalyseur consommé (t/an)', 'Catalyst used (t/year)'), (r) => r.conso_an],
  ],
  guide: {
    objet: tx(
      "Trouver le <b>volume de catalyseur</b> d'un réacteur à lit fixe et les dimensions du lit, à partir de la <b>vitesse spatiale</b>.",
      'Find the <b>catalyst volume</b> of a fixed-bed reactor and the size of its bed from the <b>space velocity</b>.',
    ),
    nomenclature: [
      ['m', tx('Débit de charge', 'Feed rate'), 'kg/h'],
      ['rho', tx('Masse volumique de la charge, à 15 °C', 'Density of the feed, at 15 °C'), 'kg/m³'],
      [
        'LHSV',
        tx(
          'Volumes de charge liquide par volume de catalyseur et par heure',
          'Volumes of liquid feed per volume of catalyst and hour',
        ),
        '1/h',
      ],
      ['rho_cat', tx('Masse volumique du catalyseur en vrac', 'Density of the loose catalyst'), 'kg/m³'],
      ['L_D', tx('Hauteur du lit sur son diamètre', 'Bed height over its diameter'), '-'],
      ['V', tx('Volume de catalyseur', 'Catalyst volume'), 'm³'],
    ],
    formules: [
      'V = m / rho / LHSV',
      tx('Temps de contact = 60 / LHSV', 'Contact time = 60 / LHSV'),
      'D = (4 · V / (π · L_D))<sup>1/3</sup>',
    ],
    resultats: [
      tx(
        'Une vitesse spatiale <b>plus basse</b> laisse la charge plus longtemps sur le catalyseur : la réaction va plus loin, le réacteur grossit. Hydrotraitement : 1 à 4 ; hydrocraquage : 0,5 à 2.',
        'A <b>lower</b> space velocity leaves the feed longer on the catalyst: the reaction goes further, the reactor grows. Hydrotreating: 1 to 4; hydrocracking: 0.5 to 2.',
      ),
      tx(
        'Un lit de <b>2 à 5 diamètres</b> de haut répartit bien le liquide sans trop de perte de charge.',
        'A bed <b>2 to 5 diameters</b> high spreads the liquid well without too much pressure drop.',
      ),
    ],
    exemple: tx(
      '120 t/h de charge à 850 kg/m³ et LHSV 1,5 demandent 94,1 m³ de catalyseur (65,9 t), en contact 40 min, dans un lit de 3,42 m sur 10,26 m.',
      '120 t/h of feed at 850 kg/m³ and LHSV 1.5 need 94.1 m³ of catalyst (65.9 t), with 40 min of contact, in a bed 3.42 m wide and 10.26 m high.',
    ),
  },
})
