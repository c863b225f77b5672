import { tick } from 'svelte'
import { get, writable } from 'svelte/store'
import { estSecteur, type FichierLu, tx } from '#commun/index.ts'
import { verifierSimulation } from '#sim/schema/index.ts'
import {
  annoncer,
  chargerProjet,
  fichier,
  langue,
  lireProjet,
  modifie,
  module,
  nomDeChemin,
  nouveauProjet,
  pont,
  serialiser,
  sessionAOuvrir,
  simAOuvrir,
  traduireCle,
  traduireErreurServeur,
  traduireTexte,
} from '../index.ts'
import { annoncerIncomplet } from '../projet.ts'
import { nombreModifications } from '../reglages.ts'

export const ENREGISTRER = 0
export const CONTINUER = 1
export const ANNULER = 2
type Reponse = typeof ENREGISTRER | typeof CONTINUER | typeof ANNULER

/** The question that the frame asks; a new one takes the place of the former, whose command then never goes on. */
export const question = writable<{ question: string; repondre(reponse: Reponse): void } | null>(null)

/** False while the open project changes: a page that is on screen would write its old values into the new one. */
export const pageMontee = writable(true)

export function poserQuestion(texte: string): Promise<Reponse> {
  return new Promise((suite) => {
    question.set({
      question: texte,
      repondre(reponse) {
        question.set(null)
        suite(reponse)
      },
    })
  })
}

/** True when the open project may be left: it holds nothing unsaved, or its user has decided. */
export async function proposerEnregistrement(): Promise<boolean> {
  if (!get(modifie)) return true
  const reponse = await poserQuestion(traduireCle('quitterSansEnr'))
  return reponse === ENREGISTRER ? commandeEnregistrer(false) : reponse === CONTINUER
}

/** True when the whole project was written. */
export async function commandeEnregistrer(sousAutreNom: boolean): Promise<boolean> {
  const ouvert = get(fichier)
  const avant = nombreModifications()
  const perdues: string[] = []
  const texte = serialiser(perdues)
  const nom = `${nomDeChemin(ouvert.chemin) || traduireCle('sansTitre')}.zarvelprocess`
  // the file on the disk may hold what could not be written this time
  const chemin = sousAutreNom || perdues.length > 0 ? null : ouvert.chemin
  const ecrit = await demander(() => pont.enregistrer(chemin, texte, nom))
  if (ecrit === null) return false
  if (perdues.length > 0) {
    const incomplet = tx(
      "Projet enregistré en partie seulement : une page n'a pas pu être écrite. Gardez aussi le fichier d'origine.",
      'Project saved only in part: one page could not be written. Keep the original file too.',
    )
    annoncer(traduireTexte(incomplet, get(langue)), 8000)
    return false
  }
  if (get(fichier) === ouvert) {
    // in place, the record stays: a second save may be under way for the same file
    if (ecrit !== ouvert.chemin) fichier.set({ chemin: ecrit })
    // what was changed while the file was being written is not in it
    if (nombreModifications() === avant) modifie.set(false)
  }
  annoncer(traduireCle('enregistre'))
  return true
}

export async function commandeOuvrir(): Promise<void> {
  if (!(await proposerEnregistrement())) return
  const lu = await demander(() => pont.ouvrir())
  if (lu) await ouvrirFichierLu(lu)
}

export async function commandeNouveau(): Promise<void> {
  if (!(await proposerEnregistrement())) return
  await remplacerProjet(() => {
    nouveauProjet()
    module.set('accueil') // the page that was open does not come back first
  })
}

/** A file from the command line, a second launch or the file manager. */
export async function recevoirFichier(lu: FichierLu): Promise<void> {
  if (await proposerEnregistrement()) await ouvrirFichierLu(lu)
}

/** Hands a file to where it belongs: a Workshop session by its name, a project or a simulation by what it holds. */
export async function ouvrirFichierLu(lu: FichierLu): Promise<void> {
  const { chemin, contenu } = lu
  if (chemin.toLowerCase().endsWith('.zarvelpro')) return ouvrirSession(lu)
  const projet = lireProjet(contenu)
  if (projet) {
    const perdues = await remplacerProjet(() => chargerProjet(projet, chemin))
    if (perdues.length > 0) annoncerIncomplet()
    else annoncer(traduireCle('ouvert'))
    return
  }
  const simulation = verifierSimulation(contenu)
  if (!simulation.ok) return annoncer(traduireCle('illisible'))
  const { secteur } = simulation.fs as { secteur?: string }
  simAOuvrir.set({ fs: simulation.fs, chemin })
  module.set(`simulation:${estSecteur(secteur) ? secteur : 'agroalimentaire'}`)
}

async function ouvrirSession({ chemin, contenu, b64 }: FichierLu): Promise<void> {
  const { base64VersOctets, cleMessageRds, lireRdsSur, secteurDeLigne } = await import('#page/catalogues/index.ts')
  let objet: unknown
  if (b64 === undefined) {
    objet = lireJSON(contenu) // null: the Workshop says that it cannot read it
  } else {
    const lu = lireRdsSur(base64VersOctets(b64))
    if (!lu.ok) return annoncer(traduireCle(cleMessageRds(lu.code)), 6000)
    objet = lu.valeur
  }
  const { procede } = (objet ?? {}) as { procede?: unknown }
  const blocs = Array.isArray(procede) ? procede.filter((bloc) => typeof bloc === 'object' && bloc !== null) : []
  const secteur = secteurDeLigne(blocs) ?? 'agroalimentaire'
  sessionAOuvrir.set({ objet, chemin, ancien: b64 !== undefined })
  module.set(`atelier:${secteur}`)
}

function lireJSON(texte: string): unknown {
  try {
    return JSON.parse(texte)
  } catch {
    return null
  }
}

/** Takes the page away, changes the project, and builds the page anew from it. */
async function remplacerProjet<T>(remplacer: () => T): Promise<T> {
  pageMontee.set(false)
  await tick()
  try {
    return remplacer()
  } finally {
    pageMontee.set(true)
  }
}

/** A refusal of the plant server ends in a message, not in a command that never answers. */
async function demander<T>(operation: () => Promise<T | null>): Promise<T | null> {
  try {
    return await operation()
  } catch (erreur) {
    const texte = erreur instanceof Error ? erreur.message : String(erreur)
    annoncer(traduireCle('svErreur') + traduireErreurServeur(texte, get(langue)), 6000)
    return null
  }
}
