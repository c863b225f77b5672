/*
 * Works out the power that a pump needs and the margin against boiling at its inlet. The inputs
 * are first checked, then the weight of a cubic metre of liquid is computed once and serves both
 * results: it turns flow and head into power, and turns pressures into metres of liquid.
 * Efficiency affects the shaft power only, and the total head has no part in the suction side. The
 * function takes SI units and returns watts, so calc converts the hourly flow and the outputs show
 * kilowatts.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import {
  arithmetiqueNA,
  constantesPhysiques,
  controler,
  num,
  POSITIF,
  refuser,
  type Saisie,
  succes,
  valeurOuDefaut,
} from '../noyau/index.ts'

const { div, nombre } = arithmetiqueNA

/**
 * Power of a pump, W, and the suction head that is left to it, m.
 * Q in m³/s, H and the losses in m, pressures in Pa; `z_asp` is the height of the pump above the liquid it draws.
 */
export function pompage(
  Q: Saisie,
  H: Saisie,
  rho: Saisie = 1000,
  eta: Saisie = 0.7,
  Patm: Saisie = 101325,
  Pvap: Saisie = 2339,
  z_asp?: Saisie,
  hf_asp?: Saisie,
) {
  // The signature supplies defaults for undefined only, so a null rho or eta reaches this check as
  // null. The pressures and suction terms are not checked here, since they bear on the NPSH alone
  // and the powers can be found without them.
  const e = controler({
    Q: [Q, tx('le débit Q', 'the flow rate Q'), POSITIF],
    H: [H, tx('la hauteur H', 'the head H'), POSITIF],
    rho: [rho, 'rho', POSITIF],
    eta: [eta, tx('le rendement eta', 'the efficiency eta'), POSITIF],
  })
  if (!e.ok) return e
  // An efficiency above 1 would put the shaft power below the power given to the liquid. This also
  // stops a percentage typed as 70 instead of 0.7, which would make the shaft power a hundred
  // times too small. Exactly 1 is accepted and makes the two powers equal.
  if (e.eta > 1)
    return refuser(tx('Le rendement doit etre compris entre 0 et 1.', 'The efficiency must be between 0 and 1.'))

  const poids = e.rho * constantesPhysiques.g
  // Weight per volume times flow times head gives watts: 9806.65 · 0.013889 · 25 = 3,405 W. The
  // flow must already be in m³/s at this point.
  const P_hydraulique = poids * e.Q * e.H
  // The pressure above the vapour pressure is turned into metres of liquid, then the climb and the
  // pipe losses are taken off: 98,986 / 9806.65 = 10.094, less 2 and 0.5, leaves 7.594 m. Both
  // pressures must be absolute. A pump below the liquid has a negative z_asp, which adds to the
  // result: −2 would give 11.594 m.
  const NPSH = (num(Patm) - num(Pvap)) / poids - num(z_asp) - valeurOuDefaut(hf_asp, 0)
  // Efficiency divides because the shaft must supply the losses of the pump as well: 3405 / 0.7 =
  // 4,864 W. Multiplying would understate the motor.
  return succes({ P_hydraulique, P_arbre: P_hydraulique / e.eta, NPSH_disp: nombre(NPSH) })
}

/**
 * The values of rho, eta, Patm and Pvap repeat the defaults in the signature of pompage, and the
 * example in the guide is worked out with them. A change to one of these has to be carried through
 * all three places.
 */
export default definirCalcul({
  id: 'pompage',
  nom: tx('Pompage (puissance & NPSH)', 'Pumping (power & NPSH)'),
  icone: 'faucet',
  couleur: '#0E7490',
  champs: [
    essentiel('Q', 'Q (m³/h)', 50, { flux_conv: 'm3/h' }),
    essentiel('H', 'H (m)', 25),
    essentiel('eta', 'eta', 0.7),
    essentiel('z_asp', tx('z aspiration (m)', 'z suction (m)'), 2),
    essentiel('hf_asp', tx('pertes asp (m)', 'suction losses (m)'), 0.5),
    avance('rho', 'rho (kg/m³)', 1000, { prop: 'rho' }),
    avance('Patm', 'Patm (Pa)', 101325),
    avance('Pvap', 'Pvap (Pa)', 2339),
  ],
  // The order of the arguments follows the signature, so the two suction terms go last although
  // their fields come before the density and the pressures. All are of the type Saisie, and a
  // misplaced one would not be caught by the type check.
  calc: (v) => pompage(div(v.Q, 3600), v.H, v.rho, v.eta, v.Patm, v.Pvap, v.z_asp, v.hf_asp),
  sorties: [
    [tx('Puissance hydraulique (kW)', 'Hydraulic power (kW)'), (r) => r.P_hydraulique / 1000],
    [tx('Puissance arbre (kW)', 'Shaft power (kW)'), (r) => r.P_arbre / 1000],
    [tx('NPSH disponible (m)', 'Available NPSH (m)'), (r) => r.NPSH_disp],
  ],
  guide: {
    objet: tx(
      'Calculer la <b>puissance</b> à installer pour une pompe et la <b>charge disponible à son aspiration</b> (NPSH), qui dit si elle risque de caviter.',
      'Work out the <b>power</b> to install for a pump and the <b>net positive suction head available</b> (NPSH), which tells whether it may cavitate.',
    ),
    nomenclature: [
      ['Q', tx('Débit à pomper', 'Flow rate to pump'), 'm³/h'],
      ['H', tx('Hauteur manométrique totale', 'Total head'), 'm'],
      ['rho', tx('Masse volumique du liquide', 'Density of the liquid'), 'kg/m³'],
      ['eta', tx('Rendement de la pompe (0 à 1)', 'Pump efficiency (0 to 1)'), '-'],
      ['Patm', tx('Pression à la surface du liquide', 'Pressure on the surface of the liquid'), 'Pa'],
      ['Pvap', tx('Pression de vapeur du liquide', 'Vapour pressure of the liquid'), 'Pa'],
      [
        'z_asp',
        tx(
          'Hauteur de la pompe au-dessus du liquide, négative pour une pompe en charge',
          'Height of the pump above the liquid, negative for a flooded suction',
        ),
        'm',
      ],
      ['hf_asp', tx("Pertes de charge de la conduite d'aspiration", 'Head loss in the suction pipe'), 'm'],
    ],
    formules: [
      tx('P<sub>hydraulique</sub> = rho · g · Q · H', 'P<sub>hydraulic</sub> = rho · g · Q · H'),
      tx('P<sub>arbre</sub> = P<sub>hydraulique</sub> / eta', 'P<sub>shaft</sub> = P<sub>hydraulic</sub> / eta'),
      tx(
        'NPSH<sub>disponible</sub> = (Patm − Pvap) / (rho · g) − z_asp − hf_asp',
        'NPSH<sub>available</sub> = (Patm − Pvap) / (rho · g) − z_asp − hf_asp',
      ),
    ],
    resultats: [
      tx(
        "Le moteur se choisit au-dessus de la <b>puissance à l'arbre</b>, avec une marge de 10 à 25 %.",
        'Choose the motor above the <b>shaft power</b>, with a margin of 10 to 25%.',
      ),
      tx(
        "Le NPSH disponible doit dépasser d'au moins 0,5 m le <b>NPSH requis</b> de la courbe de la pompe ; sinon, abaissez la pompe, refroidissez le liquide ou élargissez l'aspiration.",
        'The available NPSH must exceed the <b>required NPSH</b> of the pump curve by at least 0.5 m; if not, lower the pump, cool the liquid or widen the suction pipe.',
      ),
    ],
    exemple: tx(
      "50 m³/h d'eau à 25 m avec eta = 0,7 : 3,405 kW hydrauliques et 4,864 kW à l'arbre. Pompe 2 m au-dessus de la bâche et 0,5 m de pertes : il reste 7,594 m de NPSH.",
      '50 m³/h of water at 25 m with eta = 0.7: 3.405 kW hydraulic and 4.864 kW at the shaft. With the pump 2 m above the tank and 0.5 m of losses, 7.594 m of NPSH are left.',
    ),
  },
})
