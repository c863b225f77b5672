import { tx } from '#commun/index.ts'
import { type ResultatCalcul, refuser, sommeCompensee, succes } from '../noyau/index.ts'
import type { PlanMine } from './lien_mine.ts'

/** How the plant runs. */
export interface MarcheUsine {
  /** Hours per year. */
  heures: number
  /** Recovery of the metal, %. */
  recup: number
  /** Grade of the concentrate, in the plan's unit. */
  teneurConcentre: number
  /** Solids of the tailings pulp, % by mass. */
  cs: number
}

export interface PeriodeUsine {
  periode: number
  duree_an: number
  minerai_t: number
  /** Feed of the plant, t/h of dry ore. */
  debit_th: number
  /** The same with its moisture; null when the moisture cannot be. */
  debit_humide_th: number | null
  teneur: number
  metal: number
  metal_recupere: number
  concentre_t: number
  residus_t: number
  /** Dry tailings per calendar day. */
  residus_tj: number
  /** Water that leaves with them. */
  eau_residus_m3h: number
}

export interface PlanUsine {
  tab: PeriodeUsine[]
  /** The period that asks for the largest flow, and its place in `tab` from 1: it sizes the plant. */
  dimensionnante: PeriodeUsine
  dim: number
  /** Capacity that the mine announces, t/h. */
  cap_th: number | null
  /** Over the life of the mine, t/h. */
  debit_moyen: number
  total: { minerai: number; metal: number; recupere: number; concentre: number; residus: number; duree: number }
}

const JOURS_AN = 365.25
const ONCE_TROY_G = 31.1035

/** What the plan of a mine asks of its plant, period by period. */
export function planVersUsine(
  { periodes, unite, humidite, capacite }: PlanMine,
  { heures, recup, teneurConcentre, cs }: MarcheUsine,
): ResultatCalcul<PlanUsine> {
  if (!(heures > 0 && heures <= 8784))
    return refuser(
      tx(
        'Les heures de marche doivent être comprises entre 0 et 8 784 h par an.',
        'The operating hours must lie between 0 and 8,784 h per year.',
      ),
    )
  if (!(recup > 0 && recup <= 100))
    return refuser(
      tx('La récupération doit être comprise entre 0 et 100 %.', 'The recovery must lie between 0 and 100%.'),
    )
  if (!(cs > 0 && cs < 100))
    return refuser(
      tx(
        'Les solides de la pulpe de résidus doivent être compris entre 0 et 100 %.',
        'The solids of the tailings pulp must lie between 0 and 100%.',
      ),
    )
  const teneurMax = Math.max(0, ...periodes.filter(({ minerai_t }) => minerai_t > 0).map(({ teneur }) => teneur))
  if (!(teneurConcentre > teneurMax && teneurConcentre <= (unite === '%' ? 100 : Number.MAX_VALUE)))
    return refuser(
      tx(
        'La teneur du concentré doit dépasser celle du minerai (et rester sous 100 %).',
        'The grade of the concentrate must be above that of the ore (and stay below 100%).',
      ),
    )

  const tab = periodes.map(({ periode, duree_an, minerai_t, teneur, metal }): PeriodeUsine => {
    const debit_th = minerai_t / (duree_an * heures)
    const metal_recupere = (metal * recup) / 100
    // tonnes in %, ounces in g/t
    const concentre_t = (metal_recupere * (unite === '%' ? 100 : ONCE_TROY_G)) / teneurConcentre
    const residus_t = minerai_t - concentre_t
    const residus_tj = residus_t / (duree_an * JOURS_AN)
    return {
      periode,
      duree_an,
      minerai_t,
      debit_th,
      debit_humide_th: humidite >= 0 && humidite < 100 ? debit_th / (1 - humidite / 100) : null,
      teneur,
      metal,
      metal_recupere,
      concentre_t,
      residus_t,
      residus_tj,
      eau_residus_m3h: ((residus_tj / 24) * (100 - cs)) / cs,
    }
  })
  const somme = (cle: 'minerai_t' | 'metal' | 'metal_recupere' | 'concentre_t' | 'residus_t' | 'duree_an') =>
    sommeCompensee(tab.map((ligne) => ligne[cle]))
  // the first of those that are equal but for the rounding in the file
  const seuil = (1 - 1e-6) * Math.max(...tab.map(({ debit_th }) => debit_th))
  const dimensionnante = tab.reduce((premiere, ligne) => (premiere.debit_th >= seuil ? premiere : ligne))
  return succes({
    tab,
    dimensionnante,
    dim: 1 + tab.indexOf(dimensionnante),
    cap_th: capacite === null ? null : capacite / heures,
    debit_moyen: somme('minerai_t') / (somme('duree_an') * heures),
    total: {
      minerai: somme('minerai_t'),
      metal: somme('metal'),
      recupere: somme('metal_recupere'),
      concentre: somme('concentre_t'),
      residus: somme('residus_t'),
      duree: somme('duree_an'),
    },
  })
}
