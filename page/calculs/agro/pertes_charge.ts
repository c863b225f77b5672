/*
 * Finds the pressure that a liquid loses to friction in a straight pipe. The steps must run in
 * order: the flow and the diameter give the velocity, the velocity gives the Reynolds number, this
 * and the relative roughness give the friction factor, and the factor gives the loss. The function
 * works in SI units throughout, so calc converts the hourly flow beforehand and the output
 * converts pascals to bar afterwards.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import {
  arithmetiqueNA,
  constantesPhysiques,
  controler,
  facteur_frottement,
  POSITIF,
  type Saisie,
  succes,
  valeurOuDefaut,
} from '../noyau/index.ts'

const { div, mul, nombre } = arithmetiqueNA

/** Pressure drop, Pa, and head loss, m, of a straight pipe of the roughness eps; SI units. */
export function pertes_de_charge(Q: Saisie, D: Saisie, L: Saisie, rho: Saisie, mu: Saisie, eps?: Saisie) {
  // The roughness is left out of this check because it is optional; the other five all enter the
  // Reynolds number or the loss. D and mu are divisors, so zero in either would give results that
  // are not finite.
  const e = controler({
    Q: [Q, tx('le débit Q', 'the flow rate Q'), POSITIF],
    D: [D, tx('le diamètre D', 'the diameter D'), POSITIF],
    L: [L, tx('la longueur L', 'the length L'), POSITIF],
    rho: [rho, 'rho', POSITIF],
    mu: [mu, 'mu', POSITIF],
  })
  if (!e.ok) return e
  // Mean velocity over the full cross-section: 0.008333 / 0.0019635 = 4.24 m/s with the field
  // values.
  const v = e.Q / ((Math.PI * e.D ** 2) / 4)
  const Re = (e.rho * v * e.D) / e.mu
  // The roughness is divided by the diameter because the friction factor depends on their ratio:
  // 1.5e-6 / 0.05 = 3e-5. The fallback of 0 stands for a smooth wall. At Re near 212,000 this
  // gives f of about 0.0156.
  const f = nombre(facteur_frottement(Re, valeurOuDefaut(eps, 0) / e.D))
  // This is the Darcy-Weisbach equation, which needs the Darcy factor, 64 / Re in laminar flow. A
  // Fanning factor, four times smaller, would give a quarter of the loss. Here 0.0156 · 1000 ·
  // 9006 Pa comes to about 1.41e5 Pa.
  const dP = mul(f, (e.L / e.D) * ((e.rho * v ** 2) / 2))
  // The regime is a label taken from Re alone and does not change f or dP in this function. The
  // bounds belong to the upper class: 2300 counts as transitional and 4000 as turbulent. Dividing
  // the pressure by rho · g turns it into metres of the liquid pumped, about 14.4 m here.
  return succes({
    v,
    Re,
    regime: Re < 2300 ? 'laminaire' : Re < 4000 ? 'transitoire' : 'turbulent',
    f,
    dP,
    hf: div(dP, e.rho * constantesPhysiques.g),
  })
}

export default definirCalcul({
  id: 'pertes_charge',
  nom: tx('Pertes de charge', 'Pressure drop'),
  icone: 'wave-square',
  couleur: '#06B6D4',
  champs: [
    essentiel('Q', 'Q (m³/h)', 30, { flux_conv: 'm3/h' }),
    essentiel('D', 'D (m)', 0.05),
    essentiel('L', 'L (m)', 50),
    avance('rho', 'rho (kg/m³)', 1000, { prop: 'rho' }),
    avance('mu', 'mu (Pa.s)', 0.001, { prop: 'mu' }),
    avance('eps', 'eps (m)', 1.5e-6),
  ],
  // Only the flow needs converting, from m³/h to m³/s. Passing v.Q unchanged would make the
  // velocity 3,600 times too high.
  calc: (v) => pertes_de_charge(div(v.Q, 3600), v.D, v.L, v.rho, v.mu, v.eps),
  sorties: [
    [tx('Vitesse (m/s)', 'Velocity (m/s)'), (r) => r.v],
    ['Reynolds', (r) => r.Re],
    [tx('Facteur f', 'Friction factor f'), (r) => r.f],
    [tx('Perte de charge (bar)', 'Pressure drop (bar)'), (r) => div(r.dP, 1e5)],
  ],
  guide: {
    objet: tx(
      'Calculer la <b>pression perdue dans un tuyau</b> droit, pour choisir son diamètre et la pompe.',
      'Work out the <b>pressure lost in a straight pipe</b>, to choose its diameter and the pump.',
    ),
    nomenclature: [
      ['Q', tx('Débit dans le tuyau', 'Flow in the pipe'), 'm³/h'],
      ['D', tx('Diamètre intérieur du tube', 'Inner diameter of the tube'), 'm'],
      ['L', tx('Longueur du tuyau', 'Length of the pipe'), 'm'],
      ['rho', tx('Masse volumique du liquide', 'Density of the liquid'), 'kg/m³'],
      ['mu', tx('Viscosité du liquide', 'Viscosity of the liquid'), 'Pa·s'],
      [
        'eps',
        tx(
          'Rugosité de la paroi : 1,5 µm pour un inox poli, 45 µm pour un acier neuf',
          'Roughness of the wall: 1.5 µm for polished stainless steel, 45 µm for new steel',
        ),
        'm',
      ],
    ],
    formules: [
      'v = Q / (π · D² / 4), Re = rho · v · D / mu',
      tx(
        'f = 64 / Re sous Re = 2 300, sinon f = 0,25 / [log<sub>10</sub>(eps / (3,7 · D) + 5,74 / Re<sup>0,9</sup>)]²',
        'f = 64 / Re below Re = 2,300, else f = 0.25 / [log<sub>10</sub>(eps / (3.7 · D) + 5.74 / Re<sup>0.9</sup>)]²',
      ),
      'ΔP = f · (L / D) · rho · v² / 2',
    ],
    resultats: [
      tx(
        'Un diamètre <b>deux fois plus grand</b> divise la perte par trente environ.',
        'A diameter <b>twice as large</b> divides the loss by some thirty.',
      ),
      tx(
        "Coudes, vannes et filtres s'ajoutent : comptez pour eux 30 à 50 % de longueur en plus. Restez entre 1 et 2 m/s.",
        'Bends, valves and filters come on top: allow 30 to 50% of extra length for them. Stay between 1 and 2 m/s.',
      ),
    ],
    exemple: tx(
      "30 m³/h d'eau dans 50 m de tube inox de 50 mm : 4,24 m/s et 1,41 bar perdus. C'est trop vite : prenez 80 mm.",
      '30 m³/h of water in 50 m of 50 mm stainless tube: 4.24 m/s and 1.41 bar lost. This is too fast: take 80 mm.',
    ),
  },
})
