/** Reports to PDF, and the clipboard. */
import { estObjet } from '#commun/index.ts'
import type { Canaux } from './canaux.ts'
import type { Contexte } from './contexte.ts'
import { MIO, octetsDans, texteDans } from './verifications.ts'

export function brancherImpression({ handle }: Canaux, { plateforme, journal }: Contexte): void {
  handle('process:imprimerPDF', async (demande) => {
    const { html, pied } = estObjet(demande) ? demande : {}
    if (!texteDans(html, 200 * MIO)) throw new Error('page du rapport absente')
    try {
      const pdf = await plateforme.pdf(html, typeof pied === 'string' ? pied : '')
      journal(`rapport PDF : ${pdf.length} octets`)
      return pdf
    } catch (erreur) {
      journal(`ERREUR rapport PDF : ${(erreur as Error).message}`)
      throw erreur
    }
  })
}

export function brancherPressePapiers({ handle }: Canaux, { plateforme }: Contexte): void {
  const reussir = (travail: Promise<void>) =>
    travail.then(
      () => true,
      () => false,
    )
  handle('process:copierImage', (octets) => octetsDans(octets, 200 * MIO) && reussir(plateforme.copierImage(octets)))
  handle('process:copierTexte', (texte) => texteDans(texte, 100 * MIO) && reussir(plateforme.copierTexte(texte)))
  handle('process:lireTexte', () => plateforme.lireTexte().catch(() => ''))
}
