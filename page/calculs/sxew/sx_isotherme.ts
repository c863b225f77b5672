/*
 * Predicts how far a battery of mixer-settlers moves metal from the leach solution into the
 * organic. The pH of the feed is first converted into an amount of acid, because the solver
 * follows exchangeable protons and the sulphate holds a part of them. The battery is then solved
 * in counter-current for the stages asked, and the raffinate, the loaded organic and the acid
 * freed are read at its two ends. Further runs with other stage counts look for the smallest
 * battery that reaches the extraction wanted. The exported definition supplies the form, the
 * outputs, the chart and the guide around this calculation.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { grapheExtractionSx } from '../graphes/mccabe_sx.ts'
import { arrondiPair, controler, NON_NEGATIF, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'
import { courbe_equilibre, etages_suffisants, type ProfilCascade, sx_cascade } from './batterie.ts'
import { acide_par_metal, acide_pour_h, type ParametresSx } from './chimie.ts'
import { M_SO4 } from './constantes.ts'

/**
 * Both the largest N accepted and the end of the search for enough stages, so the two cannot drift
 * apart.
 */
const ETAGES_MAX = 12

/**
 * Extraction of a metal from the leach solution (PLS) by the stripped organic, in N stages.
 * Flows in m³/h, metal in g/L, `vv` the extractant in % by volume, `cap` its load in g/L of metal per %, E in %.
 */
export function sx_isotherme(
  Q_aq: Saisie,
  C_f: Saisie,
  pH_f: Saisie,
  Q_org: Saisie,
  vv: Saisie,
  N: Saisie = 2,
  X_vise: Saisie = 90,
  pH50: Saisie = 0.8,
  cap: Saisie = 0.54,
  C_os: Saisie = 2,
  E: Saisie = 92,
  SO4: Saisie = 30,
  M: Saisie = 63.546,
  z: Saisie = 2,
  Ka: Saisie = 0.0102,
) {
  // The extraction wanted stops at 99.9% because an equilibrium leaves some metal in the aqueous,
  // so 100% could not be reached with any number of stages. The pH may be slightly negative, which
  // stands for more than 1 mol/L of free protons.
  const e = controler({
    Q_aq: [Q_aq, tx('le débit de solution riche', 'the flow rate of leach solution'), POSITIF],
    C_f: [C_f, tx('le métal dans la solution riche', 'the metal in the leach solution'), POSITIF],
    pH_f: [pH_f, tx('le pH de la solution riche', 'the pH of the leach solution'), { min: -0.5, max: 7 }],
    Q_org: [Q_org, tx("le débit d'organique", 'the flow rate of organic'), POSITIF],
    vv: [vv, tx('la teneur en extractant', 'the extractant content'), { positif: true, max: 60 }],
    N: [N, tx("le nombre d'étages", 'the number of stages'), { min: 1, max: ETAGES_MAX }],
    X_vise: [X_vise, tx("l'extraction visée", 'the extraction wanted'), { positif: true, max: 99.9 }],
    pH50: [pH50, tx('le pH de demi-extraction', 'the pH of half extraction'), { min: -1, max: 8 }],
    cap: [cap, tx('la charge maximale', 'the maximum load'), POSITIF],
    C_os: [C_os, tx("le métal dans l'organique strippé", 'the metal in the stripped organic'), NON_NEGATIF],
    E: [E, tx("l'efficacité d'étage", 'the stage efficiency'), { positif: true, max: 100 }],
    SO4: [SO4, tx('les autres sulfates', 'the other sulphates'), NON_NEGATIF],
    M: [M, tx('la masse molaire', 'the molar mass'), POSITIF],
    z: [z, tx("la charge de l'ion", 'the charge of the ion'), { min: 1, max: 4 }],
    Ka: [Ka, tx('la constante du bisulfate', 'the bisulphate constant'), POSITIF],
  })
  // Nothing below runs on a refused input; the caller receives the failure as it is.
  if (!e.ok) return e
  // A whole number is needed both to build the stages and to recognise this battery again in the
  // search for `N_vise`.
  const etages = arrondiPair(e.N)
  // One rounded charge feeds the extractant content, the equilibrium and the acid per mass of
  // metal, so the three stay consistent.
  const charge_ion = arrondiPair(e.z)
  // The load in g/L at which no extractant is free, 0.54 · 25 = 13.5 with the defaults. It is also
  // the reference of `saturation`.
  const C_max = e.cap * e.vv
  // The organic enters with `C_os` already on it, and only the room up to `C_max` can take metal.
  // Without any room, the upper bound of the transfer in a stage would be zero or negative.
  if (e.C_os >= C_max)
    return refuser(
      tx(
        "L'organique strippé est déjà à sa charge maximale : il n'extrait plus rien.",
        'The stripped organic is already at its maximum load: it extracts nothing more.',
      ),
    )

  // Sulphate present without the acid, mol/L: one per metal ion plus that of the other salts, 6 /
  // 63.546 + 30 / 96.06 = 0.407. The acid has to stay out of this sum, because its own sulphate is
  // accounted for in the next step.
  const sulfates = e.C_f / e.M + e.SO4 / M_SO4
  // A pH tells the free protons only, while a part of the acid is held as HSO₄⁻. At pH 1.8, h =
  // 0.0158 mol/L and 61% of the sulphate is in that form, which takes 0.189 mol/L of acid, far
  // more than h alone would suggest.
  const acide = acide_pour_h(10 ** -e.pH_f, sulfates, e.Ka)
  // `S` is now the full sulphate, 0.407 + 0.189 = 0.596 mol/L, with the acid's share added once.
  // With this total, `h_libre` finds again the protons of the feed pH. `RH` is set so that the
  // extractant is used up exactly at `C_max`.
  const par: ParametresSx = {
    RH: (charge_ion * C_max) / e.M,
    pH50: e.pH50,
    z: charge_ion,
    M: e.M,
    Ka: e.Ka,
    S: sulfates + acide,
  }
  // Organic over aqueous, the direction that `sx_contact` expects: with OA = 2, a loss of 1 g/L in
  // the aqueous raises the organic by 0.5 g/L.
  const OA = e.Q_org / e.Q_aq
  // Solves the battery for n stages with the same feeds and chemistry. Two protons per H₂SO₄ give
  // the exchangeable acidity of the feed, 0.378 mol/L with the defaults.
  const resoudre = (n: number) => sx_cascade(n, e.C_f, 2 * acide, e.C_os, OA, e.E / 100, par)
  // The aqueous runs from the first stage to the last, so its final content is at the end of the
  // list.
  const raffinatDe = ({ caq }: ProfilCascade) => caq.at(-1) ?? e.C_f
  // In % of the metal fed, which makes it comparable with `X_vise`: 100 · (6 − 0.82) / 6 = 86.3.
  // It takes a whole profile so that the search can apply it to each battery tried.
  const extractionDe = (profil: ProfilCascade) => (100 * (e.C_f - raffinatDe(profil))) / e.C_f

  // Solved once for the N asked; the search below takes this profile again and does not repeat the
  // iteration for that count.
  const profil = resoudre(etages)
  const raffinat = raffinatDe(profil)
  // The loaded organic leaves where the fresh solution enters, hence the first stage. The metal
  // balance can be checked on the defaults: with OA = 1, the organic gains 7.18 − 2 = 5.18 g/L and
  // the aqueous loses 6 − 0.82 = 5.18 g/L.
  const charge = profil.corg[0] ?? e.C_os
  // kg/h, since g/L is also kg/m³: 800 · 5.18 = 4144. The acid regenerated is derived from it, at
  // 1.543 kg per kg of copper.
  const metal_kgh = e.Q_aq * (e.C_f - raffinat)
  // `saturation` is 100 · 7.18 / 13.5 = 53% with the defaults. `pH_R` comes out near 1.3 against
  // 1.8 in the feed, because the protons freed stay in the aqueous. `N_vise` is 3 for 90%, as two
  // stages stop at 86.3%; it is null when twelve are not enough. The curve covers O/A from 0.05 to
  // 20 at full equilibrium, so the stages, at 92%, do not quite reach it.
  return succes({
    OA,
    raffinat,
    charge,
    extraction: extractionDe(profil),
    saturation: (100 * charge) / C_max,
    C_max,
    pH_R: profil.pH.at(-1) ?? e.pH_f,
    metal_kgh,
    metal_tj: (metal_kgh * 24) / 1000,
    acide_tj: (metal_kgh * acide_par_metal(e.M, charge_ion) * 24) / 1000,
    N: etages,
    N_vise: etages_suffisants(ETAGES_MAX, (n) => extractionDe(n === etages ? profil : resoudre(n)) >= e.X_vise),
    X_vise: e.X_vise,
    caq: profil.caq,
    corg: profil.corg,
    pH: profil.pH,
    C_f: e.C_f,
    C_os: e.C_os,
    pH_f: e.pH_f,
    ...courbe_equilibre(-1.3, 1.3, e.C_f, 2 * acide, e.C_os, par),
  })
}

/**
 * The main inputs come first and the properties of the extractant, the metal and the bisulphate
 * are declared with `avance`. The defaults are the case told in `exemple`, whose figures are plain
 * text: a change in a default or in the chemistry does not update them. The result also holds
 * profiles, feeds and the equilibrium curve, which `sorties` leaves aside.
 */
export default definirCalcul({
  id: 'sx_isotherme',
  nom: tx('Extraction par solvant (isotherme et étages)', 'Solvent extraction (isotherm and stages)'),
  icone: 'flask',
  couleur: '#8B5CF6',
  champs: [
    essentiel('Q_aq', tx('Débit de solution riche, PLS (m³/h)', 'Flow rate of leach solution, PLS (m³/h)'), 800),
    essentiel('C_f', tx('Métal dans la solution riche (g/L)', 'Metal in the leach solution (g/L)'), 6),
    essentiel('pH_f', tx('pH de la solution riche', 'pH of the leach solution'), 1.8),
    essentiel('Q_org', tx("Débit d'organique (m³/h)", 'Flow rate of organic (m³/h)'), 800),
    essentiel('vv', tx('Extractant dans le diluant (% v/v)', 'Extractant in the diluent (% v/v)'), 25),
    essentiel('N', tx("Étages d'extraction", 'Extraction stages'), 2),
    essentiel('X_vise', tx('Extraction visée (%)', 'Extraction wanted (%)'), 90),
    avance(
      'pH50',
      tx("pH de demi-extraction de l'extractant (pH½)", 'pH of half extraction of the extractant (pH½)'),
      0.8,
    ),
    avance('cap', tx('Charge maximale (g/L de métal par % v/v)', 'Maximum load (g/L of metal per % v/v)'), 0.54),
    avance('C_os', tx("Métal dans l'organique strippé (g/L)", 'Metal in the stripped organic (g/L)'), 2),
    avance('E', tx("Efficacité d'étage (%)", 'Stage efficiency (%)'), 92),
    avance('SO4', tx('Autres sulfates dissous (g/L de SO₄)', 'Other dissolved sulphates (g/L of SO₄)'), 30),
    avance('M', tx('M — masse molaire du métal (g/mol)', 'M — molar mass of the metal (g/mol)'), 63.546),
    avance('z', tx("z — charge de l'ion", 'z — charge of the ion'), 2),
    avance('Ka', tx('Constante de HSO₄⁻ (mol/L)', 'Constant of HSO₄⁻ (mol/L)'), 0.0102),
  ],
  // The order here is that of the signature, which differs from that of the outputs and the guide.
  // All fifteen values have the same type, so a swap, say of `cap` and `C_os`, would pass the
  // compiler and give a plausible but wrong result.
  calc: (v) =>
    sx_isotherme(
      v.Q_aq,
      v.C_f,
      v.pH_f,
      v.Q_org,
      v.vv,
      v.N,
      v.X_vise,
      v.pH50,
      v.cap,
      v.C_os,
      v.E,
      v.SO4,
      v.M,
      v.z,
      v.Ka,
    ),
  sorties: [
    [tx('Rapport O/A', 'O/A ratio'), (r) => r.OA],
    [tx('Raffinat (g/L)', 'Raffinate (g/L)'), (r) => r.raffinat],
    [tx('Organique chargé (g/L)', 'Loaded organic (g/L)'), (r) => r.charge],
    [tx('Extraction (%)', 'Extraction (%)'), (r) => r.extraction],
    [tx("Charge de l'extractant (% du maximum)", 'Load of the extractant (% of the maximum)'), (r) => r.saturation],
    [tx('pH du raffinat', 'pH of the raffinate'), (r) => r.pH_R],
    [tx('Métal transféré (t/j)', 'Metal transferred (t/d)'), (r) => r.metal_tj],
    [tx('Acide régénéré (t/j de H₂SO₄)', 'Acid regenerated (t/d of H₂SO₄)'), (r) => r.acide_tj],
    [tx("Étages pour l'extraction visée", 'Stages for the extraction wanted'), (r) => r.N_vise],
  ],
  graphe: ['.svg_mccabe_sx', grapheExtractionSx],
  guide: {
    objet: tx(
      "Dimensionner la batterie qui fait passer le métal de la <b>solution riche</b> (PLS) dans l'<b>organique</b>, avec la chimie de l'extractant : l'acide libéré à chaque étage freine l'extraction.",
      'Size the battery that moves the metal from the <b>leach solution</b> (PLS) into the <b>organic</b>, with the chemistry of the extractant: the acid freed at every stage slows the extraction down.',
    ),
    nomenclature: [
      ['Q_aq', tx('Débit de solution riche', 'Flow rate of leach solution'), 'm³/h'],
      ['C_f', tx('Métal dissous dans la solution riche', 'Metal dissolved in the leach solution'), 'g/L'],
      ['pH_f', tx('pH de la solution riche', 'pH of the leach solution'), '-'],
      ['Q_org', tx("Débit d'organique", 'Flow rate of organic'), 'm³/h'],
      ['vv', tx('Extractant dans le diluant, en volume', 'Extractant in the diluent, by volume'), '%'],
      ['N', tx('Mélangeurs-décanteurs en série', 'Mixer-settlers in series'), '-'],
      [
        'pH50',
        tx("pH où l'extractant frais prend la moitié du métal", 'pH at which fresh extractant takes half of the metal'),
        '-',
      ],
      ['cap', tx("Métal que porte 1 % d'extractant saturé", 'Metal that 1% of saturated extractant carries'), 'g/L'],
      [
        'C_os',
        tx("Métal resté dans l'organique après désextraction", 'Metal left in the organic after stripping'),
        'g/L',
      ],
      [
        'E',
        tx("Part du chemin vers l'équilibre faite dans un étage", 'Part of the way to equilibrium gone in a stage'),
        '%',
      ],
      [
        'SO4',
        tx(
          "Sulfates liés à d'autres métaux que celui extrait",
          'Sulphates bound to other metals than the one extracted',
        ),
        'g/L',
      ],
      ['M', tx('Masse molaire du métal', 'Molar mass of the metal'), 'g/mol'],
      ['z', tx("Charge de l'ion, et protons échangés", 'Charge of the ion, and protons exchanged'), '-'],
      ['Ka', tx('Constante de dissociation de HSO₄⁻', 'Dissociation constant of HSO₄⁻'), 'mol/L'],
      [
        'D',
        tx(
          "Métal dans l'organique sur métal dans l'aqueux, à l'équilibre",
          'Metal in the organic over metal in the aqueous, at equilibrium',
        ),
        '-',
      ],
    ],
    formules: [
      'M<sup>z+</sup> + z RH ⇌ MR<sub>z</sub> + z H<sup>+</sup>',
      'D = φ<sup>z</sup> · 10<sup>z · (pH − pH50)</sup>',
      tx(
        "φ = 1 − charge / (cap · vv), la part d'extractant libre",
        'φ = 1 − load / (cap · vv), the share of free extractant',
      ),
      tx(
        "H<sup>+</sup> + SO₄²⁻ ⇌ HSO₄⁻ : une part de l'acide reste liée",
        'H<sup>+</sup> + SO₄²⁻ ⇌ HSO₄⁻: a part of the acid stays bound',
      ),
      tx("Transfert d'un étage = E · transfert à l'équilibre", 'Transfer of a stage = E · transfer at equilibrium'),
      tx('Q_org · (charge − C_os) = Q_aq · (C_f − raffinat)', 'Q_org · (load − C_os) = Q_aq · (C_f − raffinate)'),
      tx('Acide régénéré = métal · 98,079 · z / (2 · M)', 'Acid regenerated = metal · 98.079 · z / (2 · M)'),
    ],
    resultats: [
      tx(
        "L'organique chargé devrait rester <b>sous 80 à 85 %</b> de son maximum : au-delà, la moindre variation de la solution riche laisse du métal au raffinat.",
        'The loaded organic should stay <b>below 80 to 85%</b> of its maximum: above it, the least change of the leach solution leaves metal in the raffinate.',
      ),
      tx(
        "Extraction trop faible ? Dans l'ordre : plus d'organique (O/A), plus d'extractant, un étage de plus, un meilleur strippage.",
        'Too little extraction? In this order: more organic (O/A), more extractant, one stage more, better stripping.',
      ),
      tx(
        "L'acide régénéré retourne à la lixiviation avec le raffinat.",
        'The acid regenerated goes back to the leach with the raffinate.',
      ),
      tx(
        "Sur le graphique, les étages réels s'arrêtent avant l'isotherme : l'écart est l'efficacité d'étage.",
        'On the chart the real stages stop short of the isotherm: the gap is the stage efficiency.',
      ),
    ],
    exemple: tx(
      "800 m³/h à 6 g/L de cuivre et pH 1,8, autant d'organique à 25 % : deux étages extraient 86,3 %, laissent 0,82 g/L au raffinat et chargent l'organique à 7,18 g/L. Soit 99,4 t/j de cuivre et 153 t/j d'acide ; 90 % demandent 3 étages.",
      '800 m³/h with 6 g/L of copper at pH 1.8 and as much organic at 25%: two stages extract 86.3%, leave 0.82 g/L in the raffinate and load the organic to 7.18 g/L. That is 99.4 t/d of copper and 153 t/d of acid; 90% takes 3 stages.',
    ),
  },
})
