/** The previous edition's files, handed to the page once per profile. */
import { existsSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import path from 'node:path'
import type { AnciensFichiers } from '#commun/index.ts'
import type { Canaux } from './canaux.ts'
import type { Contexte } from './contexte.ts'
import { ecrireJson } from './fichiers.ts'
import { objetDans } from './verifications.ts'

export function brancherReprise({ handle }: Canaux, { plateforme, profil, journal }: Contexte): void {
  /** Its presence alone says that the take-over is done. */
  const marqueur = path.join(profil, 'migration-ancienne-version.json')
  // The environment variable counts only when the application isn't installed; when it isn't set,
  // the folder under 'donnees' serves.
  const source =
    (!plateforme.installee && process.env.ZARVEL_PROCESS_DATA) ||
    path.join(plateforme.dossier('donnees'), 'R/data/R/ZarvelProcedesFR')
  // Shared by the two handlers: a failed read sets it, and the marker isn't written while it is
  // set.
  let illisible = false

  async function lire(nom: string): Promise<AnciensFichiers['appareils']> {
    const fichier = path.join(source, nom)
    // A missing file is a normal answer and doesn't block the marker; a file that exists but fails
    // to read does.
    if (!existsSync(fichier)) return null
    try {
      return await readFile(fichier)
    } catch (erreur) {
      illisible = true
      journal(`ancien fichier illisible : ${fichier} : ${(erreur as Error).message}`)
      return null
    }
  }

  handle('process:anciensFichiers', async (): Promise<AnciensFichiers> => {
    if (existsSync(marqueur)) return { faite: true, appareils: null, produits: null }
    // Each request judges the reads afresh, so a file that failed earlier and can be read now no
    // longer blocks the marker.
    illisible = false
    return {
      faite: false,
      appareils: await lire('appareils-perso.rds'),
      produits: await lire('produits-simulation.rds'),
    }
  })

  handle('process:migrationFaite', async (bilan) => {
    const resume = bilan ?? {}
    // No summary counts as {}, while a text such as 'x' is refused.
    if (!objetDans(resume, 100_000)) return false
    if (illisible) return false // a file that was locked today may be read at the next start
    try {
      // The journal line comes after the write: when the write throws, only the error is
      // journalled and the page gets false.
      await ecrireJson(marqueur, { faite_le: new Date().toISOString(), source, ...resume })
      journal(`reprise de la version précédente : ${JSON.stringify(resume)}`)
      return true
    } catch (erreur) {
      journal(`ERREUR marqueur de reprise : ${(erreur as Error).message}`)
      return false
    }
  })
}
