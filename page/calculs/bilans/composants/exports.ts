import { annoncer, pont, traduireCle } from '#page/socle/index.ts'
import type { FeuilleBilan } from '../vue.ts'

/** Saves a workbook. The reports stand above the calculators, so their writer is fetched when it is needed. */
export async function exporterClasseur(feuilles: FeuilleBilan[], nom: string): Promise<void> {
  const { ecrireClasseur } = await import('#page/rapports/index.ts')
  if (await pont.exporter('xlsx', ecrireClasseur(feuilles), nom)) annoncer(traduireCle('exporte'))
}

/** "ZarvelProcess_bilan_global_20261221_090503.xlsx" */
export function nomFichierBilan(cle: string, date = new Date()): string {
  const n = (x: number, chiffres = 2) => String(x).padStart(chiffres, '0')
  const jour = `${n(date.getFullYear(), 4)}${n(date.getMonth() + 1)}${n(date.getDate())}`
  const heure = [date.getHours(), date.getMinutes(), date.getSeconds()].map((x) => n(x)).join('')
  return `ZarvelProcess_${cle}_${jour}_${heure}.xlsx`
}
