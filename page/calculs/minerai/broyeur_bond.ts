/*
 * Sizes a ball mill with Bond's law and describes the calculation, with its fields, outputs and
 * guide, for `definirCalcul`. `broyeur_bond` checks its inputs, refuses impossible pairs, then
 * derives two independent groups of results. Power follows from the ore, the sizes and the solids
 * rate alone; speed, volume and ball charge follow from the geometry, the filling and the speed
 * share. The power is therefore not limited by the size of the mill. `calc` links the form to the
 * function, and each output reads one key of its result.
 */
import { tx } from '#commun/index.ts'
import { energie_bond } from '../broyage/bond.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'

/** Bulk density of a ball charge, voids included, kg/m³. */
const RHO_BOULETS = 4650

/**
 * Power of a ball mill by Bond's law, its speed and its ball charge.
 * Wi in kWh/t, F80 and P80 in µm, `debit` in t/h, lengths in m, J and pct_Nc in %, eta that of the drive.
 */
export function broyeur_bond(
  Wi: Saisie,
  F80: Saisie,
  P80: Saisie,
  debit: Saisie,
  D: Saisie,
  L: Saisie,
  J: Saisie = 35,
  pct_Nc: Saisie = 75,
  eta: Saisie = 0.95,
  d_boulet: Saisie = 0.08,
) {
  // The formulas below read the checked values in `e`, not the raw arguments. The bounds matter to
  // them: a positive `eta` keeps the motor power finite, and its maximum of 1 keeps that power
  // from falling below the shaft power.
  const e = controler({
    Wi: [Wi, tx("l'indice de Bond", 'the Bond index'), POSITIF],
    F80: [F80, tx('le passant F80', 'the size F80'), POSITIF],
    P80: [P80, tx('le passant P80', 'the size P80'), POSITIF],
    debit: [debit, tx('le débit de solides', 'the solids rate'), POSITIF],
    D: [D, tx('le diamètre du broyeur', 'the mill diameter'), POSITIF],
    L: [L, tx('la longueur du broyeur', 'the mill length'), POSITIF],
    J: [J, tx('le taux de remplissage', 'the filling'), { positif: true, max: 60 }],
    pct_Nc: [
      pct_Nc,
      tx('la fraction de vitesse critique', 'the share of the critical speed'),
      { positif: true, max: 100 },
    ],
    eta: [eta, tx('le rendement de la transmission', 'the efficiency of the drive'), { positif: true, max: 1 }],
    d_boulet: [d_boulet, tx('le diamètre du boulet', 'the ball diameter'), POSITIF],
  })
  // A failed check is handed back unchanged, so the caller gets the same kind of refusal as from
  // `refuser`.
  if (!e.ok) return e
  // By Bond's formula equal sizes would need zero energy and a coarser product a negative one, so
  // equality is refused too.
  if (e.P80 >= e.F80)
    return refuser(
      tx(
        "Le produit P80 doit être plus fin que l'alimentation F80.",
        'The product P80 must be finer than the feed F80.',
      ),
    )
  // The critical speed divides by the root of D − d_boulet: equal diameters would give infinity,
  // and a larger ball NaN.
  if (e.d_boulet >= e.D)
    return refuser(
      tx('Le boulet ne peut pas être plus gros que le broyeur.', 'The ball cannot be larger than the mill.'),
    )
  // Specific energy in kWh/t. With Wi = 14.5, F80 = 12,000 and P80 = 150: 145 × (0.08165 −
  // 0.00913) = 10.52.
  const W = energie_bond(e.Wi, e.F80, e.P80)
  // kWh/t times t/h leaves kW: 10.52 × 250 gives about 2,629 kW.
  const P_arbre = W * e.debit
  // In rpm, and valid only with both diameters in metres, since 42.3 carries the units. The ball
  // diameter is taken off because the centre of a ball at the wall runs on a smaller circle. For
  // 4.5 m and 0.08 m: 42.3 / √4.42 = 20.1 rpm.
  const Nc = 42.3 / Math.sqrt(e.D - e.d_boulet)
  // Plain cylinder, in m³: a diameter of 4.5 m and a length of 6.5 m give 103.4.
  const V_interne = ((Math.PI * e.D ** 2) / 4) * e.L
  // The drive loss raises the motor power above the shaft power: 2,629 / 0.95 is about 2,767 kW.
  // The charge needs no extra factor for voids, as the bulk density already includes them;
  // dividing by 1000 turns kg into t. At 35 % filling, 0.35 × 103.4 × 4650 / 1000 gives 168 t.
  return succes({
    W,
    P_arbre,
    P_moteur: P_arbre / e.eta,
    Nc,
    N: (Nc * e.pct_Nc) / 100,
    V_interne,
    charge: ((e.J / 100) * V_interne * RHO_BOULETS) / 1000,
  })
}

/**
 * The starting values of `J`, `pct_Nc`, `eta` and `d_boulet` repeat the defaults of
 * `broyeur_bond`; change both together. The worked example in the guide uses the starting values
 * too, so it has to follow them.
 */
export default definirCalcul({
  id: 'broyeur_bond',
  nom: tx('Broyeur à boulets (puissance, indice de Bond)', 'Ball mill (power, Bond index)'),
  icone: 'circle-dot',
  couleur: '#B45309',
  champs: [
    essentiel('Wi', tx('Wi — indice de Bond (kWh/t)', 'Wi — Bond index (kWh/t)'), 14.5),
    essentiel('F80', tx('F80 — alimentation (µm)', 'F80 — feed (µm)'), 12000),
    essentiel('P80', tx('P80 — produit (µm)', 'P80 — product (µm)'), 150),
    essentiel('debit', tx('Débit de solides (t/h)', 'Solids rate (t/h)'), 250, { flux_conv: 't/h' }),
    essentiel('D', tx('D — diamètre intérieur (m)', 'D — inner diameter (m)'), 4.5),
    essentiel('L', tx('L — longueur (m)', 'L — length (m)'), 6.5),
    essentiel('J', tx('J — remplissage en boulets (%)', 'J — ball filling (%)'), 35),
    avance('pct_Nc', tx('Fraction de la vitesse critique (%)', 'Share of the critical speed (%)'), 75),
    avance('eta', tx('Rendement de la transmission (0-1)', 'Efficiency of the drive (0-1)'), 0.95),
    avance('d_boulet', tx('Diamètre du plus gros boulet (m)', 'Diameter of the largest ball (m)'), 0.08),
  ],
  // Arguments go by position and the parameters all share the type `Saisie`, so swapping two of
  // them may pass the type check and still give wrong results.
  calc: (v) => broyeur_bond(v.Wi, v.F80, v.P80, v.debit, v.D, v.L, v.J, v.pct_Nc, v.eta, v.d_boulet),
  sorties: [
    [tx('Énergie spécifique (kWh/t)', 'Specific energy (kWh/t)'), (r) => r.W],
    [tx("Puissance à l'arbre (kW)", 'Shaft power (kW)'), (r) => r.P_arbre],
    [tx('Puissance moteur (kW)', 'Motor power (kW)'), (r) => r.P_moteur],
    [tx('Vitesse critique (tr/min)', 'Critical speed (rpm)'), (r) => r.Nc],
    [tx('Vitesse de rotation (tr/min)', 'Speed of rotation (rpm)'), (r) => r.N],
    [tx('Volume intérieur (m³)', 'Inner volume (m³)'), (r) => r.V_interne],
    [tx('Charge broyante (t)', 'Grinding charge (t)'), (r) => r.charge],
  ],
  guide: {
    objet: tx(
      "Trouver la <b>puissance</b> d'un broyeur à boulets par la loi de Bond, puis vérifier sa vitesse et sa charge de boulets.",
      "Find the <b>power</b> of a ball mill by Bond's law, then check its speed and its ball charge.",
    ),
    nomenclature: [
      [
        'Wi',
        tx('Indice de Bond du minerai, mesuré au laboratoire', 'Bond index of the ore, measured in the laboratory'),
        'kWh/t',
      ],
      ['F80', tx("Taille sous laquelle passent 80 % de l'alimentation", 'Size that 80% of the feed passes'), 'µm'],
      ['P80', tx('Taille sous laquelle passent 80 % du produit', 'Size that 80% of the product passes'), 'µm'],
      ['D', tx('Diamètre entre blindages', 'Diameter inside the liners'), 'm'],
      ['L', tx('Longueur intérieure', 'Inner length'), 'm'],
      [
        'J',
        tx(
          'Part du volume occupée par les boulets, vides compris',
          'Share of the volume taken by the balls, voids included',
        ),
        '%',
      ],
      [
        'N<sub>c</sub>',
        tx('Vitesse à laquelle les boulets collent à la paroi', 'Speed at which the balls stick to the wall'),
        tx('tr/min', 'rpm'),
      ],
    ],
    formules: [
      'W = 10 · Wi · (1/√P80 − 1/√F80)',
      tx('P = W · débit / rendement', 'P = W · solids rate / efficiency'),
      tx('N<sub>c</sub> = 42,3 / √(D − boulet)', 'N<sub>c</sub> = 42.3 / √(D − ball)'),
    ],
    resultats: [
      tx(
        "La puissance est celle que <b>demande le minerai</b> ; vérifiez auprès du constructeur que ce broyeur peut l'absorber.",
        'The power is what <b>the ore asks for</b>; check with the maker that this mill can draw it.',
      ),
      tx(
        'On tourne entre <b>70 et 78 %</b> de la vitesse critique, avec 30 à 40 % de boulets.',
        'Mills turn at <b>70 to 78%</b> of the critical speed, with 30 to 40% of balls.',
      ),
    ],
    exemple: tx(
      "Broyer 250 t/h de 12 000 à 150 µm avec Wi = 14,5 demande 10,52 kWh/t, soit 2 629 kW à l'arbre. Le broyeur de 4,5 m tourne à 15,1 tr/min avec 168 t de boulets.",
      'Grinding 250 t/h from 12,000 to 150 µm with Wi = 14.5 takes 10.52 kWh/t, or 2,629 kW at the shaft. The 4.5 m mill turns at 15.1 rpm with 168 t of balls.',
    ),
  },
})
