import { finiOuNul, premierAuMoins } from '../noyau/index.ts'

/** Standard ratings of generating sets, kVA. */
export const KVA_GROUPES = [
  5, 9, 13, 16, 22, 30, 40, 50, 60, 80, 100, 135, 150, 200, 250, 300, 350, 400, 500, 630, 800, 1000, 1250, 1500, 1750,
  2000, 2250, 2500, 3000,
]

/** Standard ratings of distribution transformers, kVA. */
export const KVA_TRANSFOS = [50, 100, 160, 250, 400, 630, 800, 1000, 1250, 1600, 2000, 2500, 3150, 4000, 5000]

/** Standard cross-sections of cables, mm². */
export const SECTIONS = [1.5, 2.5, 4, 6, 10, 16, 25, 35, 50, 70, 95, 120, 150, 185, 240, 300]

/** What a copper cable of each section carries, A: PVC insulation, fixed on a wall, 30 °C. */
export const IZ_CUIVRE = [17.5, 24, 32, 41, 57, 76, 96, 119, 144, 184, 223, 259, 299, 341, 403, 464]

/** The smallest standard size that covers x; null above the last one. */
export const gamme_sup = (x: number, serie: readonly number[]): number | null => finiOuNul(premierAuMoins(x, serie))
