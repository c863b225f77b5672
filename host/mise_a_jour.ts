/** Downloads a newer version when the page asks for it; it is installed when the application closes. */
import { FABRICANT, type Telechargement, VERSION } from '#commun/index.ts'
import type { Canaux } from './canaux.ts'
import type { Journal } from './journal.ts'
import { plusRecente } from './nouvelle_version.ts'
import type { Fenetre, MiseAJourAuto, Plateforme } from './plateforme.ts'

interface Reglages {
  journal: Journal
  plateforme: Pick<Plateforme, 'miseAJourAuto'>
  /** The main window; none before it opens and after it has closed. */
  fenetre(): Pick<Fenetre, 'emettre' | 'demanderFermeture'> | undefined
  /** Address of the maker's update feed; the variable ZARVEL_MAJ_FLUX goes first. */
  flux: string | undefined
}

export interface MiseAJour {
  /** The page lets the window close. True when an installation has begun instead: it closes the application itself. */
  aLaFermeture(): boolean
}

const hote = FABRICANT.telechargement.replaceAll('.', '\\.')

/** The feeds that updates may come from: the maker's, or a test server of this machine. */
export const FLUX_PERMIS = new RegExp(`^(${hote && `https://${hote}|`}http://127\\.0\\.0\\.1:\\d{2,5})/[\\w/.-]*$`)

export function brancher({ handle }: Canaux, { journal, plateforme, fenetre, flux: defaut }: Reglages): MiseAJour {
  const flux = process.env.ZARVEL_MAJ_FLUX || defaut
  const actif = flux !== undefined && FLUX_PERMIS.test(flux)
  if (flux && !actif) journal(`mise à jour : flux refusé (${flux})`)

  let auto: MiseAJourAuto | undefined
  let enCours: Promise<Telechargement> | undefined
  /** The version that was downloaded. */
  let prete: string | undefined
  let redemarrage = false

  async function telecharger(adresse: string): Promise<Telechargement> {
    try {
      auto ??= plateforme.miseAJourAuto(adresse, {
        information: (texte) => journal(`mise à jour : ${texte}`),
        attention: (texte) => journal(`mise à jour (attention) : ${texte}`),
        erreur: (texte) => journal(`mise à jour (erreur) : ${texte}`),
      })
      const version = await auto.chercher()
      if (!plusRecente(version, VERSION)) return { ok: false, raison: 'aucune' }
      journal(`mise à jour : téléchargement de la version ${version}`)
      await auto.telecharger((progression) => fenetre()?.emettre('maj:progression', progression))
      prete = version
      journal(`mise à jour : version ${version} prête`)
      return { ok: true, version }
    } catch (erreur) {
      journal(`mise à jour impossible : ${(erreur as Error).message}`)
      return { ok: false, raison: 'erreur' }
    }
  }

  handle('maj:possible', () => actif)
  handle('maj:telecharger', (): Telechargement | Promise<Telechargement> => {
    if (!actif) return { ok: false, raison: 'inactif' }
    if (prete) return { ok: true, version: prete }
    // one download at a time: whoever asks meanwhile gets its result
    enCours ??= telecharger(flux).finally(() => {
      enCours = undefined
    })
    return enCours
  })
  handle('maj:redemarrer', () => {
    if (!prete) return false
    redemarrage = true
    const ouverte = fenetre()
    if (ouverte) ouverte.demanderFermeture()
    else auto?.installer()
    return true
  })

  return {
    aLaFermeture() {
      if (!redemarrage || !prete) return false
      journal(`mise à jour : installation de la version ${prete} et redémarrage`)
      setImmediate(() => auto?.installer())
      return true
    },
  }
}
