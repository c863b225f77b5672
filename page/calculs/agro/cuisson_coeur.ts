/*
 * Estimates how long heat takes to reach the middle of a product and what power a continuous oven
 * draws to warm the same product. Both results share the specific heat: it slows the heat on its
 * way to the core and raises the energy needed per kilogram. The product properties and the
 * half-thickness must pass the check before anything is computed, while the other inputs are
 * optional and are read one by one afterwards. The form definition feeds the function and turns
 * its watts into kilowatts.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import { arithmetiqueNA, controler, num, POSITIF, type Saisie, succes, valeurOuDefaut } from '../noyau/index.ts'

const { div, nombre } = arithmetiqueNA

/** Time, s, until a slab of the half-thickness L is cooked to its core, and power of the oven, W. SI units. */
export function cuisson_coeur(
  lambda: Saisie,
  rho: Saisie,
  cp: Saisie,
  L: Saisie,
  Fo?: Saisie,
  m?: Saisie,
  dT?: Saisie,
  eta?: Saisie,
) {
  // These four make up the diffusivity and the time, where rho, cp and then alpha are divisors, so
  // a failed check ends the calculation before any division.
  const e = controler({
    lambda: [lambda, 'lambda', POSITIF],
    rho: [rho, 'rho', POSITIF],
    cp: [cp, 'cp', POSITIF],
    L: [L, tx('la demi-épaisseur L', 'the half-thickness L'), POSITIF],
  })
  if (!e.ok) return e
  // With the default fields this is 0.5 / (1050 · 3500) = 1.36e-7 m²/s.
  const alpha = e.lambda / (e.rho * e.cp)
  // L is squared, so it must be the half-thickness: the full thickness would give four times the
  // time. By default 0.4 · 0.02² / 1.36e-7 gives about 1176 s.
  const t_coeur = (valeurOuDefaut(Fo, 0.4) * e.L ** 2) / alpha
  const rendement = valeurOuDefaut(eta, 0.7)
  const puissance = (num(m) * e.cp * num(dT)) / rendement
  // The quotient above is taken before its divisor is tested, so the test here decides whether it
  // is reported: an efficiency of 0 or less gives null. A time that is not above 0, as with Fo =
  // 0, also withholds the power, although the power does not depend on Fo. By default 0.5 · 3500 ·
  // 80 / 0.7 = 200,000 W.
  return succes({ alpha, t_coeur, P_four: rendement > 0 && t_coeur > 0 ? nombre(puissance) : null })
}

export default definirCalcul({
  id: 'cuisson_coeur',
  nom: tx('Cuisson (temps à cœur)', 'Cooking (time to core)'),
  icone: 'fire-burner',
  couleur: '#8B5CF6',
  champs: [
    essentiel('L', tx('demi-épaisseur L (m)', 'half-thickness L (m)'), 0.02),
    essentiel('Fo', 'Fourier Fo', 0.4),
    essentiel('m', tx('débit (kg/s)', 'flow rate (kg/s)'), 0.5, { flux_conv: 'kg/s' }),
    essentiel('dT', 'dT (K)', 80),
    avance('lambda', 'lambda (W/m/K)', 0.5, { prop: 'lambda' }),
    avance('rho', 'rho (kg/m³)', 1050, { prop: 'rho' }),
    avance('cp', 'cp (J/kg/K)', 3500, { prop: 'cp' }),
    avance('eta', tx('rendement four', 'oven efficiency'), 0.7),
  ],
  // The fields are listed in another order than the parameters, so go by the signature when you
  // change this call. P_four can be null, which is why its output below goes through div and not
  // through a plain division.
  calc: (v) => cuisson_coeur(v.lambda, v.rho, v.cp, v.L, v.Fo, v.m, v.dT, v.eta),
  sorties: [
    [tx('Diffusivité (m²/s)', 'Diffusivity (m²/s)'), (r) => r.alpha],
    [tx('Temps à cœur (s)', 'Time to core (s)'), (r) => r.t_coeur],
    [tx('Puissance four (kW)', 'Oven power (kW)'), (r) => div(r.P_four, 1000)],
  ],
  guide: {
    objet: tx(
      "Estimer le <b>temps de cuisson à cœur</b> d'un produit et la <b>puissance du four</b> qui le chauffe en continu.",
      'Estimate the <b>cooking time to the core</b> of a product and the <b>power of the oven</b> that heats it continuously.',
    ),
    nomenclature: [
      ['lambda', tx('Conductivité thermique du produit', 'Thermal conductivity of the product'), 'W/(m·K)'],
      ['rho', tx('Masse volumique du produit', 'Density of the product'), 'kg/m³'],
      ['cp', tx('Chaleur massique du produit', 'Specific heat of the product'), 'J/(kg·K)'],
      ['L', tx('Moitié de la plus petite épaisseur', 'Half of the smallest thickness'), 'm'],
      [
        'Fo',
        tx(
          'Nombre de Fourier à atteindre : 0,2 à 0,5 selon la cuisson',
          'Fourier number to reach: 0.2 to 0.5 depending on the cooking',
        ),
        '-',
      ],
      ['m', tx('Débit du produit', 'Flow rate of the product'), 'kg/s'],
      ['dT', tx('Échauffement du produit', 'Temperature rise of the product'), 'K'],
      ['eta', tx('Rendement thermique du four', 'Thermal efficiency of the oven'), '-'],
    ],
    formules: ['alpha = lambda / (rho · cp)', 't = Fo · L² / alpha', 'P = m · cp · dT / eta'],
    resultats: [
      tx(
        "Le temps croît avec le <b>carré de l'épaisseur</b> : une pièce deux fois plus épaisse cuit quatre fois plus longtemps.",
        'The time grows with the <b>square of the thickness</b>: a piece twice as thick cooks four times as long.',
      ),
      tx(
        'Vérifiez toujours avec une sonde à cœur : forme, eau évaporée et air du four comptent aussi.',
        'Always check with a core probe: shape, evaporated water and the air of the oven count too.',
      ),
    ],
    exemple: tx(
      'Une demi-épaisseur de 2 cm et Fo = 0,4 : 1 176 s de cuisson, soit environ 20 min, et 200 kW pour 0,5 kg/s.',
      'A half-thickness of 2 cm and Fo = 0.4: 1,176 s of cooking, or about 20 min, and 200 kW for 0.5 kg/s.',
    ),
  },
})
