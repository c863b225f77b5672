/** Where a file is to be written: the system's save dialog, or the test folder that stands in for it. */
import path from 'node:path'
import type { Filtre, Plateforme } from './plateforme.ts'

/** In a development build, the folder that answers every save dialog at once. */
const dossierEssai = ({ installee }: Plateforme) => (installee ? undefined : process.env.ZARVEL_PROCESS_ESSAI)

export async function choisirDestination(
  plateforme: Plateforme,
  titre: string,
  filtres: Filtre[],
  nom: string,
): Promise<string | null> {
  const propose = path.join(plateforme.dossier('documents'), nom)
  const essai = dossierEssai(plateforme)
  return essai
    ? path.join(essai, path.basename(propose))
    : (await plateforme.choisirDestination(titre, filtres, propose)) || null
}

export const confirmer = async (plateforme: Plateforme, titre: string, texte: string): Promise<boolean> =>
  Boolean(dossierEssai(plateforme)) || plateforme.confirmer(titre, texte)
