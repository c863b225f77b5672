import { dateSelonModele } from '#commun/index.ts'
import { annoncer, pont, traduireCle } from '#page/socle/index.ts'
import type { FeuilleBilan } from '../vue.ts'

/** Saves a workbook. The reports stand above the calculators, so their writer is fetched when it is needed. */
export async function exporterClasseur(feuilles: FeuilleBilan[], nom: string): Promise<void> {
  const { ecrireClasseur } = await import('#page/rapports/index.ts')
  if (await pont.exporter('xlsx', ecrireClasseur(feuilles), nom)) annoncer(traduireCle('exporte'))
}

/** "ZarvelProcess_bilan_global_20261221_090503.xlsx" */
export const nomFichierBilan = (cle: string, date = new Date()): string =>
  `ZarvelProcess_${cle}_${dateSelonModele(date, '%Y%m%d_%H%M%S')}.xlsx`
