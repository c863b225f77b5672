/** Population balance of a mill: how fast each size class breaks, into what, and what the classifier sends back. */
import { arrondiPair, type Matrice, sommeCompensee } from '../noyau/index.ts'
import { type CourbeGranulo, retenus, serie_tamis, taille_moy } from './granulometrie.ts'

/** Austin's breakage function: column j tells how the broken material of class j spreads over the classes. */
export function rupture_austin(tamis: readonly number[], phi: number, gamma: number, beta: number): Matrice {
  const n = tamis.length
  const sous = (u: number) => Math.min(1, phi * u ** gamma + (1 - phi) * u ** beta)
  const colonnes = tamis.map((parent, j) => {
    if (j === n - 1) return tamis.map((_, i) => (i === j ? 1 : 0))
    const passant = tamis.map((x) => sous(x / parent))
    const colonne = passant.map((p, i) => (i < j || i === n - 1 ? 0 : p - (passant[i + 1] ?? 0)))
    colonne[n - 1] = 1 - sommeCompensee(colonne)
    return colonne
  })
  return tamis.map((_, i) => colonnes.map((colonne) => colonne[i] ?? 0))
}

/** Austin's selection function: share of each size, µm, that breaks in a minute; A at 1 mm, a fall beyond mu, mm. */
export const vitesse_austin = (
  tailles: readonly number[],
  A: number,
  alpha: number,
  mu: number,
  Lambda: number,
): number[] =>
  tailles.map((x) => {
    const mm = x / 1000
    return (A * mm ** alpha) / (1 + (mm / mu) ** Lambda)
  })

/**
 * What leaves N perfect mixers in series that are fed `alim` by class; t is the selection times the minutes in a mixer.
 * `retour` is the share of each class that comes back from the discharge to the feed. Breakage only makes finer grains,
 * so one pass from the coarsest class down solves the whole loop.
 */
export function broyer(
  alim: readonly number[],
  t: readonly number[],
  b: Matrice,
  N = 1,
  retour: readonly number[] = [],
): number[] {
  const melangeurs = Array.from({ length: N }, (): number[] => [])
  alim.forEach((neuf, i) => {
    const ligne = b[i] ?? []
    const perte = 1 + (t[i] ?? 0) * (1 - (ligne[i] ?? 0))
    // what the coarser classes of each mixer break into this one
    const apports = melangeurs.map((contenu) =>
      contenu.reduce((somme, masse, j) => somme + (ligne[j] ?? 0) * (t[j] ?? 0) * masse, 0),
    )
    // discharge = issu + feed / perte^N, and the feed holds the returned share of that discharge
    const issu = apports.reduce((masse, apport) => (masse + apport) / perte, 0)
    const renvoi = retour[i] ?? 0
    let masse = (neuf + renvoi * issu) / (1 - renvoi / perte ** N)
    for (const [m, apport] of apports.entries()) {
      masse = (masse + apport) / perte
      melangeurs[m]?.push(masse)
    }
  })
  return melangeurs.at(-1) ?? []
}

interface Broyeur {
  /** Inner diameter and length, m, and ball filling, %. */
  D: number
  L: number
  J: number
  /** Slurry in the voids of the balls, %, its solids, % by mass, and their density, kg/m³. */
  U: number
  cs: number
  rho_s: number
}

/** Solids that a mill holds, t; 0.4 of the ball bed is void. */
export function retenue_broyeur({ D, L, J, U, cs, rho_s }: Broyeur): number {
  const rho = rho_s / 1000
  const solides = cs / rho / (cs / rho + 100 - cs)
  const volume = ((Math.PI * D ** 2) / 4) * L
  return volume * (J / 100) * 0.4 * (U / 100) * solides * rho
}

interface ParametresBroyeur extends Broyeur {
  A: number
  alpha: number
  mu: number
  Lambda: number
  phi: number
  gam: number
  bet: number
  N_mel: number
}

export interface ModeleBroyeur {
  /** Sieves, µm. */
  tamis: number[]
  /** Feed by class. */
  f: number[]
  b: Matrice
  /** Selection, 1/min. */
  S: number[]
  /** Perfect mixers in series. */
  N: number
  /** t */
  retenue: number
}

export function modele_broyeur(courbe: CourbeGranulo, par: ParametresBroyeur): ModeleBroyeur {
  const fin = courbe.taille.at(-1) ?? Number.NaN
  const tamis = serie_tamis(courbe.taille[0] ?? Number.NaN, Math.max(5, Math.min(20, fin / 4)))
  const S = vitesse_austin(taille_moy(tamis), par.A, par.alpha, par.mu, par.Lambda)
  S[S.length - 1] = 0 // nothing is finer than the pan
  return {
    tamis,
    f: retenus(courbe, tamis),
    b: rupture_austin(tamis, par.phi, par.gam, par.bet),
    S,
    N: arrondiPair(par.N_mel),
    retenue: retenue_broyeur(par),
  }
}

/** Share of each size that a hydrocyclone sends to its underflow (Whiten); Rf is the bypass, as a fraction. */
export const partage_cyclone = (tailles: readonly number[], d50c: number, alpha: number, Rf: number): number[] =>
  tailles.map((x) => {
    const i = Math.min((alpha * x) / d50c, 600)
    const corrige = Math.expm1(i) / (Math.exp(i) + Math.exp(alpha) - 2)
    return Rf + (1 - Rf) * corrige
  })

/** The size that such a hydrocyclone splits in halves, bypass included; null when the bypass alone takes half. */
export function coupure_reelle(d50c: number, alpha: number, Rf: number): number | null {
  const corrige = (0.5 - Rf) / (1 - Rf)
  const i = Math.log1p((corrige * Math.expm1(alpha)) / (1 - corrige))
  return corrige > 0 && Number.isFinite(i) ? (i * d50c) / alpha : null
}
