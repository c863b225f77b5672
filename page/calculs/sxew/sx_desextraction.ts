/*
 * Finds how much metal the spent electrolyte takes back from the loaded organic. The checked
 * inputs in g/L and % are turned into the molar quantities of the extraction chemistry, and the
 * counter-current battery is then solved for the number of stages asked. Flows, yields and acid
 * use are derived from the two ends of that profile. The same solver is run again for other stage
 * counts to find the smallest battery that reaches the target, and an equilibrium curve is added
 * to the result. The exported definition connects all this to the form, the outputs, the chart and
 * the guide.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { grapheDesextraction } from '../graphes/mccabe_sx.ts'
import { arrondiPair, controler, NON_NEGATIF, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'
import { courbe_equilibre, etages_suffisants, type ProfilCascade, sx_cascade } from './batterie.ts'
import { acide_par_metal, type ParametresSx } from './chimie.ts'
import { M_H2SO4 } from './constantes.ts'

/**
 * Serves twice: as the upper bound accepted for N and as the last battery tried for the target.
 * Raising it allows more cascades to be solved in each calculation.
 */
const ETAGES_MAX = 6

/**
 * Stripping of the loaded organic by the spent electrolyte, in N stages.
 * Flows in m³/h, metal and acid in g/L, `vv` the extractant in % by volume, `cap` its load in g/L of metal per %, E in %.
 */
export function sx_desextraction(
  Q_org: Saisie,
  C_lo: Saisie,
  Q_e: Saisie,
  C_se: Saisie,
  acide_se: Saisie,
  N: Saisie = 1,
  os_vise: Saisie = 2.5,
  vv: Saisie = 25,
  pH50: Saisie = 0.8,
  cap: Saisie = 0.54,
  E: Saisie = 90,
  M: Saisie = 63.546,
  z: Saisie = 2,
  Ka: Saisie = 0.0102,
) {
  // N and z have bounds here but no demand for whole numbers; that is settled just after the
  // check. The efficiency has to be above 0, since a stage that transfers nothing would leave both
  // phases as they came.
  const e = controler({
    Q_org: [Q_org, tx("le débit d'organique", 'the flow rate of organic'), POSITIF],
    C_lo: [C_lo, tx("le métal dans l'organique chargé", 'the metal in the loaded organic'), POSITIF],
    Q_e: [Q_e, tx("le débit d'électrolyte", 'the flow rate of electrolyte'), POSITIF],
    C_se: [C_se, tx("le métal dans l'électrolyte épuisé", 'the metal in the spent electrolyte'), NON_NEGATIF],
    acide_se: [acide_se, tx("l'acide de l'électrolyte épuisé", 'the acid of the spent electrolyte'), POSITIF],
    N: [N, tx("le nombre d'étages", 'the number of stages'), { min: 1, max: ETAGES_MAX }],
    os_vise: [os_vise, tx("l'organique strippé visé", 'the stripped organic wanted'), NON_NEGATIF],
    vv: [vv, tx('la teneur en extractant', 'the extractant content'), { positif: true, max: 60 }],
    pH50: [pH50, tx('le pH de demi-extraction', 'the pH of half extraction'), { min: -1, max: 8 }],
    cap: [cap, tx('la charge maximale', 'the maximum load'), POSITIF],
    E: [E, tx("l'efficacité d'étage", 'the stage efficiency'), { positif: true, max: 100 }],
    M: [M, tx('la masse molaire', 'the molar mass'), POSITIF],
    z: [z, tx("la charge de l'ion", 'the charge of the ion'), { min: 1, max: 4 }],
    Ka: [Ka, tx('la constante du bisulfate', 'the bisulphate constant'), POSITIF],
  })
  // The error result goes back to the caller unchanged, before any value of `e` is used.
  if (!e.ok) return e
  // The count becomes the length of the array of stages and is compared by `===` with 1, 2, … in
  // the search below, so a fraction would not do.
  const etages = arrondiPair(e.N)
  // The charge is the exponent of the distribution law and the number of protons traded per ion.
  // The rounded value, not `e.z`, has to be used in all that follows, or the metal and acid
  // balances would disagree.
  const charge_ion = arrondiPair(e.z)
  // Saturated organic, g/L: 0.54 · 25 = 13.5 with the defaults.
  const C_max = e.cap * e.vv
  // At or above this load no free extractant is left, and the equilibrium law, which rests on the
  // free share, loses its meaning. Equality is refused too.
  if (e.C_lo >= C_max)
    return refuser(
      tx(
        "L'organique chargé dépasse la charge maximale de l'extractant.",
        'The loaded organic exceeds the maximum load of the extractant.',
      ),
    )

  // From g/L to mol/L: 180 / 98.079 = 1.835. The acid is given as a concentration here, so no pH
  // has to be converted.
  const acide = e.acide_se / M_H2SO4
  // `RH` is chosen so that RH · M / z gives back `C_max`: 2 · 13.5 / 63.546 = 0.425 mol/L. `S`
  // adds the sulphate of the acid to one sulphate per metal ion, 1.835 + 35 / 63.546 = 2.386
  // mol/L. It stays the same in all stages, because the exchange moves metal and protons but no
  // sulphate.
  const par: ParametresSx = {
    RH: (charge_ion * C_max) / e.M,
    pH50: e.pH50,
    z: charge_ion,
    M: e.M,
    Ka: e.Ka,
    S: acide + e.C_se / e.M,
  }
  // Litres of organic per litre of electrolyte, 800 / 280 = 2.86. A loss of 1 g/L in the organic
  // is thus a gain of 2.86 g/L in the electrolyte.
  const OA = e.Q_org / e.Q_e
  // Only the number of stages varies between calls. The acid is doubled because the solver counts
  // exchangeable protons, two per H₂SO₄, and the efficiency goes from % to a fraction.
  const resoudre = (n: number) => sx_cascade(n, e.C_se, 2 * acide, e.C_lo, OA, e.E / 100, par)
  // The electrolyte enters the first stage and the loaded organic the last, so the organic leaves
  // stripped at index 0. The fallback would serve for an empty profile, which N ≥ 1 rules out.
  const strippe = ({ corg }: ProfilCascade) => corg[0] ?? e.C_lo

  // Kept for the stage count that was asked, since the outputs, the profile returned and one step
  // of the search all use it.
  const profil = resoudre(etages)
  const C_os = strippe(profil)
  // The electrolyte leaves from the last stage, at the end where the organic comes in.
  const C_ae = profil.caq.at(-1) ?? e.C_se
  // Gain in g/L, 49.5 − 35 = 14.5 with the defaults. It also gives the acid used per litre further
  // down.
  const delta = C_ae - e.C_se
  // Taken on the organic side, in kg/h: 800 · (7.18 − 2.11) is about 4056. The electrolyte side
  // gives the same, as each contact keeps the metal.
  const metal_kgh = e.Q_org * (e.C_lo - C_os)
  // Uses the rounded charge, like the solver, so that the acid used matches the protons exchanged
  // in the stages.
  const k = acide_par_metal(e.M, charge_ion)
  // `acide_ae` falls by k g for each g gained: 180 − 14.5 · 1.543 is about 157.6 g/L. `N_vise` is
  // the first count from 1 to 6 whose organic is at or below the target, or null if none is; the
  // profile already solved is reused for its own count. The curve takes O/A from 0.1 to about 40,
  // with the same feeds and full equilibrium, so it does not depend on N or E.
  return succes({
    OA,
    C_os,
    C_ae,
    delta,
    strip: (100 * (e.C_lo - C_os)) / e.C_lo,
    metal_kgh,
    metal_tj: (metal_kgh * 24) / 1000,
    acide_tj: (metal_kgh * k * 24) / 1000,
    acide_ae: e.acide_se - delta * k,
    C_lo: e.C_lo,
    C_se: e.C_se,
    C_max,
    N: etages,
    N_vise: etages_suffisants(ETAGES_MAX, (n) => strippe(n === etages ? profil : resoudre(n)) <= e.os_vise),
    os_vise: e.os_vise,
    caq: profil.caq,
    corg: profil.corg,
    pH: profil.pH,
    ...courbe_equilibre(-1, 1.6, e.C_se, 2 * acide, e.C_lo, par),
  })
}

/**
 * The default load of 7.18 g/L is the loaded organic in the worked example of `sx_isotherme`, so
 * the two calculators follow on from each other. The stage profiles and the equilibrium curve are
 * in the result but not among `sorties`. A row can receive null, as `N_vise` does when six stages
 * are not enough.
 */
export default definirCalcul({
  id: 'sx_desextraction',
  nom: tx("Désextraction SX (stripping par l'électrolyte)", 'SX stripping (by the electrolyte)'),
  icone: 'flask',
  couleur: '#8B5CF6',
  champs: [
    essentiel('Q_org', tx("Débit d'organique (m³/h)", 'Flow rate of organic (m³/h)'), 800),
    essentiel('C_lo', tx("Métal dans l'organique chargé (g/L)", 'Metal in the loaded organic (g/L)'), 7.18),
    essentiel('Q_e', tx("Débit d'électrolyte (m³/h)", 'Flow rate of electrolyte (m³/h)'), 280),
    essentiel('C_se', tx("Métal dans l'électrolyte épuisé (g/L)", 'Metal in the spent electrolyte (g/L)'), 35),
    essentiel(
      'acide_se',
      tx("Acide libre de l'électrolyte épuisé (g/L de H₂SO₄)", 'Free acid of the spent electrolyte (g/L of H₂SO₄)'),
      180,
    ),
    essentiel('N', tx('Étages de désextraction', 'Stripping stages'), 1),
    essentiel('os_vise', tx('Organique strippé visé (g/L)', 'Stripped organic wanted (g/L)'), 2.5),
    avance('vv', tx('Extractant dans le diluant (% v/v)', 'Extractant in the diluent (% v/v)'), 25),
    avance(
      'pH50',
      tx("pH de demi-extraction de l'extractant (pH½)", 'pH of half extraction of the extractant (pH½)'),
      0.8,
    ),
    avance('cap', tx('Charge maximale (g/L de métal par % v/v)', 'Maximum load (g/L of metal per % v/v)'), 0.54),
    avance('E', tx("Efficacité d'étage (%)", 'Stage efficiency (%)'), 90),
    avance('M', tx('Masse molaire du métal (g/mol)', 'Molar mass of the metal (g/mol)'), 63.546),
    avance('z', tx("Charge de l'ion", 'Charge of the ion'), 2),
    avance('Ka', tx('Constante de HSO₄⁻ (mol/L)', 'Constant of HSO₄⁻ (mol/L)'), 0.0102),
  ],
  // Fourteen arguments of one type, matched by position alone: a new input has to be added at the
  // same rank here and in the signature.
  calc: (v) =>
    sx_desextraction(
      v.Q_org,
      v.C_lo,
      v.Q_e,
      v.C_se,
      v.acide_se,
      v.N,
      v.os_vise,
      v.vv,
      v.pH50,
      v.cap,
      v.E,
      v.M,
      v.z,
      v.Ka,
    ),
  sorties: [
    [tx('Rapport O/A', 'O/A ratio'), (r) => r.OA],
    [tx('Organique strippé (g/L)', 'Stripped organic (g/L)'), (r) => r.C_os],
    [tx('Électrolyte avancé (g/L)', 'Advance electrolyte (g/L)'), (r) => r.C_ae],
    [tx("Gain de l'électrolyte (g/L)", 'Gain of the electrolyte (g/L)'), (r) => r.delta],
    [tx('Désextraction (%)', 'Stripping (%)'), (r) => r.strip],
    [tx('Métal transféré (t/j)', 'Metal transferred (t/d)'), (r) => r.metal_tj],
    [
      tx(
        "Acide consommé, rendu par l'électrolyse (t/j de H₂SO₄)",
        'Acid used, given back by the electrolysis (t/d of H₂SO₄)',
      ),
      (r) => r.acide_tj,
    ],
    [tx("Acide de l'électrolyte avancé (g/L)", 'Acid of the advance electrolyte (g/L)'), (r) => r.acide_ae],
    [tx("Étages pour l'organique strippé visé", 'Stages for the stripped organic wanted'), (r) => r.N_vise],
  ],
  graphe: ['.svg_desextraction', grapheDesextraction],
  guide: {
    objet: tx(
      "Dimensionner la batterie où l'<b>électrolyte épuisé</b>, très acide, reprend le métal de l'<b>organique chargé</b>. L'organique strippé trouvé ici est celui que l'extraction reçoit.",
      'Size the battery in which the <b>spent electrolyte</b>, strongly acid, takes the metal back from the <b>loaded organic</b>. The stripped organic found here is the one that the extraction receives.',
    ),
    nomenclature: [
      ['Q_org', tx("Débit d'organique", 'Flow rate of organic'), 'm³/h'],
      [
        'C_lo',
        tx("Métal dans l'organique qui sort de l'extraction", 'Metal in the organic that leaves the extraction'),
        'g/L',
      ],
      ['Q_e', tx("Débit d'électrolyte", 'Flow rate of electrolyte'), 'm³/h'],
      [
        'C_se',
        tx(
          "Métal dans l'électrolyte qui revient des cellules",
          'Metal in the electrolyte that comes back from the cells',
        ),
        'g/L',
      ],
      ['acide_se', tx('Acide libre de cet électrolyte', 'Free acid of that electrolyte'), 'g/L'],
      ['N', tx('Mélangeurs-décanteurs en série', 'Mixer-settlers in series'), '-'],
      [
        'os_vise',
        tx("Métal que l'on accepte de laisser dans l'organique", 'Metal that may stay in the organic'),
        'g/L',
      ],
      ['vv', tx('Extractant dans le diluant, en volume', 'Extractant in the diluent, by volume'), '%'],
      [
        'pH50',
        tx("pH où l'extractant frais prend la moitié du métal", 'pH at which fresh extractant takes half of the metal'),
        '-',
      ],
      ['cap', tx("Métal que porte 1 % d'extractant saturé", 'Metal that 1% of saturated extractant carries'), 'g/L'],
      [
        'E',
        tx("Part du chemin vers l'équilibre faite dans un étage", 'Part of the way to equilibrium gone in a stage'),
        '%',
      ],
      ['M', tx('Masse molaire du métal', 'Molar mass of the metal'), 'g/mol'],
      ['z', tx("Charge de l'ion, et protons échangés", 'Charge of the ion, and protons exchanged'), '-'],
      ['Ka', tx('Constante de dissociation de HSO₄⁻', 'Dissociation constant of HSO₄⁻'), 'mol/L'],
    ],
    formules: [
      'MR<sub>z</sub> + z H<sup>+</sup> ⇌ M<sup>z+</sup> + z RH',
      'D = φ<sup>z</sup> · 10<sup>z · (pH − pH50)</sup>',
      tx('Q_org · (C_lo − strippé) = Q_e · (avancé − C_se)', 'Q_org · (C_lo − stripped) = Q_e · (advance − C_se)'),
      tx('Acide consommé = métal · 98,079 · z / (2 · M)', 'Acid used = metal · 98.079 · z / (2 · M)'),
    ],
    resultats: [
      tx(
        'Un organique <b>mal strippé</b> extrait moins : visez 2 à 3 g/L pour le cuivre.',
        'A <b>badly stripped</b> organic extracts less: aim at 2 to 3 g/L for copper.',
      ),
      tx(
        "Le gain de l'électrolyte reste d'ordinaire sous <b>15 g/L</b> ; au-delà, le sulfate de cuivre peut cristalliser. Augmentez alors le débit d'électrolyte.",
        'The gain of the electrolyte usually stays below <b>15 g/L</b>; above it, copper sulphate may crystallise. Raise the flow of electrolyte then.',
      ),
      tx(
        "L'acide consommé n'est pas perdu : l'électrolyse le refait en déposant le métal.",
        'The acid used is not lost: the electrolysis makes it again as it deposits the metal.',
      ),
    ],
    exemple: tx(
      "800 m³/h d'organique à 7,18 g/L contre 280 m³/h d'électrolyte à 35 g/L de cuivre et 180 g/L d'acide : un étage laisse 2,11 g/L dans l'organique et porte l'électrolyte à 49,5 g/L, soit 97,4 t/j de cuivre.",
      '800 m³/h of organic at 7.18 g/L against 280 m³/h of electrolyte with 35 g/L of copper and 180 g/L of acid: one stage leaves 2.11 g/L in the organic and brings the electrolyte to 49.5 g/L, or 97.4 t/d of copper.',
    ),
  },
})
