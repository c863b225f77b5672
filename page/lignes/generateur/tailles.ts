/** Sizes that pipes and motors are made in. */

/** Nominal diameters, mm. */
export const serieDN = [15, 20, 25, 32, 40, 50, 65, 80, 100, 125, 150, 200, 250, 300, 350, 400, 500, 600]

/** m/s */
const V_COLLECTEUR = 2.5
const SERIE_COLLECTEURS = [...serieDN, 700, 800, 900, 1000, 1200, 1400, 1600, 1800, 2000]

/** The pipe for a flow in m³/h; a viscous product moves slowly. */
export const diametreConduite = (debit: number, visqueux = false): number =>
  premierDN(serieDN, debit, visqueux ? 0.7 : 1.5)

/** The same for a product of that viscosity, Pa·s: no pump could draw honey through a pipe for puree. */
export function diametreProduit(debit: number, mu: number): number {
  const dn = diametreConduite(debit, mu > 0.05)
  const laminaire = 1000 * ((128 * mu * debit) / 3600 / (Math.PI * PERTE_MAX)) ** 0.25
  return serieDN.find((taille) => taille >= Math.max(dn, laminaire)) ?? dn
}

/** Highest friction of a viscous flow, Pa/m. */
const PERTE_MAX = 30_000

/** The same for mains. */
export const diametreCollecteur = (debit: number): number => premierDN(SERIE_COLLECTEURS, debit, V_COLLECTEUR)

/** Penstocks are welded to measure: they go on above the series, in steps of 100 mm. */
export function diametreConduiteForcee(debit: number): number {
  const utile = diametreUtile(debit, V_COLLECTEUR)
  return utile > 2000 ? Math.ceil(utile / 100) * 100 : diametreCollecteur(debit)
}

/** The smallest pipe in which the flow, m³/h, stays below the velocity, m/s; else the largest of the series. */
function premierDN(serie: readonly number[], debit: number, vitesse: number): number {
  const diametre = diametreUtile(debit, vitesse)
  return serie.find((dn) => dn >= diametre) ?? (serie.at(-1) as number)
}

const diametreUtile = (debit: number, vitesse: number): number =>
  1000 * Math.sqrt((4 * Math.max(debit, 1e-6)) / 3600 / (Math.PI * vitesse))

const MOTEURS = [
  0.18, 0.25, 0.37, 0.55, 0.75, 1.1, 1.5, 2.2, 3, 4, 5.5, 7.5, 11, 15, 18.5, 22, 30, 37, 45, 55, 75, 90, 110, 132, 160,
  200, 250, 315,
]

/** The smallest standard motor that gives this power, kW; above 315 kW in steps of 50. */
export const puissanceMoteur = (besoin: number): number =>
  MOTEURS.find((moteur) => moteur >= besoin) ?? Math.ceil(besoin / 50) * 50
