import { suiteLongueur } from '../noyau/index.ts'
import { h_libre, type ParametresSx, type Phases, sx_contact } from './chimie.ts'

/** Stages of a battery, from the one where the aqueous enters and the organic leaves. */
export interface ProfilCascade {
  caq: number[]
  corg: number[]
  A: number[]
  pH: number[]
}

/** N stages in counter-current: the aqueous (caq_f, A_f) enters the first, the organic corg_f the last. */
export function sx_cascade(
  N: number,
  caq_f: number,
  A_f: number,
  corg_f: number,
  OA: number,
  eff: number,
  par: ParametresSx,
): ProfilCascade {
  const etages = Array.from({ length: N }, (): Phases => ({ caq: caq_f, corg: corg_f, A: A_f }))
  let ecart = Number.POSITIVE_INFINITY
  for (let tour = 0; tour < 5000 && !(ecart < 1e-11); tour++) {
    ecart = 0
    let aqueux = { caq: caq_f, A: A_f }
    etages.forEach((avant, k) => {
      const phases = sx_contact(aqueux.caq, aqueux.A, etages[k + 1]?.corg ?? corg_f, OA, eff, par)
      ecart = Math.max(ecart, Math.abs(phases.caq - avant.caq), Math.abs(phases.corg - avant.corg))
      etages[k] = phases
      aqueux = phases
    })
  }
  return {
    caq: etages.map(({ caq }) => caq),
    corg: etages.map(({ corg }) => corg),
    A: etages.map(({ A }) => A),
    pH: etages.map(({ A }) => -Math.log10(h_libre(A, par.S, par.Ka))),
  }
}

/** The first of 1, 2, … max stages that is enough; null when none is. */
export function etages_suffisants(max: number, suffit: (n: number) => boolean): number | null {
  for (let n = 1; n <= max; n++) if (suffit(n)) return n
  return null
}

/** Both phases shaken to equilibrium at 41 ratios O/A from 10^a to 10^b, as a laboratory draws an isotherm. */
export function courbe_equilibre(a: number, b: number, caq: number, A: number, corg: number, par: ParametresSx) {
  const points = suiteLongueur(a, b, 41).map((exposant) => sx_contact(caq, A, corg, 10 ** exposant, 1, par))
  return { iso_aq: points.map((phases) => phases.caq), iso_org: points.map((phases) => phases.corg) }
}
