/** What a metal becomes in water at 25 °C, after its pH and potential. */
import { tx } from '#commun/index.ts'
import { FARADAY, R_GAZ } from '../sxew/constantes.ts'

/** Free energy of formation of water, kJ/mol. */
export const G_H2O = -237.13

/** Made by a M + b H₂O → species + (2b − c) H⁺ + (z + 2b − c) e⁻. */
export interface Espece {
  nom: string
  /** Atoms of metal, oxygen and hydrogen, and the charge. */
  a: number
  b: number
  c: number
  z: number
  /** Free energy of formation, kJ/mol. */
  G: number
  /** Dissolved. */
  aq: boolean
}

export interface MetalEhPh {
  nom: string
  /** g/mol */
  M: number
  /** Potentials that the diagram shows, V. */
  Emin: number
  Emax: number
  /** The metal itself comes first. */
  especes: readonly Espece[]
}

const ion = (nom: string, b: number, c: number, z: number, G: number): Espece => ({ nom, a: 1, b, c, z, G, aq: true })
const solide = (nom: string, a: number, b: number, c: number, G: number): Espece => ({
  nom,
  a,
  b,
  c,
  z: 0,
  G,
  aq: false,
})

export const especes_eh_ph = (): ReadonlyMap<string, MetalEhPh> =>
  new Map([
    [
      'cuivre',
      {
        nom: tx('Cuivre', 'Copper'),
        M: 63.546,
        Emin: -1,
        Emax: 1.6,
        especes: [
          solide('Cu', 1, 0, 0, 0),
          ion('Cu²⁺', 0, 0, 2, 65.49),
          ion('Cu⁺', 0, 0, 1, 49.98),
          solide('Cu₂O', 2, 1, 0, -146),
          solide('CuO', 1, 1, 0, -129.7),
          ion('HCuO₂⁻', 2, 1, -1, -258.5),
          ion('CuO₂²⁻', 2, 0, -2, -183.6),
        ],
      },
    ],
    [
      'cobalt',
      {
        nom: 'Cobalt',
        M: 58.933,
        Emin: -1,
        Emax: 1.8,
        especes: [
          solide('Co', 1, 0, 0, 0),
          ion('Co²⁺', 0, 0, 2, -54.4),
          ion('Co³⁺', 0, 0, 3, 134),
          solide('Co(OH)₂', 1, 2, 2, -460.2),
          solide('Co₃O₄', 3, 4, 0, -795.4),
          solide('CoOOH', 1, 2, 1, -386.5),
          ion('HCoO₂⁻', 2, 1, -1, -348.9),
        ],
      },
    ],
    [
      'fer',
      {
        nom: tx('Fer', 'Iron'),
        M: 55.845,
        Emin: -1.2,
        Emax: 1.6,
        especes: [
          solide('Fe', 1, 0, 0, 0),
          ion('Fe²⁺', 0, 0, 2, -78.9),
          ion('Fe³⁺', 0, 0, 3, -4.7),
          solide('Fe(OH)₂', 1, 2, 2, -486.5),
          solide('Fe(OH)₃', 1, 3, 3, -696.5),
          ion('HFeO₂⁻', 2, 1, -1, -379.2),
        ],
      },
    ],
    [
      'manganese',
      {
        nom: tx('Manganèse', 'Manganese'),
        M: 54.938,
        Emin: -1.8,
        Emax: 1.8,
        especes: [
          solide('Mn', 1, 0, 0, 0),
          ion('Mn²⁺', 0, 0, 2, -228.1),
          solide('Mn(OH)₂', 1, 2, 2, -615),
          solide('Mn₃O₄', 3, 4, 0, -1283.2),
          solide('Mn₂O₃', 2, 3, 0, -881.1),
          solide('MnO₂', 1, 2, 0, -465.1),
          ion('MnO₄⁻', 4, 0, -1, -447.2),
          ion('MnO₄²⁻', 4, 0, -2, -500.7),
          ion('HMnO₂⁻', 2, 1, -1, -505.8),
        ],
      },
    ],
  ])

/** Free energy per metal atom, kJ/mol; `ln_act` is the logarithm of the activity of dissolved species. */
export function g_espece({ a, b, c, z, G, aq }: Espece, pH: number, E: number, ln_act: number, T = 298.15): number {
  const RT = (R_GAZ * T) / 1000
  const protons = 2 * b - c
  const activite = aq ? RT * ln_act : 0
  return (G - b * G_H2O + activite - protons * RT * Math.LN10 * pH - ((z + protons) * FARADAY * E) / 1000) / a
}

/** For each pair of pH and potential, the species of lowest free energy, counted from 1; a tie keeps the earlier one. */
export function stable_eh_ph(
  especes: readonly Espece[],
  pH: readonly number[],
  E: readonly number[],
  ln_act: number,
): number[] {
  return pH.map((x, k) => {
    const energies = especes.map((espece) => g_espece(espece, x, E[k] ?? Number.NaN, ln_act))
    return energies.indexOf(Math.min(...energies)) + 1
  })
}

/** The free energy is linear: g0 + par_pH · pH + par_E · E. */
function plan(espece: Espece, ln_act: number) {
  const g0 = g_espece(espece, 0, 0, ln_act)
  return { g0, par_pH: g_espece(espece, 1, 0, ln_act) - g0, par_E: g_espece(espece, 0, 1, ln_act) - g0 }
}

type Point = readonly [pH: number, E: number]

/** Where the species of that rank is the stable one between pH 0 and 14, as a polygon; null when it is nowhere. */
export function domaine_eh_ph(
  especes: readonly Espece[],
  rang: number,
  ln_act: number,
  Emin: number,
  Emax: number,
): Point[] | null {
  const plans = especes.map((espece) => plan(espece, ln_act))
  const sien = plans[rang - 1]
  if (!sien) return null
  let polygone: Point[] = [
    [0, Emin],
    [14, Emin],
    [14, Emax],
    [0, Emax],
  ]
  for (const autre of plans) {
    if (autre === sien) continue
    // below 0 where this species is more stable than the other
    const ecart = ([pH, E]: Point) =>
      sien.g0 - autre.g0 + (sien.par_pH - autre.par_pH) * pH + (sien.par_E - autre.par_E) * E
    polygone = couper(polygone, ecart)
    if (polygone.length < 3) return null
  }
  return polygone
}

/** The part of a polygon where `ecart` is not above 0. */
function couper(polygone: readonly Point[], ecart: (point: Point) => number): Point[] {
  return polygone.flatMap((P, i) => {
    const Q = polygone[(i + 1) % polygone.length] ?? P
    const [dP, dQ] = [ecart(P), ecart(Q)]
    const gardes: Point[] = dP <= 0 ? [P] : []
    if (dP * dQ < 0) {
      const t = dP / (dP - dQ)
      gardes.push([P[0] + (Q[0] - P[0]) * t, P[1] + (Q[1] - P[1]) * t])
    }
    return gardes
  })
}
