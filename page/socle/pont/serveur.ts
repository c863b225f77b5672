/*
 * Builds the bridge used when the plant server delivers the page, by laying its own functions over
 * those of the browser bridge. Opening and saving go through the server file dialog, whose answer
 * holds the path and, for opening, the bytes. Catalogues go through a guarded reader and writer,
 * one for each address.
 */
import type { FichierLu } from '#commun/index.ts'
import { cataloguePerso } from './catalogue_perso.ts'
import { demanderFichierServeur } from './dialogue_serveur.ts'
import { sessionLue, texteLu } from './fichiers.ts'
import type { Pont } from './index.ts'
import { pontNavigateur } from './navigateur.ts'
import { demanderJSON, ecrireFichierServeur, imprimerServeur, requeteServeur, sansReponse } from './requetes.ts'

/**
 * Made once for the page: each catalogue has its own write queue and its own memory of a failed
 * reading, so trouble with one does not block the other.
 */
const produits = catalogueServeur('/api/perso/produits')
const appareils = catalogueServeur('/api/perso/appareils')

/** The page served by the plant server: files and catalogues live there, the rest is the browser's. */
export const pontServeur: Pont = {
  ...pontNavigateur,
  ouvrir: () => ouvrir('.zarvelprocess', texteLu),
  ouvrirSim: () => ouvrir('.zarvelsim', texteLu),
  ouvrirPro: () => ouvrir('.zarvelpro', sessionLue),
  enregistrer: enregistrer('.zarvelprocess'),
  enregistrerSim: enregistrer('.zarvelsim'),
  enregistrerPro: enregistrer('.zarvelpro'),
  imprimerPDF: imprimerServeur,

  produitsPerso: produits.lire,
  ecrireProduitsPerso: produits.ecrire,
  appareilsPerso: appareils.lire,
  ecrireAppareilsPerso: appareils.ecrire,

  infos: async () => {
    // A failed request must not break the caller: the version then shows as `?`.
    const { version } = await requeteServeur<{ version?: string }>('/api/etat').catch(() => ({ version: undefined }))
    return { version: version ?? '?', journal: '' }
  },
}

async function ouvrir(ext: string, lire: (chemin: string, octets: Uint8Array<ArrayBuffer>) => FichierLu) {
  const choisi = await demanderFichierServeur({ mode: 'ouvrir', ext })
  return choisi && lire(choisi.chemin, choisi.octets)
}

/** In place when the file is one of the server that may be written, else where the user says. */
function enregistrer(ext: string): Pont['enregistrer'] {
  return async (chemin, contenu, nom) => {
    // `serveur:perso/a.zarvelpro` gives `perso` and `a.zarvelpro`; a null path or a file of this
    // computer gives neither and leads to the dialog.
    const [, espace, fichier] = /^serveur:([^/]+)\/(.+)$/.exec(chemin ?? '') ?? []
    if (espace && fichier && espace !== 'exemples') return ecrireFichierServeur(espace, fichier, contenu)
    const sansFin = nom.replace(/\.[a-z]+$/i, '')
    const reponse = await demanderFichierServeur({ mode: 'enregistrer', ext, nom: sansFin, contenu })
    return reponse?.chemin ?? null
  }
}

function catalogueServeur(url: string) {
  const demander = async (options?: RequestInit) => {
    // `requeteServeur` would not do here: it reads a proxy's page as an empty record, which would
    // pass for an empty catalogue and let the next write replace the real one.
    const reponse = await demanderJSON(url, options)
    if (reponse === undefined) throw sansReponse() // a proxy's page: nothing was read or written
    return reponse
  }
  return cataloguePerso(demander, (catalogue) => demander({ method: 'PUT', body: JSON.stringify(catalogue) }))
}
