/** The user's own equipment sheets and simulation products, kept as files of the profile folder. */
import { readFile, rename } from 'node:fs/promises'
import path from 'node:path'
import { estObjet } from '#commun/index.ts'
import type { Canaux } from './canaux.ts'
import type { Contexte } from './contexte.ts'
import { ecrireJson } from './fichiers.ts'
import { MIO, objetDans } from './verifications.ts'

interface Sorte {
  fichier: string
  format: string
  /** The member that holds the records. */
  membre: string
}

export const PRODUITS: Sorte = {
  fichier: 'produits-simulation.json',
  format: 'ZarvelProcessProduitsSimulation',
  membre: 'produits',
}
export const APPAREILS: Sorte = {
  fichier: 'appareils-perso.json',
  format: 'ZarvelProcessAppareilsPerso',
  membre: 'appareils',
}

export function brancherCatalogues({ handle }: Canaux, { profil, journal }: Contexte): void {
  const brancher = (sorte: Sorte, canalLire: string, canalEcrire: string) => {
    // A save replaces the whole file. After a failed reading the page holds an empty catalogue: saving that would
    // wipe out the user's work.
    let lisible = true

    handle(canalLire, async () => {
      try {
        const valeur = await lireCatalogue(profil, sorte, journal)
        lisible = true
        return valeur
      } catch (erreur) {
        lisible = false
        journal(`lecture impossible : ${(erreur as Error).message}`)
        return {}
      }
    })
    handle(canalEcrire, async (valeur) => {
      if (!lisible || !estCatalogue(valeur)) return false
      try {
        await ecrireCatalogue(profil, sorte, valeur)
        return true
      } catch (erreur) {
        journal(`ERREUR ${sorte.membre} personnels : ${(erreur as Error).message}`)
        return false
      }
    })
  }
  brancher(PRODUITS, 'process:produitsPerso', 'process:ecrireProduitsPerso')
  brancher(APPAREILS, 'process:appareilsPerso', 'process:ecrireAppareilsPerso')
}

export const estCatalogue = (valeur: unknown): valeur is Record<string, unknown> => objetDans(valeur, 50 * MIO)

/**
 * The records by id, none when there is no file. A file that is not JSON is put aside under another name, for whoever
 * wants to mend it; one that cannot be read makes this fail.
 */
export async function lireCatalogue(
  dossier: string,
  { fichier: nom, membre }: Sorte,
  journal: (message: string) => void,
): Promise<Record<string, unknown>> {
  const fichier = path.join(dossier, nom)
  const octets = await readFile(fichier).catch((erreur: NodeJS.ErrnoException) => {
    if (erreur.code !== 'ENOENT') throw erreur
  })
  if (!octets) return {}
  try {
    const contenu: unknown = JSON.parse(new TextDecoder().decode(octets))
    return ((estObjet(contenu) && contenu[membre]) || {}) as Record<string, unknown>
  } catch {
    const ecarte = `${fichier}.illisible-${Date.now()}`
    await rename(fichier, ecarte)
    journal(`fichier illisible, mis de côté : ${ecarte}`)
    return {}
  }
}

export const ecrireCatalogue = (dossier: string, { fichier, format, membre }: Sorte, valeur: object): Promise<void> =>
  ecrireJson(path.join(dossier, fichier), {
    format,
    version: 1,
    ecrit_le: new Date().toISOString(),
    [membre]: valeur,
  })
