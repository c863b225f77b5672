/*
 * Sizes a tray column and describes the form, outputs and guide that go with the calculation. The
 * inputs are first checked and turned into numbers, and a refusal ends the work there. The vapour
 * side then runs from flooding velocity to working velocity, section and diameter, while the
 * stages lead separately to the real trays and the height. The definition at the end passes the
 * form values to the function and picks each output from its result by name.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, entierAuDessus, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'

/** Room above the first and below the last tray, m. */
const TETE_ET_FOND = 4

/**
 * Diameter of a tray column from its vapour flow Qv, m³/h, and height from its N_theo stages.
 * Densities in kg/m³, tray efficiency E in %, Souders-Brown constant K in m/s, share of flooding f_eng, spacing in m.
 */
export function colonne_diametre(
  Qv: Saisie,
  rho_v: Saisie,
  rho_l: Saisie,
  N_theo: Saisie,
  E: Saisie = 70,
  K: Saisie = 0.08,
  f_eng: Saisie = 0.8,
  espacement: Saisie = 0.6,
) {
  // The checks run in the order written, so the first bad input gives the message. The results go
  // under the same keys, and the lines below must read e.Qv and not Qv, which may still be a text.
  // The defaults of the signature replace undefined alone: a null is refused here as a blank
  // field.
  const e = controler({
    Qv: [Qv, tx('le débit de vapeur', 'the vapour flow rate'), POSITIF],
    rho_v: [rho_v, tx('la masse volumique de la vapeur', 'the density of the vapour'), POSITIF],
    rho_l: [rho_l, tx('la masse volumique du liquide', 'the density of the liquid'), POSITIF],
    N_theo: [N_theo, tx("le nombre d'étages théoriques", 'the number of theoretical stages'), POSITIF],
    E: [E, tx("l'efficacité de plateau", 'the tray efficiency'), { positif: true, max: 100 }],
    K: [K, tx('la constante de Souders-Brown', 'the Souders-Brown constant'), POSITIF],
    f_eng: [f_eng, tx("le taux d'engorgement", 'the share of flooding'), { positif: true, max: 1 }],
    espacement: [espacement, tx("l'espacement des plateaux", 'the tray spacing'), POSITIF],
  })
  if (!e.ok) return e
  // Equal densities are refused too: the root below would be 0, the working velocity 0 and the
  // section infinite. With a lighter liquid the root would be NaN.
  if (e.rho_l <= e.rho_v)
    return refuser(
      tx(
        'Le liquide doit être plus dense que la vapeur qui le traverse.',
        'The liquid must be denser than the vapour that passes through it.',
      ),
    )
  // The velocity at which the vapour starts to carry the liquid away. With 720 and 2.2 kg/m³ the
  // root is about 18.06, and K = 0.08 makes it 1.445 m/s.
  const v_eng = e.K * Math.sqrt((e.rho_l - e.rho_v) / e.rho_v)
  const v = e.f_eng * v_eng
  // Qv is per hour and v per second, hence the 3600: 45,000 m³/h are 12.5 m³/s, and at 1.156 m/s
  // they need about 10.81 m².
  const A = e.Qv / 3600 / v
  // E is a percentage, so it is divided by 100 first. 25 stages at 70% make 35.7, and a column has
  // whole trays, so 36. The bound above 0 on E keeps this division finite.
  const N_reel = entierAuDessus(e.N_theo / (e.E / 100))
  // D comes from the area of a circle, A = π · D² / 4, which gives 3.71 m for 10.81 m². The height
  // counts one spacing for each real tray, plus the fixed room at both ends: 36 · 0.6 + 4 = 25.6
  // m.
  return succes({ v_eng, v, A, D: Math.sqrt((4 * A) / Math.PI), N_reel, H: N_reel * e.espacement + TETE_ET_FOND })
}

/**
 * The values of E, K, f_eng and espacement given here repeat the defaults of the function's
 * signature: change both together. The worked example of the guide uses the same set of values and
 * has to be computed again when one of them or a formula changes.
 */
export default definirCalcul({
  id: 'colonne_diametre',
  nom: tx('Colonne de fractionnement (diamètre et plateaux)', 'Fractionating column (diameter and trays)'),
  icone: 'bars-staggered',
  couleur: '#0369A1',
  champs: [
    essentiel('Qv', tx('Qv — débit de vapeur (m³/h)', 'Qv — vapour flow rate (m³/h)'), 45000),
    essentiel(
      'rho_v',
      tx('rho_v — masse volumique de la vapeur (kg/m³)', 'rho_v — density of the vapour (kg/m³)'),
      2.2,
    ),
    essentiel('rho_l', tx('rho_l — masse volumique du liquide (kg/m³)', 'rho_l — density of the liquid (kg/m³)'), 720),
    essentiel('N_theo', tx('Étages théoriques', 'Theoretical stages'), 25),
    essentiel('E', tx('Efficacité de plateau (%)', 'Tray efficiency (%)'), 70),
    avance('K', tx('K — constante de Souders-Brown (m/s)', 'K — Souders-Brown constant (m/s)'), 0.08),
    avance('f_eng', tx("Taux d'engorgement retenu (0-1)", 'Share of flooding chosen (0-1)'), 0.8),
    avance('espacement', tx('Espacement des plateaux (m)', 'Tray spacing (m)'), 0.6),
  ],
  // The arguments go by position and share the type Saisie, so the type checker would not notice
  // two of them swapped.
  calc: (v) => colonne_diametre(v.Qv, v.rho_v, v.rho_l, v.N_theo, v.E, v.K, v.f_eng, v.espacement),
  sorties: [
    [tx("Vitesse d'engorgement (m/s)", 'Flooding velocity (m/s)'), (r) => r.v_eng],
    [tx('Vitesse de marche (m/s)', 'Working velocity (m/s)'), (r) => r.v],
    [tx('Section (m²)', 'Cross-section (m²)'), (r) => r.A],
    [tx('Diamètre (m)', 'Diameter (m)'), (r) => r.D],
    [tx('Plateaux réels', 'Real trays'), (r) => r.N_reel],
    [tx('Hauteur de la colonne (m)', 'Height of the column (m)'), (r) => r.H],
  ],
  guide: {
    objet: tx(
      "Dimensionner une <b>colonne à plateaux</b> : assez large pour que la vapeur n'emporte pas le liquide, assez haute pour ses plateaux réels.",
      'Size a <b>tray column</b>: wide enough for the vapour not to carry the liquid away, high enough for its real trays.',
    ),
    nomenclature: [
      ['Qv', tx('Débit de vapeur, à la section la plus chargée', 'Vapour flow, at the busiest section'), 'm³/h'],
      ['rho_v', tx('Masse volumique de la vapeur', 'Density of the vapour'), 'kg/m³'],
      ['rho_l', tx('Masse volumique du liquide', 'Density of the liquid'), 'kg/m³'],
      ['N_theo', tx('Étages théoriques de la séparation', 'Theoretical stages of the separation'), '-'],
      ['E', tx('Efficacité globale des plateaux', 'Overall efficiency of the trays'), '%'],
      ['K', tx("Constante de Souders-Brown, selon l'espacement", 'Souders-Brown constant, after the spacing'), 'm/s'],
      [
        'f_eng',
        tx("Part de la vitesse d'engorgement que l'on s'accorde", 'Share of the flooding velocity allowed'),
        '-',
      ],
    ],
    formules: [
      'v<sub>max</sub> = K · √((rho_l − rho_v) / rho_v), v = f_eng · v<sub>max</sub>',
      'D = √(4 · Qv / (π · v))',
      tx(
        'Plateaux = N_theo / E, arrondi au-dessus ; hauteur = plateaux · espacement + 4 m',
        'Trays = N_theo / E, rounded up; height = trays · spacing + 4 m',
      ),
    ],
    resultats: [
      tx(
        "Efficacités courantes : <b>60 à 80 %</b> en distillation d'hydrocarbures, 80 à 90 % pour un mélange proche de l'idéal, 20 à 50 % en absorption.",
        'Usual efficiencies: <b>60 to 80%</b> in hydrocarbon distillation, 80 to 90% for a nearly ideal mixture, 20 to 50% in absorption.',
      ),
      tx(
        "Restez entre 70 et 85 % de l'engorgement. Un liquide qui mousse en demande moins.",
        'Stay between 70 and 85% of flooding. A foaming liquid needs less.',
      ),
    ],
    exemple: tx(
      '45 000 m³/h de vapeur à 2,2 kg/m³ sur un liquide à 720 kg/m³ : engorgement à 1,445 m/s, marche à 1,156 m/s, diamètre 3,71 m. 25 étages à 70 % font 36 plateaux et 25,6 m de haut.',
      '45,000 m³/h of vapour at 2.2 kg/m³ over a liquid of 720 kg/m³: flooding at 1.445 m/s, working at 1.156 m/s, diameter 3.71 m. 25 stages at 70% make 36 trays and 25.6 m of height.',
    ),
  },
})
