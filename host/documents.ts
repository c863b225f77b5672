/** Projects, simulations and Workshop sessions: opened and saved; data files: opened. */
import { existsSync } from 'node:fs'
import { readFile, stat } from 'node:fs/promises'
import path from 'node:path'
import { estObjet, type FichierDonnees, type FichierLu, traduire, tx } from '#commun/index.ts'
import type { Canaux } from './canaux.ts'
import { type Contexte, TITRE_HOTE } from './contexte.ts'
import { choisirDestination, confirmer } from './destinations.ts'
import { ecrireAtomique } from './fichiers.ts'
import type { Filtre } from './plateforme.ts'
import { MIO, nomPropose, texteDans } from './verifications.ts'

/**
 * A kind of document that can be opened and saved. Titles and filter name are translated each time
 * a dialog opens, while `fait` goes into the log as it stands.
 */
interface Sorte {
  /**
   * Lower case and without the dot: `finitPar` lowers only the path, so a capital letter here
   * would never match.
   */
  extension: string
  filtre: string
  ouvrir: string
  enregistrer: string
  /** Opens the line of the log. */
  fait: string
}

const PROJET: Sorte = {
  extension: 'zarvelprocess',
  filtre: tx('Projet ZarvelProcess', 'ZarvelProcess project'),
  ouvrir: tx('Ouvrir un projet', 'Open a project'),
  enregistrer: tx('Enregistrer le projet', 'Save the project'),
  fait: 'enregistré',
}
const SIMULATION: Sorte = {
  extension: 'zarvelsim',
  filtre: tx('Simulation ZarvelProcess', 'ZarvelProcess simulation'),
  ouvrir: tx('Ouvrir une simulation', 'Open a simulation'),
  enregistrer: tx('Enregistrer la simulation', 'Save the simulation'),
  fait: 'simulation enregistrée',
}
const SESSION: Sorte = {
  extension: 'zarvelpro',
  filtre: tx("Session de l'Atelier ZarvelProcess", 'ZarvelProcess Workshop session'),
  ouvrir: tx("Ouvrir une session de l'Atelier", 'Open a Workshop session'),
  enregistrer: tx("Enregistrer la session de l'Atelier", 'Save the Workshop session'),
  fait: 'session enregistrée',
}

const TOUS = tx('Tous les fichiers', 'All files')
const OUVRIR_DONNEES = tx('Ouvrir un fichier de données', 'Open a data file')
const DONNEES = tx('Données (Excel, CSV)', 'Data (Excel, CSV)')
const IMPOSSIBLE = tx('Enregistrement impossible :', 'Cannot save:')
/**
 * The limit named in this text is the one tested in `ouvrirDonnees`; the two must change together.
 */
const TROP_VOLUMINEUX = tx('Fichier trop volumineux (plus de 500 Mo) :', 'File too large (over 500 MB):')
const REMPLACER = tx(
  'Un fichier porte déjà ce nom ici. Le remplacer ?',
  'A file with this name already exists here. Replace it?',
)

/** The first file of ours on a command line that was typed in `dossier`, as a full path. */
export function fichierDepart(args: string[], dossier: string): string | undefined {
  // The extension is tested first, which drops options and foreign files. `path.resolve` keeps an
  // absolute argument and hangs a relative one on `dossier`, so the existence test does not depend
  // on the current folder of this process.
  return args
    .filter((arg) => [PROJET, SIMULATION, SESSION].some(({ extension }) => finitPar(arg, `.${extension}`)))
    .map((arg) => path.resolve(dossier, arg))
    .find((fichier) => existsSync(fichier))
}

export interface Documents {
  /** Null when the file cannot be read; the log tells why. */
  lireFichier(fichier: string): Promise<FichierLu | null>
}

/**
 * Registers the document channels and hands `lireFichier` to the caller. Reading and saving feed
 * the same set of writable paths, so a file that the caller reads may afterwards be saved in place
 * by the page too.
 */
export function brancherDocuments({ handle }: Canaux, { plateforme, journal, langue }: Contexte): Documents {
  /** What the page may write without a dialog: the files that were opened or saved in this run. */
  const cheminsEcrivables = new Set<string>()
  // The language is asked for at each call, so a change made in the page shows in the next dialog.
  const texte = (fr: string) => traduire(fr, langue())
  const filtre = ({ filtre: nom, extension }: Sorte): Filtre => ({ nom: texte(nom), extensions: [extension] })
  const tous = (): Filtre => ({ nom: texte(TOUS), extensions: ['*'] })

  async function lireFichier(chemin: string): Promise<FichierLu | null> {
    try {
      const octets = await readFile(chemin)
      // Binary content travels as base64 because decoding it as UTF-8 would destroy bytes. For
      // text, the decoder drops a byte order mark and replaces malformed sequences instead of
      // throwing.
      const lu = estBinaire(octets)
        ? { chemin, contenu: '', b64: octets.toString('base64') }
        : { chemin, contenu: new TextDecoder().decode(octets) }
      // Reached only after a successful read: a path that could not be read gains no right to be
      // written.
      cheminsEcrivables.add(normaliser(chemin))
      journal(`ouverture : ${chemin}`)
      return lu
    } catch (erreur) {
      journal(`lecture impossible : ${chemin} : ${(erreur as Error).message}`)
      return null
    }
  }

  async function ouvrir(titre: string, filtres: Filtre[]): Promise<FichierLu | null> {
    const chemin = await plateforme.choisirFichier(texte(titre), filtres)
    return chemin ? lireFichier(chemin) : null
  }

  // Returns the path that was really written, or null when the request is refused, cancelled or
  // fails. The path in the request is only a wish: unless `estEcrivable` accepts it, the user
  // chooses the target. A request that is not an object counts as an empty one and ends at the
  // content check.
  async function enregistrerTexte(demande: unknown, sorte: Sorte): Promise<string | null> {
    const { chemin, contenu, nom } = estObjet(demande) ? demande : {}
    if (!texteDans(contenu, 512 * MIO)) return null
    const cible = estEcrivable(chemin, sorte) ? chemin : await demanderCible(nom, sorte)
    if (!cible) return null
    cheminsEcrivables.add(normaliser(cible))
    try {
      await ecrireAtomique(cible, contenu)
      journal(`${sorte.fait} : ${cible}`)
      return cible
    } catch (erreur) {
      const { message } = erreur as Error
      journal(`ERREUR enregistrement ${cible} : ${message}`)
      await plateforme.erreur(TITRE_HOTE, `${texte(IMPOSSIBLE)}\n${cible}\n\n${message}`)
      return null
    }
  }

  // The extension is compared as well as the set, so that a project opened in this run cannot be
  // overwritten by a simulation or a session without a dialog.
  const estEcrivable = (chemin: unknown, { extension }: Sorte): chemin is string =>
    typeof chemin === 'string' && finitPar(chemin, `.${extension}`) && cheminsEcrivables.has(normaliser(chemin))

  async function demanderCible(nom: unknown, sorte: Sorte): Promise<string | null> {
    const fin = `.${sorte.extension}`
    const titre = texte(sorte.enregistrer)
    const choisi = await choisirDestination(plateforme, titre, [filtre(sorte)], nomPropose(nom, `document${fin}`))
    // A cancelled dialog and a name that already has the extension pass unchanged;
    // `B.ZARVELPROCESS` stays as typed, since case is ignored.
    if (!choisi || finitPar(choisi, fin)) return choisi
    // The extension is appended, never exchanged: `x.txt` becomes `x.txt.zarvelprocess`.
    const complet = choisi + fin
    // the dialog has asked about another name
    if (existsSync(complet) && !(await confirmer(plateforme, titre, `${texte(REMPLACER)}\n${complet}`))) return null
    return complet
  }

  // Hands over the raw bytes without decoding them. The path does not enter `cheminsEcrivables`,
  // so opening a data file gives no right to write it.
  async function ouvrirDonnees(): Promise<FichierDonnees | null> {
    const extensions = ['xlsx', 'xls', 'xlsm', 'ods', 'csv', 'tsv', 'txt']
    const chemin = await plateforme.choisirFichier(texte(OUVRIR_DONNEES), [{ nom: texte(DONNEES), extensions }, tous()])
    if (!chemin) return null
    const nom = path.basename(chemin)
    try {
      // The size is read first so that an oversized file never fills the memory; exactly 500 MiB
      // still passes. A file that has vanished since the dialog makes `stat` throw and ends in the
      // log with null.
      const { size } = await stat(chemin)
      if (size > 500 * MIO) {
        journal(`fichier trop volumineux : ${chemin} (${size} octets)`)
        await plateforme.erreur(TITRE_HOTE, `${texte(TROP_VOLUMINEUX)}\n${nom}`)
        return null
      }
      const octets = await readFile(chemin)
      journal(`données : ${chemin} (${octets.length} octets)`)
      return { chemin, nom, octets }
    } catch (erreur) {
      journal(`lecture impossible : ${(erreur as Error).message}`)
      return null
    }
  }

  // The project dialog offers simulations too; whatever filter was used, the file is read in the
  // same way.
  handle('process:ouvrir', () => ouvrir(PROJET.ouvrir, [filtre(PROJET), filtre(SIMULATION), tous()]), null)
  handle('process:ouvrirSim', () => ouvrir(SIMULATION.ouvrir, [filtre(SIMULATION), tous()]), null)
  handle('process:ouvrirPro', () => ouvrir(SESSION.ouvrir, [filtre(SESSION), tous()]), null)
  handle('process:ouvrirDonnees', ouvrirDonnees, null)
  handle('process:enregistrer', (demande) => enregistrerTexte(demande, PROJET), null)
  handle('process:enregistrerSim', (demande) => enregistrerTexte(demande, SIMULATION), null)
  handle('process:enregistrerPro', (demande) => enregistrerTexte(demande, SESSION), null)
  return { lireFichier }
}

/** Two paths that differ in letter case only are the same file, as on Windows. */
export const normaliser = (chemin: string): string => path.resolve(chemin).toLowerCase()

const finitPar = (chemin: string, fin: string) => chemin.toLowerCase().endsWith(fin)

/** A gzip file, or R data in its plain form. */
function estBinaire(octets: Uint8Array): boolean {
  // In a file of fewer than two bytes the missing values are undefined and match nothing, so an
  // empty file counts as text. The second pair is the letter X followed by a line feed.
  const [a, b] = octets
  return (a === 0x1f && b === 0x8b) || (a === 0x58 && b === 0x0a)
}
