/** What the open mill and the grinding circuit have in common: fields, checks and model. */
import { tx } from '#commun/index.ts'
import { avance, type Guide } from '../definition.ts'
import { controler, NON_NEGATIF, POSITIF, type Saisie, succes } from '../noyau/index.ts'
import { lire_granulo } from './granulometrie.ts'
import { modele_broyeur } from './population.ts'
import { champs_rupture, controles_rupture, nomenclature_rupture } from './rupture.ts'

/**
 * The Record built on these names requires every one of them, so a mill that forgets to pass a
 * field fails to compile.
 */
type ChampBroyeur =
  | 'debit'
  | 'alim'
  | 'D'
  | 'L'
  | 'J'
  | 'A'
  | 'alpha'
  | 'mu'
  | 'Lambda'
  | 'phi'
  | 'gam'
  | 'bet'
  | 'U'
  | 'cs'
  | 'rho_s'
  | 'N_mel'
  | 'd_ctrl'
  | 'Wi'

/** The numbers of a mill with its model, or the first failure. */
export function lire_broyeur(s: Record<ChampBroyeur, Saisie>) {
  // The keys chosen here become the properties of the checked result, which modele_broyeur and the
  // callers read by name. The slurry filling may go up to 200%, more than the voids can hold. Λ
  // may be 0: the fall term of S(x) is then 1 at every size and the rate is simply halved. The
  // number of mixers is checked for its range but not for being whole: 2.6 passes.
  const e = controler({
    debit: [s.debit, tx('le débit de solides', 'the solids rate'), POSITIF],
    D: [s.D, tx('le diamètre intérieur', 'the inner diameter'), POSITIF],
    L: [s.L, tx('la longueur intérieure', 'the inner length'), POSITIF],
    J: [s.J, tx('le remplissage en boulets', 'the ball filling'), { positif: true, max: 50 }],
    A: [s.A, tx('la vitesse de rupture A', 'the breakage rate A'), POSITIF],
    alpha: [s.alpha, tx("l'exposant α", 'the exponent α'), POSITIF],
    mu: [s.mu, tx('la taille μ', 'the size μ'), POSITIF],
    Lambda: [s.Lambda, tx("l'exposant Λ", 'the exponent Λ'), NON_NEGATIF],
    ...controles_rupture(s.phi, s.gam, s.bet),
    U: [s.U, tx('la pulpe dans les vides', 'the slurry in the voids'), { positif: true, max: 200 }],
    cs: [s.cs, tx('les solides de la pulpe', 'the solids of the slurry'), { positif: true, max: 90 }],
    rho_s: [s.rho_s, tx('la masse volumique du solide', 'the density of the solid'), POSITIF],
    N_mel: [s.N_mel, tx('le nombre de mélangeurs', 'the number of mixers'), { min: 1, max: 10 }],
    d_ctrl: [s.d_ctrl, tx('la taille de contrôle', 'the control size'), POSITIF],
    Wi: [s.Wi, tx("l'indice de Bond", 'the Bond index'), POSITIF],
  })
  // The curve is read once the numbers are good, so a bad number hides a bad curve until it is
  // corrected.
  if (!e.ok) return e
  const courbe = lire_granulo(s.alim)
  // Numbers and model travel in one object, so callers take e.debit and e.modele from the same
  // success.
  return courbe.ok ? succes({ ...e, modele: modele_broyeur(courbe, e) }) : courbe
}

/**
 * Default feed of both mill forms. The reference figures of the tests and the worked examples in
 * the guides, such as the F80 of 7,355 µm, rest on it.
 */
export const ALIMENTATION = '12000 100 ; 8000 85 ; 4000 55 ; 2000 35 ; 1000 22 ; 500 14 ; 250 9 ; 106 5'

/**
 * Both forms spread these fields, and their calc functions read them by id. The defaults are
 * repeated in the signatures of broyeur_granulo and circuit_broyage, so change them together. With
 * these values a 5 mm grain, right at μ, breaks at 4 · 5 / 2 = 10 per minute, while one of 10 mm
 * falls back to about 6, by the formula in the guide.
 */
export const champs_modele = [
  avance('A', tx('Vitesse de rupture à 1 mm, A (1/min)', 'Breakage rate at 1 mm, A (1/min)'), 4),
  avance('alpha', tx('Exposant de la vitesse de rupture α', 'Exponent of the breakage rate α'), 1),
  avance('mu', tx('Taille de rupture maximale μ (mm)', 'Size that breaks fastest μ (mm)'), 5),
  avance('Lambda', tx('Chute de la vitesse au-delà de μ, Λ', 'Fall of the rate beyond μ, Λ'), 2.5),
  ...champs_rupture,
  avance('U', tx('Pulpe dans les vides du lit de boulets (%)', 'Slurry in the voids of the ball bed (%)'), 100),
  avance('cs', tx('Solides dans la pulpe du broyeur (%)', 'Solids in the slurry of the mill (%)'), 70),
  avance('rho_s', tx('Masse volumique du solide (kg/m³)', 'Density of the solid (kg/m³)'), 2800),
  avance('N_mel', tx('Mélangeurs parfaits en série', 'Perfect mixers in series'), 1),
]

/**
 * Entries carry the symbols of the formulas, which may differ from the field ids: N stands for
 * N_mel here. Each form puts its own entries for the feed in front.
 */
export const nomenclature_broyeur: Guide['nomenclature'] = [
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
  ['d_ctrl', tx("Taille où l'on veut connaître le passant", 'Size at which the passing is wanted'), 'µm'],
  ['Wi', tx('Indice de Bond du minerai', 'Bond index of the ore'), 'kWh/t'],
  ['A', tx('Part des grains de 1 mm cassée par minute', 'Share of 1 mm grains broken per minute'), '1/min'],
  ['α', tx('Hausse de la vitesse de rupture avec la taille', 'Rise of the breakage rate with the size'), '-'],
  ['μ', tx('Taille au-delà de laquelle les boulets cassent mal', 'Size beyond which the balls break poorly'), 'mm'],
  ['Λ', tx('Raideur de cette baisse', 'Steepness of that fall'), '-'],
  ...nomenclature_rupture,
  [
    'U',
    tx('Remplissage des vides entre les boulets par la pulpe', 'Filling of the voids between balls by slurry'),
    '%',
  ],
  ['cs', tx('Solides de la pulpe, en masse', 'Solids of the slurry, by mass'), '%'],
  ['rho_s', tx('Masse volumique du solide', 'Density of the solid'), 'kg/m³'],
  ['N', tx('Mélangeurs en série qui imitent un broyeur long', 'Mixers in series that imitate a long mill'), '-'],
]
