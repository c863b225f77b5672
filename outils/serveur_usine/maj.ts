/** Updates of the server itself, with the same two modules as the desktop application. */
import path from 'node:path'
import type { AvisVersion, ProgressionMaj, Telechargement } from '#commun/index.ts'
import type { Canaux } from '../../host/canaux.ts'
import { creerMiseAJour } from '../../host/chromium/installation.ts'
import * as miseAJour from '../../host/mise_a_jour.ts'
import * as nouvelleVersion from '../../host/nouvelle_version.ts'

interface Reglages {
  donnees: string
  journal(message: string): void
  /** Ends the server. */
  terminer(): void
  /** Settles when the server has ended. */
  fin: Promise<void>
}

export type MajServeur = ReturnType<typeof ouvrirMaj>

/**
 * The two modules expect channels between a window and its application. Here a map collects the
 * handlers they register, and demander calls them directly by name; an operation that nobody
 * registered answers undefined.
 */
export function ouvrirMaj({ donnees, journal: ecrire, terminer, fin }: Reglages) {
  const operations = new Map<string, () => unknown>()
  const demander = async <T>(operation: string) => (await operations.get(operation)?.()) as T
  const canaux: Canaux = { handle: (canal, travail) => void operations.set(canal, travail), on: () => {} }
  const journal = Object.assign(ecrire, { fichier: '' })

  // Goes from "aucune" to "telechargement", then to "prete" or "echec"; a new download starts over
  // from there.
  let etat: { phase: string; pct: number; raison?: string } = { phase: 'aucune', pct: 0 }
  const suivre = (_canal: string, progression: unknown) => {
    etat = { phase: 'telechargement', pct: (progression as ProgressionMaj).pct }
  }
  nouvelleVersion.brancher(canaux, {
    produit: 'process',
    dossier: donnees,
    journal,
    plateforme: { installee: false, ouvrir: async () => '' },
  })
  const { aLaFermeture } = miseAJour.brancher(canaux, {
    journal,
    plateforme: {
      miseAJourAuto: (flux, { information }) =>
        creerMiseAJour({ flux, dossier: path.join(donnees, 'maj'), information, terminer, fin }),
    },
    // aLaFermeture is assigned only when brancher returns, so demanderFermeture must not be called
    // before that. The window's messages all end up in suivre, which reads them as progress.
    fenetre: () => ({ emettre: suivre, demanderFermeture: () => void aLaFermeture() }),
    flux: undefined,
  })

  return {
    progression: () => etat,
    plusTard: () => demander('maj:plusTard'),
    async avis() {
      const avis = await demander<AvisVersion | null>('maj:etat')
      // Without a notice the answer is null and "maj:possible" is not asked.
      return avis && { ...avis, serveur: true, integree: await demander<boolean>('maj:possible') }
    },
    /** Answers at once; `progression` tells how it goes. */
    telecharger() {
      // Set before the request, or a page that polls could still read the "prete" or "echec" of an
      // earlier download.
      etat = { phase: 'telechargement', pct: 0 }
      void demander<Telechargement>('maj:telecharger').then((fin) => {
        etat = fin.ok ? { phase: 'prete', pct: 100 } : { phase: 'echec', pct: 0, raison: fin.raison }
      })
    },
    installer: () => demander('maj:redemarrer'),
  }
}
