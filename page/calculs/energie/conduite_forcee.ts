/*
 * Checks a pressure pipe that feeds a turbine: the head lost by friction, the surge when the valve
 * closes and the steel thickness that holds the resulting pressure. In `conduite_forcee` the water
 * velocity comes first, since both the friction and the surge depend on it. The surge is added to
 * the gross head to give the highest pressure, and the thickness follows from that pressure. The
 * default export offers the calculation as a form with its guide.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, type Saisie, succes } from '../noyau/index.ts'
import { G } from './pesanteur.ts'

/**
 * Head loss, water hammer and plate thickness of a penstock.
 * Q in m³/s, lengths in m, roughness in mm, wave speed in m/s, closing time in s, stress in MPa.
 */
export function conduite_forcee(
  Q: Saisie,
  L: Saisie,
  D: Saisie,
  H: Saisie,
  rugo: Saisie = 0.045,
  a: Saisie = 1000,
  t_ferm: Saisie = 10,
  sigma: Saisie = 140,
) {
  // Roughness may be 0, for a perfectly smooth wall. The other inputs must be above zero, as
  // several of them are divisors below.
  const e = controler({
    Q: [Q, tx('le débit', 'the flow rate'), POSITIF],
    L: [L, tx('la longueur', 'the length'), POSITIF],
    D: [D, tx('le diamètre', 'the diameter'), { positif: true, max: 10 }],
    H: [H, tx('la chute brute', 'the gross head'), POSITIF],
    rugo: [rugo, tx('la rugosité', 'the roughness'), { min: 0, max: 10 }],
    a: [a, tx("la célérité de l'onde", 'the wave speed'), POSITIF],
    t_ferm: [t_ferm, tx('la durée de fermeture', 'the closing time'), POSITIF],
    sigma: [sigma, tx('la contrainte admissible', 'the allowable stress'), POSITIF],
  })
  if (!e.ok) return e
  // Flow over the area of the bore: 0.3 / 0.159 = 1.886 m/s. The diameter is squared, so halving
  // it makes the water four times faster.
  const v = e.Q / ((Math.PI * e.D ** 2) / 4)
  // 1e-6 m²/s is the kinematic viscosity of water near 20 °C. The example gives about 849,000,
  // well into turbulent flow.
  const Re = (v * e.D) / 1e-6
  // The Swamee-Jain formula gives the Darcy friction factor directly, where Colebrook's needs
  // iterations. Roughness goes from mm to m before it is compared with the diameter, and at zero
  // roughness the Reynolds term keeps the logarithm finite. The example gives about 0.0137.
  const f = 0.25 / Math.log10(e.rugo / 1000 / (3.7 * e.D) + 5.74 / Re ** 0.9) ** 2
  // Darcy-Weisbach, in metres of water: 0.0137 × 889 × 1.886² / (2 · g) = 2.21 m.
  const hf = (f * (e.L / e.D) * v ** 2) / (2 * G)

  // a valve that closes before the wave is back stops all the water at once (Joukowsky), a slower one a part (Michaud)
  const t_retour = (2 * e.L) / e.a
  // The wave needs 2 × 400 / 1000 = 0.8 s to come back, so a closure in 10 s is slow.
  const brusque = e.t_ferm <= t_retour
  // Both formulas agree when `t_ferm` equals `t_retour`, so the surge does not jump at the
  // boundary. In the example a slow closure adds 15.4 m, while one within 0.8 s would add about
  // 192 m.
  const dh_belier = brusque ? (e.a * v) / G : (2 * e.L * v) / (G * e.t_ferm)
  // The friction loss is not taken off, because water at rest behind a closed valve puts the full
  // gross head on the pipe. With ρ · g · h in Pa and 1e5 Pa to the bar, 40 + 15.4 m give about
  // 5.43 bar.
  const p_max = (1000 * G * (e.H + dh_belier)) / 1e5
  // `e_mm` uses the thin-wall formula p · D / (2 · σ) in Pa and m, then converts to mm: 1.03 mm
  // for the pressure plus 2 mm make 3.03 mm.
  return succes({
    v,
    Re,
    f,
    hf,
    pertes_pct: (100 * hf) / e.H,
    t_retour,
    dh_belier,
    p_max,
    // the weld holds 85 % of the plate, and 2 mm are for rust
    e_mm: ((p_max * 1e5 * e.D) / (2 * e.sigma * 1e6 * 0.85)) * 1000 + 2,
    brusque,
  })
}

export default definirCalcul({
  id: 'conduite_forcee',
  nom: tx('Conduite forcée (pertes et coup de bélier)', 'Penstock (losses and water hammer)'),
  icone: 'arrow-down-long',
  couleur: '#0369A1',
  champs: [
    essentiel('Q', tx('Q — débit (m³/s)', 'Q — flow rate (m³/s)'), 0.3),
    essentiel('L', tx('L — longueur de la conduite (m)', 'L — length of the pipe (m)'), 400),
    essentiel('D', tx('D — diamètre intérieur (m)', 'D — inner diameter (m)'), 0.45),
    essentiel('H', tx('H — chute brute (m)', 'H — gross head (m)'), 40),
    essentiel('t_ferm', tx('Durée de fermeture de la vanne (s)', 'Closing time of the valve (s)'), 10),
    avance('rugo', tx('Rugosité (mm)', 'Roughness (mm)'), 0.045),
    avance('a', tx("Célérité de l'onde (m/s)", 'Wave speed (m/s)'), 1000),
    avance('sigma', tx('Contrainte admissible de la tôle (MPa)', 'Allowable stress of the plate (MPa)'), 140),
  ],
  // `t_ferm` comes fifth among the fields but seventh among the parameters, after `rugo` and `a`.
  calc: (v) => conduite_forcee(v.Q, v.L, v.D, v.H, v.rugo, v.a, v.t_ferm, v.sigma),
  sorties: [
    [tx("Vitesse de l'eau (m/s)", 'Water velocity (m/s)'), (r) => r.v],
    [tx('Perte de charge (m)', 'Head loss (m)'), (r) => r.hf],
    [tx('Perte de chute (%)', 'Share of the head lost (%)'), (r) => r.pertes_pct],
    [tx('Surpression du coup de bélier (m)', 'Water hammer surge (m)'), (r) => r.dh_belier],
    [tx('Pression maximale (bar)', 'Highest pressure (bar)'), (r) => r.p_max],
    [tx('Épaisseur de tôle (mm)', 'Plate thickness (mm)'), (r) => r.e_mm],
    [tx("Aller-retour de l'onde (s)", 'Return time of the wave (s)'), (r) => r.t_retour],
  ],
  guide: {
    objet: tx(
      "Vérifier une <b>conduite forcée</b> : la chute qu'elle perd, le coup de bélier qu'elle subit et la tôle qu'il lui faut.",
      'Check a <b>penstock</b>: the head that it loses, the water hammer that it takes and the plate that it needs.',
    ),
    nomenclature: [
      ['Q', tx('Débit dans la conduite', 'Flow in the pipe'), 'm³/s'],
      ['L', tx('Longueur de la conduite', 'Length of the pipe'), 'm'],
      ['D', tx('Diamètre intérieur de la conduite', 'Inner diameter of the pipe'), 'm'],
      [
        'H',
        tx("Dénivelé entre la prise d'eau et la turbine", 'Difference in level between the intake and the turbine'),
        'm',
      ],
      ['t_ferm', tx('Temps que met la vanne à se fermer', 'Time that the valve takes to close'), 's'],
      [
        'rugo',
        tx('Rugosité de la paroi : 0,045 mm pour un acier neuf', 'Roughness of the wall: 0.045 mm for new steel'),
        'mm',
      ],
      [
        'a',
        tx(
          "Vitesse de l'onde de pression : 1 000 m/s dans l'acier, 300 à 500 dans le PVC",
          'Speed of the pressure wave: 1,000 m/s in steel, 300 to 500 in PVC',
        ),
        'm/s',
      ],
      ['sigma', tx('Contrainte que la tôle peut porter', 'Stress that the plate may carry'), 'MPa'],
    ],
    formules: [
      'v = 4 · Q / (π · D²), h<sub>f</sub> = f · (L / D) · v² / (2 · g)',
      tx(
        'Fermeture brusque, si t_ferm ≤ 2 · L / a : Δh = a · v / g',
        'Sudden closure, if t_ferm ≤ 2 · L / a: Δh = a · v / g',
      ),
      tx('Fermeture lente : Δh = 2 · L · v / (g · t_ferm)', 'Slow closure: Δh = 2 · L · v / (g · t_ferm)'),
      tx('e = p<sub>max</sub> · D / (2 · 0,85 · sigma) + 2 mm', 'e = p<sub>max</sub> · D / (2 · 0.85 · sigma) + 2 mm'),
    ],
    resultats: [
      tx(
        'Perdre <b>4 à 6 %</b> de la chute est un bon compromis. Au-delà de 10 %, un diamètre plus grand est vite rentabilisé.',
        'Losing <b>4 to 6%</b> of the head is a good compromise. Above 10% a larger diameter soon pays for itself.',
      ),
      tx(
        'Fermez la vanne <b>lentement</b> : deux fois plus de temps, deux fois moins de surpression.',
        'Close the valve <b>slowly</b>: twice the time halves the surge.',
      ),
    ],
    exemple: tx(
      '0,3 m³/s dans 400 m de conduite de 450 mm : 1,886 m/s et 2,21 m perdus, soit 5,52 % de la chute. Une fermeture en 10 s ajoute 15,4 m ; il faut 3,03 mm de tôle.',
      '0.3 m³/s in 400 m of 450 mm pipe: 1.886 m/s and 2.21 m lost, or 5.52% of the head. Closing in 10 s adds 15.4 m; the plate must be 3.03 mm thick.',
    ),
  },
})
