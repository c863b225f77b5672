/*
 * Predicts what an exchanger of known area delivers when just the inlet temperatures are known, so
 * no logarithmic mean has to be solved for the outlets. The two flows are reduced to their heat
 * capacity rates, whose smaller one limits the exchange. From these come a size number and a
 * ratio, which a helper turns into an effectiveness for the chosen flow arrangement. That share of
 * the largest possible heat is then taken from the hot fluid and given to the product to obtain
 * both outlet temperatures.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { controler, POSITIF, refuser, type Saisie, succes } from '../noyau/index.ts'

/**
 * Outlet temperatures of an existing exchanger of the area A, m², by the number of transfer units.
 * Flows in kg/s, specific heats in J/(kg·K), temperatures in °C; `f` is the product, `c` the hot fluid.
 */
export function echangeur_nut(
  m_f: Saisie,
  cp_f: Saisie,
  Tf_e: Saisie,
  m_c: Saisie,
  cp_c: Saisie,
  Tc_e: Saisie,
  U: Saisie,
  A: Saisie,
  conf?: Saisie,
) {
  // The arrangement is missing from this check; the helper gives it a meaning for each value it
  // can have. The inlet temperatures may be 0 or negative, so they have no POSITIF rule.
  const e = controler({
    m_f: [m_f, tx('le débit du produit', 'the flow rate of the product'), POSITIF],
    cp_f: [cp_f, tx('la chaleur massique du produit', 'the specific heat of the product'), POSITIF],
    Tf_e: [Tf_e, tx("la température d'entrée du produit", 'the inlet temperature of the product')],
    m_c: [m_c, tx('le débit du fluide chaud', 'the flow rate of the hot fluid'), POSITIF],
    cp_c: [cp_c, tx('la chaleur massique du fluide chaud', 'the specific heat of the hot fluid'), POSITIF],
    Tc_e: [Tc_e, tx("la température d'entrée du fluide chaud", 'the inlet temperature of the hot fluid')],
    U: [U, tx("le coefficient d'échange", 'the heat transfer coefficient'), POSITIF],
    A: [A, tx("la surface d'échange", 'the heat transfer area'), POSITIF],
  })
  if (!e.ok) return e
  // The hot side is fixed by the parameters, so this function heats the product and does not cool
  // it. Equal inlets are refused too, as there would be nothing to exchange.
  if (e.Tc_e <= e.Tf_e)
    return refuser(
      tx(
        'Le fluide chaud doit entrer plus chaud que le produit.',
        'The hot fluid must come in hotter than the product.',
      ),
    )
  // Heat capacity rates in W/K, that is, the watts that change each flow by one degree: by default
  // 1.4 · 3900 = 5460 for the product and 2 · 4185 = 8370 for the hot fluid.
  const Cf = e.m_f * e.cp_f
  const Cc = e.m_c * e.cp_c
  const Cmin = Math.min(Cf, Cc)
  // Smaller over larger keeps this above 0 and at most 1, which the formulas of the helper rely
  // on. By default 5460 / 8370 = 0.652.
  const Cr = Cmin / Math.max(Cf, Cc)
  // The smaller rate must be the divisor, whichever fluid it belongs to: 1500 · 5 / 5460 = 1.374
  // by default.
  const NUT = (e.U * e.A) / Cmin
  const eff = efficacite(NUT, Cr, conf)
  // The flow with the smaller rate could at most go through the whole gap between the inlets,
  // which makes Cmin · (Tc_e − Tf_e) the upper limit. By default 0.6378 · 5460 · 86 gives about
  // 299,500 W.
  const Q = eff * Cmin * (e.Tc_e - e.Tf_e)
  // The same Q is divided by each flow's own rate, so the heat lost on one side equals the heat
  // gained on the other. By default the product rises by 54.85 K to 58.85 °C and the hot fluid
  // drops by 35.78 K to 54.22 °C. As the effectiveness stays below 1, neither outlet passes the
  // inlet of the other fluid.
  return succes({ NUT, Cr, eff, Q, Tf_s: e.Tf_e + Q / Cf, Tc_s: e.Tc_e - Q / Cc })
}

/** Share of the largest possible exchange, by the way the fluids run. */
function efficacite(NUT: number, Cr: number, conf: Saisie): number {
  // However large the area, this cannot exceed 1 / (1 + Cr), because both fluids approach a common
  // temperature. With the default sizes it gives 0.543.
  if (conf === 'co') return (1 - Math.exp(-NUT * (1 + Cr))) / (1 + Cr)
  if (conf === 'calandre') {
    // one shell pass, an even number of tube passes
    const s = Math.sqrt(1 + Cr ** 2)
    // The part of the exponential still left after NUT units; it nears 0 for a large area. With
    // the default sizes s = 1.194 and this is 0.194, for an effectiveness of 0.585, between
    // co-current and counter-current.
    const reste = Math.exp(-NUT * s)
    return 2 / (1 + Cr + (s * (1 + reste)) / (1 - reste))
  }
  // With equal rates the general formula below becomes 0 / 0, so its limit is used instead: NUT =
  // 2 gives 2 / 3. The tolerance also catches ratios so near 1 that rounding would spoil both
  // differences.
  if (Math.abs(1 - Cr) < 1e-9) return NUT / (1 + NUT)
  // Reached for 'contre' and for whatever value the tests above did not match, so counter-current
  // is the default. With NUT = 1.374 and Cr = 0.652 this is 0.620, and the effectiveness is 0.380
  // / 0.595 = 0.638.
  const reste = Math.exp(-NUT * (1 - Cr))
  return (1 - reste) / (1 - Cr * reste)
}

/**
 * The default values are those of the worked example in the guide, so changing one calls for new
 * figures in that text.
 */
export default definirCalcul({
  id: 'echangeur_nut',
  nom: tx('Échangeur existant (méthode NUT-ε)', 'Existing heat exchanger (NTU-ε method)'),
  icone: 'temperature-arrow-up',
  couleur: '#EF4444',
  champs: [
    essentiel('m_f', tx('Débit du produit (kg/s)', 'Flow rate of the product (kg/s)'), 1.4, { flux_conv: 'kg/s' }),
    essentiel('Tf_e', tx("Température d'entrée du produit (°C)", 'Inlet temperature of the product (°C)'), 4),
    essentiel('m_c', tx('Débit du fluide chaud (kg/s)', 'Flow rate of the hot fluid (kg/s)'), 2),
    essentiel('Tc_e', tx("Température d'entrée du fluide chaud (°C)", 'Inlet temperature of the hot fluid (°C)'), 90),
    essentiel('U', 'U (W/m²/K)', 1500),
    essentiel('A', tx("Surface d'échange installée (m²)", 'Installed heat transfer area (m²)'), 5),
    avance('conf', 'Configuration', 'contre', { choix: ['contre', 'co', 'calandre'] }),
    avance('cp_f', tx('cp du produit (J/kg/K)', 'cp of the product (J/kg/K)'), 3900, { prop: 'cp' }),
    avance('cp_c', tx('cp du fluide chaud (J/kg/K)', 'cp of the hot fluid (J/kg/K)'), 4185),
  ],
  // The specific heats are advanced fields at the end of the form but sit next to their flows in
  // the signature. Each swap of two numbers here would still compile, so compare the order name by
  // name.
  calc: (v) => echangeur_nut(v.m_f, v.cp_f, v.Tf_e, v.m_c, v.cp_c, v.Tc_e, v.U, v.A, v.conf),
  sorties: [
    [tx('Température de sortie du produit (°C)', 'Outlet temperature of the product (°C)'), (r) => r.Tf_s],
    [tx('Température de sortie du fluide chaud (°C)', 'Outlet temperature of the hot fluid (°C)'), (r) => r.Tc_s],
    [tx('Puissance échangée (kW)', 'Power exchanged (kW)'), (r) => r.Q / 1000],
    [tx('Efficacité ε (%)', 'Effectiveness ε (%)'), (r) => r.eff * 100],
    [tx('NUT', 'NTU'), (r) => r.NUT],
  ],
  guide: {
    objet: tx(
      "Prévoir les <b>températures de sortie</b> d'un échangeur que vous possédez déjà, quand un débit ou une température d'entrée change.",
      'Predict the <b>outlet temperatures</b> of an exchanger that you already own, when a flow rate or an inlet temperature changes.',
    ),
    nomenclature: [
      ['m_f', tx('Débit du produit', 'Flow rate of the product'), 'kg/s'],
      ['Tf_e', tx("Température d'entrée du produit", 'Inlet temperature of the product'), '°C'],
      ['m_c', tx('Débit du fluide chaud', 'Flow rate of the hot fluid'), 'kg/s'],
      ['Tc_e', tx("Température d'entrée du fluide chaud", 'Inlet temperature of the hot fluid'), '°C'],
      ['U', tx("Coefficient global d'échange", 'Overall heat transfer coefficient'), 'W/(m²·K)'],
      ['A', tx("Surface d'échange", 'Heat transfer area'), 'm²'],
      ['conf', tx('Sens des deux fluides', 'Direction of the two fluids'), '-'],
      ['cp_f', tx('Chaleur massique du produit', 'Specific heat of the product'), 'J/(kg·K)'],
      ['cp_c', tx('Chaleur massique du fluide chaud', 'Specific heat of the hot fluid'), 'J/(kg·K)'],
    ],
    formules: [
      tx('NUT = U · A / C<sub>min</sub>', 'NTU = U · A / C<sub>min</sub>'),
      tx(
        'ε = [1 − e<sup>−NUT · (1 − Cr)</sup>] / [1 − Cr · e<sup>−NUT · (1 − Cr)</sup>] à contre-courant',
        'ε = [1 − e<sup>−NTU · (1 − Cr)</sup>] / [1 − Cr · e<sup>−NTU · (1 − Cr)</sup>] in counter-current',
      ),
      'Q = ε · C<sub>min</sub> · (Tc_e − Tf_e)',
    ],
    resultats: [
      tx(
        'Au-delà de <b>NUT = 3</b>, ajouter de la surface ne chauffe presque plus : augmentez plutôt le débit chaud.',
        'Above <b>NTU = 3</b> more area hardly heats any further: raise the hot flow instead.',
      ),
      tx(
        'À surface égale, le contre-courant fait toujours mieux que le co-courant.',
        'With the same area, counter-current always does better than co-current.',
      ),
      tx(
        'Une sortie plus froide que prévu sur un appareil en service révèle un encrassement : U a baissé.',
        'An outlet colder than predicted on a running exchanger reveals fouling: U has fallen.',
      ),
    ],
    exemple: tx(
      "1,4 kg/s de lait à 4 °C contre 2 kg/s d'eau à 90 °C dans 5 m² : le lait sort à 58,85 °C, l'eau à 54,22 °C, pour 299,5 kW et une efficacité de 63,78 %.",
      '1.4 kg/s of milk at 4 °C against 2 kg/s of water at 90 °C in 5 m²: the milk leaves at 58.85 °C, the water at 54.22 °C, for 299.5 kW and an effectiveness of 63.78%.',
    ),
  },
})
