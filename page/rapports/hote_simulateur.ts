/** Takes every save and export of the simulator to the disk. */
import { annoncer, pont, traduireCle } from '#page/socle/index.ts'
import { type EntreeArchive, type GenreEnvoi, type HoteEditeur, txSim } from '#sim/schema/index.ts'
import type { Traduction } from './classeur/simulation.ts'
import { octetsDataUrl } from './classeur/xml.ts'

/** `surChemin` learns where each schematic was saved. */
export function hoteSimulateur(t: Traduction, surChemin: (chemin: string) => void): HoteEditeur {
  // Set by enregistrerSous and used up by the next save, which then passes null instead of the
  // known path.
  let demander = false

  async function enregistrer(donnees: string, nom: string): Promise<boolean> {
    const chemin = demander ? null : hote.chemin
    // also after a cancelled dialog: the next save goes to the old file again
    demander = false
    // Without enregistrerSim on the bridge the schematic goes out as a text export, and the known
    // path plays no part.
    const ecrit = pont.enregistrerSim
      ? await pont.enregistrerSim(chemin, donnees, nom)
      : await pont.exporter('txt', donnees, nom)
    // Nothing was written, so hote.chemin keeps its value and surChemin is not called.
    if (!ecrit) return false
    hote.chemin = ecrit
    surChemin(ecrit)
    return true
  }

  const hote: HoteEditeur = {
    chemin: null,
    enregistrerSous() {
      demander = true
    },
    // Every kind of delivery passes through here. A failure, unreadable JSON included, is caught
    // and announced, so the editor's call does not reject.
    async recevoir(genre, nom, donnees, editeur) {
      try {
        if (genre === 'zarvelsim') {
          if (await enregistrer(donnees, nom)) editeur.toast(t(ENREGISTRE), 'ok')
        } else if (genre === 'produit_perso' || genre === 'produit_perso_suppr') {
          // For products nom carries the key in the library, not a file name, and donnees is
          // parsed only when one is added.
          const ecrit = await changerProduit(nom, genre === 'produit_perso' ? JSON.parse(donnees) : null)
          if (ecrit) editeur.toast(t(genre === 'produit_perso' ? PRODUIT_GARDE : PRODUIT_RETIRE), 'ok')
          else editeur.toast(t(PRODUITS_FERMES), 'avert')
        } else await exporter(genre, nom, donnees, t)
      } catch (erreur) {
        annoncer(`${traduireCle('simErreurFichier')} ${erreur instanceof Error ? erreur.message : erreur}`)
      }
    },
  }
  return hote
}

const ENREGISTRE = txSim('Schéma enregistré.', 'Schematic saved.')
const PRODUIT_GARDE = txSim('Produit enregistré dans votre bibliothèque.', 'Product saved in your library.')
const PRODUIT_RETIRE = txSim('Produit retiré de votre bibliothèque.', 'Product removed from your library.')
const PRODUITS_FERMES = txSim('Bibliothèque des produits inaccessible.', 'Product library not accessible.')

/** Null removes the product. The bridge refuses to write over a library that it could not read. */
async function changerProduit(id: string, produit: object | null): Promise<boolean> {
  // Reads the library afresh and copies it without this id, so the same step serves to remove a
  // product and to replace one.
  const { [id]: _, ...autres } = await pont.produitsPerso()
  // The mark comes after the spread, so it holds even if the product brings a perso of its own.
  return pont.ecrireProduitsPerso(produit ? { ...autres, [id]: { ...produit, perso: true } } : autres)
}

/**
 * The excluded kinds are handled in recevoir before this call. Pictures arrive as data URLs and
 * are decoded to bytes, whereas svg, csv and st go out as the text they are.
 */
async function exporter(
  genre: Exclude<GenreEnvoi, 'zarvelsim' | 'produit_perso' | 'produit_perso_suppr'>,
  nom: string,
  donnees: string,
  t: Traduction,
): Promise<void> {
  if (genre === 'png') await pont.exporter('png', octetsDataUrl(donnees), nom)
  else if (genre === 'zip') await pont.exporter('zip', await archiver(JSON.parse(donnees)), nom)
  else if (genre === 'xlsx') {
    // The workbook code is loaded only when a spreadsheet is exported.
    const { classeurSimulation } = await import('./classeur/simulation.ts')
    await pont.exporter('xlsx', classeurSimulation(JSON.parse(donnees), t), nom)
  } else if (['svg', 'csv', 'st'].includes(genre)) await pont.exporter(genre, donnees, nom)
}

async function archiver(entrees: readonly EntreeArchive[]): Promise<Uint8Array> {
  const { strToU8, zipSync } = await import('fflate')
  const fichiers: Record<string, Uint8Array> = {}
  // Each name is chosen against the files already entered, so the order of the entries decides
  // which one keeps its plain name.
  for (const { nom, type, contenu } of entrees)
    fichiers[nomLibre(nom, fichiers)] = type === 'png' ? octetsDataUrl(contenu) : strToU8(contenu)
  return zipSync(fichiers)
}

/** Inside the archive a name leads to no other folder, and two charts of one name both stay. */
function nomLibre(nom: string, pris: object): string {
  // Separators are replaced first, then leading dots go: '../plan.svg' becomes '.._plan.svg' and
  // then '_plan.svg'.
  const propre = nom.replace(/[\\/]/g, '_').replace(/^\.+/, '')
  const point = propre.lastIndexOf('.')
  // The number goes before the extension; a name without a dot gets it at the end.
  const [debut, fin] = point > 0 ? [propre.slice(0, point), propre.slice(point)] : [propre, '']
  let libre = propre
  // Counts up until the name is free: a second cycle.svg becomes cycle-2.svg, a third cycle-3.svg.
  for (let n = 2; Object.hasOwn(pris, libre); n++) libre = `${debut}-${n}${fin}`
  return libre
}
