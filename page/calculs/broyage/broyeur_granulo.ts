/*
 * Computes the size distribution leaving a ball mill that works without recycling. The inputs are
 * checked and turned into a mill model by lire_broyeur, the residence time follows from the solids
 * held and the solids rate, and broyer carries each class through the mixers in series. The
 * product is then judged against the feed for its characteristic sizes, fines and Bond energy. The
 * definition at the end ties this function to the form, the outputs, the chart and the guide.
 */
import { tx } from '#commun/index.ts'
import { definirCalcul, essentiel } from '../definition.ts'
import { grapheBroyeur } from '../graphes/granulometrie.ts'
import { type Saisie, succes } from '../noyau/index.ts'
import { ALIMENTATION, champs_modele, lire_broyeur, nomenclature_broyeur } from './broyeur.ts'
import { broyer } from './population.ts'
import { juger_produit } from './produit.ts'
import { formule_rupture } from './rupture.ts'

/** Size distribution that a ball mill in open circuit makes of its feed; fields as in the form, sizes in µm. */
export function broyeur_granulo(
  debit: Saisie,
  alim: Saisie,
  D: Saisie = 4.5,
  L: Saisie = 6.5,
  J: Saisie = 35,
  A: Saisie = 4,
  alpha: Saisie = 1,
  mu: Saisie = 5,
  Lambda: Saisie = 2.5,
  phi: Saisie = 0.45,
  gam: Saisie = 0.85,
  bet: Saisie = 3.5,
  U: Saisie = 100,
  cs: Saisie = 70,
  rho_s: Saisie = 2800,
  N_mel: Saisie = 1,
  d_ctrl: Saisie = 75,
  Wi: Saisie = 14.5,
) {
  // Values are passed on raw, as typed: checks, units and error texts all belong to lire_broyeur,
  // shared with the closed circuit.
  const e = lire_broyeur({
    debit,
    alim,
    D,
    L,
    J,
    A,
    alpha,
    mu,
    Lambda,
    phi,
    gam,
    bet,
    U,
    cs,
    rho_s,
    N_mel,
    d_ctrl,
    Wi,
  })
  // A failure is handed back as it is, with the message already written for the user.
  if (!e.ok) return e
  // All the arrays run over the same size classes, coarsest first: f is the share of the feed in
  // each class, S its breakage rate per minute. N is taken from the model rather than from
  // e.N_mel, and the same N must serve to split the time and to count the mixers.
  const { tamis, f, b, S, N, retenue } = e.modele
  // Tonnes held over tonnes per hour give hours, and 60 makes them minutes. With the default mill,
  // 18.42 t at 250 t/h stay 60 · 18.42 / 250 = 4.42 min.
  const tau = (60 * retenue) / e.debit
  // Each of the N mixers gets an equal part of the residence time, so adding mixers changes the
  // spread of the stay but not its total: 4.42 min in two mixers makes 2.21 min in each. No
  // partition is passed, so nothing comes back to the inlet. Breakage moves mass between classes
  // without losing any, so the product is still in shares of the feed.
  const produit = broyer(
    f,
    S.map((s) => (s * tau) / N),
    b,
    N,
  )
  // The outputs read these properties by name, and the whole object also goes to the chart, hence
  // the product by class beside the figures. For the default mill the reduction ratio is 7,355.4 /
  // 428.2 = 17.18, and the Bond power is the energy times the solids rate: 5.3165 · 250 = 1,329
  // kW.
  return succes({ ...juger_produit(e, 'µm', tamis, f, produit), tau, retenue, produit })
}

/**
 * Callers find the calculation by its id, so renaming it breaks them, the tests included. The
 * order of sorties is also the order in which the tests compare the figures. The defaults of the
 * essential fields repeat those of the function's signature, except for the rate and the feed
 * curve, which have none there.
 */
export default definirCalcul({
  id: 'broyeur_granulo',
  nom: tx(
    'Broyeur à boulets, granulométrie par classe (mélange parfait)',
    'Ball mill, size distribution by class (perfect mixing)',
  ),
  icone: 'circle-dot',
  couleur: '#B45309',
  champs: [
    essentiel(
      'debit',
      tx('Débit de solides traversant le broyeur (t/h)', 'Solids passing through the mill (t/h)'),
      250,
      { flux_conv: 't/h' },
    ),
    essentiel(
      'alim',
      tx('Alimentation : taille (µm) et % passant, par paires', 'Feed: size (µm) and % passing, in pairs'),
      ALIMENTATION,
    ),
    essentiel('D', tx('Diamètre intérieur (m)', 'Inner diameter (m)'), 4.5),
    essentiel('L', tx('Longueur intérieure (m)', 'Inner length (m)'), 6.5),
    essentiel('J', tx('Remplissage en boulets (%)', 'Ball filling (%)'), 35),
    essentiel('d_ctrl', tx('Taille de contrôle (µm)', 'Control size (µm)'), 75),
    essentiel('Wi', tx('Indice de Bond (kWh/t)', 'Bond index (kWh/t)'), 14.5),
    ...champs_modele,
  ],
  // Arguments go by position and all share one type, so swapping two of them, D and L for
  // instance, would still compile and give wrong figures. Wi comes last here, whereas
  // circuit_broyage ends with d_ctrl.
  calc: (v) =>
    broyeur_granulo(
      v.debit,
      v.alim,
      v.D,
      v.L,
      v.J,
      v.A,
      v.alpha,
      v.mu,
      v.Lambda,
      v.phi,
      v.gam,
      v.bet,
      v.U,
      v.cs,
      v.rho_s,
      v.N_mel,
      v.d_ctrl,
      v.Wi,
    ),
  sorties: [
    [tx('P80 de la décharge (µm)', 'P80 of the discharge (µm)'), (r) => r.P80],
    [tx('P50 de la décharge (µm)', 'P50 of the discharge (µm)'), (r) => r.P50],
    [tx('P98 de la décharge (µm)', 'P98 of the discharge (µm)'), (r) => r.P98],
    [tx("F80 de l'alimentation (µm)", 'F80 of the feed (µm)'), (r) => r.F80],
    [tx('Rapport de réduction F80/P80', 'Reduction ratio F80/P80'), (r) => r.rapport],
    [tx('Passant à la taille de contrôle (%)', 'Passing at the control size (%)'), (r) => r.passant_ctrl],
    [tx('Fines (% sous 20 µm)', 'Fines (% below 20 µm)'), (r) => r.fines],
    [tx('Temps de séjour (min)', 'Residence time (min)'), (r) => r.tau],
    [tx('Charge de pulpe retenue (t de solides)', 'Slurry held in the mill (t of solids)'), (r) => r.retenue],
    [tx('Module de Rosin-Rammler n', 'Rosin-Rammler modulus n'), (r) => r.n_rr],
    [tx('Pente de Schuhmann des fines', 'Schuhmann slope of the fines'), (r) => r.m_ggs],
    [tx('Énergie de Bond (kWh/t)', 'Bond energy (kWh/t)'), (r) => r.W],
    [tx('Puissance de Bond (kW)', 'Bond power (kW)'), (r) => r.P_kW],
  ],
  graphe: ['.svg_broyeur', grapheBroyeur],
  guide: {
    objet: tx(
      'Suivre <b>toute la courbe granulométrique</b> dans un broyeur à boulets en circuit ouvert : chaque classe se casse à sa vitesse et nourrit les plus fines.',
      'Follow <b>the whole size curve</b> through a ball mill in open circuit: each class breaks at its own rate and feeds the finer ones.',
    ),
    nomenclature: [
      ['debit', tx('Solides qui traversent le broyeur', 'Solids that pass through the mill'), 't/h'],
      [
        'alim',
        tx("Courbe de l'alimentation, des paires séparées par « ; »", 'Curve of the feed, pairs separated by ";"'),
        'µm %',
      ],
      ...nomenclature_broyeur,
    ],
    formules: [
      tx(
        'S(x) = A · x<sup>α</sup> / (1 + (x / μ)<sup>Λ</sup>), x en mm',
        'S(x) = A · x<sup>α</sup> / (1 + (x / μ)<sup>Λ</sup>), x in mm',
      ),
      formule_rupture,
      tx(
        'p<sub>i</sub> = (f<sub>i</sub> + Σ b<sub>ij</sub> · S<sub>j</sub> · τ · p<sub>j</sub>) / (1 + S<sub>i</sub> · τ · (1 − b<sub>ii</sub>)), τ = charge retenue / débit',
        'p<sub>i</sub> = (f<sub>i</sub> + Σ b<sub>ij</sub> · S<sub>j</sub> · τ · p<sub>j</sub>) / (1 + S<sub>i</sub> · τ · (1 − b<sub>ii</sub>)), τ = solids held / solids rate',
      ),
      'W = 10 · Wi · (1/√P80 − 1/√F80)',
    ],
    resultats: [
      tx(
        "Calez <b>A</b> sur une mesure : changez-le jusqu'à retrouver le P80 de la décharge, puis faites varier le débit ou la charge de boulets.",
        'Fit <b>A</b> to a measurement: change it until the P80 of the discharge is right, then vary the solids rate or the ball charge.',
      ),
      tx(
        'Un broyeur ouvert surbroie les fines et laisse passer des grossiers : le circuit fermé corrige les deux.',
        'An open mill overgrinds the fines and lets coarse grains through: a closed circuit mends both.',
      ),
      tx(
        'La puissance de Bond vaut pour un broyage fermé courant ; comparez-la à la puissance mesurée.',
        'The Bond power holds for usual closed grinding; compare it with the power measured.',
      ),
    ],
    exemple: tx(
      '250 t/h dans un broyeur de 4,5 × 6,5 m restent 4,4 min : le F80 de 7 355 µm descend à un P80 de 428 µm, avec 42,4 % sous 75 µm.',
      '250 t/h stay in a 4.5 × 6.5 m mill for 4.4 min: the F80 of 7,355 µm comes down to a P80 of 428 µm, with 42.4% below 75 µm.',
    ),
  },
})
