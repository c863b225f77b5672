/*
 * Finds the falling speed of a particle in a liquid and, from it, the area and diameter of a round
 * tank that lets such particles settle at a given flow. The speed comes first because the Reynolds
 * number and the area both derive from it. The Reynolds number then goes to a small classifier
 * that says how far the speed can be relied on. The form takes the flow per hour, and the
 * definition converts it before the call.
 */
import { tx } from '#commun/index.ts'
import { avance, definirCalcul, essentiel } from '../definition.ts'
import {
  arithmetiqueNA,
  constantesPhysiques,
  controler,
  POSITIF,
  type Saisie,
  succes,
  traduire,
} from '../noyau/index.ts'

/** Settler for particles of the diameter d, m, by Stokes' law; Q in m³/s, the rest in SI units too. */
export function decantation(d: Saisie, rho_p: Saisie, rho: Saisie, mu: Saisie, Q: Saisie) {
  // All five inputs are required: mu and the speed derived from the others are divisors, and no
  // default stands in for a missing one.
  const e = controler({
    d: [d, tx('le diamètre d', 'the diameter d'), POSITIF],
    rho_p: [rho_p, 'rho_p', POSITIF],
    rho: [rho, 'rho', POSITIF],
    mu: [mu, 'mu', POSITIF],
    Q: [Q, tx('le débit Q', 'the flow rate Q'), POSITIF],
  })
  if (!e.ok) return e
  // The diameter counts squared, so grains half as large fall four times more slowly and need four
  // times the area. By default (5e-5)² · 1600 · g / (18 · 0.001) gives about 0.00218 m/s.
  const vs = (e.d ** 2 * (e.rho_p - e.rho) * constantesPhysiques.g) / (18 * e.mu)
  // This uses the speed just found by Stokes' law, so it tests that law against its own result. By
  // default 1000 · 0.00218 · 5e-5 / 0.001 = 0.109, well inside the laminar range.
  const Re = (e.rho * vs * e.d) / e.mu
  const S = e.Q / vs
  // D is the diameter of a circle of the area S: 6.37 m² gives 2.85 m. The regime is just a label;
  // vs, S and D keep their Stokes values whatever it says.
  return succes({ vs, Re, regime: traduire(regimeStokes(Re)), S, D: Math.sqrt((4 * S) / Math.PI) })
}

/**
 * The limits belong to the upper class: a Reynolds number of exactly 1 counts as transitional and
 * exactly 1000 as turbulent. The tests rely on their order, since the second one does not repeat
 * the lower limit.
 */
function regimeStokes(Re: number): string {
  if (Re < 1) return tx('laminaire (Stokes valide)', 'laminar (Stokes holds)')
  if (Re < 1000) return tx('transitoire (Stokes approximatif)', 'transitional (Stokes is rough)')
  return tx('turbulent (Stokes non valide)', 'turbulent (Stokes does not hold)')
}

export default definirCalcul({
  id: 'decantation',
  nom: tx('Décantation / sédimentation', 'Settling / sedimentation'),
  icone: 'arrow-down-wide-short',
  couleur: '#3B82F6',
  champs: [
    essentiel('d', 'd (m)', 5e-5),
    essentiel('rho_p', 'rho_p (kg/m³)', 2600),
    essentiel('Q', 'Q (m³/h)', 50, { flux_conv: 'm3/h' }),
    avance('rho', 'rho (kg/m³)', 1000, { prop: 'rho' }),
    avance('mu', 'mu (Pa.s)', 0.001, { prop: 'mu' }),
  ],
  // The function works in m³/s, so the hourly field is divided here, before the check sees it: 50
  // m³/h becomes 0.0139 m³/s. A caller that passes m³/h directly would get an area 3600 times too
  // large.
  calc: (v) => decantation(v.d, v.rho_p, v.rho, v.mu, arithmetiqueNA.div(v.Q, 3600)),
  sorties: [
    ['vs (m/s)', (r) => r.vs],
    [tx('Surface S (m²)', 'Area S (m²)'), (r) => r.S],
    [tx('Diamètre D (m)', 'Diameter D (m)'), (r) => r.D],
    ['Reynolds', (r) => r.Re],
  ],
  guide: {
    objet: tx(
      "Dimensionner un <b>décanteur</b> : la surface qu'il faut pour que les particules tombent avant de sortir avec l'eau.",
      'Size a <b>settler</b>: the area it needs for the particles to fall before they leave with the water.',
    ),
    nomenclature: [
      ['d', tx('Plus petite particule à retenir', 'Smallest particle to hold back'), 'm'],
      ['rho_p', tx('Masse volumique des particules', 'Density of the particles'), 'kg/m³'],
      ['rho', tx('Masse volumique du liquide', 'Density of the liquid'), 'kg/m³'],
      ['mu', tx('Viscosité du liquide', 'Viscosity of the liquid'), 'Pa·s'],
      ['Q', tx('Débit à traiter', 'Flow rate to treat'), 'm³/h'],
      ['vs', tx('Vitesse de chute des particules', 'Falling speed of the particles'), 'm/s'],
      ['S', tx('Surface du décanteur', 'Area of the settler'), 'm²'],
    ],
    formules: ['vs = d² · (rho_p − rho) · g / (18 · mu)', 'S = Q / vs', 'Re = rho · vs · d / mu'],
    resultats: [
      tx(
        'La loi de Stokes vaut pour un <b>Reynolds inférieur à 1</b>. Au-delà, la chute réelle est plus lente et la surface plus grande.',
        "Stokes' law holds for a <b>Reynolds number below 1</b>. Above, particles fall more slowly and the area is larger.",
      ),
      tx(
        "Prévoyez 1,5 à 2 fois cette surface : les remous de l'entrée et de la sortie en perdent une part.",
        'Provide 1.5 to 2 times this area: eddies at inlet and outlet take part of it.',
      ),
    ],
    exemple: tx(
      '50 m³/h avec des grains de 50 µm à 2 600 kg/m³ : ils tombent de 2,18 mm/s et il faut 6,37 m², soit 2,85 m de diamètre ; un module lamellaire loge cette surface dans une cuve plus petite.',
      '50 m³/h with 50 µm grains of 2,600 kg/m³: they fall at 2.18 mm/s and need 6.37 m², or 2.85 m in diameter; a lamella module fits this area into a smaller tank.',
    ),
  },
})
