/** Files by space: each user's own, the team's, and the examples. */
import { mkdir, readdir, readFile, rm, stat } from 'node:fs/promises'
import path from 'node:path'
import { ecrireAtomique } from '../../host/fichiers.ts'
import type { Compte } from './comptes.ts'
import { Refus } from './refus.ts'
import { Registre } from './registre.ts'

interface Espace {
  dossier: string
  ecriture: boolean
}

export type Fichiers = ReturnType<typeof ouvrirFichiers>

export function ouvrirFichiers(donnees: string, exemples: string) {
  /** Who wrote which of the team's files. */
  const auteurs = new Registre<Record<string, string>>(path.join(donnees, 'auteurs.json'), {})

  // The personal folder comes from the account and not from the request, so no name in a path can
  // lead to another user's files. Everybody signed in reads the team's space; the role
  // "consultation" cannot write there.
  function espace(nom: string, compte: Compte): Espace {
    if (nom === 'perso') return { dossier: path.join(dossierPersonnel(donnees, compte.id), 'fichiers'), ecriture: true }
    if (nom === 'equipe') return { dossier: path.join(donnees, 'equipe'), ecriture: compte.role !== 'consultation' }
    if (nom === 'exemples') return { dossier: exemples, ecriture: false }
    throw new Refus(404, 'fichier introuvable')
  }

  function espaceAEcrire(nom: string, compte: Compte, interdit: string): string {
    const { dossier, ecriture } = espace(nom, compte)
    // Tested ahead of ecriture, which is false here too, to give the examples their own message.
    if (nom === 'exemples') throw new Refus(403, 'les exemples sont en lecture seule')
    if (!ecriture) throw new Refus(403, `${interdit} interdite dans cet espace`)
    return dossier
  }

  return {
    async lister(nomEspace: string, fin: string, compte: Compte) {
      const { dossier, ecriture } = espace(nomEspace, compte)
      // Letter case is ignored on both sides: ".PDF" also finds "plan.pdf".
      const noms = (await lireNoms(dossier)).filter((nom) => nom.toLowerCase().endsWith(fin.toLowerCase()))
      // The numeric collator puts "essai 2" before "essai 10"; Promise.all keeps that order
      // whichever stat ends first.
      const fichiers = await Promise.all(
        noms.sort(new Intl.Collator('fr', { numeric: true }).compare).map(async (nom) => {
          const { size, mtime } = await stat(path.join(dossier, nom))
          const auteur = nomEspace === 'equipe' ? auteurs.valeur[nom] : undefined
          return { nom, modifie: mtime.toISOString(), taille: size, auteur }
        }),
      )
      return { fichiers, ecriture }
    },

    async lire(nomEspace: string, nom: string, compte: Compte): Promise<Buffer> {
      const { dossier } = espace(nomEspace, compte)
      const existant = await nomExistant(dossier, nom)
      if (!existant) throw new Refus(404, 'fichier introuvable')
      return readFile(path.join(dossier, existant))
    },

    /** Answers the path under which the page knows the file. */
    async ecrire(nomEspace: string, nom: string, contenu: Uint8Array, compte: Compte): Promise<string> {
      const dossier = espaceAEcrire(nomEspace, compte, 'écriture')
      // Takes over the spelling already on the disk: saving "Plan.json" where "plan.json" exists
      // replaces that file instead of adding a twin. The author's entry and the answered path use
      // the same spelling.
      const cible = (await nomExistant(dossier, nom)) ?? nom
      await mkdir(dossier, { recursive: true })
      await ecrireAtomique(path.join(dossier, cible), contenu)
      // Comes after the write, so a failed write does not change the recorded author.
      if (nomEspace === 'equipe') await auteurs.modifier((connus) => ({ ...connus, [cible]: compte.id }))
      return `serveur:${nomEspace}/${cible}`
    },

    async supprimer(nomEspace: string, nom: string, compte: Compte): Promise<void> {
      const dossier = espaceAEcrire(nomEspace, compte, 'suppression')
      const existant = await nomExistant(dossier, nom)
      if (!existant) throw new Refus(404, 'fichier introuvable')
      await rm(path.join(dossier, existant))
    },
  }
}

/** The ids of accounts hold nothing that leaves the folder; the prefix keeps them clear of the names Windows reserves. */
export const dossierPersonnel = (donnees: string, id: string): string => path.join(donnees, 'perso', `u-${id}`)

/** The file that bears this name, in whatever letter case. Only names that stay in their folder pass. */
async function nomExistant(dossier: string, nom: string): Promise<string | undefined> {
  // Refuses separators, control characters, "..", a leading dot and a final dot or space:
  // "v1.2.json" passes, "a..b" and ".env" do not. Names in .tmp are refused because lireNoms hides
  // them, so such a file could never be found again.
  const interdit = /[<>:"/\\|?*\p{Cc}]|\.\.|^\.|[. ]$|\.tmp$/iu
  if (!nom || nom.length > 140 || interdit.test(nom)) throw new Refus(400, 'nom de fichier refusé')
  return (await lireNoms(dossier)).find((existant) => existant.toLowerCase() === nom.toLowerCase())
}

/** Without what a write is still busy with. */
async function lireNoms(dossier: string): Promise<string[]> {
  // A space that nobody has written to has no folder yet and counts as empty; any other error goes
  // on to the caller.
  const entrees = await readdir(dossier, { withFileTypes: true }).catch((erreur: NodeJS.ErrnoException) => {
    if (erreur.code === 'ENOENT') return []
    throw erreur
  })
  // Folders and symbolic links are no files for isFile, so they are neither listed nor opened.
  return entrees.filter((entree) => entree.isFile() && !entree.name.endsWith('.tmp')).map(({ name }) => name)
}
