import { dateSelonModele, estObjet, tx } from '#commun/index.ts'
import { finiOuNul, type ResultatCalcul, refuser, succes } from '../noyau/index.ts'

/** Link files that ZarvelMine and this application exchange: a production plan comes in, tailings go back. */

const FORMAT = 'Zarvel-Lien'
const VERSION = 1

/** Where a file comes from. */
export interface SourceLien {
  application: string
  version: string
  projet: string
  /** ISO 8601 */
  date: string
}

export interface PeriodePlan {
  periode: number
  duree_an: number
  minerai_t: number
  /** In the plan's unit. */
  teneur: number
  /** Contained metal: tonnes, troy ounces for a plan in g/t. */
  metal: number
  sterile_t: number | null
}

export interface PlanMine {
  element: string
  unite: '%' | 'g/t'
  /** Bond index, kWh/t. */
  wi: number | null
  /** Moisture of the ore, %. */
  humidite: number
  /** Capacity of the plant as the mine sees it, t per year. */
  capacite: number | null
  periodes: PeriodePlan[]
}

export interface PlanLu {
  source: SourceLien
  plan: PlanMine
}

type Fiche = Record<string, unknown>
const fiche = (v: unknown): Fiche => (estObjet(v) ? v : {})
/** A file may hold anything where a text is expected. */
const texte = (v: unknown, absent = ''): string =>
  v === null || v === undefined || typeof v === 'object' ? absent : String(v)

/** Reads a production plan. */
export function lireFichierLien(contenu: string): ResultatCalcul<PlanLu> {
  const lien = lireJson(contenu)
  const illisible = Array.isArray(lien) ? lien.length > 0 && lien.flat().every((v) => !estObjet(v)) : !estObjet(lien)
  if (illisible)
    return refuser(
      tx(
        "Fichier illisible : ce n'est pas un fichier d'échange Zarvel.",
        'The file cannot be read: it is not a Zarvel link file.',
      ),
    )
  const { format, version, type, source, plan } = fiche(lien)
  if (format !== FORMAT)
    return refuser(
      tx(
        "Ce fichier n'est pas un fichier d'échange ZarvelMine / Process.",
        'This file is not a ZarvelMine / Process link file.',
      ),
    )
  if (typeof version !== 'number' || version > VERSION)
    return refuser(
      tx(
        "Ce fichier vient d'une version plus récente : mettez ZarvelProcess à jour.",
        'This file comes from a newer version: update ZarvelProcess.',
      ),
    )
  if (type === 'residus')
    return refuser(
      tx(
        "Ce fichier contient des résidus, pas un plan de production : c'est le fichier qui part vers la mine.",
        'This file holds tailings, not a production plan: it is the file that goes to the mine.',
      ),
    )
  if (type !== 'plan_production') return refuser(tx("Type de fichier d'échange inconnu.", 'Unknown type of link file.'))
  const periodes = lirePeriodes(fiche(plan).periodes)
  if (!periodes)
    return refuser(
      tx('Le plan de production du fichier est incomplet.', 'The production plan in the file is incomplete.'),
    )
  const { element, unite, wi_kwh_t, humidite_pct, capacite_usine_t_an } = fiche(plan)
  const { application, version: edition, projet, date } = fiche(source)
  return succes({
    source: {
      application: texte(application, '?'),
      version: texte(edition),
      projet: texte(projet),
      date: texte(date),
    },
    plan: {
      element: texte(element),
      unite: unite === 'g/t' ? 'g/t' : '%',
      wi: finiOuNul(wi_kwh_t),
      humidite: finiOuNul(humidite_pct) ?? 0,
      capacite: finiOuNul(capacite_usine_t_an),
      periodes,
    },
  })
}

function lireJson(contenu: string): unknown {
  try {
    return JSON.parse(contenu.replace(/^\ufeff/, ''))
  } catch {
    return null
  }
}

/** Null when a period lacks a figure or has one that cannot be. */
function lirePeriodes(periodes: unknown): PeriodePlan[] | null {
  if (!Array.isArray(periodes) || periodes.length === 0) return null
  const lues = periodes.map((periode) => {
    const nombre = (cle: keyof PeriodePlan) => finiOuNul(fiche(periode)[cle]) ?? Number.NaN
    return {
      periode: nombre('periode'),
      duree_an: nombre('duree_an'),
      minerai_t: nombre('minerai_t'),
      teneur: nombre('teneur'),
      metal: nombre('metal'),
      sterile_t: finiOuNul(fiche(periode).sterile_t),
    }
  })
  const complete = ({ periode, duree_an, minerai_t, teneur, metal }: PeriodePlan) =>
    duree_an > 0 && minerai_t >= 0 && ![periode, teneur, metal].some(Number.isNaN)
  return lues.every(complete) ? lues : null
}

export interface Residus {
  /** Dry tailings per calendar day. */
  t_sec_j: number
  /** Solids of their pulp, % by mass. */
  cs_pct: number
  /** Specific gravity of the grains. */
  gs: number
  /** Period of the plan. */
  periode: number
  /** Water that the plant needs, if known. */
  eau_usine_m3h?: number
}

/** The file that ZarvelMine takes into the water balance of its site. `projet`: that of the plan. */
export function ecrireFichierResidus(residus: Residus, projet: string, date = new Date()): string {
  return JSON.stringify(
    {
      format: FORMAT,
      version: VERSION,
      type: 'residus',
      source: { application: 'ZarvelProcess', version: '2.0.0', projet, date: dateLocaleIso(date) },
      residus,
    },
    null,
    2,
  )
}

/** "2026-03-01T09:05:03+0100": local time with its offset from UTC, without a colon. */
export function dateLocaleIso(date: Date): string {
  const decalage = -date.getTimezoneOffset()
  const minutes = Math.abs(decalage)
  const [heures, reste] = [Math.floor(minutes / 60), minutes % 60].map((n) => String(n).padStart(2, '0'))
  return `${dateSelonModele(date, '%Y-%m-%dT%H:%M:%S')}${decalage < 0 ? '-' : '+'}${heures}${reste}`
}
